/*
 * Checks that closing by key takes one screen out from under two others, and that closing it again
 * does nothing.
 */
import { openApp } from '../../test/openApp';

test('a screen closes alone, whatever has been opened above it', async () => {
  const app = await openApp({ route: 'settings' });
  const { NavigationService } = require('./navigation') as typeof import('./navigation');
  // The key has to be read while settings is still on top.
  const { key } = NavigationService.getTopRoute()!;
  const close = async () => {
    setTimeout(() => NavigationService.close(key));
    await app.wait(10);
  };
  await app.open('position_list');
  await app.open('auth_flows');
  await close();
  expect(app.screens()).toEqual(['main_tab', 'position_list', 'auth_flows']);
  // The key is no longer found, so the count is 0 and nothing is dispatched.
  await close();
  expect(app.screens()).toEqual(['main_tab', 'position_list', 'auth_flows']);
  await app.back();
  await app.back();
  expect(app.screens()).toEqual(['main_tab']);
});
