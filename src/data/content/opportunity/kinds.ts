/*
 * Holds what the app knows of each kind of opportunity and decides which kinds a user can choose.
 * The table gives message keys and Chinese headings; `kindOf` looks a kind up and
 * `getOpportunityValue` turns it into a name in the current language. For a menu,
 * `getOpportunityKindList` picks one of three lists by institute and aim, narrows it, and keeps
 * the given options that are on it. A kind added to the table isn't offered in menus until it is
 * on one of these lists too.
 */
import { isHighSchoolScene, type Scene } from '#/core/UserState';
import { isChineseInstitute } from '#/data/content/institute/Institute';
import { I18n, type MessageKey } from '#/i18n/I18n';
import type { FilterOption } from './filters';

interface Kind {
  name: MessageKey;
  /** What the page calls its time and its place; not every kind has them. */
  time?: MessageKey;
  site?: MessageKey;
  checklist: 'checklist_campus' | 'checklist_career' | 'checklist_study_abroad';
  /** Chinese headings of three sections, which English calls the same for all kinds. */
  honors?: string;
  play?: string;
  recruits?: string;
  /** One applies for it; for the others one registers. */
  isApplied?: true;
}

/**
 * Shared by kinds with the general words for time and place. It is spread before an entry's own
 * fields, so that `job_fair` can replace the checklist. `as const` keeps the strings literal, as
 * the narrow types in `Kind` require.
 */
const activity = {
  time: 'opportunity_v2_activity_time',
  site: 'opportunity_v2_activity_address',
  checklist: 'checklist_campus',
} as const;

/**
 * `satisfies` checks the entries against `Kind` but keeps their exact keys, from which
 * `OpportunityKind` is derived.
 */
const kinds = {
  competition: {
    name: 'opportunity_v2_competition',
    time: 'opportunity_v2_competition_time',
    site: 'opportunity_v2_competition_address',
    checklist: 'checklist_campus',
    honors: '奖项设置',
    play: '比赛形式',
  },
  conference: {
    name: 'opportunity_v2_conference',
    time: 'opportunity_v2_conference_time',
    site: 'opportunity_v2_conference_address',
    checklist: 'checklist_campus',
    honors: '奖项设置',
  },
  exchange_program: {
    name: 'opportunity_v2_exchange_program',
    time: 'opportunity_v2_program_time',
    checklist: 'checklist_study_abroad',
    recruits: '选拔人数',
  },
  lecture: { name: 'opportunity_v2_lecture', ...activity },
  phd_open_position: {
    name: 'opportunity_v2_phd',
    checklist: 'checklist_study_abroad',
    honors: '项目资助情况',
    isApplied: true,
  },
  research_internship: {
    name: 'opportunity_v2_research_internship',
    time: 'opportunity_v2_internship_time',
    site: 'opportunity_v2_intership_address',
    checklist: 'checklist_campus',
    honors: '项目资助情况',
  },
  scholarship: {
    name: 'opportunity_v2_scholarship',
    checklist: 'checklist_campus',
    honors: '奖项设置',
    recruits: '奖学金名额',
    isApplied: true,
  },
  volunteer: { name: 'opportunity_v2_volunteer', ...activity, honors: '项目资助情况', recruits: '招募人数' },
  summer_school: {
    name: 'opportunity_v2_summer_school',
    time: 'opportunity_v2_program_time',
    checklist: 'checklist_campus',
    honors: '项目资助情况',
    isApplied: true,
  },
  activity: { name: 'opportunity_v2_activity', ...activity },
  company_internship: {
    name: 'opportunity_v2_company_internship',
    site: 'opportunity_v2_intership_address',
    checklist: 'checklist_career',
    honors: '福利待遇',
    recruits: '招募人数',
  },
  job_fair: { name: 'opportunity_v2_job_fair', ...activity, checklist: 'checklist_career' },
  camp: { name: 'opportunity_v2_camp', ...activity, recruits: '选拔人数' },
  qualified_exam: {
    name: 'opportunity_v2_qualifying_exam',
    time: 'opportunity_v2_exam_time',
    site: 'opportunity_v2_exam_address',
    checklist: 'checklist_campus',
  },
  summer_course: { name: 'opportunity_v2_summer_course', ...activity, recruits: '招募人数' },
  admission_consultation: { name: 'opportunity_v2_admission_consultation', ...activity, play: '开展形式' },
} satisfies Record<string, Kind>;

export type OpportunityKind = keyof typeof kinds;

/** What is known of a kind; nothing of one that the app doesn't know. */
export const kindOf = (key: string): Partial<Kind> => (Object.hasOwn(kinds, key) ? kinds[key as OpportunityKind] : {});

/** What a kind is called. Pupils do research, where others do an internship. */
export function getOpportunityValue(kind: string, isHighSchool = false): string {
  // Comes before the lookup, as the table has a single name per kind.
  if (isHighSchool && kind === 'research_internship') return I18n.t.opportunity_v2_research_opportunity;
  // An unknown kind has no name and gives an empty string. Names that objects inherit, such as
  // "toString", count as unknown too, because `kindOf` looks at own keys only.
  const { name } = kindOf(kind);
  return name ? I18n.t[name] : '';
}

/**
 * The order within these lists shapes only the joined key of the first menu entry; the options
 * keep the order they came in.
 */
const inChina: OpportunityKind[] = [
  'competition',
  'conference',
  'exchange_program',
  'lecture',
  'phd_open_position',
  'research_internship',
  'scholarship',
  'volunteer',
  'summer_school',
  'activity',
  'company_internship',
  'job_fair',
];
const abroad: OpportunityKind[] = ['research_internship', 'phd_open_position', 'summer_school'];
const forPupils: OpportunityKind[] = [
  'camp',
  'competition',
  'qualified_exam',
  'lecture',
  'research_internship',
  'volunteer',
  'summer_course',
  'activity',
  'admission_consultation',
];

/**
 * Of the options for the kind those that suit the user, and before them one for all of these kinds. With an institute,
 * those that it may offer.
 */
export function getOpportunityKindList(options: FilterOption[], scene?: Scene, instituteSlug = ''): FilterOption[] {
  // Without options there is no menu at all, not even the entry for all kinds.
  if (!options.length) return [];
  const isPupil = isHighSchoolScene(scene);
  // An empty slug means no institute, so nothing is foreign. Below, a foreign institute outweighs
  // the user being a pupil.
  const isForeign = instituteSlug !== '' && !isChineseInstitute(instituteSlug);
  const staysInChina = scene === 'career' || scene === 'domestic_graduate';
  // With the aim "career" at "us.a" this starts from the three kinds in `abroad` and loses
  // `phd_open_position`, which leaves `research_internship` and `summer_school`. The type is
  // widened to strings so that `includes` below accepts the key of any option.
  const suitable: string[] = (isForeign ? abroad : isPupil ? forPupils : inChina).filter(
    kind => kind !== 'phd_open_position' || !staysInChina,
  );
  // The first key joins the suitable kinds with commas, whether or not they are among the options.
  // The renamed option is a copy, so the caller's list stays unchanged.
  return [
    { key: suitable.join(','), title: I18n.t.opportunity_v2_all },
    ...options
      .filter(({ key }) => suitable.includes(key))
      .map(option =>
        option.key === 'research_internship' ? { ...option, title: getOpportunityValue(option.key, isPupil) } : option,
      ),
  ];
}
