import * as regionOptions from './regionOptions';
import { provinces, regions } from './regions';

test('every province stands in one region', () => {
  const inRegions = regions.flatMap(region => region.provinces.map(province => province.key));
  expect(inRegions.sort()).toEqual(provinces.map(province => province.key).sort());
});

test('every region that a filter offers has its own key and a name', () => {
  const { getCNProvinces, getUSStates, wholeAreas, ...continents } = regionOptions;
  const countries = Object.values(continents).flatMap(options => options());
  const all = [...getCNProvinces(), ...getUSStates(), ...countries];
  expect(all.filter(({ title }) => !title)).toEqual([]);
  expect(new Set(all.map(({ key }) => key)).size).toBe(31 + 50 + 42 + 49 + 4 + 9 + 9 + 31);
});
