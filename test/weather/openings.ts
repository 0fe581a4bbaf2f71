import { createWorld } from '../../simulator/world';

const { main, universities, high_schools, companies, fields, careers, courses, programs, opportunities, ...world } =
  createWorld(Date.now());
const [school] = universities;
const abroad = universities.find(one => one.country !== 'cn');
const [question] = world.questions;
const career = careers[0]!;
const types = ['introduction', 'teachers', 'graduate', 'navigation'];

/** What a screen is told when it opens; stores and models of another screen are made by the running client. */
export type Params = object | (() => object | Promise<object>);

const modelOf = (slug: string) => async () => {
  const { getInstitute } =
    require('#/data/content/institute/institutes') as typeof import('#/data/content/institute/institutes');
  return { institute: await getInstitute({ slug }) };
};
function scoreLines() {
  const { ScorelineStore } =
    require('#/scoreline/lookup/ScorelineStore') as typeof import('#/scoreline/lookup/ScorelineStore');
  return { store: new ScorelineStore({}) };
}
async function experts() {
  const { getQATag } = require('#/data/community/tags') as typeof import('#/data/community/tags');
  const { key: tagKey, authenUsers, unauthenUsers } = (await getQATag({ tag: world.tags[0]!.key }))!;
  return { tagKey, authenUsers, unauthenUsers };
}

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
  ['high_school_life dianping_home', { slug: high_schools[0]!.slug }],
  ['company_detail', { slug: companies[0]!.slug }],
  ['ranking_list ranking_search', { kind: 'institute', rankingKey: 'five_year_salary' }],
  ['scoreline_tab scoreline_basic_info', scoreLines],
  ['ranking_statement', { type: 'ranking_list', rankingKind: 'institute', rankingKey: 'five_year_salary' }],

  ['fos_list', { fosCategoryKey: fields[0]!.category_2 }],
  ['field_of_study', { fosKey: fields[0]!.key }],
  ['course', { courseSlug: courses[0]!.slug }],
  ['career_home', { careerKey: career.key, careerName: career.name.cn }],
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
  ['select_tags', { questionTitle: world.tags[0]!.name.cn }],
  ['invite_to_answer', { questionId: question!.id, tags: question!.tags.map(({ key }) => key).join() }],
  ['tag', { tagKey: world.tags[0]!.key }],
  ['guru_list', experts],
  ['user_followed_feeds', { kind: 'tags', title: 'Tags' }],
  ['qa_search', {}, { q: world.tags[0]!.name.en }],
  ['dianping_details', { dianpingID: world.reviews[0]!.id }],
  ['news_details', { id: world.news[0]!.id }],

  ['profile bookmarks my_follows my_thread_list my_opportunity_list my_follower_list', { uuid: main }],
  ['c2c_gk_library', { kind: 'volunteer' }, { kind: 'experience' }],
  ['c2c_gk_volunteer_detail c2c_gk_experience_detail', { id: world.volunteers[0]!.profile_id }],
  ['assessment_overseas_introduction', { kind: 'master' }],
  ['tasks', { checklistID: world.checklists[0]!.id }],
  ['qvstore_goods_details', { id: world.gifts[0]!.id }],
];

export const openings = new Map(table.flatMap(([routes, ...params]) => routes.split(' ').map(name => [name, params])));
