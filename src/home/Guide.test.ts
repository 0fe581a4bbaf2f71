/*
 * Opens the guide as guest and as user, and expects the session address for the user alone.
 */
import { openApp } from '../../test/openApp';

test.each([
  ['a guest', true, /test\/gps\/\?utm_source=ios/],
  ['a user with their session', false, /session\/gps\/\?utm_source=ios/],
])('the guide is a page of the site for %s', async (_, is_trial, uri) => {
  const app = await openApp({ os: 'ios', route: 'gps', account: { is_trial } });
  expect(app.text()).toMatch(uri);
});
