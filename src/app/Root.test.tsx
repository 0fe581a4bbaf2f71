/*
 * Starts the client through its real entry file and checks that a page keeps clear of the status
 * bar, whether the window's insets are there at the start or arrive later by an event.
 */
import type { ComponentType } from 'react';

const insets = { top: 24, bottom: 48, left: 0, right: 0 };
const frame = { x: 0, y: 0, width: 375, height: 812 };

jest.mock('./AppContainer', () => {
  const { NavigationView } =
    require('#/widgets/frame/NavigationView') as typeof import('#/widgets/frame/NavigationView');
  return { AppContainer: () => <NavigationView title="Page" /> };
});

test.each([
  ['is laid out', { insets, frame }],
  ['is not laid out yet', null],
])('pages stand below the clock when the client starts in a window that %s', async (_, initialWindowMetrics) => {
  // Modules take the insets over as they load, so each case needs fresh ones, and all requires
  // come after this line.
  jest.resetModules();
  jest.doMock('react-native-safe-area-context', () => ({
    ...jest.requireActual('react-native-safe-area-context/src/SafeAreaContext'),
    initialWindowMetrics,
  }));
  const { AppRegistry, StyleSheet } = require('react-native') as typeof import('react-native');
  const drawn = require('@testing-library/react-native/pure') as typeof import('@testing-library/react-native/pure');
  const register = jest.spyOn(AppRegistry, 'registerComponent');
  require('../../index');
  const Root = register.mock.calls[0]![1]() as ComponentType;
  await drawn.render(<Root />);
  if (!initialWindowMetrics) {
    expect(drawn.screen.queryByText('Page')).toBeNull();
    await drawn.fireEvent(drawn.screen.root!, 'insetsChange', { nativeEvent: { insets, frame } });
  }
  // Adds up the top padding of all ancestors: an inset applied twice would give 48 and fail.
  let above = 0;
  for (let view = drawn.screen.getByText('Page').parent; view; view = view.parent)
    above += Number(StyleSheet.flatten(view.props.style)?.paddingTop ?? 0);
  expect(above).toBe(24);
});
