/*
 * Drives the volunteer programme through whole screens: each test opens an app on a route with an
 * account, presses and types by visible text, then checks the text, toasts, open screens and
 * requests sent. `app.answer` sets the reply to a named request, as data, an `Error` or a
 * function, and `undefined` withdraws it. Order matters: a reply has to be set before the press or
 * the return that triggers its request. `app.sent` lists requests from the start of the test,
 * hence the many looks at the last entry only.
 */
import { openApp } from '../../test/openApp';

/**
 * Has a profile and dialogues already, unlike `newcomer`; the same uuid is the first half of the
 * dialogue id used further down.
 */
const examinee = { uuid: 'zhou-yuan' };
/** Somebody who has yet to join. */
const newcomer = { uuid: 'new', orientation_aim: 'college_entrance_examination', phone: '13800000000' };

// Follows one application over all its pages, so each step needs the ones before it.
test('a first application: from the basics to the dialogue, with one profile', async () => {
  const app = await openApp({ route: 'c2c_gk_volunteer_detail', params: { id: 'vp-gu' }, account: newcomer });
  await app.press('申请答疑');
  await app.type('你的姓名', '李明');
  await app.type('QQ', '12345');
  await app.press('生源地');
  await app.press('完成', 0);
  await app.press('高中学校');
  await app.type('输入你目前所在院校，或毕业院校', '一中');
  await app.wait(300);
  // The search finds nothing, so the typed name itself can be added; it is then saved as
  // `other_high_school` with an empty slug.
  expect(app.text()).toContain('暂无搜索结果，添加此学校');
  await app.press('添加此学校');
  await app.press('完成');
  await app.wait(1000);
  // Compares the whole list, so exactly one save has gone out by now. It carries no `id`, as there
  // is no profile yet; `toEqual` would also accept `id: undefined`.
  expect(app.sent('updateProfile')).toEqual([
    {
      data: {
        basic: {
          role: 'recipient',
          kind: 'gaokao',
          is_completed: true,
          user_info: {
            name: '李明',
            phone: '13800000000',
            qq: '12345',
            local_students: { province_key: expect.any(String), province_name: expect.any(String) },
            high_school_slug: '',
            other_high_school: '一中',
          },
          scenario: { gaokao: { role: 'recipient' } },
        },
      },
    },
  ]);

  await app.press('下一步');
  // With nothing filled in, the page names the missing score but not yet the missing university.
  expect(app.text()).toContain('请输入你的高考预估分数');
  expect(app.text()).not.toContain('请选择你感兴趣的大学');
  await app.type('高考分数（预估）', '612');
  // Some schools have no name but the plain one.
  const university = { slug: 'cn.jianglan', name: '江澜大学', wikipedia: null };
  // Set before the picker opens, so that the search for the typed name finds this one entry.
  app.answer('searchInstitute', { institute: { search: { items: [university] } } });
  await app.press('感兴趣的大学');
  await app.type('点击输入或选择你感兴趣的大学', '江澜大学');
  await app.wait(300);
  await app.press('江澜大学');
  await app.press('感兴趣的专业');
  await app.type('选择专业', '软件工程');
  await app.wait(300);
  await app.press('软件工程');
  await app.wait(1000);
  await app.press('下一步');
  await app.wait(1000);
  await app.press('帮我解读报考流程');
  await app.press('其它');
  await app.type('其它：请说明', '奖学金');
  await app.press('下一步');
  await app.wait(1000);
  await app.type('比如：', '想学建筑');

  // Gathered over three pages. The score was typed as text and has to arrive as the number 612;
  // `other_field` explains the key `other`.
  const application = {
    score: 612,
    interest_institute: '江澜大学',
    interest_major: '软件工程',
    field: { field_key: ['process', 'other'], other_field: '奖学金' },
    detail: '想学建筑',
  };
  // The service replies, but with a refusal: its message becomes the toast and the last page stays
  // open for another try.
  const refusal = { status: 'error', error_msg: '对方暂不接受答疑' };
  app.answer('volunteer.create_dialogue', { volunteer: { create_dialogue: refusal } });
  await app.press('完成');
  await app.wait(1000);
  expect([app.screens().at(-1), app.toasts.at(-1)]).toEqual(['c2c_gk_apply_describe', '对方暂不接受答疑']);
  app.answer('volunteer.create_dialogue', undefined);
  await app.press('完成');
  await app.wait(1000);
  // `slice(1)` drops the first save, which had no id. The four after it all name `vp-1`, so no
  // second profile comes into being.
  expect(
    app
      .sent('updateProfile')
      .slice(1)
      .map(({ id }) => id),
  ).toEqual(Array(4).fill('vp-1'));
  // The last request is the one that got through; the refused one went out before it. The
  // volunteer is named by uuid here, while the route was opened with the profile id `vp-gu`.
  expect(app.sent('volunteer.create_dialogue').at(-1)).toEqual({
    volunteer_uuid: 'gu-beichuan',
    recipient_info: application,
  });
  expect(app.text()).toContain('你的答疑预约已完成');
  await app.back();
  // One step back from the success page leads to the volunteer: the pages of the form no longer
  // lie between.
  expect(app.screens()).toEqual(['main_tab', 'c2c_gk_volunteer_detail']);

  await app.press('申请答疑');
  // The page has learnt of the new dialogue, so a second application ends in a toast.
  expect(app.toasts.at(-1)).toBe('您和Ta的答疑尚未完成，无需重复申请');
});

// Covers `leaveProgramme`, which closes the oldest screen that is a campaign page or has `setBack:
// true`, with all above it.
test('the programme closes where the visit began, whatever the menu has put in its place', async () => {
  const app = await openApp({
    route: 'c2c_gk_library',
    params: { kind: 'volunteer', setBack: true },
    account: examinee,
  });
  // Ends the visit that the test was opened with, so that the next one begins above `offer_list`.
  await app.back();
  await app.open('offer_list');
  await app.open('c2c_gk_examinee_activity_page');
  await app.press('更多');
  await app.press('经验库');
  expect(app.text()).toContain('经验库');
  // The library replaced the activity page instead of covering it: three screens, not four.
  // Closing must still find where the visit began.
  expect(app.screens()).toEqual(['main_tab', 'offer_list', 'c2c_gk_library']);
  await app.press('江澜大学，软件工程，2023');
  await app.back();
  await app.press('关闭');
  expect(app.screens()).toEqual(['main_tab', 'offer_list']);

  await app.open('c2c_gaokao', { setBack: true });
  // The route `c2c_gaokao` has led on to the student page; closing from a page further on still
  // has to end at `offer_list`.
  expect(app.screens().at(-1)).toBe('c2c_gaokao_student');
  await app.press('查看更多领航员');
  await app.press('关闭');
  expect(app.screens()).toEqual(['main_tab', 'offer_list']);
});

const volunteerSide = { uuid: 'lin-zhixia' };

// Goes through a dialogue from the volunteer's side: a banned applicant, a refused change,
// consent, the end, and a list that could not be refreshed.
test('an application is agreed to and the dialogue ended: one tap leads back to the list, which no longer has it', async () => {
  const id = 'zhou-yuan-lin-zhixia';
  const app = await openApp({ route: 'c2c_gk_volunteer_application', account: volunteerSide });
  // `[\s\S]*` also matches line breaks, so the name only has to stand somewhere before the
  // province.
  expect(app.text()).toMatch(/周予安[\s\S]*生源地：四川/);
  const banned = { recipient_profile: { basic: { prohibition: true, '*': null }, '*': null }, '*': null };
  // The list on screen was loaded before this reply was set, so the ban can only be noticed by
  // asking for the dialogue again after the press.
  const answer = { volunteer: { get_dialogues: { items: [{ ...banned, id, state: 'applying' }] } } };
  app.answer('getDialogues', answer);
  await app.press('同意申请');
  expect(app.toasts.at(-1)).toBe('操作失败，对方账号涉嫌违规，被封禁');
  // The dialogue is reported as read, but no change of state is sent for a banned applicant.
  expect([app.sent('readCommunication'), app.sent('setDialogueState')]).toEqual([[{ dialogue_id: id }], []]);

  app.answer('getDialogues', undefined);
  app.answer('setDialogueState', { volunteer: { set_dialogue_state: { status: 'error', error_msg: '请稍后' } } });
  await app.wait(1000);
  await app.press('同意申请');
  // A refusal by the service leaves the user on the list: two screens, `main_tab` and the list
  // itself.
  expect([app.screens().length, app.toasts.at(-1)]).toEqual([2, '请稍后']);
  app.answer('setDialogueState', undefined);
  await app.wait(1000);
  await app.press('同意申请');
  expect(app.screens().at(-1)).toBe('c2c_gk_volunteer_communications');

  await app.press('结束答疑');
  await app.press('结束答疑');
  // The update after the end fails, yet the page has to show the new state: the change itself was
  // accepted.
  app.answer('getCommunicationsUpdate', new Error('No connection'));
  await app.press('确定');
  expect(app.sent('setDialogueState').at(-1)).toEqual({ dialogue_id: id, state: 'to_be_evaluated' });
  expect(app.screens().at(-1)).toBe('c2c_gk_volunteer_communications');
  expect(app.text()).toContain('考生未评价');
  // Now the list cannot be refreshed, so it offers a retry above the old row, which still shows
  // the ended application.
  app.answer('getDialogues', noConnection);
  await app.press('test_left_nav_button');
  expect(app.screens()).toEqual(['main_tab', 'c2c_gk_volunteer_application']);
  expect(app.text()).toMatch(/点击刷新[\s\S]*周予安/);
  app.answer('getDialogues', undefined);
  // Kept to prove that agreeing from the outdated row opens the dialogue without sending another
  // state: the count has to stay the same.
  const told = app.sent('setDialogueState').length;
  await app.wait(1000);
  await app.press('同意申请');
  expect(app.text()).toContain('考生未评价');
  expect(app.sent('setDialogueState')).toHaveLength(told);
  await app.back();
  // Coming back asks for the list from its start, and the fresh reply no longer holds the ended
  // application.
  expect(app.sent('getDialogues').at(-1)).toEqual({ state: 'applying', size: 6, offset: 0 });
  expect(app.text()).not.toContain('周予安');
});

/**
 * Makes a reply that arrives `wait` milliseconds after its request. The inner function runs per
 * request, so each one starts its own timer.
 */
const later =
  (answer: unknown, wait = 2000) =>
  () =>
    new Promise<unknown>(resolve => setTimeout(() => resolve(answer), wait));
/**
 * A reply of this kind makes the request fail. Tests above can use it too, since their bodies run
 * after the module has been evaluated.
 */
const noConnection = new Error('No connection');

// The profile comes after 2000 ms; before that the form must not show, or the user would fill in
// fields that are about to change.
test('a form waits for what the service knows of the user, and the side is told to it', async () => {
  const basic = { id: 'vp9', is_completed: true, user_info: { name: '陈一', phone: '13900000000' } };
  const profile = { volunteer: { get_profile: { basic } } };
  const app = await openApp({
    route: 'c2c_gk_student_back',
    account: examinee,
    answers: { 'volunteer.get_profile': later(profile) },
  });
  expect(app.text()).not.toContain('你的姓名');
  await app.wait(2000);
  expect(app.text()).toMatch(/陈一[\s\S]*13900000000/);
  await app.wait(100);
  // Only the side is saved, under the id just loaded; the name and phone are not sent back.
  expect(app.sent('updateProfile')).toEqual([
    { id: 'vp9', data: { basic: { scenario: { gaokao: { role: 'recipient' } } } } },
  ]);
});

// The first save creates the profile, but loading it fails, so its id is unknown when the user
// tries again.
test('a new profile that does not come after the first save is asked for before the second', async () => {
  const app = await openApp({ route: 'c2c_gk_apply_describe', params: { uuid: 'gu-beichuan' }, account: newcomer });
  await app.type('比如：', '想');
  await app.type('比如：', '');
  // Emptying the field again brings up the message.
  expect(app.text()).toContain('请填写你的答疑描述');
  await app.type('比如：', '想学建筑');
  app.answer('volunteer.get_profile', noConnection);
  await app.press('完成');
  expect(app.screens().at(-1)).toBe('c2c_gk_apply_describe');
  app.answer('volunteer.get_profile', undefined);
  await app.wait(1000);
  await app.press('完成');
  // Without the load in between, the second save would lack an id as well and ask for another
  // profile.
  expect(app.sent('updateProfile').map(({ id }) => id)).toEqual([undefined, 'vp-1']);
  expect(app.screens().at(-1)).toBe('c2c_gk_apply_success');
});

test('an application goes out once, also when the own profile does not come at once after the save', async () => {
  const params = { uuid: 'gu-beichuan', id: 'vp-bai' };
  const app = await openApp({ route: 'c2c_gk_apply_describe', params, account: examinee });
  let loads = 0;
  // `loads++` gives 0 for the first request, which fails; from 1 on the result is `undefined`, the
  // usual reply.
  app.answer('volunteer.get_profile', () => (loads++ ? undefined : noConnection));
  // Keeps the reply back until `release()`, so that the second press falls before the first
  // application is answered.
  const release = phone.hold('volunteer.create_dialogue');
  await app.press('完成');
  await app.wait(1000);
  await app.press('完成');
  release();
  await app.wait(1000);
  expect([app.sent('volunteer.create_dialogue').length, app.screens().at(-1)]).toEqual([1, 'c2c_gk_apply_success']);
});

test('nothing of a former account stands in the forms of the next one', async () => {
  const app = await openApp({ route: 'settings', account: examinee });
  // With no profile to be had for the next account, the old name could only come from what was
  // left in memory.
  app.answer('volunteer.get_profile', noConnection);
  await app.press('退出登录');
  await app.wait(2000);
  await app.open('c2c_gk_student_back');
  expect(app.text()).not.toContain('周予安');
});

// Columns: the applicant's uuid, the volunteer's profile id, today's applications, and the
// expected toast. The last two rows mark the limit: 21 is refused, 20 still passes, and
// `undefined` stands for no obstacle.
test.each([
  ['lin-zhixia', 'vp-bai', 0, '志愿者不能申请答疑'],
  ['zhou-yuan', 'vp-gu', 0, '您和Ta的答疑尚未完成，无需重复申请'],
  ['zhou-yuan', 'vp-ye', 0, '你们有正在进行中的答疑，无需重复申请'],
  ['zhou-yuan', 'vp-bai', 21, '您今日申请次数已达上限，请明天再试！'],
  ['zhou-yuan', 'vp-bai', 20, undefined],
])('%s applies to %s after %i applications', async (uuid, id, apply_num, obstacle) => {
  const own = { basic: { id: `vp-${uuid}`, is_completed: true }, other_info: { apply_num } };
  const answers = { 'volunteer.get_profile': { volunteer: { get_profile: own } } };
  const app = await openApp({ route: 'c2c_gk_volunteer_detail', params: { id }, account: { uuid }, answers });
  await app.press('申请答疑');
  // The whole list is compared, so a permitted application must show no toast at all.
  expect(app.toasts).toEqual(obstacle ? [obstacle] : []);
  expect(app.screens().at(-1)).toBe(obstacle ? 'c2c_gk_volunteer_detail' : 'c2c_gk_apply_info');
});

// Each return to the page loads the volunteer again: the first load here fails, the second takes
// 2000 ms.
test('who comes back from an application cannot send another before the page knows of it', async () => {
  const app = await openApp({ route: 'c2c_gk_volunteer_detail', params: { id: 'vp-bai' }, account: examinee });
  await app.open('settings');
  app.answer('volunteerProfile', noConnection);
  await app.back();
  await app.open('settings');
  const volunteer_info = { applying_status: 'applying', setting: { is_open: true, '*': null }, '*': null };
  const profile = { basic: { id: 'vp-bai', '*': null }, volunteer_info, '*': null };
  app.answer('volunteerProfile', later({ volunteer: { get_profile_by_id: profile } }));
  await app.back();
  // Pressed while the load is still under way; the verdict has to wait for it, as the data on
  // screen still permits an application.
  await app.press('申请答疑');
  await app.wait(2000);
  expect([app.toasts, app.screens().length]).toEqual([['您和Ta的答疑尚未完成，无需重复申请'], 2]);
  // One request on opening and one for each of the two returns.
  expect(app.sent('volunteerProfile')).toHaveLength(3);
});

// The request fails both times, so the app has to find out whether the application exists. `vp-gu`
// already has one from this examinee and counts as success; `vp-bai` has none, so the form stays
// with a toast.
test.each([
  ['has arrived', 'vp-gu', 'c2c_gk_apply_success', []],
  ['has not', 'vp-bai', 'c2c_gk_apply_describe', ['网络连接错误，请稍后再试。']],
])('an application whose answer gets lost %s', async (_, id, leadsTo, toasts) => {
  const params = { uuid: 'gu-beichuan', id };
  const app = await openApp({ route: 'c2c_gk_apply_describe', params, account: examinee });
  app.answer('volunteer.create_dialogue', noConnection);
  await app.press('完成');
  await app.wait(1000);
  expect([app.screens().at(-1), app.toasts]).toEqual([leadsTo, toasts]);
});

// After 2000 ms nothing is sent yet; another 1000 ms make up the three seconds and send `see`.
test('an experience counts as read after three seconds, and an examinee can keep it', async () => {
  const app = await openApp({ route: 'c2c_gk_experience_detail', params: { id: 'vp-gu' }, account: examinee });
  await app.wait(2000);
  expect(app.sent('collectExperience')).toEqual([]);
  await app.wait(1000);
  await app.press('收藏');
  expect(app.toasts).toEqual(['收藏成功']);
  expect(app.sent('collectExperience')).toEqual([
    { volunteer_profile_id: 'vp-gu', kind: 'see' },
    { volunteer_profile_id: 'vp-gu', kind: 'collection', is_collect: true },
  ]);
  // What was kept can be found again in the collection, by university and major.
  await app.open('c2c_gk_student_collection_view', { kind: 'collection' });
  expect(app.text()).toContain('江澜大学，软件工程');
});
