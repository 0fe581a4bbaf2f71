/*
 * Drives the career assessment through the opened app, with the service's answers replaced. One
 * test walks a whole run and compares what each step sends, one makes requests fail midway to see
 * what is repeated, and one covers taking back a choice. The texts pressed are the Chinese labels
 * on the screens, so changed wording breaks these tests.
 */
import { openApp } from '../../../test/openApp';
import { pressAll } from '../../../test/pressAll';

/**
 * Three questions exist, with indexes 0 to 2. From index 3 on the answer holds null, which ends
 * the questions.
 */
const question = (index: number) => ({ key: `q${index}`, title: `第${index}题`, choices: ['不会', '一般', '很会'] });
const getQuestion = ({ questionIndex: index }: Record<string, unknown>) => ({
  ceping: { question: { question: Number(index) < 3 ? question(Number(index)) : null } },
});

/**
 * Lets a test open a step in the middle of a run without creating a record first.
 */
const run = { resultStore: { id: 'assessment-career', kind: 'career' } };

test('a whole run: each step sends its section, and leaving the report closes them all', async () => {
  const app = await openApp({ route: 'assessment_home_list', answers: { getQuestion } });
  await pressAll(app, '职业测评', '开始测评');
  expect(app.sent('/ceping/create')).toEqual([expect.objectContaining({ kind: 'career' })]);
  await pressAll(app, '选择我感兴趣的职业', '理学类', '数学科学类职位', '精算师', '统计学家', '完成');

  await app.press('就读学校');
  // The search finds nothing, so the school is given as “其他学校”, which is sent as `neither`.
  app.answer('institute.search', { institute: { search: { items: [] } } });
  await app.type('请输入学校名称或简称', '没有这所学校');
  await app.wait(1000);
  await pressAll(app, '“其他学校”', '目前就读专业', '理学类', '数学');
  await pressAll(app, '目前学历', '博士', '完成', '还多久找工作', '未来3个月内找工作', '完成', '下一步');

  const [optics, fishing] = ['光学', '渔业及渔业管理科学'];
  // The last press replaces the rating of optics: the section sent has `physics: 1` and no entry
  // for optics. Rating fishing in the next line also brings in its parent `aquaculture`, both with
  // 2.
  await pressAll(app, '理学类', '物理', `${optics} 熟悉`, '以上都不了解，只了解本专业基础知识');
  await pressAll(app, '农学类', '水产', `${fishing} 熟悉`, '下一步');
  await pressAll(app, '机械制图类', 'CAD类软件 :如Auto CAD 熟悉', '下一步');
  await pressAll(app, '没有获得过以上的资格证书', '完成', '继续');

  // Taken from the first write, then compared with the saved answer and the report's address, so
  // that a step using another record would show.
  const { id } = app.sent('/ceping/set')[0]!;
  // `toEqual` on the whole list also fixes the order and rules out extra writes up to this point.
  expect(app.sent('/ceping/set').map(({ value }) => value)).toEqual([
    {
      'data.interest.is_completed': true,
      'data.interest': { career_keys: ['actuary', 'statistician'], career_path_keys: [] },
    },
    {
      'data.basic.is_completed': true,
      'data.basic.user_info_career_ceping': {
        current_school: 'neither',
        current_major: 'mathematics',
        current_xueli: 'phd',
        how_long_will_hunt_for_job: 'three_months',
      },
    },
    {
      'data.career_knowledge.is_completed': true,
      'data.career_knowledge.course': {
        physics: 1,
        fishing_and_fisheries_management_science: 2,
        aquaculture: 2,
      },
    },
    { 'data.skill': { is_completed: true, mechanical_language: { cad: 2 } } },
    { 'data.career_certificate': { is_completed: true } },
  ]);

  // The three answers stand at positions 1, 2 and 0, so the last save carries index 2 and choice
  // 0.
  await pressAll(app, '一般', '很会', '不会');
  expect(app.sent('/ceping/question/save').at(-1)).toMatchObject({
    ceping_id: id,
    question_index: '2',
    question_key: 'q2',
    choice: '0',
  });
  // Lets the screen between the last answer and the report run its course.
  await app.wait(6000);
  expect(app.text()).toContain('职业测评报告');
  expect(app.calls('buildSessionUrl').at(-1)![0]).toBe(`/ceping/career/report?id=${id}`);
  // The report has taken that screen's place, so going back cannot land on it.
  expect(app.screens()).not.toContain('assessment_career_achievement');
  await app.press('关闭');
  expect(app.screens()).toEqual(['main_tab', 'assessment_home_list']);
});

test('questions: what has failed is done again, and nothing else', async () => {
  const app = await openApp({ route: 'assessment_ability_preview', params: run, answers: { getQuestion } });
  await app.press('继续');
  await app.press('一般');
  expect(app.sent('/ceping/question/save').at(-1)).toMatchObject({ question_index: '0', choice: '1' });
  expect(app.text()).toContain('61%');

  // Saving the second answer fails. After the refresh the same question is back and must be
  // answered again.
  app.answer('/ceping/question/save', { status: 'error', error_msg: '' });
  await app.press('很会');
  expect(app.text()).not.toContain('第1题');
  app.answer('/ceping/question/save', undefined);
  await app.press('点击刷新');
  expect(app.text()).toContain('61%');
  expect(app.text()).toContain('第1题');
  await app.press('很会');
  await app.back();
  expect(app.text()).toContain('第1题');
  await app.press('很会');

  app.answer('/ceping/set', new Error('offline'));
  await app.press('很会');
  // Counted after the failed completion, so any question read again by the refresh would raise the
  // number.
  const asked = app.sent('getQuestion').length;
  app.answer('/ceping/set', undefined);
  await app.press('点击刷新');
  // Two entries: the write that failed and its repetition.
  expect(app.sent('/ceping/set').map(({ key, value }) => [key, value])).toEqual([
    ['data.ability.is_completed', true],
    ['data.ability.is_completed', true],
  ]);
  expect(app.sent('getQuestion')).toHaveLength(asked);
  expect(app.text()).toContain('个人职业规划');
});

test('what is taken back among the chosen is not sent; nothing at all needs an answer of its own', async () => {
  const app = await openApp({ route: 'assessment_career_interested_fos_select', params: run });
  await app.press('完成');
  expect(app.text()).toContain('请选择“不清楚我对哪些专业感兴趣”');
  await app.press('好的');
  await pressAll(app, '理学类', '物理', '化学', '医学类', '具体不清楚，直接选择该类', '查看已选');
  await app.press('物理');
  await app.back();
  await app.wait(1000);
  await app.press('完成');
  // Physics was taken back in the list of chosen entries, so chemistry alone remains. The whole
  // medical class goes under its own key.
  expect(app.sent('/ceping/set')[0]).toMatchObject({
    value: {
      'data.interest': { field_of_study_keys: ['chemistry'], field_of_study_category_keys: ['medicine_category'] },
    },
  });
});
