import { once, refuse } from './requests';

test.each([
  [{ status: 'ok' }, undefined],
  [{ status: 'ok', error_msg: '' }, undefined],
  [{ status: 'ok', error_msg: 'Too many' }, 'Too many'],
  [{ status: 'error', error_msg: null }, ''],
  [{ status: null }, ''],
  [{ error: 'Too long' }, 'Too long'],
  [{ id: 'a1' }, undefined],
])('the answer %j is refused with %j', (answer, words) => {
  let refusal: unknown;
  try {
    refuse(answer);
  } catch (error) {
    refusal = (error as Error).message;
  }
  expect(refusal).toBe(words);
});

test('what never changes is asked for until it has come, and then no more', async () => {
  const ask = jest.fn(async () => ['cs']);
  ask.mockRejectedValueOnce(new Error('No connection')).mockResolvedValueOnce([]);
  const getMajors = once(ask);
  expect(await Promise.allSettled([getMajors(), getMajors()])).toMatchObject([
    { status: 'rejected' },
    { status: 'rejected' },
  ]);
  expect(await getMajors()).toEqual([]);
  const majors = await Promise.all([getMajors(), getMajors()]);
  expect([majors, await getMajors(), ask.mock.calls.length]).toEqual([[['cs'], ['cs']], ['cs'], 3]);
});
