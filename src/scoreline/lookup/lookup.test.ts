/*
 * Drives the look-up through the running app: each test opens it with parameters, stored values
 * and prepared answers, presses and types what is on the screen, then checks the requests sent and
 * the text shown. The order of steps matters, as `answer` replaces the reply for the requests
 * after it. Waits are part of the scenario where replies are late. `toEqual` pins down a whole
 * request, `toMatchObject` only the named keys.
 */
import { type App, type AppOptions, openApp } from '../../../test/openApp';

/**
 * A stored candidate, so that the look-up opens without the form. The other two entries have the
 * shape in which `SlidingGuide` marks a table as seen: its name under its name.
 */
const known = (originPlace: string, kind = '理科') => ({
  storage: {
    scoreline_basic_info: JSON.stringify({ kind, originPlace }),
    scoreline_school: 'scoreline_school',
    scoreline_major: 'scoreline_major',
  },
});
/**
 * The clock stands in June 2025, so the last year, which `withYear` fills in, is 2024.
 */
const open = (params: object, options: AppOptions) =>
  openApp({ route: 'scoreline_index', now: '2025-06-25T08:00:00Z', params: { ...params }, ...options });
const last = (app: App, name: string) => app.sent(name).at(-1);

/**
 * An empty array drops a hit from the result, a string is kept.
 */
const views = (app: App) =>
  app.hits.flatMap(({ t, el = '' }) => (t === 'pageview' && el.startsWith('fenshuxian') ? el : []));

/**
 * `line` is spread last and may replace the school: 20 lines run from S0 to S19 unless it names
 * one. As 20 is also the size asked for, such a page is full and another may follow.
 */
const page = (count: number, field: string, line: object = {}) => ({
  gaokaov3: { [field]: { items: Array.from({ length: count }, (_, index) => ({ school: `S${index}`, ...line })) } },
});
/**
 * The delay runs from the call of the function, not from when the answer was set up.
 */
const late = (answer: unknown, after: number) => () => new Promise(resolve => setTimeout(() => resolve(answer), after));

test('a first visit from a major: the form, then the scores of the major until another one is chosen', async () => {
  const app = await open({ tab: 'major', major: '数学' }, {});
  // Nothing is chosen yet, so the form stays.
  await app.press('完成');
  expect(app.text()).toContain('选择你的生源地');
  await app.press('理科');
  await app.press('选择你的生源地');
  // The first 完成 closes the picker, the next one confirms the form. Without a further choice in
  // the picker the province is 北京.
  await app.press('完成', 0);
  await app.press('完成');
  expect(app.stored('scoreline_basic_info')).toBe('{"kind":"理科","originPlace":"北京"}');
  expect(app.screens()).toEqual(['main_tab', 'scoreline_tab']);
  expect(app.text()).toContain('理科、北京');

  await app.wait(250);
  const start = { year: 2024, province: '北京', kind: '理科', province_school: '', offset: 0, size: 20 };
  const external_sortby = [{ field: 'low_score', desc: true }];
  // Just one request, with the title from the parameters as `major`. Filters that nobody touched
  // aren't named.
  expect(app.sent('getMajorScores')).toEqual([{ ...start, major: '数学', external_sortby }]);
  expect(views(app)).toEqual(['fenshuxian_home', 'fenshuxian_fos']);

  await app.press('专业');
  await app.press('工学');
  await app.press('计算机类');
  await app.press('软件工程');
  // A major from the catalogue is searched by its slugs, and null takes the place of the title
  // given on opening.
  expect(last(app, 'getMajorScores')).toMatchObject({ ...start, major: null, fos_list: ['software_engineering'] });
  await app.wait(1000);
  await app.press('软件工程', 0);
  await app.press('全部');
  // 全部 has no slugs, so `fos_list` is null again. The other nulls come from `unchosen`, which is
  // merged in with a confirmed choice.
  expect(last(app, 'getMajorScores')).toEqual({
    ...start,
    external_sortby,
    ...{ major: null, fos_list: null, slug: null, school: null },
    ...{ bkcc: null, batch: null, low_score: null, high_score: null },
  });

  await app.back();
  // A new visit takes the candidate from storage and starts on the batches, without the filters of
  // the last one.
  await app.open('scoreline_index');
  await app.wait(250);
  // No year, since batches are compared over the years.
  const everyBatch = { province: '北京', kind: '理科', offset: 0, size: 20 };
  expect(app.sent('getBatchScores')).toEqual([everyBatch]);
  await app.press('批次', 0);
  // Confirming without a change still searches again, now with the unchosen filters named.
  await app.press('完成');
  expect(app.sent('getBatchScores')).toEqual([everyBatch, { ...everyBatch, bkcc: null, batch: null }]);
});

test('one school, a range of scores, the other direction, the whole country', async () => {
  const line = {
    year: 2024,
    bkcc: '本科',
    batch: '一批',
    low_score: 550.5,
    province_score: 500,
    luqu_num: 0,
    low_wc: -1,
  };
  const app = await open(
    { tab: 'school', slug: 'cn.jianglan' },
    { ...known('河南'), answers: { getSchoolScores: page(1, 'get_school_scores', line) } },
  );
  const start = { slug: 'cn.jianglan', province_school: null, province: '河南', kind: '理科', offset: 0, size: 20 };
  const falling = [{ field: 'low_score', desc: true }];
  expect(app.sent('getSchoolScores')).toEqual([{ ...start, external_sortby: falling }]);
  // 550.5 is shown rounded as 551, but its distance to the province's 500 as 50.5. A count of 0
  // and a rank of -1 both become a dash.
  expect(app.text()).toContain('S0\n2024\n本科一批\n551\n50.5\n-\n-');
  expect(app.text()).toContain('全国高考学校录取分数线趋势\n本科一批省控线\n本科一批最低分');

  await app.press('筛选');
  await app.type('最低分', '600');
  await app.type('最高分', '500');
  await app.press('完成');
  // 600 to 500 is refused and the form stays open; the chip pressed next replaces both bounds.
  expect(app.toasts).toEqual(['请输入正确的分数段']);
  await app.press('550-650');
  await app.press('2023');
  await app.wait(1000);
  await app.press('完成');
  const range = { ...start, year: 2023, bkcc: null, batch: null, low_score: 550, high_score: 650 };
  // Without the request from opening, one is left: changing the draft asks for nothing, only 完成
  // does.
  expect(app.sent('getSchoolScores').slice(1)).toEqual([{ ...range, external_sortby: falling }]);

  await app.press('筛选');
  // The first 全部 belongs to the batches, the second to the years.
  await app.press('全部', 1);
  await app.wait(1000);
  await app.press('完成');
  // The year is null and not 2024, as the default in `withYear` replaces only `undefined`.
  expect(last(app, 'getSchoolScores')).toEqual({ ...range, year: null, external_sortby: falling });

  // Pressing the column that already sorts turns the direction round and keeps the filters.
  await app.press('最低分');
  const rising = [{ field: 'low_score', desc: false }];
  expect(last(app, 'getSchoolScores')).toEqual({ ...range, year: null, external_sortby: rising });
  await app.press('省份／院校');
  await app.press('全国');
  // The whole country is an empty `province_school` without a slug. The chosen range and the null
  // year stay.
  const everywhere = { ...range, year: null, slug: null, province_school: '', external_sortby: rising };
  expect(last(app, 'getSchoolScores')).toEqual(everywhere);
  // The chart goes away together with the single school.
  expect(app.text()).not.toContain('趋势');
});

test('another province ends every filter, once it is confirmed; only its own batches are offered', async () => {
  const match = (batch: string) => ({ gaokaov3: { get_batch_match: { items: [{ year: 2024, bkcc: '', batch }] } } });
  // Only 河南 gets batches at first; the request for 四川 fails.
  const getBatchMatch = ({ province }: { province: string }) =>
    province === '河南' ? match('甲') : new Error('No connection');
  const app = await open({}, { ...known('河南'), answers: { getBatchMatch } });
  await app.press('学校分数线');
  await app.press('省份／院校');
  await app.press('浙江');
  const choose = async (province: string) => {
    await app.press('理科、河南');
    await app.press('河南');
    await app.press(province);
    // Closes the picker alone; the form is still to be confirmed.
    await app.press('完成', 0);
  };
  await choose('四川');
  await app.back();
  // Going back without confirming leaves candidate and filters as they were.
  expect(app.text()).toContain('理科、河南\n浙江');
  expect(last(app, 'getSchoolScores')).toMatchObject({ province: '河南', province_school: '浙江' });

  await app.wait(1000);
  await choose('四川');
  await app.press('文科');
  await app.press('完成');
  expect(app.stored('scoreline_basic_info')).toBe('{"kind":"文科","originPlace":"四川"}');
  // The title of the filter is back in place of 浙江: the new province has reset it.
  expect(app.text()).toContain('文科、四川\n省份／院校');
  expect(last(app, 'getSchoolScores')).toMatchObject({ province: '四川', kind: '文科', province_school: '' });
  // The 四川 that was picked but not confirmed has caused no request.
  expect(app.sent('getBatchMatch')).toEqual([{ province: '河南' }, { province: '四川' }]);
  app.answer('getBatchMatch', match('乙'));
  await app.press('筛选');
  // After the failure, opening the filters brings the batch of 四川, and 甲 from 河南 isn't among the
  // options.
  expect(app.text()).toContain('批次\n全部\n乙\n年份');
});

test('one school is shown over all years, a province in the last one', async () => {
  const app = await open(
    { tab: 'school' },
    { ...known('河南'), answers: { getSchoolScores: page(1, 'get_school_scores') } },
  );
  expect(last(app, 'getSchoolScores')).toMatchObject({ year: 2024 });
  await app.press('省份／院校');
  await app.press('按院校查询');
  await app.type('搜索你感兴趣的学校', '江澜');
  await app.wait(1000);
  await app.press('江澜大学');
  expect(last(app, 'getSchoolScores')).toMatchObject({ slug: 'cn.jianglan' });
  // Checked apart, because `toMatchObject` would let an additional year pass.
  expect(last(app, 'getSchoolScores')).not.toHaveProperty('year');
  await app.wait(1000);
  await app.press('江澜大学', 0);
  await app.press('按省份查询');
  await app.press('浙江');
  // The user never chose a year, so it is worked out anew for the province instead of being kept
  // from the school.
  expect(last(app, 'getSchoolScores')).toMatchObject({ slug: null, year: 2024 });
});

test('a refresh repeats the request that has failed or is late, and its answer counts even then', async () => {
  const app = await open(
    { tab: 'major' },
    { ...known('河南'), answers: { getMajorScores: page(20, 'get_major_scores') } },
  );
  const offsets = () => app.sent('getMajorScores').map(({ offset }) => offset);
  await app.wait(250);
  app.answer('getMajorScores', new Error('No connection'));
  await app.scrollToEnd();
  expect(app.text()).toContain('网络状态不佳');
  // An empty page that takes 6 seconds, longer than the request is waited for.
  app.answer('getMajorScores', late(page(0, 'get_major_scores'), 6000));
  await app.press('刷新');
  await app.wait(4900);
  // After 4.9 seconds the list still stands, after 5.1 the error shows, and after 6.1 the late
  // answer has brought the list back.
  expect(app.text()).toContain('S19');
  await app.wait(200);
  expect(app.text()).toContain('网络状态不佳');
  await app.wait(1000);
  expect(app.text()).toContain('S19');
  await app.scrollToEnd();
  // The late page was empty and ended the list, so scrolling on asks for nothing more.
  expect(offsets()).toEqual([0, 20, 20]);

  app.answer('getMajorScores', new Error('No connection'));
  await app.press('平均分');
  app.answer('getMajorScores', page(1, 'get_major_scores', { major: 'M' }));
  await app.wait(1000);
  await app.press('刷新');
  // Only S0 is left: a new order starts at offset 0 and the 20 earlier lines are gone.
  expect(app.text()).toMatch(/S0\nM\n[^S]*$/);
  expect(offsets()).toEqual([0, 20, 20, 0, 0]);
  expect(last(app, 'getMajorScores')).toMatchObject({ external_sortby: [{ field: 'average_score', desc: true }] });
});

test('schools start again after a page that was late, and an answer to an older search is dropped', async () => {
  const app = await open(
    { tab: 'school' },
    { ...known('河南'), answers: { getSchoolScores: page(20, 'get_school_scores') } },
  );
  // This page takes 6 seconds too, but here the error remains after it has come.
  app.answer('getSchoolScores', late(page(20, 'get_school_scores', { school: 'old' }), 6000));
  await app.scrollToEnd();
  await app.wait(7000);
  expect(app.text()).toContain('网络状态不佳');
  // Starts again at offset 0 and is still under way when 浙江 opens a newer search.
  await app.press('刷新');
  app.answer('getSchoolScores', page(1, 'get_school_scores', { school: 'new' }));
  await app.press('省份／院校');
  await app.press('浙江');
  // Long enough for the older answer to arrive as well; it must not replace the newer one.
  await app.wait(7000);
  expect(app.sent('getSchoolScores').map(({ offset }) => offset)).toEqual([0, 20, 0, 0]);
  expect(app.text()).not.toContain('old');
});

test('who had the same rank: nothing is asked before it is there, and a rank is whole', async () => {
  const app = await open({ tab: 'tftw' }, known('河南'));
  expect(app.text()).toContain('并输入成绩');
  await app.press('分数／位次');
  await app.press('位次');
  // 2000.5 isn't whole and 0 isn't above 0, so 完成 does nothing for either. Only 2000 is sent.
  for (const value of ['2000.5', '0', '2000']) {
    await app.type('请输入高考位次', value);
    await app.press('完成');
    await app.wait(1000);
  }
  const asked = { wc: 2000, score: null, year: 2024, province: '河南', kind: '理科', offset: 0, size: 20 };
  expect(app.sent('getUserScores')).toEqual([asked]);
  await app.press('筛选');
  // A year follows the heading directly: there is no 全部 here.
  expect(app.text()).toMatch(/年份\n2\d{3}\n/);
});
