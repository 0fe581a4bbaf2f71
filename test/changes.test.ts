/*
 * Checks that a change made on one screen reaches others that are already open or opened
 * afterwards. The tests stack screens in a simulated app, press what the user would press, go back
 * and read the text again. Ids and titles come from a simulated world, so they must agree with
 * what the app shows. The last two tests look at when a hidden tab sends requests and at whose
 * data a page holds after logging in or out.
 */
import { createWorld } from '../simulator/world';
import { logIn } from './logIn';
import { openApp } from './openApp';

type Screen = [routeName: string, params?: Record<string, unknown>];

const world = createWorld(Date.parse('2026-01-10T08:00:00Z'));
const [question] = world.questions;
const [answer] = question!.answers;
const [opportunity] = world.opportunities;
const uuid = world.main;
const hub = { qv_guide: 'show', toolbox_guide: 'show' };

test('what is switched on one page shows on the one below, until it is switched off', async () => {
  const post = { threadID: question!.id, replyID: answer!.id };
  // In the last case the button reads 67 before the press and 68 after it, so the list below must
  // show 68 until the second press takes the vote back.
  const cases: [below: Screen, shows: string, page: Screen, on: string, off: string][] = [
    [['my_follows', { uuid }], '18.2万人参与', ['tag', { tagKey: '高考' }], '关注', '已关注'],
    [['others_mark_list', { uuid, kind: 'question' }], question!.title, ['question', post], '关注问题', '已关注'],
    [['bookmarks', { uuid }], question!.title, ['answer', post], '收藏', '收藏'],
    [
      ['others_mark_list', { uuid, kind: 'opportunity' }],
      opportunity!.name.cn,
      ['opportunity_detail', { opportunityId: opportunity!.id }],
      '收藏',
      '已收藏',
    ],
    [['tag', { tagKey: '高考' }], '68 赞同', ['answer', post], '赞67', '赞68'],
  ];
  const app = await openApp({ route: 'main_tab' });
  for (const [below, shows, page, ...presses] of cases) {
    // The lower screen stays open during both rounds. Opening it anew would load fresh data and
    // prove nothing about updates.
    await app.open(...below);
    await app.wait(1000);
    const seen = [app.text().includes(shows)];
    for (const press of presses) {
      await app.open(...page);
      await app.press(press);
      await app.wait(1000);
      await app.back();
      await app.wait(1000);
      seen.push(app.text().includes(shows));
    }
    // `seen` holds the state before any press, after switching on and after switching off. The two
    // screens are compared along with it so that a failure names its case.
    expect([below, page, seen]).toEqual([below, page, [false, true, false]]);
    await app.back();
  }
});

test('cards know of checklists that come and go elsewhere', async () => {
  const app = await openApp({ route: 'case_study', params: { caseId: world.cases[0]!.id } });
  expect(app.text()).toContain('\n30\n');
  await app.open('custom_topic_manager', { slug: 'season' });
  await app.press('全选');
  await app.press('加入清单');
  await app.wait(1000);
  expect(app.text()).toContain('\n31\n');

  await app.open('checklist_manager', { tabKind: 'reading' });
  await app.press('全选');
  await app.press('删除');
  await app.wait(1000);
  await app.back();
  // The count goes from 30 to 31 and back to 30, while the card's own screen stays open
  // underneath.
  expect(app.text()).toContain('\n30\n');
  await app.press('添加到你的任务清单');
  expect(app.text()).toContain('加入清单');
});

test('lists follow what the user changes on the pages that they open', async () => {
  const app = await openApp({ route: 'my_creations' });
  await app.press('回答', 0);
  await app.press('江澜大学的宿舍能自己选吗？想和同学住一起');
  await app.press('编辑');
  await app.type('填写你的回答', '随机也挺好');
  await app.press('提交');
  await app.back();
  await app.wait(1000);
  expect(app.text()).toContain('林知夏\n江澜大学\n随机也挺好\n');

  await app.open('question_ask', { defaultTag: '高考' });
  await app.type('输入你的问题(必填)', '怎么选科');
  await app.press('发布');
  await app.open('tag', { tagKey: '高考' });
  await app.press('怎么选科');
  await app.press('删除');
  // Nothing here goes back by hand: deleting the question has to close its page by itself.
  expect(app.routes().at(-1)!.routeName).toBe('tag');
  expect(app.text()).not.toContain('怎么选科');

  await app.open('offer_list', { withAddOffer: true });
  await app.press('我的Offer');
  await app.press('候补');
  await app.press('拒信');
  await app.back();
  await app.wait(1000);
  // A dot doesn't match a line break, so exactly one line may stand between the programme and its
  // new result.
  expect(app.text()).toMatch(/MSc Computer Science\n.*\n被拒/);
});

test('a hidden tab of the hub asks for nothing until it is shown', async () => {
  const app = await openApp({ route: 'main_tab', storage: hub });
  await app.press('工具箱');
  await app.press('首页');
  // The tab has been shown once by now, so its earlier requests are taken as the baseline and
  // `asked` counts those that follow.
  const { length } = app.sent('volunteer');
  const asked = () => app.sent('volunteer').length - length;
  await app.open('about');
  await app.back();
  // Coming back from another screen shows the hub again, but with the first tab in front, so the
  // toolbox must stay quiet until it is pressed.
  expect(asked()).toBe(0);
  await app.press('工具箱');
  expect(asked()).toBe(1);
});

test('pages are the account of who uses them now', async () => {
  const app = await openApp({ route: 'my_offers', account: { is_trial: true } });
  await app.press('报Offer');
  await logIn(app);
  expect(app.text()).toContain('泰德威尔理工学院');

  await app.open('qvstore_point_details');
  expect(app.text()).toContain('累计酱油:430');
  await app.open('settings');
  await app.press('退出登录');
  await app.wait(3000);
  await app.open('qvstore_point_details');
  // The same page is opened again after logging out, and the 430 points of the former account must
  // be gone.
  expect(app.text()).not.toContain('430');
});
