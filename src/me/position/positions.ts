/*
 * Holds the vocabulary of the status wizard: its options, the lists they appear in, and what
 * belongs to each aim. Other modules name an option by its id, and `OptionList` turns that id into
 * the part it sets, the new value and a label. The label helpers go the other way, from a stored
 * stage, grade or scene back to a text. Nothing here keeps state, and a value that isn't found
 * gives undefined rather than an error.
 */
import type { Grade, Position, Scene, Stage } from '#/core/UserState';
import { I18n, type MessageKey } from '#/i18n/I18n';
import type { PictureName } from '#/images/picture';

/** The parts of a status: where the user is in education, in which year, and what comes next. */
export type Step = keyof Position;

/**
 * The key may be undefined: "intent_change" counts as an answer to the grade, which leads a change
 * of status on to the aim, but brings no new grade.
 */
type Option = [sets: Step, key: Stage | Grade | Scene | undefined, label: MessageKey];

/** The answers of the wizard: the part of the status that each sets, the new value and the label. */
const options = {
  high_school: ['stage', 'high_school', 'high_school_student'],
  undergraduate: ['stage', 'undergraduate', 'undergraduate_student'],
  postgraduate: ['stage', 'postgraduate', 'graduate_student'],
  high_one: ['grade', 'freshman', 'high_school_grade_1'],
  high_two: ['grade', 'sophomore', 'high_school_grade_2'],
  high_three: ['grade', 'junior', 'high_school_grade_3'],
  under_one: ['grade', 'freshman', 'undergraduate_grade_1'],
  under_two: ['grade', 'sophomore', 'undergraduate_grade_2'],
  under_three: ['grade', 'junior', 'undergraduate_grade_3'],
  under_four: ['grade', 'senior', 'undergraduate_grade_4'],
  post_one: ['grade', 'freshman', 'postgraduate_grade_1'],
  post_two: ['grade', 'sophomore', 'postgraduate_grade_2'],
  post_three: ['grade', 'junior', 'postgraduate_grade_3'],
  reset_high_two: ['grade', 'sophomore', 'high_school_grade_change_2'],
  reset_high_three: ['grade', 'junior', 'high_school_grade_change_3'],
  reset_under_two: ['grade', 'sophomore', 'undergraduate_grade_change_2'],
  reset_under_three: ['grade', 'junior', 'undergraduate_grade_change_3'],
  reset_under_four: ['grade', 'senior', 'undergraduate_grade_change_4'],
  reset_post_two: ['grade', 'sophomore', 'postgraduate_grade_change_2'],
  reset_post_three: ['grade', 'junior', 'postgraduate_grade_change_3'],
  under_grade: ['stage', 'undergraduate', 'undergraduate_grade_change'],
  post_grade: ['stage', 'postgraduate', 'postgraduate_grade_change'],
  offer_grade: ['stage', 'postgraduate', 'position_offer'],
  intent_change: ['grade', undefined, 'position_intent_change'],
  gaokao: ['scene', 'college_entrance_examination', 'position_ncee'],
  undergraduate_abroad: ['scene', 'undergraduate_abroad', 'position_abroad_undergraduate_Study'],
  graduate_abroad: ['scene', 'graduate_abroad', 'position_abroad_graduate_study'],
  domestic_graduate: ['scene', 'domestic_graduate', 'position_domestic_graduate_school'],
  career: ['scene', 'career', 'position_working'],
} satisfies Record<string, Option>;

/**
 * `satisfies` checks the entries without widening them, so this is the union of the exact ids and
 * a misspelt one fails to compile.
 */
export type OptionId = keyof typeof options;

export function OptionList(id: OptionId) {
  // The annotation widens the entry to the general tuple, so callers get one type for whichever id
  // they pass.
  const [sets, key, label]: Option = options[id];
  // The text is looked up at each call and not when the module loads, so it follows what `I18n.t`
  // holds at that moment.
  return { sets, key, value: I18n.t[label] };
}

/**
 * The order is the one in which the question shows them. The same list serves `stageList` to find
 * a label.
 */
export const stages: OptionId[] = ['high_school', 'undergraduate', 'postgraduate'];

/**
 * Grades repeat across stages: "junior" is "high_three", "under_three" or "post_three", so a grade
 * means something only together with its stage. The "reset_" options carry the same keys under
 * other labels and are kept out, since `labelIn` takes the first match.
 */
export const grades: Record<Stage, OptionId[]> = {
  high_school: ['high_one', 'high_two', 'high_three'],
  undergraduate: ['under_one', 'under_two', 'under_three', 'under_four'],
  postgraduate: ['post_one', 'post_two', 'post_three'],
};

/**
 * Gives undefined when there is no list or no option has the key. For the high school list
 * "sophomore" finds "high_two" and so its label, while "senior" finds nothing.
 */
const labelIn = (list: OptionId[] | undefined, key?: string) =>
  list?.map(OptionList).find(option => option.key === key)?.value;

export const stageList = (stage?: Stage) => labelIn(stages, stage);
/**
 * Without a stage there is no list to search, so the result is undefined whatever the grade.
 */
export const gradeList = (stage?: Stage, grade?: Grade) => labelIn(stage && grades[stage], grade);

/** The rows of the status page. */
export const infoList = () =>
  [
    { key: 'stage', title: I18n.t.position_current_degree },
    { key: 'grade', title: I18n.t.position_grade },
  ] as const;

/**
 * Picks the tool names out of the message keys: a key "position_ranking_desc" yields "ranking". A
 * tool without a description therefore can't be entered in `aims`.
 */
type Tool = MessageKey extends infer Key ? (Key extends `position_${infer Name}_desc` ? Name : never) : never;

/**
 * The record must have an entry for each `Scene`, so a new scene doesn't compile until it has a
 * label, a picture and tools. The tools appear in the order given here.
 */
const aims: Record<Scene, { label: MessageKey; image: PictureName; tools: [icon: PictureName, tool: Tool][] }> = {
  college_entrance_examination: {
    label: 'position_ncee',
    image: 'gnsx_bg',
    tools: [
      ['toolbox_high_school', 'university'],
      ['toolbox_assessment_career', 'ncee_test'],
      ['toolbox_tag_gaokao', 'ncee_community'],
      ['toolbox_scoreline', 'scoreline'],
    ],
  },
  undergraduate_abroad: {
    label: 'position_abroad_undergraduate_Study',
    image: 'bklx_bg',
    tools: [
      ['toolbox_high_school', 'global_university'],
      ['toolbox_assessment_career', 'undergraduate_abroad_test'],
      ['toolbox_program_global_benke', 'global_undergraduate'],
      ['toolbox_qv_plus', 'abroad_service'],
    ],
  },
  graduate_abroad: {
    label: 'position_abroad_graduate_study',
    image: 'sblx_bg',
    tools: [
      ['toolbox_tutorial', 'study_abroad'],
      ['toolbox_assessment_career', 'shuobo_abroad_test'],
      ['toolbox_cases', 'abroad_case'],
      ['toolbox_qv_gps', 'study_gps'],
    ],
  },
  domestic_graduate: {
    label: 'position_abroad_graduate_study',
    image: 'dxcz_bg',
    tools: [
      ['toolbox_ranking_list', 'ranking'],
      ['toolbox_high_school', 'school'],
      ['toolbox_research_assistant', 'research'],
      ['toolbox_tag_gaokao', 'postgraduate'],
    ],
  },
  career: {
    label: 'position_working',
    image: 'gzcy_bg',
    tools: [
      ['toolbox_assessment_career', 'career_test'],
      ['toolbox_cases', 'career_info'],
      ['toolbox_intern', 'internship'],
      ['toolbox_full_time_job', 'fulltime'],
    ],
  },
};

// An account may hold an aim that this version doesn't know.
const findAim = (scene?: Scene) => (scene && scene in aims ? aims[scene] : undefined);

/**
 * Undefined for a missing or unknown aim, which leaves the line on the status page empty.
 */
export function aimList(scene?: Scene) {
  const aim = findAim(scene);
  return aim && I18n.t[aim.label];
}

/**
 * Returns the name of a picture, not the picture itself; the closing screen also needs the name to
 * work out the size.
 */
export const completeImage = (scene?: Scene) => findAim(scene)?.image;

/** The tools for someone with this aim. */
export const getPositionCompleteList = (scene?: Scene) =>
  findAim(scene)?.tools.map(([icon, tool]) => ({
    icon,
    type: I18n.t[`position_${tool}`],
    desc: I18n.t[`position_${tool}_desc`],
  }));

/** What follows the number of days that the user has been here. */
export const daysWord = (days: number) => (days === 1 ? I18n.t.position_day : I18n.t.position_days);
