/*
 * Drives the home tab through a started app with canned answers and checks the requests sent, the
 * text shown, the routes and the page views. The helpers build stream pages and filter options,
 * and `asked` lists the stream requests in order, so that many checks are about which offsets and
 * filters were asked for. Answers can be replaced while the app runs, which is how a failed
 * request succeeds later.
 */
import { type App, openApp } from '../../../test/openApp';

const views = (app: App) => app.hits.flatMap(hit => (hit.t === 'pageview' ? hit.el : []));
const program = (id: number) => ({
  id: `s${id}`,
  kind: 'program',
  program: { data: { id: `p${id}`, basic: { name: `Programme ${id}` } } },
});
/**
 * Both ends count: `page(1, 2)` holds programmes 1 and 2. When `from` is greater than `to` the
 * length is zero or negative, and `Array.from` then gives an empty page.
 */
const page = (from: number, to: number) => ({
  stream: { refresh_v2: { contents: Array.from({ length: to - from + 1 }, (_, at) => program(from + at)) } },
});
/**
 * The key doubles as the name in both languages, so a press on 'cn' finds the option by its text.
 */
const option = (search_key: string, items?: object[]) => ({
  search_key,
  name: { cn: search_key, en: search_key },
  items,
});
const asked = (app: App) => app.sent('homeStreamRefreshV2Query');

test('without a configuration there are all tabs; a second-year student begins with lectures', async () => {
  const slide = (title: string, image_url?: string) => ({ title, image_url, thread_id: title });
  const app = await openApp({
    route: 'main_tab',
    account: {
      orientation_aim: 'graduate_abroad',
      orientation_degree: 'undergraduate',
      orientation_grade: 'sophomore',
    },
    answers: {
      getHomeDynamicConfigs: new Error('No connection'),
      getUnreadNum: { message: { num_unread: 99 } },
      getBanner: { dynamic_config: { get_home_top_banner: [slide('a', 'a.png'), slide('b'), slide('c', 'c.png')] } },
    },
  });
  expect(app.text()).toContain('99\n排行榜');
  await app.press('首页');
  // Nothing is asked for yet, because this student's home tab opens on lectures and the press on
  // 首页 refreshes only the programmes.
  expect(asked(app)).toEqual([]);
  expect(views(app)).toContain('home_opportunity_list');

  // Slide b has no `image_url` and isn't drawn, so there is nothing to press.
  await expect(app.press('b')).rejects.toThrow('No "b"');
  await app.press('c');
  expect(app.routes().at(-1)).toEqual({ routeName: 'question', params: { threadID: 'c' } });
  await app.back();
  await app.press('招生项目');
  await app.press('首页');
  // One request comes from turning to the programmes, the other from pressing 首页 while they are
  // shown.
  expect(asked(app)).toHaveLength(2);
  await app.press('讲座');
  await app.press('更多资源');
  expect(views(app).at(-1)).toBe('toolbox');
});

test('a guest logs in before choosing schools, which loads the app state again', async () => {
  const app = await openApp({
    route: 'main_tab',
    account: { is_trial: true },
    storage: { UserState: '{"scene":"career"}' },
    answers: { '/api/account/exist/': { exist: true }, loginWithEmail: 'success' },
  });
  await app.press('选校工具');
  await app.type('test_input_account', 'tom@example.com');
  await app.type('test_input_password', 'secret1');
  await app.press('阅读并同意');
  // Replaced before the login, so that the profile loaded afterwards is no longer that of a guest.
  app.answer('getMeProfile', { profile: { me: { uuid: 'tom', orientation_aim: 'career' } } });
  const before = app.sent('getMeProfile').length;
  await app.press('test_login');
  await app.wait(1000);
  // Compared with the count just before the login, the profile is fetched twice more, and the
  // stack stays at the hub instead of going on to the school tool.
  expect(app.sent('getMeProfile')).toHaveLength(before + 2);
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
  // It tells whom the account follows.
  expect(app.sent('getHomeDynamicConfigs')).toHaveLength(2);
});

test('a press on the selected tab tries a failed list again', async () => {
  const app = await openApp({
    route: 'main_tab',
    account: { orientation_aim: 'career' },
    answers: { homeStreamRefreshV2Query: new Error('No connection') },
  });
  expect(app.text()).toContain('点击刷新');
  app.answer('homeStreamRefreshV2Query', page(1, 2));
  await app.press('首页');
  expect(app.text()).toContain('Programme 1');
  expect(app.text()).not.toContain('点击刷新');
});

test('new programmes push known ones onto the next page, which is not the end', async () => {
  let newest = 16;
  const app = await openApp({
    route: 'main_tab',
    account: { orientation_aim: 'undergraduate_abroad', orientation_degree: 'high_school' },
    answers: {
      getFilters: new Error('No connection'),
      // The first load gives 16 to 30 and the pull gives 1 to 15. Offset 15 then brings 16 to 30
      // again, and offset 30 brings 31 to 33.
      homeStreamRefreshV2Query: ({ offset }: { offset: number }) =>
        page(newest + offset, Math.min(newest + offset + 14, 33)),
    },
  });
  newest = 1;
  await app.pull();
  await app.scrollToEnd();
  // A single scroll causes the last two requests: the page at 15 holds only programmes seen
  // before, so the list goes on to 30.
  expect(asked(app).map(({ offset }) => offset)).toEqual([0, 0, 15, 30]);
  expect(app.text()).toContain('Programme 33');
  expect(app.text()).not.toContain('已经到底啦');

  // The drawer brings the filters that were missing: they count once they are applied.
  app.answer('getFilters', undefined);
  await app.press('筛选');
  await app.back();
  await app.pull();
  // Four requests were made before the drawer opened and one by the pull. Leaving the drawer with
  // the back key applies nothing, so the degree is still null.
  expect(asked(app).map(({ degree }) => degree)).toEqual([null, null, null, null, null]);
});

test('filters count once they are applied, and begin at the first page', async () => {
  const app = await openApp({
    route: 'main_tab',
    account: { orientation_aim: 'undergraduate_abroad', orientation_degree: 'high_school' },
    answers: {
      getFilters: {
        opportunity: {
          get_opportunity_filter: {
            regions: [option('', [option('us,uk')]), option('cn')],
            field_of_study: [option('', [option('law')])],
          },
        },
      },
      // Offset 0 gives 15 programmes and offset 15 gives the last five, 15 to 19. Offset 30 calls
      // `page(30, 19)`, which is empty and marks the end.
      homeStreamRefreshV2Query: ({ offset }: { offset: number }) => page(offset, Math.min(offset + 14, 19)),
    },
  });
  const first = {
    offset: 0,
    count: 15,
    kinds: ['program', 'opportunity'],
    degree: ['undergrad'],
    country: ['us', 'uk'],
  };
  // The array must match in length, so this also proves that there was just one request. The key
  // 'us,uk' is split into two countries.
  expect(asked(app)).toMatchObject([first]);
  await app.press('首页');
  await app.scrollToEnd();
  await app.scrollToEnd();
  expect(asked(app).map(({ offset }) => offset)).toEqual([0, 0, 15, 30]);
  expect(app.text()).toContain('已经到底啦');

  await app.press('筛选');
  await app.press('硕士');
  await app.press('cn');
  // Still four: choosing in the drawer sends nothing until 确定 is pressed.
  expect(asked(app)).toHaveLength(4);
  await app.press('确定');
  expect(asked(app).slice(4)).toMatchObject([{ ...first, degree: ['master'], country: ['cn'] }]);
  await app.wait(1000);
  await app.press('筛选');
  await app.press('重置');
  // Resetting asks at once, from offset 0 and with the values the account began with.
  expect(asked(app).slice(5)).toMatchObject([first]);
});

test('the home tab offers a refresh while its list is far down, also after a visit to the community', async () => {
  const app = await openApp({
    route: 'main_tab',
    account: { orientation_aim: 'career' },
    answers: { homeStreamRefreshV2Query: page(1, 15) },
  });
  await app.scrollToEnd();
  await app.press('经验');
  await app.press('问答');
  await app.press('首页');
  // The pattern wants the word alone on its line, so the 点击刷新 of a failed list wouldn't satisfy
  // it.
  expect(app.text()).toMatch(/^刷新$/m);
});
