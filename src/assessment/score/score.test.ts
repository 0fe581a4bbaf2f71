/*
 * Drives the score assessment through the opened app, pressing and typing by the visible texts,
 * with prepared answers in place of the service. The tests cover the province's rules and their
 * messages, the sending of a whole run, the extra points for schools, and what guests and owners
 * of a report see. Steps within a test build on each other: the screen, the ticked options and the
 * store carry over, so their order matters.
 */
import { logIn } from '../../../test/logIn';
import { openApp } from '../../../test/openApp';
import { pressAll } from '../../../test/pressAll';

/**
 * Subjects in the shape the province's rules list them, shared by the rules below and the expected
 * grades.
 */
const [physics, history, chemistry] = [
  { ch_name: '物理', key: 'physics' },
  { ch_name: '历史', key: 'history' },
  { ch_name: '化学', key: 'chemistry' },
];
/**
 * Answers for a province with divisions, two electives and limits of 480 and 300. Each argument is
 * spread last at its own level, so it overrides single fields: { sum_num: 3 } as electives keeps
 * the subjects and the levels.
 */
const rules = (change: object = {}, electives: object = {}, totals: object = {}) => ({
  provinceConfig: {
    ceping: {
      gaokao: {
        getGaokaoBaokaoProvinceConfig: {
          config: {
            need_qufen_sci_art: true,
            need_usr_choose_zhuan_ben: true,
            xuankao: {
              benke_xuankao: true,
              zhuanke_xuankao: false,
              sum_num: 2,
              xuanxiang: ['A+', 'A', 'B'],
              kemu: [physics, history, chemistry],
              art_must_select: [],
              science_must_select: [physics],
              ...electives,
            },
            zongfen: { need_all_zongfen: true, benkezongfen: 480, zhuankezongfen: 300, ...totals },
            ...change,
          },
        },
      },
    },
  },
});

/**
 * Goes through the choice of a province, so the form gets a run made from the given rules and the
 * province jiangsu.
 */
async function openForm(answers: ReturnType<typeof rules>) {
  const app = await openApp({ route: 'assessment_fenshu_shengyuandi', answers });
  await pressAll(app, '华东', '江苏', '下一步');
  return app;
}

test('the form asks what the province wants to know, and says what is wrong', async () => {
  const app = await openForm(rules());
  // These rules don't ask for the scores of single subjects.
  expect(app.text()).not.toContain('数学');
  await app.press('下一步');
  for (const fault of ['请选择批次', '请选择文理科', '请选择预估分或实际分']) expect(app.text()).toContain(fault);
  expect(app.text()).not.toContain('必须小于');
  await pressAll(app, '本科', '理科生', '实际分');
  // The letter is dropped, which leaves 481, one above the limit of 480 for 本科. The 480 typed next
  // raises no complaint.
  await app.type('高考分数', '4x81');
  expect(app.text()).toContain('必须小于480大于0');
  await app.type('高考分数', '480');
  expect(app.text()).not.toContain('必须小于');

  // With two electives wanted, 历史 and 化学 fill both places. 物理, the third, then gets no levels to
  // choose from, and its missing grade keeps the form from going on.
  await pressAll(app, '历史', 'A', '化学', 'B', '物理');
  expect(app.text()).not.toContain('A+');
  expect(app.text()).toContain('物理\n请选择等级分\n分数填写错误');
  await app.wait(1000);
  await app.press('下一步');
  expect(app.screens().at(-1)).toBe('assessment_fenshu_basic_info');
  await app.wait(1000);
  // Taking 化学 back frees a place, so 物理 can have its grade and the form lets the user through.
  await pressAll(app, '化学', '取消选择');
  await app.wait(1000);
  await pressAll(app, '物理', 'A+', '下一步');
  expect(app.screens().at(-1)).toBe('assessment_fenshu_preference');

  await app.back();
  // The rules have no electives for 专科, so the subjects vanish, and the limit changes from 480 to
  // 300.
  await app.press('专科');
  expect(app.text()).not.toContain('物理');
  expect(app.text()).toContain('必须小于300大于0');

  await app.back();
  await app.press('山东');
  // Makes loading the rules fail: the user stays on the list of provinces and gets one message.
  app.answer('provinceConfig', new Error('offline'));
  await app.press('下一步');
  expect(app.screens().at(-1)).toBe('assessment_fenshu_shengyuandi');
  expect(app.toasts).toHaveLength(1);
  // Opening another region drops 山东, so this 下一步 has nothing to run. The requests show it: one for
  // jiangsu and one for shandong, with no third.
  await pressAll(app, '华北', '下一步');
  expect(app.sent('provinceConfig')).toEqual([{ province: 'jiangsu' }, { province: 'shandong' }]);
});

test('a whole run is sent once, and again after a failure', async () => {
  const app = await openForm(
    rules(
      { need_qufen_sci_art: false },
      { sum_num: 3, art_must_select: [history] },
      { need_yushuwai_zongfen: true, yuwenzongfen: 150, shuxuezongfen: 150, waiyuzongfen: 150 },
    ),
  );
  // The division isn't asked here; the run starts with "bufen" in its place, as the sent data
  // show.
  expect(app.text()).not.toContain('文理');
  // The electives wait for a choice between 本科 and 专科.
  expect(app.text()).not.toContain('历史');
  // Two of the three electives get a grade, so the form has to name the missing one.
  await pressAll(app, '本科', '预估分', '物理', 'A', '历史', 'B', '下一步');
  expect(app.text()).toContain('化学\n请选择等级分\n分数填写错误');
  expect(app.text()).toContain('语文\n请填写高考分数\n分数填写错误');
  await pressAll(app, '化学', 'A+');
  await app.type('高考分数', '400');
  // One above the maximum of 150 for the subject, which is enough to hold the form back.
  await app.type('数学', '151');
  await app.wait(1000);
  await app.press('下一步');
  expect(app.screens().at(-1)).toBe('assessment_fenshu_basic_info');
  await app.type('数学', '150');

  // The first bonus gets its 20 points. The entry added after it is never given points, and the
  // expected data hold only the one with 20.
  await pressAll(app, '加分项', '选择加分项', '烈士子女', '确认');
  await app.type('分数', '20');
  await pressAll(app, '添加多个加分项目', '选择加分项', '烈士子女');
  await app.wait(1000);
  await pressAll(app, '确认', '完成');
  await app.wait(1000);
  await app.press('下一步');
  // 新疆 is ticked before 北京, yet beijing comes first in the expected data: the order of ticking
  // isn't kept.
  await pressAll(app, '地域偏好', '西北', '新疆', '华北', '北京', '完成');
  await pressAll(app, '专业偏好', '理学', '数学', '完成');
  // Left by going back, without 完成. The choice must still arrive as field_of_study.
  await pressAll(app, '优先选择', '专业');
  await app.back();

  // An answer without an id counts as a failure: there is a message, and the button can be pressed
  // again.
  app.answer('ceping.gaokao', { ceping: { gaokao: { id: null } } });
  await app.press('开始分析');
  expect(app.toasts).toHaveLength(1);
  let arrive = (_: unknown) => {};
  // Keeps the second request open until arrive is called, so that the test can go back while it is
  // under way.
  app.answer('ceping.gaokao', new Promise(resolve => (arrive = resolve)));
  await app.wait(1000);
  await app.press('开始分析');
  await app.back();
  // Going back during the sending doesn't leave the form.
  expect(app.screens().at(-1)).toBe('assessment_fenshu_preference');
  arrive({ ceping: { gaokao: { id: 's1' } } });
  await app.wait(1000);
  // The id from the answer has to reach the address of the report.
  expect(app.calls('buildSessionUrl').at(-1)![0]).toBe('/ceping/gaokao-score-m/volunteer-form?id=s1');
  await app.back();
  // The run has been sent by now, so this press must not send it again.
  await app.press('开始分析');

  const grade = ({ ch_name, key }: typeof physics, level: string) => ({
    xuankao_kemu_ch: ch_name,
    xuankao_kemu_key: key,
    xuankao_kemu_level: level,
  });
  // Both attempts must send the same data. The _id is null in the second too, because the store
  // gets an id only from a successful send. Chinese and English stay null since only 数学 was typed.
  const data = {
    basic: {
      _id: null,
      kind: 'gaokao',
      is_completed: true,
      user_info: { division: 'bufen', location: 'jiangsu', current_school: { value: '', key: '' } },
    },
    gaokao: {
      is_completed: true,
      score: {
        score: 400,
        benke_or_zhuanke: 'benke',
        kind: 'estimated',
        xuankao: [grade(physics!, 'A'), grade(history!, 'B'), grade(chemistry!, 'A+')],
        newgaokao_score_chinese: null,
        newgaokao_score_math: 150,
        newgaokao_score_english: null,
        user_add: [{ add_score_key: 'martyr', add_score_name: '烈士子女', score: 20 }],
      },
      preference: 'field_of_study',
      independent_recruitment: [],
      user_location_preference: ['beijing', 'xinjiang'],
      user_fos_preference: ['mathematics'],
    },
  };
  // Only requests with data are the sending ones. Two are expected: the failed one and its repeat.
  expect(app.sent('ceping.gaokao').filter(sent => 'data' in sent)).toEqual([{ data }, { data }]);
});

test('extra points count once the user is done, and only with a school and points', async () => {
  // The test keeps hold of this object, so it can see what the screen writes into it.
  const store = { recruitments: [] };
  const app = await openApp({ route: 'assessment_fenshu_zizhuzhaosheng', params: { store } });
  async function choose(name: string) {
    await app.press('请填写自主招生学校');
    await app.type('搜索学校', name);
    await app.wait(1000);
    await app.press(name, 0);
  }
  // Leaves one complete entry, with 37 points once the letters are dropped, and one school without
  // points.
  async function fillIn() {
    await choose('江澜大学');
    await app.type('加分分值', '3x7y');
    await app.press('添加多个自主招生的学校');
    await choose('申浦财经大学');
  }
  await fillIn();
  // Going back instead of pressing 完成 must leave the store as it was.
  await app.back();
  expect(store.recruitments).toEqual([]);

  await app.open('assessment_fenshu_zizhuzhaosheng', { store });
  await fillIn();
  await app.press('完成');
  // 完成 keeps the school with points and drops the one without.
  expect(store.recruitments).toEqual([expect.objectContaining({ name: '江澜大学', points: 37 })]);
  await app.open('assessment_fenshu_zizhuzhaosheng', { store });
  expect(app.text()).toContain('江澜大学');
  // A single saved entry comes back without a way to delete it.
  expect(app.text()).not.toContain('删除');
});

test('a guest reads what the assessment gives, and gets it after logging in', async () => {
  const app = await openApp({ route: 'assessment_fenshu_index', account: { is_trial: true } });
  expect(app.text()).toContain('一键生成最适志愿表');
  await app.press('开始测评');
  await logIn(app);
  expect(app.screens()).toEqual(['main_tab', 'assessment_fenshu_index']);
  expect(app.text()).toContain('/ceping-cn/gaokao-score-m/ceping/introduction');
  // The introduction's address has no "recommend" in it, so no reviews are counted.
  expect(app.sent('queryDianping')).toEqual([]);
});

test('who has a report sees it; its recommendations count the reviews that the user has written', async () => {
  const answers = {
    cepingList: { ceping: { gaokao2: { listUserProfiles: ['s1'] } } },
    getCepingList: { ceping: { list_new: { items: [{ basic: { kind: 'gaokao2' } }] } } },
  };
  const app = await openApp({ route: 'assessment_fenshu_index', answers });
  expect(app.text()).toContain('高考报考测评报告');
  expect(app.text()).toContain('/ceping/analysis/recommend');
  await app.press('说明');
  expect(app.text()).toContain('录取概率为70%');
  await app.back();
  await app.follow('https://site.test/ceping/recommend/2');
  // One count comes from opening the report on its recommendations, the other from following a
  // recommendation link.
  expect(app.sent('queryDianping')).toHaveLength(2);
  // An ordinary link to a school leads to a screen of the app.
  await app.follow('https://site.test/institute/tsinghua,gaokao');
  expect(app.screens().at(-1)).toBe('institute_in_zhaosheng');
});
