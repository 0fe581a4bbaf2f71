/*
 * Runs the booking forms and questionnaires through the whole app: the tests open a route, press
 * and type by the visible words, then compare what was sent, the toasts and the route on top. The
 * service's answers are set per test, so a refusal or a failed load can be played before a
 * success. Each createPlus call is recorded in order, and the index into app.sent tells which
 * attempt is meant.
 */
import { type App, openApp } from '../../test/openApp';

const create = 'createPlus';
const at = (app: App) => app.routes().at(-1)?.routeName;
/**
 * Has to match the spacing of summaryOf in BookingForm to the character: 12 spaces before a label,
 * and 8 after the last line break for end.
 */
const line = (label: string, answer: string) => `\n            ${label}：${answer}`;
const end = '\n        ';

/** A second press of the same button needs a second to pass. */
async function send(app: App, button = '提交预约') {
  await app.wait(1000);
  await app.press(button);
}

test('a pupil books a talk: what is missing says so, what the service refuses stays filled in', async () => {
  const app = await openApp({
    route: 'domestic_service_reservation_form',
    params: { from: 'scoreline' },
    answers: { getProvinces: new Error('No connection') },
  });
  await app.press('提交预约');
  expect(app.toasts.at(-1)).toBe('请填写必填信息');
  expect(app.text().match(/请选择学业问题/g)).toHaveLength(2);
  await app.type('姓名', '李明');
  await app.type('高中', '一中');
  await app.type('联系方式', '13800000000');

  // Provinces that have not come are asked for again.
  app.answer('getProvinces', { plus: { regions: { provinces: [{ key: 'sd', name: '山东' }] } } });
  // Nothing is chosen before 完成, so the picker's preset entry is taken: 山东, the only province, and
  // then 初中 as the grade.
  await app.press('选择省份');
  await app.press('完成');
  await app.press('选择年级');
  await app.press('完成');
  await app.press('学业问题');
  await app.press('想了解强基计划/综合评价');
  await app.press('不知道该怎么选科');
  await app.press('完成');
  // Checks the labels on the screen, which may be longer than the values that are sent.
  expect(app.text()).toMatch(/想了解强基计划\/综合评价\n(.*\n)*不知道该怎么选科/);

  app.answer(create, { plus: { create: { status: 'error', error_msg: '稍后再试' } } });
  await send(app);
  // After the refusal the form is still on top and nothing is typed again, so the next press also
  // proves that the answers were kept.
  expect([at(app), app.toasts.at(-1)]).toEqual(['domestic_service_reservation_form', '稍后再试']);
  app.answer(create, undefined);
  await send(app);
  // Index 1, because the refused attempt is recorded at 0. The first tick goes out by its value
  // 想了解强基计划, without the rest of its label, and the one contact appears as both phone and wechat.
  expect(app.sent(create)[1]).toEqual({
    system: 'android-app',
    platform: 'Ziridadoriza',
    send_email: true,
    from: 'scoreline',
    name: '李明',
    province: '山东',
    school: '一中',
    grade: '初中',
    phone: '13800000000',
    wechat: '13800000000',
    content: [
      line('姓名', '李明') +
        line('所在省份', '山东') +
        line('高中', '一中') +
        line('当前年级', '初中') +
        line('学业问题', '["想了解强基计划","不知道该怎么选科"]') +
        line('联系方式', '13800000000') +
        line('其他', '未填写') +
        end,
    ],
  });
  expect([at(app), app.toasts.at(-1)]).toEqual(['main_tab', '您的信息已提交\n请保持手机或微信畅通']);
});

test('"no" is an answer, and another kind of examination asks for the subjects anew', async () => {
  const app = await openApp({ route: 'chinese_service_reservation_form', params: { headerType: '如何选专业' } });
  for (const [field, text] of Object.entries({ '姓名/昵称': '李明', 所在院校: '一中', 手机号或微信: 'liming' })) {
    await app.type(field, text);
  }
  for (const picker of ['当前年级', '所在省份']) {
    await app.press(picker);
    await app.press('完成');
  }
  await app.press('是，新高考');
  await app.type('选科情况', '物化生');
  // The number picks among buttons with the same words, here the first 否 on the page. It takes
  // back 是，新高考 and with it the typed 物化生.
  await app.press('否', 0);
  await send(app);
  // The form holds back until 理科 and the second 否 are given.
  expect(app.sent(create)).toEqual([]);
  await app.press('理科');
  await app.press('否', 1);
  await send(app);
  // is_new_gaokao goes out as false rather than being dropped or counted as missing.
  expect(app.sent(create)[0]).toMatchObject({ from: '', is_new_gaokao: false, elective: '理科', grade: '初中' });
  expect(app.sent(create)[0]?.content).toEqual([expect.stringContaining(line('是否是新高考', '否'))]);
});

test('a questionnaire books when it knows who asks, and once more with what is added', async () => {
  const app = await openApp({ route: 'reservation', params: { kind: 'solution', source: 's1' } });
  await app.press('预约', 1);
  expect(app.routes().at(-1)?.params).toMatchObject({ kind: 'overseasApplication', next: 1, source: 's1' });
  await app.type('真实姓名', '王一');
  await send(app, '下一步');
  // A name alone isn't enough: the toast appears and no booking leaves.
  expect([app.toasts.at(-1), app.sent(create)]).toEqual(['请填写必填信息', []]);

  for (const field of ['目前所在的院校或高中', '目前的专业', '电话', '邮件', '微信']) await app.type(field, 'x');
  await app.press('请输入你在读年级');
  await app.press('完成');
  await send(app, '下一步');
  const [first] = app.sent(create);
  expect(first).toMatchObject({ name: '王一', appeal: '海外学位申请/暑校/会议/研讨班', from: 's1' });
  // Questionnaires write label, colon and space, one entry per answer, unlike the single text of
  // BookingForm.
  expect(first?.content).toEqual([
    '真实姓名: 王一',
    '目前所在的院校或高中: x',
    '目前的专业: x',
    '目前年级: 高一',
    '电话: x',
    '邮件: x',
    '微信: x',
  ]);

  await app.press('补充信息');
  // The page below has booked.
  await app.back();
  await send(app, '下一步');
  // Going back and pressing 下一步 again must not book a second time, so the count stays at one.
  expect(app.sent(create)).toHaveLength(1);
  await app.press('补充信息');
  await send(app, '下一步');
  // Nothing was added on the second page, so content is empty, yet the name goes along again to
  // tell whose booking it is.
  expect(app.sent(create)[1]).toMatchObject({ name: '王一', content: [] });
  expect(app.text()).toContain('你的资料已提交');
  await app.press('完成');
  expect(at(app)).toBe('main_tab');
});

test('questions that an answer opens count only while it stands, and words of the user follow their choice', async () => {
  const app = await openApp({ route: 'form', params: { kind: 'overseasApplication', next: 0 } });
  await app.press('申请海外院校学位项目');
  await app.press('大学专科');
  await app.press('大学本科');
  expect(app.text()).toContain('你的高中课程');
  // The same button is about to be pressed again, which counts only after a second.
  await app.wait(1000);
  await app.press('申请海外院校学位项目');
  // The second press takes the choice back, and the questions it had opened go with it.
  expect(app.text()).not.toContain('申请的学位');

  await app.press('暑校');
  await app.press('其他');
  await app.wait(1000);
  await app.press('暑校');
  await app.type('请填写你的主要诉求', 'x');
  await app.press('选校');
  await send(app, '下一步');
  // The store holds only what still stands: 暑校 was taken back and the degree questions are closed.
  // The typed x is kept with 其他, while 选校 has no words of its own and gets an empty text.
  expect(app.routes().at(-1)?.params).toMatchObject({
    next: 1,
    store: [{ 你想申请什么: [{ value: '其他', text: 'x' }], 你需要哪些服务: [{ value: '选校', text: '' }] }],
  });
});
