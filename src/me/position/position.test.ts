/*
 * Drives the wizard through a simulated app: the tests press texts, let time pass and check what
 * was sent, stored and shown. `app.answer` swaps the reply to a request to make a single step
 * fail, and undefined lets it succeed again. The waits are exact to the millisecond because they
 * pin down the delay of 250 after a choice and the farewell of 2500.
 */
import { pastLaunch } from '../../../simulator/phone';
import { openApp } from '../../../test/openApp';

const pupil = { UserState: '{"stage":"high_school","grade":"junior","scene":"undergraduate_abroad"}' };

test('a first run tells what the app offers, asks two questions and opens the app', async () => {
  const app = await openApp({ storage: pastLaunch });
  await app.press('4 跳过');
  expect(app.text()).toContain('链接全球院校');
  await app.scrollToEnd();
  expect(app.text()).not.toContain('链接全球院校');
  await app.press('立即体验');
  await app.press('大学生');
  await app.wait(250);

  // Makes the first save fail, to show that a refused status leaves no trace on the phone and the
  // question stays open.
  app.answer('profile.set_user_orientation', { profile: { set_user_orientation: { status: 'error' } } });
  await app.press('大三');
  // One millisecond short of the delay, so the next tap still replaces this one and only
  // "sophomore" is sent.
  await app.wait(249);
  await app.press('大二');
  await app.wait(250);
  const status = { degree: 'undergraduate', grade: 'sophomore', aim: 'graduate_abroad' };
  expect(app.sent('profile.set_user_orientation')).toEqual([status]);
  expect(app.text()).toContain('网络连接错误');
  expect(app.text()).toContain('大四');
  expect([app.stored('UserState'), app.stored('position_time')]).toEqual([undefined, undefined]);

  app.answer('profile.set_user_orientation', undefined);
  // Now the save succeeds and the reload after it fails: the status is stored, but the wizard must
  // not end.
  app.answer('getMeProfile', new Error('offline'));
  await app.press('大二');
  // Longer than 250 and 2500 together, so a farewell started by mistake would have ended in a
  // restart by now.
  await app.wait(3000);
  expect(JSON.parse(app.stored('UserState')!)).toEqual({
    stage: 'undergraduate',
    grade: 'sophomore',
    scene: 'graduate_abroad',
  });
  expect(app.stored('position_time')).toBe('first');
  expect(app.stored('LAST_CHANGE_POSITION_TIME')).toBe('2026-01-10');
  expect(app.text()).toContain('大四');

  app.answer('getMeProfile', undefined);
  await app.press('大二');
  await app.wait(250);
  // Two requests, the refused one and the accepted one. The third tap on the same option only
  // reloads the account.
  expect(app.sent('profile.set_user_orientation')).toHaveLength(2);
  expect(app.text()).toContain('开启你的Quorvane');
  // What the hub shows is already on its way.
  expect(app.sent('getHomeDynamicConfigs')).toEqual([{ scenario: 'graduate_abroad' }]);
  // Going back has no effect during the farewell: 2499 ms later the question is still on top, and
  // one more millisecond brings the hub.
  await app.back();
  await app.wait(2499);
  expect(app.routes().at(-1)).toMatchObject({ routeName: 'position', params: { status: 'grade' } });
  await app.wait(1);
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
  // The hub uses the request made during the farewell and sends no second one.
  expect(app.sent('getHomeDynamicConfigs')).toHaveLength(1);
});

test('an account without an aim is asked, also when it comes from the open app', async () => {
  // The phone holds an aim but the account has none, so the restart from the closing screen leads
  // to the introduction and the questions.
  const app = await openApp({ route: 'position_complete', account: { orientation_aim: null }, storage: pupil });
  await app.press('开启精彩');
  await app.scrollToEnd();
  await app.press('立即体验');
  expect(app.text()).toContain('我目前是');
});

test('the status page opens the wizard, which sends only what has changed', async () => {
  const app = await openApp({
    route: 'position_list',
    account: {
      orientation_degree: 'high_school',
      orientation_grade: 'freshman',
      orientation_aim: 'domestic_graduate',
      created: '2026-01-08T20:00:00Z',
    },
  });
  expect(app.text()).toMatch(/出国留学\n和Quorvane一起努力了 \n3 天\n我的身份\n高中生[\s\S]*我的年级\n高一/);
  await app.press('我的年级');
  await app.press('高二');
  await app.wait(250);
  // Only the grade was answered, yet the aim goes along, because it is derived from the stage,
  // here "high_school".
  expect(app.sent('profile.set_user_orientation')).toEqual([{ grade: 'sophomore', aim: 'undergraduate_abroad' }]);
  expect(JSON.parse(app.stored('UserState')!)).toMatchObject({ stage: 'high_school', grade: 'sophomore' });
  expect(app.stored('position_time')).toBe('not-first');
  // The event, unlike the request, keeps the account's own aim on both sides, since no aim was
  // answered.
  expect(app.hits.map(hit => hit.el)).toEqual(
    expect.arrayContaining([
      'my_status',
      'my_status_change_grade_highschool',
      '@high_school@freshman@domestic_graduate@TO@high_school@sophomore@domestic_graduate',
    ]),
  );
  // A later page view carries the new aim and grade, so the change reached the running app as well
  // as the storage.
  await app.open('about');
  expect(app.hits.at(-1)).toMatchObject({ el: 'my_about_qv', cd4: 'undergraduate_abroad', cd7: 'sophomore' });
});

test('a link that comes during the farewell opens over the new hub', async () => {
  const app = await openApp({
    route: 'position',
    params: { kind: 'reset' },
    account: { is_trial: true },
    storage: pupil,
  });
  // The last press ends the wizard, so the link below arrives while the farewell is running.
  for (const press of ['我成为大学生了', '大一', '求职/创业']) {
    await app.press(press);
    await app.wait(250);
  }
  await app.openLink('x-com-quorvane-adr://client/question/1');
  expect(app.routes().at(-1)).toMatchObject({ routeName: 'question' });
  await app.wait(3000);
  // The restart remembers the screen on top and shows it again over the new hub, with its params.
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }, { routeName: 'question', params: { threadID: '1' } }]);
});

test('a guest sees no status of an account, and logs in to change it', async () => {
  const app = await openApp({ route: 'position_list', account: { is_trial: true }, storage: pupil });
  expect(app.text()).toMatch(/海外留学\n登录账号\n记录你为梦想努力的时间\n我的身份/);
  // The storage does hold "high_school" and "junior", but these must not appear for a guest.
  expect(app.text()).not.toMatch(/高中生|高三/);
  await app.press('我的身份');
  expect(app.routes().at(-1)).toMatchObject({ routeName: 'auth_flows' });
});

test.each<[status: string, presses: string[], sent: object]>([
  ['high_school sophomore', ['我上高三了', '国内升学'], { grade: 'junior', aim: 'undergraduate_abroad' }],
  [
    'high_school junior',
    ['我成为大学生了', '大一', '求职/创业'],
    { degree: 'undergraduate', grade: 'freshman', aim: 'graduate_abroad' },
  ],
  ['undergraduate junior', ['我上大四了', '出国留学'], { grade: 'senior', aim: 'graduate_abroad' }],
  ['postgraduate junior', ['我的目标有了变化', '求职/创业'], { aim: 'graduate_abroad' }],
])('%s: the wizard asks for news: %j', async (status, presses, sent) => {
  // Splits "high_school sophomore" into stage and grade. The account's aim is "career" in each
  // case, so the aims expected above can't simply have been copied from it.
  const [orientation_degree, orientation_grade] = status.split(' ');
  const account = { orientation_degree, orientation_grade, orientation_aim: 'career' };
  const app = await openApp({ route: 'position', params: { kind: 'reset' }, account });
  for (const press of presses) {
    await app.press(press);
    await app.wait(250);
  }
  // One request for the whole wizard: the presses before the last only collect answers.
  expect(app.sent('profile.set_user_orientation')).toEqual([sent]);
});
