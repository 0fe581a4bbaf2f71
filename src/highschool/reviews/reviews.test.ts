/*
 * Runs the app from a given route and plays through reading, writing, searching and following as a
 * user would, by pressing labels and typing into fields found by their placeholder. Each test
 * opens its own app with its own answers from the service and may replace them midway; `undefined`
 * brings the ordinary answer back. The checks look at the text on screen, the stack of screens,
 * the requests sent and the recorded hits. Order matters: an answer has to be set before the step
 * that triggers its request, and the waits let delayed work finish.
 */
import { logIn } from '../../../test/logIn';
import { type App, openApp } from '../../../test/openApp';
import { told } from '../../../test/told';

/**
 * Hits hold events too, so only page views are kept, in the order they were recorded.
 */
const views = (app: App) => app.hits.filter(({ t }) => t === 'pageview').map(({ el }) => el);
/**
 * A high school that starts without reviews, which the tests on empty pages rely on.
 */
const slug = 'cn.chengpu_waiguoyu';
/**
 * The placeholder of the review's text field, by which `app.type` finds it.
 */
const prompt = '分享一下你在这所学校的就读体验，说说它的优点和不足吧~你的评价能帮助许多想要报考的同学哦！';
/**
 * Shapes an answer to addDianping. An empty id makes `sendReview` throw, so `written('')` plays a
 * failed sending.
 */
const written = (add: string) => ({ dianping: { add } });

/**
 * `as const` keeps the rows as tuples with literal platform names instead of widening them to
 * strings.
 */
const waysOut = [
  ['the arrow', 'android', (app: App) => app.press('test_left_nav_button')],
  ["Android's key", 'android', (app: App) => app.back()],
  ['the swipe', 'ios', (app: App) => app.back()],
] as const;

test.each(waysOut)('a guest writes the first review of a school and comes back by %s', async (_, os, leave) => {
  // The second address contains a quote and a less-than sign, so that missing escaping would show
  // in the content sent. Each upload takes the next entry.
  const photos = ['https://cdn.test/qa/1.jpg', "https://cdn.test/qa/2'<.jpg"].map(file_path => ({
    success: true,
    file_path,
  }));
  const app = await openApp({
    os,
    route: 'high_school_database',
    params: { slug, defaultTab: 'dianping' },
    account: { is_trial: true },
    answers: { uploadQAImage: () => photos.shift() },
  });
  expect(app.text()).toMatch(/0 条点评\n暂无数据\n还没人评价/);
  // A guest's tap on the third star leads to the login first; the rating has to survive it and
  // arrive as `all_rating` on the writing page.
  await app.press('总体评价 3');
  expect(app.screens().at(-1)).toBe('auth_flows');
  await logIn(app);
  expect(app.routes().at(-1)).toMatchObject({
    routeName: 'dianping_write',
    params: { type: 'write', all_rating: 3, scene: 'dianping:highschool', institute_slug: slug },
  });

  // The overall rating is 3 by now but the other three are still 0, so `finish` gets past its
  // first check and refuses at the second.
  expect(await told(app, '发布')).toEqual(['你还有未打分的维度']);
  await app.press('教学质量 4');
  await app.press('课外活动 5');
  await app.press('校园生活 2');
  expect(app.text()).toMatch(/总体评价\n不错\n教学质量\n满意\n课外活动\n优秀\n校园生活\n一般/);
  // The less-than sign has to be escaped, while the line break goes out as it is and relies on the
  // `pre-line` style of the wrapping div.
  await app.type(prompt, 'a<b\nc');
  for (const _photo of [1, 2]) {
    await app.wait(1000);
    await app.press('拍照');
    await app.press('从手机相册选择');
  }
  // After this failure the same draft is sent again without retyping, so the page must keep it.
  app.answer('addDianping', written(''));
  expect(await told(app, '发布')).toEqual(['发布失败,请稍后重试']);
  app.answer('addDianping', undefined);
  await told(app, '发布');
  // The text comes first, then one img per photo in the order added. In the second address the
  // quote becomes &#39; and the less-than sign &lt;, so the single-quoted attribute isn't cut
  // short.
  expect(app.sent('addDianping').at(-1)).toEqual({
    key: 'dianping:highschool',
    institute_slug: slug,
    overall_rating: 3,
    first_class_rating: 4,
    second_class_rating: 5,
    campus_life_rating: 2,
    content:
      '<div style="white-space: pre-line;">a&lt;b\nc' +
      "<img src='https://cdn.test/qa/1.jpg' /><img src='https://cdn.test/qa/2&#39;&lt;.jpg' /></div>",
  });
  expect(app.text()).toContain('感谢你的点评');
  expect(views(app).at(-1)).toBe(`highschool_${slug}_dianping_finish`);

  // Pages of the list ask for 20, while `getReviewCount` sends the same query with size 0 and must
  // not be counted.
  const lists = () => app.sent('dianpingList').filter(({ size }) => size === 20).length;
  const before = lists();
  await app.press('查看我的评价');
  await leave(app);
  await app.wait(1000);
  // Neither the writing page nor the finish page may remain on the stack, whichever way the user
  // leaves.
  expect(app.screens()).toEqual(['main_tab', 'high_school_database']);
  // Coming back reloads the list exactly once.
  expect(lists()).toBe(before + 1);
  expect(app.text()).toMatch(/1 条点评[\s\S]*a<b/);
});

// The name's request fails outright, while the averages are answered with null, which is shown as
// 暂无.
test('a school whose name or averages do not come has its reviews all the same', async () => {
  const app = await openApp({
    route: 'dianping_home',
    params: { slug: 'cn.jianglan', scene: 'dianping:institute' },
    answers: { getSchoolInfoBySlug: new Error('No connection'), getRating: { dianping: { getRating: null } } },
  });
  expect(app.text()).toMatch(/点评\n[\s\S]*暂无\n总体评价[\s\S]*精选点评[\s\S]*赞同/);
  await app.scrollToEnd();
  // The first page isn't full, so scrolling to the end asks for no second one.
  expect(app.sent('dianpingList').filter(({ size }) => size === 20)).toHaveLength(1);
  // The name now loads on the writing page, and the reviews page must show it as well after going
  // back.
  app.answer('getSchoolInfoBySlug', undefined);
  await app.press('写点评');
  expect(app.text()).toMatch(/^江澜大学\n/);
  await app.back();
  expect(app.text()).toMatch(/^江澜大学点评\n/);
});

// With 0 reviews there is nothing to average, so the failed request mustn't surface as an error.
test('a school without reviews misses no averages', async () => {
  const app = await openApp({
    route: 'dianping_home',
    params: { slug },
    answers: { getRating: new Error('No connection') },
  });
  expect(app.text()).toMatch(/0 条点评\n暂无数据\n还没人评价/);
});

test('a review is not left behind unasked', async () => {
  const params = { slug, type: 'write', institute_slug: slug, all_rating: 3 };
  const app = await openApp({ route: 'dianping_write', params });
  await app.back();
  // The rating that came with the route belongs to the draft's starting state, so `isChanged` is
  // false and leaving asks nothing.
  expect(app.screens()).toEqual(['main_tab']);
  await app.open('dianping_write', params);
  await app.press('教学质量 4');
  await app.back();
  expect(app.text()).toContain('您确定放弃吗？');
  // Cancelling keeps the draft, as the label for 4 stars shows; only confirming leaves the page.
  await app.press('取消');
  expect(app.text()).toContain('满意');
  await app.back();
  await app.press('确定');
  expect(app.screens()).toEqual(['main_tab']);
});

/**
 * `record` replaces whole fields of the review, not parts of nested ones. A rating of 0 means not
 * rated, and 3.6 is displayed as 3.
 */
const review = (record: object = {}) => ({
  dianping: {
    get: {
      id: 'd1',
      num_like: 120,
      liked: false,
      created: '2026-01-02T08:00:00',
      author: { id: 'ghost_user' },
      content: { full_excerpt: '食堂很好', image_list: ['qa/1', 'qa/2'] },
      dianping: {
        reviewer: '王某',
        institute_slug: 'cn.x',
        institute: { slug: 'cn.x', kind: 'institute', name: '某大学' },
        rating_v2: { overall_rating: 4, first_class_rating: 5, second_class_rating: 0, campus_life_rating: 3.6 },
      },
      ...record,
    },
  },
});
const comments = (...all: object[]) => ({ qa: { get: { id: 'd1', comments: all } } });
const comment = (uuid: string, name: string, num_like = 0) => ({
  id: `c-${uuid}`,
  num_like,
  created: '2026-01-09T08:00:00',
  author: { profile: { uuid, account_user: { name } } },
  content: { body: `${name}的话` },
});

test('a review is read, liked and answered', async () => {
  const app = await openApp({
    route: 'dianping_details',
    params: { dianpingID: 'd1' },
    answers: {
      'dianping.get': new Error('No connection'),
      getQuestionComments: comments(comment('u-li', '李四'), comment('lin-zhixia', '林知夏', 3)),
    },
  });
  // A failed request must not be taken for a deleted review; only the null answer further down
  // means that.
  expect(app.text()).not.toContain('已被删除');
  app.answer('dianping.get', review());
  await app.press('点击刷新');
  expect(app.text()).toMatch(
    /某大学点评\n总分\n作者：王某\n教学质量：5\n课外活动：暂无\n校园生活：3\n食堂很好\n120 赞同/,
  );
  // 120 likes are capped to 99+ on the button, though the line under the text gives the full
  // number.
  expect(app.text()).toMatch(/点评（2）\n李四\n李四的话\n0\n.*林知夏的话\n4\n.*\n举报\n赞99\+$/s);
  expect(views(app).at(-1)).toBe('institute_in_cn.x_dianping_d1');

  app.answer('/api/thread/like/', new Error('No connection'));
  expect(await told(app, '赞99+')).toHaveLength(1);

  await app.press('回复', 0);
  await app.type('@李四: ', '好');
  app.answer('/api/comment/add/', new Error('No connection'));
  // Counted before sending, so that the check below proves the lost comment causes exactly one
  // message.
  const { length } = app.toasts;
  await told(app, '发送');
  await app.wait(1000);
  expect(app.toasts).toHaveLength(length + 1);
  app.answer('/api/comment/add/', undefined);
  const asked = app.sent('getQuestionComments').length;
  await told(app, '发送');
  await app.wait(800);
  expect(app.sent('/api/comment/add/').at(-1)).toEqual({ thread_id: 'd1', body: '@李四: 好' });
  expect(app.hits).toContainEqual(expect.objectContaining({ ec: 'content', ea: 'comment', el: 'dianping_t-d1' }));
  // The first looks whether the lost comment has come after all.
  expect(app.sent('getQuestionComments')).toHaveLength(asked + 2);

  // Null instead of an error: the service has answered that there is no such review, so the page
  // says so and offers no reporting.
  app.answer('dianping.get', { dianping: { get: null } });
  await app.open('dianping_details', { dianpingID: 'd2' });
  expect(app.text()).toContain('已被删除');
  expect(app.text()).not.toContain('举报');
});

test('a reply that is begun while another is being sent goes to whom it is meant for', async () => {
  const app = await openApp({
    route: 'dianping_details',
    params: { dianpingID: 'd1' },
    answers: {
      'dianping.get': review(),
      getQuestionComments: comments(comment('u-li', '李四'), comment('u-wang', '王五')),
    },
  });
  // Holds a request open until the returned function is called. The Promise constructor runs its
  // callback at once, so `take` is already the real resolver on return. An Error is resolved as a
  // value, like the Error answers elsewhere.
  function answerLate(answer: object) {
    let take = () => {};
    app.answer('/api/comment/add/', new Promise(resolve => (take = () => resolve(answer))));
    return take;
  }
  const takeFirst = answerLate({ id: 'c1' });
  await app.press('回复', 0);
  await app.type('@李四: ', '好');
  await app.press('发送');
  // The second reply begins while the first is still on its way; the arrival of the first must not
  // take the focus from the field.
  await app.press('回复', 1);
  takeFirst();
  await app.wait(1000);
  expect(jest.requireActual('react-native').TextInput.prototype.blur).not.toHaveBeenCalled();

  // This sending fails after a third reply has begun. Its text returns to the field ahead of the
  // new one, so the last body carries both.
  const loseSecond = answerLate(new Error('No connection'));
  await app.type('@王五: ', '对');
  await app.press('发送');
  await app.press('回复', 0);
  await app.type('@李四: ', '嗯');
  loseSecond();
  await app.wait(1000);
  app.answer('/api/comment/add/', { id: 'c2' });
  await app.press('发送');
  expect(app.sent('/api/comment/add/').map(({ body }) => body)).toEqual([
    '@李四: 好',
    '@王五: 对',
    '@王五: 对@李四: 嗯',
  ]);
});

test('an author changes and deletes a review; the opener hears of it, also when the author is quick to leave', async () => {
  const [onDeleted, onEdit, onGoBack] = [jest.fn(), jest.fn(), jest.fn()];
  // Replaces the 'ghost_user' of the base record; with this author the page offers editing and
  // deleting.
  const author = { id: 'lin-zhixia', profile: { uuid: 'lin-zhixia' } };
  const app = await openApp({
    route: 'dianping_details',
    params: { dianpingID: 'd1', onDeleted, onEdit, onGoBack },
    answers: { 'dianping.get': review({ author }) },
  });
  await app.press('编辑');
  // Removes the first photo, so only qa/2 is left in the content checked below.
  await app.press('删除', 0);
  await app.wait(1000);
  // The loaded review has 0 for one dimension, so it can't be sent again until that is rated.
  expect(await told(app, '发布')).toEqual(['你还有未打分的维度']);
  await app.press('课外活动 2');
  app.answer('editDianping', { dianping: { edit: { status: 'error' } } });
  expect(await told(app, '发布')).toEqual(['编辑失败,请稍后重试']);
  app.answer('editDianping', undefined);
  await told(app, '发布');
  expect(app.sent('editDianping').at(-1)).toMatchObject({
    id: 'd1',
    second_class_rating: 2,
    content: `<div style="white-space: pre-line;">食堂很好<img src='qa/2' /></div>`,
  });
  // One call although 发布 was pressed three times: the refused draft and the failed edit don't
  // count.
  expect([app.screens(), onEdit.mock.calls.length]).toEqual([['main_tab', 'dianping_details'], 1]);

  await app.press('删除');
  await app.press('确定');
  expect(onDeleted.mock.calls).toEqual([['d1']]);
  // Goes back at once after deleting. The wait that follows would reveal a second, delayed step
  // back or another `onGoBack`.
  await app.back();
  await app.wait(1000);
  expect(app.screens()).toEqual(['main_tab']);
  expect(onGoBack).toHaveBeenCalledTimes(1);
});

test('only an answered 0 says that nobody has reviewed a school, and the order outlasts a failed page', async () => {
  const app = await openApp({
    route: 'dianping_home',
    params: { slug: 'cn.mintang_zhongxue' },
    answers: {
      // The count asks with size 0, which is falsy, so it fails while the pages of 20 get their
      // ordinary answer.
      dianpingList: ({ size }: { size?: number }) => (size ? undefined : new Error('No connection')),
    },
  });
  expect(app.text()).toMatch(/精选点评[\s\S]*周予安/);
  expect(app.text()).not.toMatch(/暂无数据|还没人评价/);

  // Both changes of order meet a failing list; the retry must still ask for the order chosen last,
  // `created`.
  app.answer('dianpingList', new Error('No connection'));
  await app.press('最多赞');
  await app.press('最新');
  expect(app.text()).toMatch(/最新[\s\S]*点击刷新/);
  app.answer('dianpingList', undefined);
  await app.press('点击刷新', 1);
  // With the list comes what else has failed.
  expect(app.sent('dianpingList').slice(-2)).toEqual([
    expect.objectContaining({ order_by: 'created', offset: 0, size: 20 }),
    expect.not.objectContaining({ size: 20 }),
  ]);
  expect(app.text()).toContain('周予安');
});

test('a search finds schools of the chosen kind alone', async () => {
  const app = await openApp({ route: 'dianping_search' });
  await app.press('高中');
  await app.press('大学');
  const field = '搜索你感兴趣的大学并进行点评';
  await app.type(field, 'New York');
  // Arrives three seconds late, by which time the kind has been switched. School X must then not
  // appear among the high schools.
  const late = new Promise(resolve =>
    setTimeout(resolve, 3000, { institute: { search: { items: [{ slug: 'us.x', name: 'X' }] } } }),
  );
  app.answer('searchInstitute', late);
  await app.wait(1000);
  expect(app.sent('searchInstitute')).toEqual([{ q: 'New York', offset: 0, size: 20 }]);
  await app.press('大学');
  await app.press('高中');
  await app.wait(3000);
  expect(app.text()).not.toContain('X');
  expect(app.sent('getHighSchool')).toMatchObject([{ q: 'New York', high_school_type: 'normal_high_school' }]);

  app.answer('getHighSchool', new Error('No connection'));
  await app.type('搜索你感兴趣的高中并进行点评', '岷棠');
  await app.wait(1000);
  app.answer('getHighSchool', undefined);
  await app.press('点击刷新');
  // Leaving the field is what stores the query. Only the last text is in the history, not the
  // earlier 'New York'.
  await app.blur('搜索你感兴趣的高中并进行点评');
  expect(JSON.parse(app.stored('Dianping')!)).toEqual([{ kind: 12, text: '岷棠' }]);
  await app.press('成都岷棠中学');
  expect(app.routes().at(-1)).toEqual({
    routeName: 'high_school_database',
    params: { slug: 'cn.mintang_zhongxue', defaultTab: 'dianping' },
  });
});

test('who reviews the own school unlocks something, once', async () => {
  const call = jest.fn();
  const params = { call, buttonText: '立即解锁', kind: 'demo' };
  const app = await openApp({ route: 'main_task', params });
  await app.press('下一步');
  await app.wait(1000);
  await app.press('总体评价 4');
  await app.type(prompt, '老师很好');
  // In this flow, going back with a started review returns to the choice of school without a
  // question, and the draft has to outlive it.
  await app.back();
  await app.wait(1000);
  expect(app.text()).toContain('你的高中母校名称');
  await app.press('下一步');
  await app.wait(1000);
  // The overall rating and the text aren't entered again, so a sent review proves that both were
  // kept.
  for (const dimension of ['教学质量', '课外活动', '校园生活']) await app.press(`${dimension} 4`);
  await told(app, '发布');
  expect(app.sent('addDianping')).toMatchObject([
    { institute_slug: expect.stringMatching(/^cn\./), content: expect.stringContaining('老师很好') },
  ]);
  expect(app.text()).toContain('解锁成功');
  // The second 'dianping' comes from returning to the review after the choice, and `kind` ends the
  // last name.
  expect(views(app).slice(-4)).toEqual(
    ['dianping', 'select', 'dianping', 'finish_demo'].map(step => `encourage_myschool_${step}`),
  );
  await app.back();
  await app.wait(5000);
  // The callback has run once, even after leaving the finished page and a long wait.
  expect([app.screens(), call.mock.calls.length]).toEqual([['main_tab'], 1]);
});

test('a topic ranks schools, and a guest who follows it finds it followed', async () => {
  const tag = (is_followed_2: boolean) => ({
    qa: { tag_get: { key: 'dianping:food', is_followed_2, logo_url: 'food.png' } },
  });
  const app = await openApp({
    route: 'dianping',
    account: { is_trial: true },
    answers: { getTag: tag(false) },
  });
  await app.press('食堂');
  expect(app.text()).toMatch(/食堂\n1参与[\s\S]*江澜大学[\s\S]*5\.0分/);
  await app.scrollToEnd();
  expect(app.sent('cardGatDianPing').filter(({ size }) => size === 20)).toHaveLength(1);
  await app.press('关注');
  // Set before the login, because the tag is reloaded as soon as there is an account.
  app.answer('getTag', tag(true));
  await logIn(app);
  expect(app.text()).toContain('已关注');
  // The account follows the topic already, so a mere toggle after the login would have sent this
  // request.
  expect(app.sent('/api/unfollow/')).toEqual([]);
  await app.press('江澜大学');
  expect(app.routes().at(-1)).toMatchObject({ routeName: 'institute', params: { defaultTab: 'comment' } });
});

test('a guest who logs in at a review finds what the account likes, and likes nothing twice', async () => {
  const app = await openApp({
    route: 'dianping_details',
    params: { dianpingID: 'd1' },
    account: { is_trial: true },
    answers: { 'dianping.get': review({ num_like: 7 }), getQuestionComments: comments() },
  });
  await app.press('赞7');
  expect(app.screens().at(-1)).toBe('auth_flows');
  // The account liked this review earlier. After the login the page has to show that and drop the
  // guest's pending like.
  app.answer('dianping.get', review({ num_like: 8, liked: true }));
  await logIn(app);
  expect(app.text()).toMatch(/赞8$/);
  expect(app.sent('/api/thread/like/')).toEqual([]);
  // Now the press takes the like back: 8 becomes 7 through the delete request alone.
  await app.press('赞8');
  expect(app.text()).toMatch(/赞7$/);
  expect(app.sent('/api/thread/like_delete/')).toEqual([{ thread_id: 'd1' }]);
});
