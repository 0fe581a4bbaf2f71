/*
 * Presses buttons on a faked clock and records which presses reach a handler. The first test
 * covers the pause that a plain button keeps between two presses, the second the role that is free
 * of it and the taps that are dropped because another button has just taken one at the same place.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react-native/pure';
import { Text, View } from 'react-native';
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
  // The presses come at 0, 600, 1200 and 1800 ms. Those at 0 and 1200 pass; the dropped one at 600
  // doesn't start the second anew.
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

test('a choice takes every tap, but nothing takes the second half of a double tap that was begun elsewhere', async () => {
  const heard: string[] = [];
  const at = (pageX: number, timestamp?: number) => ({ nativeEvent: { pageX, pageY: 300, timestamp } });
  const tap = (name: string, place = {}) => fireEvent.press(screen.getByText(name), place);
  await render(
    <View>
      {(['checkbox', 'button'] as const).map(role => (
        <QvTouchableOpacity key={role} accessibilityRole={role} onPress={() => heard.push(role)}>
          <Text>{role}</Text>
        </QvTouchableOpacity>
      ))}
    </View>,
  );
  await tap('checkbox', at(100));
  await tap('checkbox', at(101));
  // Dropped: 5 away from the checkbox's last tap, with no time between. At 200 the same button is
  // heard.
  await tap('button', at(105));
  expect(heard).toEqual(['checkbox', 'checkbox']);
  await tap('button', at(200));
  await tap('checkbox');
  expect(heard.splice(0)).toEqual(['checkbox', 'checkbox', 'button', 'checkbox']);
  jest.advanceTimersByTime(400);
  await tap('checkbox', at(200));
  expect(heard).toEqual(['checkbox']);

  // The phone was busy between the two halves.
  jest.advanceTimersByTime(1000);
  await tap('checkbox', at(200, 5000));
  jest.advanceTimersByTime(1000);
  // The clock says 1000 ms, but the touches' own timestamps lie 200 apart, and those decide.
  await tap('button', at(200, 5200));
  expect(heard).toEqual(['checkbox', 'checkbox']);
});
