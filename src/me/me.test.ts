/*
 * Drives whole pages of the app through openApp and checks them from outside: bookmarks, follows,
 * own posts, messages, history, a profile and a campaign. A test opens a route with prepared
 * answers, presses texts as a user sees them, and then looks at the text shown, the requests sent,
 * the toasts and the stack of screens. Since app.answer changes what a request gets from then on,
 * one test can let a call fail and then succeed on the same screen. Small builders make the nested
 * answers, so a test spells out just the fields it is about.
 */
import { type App, openApp } from '../../test/openApp';

/**
 * Hits without a label are dropped, but labels of other events stay: a follow leaves 'user' in
 * this list next to the names of pages.
 */
const views = (app: App) => app.hits.map(hit => hit.el).filter(Boolean);
/**
 * The end is excluded: range(0, 20) gives 0 to 19. A length of zero or below gives an empty array,
 * which is how a prepared service runs out of rows.
 */
const range = (from: number, to: number) => Array.from({ length: to - from }, (_, i) => from + i);

/**
 * The source_id joins the ids of question and answer, so kept(1) has 't1_r1', the form in which
 * the manager sends it back when it deletes.
 */
const kept = (id: number) => ({
  kind: 'answer',
  source_id: `t${id}_r${id}`,
  created: '2026-01-09T08:00:00Z',
  thread: { id: `t${id}`, title: `Question ${id}.`, replies: [{ id: `r${id}`, content: { excerpt: 'Yes' } }] },
});
const marks = (items: object[]) => ({ profile: { bookmark: { items } } });

test('what has gone from the manager leaves the list, and its pages go on where they should', async () => {
  const app = await openApp({
    route: 'bookmarks',
    answers: {
      // Serves 60 bookmarks in pages of 20: offset 40 gives 40 to 59, and offset 60 gives none.
      getMyBookmark: ({ offset }: { offset: number }) => marks(range(offset, Math.min(offset + 20, 60)).map(kept)),
    },
  });
  await app.scrollToEnd();
  await app.press('管理');
  expect(app.text()).toContain('我的收藏-回答');
  // These three are ticked before more pages load, so the deletion below also shows that the
  // choice outlives paging.
  for (const id of [0, 1, 2]) await app.press(`Question ${id}.`);
  await app.scrollToEnd();
  await app.scrollToEnd();
  // An empty page at the end must neither close the manager nor lose what is ticked.
  app.answer('getMyBookmark', marks([]));
  await app.scrollToEnd();
  expect(app.screens().at(-1)).toBe('marks_manager');

  // The answer has one result for each numbered change, and here the middle one fails. Rows 0 and
  // 2 may go, while row 1 has to stay and stay ticked.
  app.answer('editBookmark', {
    profile: { change_0: { status: 'ok' }, change_1: { status: 'error' }, change_2: { status: 'ok' } },
  });
  await app.press('删除');
  expect(app.sent('editBookmark')[0]).toMatchObject({ source_id_0: 't0_r0', kind_2: 'answer' });
  expect(app.toasts).toHaveLength(1);
  app.answer('editBookmark', undefined);
  await app.wait(1000);
  await app.press('删除');
  // Nothing is ticked again before this second press. The request holds just the refused row, and
  // its numbering starts at 0 again.
  expect(app.sent('editBookmark')[1]).toEqual({ source_id_0: 't1_r1', kind_0: 'answer' });

  await app.back();
  // The dot matters: without it 'Question 10.' would match as 'Question 1', and that row rightly
  // stays.
  expect(app.text()).not.toMatch(/Question [012]\./);
  expect(app.text()).toContain('Question 3.');
  await app.scrollToEnd();
  // The list behind the manager had loaded two pages, 40 rows, and lost three. The next page has
  // to start at 40 - 3 = 37, because the service's own list has moved up by three as well; asking
  // from 40 would skip three bookmarks.
  expect(app.sent('getMyBookmark').at(-1)).toMatchObject({ offset: 37 });
});

test.each([
  [
    'bookmarks',
    [
      ['回答', "How much research do computing master's programmes really expect?", '收藏'],
      ['机会', '大模型时代，计算机专业还值得读吗', '已收藏'],
      ['留学项目', 'MS in Applied Statistics', '已收藏'],
      ['资讯', '软件岗位起薪放缓，企业更看重做完过什么', '已收藏'],
    ],
  ],
  [
    'my_follows',
    [
      ['Verrin话题', '留学申请', '已关注'],
      ['问题', 'Liberal arts college or a big university for economics?', '已关注'],
      ['用户', '顾北川', '已关注'],
    ],
  ],
] as const)('what the user lets go on its own page leaves %s', async (route, rows) => {
  const app = await openApp({ route });
  // The rows run in one app, one after the other, so each step must end on the list again. That
  // the tab's title is there proves it, otherwise a missing row would mean nothing.
  for (const [tab, row, off] of rows) {
    await app.press(tab);
    await app.press(row);
    await app.press(off);
    await app.back();
    expect(app.text()).toContain(tab);
    expect(app.text()).not.toContain(row);
  }
});

test('what is gone says so, or has no row where it is an answer, a topic or an opportunity', async () => {
  // A bookmark whose object is missing altogether: it has a kind and an id, but no thread,
  // programme or user to show.
  const gone = (kind: string, source_id = 'x') => ({ kind, source_id, created: '2026-01-09T08:00:00Z' });
  const app = await openApp({
    route: 'bookmarks',
    answers: {
      // Echoes the kind that was asked for, so the same answer serves the tabs of both bookmarks
      // and follows.
      getMyBookmark: ({ kind }: { kind: string }) => marks([gone(kind)]),
      get_my_mark_opportunity: { userAction: { bookmark_doc: { items: [{ source: { opportunity: null } }] } } },
      getMyReplies: { qa: { my_created_reply: { items: [{ id: 't1', title: 'Question', replies: [] }] } } },
    },
  });
  const seen: Record<string, string> = {};
  const look = async (tab: string) => {
    await app.press(tab);
    // The last line of the page is either the text of the empty list or the text of its single
    // row, which is what tells the two outcomes apart.
    seen[tab] = app.text().split('\n').at(-1)!;
  };
  for (const tab of ['专题', '机会', '留学项目', '资讯']) await look(tab);
  await app.open('my_follows');
  for (const tab of ['Verrin话题', '问题', '用户']) await look(tab);
  await app.open('my_creations');
  await look('回答');
  const deleted = '该内容已被删除';
  // The topic, the opportunity and the answer give the text of an empty list, so their row was
  // left out. The others keep a row that says the content was deleted.
  expect(seen).toEqual({
    专题: '你还没有收藏的内容',
    机会: '暂无收藏机会',
    留学项目: deleted,
    资讯: deleted,
    Verrin话题: deleted,
    问题: '该问题已被删除',
    用户: deleted,
    回答: '你还没有回答',
  });
});

test.each([
  ['bookmarks', {}, 'getMyBookmark'],
  ['marks_manager', { kind: 'answer', title: '回答' }, 'getMyBookmark'],
  ['messages', {}, 'searchMessages'],
])('after a page that is not full "%s" asks for no further one', async (route, params, request) => {
  // One row is less than a page, so it must be taken as the last one. The builders for messages
  // are declared further down, which works because this body runs after the whole module has been
  // evaluated.
  const answers = { getMyBookmark: marks([kept(1)]), searchMessages: messages([message('1')]) };
  const app = await openApp({ route, params, answers });
  const asked = app.sent(request).length;
  await app.scrollToEnd();
  expect(app.sent(request)).toHaveLength(asked);
});

test('a topic that is gone hides neither that more follow nor that they failed to come', async () => {
  // Only id 0 is falsy, so the first topic has no thread. The service sent a full page of 20 while
  // 19 rows are shown; whether more follow must be judged by the 20.
  const topics = range(0, 20).map(id => ({ kind: 'topic', source_id: `t${id}`, thread: id ? { id } : null }));
  const app = await openApp({ route: 'bookmarks', answers: { getMyBookmark: marks(topics) } });
  await app.press('专题');
  app.answer('getMyBookmark', new Error('No connection'));
  await app.scrollToEnd();
  // Without the m flag, $ stands for the end of the whole text, so the retry line has to be the
  // very last thing on the page.
  expect(app.text()).toMatch(/点击刷新$/);
});

test('an own answer that is deleted on the page of its question leaves the own answers', async () => {
  const app = await openApp({ route: 'my_creations' });
  await app.press('回答');
  const question = '会计大二，先考证还是先实习？';
  await app.press(question);
  await app.press('全部回答');
  await app.press('12 赞同');
  await app.press('删除');
  // Goes back once for each screen opened above the list. The words are just labels for the two
  // steps.
  for (const _ of ['question', 'answer']) await app.back();
  expect(app.screens()).toEqual(['main_tab', 'my_creations']);
  expect(app.text()).not.toContain(question);
});

test('a review that is liked is no question that is followed', async () => {
  const app = await openApp({ route: 'my_follows' });
  await app.press('问题');
  // Counted before the visit, since the list must not be asked for again on return.
  const asked = app.sent('getMyBookmark').length;
  await app.open('dianping_details', { dianpingID: 'r01' });
  await app.press('赞63');
  // Shows that the like took effect. Without this, an unchanged count could also come from a press
  // that did nothing.
  expect(app.text()).toContain('赞64');
  await app.back();
  expect(app.sent('getMyBookmark')).toHaveLength(asked);
});

test('questions with answers stay; of several posts those go that the service lets go', async () => {
  // No answers unless told otherwise, so a, b and c may be deleted and d, with one answer, may
  // not.
  const thread = (id: string, num_replies = 0) => ({ id, title: `Question ${id}`, num_replies, created: '2026-01-09' });
  const app = await openApp({
    route: 'my_creations',
    answers: {
      getMyThread: { qa: { search: { items: [thread('a'), thread('b'), thread('c'), thread('d', 1)] } } },
      '/api/thread/delete/': ({ thread_id }: { thread_id: string }) =>
        thread_id === 'b' ? { error: '有人在回答' } : {},
    },
  });
  await app.press('管理');
  await app.press('全选');
  await app.press('删除');
  // Although all were chosen, d is never sent. The refusal of b does not stop c, which comes after
  // it.
  expect(app.sent('/api/thread/delete/')).toEqual([{ thread_id: 'a' }, { thread_id: 'b' }, { thread_id: 'c' }]);
  expect(app.toasts).toEqual(['有人在回答']);
  expect(app.text()).not.toMatch(/Question [ac]/);
  await app.wait(1000);
  await app.press('删除');
  // Here too the refused post is still chosen, so pressing delete again is enough to send it once
  // more.
  expect(app.sent('/api/thread/delete/').at(-1)).toEqual({ thread_id: 'b' });
  await app.back();
  // The s flag lets the dot run over line breaks; b and d are both still there and in their old
  // order.
  expect(app.text()).toMatch(/Question b\n.*Question d/s);
  expect(app.text()).not.toMatch(/Question [ac]/);
});

test('another user: the lists say "Ta", nothing can be managed, and following is told when it holds', async () => {
  const app = await openApp({
    route: 'profile',
    params: { uuid: 'zhou-yuan' },
    answers: { getMyBookmark: marks([]), '/api/follow/': { error: '请稍后' } },
  });
  await app.press('关注');
  expect(app.toasts).toEqual(['请稍后']);
  // The line breaks are needed because the label for "followed" contains the one for "follow"; a
  // plain search would succeed in both states.
  expect(app.text()).toContain('\n关注\n');
  app.answer('/api/follow/', undefined);
  await app.wait(1000);
  await app.press('关注');
  expect(app.text()).toContain('\n已关注\n');
  // Looked at after the accepted press. The refused one before it must leave the button as it was.
  expect(app.hits.at(-1)).toMatchObject({ ec: 'social', ea: 'follow', el: 'user' });

  await app.press('Ta的收藏');
  expect(app.text()).toMatch(/Ta的收藏.*Ta还没有收藏的内容/s);
  expect(app.text()).not.toContain('管理');
  expect(views(app).at(-1)).toBe('user_bookmark');
  await app.press('专题');
  // Changing the tab counts as another view of the page. With one view alone, the last two labels
  // could not both be 'user_bookmark', as the follow above left 'user'.
  expect(views(app).slice(-2)).toEqual(['user_bookmark', 'user_bookmark']);
});

/**
 * Unread by default. The rest is spread last, so a test can replace any field.
 */
const message = (id: string, rest: object = {}) => ({
  id,
  action: 'system_message',
  content: `Message ${id}.`,
  created: '2026-01-09T08:00:00Z',
  read: false,
  num_unread_messages: 1,
  ...rest,
});
const system = (type_key: string, type_value: string) => ({
  data: { system: { action: 'system_message', operating: { type_key, type_value } } },
});
const messages = (items: object[]) => ({ message: { search_messages: { items } } });

test('the message centre pages, narrows to a type and marks as read', async () => {
  const app = await openApp({
    route: 'messages',
    answers: {
      // Later pages overlap by one, as if a message had arrived in between: offset 20 gives 19 to
      // 39, which is 21 rows. The && keeps offset 0 from becoming -1.
      searchMessages: ({ offset }: { offset: number }) =>
        messages(range(offset && offset - 1, offset + 20).map(id => message(String(id)))),
    },
  });
  await app.scrollToEnd();
  // 20 and 21 rows came, yet 40 are shown, so the repeated message 19 stands there once.
  expect(app.text().match(/Message \d+\./g)).toHaveLength(40);

  app.answer('searchMessages', { errors: [{}] });
  await app.press('全部');
  await app.press('通知');
  expect(app.sent('searchMessages').at(-1)).toMatchObject({ sort_by: 'notice', offset: 0 });
  // Messages of the old type must not stay under the title of the new one, even when the new
  // request fails.
  expect(app.text()).not.toContain('Message');

  app.answer('searchMessages', messages([message('42', system('institute_admissions_detail', 'cn.demo:a1'))]));
  await app.press('点击刷新');
  const counted = app.sent('getUnreadNum').length;
  await app.press('Message 42.');
  expect(app.sent('/messaging/system_read')).toEqual([{ id: '42' }]);
  expect(app.routes().at(-1)).toEqual({
    routeName: 'institute_admissions_detail',
    params: { slug: 'cn.demo', id: 'a1' },
  });
  await app.back();
  // One more count for the message read, and none for coming back to the page.
  expect(app.sent('getUnreadNum')).toHaveLength(counted + 1);

  await app.press('全部已读');
  expect(app.sent('markMessageByAction')).toEqual([{ kind: 'notice' }]);
  expect(app.sent('getUnreadNum')).toHaveLength(counted + 2);
});

test.each([
  ['career', 'volunteer_dialog_approve', 'x', 'c2c_gk_volunteer_qa'],
  ['undergraduate_abroad', 'volunteer_dialog_approve', 'x', 'c2c_gk_student_qa'],
  ['career', 'institute_admissions_detail', 'cn.demo:', 'messages'],
  ['career', 'unknown', 'x', 'messages'],
])('for %s a message about %s "%s" leads to %s', async (orientation_aim, key, value, routeName) => {
  // The first two cases differ in the account alone and lead to different pages. In the last two,
  // an empty part after the colon or an unknown key leads nowhere, yet the message is still marked
  // as read.
  const app = await openApp({
    route: 'messages',
    account: { orientation_aim },
    answers: { searchMessages: messages([message('1', system(key, value))]) },
  });
  await app.press('Message 1.');
  expect(app.sent('/messaging/system_read')).toHaveLength(1);
  expect(app.screens().at(-1)).toBe(routeName);
});

test('a refused message keeps its words; a sent one stands in the conversation', async () => {
  const app = await openApp({ route: 'conversations', params: { withUser: 'zhou-yuan' } });
  app.answer('/messaging/send', { error: '对方已关闭私信' });
  await app.type('说点什么...', '你好吗');
  await app.press('发送');
  expect(app.toasts).toEqual(['对方已关闭私信']);
  expect(app.text()).toContain('你好吗');
  app.answer('/messaging/send', undefined);
  await app.wait(1000);
  await app.press('发送');
  // The words are not typed again, so the second request proves that the refused text was kept in
  // the input.
  expect(app.sent('/messaging/send')[1]).toEqual({ to_user: 'zhou-yuan', content: '你好吗' });
  expect(app.toasts).toHaveLength(1);
  expect(app.text()).toMatch(/我\n刚刚\n你好吗/);
});

test('the history stands by day, with a way back to each page', async () => {
  const visit = (date: string, type: number, data: object) => ({ date, type, data });
  const app = await openApp({
    route: 'my_histories',
    storage: {
      BrowsingHistory: JSON.stringify([
        visit('2026-01-09', 3, { key: 'p1', title: 'Programme', sponsor: 'Larkmoor' }),
        visit('2026-01-09', 5, { key: 'o1' }),
        visit('2026-01-08', 4, { key: 'c1', major: 'Law', programKind: 'Master', year: '2025' }),
      ]),
    },
  });
  // The lines follow each other directly, so the entry 'o1', which has nothing but a key, gets no
  // row. Each date stands once above its entries.
  expect(app.text()).toMatch(/2026-01-09\nLarkmoor\nProgramme\n2026-01-08\nLaw\nMaster 2025\n案例/);
  await app.press('Programme');
  expect(app.routes().at(-1)).toEqual({ routeName: 'program', params: { programId: 'p1' } });
});

test('the campaign asks for school and major, saves what differs from the tag, and opens the zone', async () => {
  const app = await openApp({ route: 'university_community', account: { tags: [] } });
  // Pressed with nothing chosen, this must ask for both fields at once.
  await app.press('进入活动');
  expect(app.text()).toMatch(/请输入你被录取的大学.*请输入你被录取的专业/s);
  await app.press('你的大学是');
  await app.type('输入并选择你的大学院校', '江澜');
  await app.wait(1000);
  await app.press('江澜大学');
  expect(app.sent('searchInstitute').at(-1)).toMatchObject({ country: 'cn', institute_kind: 'institute' });
  await app.press('你的专业是');
  await app.press('工学');
  await app.press('软件工程');
  await app.press('进入活动');
  // The account has no tags, so the choice differs from what is saved, and exactly one request
  // goes out.
  expect(app.sent('set_user_tag')).toEqual([
    expect.objectContaining({ institute_slug: 'cn.jianglan', field_of_study_key: expect.any(String) }),
  ]);
});

test.each([
  ['https://other.test/app/session/abc/', 'https://other.test/gaokao-activity/share'],
  ['https://site.test/secret', 'https://site.test/gaokao-activity/share'],
])('friends never get the session of %s', async (address, link) => {
  const app = await openApp({ route: 'university_community' });
  const { NativeModules } = require('react-native');
  // Replaces the native call that builds the address, so the test decides what it hands back.
  NativeModules.QvReactGateway.buildSessionUrl = (_: string, done: (url: string) => void) => done(address);
  await app.press('QQ');
  // Whatever path the built address had, the shared link keeps its origin and nothing else:
  // '/app/session/abc/' becomes '/gaokao-activity/share'.
  expect(app.calls('share').at(-1)).toContain(link);
});
