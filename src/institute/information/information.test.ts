/*
 * Opens the information page of Chinese and foreign institutes in the whole app and compares what
 * it shows, line by line, with what the service answered. Answers are given by the name of the
 * query, and the global phone can hold one back until a test lets it go. The small builders
 * further down shape records the way the queries ask for them. Besides texts, the tests look at
 * requests sent, routes opened and hits counted.
 */
import { type App, type AppOptions, openApp } from '../../../test/openApp';

const types = ['navigation', 'introduction', 'teachers', 'graduate'];
const chinese = { types, selectedType: 'introduction', slug: 'cn.demo', title: '示例大学' };
const foreign = { ...chinese, slug: 'us.demo' };

/**
 * Options are spread last, so a test can replace even the route or the params.
 */
const openChinese = (selectedType: string, options: AppOptions = {}) =>
  openApp({ route: 'institute_info_chinese', params: { ...chinese, selectedType }, ...options });

const lines = (app: App) => app.text().split('\n');
/** What stands under a title, down to another one or to the end. */
const under = (app: App, title: string, next?: string) => {
  // The last match counts, because a title can stand on the page more than once, as a tab and
  // again over its section. The title has to be there: without it the index is -1 and the whole
  // page comes back.
  const rest = lines(app).slice(lines(app).lastIndexOf(title) + 1);
  return next ? rest.slice(0, rest.indexOf(next)) : rest;
};

/**
 * The second argument lands beside getBySlug, where the rankings by field of study are answered.
 */
const bySlug = (getBySlug: object | null, rest: object = {}) => ({ institute: { getBySlug, ...rest } });
const departments = (count: number) =>
  Array.from({ length: count }, (_, at) => ({ name: { cn: `${at}系` }, description: { cn: `${at}系的介绍` } }));
/**
 * Same shape as the selection the introduction query makes for each way of graduating.
 */
const share = (ratio: number | null) => ({ all_degrees: { ratio } });

test('the introduction of a Chinese institute', async () => {
  // Two years are given to show which one counts: the 85% and the remaining 15% expected below
  // come from 2021, not from the 0.5 of 2019. The 0 for entrepreneurship must leave no line.
  const details = {
    info: { school_and_departments: departments(7), motto: '求真' },
    student: { num_undergrad: 27000, num_grad: 3000, num_foreign: 3000, women_percentage: 0.55 },
    campus: { green_space_size: 12345.6 },
    graduations: [
      { year: 2019, employment: share(0.5), entrepreneurship: share(0.1) },
      { year: 2021, employment: share(0.85), entrepreneurship: share(0) },
    ],
  };
  // The ranking of 0 is to be skipped, which leaves four: three show at once and the fourth, 130,
  // after unfolding.
  const ranking = { times: 0, qs: 401, cn_china15: 5, arwu: 151, usnews_global: 130 };
  const answers = {
    firstScreenDataQuerier: bySlug({ ranking }),
    otherScreenDataQuerier: bySlug(details),
  };
  // Starts on another page, so that the hold is in place before the introduction sends its
  // requests.
  const app = await openApp({ route: 'main_tab', answers });
  const answer = phone.hold('firstScreenDataQuerier');
  await app.open('institute_info_chinese', chinese);
  // Checked while the first answer is still held back: the second request doesn't wait for it, and
  // goes out once.
  expect(app.sent('otherScreenDataQuerier')).toEqual([{ slug: 'cn.demo', search_persons_slug: 'cn.demo' }]);
  // Follow button and tabs are usable before the overview arrives.
  expect(under(app, '关注')).toEqual(['院校简介', '师资力量', '毕业去向', '在校导航']);

  answer();
  await app.wait(100);
  const three = ['401', 'QS', '世界大学排名', '5', '前100', '中国高校排名', '151', 'ARWU', '世界大学学术排名'];
  expect(under(app, '综合排名', '国内院校的专业排名数据来源于《中国教科评论网》')).toEqual([...three, '展开全部']);
  await app.press('展开全部');
  expect(app.text()).toContain('130\nUS News\n世界大学排名\n收起全部');

  // Only the first of the five departments shows its description without being pressed.
  expect(under(app, '院系导航', '学生组成')).toEqual(['0系', '0系的介绍', '1系', '2系', '3系', '4系', '展开全部院系']);
  await app.press('展开全部院系');
  expect(under(app, '4系', '学生组成')).toEqual(['5系', '6系', '收起全部院系']);
  // A department from the unfolded part starts closed; one press opens it and the next closes it.
  await app.press('6系');
  expect(app.text()).toContain('6系的介绍');
  await app.press('6系');
  expect(app.text()).not.toContain('6系的介绍');

  // With 27000 and 3000 students there are 30000, so 3000 foreign ones make 10.00% and leave
  // 90.00%. The men's 45% is likewise what 0.55 women leave.
  expect(under(app, '学生组成', '校园设施')).toEqual([
    ...['27000', '本科生', '3000', '硕士&博士生'],
    ...['90.00%', '中国学生比率', '10.00%', '国际学生比率'],
    ...['45%', '男生比率', '55%', '女生比率'],
  ]);
  // One known facility brings the other two along with a 0; 12345.6 is shortened to 1.23万.
  expect(under(app, '校园设施')).toEqual([
    ...['1.23万市亩', '绿地面积', '0市亩', '运动场面积', '0册', '图书数量'],
    ...['校园氛围', '15%', '找工作', '85%', '直接就业率'],
    ...['历史文化', '校训', '求真'],
  ]);
  // Both answers and all the presses together still make a single page view.
  const views = app.hits.filter(hit => hit.t === 'pageview').map(hit => hit.el);
  expect(views.filter(view => view?.startsWith('institute'))).toEqual(['institute_in_cn.demo_briefintro']);
});

/**
 * The 3000 graduates are known on purpose: one number alone must not bring up the section on
 * students.
 */
const nothing = { num_undergrad: null, num_grad: 3000, women_percentage: null, out_of_state_percentage: 0 };
test.each([
  [
    'institute_info_chinese',
    chinese,
    {
      info: { school_and_departments: [], founding_year: '', history: null },
      student: { ...nothing, num_foreign: 30 },
      campus: { green_space_size: 0.3 },
      graduations: [{ year: 2021, employment: share(0), study_abroad: share(null) }],
    },
    ['院校简介', '历史文化'],
  ],
  [
    'institute_info_foreign',
    foreign,
    {
      info: { location: '', total_crime: 0, total_students: 3400, founding_year: 0, alumni_infos: [] },
      undergraduate: { housing: { percentage_living_out: 0 } },
      student: nothing,
    },
    ['院校简介'],
  ],
])('%s leaves out what is 0 or unknown', async (route, params, record, sections) => {
  // Both queries answer with zeros, nulls, empty texts or empty lists, so each section has to
  // decide for itself that it has nothing to tell.
  const answers = { firstScreenDataQuerier: bySlug({ ranking: { qs: 0 } }), otherScreenDataQuerier: bySlug(record) };
  const app = await openApp({ route, params, answers });
  // The title on culture and history remains for the Chinese institute, whose section is drawn
  // unconditionally. The foreign one checks its rows first, and 3400 students without a crime give
  // no crime row.
  expect(under(app, '在校导航')).toEqual(sections);
});

test('the introduction of a foreign institute, in English', async () => {
  // The null ranking leaves its label without a number, and 0.2 for those living out is shown
  // unconverted, while 0.3 from another state becomes 30%.
  const answers = {
    firstScreenDataQuerier: bySlug(
      { wikipedia: { localized_description: { cn: '一所大学', en: 'A university' } } },
      {
        institute_field_of_study_rankings: [
          { rankings: { global: 12, quorvan: null }, field_of_study: { name: { cn: '法学', en: 'Law' } } },
        ],
      },
    ),
    otherScreenDataQuerier: bySlug({
      info: { total_crime: 12, total_students: 3400, founding_year: 1861, alumni_infos: [{ name: 'Orrin Vasskell' }] },
      undergraduate: { housing: { percentage_living_out: 0.2 } },
      student: { out_of_state_percentage: 0.3, num_international_undergraduate: 40, num_international_graduate: 60 },
    }),
  };
  const app = await openApp({ route: 'institute_info_foreign', params: foreign, language: 'en', answers });
  // Titles and the description follow the language, but labels written into the components stay
  // Chinese.
  expect(under(app, 'School navigation')).toEqual([
    ...['Ranking', '专业排名', 'Law', '全球', '12', '美国'],
    ...['Description', 'A university'],
    ...['Students', '学生数量', '30%', '州外学生', '40', '本科生', '60', '研究生人数'],
    ...['Campus', '走读生比例', '0.2', '犯罪率（犯罪数量/学生数量）', '12/3400'],
    ...['Culture & History', '建校时间', '1861年', 'Alums', 'Orrin Vasskell'],
  ]);
});

test('each request of a page that fails can be sent again', async () => {
  const failure = new Error('No connection');
  // The overview is left working at first, so the refresh link on the introduction can only belong
  // to the second request.
  const answers = { otherScreenDataQuerier: failure, navigationQuery: failure, getGraduation: failure };
  const app = await openChinese('introduction', { answers });
  expect(under(app, '院校简介').join()).toContain('点击刷新');
  // Taking the failure back before the press lets the repeated request succeed.
  app.answer('otherScreenDataQuerier', undefined);
  await app.press('点击刷新');
  expect(app.text()).toContain('历史文化');

  // The tab on teachers asks under the same query name as the overview, which is why this failure
  // is set only after the introduction has loaded.
  app.answer('firstScreenDataQuerier', failure);
  for (const tab of ['师资力量', '毕业去向', '在校导航']) {
    await app.press(tab);
    await app.wait(1000);
    // The tab's name is part of the comparison so that a failing run tells which tab it was.
    expect([tab, app.text().includes('点击刷新')]).toEqual([tab, true]);
  }
});

test('who teaches at an institute, and its research', async () => {
  // Holds a 0 and an empty list among filled ones, and a lab with a link to press.
  const academics = {
    teacher: '三千人',
    ratio_double_professional_faculty: 0.456,
    num_thousand_talents_plan: 0,
    national_key_disciplines: ['数学', '物理'],
    national_key_cultivated_disciplines: [],
    provincial_key_disciplines: ['法学'],
    national_special_disciplines: ['英语'],
    postdoc_stations_disciplines: [{ name: '化学' }],
    national_key_labs: [{ name: '流域实验室', url: 'lab.example/x' }],
  };
  const china = { double_first_class: { disciplines: [{ name: '生物' }] } };
  const app = await openChinese('teachers', { answers: { firstScreenDataQuerier: bySlug({ academics, china }) } });
  // The number before a label is the length of its list, 2 for 数学 and 数学's neighbour 物理; 0.456 is
  // rounded to 0.46.
  expect(under(app, '师资介绍')).toEqual([
    ...['三千人', '师资背景', '双师素质专任教师比例', '0.46'],
    ...['重点学科', '1', '双一流建设学科', '生物', '2', '一级学科国家重点学科', '1', '国家重点(培育)学科'],
    ...['1', '国家级特色专业', '展开全部'],
    ...['特色培养', '1', '国家重点实验室', '流域实验室'],
  ]);
  await app.press('流域实验室');
  // The link is handed to the web view exactly as the record has it, without a scheme.
  expect(app.routes().at(-1)).toEqual({ routeName: 'webview', params: { uri: 'lab.example/x' } });
});

test.each([
  ['institute_info_chinese', 'career', 'from_institute_in', '暑期科研让'],
  ['institute_info_chinese', 'undergraduate_abroad', undefined, '立即咨询'],
  ['institute_info_foreign', 'career', 'from_institute_ex', '立即咨询'],
])('%s advises those who plan %s', async (route, orientation_aim, action, shown) => {
  const params = { ...(route.endsWith('foreign') ? foreign : chinese), selectedType: 'navigation' };
  const app = await openApp({ route, params, account: { orientation_aim } });
  await app.press('暑期科研');
  expect(app.hits.find(hit => hit.el === 'intend_暑期科研')?.ea).toBe(action);
  const form = { routeName: 'foreign_service_reservation_form', params: { headerType: '暑期科研' } };
  // Only a career plan at a Chinese institute leads straight to the form; the other two cases get
  // a prompt first and go on below.
  if (shown !== '立即咨询') return expect(app.routes().at(-1)).toEqual(form);
  // The prompt waits below the adviser's page; the back key closes it alone.
  const pages = app.routes().length;
  // Number of pages and presence of the prompt, taken together to tell closing the prompt from
  // leaving the page.
  const state = () => [app.routes().length, app.text().includes('我再想想')];
  await app.press(shown);
  expect(state()).toEqual([pages + 1, false]);
  await app.back();
  expect(state()).toEqual([pages, true]);
  await app.back();
  expect(state()).toEqual([pages, false]);
});

test('an institute that was followed on its page is left on this one, and both know', async () => {
  // This institute counts as followed from the start, so the press further down undoes it.
  const app = await openApp({ route: 'institute', params: { slug: 'us.larkmoor' } });
  await app.press('院校简介');
  expect(app.routes().at(-1)?.params).toMatchObject({ selectedType: 'introduction', title: '拉克穆尔大学' });
  await app.press('已关注');
  expect(app.sent('/api/unfollow/')).toHaveLength(1);
  expect(lines(app)).toContain('关注');
  await app.back();
  expect(lines(app)).toContain('关注');
  // Whole lines are compared, because 已关注 contains 关注 and a search in the text would confuse the
  // two.
  expect(lines(app)).not.toContain('已关注');
});

/**
 * The record is spread after the year, so it could bring its own.
 */
const graduation = (record: object, institute: object = {}) => ({
  getGraduation: { institute: { item: { ...institute, graduations: [{ year: 2019, ...record }] } } },
});
const of = (undergraduate: number, rest: object = {}) => ({ undergraduate: { ratio: undergraduate }, ...rest });

test('where the graduates of an institute went', async () => {
  // Companies and districts are given for all degrees only, so their titles must come without 本科.
  // The first district has no name and may not take a place; the salary of 0 may not show.
  const answers = graduation(
    {
      settled: { master: { ratio: 0.9 }, postgraduate: { ratio: 0.95 } },
      employment: of(0.62, {
        all_degrees: {
          to: {
            companies: [{ custom: '云渚数据', number: 1 }],
            districts: [{ ratio: 0.4 }, { custom: '上海', ratio: 0.125 }],
          },
        },
      }),
      domestic_postgraduate: of(0.21),
      study_abroad: of(0.15, {
        all_degrees: { to: { countries: [{ key: 'us', custom: '美国' }], institutes: [{ slug: 'us.x', ratio: 0.1 }] } },
      }),
    },
    { china: { degree: '专科' }, career: { five_year_salary: 0 } },
  );
  const app = await openChinese('graduate', { answers });
  // The ring's remainder is 100 - 62 - 21 - 15 = 2. The country has no ratio and stands without a
  // share, and the institute without a name goes by its slug.
  expect(under(app, '在校导航')).toEqual([
    ...['总体就业率', '（指直接就业、国内读研、出国（境）留学等未失业毕业生占总毕业生比例）'],
    ...['0%', '50%', '100%', '90%', '硕士生'],
    ...['本科总体就业情况', '直接就业：62%', '国内读研：21%', '出国(境)留学：15%', '其他：2%'],
    ...['就业与薪资', '本科毕业直接工作比例*', '62.00%', '*指毕业后直接就业的毕业生占比(包含创业)'],
    ...['就业单位排行', '云渚数据', '1人', '0人', '1人'],
    ...['就业地区排行', '1', '上海', '占比:  12.50%'],
    ...['本科生国内读研', '（包含考研和保研）', '本科读研率', '21.00%'],
    ...['出国（境）深造率', '（包含留学于我国港澳台地区的毕业生）', '0%', '5%', '10%', '15%', '15%', '本科毕业留学'],
    ...['留学国家和地区排行', '1', '美国', '留学高校排行', '1', 'us.x', '10.00%', '占比'],
    '*本页面数据来自该校官方2019年高等职业教育质量年度报告',
  ]);
  await app.press('美国');
  expect(app.routes().at(-1)).toEqual({ routeName: 'institute_list', params: { countryKey: 'us_all' } });
});

test('the page of graduates counts as seen by those who come back to it', async () => {
  // Three times 0.335 is more than a whole, which would push the remainder below 0.
  const half = of(0.335);
  const record = { employment: half, domestic_postgraduate: half, study_abroad: half };
  const app = await openApp({ route: 'main_tab', answers: graduation(record) });
  // Keeps the record back so that the link opens the page before there is anything to show.
  const answer = phone.hold('getGraduation');
  await app.openLink('x-com-quorvane-adr://client/institute_in_biye/cn.demo');
  answer();
  await app.wait(100);
  expect(lines(app)).toContain('其他：0%');
  const views = () => app.hits.filter(hit => hit.el === 'institute_in_cn.demo_graduates').length;
  // Loading the page for the first time counts no view; coming back from the settings counts one.
  expect(views()).toBe(0);
  await app.open('settings');
  await app.back();
  expect(views()).toBe(1);
});

// A record with a year but no figures names the institute in its message; an empty list and a
// missing institute share the general one.
test.each([
  [
    'no figures',
    graduation({}, { wikipedia: { localized_name: { cn: '示例大学' } } }),
    '暂无示例大学就业信息，我们会尽快完善',
  ],
  ['no record', { getGraduation: { institute: { item: { graduations: [] } } } }, '暂没有毕业信息，我们正在努力收集中…'],
  ['no institute', { getGraduation: { institute: { item: null } } }, '暂没有毕业信息，我们正在努力收集中…'],
])('of graduates the service has %s', async (_, answers, text) => {
  const app = await openChinese('graduate', { answers });
  expect(under(app, '在校导航')).toEqual([text]);
});
