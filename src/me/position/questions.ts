import type { Grade, Position, Scene, Stage } from '#/core/UserState';
import { grades, type OptionId, type OptionList, type Step, stages } from './positions';

interface Question {
  step: Step;
  options: OptionId[];
  /** The page view of the question's screen. */
  page: string;
}

interface Questions {
  gradePage: string;
  aimPage: string;
  aims: OptionId[];
  /** The news that can open a change of status: a grade higher, or a new stage. */
  risen: { [grade in Grade]?: OptionId };
  moved: OptionId;
}

const questions: Record<Stage, Questions> = {
  high_school: {
    gradePage: 'my_status_change_grade_highschool',
    aimPage: 'my_status_change_goal_highschool',
    aims: ['gaokao', 'undergraduate_abroad'],
    risen: { freshman: 'reset_high_two', sophomore: 'reset_high_three' },
    moved: 'under_grade',
  },
  undergraduate: {
    gradePage: 'my_status_change_grade_bachelor',
    aimPage: 'my_status_change_goal_bachelororhigher',
    aims: ['graduate_abroad', 'career'],
    risen: { freshman: 'reset_under_two', sophomore: 'reset_under_three', junior: 'reset_under_four' },
    moved: 'post_grade',
  },
  postgraduate: {
    gradePage: 'my_status_change_grade_postgraduate',
    aimPage: 'my_status_change_goal_bachelororhigher',
    aims: ['graduate_abroad', 'career'],
    risen: { freshman: 'reset_post_two', sophomore: 'reset_post_three' },
    moved: 'offer_grade',
  },
};

const isBasic = (kind: string) => kind === 'basic' || kind === 'basic-reset';

/** The aim that is saved follows the stage. */
export const aimOf = (stage?: Stage): Scene | undefined =>
  stage && (stage === 'high_school' ? 'undergraduate_abroad' : 'graduate_abroad');

/** What a step asks, given the answers so far and the present status. Without a stage, that comes first. */
export function ask(kind: string, step: Step, answers: Position, status: Position): Question {
  const stage = answers.stage ?? status.stage;
  const own = stage && questions[stage];
  if (!own || (step === 'stage' && isBasic(kind))) {
    return { step: 'stage', options: stages, page: 'my_status_change_identity' };
  }
  if (step === 'grade') return { step, options: grades[stage], page: own.gradePage };
  if (step === 'scene') return { step, options: own.aims, page: own.aimPage };
  const risen = status.grade && own.risen[status.grade];
  return { step, options: [...(risen ? [risen] : []), own.moved, 'intent_change'], page: 'my_status_recent' };
}

/** Adds an answer. `next` is the step that follows; after the last answer there is none. */
export function answer(kind: string, answers: Position, { sets, key }: ReturnType<typeof OptionList>) {
  const sum: Position = { ...answers, [sets]: key };
  if (sets === 'stage') return { answers: { ...sum, scene: aimOf(sum.stage) }, next: 'grade' } as const;
  return { answers: sum, next: sets === 'grade' && !isBasic(kind) ? ('scene' as const) : undefined };
}
