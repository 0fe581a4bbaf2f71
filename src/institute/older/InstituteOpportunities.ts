/*
 * Holds the filters for an institute's opportunities and turns what is chosen into the variables
 * of a program search. The kind rules the other groups: it decides which sorts and places are
 * offered, while the fields of study come from load and don't depend on it. The constructor fills
 * kind, sort and place, so only load has to be awaited before all filters can be shown. After a
 * choice the caller must call follow, which rebuilds sort and place for a new kind; search then
 * reads the last selected option of each group.
 */
import { getMajorOptions } from '#/data/content/fos/majors';
import type { ProgramSearch } from '#/data/content/program/programs';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { OptionGroupClass, type OptionRecord, type SingleOptionClass } from '#/widgets/pickers/options';

interface Kind {
  /**
   * Sent as the kind of the search, or split at its commas into experience levels where degree is
   * positions. An empty key sets no condition.
   */
  key: string;
  /** Opportunities, unless it says otherwise. */
  degree?: string[];
  /** It can be sorted in all ways, at first in this one; the others are sorted by time alone. */
  sort?: number;
  /** By what its places are filtered. */
  places?: 'regions' | 'cities';
  /** Only for the institute's own students. */
  isOwn?: true;
}

/**
 * search compares degree with this very array, not with its content. A kind of positions must
 * therefore use this constant; an equal literal would have its key sent as a kind.
 */
const positions = ['position'];

/**
 * The first scenario takes its order from here, so moving an entry changes its index there and may
 * change which kind comes first. sort is an index into waysToSort. satisfies checks each entry and
 * still leaves the exact names for KindName.
 */
const kinds = {
  opportunity_open_all_category: { key: '', degree: ['opportunity', 'position'], sort: 3, places: 'regions' },
  opportunity_open_lectureforum: { key: 'lecture_forum', sort: 3 },
  opportunity_open_competition: { key: 'competition' },
  opportunity_own_intraschool: { key: 'competition', isOwn: true },
  opportunity_own_scholarship: { key: 'scholarship', isOwn: true },
  opportunity_own_exchange: { key: 'exchange_program', isOwn: true },
  opportunity_open_activities: { key: 'activity', sort: 0 },
  opportunity_open_service: { key: 'service', places: 'regions' },
  opportunity_open_lab_intern: { key: 'research_assistant', places: 'regions' },
  opportunity_open_summer_school: { key: 'summer_school', places: 'regions' },
  opportunity_open_seminar: { key: 'seminar', places: 'regions' },
  opportunity_open_openphdpositions: { key: 'open_phd_position', places: 'regions' },
  opportunity_open_conference: { key: 'conference', sort: 0, places: 'regions' },
  opportunity_open_post_doc: { key: 'postdoc_position', places: 'regions' },
  opportunity_open_faculty: { key: 'faculty_job', places: 'regions' },
  intern_ship: { key: 'intern', degree: positions, places: 'cities' },
  full_time_job: {
    key: 'entry_level,mid_senior_level,associate,director,executive,unknown',
    degree: positions,
    places: 'cities',
  },
  opportunity_job_job_fair: { key: 'job_fair', sort: 0 },
} satisfies Partial<Record<MessageKey, Kind>>;
type KindName = keyof typeof kinds;

const lectures = 'opportunity_open_lectureforum';
const competitions = 'opportunity_open_competition';
const exchanges = 'opportunity_own_exchange';
const research = 'opportunity_open_lab_intern';
const seminars = 'opportunity_open_seminar';
const conferences = 'opportunity_open_conference';
const ofOwnSchool = ['opportunity_own_intraschool', 'opportunity_own_scholarship', exchanges] as const;

/** On what occasion one looks for which kinds. */
const scenarios: [MessageKey, KindName[]][] = [
  ['all_senarios', Object.keys(kinds) as KindName[]],
  ['daily_campus', [lectures, competitions, ...ofOwnSchool, 'opportunity_open_activities']],
  ['course_learning', [lectures, competitions, ...ofOwnSchool, research, seminars]],
  ['public_service', [lectures, 'opportunity_open_activities', 'opportunity_open_service']],
  ['research_training', [lectures, competitions, research, seminars, conferences]],
  [
    'abroad_advanced_study',
    [
      lectures,
      exchanges,
      research,
      'opportunity_open_summer_school',
      seminars,
      'opportunity_open_openphdpositions',
      conferences,
    ],
  ],
  ['academic_employment', [lectures, 'opportunity_open_post_doc', 'opportunity_open_faculty']],
  ['industry_employment', [lectures, 'intern_ship', 'full_time_job', 'opportunity_job_job_fair']],
];

interface Sort extends OptionRecord {
  isNearby?: true;
}

/**
 * Kinds and callers refer to these by index, and followKind picks 3 and 2, so the order must stay.
 * Two pairs share a key and differ only in isNearby, which is why a key can't tell them apart.
 */
function waysToSort(): Sort[] {
  const { t } = I18n;
  return [
    { title: t.oppors_sort_nearby_expired, key: 'expired', isNearby: true },
    { title: t.oppors_sort_nearby_updated, key: 'updated', isNearby: true },
    { title: t.oppors_sort_recently_expired, key: 'expired' },
    { title: t.oppors_sort_recently_updated, key: 'updated' },
    { title: t.oppors_sort_nearby, key: '', isNearby: true },
  ];
}

/**
 * Each key is a list of country codes that placeVariables splits at the commas; the empty one for
 * all areas becomes an empty list.
 */
const regions: [MessageKey, countries: string][] = [
  ['opportunity_country_filter_all_area', ''],
  ['opportunity_country_filter_north_america', 'us,ca'],
  ['opportunity_country_filter_europe', 'at,be,cy,cz,dk,eu,ee,fi,fr,de,hu,is,ie,il,it,nl,no,pl,pt,ru,es,se,ch'],
  ['opportunity_country_filter_great_britain', 'uk'],
  ['opportunity_country_filter_oceania', 'au,nz'],
  ['opportunity_country_filter_asia', 'hk,in,id,jp,kz,lb,my,mn,ph,sa,sg,kr,tw,th,tr,ae'],
  ['opportunity_country_filter_china', 'cn'],
  ['opportunity_country_filter_others', 'ar,br,cl,co,eg,mx,pr,za'],
];
/**
 * These are message keys. The same list makes the options and what 'other' excludes, so a city
 * added here leaves 'other' by itself.
 */
const cities = [
  'beijing',
  'shanghai',
  'guangzhou',
  'shenzhen',
  'tianjin',
  'hangzhou',
  'chengdu',
  'wuhan',
  'nanjing',
  'xian',
] as const;
/** The service knows them by their Chinese names. */
const cityKeys = () => cities.map(city => I18n.tcn[city]);

/**
 * These are functions so that the titles are read when a kind is chosen, not when the module
 * loads.
 */
const places = {
  regions: () => regions.map(([title, key]) => ({ title: I18n.t[title], key })),
  cities: () => [
    { title: I18n.t.opp_city_all_cities, key: '' },
    ...cities.map(city => ({ title: I18n.t[city], key: I18n.tcn[city] })),
    { title: I18n.t.opp_city_other_cities, key: 'other' },
  ],
};

/**
 * ''.split(',') gives [''], and filter(Boolean) makes an empty list of it; 'us,ca' becomes ['us',
 * 'ca'].
 */
const split = (keys: string) => keys.split(',').filter(Boolean);

/** The filters of the list. The kind decides how it can be sorted, and by what places. */
export class InstituteOpportunities {
  /**
   * The first level is the scenario, the second its kinds. Spreading a kind into its option lets
   * chosenKind read degree, sort and places from the record, and keeps degree the same array, on
   * which the comparison in search depends.
   */
  private readonly kind = new OptionGroupClass<OptionRecord & Partial<Kind>>(
    scenarios.map(([title, names]) => ({
      title: I18n.t[title],
      key: '',
      next: names.map(name => ({ title: I18n.t[name], ...kinds[name] })),
    })),
  );
  private readonly sort = new OptionGroupClass<Sort>([]);
  private readonly major = new OptionGroupClass([]);
  private readonly place = new OptionGroupClass([]);

  constructor(
    kindKey = '',
    /** In place of each kind's own first way to sort. */
    private readonly sorting?: number,
  ) {
    this.kind.selectFirst();
    this.kind.setSelectedByLastKey(kindKey);
    // A kind must be selected by now, since chosenKind takes the last selected option without
    // asking whether there is one.
    this.followKind();
  }

  /**
   * An arrow function, because it is handed on without its object, as in useLoad(filters.load). It
   * resolves to the instance, so creating and loading fit in one expression. If the request fails,
   * the error reaches the caller and the fields of study stay as they were.
   */
  load = async () => {
    const { options } = await getMajorOptions({ withAll: true, withIrrelevant: true, withCategoryAll: true });
    this.major.setOptions(options);
    return this;
  };

  /**
   * Groups without options are left out, so an index here isn't fixed: a kind without places has
   * three groups, and before load the place follows right after the sort.
   */
  get groups(): OptionGroupClass[] {
    return [this.kind, this.sort, this.major, this.place].filter(group => group.options.length);
  }
  /** Whether the kind is only for the own students of an institute. */
  get isOwn() {
    return this.chosenKind.isOwn === true;
  }

  /** After a choice of the user. */
  follow({ group }: SingleOptionClass) {
    // A choice in another group needs no step, as search reads it when called. Choosing a kind,
    // even the same one again, sends sort and place back to their start.
    if (group === this.kind) this.followKind();
  }
  chooseAllKinds() {
    this.kind.selectFirst();
    this.followKind();
  }

  /**
   * 'intern' gives degree ['position'] with experience_level ['intern']; 'scholarship' gives
   * degree ['opportunity'], kind ['scholarship'] and who_can_apply ['own_student']. The caller
   * decides whose slug to pass, since isOwn doesn't change it here.
   */
  search(institute: string | undefined, position: { lat?: number; lon?: number }): ProgramSearch {
    const { key, degree = ['opportunity'], isOwn } = this.chosenKind;
    // The sort by distance alone has an empty key: order_by becomes undefined, and only the
    // position with calculate_distance goes along.
    const { key: order_by, isNearby } = this.sort.lastSelectedOption!.record;
    return {
      degree,
      ...(degree === positions ? { experience_level: split(key) } : key && { kind: [key] }),
      ...(isOwn && { who_can_apply: ['own_student'] }),
      institute_slug: institute,
      order_by: order_by || undefined,
      ...(isNearby && { ...position, calculate_distance: true }),
      ...this.majorVariables,
      ...this.placeVariables,
    };
  }

  private get chosenKind() {
    return this.kind.lastSelectedOption!.record;
  }

  private get majorVariables(): ProgramSearch {
    // privious is the option one level up. The entry for a whole category repeats the key of that
    // category, so two equal keys mean the category and not a single field. Before load nothing is
    // selected, and the empty key sets no condition.
    const { key = '', privious } = this.major.lastSelectedOption ?? {};
    if (key === 'field_of_study_irrelevant') return { field_of_study_irrelevant: true };
    if (key && key === privious?.key) return { field_of_study_category: key };
    return { field_of_study: key || undefined };
  }

  /**
   * Regions always send a list, [] for all areas. Cities send one Chinese name, nothing for all of
   * them, or the listed ones to exclude. A kind without places has no option here and ends with
   * city undefined.
   */
  private get placeVariables(): ProgramSearch {
    const key = this.place.lastSelectedOption?.key ?? '';
    if (this.chosenKind.places === 'regions') return { country: split(key) };
    return key === 'other' ? { exclude_city: cityKeys() } : { city: key || undefined };
  }

  private followKind() {
    const { sort: first, places: kindOfPlaces } = this.chosenKind;
    const all = waysToSort();
    // first is an index and may be 0, hence the comparison with undefined. A kind such as
    // 'competition' has none and gets two ways: lately updated, then soon expired.
    this.sort.setOptions(first === undefined ? [all[3]!, all[2]!] : all);
    // The caller's index goes before the kind's own and counts among the options just set. Where
    // it is past the end, as 4 is among two, nothing is selected here and the choice made by
    // setOptions remains.
    const start = this.sorting ?? first ?? 0;
    if (this.sort.options[start]) this.sort.setSelectedByIndexes([start]);
    // An empty list also takes away the place chosen for the kind before, so it can't slip into
    // the next search.
    this.place.setOptions(kindOfPlaces ? places[kindOfPlaces]() : []);
  }
}
