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

interface Visited {
  /** The id of the page's record. */
  key: string;
  [detail: string]: string | undefined;
}

interface Visit {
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

let saved = Promise.resolve();

/** Remembers for a month that the user has seen a page: the latest visit of each day, and no more than 200. */
export function saveBrowsingHistory(data: Visited, type: Visit['type']) {
  const visit = { type, date: dayOf(Date.now()), data: { ...data, modified: utcText() } };
  // One after the other, so that none is lost.
  saved = saved.then(async () => {
    const before = (await visits.read()) ?? [];
    const others = before.filter(
      one => one.date >= monthAgo() && (one.date !== visit.date || one.data.key !== data.key),
    );
    await visits.write([visit, ...others].slice(0, 200));
  });
}
