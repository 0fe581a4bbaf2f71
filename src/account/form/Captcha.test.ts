/*
 * Checks how a captcha recovers from failed requests and wrong solutions, with service answers set
 * by hand.
 */
import { Captcha } from './Captcha';

/**
 * An Error is stored as it is, to make the request fail; other values are wrapped the way the
 * service nests them.
 */
const answer = (name: string, field: string, value: unknown) =>
  phone.answers.set(name, value instanceof Error ? value : { captcha_sqlstore: { [field]: value } });

test('a captcha always comes to a picture or a way to get one', async () => {
  const captcha = new Captcha();
  answer('getNewCaptcha', 'new', new Error('offline'));
  await captcha.renew();
  expect([captcha.status, captcha.url]).toEqual(['failed', null]);

  // After a failure `reload` asks for a new captcha, so this answer is used and the version stays
  // 0.
  answer('getNewCaptcha', 'new', 'a');
  await captcha.reload();
  expect(captcha.url).toMatch(/\/captcha\/a\/get\?v=0$/);
  answer('getCaptcha', 'reload', true);
  await captcha.reload();
  expect(captcha.url).toMatch(/\/captcha\/a\/get\?v=1$/);

  // A refusal and a failed request must both end in a new id.
  for (const refusal of [false, new Error('offline')]) {
    const id = `after ${refusal}`;
    answer('getNewCaptcha', 'new', id);
    answer('getCaptcha', 'reload', refusal);
    await captcha.reload();
    expect(captcha.url).toContain(id);
  }
});

test('a wrong solution is told and brings another captcha', async () => {
  const captcha = new Captcha();
  answer('getNewCaptcha', 'new', 'a');
  await captcha.renew();
  answer('getNewCaptcha', 'new', 'b');
  answer('getCaptcha', 'verify', true);
  expect(await captcha.verify('right')).toBe(true);
  answer('getCaptcha', 'verify', false);
  expect(await captcha.verify('wrong')).toBe(false);
  expect(phone.toasts).toEqual(['验证码错误']);
  // `verify` doesn't wait for the renewal it starts, so a timer turn lets that finish first.
  await new Promise<void>(resolve => setTimeout(() => resolve()));
  expect(captcha.url).toContain('/b/');
});
