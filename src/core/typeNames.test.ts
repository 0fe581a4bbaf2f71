/*
 * Checks that nested lists are reached and that 0 and null survive.
 */
import { withoutTypeNames } from './typeNames';

test('type names are left out at any depth', () => {
  const answer = { __typename: 'Profile', scores: [{ __typename: 'Score', value: 0 }], school: null };
  expect(withoutTypeNames(answer)).toEqual({ scores: [{ value: 0 }], school: null });
});
