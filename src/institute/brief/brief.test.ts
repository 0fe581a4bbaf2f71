/*
 * Drives the institute pages through the whole app: a test opens a route with prepared answers,
 * presses what is on screen, and checks the resulting text, routes, requests or tracking hits.
 * Answers are keyed by GraphQL operation name, so renaming an operation in the queries means
 * renaming it here. The helpers read the app at the moment they are called, so their results must
 * be fetched anew after a press or a step back.
 */
import { logIn } from '../../../test/logIn';
import { type App, openApp } from '../../../test/openApp';

const lines = (app: App) => app.text().split('\n');
/**
 * Looks from the first line equal to the given one. If there is none, indexOf gives -1 and the
 * slice starts at 0, so a failing expectation then shows the top of the screen.
 */
const after = (app: App, line: string, count: number) =>
  lines(app)
    .slice(lines(app).indexOf(line) + 1)
    .slice(0, count);
/**
 * The empty array makes flatMap drop hits of other types, leaving the labels of page views in the
 * order they were sent.
 */
const views = (app: App) => app.hits.flatMap(hit => (hit.t === 'pageview' ? hit.el : []));
const last = (app: App) => app.routes().at(-1);

/**
 * Builds an answer for queries that read institute.getBySlug. The extra fields are spread last, so
 * they can replace a default such as country, but a nested object like wikipedia is replaced
 * whole, not merged.
 */
const named = (cn: string, more: object = {}) => ({
  institute: { getBySlug: { slug: 'cn.demo', country: 'cn', wikipedia: { localized_name: { cn } }, ...more } },
});
/**
 * The line break and the [pic] mark are there on purpose: lists are expected to show this excerpt
 * as "Sometext t1". Called without ids, it gives an empty list.
 */
const articles = (...ids: string[]) => ({
  items: ids.map(id => ({ id, title: `Title ${id}`, content: { excerpt: `Some\ntext[pic]${id}` } })),
});

// Covers a list longer than its folded form (four articles, three shown), an empty list, a null
// one and an article answered with null. The quotation mark in the name checks that it reaches the
// next request unchanged.
test('how an institute admits, and an article on it that is gone', async () => {
  const app = await openApp({
    route: 'main_tab',
    answers: {
      instituteZhaosheng: named('示例"大学', { gaokao: { admission_office_phone: '12000000100' } }),
      getZhaoshengInfo: {
        qa: { zhangcheng: articles('t1', 't2', 't3', 't4'), jihua: articles(), jianzhang: articles('b1'), teshu: null },
      },
      admissionsDetail: { ...named('示例'), qa: { get: null } },
    },
  });
  await app.openLink('x-com-quorvane-adr://client/institute_in_zhaosheng/cn.demo');
  // The tag is the Chinese name from the first answer, because getAdmissions waits for the
  // institute before it asks for articles.
  expect(app.sent('getZhaoshengInfo')).toEqual([{ tag: '示例"大学' }]);
  expect(after(app, '招生章程', 7)).toEqual([
    ...['Title t1', 'Sometext t1', 'Title t2', 'Sometext t2', 'Title t3', 'Sometext t3'],
    '展开',
  ]);
  // One article takes two lines and the next heading follows at once, which shows that a list this
  // short gets no button to unfold it. The empty and the null list leave no heading either.
  expect(after(app, '招生简章', 4)).toEqual(['Title b1', 'Sometext b1', '高考招生信息导航', '招生办联系方式：']);
  expect(app.text()).not.toMatch(/招生计划|特殊类型招生/);

  // The fourth article is folded away at first, so the list must be opened before it can be
  // pressed.
  await app.press('展开');
  await app.press('Title t4');
  expect(last(app)).toEqual({
    routeName: 'institute_admissions_detail',
    params: { slug: 'cn.demo', id: 't4', title: '招生章程', kind: 'rule' },
  });
  expect(lines(app)).toContain('该内容已被删除');
  await expect(app.press('分享')).rejects.toThrow();

  // Coming back must find the list still unfolded, hence the collapse label right after the fourth
  // article.
  await app.back();
  expect(after(app, 'Title t4', 2)).toEqual(['Sometext t4', '收起']);
  await app.press('12000000100');
  expect(app.calls('openApplicationURL')).toEqual([['tel://12000000100']]);
});

test('a guest logs in before the assessment', async () => {
  const app = await openApp({
    route: 'institute_in_zhaosheng',
    params: { slug: 'cn.jianglan' },
    account: { is_trial: true },
  });
  await app.press('看看你能上什么大学？');
  await logIn(app);
  expect(last(app)?.routeName).toBe('assessment_fenshu_index');

  // Set before going back, so that the page finds the report on its return. The item whose basic
  // is null comes first and must not keep the second from being found.
  app.answer('getCepingList', { ceping: { list_new: { items: [{ basic: null }, { basic: { kind: 'gaokao2' } }] } } });
  await app.back();
  expect(lines(app)).toContain('点击更新报告');
});

test('an article of a high school counts when the user comes back to it', async () => {
  const app = await openApp({
    route: 'institute_admissions_detail',
    params: { slug: 'cn.hs', id: 'a1' },
    answers: {
      admissionsDetail: {
        ...named('某中学', { kind: 'high_school', state: '四川' }),
        qa: { get: { id: 'a1', title: 'Rules', content: { body: '<p>Text</p>', excerpt: 'Text' } } },
      },
    },
  });
  expect(lines(app).slice(0, 3)).toEqual(['某中学', '四川', 'Rules']);
  await app.press('分享');
  expect(app.calls('shareboard')[0]!.slice(0, 3)).toEqual([
    'Rules',
    'Text',
    expect.stringMatching(/\/m_i-cn\/cn.hs_zs_a1\/$/),
  ]);

  const label = 'highschool_cn.hs_admission_';
  // Checked before leaving as well as after, so the single view counted at the end must come from
  // the return and not from the first opening.
  expect(views(app)).not.toContain(label);
  await app.open('settings');
  await app.back();
  expect(views(app).filter(view => view === label)).toHaveLength(1);
});

const department = (name: string, description: string | null) => ({
  name: { cn: name },
  description: { cn: description },
});

test('who teaches at an institute', async () => {
  // Six departments put F beyond the five shown at first, and C has no description, so pressing it
  // should lead nowhere. The zero and the empty lists test what is left out and what is shown as
  // 0.
  const academicsInfo = named('示例大学', {
    info: {
      school_and_departments: ['A', 'B', 'C', 'D', 'E', 'F'].map(name =>
        department(name, name === 'C' ? null : `About\n${name}`),
      ),
    },
    academics: {
      teacher: 'Many',
      national_labs: [],
      national_key_disciplines: [],
      provincial_key_disciplines: ['X', 'Y'],
      national_key_labs: [{ name: 'Lab', url: 'lab.example/a' }],
    },
    student: { num_phd_programs: 0, num_master_programs_sub: 12 },
  });
  const app = await openApp({ route: 'institute_in_shizi', params: { slug: 'cn.demo' }, answers: { academicsInfo } });
  // The count of 0 doctoral programs is skipped, so 12 comes first. Laboratories differ: the empty
  // national_labs is expected as a 0 with its label.
  expect(after(app, '师资力量概述', 3)).toEqual(['12', '二级学科硕士点', '    Many']);
  expect(after(app, '国家重点学科', 3)).toEqual(['2', '国家重点（培育）学科', 'X、Y']);
  expect(after(app, '本校的重点实验室与研究中心', 5)).toEqual(['0', '国家实验室', '1', '国家重点实验室', 'Lab']);
  expect(after(app, 'E', 2)).toEqual(['About E', '展开']);

  await app.press('展开');
  await app.press('C');
  expect(last(app)?.routeName).toBe('institute_in_shizi');
  await app.press('F');
  // The index counts from 0 in the full list, so F, the sixth, is 5. Its page keeps the line break
  // that the list turns into a space.
  expect(last(app)).toEqual({ routeName: 'institute_academic_detail', params: { slug: 'cn.demo', index: 5 } });
  expect(lines(app)).toEqual(['示例大学院系专业', '示例大学', '中国', 'F', 'About', 'F']);
  await app.back();
  expect(after(app, 'F', 2)).toEqual(['About F', '收起']);

  await app.press('Lab');
  expect(last(app)).toEqual({ routeName: 'webview', params: { uri: 'lab.example/a', session: true } });
});

// The first row mixes a number with a numeric string, and 0.4 must become 40%. In the second, no
// students means no source chart, and a share of 0 is expected as an even 50 to 50.
test.each([
  [{ num_undergrad: 3000, num_grad: '1000', women_percentage: 0.4 }, ['本科生: 3000', '研究生: 1000'], '男生: 60%'],
  [{ num_undergrad: 0, women_percentage: 0 }, [], '男生: 50%'],
])('the students of an institute: %j', async (student, source, boys) => {
  const app = await openApp({
    route: 'institute_in_jianjie',
    params: { slug: 'cn.demo' },
    answers: {
      getInstitute: { institute: { item: { student, ranking_links: { quorvan: { number: 3 }, qs: { number: 8 } } } } },
      institutePersonsQuery: { institute: { search_persons: { items: [] } } },
    },
  });
  // The first line of the screen is left out of the comparison. Of the two rankings answered, just
  // the QS one is expected to appear.
  expect(lines(app).slice(1)).toEqual([
    ...['院校排名', '8', 'QS 排行榜', '学生概括'],
    ...(source.length ? ['在校生数据', ...source] : []),
    ...['男女比例', boys, boys === '男生: 60%' ? '女生: 40%' : '女生: 50%'],
  ]);
});

test('alumni lead to their schools', async () => {
  const app = await openApp({ route: 'institute_in_jianjie', params: { slug: 'cn.jianglan' } });
  expect(after(app, '许望潮', 1)).toEqual(['展开']);
  await app.press('展开');
  await app.press('程知远');
  // The same operation serves both pages: first it asks by institute for the list, then by person
  // for the one pressed.
  expect(app.sent('institutePersonsQuery')).toEqual([{ institute_slug: 'cn.jianglan' }, { person_ids: 'alumnus-5' }]);

  await app.press('青岛琅屿中等职业学校');
  expect(last(app)).toEqual({ routeName: 'high_school_database', params: { slug: 'cn.langyu_zhongzhuan' } });
  await app.back();
  await app.press('拉克穆尔大学');
  expect(last(app)).toEqual({ routeName: 'institute', params: { slug: 'us.larkmoor', referer: 'alumnus' } });
  const events = app.hits.flatMap(hit => (hit.ea === 'redirect' ? hit.el : []));
  expect(events).toEqual(['highschool_cn.langyu_zhongzhuan_from_alumnus', 'highschool_us.larkmoor_from_alumnus']);
});

// Neither the slug nor the id belongs to anything, and both pages must say so instead of staying
// blank.
test.each([
  ['institute', { slug: 'cn.nowhere' }],
  ['institute_in_jianjie_person', { slug: 'cn.jianglan', id: 'nobody' }],
])('%s says that what it shows is gone', async (route, params) => {
  const app = await openApp({ route, params });
  expect(app.text()).toContain('该内容已被删除');
});

test.each([
  ['institute_in_jianjie', 'getInstitute', '江澜大学'],
  ['institute_in_jianjie_person', 'institutePersonsQuery', '陆行舟'],
  ['institute_in_zhaosheng', 'getZhaoshengInfo', '江澜大学'],
  ['institute_in_shizi', 'academicsInfo', '江澜大学'],
])('%s offers to try again', async (route, operation, name) => {
  const params = { slug: 'cn.jianglan', id: 'alumnus-1' };
  const app = await openApp({ route, params, answers: { [operation]: new Error('No connection') } });
  // Takes back the error before the press, so that the second attempt can succeed and the expected
  // name can appear.
  app.answer(operation, undefined);
  await app.press('点击刷新');
  expect(lines(app)).toContain(name);
});
