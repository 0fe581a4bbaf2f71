/*
 * Drives a choice over the real trees and reads back what counts, what is shut and what is open.
 * State hangs on the row objects themselves, so the tests first look a row up by its path and then
 * pass that same object to each call. The order of calls matters in them, as a toggle, a rating or
 * a turn also closes classes.
 */
import { Choice } from './Choice';
import type { Option } from './options';
import { careers, certificates, knowledge, skills, studyFields } from './trees';

/** Finds a row by the keys on its way. */
function at(tree: readonly Option[], path: string): Option {
  // The row for a whole class bears the key of its class, so "physics/physics" ends on that row
  // and "physics" alone on the class.
  const [key, ...rest] = path.split('/');
  const row = tree.find(one => one.key === key)!;
  return rest.length ? at(row.next, rest.join('/')) : row;
}
/**
 * The star sets the row of a whole class apart from a class or entry of the same key.
 */
const keysOf = (options: Option[]) => options.map(({ key, isWhole }) => (isWhole ? `${key}*` : key));

test('the trees have the rows that the service knows', () => {
  // Classes and the added rows for whole classes count too, so a change in how trees are grown
  // shows here as well as one in the tables.
  const count = (tree: readonly Option[]): number => tree.reduce((sum, { next }) => sum + 1 + count(next), 0);
  expect([careers, studyFields, certificates, knowledge, skills].map(count)).toEqual([183, 88, 117, 717, 74]);
});

test('a whole class takes the place of its entries, which come back without it', () => {
  const choice = new Choice(careers);
  const group = at(careers, 'natural_sciences/mathematical_science_occupations');
  const [actuary, whole, cook] = [group.next[0]!, group.next.at(-1)!, at(careers, 'others').next[0]!.next[0]!];
  choice.toggle(cook);
  choice.toggle(actuary);
  choice.toggle(whole);
  // The tick of the actuary is still kept, only passed over while the whole class is ticked.
  expect(keysOf(choice.chosen)).toEqual(['mathematical_science_occupations*', cook.key]);
  expect([choice.isShut(actuary), choice.isShut(whole), choice.isShut(cook)]).toEqual([true, false, false]);
  choice.toggle(whole);
  expect(keysOf(choice.chosen)).toEqual(['actuary', cook.key]);
});

test('on the second level a whole class leaves its entries open', () => {
  const choice = new Choice(studyFields);
  const category = at(studyFields, 'medicine_category');
  choice.toggle(category.next.at(-1)!);
  // The parent here is on the first level and has no parent of its own, which is what exempts its
  // entries.
  expect(choice.isShut(category.next[0]!)).toBe(false);
});

test('"none of these" empties the choice and shuts off all else until it is unticked', () => {
  const choice = new Choice(certificates, ['certificate_teacher_certification']);
  const none = certificates.at(-1)!;
  const group = at(certificates, 'education_training_and_library_occupations');
  choice.turn(group);
  choice.toggle(none);
  // The row "none" has no parent, so ticking it closes the open group too.
  expect([choice.isNone, choice.chosen, choice.isOpen(group), choice.isShut(group.next[0]!)]).toEqual([
    true,
    [],
    false,
    true,
  ]);
  choice.toggle(none);
  expect(keysOf(choice.chosen)).toEqual(['certificate_teacher_certification']);
});

test.each<[string, Record<string, number | 'ticked'>, [string, number][]]>([
  ['courses', { 'natural_sciences/physics/optics': 2, 'natural_sciences/physics/acoustics': 0 }, [['optics', 2]]],
  [
    'a subject as a whole',
    { 'natural_sciences/physics/optics': 3, 'natural_sciences/physics/physics': 'ticked' },
    [['physics', 1]],
  ],
  [
    'a single course, and its subject with it',
    { 'agriculture_category/aquaculture/fishing_and_fisheries_management_science': 2 },
    [
      ['fishing_and_fisheries_management_science', 2],
      ['aquaculture', 2],
    ],
  ],
  ['a subject that is its own course', { 'natural_sciences/geophysics/geophysics': 3 }, [['geophysics', 3]]],
  [
    'equal keys apart from each other',
    {
      'natural_sciences/computer_science/computer_engineering': 1,
      'engineering_and_technology/electronic_engineering/computer_engineering': 3,
    },
    [
      ['computer_engineering', 1],
      ['computer_engineering', 3],
    ],
  ],
])('rates %s', (_what, given, rated) => {
  const choice = new Choice(knowledge);
  for (const [path, level] of Object.entries(given)) {
    if (level === 'ticked') choice.toggle(at(knowledge, path));
    else choice.rate(at(knowledge, path), level);
  }
  // Acoustics at level 0 drops out, and a ticked subject gives 1 even though its optics stands at
  // 3.
  expect(choice.rated.map(([{ key }, level]) => [key, level])).toEqual(rated);
});

test('one class is open on each level', () => {
  const choice = new Choice(careers);
  const [first, second] = careers as [Option, Option];
  const [inner, neighbour] = first.next as [Option, Option];
  // The method is handed over bare, which works only because the choice binds its methods.
  const open = () => [first, inner, neighbour, second].map(choice.isOpen);
  choice.turn(first);
  choice.turn(inner);
  choice.turn(neighbour);
  expect(open()).toEqual([true, false, true, false]);
  choice.toggle(neighbour.next[0]!);
  expect(open()).toEqual([true, false, true, false]);
  choice.turn(second);
  choice.turn(first);
  // Opening the second class dropped the neighbour as well, so the first comes back with nothing
  // open inside.
  expect(open()).toEqual([true, false, false, false]);
});
