/*
 * Loads the sharing code for a chosen system and set of installed apps, then compares the
 * arguments that reach the simulated phone's share module with the expected ones.
 */
import { type OS, Phone } from '../../simulator/phone';

/**
 * encodeURI turns %20 into %2520, which is then put back to %20; the last % becomes %25 and stays
 * so, as no two hex digits follow it.
 */
const content = { title: 'T', text: 'C', link: 'https://site.test/电?q=a%20b c&r=100%' };
const link = 'https://site.test/%E7%94%B5?q=a%20b%20c&r=100%25';

function load(os: OS, apps: string[]) {
  // Codes and app addresses are settled when the module loads, so it must load afresh, and only
  // after the new phone is in place.
  jest.resetModules();
  globalThis.phone = new Phone({ os, language: 'en', account: {} });
  phone.installedApps.clear();
  for (const app of apps) phone.installedApps.add(app);
  return require('./UMShare') as typeof import('./UMShare');
}
const calls = (operation: string) => phone.calls.filter(({ name }) => name === operation).map(({ args }) => args);

test.each([
  ['android', 'weibo', 4],
  ['ios', 'weibo', 0],
  ['android', 'sms', 2],
  ['ios', 'email', 14],
] as const)('on %s shares to %s', async (os, platform, code) => {
  const { UMShare } = load(os, ['sinaweibo://']);
  const callback = jest.fn();
  await UMShare.share({ ...content, text: undefined, platform, callback });
  expect(calls('share')).toEqual([['T', ' ', link, undefined, undefined, code, expect.any(Function)]]);
  expect(callback).toHaveBeenCalledWith('ok', '');
});

test('asks to install a missing app, and shares nothing', async () => {
  const { UMShare } = load('android', ['sinaweibo://']);
  await UMShare.share({ ...content, platform: 'qzone' });
  expect(phone.dialogTexts()).toEqual(['提示', '请安装该应用后再分享', 'OK']);
  expect(calls('share')).toEqual([]);
});

test('the board offers what is installed and names what was chosen', async () => {
  const { UMShare, getSNSInstallationStatus } = load('android', ['mqqapi://']);
  expect(await getSNSInstallationStatus()).toEqual({ wechat: false, qq: true, weibo: false });
  const callback = jest.fn();
  await UMShare.shareboard({ ...content, callback });
  // WeChat's 8 and 9 and Weibo's 4 drop out; text message and mail need no app and stay.
  expect(calls('shareboard')).toEqual([['T', 'C', link, undefined, undefined, [6, 5, 2, 3], expect.any(Function)]]);
  expect(callback).toHaveBeenCalledWith('qq', 'ok', '');
  expect(calls('requestPermission')).toEqual([]);
});
