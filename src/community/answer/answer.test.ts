/*
 * Drives the screens for an answer and for a list of comments through the app, with scripted
 * answers to its requests. Each test opens a route, then presses, types or goes back, and checks
 * the text on the screen, the requests sent and the route on top. `app.answer` changes what a
 * request gets from then on, so one test can go from failure to success. Where timing matters, the
 * answer is a promise that the test resolves itself, which leaves room to act while the request is
 * under way.
 */
import { type App, openApp } from '../../../test/openApp';

const top = (app: App) => app.routes().at(-1);

const person = (uuid: string, name: string) => ({ id: uuid, profile: { uuid, account_user: { name } } });
/**
 * `more` is spread last and replaces whole fields, so a new `content` has to bring its own `body`.
 */
const comment = (id: string, more: object = {}) => ({
  id,
  author: person('u7', '小王'),
  content: { body: `<p>${id} 说</p>` },
  created: '2026-01-08T08:00:00',
  num_like: 4,
  liked: false,
  ...more,
});
const ids = { thread_id: 't1', reply_id: '2' };
const page = { threadID: 't1', replyID: '2' };
/**
 * The reply's id is that of `ids` and `page`. Its 100 likes are the lowest number shown as `99+`.
 */
const answerBy = (author: object, comments: object[] = []) => {
  const reply = {
    id: '2',
    author,
    comments,
    num_like: 100,
    content: { body: '<p>正文</p>' },
    modified: '2026-01-02T08:00:00',
  };
  return { qa: { reply_get: { id: 't1', title: '怎么选？', replies: [reply] } } };
};

test('a reply to a comment under an answer', async () => {
  // Two more than the screen shows, so c4 has to be absent while the button still counts five.
  const comments = ['c1', 'c2', 'c3', 'c4', 'c5'].map(id => comment(id));
  comments[1]!.content.body = '';
  const getAnswer = answerBy(person('u2', '作者'), comments);
  // The first load fails, which must offer another try and not claim that the answer was deleted.
  const app = await openApp({ route: 'answer', params: page, answers: { getAnswer: new Error('No connection') } });
  expect(app.text()).not.toContain('该内容已被删除');
  app.answer('getAnswer', getAnswer);
  await app.press('点击刷新');
  expect(app.text()).toMatch(
    /发布于2026-01-02[\s\S]*c1 说[\s\S]*小王\n4\n回复\n举报[\s\S]*c3 说[\s\S]*查看所有评论\(5\)[\s\S]*举报\n收藏\n赞99\+/,
  );
  expect(app.text()).not.toContain('c4 说');

  await app.press('回复', 0);
  expect(app.text()).toContain('@小王: \n发送');
  await app.type('发表评论', '@小王: 谢谢');
  // The reply button of another comment, by the same author: the name must be replaced, not put in
  // front a second time, and `谢谢` must stay.
  await app.press('回复', 1);
  // What the user goes on to write meanwhile stays behind what comes back, and alone when nothing does.
  for (const [answer, sent, left] of [
    [new Error('No connection'), '@小王: 谢谢', '@小王: 谢谢还有'],
    [{ id: 'c6' }, '@小王: 谢谢还有', '还有'],
  ] as const) {
    // Holds the request open until `take` is called, so that `还有` is typed in between. The first
    // round fails and leaves both parts in the line; the second sends them together and leaves
    // just the new `还有`.
    let take = () => {};
    app.answer('/api/comment/add/', new Promise(resolve => (take = () => resolve(answer))));
    await app.press('发送');
    await app.type('发表评论', '还有');
    take();
    await app.wait(1000);
    expect(app.sent('/api/comment/add/').at(-1)).toEqual({ ...ids, body: sent });
    expect(app.text()).toContain(`\n${left}\n`);
  }
  expect(app.toasts).toHaveLength(1);
  expect(app.hits.at(-1)).toMatchObject({ ec: 'content', ea: 'comment', el: 'answer_t-t1-r-2_comment_u7' });
  // The load that failed, the second try, and one after the comment that was stored. The comment
  // that failed loads nothing.
  expect(app.sent('getAnswer')).toHaveLength(3);
  // The keyboard goes with the last word, and doesn't come by itself with one that couldn't be sent.
  const { blur } = jest.requireActual('react-native').TextInput.prototype;
  // The first round failed and the second left words in the line, so the cursor had to stay both
  // times.
  expect(blur).not.toHaveBeenCalled();
  app.answer('/api/comment/add/', { id: 'c7' });
  await app.press('发送');
  expect(blur).toHaveBeenCalledTimes(1);
  await app.wait(1000);
  await app.type('发表评论', '再见');
  let fail = () => {};
  app.answer('/api/comment/add/', new Promise(resolve => (fail = () => resolve(new Error('No connection')))));
  await app.press('发送');
  await app.blur('发表评论');
  fail();
  await app.wait(1000);
  const { screen } = jest.requireActual('@testing-library/react-native/pure');
  expect(screen.getByDisplayValue('再见').props.autoFocus).toBe(false);

  // An answer that the server doesn't have, unlike the error at the beginning, does count as
  // deleted.
  app.answer('getAnswer', { qa: { reply_get: null } });
  await app.open('answer', page);
  expect(app.text()).toContain('该内容已被删除');
});

test('authors delete their answers, which closes no other screen', async () => {
  const onDelete = jest.fn();
  const app = await openApp({
    route: 'answer',
    params: { ...page, onDelete },
    account: { uuid: 'me' },
    answers: { getAnswer: answerBy(person('me', '我'), [comment('c1', { author: person('me', '我') })]) },
  });
  expect(app.text()).toMatch(/发表评论\n删除\n编辑\n收藏\n赞99\+$/);
  // The comment is the user's own as well, so there are two such buttons: 0 belongs to the
  // comment, 1 to the answer.
  await app.press('删除', 0);
  expect(app.sent('/api/comment/delete/')).toEqual([{ ...ids, comment_id: 'c1' }]);
  // One load on opening and one after the comment was deleted.
  expect([app.toasts, app.sent('getAnswer').length]).toEqual([['删除成功'], 2]);

  // Puts a second screen with the same answer on top of the first. The user leaves it before the
  // server replies, and the first one, alike in name and parameters, must stay open.
  await app.open('answer', page);
  let take = () => {};
  app.answer('/api/reply/delete/', new Promise(resolve => (take = () => resolve(undefined))));
  await app.press('删除', 1);
  await app.back();
  take();
  await app.wait(100);
  expect(top(app)?.params).toMatchObject(page);

  app.answer('/api/reply/delete/', undefined);
  await app.wait(1000);
  await app.press('删除', 1);
  expect(app.sent('/api/reply/delete/')).toEqual([ids, ids]);
  // Only the first screen was given `onDelete`, so the call comes from there.
  expect(onDelete).toHaveBeenCalledWith(page);
  expect(top(app)?.routeName).toBe('main_tab');
});

test('the best comment leads the list; likes and replies', async () => {
  // Real markup, styles and scripts must vanish from the text, whereas comparisons have to stay,
  // even `<a 且 TOEFL>`, which has the shape of a tag.
  const hidden = '<!--StartFragment--><style>\np{}</style><script>if (a<b) c()</script><p hidden><video controls><o:p>';
  const typed = { content: { body: `${hidden}GPA<a 且 TOEFL>100 的<br><b>呢</b>\n<600和>650 都行<button>` } };
  // c3 has no text and isn't counted, so the title says 2.
  const comments = [comment('c1', typed), comment('c2', { liked: true }), comment('c3', { content: { body: '' } })];
  const get = { id: 't1', golden_comment: comments[1], comments };
  const onRequestReload = jest.fn();
  const app = await openApp({
    route: 'comment_list',
    params: { threadID: 't1', onRequestReload },
    answers: { getQuestionComments: { qa: { get } } },
  });
  expect(app.text()).toMatch(
    /^ 2条评论\n小王\n2 天前\n神评\nc2 说\n4\n举报\n小王\n2 天前\nGPA<a 且 TOEFL>100 的\n呢\n<600和>650 都行\n4\n举报\n发表评论\n发送$/,
  );

  // The golden c2 is in front and liked already, so the first press takes the like back, from 4 to
  // 3. The second gives c1 one, from 4 to 5.
  await app.press('赞', 0);
  await app.press('赞', 1);
  expect(app.sent('/api/comment/like_delete/')).toEqual([{ thread_id: 't1', comment_id: 'c2' }]);
  expect(app.sent('/api/comment/like/')).toEqual([{ thread_id: 't1', comment_id: 'c1' }]);
  expect(app.text()).toMatch(/c2 说\n3\n[\s\S]*都行\n5\n/);
  // The page below counts anew, once for the list and once for each like.
  expect(onRequestReload).toHaveBeenCalledTimes(3);

  await app.press('回复', 0);
  // With nothing but the name to send, no request may go out; the check below finds only the later
  // one.
  await app.press('发送');
  await app.type('@小王: ', '谢谢');
  await app.wait(1000);
  await app.press('发送');
  expect(app.sent('/api/comment/add/')).toEqual([{ thread_id: 't1', body: '@小王: 谢谢' }]);

  // Once the cursor has left the line, the comment is for all.
  await app.press('回复', 0);
  await app.type('@小王: ', '你好');
  await app.blur('@小王: ');
  await app.wait(1000);
  await app.press('发送');
  expect(app.sent('/api/comment/add/')).toContainEqual({ thread_id: 't1', body: '你好' });
});

test('a reply that could not be sent comes back with whom it answers', async () => {
  const app = await openApp({
    route: 'comment_list',
    params: { threadID: 't1', targetUser: '@小王: ' },
    answers: { getQuestionComments: { qa: { get: { id: 't1', comments: [comment('c1')] } } } },
  });
  await app.type('@小王: ', '谢谢');
  let fail = () => {};
  app.answer('/api/comment/add/', new Promise(resolve => (fail = () => resolve(new Error('No connection')))));
  await app.press('发送');
  // Leaving the line drops the name, as the test before shows. The failure has to bring it back
  // together with the words, so both requests carry the same body.
  await app.blur('发表评论');
  fail();
  await app.wait(1000);
  app.answer('/api/comment/add/', { id: 'c2' });
  await app.press('发送');
  expect(app.sent('/api/comment/add/').map(({ body }) => body)).toEqual(['@小王: 谢谢', '@小王: 谢谢']);
});

test('the first comment on a programme begins its discussion', async () => {
  const onRequestReload = jest.fn();
  const app = await openApp({
    route: 'comment_list',
    params: { type: 'program', programID: 'p1', onRequestReload },
    answers: {
      addComment: { program: { add_comment: { result: null, error_msg: '太长' } } },
      getQuestionComments: { qa: { get: { id: 't9', comments: [comment('c1')] } } },
    },
  });
  // No discussion yet: the list is empty, but the line to write in is there.
  expect(app.text()).toContain('0条评论');
  await app.type('发表评论', '你好');
  await app.press('发送');
  expect(app.text()).toMatch(/你好\n发送\n太长/);

  app.answer('addComment', { program: { add_comment: { result: { comment_id: 'c1', thread_id: 't9' } } } });
  await app.wait(1000);
  await app.press('发送');
  // Asked for once, with the id that came back for the first comment; before that there was
  // nothing to load.
  expect(app.sent('getQuestionComments')).toEqual([{ id: 't9' }]);
  expect(app.text()).toMatch(/1条评论[\s\S]*c1 说/);
  // The caller hears of loads, and the refused comment caused none.
  expect(onRequestReload).toHaveBeenCalledTimes(1);
});

test('a guest logs in to like, report and comment', async () => {
  const app = await openApp({
    route: 'comment_list',
    params: { threadID: 't1' },
    account: { is_trial: true },
    answers: { getQuestionComments: { qa: { get: { id: 't1', comments: [comment('c1')] } } } },
  });
  await app.type('发表评论', '你好');
  // Each of the three has to lead to the login, and going back must return to the list for the
  // next one.
  for (const action of ['赞', '举报', '发送']) {
    await app.press(action);
    expect(top(app)?.routeName).toBe('auth_flows');
    await app.back();
  }
  expect([...app.sent('/api/comment/like/'), ...app.sent('/api/comment/add/')]).toEqual([]);
});
