/*
 * Plays sequences of tries against `sendOnce` and checks what the caller gets, whether anything
 * was sent and how often the service was looked at. The tries of one case run in order and build
 * on the doubt that earlier ones left. Fake timers stand in for the waits and for the hour between
 * tries.
 */
import { Refusal } from './failures';
import { forgetLines, sendOnce } from './sendOnce';

beforeEach(() => jest.useFakeTimers());

const lost = new Error('No connection');
const refused = new Refusal('积分不足');
/**
 * Must equal the translated warning with `place` filled in.
 */
const unclear = new Refusal('可能已经提交成功。为避免重复，请先在“我的订单”中查看。');

/** How one try goes: what comes of the sending, and how many have arrived by each look, or why that isn't known. */
interface Try {
  end?: Error;
  /**
   * Each look takes the next entry. The first is the count before sending, unless a doubt remains
   * from an earlier try.
   */
  looks?: (number | Error)[];
  secondsEach?: number;
  isAnew?: boolean;
  hoursLater?: number;
  /** What the user gets. */
  result: unknown;
  isSent?: false;
}

const cases: Record<string, Try[]> = {
  'an answer': [{ looks: [0], result: 'sent' }],
  'a lost answer to what has arrived': [{ end: lost, looks: [0, 1], result: 'found' }],
  'a lost answer on a slow line': [{ end: lost, looks: [0, 1], secondsEach: 7, result: 'found' }],
  'a refusal': [
    { end: refused, looks: [0], result: refused },
    { looks: [1], result: 'sent' },
  ],
  'what arrives after the look': [
    { end: lost, looks: [0, 0], result: lost },
    { looks: [1], result: 'found', isSent: false },
    { looks: [1], result: 'sent' },
  ],
  'a look that fails': [
    { end: lost, looks: [0, lost], result: unclear },
    { looks: [lost], result: unclear, isSent: false },
    { end: lost, looks: [0, 0], result: lost },
    { looks: [1], result: 'found', isSent: false },
  ],
  'a look that never works': [
    { end: lost, looks: [0, lost], result: unclear },
    { looks: [lost], result: unclear, isSent: false },
    { looks: [lost], result: 'sent' },
  ],
  'a look that works again after a refusal': [
    { end: lost, looks: [0, lost], result: unclear },
    { looks: [lost], result: unclear, isSent: false },
    { end: refused, looks: [lost], result: refused },
    { looks: [1], result: 'found', isSent: false },
  ],
  'the same wanted an hour later': [
    { end: lost, looks: [0, 0], result: lost },
    { hoursLater: 1, looks: [1], result: 'sent' },
  ],
  'a look before that fails': [
    { looks: [lost], result: 'sent' },
    { end: lost, looks: [lost], result: unclear },
    { looks: [1], result: 'sent' },
  ],
  'the same words written anew': [
    { end: lost, looks: [0, 0], result: lost },
    { isAnew: true, looks: [1], result: 'sent' },
  ],
};

// The title serves as `what`, so tries of one case share a doubt and different cases don't.
test.each(Object.entries(cases))('%s', async (what, tries) => {
  for (const { end, looks = [], secondsEach = 0, isAnew, hoursLater = 0, result, isSent = true } of tries) {
    if (isAnew) forgetLines();
    // One hour is 3,600,000 ms, beyond the 600,000 ms for which a doubt lasts.
    jest.advanceTimersByTime(hoursLater * 3_600_000);
    const send = jest.fn(async () => {
      if (end) throw end;
      return 'sent';
    });
    const sending = sendOnce({
      what,
      isLine: true,
      send,
      async look() {
        await new Promise<void>(resolve => setTimeout(() => resolve(), 1000 * secondsEach));
        const there = looks.shift()!;
        if (there instanceof Error) throw there;
        return there;
      },
      // From 0 to 1 gives "found"; equal counts give false, and the lost error is thrown on.
      find: (now, before: number) => now > before && 'found',
      place: '我的订单',
    });
    // The promise may reject while the timers run, before it is awaited below; without a handler
    // that would count as unhandled.
    sending.catch(() => {});
    await jest.runAllTimersAsync();
    expect(await sending.catch(error => error)).toEqual(result);
    // An empty `looks` shows that no expected look was skipped.
    expect([send.mock.calls.length, looks]).toEqual([isSent ? 1 : 0, []]);
  }
});
