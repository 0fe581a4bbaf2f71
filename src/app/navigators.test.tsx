/*
 * Opens the app on an invented route, `broken`, whose screen is drawn by one shared mock, and
 * checks what the navigators do around it: the fallback for a screen that throws, the wait of the
 * update window on iOS, and the status bar's colour. Each test gives the mock its drawing before
 * the route opens, and may swap it while the app runs to stand for a screen that has recovered.
 */
import { Text } from 'react-native';
import { openApp } from '../../test/openApp';

const mockDraw = jest.fn(() => <Text>There again</Text>);
// Jest lifts this call above the imports and lets its factory use outer variables whose names
// begin with `mock`. `screen` is a function, so `mockDraw` is read when the route is drawn and not
// while the factory runs.
jest.mock('#/app/routes', () => {
  const { mainRoutes, ...others } = jest.requireActual('#/app/routes');
  return { ...others, mainRoutes: { ...mainRoutes, broken: { screen: () => mockDraw } } };
});

test('a screen that breaks is reported and can be tried again or left', async () => {
  const fail = () => {
    throw new URIError('Cut within a character');
  };
  mockDraw.mockImplementation(fail);
  const app = await openApp({ route: 'broken' });
  expect(app.text()).toContain('出错了');
  expect(app.calls('crashReport')).toMatchObject([[{ message: 'Cut within a character' }]]);
  // The new drawing has to be in place before the press, since the retry draws the same route
  // again at once.
  mockDraw.mockImplementation(() => <Text>There again</Text>);
  await app.press('点击刷新');
  expect(app.text()).toBe('There again');

  mockDraw.mockImplementation(fail);
  await app.back();
  await app.open('broken');
  await app.press('test_left_nav_button');
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
});

test('on iOS an update waits until the layer on a screen has gone, then shows over that screen', async () => {
  mockDraw.mockImplementation(() => {
    const { useState } = require('react') as typeof import('react');
    const { Backdrop } = require('#/widgets/frame/Backdrop') as typeof import('#/widgets/frame/Backdrop');
    const [isOpen, setOpen] = useState(true);
    return (
      <Backdrop visible={isOpen}>
        <Text onPress={() => setOpen(false)}>Read first</Text>
      </Backdrop>
    );
  });
  let answer = (_: object) => {};
  // Holding the answer back lets the layer open first; the update then arrives while the layer is
  // in the way.
  const updateVersion = new Promise<object>(resolve => {
    answer = resolve;
  });
  const app = await openApp({ os: 'ios', route: 'broken', answers: { updateVersion } });
  const notes = { patch_version_ios: '99', forced_update_version: [], title: 'New version' };
  answer({ dynamic_config: { get_patch_notes: notes } });
  await app.wait(1000);
  // The stored key is still unset, so an update that waits doesn't count as shown.
  expect([app.text(), app.stored('LastShowUpdateModal')]).toEqual(['Read first', undefined]);

  await app.press('Read first');
  await app.wait(1000);
  expect(app.text()).toContain('New version');
  // Two routes are still open, so the update lies over the screen and hasn't replaced it.
  expect(app.routes()).toHaveLength(2);
  expect(app.stored('LastShowUpdateModal')).toBeDefined();
});

test("on iOS a screen tells the status bar's colour, without being drawn again for it", async () => {
  // Calls from the earlier tests would spoil the counts below, so they are cleared first.
  mockDraw.mockClear().mockImplementation(() => {
    const { useState } = require('react') as typeof import('react');
    const { NavigationView } =
      require('#/widgets/frame/NavigationView') as typeof import('#/widgets/frame/NavigationView');
    const [isDark, setDark] = useState(false);
    return (
      <NavigationView barStyle={isDark ? 'dark-content' : 'light-content'}>
        <Text onPress={() => setDark(true)}>Scroll</Text>
      </NavigationView>
    );
  });
  const app = await openApp({ os: 'ios', route: 'broken' });
  const { screen } =
    require('@testing-library/react-native/pure') as typeof import('@testing-library/react-native/pure');
  const colours = () =>
    screen.container.queryAll(({ type }) => /^RNS(Modal)?Screen$/.test(type)).map(({ props }) => props.statusBarStyle);
  // The colours belong to the nested screens from the outside in: `app`, `main_tab` and `broken`.
  // The first two keep the navigators' own `dark`. One call shows that setting the option caused
  // no second drawing; the second call, after the press, is the state change itself.
  expect([colours(), mockDraw.mock.calls.length]).toEqual([['dark', 'dark', 'light'], 1]);
  await app.press('Scroll');
  expect([colours(), mockDraw.mock.calls.length]).toEqual([['dark', 'dark', 'dark'], 2]);
});
