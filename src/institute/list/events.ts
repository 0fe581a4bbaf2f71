/*
 * Turns choices in the list's filters into analytics events. `choicesOf` takes a snapshot of the
 * three filters; InstituteFilters keeps the last one and gives it to `reportChoice` once the
 * dependent filters have been renewed, so that the two states can be compared. What is sent
 * depends on the opener's `cnKey` and `gaKind`. InstituteFilters is imported as a type only, which
 * avoids a circular import at run time.
 */
import { Analytics } from '#/core/Analytics';
import type { SingleOptionClass } from '#/widgets/pickers/options';
import type { InstituteFilters } from './InstituteFilters';

/** From where the list was opened. */
export interface Opener {
  /** The key of the tool. */
  cnKey?: string;
  /**
   * Selects the rules in `reportChoice`. A value that none of them names adds no report.
   */
  gaKind?: string;
}

/**
 * A key without a label gives undefined, which `report` skips.
 */
type Labels = Record<string, string | undefined>;

const worldRankings: Labels = {
  qs: 'QS排名',
  times: 'TIMES排名',
  arwu: 'ARWU排名',
  usnews_global: 'US News Global排名',
};
const typeRankings: Labels = {
  ...worldRankings,
  cn_zonghelei15: '综合类排名',
  cn_ligonglei15: '理工类排名',
  cn_caijinglei15: '财经类排名',
  cn_shifanlei15: '师范类排名',
  cn_zhengfalei15: '政法类排名',
  cn_yuyanlei15: '语言类排名',
  cn_nonglinlei15: '农林类排名',
  cn_minzulei15: '民族类排名',
  cn_yishulei15: '艺术类排名',
  cn_tiyulei15: '体育类排名',
};
/**
 * The keys are those that areas list as their `fieldRankings`.
 */
const fieldRankings: Labels = { quorvan: '美国专排', global: '全球专排' };

/** The tools whose list is about one place. */
const programPlaces: Labels = {
  program_global: '全球',
  program_us: '全美',
  program_uk: '英国',
  program_ca: '加拿大',
  program_hk: '香港',
  program_eu: '欧洲',
  program_as: '澳洲',
};

/**
 * Sends nothing without a label, so callers can pass the result of a lookup unchecked. The label
 * QS排名 of a rank is sent as `institute_filter_rank_QS排名`.
 */
function report(filter: 'rank' | 'location' | 'discipline', label: string | undefined) {
  if (label) Analytics.sendGAIEvent('button', 'select', `institute_filter_${filter}_${label}`);
}

const titleOf = (option: SingleOptionClass | undefined) => option?.title || '综合';

/** The choice of each filter, with what is reported when it becomes another one. */
export function choicesOf({ area, ranking, discipline }: InstituteFilters) {
  const [top, part] = area.getSubSelectedOptions();
  // The Chinese areas have no label, so a change to them sends no location.
  const place = top?.record.label;
  // Matters only for the United States: all states together give 美国大学_全美, a single one ends in its
  // key.
  const state = part?.key === 'us_all' ? '全美' : part?.key;
  const rank = ranking.lastSelectedOption?.key ?? '';
  const field = titleOf(discipline.lastSelectedOption);
  // The order must stay the same between calls, because snapshots are compared by index. `choice`
  // tells whether something changed, `label` is what gets sent.
  return [
    { filter: 'location', choice: part ?? top, label: top?.key === 'us' ? `${place}_${state}` : place },
    { filter: 'rank', choice: rank, label: rank === 'cn_china15' ? '本科排名' : worldRankings[rank] },
    { filter: 'discipline', choice: field, label: field },
  ] as const;
}

/** Reports what the user has chosen, once the filters have followed. */
export function reportChoice(
  option: SingleOptionClass,
  filters: InstituteFilters,
  before: ReturnType<typeof choicesOf>,
  { cnKey = '', gaKind = '' }: Opener,
) {
  const { area, discipline, ranking } = filters;
  // The position among the visible filters. With the area hidden, the field of study is 0 and the
  // ranking 1.
  const cell = [area, discipline, ranking].filter(group => !group.hidden).indexOf(option.group);

  if (cnKey && !programPlaces[cnKey]) report('rank', typeRankings[option.key]);
  if (gaKind === 'fos') report('rank', fieldRankings[option.key]);
  if (['institute_global', 'institute_cn_benke', 'program'].includes(gaKind)) {
    // Read from the filter, not from the option, as the ranking may have been renewed by the
    // choice.
    if (cell === 1) report('rank', titleOf(ranking.lastSelectedOption));
  }
  if (['institute_cn_benke', 'program'].includes(gaKind)) {
    if (cell === 0) report('discipline', titleOf(discipline.lastSelectedOption));
  }
  if (gaKind === 'institute_global') {
    report('location', programPlaces[cnKey]);
    // One choice can change several filters. From 全球大学 to 美国大学 the place differs and is reported,
    // but the ranking starts again at `qs`; if it was `qs` before, it isn't reported.
    for (const [index, { filter, choice, label }] of choicesOf(filters).entries()) {
      if (choice !== before[index]?.choice) report(filter, label);
    }
  }
}
