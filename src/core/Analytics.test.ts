/*
 * Runs the analytics module against a simulated phone and checks the hits and toasts that come
 * out. Each test loads the modules afresh, because the account, the user state and the client id
 * live in module variables and would carry over into the next test.
 */
import { Phone, pastLaunch } from '../../simulator/phone';

const student = { uuid: 'u1', isTrial: false, can_debug: false, orientation_aim: '', orientation_grade: 'senior' };

async function load(storage: Record<string, string> = {}) {
  jest.resetModules();
  // The phone must be in place before the `require` calls, since the module builds its user agent
  // and starts on the stored client id as it loads.
  globalThis.phone = new Phone({ os: 'android', language: 'cn', account: {}, storage });
  globalThis.fetch = jest.fn((url, init) => phone.fetch(String(url), init as object));
  const { Analytics } = require('./Analytics') as typeof import('./Analytics');
  const { UserState } = require('./UserState') as typeof import('./UserState');
  Analytics.setUserState(new UserState());
  await settled();
  return Analytics;
}
const settled = () => new Promise<void>(resolve => jest.requireActual('node:timers').setImmediate(resolve));

test('an event is one hit with its fields in order, whatever they hold', async () => {
  const analytics = await load();
  analytics.setConfig(student);
  analytics.sendGAIEvent('button', 'click', 'a&b=c 电');
  // An empty label sends nothing, so a single hit is expected below.
  analytics.sendGAIEvent('button', 'click', '');
  expect(jest.mocked(fetch).mock.calls).toEqual([
    [
      'https://analytics.test/a.gif?t=click&ec=button&ea=click&el=a%26b%3Dc%20%E7%94%B5&qvuid=u1&qvncid=0',
      { headers: { 'user-agent': 'com.quorvane.android.quorvane/version:3.10.0/build:3100' } },
    ],
  ]);
});

test('a page view says who looks, by the account or else by the stored status', async () => {
  const analytics = await load({
    ...pastLaunch,
    ana_cid: 'c1',
    UserState: JSON.stringify({ scene: 'graduate_abroad', grade: 'junior', stage: 'undergraduate' }),
  });
  analytics.sendGAIView('home');
  await settled();
  // From here the account's grade `senior` wins over the stored `junior`, while its empty
  // `orientation_aim` still falls back to the stored scene.
  analytics.setConfig(student);
  analytics.sendGAIView('institute_qinghai', { institute_level: '985' }, 1);
  await settled();
  const page = { t: 'pageview', cid: 'c1', cd4: 'graduate_abroad', cd8: 'undergraduate', cd6: '', cd9: '' };
  expect(phone.hits).toEqual([
    { ...page, el: 'home', qvncid: '0', cd3: 'user_unregistered', cd5: '', cd7: 'junior' },
    { ...page, el: 'institute_qinghai', qvuid: 'u1', qvncid: '1', cd3: 'user_registered', cd5: '985', cd7: 'senior' },
  ]);
});

test('who may debug sees the hits one after the other', async () => {
  const analytics = await load();
  jest.useFakeTimers();
  analytics.setConfig({ ...student, can_debug: true });
  // The toast drops the space and the Chinese characters alike, which leaves `c1_Channel_GA`.
  analytics.sendGAIEvent('operation', '进入 Channel_GA', 'x');
  analytics.sendGAIView('home');
  expect(phone.toasts).toEqual(['category+action:c1_Channel_GA\nlabel:x']);
  jest.advanceTimersByTime(1500);
  expect(phone.toasts[1]).toBe('home');
  // Long enough for the timer to find the queue empty and stop, so `late` shows at once, without
  // another tick.
  jest.advanceTimersByTime(10_000);
  analytics.sendGAIView('late');
  expect(phone.toasts[2]).toBe('late');
  jest.useRealTimers();
});
