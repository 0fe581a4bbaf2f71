/*
 * Checks what Program derives from a raw record: whether it is over, its next deadline, and the
 * names, distance, salary and materials shown for it. Small helpers build records with just the
 * fields that a case needs. The tests of deadlines fix both the clock and the time zone, because
 * the outcome depends on the calendar day where the user is.
 */
import { Program } from './Program';

/**
 * The extra sections are spread last at the top level, so a basic among them would replace the
 * degree instead of joining it.
 */
const program = (degree: string, more = {}) => new Program({ basic: { degree }, ...more });
const due = (...dates: string[]) => ({ task: { deadline: dates.map(date => ({ date })) } });

describe('deadlines', () => {
  // getTimezoneOffset counts minutes from local time to UTC, so the sign is turned round: 8 for
  // Beijing becomes -480, and -5 for New York becomes 300.
  const at = (time: string, hoursFromGreenwich = 0) => {
    jest.useFakeTimers({ now: Date.parse(time) });
    jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-60 * hoursFromGreenwich);
  };
  afterEach(() => jest.restoreAllMocks());

  const ends = (end_date: string) => ({ opportunity: { end_date } });
  // At 04:00Z on the 11th it is 23:00 on the 10th in New York, so the 10th still counts; at 23:00Z
  // on the 10th it is 07:00 on the 11th in Beijing, so it is over. Two degrees run through each
  // row because expiry does not depend on the degree.
  test.each<[string, string, number, object, boolean]>([
    ['the last day', '2026-01-10T12:00Z', 0, ends('2026-01-10'), false],
    ['the day after', '2026-01-11T00:01Z', 0, ends('2026-01-10'), true],
    ['the last evening in New York', '2026-01-11T04:00Z', -5, ends('2026-01-10'), false],
    ['the last evening in New York, by the tasks', '2026-01-11T04:00Z', -5, due('2026-01-10'), false],
    ['the morning after in Beijing', '2026-01-10T23:00Z', 8, ends('2026-01-10'), true],
    ['a later deadline is still to come', '2026-01-10T23:00Z', 8, due('2026-01-10', '2026-03-01'), false],
    ['no date at all', '2026-01-10T12:00Z', 0, {}, true],
    ['words in place of a date', '2026-01-10T12:00Z', 0, ends('招满即止'), false],
  ])('%s', (_, now, zone, dates, expired) => {
    at(now, zone);
    expect(program('master', dates).isExpired).toBe(expired);
    expect(program('opportunity', dates).isExpired).toBe(expired);
  });

  // In the last row the instant is still two hours ahead, but the day written in it, the 10th,
  // lies before the 11th, so no deadline is left.
  test.each<[string, string, number, string[], string | undefined]>([
    ['the morning after in Beijing', '2026-01-10T23:00Z', 8, ['2026-01-10', '2026-03-01'], '2026-03-01'],
    ['the last evening in New York', '2026-01-11T04:00Z', -5, ['2026-01-10', '2026-03-01'], '2026-01-10'],
    ['a time with an offset', '2026-01-11T02:00Z', 0, ['soon', '2026-01-10T23:00:00-05:00'], undefined],
  ])('the next one on %s', (_, now, zone, dates, next) => {
    at(now, zone);
    expect(program('master', due(...dates)).deadline).toBe(next);
  });

  test('those of the last 24 hours are still shown', () => {
    at('2026-01-10T12:00:00Z');
    // Seen from noon on the 10th: 25 hours old, 20 hours old, no date at all, and still to come.
    // The second and the fourth remain.
    const dates = ['2026-01-09T11:00:00Z', '2026-01-09T16:00:00Z', 'soon', '2026-05-01'];
    expect(program('phd', due(...dates)).deadlinesInfo.map(({ date }) => date)).toEqual([dates[1], dates[3]]);
  });
});

const kind = (kind: string, more = {}) => ({ opportunity: { kind: [kind], ...more } });
const pupils = { grade: ['high_school_freshman', 'high_school_senior'] };

// A camp has a name for high schools alone, so without pupils it reads as unknown but keeps its
// checklist. A scholarship has no such name, so with pupils it keeps its general one.
test.each<[string, object, string, string]>([
  ['master', {}, '硕士', '留学清单'],
  ['bachelor', {}, '未知', '留学清单'],
  ['position', { position: { experience_level: 'intern' } }, '实习机会', '职业清单'],
  ['position', { position: { experience_level: 'director' } }, '全职工作', '职业清单'],
  ['opportunity', {}, '未知', '未知'],
  ['opportunity', kind('competition'), '竞赛信息', '校园清单'],
  ['opportunity', kind('competition', { who_can_apply: 'own_student' }), '校内竞赛', '校园清单'],
  ['opportunity', kind('competition', pupils), '高中竞赛', '校园清单'],
  ['opportunity', kind('summer_school'), '暑期学校', '校园清单'],
  ['opportunity', kind('summer_school', pupils), '假期课程', '校园清单'],
  ['opportunity', kind('scholarship', pupils), '奖学金', '校园清单'],
  ['opportunity', kind('camp'), '未知', '校园清单'],
])('%s %j is called %s', (degree, more, name, checklist) => {
  const { opportunityKindDisplay, opportunityKindChecklist } = program(degree, more);
  expect([opportunityKindDisplay, opportunityKindChecklist]).toEqual([name, checklist]);
});

// The number is cut, not rounded, and 500 is the last distance that is shown.
test.each([
  [0, ''],
  [7.6543, '7.65 km'],
  [12, '12 km'],
  [123.45, '123 km'],
  [500, '500 km'],
  [500.5, ''],
])('a distance of %d reads "%s"', (distance, text) => {
  expect(new Program({ distance }).distance).toBe(text);
});

test.each([
  [5, 8, '5-8千'],
  [0, 8, '8千'],
  [5, 0, ''],
])('a salary from %d to %d reads "%s"', (min, max, text) => {
  const salary = { number_interval: { min, max }, unit: '千' };
  expect(program('position', { position: { salary } }).positionSalary).toBe(text);
});

// The ps has a description but no tag, and the grade is 0 without a description, so both drop out.
// The fee of 0 stays because "waived" explains it.
test('only what an application needs is listed', () => {
  const { applicationMaterials } = program('master', {
    required_doc: {
      ps: { requirement_tags: [], description: 'not asked for' },
      transcript: { option: 'wes' },
      other: [{ requirement_tags: ['portfolio'], description: 'ten works' }, { requirement_tags: ['b'] }],
    },
    requirement: { gpa: { min: 0 } },
    online_application: { application_fee_value: 0, application_fee_description: 'waived' },
    background_requirement: { degree: 'Bachelor' },
  });
  expect(applicationMaterials).toEqual([
    { name: '申请费', value: 0, description: 'waived' },
    { name: '学位', value: '学士', description: '' },
    { name: '成绩单', value: 'WES', description: '' },
    { name: '其他材料', value: 'portfolio', description: 'ten works' },
  ]);
});
