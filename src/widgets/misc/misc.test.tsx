/*
 * Tests small widgets and the `useToggle` hook from outside: by the rendered elements, their props
 * and the calls that the owner receives. Layout events and refused requests are fired by hand, as
 * the tests have no real layout or service. The tests share the fake timers and the `all` helper;
 * `phone` comes from the test setup and tells of toasts and the window.
 */
import { act, cleanup, fireEvent, render, renderHook, screen } from '@testing-library/react-native/pure';
import { StyleSheet } from 'react-native';
import { FollowButton, ShadowButton, ThemeRedButton } from './buttons';
import { ExpandableText } from './ExpandableText';
import { SelectableCard } from './SelectableCard';
import { TextHighlight } from './TextHighlight';
import { useToggle } from './useToggle';
import { ValueChart } from './ValueChart';

// These two stay real so that work queued through them runs while a test awaits; faked, it would
// wait for the clock to be moved.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask'] }));
afterEach(cleanup);

const all = (type: string) => screen.root!.queryAll(element => element.type === type);

// The query is split at white space and compared without regard to case, with `+` and `(` taken
// literally. In "aba" the longer "ab" wins over "a" at the start, and the rest is marked by "a". A
// blank query marks nothing, while the number 0 is a text and a query like others.
test.each([
  ['a C++ (web) course', ' c++\t (WEB ', 'a [C++] [(web]) course'],
  ['aba', 'a ab', '[ab][a]'],
  [' plain', ' ', ' plain'],
  [0, 0, '[0]'],
])('%j marks %j: %s', async (text, query, marked) => {
  await render(<TextHighlight highlightWord={query}>{text}</TextHighlight>);
  // Plain strings stay as they are and nested elements get brackets, so that the marks can be read
  // in one string.
  const parts = screen.root!.children.map(part => (typeof part === 'string' ? part : `[${part.children}]`));
  expect(parts.join('')).toBe(marked);
});

test('a text that turns out to be long is folded, and tells when the reader folds it again', async () => {
  const whenFold = jest.fn();
  await render(<ExpandableText content="Long" whenFold={whenFold} />);
  const lines = () => screen.getByText('Long').props.numberOfLines;
  const layOut = (height: number) =>
    fireEvent(screen.getByText('Long'), 'layout', { nativeEvent: { layout: { height } } });

  expect(lines()).toBeUndefined();
  // A height of 76 leaves the text alone and 88 folds it. The 66 after that, lower as a folded
  // text is, must not undo the folding.
  await layOut(76);
  expect(screen.queryByText('展开')).toBeNull();
  await layOut(88);
  await layOut(66);
  expect(lines()).toBe(3);
  await fireEvent.press(screen.getByText('展开'));
  expect([lines(), whenFold.mock.calls.length]).toEqual([undefined, 0]);
  await fireEvent.press(screen.getByText('收起'));
  expect([lines(), whenFold.mock.calls.length]).toEqual([3, 1]);
});

test('each text is measured anew', async () => {
  const layOut = (text: string, height: number) =>
    fireEvent(screen.getByText(text), 'layout', { nativeEvent: { layout: { height } } });
  await render(<ExpandableText content="Long" />);
  await layOut('Long', 110);
  await screen.rerender(<ExpandableText content="Short" />);
  await layOut('Short', 44);
  expect(screen.queryByText('展开')).toBeNull();
  await screen.rerender(<ExpandableText content="Longer" />);
  // A new text starts without a limit on its lines, so that its full height can be measured.
  expect(screen.getByText('Longer').props.numberOfLines).toBeUndefined();
  await layOut('Longer', 110);
  expect(screen.getByText('展开')).toBeTruthy();
});

test('busy and disabled buttons ignore presses', async () => {
  const press = jest.fn();
  await render(
    <>
      <FollowButton loading onPress={press} />
      <ThemeRedButton loading title="Send" onPress={press} />
      <ShadowButton disable title="Sign in" onPress={press} />
      <ThemeRedButton title="OK" onPress={press} />
    </>,
  );
  // A press on the spinner travels up to the nearest handler, so it would reach `onPress` if the
  // button still took presses.
  for (const spinner of all('ActivityIndicator')) await fireEvent.press(spinner);
  await fireEvent.press(screen.getByText('Sign in'));
  expect(press).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByText('OK'));
  expect(press).toHaveBeenCalledTimes(1);
});

// Both cards start checked and report false. The first then shows the change; the second stays
// checked because its owner never passes a new `checked`.
test.each([
  ['its own state', { defaultChecked: true }, false, false],
  ['the state of its owner', { checked: true }, false, true],
])('a pressed card reports the change and shows %s', async (_, props, reported, checked) => {
  const change = jest.fn();
  await render(<SelectableCard {...props} onChange={change} />);
  await fireEvent.press(screen.getByRole('checkbox', { checked: true }));
  expect(change.mock.calls).toEqual([[reported]]);
  expect(screen.getByRole('checkbox', { checked })).toBeTruthy();
});

test('a switch flips at once, sends one request at a time, and flips back when it is refused', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  let refuse = (_: Error) => {};
  // Hands out the reject function, so that the test decides when the request fails.
  const send = jest.fn((_on: boolean) => new Promise((_, reject) => (refuse = reject)));
  const { result, rerender } = await renderHook(({ value }: { value: boolean }) => useToggle(value, send), {
    initialProps: { value: false },
  });
  await act(() => void result.current.toggle());
  // The first request is still open: this press neither flips the switch back nor sends anything.
  await act(() => void result.current.toggle());
  expect([result.current.on, send.mock.calls]).toEqual([true, [[true]]]);
  await act(() => refuse(new Error('No connection')));
  expect([result.current.on, phone.toasts.length]).toEqual([false, 1]);
  await rerender({ value: true });
  expect(result.current.on).toBe(true);
});

test('bars are as high as their values', async () => {
  const data = [10, 40, 0].map((value, index) => ({ label: `${index}`, value }));
  await render(<ValueChart type="bar" data={data} unit="%" withValues />);
  const [low, high, none] = all('RNSVGRect').map(({ props }) => Number(props.height));
  // 40 against 10 gives a ratio of 4, and a value of 0 a bar without height.
  expect([high! / low!, none]).toEqual([4, 0]);
  expect(screen.getAllByText('10%')).toHaveLength(2);
});

test('slanted names end within the chart', async () => {
  const data = ['北京', '信息传输与软件服务业', '教育', '信息传输与软件服务业'].map(label => ({ label, value: 1 }));
  await render(<ValueChart type="bar" data={data} slanted />);
  const slot = StyleSheet.flatten(screen.getAllByText('信息传输与软件服务业')[1]!.parent!.props.style);
  // Ten characters, taken as 11 wide each, make 110.
  const length = 10 * 11;
  // The name is taken to start at the middle of its slot and to slant by 30 degrees, so it reaches
  // about 95 to the right of there.
  const end = slot.left + slot.width / 2 + length * Math.cos(Math.PI / 6);
  expect(Math.round(end)).toBeLessThanOrEqual(phone.window.width);
});
