/*
 * Takes the app from its start to its first page on a simulated phone: the notice, the launch
 * screen with its countdown, the loading screen if the account isn't ready, then the wizard or the
 * hub. Stored values and prepared answers set each case up. A promise as an answer keeps a request
 * open until the test resolves it, which fixes the order of events, and `app.answer` changes what
 * later requests get, where undefined takes the prepared answer away again. Times are exact, so
 * the waits depend on the countdown's four seconds.
 */
import { pastLaunch } from '../../simulator/phone';
import { type App, openApp } from '../../test/openApp';

/**
 * A status with no gaps, in its stored form as JSON text.
 */
const status = { UserState: '{"stage":"undergraduate","grade":"senior","scene":"career"}' };

test('a first start asks for consent, counts down and leads to the wizard', async () => {
  const app = await openApp({ channelValue: 'huawei' });
  expect(app.text()).toContain('温馨提示');
  // More than twice the length of the countdown, which shows that it doesn't run behind the
  // notice.
  await app.wait(10_000);
  expect(app.text()).toContain('同意并继续');
  // Until then the service hears nothing.
  expect([phone.sent, app.hits, app.calls('autoLoginAsTrial'), app.calls('configUSharePlatforms')]).toEqual([
    [],
    [],
    [],
    [],
  ]);

  await app.press('同意并继续');
  expect(app.text()).toContain('4 跳过');
  expect(app.calls('configUSharePlatforms')).toHaveLength(1);
  // The countdown begins at 4 and loses one each second, so after 3999 ms it still shows 1, and
  // the next millisecond ends it.
  await app.wait(3999);
  expect(app.text()).toContain('1 跳过');
  await app.wait(1);
  expect(app.routes()[0]!.routeName).toBe('position');

  expect(app.stored('@qv_privacy_notification_version')).toBe('20221212');
  expect(app.stored('EnterAppTimes')).toBe('1');
  expect(app.hits.filter(hit => hit.ea === 'Channel_GA').map(hit => hit.el)).toEqual([
    'app_install_channel_appstore_huawei',
  ]);
});

test('declining the notice ends the app, and the next start asks again', async () => {
  const app = await openApp({ os: 'ios' });
  await app.press('不同意');
  expect(app.calls('exit')).toHaveLength(1);
  // `exit` is merely recorded here, so the next start has to be made by hand. It finds the storage
  // as the refusal left it.
  await app.restart();
  expect(app.text()).toContain('温馨提示');
});

test('a new notice and an expired session: consent first, then one log-out, and the status stays', async () => {
  // An agreed version other than the current 20221212 brings the notice of an update instead of
  // the first one. The date 1000 is long past, whether in seconds or milliseconds, so the session
  // counts as expired.
  const app = await openApp({
    account: { orientation_aim: 'career' },
    storage: {
      '@qv_privacy_notification_version': '20200101',
      ondrel_expires_date: '1000',
      ondrel_token: 'old',
      ...status,
    },
  });
  expect(app.text()).toContain('隐私政策更新提示');
  // A log-out also talks to the service, so it has to wait for the consent like the other
  // requests.
  expect([app.calls('apiLogout'), phone.sent]).toEqual([[], []]);
  await app.press('同意');
  await app.wait(5000);
  expect(app.calls('apiLogout')).toHaveLength(1);
  expect(app.sent('getMeProfile')).toHaveLength(1);
  expect(app.routes().map(route => route.routeName)).toEqual(['main_tab']);
  expect([app.stored('ondrel_token'), app.stored('ondrel_expires_date')]).toEqual([undefined, undefined]);
  expect(JSON.parse(app.stored('UserState')!)).toMatchObject({ scene: 'career' });
});

test('a new version of the log-in ends a session once, while the launch screen goes on', async () => {
  const { '@qv_privacy_notification_version': agreed } = pastLaunch;
  // Gets its real value as soon as the promise in `answers` is built; until it is called the
  // log-out hangs.
  let ended: (answer?: unknown) => void = () => {};
  const app = await openApp({
    account: { orientation_aim: 'career' },
    storage: { '@qv_privacy_notification_version': agreed, ...status },
    answers: { apiLogout: new Promise(resolve => (ended = resolve)) },
  });
  // The log-out is still open, yet the countdown has gone from 4 to 2. After five seconds it is
  // over and the loading screen does the waiting.
  await app.wait(2000);
  expect(app.text()).toContain('2 跳过');
  await app.wait(3000);
  expect(app.routes()).toEqual([{ routeName: 'main_loading' }]);
  ended();
  await app.wait(100);
  expect(app.calls('apiLogout')).toHaveLength(1);
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
  // The second start uses the storage of the first. The count is still one, so the new version of
  // the log-in has been kept.
  await app.restart();
  await app.wait(5000);
  expect(app.calls('apiLogout')).toHaveLength(1);
});

/**
 * The order of the names is the order of the counts in the expectations below.
 */
const hubRequests = (app: App) =>
  ['getHomeDynamicConfigs', 'getFilters', 'homeStreamRefreshV2Query'].map(name => app.sent(name).length);

// Each row gives a label, the stored version of the log-in and the number of accounts that the
// start goes through.
test.each([
  ['one account', '20241023', 1],
  ['the second of two accounts, of which the first has to log in anew', '', 2],
])('the hub finds answers asked for during the advertisement: %s', async (_, version, accounts) => {
  const listed: string[] = [];
  const app = await openApp({
    account: { orientation_aim: 'career' },
    storage: { ...pastLaunch, ...status, '@qvreload_login_version': version },
    answers: {
      // Each request gets a new name, so the name on the screen tells whose answer is drawn. With
      // two accounts it has to be `Programme 2`; `Programme 1` would be left over from the first.
      homeStreamRefreshV2Query: () => {
        listed.push(`Programme ${listed.length + 1}`);
        const data = { id: 'p', basic: { name: listed.at(-1) } };
        return { stream: { refresh_v2: { contents: [{ id: 's', kind: 'program', program: { data } }] } } };
      },
    },
  });
  await app.wait(1000);
  expect(app.text()).toContain('3 跳过');
  const before = hubRequests(app);
  // The configurations and the stream are asked for once per account, the filters once in either
  // case.
  expect(before).toEqual([accounts, 1, accounts]);
  await app.wait(3000);
  expect(app.text()).toContain(`Programme ${accounts}`);
  // The countdown has ended and the hub is drawn, but the counts haven't grown: it used the
  // answers that were already there.
  expect(hubRequests(app)).toEqual(before);
});

test('a guest whose stored status has gaps goes to the hub', async () => {
  // Neither grade nor scene is stored, and the account has no aim either. The guest still skips
  // the wizard, and the scenario falls back to the one for going abroad.
  const storage = { ...pastLaunch, UserState: '{"stage":"undergraduate"}' };
  const app = await openApp({ account: { is_trial: true, orientation_aim: null }, storage });
  await app.wait(5000);
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
  expect(app.sent('getHomeDynamicConfigs')).toEqual([{ scenario: 'undergraduate_abroad' }]);
});

test('messages that have come meanwhile are counted, though their number comes as text', async () => {
  const app = await openApp({
    route: 'main_tab',
    storage: { msg_unread_num: '1' },
    answers: { getUnreadNum: { message: { num_unread: '3' } } },
  });
  expect(app.stored('msg_unread_num')).toBe('3');
  await app.press('我');
  // With the `m` flag this asks for a line that is just 3, so 13 or a 3 within a sentence wouldn't
  // do.
  expect(app.text()).toMatch(/^3$/m);
});

test('without a network the loading screen offers a retry that works', async () => {
  const app = await openApp({
    os: 'ios',
    language: 'en',
    account: { orientation_aim: 'career' },
    storage: { ...pastLaunch, ...status, ondrel_expires_date: '1000' },
    answers: { getMeProfile: new Error('offline') },
  });
  // Several requests fail without a network, but the warning may appear once only.
  expect(app.text().match(/Wireless Data is Turned Off for "Quorvane"/g)).toHaveLength(1);
  await app.press('Settings');
  await app.press('4 Skip');
  await app.wait(5200);
  // The count is taken before either press. The first press sends nothing at that moment; 400 ms
  // later, with the prepared error gone, a press sends exactly one request.
  const before = app.sent('getMeProfile').length;
  await app.press('Got stuck? Retry');
  expect(app.sent('getMeProfile')).toHaveLength(before);
  await app.wait(400);
  app.answer('getMeProfile', undefined);
  await app.press('Got stuck? Retry');
  await app.wait(0);
  expect(app.sent('getMeProfile')).toHaveLength(before + 1);
  expect(app.routes().map(route => route.routeName)).toEqual(['main_tab']);
});

test('an answer without a profile that comes after a retry ends no session', async () => {
  // Resolves the request of the first try, which stays open while the retry sends its own.
  let arrive: (answer: unknown) => void = () => {};
  const app = await openApp({
    account: { orientation_aim: 'career' },
    storage: { ...pastLaunch, ...status },
    answers: { getMeProfile: new Promise(resolve => (arrive = resolve)) },
  });
  await app.press('4 跳过');
  await app.wait(6000);
  // This has to come before the press, as the retry sends a new request. That one is answered at
  // once, and the old one arrives afterwards with `me: null`, which must not lead to a log-in as a
  // guest.
  app.answer('getMeProfile', undefined);
  await app.press('卡住了？点击重试');
  arrive({ profile: { me: null } });
  await app.wait(100);
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
  expect(app.calls('autoLoginAsTrial')).toEqual([]);
});

test('what has come with the account is still there after a start that took a second try', async () => {
  const app = await openApp({
    account: { orientation_aim: 'career' },
    storage: { ...pastLaunch, ...status },
    answers: { get_user_agreement: new Error('offline'), getUnreadNum: { message: { num_unread: 3 } } },
  });
  await app.press('4 跳过');
  await app.wait(6000);
  // The two answers change places: the agreement, which made the first try fail, now comes, and
  // the unread number now fails. The 3 shown at the end can therefore only be from the first try.
  app.answer('get_user_agreement', undefined);
  app.answer('getUnreadNum', new Error('offline'));
  await app.press('卡住了？点击重试');
  await app.press('我');
  expect(app.text()).toMatch(/^3$/m);
});

/**
 * The name has a space and Chinese characters because the picture's file is named after it, as `开学
 * 季.jpg`.
 */
const advertisement = {
  name: '开学 季',
  background: { img_url: { xhdpi: 'https://cdn.test/ad.png', xxhdpi: 'https://cdn.test/ad.png' } },
  entry_button: { action: { kind: 'url', value: 'https://site.test/open' }, text: { cn: '去看看' } },
};

test('an advertisement that an older version has kept still shows', async () => {
  const app = await openApp({
    account: { orientation_aim: 'career' },
    storage: { ...pastLaunch, ...status, splash_screen_configs: JSON.stringify([advertisement]) },
    answers: { getSplashScreenConfig: new Error('offline') },
  });
  // The configuration is stored, but the picture isn't on the phone yet, so there is nothing to
  // show. Once the file exists, a restart is enough, though the request for the configuration
  // fails.
  expect(app.text()).not.toContain('去看看');
  phone.files.set('/documents/SplashScreens/开学 季.jpg', 'picture');
  await app.restart();
  expect(app.text()).toContain('去看看');
});

test.each(['ios', 'android'] as const)('leaving the page of the advertisement goes on to the app, on %s', async os => {
  const app = await openApp({
    os,
    account: { orientation_aim: 'career' },
    storage: { ...pastLaunch, ...status, splash_screen_configs: '[]' },
    answers: {
      getSplashScreenConfigVersion: { config: { get_splash_screen: { version: '2' } } },
      getSplashScreenConfig: { config: { get_splash_screen: { configs: [advertisement] } } },
    },
  });
  // The first start begins with an empty list and fetches the advertisement; the test uses it in
  // the second.
  await app.restart();
  await app.press('去看看');
  expect(app.routes().at(-1)).toMatchObject({ params: { uri: 'https://site.test/open' } });
  // Longer than the countdown would have lasted. Going back must still lead on to the app and not
  // to the launch screen.
  await app.wait(10_000);
  await app.back();
  await app.wait(100);
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
});

test('a retry during the log-out waits for it, and nothing of the old account reaches the guest', async () => {
  let ended: (answer?: unknown) => void = () => {};
  const app = await openApp({
    account: { orientation_aim: 'career' },
    storage: { ...pastLaunch, ...status, ondrel_expires_date: '1000', ondrel_token: 'old', ondrel_client_id: 'old' },
    answers: { apiLogout: new Promise(resolve => (ended = resolve)) },
  });
  await app.press('4 跳过');
  await app.wait(6000);
  // The retry is pressed while the log-out is open, so it may not start an account yet: a second
  // later the loading screen is still there.
  await app.press('卡住了？点击重试');
  await app.wait(1000);
  expect(app.routes()).toEqual([{ routeName: 'main_loading' }]);
  await app.wait(0);
  ended();
  await app.wait(100);
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
  expect(app.stored('ondrel_token')).toBeUndefined();
  // Nothing is left among the phone's secrets, so no late step has written the old account's data
  // back.
  expect(phone.secrets.size).toBe(0);
});

test('an app that the back key has closed starts over, though its process went on', async () => {
  await openApp({ route: 'settings' });
  const { cleanup } =
    require('@testing-library/react-native/pure') as typeof import('@testing-library/react-native/pure');
  // Counted before the tree is taken down: closing resets the phase to `launch`, but sends nothing
  // until the app is opened again.
  const requests = phone.sent.length;
  await cleanup();
  const { phase } = require('#/core/navigation') as typeof import('#/core/navigation');
  expect([phase.route, phone.sent.length]).toEqual(['launch', requests]);
});
