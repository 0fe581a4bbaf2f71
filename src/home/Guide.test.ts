import { openApp } from '../../test/openApp';

test.each([
  ['a guest', true, /test\/gps\/\?utm_source=ios/],
  ['a user with their session', false, /session\/gps\/\?utm_source=ios/],
])('the guide opens on its page for %s, from where one step leads back', async (_, is_trial, uri) => {
  const app = await openApp({ os: 'ios', route: 'gps', account: { is_trial } });
  const main = { routeName: 'main_tab' };
  expect(app.routes()).toEqual([main, { routeName: 'webview', params: { uri: expect.stringMatching(uri) } }]);
  await app.back();
  expect(app.routes()).toEqual([main]);
});
