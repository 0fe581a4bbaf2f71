/*
 * Checks what a screen shows when a change has succeeded but the request that should show it
 * fails. Each entry of the table opens a route, makes its change as a user would and says which
 * text must be read afterwards. One test runs the whole table: it lets the screen load, sets the
 * failure, makes the change and compares the text. The tests after it cover the opposite case,
 * where nothing has changed and the content must stay, and the repeated asking for a profile.
 */
import { type App, openApp } from './openApp';

interface Change {
  route: string;
  params?: Record<string, unknown>;
  account?: Record<string, unknown>;
  change: (app: App) => Promise<unknown>;
  /** The operation that should show it, refused once. */
  reload: string;
  /** What the user reads then. */
  reads: RegExp;
}

/**
 * The question mark is the full-width character, which a pattern takes literally, not as
 * "optional".
 */
const retry = /网路不给力？/;
/** Nothing stands below it. */
const retryAlone = /网路不给力？点击刷新$/;

/**
 * Gives four marks of 4, sends the review and closes what follows. Shared by the first review of a
 * school and the figures of reviews, which start from different screens.
 */
async function review(app: App) {
  await app.press('总体评价 4');
  for (const what of ['教学质量', '课外活动', '校园生活']) await app.press(`${what} 4`);
  await app.press('发布');
  await app.press('完成');
}

/** The service has taken the change, and the request that should show it fails once. */
const changes: Record<string, Change> = {
  'another phone number': {
    route: 'bing_account',
    // The form opens over the account page. The new number must be read on that page although the
    // profile could not be loaded again, so it can't come from the refused answer.
    async change(app) {
      await app.open('bing_emailorphone', { kind: 'phone' });
      await app.type('请填写密码', 'river-run-21');
      await app.type('请输入手机号', '13900000000');
      await app.type('请输入验证码', '1234');
      await app.press('确认绑定');
    },
    reload: 'getMeProfile',
    reads: /^账号绑定.*13900000000/s,
  },
  'the own school': {
    route: 'university_community',
    account: { tags: [] },
    // The account starts without tags, so the page asks for school and subject. The wait lets the
    // search bring its results before one is pressed.
    async change(app) {
      await app.press('你的大学是');
      await app.type('输入并选择你的大学院校', '江澜');
      await app.wait(1000);
      await app.press('江澜大学');
      await app.press('你的专业是');
      await app.press('工学');
      await app.press('软件工程');
      await app.press('进入活动');
    },
    reload: 'getMeProfile',
    reads: /我的大学专区/,
  },
  'a private message': {
    route: 'conversations',
    params: { withUser: 'zhou-yuan' },
    async change(app) {
      await app.type('说点什么...', '你好吗');
      await app.press('发送');
    },
    reload: 'searchMessages',
    // One can write on.
    reads: /点击刷新\n说点什么/,
  },
  'messages that have been read': {
    route: 'messages',
    change: app => app.press('全部已读'),
    reload: 'searchMessages',
    reads: retryAlone,
  },
  'an invitation': {
    route: 'invite_to_answer',
    params: { questionId: 'q01', tags: '' },
    // The index picks the first of the buttons with this name.
    async change(app) {
      await app.type('输入邀请的用户名', '顾北川');
      await app.press('邀请', 0);
    },
    reload: 'getInvitedUsers',
    reads: retry,
  },
  'a tag that is followed elsewhere': {
    route: 'my_follows',
    params: { uuid: 'lin-zhixia' },
    // The tag is followed on a page of its own, so the list below learns of it only after going
    // back. What it showed before is out of date by then and must give way to the retry line.
    async change(app) {
      await app.open('tag', { tagKey: '高考' });
      await app.press('关注');
      await app.back();
    },
    reload: 'profile.bookmark',
    reads: retryAlone,
  },
  'an own offer': {
    route: 'offer_list',
    params: { withAddOffer: true },
    // The pattern expects exactly one line between the retry line and 我的Offer: the button for the
    // own offer stays usable.
    async change(app) {
      await app.press('我的Offer');
      await app.press('录取');
      await app.press('有奖');
      await app.back();
    },
    reload: 'offer.search',
    reads: /点击刷新\n.*\n我的Offer$/,
  },
  'a comment on an opportunity': {
    route: 'program',
    params: { programId: 'sustainable-cities-conference' },
    // The caption includes the number of comments, so it has to agree with the sample data.
    async change(app) {
      await app.press('查看所有评论(4)');
      await app.type('发表评论', '谢谢');
      await app.press('发送');
      await app.back();
    },
    reload: 'getProgramChecklistInfo',
    reads: retry,
  },
  'a comment among those on an answer': {
    route: 'answer',
    params: { threadID: 'q01', replyID: 'q01a1' },
    async change(app) {
      await app.press('查看所有评论(2)');
      await app.type('发表评论', '谢谢');
      await app.press('发送');
      await app.back();
    },
    reload: 'getAnswer',
    reads: retry,
  },
  'tags that are followed elsewhere': {
    route: 'user_followed_feeds',
    params: { kind: 'tags', title: '话题' },
    // Here the tags followed before, such as 留学申请, stay below the retry line instead of being
    // replaced by it.
    async change(app) {
      await app.open('tag', { tagKey: '高考' });
      await app.press('关注');
      await app.back();
    },
    reload: 'getUserFollows',
    reads: /网路不给力？[\s\S]*留学申请/,
  },
  'the first review of a school': {
    route: 'dianping_home',
    params: { slug: 'cn.chengpu_waiguoyu' },
    change: review,
    reload: 'dianpingList',
    reads: /^(?!.*还没人评价).*网路不给力？/s,
  },
  'the figures of reviews': {
    route: 'institute',
    params: { slug: 'cn.shenpu' },
    // The review is written under one tab and its figures are read under another, so the last
    // press goes back to the tab that needs the reload.
    async change(app) {
      await app.press('点评');
      await review(app);
      await app.press('院校主页');
    },
    reload: 'firstScreenDataQuerier',
    reads: retry,
  },
  'an own review': {
    route: 'dianping_details',
    params: { dianpingID: 'r02' },
    // Nothing is edited before publishing; sending the same review again counts as a change too.
    async change(app) {
      await app.press('编辑');
      await app.press('发布');
    },
    reload: 'getPartiocipant',
    reads: retry,
  },
  'an own review among the others': {
    route: 'others_mark_list',
    params: { uuid: 'lin-zhixia', kind: 'dianping' },
    async change(app) {
      await app.press('编辑');
      await app.press('发布');
    },
    reload: 'getMyDianping',
    reads: retryAlone,
  },
  'an application to a community': {
    route: 'qvstore_tvj_introduction',
    // Walks through the whole application form; 完成 takes the year that the picker stands on.
    // Afterwards 我要加入 must appear nowhere in the text, as the user has already applied, while the
    // introduction stays above the retry line.
    async change(app) {
      await app.press('我要加入');
      await app.type('你的真实姓名', '林知夏');
      await app.press('院校');
      await app.type('搜索你感兴趣的院校', '江澜');
      await app.wait(1000);
      await app.press('江澜大学');
      await app.press('年级');
      await app.press('完成');
      await app.type('输入你的专业', '软件工程');
      await app.type('输入你的手机号', '13800000000');
      await app.type('输入你的QQ号', '120099');
      await app.type('可介绍：组织或管理过的社团、活动、自媒体等', '校刊');
      await app.press('提交预约');
    },
    reload: 'exist_application',
    reads: /^(?!.*我要加入).*什么是Tavi？.*点击刷新/s,
  },
  'a finished task': {
    route: 'checklist',
    params: { initialTab: 2 },
    // Index 1 means the second element with this text, as counting starts at 0. The task is
    // finished on a screen over the checklist, which must ask again after going back.
    async change(app) {
      await app.open('tasks', { checklistID: 'cl-larkmoor' });
      await app.press('改第二稿个人陈述', 1);
      await app.back();
    },
    reload: 'getList',
    reads: /点击刷新\n./,
  },
  'what a volunteer answers': {
    route: 'c2c_gk_answer_set',
    async change(app) {
      await app.press('编辑');
      await app.press('下一步');
    },
    reload: 'volunteer.get_profile',
    reads: retryAlone,
  },
  'a report': {
    route: 'assessment_home_list',
    params: { cepingListType: ['liuxue'], defaultTab: 1 },
    // The ten seconds give the report time to be made. Two steps back are needed, because the form
    // and what follows it both lie over the list.
    async change(app) {
      const kind = 'undergraduate';
      await app.open('assessment_overseas_score', { kind, resultStore: { kind } });
      for (const tab of ['百分制', 'Waiver', 'SAT']) await app.press(tab);
      await app.type('平均成绩', '85');
      await app.type('总分', '1450');
      await app.press('下一步');
      await app.wait(10_000);
      await app.back();
      await app.back();
    },
    reload: 'getCepingList',
    reads: retry,
  },
};

// The first wait lets the screen load properly, so that the failure set next meets the reload and
// not the first load. The general message about a failed connection must not pop up, since the
// change itself went through.
test.each(Object.entries(changes))('%s', async (_, { route, params, account, change, reload, reads }) => {
  const app = await openApp({ route, params, account });
  await app.wait(1000);
  app.answer(reload, new Error('offline'));
  await change(app);
  await app.wait(1000);
  expect(app.text()).toMatch(reads);
  expect(app.toasts).not.toContain('网络连接错误，请稍后再试。');
});

test.each([
  ['answer', { threadID: 'q01', replyID: 'q01a1' }, '查看所有评论(2)', 'getAnswer'],
  ['program', { programId: 'sustainable-cities-conference' }, '查看所有评论(4)', 'getProgramChecklistInfo'],
])('of the page "%s" all stays when its comments have only been read', async (route, params, comments, reload) => {
  const app = await openApp({ route, params });
  app.answer(reload, new Error('offline'));
  await app.press(comments);
  await app.back();
  // Shows that the reload was really asked for and failed; without it, the unchanged text would
  // prove nothing.
  expect(app.sent(reload)).not.toEqual([]);
  expect(app.text()).toContain(comments);
});

// The service's list is fixed and never contains q01. On the first visit q01 is followed, and the
// reload still lacks it. On the second visit nothing changes, so the failing reload must leave the
// list in place: a question missing from the list is not by itself a new change.
test('a list stays when nothing more has been followed, also where it lacks what was followed before', async () => {
  const items = [{ kind: 'question', source_id: 'q', thread: { id: 'q', title: '怎么选？' } }];
  const app = await openApp({
    route: 'others_mark_list',
    params: { uuid: 'lin-zhixia', kind: 'question' },
    answers: { getMyBookmark: { profile: { bookmark: { items } } } },
  });
  await app.open('question', { threadID: 'q01' });
  await app.press('关注问题');
  await app.back();
  app.answer('getMyBookmark', new Error('offline'));
  await app.open('question', { threadID: 'q01' });
  await app.back();
  expect(app.text()).toContain('怎么选？');
});

// Counts the requests made after the change. None comes in the first 4 seconds, one by 6, no other
// by 14 and a second by 17, so the pause grows. Once the failure is lifted, exactly one more
// follows in 120 seconds: it succeeds and the asking ends.
test('a profile that a change has made is asked for again until it comes', async () => {
  const app = await openApp({ route: 'bing_account' });
  app.answer('getMeProfile', new Error('offline'));
  await changes['another phone number']!.change(app);
  const before = app.sent('getMeProfile').length;
  const asked: number[] = [];
  for (const seconds of [4, 2, 8, 3]) {
    await app.wait(1000 * seconds);
    asked.push(app.sent('getMeProfile').length - before);
  }
  expect(asked).toEqual([0, 1, 1, 2]);
  app.answer('getMeProfile', undefined);
  await app.wait(20_000);
  await app.wait(100_000);
  expect(app.sent('getMeProfile').length - before).toBe(3);
});
