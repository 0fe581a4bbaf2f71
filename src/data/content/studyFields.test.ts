import { studyFields } from './studyFields';

test('every major has a name', () => {
  const majors = Object.values(studyFields).flatMap(field => field.majors);
  expect(majors.filter(major => !major.name)).toEqual([]);
});
