/*
 * Opens the tool box as a screen of its own and follows what a press on a tool leads to: a page of
 * the app, an address outside it, or the steps that an account must complete first. `openBox`
 * decides which tools the service recommends, and a test may add answers or another account.
 */
import { type AppOptions, openApp } from '../../../test/openApp';

/** The tool box with these tools among those that the service recommends. */
const openBox = (tools: string[], { answers, ...options }: AppOptions = {}) =>
  openApp({
    route: 'tool_box',
    storage: { toolbox_guide: 'show', qv_guide: 'show' },
    answers: {
      getToolbox: { dynamic_config: { get_tool_box: tools.map(name => ({ name, content: name })) } },
      ...answers,
    },
    ...options,
  });

// Name of the tool, the user's aim, and the route that opens; without a route the tool opens an
// address outside the app.
test.each([
  ['高考领航员', 'graduate_abroad', undefined],
  ['志愿填报', 'graduate_abroad', 'qv_plus'],
  ['志愿填报', 'college_entrance_examination', 'market_webview'],
  ['交换项目', 'graduate_abroad', 'opportunity_list'],
])('%s for %s opens %s', async (name, orientation_aim, routeName) => {
  const app = await openBox(['c2c_gaokao', 'qv_plus_cn', 'exchange_program'], { account: { orientation_aim } });
  await app.press(name);
  expect(app.routes()[2]?.routeName).toBe(routeName);
  expect(app.calls('openURL')).toEqual(routeName ? [] : [[expect.stringMatching(/^https:.*\/brightreach\/$/)]]);
  // An outside address adds no route, so there is nothing to go back from.
  if (routeName) await app.back();
  // The pressed tool now stands first among those used recently.
  expect(app.text()).toMatch(RegExp(`^工具箱\n最近使用\n${name}`));
});

test('scholarships need an account with a school; a refused school leaves the search open', async () => {
  const noSchool = { uuid: 'tom', orientation_aim: 'graduate_abroad', orientation_degree: 'postgraduate' };
  const app = await openBox(['scholarship'], {
    account: { is_trial: true },
    answers: {
      '/api/account/exist/': { exist: true },
      loginWithEmail: 'success',
      set_user_tag: { profile: { set_user_tag: { status: 'error', error_msg: '学校已锁定' } } },
    },
  });
  await app.press('奖学金');
  expect(app.text()).toContain('登录查看您所在学校的奖学金机会');
  await app.type('test_input_account', 'tom@example.com');
  await app.type('test_input_password', 'secret1');
  await app.press('阅读并同意');
  // Set just before the login, so that the account that comes back is one without a school, which
  // leads to the search.
  app.answer('getMeProfile', { profile: { me: noSchool } });
  await app.press('test_login');
  await app.wait(1000);

  await app.type('完善学校信息，查看你学校的奖学金机会', '江澜');
  await app.wait(1000);
  await app.press('江澜大学');
  expect(app.toasts.at(-1)).toBe('学校已锁定');
  expect(app.routes().at(-1)?.routeName).toBe('institute_search');

  app.answer('set_user_tag', undefined);
  await app.wait(1000);
  await app.press('江澜大学');
  // The first request was the refused one; the slug of the second must reach the list of
  // scholarships.
  const instituteSlug = app.sent('set_user_tag')[1]?.institute_slug;
  // The search is gone from the stack: going back from the scholarships leads straight to the tool
  // box.
  expect(app.routes().slice(-2)).toEqual([
    expect.objectContaining({ routeName: 'tool_box' }),
    { routeName: 'opportunity_list', params: { opportunityKindKey: 'scholarship', instituteSlug } },
  ]);
});
