/*
 * Plays whole runs through the opened app by pressing labels, then checks what was sent to the
 * service, which screens are left and what they show. Two helpers share the work: goThrough
 * presses labels in order, and answerTheRest finishes a run from the introduction of the
 * abilities. The tests cover both kinds, going back, refused requests and guests.
 */
import { logIn } from '../../../test/logIn';
import { type App, openApp } from '../../../test/openApp';

/** Presses one after the other; a button of the same name comes again after a while. */
async function goThrough(app: App, ...what: string[]) {
  for (const one of what) {
    await app.press(one);
    if (['下一步', '完成'].includes(one)) await app.wait(1000);
  }
}

/** From the introduction of the abilities to the report's generation. */
async function answerTheRest(app: App) {
  await app.press('继续');
  // One press for each of the 46 questions that Abilities asks, with indexes 0 to 45.
  for (let index = 0; index < 46; index++) await app.press('比较符合');
  // The first question keeps one answer, so 基本同意 replaces 非常同意 and money ends as agree; the plans
  // keep both picks.
  await goThrough(app, '非常同意', '基本同意', '下一步', '男女一样多', '下一步', '国内读博士', '出国读硕士', '下一步');
  await goThrough(app, '研究型', '下一步');
  // Whoever looks back still has their answer.
  await app.back();
  // The first 下一步 is pressed without picking again, which works only if the answer survived going
  // back.
  await goThrough(app, '下一步', '所在地区', '完成', '文理', '完成', '下一步');
}

test('a whole run: the abilities are saved one by one, all else goes at the end', async () => {
  const app = await openApp({ route: 'assessment_home_list' });
  await goThrough(app, '高考专业测评', '开始测评', '看有没有自己想从事的职业', '理学类');
  // 精算师 is a single career and ends in career_keys, while choosing a whole group directly puts its
  // key into career_path_keys.
  await goThrough(app, '数学科学类职位', '精算师', '自然科学类职位', '具体不清楚，直接选择该类', '完成');
  // Pressed as physics, then Chinese, but expected the other way round: the order of pressing does
  // not decide the order of the keys.
  await goThrough(app, '物理', '语文', '下一步', '历史', '下一步');
  // Only one rating is pressed, yet two entries with value 2 are expected: the field itself and
  // aquaculture.
  await goThrough(app, '农学类', '水产', '渔业及渔业管理科学 熟悉', '下一步');
  // The words stand for numbers: 了解 is 1, 熟悉 is 2 and, among the skills below, 精通 is 3.
  await goThrough(app, '数学 熟悉', '物理 了解', '下一步', '看有没有自己掌握的技能');
  await goThrough(app, '数据处理与分析类', '其他 精通', '乐器类', '其他 了解', '下一步');
  await goThrough(app, '看有没有自己获得过的证书', '语言类', 'TEF(3档及以上)', '完成');
  await answerTheRest(app);

  const answers = app.sent('saveCepingQuestion');
  // The id that the questions were saved under must come back in the final update and in the
  // report's address.
  const id = answers[0]!.id;
  expect(answers).toHaveLength(46);
  expect(answers[45]).toEqual({ id, index: 45, key: 'ability_45', choice: 3 });
  // Comparing the whole list also proves that the update was sent just once.
  expect(app.sent('updateCeping')).toEqual([
    {
      data: {
        fos: {
          interest: {
            career_path_keys: ['physical_science_occupations'],
            career_keys: ['actuary'],
            course: ['core.chinese', 'core.physical'],
            dislike_courses: ['core.history'],
            money: 'agree',
            gender_ratio: 'equal',
            output_plan: ['phd', 'oversea_master'],
            occupation_category: ['investigative'],
          },
          advanced_knowledge: [
            { key: 'fishing_and_fisheries_management_science', value: 2 },
            { key: 'aquaculture', value: 2 },
          ],
          general_knowledge: [
            { key: 'core.mathematics', value: 2 },
            { key: 'core.physical', value: 1 },
          ],
          skill: [
            { key: 'other', value: 3 },
            { key: 'other', value: 1 },
          ],
          certification: ['tef'],
        },
        basic: {
          _id: id,
          uuid: expect.any(String),
          kind: 'fos',
          is_completed: true,
          user_info: { location: 'beijing', division: 'art' },
        },
      },
    },
  ]);
  await app.wait(6000);
  expect(app.text()).toContain('专业测评报告');
  expect(app.calls('buildSessionUrl').at(-1)![0]).toBe(`/ceping/gaokao-major/report?id=${id}`);
  await app.press('关闭');
  // Closing the report removes all steps of the run, so nobody gets back into it.
  expect(app.screens()).toEqual(['main_tab', 'assessment_home_list']);
});

test('who changes their mind takes back what they had picked; a refused end keeps the rest', async () => {
  const app = await openApp({ route: 'assessment_gaokaocareer_introduction' });
  await goThrough(app, '开始测评', '看有没有自己想从事的职业', '理学类', '数学科学类职位', '精算师', '完成');
  await app.back();
  // Back on the careers, the one pick is still counted.
  expect(app.text()).toMatch(/查看已选\n1/);
  await app.back();
  // Answering no clears the career picked above, hence the empty lists expected at the end.
  await goThrough(app, '没有特别的想法', '我不能确定自己感兴趣的课程', '下一步');
  // The two bare 下一步 pass both knowledge pages without a rating.
  await goThrough(app, '我不能确定自己不感兴趣的课程', '下一步', '下一步', '下一步', '没什么特别的技能');
  await goThrough(app, '看有没有自己获得过的证书', '语言类', 'TEF(3档及以上)', '完成');
  // Twice back leads from the abilities over the certificates to their yes or no question, where
  // no takes TEF back.
  await app.back();
  await app.back();
  await app.press('没什么特别的证书');
  app.answer('updateCeping', { ceping: { career_gaokao: { update: { status: 'error', error_msg: '请稍后' } } } });
  await answerTheRest(app);
  expect(app.text()).toContain('请稍后');

  // Drops the prepared error, so the next update succeeds.
  app.answer('updateCeping', undefined);
  await app.press('下一步');
  const [refused, accepted] = app.sent('updateCeping');
  // The second attempt sends the same data, so the refusal has lost nothing.
  expect(accepted).toEqual(refused);
  expect(accepted).toMatchObject({
    data: { fos: { interest: { career_path_keys: [], career_keys: [], course: [] }, certification: [], skill: [] } },
  });
  expect(app.text()).toContain('最适高考职业推荐');
  await app.press('更多');
  expect(app.screens()).toEqual(['main_tab']);
});

test('a pupil names up to three school subjects, and dislikes none of those they like', async () => {
  const app = await openApp({ route: 'assessment_gaokaofos_introduction' });
  await goThrough(app, '开始测评', '没有特别的想法', '下一步');
  // Going on with neither a course nor the unsure option shows the hint and stays on the page.
  expect(app.text()).toContain('不确定自己感兴趣的课程？');
  // With three courses chosen, the presses on 物理 and the unsure option change nothing.
  await goThrough(app, '好的', '语文', '数学', '英语', '物理', '我不能确定自己感兴趣的课程', '下一步');
  // 语文 is off because it was liked. The unsure option pressed here is stored under its own key
  // beside physics.
  await goThrough(app, '语文', '物理', '我不能确定自己感兴趣的课程', '下一步');
  expect(app.routes().at(-1)).toMatchObject({
    routeName: 'assessment_gaokaofos_knowledge_select',
    params: {
      store: {
        answers: {
          fos: {
            interest: {
              course: ['core.chinese', 'core.mathematics', 'core.foreign_language'],
              dislike_courses: ['core.physical', 'not_know_career'],
            },
          },
        },
      },
    },
  });
});

test('a guest logs in first, and goes on from there', async () => {
  const app = await openApp({ route: 'assessment_gaokaocareer_introduction', account: { is_trial: true } });
  await app.press('开始测评');
  await logIn(app);
  // The first question shows without a second press on 开始测评.
  expect(app.text()).toContain('你有未来想从事的职业吗？');
});

test('the abilities begin once there is a record for them, and only one', async () => {
  const app = await openApp({ route: 'assessment_gaokaofos_introduction' });
  app.answer('createFosCeping', { ceping: { fos: { create: null } } });
  // Opens the step directly; a store with just a kind and an empty basic is enough for it.
  await app.open('assessment_gaokaofos_abilities_introduction', { store: { kind: 'fos', answers: { basic: {} } } });
  expect(app.text()).not.toContain('继续');
  app.answer('createFosCeping', undefined);
  await goThrough(app, '点击刷新', '继续', '上一步');
  await app.wait(1000);
  await goThrough(app, '继续', '说不准');
  expect(app.text()).toContain('51%');
  await app.press('test_left_nav_button');
  expect(app.text()).toContain('50%');
  // One request failed and the refresh sent another; leaving the step and returning added none.
  expect(app.sent('createFosCeping')).toHaveLength(2);
});
