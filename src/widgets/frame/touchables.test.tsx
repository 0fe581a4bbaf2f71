import { cleanup, fireEvent, render, screen } from '@testing-library/react-native/pure';
import { Text } from 'react-native';
import { QvTouchableOpacity } from './touchables';

jest.useFakeTimers();
afterEach(cleanup);

test('one press a second is passed on, without its event, to the handler of that moment', async () => {
  const calls: unknown[][] = [];
  const button = (name: string) => (
    <QvTouchableOpacity onPress={(...args: unknown[]) => calls.push([name, ...args])}>
      <Text>Go</Text>
    </QvTouchableOpacity>
  );
  await render(button('first'));
  for (const pause of [0, 600, 600, 600]) {
    jest.advanceTimersByTime(pause);
    await fireEvent.press(screen.getByText('Go'));
  }
  expect(calls).toEqual([['first'], ['first']]);
  await screen.rerender(button('second'));
  jest.advanceTimersByTime(600);
  await fireEvent.press(screen.getByText('Go'));
  expect(calls.at(-1)).toEqual(['second']);
});
