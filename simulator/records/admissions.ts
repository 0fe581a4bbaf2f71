/*
 * Builds the parts of an institute's record that deal with admission and cost, from its country,
 * size, tuition and acceptance rate. Years are offsets handed to the world's year function, so the
 * samples move along with it. In the costs, the total adds 18400 to the tuition: books 1200, the
 * lower room and board 14800 and other expenses 2400. A tuition of 30000 thus gives 48400, and a
 * change to one of these parts must be carried over to the total.
 */
import type { SampleRecord } from '../samples';
import type { Institute, World } from '../world';

/** How an institute admits students: the fields of its record that tell of it. */
export function admissions(one: Institute, { year }: World): SampleRecord {
  const site = `https://${one.site}/admission`;
  // The same offset goes into the title and the link, so the two agree on the year.
  const guide = (at: number, name: string) => ({
    admissions_guide: `${one.name.cn}${year(at)}年${name}`,
    doc_link: `${site}/${year(at)}/`,
  });
  // The two halves depend on different fields: guides need a Chinese institute with a number of
  // enrollees, otherwise the list is empty; undergraduate needs a tuition in dollars and is null
  // without one. Applicants are worked back from the 2140 accepted, with the rate in percent: a
  // rate of 20, also used when none is known, gives 214000 / 20 = 10700.
  return {
    admissions_guide: {
      personalization_selection:
        one.country === 'cn' && one.num_enrollee
          ? [
              guide(-2, '综合评价招生简章'),
              guide(-1, '高校专项计划招生简章'),
              guide(-1, '综合评价招生简章'),
              guide(0, '本科招生章程'),
            ]
          : [],
    },
    undergraduate: one.tuition_usd
      ? {
          admission: {
            application_deadline: `${year(1)}-01-05`,
            required_degree: '高中毕业',
            materials: { essay: true, financial_need: true, interview: false, num_recommendation: 2 },
            statistics: {
              sat_reading: { qualification: '650-740' },
              sat_math: { range_qualification: '680-770' },
              sat_writing: { qualification: null },
              act_composite: { qualification: '29-33' },
              num_accepted: 2140,
              num_total_applied: Math.round(214000 / (one.acceptance_rate ?? 20)),
              num_enrolled: 880,
              sat_math_average: 725,
              sat_reading_average: 695,
              sat_writing_average: null,
              gpa: { average_gpa: 3.8, '*': null },
              '*': null,
            },
            dates_and_fees: { application_fee: 75, admission_date: `${year(1)}-01-05` },
            contact: { phone: '+1 555 0100', email: `admissions@${one.site}` },
            '*': null,
          },
          '*': null,
        }
      : null,
  };
}

/**
 * The plan equals the number admitted, and three are examined for each one who qualifies: 600
 * qualified means 1800 examined.
 */
const admitted = (year: number, num_undergrad: number, num_qualification: number) => ({
  year,
  num_undergrad,
  num_qualification,
  num_planned: num_undergrad,
  num_examine: num_qualification * 3,
});

/** The ways into a Chinese institute besides the examination. */
export const selections = ({ country }: Institute, { year }: World): SampleRecord => ({
  independent_recruitment: [],
  comprehensive_evaluation: country === 'cn' ? [admitted(year(-2), 210, 600), admitted(year(-1), 260, 650)] : [],
  the_special_plan: country === 'cn' ? [admitted(year(-1), 96, 410)] : [],
});

/** What undergraduates pay in a year. */
export const costs = (tuition: number): SampleRecord => ({
  total: { in_state: [tuition + 18400], out_of_state: [tuition + 18400] },
  tuition_and_fees: { in_state: [tuition], out_of_state: [tuition] },
  books_and_supplies: [1200],
  room_and_board: [14800, 16200],
  other_expenses: [2400],
});
