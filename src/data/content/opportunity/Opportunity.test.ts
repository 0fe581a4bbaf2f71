/*
 * Feeds small inline records to Opportunity and checks the words it makes of them: dates, the
 * stamp, labels and headings. The records hold just the fields their case needs, so the tests also
 * pin that absent sections read as empty values instead of throwing. The language is shared state
 * in I18n and is read when a getter runs, so tests that need English switch to it halfway and a
 * hook switches back.
 */
import { I18n, type Language } from '#/i18n/I18n';
import { getLinkType, Opportunity } from './Opportunity';

const speak = (language: Language) => {
  I18n.language = language;
};
// Two tests end in English; without this reset, tests after them would read English words where
// they expect Chinese.
afterEach(() => speak('Chinese'));

const day = '2026-05-01';
test.each([
  [{}, '', ''],
  [{ start_date: day }, '2026.05.01', ''],
  [{ end_date: day }, '2026.05.01（截止）', `${day}T23:59:59Z`],
  [{ end_date: day, end_time: '18:30' }, '2026.05.01 18:30（截止）', `${day}T18:30:00Z`],
  [
    { start_date: day, start_time: '09:00:00', end_date: '2026-06-02' },
    '2026.05.01 09:00 - 2026.06.02',
    '2026-06-02T23:59:59Z',
  ],
])('%j reads "%s"', (date, time, end_moment) => {
  // An end alone takes the deadline form, and an end without a time lasts to 23:59:59 of its day.
  expect(new Opportunity({ registration: { date } }).registration.date).toMatchObject({ time, end_moment });
});

test('the stamp tells of the event only when nobody had to register in time', () => {
  // Both have the same end date and differ only in the flag, so the stamp follows the record's
  // `expired`, not the clock.
  const [over, open] = [true, false].map(expired => ({ date: { end_date: day, expired } }));
  const stamp = (record: object) => new Opportunity({ ...record }).end_time_img;
  expect(stamp({ registration: over, event: open })).toBe('opportunity_activity_stop');
  expect(stamp({ registration: open, event: over })).toBe('');
  expect(stamp({ event: over })).toBe('opportunity_activity_end');
});

test('labels are put together from what is known', () => {
  const internship = (lower_bound: number) =>
    new Opportunity({
      basic: { kind: 'company_internship', labels: ['招满即止'] },
      auxiliary: {
        company_internship: {
          minimum_working_days: 4,
          salary: { min_max_salary: { lower_bound, upper_bound: 300 }, unit: '元/天' },
        },
      },
    }).labels;
  expect(internship(200)).toEqual(['公司实习', '4天/周', '200~300元/天', '招满即止']);
  // A lower bound of 0 drops the whole salary, not just that number.
  expect(internship(0)).toEqual(['公司实习', '4天/周', '招满即止']);

  const position = new Opportunity({
    basic: { kind: 'phd_open_position' },
    auxiliary: { phd_open_position: { enroll_term: 'fall', enroll_year: 2026 } },
  });
  expect(position.labels).toEqual(['PhD直招', '秋季2026']);
  speak('English');
  // The same object read again: its labels aren't kept from the first reading.
  expect(position.labels).toEqual(['PhD Position', 'Fall2026']);
});

test('words depend on the kind, the reader and the language', () => {
  const basic = { kind: 'research_internship', name: { cn: '', en: 'Lab' } };
  const [student, pupil] = [new Opportunity({ basic }), new Opportunity({ basic }, 'high_school')];
  expect(student.basic).toMatchObject({ name: 'Lab', detail_title: '科研实习详情' });
  expect(pupil.basic.detail_title).toBe('科研项目详情');
  expect(student).toMatchObject({ honor_type: '项目资助情况', form_of_play_type: '', method_website_type: '报名链接' });

  const scholarship = new Opportunity({ basic: { kind: 'scholarship' } });
  expect(scholarship).toMatchObject({ method_website_type: '申请链接', number_of_recruits_type: '奖学金名额' });
  expect(getLinkType('method_website', scholarship.is_apply)).toBe('点击申请');
  speak('English');
  expect(student.basic.detail_title).toBe('Research Internship Detail');
  expect(scholarship).toMatchObject({ method_website_type: 'Application Website', number_of_recruits_type: 'Quota' });
});
