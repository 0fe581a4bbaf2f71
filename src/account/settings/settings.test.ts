/*
 * Runs the settings area through the whole app: `openApp` starts it on a route, the tests press
 * and type by visible text, then look at toasts, routes, requests and native calls. Server and
 * native answers are replaced by name with `app.answer`, where an Error stands for a failed call.
 * The global `phone` gives the device's storage, secrets and files. Where no language is set, the
 * app is in Chinese, so the button texts are too.
 */
import { openApp } from '../../../test/openApp';

/**
 * Shared by the tests as the answer of a call that fails for want of a connection.
 */
const offline = new Error('offline');

// Saves three times: the name is refused, then the tag request fails, then the tag is refused,
// which does not stop the save.
test('a profile is edited: a taken name keeps the page, the next try saves all of it', async () => {
  const account = { orientation_degree: 'postgraduate', gender: null, bio: 'hi' };
  const app = await openApp({ route: 'settings', language: 'en', account });
  await app.press('Personal');
  await app.type('Nickname', 'Tom');
  // A single space counts as blank, and as the account had 'hi', the request below carries an
  // empty bio.
  await app.type('Autograph', ' ');

  app.answer('/api/account/save/', { error: 'x' });
  await app.press('Save');
  await app.wait(100);
  expect(app.toasts).toEqual(['The name existed']);
  expect(app.text()).toContain('Tom');
  // No gender is sent, since the account has none and none was picked yet.
  expect(app.sent('/api/account/save/')).toEqual([{ name: 'Tom', bio: '', major: 'computer_science' }]);
  // The refused name ended the save before the institute's tag.
  expect(app.sent('set_user_tag')).toEqual([]);

  app.answer('/api/account/save/', undefined);
  // A lost connection is no refusal, so the page stays open with a second toast.
  app.answer('set_user_tag', offline);
  await app.press('Girls');
  await app.wait(1000);
  await app.press('Save');
  await app.wait(100);
  expect(app.toasts).toHaveLength(2);
  expect(app.routes().at(-1)).toMatchObject({ routeName: 'personal_center' });

  // An answer with status 'error' counts as a refusal, which the save passes over.
  app.answer('set_user_tag', { profile: { set_user_tag: { status: 'error' } } });
  // With the profile request failing too, the name shown at the end can only come from what the
  // save itself put into the app state.
  app.answer('getMeProfile', offline);
  await app.wait(1000);
  await app.press('Save');
  await app.wait(100);
  expect(app.sent('/api/account/save/').at(-1)).toMatchObject({ gender: 'female' });
  // The degree is not the account's `orientation_degree`, which was set to 'postgraduate' above.
  expect(app.sent('set_user_tag').at(-1)).toEqual({
    degree: 'undergraduate',
    institute_slug: 'cn.jianglan',
    field_of_study_key: 'computer_science',
  });
  expect(app.routes().at(-1)).toEqual({ routeName: 'settings' });
  await app.wait(1000);
  await app.press('Personal');
  expect(app.text()).toContain('Tom');
});

// 21 characters are refused. Twenty emoji pass, though their JavaScript length is 40, so
// characters count and not UTF-16 units.
test('the length of a nickname counts when it is saved', async () => {
  const app = await openApp({ route: 'personal_center' });
  await app.type('昵称', '名'.repeat(21));
  await app.press('保存');
  expect(app.toasts).toEqual(['昵称最多20个字']);
  await app.wait(1000);
  await app.type('昵称', '😀'.repeat(20));
  await app.press('保存');
  // The list has a single request, which also shows that the refused name was never sent.
  expect(app.sent('/api/account/save/')).toMatchObject([{ name: '😀'.repeat(20) }]);
});

// A link opens another screen on top while the save is still under way; closing whatever is on top
// would then remove the wrong one.
test.each([
  ['personal_center', 'Save', '/api/account/save/', {}],
  ['fix_password', 'Change Password', 'changePassword', { profile: { change_password: { status: 'ok' } } }],
])('a save on "%s" that ends late closes only its own screen', async (route, button, request, answer) => {
  const app = await openApp({ language: 'en', route });
  if (route === 'fix_password') {
    for (const field of ['Password', 'New password', 'Confirm password']) await app.type(field, 'secret1');
  }
  // The answer takes 500 ms: the link opens within that time, and the wait of 600 ms below goes
  // past it.
  app.answer(request, () => new Promise(resolve => setTimeout(() => resolve(answer), 500)));
  await app.press(button);
  await app.openLink('x-com-quorvane-adr://client/institute/cn.jianglan');
  expect(app.screens()).toEqual(['main_tab', route, 'institute']);
  await app.wait(600);
  expect(app.screens()).toEqual(['main_tab', 'institute']);
});

// The first photo is uploaded without pressing Save.
test('a new photo is kept at once, a failed upload is told', async () => {
  const app = await openApp({ os: 'ios', route: 'personal_center', language: 'en' });
  await app.press('Profile Photo');
  await app.press('Take Photo');
  // Counted after the upload that worked, so that the failed one below can be shown to ask for no
  // profile.
  const profiles = app.sent('getMeProfile').length;
  expect(app.calls('uploadAvatar')).toEqual([['file:///photo.jpg', 0.375, 150, 150]]);

  app.answer('uploadAvatar', offline);
  await app.wait(1000);
  await app.press('Profile Photo');
  await app.press('Choose from Album');
  expect(app.toasts).toHaveLength(1);
  expect(app.sent('getMeProfile')).toHaveLength(profiles);
});

/**
 * Title, starting route and the buttons to press. The cancellation has the same text on its notice
 * and on its confirmation, hence twice.
 */
const ends: [string, string, string[]][] = [
  ['sign-out', 'settings', ['退出登录']],
  ['cancellation', 'cancel_account', ['继续注销', '继续注销']],
];

// The guest login happens once, and the plans stored on the device outlive the account.
test.each(ends)('%s leads to the app as a guest, who keeps the status', async (_, route, presses) => {
  const app = await openApp({ route });
  for (const text of presses) await app.press(text);
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
  expect(app.calls('autoLoginAsTrial')).toHaveLength(1);
  expect(app.stored('UserState')).toBe('{"stage":"undergraduate","grade":"senior","scene":"graduate_abroad"}');
});

/** A session with the AI assistant, as an older app has kept it. */
const assistant = { ondrel_token: 'token', ondrel_client_id: 'client', ondrel_expires_date: '9999999999999' };
/**
 * The count of secrets followed by the three stored values, to be compared with `nothing` below.
 */
const assistantLeft = () => [phone.secrets.size, ...Object.keys(assistant).map(key => phone.storage.get(key))];
const nothing = [0, undefined, undefined, undefined];

// Even when the guest login fails, the assistant's session must be gone from the device. The
// single secret checked at the start proves that there was one to remove.
test.each(ends)('%s without a connection ends where the user can try again', async (_, route, presses) => {
  const app = await openApp({ route, storage: assistant, answers: { autoLoginAsTrial: offline } });
  expect(phone.secrets.size).toBe(1);
  for (const text of presses) await app.press(text);
  expect(app.routes()).toEqual([{ routeName: 'main_loading' }]);
  expect(assistantLeft()).toEqual(nothing);
  // From here the guest login works again, so the retry reaches the main screen.
  app.answer('autoLoginAsTrial', undefined);
  await app.wait(6000);
  await app.press('卡住了？点击重试');
  await app.wait(0);
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
});

// The save asks for the profile, and that answer is held back until the user has signed out.
test('a profile that comes after the sign-out does not bring its user back', async () => {
  const app = await openApp({ route: 'settings', language: 'en' });
  // A placeholder until the promise below hands over its resolver, which happens at once, as the
  // executor runs synchronously.
  let arrive = (_: unknown) => {};
  app.answer('getMeProfile', new Promise(resolve => (arrive = resolve)));
  await app.press('Personal');
  await app.press('Save');
  // Later profile requests are answered as usual, while the held one stays pending.
  app.answer('getMeProfile', undefined);
  await app.wait(1000);
  await app.press('Sign Out');
  // The late answer names the old user; the page must still offer a login.
  arrive({ profile: { me: { uuid: 'old' } } });
  await app.wait(1000);
  await app.press('Profile');
  expect(app.text()).toContain('Log In');
});

// Promises that never settle stand for a server that does not answer. The session must survive the
// time-out, so that a second try can end it properly.
test('a sign-out without an answer is told after half a minute, and the user goes on as before', async () => {
  const app = await openApp({ route: 'settings' });
  app.answer('apiLogout', new Promise(() => {}));
  app.answer('getMeProfile', new Promise(() => {}));
  await app.press('退出登录');
  await app.wait(30_000);
  expect(app.toasts).toHaveLength(1);
  expect(app.routes().at(-1)).toMatchObject({ routeName: 'settings' });
  app.answer('apiLogout', undefined);
  app.answer('getMeProfile', undefined);
  await app.press('退出登录');
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
});

// The failing answers are set after the app has opened, so that its start is not affected.
test('a cancellation counts, though the connection is lost right after it', async () => {
  const answers = { apiLogout: offline, autoLoginAsTrial: offline, getMeProfile: offline };
  const app = await openApp({ route: 'cancel_account2', storage: assistant });
  for (const [name, answer] of Object.entries(answers)) app.answer(name, answer);
  await app.press('继续注销');
  await app.wait(30_000);
  // No toast appears: the cancellation itself went through, and only the steps after it failed.
  expect([app.toasts, app.routes()]).toEqual([[], [{ routeName: 'main_loading' }]]);
  expect(assistantLeft()).toEqual(nothing);
});

// Both kinds of failure must leave the session alone, so `apiLogout` may not be called.
test.each([
  ['a refusal', { profile: { cancel_account: { status: 'error' } } }],
  ['a lost connection', offline],
])('%s keeps the account', async (_, answer) => {
  const app = await openApp({ route: 'cancel_account2', answers: { 'profile.cancel_account': answer } });
  await app.press('继续注销');
  expect(app.toasts).toEqual(['注销失败']);
  expect(app.routes().at(-1)).toMatchObject({ routeName: 'cancel_account2' });
  expect(app.calls('apiLogout')).toEqual([]);
  await app.press('返回主页');
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
});

// The first answer has null for the text, which leaves the page with a refresh button; the second
// brings the text.
test('an agreement without a text can be asked for again', async () => {
  const answer = (user_agreement: string | null) => ({
    dynamic_config: { get_app_agreement: { user_agreement, disclaimer: 'What we collect' } },
  });
  const app = await openApp({ route: 'user_agreement', answers: { get_user_agreement: answer(null) } });
  app.answer('get_user_agreement', answer('Be kind'));
  await app.press('点击刷新');
  expect(app.text()).toContain('Be kind');
});

test('another language builds the app anew, the same one changes nothing', async () => {
  const app = await openApp({ route: 'settings', os: 'ios' });
  await app.press('语言设置');
  await app.press('中文');
  // The start screen and the settings are both still open, as the language was already Chinese.
  expect(app.routes()).toHaveLength(2);
  await app.wait(1000);
  await app.press('语言设置');
  await app.press('English');
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
  expect(app.calls('setPreferredLanguage')).toEqual([['English', expect.anything()]]);
  await app.open('disclaimer_info');
  expect(app.text()).toContain('1. What we collect');
});

// The second item lists the arguments expected for the native `clearCache`: on iOS `false` when
// the page opens and `true` after Yes, on Android no call at all.
test.each([
  ['android', []],
  ['ios', [false, true]],
] as const)('the cache is cleared on %s', async (os, asked) => {
  const app = await openApp({
    os,
    route: 'settings',
    language: 'en',
    storage: { BrowsingHistory: '[]', question_documents: '{}' },
  });
  phone.files.set('/documents/question/paper.pdf', '');
  await app.press('Clear Cache');
  await app.press('No');
  // Declining leaves the history in place.
  expect(app.stored('BrowsingHistory')).toBe('[]');
  await app.wait(1000);
  await app.press('Clear Cache');
  await app.press('Yes');
  // `??` goes on to the second value when the first is missing, so this holds only if both are
  // gone.
  expect(app.stored('BrowsingHistory') ?? app.stored('question_documents')).toBeUndefined();
  expect([...phone.files.keys()].filter(path => path.includes('question'))).toEqual([]);
  expect(app.calls('clearCache').map(([clear]) => clear)).toEqual(asked);
});

// The pattern covers the sign-out button as well as the rows for account binding and cancellation.
test('a guest is asked to log in for a profile, and has no session to end', async () => {
  const app = await openApp({ route: 'settings', language: 'en', account: { is_trial: true } });
  expect(app.text()).not.toMatch(/Sign Out|Account/);
  await app.press('Personal');
  expect(app.routes().at(-1)).toMatchObject({ routeName: 'auth_flows' });
});
