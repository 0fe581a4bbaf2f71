/*
 * Pins the rounding rules of the share and ten-thousand formats with values that lie on or just
 * beside a half.
 */
import { cutPercent, exactPercent, inTenThousands, percent, shortPercent } from './figures';

test('halves go up, also where the computer is a little below them', () => {
  expect([0.145, 0.335, 1 - 0.55, 0.004].map(percent)).toEqual(['15%', '34%', '45%', '0%']);
  expect([0.8123, 0.070005, 1].map(exactPercent)).toEqual(['81.23%', '7.00%', '100.00%']);
  // 100 × 0.29 comes out just below 29, so cutting it without the correction to twelve digits
  // would give 28%.
  expect([0.29, 0.645, 1].map(cutPercent)).toEqual(['29%', '64%', '100%']);
  expect([0.07, 0.145, 0.2345].map(shortPercent)).toEqual(['7%', '14.5%', '23.5%']);
});

test('from ten thousand on, figures are cut and not rounded', () => {
  const written = [
    [9999.4, '9999'],
    [9999.5, '1.00万'],
    [11300, '1.13万'],
    [99999, '9.99万'],
    [123456, '12.34万'],
  ] as const;
  expect(written.map(([value]) => inTenThousands(value))).toEqual(written.map(([, text]) => text));
});
