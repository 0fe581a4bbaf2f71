import { openApp } from './openApp';

test('opens a route over main_tab and goes back', async () => {
  const app = await openApp({ route: 'settings' });
  expect(app.text()).toContain('This page is still to come');
  await app.press('test_left_nav_button');
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
  for (const os of ['ios', 'android'] as const) {
    await openApp({ route: 'settings', os });
  }
});
