/*
 * Runs the timers on Jest's fake clock, so a callback fires only when a test advances the time.
 */
import { Timers } from './Timers';

jest.useFakeTimers();

test('a keyed timer replaces the one before it, and `clearAll` ends all of them', () => {
  const timers = new Timers();
  const fired: string[] = [];
  timers.setTimeout(() => fired.push('a1'), 500, { key: 'a' });
  timers.setTimeout(() => fired.push('a2'), 500, { key: 'a' });
  timers.setTimeout(() => fired.push('plain 1'), 500);
  timers.setTimeout(() => fired.push('plain 2'), 500);
  jest.advanceTimersByTime(500);
  // The second timer under 'a' has cancelled the first, so 'a1' is absent; timers without a key
  // don't replace each other.
  expect(fired).toEqual(['a2', 'plain 1', 'plain 2']);

  timers.setTimeout(() => fired.push('late'), 500);
  timers.setTimeout(() => fired.push('late'), 500, { key: 'b' });
  timers.clearAll();
  jest.advanceTimersByTime(500);
  expect(fired).not.toContain('late');
});

test('a key counts as set until `clearAll`, also once its timer has fired or been cleared', () => {
  const timers = new Timers();
  expect(timers.hasTimeout('a')).toBe(false);
  timers.setTimeout(() => {}, 500, { key: 'a' });
  jest.advanceTimersByTime(500);
  // Cancels at most the timer itself and leaves the key's entry, which only clearAll removes.
  timers.clearTimeout('a');
  expect(timers.hasTimeout('a')).toBe(true);
  timers.clearAll();
  expect(timers.hasTimeout('a')).toBe(false);
});
