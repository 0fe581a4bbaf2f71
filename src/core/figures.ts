/** 100 × 0.145 is a little less than 14.5: what the computer adds or loses must not decide. */
const exact = (value: number) => Number(value.toPrecision(12));
const nearest = (value: number) => Math.round(exact(value));

/** Of a share of 1. Halves go up. */
export const inPercent = (share: number) => nearest(100 * share);

/** 0.855 is "86%". */
export const percent = (share: number) => `${inPercent(share)}%`;

/** 0.855 is "85%": the rest is cut off. */
export const cutPercent = (share: number) => `${Math.floor(exact(100 * share))}%`;

/** 0.855 is "85.5%", and 0.85 is "85%". */
export const shortPercent = (share: number) => `${nearest(1000 * share) / 10}%`;

/** 0.855 is "85.50%". */
export const exactPercent = (share: number) => `${(nearest(10_000 * share) / 100).toFixed(2)}%`;

/** 9,999 stays; from 10,000 on in units of ten thousand, cut to two decimals: 12,399 is "1.23万". */
export function inTenThousands(value: number): string {
  const whole = nearest(value);
  return whole < 10_000 ? String(whole) : `${(Math.floor(whole / 100) / 100).toFixed(2)}万`;
}
