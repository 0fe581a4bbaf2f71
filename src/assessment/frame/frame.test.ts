/*
 * Runs whole assessment flows in the app: making a report, leaving by the menu, sharing, and
 * choosing a province. The tests press the visible texts and then compare the stack of screens, so
 * they also pin what is closed on the way. `finish` is a mock that gives the route of the report,
 * which lets a test count how often a report is asked for.
 */
import { logIn } from '../../../test/logIn';
import { openApp } from '../../../test/openApp';

const flow = { title: '职业测评', kind: 'career', warning: 'progress_has_been_saved_tip' };
const report = { routeName: 'settings', params: undefined };

/**
 * Opens the generating screen on top of an introduction, so that a test can tell whether only the
 * former is gone at the end.
 */
async function generate(finish: () => Promise<unknown>, account = {}) {
  const app = await openApp({ route: 'assessment_career_introduction', account });
  await app.open('assessment_career_achievement', { flow, parts: ['个人能力分析', '个人职业规划'], finish });
  return app;
}

// Going back from the login and pressing again must not ask for the report twice: `finish` runs
// once, and only after the login. The report then takes the place of the generating screen, with
// the introduction still below it.
test('a guest logs in before the report is made', async () => {
  const finish = jest.fn(async () => report);
  const app = await generate(finish, { is_trial: true });
  await app.wait(5000);
  expect(app.text()).toContain('报告已生成，仅差一步即可查看完整的结果报告');
  await app.press('下一步');
  await app.back();
  await app.wait(1000);
  await app.press('下一步');
  expect(finish).not.toHaveBeenCalled();
  await logIn(app);
  expect(finish).toHaveBeenCalledTimes(1);
  expect(app.screens()).toEqual(['main_tab', 'assessment_career_introduction', 'settings']);
});

// The first profile after the login has no `orientation_aim`, so the questions about it come in
// between; the answers in the loop supply it. In the end the introduction is gone too.
test('a guest whose account has yet to tell its aim gets the report after that', async () => {
  const finish = jest.fn(async () => report);
  const app = await generate(finish, { is_trial: true });
  await app.wait(5000);
  await app.press('下一步');
  const me = { uuid: 'u9', name: 'Tom', is_trial: false };
  app.answer('getMeProfile', { profile: { me } });
  await logIn(app);
  await app.scrollToEnd();
  await app.press('立即体验');
  for (const choice of ['大学生', '大三']) {
    await app.press(choice);
    await app.wait(250);
    app.answer('getMeProfile', { profile: { me: { ...me, orientation_aim: 'graduate_abroad' } } });
  }
  await app.wait(8000);
  expect(finish).toHaveBeenCalledTimes(1);
  expect(app.screens()).toEqual(['main_tab', 'settings']);
});

// The first call fails and the second hangs until `arrive` is called. By then the user has gone
// back, so the late report must not open.
test('a report that fails is asked for again; whoever leaves meanwhile is left alone', async () => {
  let arrive = (_: unknown) => {};
  const finish = jest
    .fn()
    .mockRejectedValueOnce(new Error('offline'))
    .mockReturnValue(new Promise(resolve => (arrive = resolve)));
  const app = await generate(finish);
  await app.wait(5000);
  await app.press('点击刷新');
  expect(finish).toHaveBeenCalledTimes(2);
  expect(app.text()).toContain('正在生成测评报告...');
  await app.back();
  arrive(report);
  await app.wait(1000);
  expect(app.screens()).toEqual(['main_tab', 'assessment_career_introduction']);
});

// `left` counts the screens that remain, "main_tab" included. In the first case the introduction
// is the entry, so it closes with all above it and 2 remain. In the second the list ends the
// search before the introduction below it is reached; no entry is found, only the top screen
// closes, and 3 remain.
test.each([
  ['through its introduction', ['institute_list', 'assessment_gaokaofos_introduction', 'assessment_career_ability'], 2],
  ['from the list', ['assessment_career_introduction', 'assessment_home_list', 'assessment_ability_preview'], 3],
])('the menu closes what was entered %s', async (_, [...open], left) => {
  const app = await openApp({ route: open[0] });
  for (const name of open.slice(1)) await app.open(name, { resultStore: { id: 'assessment-career' } });
  await app.press('更多');
  await app.press('离开');
  await app.press('继续测评');
  expect(app.screens()).toHaveLength(4);
  await app.wait(1000);
  await app.press('更多');
  await app.press('离开');
  await app.press('忍痛离开');
  expect(app.screens()).toEqual(['main_tab', ...open].slice(0, left));
});

test('the menu shares the assessment', async () => {
  const app = await openApp({ route: 'assessment_ability_preview', params: { resultStore: { id: '1' } } });
  await app.press('更多');
  await app.press('分享');
  expect(app.calls('shareboard')[0]).toContain('https://site.test/ceping/career');
});

// Both presses work on one visit: had the excluded province closed the list, the second row could
// not be pressed.
test('a province that is left out keeps the list open', async () => {
  const [choose, refuse] = [jest.fn(), jest.fn()];
  const app = await openApp({
    route: 'assessment_ability_province_select',
    params: {
      name: '省份',
      excludedProvinceKeys: ['hebei'],
      onProvinceSelected: choose,
      whenSelectExcludedProvince: refuse,
    },
  });
  await app.press('河北');
  await app.press('山西');
  expect(refuse.mock.calls).toEqual([[{ province: '河北', key: 'hebei' }]]);
  expect(choose.mock.calls).toEqual([[{ province: '山西', key: 'shan1xi' }]]);
  expect(app.screens()).toEqual(['main_tab']);
});
