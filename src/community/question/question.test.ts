/*
 * Runs the question page inside the whole app, with the service's answers set by each test. The
 * tests press and type by the visible text, then check the text on screen, the requests sent, the
 * events and the route on top. An answer set with app.answer applies to requests made from then
 * on, so its place between the presses matters.
 */
import { logIn } from '../../../test/logIn';
import { type App, openApp } from '../../../test/openApp';
import { told } from '../../../test/told';

const top = (app: App) => app.routes().at(-1);
/**
 * Turns hits into strings such as "social follow question_t1". Page views and clicks of the
 * category "operation" are dropped.
 */
const events = (app: App) =>
  app.hits.flatMap(({ t, ec, ea, el }) => (ec !== 'operation' && t === 'click' ? [`${ec} ${ea} ${el}`] : []));
const author = (uuid: string, name = uuid) => ({ id: uuid, profile: { uuid, account_user: { name } } });
const reply = (id: string, uuid: string) => ({
  id,
  author: author(uuid),
  num_like: 1,
  content: { body: `<p>${id}</p>`, excerpt: `Answer ${id}`, image_list: [] },
});
/**
 * Five pictures make the strip show three and "+2" (5 - 3). Five answers are one more than a guest
 * gets to see, even veiled.
 */
const question = {
  id: 't1',
  title: '选哪一所？',
  author: author('u1'),
  is_liuxue: true,
  liked: false,
  num_like: 10,
  content: {
    rendered: '<p>全部描述</p>',
    excerpt: '开头',
    image_list: ['a', 'b', 'c', 'd', 'e'].map(one => `https://x.example/${one}`),
  },
  replies: ['1', '2', '3', '4', '5'].map(id => reply(id, `u${id}`)),
  tag: { normalized: [{ key: 'physics', display_name: '物理', kind: 'misc' }] },
};
const answer = (record: object | null) => ({ qa: { get: record } });
/**
 * What is in more replaces whole options: a test that passes answers of its own loses the
 * getThread given here and has to name it again.
 */
const open = (record: object | null, more: object = {}) =>
  openApp({ route: 'question', params: { threadID: 't1' }, answers: { getThread: answer(record) }, ...more });
/**
 * The profile id of the logged-in user in these tests. A thread or reply with this author counts
 * as the user's own.
 */
const own = 'lin-zhixia';

test('a guest reads a question about studying abroad, logs in and follows it', async () => {
  const app = await open(null, {
    account: { is_trial: true },
    answers: { getThread: { errors: [{ message: 'No' }] } },
  });
  // A failed load must not look like a deleted question; it offers to try again.
  expect(app.text()).not.toContain('该内容已被删除');
  app.answer('getThread', answer(question));
  await app.press('点击刷新');
  expect(app.text()).toMatch(/物理\n选哪一所？\n\+2\n开头\n.*5个回答.*Answer 1.*登录.*Answer 4/s);
  expect(app.text()).not.toContain('Answer 5');
  await app.press('展开问题描述');
  expect(app.text()).toContain('全部描述');

  await app.press('关注问题');
  // The guest's press leads to logging in, and no like is sent.
  expect([top(app)?.routeName, app.sent('/api/thread/like/')]).toEqual(['auth_flows', []]);
  // The user follows before the page has loaded anew.
  let arrive = () => {};
  // Holds back the refresh that logging in starts. It later delivers the question as it was before
  // the follow, with liked false and 10 followers.
  app.answer('getThread', new Promise(resolve => (arrive = () => resolve(answer(question)))));
  await logIn(app);
  app.answer('getThread', answer({ ...question, liked: true, num_like: 11 }));
  await app.press('关注问题');
  // The older page arrives after the like was read, and yet the follow and the count of 11 must
  // stay.
  arrive();
  await app.wait(1000);
  expect(app.text()).toMatch(/11 关注.*已关注.*Answer 5/s);

  app.answer('getThread', answer({ ...question, num_like: 42 }));
  await app.press('已关注');
  // 42 can't come from counting down from 11, so it proves that the number is read from the
  // service after unfollowing.
  expect(app.text()).toMatch(/42 关注.*关注问题/s);
  app.answer('/api/thread/like/', new Error('No connection'));
  expect(await told(app, '关注问题')).toHaveLength(1);
  // The refused follow gives one message, and both count and button return to what they were.
  expect(app.text()).toMatch(/42 关注.*关注问题/s);
  const likes = [...app.sent('/api/thread/like_delete/'), ...app.sent('/api/thread/like/')];
  // Three requests: the follow after logging in, the unfollowing and the refused follow. The
  // guest's press is not among them.
  expect(likes).toEqual(Array(3).fill({ thread_id: 't1' }));
  await app.press('邀请回答');
  expect(top(app)).toMatchObject({ routeName: 'invite_to_answer', params: { questionId: 't1', tags: 'physics' } });
  await app.back();
  await app.press('举报');
  expect(app.text()).toContain('提交举报');
  expect(events(app)).toEqual(['follow', 'follow', 'invite', 'alert'].map(action => `social ${action} question_t1`));
  // One view for the load after trying again and one for the refresh after logging in. The failed
  // load and the reading of likes add none.
  expect(app.hits.filter(({ el }) => el === 'qa_question_t1')).toHaveLength(2);
  expect(JSON.parse(app.stored('BrowsingHistory')!)).toMatchObject([{ type: 6, data: { key: 't1', kind: 'QA' } }]);
});

// Both rows press the same button. The replies decide the rest: without an own answer one is added
// and counted, with reply 9 that one is edited and no event is sent.
test.each([
  ['a first answer', question, '/api/reply/add/', {}, ['content add_answer question_t1']],
  ['the own answer again', { ...question, replies: [reply('9', own)] }, '/api/reply/edit/', { reply_id: '9' }, []],
])('%s is posted, and comes back to the editor when refused', async (_, record, address, ids, told) => {
  const app = await open(record, { answers: { getThread: answer(record), [address]: new Error('No connection') } });
  await app.press('回答问题');
  await app.type('填写你的回答', '新');
  await app.press('提交');
  await app.wait(1000);
  // A refusal gives one message and doesn't read the question again.
  expect([app.toasts.length, app.sent('getThread').length]).toEqual([1, 1]);
  app.answer(address, undefined);
  await app.press('提交');
  expect(top(app)?.routeName).toBe('question');
  // The text was typed only once, so the editor kept it through the refusal.
  expect(app.sent(address).at(-1)).toEqual({ thread_id: 't1', ...ids, body: '<p>新</p>' });
  expect(app.sent('getThread')).toHaveLength(2);
  expect(events(app)).toEqual(told);
});

test('an answer is liked on its own page, where the user adds another', async () => {
  const app = await openApp({ route: 'question', params: { threadID: 'q01' } });
  await app.press('顾北川');
  await app.press('赞67');
  await app.back();
  // The like given on the answer's page shows in the list as 67 + 1.
  expect(app.text()).toContain('68 赞同');

  await app.wait(1000);
  await app.press('顾北川');
  await app.press('回答问题');
  await app.type('填写你的回答', '新');
  await app.press('提交');
  expect(app.sent('/api/reply/add/')).toEqual([{ thread_id: 'q01', body: '<p>新</p>' }]);
  expect(top(app)?.routeName).toBe('question');
  expect(app.text()).toContain('4个回答');
});

// The key "_not_a_question" among the tags is what turns the same record into an article.
test('an article has a bar to comment on it, keep it and like it', async () => {
  const tag = { normalized: [{ key: '_not_a_question', display_name: 'x', kind: 'hidden' }] };
  const app = await open({ ...question, tag, num_like: 150 });
  // The bar comes last on the page, and 150 likes are cut to "99+".
  expect(app.text()).toMatch(/全部描述\n发表评论\n收藏\n赞 99\+$/);
  app.answer('editBookmark', { profile: { result: { status: 'error' } } });
  // The request succeeds here but carries the status "error", which must be told to the user like
  // a failure.
  expect(await told(app, '收藏')).toHaveLength(1);
  expect(app.sent('editBookmark')).toEqual([{ source_id: 't1', kind: 'topic' }]);
  expect(events(app)).toEqual(['social bookmark topic_t1']);
  await app.press('发表评论');
  expect(top(app)).toMatchObject({ routeName: 'comment_list', params: { threadID: 't1' } });
});

test('users delete their own questions while nobody has answered', async () => {
  const mine = { ...question, author: author(own) };
  const answered = await open(mine);
  // With answers, the author is offered neither deleting nor reporting.
  expect(answered.text()).not.toMatch(/删除|举报/);
  const app = await open({ ...mine, replies: [] });
  expect(app.text()).toContain('暂无回答');
  await app.press('删除');
  expect(app.sent('/api/thread/delete/')).toEqual([{ thread_id: 't1' }]);
  // The page closes itself once the question is deleted.
  expect(top(app)?.routeName).toBe('main_tab');
});

test('a question that is gone says so', async () => {
  const app = await open(null);
  expect(app.text()).toContain('该内容已被删除');
  expect(app.stored('BrowsingHistory')).toBeUndefined();
});
