import { I18n, type MessageKey } from '#/i18n/I18n';

/** A time as records hold it. Texts without a zone are UTC. */
export type Time = string | number | Date | null | undefined;

const SECOND = 1000;
const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** An invalid date when there is no time, or none that can be read. */
export function toDate(time: Time): Date {
  const [, day, clock, zone = 'Z'] = /^(\d+-\d+-\d+)[T ]([\d:]+)(?:\.\d+)?(Z|[+-]\d\d:\d\d)?$/.exec(String(time)) ?? [];
  return new Date(day ? `${day}T${clock}${zone}` : (time ?? Number.NaN));
}

/** `formatTime(time, 'YYYY/MM/DD HH:mm')`, in the phone's zone or in UTC. Empty when there is no time. */
export function formatTime(time: Time, pattern: string, zone: 'local' | 'utc' = 'local'): string {
  const date = toDate(time);
  if (Number.isNaN(date.getTime())) return '';
  const shift = zone === 'local' ? date.getTimezoneOffset() * MINUTE : 0;
  const [YYYY, MM, DD, HH, mm, ss] = new Date(date.getTime() - shift).toISOString().split(/\D/);
  const parts: Record<string, string | undefined> = { YYYY, MM, DD, HH, mm, ss };
  return pattern.replace(/YYYY|MM|DD|HH|mm|ss/g, part => parts[part] ?? '');
}

/** A time as the service takes it. */
export const utcText = (time: Time = Date.now()) => formatTime(time, 'YYYY-MM-DDTHH:mm:ssZ', 'utc');

/** The last second of a day such as `2026-05-01`, as the service takes it; without a day, just as long from now. */
export const endOfDay = (day?: Time) => utcText(toDate(day || Date.now()).getTime() + DAY - SECOND);

/** Whole days that have passed since: 0 within the last 24 hours, negative before it. */
export const daysSince = (time: Time) => Math.floor((Date.now() - toDate(time).getTime()) / DAY);

/** The words for an age below the limit, and the unit in which they count. */
const ages: [limit: number, words: MessageKey, unit?: number][] = [
  [5 * SECOND, 'time_ago_just_now'],
  [MINUTE, 'time_ago_many_seconds_ago', SECOND],
  [2 * MINUTE, 'time_ago_a_minute_ago'],
  [HOUR, 'time_ago_many_minutes_ago', MINUTE],
  [2 * HOUR, 'time_ago_an_hour_ago'],
  [DAY, 'time_ago_many_hours_ago', HOUR],
  [2 * DAY, 'time_ago_yesterday'],
  [7 * DAY, 'time_ago_many_days_ago', DAY],
  [14 * DAY, 'time_ago_last_week'],
  [31 * DAY, 'time_ago_many_weeks_ago', 7 * DAY],
  [61 * DAY, 'time_ago_last_month'],
  [365.25 * DAY, 'time_ago_many_months_ago', 30 * DAY],
  [731 * DAY, 'time_ago_last_year'],
  [Number.POSITIVE_INFINITY, 'time_ago_many_years_ago', 365 * DAY],
];

/** How long ago something was, such as "3 分钟前". A time to come reads like one that has passed. */
export function timeAgo(time: Time): string {
  const distance = Math.abs(Date.now() - toDate(time).getTime());
  const seconds = Math.round(distance / SECOND) * SECOND;
  const age = seconds < 2 * MINUTE ? seconds : Math.round(seconds / MINUTE) * MINUTE;
  const [, words, unit = DAY] = ages.find(([limit]) => age < limit) ?? [];
  return words ? I18n.formatString(I18n.t[words], Math.floor(age / unit)) : '';
}

const clockSuffixes: [limit: number, words: string, unit?: number][] = [
  [0, '未来'],
  [MINUTE, '刚刚'],
  [HOUR, '分钟前', MINUTE],
  [DAY, '小时前', HOUR],
  [30 * DAY, '天前', DAY],
  [365 * DAY, '个月前', 30 * DAY],
  [Number.POSITIVE_INFINITY, '年前', 365 * DAY],
];

/** How long ago something was, in Chinese alone. */
export function humanTime(time: Time): string {
  const age = Date.now() - toDate(time).getTime();
  const [, words = '', unit] = clockSuffixes.find(([limit]) => age < limit) ?? [];
  return (unit ? Math.round(age / unit) : '') + words;
}

/** `2019.3.5 9:7`, in the phone's zone. */
export const absoluteHumanTime = (time: Time) => formatTime(time, 'YYYY.MM.DD HH:mm').replace(/(?<!\d)0(?=\d)/g, '');

/** The words for a day that lies fewer than so many days back, and the days in which they count. */
const days: [limit: number, words: MessageKey, unit?: number][] = [
  [1, 'time_today'],
  [2, 'time_yesterday'],
  [7, 'time_days_ago', 1],
  [14, 'time_a_week_ago'],
  [31, 'time_weeks_ago', 7],
  [62, 'time_a_month_ago'],
  [366, 'time_months_ago', 30],
  [732, 'time_a_year_ago'],
  [Number.POSITIVE_INFINITY, 'time_years_ago', 365],
];

/** Under which heading a day stands in a list: "今天", "2周前". Days count as on the phone's calendar. */
export function humanTimeline(time: Time): string {
  const midnight = toDate(time).setHours(0, 0, 0, 0);
  const age = Math.trunc((Date.now() - midnight) / DAY);
  if (Date.now() < midnight) return '未来';
  const [, words, unit = 1] = days.find(([limit]) => age < limit) ?? [];
  return words ? I18n.formatString(I18n.t[words], Math.floor(age / unit)) : '';
}
