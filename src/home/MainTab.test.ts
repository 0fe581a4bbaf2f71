/*
 * Drives the hub through its tabs, a log-in, a change of plan and links from outside. The tests
 * open the app with a given account, press visible words and compare routes, requests and page
 * views. Where requests are counted, the count before the step is taken first, because opening the
 * hub already sends some.
 */
import { type App, openApp } from '../../test/openApp';

/**
 * The tab bar comes last in the text, one title to a line, so the last five lines are the five
 * tabs. A plan with another number of tabs would need another slice.
 */
const tabsOf = (app: App) => app.text().split('\n').slice(-5).join(' ');
/**
 * The empty array makes flatMap drop hits that aren't page views.
 */
const views = (app: App) => app.hits.flatMap(hit => (hit.t === 'pageview' ? hit.el : []));
const top = (app: App) => app.routes().at(-1);

// The plan decides both which tabs there are and their order: the entrance examination has Market
// but no Ask AI, and career puts Experiences before Ask AI.
test.each([
  ['undergraduate_abroad', 'Home Toolbox Ask AI Experiences Profile'],
  ['graduate_abroad', 'Home Toolbox Ask AI Experiences Profile'],
  ['college_entrance_examination', 'Home Toolbox Experiences Market Profile'],
  ['career', 'Home Toolbox Experiences Ask AI Profile'],
])('the tabs for %s', async (orientation_aim, tabs) => {
  const app = await openApp({ language: 'en', route: 'main_tab', account: { orientation_aim } });
  expect(tabsOf(app)).toBe(tabs);
});

test('a tab tells of itself when it is opened and when the user comes back to it', async () => {
  const app = await openApp({ language: 'en', route: 'main_tab', account: { orientation_aim: 'career' } });
  const before = app.sent('getUnreadNum').length;
  await app.press('Ask AI');
  await app.press('Ask AI');
  expect(views(app)).toEqual(['qvplus_home']);
  // Both presses ask for the unread messages, but the second leaves the shown tab as it was, so
  // the view is told once.
  expect(app.sent('getUnreadNum')).toHaveLength(before + 2);

  await app.press('Profile');
  const asked = app.sent('get_user_info').length;
  // Pressing Profile while it is shown refreshes the user; the first press only brought the tab
  // into view.
  await app.press('Profile');
  expect(app.sent('get_user_info')).toHaveLength(asked + 1);
  const counted = app.sent('getActionSummary').length;
  await app.press('History');
  // The hub gets the focus again, which tells the view and loads the summary a second time.
  await app.back();
  expect(views(app)).toEqual(['qvplus_home', 'my_home', 'my_recent', 'my_home']);
  expect(app.sent('getActionSummary')).toHaveLength(counted + 1);
});

test('a configuration that did not come is asked for again with the next tab', async () => {
  const app = await openApp({
    language: 'en',
    route: 'main_tab',
    answers: { getHomeDynamicConfigs: new Error('offline') },
  });
  const before = app.sent('getHomeDynamicConfigs').length;
  // Takes the failure away, so that the next request succeeds.
  app.answer('getHomeDynamicConfigs', undefined);
  await app.press('Experiences');
  await app.press('Home');
  // Two tabs were opened but one request was added: Experiences fetched the configuration, and
  // Home found it there.
  expect(app.sent('getHomeDynamicConfigs')).toHaveLength(before + 1);
});

test('a log-in brings the tabs and the configuration for that account; home takes the place of a tab that is gone', async () => {
  const app = await openApp({
    language: 'en',
    route: 'main_tab',
    account: { is_trial: true },
    storage: { UserState: '{"scene":"college_entrance_examination"}' },
    answers: { '/api/account/exist/': { exist: true }, loginWithEmail: 'success' },
  });
  // Market belongs to the guest's stored plan and is missing from that of the account below, so
  // the log-in removes the tab being shown.
  await app.press('Market');
  const { withAccount } = require('#/core/withAccount') as typeof import('#/core/withAccount');
  // Runs during the wait that follows and brings up the log-in form for the guest.
  setTimeout(() => withAccount({ isTrial: true }, () => {}));
  await app.wait(10);
  await app.type('test_input_account', 'tom@example.com');
  await app.type('test_input_password', 'secret1');
  await app.press('read and agree');
  const freshman = { orientation_degree: 'undergraduate', orientation_grade: 'freshman' };
  // Must be set before the log-in is pressed, since the new plan comes from this profile.
  app.answer('getMeProfile', { profile: { me: { uuid: 'tom', orientation_aim: 'graduate_abroad', ...freshman } } });
  await app.press('test_login');
  await app.wait(1000);

  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
  expect(tabsOf(app)).toBe('Home Toolbox Ask AI Experiences Profile');
  expect(app.text()).toContain('Rankings');
  expect(app.sent('getHomeDynamicConfigs').at(-1)).toEqual({ scenario: 'graduate_abroad' });
  // Home has replaced the lost tab and told its own view.
  expect(views(app).at(-1)).toBe('home_opportunity_list');
  await app.press('Profile');
  expect(app.sent('getActionSummary').at(-1)).toEqual({ uuid: 'tom' });
});

test('a change of status loads what the hub shows once, for the new plan', async () => {
  const app = await openApp({
    route: 'position',
    params: { kind: 'reset' },
    account: { orientation_aim: 'career', orientation_degree: 'undergraduate', orientation_grade: 'junior' },
  });
  // What the hub asks for when it loads; each name is counted separately.
  const asked = ['getHomeDynamicConfigs', 'getSearchPlaceholder', 'getToolbox', 'getMyFollowTagsNum', 'searchFeeds'];
  const count = () => asked.map(name => app.sent(name).length);
  const before = count();
  // The first answer changes the year of study, the second the plan.
  for (const press of ['我上大四了', '出国留学']) {
    await app.press(press);
    await app.wait(250);
  }
  await app.wait(3000);
  expect(app.screens()).toEqual(['main_tab']);
  // Exactly one more of each: ForPlan draws no hub while the questions are open and the plan has
  // changed, so nothing is loaded for a state in between.
  expect(count()).toEqual(before.map(times => times + 1));
});

test('a link from outside shows its screen, also when the log-in flow was open', async () => {
  const app = await openApp({ language: 'en', route: 'main_tab', account: { is_trial: true } });
  await app.press('Profile');
  await app.press('Log In');
  expect(app.screens()).toEqual(['main_tab', 'auth_flows']);
  await app.openLink('x-com-quorvane-adr://client/question/1');
  // The link's screen takes the place of the log-in flow instead of lying on top of it.
  expect(app.screens()).toEqual(['main_tab', 'question']);
});

// Each row has a link of the system's own and one with the other system's scheme. On Android the
// path follows client, on iOS it starts at once, yet both lead to the same screen.
test.each([
  ['android', 'x-com-quorvane-adr://client/question/12%203', 'x-com-quorvane-ios://question/1'],
  ['ios', 'x-com-quorvane-ios://question/12%203', 'x-com-quorvane-adr://client/question/1'],
] as const)('links on %s open their screens; that which started the app only once', async (os, link, foreign) => {
  const app = await openApp({ os, language: 'en', route: 'main_tab' });
  await app.openLink(foreign);
  await app.openLink(link.replace('question', 'nothing'));
  // Neither the other system's scheme nor a screen that doesn't exist may open anything.
  expect(app.routes()).toHaveLength(1);
  await app.openLink(link);
  // The parameter is decoded: 12%203 arrives as 12 3.
  expect(top(app)).toEqual({ routeName: 'question', params: { threadID: '12 3' } });

  // From here on the link is what starts the app, not one that reaches it while running.
  phone.options.link = link;
  await app.restart();
  await app.wait(10_000);
  expect(top(app)).toEqual({ routeName: 'question', params: { threadID: '12 3' } });
  await app.back();
  await app.press('Profile');
  await app.press('Settings', 1);
  await app.press('Languages');
  await app.press('中文');
  expect(app.text()).toContain('首页');
  // The change of language has brought the hub back in Chinese, and the link that started the app
  // must not open its question again.
  expect(app.routes()).toHaveLength(1);
});
