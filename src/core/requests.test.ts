/*
 * Pins down which answers count as success, which as refusal, and when a lasting answer may be
 * kept. The native call is mocked, so the path from `tell` through the client to the judging runs
 * without a network.
 */
import { gql } from './documents';
import { once, refuse, refuseErrors, tell } from './requests';
import { NativeApi } from './shell';

const list = (value: unknown) => ({ offer: { list: value } });
// Errors beside data pass only if the data holds something: an empty list does, a null or a list
// of nulls doesn't.
test.each([
  [{ message: 'Service Unavailable' }, false],
  [{ data: null }, false],
  [{ data: { offer: null } }, false],
  [{ data: list(null) }, true],
  [{ data: list(null), errors: [{}] }, false],
  [{ data: list([null]), errors: [{}] }, false],
  [{ data: list([]), errors: [{}] }, true],
])('whether %j is an answer: %s', async (answer, isAnswer) => {
  jest.spyOn(NativeApi, 'goPostJSON').mockResolvedValueOnce(answer);
  const asked = tell('offer.list', gql`query getOffers { offer { list } }`)();
  expect((await Promise.allSettled([asked]))[0].status).toBe(isAnswer ? 'fulfilled' : 'rejected');
});

// "no" means that nothing was thrown, an empty string that the error has no words. A null status
// fails `refuse`, being neither undefined nor "ok", while `refuseErrors` sets it aside.
test.each([
  [{ status: 'ok' }, 'no', 'no'],
  [{ status: 'ok', error_msg: '' }, 'no', 'no'],
  [{ status: 'ok', error_msg: 'Too many' }, 'Too many', 'Too many'],
  [{ status: 'error', error_msg: null }, '', ''],
  [{ status: null }, '', 'no'],
  [{ id: 'a1', status: 'published' }, '', 'no'],
  [{ error: 'Too long' }, 'Too long', 'Too long'],
  [{ error: { code: 7 } }, '', ''],
  [{ status: 403, message: 'Forbidden' }, '', 'Status 403'],
  [{ id: 'a1' }, 'no', 'no'],
  [null, 'no', 'no'],
])('the answer %j is refused: %j; by what names an error alone: %j', (answer, ...refusals) => {
  const judged = [refuse, refuseErrors].map(judge => {
    try {
      judge(answer);
      return 'no';
    } catch (error) {
      return (error as Error).message;
    }
  });
  expect(judged).toEqual(refusals);
});

test('what never changes is asked for until it has come, and then no more', async () => {
  const ask = jest.fn(async () => ['cs']);
  ask.mockRejectedValueOnce(new Error('No connection')).mockResolvedValueOnce([]);
  const getMajors = once(ask);
  // Both calls share one pending request, so its single failure rejects both.
  expect(await Promise.allSettled([getMajors(), getMajors()])).toMatchObject([
    { status: 'rejected' },
    { status: 'rejected' },
  ]);
  expect(await getMajors()).toEqual([]);
  const majors = await Promise.all([getMajors(), getMajors()]);
  // Six calls made three requests: the failed one, the empty one, and the one whose answer is
  // kept.
  expect([majors, await getMajors(), ask.mock.calls.length]).toEqual([[['cs'], ['cs']], ['cs'], 3]);
});
