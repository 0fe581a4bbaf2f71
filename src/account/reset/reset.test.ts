/*
 * Drives the account screens through a whole app with canned service answers. A test types into
 * fields found by their label or placeholder, presses a button through told and compares the
 * messages that come back, then looks at the requests sent and the routes left. Answers stay in
 * force until replaced, so the order of the steps matters: each refusal is tried before the answer
 * that lets the flow go on.
 */
import { openApp } from '../../../test/openApp';
import { told } from '../../../test/told';

const phone = '13800138000';
const exists = '/api/account/exist/';
const codes = '/api/account/send_sms_code/';
/**
 * The general message, expected where a failure has no text of its own.
 */
const network = 'Network or other connectivity error. Please retry again later.';

/** A guest taps something that takes an account, and can't remember the password. */
async function openReset() {
  // English is set so that messages can be compared word for word; is_trial makes the user a
  // guest, who is led to the log-in.
  const app = await openApp({ language: 'en', route: 'settings', account: { is_trial: true } });
  await app.press('Personal');
  await app.press('Forget password?');
  return app;
}

/**
 * The captcha service's verdict in the shape the app reads.
 */
const solution = (verify: boolean) => ({ captcha_sqlstore: { verify } });

test('a forgotten password of a phone account', async () => {
  const app = await openReset();
  // The field is found by its placeholder, which has the same words as the message for an empty
  // account.
  const account = 'Email/Phone cannot be empty';
  expect(app.hits).toContainEqual(expect.objectContaining({ el: 'forgetpassword' }));

  expect(await told(app, 'Next')).toEqual(['Email/Phone cannot be empty']);
  // One digit short, a wrong first digit, a country code in front, and a domain without a dot.
  for (const wrong of ['1380013800', '23800138000', '+8613800138000', 'tom@x']) {
    await app.type(account, wrong);
    expect(await told(app, 'Next')).toEqual(['Wrong format']);
  }
  // None of the malformed accounts led to a lookup.
  expect(app.sent(exists)).toEqual([]);
  await app.type(account, phone);
  // An answer without the exist field counts as no account.
  for (const none of [{ exist: false }, {}]) {
    app.answer(exists, none);
    expect(await told(app, 'Next')).toEqual(['The account does not exist']);
  }
  app.answer(exists, { exist: true });
  expect(await told(app, 'Next')).toEqual(['Please enter verification code']);
  await app.type('Verification', 'x7kp');
  // The service may know the captcha no more.
  for (const wrong of [solution(false), { errors: [{}] }]) {
    app.answer('getCaptcha', wrong);
    expect(await told(app, 'Next')).toEqual(['Wrong verification code']);
  }
  // Until the captcha is accepted no SMS is asked for, even though the account was found.
  expect(app.sent(codes)).toEqual([]);
  app.answer('getCaptcha', solution(true));
  expect(await told(app, 'Next')).toEqual([]);
  expect(app.text()).toMatch(/Verification code sent to 13800138000\nVerification\nResend\(59s\)/);

  // The first code was requested by Next on the screen before, so the count starts at one before
  // any press of Resend.
  const sent = [app.sent(codes).length];
  for (let press = 2; press <= 5; press += 1) {
    // Outlasts the countdown that began at 59 s, so that Resend can be pressed again.
    await app.wait(60_000);
    // Only the difference counts: each entry is what one press added.
    const before = app.sent(codes).length;
    await told(app, 'Resend');
    sent.push(app.sent(codes).length - before);
  }
  // The entries stand for requests one to five: the fourth sends nothing to this address, the
  // fifth does again.
  expect(sent).toEqual([1, 1, 1, 0, 1]);
  expect(app.sent(codes)[0]).toEqual({ phone, kind: 'reset' });

  await app.type('Verification', '1234');
  // Only the exact 'ok' is a success; 'OK' is told as a wrong code.
  app.answer('/api/account/verify_sms_code/', { success: 'OK' });
  expect(await told(app, 'Next')).toEqual(['Wrong verification code']);
  app.answer('/api/account/verify_sms_code/', { success: 'ok' });
  await told(app, 'Next');
  expect(app.sent('/api/account/verify_sms_code/')[0]).toEqual({ phone, code: '1234', kind: 'reset' });

  // The next three presses walk through the order of the checks: empty, then different, then too
  // short.
  expect(await told(app, 'Confirm')).toEqual(['Please enter password']);
  await app.type(' No less than 6 characters', 'short');
  expect(await told(app, 'Confirm')).toEqual(['The passwords must be the same']);
  await app.type('Retype new password', 'short');
  expect(await told(app, 'Confirm')).toEqual(['No less than 6 characters']);
  await app.type(' No less than 6 characters', 'secret2');
  await app.type('Retype new password', 'secret2');
  app.answer('/api/account/password_reset_phone/', { success: 'error' });
  expect(await told(app, 'Confirm')).toEqual(['Wrong verification code']);
  app.answer('/api/account/password_reset_phone/', { success: 'ok' });
  await told(app, 'Confirm');
  // Phone and code were typed on earlier screens and arrive here through the shared store.
  expect(app.sent('/api/account/password_reset_phone/').at(-1)).toEqual({ phone, password: 'secret2', code: '1234' });
  expect(app.text()).toContain('Log In');
});

test('an e-mail account gets its new password on the site', async () => {
  const app = await openReset();
  app.answer(exists, { exist: true });
  app.answer('getCaptcha', solution(true));
  await app.type('Verification', 'x7kp');
  await app.type('Email/Phone cannot be empty', 'tom@example.com');
  await told(app, 'Next');
  // An e-mail account passes the same captcha but causes no SMS.
  expect(app.sent(codes)).toEqual([]);
  expect(app.text()).toContain('/account/reset/');

  // Split at slashes this gives 'login?next=' and not 'login', so the web page keeps the link.
  await app.follow('https://site.test/account/login?next=/');
  expect(app.text()).toContain('login?next=/');
  // Here 'login' is a segment of its own, so the app returns to its own log-in screen.
  await app.follow('https://site.test/account/login/');
  expect(app.text()).toContain('Log In');
});

test('another phone number for the account', async () => {
  const app = await openApp({ os: 'ios', language: 'en', route: 'bing_account' });
  // Builds a bindPhone answer that is a refusal unless a status is given.
  const result = (sub_kind: string, error_msg = '', status = 'error') => ({
    profile: { bind_phone: { status, sub_kind, error_msg } },
  });
  await app.press('手机号');
  expect(app.text()).toContain('Change binding phone');
  await app.type('手机号', '123');
  expect(await told(app, 'Verification')).toEqual(['Wrong format']);
  // The malformed number was stopped before any lookup.
  expect(app.sent(exists)).toEqual([]);

  await app.type('手机号', phone);
  app.answer(exists, { exist: true });
  expect(await told(app, 'Verification')).toEqual(['This number already exists, please back to login']);
  // A lookup that can't be reached gets the general message, while a failed code request below has
  // its own.
  app.answer(exists, new Error('offline'));
  expect(await told(app, 'Verification')).toEqual([network]);
  app.answer(exists, { exist: false });
  app.answer(codes, new Error('offline'));
  expect(await told(app, 'Verification')).toEqual(['Failed to send verification code. Please try again']);
  app.answer(codes, undefined);
  expect(await told(app, 'Verification')).toEqual([]);
  expect(app.sent(codes).at(-1)).toEqual({ phone, kind: 'bind' });
  expect(app.text()).toContain('Resend(59s)');

  await app.type('Password', 'secret1');
  // Without a code, Confirm neither tells anything nor sends anything.
  expect(await told(app, 'Confirm')).toEqual([]);
  expect(app.sent('bindPhone')).toEqual([]);
  await app.type('Verification', '1234');
  // A known sub_kind has its own text, an unknown one shows the service's error_msg, and without
  // that the general message is left. An empty status or a null bind_phone is no success either.
  for (const [answer, message] of [
    [result('errs_tip:password_wrong'), 'Password Error'],
    [result('errs_tip:other', 'Not today'), 'Not today'],
    [result('errs_tip:other'), network],
    [result('', '', ''), network],
    [{ profile: { bind_phone: null } }, network],
  ] as const) {
    app.answer('bindPhone', answer);
    expect(await told(app, 'Confirm')).toEqual([message]);
  }
  // Silences the expected warning and records it. The log has to name the failed operation, but
  // the typed password must not appear in it.
  const log = jest.spyOn(console, 'warn').mockImplementation();
  app.answer('bindPhone', { errors: [{ message: 'Internal error' }], data: null });
  expect(await told(app, 'Confirm')).toEqual([network]);
  expect(log.mock.calls.flat().join('\n')).toContain('bindPhone');
  expect(log.mock.calls.flat().join('\n')).not.toContain('secret1');

  app.answer('bindPhone', result('', '', 'ok'));
  // The profile now carries the number that the page is expected to show after the bind.
  app.answer('getMeProfile', { profile: { me: { uuid: 'tom', phone } } });
  expect(await told(app, 'Confirm')).toEqual([]);
  expect(app.sent('bindPhone').at(-1)).toEqual({ code: '1234', phone, kind: 'bind', password: 'secret1' });
  expect(app.routes().at(-1)!.routeName).toBe('bing_account');
  expect(app.text()).toContain(phone);
});

test('the first e-mail address of an account', async () => {
  const account = { email: 'x@placeholder.test' };
  const app = await openApp({ language: 'en', route: 'bing_emailorphone', params: { kind: 'email' }, account });
  await app.type('Password', 'secret1');
  await app.type('Email', 'tom@x');
  expect(await told(app, 'Confirm')).toEqual(['Wrong format']);
  await app.type('Email', 'tom@x.com');
  // This refusal has a message of its own, and the screen stays open for another try.
  const refusal = { status: 'error', sub_kind: 'errs_tip:email_bound' };
  app.answer('bindEmail', { profile: { bind_email: refusal } });
  expect(await told(app, 'Confirm')).toEqual(['This mailbox is already bound. Please enter the new mailbox']);
  app.answer('bindEmail', { profile: { bind_email: { status: 'ok' } } });
  await told(app, 'Confirm');
  expect(app.sent('bindEmail').at(-1)).toEqual({ email: 'tom@x.com', password: 'secret1' });
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
});

test('a new password in place of the current one', async () => {
  const app = await openApp({ language: 'en', route: 'fix_password' });
  // Retypes both new fields on each call, while the current password typed below stays as it is.
  const change = async (password: string, again: string) => {
    await app.type('New password', password);
    await app.type('Confirm password', again);
    return told(app, 'Change Password', 1);
  };
  await app.type('Password', 'old');
  // With an empty repeat the press tells nothing, not even that the password is too short.
  expect(await change('short', '')).toEqual([]);
  // The repeats differ in the next three as well, yet the password's own fault is told first. The
  // 33 letters are one over the limit of 32.
  expect(await change('short', 'other')).toEqual(['No less than 6 characters']);
  expect(await change('a'.repeat(33), 'other')).toEqual(['No more than 32 characters']);
  expect(await change('with blank', 'other')).toEqual(['Invalid password']);
  // The blank at the end of the repeat counts: the values are compared untrimmed.
  expect(await change('secret2', 'secret2 ')).toEqual(['Different passwords for the two input']);
  expect(app.sent('changePassword')).toEqual([]);

  const answer = (status: string) => ({ profile: { change_password: { status, sub_kind: 'errs_tip:other' } } });
  // The sub_kind is a general one, yet a refusal is told as a wrong password; only the lost
  // connection below gets the network message.
  app.answer('changePassword', answer('error'));
  expect(await change('secret2', 'secret2')).toEqual(['Password input error']);
  app.answer('changePassword', new Error('offline'));
  expect(await change('secret2', 'secret2')).toEqual([network]);
  app.answer('changePassword', answer('ok'));
  expect(await change('secret2', 'secret2')).toEqual(['Modify successfully']);
  // The repeat is not part of the request.
  expect(app.sent('changePassword').at(-1)).toEqual({ old_password: 'old', password: 'secret2' });
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
});

describe('a phone number for an account without one', () => {
  async function open(params = {}) {
    const app = await openApp({ language: 'en', route: 'single_phone_bind', params });
    // The number is free unless a test says otherwise.
    app.answer(exists, { exist: false });
    return app;
  }

  test('is bound with a code and a password', async () => {
    const steps: string[] = [];
    // Records the top route at the moment of the call, which shows whether the screen had closed
    // by then.
    const app = await open({ needCancel: true, onSuccessful: () => steps.push(app.routes().at(-1)!.routeName) });
    const submit = () => told(app, 'Submit');
    expect(await submit()).toEqual(['Please enter phone number']);
    await app.type('Please enter phone number', phone);
    expect(await submit()).toEqual(['Please enter password']);
    await app.type(' No less than 6 characters', 'secret2');
    app.answer(exists, { exist: true });
    // A taken number is told on the page and not as a message, so told returns nothing here.
    expect(await submit()).toEqual([]);
    expect(app.text()).toContain('This number already exists, please back to login');
    app.answer(exists, { exist: false });
    expect(await submit()).toEqual(['Please enter verification code']);
    // The note on the page goes away once the lookup finds the number free.
    expect(app.text()).not.toContain('This number already exists');

    await told(app, 'Verification');
    // The whole list is compared: the submits before this sent no code.
    expect(app.sent(codes)).toEqual([{ phone, kind: 'reg' }]);
    await app.type('Verification', '1234');
    app.answer('/api/account/phone/add/', { success: 'error' });
    expect(await submit()).toEqual(['Wrong verification code']);
    app.answer('/api/account/phone/add/', { success: 'ok' });
    expect(await submit()).toEqual([]);
    expect(app.sent('/api/account/phone/add/').at(-1)).toEqual({ phone, code: '1234', password: 'secret2' });
    expect(steps).toEqual(['main_tab']);
  });

  // Each row has the test's name, the screen's params and the number of logouts expected.
  test.each([
    ['ends the session of whoever gives up', {}, 1],
    ['is not needed where the caller says so', { notLogOut: true }, 0],
  ])('%s', async (_, params, logouts) => {
    const app = await open(params);
    await app.back();
    expect(app.text()).toContain('Do you want to quit login ?');
    await app.press('Cancel');
    // Cancel leaves the screen open above the main tab.
    expect(app.routes()).toHaveLength(2);
    await app.back();
    await app.press('Quit');
    await app.wait(100);
    expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
    // Both cases end on the main tab, so only the logout count tells them apart.
    expect(app.calls('apiLogout')).toHaveLength(logouts);
  });
});
