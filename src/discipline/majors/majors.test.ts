/*
 * Drives the pages of majors through a whole app opened by openApp, with server answers given by
 * query name or request path. Most tests call open, which lays a partial record over a minimal
 * biology major, and then read the visible lines, the tabs, the analytics hits, the sent requests
 * or the stored history. An answer can be replaced while the app runs, which is how failures,
 * retries and a login are played; it has to be set before the press that asks for it.
 */
import { logIn } from '../../../test/logIn';
import { type App, type AppOptions, openApp } from '../../../test/openApp';

const lines = (app: App) => app.text().split('\n');
/**
 * Gives the labels of page views in the order they were sent. Returning an empty array from
 * flatMap drops a hit, so one pass both filters and maps.
 */
const views = (app: App, beginning = 'fos_') =>
  app.hits.flatMap(({ t, el }) => (t === 'pageview' && el?.startsWith(beginning) ? el : []));
/**
 * Keeps the social hits only, as pairs of action and label.
 */
const events = (app: App) => app.hits.filter(({ ec }) => ec === 'social').map(({ ea, el }) => [ea, el]);

const biology = { key: 'biology', category_2: 'natural_sciences', name: { cn: '生物学', en: 'Biology' } };
/**
 * The tag has its own key, the Chinese name, which differs from the key of the major. Follow
 * requests carry the tag's key, while the analytics label uses biology.
 */
const tag = { key: '生物学', name: biology.name, intro_thread: { id: 'i1' }, is_followed_2: false };

/**
 * A null record stays null and stands for a major that does not exist; an object is merged over
 * biology. The answers come after the spread of options and include options.answers again, so a
 * test replaces single answers without losing the default ones.
 */
function open(record: object | null, params: object = {}, options: AppOptions = {}) {
  return openApp({
    route: 'field_of_study',
    params: { fosKey: 'biology', ...params },
    ...options,
    answers: {
      getFieldOfStudy: { field_of_study: { get: record && { ...biology, ...record } } },
      getTag: { qa: { tag_get: tag } },
      ...options.answers,
    },
  });
}

// Runs in both languages, and the page view is expected with Chinese names in each. The course
// search fails from the start, which must not keep the page from opening.
test.each(['cn', 'en'] as const)('a major opens where its link says, and is followed (%s)', async language => {
  const account = { orientation_aim: 'undergraduate_abroad' };
  const answers = { searchCourseCore: new Error('No connection') };
  const app = await open({}, { dbPageKind: 'find_a_job' }, { language, account, answers });
  const titles = {
    cn: ['生物学', '就业', '项目', '关注', '已关注'],
    en: ['Biology', 'Career', 'Program', 'Follow', 'Followed'],
  };
  const [name, part, last, follow, followed] = titles[language];
  expect(app.tabs()).toEqual([part, language === 'cn' ? '数据点评' : 'Reviews']);
  expect([lines(app)[0], lines(app).at(-1)]).toEqual([name, last]);
  expect(views(app)).toEqual(['fos_理学_生物学_job']);

  await app.press(follow!);
  expect(app.sent('/api/follow/')).toEqual([{ kind: 'tag', entity_id: '生物学' }]);
  // Following has worked by now. Taking it back fails, so the label must stay at followed, one
  // toast appears, and no second social event is sent.
  app.answer('/api/unfollow/', new Error('No connection'));
  await app.wait(1000);
  await app.press(followed!);
  expect(lines(app)).toContain(followed);
  expect([app.toasts.length, events(app)]).toEqual([1, [['follow', 'fos_biology']]]);

  await app.open('settings');
  await app.back();
  await app.press(language === 'cn' ? 'Verrin' : 'Q & A');
  await app.press(language === 'cn' ? '数据点评' : 'Reviews');
  // One view was there at the first check, so leaving, returning and switching tabs have added
  // exactly one more. The questions tab is counted once, under the key of the major instead of its
  // name.
  expect(views(app)).toEqual(['fos_理学_生物学_job', 'fos_理学_生物学_job']);
  expect(views(app, 'qa_tag')).toEqual(['qa_tag_biology']);
});

// The exam part is there for a visit with isFromC2C or for an account aiming at the entrance
// examination. Asking for it otherwise, or for a part that is unknown, falls back to the first
// part, whatever defaultTab says.
test.each<[params: object, scene: string, tab: string]>([
  [{ dbPageKind: 'gaokao', isFromC2C: true }, 'graduate_abroad', '高考'],
  [{ dbPageKind: 'gaokao' }, 'college_entrance_examination', '高考'],
  [{ dbPageKind: 'gaokao' }, 'graduate_abroad', '初识'],
  [{ defaultTab: 'program', dbPageKind: '-' }, 'career', '初识'],
])('%j for %s begins with a part that is there', async (params, orientation_aim, tab) => {
  const record = { ratio_intro: '比例', ratio_female_to_male: 0.355, ratio_science_to_art: 0.29 };
  const app = await open(record, params, { account: { orientation_aim } });
  expect(app.tabs()).toEqual([tab, '数据点评']);
  // The shares are cut: 0.355 girls gives 35%, and the remaining 0.645 gives 64%. Science at 0.29
  // leaves 71% for arts.
  const shares = ['男生: 64%', '女生: 35%', '理科: 29%', '文科: 71%'];
  expect(lines(app).filter(line => line.endsWith('%'))).toEqual(tab === '高考' ? shares : []);
});

// Guards the rule that a section without data shows no title. What remains is what needs no
// record: tools, rankings and, in the first part, the category that biology brings along.
test('a record that knows nothing has titles only over tools and rankings', async () => {
  const app = await open({}, { isFromC2C: true }, { answers: { searchCourseCore: null } });
  const parts = {
    初识: [],
    深究: ['相关机构排名', '世界排名', '美国排名', '中国排名'],
    高考: ['高考工具', '专业测评', '本专业中国院校排名', '历年录取分数线查询', expect.stringContaining('数据来源')],
    留学: ['留学工具', ...Array(3).fill(expect.stringContaining('选校测评')), '留学院校项目', '申请案例', '录取'],
    就业: ['推荐测评', '职业测评'],
  };
  for (const [part, expected] of Object.entries(parts)) {
    await app.press(part);
    // Cuts out the lines between the label of the last part and the reviews tab, which leaves the
    // content of the part just pressed.
    expect([part, lines(app).slice(lines(app).indexOf('就业') + 1, lines(app).indexOf('数据点评'))]).toEqual([
      part,
      part === '初识' ? ['专业所属', '学科', '数学与自然科学'] : expected,
    ]);
  }
});

// Five places show at first and the nameless third entry takes one, so four names are visible and
// the sixth waits for unfolding.
test('entries without a name count among those that a folded list shows', async () => {
  const subfields = ['一', '二', null, '四', '五', '六'].map(name => ({ name, overview: 'about' }));
  const app = await open({ data: { studies: { subfields } } }, { dbPageKind: 'start_to_learn' });
  const listed = () =>
    lines(app)
      .filter(line => /^[一二三四五六]$/.test(line))
      .join('');
  expect(listed()).toBe('一二四五');
  await app.press('查看全部', 0);
  expect(listed()).toBe('一二四五六');
});

test('an unknown major is not there, and no visit of it is remembered', async () => {
  const app = await open(null);
  expect(lines(app)).toContain('该内容已被删除');
  expect([views(app), app.stored('BrowsingHistory')]).toEqual([[], undefined]);

  // A failed request differs from a missing major: the page keeps the name from its link as title
  // until a retry brings the record, and only then is the visit stored.
  const failed = await open({}, { fosName: '生物' }, { answers: { getFieldOfStudy: new Error('No connection') } });
  expect(lines(failed)[0]).toBe('生物');
  failed.answer('getFieldOfStudy', { field_of_study: { get: biology } });
  await failed.press(lines(failed).find(line => line.includes('点击刷新'))!);
  expect(lines(failed)[0]).toBe('生物学');
  expect(JSON.parse(failed.stored('BrowsingHistory')!)).toMatchObject([{ type: 0, data: { key: 'biology' } }]);
});

// The guest's press leads to the login instead of a follow request. The tag answer is changed
// before logging in, so the page has to ask again to show it, and the earlier press must not be
// sent afterwards.
test('a guest who logs in on the page sees what the account follows', async () => {
  const app = await open({}, {}, { account: { is_trial: true } });
  await app.press('关注');
  app.answer('getTag', { qa: { tag_get: { ...tag, is_followed_2: true } } });
  await logIn(app);
  expect(app.routes().at(-1)?.routeName).toBe('field_of_study');
  expect(lines(app)).toContain('已关注');
  expect(app.sent('/api/follow/')).toEqual([]);
});

// Checks that isFromC2C is handed down through both lists to the page of the major.
test('from the disciplines down to a major', async () => {
  const app = await openApp({ route: 'fos_category_list', params: { isFromC2C: true }, language: 'en' });
  await app.press('Social Sciences');
  await app.press('Law');
  expect(views(app).slice(0, 2)).toEqual(['fos_home', 'fos_社会科学']);
  expect(app.routes().at(-1)).toEqual({
    routeName: 'field_of_study',
    params: { fosKey: 'law', fosName: 'Law', isFromC2C: true },
  });
});
