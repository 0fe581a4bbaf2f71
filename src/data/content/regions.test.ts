/*
 * Checks that the hand-written orders of the provinces and the tables of the filters are complete,
 * without duplicates and with a title for each choice.
 */
import * as regionOptions from './regionOptions';
import { formProvinces, getCNProvinces, originRegions, provinces, regions } from './regions';

test('every order holds every province once', () => {
  const all = provinces.map(({ name }) => name).sort();
  for (const order of [regions.flatMap(region => region.provinces), formProvinces]) {
    // A misspelt key is silently dropped when an order is read, so only this comparison reveals
    // it.
    expect(order.map(({ name }) => name).sort()).toEqual(all);
  }
  expect(
    getCNProvinces()
      .map(({ key }) => key)
      .sort(),
  ).toEqual(all);
  // 31 provinces less the 5 without assessment rules.
  expect(originRegions.flatMap(region => region.provinces)).toHaveLength(26);
});

test('every region that a filter offers has its own key and a name', () => {
  // What remains after these two must be functions, as each is called below.
  const { getUSStates, wholeAreas, ...continents } = regionOptions;
  const countries = Object.values(continents).flatMap(options => options());
  const all = [...getCNProvinces(), ...getUSStates(), ...countries];
  expect(all.filter(({ title }) => !title)).toEqual([]);
  expect(new Set(all.map(({ key }) => key)).size).toBe(31 + 50 + 42 + 49 + 4 + 9 + 9 + 31);
});
