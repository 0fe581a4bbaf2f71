/*
 * Walks the ways by which a user reaches a screen: links, notifications, messages, banners, tools,
 * search results, rankings, personal lists and related records. The tests keep their ways in
 * tables and hand them one by one to `follow`, which opens the page, compares the top route and a
 * piece of the record's text with the table, and goes back. Expected names are mostly read from a
 * `world` built here, so they fit only while the phone's service holds the same sample records. As
 * `follow` must end on the stack it began with, many ways can share one app.
 */
import { createWorld } from '../simulator/world';
import { type App, openApp } from './openApp';

/** One way to a page: what is pressed or sent, the screen that opens, and what of its record stands there. */
type Way = [from: string, routeName: string, record: string];

/**
 * The same instant as the default `now` of `openApp`. Keep the two in step, or records that depend
 * on the date could differ between this world and the one on the phone.
 */
const world = createWorld(Date.parse('2026-01-10T08:00:00Z'));
/**
 * The `!` only satisfies the type checker. These lookups run while the file loads, so a missing
 * sample record can stop all the tests here at once, as when `article` reads `university.slug`.
 */
const university = world.universities[0]!;
const abroad = world.universities.find(one => one.country === 'us')!;
const school = world.high_schools[0]!;
const field = world.fields[0]!;
const opportunity = world.opportunities[0]!;
const programme = world.programs[0]!;
/**
 * Chosen by the country of its institute, because a banner opens that institute by its slug and
 * then expects this opportunity's name on the page.
 */
const summer = world.opportunities.find(one => one.institute?.country === 'us')!;
const [question] = world.questions;
const answer = question!.answers[0]!;
const tutorial = world.tutorials[0]!;
const example = world.cases[0]!;
const news = world.news[0]!;
/**
 * Has to be written by the world's main user, since its text is looked for among the user's own
 * creations.
 */
const review = world.reviews.find(one => one.author?.uuid === world.main)!;
const course = world.courses[0]!;
const tag = world.tags[0]!;
const article = `article-${university.slug}-招生章程-0`;

/** The page has what was promised, and one press leads back. */
async function follow(app: App, [from, routeName, record]: Way, open: () => Promise<unknown>) {
  // Taken before the way is opened, so that the last check compares whole stacks: a screen left
  // open shows up as well as one closed too many.
  const before = app.routes();
  await open();
  // Time stands still unless a test moves it; this second lets the new screen load its record
  // before the text is read.
  await app.wait(1000);
  const top = app.routes().at(-1)!.routeName;
  // `from` stands on both sides so that a failure names the way it happened on. One comparison of
  // all three parts shows a wrong route and a missing text together.
  expect([from, top, app.text()]).toEqual([from, routeName, expect.stringContaining(record)]);
  await app.back();
  await app.wait(1000);
  expect([from, app.routes()]).toEqual([from, before]);
}

test('links of the site', async () => {
  const text = { kind: 'body', source: { body: '<p>A text with links</p>' } };
  const app = await openApp({ route: 'flexibleWebView', params: { flexibleWebViewSource: text } });
  // Similar paths can lead to different screens: `program-cn/` opens `opportunity_detail` for an
  // opportunity's id but `program` for a programme's, and `institute-cn/` opens `institute` for
  // the university's slug but `high_school_database` for the school's.
  const ways: Way[] = [
    [`topic/${question!.id}`, 'question', question!.title],
    ['topic/profile/zhou-yuan', 'profile', '周予安'],
    [`topic/tag-${tag.key}`, 'tag', tag.name.cn],
    ['opportunity/topic/season', 'opportunity_topic', '申请季必看'],
    [`program-cn/${opportunity.id}`, 'opportunity_detail', opportunity.name.cn],
    [`program-cn/${programme.id}`, 'program', programme.name],
    [`fos/${field.key}-career`, 'field_of_study', '薪资概览'],
    [`institute-cn/${university.slug}`, 'institute', university.name.cn],
    [`institute-cn/${school.slug}`, 'high_school_database', school.name.cn],
    [`m_i-cn/${university.slug}_z_alumnus-1`, 'institute_in_jianjie_person', '陆行舟'],
    [`m_i-cn/${university.slug}_zs_${article}`, 'institute_admissions_detail', '招生章程'],
    [`m_i-cn/${university.slug}_yx_0`, 'institute_academic_detail', '学院'],
    [`course_core-cn/${course.slug}`, 'course', course.name.cn],
    ['offer', 'offer_list', abroad.name.cn],
    ['case-cn', 'case_study_list', example.title],
    [`tutorial-cn/${tutorial.slug}`, 'tutorial', tutorial.title],
    ['school-cn/list/five_year_salary?kind=institute', 'ranking_list', university.name.cn],
  ];
  for (const way of ways) await follow(app, way, () => app.follow(`https://site.test/${way[0]}`));
});

test('notifications', async () => {
  // The kind is not always the name of the route: `institute_database` leads to `institute`,
  // `high_school_list` to `high_school` and `scoreline` to `scoreline_index`.
  const ways: [payload: object, routeName: string, record: string][] = [
    [{ kind: 'question', thread_id: question!.id }, 'question', question!.title],
    [{ kind: 'answer', thread_id: question!.id, reply_id: answer.id }, 'answer', answer.text.slice(0, 20)],
    [{ kind: 'program', id: programme.id }, 'program', programme.name],
    [{ kind: 'opportunity_detail', id: opportunity.id }, 'opportunity_detail', opportunity.name.cn],
    [{ kind: 'opportunity_topic', slug: 'season' }, 'opportunity_topic', '申请季必看'],
    [{ kind: 'opportunity_list' }, 'opportunity_list', opportunity.name.cn],
    [{ kind: 'news_details', id: news.id }, 'news_details', news.title],
    [{ kind: 'institute_database', slug: university.slug }, 'institute', university.name.cn],
    [{ kind: 'institute_in_jianjie', slug: university.slug }, 'institute_in_jianjie', university.name.cn],
    [{ kind: 'institute_in_zhaosheng', slug: university.slug }, 'institute_in_zhaosheng', university.name.cn],
    [{ kind: 'institute_in_shizi', slug: university.slug }, 'institute_in_shizi', university.name.cn],
    [{ kind: 'institute_in_biye', slug: university.slug }, 'institute_in_biye', university.name.cn],
    [
      { kind: 'institute_admissions_detail', slug: university.slug, id: article },
      'institute_admissions_detail',
      '招生章程',
    ],
    [{ kind: 'institute_list' }, 'institute_list', university.name.cn],
    [{ kind: 'case_study', id: example.id }, 'case_study', example.title],
    [{ kind: 'case_study_list' }, 'case_study_list', example.title],
    [{ kind: 'rankings' }, 'rankings', university.name.cn],
    [{ kind: 'ranking_list', ranking_key: 'five_year_salary' }, 'ranking_list', university.name.cn],
    [{ kind: 'scoreline' }, 'scoreline_index', '生源地'],
    [{ kind: 'high_school_list' }, 'high_school', school.name.cn],
    [{ kind: 'high_school_database', slug: school.slug }, 'high_school_database', school.name.cn],
    [{ kind: 'volunteer_dialog_apply' }, 'c2c_gk_volunteer_application', '周予安'],
    [{ kind: 'volunteer_dialog_approve' }, 'c2c_gk_volunteer_qa', '何沐沐'],
    [{ kind: 'position_list' }, 'position_list', '留学'],
    [{ kind: 'freshmen_activity' }, 'gaokao_activity_page', '新生助力活动'],
  ];
  const app = await openApp({ route: 'main_tab' });
  // Required only after `openApp`, which resets the module registry. An import at the top of the
  // file would give another `AppState` than the one on which the running client registered its
  // listeners.
  const { AppState } = require('react-native') as typeof import('react-native');
  for (const [payload, ...to] of ways) {
    const text = JSON.stringify(payload);
    await follow(app, [text, ...to], async () => {
      // The payload must be in place before the listeners run, as their call is what makes the
      // client look for it.
      phone.nativeStorage.set('payload', text);
      // Plays the app's return to the foreground by calling the recorded listeners directly. A
      // recorded call holds the event's name and the listener; the name is skipped, so the
      // listeners are not filtered by event.
      for (const [, tell] of jest.mocked(AppState.addEventListener).mock.calls) tell('active');
    });
  }
});

test('system messages', async () => {
  const app = await openApp({ route: 'messages' });
  const ways: [type_key: string, type_value: string, routeName: string, record: string][] = [
    ['volunteer_dialog_apply', '', 'c2c_gk_volunteer_application', '周予安'],
    ['volunteer_dialog_approve', '', 'c2c_gk_volunteer_qa', '何沐沐'],
    ['program_id', programme.id, 'program', programme.name],
    ['thread_id', question!.id, 'question', question!.title],
    ['case_id', example.id, 'case_study', example.title],
    ['fos_key', field.key, 'field_of_study', field.name.cn],
    ['institute_id', university.slug, 'institute', university.name.cn],
    ['tag_key', tag.key, 'tag', tag.name.cn],
    ['url', 'https://site.test/plan', 'webview', 'site.test/session/plan'],
    ['opportunity_topic_slug', 'season', 'opportunity_topic', '申请季必看'],
    ['tutorial_id', tutorial.slug, 'tutorial', tutorial.title],
    ['institute_admissions_detail', `${university.slug}:${article}`, 'institute_admissions_detail', '招生章程'],
  ];
  // This is the world from which the running app is served. Messages pushed to the `world` at the
  // top of the file would not reach the screen.
  const { messages } = phone.service.world;
  const notice = messages.find(one => one.action === 'system_message')!;
  // An existing system message is the template, and only id, text and target are replaced.
  // `type_key` serves as id and as the visible text by which the row is pressed, so it must be
  // unique in the table.
  messages.push(
    ...ways.map(([type_key, type_value]) => ({
      ...notice,
      id: type_key,
      content: type_key,
      operating: { type_key, type_value },
    })),
  );
  // The screen opened before the rows were added, so the list has to be loaded again to show them.
  await app.pull();
  for (const [key, , ...to] of ways) await follow(app, [key, ...to], () => app.press(key));
});

test('banners', async () => {
  // A slide names its target by `entry` or by a field of its own. Fields can work together:
  // `thread_id` alone opens the question, while `thread_id` with `reply_id` opens the answer.
  const ways: [slide: object, routeName: string, record: string][] = [
    [{ entry: 'offerbang' }, 'offer_list', abroad.name.cn],
    [{ entry: 'ceping_fos' }, 'assessment_gaokaofos_introduction', '开始测评'],
    [{ entry: 'ceping_gaokao' }, 'assessment_fenshu_index', 'site.test'],
    [{ entry: 'ceping_master' }, 'assessment_overseas_introduction', '选校'],
    [{ entry: 'ceping_gaokao_career' }, 'assessment_gaokaocareer_introduction', '开始测评'],
    [{ entry: 'ceping_career' }, 'assessment_career_introduction', '开始测评'],
    [{ entry: 'institute_program', institute_id: summer.institute!.slug }, 'institute', summer.name.cn],
    [{ entry: '2019_gaokaohuodong_banner' }, 'c2c_gk_volunteer_activity_page', '领航员'],
    [{ entry: 'jili' }, 'qvstore_home', '酱油'],
    [{ entry: '2019_highschool_activity' }, 'gaokao_activity_page', '新生助力活动'],
    [{ entry: '2019_freshmen_activity' }, 'university_community', '我的大学专区'],
    [{ url: 'https://site.test/plan' }, 'webview', 'site.test/session/plan'],
    [{ institute_id: university.slug }, 'institute', university.name.cn],
    [{ thread_id: question!.id }, 'question', question!.title],
    [{ thread_id: question!.id, reply_id: answer.id }, 'answer', answer.text.slice(0, 20)],
    [{ program_id: programme.id }, 'program', programme.name],
    [{ tutorial_id: tutorial.slug }, 'tutorial', tutorial.title],
    [{ tag_key: tag.key }, 'tag', tag.name.cn],
    [{ fos_key: field.key }, 'field_of_study', field.name.cn],
    [{ case_id: example.id }, 'case_study', example.title],
    [{ opportunity_topic_slug: 'season' }, 'opportunity_topic', '申请季必看'],
    [{ news_id: news.id }, 'news_details', news.title],
  ];
  // The slide's own JSON becomes its title, which gives `press` a unique text to find: `{ entry:
  // 'jili' }` is pressed as `{"entry":"jili"}`. The title is made from the slide before title and
  // image are added, so the loop below can build the same string again.
  const slides = ways.map(([slide], index) => ({ ...slide, title: JSON.stringify(slide), image_url: `${index}.png` }));
  const app = await openApp({
    route: 'main_tab',
    account: { orientation_grade: 'sophomore' },
    answers: { getBanner: { dynamic_config: { get_home_top_banner: slides } } },
  });
  await app.press('首页');
  for (const [slide, ...to] of ways) {
    const name = JSON.stringify(slide);
    await follow(app, [name, ...to], () => app.press(name));
  }
});

test('the tool box', async () => {
  // The set keeps one entry per kind, so a new kind in the sample records gets a way without an
  // edit here. It then also needs a tool of that name, because the label is looked up below.
  const kinds = [...new Set(world.opportunities.map(({ kind }) => kind))];
  const ways: Way[] = [
    ...kinds.map(
      (kind): Way => [kind, 'opportunity_list', world.opportunities.find(one => one.kind === kind)!.name.cn],
    ),
    ['institute_cn_benke', 'institute_list', university.name.cn],
    ['institute_global', 'institute_list', abroad.name.cn],
    ['tag_gaokao', 'tag', tag.name.cn],
    ['program_us', 'institute_list', abroad.name.cn],
    ['assessment_career', 'assessment_home_list', '测评列表'],
    ['ncee_question', 'question_bank', 'site.test/cms-tiku/list-98.html'],
    ['fos_list', 'fos_category_list', '理学'],
    ['ranking_list', 'rankings', university.name.cn],
    ['scoreline', 'scoreline_index', '生源地'],
    ['high_school', 'high_school', school.name.cn],
    ['career_list', 'career_categories', '工学类'],
    ['ncee_cases', 'gaokao_case_study', '江澜大学'],
    ['qv_plus', 'qv_plus', '联系专属管家'],
    ['course_list', 'course_list', course.name.cn],
    ['tutorial', 'tutorial_list', tutorial.title],
    ['cases', 'case_study_list', example.title],
    ['offers', 'offer_list', abroad.name.cn],
    ['industry_list', 'industry_list', '信息技术产业'],
    ['select_school_program', 'school_selection_tool', 'ai.test'],
    ['qv_gps', 'gps', 'site.test/session/gps'],
  ];
  // The service's tool box is filled from the table itself, so the names under test are the ones
  // on offer.
  const tools = ways.map(([name]) => ({ name, content: name }));
  const app = await openApp({
    route: 'tool_box',
    storage: { qv_guide: 'show' },
    answers: { getToolbox: { dynamic_config: { get_tool_box: tools } } },
  });
  // Loaded after `openApp`, like `AppState` above, to share the module registry of the running
  // client.
  const { getTool } = require('#/data/configuration/tools') as typeof import('#/data/configuration/tools');
  // Buttons carry a label, not the key, so `getTool` turns the one into the other. The index
  // settles which match is meant should the label stand on the screen more than once.
  for (const way of ways) await follow(app, way, () => app.press(getTool(way[0], 'graduate_abroad')!.name, 0));
});

test('rows of the searches', async () => {
  const app = await openApp({ route: 'home_search' });
  const ways: [tab: string, q: string, routeName: string, name: string][] = [
    ['院校', '江澜', 'institute', university.name.cn],
    ['问答', '江澜大学', 'answer', question!.title],
    ['机会', '建模', 'opportunity_detail', opportunity.name.cn],
    ['案例', '统计', 'case_study', example.title],
    ['项目', 'Statistics', 'program', programme.name],
  ];
  for (const [tab, q, ...to] of ways) {
    await app.press(tab, 0);
    // The first argument names the field and the second is what gets typed; the same field serves
    // all five tabs.
    await app.type('计算机硕士', q);
    await app.submit('计算机硕士');
    // Lets the results arrive before `follow` presses one. The search itself stays outside
    // `follow`, so the way back ends at the results and the next tab can be pressed from there.
    await app.wait(1000);
    await follow(app, [q, ...to], () => app.press(to[1]));
  }
});

test('rows of the rankings', async () => {
  // The row of an institute in this salary ranking leads to `institute_in_biye` and not to
  // `institute`, whereas a field of study opens its own main page.
  const ways: [kind: string, rankingKey: string, name: string, routeName: string][] = [
    ['institute', 'five_year_salary', '江澜大学', 'institute_in_biye'],
    ['field_of_study', 'career_expected_salary', '软件工程', 'field_of_study'],
    ['company', 'position_intern_count', '榆川装备', 'company_detail'],
  ];
  for (const [kind, rankingKey, name, routeName] of ways) {
    // Opening an app first stops the one before, which also throws if that one reported a crash
    // that no test asked for. A failure in one row can therefore surface at the start of the next.
    const app = await openApp({ route: 'ranking_list', params: { kind, rankingKey } });
    await follow(app, [rankingKey, routeName, name], () => app.press(name));
  }
});

test('the personal tab', async () => {
  const app = await openApp({ route: 'main_tab' });
  // Pressed once, outside `follow`. Coming back from a screen has to leave this tab selected, or
  // the next label would not be found.
  await app.press('我');
  // This start stores no browsing history, so the row for `my_histories` expects the text of an
  // empty list.
  const ways: Way[] = [
    ['我的测评', 'assessment_home_list', '你在'],
    ['我的选校表', 'my_select_program_list', '选校'],
    ['最近浏览', 'my_histories', '你还没有浏览历史'],
    ['我的发布', 'my_creations', '加州两年制硕士'],
    ['我的收藏', 'bookmarks', '谢嘉禾'],
    ['我的清单', 'checklist', '校园清单评分'],
    ['我的关注', 'my_follows', '留学申请'],
    ['我的粉丝', 'my_followers', '周予安'],
    ['意见反馈', 'feedback', '问题类型'],
    ['关于Quorvane', 'about', 'site.test'],
    ['消息', 'messages', '顾北川'],
    ['250 酱油', 'qvstore_home', '250酱油'],
  ];
  for (const way of ways) await follow(app, way, () => app.press(way[0]));
});

test('what the user keeps, follows and has written', async () => {
  const ways: [route: string, tab: string, name: string, routeName: string][] = [
    ['bookmarks', '回答', "How much research do computing master's programmes really expect?", 'answer'],
    ['bookmarks', '专题', '怎样提问，才能得到有用的回答？', 'question'],
    ['bookmarks', '机会', '大模型时代，计算机专业还值得读吗', 'opportunity_detail'],
    ['bookmarks', '留学项目', programme.name, 'program'],
    ['bookmarks', '资讯', '软件岗位起薪放缓，企业更看重做完过什么', 'news_details'],
    ['my_follows', 'Verrin话题', '留学申请', 'tag'],
    ['my_follows', '问题', 'Liberal arts college or a big university for economics?', 'question'],
    ['my_follows', '用户', '顾北川', 'profile'],
    ['my_creations', '问题', '加州两年制硕士和香港一年制硕士，预算四十万怎么取舍？', 'question'],
    ['my_creations', '回答', '会计大二，先考证还是先实习？', 'answer'],
    ['my_creations', '点评', review.text, 'dianping_details'],
  ];
  for (const [route, tab, name, routeName] of ways) {
    const app = await openApp({ route });
    await app.press(tab, 0);
    // The press on the tab comes before `follow`, so its list needs this time of its own to load.
    await app.wait(1000);
    // `问题` and `回答` are each a tab of two routes, so the label of a failure needs both the route
    // and the tab.
    await follow(app, [`${route}, ${tab}`, routeName, name], () => app.press(name));
  }
});

test('the browsing history', async () => {
  // The number is the `type` stored with a visit, and the row's route has to follow from it: 1
  // with a university's slug opens `institute`, 3 with a programme's id opens `program`.
  const ways: [type: number, key: string, routeName: string, name: string][] = [
    [0, field.key, 'field_of_study', field.name.cn],
    [1, university.slug, 'institute', university.name.cn],
    [2, opportunity.id, 'opportunity_detail', opportunity.name.cn],
    [3, programme.id, 'program', programme.name],
    [4, example.id, 'case_study', example.title],
    [6, question!.id, 'question', question!.title],
  ];
  const visits = ways.map(([type, key]) => {
    // Type and key together make the text to press. It is stored under several field names at
    // once, so the row can be found whichever of them its type displays.
    const name = `${type} ${key}`;
    return { type, date: '2026-01-09', data: { key, title: name, name, cnName: name, programKind: name } };
  });
  // The history comes from the device's storage and not from the service, so it is written there,
  // as one JSON string, before the app starts.
  const app = await openApp({ route: 'my_histories', storage: { BrowsingHistory: JSON.stringify(visits) } });
  for (const [type, key, ...to] of ways) await follow(app, [key, ...to], () => app.press(`${type} ${key}`));
});

test('related records', async () => {
  const app = await openApp({ route: 'main_tab' });
  const ways: [screen: string, params: Record<string, string>, name: string, routeName: string, record?: string][] = [
    ['question', { threadID: question!.id }, question!.answers[1]!.text, 'answer'],
    ['answer', { threadID: question!.id, replyID: answer.id }, question!.title, 'question'],
    ['program', { programId: programme.id }, '统计学', 'field_of_study'],
    ['program', { programId: programme.id }, example.title, 'case_study'],
    [
      'opportunity_detail',
      { opportunityId: opportunity.id },
      'Wangyue University of Technology',
      'institute',
      '望岳理工大学',
    ],
    ['case_study', { caseId: example.id }, '拉克穆尔大学', 'institute'],
    ['career_home', { careerKey: 'data_engineer' }, '计算机科学', 'field_of_study'],
    ['career_home', { careerKey: 'data_engineer' }, '云渚数据', 'company_detail'],
    ['course', { courseSlug: course.slug }, '数学', 'field_of_study'],
    ['field_of_study', { fosKey: 'computer_science', defaultTab: 'qa' }, world.question('q10')!.title, 'answer'],
    ['institute', { slug: university.slug }, '新生入学前要做哪些准备？', 'question'],
    ['high_school_person', { slug: school.slug }, '陆行舟', 'institute_in_jianjie_person'],
  ];
  // Without a fifth entry the pressed text is also the one expected on the page. Only the
  // opportunity's row differs: it is pressed by the institute's English name and expects the
  // Chinese one.
  for (const [screen, params, name, routeName, record = name] of ways) {
    await app.open(screen, params);
    await app.wait(1000);
    await follow(app, [screen, routeName, record], () => app.press(name, 0));
    // `follow` returns to the screen opened above, not to `main_tab`. This further step back
    // closes it, so that screens don't pile up from row to row.
    await app.back();
  }
});
