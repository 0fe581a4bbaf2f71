/*
 * Runs the institute pages inside a whole app from openApp and checks what they show, what they
 * send and which routes are open. `open` starts on an institute's page; `lines`, `between` and
 * `selectedTabs` then read the screen. Answers given when the app opens hold from its first
 * request, while `app.answer` changes them midway, so a test can let a request fail first and
 * succeed later.
 */
import { logIn } from '../../test/logIn';
import { type App, type AppOptions, openApp } from '../../test/openApp';

/**
 * The options are spread last, so a route or params among them would win over those set here.
 */
const open = (params: object, options: AppOptions = {}) =>
  openApp({ route: 'institute', params: { ...params }, ...options });
const lines = (app: App) => app.text().split('\n');
/**
 * The lines strictly between two headings, each found at its first occurrence. A missing heading
 * doesn't throw: indexOf gives -1, so the slice starts at the first line or ends before the last
 * one, and the comparison fails instead.
 */
const between = (app: App, from: string, to: string) =>
  lines(app).slice(lines(app).indexOf(from) + 1, lines(app).indexOf(to));

/**
 * Its key comes back as `entity_id` of the follow requests, and its recommended tags begin
 * `getQaSearchTags`.
 */
const tag = { key: 't1', is_followed_2: false, intro_thread: null, recommended_tags: ['a', 'b'] };
const tagAnswer = { qa: { tag_get: tag } };
/**
 * `times: 0` stands for not ranked and must not show. `usnews: 2` is the second smallest number
 * but comes late by weight, so it stays out of the three rows that the home shows.
 */
const overviewOf = (cn: string | null) => ({
  institute: {
    getBySlug: {
      country: 'us',
      wikipedia: { localized_name: { cn, en: 'Some University' } },
      ranking: { usnews_global: 3, times: 0, qs: 7, arwu: 10, usnews: 2 },
    },
  },
});

test('a foreign institute: what its home asks for and shows', async () => {
  const app = await open(
    { slug: 'us.x' },
    { answers: { firstScreenDataQuerier: new Error('No connection'), getQaThreadPreQuerier: tagAnswer } },
  );
  expect(app.text()).toContain('点击刷新');
  // Only the slug is known at first. The searches by name have to wait for the overview.
  expect(app.sent('firstScreenDataQuerier')).toEqual([{ slug: 'us.x' }]);

  // Requests with different variables go by this one name. Those with `getKaseQ` are the later
  // searches, and only the others get the overview.
  app.answer('firstScreenDataQuerier', (variables: object) =>
    'getKaseQ' in variables ? undefined : overviewOf('某大学'),
  );
  await app.press('点击刷新');
  expect(between(app, '最新院校排名', '更多排名')).toEqual([
    ...['3', 'US News', '世界大学排名'],
    ...['7', 'QS', '世界大学排名'],
    ...['10', 'ARWU', '世界大学学术排名'],
  ]);
  // The tags `a,b` come from the tag's answer and the name from the overview, so this request
  // proves that both had arrived before it was sent.
  expect(app.sent('firstScreenDataQuerier').at(-1)).toMatchObject({
    getQaSearchTags: 'a,b,us.x,us.x',
    getKaseQ: '某大学',
    getOffserQ: '某大学',
  });
});

test('an institute without a Chinese name has no cases and offers of its own', async () => {
  const app = await open({ slug: 'us.x' }, { answers: { 'institute.getBySlug': overviewOf(null) } });
  // With no Chinese name to search by, both counts stay at 0.
  expect(between(app, '硕博项目', '热门院校')).toEqual(['0', '留学经验', '0', '最新录取']);
});

/** The selected tabs: the part of the entrance channel in view, then the tab of the page. */
function selectedTabs() {
  // The `/pure` entry doesn't register the library's automatic cleanup. The cast borrows the types
  // of the main entry.
  const { screen } = require('@testing-library/react-native/pure') as typeof import('@testing-library/react-native');
  const tabs = screen.getAllByRole('tab', { selected: true });
  // A tab's label is its first Text element. A selected tab without one throws here.
  return tabs.map(tab => tab.queryAll(({ type }) => type === 'Text')[0]!.children.join(''));
}

test('tiles turn the page on which they stand, each time', async () => {
  const app = await open({ slug: 'us.larkmoor' });
  await app.press('泰德威尔理工学院');
  expect(app.routes().at(-1)).toEqual({ routeName: 'institute', params: { slug: 'us.tidewell' } });
  await app.back();
  await app.press('硕博项目');
  // The tile changed the tab in place: there are still two routes, as before the press.
  expect([app.routes().length, selectedTabs()]).toEqual([2, ['硕博申请', '升学通道']]);

  await app.press('申请案例');
  await app.press('院校主页');
  await app.wait(1000);
  // The same tile again, after the user has moved to other tabs. It must turn the page although it
  // asks for the same tab as before.
  await app.press('硕博项目');
  expect(selectedTabs()).toEqual(['硕博申请', '升学通道']);
});

const abroad = { orientation_aim: 'graduate_abroad' };
// What a path means depends on the kind of institute: `program` is a tab name only for foreign
// ones, so a Chinese page stays on its home. `case` names a part of the foreign channel only, so
// the Chinese page opens its first part.
test.each([
  ['us.larkmoor/program', ['成长资源']],
  ['cn.jianglan/program', ['院校主页']],
  ['cn.jianglan/dianping', ['点评']],
  ['us.larkmoor/entrance_channel/case', ['申请案例', '升学通道']],
  ['cn.jianglan/entrance_channel/case', ['高考招生', '升学通道']],
])('the link institute/%s opens %j', async (path, tabs) => {
  const app = await openApp({ route: 'main_tab', account: abroad });
  await app.openLink(`x-com-quorvane-adr://client/institute/${path}`);
  expect(selectedTabs()).toEqual(tabs);
  if (!path.startsWith('us')) return;
  // The tab itself leads to the part that suits the account's aim, even after a link that had
  // opened 申请案例.
  await app.press('升学通道');
  expect(selectedTabs()).toEqual(['硕博申请', '升学通道']);
});

test('a Chinese institute tells by what it stands out', async () => {
  // 'e9' has no counterpart in the expected line. The level comes first, then the league, then the
  // graduate school.
  const china = { level: '985', has_graduate_school: true, degree: '本科', type: '综合' };
  const institute = { getBySlug: { china, info: { institute_leagues: ['c9', 'e9'], public_or_private: 'public' } } };
  const app = await open({ slug: 'cn.x' }, { language: 'en', answers: { 'institute.getBySlug': { institute } } });
  expect(between(app, 'Basic Info', 'Ranking')).toEqual([
    ...['类型', '公立 本科 综合'],
    ...['特色', '985高校，中国九校联盟，研究生院'],
  ]);
});

test('a guest follows an institute', async () => {
  const app = await open(
    { slug: 'us.larkmoor' },
    { account: { is_trial: true }, answers: { getQaThreadPreQuerier: tagAnswer } },
  );
  await app.press('关注');
  // Leaving the login without an account drops the follow.
  await app.back();
  expect(app.sent('/api/follow/')).toEqual([]);

  await app.wait(1000);
  await app.press('关注');
  await logIn(app);
  // The follow is sent after the login without another press.
  expect(app.sent('/api/follow/')).toEqual([{ kind: 'tag', entity_id: 't1' }]);
  expect(app.hits).toContainEqual(expect.objectContaining({ ec: 'social', ea: 'follow', el: 'institute_ex_t1' }));
  expect(lines(app)).toContain('已关注');
  await app.scrollToEnd();
  // The end of the page has a second follow button, which must show the same state as the first.
  expect(lines(app).filter(line => line === '已关注')).toHaveLength(2);
});

test('a follow whose state could not be read is sent all the same', async () => {
  const app = await open({ slug: 'us.larkmoor' }, { answers: { getQaThreadPreQuerier: new Error('No connection') } });
  app.answer('getQaThreadPreQuerier', tagAnswer);
  // The reply is held until `answer()` is called, so the check below sees the button while the
  // request is still under way.
  const answer = phone.hold('/api/follow/');
  await app.press('关注');
  await app.wait(1000);
  expect(lines(app)).not.toContain('关注');
  answer();
  await app.wait(0);
  expect(app.sent('/api/follow/')).toEqual([{ kind: 'tag', entity_id: 't1' }]);
});

test('a follow that was faster than its state stays', async () => {
  let arrive = () => {};
  // A promise runs its executor at once, so `arrive` is already the real function when the app
  // opens.
  const state = new Promise(resolve => (arrive = () => resolve(tagAnswer)));
  const app = await open({ slug: 'us.larkmoor' }, { answers: { getQaThreadPreQuerier: state } });
  await app.press('关注');
  arrive();
  await app.wait(1000);
  expect(app.sent('/api/follow/')).toEqual([{ kind: 'tag', entity_id: 't1' }]);
  // The late state says `is_followed_2: false` and must not undo the press.
  expect(lines(app)).toContain('已关注');
});

test('examinees are shown once how to follow an institute', async () => {
  const examinee = { account: { orientation_aim: 'college_entrance_examination' } };
  const app = await open({ slug: 'cn.weiyuan_tech' }, examinee);
  expect(app.text()).toContain('我知道了');
  // The guide waits below other pages and tabs.
  await app.open('guanjia_info');
  expect(app.text()).not.toContain('我知道了');
  await app.back();
  await app.press('follow_guide');
  expect(app.text()).not.toContain('我知道了');
  expect(app.sent('/api/follow/')).toHaveLength(1);
  const follows = app.hits.filter(hit => hit.ea === 'follow').map(hit => hit.el);
  expect(follows).toEqual(expect.arrayContaining(['firstenter_institute', 'institute_in_渭原科技大学']));
  // The stored mark outlives the page.
  expect(app.stored('FollowInstitute')).toBe('show');

  // A newly opened app shows the guide again. This time it is dismissed without following, which
  // must count for other institutes as well.
  const another = await open({ slug: 'cn.weiyuan_tech' }, examinee);
  await another.press('我知道了');
  await another.open('institute', { slug: 'cn.jianglan' });
  expect(another.text()).not.toContain('我知道了');
  await another.back();
  expect(another.text()).not.toContain('我知道了');
});

test('the way to an adviser closes before the page does', async () => {
  const app = await openApp({ route: 'guanjia_info' });
  await app.press('联系专属管家');
  expect(app.text()).toContain('预约专家');
  await app.back();
  // The first back closes only the panel, so both routes are still there.
  expect([app.text().includes('预约专家'), app.routes().length]).toEqual([false, 2]);
});
