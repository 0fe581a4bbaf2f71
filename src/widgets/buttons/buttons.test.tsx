/*
 * Checks that buttons and cards pass on presses only when they should. Testing Library's `pure`
 * entry does not clean up by itself, hence the `afterEach`.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react-native/pure';
import { FollowButton, ShadowButton, ThemeRedButton } from './buttons';
import { SelectableCard } from './SelectableCard';

// `nextTick` and `queueMicrotask` stay real, so that awaited renders and presses can still settle.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask'] }));
afterEach(cleanup);

const all = (type: string) => screen.root!.queryAll(element => element.type === type);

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
  // A busy button has no label to find, so the press goes to its spinner and would bubble up to
  // the button.
  for (const spinner of all('ActivityIndicator')) await fireEvent.press(spinner);
  await fireEvent.press(screen.getByText('Sign in'));
  expect(press).not.toHaveBeenCalled();
  // Proves that the shared mock does get called, so the silence before means something.
  await fireEvent.press(screen.getByText('OK'));
  expect(press).toHaveBeenCalledTimes(1);
});

// Both cards start ticked and report `false`. Only the one with its own state changes; the other
// waits for its owner.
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
