/*
 * Checks that fields and majors are named in the language of the moment and that no major lacks a
 * name.
 */
import { I18n, type Language } from '#/i18n/I18n';
import { studyFields } from './studyFields';

test.each<[Language, string, string]>([
  ['Chinese', '数学与自然科学', '物理'],
  ['English', 'Math and Natural Sciences', 'Physics'],
])('fields and majors have their names in %s', (language, field, major) => {
  // Set after the import: the names are read afterwards.
  I18n.language = language;
  const { name, majors } = studyFields.select_interest_fos_math_and_natural_sciences;
  expect([name, majors.find(({ key }) => key === 'physics')!.name]).toEqual([field, major]);
  expect(Object.values(studyFields).flatMap(one => one.majors.filter(({ name }) => !name))).toEqual([]);
});
