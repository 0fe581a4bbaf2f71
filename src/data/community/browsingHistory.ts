import { storedJSON } from '#/core/stored';
import { formatTime, utcText } from '#/core/times';

/** Entries are stored with these numbers. */
export const HistoryType = {
  FieldOfStudy: 0,
  Institute: 1,
  Opportunity: 2,
  Program: 3,
  CaseStudy: 4,
  Offer: 5,
  QA: 6,
} as const;

export interface Visited {
  /** The id of the page's record. */
  key: string;
  [detail: string]: string | undefined;
}

export interface Visit {
  type: (typeof HistoryType)[keyof typeof HistoryType];
  date: string;
  data: Visited;
}

const visits = storedJSON<Visit[]>('BrowsingHistory');
const dayOf = (time: number) => formatTime(time, 'YYYY-MM-DD', 'utc');

/** The same day of the month before, or its last one. */
function monthAgo() {
  const [year, month, day] = dayOf(Date.now()).split('-').map(Number) as [number, number, number];
  return dayOf(Math.min(Date.UTC(year, month - 2, day), Date.UTC(year, month - 1, 0)));
}

/** What is stored, as far as it can be read. */
async function read() {
  const all = await visits.read();
  return Array.isArray(all) ? all.filter(one => one?.data && one.date) : [];
}

/** One change after the other, so that none is lost. */
let changed = Promise.resolve();

/** Remembers for a month that the user has seen a page: the latest visit of each day, and no more than 200. */
export function saveBrowsingHistory(data: Visited, type: Visit['type']) {
  const visit = { type, date: dayOf(Date.now()), data: { ...data, modified: utcText() } };
  changed = changed.then(async () => {
    const others = (await read()).filter(
      one => one.date >= monthAgo() && (one.date !== visit.date || one.data.key !== data.key),
    );
    await visits.write([visit, ...others].slice(0, 200));
  });
}

export function clearBrowsingHistory() {
  changed = changed.then(visits.remove);
}

/** All visits, the newest first, with those that are still being saved. */
export const getBrowsingHistory = () => changed.then(read);
