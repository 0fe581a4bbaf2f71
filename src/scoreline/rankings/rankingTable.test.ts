/*
 * Checks the table of rankings from two sides. First every ranking reads its figure from an answer
 * to its own request, made from a record that has whatever is asked of it, and then from an empty
 * record. After that single figures are compared with worked values.
 */
import { markAnswer, type Raw, RecordModel, unselected } from '#/core/records';
import { select } from '../../../simulator/answers';
import { searchFosRankingsWithKey, searchRankedInstitutes } from './queries';
import { allRankings, rankingOf } from './rankingTable';

const variables = { offset: 0, size: 20, sort_by: '' };

/** Whatever is asked of it is there. */
function fullRecord(): object {
  // Names answered with a list of one record; any other name outside the fixed fields gives the
  // record itself, so paths of any depth resolve.
  const lists =
    /^(items|graduations|enrollment|\w+_recruitment|\w+_admission|master|phd|\w+_infos|gongwuyuan|expected_salary)$/;
  // The year is a real number, for the readers that pick an entry by it. __typename is listed so
  // that it comes out undefined instead of as a record.
  const fields: Record<string | symbol, unknown> = { year: 2024, __typename: undefined };
  const record: object = new Proxy(fields, {
    get: (_, name) => (name in fields ? fields[name] : lists.test(String(name)) ? [record] : record),
  });
  return record;
}

test('each of the 85 keys has a label, a page and a figure that its request selects, and none needs a whole record', () => {
  // Institutes and fields of study share the lectures key, so the distinct keys are one fewer than
  // the rankings.
  expect(new Set(allRankings.map(ranking => ranking.key)).size).toBe(85);
  for (const ranking of allRankings) {
    const isField = ranking.kind === 'field_of_study';
    const { document } = isField ? searchFosRankingsWithKey : searchRankedInstitutes;
    const answer = select(document.text, variables, fullRecord()) as Record<string, Record<string, { items: Raw[] }>>;
    markAnswer(answer);
    const [record] = isField ? answer.field_of_study!.search_ranking!.items : answer.institute!.search2!.items;
    // The result is dropped: the read matters for what is found in unselected after the loop.
    ranking.valueOf(new RecordModel(record!));

    // Nothing is known of this one, and the reader still must not throw.
    ranking.valueOf(new RecordModel({}));
    expect([ranking.key, ranking.label, ranking.target('x')]).toEqual([
      ranking.key,
      expect.stringMatching(/./),
      { routeName: expect.any(String), params: expect.objectContaining({ [isField ? 'fosKey' : 'slug']: 'x' }) },
    ]);
  }
  expect([...unselected]).toEqual([]);
});

// Missing data differ by reader: a share gives 0.00, the acceptance rate stays empty, and yearly
// figures give undefined or 0.
test.each<[string, Raw, unknown]>([
  ['five_year_salary', { career: { five_year_salary: 12.7 } }, 12],
  ['institute_study_abroad_ratio', { stat: { institute_study_abroad_ratio: 0.1234 } }, '12.34'],
  ['institute_study_abroad_ratio', {}, '0.00'],
  ['women_percentage', { student: { women_percentage: 0.145 } }, 15],
  ['man_percentage', { student: { women_percentage: 0.4567 } }, 54],
  ['man_percentage', { student: { women_percentage: 0 } }, 50],
  ['institute_gaokao_enrollee_rating', { gaokao: { enrollee_rating: 0.5 } }, '0.5000'],
  ['institutes_with_highest_ielts_requirement', {}, '0.0'],
  ['institute_info_acceptance_rate', { undergrad_program: { info: { acceptance_rate: 0.07 } } }, '7.00'],
  ['institute_info_acceptance_rate', {}, ''],
  ['institute_student_faculty_ratio', { stat: { institute_student_faculty_ratio: 0.0625 } }, '6.25'],
  ['institute_student_phd_teacher_ratio', { stat: { institute_student_phd_teacher_ratio: 0.05 } }, '5.00'],
  ['employment_undergraduate_ratio', { graduations: [] }, undefined],
  [
    'employment_undergraduate_ratio',
    { graduations: [{ year: 2021, employment: { undergraduate: { ratio: 0.9 } } }, { year: 2023 }] },
    '0.00',
  ],
  ['institute_num_distinguished_young_scholars', {}, 0],
  ['institute_student_independent_recruitment', {}, undefined],
  ['national_key_disciplines', { academics: { national_key_disciplines: ['数学', '物理'] } }, 2],
  ['career_expected_salary', { data: { career: { expected_salary: [1, 2, 3, 4, 5, 6] } } }, '6'],
  ['career_expected_salary', { data: { career: { expected_salary: [1, 2, 3, 4, 5] } } }, ''],
  ['fos_career_civil_servant', {}, 0],
])('the figure of %s in %j', (key, record, value) => {
  // toBe also tells text from numbers: '6' would not pass for 6.
  expect(rankingOf(key).valueOf(new RecordModel(record))).toBe(value);
});
