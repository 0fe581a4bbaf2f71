/*
 * Runs the course list, the search and the course page inside a whole app with prepared answers.
 * The tests press and type as a user would, then compare the text on screen, the requests sent and
 * the hits reported. Requests and hits pile up while an app is open, so the order of steps within
 * a test matters and later checks often look at the end of a list.
 */
import { logIn } from '../../../test/logIn';
import { type App, type AppOptions, openApp } from '../../../test/openApp';

const lines = (app: App) => app.text().split('\n');
const last = (app: App) => app.routes().at(-1);
/**
 * The majors of each search so far, in the order of sending; null stands for a search without a
 * major.
 */
const asked = (app: App) => app.sent('searchCourseCore').map(variables => variables.field_of_study_keys);
const changes = (app: App) => app.hits.filter(({ ea }) => ea === 'change_tab').map(({ el }) => el);
/**
 * Labels of page views that have to do with courses. The empty array drops the other hits, and a
 * label stays whole, since flatMap flattens arrays but not strings.
 */
const views = (app: App) => app.hits.flatMap(({ t, el }) => (t === 'pageview' && /course/.test(el ?? '') ? el : []));

/**
 * Nine majors of one category, k1 to k9: more than the six that the list shows before it is
 * unfolded.
 */
const majors = Array.from({ length: 9 }, (_, index) => ({
  key: `k${index + 1}`,
  category_2: 'engineering_and_technology',
  name: { cn: `专业${index + 1}`, en: `Major ${index + 1}` },
}));
const answers = { 'field_of_study.search': { field_of_study: { search: { items: majors } } } };
/**
 * The merged answers come last, or the spread options would replace them. A test's own answer wins
 * over the common one of the same key, which is how a test can make the majors fail.
 */
const open = (route: string, params: object = {}, options: AppOptions = {}) =>
  openApp({ route, params: { ...params }, ...options, answers: { ...answers, ...options.answers } });

test('courses by discipline and major, one request for each choice', async () => {
  const app = await open('course_list', { defaultFosKey: 'k2' });
  expect(app.tabs()).toEqual(['工学']);
  expect(app.sent('searchCourseCore')).toEqual([
    { q: null, size: 20, field_of_study_keys: ['k2'], kind: null, offset: 0 },
  ]);
  expect([changes(app), views(app)]).toEqual([['course_discipline_工学'], ['course_list']]);
  expect(lines(app).filter(line => line.startsWith('专业'))).toHaveLength(6);

  for (const major of ['专业2', '专业3']) await app.press(major);
  expect(asked(app)).toEqual([['k2'], ['k1'], ['k3']]);
  expect(changes(app).slice(1)).toEqual([2, 3].map(one => `course_discipline_工程技术_fos_专业${one}`));

  await app.press('所有');
  expect(asked(app).at(-1)).toBeNull();
  // Counted here so that the checks below see just the reports that follow. 医学 is left again
  // without a wait and goes unreported; 农学, pressed before and after a wait, is reported once.
  const before = changes(app).length;
  await app.press('医学', 1);
  expect([app.tabs(), changes(app).length]).toEqual([['医学'], before]);
  await app.press('农学');
  await app.wait(1000);
  await app.press('农学');
  expect(changes(app).slice(before)).toEqual(['course_discipline_农学']);

  // Coming back to the page counts as a new page view but not as a change of tab.
  await app.open('settings');
  await app.back();
  expect([changes(app).at(-1), views(app)]).toEqual(['course_discipline_农学', ['course_list', 'course_list']]);
});

test('the discipline of all courses keeps its Chinese name in reports', async () => {
  const app = await open('course_list', {}, { language: 'en' });
  await app.press('Engineering', 0);
  // The tab of all courses is reported as 所有 even in English, while a discipline goes out under
  // the name it has on screen.
  expect(changes(app)).toEqual(['course_discipline_所有', 'course_discipline_Engineering']);
});

test('a failed list leaves the majors where they are', async () => {
  const app = await open(
    'course_list',
    { defaultFosKey: 'k1' },
    { answers: { searchCourseCore: new Error('Offline') } },
  );
  expect(app.text()).toContain('点击刷新');
  // Takes the error away, so the next request succeeds. The failed one still counts among those
  // asked, hence k1 before k3 below.
  app.answer('searchCourseCore', undefined);
  await app.press('专业3');
  expect(asked(app)).toEqual([['k1'], ['k3']]);
});

test('a search keeps its major while the words change', async () => {
  const app = await open('course_search');
  const field = '搜索你感兴趣的课程';
  expect(lines(app)).toContain('精选课程');
  await app.type(field, '线性');
  // Gives the typed words time to settle; the search goes out after the pause.
  await app.wait(1000);
  await app.press('所有专业');
  await app.press('工学');
  await app.press('专业3');
  await app.wait(1000);
  // Choosing the major that already stands is a choice too and makes the third of the four
  // requests below.
  await app.press('专业3', 0);
  await app.press('专业3', 1);
  await app.type(field, '线性代数');
  await app.wait(1000);
  expect(app.sent('searchCourseCore').map(({ q, field_of_study_keys: keys }) => [q, keys])).toEqual([
    ['线性', null],
    ['线性', ['k3']],
    ['线性', ['k3']],
    ['线性代数', ['k3']],
  ]);
  // Leaving the field stores the words. 线性, which was searched on the way, is not in the history.
  await app.blur(field);
  expect(JSON.parse(app.stored('Course')!)).toEqual([{ kind: 9, text: '线性代数' }]);
  await app.type(field, '');
  expect(lines(app)).toEqual(expect.arrayContaining(['精选课程', '高等数学']));
  await app.press('线性代数', 1);
  expect(last(app)).toEqual({
    routeName: 'course',
    params: { courseSlug: 'linear_algebra', courseName: '线性代数' },
  });
});

// A promise that never settles keeps the majors loading for good, and an error ends the loading
// without them. In both cases the words given with the route must find courses.
test.each([
  ['before the majors are there', () => new Promise(() => {})],
  ['without them', new Error('Offline')],
])('%s the search finds courses', async (_, majors) => {
  const app = await open('course_search', { q: '线性' }, { answers: { 'field_of_study.search': majors } });
  expect(lines(app).slice(0, 2)).toEqual(['线性', '线性代数']);
});

/**
 * Each oddity serves a check: the null makes a course without a website, six courses are enough to
 * fold the list, and the book without an author must not show.
 */
const course = {
  slug: 'algebra',
  name: { cn: '代数', en: 'Algebra' },
  other_names: [{ cn: '甲' }, { cn: '乙' }],
  related_courses: ['一', null, '三', '四', '五', '六'].map(name => ({
    name: { cn: name ?? '无' },
    websites: name ? [{ url: `https://courses.test/${name}` }] : [],
  })),
  related_books: [
    { kind: 'exercise', image: 'a.png', name: { cn: '无名氏的书' }, author: [] },
    { kind: 'journal', image: 'a.png', name: { cn: '学报' }, author: [{ name: '编辑部' }] },
  ],
};

test('a course, whose page reports each change of part but not the first showing', async () => {
  const getCourse = { course_core: { get: course } };
  // The tag fails on purpose: the course has to show without it.
  const app = await open('course', { courseSlug: 'algebra' }, { answers: { getCourse, getTag: new Error('Offline') } });
  expect(lines(app).slice(-4)).toEqual(['课程别名', '甲、乙', '数据点评', 'Verrin']);
  expect(views(app)).toEqual([]);
  await app.press('深究');
  // A function, because the lines must be read anew after unfolding. It cuts out what stands
  // between the heading of the online courses and that of the journals.
  const listed = () => lines(app).slice(lines(app).indexOf('在线课程列表') + 1, lines(app).indexOf('期刊'));
  expect(listed()).toEqual(['一', '三', '四', '五', '查看全部']);
  await app.press('查看全部');
  expect(listed()).toEqual(['一', '三', '四', '五', '六', '收起']);
  expect(lines(app)).not.toContain('无名氏的书');
  // Leaving for the other tab and coming back reports the open part again, which is why gointo
  // stands twice below.
  await app.press('Verrin');
  await app.press('数据点评');
  await app.press('初识');
  const parts = ['gointo', 'gointo', 'about'].map(part => `course_代数_dianping_${part}`);
  expect(views(app)).toEqual(parts);
});

test('a question about a course has its tag, also for a guest who logs in for it', async () => {
  const app = await openApp({
    route: 'course',
    params: { courseSlug: 'linear_algebra' },
    account: { is_trial: true },
  });
  // A guest's press leads to the login first; the question page, with the tag filled in, must
  // follow without a second press.
  await app.press('提问');
  await logIn(app);
  expect(last(app)).toMatchObject({ routeName: 'question_ask', params: { defaultTag: '线性代数' } });
});

test('a course that could not be loaded can be asked for again', async () => {
  const answers = { getCourse: new Error('Offline') };
  const app = await openApp({ route: 'course', params: { courseSlug: 'linear_algebra' }, answers });
  app.answer('getCourse', undefined);
  await app.press(lines(app).find(line => line.includes('点击刷新'))!);
  expect(lines(app)[0]).toBe('线性代数');
  // An answer of null is no failure: the page says that the content was deleted and does not offer
  // to load again.
  app.answer('getCourse', { course_core: { get: null } });
  await app.open('course', { courseSlug: 'none' });
  expect(lines(app)).toContain('该内容已被删除');
});
