/*
 * Checks how career records become figures and lists, and how the catalogue and the career's page
 * behave in the running app. The first test builds Career objects directly; the others open a
 * route with prepared answers, press texts and compare the lines on screen, the page views or the
 * requests sent.
 */
import { type App, openApp } from '../../../test/openApp';
import { Career } from './Career';

const lines = (app: App) => app.text().split('\n');
/**
 * Keeps the order in which the views were reported and drops hits of other kinds, so a test can
 * compare the whole sequence.
 */
const views = (app: App) =>
  app.hits.flatMap(({ t, el }) => (t === 'pageview' && /^(career|qa_tag)/.test(el ?? '') ? el : []));
/**
 * Leaves off the last two lines of the text, so that the career page's tests compare its content
 * alone.
 */
const page = (app: App) => lines(app).slice(0, -2);

const nurse = { key: 'nurse', name: { cn: '护士', en: 'Nurse' }, category1: 'c1', category2: 'c2' };
/**
 * A null record stays null instead of being filled from nurse, which is how a deleted career is
 * answered. Params come last, so a test can also take the key away.
 */
const open = (record: object | null, params: object = {}) =>
  openApp({
    route: 'career_home',
    params: { careerKey: 'nurse', ...params },
    answers: { getCareer: { career: { get: record && { ...nurse, ...record } } } },
  });

test('odd figures of a career', () => {
  const career = (career_path: object, info: object = {}) => new Career({ career_path, info });
  // One year is null from the start: a single gap keeps its place in the chart, with an undefined
  // value.
  const years = { year_0_2: 1, year_2_4: 2, year_4_6: null, year_6_8: 4, year_8_10: 5 };
  const salaries = (change: object = {}) =>
    career({ annual_salary_after_graduation: { ...years, ...change } }).annualSalaryAfterGraduation;
  expect(salaries()).toHaveLength(5);
  expect(salaries()[2]).toEqual({ label: '4-6年', value: undefined });
  // One zero empties the whole chart, unlike a null; so do nulls in all five years.
  expect(salaries({ year_8_10: 0 })).toEqual([]);
  expect(salaries({ year_0_2: null, year_2_4: null, year_6_8: null, year_8_10: null })).toEqual([]);

  // The last stage has no name yet, and that alone leaves the cycle empty.
  const stages = { year_0_2: 'a', year_0_2_name: 'A', year_2_6: 'b', year_2_6_name: 'B', year_6_10: 'c' };
  expect(career({ career_cycle: stages }).careerCycle).toEqual([]);
  expect(career({ career_cycle: { ...stages, year_6_10_name: 'C' } }).careerCycle).toHaveLength(3);

  // Descriptions are the positions in the input. 51 and 60 count as core, while 50, 10 and null
  // are supplement; the last two, with 90 each, are expected in neither group.
  const task = [50, 51, null, 60, 10, 90, 90].map((importance, index) => ({ description: String(index), importance }));
  const { core, supplement } = career({}, { task }).tasks;
  expect([core, supplement].map(group => group.map(one => one.description))).toEqual([
    ['1', '3'],
    ['0', '2', '4'],
  ]);

  // Key b is in both lists but comes out once, with the main majors first.
  const majors = {
    main_field_of_studies: [{ key: 'a' }, { key: 'b' }],
    field_of_studies: [{ key: 'b' }, { key: 'c' }],
  };
  expect(new Career(majors).majors.map(({ key }) => key)).toEqual(['a', 'b', 'c']);
});

// The first step of the way is the Chinese name even in English; later steps use the name on
// display. Coming back to the first tab reports the part that was open there, so the dug view
// occurs twice.
test('down the catalogue to a career, whose page views name the way', async () => {
  const app = await openApp({ route: 'career_categories', language: 'en' });
  for (const name of ['Engineering', 'Computing', 'Data engineer']) await app.press(name);
  expect(page(app)).toContain('Engineering/Computing');
  await app.press('Dig-Up');
  await app.press('Q & A');
  expect(app.sent('searchThread').at(-1)).toMatchObject({ tags: '数据工程师' });
  await app.press('Reviews');
  const way = 'career_工学类_Computing';
  const dug = `${way}_Data engineer_gointo`;
  expect(views(app)).toEqual([
    ...['career_home', 'career_工学类', way, `${way}_Data engineer_about`, dug],
    ...['qa_tag_data_engineer', dug],
  ]);
});

test('a category without careers says so, and a failed one can be asked again', async () => {
  const answers = { searchCareers: new Error('No connection') };
  const params = { pageType: 'Careers', categoryKey: 'none', title: '空' };
  const app = await openApp({ route: 'career_categories', params, answers });
  expect(app.text()).not.toContain('正在建设中');
  app.answer('searchCareers', undefined);
  await app.press(lines(app).find(line => line.includes('点击刷新'))!);
  expect(lines(app)).toEqual(['空', '该职位还没数据，正在建设中...']);
});

// The name shows twice, in the bar and in the sheet's header. An unknown part falls back to the
// first one, as its page view tells.
test.each([
  [null, {}, ['该内容已被删除']],
  [{}, { careerKey: undefined }, ['该内容已被删除']],
  [{}, { defaultDbTab: 'salary' }, ['护士', '护士', '初识', '深究']],
])('the page of %j with %j', async (record, params, expected) => {
  const app = await open(record, params);
  expect(page(app)).toEqual(expected);
  expect(views(app)).toEqual(record && !('careerKey' in params) ? ['career_c1_c2_护士_about'] : []);
});

// The three certificates fold to two and a button, and an importance of 20 puts the only task
// under supplement.
test('a career in depth', async () => {
  const info = {
    task: [{ description: '测体温', importance: 20 }],
    relevant_certificates: ['一', '二', '三'].map(name => ({ name, description: '' })),
    relevant_celebrities: [
      { name: '甲', institute: { name: '医院' }, company: { name: '公司' } },
      { name: '乙', company: null },
    ],
    relevant_books_value: [{ name: { cn: '书' }, websites: [{ url: 'https://books.test/1' }] }],
  };
  const app = await open({ info }, { defaultDbTab: 'dig' });
  expect(page(app).slice(4)).toEqual([
    ...['职业内容', '补充', '测体温', '职业证书', '一', '二', '查看全部'],
    ...['相关书籍', '书', '职业达人', '甲， 医院 公司', '乙'],
  ]);
  await app.press('书');
  expect(app.calls('openQvWebView')).toEqual([['https://books.test/1']]);
});

// In floating point 0.07 * 100 is 7.000000000000001, which must still read as 7%. A share of zero
// gets no text.
test('shares are written without what the computer adds', async () => {
  const app = await open({ info: { degree_distribution: { bachelor: 0.07, master: 0.255, doctorate: 0 } } });
  expect(lines(app)).toEqual(expect.arrayContaining(['本科: 7%', '硕士: 25.5%']));
  expect(app.text()).not.toContain('博士');
});
