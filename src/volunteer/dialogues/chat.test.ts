/*
 * Drives the chat, the evaluation and the lists of dialogues through the whole app. Each test
 * opens a route with openApp, sets what named requests answer, then types, presses and lets time
 * pass, and checks the visible text, the requests sent, the toasts and the routes. An answer has
 * to be set before the step that asks for it, and it holds for later requests until it is
 * replaced. Counts of requests matter as much as texts here, since many rules are about what must
 * not be sent.
 */
import { openApp } from '../../../test/openApp';

const route = 'c2c_gk_student_communications';
const account = { uuid: 'zhou-yuan' };
const id = 'zhou-yuan-ye-qinghe';
const now = '2026-01-10T08:00:00Z';

/**
 * Gives a function, so the time starts with the request and not when the answer is set. The 2000
 * ms leave room to type while a message is under way.
 */
const later =
  (answer: unknown, wait = 2000) =>
  () =>
    new Promise<unknown>(resolve => setTimeout(() => resolve(answer), wait));
/**
 * The least that a check of the dialogue needs: its state and whether the other person is
 * prohibited. `basic` is spread last, so a test can turn `prohibition` on.
 */
const standing = (basic: object, state = 'to_be_progress') => {
  const other = { basic: { prohibition: false, ...basic } };
  return {
    volunteer: { get_dialogues: { items: [{ state, volunteer_profile: other, recipient_profile: { basic: {} } }] } },
  };
};

/**
 * The options come last and replace whole entries: passing `params` replaces the id as well.
 */
const open = (options = {}) => openApp({ route, params: { id }, account, now, ...options });

test('a dialogue in which nobody has written yet can begin, and goes on while the news fail', async () => {
  const person = (uuid: string, name: string) => ({
    basic: { uuid, prohibition: false, user_profile: { avatar_key: null }, user_info: { name } },
  });
  const dialogue = {
    id,
    state: 'to_be_progress',
    state_modified: now,
    recipient_profile: person('zhou-yuan', '周予安'),
    volunteer_profile: person('ye-qinghe', '叶清和'),
  };
  const app = await open({
    answers: {
      getDialogues: { volunteer: { get_dialogues: { items: [dialogue] }, get_communications: { items: [] } } },
    },
  });
  expect(app.text()).toMatch(/^叶清和\n答疑信息\n温馨提示：请在7天内/);
  // An answer with errors and no dialogues, which the chat has to outlive.
  app.answer('getCommunicationsUpdate', { errors: [{}], data: { volunteer: { get_dialogues: null } } });
  await app.wait(3000);
  // Three requests in three seconds: a failure doesn't stop the asking, and the time to compare
  // with stays where it was.
  expect(app.sent('getCommunicationsUpdate')).toEqual(Array(3).fill({ contrast_time: now, dialogue_id: id }));

  app.answer('getDialogues', undefined);
  await app.type('发消息...', '你好');
  await app.press('发送');
  expect(app.sent('sendMessage')).toEqual([{ dialogue_id: id, content: '你好' }]);
  expect(app.text()).toContain('你好');
  // A single space counts as a message and is sent untrimmed.
  await app.type('发消息...', ' ');
  await app.wait(1000);
  await app.press('发送');
  expect(app.sent('sendMessage').at(-1)).toEqual({ dialogue_id: id, content: ' ' });
});

test('a covered chat asks for nothing and marks nothing read; on return it asks at once', async () => {
  const app = await open();
  await app.press('答疑信息');
  // Taken after the detail page has covered the chat; everything below is counted from here.
  const [asked, read] = [app.sent('getCommunicationsUpdate').length, app.sent('readCommunication').length];
  await app.wait(5000);
  // Five seconds would have brought about five requests in an open chat.
  expect(app.sent('getCommunicationsUpdate')).toHaveLength(asked);
  const news = {
    get_dialogues: { items: [{ state: 'to_be_evaluated' }] },
    get_communications_update: { update: true },
  };
  app.answer('getCommunicationsUpdate', { volunteer: news });
  // The news get through, but loading the messages that they announce fails.
  app.answer('getCommunications', new Error('No connection'));
  await app.back();
  expect(app.text()).toContain('立即评价');
  expect(app.toasts).toEqual(['答疑已经结束']);
  // Exactly one more, without any wait after going back: the chat doesn't sit out its interval
  // first.
  expect(app.sent('getCommunicationsUpdate')).toHaveLength(asked + 1);
  // A failed reload is tried again with the next news.
  app.answer('getCommunications', {
    volunteer: { get_communications: { items: [{ id: 'm9', content: '再见', created: now, from_uuid: 'ye-qinghe' }] } },
  });
  await app.wait(1000);
  expect(app.text()).toContain('再见');
  // One mark in all since the chat was covered, although the messages were asked for more than
  // once.
  expect(app.sent('readCommunication')).toHaveLength(read + 1);
});

test('what is typed on while a message is under way stays; a failed one is sent again or comes back', async () => {
  const app = await open();
  // The dialogue is looked up before a message goes out, so this failure keeps sendMessage from
  // being called at all.
  app.answer('getDialogues', new Error('No connection'));
  await app.type('发消息...', '学长好');
  await app.press('发送');
  expect(app.text()).toContain('发送失败');
  // Now the lookup succeeds after two seconds, and the sending itself fails. What is typed in
  // between has to survive that.
  app.answer('getDialogues', later(standing({})));
  app.answer('sendMessage', new Error('No connection'));
  await app.press('重新发送');
  await app.type('发消息...', '，在吗');
  await app.wait(3000);
  // One request after two attempts: the first one stopped at the lookup.
  expect(app.sent('sendMessage')).toEqual([{ dialogue_id: id, content: '学长好' }]);
  // Cancelling puts the failed words back in front of what was typed meanwhile.
  await app.press('取消');
  expect(app.text()).toContain('学长好，在吗');

  app.answer('getDialogues', standing({ prohibition: true }));
  await app.press('发送');
  expect(app.toasts.at(-1)).toBe('操作失败，对方账号涉嫌违规，被封禁');
  // Still the one request from before: the prohibition was noticed ahead of sending, and the words
  // stayed in the bar.
  expect([app.sent('sendMessage').length, app.text().includes('学长好，在吗')]).toEqual([1, true]);
});

test('a message whose answer gets lost is there all the same; a refused one comes back with the reason', async () => {
  const app = await open();
  const mine = { id: 'm9', content: '学长好', created: now, from_uuid: 'zhou-yuan' };
  app.answer('sendMessage', new Error('No connection'));
  // The answer to sending is lost, yet the message turns up among those loaded, which proves that
  // it arrived.
  app.answer('getCommunications', { volunteer: { get_communications: { items: [mine] } } });
  const send = async () => {
    await app.type('发消息...', '学长好');
    await app.wait(1000);
    await app.press('发送');
    await app.wait(1000);
  };
  await send();
  expect(app.text()).not.toContain('发送失败');
  // The same words once more are another message.
  await send();
  // The list still holds only 'm9', which belongs to the first message, so it can't vouch for the
  // second.
  expect(app.text()).toContain('发送失败');
  await app.press('取消');
  await app.wait(1000);
  app.answer('getCommunications', { volunteer: { get_communications: { items: [{ ...mine, id: 'm10' }, mine] } } });
  // By now 'm10' is in the list, newest first. The press finds it there and doesn't send a third
  // time: two requests, and the words stand twice as messages with the bar empty.
  await app.press('发送');
  expect([app.sent('sendMessage').length, app.text().match(/学长好/g)]).toEqual([2, ['学长好', '学长好']]);
  app.answer('sendMessage', { volunteer: { send_communication: { status: 'error', error_msg: '内容不合规' } } });
  await send();
  // A refusal brings its reason as a toast. The third match is the text that came back into the
  // bar, beside the two messages.
  expect([app.toasts, app.text().match(/学长好/g)]).toEqual([['内容不合规'], ['学长好', '学长好', '学长好']]);
});

test('what to do with a message that fails while another app is in front is asked on return', async () => {
  const app = await open();
  const { AppState } = require('react-native') as typeof import('react-native');
  app.answer('getDialogues', new Error('No connection'));
  await app.type('发消息...', '学长好');
  // Set by hand, which tells no listener; the question has to be held back because of the state
  // alone.
  AppState.currentState = 'background';
  await app.press('发送');
  expect(app.text()).not.toContain('发送失败');
  setTimeout(() => {
    // Set before the listeners are told, so that one which reads the state finds it active.
    AppState.currentState = 'active';
    for (const [, tell] of jest.mocked(AppState.addEventListener).mock.calls) tell('active');
  }, 1000);
  await app.wait(1000);
  expect(app.text()).toContain('发送失败');
});

test('an evaluation needs all its parts, and ends the dialogue', async () => {
  const app = await open({ params: { id: 'zhou-yuan-shen-mohan' } });
  await app.press('立即评价');
  await app.press('提交评价');
  // All three complaints appear at once, so the form doesn't stop at the first missing part.
  expect(app.text()).toMatch(/请对答疑的整体满意度打分[\s\S]*请选择评价标签[\s\S]*请点评领航员的服务/);
  await app.press('4');
  await app.press('有耐心');
  await app.press('专业知识强');
  await app.type('点评领航员服务', '很清楚');
  await app.wait(1000);
  // The evaluation itself is accepted, and only the change of state after it fails, so the
  // examinee has to submit again.
  app.answer('setDialogueState', new Error('No connection'));
  await app.press('提交评价');
  app.answer('setDialogueState', undefined);
  // The service takes one alone.
  app.answer('setEvaluate', { volunteer: { set_dialogue_evaluate: { status: 'error' } } });
  await app.wait(1000);
  await app.press('提交评价');
  // `slice(1)` skips the request of the first attempt. The second carries the same evaluation and
  // is refused, but that doesn't keep the dialogue from being closed and shown.
  expect(app.sent('setEvaluate').slice(1)).toEqual([
    {
      dialogue_id: 'zhou-yuan-shen-mohan',
      evaluate_content: '很清楚',
      evaluate_score: 4,
      evaluate_tag: ['有耐心', '专业知识强'],
    },
  ]);
  expect(app.routes().at(-1)?.routeName).toBe('c2c_gk_student_show_comment');
  await app.back();
  // The chat underneath has learned of the new state and offers the evaluation for viewing.
  expect(app.text()).toContain('查看评价');
});

// Each row holds the list's route, the account, the text to press, the route that opens, the
// states asked for, the page size, and whether the list loads again on return. An application
// still in 'applying' opens its detail page, not a chat.
test.each([
  ['c2c_gk_student_application', 'zhou-yuan', '顾北川', 'c2c_gk_student_qa_detail', 'applying', 6, false],
  ['c2c_gk_student_qa', 'zhou-yuan', '叶清和', route, 'to_be_progress', 6, true],
  ['c2c_gk_student_comment', 'zhou-yuan', '待评价', route, 'to_be_evaluated, done', 6, true],
  ['c2c_gk_volunteer_qa', 'lin-zhixia', '何沐沐', 'c2c_gk_volunteer_communications', 'to_be_progress', 6, true],
  [
    'c2c_gk_volunteer_comment',
    'lin-zhixia',
    '等待评价',
    'c2c_gk_volunteer_communications',
    'to_be_evaluated, done',
    7,
    false,
  ],
])('%s lists its phase and opens a dialogue', async (routeName, uuid, row, opens, state, size, renews) => {
  const app = await openApp({ route: routeName, account: { uuid } });
  // A chat asks for getDialogues too; having `state` among the variables marks the requests of a
  // list.
  const pages = () => app.sent('getDialogues').filter(variables => 'state' in variables);
  expect(pages()).toEqual([{ state, size, offset: 0 }]);
  await app.press(row);
  expect(app.routes().at(-1)?.routeName).toBe(opens);
  await app.back();
  // A list that renews asks for its page a second time after going back; the others keep what they
  // have.
  expect(pages()).toHaveLength(renews ? 2 : 1);
});

test('an empty list shows the application that began from it', async () => {
  const app = await openApp({
    route: 'c2c_gk_student_application',
    account,
    answers: { getDialogues: { volunteer: { get_dialogues: { items: [] } } } },
  });
  await app.press('申请答疑');
  // Withdraws the empty list given at the start, so that loading again finds the dialogues the app
  // is set up with.
  app.answer('getDialogues', undefined);
  await app.back();
  expect(app.text()).toContain('顾北川');
});
