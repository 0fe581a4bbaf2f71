/*
 * Drives the volunteer screens through the whole app: each test opens a route, presses and types
 * by visible text, and then checks the screens left on the stack and the requests sent.
 * `app.answer` sets what a request returns until it is set again, so a failure has to be undone
 * before the next try. `save` is the usual step, and `saved` reads what it sent last. The steps
 * inside a test build on each other, since every screen starts from what was saved before.
 */
import { type App, openApp } from '../../../test/openApp';

const top = (app: App) => app.screens().at(-1);
/** The newest save of the own profile. */
const saved = (app: App) => app.sent('updateProfile').at(-1);

/** Presses a button that saves, and waits for the answers. */
async function save(app: App, button = '下一步') {
  // Saving ends in a change of screen, so checks right after the press would still see the old
  // one.
  await app.press(button);
  await app.wait(1000);
}

// Follows the sign-up from the greeting to the first question, with an empty form, a failed label
// and the way back included.
test('a student signs up as a volunteer; one tap leads back to where that began', async () => {
  const app = await openApp({ route: 'c2c_gk_volunteer_thank_join', account: { uuid: 'new', phone: '13800000000' } });
  await app.press('参与活动');
  await save(app);
  for (const missing of [
    '请输入你的真实姓名',
    '请选择院校',
    '请选择专业',
    '请选择你的大学入学年份',
    '请选择你的生源地',
  ])
    expect(app.text()).toContain(missing);
  // All five messages appear at once, and a form with gaps sends nothing.
  expect(app.sent('updateProfile')).toEqual([]);

  await app.type('你的姓名', '李明');
  await app.press('你的大学');
  await app.type('点击选择院校', '没有这所');
  await app.wait(300);
  // A university has to be one the search knows. A high school may be added by hand, as is done
  // further down.
  expect(app.text()).toContain('暂无搜索结果');
  expect(app.text()).not.toContain('添加此学校');
  await app.type('点击选择院校', '江澜大学');
  await app.wait(300);
  await app.press('江澜大学');
  await app.press('你的专业');
  await app.type('点击选择专业', '软件工程');
  await app.wait(300);
  await app.press('软件工程');
  // The pickers are confirmed without choosing. The expected 2025 is the first of `entryYears` for
  // a clock between September 2025 and August 2026.
  await app.press('大学入学年份');
  await app.press('完成');
  await app.press('生源地');
  await app.press('完成');
  await app.press('高中学校');
  await app.type('点击输入或选择你的高中学校', '一中');
  await app.wait(300);
  await app.press('添加此学校');
  await save(app);
  // The school added by hand has no slug, so the slug is sent empty and the name goes into
  // `other_high_school`.
  expect(saved(app)).toEqual({
    data: {
      basic: {
        role: 'volunteer',
        kind: 'gaokao',
        user_info: {
          name: '李明',
          undergraduate_year: 2025,
          local_students: { province_key: expect.any(String), province_name: expect.any(String) },
          institute_slug: expect.any(String),
          major_key: expect.any(String),
          major_fake_name: '软件工程',
          high_school_slug: '',
          other_high_school: '一中',
        },
      },
    },
  });

  await app.type('QQ', '12345');
  // The label is part of the step: while it fails, the page stays open and keeps what was typed.
  app.answer('addLabel', new Error('offline'));
  await save(app);
  expect(top(app)).toBe('c2c_gk_volunteer_contact_info');
  expect(app.text()).toContain('12345');
  app.answer('addLabel', undefined);
  await save(app);
  const { id, data } = saved(app) as { id: string; data: unknown };
  expect(id).toBeTruthy();
  // The phone number was not typed here; it comes from the account the test opened with.
  expect(data).toEqual({
    basic: {
      role: 'volunteer',
      kind: 'gaokao',
      is_completed: true,
      user_info: { phone: '13800000000', qq: '12345' },
      scenario: { gaokao: { role: 'volunteer' } },
    },
  });
  expect(app.sent('addLabel').at(-1)).toEqual({ label: '2019:gaokaobaokao:volunteer', kind: 'gaokao' });

  expect(app.text()).toContain('报名成功');
  await save(app, '前往设置');
  // There is no `from` in the params, because this way into the questions does not begin at the
  // start page.
  expect(app.routes().at(-1)).toEqual({ routeName: 'c2c_gk_volunteer_story_progress', params: { step: 0 } });
  await app.back();
  await app.press('test_left_nav_button');
  // The success page leaves the whole sign-up at once, with neither of its two forms left on the
  // stack.
  expect(app.screens()).toEqual(['main_tab', 'c2c_gk_volunteer_thank_join']);
});

// Here the button of the second step reads 完成, as `from` is set, and going back closes both steps.
test('a volunteer changes the basic information from the centre and is back there', async () => {
  const app = await openApp({ route: 'c2c_gk_volunteer_basic_info', params: { from: 'center' } });
  await app.press('大学入学年份');
  await app.press('完成');
  await save(app);
  // The label is there since the sign-up, and the service may refuse it a second time.
  app.answer('addLabel', { volunteer: { add_participation_label: { status: 'error' } } });
  await save(app, '完成');
  // The refused label gives no toast, because the renewed state shows that the volunteer has it
  // already.
  expect([app.screens(), app.toasts]).toEqual([['main_tab'], []]);
});

// Walks through all twelve questions, goes back among them, and then edits one answer from the
// list.
test('the questions about the own gaokao save an answer each, and only what was answered', async () => {
  const app = await openApp({ route: 'c2c_gk_volunteer_story_start', params: { onlyStory: true } });
  // Looks only at the part of the newest save that holds the answers, and is called anew after
  // each save.
  const experience = () => (saved(app)!.data as { volunteer_info: { experience: unknown } }).volunteer_info.experience;
  const choose = async (opener: string, title: string, name: string) => {
    await app.press(opener);
    await app.type(title, name);
    await app.wait(300);
    // The index counts from 0 and picks among equal texts, as 2 does for the third 编辑 below.
    await app.press(name, 0);
  };
  await app.press('继续');
  expect(app.text()).toContain('(1/12)');
  await save(app);
  expect(app.text()).toContain('请输入院校名称');
  await choose('选择学校', '搜索学校', '江澜大学');
  expect(app.text()).not.toContain('请输入院校名称');
  await choose('选择学校', '搜索学校', '望岳理工大学');
  await save(app);
  // The second school was added to the first, and only the slugs are sent.
  expect(experience()).toEqual({ apply_institute_slugs: ['cn.jianglan', 'cn.wangyue'], is_completed: false });

  await choose('选择专业', '搜索专业', '软件工程');
  await save(app);
  // Two steps back from (3/12) lead to (1/12). Saving there without a change leads on to (2/12),
  // and saving again sends no answer.
  await app.back();
  await app.back();
  await save(app);
  expect(top(app)).toBe('c2c_gk_volunteer_story_progress');
  expect(app.text()).toContain('(2/12)');
  await save(app);
  expect(experience()).toEqual({ is_completed: false });

  app.answer('updateProfile', new Error('offline'));
  await app.type('请输入高考总分', '612');
  await save(app);
  // A failed save keeps both the question and the typed score.
  expect(app.text()).toMatch(/\(3\/12\).*612/s);
  app.answer('updateProfile', undefined);
  await save(app);
  // “无” stands alone: it removes the first tick, and the third press removes “无” again, which
  // leaves only `zongping`.
  for (const way of ['参与了“自主招生”', '无', '参与了“综合评价”']) await app.press(way);
  await save(app);
  expect(experience()).toEqual({ involved_zizhao_zongping: ['zongping'], is_completed: false });
  await app.type('请输入网站或APP名称，用“，”分割', '考试院官网');
  await save(app);
  await app.back();
  await app.type('请输入网站或APP名称，用“，”分割', '');
  await save(app);
  // An answer that was emptied counts as changed, so the empty text is sent and replaces the old
  // one.
  expect(experience()).toEqual({ web_or_app_channel: '', is_completed: false });
  // Six saves lead from (6/12) to (12/12) without an answer.
  for (let step = 6; step < 12; step += 1) await save(app);
  expect(experience()).toEqual({ is_completed: false });
  await app.type('比如：', '加油');
  await save(app);
  expect(experience()).toEqual({ encourage: '加油', is_completed: true });
  expect(app.text()).not.toContain('进入管理中心');
  await app.press('完成');
  expect(app.screens()).toEqual(['main_tab']);

  await app.open('c2c_gk_volunteer_experience');
  expect(app.text()).toMatch(/612.*参与了“综合评价”.*未填写.*加油/s);
  await app.press('编辑', 2);
  await app.type('请输入高考总分', '601');
  await save(app, '完成');
  // Editing sends `null` for `is_completed` instead of true or false, whichever question it is.
  expect(experience()).toEqual({ score: '601', is_completed: null });
  expect(app.text()).toMatch(/我的经验.*601/s);
});

test('answering is set step by step, and changed from its page', async () => {
  const app = await openApp({ route: 'c2c_gk_answer_introduce', params: { setAnswer: true } });
  const setting = () => (saved(app)!.data as { volunteer_info: { setting: unknown } }).volunteer_info.setting;
  await app.press('下一步');
  // Both fields are ticked in the stored profile, so these presses clear them and bring up the
  // message.
  for (const ticked of ['帮考生了解我的大学', '帮考生了解我的专业']) await app.press(ticked);
  await save(app);
  expect(app.text()).toContain('请选择你的答疑领域');
  for (const wanted of ['其它', '帮考生解读报考流程']) await app.press(wanted);
  await app.type('其它：请说明', '奖学金');
  await save(app);
  // The keys are sent in the order of pressing, while the page further down shows them in its own
  // order.
  expect(setting()).toEqual({ field: { field_key: ['other', 'process'], other_field: '奖学金' } });
  await app.press('QQ（120099）');
  await save(app);
  // `online` is sent along although only QQ was pressed.
  expect(setting()).toEqual({ contact: ['online', 'qq'], is_open: true });
  await app.press('完成');
  expect(app.screens()).toEqual(['main_tab']);

  await app.open('c2c_gk_answer_set');
  expect(app.text()).toContain('帮考生解读报考流程，其他，奖学金');
  await app.press('编辑');
  await save(app);
  // A second press takes QQ away again, and the page then no longer shows it.
  await app.press('QQ（120099）');
  await save(app, '完成');
  expect(app.screens()).toEqual(['main_tab', 'c2c_gk_answer_set']);
  expect(app.text()).not.toContain('QQ');
});

test('notifications are offered until the volunteer puts that off', async () => {
  const app = await openApp({ route: 'main_tab' });
  // The permission is set before the page opens, so that the page finds notifications denied.
  phone.permissions.set('notifications', 'denied');
  await app.open('c2c_gk_answer_set');
  await app.press('我再想想');
  await app.back();
  await app.open('c2c_gk_answer_set');
  expect(app.text()).not.toContain('我再想想');
});

test.each(['android', 'ios'] as const)('on %s the achievement card gets into the album', async os => {
  const app = await openApp({ os, route: 'c2c_achievement_card', account: { uuid: 'gu-beichuan' } });
  expect(app.text()).toMatch(/顾北川.*你已经为\d+名高考报考考生/s);
  const views = require('react-native-view-shot') as typeof import('react-native-view-shot');
  // Only the first drawing fails. It must stay silent, and the next press must work.
  jest.spyOn(views, 'captureRef').mockRejectedValueOnce(new Error('Not drawn'));
  await app.press('保存图片');
  expect([app.toasts, phone.dialogs]).toEqual([[], []]);
  await app.wait(1000);
  await app.press('保存图片');
  expect(app.text()).toContain('保存成功');
  // One call in all: the failed drawing put nothing into the album.
  expect(app.calls(os === 'ios' ? 'saveToCameraRoll' : 'copyToMediaStore')).toHaveLength(1);
  await app.press('OK');
  await app.press('分享活动');
  expect(app.calls('shareboard')[0]?.[2]).toBe('https://site.test/volunteerservice-cn/volunteer-profile?id=vp-gu');
});

test('who has no name in the programme gets no card, whose code would lead to nobody', async () => {
  const app = await openApp({ route: 'c2c_achievement_card', account: { uuid: 'new' } });
  // The profile was asked for, so the empty page is the result of its answer and not of a page
  // that never loaded.
  expect(app.sent('volunteer.get_profile')).not.toEqual([]);
  expect(app.text()).toBe('');
});
