/*
 * Exercises the ranking screens from the outside: each test opens the app with prepared answers,
 * presses texts by their label, and compares the requests, visible lines, routes and page views
 * that result. The helpers at the top read what the app has shown or sent so far, and the builders
 * below them make the answers. The steps inside a test depend on one another, because each goes on
 * from the screen, choices and stored answers that the steps before it left behind.
 */
import { type App, openApp } from '../../../test/openApp';

/**
 * The same key ranks majors when it comes alone and institutes when the kind says so, which is why
 * tests below expect it with and without an `institute` prefix.
 */
const lectures = 'opportunity_lecture_forum_research_count';
const lines = (app: App) => app.text().split('\n');
const last = (app: App) => app.sent('searchRankings').at(-1);
const top = (app: App) => app.routes().at(-1);
/**
 * Keeps just the labels of page views that begin with `rank`; the empty array makes `flatMap` drop
 * other hits, and the default covers hits without a label.
 */
const views = (app: App) => app.hits.flatMap(({ t, el = '' }) => (t === 'pageview' && el.startsWith('rank') ? el : []));

/**
 * The Chinese name is what the tests look for on the screen, while the English one is simply the
 * key. `description` and `intro` come back as the two texts of the ranking's statement, and
 * `filter` takes the categories to which it belongs.
 */
const offer = (key: string, kind: string, cn: string, ...filter: string[]) => ({
  key,
  kind,
  filter,
  name: { cn, en: key },
  description: `关于${cn}`,
  intro: '来源',
  institutes: [{ name: '甲校' }, { name: '乙校' }],
});
const offered = (...stat_rankings: object[]) => ({ stat_ranking: { config_stat_rankings: { stat_rankings } } });
/**
 * Two rankings of institutes in different categories and one of companies, so that a test can see
 * both a switch between categories and a ranking left out.
 */
const pupils = offered(
  offer('five_year_salary', 'institute', '薪水榜', 'ncee'),
  offer('num_undergrad', 'institute', '规模榜', 'curriculum'),
  offer('position_intern_count', 'company', '实习榜', 'industry'),
);
const account = { orientation_aim: 'college_entrance_examination' };
/**
 * Slugs, names and ranks count up from `from`: `institutes(21, 20)` gives 第21校 to 第40校. Every row
 * carries both values, so the same answer serves the salary and the size ranking.
 */
const institutes = (from: number, count: number) => ({
  institute: {
    search2: {
      items: Array.from({ length: count }, (_, index) => ({
        slug: `cn.${from + index}`,
        name: `第${from + index}校`,
        stat_ranking: from + index,
        career: { five_year_salary: 12.7 },
        student: { num_undergrad: 900 },
      })),
    },
  },
});

test('a ranking: its rows, the next page, another ranking, a row, and back', async () => {
  const app = await openApp({
    route: 'ranking_list',
    params: { kind: 'institute', rankingKey: 'five_year_salary' },
    account,
    answers: {
      configStatRankings: pupils,
      // Answers according to the offset asked for: 0 gives the rows from 1 to 20, and 20 gives
      // those from 21 to 40.
      searchRankings: ({ offset }: { offset?: unknown }) => institutes(Number(offset) + 1, 20),
    },
  });
  const page = { offset: 0, size: 20, country: 'cn', q: null };
  expect(app.sent('searchRankings')).toEqual([{ ...page, sort_by: 'five_year_salary' }]);
  // The title, the chosen ranking and the two column heads come before the first row. The salary
  // of 12.7 is shown without its decimals, as 12¥.
  expect(lines(app).slice(0, 7)).toEqual(['榜单', '薪水榜', '学校', '薪水', '1', '第1校', '12¥']);
  await app.scrollToEnd();
  expect(last(app)).toEqual({ ...page, offset: 20, sort_by: 'five_year_salary' });
  // This row exists only in the second page, so seeing it proves that the new rows have arrived.
  expect(app.text()).toContain('第40校');

  await app.press('薪水榜', 0);
  // The picker offers rankings of the same kind: the one of companies is in the answer but must
  // not appear here.
  expect(app.text()).not.toContain('实习榜');
  await app.press('课程学习');
  await app.press('规模榜');
  await app.wait(1000);
  // Another ranking starts from its first page again, although the one before had been read up to
  // offset 20.
  expect(last(app)).toEqual({ ...page, sort_by: 'num_undergrad' });
  expect(app.text()).toContain('900人');
  await app.press('第2校');
  expect(top(app)).toEqual({ routeName: 'institute_in_jianjie', params: { slug: 'cn.2' } });
  // Counted before going back, so that the check below shows the list returning from what it
  // holds, without another request.
  const asked = app.sent('searchRankings').length;
  await app.back();
  expect(app.text()).toContain('900人');
  expect(app.sent('searchRankings')).toHaveLength(asked);

  await app.press('更多');
  await app.press('分享');
  // The shared title and address follow the ranking chosen last, not the one with which the screen
  // was opened.
  expect(app.calls('shareboard')[0]?.slice(0, 3)).toEqual([
    expect.stringMatching(/^规模榜-/),
    undefined,
    expect.stringMatching(/\/school-cn\/list\/num_undergrad\?kind=institute$/),
  ]);
  await app.wait(1000);
  await app.press('更多');
  await app.press('说明');
  expect(lines(app)).toEqual(['榜单说明', '榜单描述', '关于规模榜', '榜单数据来源及算法说明', '来源']);
  // The names of the page views stay with the ranking that opened the screen, even for the
  // statement, which by then explains 规模榜.
  expect(views(app)).toEqual(['rank_five_year_salary', 'rank_five_year_salary', 'rank_five_year_salary_info']);
});

test('rankings by category and kind, for the plans of the user', async () => {
  const app = await openApp({
    route: 'rankings',
    account: { orientation_aim: 'career' },
    answers: {
      configStatRankings: offered(
        offer('unknown_to_the_app', 'institute', '新榜', 'industry'),
        offer(lectures, 'institute', '讲座榜', 'research'),
        offer('position_intern_count', 'company', '实习榜', 'industry'),
        offer('five_year_salary', 'institute', '薪水榜', 'ncee'),
      ),
    },
  });
  // For a user with career plans these four categories are named as excluded in the request for
  // the cards.
  const others = ['ncee', 'undergraduate_abroad', 'domestic_graduate', 'graduate_abroad'];
  const cards = { data_size: 3, size: 9, offset: 0, data_offset: null, exclude_filter: others };
  const sent = () => app.sent('configStatRankings');
  // Two requests go out on opening: one with a `data_size` of 0 and without exclusions, then the
  // one for the cards.
  expect(sent()).toEqual([
    { filter: 'all', kind: 'all', data_size: 0, data_offset: null, offset: null, size: null },
    { ...cards, filter: 'all', kind: 'all' },
  ]);
  // The service may offer a ranking whose key the app doesn't know; it is left out instead of
  // shown without a meaning.
  expect(app.text()).not.toContain('新榜');

  await app.press('评价对象');
  await app.press('企业');
  await app.wait(1000);
  // Choosing a kind leaves the category as it was; further down the category changes and the kind
  // stays `company`.
  expect(sent().at(-1)).toEqual({ ...cards, filter: 'all', kind: 'company' });
  await app.press('榜单类别');
  // Categories come from the rankings on offer: `research` and `industry` are listed, while `ncee`
  // is offered too but excluded for these plans.
  expect(lines(app).slice(3, 6)).toEqual(['全部类型', '学术科研', '求职就业']);
  await app.press('求职就业');
  await app.wait(1000);
  expect(sent().at(-1)).toEqual({ ...cards, filter: 'industry', kind: 'company' });
  // The reported labels differ from the button texts: 企业 is reported as 公司, and 求职就业 as 产业.
  expect(app.hits.filter(hit => hit.ec === 'button').map(hit => hit.el)).toEqual([
    'rank_filter_entity_公司',
    'rank_filter_scene_产业',
  ]);
  await app.press('讲座榜');
  // The ranking's kind goes into the key as a prefix, which tells this ranking from the one of
  // majors with the same key.
  expect(top(app)?.params).toEqual({ kind: 'institute', rankingKey: `institute_${lectures}` });
});

test('without the list of rankings there is a way to ask again; what was there stays when its renewal fails', async () => {
  const nothing = { data: { stat_ranking: null }, errors: [{ message: 'down' }] };
  const app = await openApp({ route: 'rankings', account, answers: { configStatRankings: { stat_ranking: null } } });
  // Replaces the prepared answer for later requests, so the press on the refresh button is what
  // brings the list.
  app.answer('configStatRankings', pupils);
  await app.press('点击刷新');
  expect(app.text()).toContain('薪水榜');
  await app.back();

  // From here the service fails. Logging out and waiting give the app occasion to ask again, and
  // the categories must still come from the earlier answer.
  app.answer('configStatRankings', nothing);
  await app.open('settings');
  await app.press('退出登录');
  await app.wait(10_000);
  await app.open('rankings');
  await app.press('榜单类别');
  expect(lines(app).slice(3, 6)).toEqual(['全部类型', '高考报考', '课程学习']);
});

test('the lectures of institutes are ranked by year, wherever the user comes from', async () => {
  const app = await openApp({ route: 'main_tab', account, answers: { searchRankings: institutes(1, 1) } });
  app.answer('searchRankingYears', { new_stat_ranking: { get_stat_ranking_years: [2025, 2024] } });
  await app.openLink(`x-com-quorvane-adr://client/ranking_list/institute/${lectures}`);
  const page = { offset: 0, size: 20, country: 'cn', q: null };
  const by = (year: string) => ({ ...page, sort_by: `institute:${lectures}${year}` });
  // The first request goes out before the years are known; once they are there, the first of them,
  // 2025, is added to the key and the list is asked for again.
  expect(app.sent('searchRankings')).toEqual([by(''), by(':2025')]);
  await app.press('2025');
  await app.press('2024');
  expect(last(app)).toEqual(by(':2024'));
  await app.press('第1校');
  // A row of this ranking opens the institute at a certain tab, unlike the rows of the size
  // ranking, which pass the slug alone.
  expect(top(app)?.params).toEqual({ slug: 'cn.1', defaultTab: 'growth_resourcese' });
  await app.back();

  await app.press('搜索你感兴趣的院校');
  await app.type('搜索你感兴趣的院校', ' 江澜 ');
  await app.wait(1000);
  // The spaces around the typed name are cut off, and the search uses 2025 although the list had
  // been switched to 2024.
  expect(last(app)).toEqual({ ...by(':2025'), q: '江澜' });
  await app.blur('搜索你感兴趣的院校');
  await app.press('第1校');
  await app.back();
  expect(views(app)).toEqual([`rank_${lectures}`, `rank_${lectures}`, `rank_institute_${lectures}`]);
  // The quotes belong to the expected text: they show that the name was stored without its spaces.
  expect(app.stored('Ranking')).toContain('"江澜"');
});

test.each<[Record<string, string>, object, string[]]>([
  [{ rankingKey: lectures }, { sort_by: lectures }, ['专业', '数目']],
  [{ rankingKey: 'position_intern_count' }, { institute_kind: 'company', q: null }, ['企业', '数目']],
  [{ rankingKey: 'institute_num_enrolled' }, { exclude_country: ['cn'], q: null }, ['学校', '入学人数']],
  [{ rankingKey: 'brand_new', kind: 'company' }, { institute_kind: 'company', q: null }, []],
])('the ranking %j asks for %j', async (params, variables, header) => {
  // The list of rankings fails here on purpose: a ranking must be able to ask for its rows from
  // the route's parameters alone.
  const app = await openApp({ route: 'ranking_list', params, account, answers: { configStatRankings: new Error() } });
  // `rankingKey` comes first in each row of parameters, so it is the value taken for `sort_by`.
  // The variables are spread last and add what differs by ranking, such as `exclude_country`.
  expect(last(app)).toEqual({ sort_by: Object.values(params)[0], offset: 0, size: 20, ...variables });
  // The title is skipped. For `brand_new` the header is empty, so that row of the table checks the
  // request alone.
  expect(lines(app).slice(1, 1 + header.length)).toEqual(header);
});
