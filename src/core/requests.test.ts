import { refuse } from './requests';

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
