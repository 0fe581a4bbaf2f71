/*
 * Drives the app through logging in and registering with prepared answers, then checks the
 * messages, requests, stored values and open routes. A test opens the flow as a trial guest, types
 * and presses its way through the screens, and reads from told which messages a press brought up.
 * An answer set with app.answer holds for the requests that follow, so its place among the presses
 * matters. The later tests cover accounts without an aim, failures, both kinds of registration,
 * leaving the flow and the agreements.
 */
import type { LogIn } from '#/core/withAccount';
import { type App, type AppOptions, openApp } from '../../../test/openApp';
import { told } from '../../../test/told';

const trial = { is_trial: true };
const guestStatus = { UserState: '{"stage":"undergraduate","grade":"junior","scene":"graduate_abroad"}' };
/**
 * What the service should be sent for guestStatus: its stage arrives as degree and its scene as
 * aim, while the grade keeps its name.
 */
const guestChoice = { degree: 'undergraduate', grade: 'junior', aim: 'graduate_abroad' };

/** A guest taps something that takes an account. */
async function openFlow(options: AppOptions = {}, logIn: LogIn = {}) {
  // The options come last, so a test's own storage replaces guestStatus as a whole. That is why
  // tests that set position_time spread guestStatus into their storage again.
  const app = await openApp({ language: 'en', route: 'main_tab', account: trial, storage: guestStatus, ...options });
  const { withAccount } = require('#/core/withAccount') as typeof import('#/core/withAccount');
  // Deferred so that the flow opens during the wait below instead of before it.
  setTimeout(() => withAccount({ isTrial: true }, () => {}, logIn));
  await app.wait(10);
  return app;
}

/** Logs in to an account that the service knows. */
async function logIn(app: App) {
  await app.type('test_input_account', 'tom@example.com');
  await app.type('test_input_password', 'secret1');
  await app.press('read and agree');
  // An empty list means that the log-in brought up no message.
  return told(app, 'test_login');
}

/**
 * With these answers the look-up and the log-in succeed, so a test has to add only what happens
 * afterwards.
 */
const known = { '/api/account/exist/': { exist: true }, loginWithEmail: 'success' };
/**
 * profile({}) is an account without an aim. Passing orientation_aim makes it one that can go
 * straight back to where the guest was.
 */
const profile = (values: object) => ({ profile: { me: { uuid: 'tom', ...values } } });

test('a guest logs in and goes on where they were', async () => {
  // Records the order of events after the log-in: first the route on top when onSuccessful runs,
  // then the request to the assistant. The result ['main_tab', 'assistant'] shows that the flow
  // had already closed when the callback ran.
  const steps: string[] = [];
  const onSuccessful = () => steps.push(app.routes().at(-1)!.routeName);
  const storage = { ...guestStatus, position_time: 'first' };
  const app = await openFlow({ storage }, { loginTip: 'Tip', onSuccessful });
  expect(app.text()).toMatch(/Welcome to Quorvane\nTip/);

  // The three presses meet the checks in turn: empty fields, the missing agreement, then the
  // format. None of them may reach the look-up, which the empty list of requests confirms.
  expect(await told(app, 'test_login')).toEqual(['Email/Phone cannot be empty']);
  await app.type('test_input_account', '23800138000');
  await app.type('test_input_password', 'secret1');
  expect(await told(app, 'test_login')).toEqual(['agree the agreement and the policy first']);
  await app.press('read and agree');
  expect(await told(app, 'test_login')).toEqual(['Wrong format']);
  expect(app.sent('/api/account/exist/')).toEqual([]);

  await app.type('test_input_account', 'Tom@Example.com');
  expect(await told(app, 'test_login')).toEqual(['The account does not exist']);
  expect(app.sent('/api/account/exist/')).toEqual([{ email: 'tom@example.com' }]);

  app.answer('/api/account/exist/', { exist: true });
  app.answer('loginWithEmail', 'forbidden');
  // Counted beforehand because opening the app may already have fetched a profile. A refused
  // log-in must not fetch another.
  const profiles = app.sent('getMeProfile').length;
  expect(await told(app, 'test_login')).toEqual(['The account or password is incorrect']);
  expect(app.text()).toContain('Tom@Example.com');
  expect(app.sent('getMeProfile')).toHaveLength(profiles);

  app.answer('loginWithEmail', 'success');
  app.answer('getMeProfile', profile({ orientation_aim: 'graduate_abroad' }));
  // The function runs when the request arrives. void keeps the new length that push returns from
  // becoming the answer.
  app.answer('/kmwr/v1/app_user_login', () => void steps.push('assistant'));
  expect(await told(app, 'test_login')).toEqual([]);
  expect(steps).toEqual(['main_tab', 'assistant']);
  // The last call is the one that succeeded, as the forbidden attempt was recorded before it. The
  // address goes out in lower case here, while the assistant below gets it as it was typed.
  expect(app.calls('loginWithEmail').at(-1)).toMatchObject(['tom@example.com', null, 'secret1', {}]);
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
  expect(app.sent('/kmwr/v1/app_user_login')).toMatchObject([{ phone: null, email: 'Tom@Example.com' }]);
  // 604,800,000 ms are 7 × 24 × 3,600 × 1,000, so the log-in expires a week from now. The second
  // of tolerance covers the time that the test itself takes.
  expect(Math.abs(Date.now() + 604_800_000 - Number(app.stored('ondrel_expires_date')))).toBeLessThan(1000);
  // The next account on this phone doesn't inherit this one's plans.
  expect(app.stored('position_time')).toBe('not-first');
});

// The columns are the stored position_time, the service's answer to the guest's choice, the route
// reached and position_time afterwards. After an error the value stays 'first' and the wizard
// opens. After 'ok' it becomes 'not-first' and the wizard is skipped.
test.each([
  ['a choice that could not be handed over', 'first', { status: 'error' }, 'position', 'first'],
  ['a choice of the first start', 'first', { status: 'ok' }, 'main_tab', 'not-first'],
  ['no choice', 'not-first', undefined, 'position', 'not-first'],
])('an account without an aim, with %s', async (_, positionTime, answer, route, positionTimeAfter) => {
  const onSuccessful = jest.fn();
  const storage = { ...guestStatus, position_time: positionTime };
  const app = await openFlow({ storage, answers: { ...known, getMeProfile: profile({}) } }, { onSuccessful });
  app.answer('profile.set_user_orientation', { profile: { set_user_orientation: answer } });
  expect(await logIn(app)).toEqual([]);
  await app.wait(100);
  expect(app.routes()).toMatchObject([{ routeName: route }]);
  expect(app.stored('position_time')).toBe(positionTimeAfter);
  // An account without an aim starts the app anew instead of returning to the guest's place, so
  // the callback is dropped even where main_tab is reached.
  expect(onSuccessful).not.toHaveBeenCalled();
  // The row without an answer expects no request at all: with 'not-first' stored, there is no
  // choice to hand over.
  expect(app.sent('profile.set_user_orientation')).toEqual(answer ? [guestChoice] : []);
});

// The route in resume has to outlast the restart into the wizard, and must be used up once it has
// opened.
test('what an account was needed for opens after the wizard, once', async () => {
  const app = await openFlow(
    { answers: { ...known, getMeProfile: profile({}) } },
    { resume: { routeName: 'settings' } },
  );
  await logIn(app);
  await app.scrollToEnd();
  await app.press('Begin now');
  for (const choice of ['College student', '3rd year']) {
    await app.press(choice);
    await app.wait(250);
    // The profile gains its aim only while the wizard is being answered. Had it come with one at
    // the log-in, the wizard would not have opened.
    app.answer('getMeProfile', profile({ orientation_aim: 'graduate_abroad' }));
  }
  await app.wait(3000);
  expect(app.routes()).toMatchObject([{ routeName: 'main_tab' }, { routeName: 'settings' }]);
  // Signing out starts the app again. If resume were still kept, settings would open a second time
  // on top of main_tab.
  await app.press('Sign Out');
  await app.wait(3000);
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
});

const network = 'Network or other connectivity error. Please retry again later.';

// Each row breaks one step, by a lost connection or by an answer that the app doesn't know, such
// as 'locked'. The message is the same in every case.
test.each([
  ['the look-up fails', { '/api/account/exist/': new Error('offline') }],
  ['the look-up is refused', { '/api/account/exist/': { status: 'error' } }],
  ['the log-in fails', { ...known, loginWithEmail: new Error('offline') }],
  ['the log-in answers something new', { ...known, loginWithEmail: 'locked' }],
])('when %s, the user is told and can try again', async (_, answers) => {
  const app = await openFlow({ os: 'ios' });
  for (const [name, answer] of Object.entries(answers)) app.answer(name, answer);
  expect(await logIn(app)).toEqual([network]);
  expect(app.text()).toContain('tom@example.com');
  // Nothing is typed or ticked again before this press, so it also shows that the form kept its
  // contents.
  expect(await told(app, 'test_login')).toEqual([network]);
});

// The first text completes the test's name. The others are the stored position_time, the profile
// that comes on the second try, and the choices that should then have been sent.
test.each([
  ['', 'not-first', undefined, []],
  [', for an account without an aim too', 'first', profile({}), [guestChoice]],
])(
  'a log-in whose profile does not come is finished by the loading screen%s',
  async (_, position_time, answer, sent) => {
    const app = await openFlow({ os: 'ios', storage: { ...guestStatus, position_time } });
    // This answer hides the test's parameter of the same name inside the loop only. The parameter
    // is used below, for the retry.
    for (const [name, answer] of Object.entries(known)) app.answer(name, answer);
    app.answer('getMeProfile', new Error('offline'));
    await logIn(app);
    expect(app.routes()).toEqual([{ routeName: 'main_loading' }]);
    app.answer('getMeProfile', answer);
    // The account is logged in by now, so the retry needs only the profile. With 'first' stored,
    // it also hands over the guest's choice that the interrupted log-in had left unsent.
    await app.press('Retry');
    expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
    expect(app.sent('profile.set_user_orientation')).toEqual(sent);
  },
);

test('a new account by phone', async () => {
  const onSuccessful = jest.fn();
  const app = await openFlow({}, { onSuccessful });
  const exists = '/api/account/exist/';
  // A function rather than a number, so that each use counts the requests made up to then.
  const codes = () => app.sent('/api/account/send_sms_code/').length;
  await app.press('Sign Up');
  await app.press('Sign up with Email');
  await app.type('Email', 'old@x.com');
  // The form has this title written into it instead of taking it from I18n, so it reads the same
  // in the English app.
  await app.press('手机注册');
  expect(await told(app, 'Next')).toEqual(['agree the agreement and the policy first']);
  await app.press('read and agree');
  await app.type('Please enter phone number', '13800138000');

  app.answer(exists, { exist: true });
  await told(app, 'Verification');
  expect(app.text()).toContain('This number already exists, please back to login');
  app.answer(exists, { exist: false });
  app.answer('/api/account/send_sms_code/', { error: 'too many' });
  expect(await told(app, 'Verification')).toEqual(['Failed to send verification code. Please try again']);
  app.answer('/api/account/send_sms_code/', { success: 'ok' });
  await told(app, 'Verification');
  expect(app.sent('/api/account/send_sms_code/').at(-1)).toEqual({ phone: '13800138000', kind: 'reg' });
  expect(app.text()).toContain('Resend(59s)');
  // The countdown belongs to the store and not to the phone form. It shows 59 seconds, 30 seconds
  // pass on the e-mail form, and 29 are left on return, with the number still filled in.
  await app.press('Sign up with Email');
  await app.wait(30_000);
  await app.press('手机注册');
  expect(app.text()).toMatch(/13800138000\n.*\n?Resend\(29s\)/);
  await app.wait(29_000);
  expect(app.text()).toContain('Resend(0s)');
  await app.wait(1000);
  const sent = [];
  // Counts on from the successful request above, which was the first. The wait of 60 seconds lets
  // each countdown run out before the next press. The expected [1, 1, 0, 1] means that the fourth
  // press sends no code and the fifth does again.
  for (let press = 2; press <= 5; press += 1) {
    const before = codes();
    await told(app, 'Resend');
    sent.push(codes() - before);
    await app.wait(60_000);
  }
  expect(sent).toEqual([1, 1, 0, 1]);

  // Only the exact 'ok' confirms a code, so 'OK' has to be reported as a wrong one.
  app.answer('/api/account/verify_sms_code/', { success: 'OK' });
  expect(await told(app, 'Next')).toEqual(['Wrong verification code']);
  app.answer('/api/account/verify_sms_code/', { success: 'ok' });
  await app.type('Verification', '1234');
  const signUps = () => app.hits.filter(hit => hit.el === 'signup').length;
  // Going on to the next screen and back must not count as another view of the sign-up page.
  const before = signUps();
  await told(app, 'Next');
  await app.back();
  expect(signUps()).toBe(before);
  await told(app, 'Next');

  await app.type('Nickname', 'tom');
  await app.type(' No less than 6 characters', 'a b c d');
  expect(await told(app, 'Register', 1)).toEqual(['Invalid password']);
  await app.type(' No less than 6 characters', 'abcdef');
  app.answer('registerWithEmail', 'NAME_ALREADY_IN_USE');
  expect(await told(app, 'Register', 1)).toEqual(['Name already exists, please choose another one.']);
  // A refused name leaves both fields filled in, so the user has to change only the name.
  expect(app.text()).toMatch(/tom\nabcdef/);
  app.answer('registerWithEmail', 'success');
  app.answer('getMeProfile', profile({ orientation_aim: 'career' }));
  await told(app, 'Register', 1);
  // The order is e-mail, name, password, phone and code. A registration by phone leaves the e-mail
  // null.
  expect(app.calls('registerWithEmail').at(-1)!.slice(0, 5)).toEqual([null, 'tom', 'abcdef', '13800138000', '1234']);
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
  expect(onSuccessful).toHaveBeenCalledTimes(1);
});

test('a new account by e-mail', async () => {
  const app = await openFlow({ answers: { registerWithEmail: 'success', getMeProfile: profile({}) } });
  await app.press('Sign Up');
  // Typed and then abandoned for the e-mail form. The null phone in the registration below shows
  // that the leftover number isn't sent along.
  await app.type('Please enter phone number', '13800138000');
  await app.press('Sign up with Email');
  await app.press('read and agree');
  expect(await told(app, 'Next')).toEqual(['Please enter email']);
  await app.type('Email', 'tom@x');
  expect(await told(app, 'Next')).toEqual(['Wrong format']);
  await app.type('Email', 'tom@x.com');
  app.answer('/api/account/exist/', { exist: true });
  expect(await told(app, 'Next')).toEqual(['This number already exists, please back to login']);
  app.answer('/api/account/exist/', { exist: false });
  await told(app, 'Next');
  await app.type('Nickname', 'tom');
  await app.type(' No less than 6 characters', 'abcdef');
  await told(app, 'Register', 1);
  expect(app.calls('registerWithEmail')[0]!.slice(0, 5)).toEqual(['tom@x.com', 'tom', 'abcdef', null, null]);
  // Only a log-in ends after a week.
  expect([app.sent('/kmwr/v1/app_user_login').length, app.stored('ondrel_expires_date')]).toEqual([1, undefined]);
  expect(app.routes()).toMatchObject([{ routeName: 'position' }]);
});

// Going back twice closes the flow: first from the registration to the log-in page, then out to
// main_tab.
test('a guest who changes their mind leaves by the way they came', async () => {
  const onSuccessful = jest.fn();
  const app = await openFlow({}, { onSuccessful, resume: { routeName: 'settings' } });
  await app.press('Sign Up');
  await app.back();
  expect(app.text()).toContain('Log In');
  await app.back();
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
  expect(onSuccessful).not.toHaveBeenCalled();

  const { phase } = require('#/core/navigation') as typeof import('#/core/navigation');
  // Loading anew would open settings if resume had outlived the flow. Only main_tab may be there,
  // so leaving has to drop it.
  setTimeout(() => phase.enter('main_loading'));
  await app.wait(1000);
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
});

test('the agreements open over the page, also before they have arrived', async () => {
  // The promise runs its function at once, so arrive already is the real resolve when the app
  // opens. Until the test calls it, the request for the agreement stays pending.
  let arrive = (_: unknown) => {};
  const later = new Promise(resolve => {
    arrive = resolve;
  });
  const app = await openFlow({ answers: { get_user_agreement: later } });
  await app.press('《Privacy Policy》', 0);
  // The text is still on its way here, so the title must not wait for it.
  expect(app.text()).toContain('Privacy Policy');
  arrive({ dynamic_config: { get_app_agreement: { disclaimer: 'What we collect' } } });
  await app.wait(100);
  expect(app.text()).toContain('What we collect');
  await app.press('Close');
  expect(app.text()).not.toContain('What we collect');
});
