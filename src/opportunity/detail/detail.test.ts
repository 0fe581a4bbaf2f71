/*
 * Plays the detail page through the running app: a guest's visit up to and beyond logging in, a
 * load that doesn't end, the facts of several kinds, a missing record and the links to related
 * pages. Replies are set by request name before the action that needs them. `wait` lets time pass,
 * which the tests use to check the view count on both sides of its five seconds.
 */
import { logIn } from '../../../test/logIn';
import { type App, openApp } from '../../../test/openApp';
import { told } from '../../../test/told';

const top = (app: App) => app.routes().at(-1);
const text = (cn: string) => ({ cn, en: '' });
/**
 * Zero recruits count as unknown: the page is expected to leave out the heading 选拔人数.
 */
const camp = {
  basic: { id: 'o1', kind: 'camp', name: text('经济营'), organizer: text('申浦'), bookmarked: false },
  registration: { number_of_recruits: text('0'), method: { website: 'https://camp.example/' } },
};
const answer = (record: object | null) => ({ opportunity: { get: record } });

test('a guest reads about a camp and keeps it after logging in', async () => {
  const app = await openApp({
    route: 'opportunity_detail',
    params: { opportunityId: 'o1' },
    account: { is_trial: true },
    answers: { getOpportunityDetail: new Error('No connection') },
  });
  // Setting the reply changes nothing on the page yet. The first load has failed and left no
  // history, and the press on 点击刷新 below fetches this record.
  app.answer('getOpportunityDetail', answer(camp));
  expect(app.stored('BrowsingHistory')).toBeUndefined();
  await app.press('点击刷新');
  expect(app.text()).toMatch(/高校营详情.*点击报名.*普通申请/s);
  expect(app.text()).not.toContain('选拔人数');

  // Just short of the five seconds, so nothing is counted yet. The rest passes while the guest
  // logs in, with the detail page still mounted below.
  await app.wait(4900);
  expect(app.sent('seeOpportunity')).toEqual([]);
  await app.press('收藏');
  // A guest's press on the star leads to the login, and no bookmark is sent.
  expect([top(app)?.routeName, app.sent('addCollect')]).toEqual(['auth_flows', []]);
  // Has to be set before logging in, because the login itself triggers the refresh that reads it.
  app.answer('getOpportunityDetail', answer({ ...camp, basic: { ...camp.basic, bookmarked: true } }));
  await logIn(app);
  // The failed load, the press to refresh and the refresh after logging in.
  expect(app.sent('getOpportunityDetail')).toHaveLength(3);
  // One view in spite of three loads, since the timer belongs to the page and not to the record.
  expect(app.sent('seeOpportunity')).toEqual([{ doc_type: 'opportunity', doc_id: 'o1' }]);
  // The array must match in length too, so loading the record twice leaves a single history entry.
  expect(JSON.parse(app.stored('BrowsingHistory')!)).toMatchObject([
    { type: 2, data: { key: 'o1', sponsor: '申浦', title: '经济营', kind: '高校营' } },
  ]);

  app.answer('removeCollect', { userAction: { delete_bookmark_doc: { status: 'error' } } });
  // A refused removal gives one message and leaves the star marked, which is why 已收藏 can be
  // pressed again below.
  expect(await told(app, '已收藏')).toHaveLength(1);
  app.answer('removeCollect', undefined);
  expect(await told(app, '已收藏')).toEqual([]);
  // The user's id may be anything but empty.
  const mark = { doc_id: 'o1', user_id: expect.stringMatching(/./), doc_type: 'opportunity' };
  expect(app.sent('removeCollect')).toEqual([mark, mark]);

  await app.press('想要报名参加这个高校营？');
  await app.press('直接预约');
  expect(top(app)).toEqual({
    routeName: 'domestic_service_reservation_form',
    params: { from: 'opportunity_camp_o1' },
  });
  await app.back();
  // Coming back counts the page again, now with the label and kind of the loaded record.
  expect(app.hits.at(-1)).toMatchObject({ t: 'pageview', el: 'opportunity_o1', cd9: 'camp' });
  await app.press('分享');
  const [title, words, link, ...rest] = app.calls('shareboard')[0]!;
  expect([title, words, link]).toEqual([
    '[Quorvane]经济营',
    '',
    expect.stringMatching(/\/opportunity-cn\/detail\/o1$/),
  ]);
  // The last argument of the share board is its callback. Calling it with a code plays the
  // reader's choice of target, which is then counted under the opportunity's label.
  (rest.at(-1) as (code: number) => void)(9);
  expect(app.hits.at(-1)).toMatchObject({ ec: 'social', ea: 'share_to_friendcircle', el: 'opportunity_o1' });
  await app.press('普通申请');
  expect(top(app)).toEqual({ routeName: 'webview', params: { uri: 'https://camp.example/' } });
});

// The reply is a promise that doesn't settle, so the page stays loading. The star still sends a
// guest to the login, while for a member both buttons do nothing.
test.each([true, false])('until the opportunity is there, a press can only log a guest in (%s)', async is_trial => {
  const app = await openApp({
    route: 'opportunity_detail',
    params: { opportunityId: 'o1' },
    account: { is_trial },
    answers: { getOpportunityDetail: new Promise(() => {}) },
  });
  await app.press('分享');
  await app.press('收藏');
  expect(top(app)?.routeName).toBe(is_trial ? 'auth_flows' : 'opportunity_detail');
  expect([app.calls('shareboard'), app.sent('addCollect')]).toEqual([[], []]);
});

const person = { name: '王老师', introduction: '教授', email: 'w@x.example', website: 'https://w.example' };

test.each([
  ['competition', { auxiliary: { competition: { participation_type: 'team' } } }, '参赛形式\n团体'],
  ['scholarship', { registration: { requirement: { overview: text('成绩好') } } }, '申请要求\n成绩好'],
  ['lecture', { event: { welfare: text('茶点') } }, '\n茶点'],
  ['lecture', { event: { contact: person } }, '联系人\n王老师\n邮箱：w@x.example\n管家'],
  [
    'phd_open_position',
    { registration: { method: { contact: person } } },
    '招生人信息\n王老师\n教授\n邮箱：w@x.example\n个人网站：\n查看个人网站',
  ],
  [
    'lecture',
    { event: { official_link: 'intent://x' }, registration: { method: { website: 'a@x.example' } } },
    '报名链接\na@x.example\n官网链接\nintent://x\n管家帮我联系资源',
  ],
  [
    'exchange_program',
    {
      auxiliary: {
        exchange_program: {
          exchange_institute: { kind: 'high_school', wikipedia: { localized_name: text('凯斯特湾') } },
        },
      },
    },
    '交换院校\n凯斯特湾\n管家',
  ],
])('a %s with %j', async (kind, record, shown) => {
  const app = await openApp({
    route: 'opportunity_detail',
    params: { opportunityId: 'o1' },
    answers: { getOpportunityDetail: answer({ basic: { id: 'o1', kind }, ...record }) },
  });
  expect(app.text()).toContain(shown);
});

test('an opportunity that is gone leaves no trace', async () => {
  const app = await openApp({ route: 'opportunity_detail', params: { opportunityId: 'gone' } });
  // An exact match: the notice and the adviser bar, with no title, star or share button.
  expect(app.text()).toBe('该内容已被删除\n管家帮我联系资源');
  expect(app.stored('BrowsingHistory')).toBeUndefined();
  // Leaving stops the timer, so even after six more seconds no view is sent.
  await app.back();
  await app.wait(6000);
  expect(app.sent('seeOpportunity')).toEqual([]);
});

test('related pages open from here', async () => {
  // No replies are set, so this runs on the sample data, whose English names the presses rely on.
  const app = await openApp({
    os: 'ios',
    language: 'en',
    route: 'opportunity_detail',
    params: { opportunityId: 'yunzhu-data-intern' },
  });
  await app.press('Computer Science');
  expect(top(app)).toEqual({
    routeName: 'field_of_study',
    params: { fosKey: 'computer_science', defaultTab: 'opportunity' },
  });
  await app.back();
  await app.press('Audit intern, annual report season');
  expect(top(app)).toEqual({ routeName: 'opportunity_detail', params: { opportunityId: 'qingheng-audit-intern' } });
});
