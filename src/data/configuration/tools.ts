/*
 * Turns the keys of tools into what lists show and what a tap opens. The tools lie in three
 * tables: kinds of opportunities, which share one destination, all other listed tools, and those
 * that open without being listed. `getTool` looks in the first two and `getToolboxAction` in all
 * three, both through `has`, so an unknown key gives undefined. Destinations are functions that
 * run only when asked for, which lets them use the current language and settings and record
 * analytics at that moment.
 */
import type { Destination } from '#/app/routes';
import { Analytics } from '#/core/Analytics';
import { settings } from '#/core/settings';
import { isHighSchoolScene, type Scene } from '#/core/UserState';
import { kindOf, type OpportunityKind } from '#/data/content/opportunity/kinds';
import { createSelectProgramRoute } from '#/data/content/program/selectProgramRoute';
import { I18n, type MessageKey } from '#/i18n/I18n';
import type { PictureName } from '#/images/picture';

/** An entry of the app's features, as lists show it. */
export interface Tool {
  /**
   * The key in the tables, which `getToolboxAction` takes to open the tool.
   */
  key: string;
  icon: PictureName;
  /**
   * In the language in use when `getTool` ran; a later change of language needs a new call.
   */
  name: string;
  /** For analytics. */
  cnName: string;
}

/**
 * A function rather than a finished destination, so that nothing in it is worked out while the
 * tables are being built.
 */
type Open = () => Destination;

/**
 * The country decides three parameters at once. `institutes('institute_cn_zhuanke', 'cn_jr')`
 * turns on both `isFromTopic` and `withCNInstitute`, while `institutes('institute_global')` leaves
 * `countryKey` undefined and both of them false.
 */
const institutes =
  (gaKind: string, countryKey?: string): Open =>
  () => ({
    routeName: 'institute_list',
    params: {
      withForeignInstitute: true,
      isInstituteWhenTapped: true,
      gaKind,
      countryKey,
      isFromTopic: Boolean(countryKey),
      withCNInstitute: Boolean(countryKey),
    },
  });

/**
 * The tag's key is itself the Chinese text, so it must not be translated with the interface.
 */
const tag =
  (tagKey: string): Open =>
  () => ({ routeName: 'tag', params: { tagKey } });

/**
 * Without exclusions the length is 0, and spreading 0 adds nothing, so `excludeCeping` is absent
 * rather than an empty list. `assessments('liuxue', 'liuxue_ug')` passes `['liuxue_ug']`.
 */
const assessments =
  (type: 'gaokao' | 'liuxue' | 'zhiye', ...excludeCeping: string[]): Open =>
  () => ({
    routeName: 'assessment_home_list',
    params: { cepingListType: [type], ...(excludeCeping.length && { excludeCeping }) },
  });

/**
 * List 101 gives an address ending in `cms-tiku/list-101.html`. There is no slash between the
 * parts, so `siteHost` has to end with one. The title is looked up on each call and so follows the
 * language.
 */
const questions =
  (list: number, name: MessageKey): Open =>
  () => ({
    routeName: 'question_bank',
    params: { url: `${settings.siteHost}cms-tiku/list-${list}.html`, title: I18n.t[name] },
  });

/** The tools that open the opportunities of one kind, with their pictures. */
const opportunityIcons = {
  activity: 'toolbox_activity',
  lecture: 'toolbox_lecture_forum',
  competition: 'toolbox_competition',
  conference: 'toolbox_conference',
  admission_consultation: 'toolbox_job_fair',
  volunteer: 'toolbox_service',
  research_internship: 'toolbox_research_assistant',
  company_internship: 'toolbox_intern',
  camp: 'toolbox_hs_camp',
  summer_course: 'toolbox_hs_summer_course',
  qualified_exam: 'toolbox_final_exam_question',
  phd_open_position: 'toolbox_open_phd_position',
  summer_school: 'toolbox_summer_school',
  scholarship: 'toolbox_scholarship',
  exchange_program: 'toolbox_exchange_program',
  job_fair: 'toolbox_job_fair',
} satisfies Record<OpportunityKind, PictureName>;

/** All other tools. Each has a text and a picture of its own: "toolbox_" and the key. */
const tools = {
  institute_cn_benke: institutes('institute_cn_benke', 'cn_ugrd'),
  institute_cn_zhuanke: institutes('institute_cn_zhuanke', 'cn_jr'),
  institute_global: institutes('institute_global'),

  tag_gaokao: tag('高考'),
  tag_benke_liuxue: tag('海外本科申请'),
  tag_kaoyan: tag('考研'),
  tag_liuxue: tag('留学申请'),
  tag_zyfz: tag('职业发展'),

  // For these the key is passed on to `createSelectProgramRoute`, which works out the parameters;
  // for `program_us` they include the country, the ranking and the title.
  program_global_benke: () => createSelectProgramRoute('program_global_benke'),
  program_global: () => createSelectProgramRoute('program_global'),
  program_us: () => createSelectProgramRoute('program_us'),
  program_uk: () => createSelectProgramRoute('program_uk'),
  program_ca: () => createSelectProgramRoute('program_ca'),
  program_hk: () => createSelectProgramRoute('program_hk'),
  program_eu: () => createSelectProgramRoute('program_eu'),
  program_as: () => createSelectProgramRoute('program_as'),

  assessment_gaokao: assessments('gaokao'),
  assessment_benke_liuxue: assessments('liuxue', 'liuxue_phd', 'liuxue_master'),
  assessment_shuobo_liuxue: assessments('liuxue', 'liuxue_ug'),
  assessment_shuo_liuxue: assessments('liuxue', 'liuxue_ug'),
  assessment_bo_liuxue: assessments('liuxue', 'liuxue_ug'),
  assessment_career: assessments('zhiye'),

  ncee_question: questions(98, 'toolbox_ncee_question'),
  textbook_practice_question: questions(99, 'toolbox_textbook_practice_question'),
  qualification_exam_question: questions(100, 'toolbox_qualification_exam_question'),
  final_exam_question: questions(101, 'toolbox_final_exam_question'),

  fos_list: () => ({ routeName: 'fos_category_list' }),
  ranking_list: () => ({ routeName: 'rankings' }),
  scoreline: () => ({ routeName: 'scoreline_index' }),
  high_school: () => ({ routeName: 'high_school' }),
  career_list: () => ({ routeName: 'career_categories' }),
  ncee_cases: () => ({ routeName: 'gaokao_case_study' }),
  qv_plus: () => ({ routeName: 'qv_plus' }),
  // Opens the same page as `qv_plus`, but as a key of its own it has its own text and picture.
  qv_plus_cn: () => ({ routeName: 'qv_plus' }),
  course_list: () => ({ routeName: 'course_list' }),
  tutorial: () => ({ routeName: 'tutorial_list' }),
  cases: () => ({ routeName: 'case_study_list' }),
  offers: () => ({ routeName: 'offer_list' }),
  industry_list: () => ({ routeName: 'industry_list' }),
  c2c_gaokao: () => ({ routeName: 'c2c_gaokao' }),
  select_school_program: () => ({ routeName: 'school_selection_tool' }),
  // Asking for this destination already records a view, so `getToolboxAction` should be called for
  // a tap and not just to see whether a key is known.
  qv_gps() {
    Analytics.sendGAIView('gps');
    return { routeName: 'gps' };
  },
} satisfies Record<string, Open>;

/** These open like tools, but no list shows them. */
const unlisted: Record<string, Open> = {
  // Being in this table keeps a key out of `getTool`, and so out of `getToolboxKeys`, which means
  // it needs no text or picture.
  qv_plus_cn_market: () => ({ routeName: 'market_webview', params: { title: '商城', canGoBack: true } }),
  c2c_gaokao_volunteer: () => ({ routeName: 'c2c_gk_library', params: { kind: 'volunteer', setBack: true } }),
  c2c_gaokao_experience: () => ({ routeName: 'c2c_gk_library', params: { kind: 'experience', setBack: true } }),
};

/**
 * Keys come in as arbitrary strings, and `in` or a plain lookup would also find inherited names
 * such as `toString`. As a type guard it lets the caller index the table with the key afterwards.
 */
const has = <T extends object>(table: T, key: string): key is keyof T & string => Object.hasOwn(table, key);

/** How lists show a tool; nothing for a key that the app doesn't know. Some names depend on the user's plan. */
export function getTool(key: string, scene: Scene | undefined): Tool | undefined {
  // `t` gives the name to show and `tcn` the one for analytics, both looked up with the same
  // message key.
  const { t, tcn } = I18n;
  if (has(opportunityIcons, key)) {
    // Only this kind changes with the plan: for a high school plan it is 科研项目, otherwise 科研实习.
    const isResearch = key === 'research_internship' && isHighSchoolScene(scene);
    const name = isResearch ? 'opportunity_v2_research_opportunity' : kindOf(key).name!;
    return { key, icon: opportunityIcons[key], name: t[name], cnName: tcn[name] };
  }
  if (!has(tools, key)) return undefined;
  // `as const` keeps the exact text in the type, so the compiler checks that each key in `tools`
  // has both a message and a picture of this name. A tool added without them doesn't compile.
  const name = `toolbox_${key}` as const;
  return { key, icon: name, name: t[name], cnName: tcn[name] };
}

/** Those of the keys that the app knows, in their order. */
export const getToolboxKeys = (keys: string[], scene: Scene | undefined): Tool[] =>
  keys.flatMap(key => getTool(key, scene) ?? []);

/** What a tap on a tool opens. */
export function getToolboxAction(key: string): Destination | undefined {
  // Opportunities have no functions of their own: the key is the kind, so `lecture` opens the list
  // with `opportunityKindKey: 'lecture'`.
  if (has(opportunityIcons, key)) return { routeName: 'opportunity_list', params: { opportunityKindKey: key } };
  if (has(tools, key)) return tools[key]();
  return has(unlisted, key) ? unlisted[key]!() : undefined;
}
