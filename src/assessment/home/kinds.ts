/*
 * Holds the table of assessments that the home's tiles and report list both read: where each
 * starts, where its report opens and when a record counts as finished. Its keys have to equal the
 * kind in the service's records, since the report list matches them by name. kindsOf applies a
 * screen's filter to the table.
 */
import type { Destination } from '#/app/routes';
import { type AbroadKind, abroadReport, kindKey } from '../abroad/run';
import { careerReport } from '../career/run';
import { gaokaoReport } from '../gaokao/run';
import type { AssessmentRecord } from './reports';

export type Group = 'gaokao' | 'liuxue' | 'zhiye';

interface Kind {
  group: Group;
  title: string;
  /** Where the user takes it. */
  start: Destination;
  /**
   * Gets the id of the record whose report is to open.
   */
  report: (id: string) => Destination;
  /** Whether a record has a report; all have one where this is missing. */
  isFinished?: (record: AssessmentRecord) => boolean;
}

/**
 * Sets no isFinished, so any record of these kinds is listed, completed or not.
 */
const abroad = (title: string, kind: AbroadKind): Kind => ({
  group: 'liuxue',
  title,
  start: { routeName: 'webview', params: { uri: `/ceping-cn/liuxue/welcome?kind=${kind}`, session: true } },
  report: id => ({
    routeName: 'assessment_overseas_report',
    params: { shareKind: kindKey[kind], ...abroadReport(id) },
  }),
});

/** The assessments by the service's names, in the order of their tiles. */
export const kinds = {
  gaokao2: {
    group: 'gaokao',
    title: '高考报考测评',
    start: { routeName: 'assessment_fenshu_index' },
    // Ignores the id: the report opens on the same screen as the start.
    report: () => ({ routeName: 'assessment_fenshu_index' }),
  },
  fos: {
    group: 'gaokao',
    title: '高考专业测评',
    start: { routeName: 'assessment_gaokaofos_introduction' },
    report: id => ({
      routeName: 'assessment_gaokaofos_report',
      params: gaokaoReport('fos', id),
    }),
    isFinished: record => record.isCompleted,
  },
  career_gaokao: {
    group: 'gaokao',
    title: '高考职业测评',
    start: { routeName: 'assessment_gaokaocareer_introduction' },
    report: id => ({
      routeName: 'assessment_gaokaocareer_report',
      params: gaokaoReport('career_gaokao', id),
    }),
    isFinished: record => record.isCompleted,
  },
  liuxue_phd: abroad('美国博士申请选校测评', 'phd'),
  liuxue_master: abroad('美国硕士申请选校测评', 'master'),
  liuxue_ug: abroad('美国本科申请选校测评', 'undergraduate'),
  career: {
    group: 'zhiye',
    title: '职业测评',
    start: { routeName: 'assessment_career_introduction' },
    report: id => ({ routeName: 'assessment_career_report', params: careerReport(id) }),
    // Completion alone is not enough here; a completed record without abilities stays out of the
    // list.
    isFinished: record => record.isCompleted && record.hasAbilities,
  },
} satisfies Record<string, Kind>;

export type KindName = keyof typeof kinds;

/** Which assessments a screen is about; all, unless it says otherwise. */
export interface Filter {
  cepingListType?: string[];
  excludeCeping?: string[];
}

/**
 * Keeps the table's order. With cepingListType liuxue and both liuxue_phd and liuxue_master
 * excluded, only liuxue_ug remains. The list names groups, the exclusion names kinds; leaving out
 * either one filters nothing by it.
 */
export const kindsOf = ({ cepingListType, excludeCeping = [] }: Filter) =>
  (Object.entries(kinds) as [KindName, Kind][])
    .filter(([name, { group }]) => (cepingListType?.includes(group) ?? true) && !excludeCeping.includes(name))
    .map(([name, kind]) => ({ name, ...kind }));
