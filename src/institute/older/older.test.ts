/*
 * Runs the older institute pages inside the app with prepared answers, and checks what the user
 * reads, which requests go out and which page views and clicks are counted. open starts the app,
 * gets an institute and goes to its page; the small helpers read lines, routes, hits and searches
 * from the app. The order of steps matters: an answer is set or held before the press that needs
 * it, and waits let timers and requests come to an end.
 */
import { logIn } from '../../../test/logIn';
import { type App, type AppOptions, openApp } from '../../../test/openApp';

const lines = (app: App) => app.text().split('\n');
/**
 * Neither end is included. If the first line isn't found, the slice starts at the top; if the
 * second isn't, it runs to the last line but one. An oddly long result thus points to a heading
 * that isn't there.
 */
const between = (app: App, from: string, to: string) =>
  lines(app).slice(lines(app).indexOf(from) + 1, lines(app).indexOf(to));
const hits = (app: App, kind: 'pageview' | 'click') => app.hits.filter(hit => hit.t === kind).map(hit => hit.el);
const last = (app: App) => app.routes().at(-1);

const examinee = { orientation_aim: 'college_entrance_examination' };

/** Whoever opens these pages brings the institute: one of the service, or one made of a record. */
async function open(slug: string, { record, tag, ...params }: Record<string, unknown> = {}, options: AppOptions = {}) {
  // The options come after the route, so a test can start elsewhere.
  const app = await openApp({ route: 'main_tab', ...options });
  // Loaded after openApp has run instead of being imported at the top; only the types are known
  // before.
  const models = {
    ...(require('#/data/content/institute/Institute') as typeof import('#/data/content/institute/Institute')),
    ...(require('#/data/content/institute/institutes') as typeof import('#/data/content/institute/institutes')),
    ...(require('#/data/community/Tag') as typeof import('#/data/community/Tag')),
  };
  // An empty record counts too: { record: {} } makes a bare institute with nothing but its slug.
  const institute = record ? new models.Institute({ slug, ...record }) : await models.getInstitute({ slug });
  // The slug picks the page: 'cn.x' opens c_institute, 'us.x' f_institute. tag only has to be
  // truthy to become a tag not yet followed, and the params come last, so they can replace what
  // stands before them.
  await app.open(slug.startsWith('cn.') ? 'c_institute' : 'f_institute', {
    institute,
    slug,
    tag: tag && new models.Tag({ key: 't1', is_followed_2: false, intro_thread: { id: '1' } }),
    ...params,
  });
  return app;
}

// With the gaKey 'k' the views are k for the first tab, k for the second, k and the page's own
// qa_tag view for the third, and k for the last. The unknown tab 'community' and the empty one
// both show the first tab.
test.each<[slug: string, params: object, first: string, views: (string | undefined)[]]>([
  [
    'us.x',
    { referer: 'ad' },
    '数据点评',
    ['institute_ex_us.x_from_ad', 'institute_ex_us.x_oversea', 'qa_tag_某大学', 'program_list'],
  ],
  ['us.x', { defaultTab: 'application' }, '留学信息', ['institute_ex_us.x_oversea', 'qa_tag_某大学', 'program_list']],
  ['us.x', { gaKey: 'k', defaultTab: 'community' }, '数据点评', ['k', 'k', 'k', 'qa_tag_某大学', 'k']],
  [
    'cn.x',
    { defaultTab: '' },
    '数据点评',
    ['institute_in_cn.x', 'institute_in_cn.x_dianping', 'opportunity_list', 'qa_tag_某大学'],
  ],
])('the tabs of %s with %j', async (slug, params, first, expected) => {
  const record = { china: { level: '985' }, wikipedia: { localized_name: { cn: '某大学' } } };
  const app = await open(slug, { record, ...params });
  expect(app.tabs()).toEqual([first]);
  // The page is open by now and its view was the last one counted, so one step back includes it.
  const before = hits(app, 'pageview').length - 1;
  const others = slug === 'us.x' ? ['留学信息', 'Verrin', '留学项目'] : ['点评', '校园机会', 'Verrin'];
  // The second press is on the tab already selected and must not count another view.
  for (const tab of others) {
    await app.press(tab);
    await app.press(tab);
  }
  expect(hits(app, 'pageview').slice(before)).toEqual(expected);
  // The level goes along only with the view of the Chinese page. For us.x there is no such hit,
  // hence undefined.
  expect(app.hits.findLast(hit => hit.el === 'institute_in_cn.x')?.cd5).toBe(slug === 'cn.x' ? '985' : undefined);
});

test.each(['us.x', 'cn.x'])(
  'who reads English finds the threads about %s, and asks, under its Chinese name',
  async slug => {
    const record = { wikipedia: { localized_name: { cn: '某大学', en: 'Some University' } } };
    const app = await open(slug, { record }, { language: 'en' });
    await app.press('Q & A');
    // The page is in English, but threads are tagged with the Chinese name, so the search must use
    // that one. The English name serves only as the title of the tag when asking.
    expect(app.sent('searchThread').at(-1)).toMatchObject({ tags: '某大学' });
    await app.press('Ask', 0);
    expect(last(app)).toMatchObject({ params: { defaultTag: '某大学', defaultTagName: 'Some University' } });
  },
);

test('what it takes to study abroad', async () => {
  const info = {
    selectivity: 2.5,
    act: { math: '27-33' },
    acceptance_rate: 0.123,
    percent_admitted_who_enroll: 0.25,
    highschool_class: { top_10p: 0.125 },
    cost: { out_of_state: { total_on_campus: 82700 } },
  };
  // Only the second offer has a program_key. A press on it brings up the menu that leads to p2.
  const offers = [
    { id: 'o1', program: 'Somewhere' },
    { id: 'o2', program_key: 'p2', program_data: { basic: { name: 'MS in X' } } },
  ];
  const cases = [{ id: 'case:c1', title: 'A case' }];
  const record = { id: 'i1', undergrad_program: { info }, cases: { items: cases }, offers: { items: offers } };
  const params = { record, defaultTab: 'application' };
  const app = await open('us.x', params, { account: { orientation_aim: 'graduate_abroad' } });
  // The shares are rounded in different ways: 0.123 becomes 12.30%, 0.25 becomes 25% and 0.125
  // becomes 13%.
  expect(between(app, '录取难度', '申请案例库')).toEqual([
    ...['标准化考试', 'ACT 数学', '27-33'],
    ...['录取率', '12.30%', '录取后入学比例', '25%'],
    ...['申请者高中成绩比例', '13%', '前10%'],
    ...['学费花销', '州外:', '82700', '总体花费'],
  ]);
  const institute = { instituteID: 'i1', instituteSlug: 'us.x' };
  await app.press('更多案例');
  expect(last(app)).toEqual({ routeName: 'case_study_list', params: institute });
  await app.back();
  await app.press('Somewhere');
  await app.press('MS in X');
  expect(lines(app).slice(-2)).toEqual(['查看项目', '取消']);
  await app.press('查看项目');
  expect(last(app)).toEqual({ routeName: 'program', params: { programId: 'p2' } });
  await app.back();
  await app.press('更多offer');
  expect(last(app)?.params).toEqual({
    ...institute,
    withAddOffer: true,
    gaPrefix: 'institute_ex_us.x_oversea',
  });

  // The same institute for a user with another aim: the offers are gone, so the aim alone decides
  // about them.
  const pupil = await open('us.x', params, { account: { orientation_aim: 'undergraduate_abroad' } });
  expect(lines(pupil)).not.toContain('Offer');
});

test('the database of a foreign institute', async () => {
  // The second rank is 0, which means none, so only 12 and 35 are expected below.
  const ranking = { cn: 12, quorvan: 0, global: 35 };
  // Several parts here must not show: the student numbers with no graduates among them, the field
  // of study that has no known name, and the question without a reply.
  const record = {
    student: { num_undergrad: 3000, num_grad: 0, out_of_state_percentage: 0.07 },
    info: { facts: 'A fact' },
    field_of_study: { psychology: { ranking }, unheard_of: { ranking } },
    threads: { items: [{ id: 'q1', title: 'Unanswered', replies: [] }] },
  };
  const app = await open('us.x', { record, tag: true }, { account: { is_trial: true } });
  expect(between(app, '提问', '更多校内讨论')).toEqual([
    ...['州外学生比例', '7.00%', '事实', 'A fact'],
    ...['该学校的专业排名', '心理学', '12', '35', '校内讨论'],
  ]);

  await app.press('关注');
  // A guest's press sends nothing yet; the follow goes out after the login.
  expect(app.sent('/api/follow/')).toEqual([]);
  // Held before the login, so that the follow is still under way when the heart is pressed again.
  // That second press must send neither another follow nor an unfollow.
  const answer = phone.hold('/api/follow/');
  await logIn(app);
  await app.press('已关注');
  answer();
  await app.wait(1000);
  expect([app.sent('/api/follow/'), app.sent('/api/unfollow/')]).toEqual([[{ kind: 'tag', entity_id: 't1' }], []]);
  expect(app.toasts.at(-1)).toBe('关注成功');
  expect(hits(app, 'click').at(-1)).toBe('institute_ex_us.x');

  await app.press('更多校内讨论');
  expect(app.tabs()).toEqual(['热门', 'Verrin']);
});

test('the database of a Chinese institute', async () => {
  // A guide whose id is null isn't listed, so of the two below only the one for planning is
  // expected.
  const guide = (id: string | null) => ({ id });
  const record = {
    campus: { map_url: 'map.x.test/a', security: { hospital_phone: '120', service_phone: '110' } },
    thread_tag: { institute_resource: { xueba_guide: { planning: guide('g1'), exam: guide(null) } } },
  };
  // The failing search touches the discussions alone: they offer another try, while the rest of
  // the page stands. The aim to study abroad hides the part about admission.
  const options = { account: { orientation_aim: 'graduate_abroad' }, answers: { search: new Error('No connection') } };
  const app = await open('cn.x', { record }, options);
  expect(lines(app)).not.toContain('录取招生');
  expect(between(app, '学业资源导航', '数据点评')).toEqual([
    '选课、双学位、转专业',
    ...['校园电子地图', '学校保卫处电话', '110', '校医院（急诊）电话', '120'],
  ]);
  expect(between(app, '更多校内讨论', '校园资源').join()).toContain('点击刷新');
  await app.press('校园电子地图');
  expect(last(app)).toEqual({ routeName: 'webview', params: { uri: 'map.x.test/a', session: true } });
});

test('examinees are shown once how to follow an institute', async () => {
  const app = await open('cn.x', { record: {}, tag: true }, { account: examinee });
  expect(lines(app)).toEqual(expect.arrayContaining(['录取招生', '我知道了']));
  // A press on the guide follows the institute, closes the guide and stores that it was shown. Two
  // clicks are counted, first the guide's and then the follow's.
  await app.press('follow_guide');
  expect(app.sent('/api/follow/')).toEqual([{ kind: 'tag', entity_id: 't1' }]);
  expect([lines(app).includes('我知道了'), app.stored('FollowInstitute')]).toEqual([false, 'show']);
  expect(hits(app, 'click').slice(-2)).toEqual(['firstenter_institute', 'institute_in_cn.x']);
});

const opportunities = (from: number, count: number, isExpired: (at: number) => boolean) =>
  Array.from({ length: count }, (_, index) => {
    const at = from + index;
    // The clock of the tests has to lie between these two dates. isExpired is given the number in
    // the name, not the index in the array.
    const end_date = isExpired(at) ? '2026-01-01' : '2026-02-01';
    return { id: `p${at}`, basic: { name: `No. ${at}`, degree: 'opportunity' }, opportunity: { end_date } };
  });
const found = (programs: object[]) => ({ program: { search: { programs } } });
/**
 * Counts rows by their names, so a program has to be called 'No. ' and a number to be seen here.
 */
const shown = (app: App) => lines(app).filter(line => line.startsWith('No. ')).length;
/**
 * The position is needed for the sorts by distance, whose searches are expected to carry the same
 * lat and lon.
 */
const located = { record: { info: { gps: { lat: 31.2, lon: 121.4 } } }, defaultTab: 'opportunity' };
const searches = (app: App) => app.sent('searchProgram') as Record<string, unknown>[];

test('what has expired comes on demand', async () => {
  // Numbers 0 to 6 are current and 7 to 59 have expired, so the first page of 20 shows 7 rows.
  const programs = opportunities(0, 60, at => at >= 7);
  // Cuts the page from programs at the time of each request, so a program added later shifts what
  // an offset yields.
  const page = ({ offset }: { offset: number }) => found(programs.slice(offset, offset + 20));
  const app = await open('cn.demo', located, { answers: { searchProgram: page as never } });
  const { degree, institute_slug, order_by, country, size, offset, include_expired, ...rest } = searches(app)[0]!;
  expect({ degree, institute_slug, order_by, country, size, offset, include_expired }).toEqual({
    degree: ['opportunity', 'position'],
    institute_slug: 'cn.demo',
    order_by: 'updated',
    country: [],
    size: 20,
    offset: 0,
    include_expired: true,
  });
  // Whatever the filters leave undefined is sent as null; a variable beyond those listed must not
  // carry a value.
  expect(new Set(Object.values(rest))).toEqual(new Set([null]));

  await app.scrollToEnd();
  // The first page was full, yet scrolling asks for nothing more, because expired rows have begun.
  expect([shown(app), searches(app).length]).toEqual([7, 1]);
  app.answer('searchProgram', new Error('No connection'));
  await app.press('显示过期');
  // The failure leaves the 7 rows in place. The link stays hidden, as the list now offers its own
  // way to try again.
  expect([shown(app), lines(app).includes('显示过期')]).toEqual([7, false]);

  // The service has a new one at the top by now.
  programs.unshift(...opportunities(99, 1, () => false));
  app.answer('searchProgram', page as never);
  await app.wait(1000);
  await app.press(lines(app).find(line => line.includes('点击刷新'))!);
  // The program added at the top shifts all others by one. Offset 7 brings No. 6 to No. 25, of
  // which No. 6 is already shown, so 7 + 19 = 26 rows.
  expect([shown(app), searches(app).at(-1)?.offset]).toEqual([26, 7]);
  await app.press('显示过期');
  // Offset 26 begins with No. 25, again one that is shown already, so 26 + 19 = 45.
  expect([shown(app), searches(app).at(-1)?.offset]).toEqual([45, 26]);
});

test('few current opportunities stand among those that have expired; a short page is asked for more', async () => {
  const app = await open('cn.demo', located, {
    answers: { searchProgram: found(opportunities(0, 20, at => at >= 3)) },
  });
  // 3 current rows are fewer than 5, so the whole first page shows, and the link with it.
  expect([shown(app), lines(app).includes('显示过期')]).toEqual([20, true]);
  // Holds the next page of the old list until the sort has changed. Once it is let go, its rows
  // must not get into the new list, which shows its own 8.
  const late = phone.hold('searchProgram');
  await app.press('显示过期');
  app.answer('searchProgram', found(opportunities(50, 8, () => false)));
  await app.press('最近更新');
  await app.press('最近到期');
  late();
  await app.wait(1000);
  expect(shown(app)).toBe(8);
  await app.scrollToEnd();
  // 8 rows are less than a full page, but that isn't taken as the end: scrolling asks again from
  // offset 8.
  expect(searches(app).at(-1)).toMatchObject({ order_by: 'expired', offset: 8 });
});

test('a guest logs in for what is only for own students', async () => {
  const app = await open('cn.demo', located, { account: { is_trial: true } });
  // The first press opens the filter, the second picks the scenario and the third a kind within
  // it.
  await app.press('所有类别');
  await app.press('校园生活');
  await app.press('活动');
  expect(lines(app)).toContain('附近到期');
  expect(searches(app).at(-1)).toMatchObject({
    kind: ['activity'],
    order_by: 'expired',
    lat: 31.2,
    lon: 121.4,
    calculate_distance: true,
  });

  const before = searches(app).length;
  await app.wait(1000);
  await app.press('活动');
  await app.press('奖学金');
  const all = { degree: ['opportunity', 'position'], who_can_apply: null, offset: 0 };
  // The guest chose scholarships, but the filter has gone back to all kinds. So exactly one search
  // goes out, and it isn't limited to own students.
  expect(searches(app).slice(before)).toMatchObject([all]);
  expect(last(app)?.routeName).toBe('auth_flows');
  await logIn(app);
  // The login reloads the list with the same search. The kind chosen before it isn't taken up
  // again.
  expect(searches(app).slice(before)).toMatchObject([all, all]);
  expect(lines(app)).toContain('所有类别');

  await app.press('所有类别');
  await app.press('奖学金');
  // The account now has an institute, and for kinds of own students its slug takes the place of
  // cn.demo.
  expect(searches(app).at(-1)).toMatchObject({ institute_slug: 'cn.jianglan', who_can_apply: ['own_student'] });
});

test('what is only for own students takes an institute', async () => {
  // This account has no institute but isn't a guest's, so the alert comes without a login before
  // it.
  const account = { tags: [], institute: null };
  const app = await open('cn.demo', { ...located, opportunityKindKey: 'scholarship' }, { account });
  // The kind brought by the caller is checked when the page opens and is already replaced by all
  // kinds when the first search goes out.
  expect(searches(app)).toMatchObject([{ kind: null }]);
  // The alert appears only after 400 ms, so it can't be answered before.
  await app.wait(400);
  await app.press('否');
  // Declining reloads the list, which makes the second search.
  expect(searches(app).length).toBe(2);

  await app.press('所有类别');
  await app.press('校内竞赛');
  await app.wait(400);
  await app.press('是');
  expect(last(app)).toMatchObject({ routeName: 'institute_search', params: { searchType: 'default' } });
  await app.type('搜索你感兴趣的院校', '江澜');
  await app.wait(2000);
  app.answer('set_user_tag', { profile: { set_user_tag: { status: 'error', error_msg: '' } } });
  await app.press('江澜大学');
  // The institute couldn't be saved, so the search page stays open and one toast tells of it.
  expect([last(app)?.routeName, app.toasts.length]).toEqual(['institute_search', 1]);

  app.answer('set_user_tag', undefined);
  await app.wait(1000);
  await app.press('江澜大学');
  await app.wait(1000);
  expect(app.sent('set_user_tag').at(-1)).toMatchObject({ institute_slug: 'cn.jianglan' });
  // After the institute is saved only the search page closes, and the user is back on the tab with
  // the opportunities.
  expect([last(app)?.routeName, app.tabs()]).toEqual(['c_institute', ['校园机会']]);
});

test('where there is nothing, the user can ask for opportunities', async () => {
  const app = await open('cn.demo', located, {
    answers: { searchProgram: found([]), '/api/feedback/': new Error('') },
  });
  await app.press('我需要机会');
  // The first attempt fails, and the only toast is the one about the failure. The button can be
  // pressed again afterwards.
  expect(app.toasts).toHaveLength(1);
  await app.wait(1000);
  app.answer('/api/feedback/', undefined);
  await app.press('我需要机会');
  expect(app.toasts.at(-1)).toBe('谢谢！反馈已提交！');
  // The pattern fixes the heading and the slug but leaves the form of the date open except for its
  // year.
  expect(app.sent('/api/feedback/').at(-1)).toMatchObject({
    issue_type: 'other',
    description: expect.stringMatching(/^学校机会列表\ninstitute slug: cn\.demo\ndate: .*2026/),
  });
});
