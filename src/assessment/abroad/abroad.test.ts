/*
 * Goes through the test of schools abroad as a user would and checks what reaches the service. One
 * test walks a whole doctoral run, including a failed save and its correction. The two tables open
 * a page in the middle of the run with a prepared `resultStore`, to check the seasons on offer and
 * the limits of the scores.
 */
import { type App, openApp } from '../../../test/openApp';
import { pressAll } from '../../../test/pressAll';

/** Takes the last answer of each question. */
async function answerLast(app: App, questions: number) {
  // The answers stand above the button 上一步, so the line before it is the last answer. A press
  // moves on by itself, and the second's wait lets the next question appear.
  for (let i = 0; i < questions; i += 1) {
    const lines = app.text().split('\n');
    await app.press(lines[lines.indexOf('上一步') - 1]!);
    await app.wait(1000);
  }
}

test('a whole run for a doctorate; what is corrected after a failure goes into the same report', async () => {
  const app = await openApp({ route: 'assessment_overseas_introduction', params: { kind: 'phd' } });
  await app.press('开启我的选校之旅');
  expect(app.text()).not.toContain('人文艺术');
  await app.press('工程技术');
  // The first choice is taken back, so the report must name the social sciences and not
  // engineering.
  await app.back();
  await pressAll(app, '社会科学', '经济学');
  // The `s` flag lets the dots run across lines, so one pattern checks the progress, the order of
  // the seasons and that 2028年秋季 is the last.
  expect(app.text()).toMatch(/25%.*2026年春季\n2026年秋季\n.*2028年秋季\n上一步/s);
  await app.press('2026年秋季');
  await app.wait(1000);
  // These five give `research`, `publication`, `recommendation_letter`, `abroad` and `intern` in
  // the value below.
  await answerLast(app, 5);

  await app.press('下一步');
  expect(app.text()).toMatch(/请填写正确的学校.*请填写正确的专业/s);
  await app.press('就读学校');
  // With no school found, the entry for another school is offered, which is sent as `neither`.
  app.answer('institute.search', { institute: { search: { items: [] } } });
  await app.type('请输入学校名称或简称', '没有这所学校');
  await app.wait(1000);
  await pressAll(app, '“其他学校”', '所在专业', '生命科学与医学', '生命科学');
  await app.wait(1000);
  await app.press('下一步');

  // 4.5 is too high for a four-point scale, and the two exam sections are still empty, hence three
  // warnings.
  await app.type('平均成绩', '4.5');
  await app.press('下一步');
  expect(app.text().match(/请填写正确的成绩/g)).toHaveLength(3);
  await app.type('平均成绩', '3.6');
  // Changing from 雅思 to 托福 empties the section, so the speaking score is typed again, now as 24.
  await app.press('雅思');
  await app.type('口语成绩', '6.5');
  await app.press('托福');
  await app.type('口语成绩', '24');
  await app.type('0-120', '105');
  await app.type('260-340', '325');
  // The report can be created but not filled, so the run stops with the service's message and the
  // user goes back.
  app.answer('/ceping/set', { error: '稍后再试' });
  await app.wait(1000);
  await app.press('下一步');
  await app.wait(8000);
  expect(app.toasts).toEqual(['稍后再试']);
  app.answer('/ceping/set', undefined);
  await app.back();
  await app.type('平均成绩', '3.7');
  await app.press('下一步');
  await app.wait(8000);
  expect(app.sent('/ceping/create')).toEqual([expect.objectContaining({ kind: 'liuxue_phd' })]);
  // The first save carried 3.6 and failed, the second carries 3.7. Both have the same id, and
  // `create` was called once, so the correction makes no second report.
  const [first, second] = app.sent('/ceping/set');
  expect(second!.id).toBe(first!.id);
  expect(second).toMatchObject({
    key: 'data.liuxue',
    value: {
      gpa4: 3.7,
      research: 'none',
      publication: 'none',
      recommendation_letter: 'domestic_normal',
      abroad: 'none',
      intern: 'none',
      entry_year: 2026,
      entry_season: 'fall',
      current_institute_slug: 'neither',
      current_field_of_study_category: 'life_sciences_and_medicine',
      current_field_of_study_key: 'biology',
      target_field_of_study_category: 'social_sciences',
      target_field_of_study_key: 'economics',
      exam: { toefl: 105, toefl_speaking: 24, gre: 325 },
    },
  });
  expect(app.calls('buildSessionUrl').at(-1)![0]).toBe(`/ceping/liuxue/report_summary/${second!.id}/`);
  await app.press('关闭');
  expect(app.hits.at(-1)).toMatchObject({ ec: 'button', el: 'usphd_leave' });
  expect(app.screens()).toEqual(['main_tab']);
});

// Six seasons are offered in each case. In January the spring of the same year is still open, from
// February the autumn comes first, and by mid-May the next spring: 2027年春季 to 2029年秋季 is again
// three springs and three autumns.
test.each([
  ['2026-01-10', '2026年春季', '2028年秋季'],
  ['2026-02-01', '2026年秋季', '2029年春季'],
  ['2026-05-15', '2027年春季', '2029年秋季'],
])('on %s one applies for %s at the earliest', async (day, first, last) => {
  const app = await openApp({
    route: 'assessment_overseas_qa',
    params: { kind: 'undergraduate', resultStore: { kind: 'undergraduate' } },
    now: `${day}T08:00:00Z`,
  });
  const times = app.text().match(/\d+年.季/g);
  expect([times?.length, times?.[0], times?.at(-1)]).toEqual([6, first, last]);
});

// Each row gives a refused and an accepted total, such as 1455 and 1450 for the SAT. The grade
// typed is 85.5 in all three; for the master it is expected as 85, without its fraction.
test.each([
  ['undergraduate', 'SAT', '1455', '1450', { gpa100: 85.5, exam: { waived: true, sat: 1450 } }],
  ['undergraduate', 'ACT', '', '40', { gpa100: 85.5, exam: { waived: true, act: 40 } }],
  ['master', 'GMAT', '705', '700', { gpa100: 85, exam: { waived: true, gmat: 700 } }],
])('scores of %s with %s', async (kind, exam, wrong, right, value) => {
  const app = await openApp({
    route: 'assessment_overseas_score',
    params: { kind, resultStore: { kind, qa: { entry_time: '2026_fall' } } },
  });
  await pressAll(app, '百分制', 'Waiver', exam);
  await app.type('平均成绩', '85.5');
  await app.type('总分', wrong);
  await app.press('下一步');
  // The grade and the waiver are valid, so the one warning belongs to the exam's total.
  expect(app.text().match(/请填写正确的成绩/g)).toHaveLength(1);
  await app.type('总分', right);
  await app.wait(1000);
  await app.press('下一步');
  await app.wait(10_000);
  expect(app.sent('/ceping/set')[0]).toMatchObject({ value });
});
