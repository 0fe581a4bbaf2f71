/*
 * Gives, for each route name, the list of params with which the screen is opened. Each row of the
 * table joins one or more names to their entries, and the last statement spreads the rows into a
 * map, from which screens.ts makes one opening per entry. Ids and names come mostly from a world
 * created when this module loads. Entries that need stores or models of the client are functions:
 * paramsOf in screens.ts calls them once the app runs, under a clear sky, so they load client
 * modules only then.
 */
import { createWorld } from '../../simulator/world';

/**
 * The lists used most get names of their own, and the rest stay in world. Each is read while the
 * table is built, so the entries hold ids and texts of this one world, and an empty list that a
 * row indexes would throw on load.
 */
const { main, universities, high_schools, companies, fields, careers, courses, programs, opportunities, ...world } =
  createWorld(Date.now());
const [school] = universities;
/**
 * The first institute outside China. It stands beside school so that the institute route is opened
 * with both, and it is the one given to the routes for foreign institutes.
 */
const abroad = universities.find(one => one.country !== 'cn');
const [question] = world.questions;
const career = careers[0]!;
const volunteer = world.volunteers[0]!;
/**
 * Two rows pass this same array, and both select its first entry, so the selected type is one of
 * the types given.
 */
const types = ['introduction', 'teachers', 'graduate', 'navigation'];

/**
 * Only the names count here: the pattern at the end of the file picks out runs of word characters,
 * so line breaks and indentation may change freely, while a hyphen would split a name in two. All
 * nine routes get the same resultStore.
 */
const careerSteps = `
  assessment_career_interest_select assessment_career_interested_career_select
  assessment_career_interested_fos_select assessment_career_education_background_select
  assessment_career_knowledge_proficiency_select assessment_career_skill_proficiency_select
  assessment_career_certification_select assessment_ability_preview assessment_career_ability
`;
/**
 * Four routes receive this same object. The kind stands both outside and inside the resultStore,
 * so a change to one needs the other.
 */
const abroadRun = { kind: 'phd', resultStore: { kind: 'phd', qa: { entry_time: '2027_fall' } } };
/**
 * Used twice: as the params of the report route and as what finish gives on the achievement
 * screen, so both ways lead to the same report.
 */
const abroadReport = { kind: 'phd', urlConfig: { type: 'pre_build', url: '/ceping/liuxue/report_summary/1/' } };
const careerReport = { urlConfig: { type: 'pre_build', url: '/ceping/career/report?id=assessment-career' } };

/**
 * Each of these eleven routes calls gaokaoRun for itself when it opens. The interest step has a
 * row of its own because it also needs a kind.
 */
const gaokaoSteps = `
  assessment_gaokaofos_career_select assessment_gaokaofos_course_select assessment_gaokaofos_knowledge_select
  assessment_gaokaofos_general_knowledge_select assessment_gaokaofos_skill_select
  assessment_gaokaofos_certification_select assessment_gaokaofos_abilities_introduction
  assessment_gaokaofos_abilities assessment_gaokaofos_tendency_select assessment_gaokaofos_basic_info_import
  assessment_gaokaocareer_achievement
`;
/**
 * Each of the seven routes calls scoreRun for itself, so the province's rules are asked for at
 * every opening.
 */
const scoreSteps = `
  assessment_fenshu_basic_info assessment_fenshu_zizhuzhaosheng assessment_fenshu_jiafenxiang
  assessment_fenshu_preference assessment_fenshu_preferred_province assessment_fenshu_preferred_fos
  assessment_fenshu_preferred_kind
`;
const gaokaoReport = { kind: 'fos', urlConfig: { type: 'pre_build', url: '/ceping/gaokao-major/report?id=1' } };

/** What a screen is told when it opens; stores and models of another screen are made by the running client. */
export type Params = object | (() => object | Promise<object>);

/**
 * Returns a function rather than a promise: the slug is fixed while the table is built, but the
 * institute is fetched only when the screen opens.
 */
const modelOf = (slug: string) => async () => {
  // Required inside the function because each start of the client loads its modules anew; an
  // import at the top would load a copy apart from the running app. The import in the type loads
  // nothing.
  const { getInstitute } =
    require('#/data/content/institute/institutes') as typeof import('#/data/content/institute/institutes');
  // Awaited here, so the screen receives the institute itself, even in a run that is offline from
  // then on.
  return { institute: await getInstitute({ slug }) };
};
/**
 * Makes a new store at each call, so the two routes of its row do not share one.
 */
function scoreLines() {
  const { ScorelineStore } =
    require('#/scoreline/lookup/ScorelineStore') as typeof import('#/scoreline/lookup/ScorelineStore');
  return { store: new ScorelineStore({}) };
}
function gaokaoRun() {
  const { newRun } = require('#/assessment/gaokao/run') as typeof import('#/assessment/gaokao/run');
  const run = newRun('fos');
  // Set before the run is handed over, so the screen finds an id among the basic answers from its
  // first render.
  run.store.answers.basic._id = 'assessment-fos';
  return run;
}
async function scoreRun() {
  const { newRun } = require('#/assessment/score/run') as typeof import('#/assessment/score/run');
  const { getRules } = require('#/assessment/score/ProvinceRules') as typeof import('#/assessment/score/ProvinceRules');
  // The rules are awaited before the run is made, since newRun takes them as a value. Both calls
  // must name the same province.
  return newRun('shandong', await getRules('shandong'));
}
async function experts() {
  const { getQATag } = require('#/data/community/tags') as typeof import('#/data/community/tags');
  // Renames key to tagKey, the name under which the screen is given it. Without a tag the
  // destructuring throws, and during records that as a fault of this screen.
  const { key: tagKey, authenUsers, unauthenUsers } = (await getQATag({ tag: world.tags[0]!.key }))!;
  return { tagKey, authenUsers, unauthenUsers };
}

async function systemMessage() {
  const { searchMessages } = require('#/data/community/messages') as typeof import('#/data/community/messages');
  // Asks for a single notice and takes it out of the list; with no notices sysMessage is
  // undefined.
  return { sysMessage: (await searchMessages({ type: 'notice', offset: 0, size: 1 }))[0] };
}

/**
 * Looks the navigation up when it is called, not when the table is built, so it acts on the app
 * that runs then. It serves as the callback of screens that hand back a choice. paramsOf calls
 * only an entry that is itself a function, so this one reaches the screen uncalled.
 */
const goBack = () => (require('#/core/navigation') as typeof import('#/core/navigation')).NavigationService.goBack();

/** A route with several entries is opened once with each. */
const table: [routes: string, ...params: Params[]][] = [
  ['webview', { uri: 'https://site.test/', session: true }],
  ['flexibleWebView', { flexibleWebViewSource: { kind: 'body', source: { body: '<p>Text</p>' } } }],
  ['bing_emailorphone', { kind: 'phone' }, { kind: 'email' }],
  ['position', {}, { kind: 'basic' }, { kind: 'change', step: 'grade' }],
  ['auth_flows', {}, ...['registration_info_input', 'password_reset_account_input'].map(screen => ({ screen }))],

  ['institute', { slug: school!.slug }, { slug: abroad!.slug }],
  ['c_institute', modelOf(school!.slug)],
  ['f_institute', modelOf(abroad!.slug)],
  ['institute_in_jianjie institute_in_zhaosheng institute_in_shizi institute_in_biye', { slug: school!.slug }],
  ['institute_in_jianjie_person', { slug: school!.slug, id: 'alumnus-1' }],
  ['institute_admissions_detail', { slug: school!.slug, id: `article-${school!.slug}-招生章程-0` }],
  ['institute_academic_detail', { slug: school!.slug, index: 0 }],
  ['institute_info_chinese', { slug: school!.slug, types, selectedType: types[0] }],
  ['institute_info_foreign', { slug: abroad!.slug, types, selectedType: types[0] }],
  ['high_school_database high_school_zhaosheng high_school_person high_school_shizi', { slug: high_schools[0]!.slug }],
  ['high_school_life', { slug: high_schools[0]!.slug }],
  ['high_school_component_view', { slug: high_schools[0]!.slug, kind: 'high_school_xiaoyou', title: '知名校友' }],
  ['high_school_search', { q: high_schools[0]!.name.cn, onSelect: goBack }],
  ['company_list', { categoryKey: 'internet', categoryName: '信息技术产业' }],
  ['company_detail', { slug: companies[0]!.slug }],
  ['ranking_list ranking_search', { kind: 'institute', rankingKey: 'five_year_salary' }],
  ['scoreline_tab scoreline_basic_info', scoreLines],
  ['ranking_statement', { type: 'ranking_list', rankingKind: 'institute', rankingKey: 'five_year_salary' }],

  ['fos_list', { fosCategoryKey: fields[0]!.category_2 }],
  [
    'field_of_study',
    { fosKey: fields[0]!.key },
    { fosKey: fields[0]!.key, defaultTab: 'qa', dbPageKind: 'gaokao', isFromC2C: true },
  ],
  ['course', { courseSlug: courses[0]!.slug }],
  ['career_home', { careerKey: career.key, careerName: career.name.cn }],
  [
    'career_categories',
    {},
    { pageType: 'Careers', categoryKey: career.category2, title: career.name.cn, gaKey: 'key' },
  ],
  ['tutorial', { tutorialId: world.tutorials[0]!.slug }],

  ['program', { programId: programs[0]!.id }, { programId: opportunities.find(one => one.kind === 'conference')!.id }],
  ['opportunity_detail', { opportunityId: opportunities[0]!.id }],
  ['opportunity_topic custom_topic_manager', { slug: 'season' }],
  ['offer_item_input', { searchType: 'Institute' }],
  ['case_study', { caseId: world.cases[0]!.id }],
  ['program_select_institute_list', { kind: 'program_us' }],
  ['high_school_program_list', { title: '活动' }, { local: '上海', fos: fields[0]!.key }],

  ['question', { threadID: question!.id }],
  ['answer comment_list', { threadID: question!.id, replyID: question!.answers[0]!.id }],
  ['qa_add_answer', { title: question!.title, defaultValue: question!.answers[0]!.text }],
  ['select_tags', { questionTitle: world.tags[0]!.name.cn, onSubmit() {} }],
  ['assessment_select_fos_category', { onSelected() {} }],
  ['invite_to_answer', { questionId: question!.id, tags: question!.tags.map(({ key }) => key).join() }],
  ['tag', { tagKey: world.tags[0]!.key }],
  ['guru_list', experts],
  ['user_followed_feeds', { kind: 'tags', title: 'Tags' }],
  ['qa_search', {}, { q: world.tags[0]!.name.en }],
  ['dianping_home', { slug: school!.slug, scene: 'dianping:institute' }, { slug: high_schools[0]!.slug }],
  ['dianping_details', { dianpingID: world.reviews[0]!.id }],
  ['dianping_write', { institute_slug: school!.slug, institute_name: school!.name.cn, all_rating: 4 }],
  ['dianping_success', { dp_id: world.reviews[0]!.id, slug: school!.slug, scene: 'dianping:institute' }],
  ['dianping_data_base', { dimensionKey: 'dianping:food', name: '食堂', scene: 'dianping:institute' }],
  ['news_details', { id: world.news[0]!.id }],

  ['profile bookmarks my_follows', { uuid: main }],
  ['my_opportunity_list my_follower_list', { uuid: main, title: 'List' }],
  ['my_thread_list', ...['thread', 'reply', 'dianping'].map(kind => ({ uuid: main, title: 'List', kind }))],
  ['others_mark_list', ...['question', 'topic', 'opportunity'].map(kind => ({ uuid: main, kind }))],
  ['marks_manager', ...['answer', 'tag', 'user', 'news'].map(kind => ({ kind, title: 'List' }))],
  ['creations_manager', ...['thread', 'reply', 'dianping'].map(kind => ({ kind, title: 'List' }))],
  ['conversations', { withUser: world.people[2]!.uuid }],
  ['send_message', { to: { uuid: world.people[2]!.uuid, name: world.people[2]!.name } }],
  ['system_message', systemMessage],
  ['setting_institute_and_fos', { from: 'activity', submitBtnText: 'OK', callBack: goBack }],
  ['c2c_gk_library', { kind: 'volunteer' }, { kind: 'experience' }],
  ['c2c_gk_volunteer_detail c2c_gk_experience_detail', { id: volunteer.profile_id }],
  ['c2c_gk_student_collection_view', { kind: 'collection' }, { kind: 'see' }],
  [
    'c2c_gk_apply_info c2c_gk_apply_field c2c_gk_apply_describe',
    { uuid: volunteer.person.uuid, id: volunteer.profile_id },
  ],
  [
    'c2c_gk_student_communications c2c_gk_student_qa_detail c2c_gk_student_commit_comment c2c_gk_student_show_comment',
    ...world.volunteers.slice(0, 4).map(({ person }) => ({ id: `${main}-${person.uuid}` })),
  ],
  [
    'c2c_gk_volunteer_communications c2c_gk_volunteer_qa_detail c2c_gk_volunteer_show_comment',
    ...world.people.filter(({ role }) => role === 'pupil').map(({ uuid }) => ({ id: `${uuid}-${main}` })),
  ],
  ['c2c_gk_volunteer_accumulate_points_rank', { userScore: 60, userRank: 7, name: '林知夏', userImage: '' }],
  ['c2c_gk_volunteer_contact_info', { from: '' }],
  ['c2c_gk_volunteer_story_progress', ...[0, 1, 2, 3, 4].map(step => ({ step }))],
  [careerSteps, { resultStore: { id: 'assessment-career', kind: 'career' } }],
  [
    'assessment_career_achievement',
    {
      flow: { title: '职业测评', kind: 'career', warning: 'progress_has_been_saved_tip' },
      parts: ['个人职业规划'],
      // Part of the params, so it is handed to the screen and not run on opening. It resolves to a
      // route with its params, here the same report that the next row opens directly.
      finish: async () => ({ routeName: 'assessment_career_report', params: careerReport }),
    },
  ],
  ['assessment_career_report', careerReport],
  ['assessment_overseas_introduction', { kind: 'phd' }, { kind: 'master' }, { kind: 'undergraduate' }],
  ['assessment_overseas_target_fos assessment_overseas_userinfo assessment_overseas_qa', abroadRun],
  ['assessment_overseas_score', abroadRun],
  [
    'assessment_overseas_achievement',
    {
      flow: { title: '留学测评', kind: 'liuxue_phd', warning: 'only_few_minute_could_finish_assessment' },
      parts: ['个人背景分析'],
      // Works as in the career row, with the report for studies abroad.
      finish: async () => ({ routeName: 'assessment_overseas_report', params: abroadReport }),
    },
  ],
  ['assessment_overseas_report', abroadReport],
  [gaokaoSteps, gaokaoRun],
  [
    'assessment_gaokaofos_interest_select',
    ...['career', 'skill', 'certification'].map(kind => () => ({ ...gaokaoRun(), kind })),
  ],
  ['assessment_gaokaofos_report assessment_gaokaocareer_report', gaokaoReport],
  [scoreSteps, scoreRun],
  ['assessment_fenshu_jiafen_items', { onSelect: () => {} }],
  ['assessment_fenshu_report', { urlConfig: { type: 'pre_build', url: '/ceping/gaokao-score-m/volunteer-form?id=1' } }],
  ['assessment_ability_province_select', { name: '省份' }],
  ['checklist', {}, { initialTab: 2 }, { initialTab: 5 }],
  ['checklist_manager', { tabKind: 'reading' }],
  ['tasks', { checklistID: world.checklists[0]!.id }],
  ['question_bank', { tkKey: 'list-98' }],
  ['question_down', { downUrl: 'https://site.test/a/exam.pdf' }],
  ['program_apply_webview', { webLink: 'https://site.test/' }],
  ['qvstore_goods_details', { id: world.gifts[0]!.id }],
  ['qvstore_exchange', { goodsId: world.gifts[0]!.id, goodsName: world.gifts[0]!.name, points: 1 }],
  ['qvstore_order_details', { orderId: 'order-pt5' }],
  ['qvstore_tvj_team', { slug: school!.slug, instituteName: school!.name.cn }],
  ['qvstore_tvj_mission_details', { id: 'mission-talk' }],
  ['qvstore_tvj_mission_progrss', { id: 'record-photos' }],
  ['reservation', { kind: 'solution' }],
  ['form', { kind: 'dataTrain', next: 0 }, { kind: 'dataTrain', next: 2 }],
  ['chinese_service_reservation_form', { headerType: '如何选专业' }],
  ['foreign_service_reservation_form', { headerType: '留学直通车' }],
];

/**
 * Turns 'answer comment_list' into two pairs that share one list of params. A name in two rows
 * would keep only the later one. A row needs at least one entry: an empty list would leave its
 * screens unopened, whereas a route missing from the map is opened once without params.
 */
export const openings = new Map(
  table.flatMap(([routes, ...params]) => routes.match(/\w+/g)!.map(name => [name, params] as const)),
);
