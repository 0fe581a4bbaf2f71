/*
 * Turns the graduation record of an institute into the titled sections of a page. Small mappers
 * such as fields or companies bring the lists of a degree into one shape, Group, and either
 * chooses between undergraduates and all graduates. The builders columns, bars, ring, figures and
 * ranking then make a section from them, or false where nothing is left to show. Ratios stay
 * fractions of 1 until a builder or share formats them. partsOf sets the order of the sections and
 * drops the false ones.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { exactPercent, inPercent } from '#/core/figures';
import { NavigationService } from '#/core/navigation';
import type { Institute } from '#/data/content/institute/Institute';
import type { InstituteGraduations } from '#/data/content/institute/InstituteGraduations';
import { type PictureName, picture } from '#/images/picture';
import { InstituteRoute } from '#/institute/InstituteRoute';
import { RingChart } from '#/widgets/charts/RingChart';
import { ValueChart } from '#/widgets/charts/ValueChart';
import { containerWidth, sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { imageSource } from '#/widgets/pictures/imageSource';
import { BarRows } from './BarRows';

const { navigate } = NavigationService;

/**
 * Employment lends its shape to the other ways too: either also takes entrepreneurship,
 * postgraduate study and study abroad, so they must all have the same fields.
 */
type Way = InstituteGraduations['employment'];
type Degree = Way['undergraduate'];
/**
 * A fraction of 1, with 0 standing for unknown: 0.62 is shown as 62%.
 */
type Ratio = { ratio: number };

/** Graduates with something in common, such as where they went. */
interface Group {
  /**
   * Also the React key of a row in ranking, so titles within one list must differ. An empty one
   * keeps the group out of a ranking.
   */
  title: string;
  /** A share, or how many they are. */
  value: number;
  /**
   * Missing where the record has no key to open a page with; a ranking then disables the row.
   */
  onPress?: () => void;
  /**
   * Set by institutes alone; it makes ranking draw the row with logo and region.
   */
  institute?: Institute;
}

/** A section of the page; none where nothing is known for it. */
type Part = false | { title: string; subtitle?: string; content: ReactNode };

/** What became of an institute's graduates. The texts are Chinese in both languages. */
export function partsOf({ fiveYearSalary }: Institute, graduation: InstituteGraduations) {
  const {
    settled,
    employment,
    entrepreneurship,
    domestic_postgraduate: domestic,
    domestic_postgraduate_recommended: recommended,
    study_abroad: abroad,
  } = graduation;
  // The order here is the order on the page. The column for all postgraduates gets a ratio of 0,
  // and so disappears, once master or phd is known: with 0.9 for master and 0.95 for postgraduate
  // only the 90% shows.
  const parts: Part[] = [
    columns(
      '总体就业率',
      [
        ['本科生', settled.undergraduate],
        ['硕士生', settled.master],
        ['博士生', settled.phd],
        ['研究生', settled.master.ratio || settled.phd.ratio ? { ratio: 0 } : settled.postgraduate],
      ],
      '（指直接就业、国内读研、出国（境）留学等未失业毕业生占总毕业生比例）',
    ),
    ring('本科总体就业情况', [
      ['直接就业：', employment.undergraduate, '#24a8ff'],
      ['国内读研：', domestic.undergraduate, '#6a74ce'],
      ['出国(境)留学：', abroad.undergraduate, '#72c3f9'],
    ]),
    bars('本科专业总体就业率', fields(settled.undergraduate)),
    figures('就业与薪资', [
      {
        label: '本科毕业直接工作比例*',
        value: share(employment.undergraduate),
        icon: 'institute_graduate_mask',
        color: '#7ed321',
        note: '*指毕业后直接就业的毕业生占比(包含创业)',
      },
      { label: '毕业5年薪水', value: fiveYearSalary, icon: 'institute_graduate_money' },
    ]),
    bars(...either(employment, '就业单位排行', companies), '人'),
    bars(...either(employment, '就业行业排行', industries)),
    ranking(...either(employment, '就业地区排行', districts), '占比'),
    figures('直接创业比例', [
      rate('本科毕业生直接创业比例', entrepreneurship.undergraduate),
      rate('硕士毕业生直接创业比例', entrepreneurship.master),
      rate('博士毕业生直接创业比例', entrepreneurship.phd),
    ]),
    bars(...either(entrepreneurship, '创业专业排行', fields)),
    ranking(...either(entrepreneurship, '创业行业排行', ownIndustries), '创业行业占比'),
    figures(
      '本科生国内读研',
      [
        rate('本科保研率', recommended.undergraduate, 'institute_graduate_master'),
        rate('本科读研率', domestic.undergraduate, 'institute_graduate_master'),
      ],
      '（包含考研和保研）',
    ),
    bars('本科专业读研率排行', fields(domestic.undergraduate)),
    ranking(...either(domestic, '读研录取高校排行', institutes), '读研录取占比'),
    columns(
      '出国（境）深造率',
      [
        ['本科毕业留学', abroad.undergraduate],
        ['硕士毕业留学', abroad.master],
        ['总体毕业留学', abroad.all_degrees],
      ],
      '（包含留学于我国港澳台地区的毕业生）',
    ),
    bars('留学本科专业排行', fields(abroad.undergraduate)),
    ranking(...either(abroad, '留学国家和地区排行', countries), '占比'),
    ranking(...either(abroad, '留学高校排行', institutes), '占比'),
  ];
  return parts.filter(part => part !== false);
}

/**
 * A ratio of 0 is returned as the number 0 rather than as text, because figures drops falsy values
 * and a formatted zero would pass its filter. 0.62 gives 62.00%.
 */
const share = ({ ratio }: Ratio) => ratio && exactPercent(ratio);

/** The groups of undergraduates or, where there are none, of all graduates; the title tells which. */
function either(way: Way, title: string, groups: (degree: Degree) => Group[]): [title: string, groups: Group[]] {
  // The returned pair is spread into bars or ranking as their first two arguments, so title and
  // groups must keep this order.
  const undergraduates = groups(way.undergraduate);
  return undergraduates.length ? [`本科${title}`, undergraduates] : [title, groups(way.all_degrees)];
}

/**
 * A field without a key still gets its bar, but nothing opens when it is pressed.
 */
const fields = ({ from }: Degree): Group[] =>
  from.field_of_studies.map(({ custom, data, key, ratio }) => ({
    title: custom || data.localizedName || key,
    value: ratio,
    onPress: key ? () => navigate({ routeName: 'field_of_study', params: { fosKey: key } }) : undefined,
  }));

/**
 * The value is a head count here, so bars has to be called with a unit or it would turn the number
 * into a percentage.
 */
const companies = ({ to }: Degree): Group[] =>
  to.companies.map(({ custom, data, slug, count }) => ({ title: data.name || custom || slug, value: count }));

const industries = ({ to }: Degree): Group[] =>
  to.industries.map(({ custom, data, key, ratio }) => ({ title: data.name || custom || key, value: ratio }));

/**
 * Differs from industries only in which name wins: the custom one comes first here, the one from
 * data there.
 */
const ownIndustries = ({ to }: Degree): Group[] =>
  to.industries.map(({ custom, data, key, ratio }) => ({ title: custom || data.name || key, value: ratio }));

/**
 * Districts have no name besides the custom one; without it the title is empty and ranking skips
 * the entry.
 */
const districts = ({ to }: Degree): Group[] =>
  to.districts.map(({ custom, ratio }) => ({ title: custom, value: ratio }));

/**
 * The list of institutes knows the United States under another key, so us is sent as us_all and
 * other keys go as they are.
 */
const countries = ({ to }: Degree): Group[] =>
  to.countries.map(({ custom, key, ratio }) => ({
    title: custom || key,
    value: ratio,
    onPress: key
      ? () => navigate({ routeName: 'institute_list', params: { countryKey: key === 'us' ? 'us_all' : key } })
      : undefined,
  }));

/**
 * The title falls back to the slug, so an entry with nothing but a slug, such as us.x, still has a
 * place in the ranking.
 */
const institutes = ({ to }: Degree): Group[] =>
  to.institutes.map(({ custom, data, slug, ratio }) => ({
    title: custom || data.name || slug,
    value: ratio,
    onPress: slug ? () => InstituteRoute.institute(slug) : undefined,
    institute: data,
  }));

function columns(title: string, shares: [label: string, Ratio][], subtitle: string): Part {
  // Zero ratios go before the conversion, so an unknown degree leaves no empty column.
  const data = shares
    .filter(([, { ratio }]) => ratio)
    .map(([label, { ratio }]) => ({ label, value: inPercent(ratio) }));
  const content = (
    <ValueChart type="bar" withValues width={containerWidth} unit="%" color="#4F7BE7" barWidth={10} data={data} />
  );
  return data.length > 0 && { title, subtitle, content };
}

/** Shares, unless the groups are counted in a unit. */
function bars(title: string, groups: Group[], unit?: string): Part {
  // With a unit the value is shown as it is, 1 as 1人; without one, 0.15 becomes 15 and the unit
  // falls back to %. The order of the groups is kept.
  const data = groups
    .filter(({ value }) => value)
    .map(({ title: label, value, onPress }) => ({ label, value: unit ? value : inPercent(value), onPress }));
  return data.length > 0 && { title, content: <BarRows data={data} unit={unit ?? '%'} /> };
}

function ring(title: string, shares: [label: string, Ratio, color: string][]): Part {
  // Here the filter comes after the conversion, so it judges the percentage that will be drawn and
  // not the raw ratio.
  const known = shares
    .map(([label, { ratio }, color]) => ({ label, value: inPercent(ratio), color }))
    .filter(({ value }) => value);
  // The remainder is taken from the converted percentages, so that the printed numbers fit
  // together: 62, 21 and 15 leave 2.
  const rest = 100 - known.reduce((sum, { value }) => sum + value, 0);
  // Three shares of 0.335 come to more than 100, and the limit turns the negative remainder into
  // 0. The slice for others is always added, even at 0%.
  const slices = [...known, { label: '其他：', value: Math.max(0, rest), color: '#7ed321' }];
  // A single known share makes no ring, as the rest would all be labelled as others.
  return (
    known.length > 1 && {
      title,
      content: (
        <RingChart slices={slices.map(({ label, ...slice }) => ({ ...slice, text: `${label}${slice.value}%` }))} />
      ),
    }
  );
}

interface Figure {
  label: string;
  /**
   * Text once formatted, or a number; 0 and empty text mean unknown and keep the figure off the
   * page.
   */
  value: string | number;
  icon: PictureName;
  color?: string;
  note?: string;
}

const rate = (label: string, ratio: Ratio, icon: PictureName = 'institute_graduate_read_rate'): Figure => ({
  label,
  value: share(ratio),
  icon,
});

function figures(title: string, all: Figure[], subtitle?: string): Part {
  // A salary of 0 is dropped here while the figure beside it stays, so a section can shrink to a
  // single entry.
  const known = all.filter(({ value }) => value);
  // Labels are the keys, so they must be unique within a section. The default color applies only
  // where a figure brings none.
  const content = known.map(({ label, value, icon, color = '#24a8ff', note }) => (
    <View key={label} style={styles.figure}>
      <Image source={picture(icon)} style={styles.icon} />
      <View style={styles.texts}>
        <Text style={styles.text}>{label}</Text>
        <Text style={[styles.value, { color }]}>{value}</Text>
        {note && <Text style={styles.small}>{note}</Text>}
      </View>
    </View>
  ));
  return known.length > 0 && { title, subtitle, content };
}

function ranking(title: string, groups: Group[], caption: string): Part {
  // Nameless groups go before the places are given out, so the numbers run on without a gap: if
  // the first of two districts has no name, the second takes place 1.
  const named = groups.filter(group => group.title);
  // The place is the position in the list; nothing is sorted here, so the record has to come in
  // order of rank. Unlike in bars, a group with value 0 keeps its row and only loses its share.
  const content = named.map((group, index) => (
    <QvTouchableOpacity key={group.title} onPress={group.onPress} disabled={!group.onPress}>
      <View style={styles.row}>
        <Text style={styles.place}>{index + 1}</Text>
        {group.institute ? (
          <OfInstitute {...group} institute={group.institute} caption={caption} />
        ) : (
          <>
            <Text style={[styles.texts, styles.name]}>{group.title}</Text>
            {group.value > 0 && <Text style={styles.small}>{`${caption}:  ${exactPercent(group.value)}`}</Text>}
          </>
        )}
      </View>
      <View style={[sharedStyles.separator, styles.separator]} />
    </QvTouchableOpacity>
  ));
  return named.length > 0 && { title, content };
}

function OfInstitute({ title, value, institute, caption }: Group & { institute: Institute; caption: string }) {
  const { name, translatedName, regionName, state } = institute;
  // The inner filter avoids a stray comma when region or state is missing; the outer one drops the
  // line if both are. The lines also serve as keys below.
  const lines = [translatedName, [regionName, state].filter(Boolean).join('，')].filter(Boolean);
  // A fragment, because the parent row lays out logo, texts and share side by side with its own
  // gap.
  return (
    <>
      <Image source={imageSource(institute.logoUrl)} style={styles.logo} />
      <View style={styles.texts}>
        <Text style={styles.name}>{name || title}</Text>
        {lines.map(line => (
          <Text key={line} style={styles.small} numberOfLines={1}>
            {line}
          </Text>
        ))}
      </View>
      {value > 0 && (
        <View style={styles.share}>
          <Text style={styles.name}>{exactPercent(value)}</Text>
          <Text style={styles.small}>{caption}</Text>
        </View>
      )}
    </>
  );
}

/**
 * The separator's margin of 32 is the place's width of 20 plus the row's gap of 12, so the line
 * starts where the content does. Change them together.
 */
const styles = StyleSheet.create({
  figure: { flexDirection: 'row', marginBottom: 16, gap: 16 },
  icon: { width: 40, height: 40 },
  texts: { flex: 1 },
  text: texts.text,
  value: texts.figure,
  small: texts.note,
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 50, paddingVertical: 8, gap: 12 },
  place: { minWidth: 20, fontSize: 18, color: Colors.text_low },
  name: { ...texts.text, fontWeight: 'bold' },
  logo: { width: 50, height: 50, borderRadius: 25 },
  share: { alignItems: 'flex-end' },
  separator: { marginLeft: 32 },
});
