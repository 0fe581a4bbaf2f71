import type { Destination } from '#/app/routes';
import type { Flow } from '../frame/flow';
import fields from '../options/overseas-fields.json';
import questionTable from '../options/overseas-questions.json';
import scoreTable from '../options/overseas-scores.json';
import { createAssessment, writeAssessment } from '../requests';

export type AbroadKind = 'undergraduate' | 'master' | 'phd';

/** As the service and the share texts call the kinds. */
export const kindKey = { undergraduate: 'liuxue_ug', master: 'liuxue_master', phd: 'liuxue_phd' } as const;

/** What the user has answered so far; each step adds its part and hands on a new record. */
interface Result {
  kind: AbroadKind;
  /** The run's record on the service, until the answers are there: all steps share it. */
  draft?: { id?: string };
  targetFieldOfStudy?: { categoryKey: string; key: string };
  isArtTargetFieldOfStudy?: boolean;
  qa?: Record<string, string>;
  institute?: { name: string; slug: string };
  currentFieldOfStudy?: { categoryKey: string; key: string };
  score?: Scores;
}

export interface AbroadRun {
  kind: AbroadKind;
  resultStore: Result;
}

export const flowOf = (kind: AbroadKind): Flow => ({
  title: '留学测评',
  kind: kindKey[kind],
  warning: 'only_few_minute_could_finish_assessment',
});

const suits = (kind: AbroadKind) => (option: { for?: string[] }) => !option.for || option.for.includes(kind);

/** The fields in which one can apply for a degree. */
export const targetsFor = (kind: AbroadKind) =>
  fields.target
    .filter(suits(kind))
    .map(category => ({ ...category, options: (category.options as Option[]).filter(suits(kind)) }));

interface Option {
  key: string;
  title: string;
  for?: string[];
}

/** The next three springs and autumns for which one can still apply. */
function entryTimes() {
  const now = new Date();
  const year = now.getFullYear();
  const spring = year + Number(now.getMonth() > 0);
  const fall = year + Number(now >= new Date(year, 4, 15));
  return [0, 1, 2]
    .flatMap(later => [
      { key: `${spring + later}_spring`, title: `${spring + later}年春季`, order: spring + later },
      { key: `${fall + later}_fall`, title: `${fall + later}年秋季`, order: fall + later + 0.5 },
    ])
    .sort((a, b) => a.order - b.order);
}

/** The questions of a kind, and how far they bring the user. Doctoral applicants in an art get those of the sciences. */
export function overseasQuestionSets({ kind, isArtTargetFieldOfStudy = false }: Result) {
  const isArt = kind === 'master' && isArtTargetFieldOfStudy;
  const { questions, ...progress } = questionTable[kind === 'undergraduate' ? kind : 'graduate'];
  const all: { key: string; title: string; art?: boolean; options?: Option[] }[] = questions;
  return {
    ...progress,
    questions: all
      .filter(({ art = isArt }) => art === isArt)
      .map(({ options = entryTimes(), ...question }) => ({ ...question, options })),
  };
}

interface ScoreItem {
  key: string;
  title?: string;
  placeholder?: string;
  min?: number;
  max?: number;
  step?: number;
  cutFor?: string[];
  /** Needs no input, and counts as `value`. */
  text?: string[];
  value?: boolean;
}

interface ScoreTab extends Option {
  items: ScoreItem[];
}

export type Scores = Record<string, number | boolean>;

export const scoreSections = (kind: AbroadKind) =>
  scoreTable.sections.map(({ tabs, ...section }) => ({
    ...section,
    tabs: (tabs as ScoreTab[]).filter(suits(kind)),
    warning: scoreTable.warning,
  }));

/** What a typed text stands for; nothing when it is no such score. */
export function scoreOf({ text, value, min, max, step, cutFor }: ScoreItem, typed: string, kind: AbroadKind) {
  if (text) return value;
  const number = /^\d+\.?\d*$|^\.\d+$/.test(typed) ? Number(typed) : Number.NaN;
  const isFine = number >= (min ?? 0) && number <= (max ?? number) && (!step || Number.isInteger(number / step));
  if (!isFine) return undefined;
  return cutFor?.includes(kind) ? Math.trunc(number) : number;
}

/** The whole run as the service takes it. */
function transOptionsToResultParams({ qa = {}, score = {}, institute, currentFieldOfStudy, ...result }: Result) {
  const { entry_time = '', ...answers } = qa;
  const [year, entry_season] = entry_time.split('_');
  const { gpa4, gpa100, ...exam } = score;
  return {
    ...(gpa4 === undefined ? { gpa100 } : { gpa4 }),
    ...answers,
    entry_year: Number(year),
    entry_season,
    ...(result.kind !== 'undergraduate' && {
      current_institute_slug: institute?.slug,
      current_field_of_study_category: currentFieldOfStudy?.categoryKey,
      current_field_of_study_key: currentFieldOfStudy?.key,
      target_field_of_study_category: result.targetFieldOfStudy?.categoryKey,
      target_field_of_study_key: result.targetFieldOfStudy?.key,
    }),
    exam,
  };
}

export const abroadReport = (id: string) => ({
  urlConfig: { type: 'pre_build', url: `/ceping/liuxue/report_summary/${id}/` },
});

/** Sends the run once, however often it is called: each call goes on where the one before has failed. */
export function submission(result: Result): () => Promise<Destination> {
  const { kind, draft = {} } = result;
  let id: string | undefined;
  return async () => {
    if (!id) {
      draft.id ??= await createAssessment(kindKey[kind]);
      const { id: record } = draft;
      await writeAssessment({ id: record, key: 'data.liuxue', value: transOptionsToResultParams(result) });
      id = record;
      // Other answers after these make another report.
      draft.id = undefined;
    }
    // The service needs a moment to make the report.
    await new Promise<void>(resolve => setTimeout(resolve, 2000));
    return { routeName: 'assessment_overseas_report', params: { kind, ...abroadReport(id) } };
  };
}
