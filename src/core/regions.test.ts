/*
 * Checks the tables of provinces and majors for gaps.
 */
import { provinces, regions } from './regions';
import { studyFields } from './studyFields';

test('every province stands in one region', () => {
  const inRegions = regions.flatMap(region => region.provinces.map(province => province.key));
  // Sorting keeps duplicates, so a province in two regions fails just as one left out does.
  expect(inRegions.sort()).toEqual(provinces.map(province => province.key).sort());
});

test('every major has a name', () => {
  const majors = Object.values(studyFields).flatMap(field => field.majors);
  expect(majors.filter(major => !major.name)).toEqual([]);
});
