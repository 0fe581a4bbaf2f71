/*
 * Holds the clock at one moment, so that an age gives the same words on each run, and checks how
 * times are read, written and counted.
 */
import { daysSince, endOfDay, formatTime, timeAgo } from './times';

const now = Date.parse('2026-01-10T08:00:00Z');
const [second, minute, hour, day] = [1000, 60_000, 3_600_000, 86_400_000];

beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.restoreAllMocks());

// From two minutes on, ages are rounded to whole minutes before the limits apply: 59.5 minutes
// become 60 and read `一小时前`.
test.each([
  [4 * second, '刚刚'],
  [59 * second, '59 秒前'],
  [119 * second, '一分钟前'],
  [149 * second, '2 分钟前'],
  [59.5 * minute, '一小时前'],
  [-hour, '一小时前'],
  [23 * hour, '23 小时前'],
  [25 * hour, '昨天'],
  [6.9 * day, '6 天前'],
  [8 * day, '上周'],
  [30 * day, '4 周前'],
  [40 * day, '上个月'],
  [365 * day, '12 个月前'],
  [400 * day, '去年'],
  [3 * 365 * day, '3 年前'],
])('%d ms ago is %s', (age, words) => {
  expect(timeAgo(now - age)).toBe(words);
});

test('times of the service are UTC unless they say otherwise', () => {
  // -480 minutes means eight hours ahead of UTC, so 20:30 becomes 04:30 of the next day.
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-480);
  const texts = ['2024-05-01 20:30:00', '2024-05-01T20:30:00.123456', '2024-05-01T20:30Z', '2024-05-01T22:30:00+02:00'];
  for (const text of texts) {
    expect(formatTime(text, 'YYYY/MM/DD HH:mm')).toBe('2024/05/02 04:30');
    expect(formatTime(text, 'YYYY-MM-DD', 'utc')).toBe('2024-05-01');
  }
});

test('no time gives no text', () => {
  for (const time of [undefined, null, '', 'soon']) expect([timeAgo(time), formatTime(time, 'YYYY')]).toEqual(['', '']);
});

test('deadlines', () => {
  expect(endOfDay('2024-05-01')).toBe('2024-05-01T23:59:59Z');
  // Without a day it is 24 hours less one second from now.
  expect(endOfDay()).toBe('2026-01-11T07:59:59Z');
  // Rounded down, so ten hours ahead already gives -1.
  expect([36 * hour, 10 * hour, -10 * hour].map(age => daysSince(now - age))).toEqual([1, 0, -1]);
});
