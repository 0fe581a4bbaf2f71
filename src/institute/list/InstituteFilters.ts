import { getMajorOptions } from '#/data/content/fos/majors';
import { getRankingNameByKey } from '#/data/content/institute/rankings';
import { I18n, message } from '#/i18n/I18n';
import { OptionGroupClass, type OptionRecord, type SingleOptionClass } from '#/widgets/pickers/options';
import { type Area, allAreas } from './areas';
import { choicesOf, type Opener, reportChoice } from './events';

/** What the caller or the link has chosen. A key that no option has, such as the "-" of links, doesn't count. */
export interface Preset extends Opener {
  countryKey?: string;
  fosKey?: string;
  rankingKey?: string;
  /** Either `false` leaves out the institutes in China. */
  isInstituteWhenTapped?: boolean;
  withCNInstitute?: boolean;
  /** `false` leaves out all others, unless that were everything. */
  withForeignInstitute?: boolean;
  /** The caller's page is about one area. */
  isFromTopic?: boolean;
  /** The field of study can be changed even though the caller has chosen one. */
  withFosOption?: boolean;
}

/** Takes the option with the key, if there is one; of an area the first part. */
function select(group: OptionGroupClass, key: string | undefined) {
  if (!key) return;
  group.setSelectedByLastKey(key);
  const [first] = group.lastSelectedOption?.next ?? [];
  if (first) group.choose(first);
}

const nameOf = (ranking: string) =>
  ranking === 'cn_zhuanke16'
    ? I18n.t.institute_rankingkey_jr
    : (getRankingNameByKey(ranking) ?? message('fos_ranking_', ranking) ?? '');

/** The three filters of the list. The area decides which fields of study there are, and both which rankings. */
export class InstituteFilters {
  readonly area: OptionGroupClass<Area>;
  readonly discipline = new OptionGroupClass([]);
  readonly ranking = new OptionGroupClass([]);
  private disciplines: OptionRecord[] = [];
  private choices: ReturnType<typeof choicesOf>;

  constructor(private readonly preset: Preset) {
    const { isInstituteWhenTapped = true, withCNInstitute = true, withForeignInstitute = true } = preset;
    const withChina = isInstituteWhenTapped && withCNInstitute;
    const isListed = ({ china_degree }: Area) => (china_degree ? withChina : withForeignInstitute || !withChina);
    this.area = new OptionGroupClass(allAreas().filter(isListed));
    this.choices = choicesOf(this);
  }

  load = async () => {
    const { t } = I18n;
    const { options, keys } = await getMajorOptions();
    this.disciplines = [
      { title: t.institute_ranking_overall, key: '' },
      { title: t.institute_ranking_major, key: '', noTouchable: true },
      ...options,
    ];
    const { area, discipline, ranking } = this;
    const { countryKey, fosKey, rankingKey, isFromTopic, withFosOption } = this.preset;
    area.selectFirst();
    select(area, countryKey);
    this.offerDisciplines();
    // Their categories, which are options too, aren't ranked.
    if (fosKey && keys.includes(fosKey)) select(discipline, fosKey);
    this.offerRankings();
    select(ranking, rankingKey);

    const hasField = Boolean(this.field);
    area.hidden = hasField || isFromTopic === true;
    discipline.hidden = hasField && withFosOption !== true;
    this.choices = choicesOf(this);
    return { area, discipline, ranking };
  };

  /** After a choice of the user: what depends on it starts again from its first option. */
  follow(option: SingleOptionClass) {
    if (option.group === this.area) this.offerDisciplines();
    if (option.group !== this.ranking) this.offerRankings();
    reportChoice(option, this, this.choices, this.preset);
    this.choices = choicesOf(this);
  }

  /** The chosen field of study; empty for institutes as a whole. */
  get field() {
    return this.discipline.lastSelectedOption?.key ?? '';
  }

  get variables() {
    const { area, part, isWhole } = this.place;
    const ranking = this.ranking.lastSelectedOption?.key;
    const { hasStates, china_degree } = area.record;
    return {
      country: area.key || (!hasStates && part?.key) || '',
      state: hasStates && !isWhole ? part?.key : undefined,
      ...(this.field ? { field_of_study: this.field, field_of_study_ranking_key: ranking } : { ranking_key: ranking }),
      // A single place has few institutes that the world's rankings name. The national one is complete.
      include_not_ranked: !isWhole && !this.field && ranking !== 'usnews',
      china_degree,
    };
  }

  private get place() {
    const [area, part] = this.area.getSubSelectedOptions();
    return { area: area!, part, isWhole: part ? part.index === 0 : area!.key === '' };
  }

  private offerDisciplines() {
    const { fieldRankings } = this.place.area.record;
    this.discipline.setOptions(fieldRankings ? this.disciplines : this.disciplines.slice(0, 1));
  }

  private offerRankings() {
    const { area, isWhole } = this.place;
    const { rankings, partRankings = rankings, fieldRankings = [] } = area.record;
    const offered = this.field ? fieldRankings : isWhole ? rankings : partRankings;
    this.ranking.setOptions(
      offered.map(one =>
        typeof one === 'string' ? { title: nameOf(one), key: one } : { title: one.heading, key: '', noTouchable: true },
      ),
    );
  }
}
