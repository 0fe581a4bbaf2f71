/*
 * Checks how majors are read from incomplete records, turned into options, split into levels and
 * looked up by key. The service is replaced by `phone.answers`: a test puts an answer there first
 * and then calls the loader. The first test needs no answer, since it builds its record directly.
 */
import { FieldOfStudy } from './FieldOfStudy';
import { FieldOfStudyStore } from './FieldOfStudyStore';
import { getCategories, getMajorOptions, getMajorsForFilterUp } from './majors';

/**
 * Wraps the items in the shape of the service's answer. Called without arguments it sets a
 * successful answer with an empty list, not a failure.
 */
const majors = (...items: object[]) =>
  phone.answers.set('field_of_study.search', { field_of_study: { search: { items } } });
const law = { key: 'law', category_2: 'social_sciences', name: { cn: '法学', en: 'Law' } };
const other = { key: 'other', category_2: 'mathematics', name: { cn: '其他' } };

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  // The answers are shared by all tests here, so one left over could hide a request that a later
  // test forgot to prepare.
  phone.answers.clear();
});

test('a major reads odd records', () => {
  const major = new FieldOfStudy({
    ranked_institute: {
      items: [
        { id: 'a', country: 'hk', state: null },
        { country: 'us', state: 'Ohio' },
      ],
    },
    related_subfields: [
      { field_of_study_key: 'law', subfields: [] },
      { field_of_study_key: 'law', subfields: ['民法'] },
    ],
    interviews: [{ title: 'T', thread_id: 't1', thread: { replies: [] } }],
    data: {
      career: {
        rate_employment: 0.29,
        intro_graduate: ' 多 \n少',
        related_careers: [{ career_path: { career_cycle: { year_0_2: 'a', year_2_6: null, year_6_10: 'c' } } }],
        salary_infos: [
          { stat_year: 2013, work_country: 'cn' },
          { stat_year: 2013, work_country: 'us' },
        ],
      },
    },
  });
  // The missing state of the first institute leaves no trailing space after its region.
  expect(major.rankedInstitutes.map(one => [one.ranking, one.location])).toEqual([
    ['1', '中国香港'],
    ['2', '美国 Ohio'],
  ]);
  expect(major.relatedSubfields.map(one => one.name)).toEqual(['民法']);
  expect(major.interviews[0]).toMatchObject({ threadId: 't1', reply: '', replyId: '' });
  // The rate 0.29 guards the rounding, since 0.29 * 100 falls just below 29. The salary is 0
  // because the US entry exists but has no price.
  expect(major).toMatchObject({ rateOfEmployment: '29.00%', introGraduate: '多少', numOfAverageAnnualSalary: 0 });
  // The middle stage is null in the record and drops out.
  expect(major.careers[0]?.careerCycle.map(stage => stage.value)).toEqual(['a', 'c']);
});

test('no majors are no options', async () => {
  majors();
  // The same empty list makes one loader reject and the other resolve with null.
  await expect(getMajorOptions()).rejects.toThrow('Get category option error.');
  expect(await getCategories()).toBeNull();
});

test('majors as options', async () => {
  majors(law, other);
  const { options, keys } = await getMajorOptions({ withAll: true, withIrrelevant: true, withCategoryAll: true });
  expect(options.map(option => option.key).slice(0, 3)).toEqual(['', 'field_of_study_irrelevant', 'natural_sciences']);
  // The two special options come first, which leaves seven for the categories.
  expect(options).toHaveLength(9);
  // `withCategoryAll` puts an entry with the category's own key ahead of its majors.
  expect(options.find(option => option.key === 'social_sciences')?.next).toEqual([
    { key: 'social_sciences', title: '所有社会科学' },
    { key: 'law', title: '法学' },
  ]);
  expect(keys).toEqual(['law', 'other']);
  // Without the flags the special options are gone, and a category with no majors is still listed,
  // with an empty `next`.
  expect((await getMajorOptions()).options[0]).toEqual({ key: 'natural_sciences', title: '理学', next: [] });
});

test('the catalogue in its levels', async () => {
  // The three-character "010" belongs to none of the levels checked below, and the last code shows
  // that a letter may follow the six digits.
  const search_moe = ['01', '010', '0101', '010101', '010102K'].map(code => ({ code }));
  phone.answers.set('field_of_study.search_moe', { field_of_study: { search_moe } });
  const { level1, level2, level3 } = await getMajorsForFilterUp();
  // The lower levels are grouped by the code of their parent: "0101" is found under "01", and
  // "010101" under "0101".
  const codes = [level1, level2['01'], level3['0101']].map(majors => majors?.map(major => major.code));
  expect(codes).toEqual([['01'], ['0101'], ['010101', '010102K']]);
});

test('a major has its name once all have come', async () => {
  const store = new FieldOfStudyStore();
  // Nothing is loaded until `reload` runs, so the name is absent at first.
  expect(store.getFosNameByKey('law')).toBeUndefined();
  majors(law, other);
  await store.reload();
  expect(store.getFosNameByKey('law')).toBe('法学');
});
