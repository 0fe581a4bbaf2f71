/*
 * Saves visits under a fixed clock and checks which stored ones remain beside them.
 */
import { HistoryType, saveBrowsingHistory } from './browsingHistory';

const { CaseStudy, QA } = HistoryType;
const visit = (date: string, key: string) => ({ type: QA, date, data: { key } });

test('the latest visits of a month are kept, each page once a day', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask'], now: new Date('2026-03-31T08:00:00Z') });
  // There is no 31 February, so the limit is 28 February, and a visit on that very day stays.
  const kept = [visit('2026-03-31', 'b'), visit('2026-03-30', 'a'), visit('2026-02-28', 'a')];
  // Today's `a` gives way to the new visit although the types differ: only day and key are
  // compared.
  const gone = [visit('2026-03-31', 'a'), visit('2026-02-27', 'c')];
  phone.storage.set('BrowsingHistory', JSON.stringify([...kept, ...gone]));
  saveBrowsingHistory({ key: 'a', kind: 'case' }, CaseStudy);
  saveBrowsingHistory({ key: 'd' }, QA);
  await jest.advanceTimersByTimeAsync(0);
  const modified = '2026-03-31T08:00:00Z';
  const stored = () => JSON.parse(phone.storage.get('BrowsingHistory')!);
  expect(stored()).toEqual([
    { type: 6, date: '2026-03-31', data: { key: 'd', modified } },
    { type: 4, date: '2026-03-31', data: { key: 'a', kind: 'case', modified } },
    ...kept,
  ]);

  // Key 0 is the oldest of these 200 and ends the list; the earlier visits drop out.
  for (let at = 0; at < 200; at += 1) saveBrowsingHistory({ key: String(at) }, QA);
  await jest.advanceTimersByTimeAsync(0);
  expect([stored().length, stored().at(-1).data.key]).toEqual([200, '0']);
});
