/*
 * Checks that hex colours gain an opacity and a named one stays unchanged.
 */
import { translucent } from './colors';

test.each([
  ['#eb5449', 'rgba(235, 84, 73, 0.8)'],
  ['#ccc', 'rgba(204, 204, 204, 0.8)'],
  ['white', 'white'],
])('%s made translucent', (color, expected) => {
  expect(translucent(color, 0.8)).toBe(expected);
});
