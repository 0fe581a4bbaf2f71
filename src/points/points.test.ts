/*
 * Runs the points store as a whole through openApp: the tests press, type and go back like a user,
 * and replace the answers to named requests. They then check the visible text, the routes, the
 * requests sent and what is stored. Much of it concerns exchanges and missions whose answers come
 * late, fail or get lost, where nothing may be paid for twice and no wrong reason may be given.
 */
import { type App, openApp } from '../../test/openApp';

/**
 * Names the screen on top at the moment of the call.
 */
const at = (app: App) => app.screens().at(-1);
/**
 * Delays an answer by two seconds, long enough for a test to leave the page while the request is
 * still under way.
 */
const later = (answer: unknown) => () => new Promise<unknown>(resolve => setTimeout(() => resolve(answer), 2000));

/**
 * Address and description stay blank, as the form accepts them so and still sends them.
 */
const receiver = { name: '林知夏', phone: '13800000000', weixin: 'lin', address: '', description: '' };

async function fillIn(app: App) {
  await app.type('真实姓名', receiver.name);
  await app.type('手机号', receiver.phone);
  await app.type('微信', receiver.weixin);
}

test('a gift is exchanged once, and its order takes the place of the form', async () => {
  const app = await openApp({ route: 'qvstore_goods_details', params: { id: 'gift-postcards' } });
  await app.press('立即兑换');
  // More than one request shows that the press loaded the gift again and didn't rely on the copy
  // on the page.
  expect(app.sent('get_commodity').length).toBeGreaterThan(1);
  expect(app.routes().at(-1)).toMatchObject({
    routeName: 'qvstore_exchange',
    params: { goodsId: 'gift-postcards', points: 60 },
  });

  // The form is still empty here, so all three required fields have to complain, in this order.
  await app.press('确认兑换');
  expect(app.text()).toMatch(/请填写真实姓名[\s\S]*请填写手机号[\s\S]*请填写微信/);
  await fillIn(app);
  // This number has eleven digits like the good one, so the length alone can't be what gets it
  // refused.
  await app.type('手机号', '12345678901');
  await app.wait(1000);
  await app.press('确认兑换');
  expect(app.text()).toContain('手机号码有误，请重填');
  expect(app.sent('pointsRedemption')).toEqual([]);

  await app.type('手机号', receiver.phone);
  // The answer needs 2000 ms and back is pressed after 500, so the user tries to leave midway. The
  // later wait passes the end of the request, and the button to the order must still be there.
  app.answer('pointsRedemption', later({ excitation: { points_redemption: { status: 'ok', result: 'o9' } } }));
  await app.wait(1000);
  await app.press('确认兑换');
  await app.wait(500);
  await app.back();
  await app.wait(2000);
  expect(app.sent('pointsRedemption')).toEqual([{ id: 'gift-postcards', receiving_information: receiver }]);
  expect(JSON.parse(app.stored('qvstore_exchange_info')!)).toEqual(receiver);
  await app.press('查看订单');
  expect(app.routes().at(-1)).toMatchObject({ routeName: 'qvstore_order_details', params: { orderId: 'o9' } });
  // Back from the order leads to the gift, which shows that the form is no longer in the stack.
  await app.back();
  expect(at(app)).toBe('qvstore_goods_details');
});

// In the first case 59 points face a price of 60. In the second the stock drops to 0 after the
// page has opened, so only the fresh load can notice.
test.each([
  ['a balance below the price', { excitation: { get_user_info: { points: 59 } } }, undefined, '你的酱油不足，兑换失败'],
  ['the last piece gone meanwhile', undefined, 0, '礼品已抢光'],
])('%s ends the exchange with the reason', async (_, points, stock, words) => {
  const answers = points && { get_user_info: points };
  const app = await openApp({ route: 'qvstore_goods_details', params: { id: 'gift-postcards' }, answers });
  // Compared with undefined because 0 is a real stock here, which a plain truth test would skip.
  if (stock !== undefined) {
    const gift = { id: 'gift-postcards', name: '明信片', points: 60, remaining_quantity: stock, status: 'on_shelves' };
    app.answer('get_commodity', { excitation: { get_commodity: gift } });
  }
  await app.press('立即兑换');
  expect(app.text()).toContain(words);
  expect(at(app)).toBe('qvstore_goods_details');
});

test('a balance that has never come can be asked for again', async () => {
  const app = await openApp({ route: 'qvstore_home', answers: { get_user_info: new Error('No connection') } });
  const answer = phone.hold('get_user_info');
  await app.press('点击刷新');
  // While the answer is held back, neither a balance line without a number nor the refresh link
  // may show. The m flag lets ^ match at the start of every line.
  expect(app.text()).not.toMatch(/^酱油 |点击刷新/m);
  app.answer('get_user_info', { excitation: { get_user_info: { points: 59 } } });
  await answer();
  await app.wait(100);
  expect(app.text()).toMatch(/^59酱油 /m);
  expect(at(app)).toBe('qvstore_home');
});

test('a lost connection says nothing of points or stock, and what was entered stays', async () => {
  const params = { goodsId: 'gift-postcards', goodsName: '明信片', points: 60 };
  const app = await openApp({ route: 'qvstore_exchange', params });
  await fillIn(app);
  app.answer('get_user_info', new Error('No connection'));
  await app.press('确认兑换');
  await app.wait(1000);
  // One toast reports the failure, and an unknown balance must not be taken for one that is too
  // low.
  expect([app.toasts.length, app.text().includes('酱油不足')]).toEqual([1, false]);
  // Takes the failure back, so that the next press gets as far as the redemption, which then
  // answers with an error of its own.
  app.answer('get_user_info', undefined);
  app.answer('pointsRedemption', { excitation: { points_redemption: { status: 'error', error_msg: '请稍后' } } });
  await app.wait(1000);
  await app.press('确认兑换');
  expect(app.toasts.at(-1)).toBe('请稍后');
  // After a refused redemption the form stays open and the receiver isn't stored.
  expect([at(app), app.stored('qvstore_exchange_info')]).toEqual(['qvstore_exchange', undefined]);
});

test.each([
  ['at once', '兑换申请提交成功'],
  ['only after the look', '网络连接错误，请稍后再试。'],
])('an exchange whose answer gets lost is paid for once: %s', async (arrives, words) => {
  const params = { goodsId: 'gift-postcards', goodsName: '明信片', points: 60 };
  const app = await openApp({ route: 'qvstore_exchange', params });
  // An earlier order for the same gift is there from the start, so finding some order for it
  // proves nothing; the new one has to be told apart.
  const orders = [{ id: 'old', commodity_id: 'gift-postcards' }];
  const order = () => orders.push({ id: 'new', commodity_id: 'gift-postcards' });
  // A function, so that each search sees the orders as they are at that moment.
  app.answer('searchOrders', () => ({ excitation: { search_orders: { items: [...orders] } } }));
  app.answer('pointsRedemption', () => {
    if (arrives === 'at once') order();
    return new Error('No connection');
  });
  await fillIn(app);
  await app.press('确认兑换');
  await app.wait(1000);
  expect(app.text()).toContain(words);
  // Still one order means that the new one hasn't arrived. It does now, and the second press has
  // to find it without sending another redemption.
  if (orders.length === 1) {
    order();
    await app.press('确认兑换');
    await app.wait(1000);
  }
  await app.press('查看订单');
  expect(app.routes().at(-1)).toEqual({ routeName: 'qvstore_order_details', params: { orderId: 'new' } });
  expect(app.sent('pointsRedemption')).toHaveLength(1);
});

test('the details of the last receiver go with the account', async () => {
  // Stored before the app opens, as though an earlier exchange had left it.
  const storage = { qvstore_exchange_info: JSON.stringify(receiver) };
  const app = await openApp({ route: 'settings', storage });
  expect(app.stored('qvstore_exchange_info')).toBeDefined();
  await app.press('退出登录');
  await app.wait(1000);
  expect(app.stored('qvstore_exchange_info')).toBeUndefined();
});

test('the shared invitation carries the account whole', async () => {
  const account = { account_user: { name: 'A&B', permission_tags: '' }, email: 'a+b@site.test' };
  const app = await openApp({ route: 'qvstore_invite_friends', account });
  await app.press('微信好友');
  const link = new URL(String(app.calls('share')[0]![2]));
  // Parsing would split a bare & and read a bare + as a space, so equal values show that both were
  // encoded. The exact match also rules out a project key.
  expect(Object.fromEntries(link.searchParams)).toEqual({ username: 'A&B', email: 'a+b@site.test' });
});

test('who is at an institute sees the others of the community there; without one nobody is asked for', async () => {
  // The admin role comes second among the tags, and the page must still show it.
  const account = { account_user: { name: '林知夏', permission_tags: 'tvj:user,tvj:admin' } };
  const app = await openApp({ route: 'qvstore_tvj_community', account });
  expect(app.text()).toContain('管理员');
  expect(app.sent('search_tvj_info')).toEqual([{ institute_slug: expect.any(String), size: 5, offset: 0 }]);

  // With items null and a count of 0 the page has to say 0 members, not fail.
  app.answer('search_tvj_info', { excitation: { search_tvj_info: { items: null, page_info: { count: 0 } } } });
  await app.open('qvstore_tvj_community');
  expect(app.text()).toContain('0个同校成员');

  // Without an institute there is nothing to search by, so no request may go out.
  const nowhere = { excitation: { get_user_info: { points: 5, institute: null } } };
  const other = await openApp({ route: 'qvstore_tvj_community', account, answers: { get_user_info: nowhere } });
  expect(other.sent('search_tvj_info')).toEqual([]);
  expect(other.text()).not.toContain('同校成员');
});

test('a mission is taken once, and shows among the own ones', async () => {
  const app = await openApp({ route: 'qvstore_tvj_mission_details', params: { id: 'mission-talk' } });
  await app.press('我要领取');
  app.answer('receive_mission', { excitation: { receive_mission: { status: 'error', error_msg: '名额已满' } } });
  await app.press('确认领取');
  expect([app.toasts.at(-1), at(app)]).toEqual(['名额已满', 'qvstore_tvj_mission_details']);
  app.answer('receive_mission', later(undefined));
  await app.wait(1000);
  await app.press('确认领取');
  await app.open('settings');
  await app.wait(2000);
  // The user has moved on to the settings while the answer was pending. The mission list takes the
  // place of the details beneath, and the settings stay on top.
  expect([app.toasts.at(-1), app.screens()]).toEqual(['领取成功', ['main_tab', 'qvstore_tvj_mission', 'settings']]);
  await app.back();
  expect(app.text()).toContain('在班会上介绍一次专业选择');
});

test('the mall opens for the user who is logged in, and for guests as it is', async () => {
  const guest = await openApp({ route: 'market_webview', params: { title: '商城' }, account: { is_trial: true } });
  // A guest has no session to carry over, so no sign-in address is built.
  expect(guest.calls('buildSessionUrl')).toEqual([]);
  const app = await openApp({ route: 'market_webview', params: { title: '商城', canGoBack: true } });
  const [signIn] = app.calls('buildSessionUrl')[0]!;
  // The sign-in address names the mall as the next stop.
  expect(new URL(String(signIn)).searchParams.get('next')).toBe('https://mall.test/');
});
