/*
 * Runs the pages for writing answers, asking questions and choosing tags in a whole app whose
 * service replies are set by each test. The tests press and type by the visible texts, then check
 * the requests sent, the toasts and the route on top. Waits matter: searches start 500 ms after
 * typing, and some steps let a second pass before the next press.
 */
import { type App, openApp } from '../../../test/openApp';

/**
 * The page that the user sees is the last route of the stack.
 */
const top = (app: App) => app.routes().at(-1)!;
const add = '/api/reply/add/';
/**
 * A thread reply with one answer, whose author decides what the page offers.
 */
const answer = (author: string, body: string) => ({
  qa: {
    reply_get: {
      id: 't1',
      title: '怎么选？',
      replies: [{ id: '2', author: { id: author, profile: { uuid: author } }, comments: [], content: { body } }],
    },
  },
});
/**
 * The account is `me`: an answer by `me` can be edited, while one by somebody else offers to write
 * an own answer.
 */
const openAnswer = (author: string, body: string, os?: 'ios') =>
  openApp({
    os,
    route: 'answer',
    params: { threadID: 't1', replyID: '2' },
    account: { uuid: 'me' },
    answers: { getAnswer: answer(author, body) },
  });

test('an answer is posted with its formats, links and pictures; a refused one comes back', async () => {
  const app = await openAnswer('u2', '<p>正文</p>');
  await app.press('回答问题');
  expect(app.calls('showKeyboard')).toHaveLength(1);
  // Nothing has been written yet, so the page must stay open.
  await app.press('提交');
  expect(top(app).routeName).toBe('qa_add_answer');

  await app.type('填写你的回答', 'a & ');
  await app.press('加粗');
  // `type` gives the whole text of the field; what is new since the last call, here the b, gets
  // the bold that is switched on.
  await app.type('填写你的回答', 'a & b');
  await app.press('加粗');
  await app.press('链接');
  await app.type('https://', 'javascript:x()');
  await app.press('确定');
  await app.type('https://', 'a.cn/x');
  await app.press('确定');
  await app.press('插入图片');

  app.answer(add, new Error('No connection'));
  await app.press('提交');
  await app.wait(1000);
  expect(app.toasts).toHaveLength(1);
  app.answer(add, undefined);
  await app.press('提交');
  const link = '<a href="https://a.cn/x">https://a.cn/x</a>';
  // The name of the uploaded picture differs from run to run, so it is matched by a pattern and
  // replaced before the texts are compared.
  const picture = /<img src="https:\/\/cdn\.test\/qa\/[\w-]+\.jpg" width="70%" height="auto">/;
  const [first, second] = app.sent(add) as { body: string }[];
  expect(first!.body.replace(picture, '…')).toBe(`<p>a &amp; <b>b</b>${link}…</p>`);
  // The second attempt has to send the very same body, picture address included, so nothing was
  // lost by the failure.
  expect(second).toEqual(first);
  expect(top(app).routeName).toBe('question');
});

test('the keyboard of the editor goes when another page opens', async () => {
  const app = await openApp({ route: 'question_ask' });
  const hide = jest.fn();
  phone.on('keyboardDidHide', hide);
  await app.open('question', { threadID: 'q01' });
  // One event exactly: the keyboard has to go, but not twice.
  expect(hide).toHaveBeenCalledTimes(1);
});

test('the own answer can be posted once it has changed, but not without a word', async () => {
  const app = await openAnswer('me', '<p>正文</p>', 'ios');
  await app.press('编辑');
  // An unchanged answer isn't posted, so the editor stays open and it takes `back` to reach the
  // answer. No question comes up, as there is nothing to lose.
  await app.press('提交');
  await app.back();
  expect(top(app).routeName).toBe('answer');

  await app.wait(1000);
  await app.press('编辑');
  await app.type('填写你的回答', '');
  await app.press('提交');
  expect(top(app).routeName).toBe('qa_add_answer');
  await app.type('填写你的回答', '新');
  await app.type('填写你的回答', '新的');
  // Now there is a change to lose, so going back asks first, and cancelling keeps the text for the
  // post below.
  await app.back();
  expect(app.text()).toContain('您确定放弃吗？');
  await app.press('取消');
  await app.press('提交');
  // A single request in the whole test: the presses with the unchanged and with the empty text
  // sent nothing.
  expect(app.sent('/api/reply/edit/')).toEqual([{ thread_id: 't1', reply_id: '2', body: '<p>新的</p>' }]);
  expect(top(app).routeName).toBe('answer');
});

// The refusal carries an address all the same, which must not get into the text.
test.each([
  ['is refused', { success: false, file_path: 'https://cdn.test/a.jpg' }],
  ['fails', new Error('No connection')],
])('a picture whose upload %s stays out of the text', async (_, uploadQAImage) => {
  const app = await openApp({ route: 'qa_add_answer', params: { title: '怎么选？' }, answers: { uploadQAImage } });
  await app.press('插入图片');
  expect(app.toasts).toHaveLength(1);
  // With the picture left out the answer is empty, so it can't be posted and the page stays.
  await app.press('提交');
  expect(top(app).routeName).toBe('qa_add_answer');
});

test('a question is asked past those that others have asked', async () => {
  const items = [{ id: 't7', title: '物理怎么学', num_replies: 3 }];
  const app = await openApp({
    os: 'ios',
    route: 'question_ask',
    params: { defaultTag: '物理', fosKey: 'physics' },
    answers: {
      searchThreadTitle: { qa: { search: { items } } },
      'qa.check_daily_limit': { qa: { check_daily_limit: true } },
    },
  });
  await app.type('对问题补充说明，可以更快获得解答(选填)', '细节');
  // The search gets the title with the bar turned into a space and the backslash removed.
  await app.type('输入你的问题(必填)', '怎么|学\\物理');
  // One millisecond short of the delay the tags are still shown; the next one starts the search,
  // and its results take their place.
  await app.wait(499);
  expect(app.text()).toContain('话题(1/5)\n物理');
  await app.wait(1);
  expect(app.sent('searchThreadTitle')).toEqual([{ q: '怎么 学物理', offset: 0, size: 20 }]);
  expect(app.text()).toMatch(/物理怎么学\n3 个回答/);
  expect(app.text()).not.toContain('话题(1/5)');
  await app.press('继续提问');
  expect(app.text()).toMatch(/细节\n.*话题\(1\/5\)/);

  // The reply `true` means that the limit has been reached, so this press ends in a toast. The
  // next one passes the check but fails at posting, which makes the second toast.
  await app.press('发布');
  expect(app.toasts).toEqual(['发布失败, 单日提交问题数量已达上限5个']);
  app.answer('qa.check_daily_limit', { qa: { check_daily_limit: false } });
  app.answer('/threads/add', new Error('No connection'));
  await app.wait(1000);
  await app.press('发布');
  await app.wait(1000);
  expect(app.toasts).toHaveLength(2);

  app.answer('/threads/add', { id: 't9' });
  await app.wait(1000);
  // At once, before the title is searched for.
  await app.type('输入你的问题(必填)', '怎么|学\\物理呢');
  await app.press('发布');
  // The title is the one typed last, though its search hasn't started, and the key from `fosKey`
  // follows the tag.
  expect(app.sent('/threads/add').at(-1)).toMatchObject({
    title: '怎么 学物理呢',
    body: '<p>细节</p>',
    tags: '物理,physics',
  });
  // The new question takes the place of the form, so going back doesn't lead to it again.
  expect(app.routes().slice(1)).toEqual([{ routeName: 'question', params: { threadID: 't9' } }]);
});

test('a question needs a tag, and is not left by accident', async () => {
  const app = await openApp({ os: 'ios', route: 'question_ask', params: { defaultTag: '物理' } });
  await app.press('删除 物理');
  await app.type('输入你的问题(必填)', '怎么学');
  await app.press('发布');
  expect(app.toasts).toEqual(['请至少选择一个话题']);
  await app.wait(500);
  expect(app.text()).toContain('话题(至少选择一个)');
  // The system's way back and the button on the page have to ask alike.
  for (const leave of [app.back, () => app.press('返回')]) {
    await leave();
    await app.press('取消');
    expect(top(app).routeName).toBe('question_ask');
  }
  await app.back();
  await app.press('确定');
  expect(top(app).routeName).toBe('main_tab');
});

test('tags are suggested, searched and handed back, five at most', async () => {
  // A search reply for both requests. An empty name stands for a tag that can't be shown or sent.
  const named = (...names: string[]) => ({
    qa: { tag_search: { items: names.map(cn => ({ name: { cn, en: '' } })) } },
  });
  const onSubmit = jest.fn();
  const chosen = (...words: string[]) => words.map(word => ({ word, title: word, selected: true }));
  const tags = chosen('一', '二', '三');
  const app = await openApp({
    route: 'select_tags',
    params: { tags, questionTitle: '怎么学', onSubmit },
    answers: { searchTags: named('一', '四', ''), searchTag: named('四', '五', '六') },
  });
  // 一 is both chosen and suggested but appears once, and the tag without a name doesn't appear.
  expect(app.text()).toMatch(/^放弃\n话题（3\/5）\n完成\n搜索已有的话题\n.*\n一\n二\n三\n四$/);

  await app.type('搜索已有的话题', '学');
  await app.wait(500);
  // 四 is already among the chips, so it is selected in its place; 五, found later, is new and goes
  // to the front.
  await app.press('四');
  await app.type('搜索已有的话题', '学习');
  await app.wait(500);
  await app.press('五');
  // With five selected the search field is gone; deselecting 二 brings it back.
  expect(app.text()).toMatch(/话题（5\/5）\n完成\n话题.*\n五\n一\n二\n三\n四$/);

  await app.press('二');
  expect(app.text()).toContain('话题（4/5）\n完成\n搜索已有的话题');
  await app.back();
  await app.press('取消');
  await app.press('完成');
  // 二 was deselected and is left out; the others come in the order of their chips.
  expect(onSubmit.mock.calls).toEqual([[chosen('五', '一', '三', '四')]]);
  expect(top(app).routeName).toBe('main_tab');
});

test('in English the tags show their English names, and the service gets its own', async () => {
  // One tag with both names: the page shows the English one, and the request at the end carries
  // the Chinese one.
  const found = (cn: string, en: string) => ({ qa: { tag_search: { items: [{ name: { cn, en } }] } } });
  const app = await openApp({
    language: 'en',
    route: 'question_ask',
    params: { defaultTag: '物理', defaultTagName: 'Physics' },
    answers: { searchTags: found('化学', 'Chemistry'), searchTag: found('生物', 'Biology') },
  });
  await app.type('Your question, please be specific', 'How to learn?');
  await app.wait(500);
  await app.press('Continue');
  await app.press('+ Tags(1/5)');
  await app.press('Chemistry');
  await app.type('Search tags', 'bio');
  await app.wait(500);
  await app.press('Biology');
  await app.press('Done');
  expect(app.text()).toContain('Tags(3/5)\nBiology\nPhysics\nChemistry');
  await app.wait(1000);
  await app.press('Submit');
  expect(app.sent('/threads/add')).toEqual([expect.objectContaining({ tags: '生物,物理,化学' })]);
});
