/*
 * Runs the high school screens inside the whole app: the filtered list, a school's page, the pages
 * about one side of it and both searches. A test opens a route, presses what a user would see and
 * then compares the texts, the requests sent and the analytics hits. Answers are set by the name
 * of the GraphQL operation, so renaming a query in queries.ts breaks the tests that name it.
 */
import { type App, openApp } from '../../../test/openApp';

const top = (app: App) => app.routes().at(-1);
const views = (app: App) => app.hits.filter(({ t }) => t === 'pageview').map(({ el }) => el);
/**
 * Events are told by their ec, page views by their t; both carry their label in el.
 */
const events = (app: App) => app.hits.filter(({ ec }) => ec).map(({ el }) => el);
/**
 * The record is spread last, so a test can replace the defaults. With an empty record the school
 * still exists and has a name, which the cases for empty pages rely on.
 */
const school = (record: object) => ({
  institute: { getBySlug: { slug: 'hs.x', name: '某中学', kind: 'high_school', ...record } },
});

test('the list is filtered only once the user has chosen, and attributes hold for general schools alone', async () => {
  const app = await openApp({ route: 'high_school' });
  await app.press('筛选');
  await app.press('其他重点/示范中学');
  await app.press('省重点/示范中学');
  // Three presses inside the filter have sent nothing: there is still just the first request,
  // without any filter.
  expect(app.sent('getHighSchool')).toEqual([{ offset: 0, size: 20 }]);
  await app.press('完成');
  // The levels stand in the order in which they were pressed, and attributes left alone go out as
  // empty lists.
  const general = {
    offset: 0,
    size: 20,
    state: '',
    high_school_type: 'normal_high_school',
    high_school_level: ['other_key_school', 'provincial_key_school'],
    campus_school_type: [],
    public_or_private: [],
  };
  expect(app.sent('getHighSchool').at(-1)).toEqual(general);
  expect(app.text()).not.toContain('澄浦');

  await app.press('全国');
  await app.press('中国中等职业学校');
  // Takes the three attributes out of the expected variables. The levels chosen before must not go
  // along with a request for trade schools.
  const { high_school_level, campus_school_type, public_or_private, ...vocational } = general;
  expect(app.sent('getHighSchool').at(-1)).toEqual({ ...vocational, high_school_type: 'trade_school' });
  await app.press('山东', 0);
  expect(app.text()).toMatch(/山东\n青岛琅屿中等职业学校/);
  expect(app.text()).not.toContain('筛选');
  // Attributes without a choice keep their place in the label: the levels are joined by a comma,
  // and the two empty groups leave the two underscores at the end.
  expect(events(app).slice(-2)).toEqual([
    'highschool_filter_attr_other_key_school,provincial_key_school__',
    'highschool_filter_职业学校_location_山东',
  ]);
  await app.press('青岛琅屿中等职业学校');
  expect(top(app)).toEqual({ routeName: 'high_school_database', params: { slug: 'cn.langyu_zhongzhuan' } });
});

test('a school shows what is known of it, whatever tab a link names', async () => {
  const app = await openApp({
    route: 'high_school_database',
    params: { slug: 'hs.x', defaultTab: 'nowhere' },
    answers: { getInstitute: new Error('No connection') },
  });
  // The load failed, so no view of the school may be counted yet.
  expect(views(app)).not.toContain('highschool_hs.x');
  const info = { motto: '笃学', history: '建校于 1936 年', total_students: 900 };
  app.answer(
    'getInstitute',
    school({ info, official_website: 'https://hs.example/', china: { high_school_type: 'trade_school' } }),
  );
  await app.press('点击刷新');
  expect(app.text()).toMatch(/类型：\n中等职业学校\n官方网址：\nhttps:\/\/hs.example\/\n数据库/);
  // The tab for reviews can be pressed just below, so tabs() tells the selected one: the unknown
  // name from the link has led to the database.
  expect(app.tabs()).toEqual(['数据库']);
  await app.press('点评');
  expect(views(app).slice(-2)).toEqual(['highschool_hs.x', 'highschool_hs.x_dianping']);
  await app.press('数据库');
  await app.press('校园生活');
  expect(top(app)).toEqual({ routeName: 'high_school_life', params: { slug: 'hs.x' } });
  await app.back();
  // Coming back from the page on school life counts the school's view once more.
  expect(views(app).at(-1)).toBe('highschool_hs.x');

  // A slug without a school answers null: neither the basic facts nor a page view may appear.
  app.answer('getInstitute', { institute: { getBySlug: null } });
  await app.open('high_school_database', { slug: 'hs.none' });
  expect(app.text()).not.toContain('基本信息');
  expect(views(app)).not.toContain('highschool_hs.none');
});

const life = { campus: { school_type: 'Both', extracurricular_activities: ['合唱团', '田径队'] } };
const leavers = { china: { further_study_description: '九成升学' } };

// Each row gives the route, the operation, the fields added to the school, the words expected and
// the end of the view's name. The last row has a text on further studies but no briefs, so the
// prompt appears instead of the sentence for an empty page.
test.each([
  [
    'high_school_life',
    'highSchoolLife',
    life,
    /某中学\n宿舍生活\n住宿情况\n走读和寄宿\n校内活动\n合唱团 田径队$/,
    'campuslife',
  ],
  ['high_school_life', 'highSchoolLife', {}, /暂无该校校园生活相关信息/, 'campuslife'],
  ['high_school_shizi', 'highSchoolShizi', { academics: { teacher: '两百人' } }, /师资力量\n两百人$/, 'teachers'],
  ['high_school_person', 'highSchoolPersons', {}, /暂无该校知名校友相关信息/, 'alumnus'],
  ['high_school_zhaosheng', 'highSchoolZhaosheng', {}, /暂无该校招生升学相关信息/, 'admission'],
  ['high_school_zhaosheng', 'highSchoolZhaosheng', leavers, /招生简章\n暂无某中学的招生简章信息[^\n]*$/, 'admission'],
])('%s tells what %s answers', async (route, operation, record, words, view) => {
  const app = await openApp({ route, params: { slug: 'hs.x' }, answers: { [operation]: school(record) } });
  expect(app.text()).toMatch(words);
  // Leaving and returning makes the page tell its view again, so the last hit must be its own.
  await app.open('settings');
  await app.back();
  expect(views(app).at(-1)).toBe(`highschool_hs.x_${view}`);
});

test('who finds no school can name it', async () => {
  const app = await openApp({
    os: 'ios',
    route: 'high_school_search_view',
    params: { isFromDianping: true, needFeedback: true },
  });
  await app.type('搜索高中', '没有这所');
  await app.wait(1000);
  await app.press('没找到我的学校，我要反馈');
  await app.type('', '临江一中');
  await app.press('确定');
  expect(app.sent('/api/feedback/')).toEqual([
    { issue_type: 'feedback_no_highschool', platform: 'ios', description: '临江一中' },
  ]);
  expect(app.text()).toContain('感谢你的反馈');
  // Sending the name has emptied the search, which takes the button away with the empty result.
  // The same field must then still find a school.
  expect(app.text()).not.toContain('我要反馈');
  await app.type('搜索高中', '岷棠');
  await app.wait(1000);
  await app.press('成都岷棠中学');
  expect(top(app)?.params).toEqual({ slug: 'cn.mintang_zhongxue', defaultTab: 'dianping' });
});

test('pupils choose their own school, or none', async () => {
  const onSelect = jest.fn();
  const app = await openApp({ route: 'high_school_search', params: { q: '岷棠', onSelect } });
  expect(app.text()).toContain('成都岷棠中学  成都,四川');
  await app.press('成都岷棠中学  成都,四川');
  await app.press('没有找到我的学校');
  // The directory's field school arrives as name. Who finds nothing hands over the same word as
  // slug and name.
  expect(onSelect.mock.calls).toEqual([
    [{ slug: 'cn.mintang_zhongxue', name: '成都岷棠中学' }],
    [{ slug: '未找到', name: '未找到' }],
  ]);
});
