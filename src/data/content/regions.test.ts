import { provinces, regions } from './regions';

test('every province stands in one region', () => {
  const inRegions = regions.flatMap(region => region.provinces.map(province => province.key));
  expect(inRegions.sort()).toEqual(provinces.map(province => province.key).sort());
});
