/*
 * Mounts the parts of the frame and checks them by what can be found, pressed or measured in the
 * drawn tree. Spies stand in for navigation, the status bar and the size of pictures, so the tests
 * can count calls or choose answers. Room at the bottom is added up from the styles of the views
 * around a text, and tabs are followed through a list of what was mounted.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native/pure';
import { createRef, useState } from 'react';
import { Image, StatusBar, StyleSheet, Text, TextInput, type TextInputInstance } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { IsTabShown } from '#/core/IsTabShown';
import { NavigationService } from '#/core/navigation';
import { Querier } from '#/core/Querier';
import { QvTextInput } from '#/widgets/inputs/QvTextInput';
import { BottomSheet } from '#/widgets/pickers/BottomSheet';
import { Backdrop } from './Backdrop';
import { BottomBar } from './BottomBar';
import { BackItem, Item } from './barItems';
import { Loaded } from './Loaded';
import { LoadingOverlay } from './LoadingOverlay';
import { NavigationView } from './NavigationView';
import { ProportionalImage } from './ProportionalImage';
import { QvTabNavigator, QvTabNavigatorItem } from './QvTabNavigator';

// The `pure` entry of the library doesn't clean up by itself; without this a tree would stay
// mounted into the next test.
afterEach(cleanup);

test('the back button goes back, or does what the screen wants instead', async () => {
  const goBack = jest.spyOn(NavigationService, 'goBack').mockImplementation();
  await render(<NavigationView />);
  await fireEvent.press(screen.getByLabelText('test_left_nav_button'));
  expect(goBack).toHaveBeenCalledTimes(1);

  const own = jest.fn();
  await render(<NavigationView left={<BackItem handler={own} />} />);
  await fireEvent.press(screen.getByLabelText('test_left_nav_button'));
  // `goBack` still has its one call from the first half, so the screen's own handler ran in its
  // place and not in addition.
  expect([own, goBack].map(one => one.mock.calls.length)).toEqual([1, 1]);
});

test.each([
  [{}, true],
  [{ enable: true }, true],
  [{ enable: false }, false],
  [{ handler: undefined }, false],
])('a bar item with %j can be pressed: %s', async (props, pressable) => {
  const handler = jest.fn();
  // The props of the case come last, so `handler: undefined` takes the mock away again, while the
  // other cases keep it.
  await render(<Item titleContent={{ iconName: 'search', label: 'Search' }} handler={handler} {...props} />);
  await fireEvent.press(screen.getByRole('button', { name: 'Search' }));
  expect(handler).toHaveBeenCalledTimes(pressable ? 1 : 0);
});

const keys = { top: 0, right: 0, bottom: 48, left: 0 };

/** How much room is left below a text. What floats ignores the padding of what it stands in. */
function roomBelow(text: string, sides: ('marginBottom' | 'paddingBottom')[]) {
  let room = 0;
  // Goes from the text's parent up to the root and adds the sides at every view. An inset of 48
  // that two of them applied would give 96, and one that none applied 0, so the sum shows both
  // mistakes. A side that isn't set counts as 0.
  for (let view = screen.getByText(text).parent; view; view = view.parent)
    for (const side of sides) room += Number(StyleSheet.flatten(view.props.style)?.[side] ?? 0);
  return room;
}

test.each([['always'], ['never'], [undefined]] as const)(
  "the system's keys are left free once under a bar, with the inset %s",
  async bottom => {
    await render(
      <SafeAreaInsetsContext value={keys}>
        <NavigationView options={{ forceInset: { bottom } }}>
          <BottomBar>
            <Text>Send</Text>
          </BottomBar>
        </NavigationView>
      </SafeAreaInsetsContext>,
    );
    expect(roomBelow('Send', ['marginBottom', 'paddingBottom'])).toBe(48);
  },
);

test("what floats over a page stands above the system's keys", async () => {
  await render(
    <SafeAreaInsetsContext value={keys}>
      <NavigationView>
        <Text>Ask</Text>
      </NavigationView>
    </SafeAreaInsetsContext>,
  );
  expect(roomBelow('Ask', ['marginBottom'])).toBe(48);
});

const sheet = (onClose: () => void) => (
  <BottomSheet onClose={onClose}>
    <Text>Inside</Text>
  </BottomSheet>
);

// The number says how many of the two ways out, the back key and the touch, end in `onClose`: both
// for a sheet, one with `outside={false}`. The overlay is given no handler, but its case still
// needs a view with the test id `backdrop`.
test.each([
  ['a sheet', sheet, 2],
  ['what has to be read first', (onClose: () => void) => <Backdrop onClose={onClose} outside={false} />, 1],
  ['something that runs', () => <LoadingOverlay visible />, 0],
])('the back key and a touch beside %s', async (_, layer, closed) => {
  const close = jest.fn();
  await render(layer(close));
  await act(() => phone.pressBack());
  await fireEvent.press(screen.getByTestId('backdrop'));
  expect(close).toHaveBeenCalledTimes(closed);
});

test('on Android a field gets the keyboard once its sheet is up', async () => {
  // Comes before the render, so that a wait begun while drawing runs on the test's clock.
  jest.useFakeTimers();
  const field = createRef<TextInputInstance>();
  await render(
    <BottomSheet onClose={() => {}}>
      <QvTextInput autoFocus placeholder="Name" ref={field} />
    </BottomSheet>,
  );
  // The native input is told false, and the focus comes later through a call of `focus`: not yet
  // after the render, but once 300 ms have passed.
  expect(screen.getByPlaceholderText('Name').props.autoFocus).toBe(false);
  expect(field.current!.focus).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTime(300));
  expect(field.current!.focus).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

test('a sheet waits below another page, while something that runs covers that, too', async () => {
  await render(
    <IsTabShown value={false}>
      {sheet(() => {})}
      <LoadingOverlay visible textContent="Sending" />
    </IsTabShown>,
  );
  // `expect.anything()` matches whatever isn't null or undefined. Both layers stand under the same
  // `IsTabShown` of false, yet the sheet's text is absent and the overlay's is there.
  expect([screen.queryByText('Inside'), screen.queryByText('Sending')]).toEqual([null, expect.anything()]);
});

test('a first load that fails can be tried again, and "not there" is said only after an answer', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  // Taken from the front, one for each time the querier asks. The failure brings the text to
  // press, the press brings Oxford, and the refresh brings null and with it `missing`.
  const answers = [Promise.reject(new Error('No connection')), Promise.resolve('Oxford'), Promise.resolve(null)];
  const querier = new Querier((_: void) => answers.shift()!);
  await render(
    <Loaded from={querier} missing={<Text>None</Text>}>
      {value => <Text>{value}</Text>}
    </Loaded>,
  );
  await act(() => querier.load());
  await fireEvent.press(screen.getByText(/点击刷新/));
  expect(screen.getByText('Oxford')).toBeTruthy();
  await act(() => querier.refresh());
  expect(screen.getByText('None')).toBeTruthy();
});

const built: string[] = [];

function Field({ name }: { name: string }) {
  // The initializer of a state runs on mounting and not on later draws, so an entry in `built`
  // stands for a mount. A tab that was dropped and built again would be listed twice.
  useState(() => built.push(name));
  return <TextInput placeholder={name} />;
}

function Tabs() {
  const [tab, setTab] = useState('home');
  return (
    <QvTabNavigator>
      {['home', 'me', 'more'].map(key => (
        <QvTabNavigatorItem key={key} title={`to ${key}`} selected={tab === key} onPress={() => setTab(key)}>
          <Field name={key} />
        </QvTabNavigatorItem>
      ))}
    </QvTabNavigator>
  );
}

test('a tab is built when it is first selected, and keeps its state', async () => {
  await render(<Tabs />);
  for (const key of ['me', 'home', 'me']) await fireEvent.press(screen.getByText(`to ${key}`));
  // With the start, home and me were each selected twice but mounted once; more was never selected
  // and is missing.
  expect(built).toEqual(['home', 'me']);
  // This field is still mounted, but its tab has `display: 'none'`, and the query passes over
  // hidden elements.
  expect(screen.queryByPlaceholderText('home')).toBeNull();
  expect(screen.getByPlaceholderText('me')).toBeTruthy();
});

test('the status bar suits the tab on show, also when another one was opened after it', async () => {
  // The latest entry counts.
  const put = jest.spyOn(StatusBar, 'pushStackEntry');
  const pages = (shown: string) => (
    <QvTabNavigator>
      {(['light-content', 'dark-content'] as const).map(style => (
        <QvTabNavigatorItem key={style} selected={style === shown}>
          <NavigationView left={null} barStyle={style} />
        </QvTabNavigatorItem>
      ))}
    </QvTabNavigator>
  );
  const { rerender } = await render(pages('light-content'));
  // The way back to the light tab is the harder step: both tabs are mounted by then and the dark
  // one came later, so the light one must put its entry again to be the latest.
  for (const shown of ['dark-content', 'light-content']) {
    await rerender(pages(shown));
    expect(put).toHaveBeenLastCalledWith(expect.objectContaining({ barStyle: shown }));
  }
});

// The ratio is 400 / 800 = 0.5, so 300 wide gives 300 * 0.5 = 150 high, and 100 high gives 100 /
// 0.5 = 200 wide. Two given sides stay as they are, and a width in percent is no number, so no
// height is added.
test.each([
  [{ width: 300 }, { width: 300, height: 150 }],
  [{ height: 100 }, { width: 200, height: 100 }],
  [
    { width: 50, height: 50 },
    { width: 50, height: 50 },
  ],
  [{ width: '50%' as const }, { width: '50%' }],
])('a picture of 800 by 400 with %j is drawn %j', async (style, drawn) => {
  // Answers within the call itself, so the ratio is set by the time the render has been awaited.
  jest
    .spyOn(Image, 'getSize')
    .mockImplementation(((_: string, done: (width: number, height: number) => void) => done(800, 400)) as never);
  await render(<ProportionalImage testID="picture" source={{ uri: 'https://site.test/a.png' }} style={style} />);
  expect(Object.assign({}, ...screen.getByTestId('picture').props.style)).toEqual(drawn);
});
