/*
 * Drives the whole app through the campaign pages and checks where the user ends up. The tests
 * replace single answers of the service, press what the user would press, and then look at the
 * stack of screens, the texts or the recorded hits. An answer can be changed in the middle of a
 * test, and it counts for requests made after that, so the order of `answer`, `press` and `wait`
 * matters. The waits give answers and transitions time to arrive.
 */
import { type App, openApp } from '../../../test/openApp';

/**
 * Keeps the names of page views that contain 'intro', in the order they were recorded. Returning
 * an empty array drops a hit, while a name returned as it is stays.
 */
const views = (app: App) => app.hits.flatMap(({ t, el }) => (t === 'pageview' && el?.includes('intro') ? el : []));

const examinee = { uuid: 'zhou-yuan' };
const recruiting = 'c2c_gk_volunteer_application_activity_page';
const [of2018, of2019] = ['2018:gaokaobaokao:volunteer', '2019:gaokaobaokao:volunteer'];

/** What the service knows of the user and of the campaign. */
const programme = (labels: string[], { is_completed = true, stop = false } = {}) => ({
  volunteer: {
    config: { participation_label_list: [{ stop, scenario: 'gaokao' }] },
    get_profile: { basic: { id: 'vp', is_completed, scenario: { gaokao: { participation_label: labels } } } },
  },
});

// Each case changes one thing about the user or the campaign. Holding both labels shows that 2019
// wins over 2018. With `stop` set the app navigates to `c2c_gaokao`, and the stack then shows
// `c2c_gaokao_volunteer`. The error stands for a load that fails, which must not keep anybody from
// joining.
test.each([
  ['a volunteer of this campaign', programme([of2018, of2019]), 'c2c_gk_volunteer_activity_page'],
  ['the same when it is over', programme([of2019], { stop: true }), 'c2c_gaokao_volunteer'],
  ['a volunteer of the year before', programme([of2018]), 'c2c_gk_volunteer_thank_join'],
  ['one without the basics', programme([of2018], { is_completed: false }), 'c2c_gk_volunteer_basic_info'],
  ['somebody new', programme([]), 'c2c_gk_volunteer_basic_info'],
  ['somebody of whom nothing comes', new Error('offline'), 'c2c_gk_volunteer_basic_info'],
])('who wants to join goes on where they belong: %s', async (_, answer, destination) => {
  const app = await openApp({ route: recruiting, answers: { volunteer: answer } });
  await app.press('申请成为志愿者', 0);
  // A second press right after the first must not put the destination on the stack twice. It may
  // no longer find the button, and that is no failure here.
  await app.press('申请成为志愿者', 0).catch(() => {});
  await app.wait(500);
  expect(app.screens()).toEqual(['main_tab', recruiting, destination]);
});

const me = (values: object) => ({ profile: { me: { uuid: 'tom', ...values } } });

/**
 * Goes from the first join button through the login. The short wait at the end lets the login
 * finish but not a slow answer about the volunteer, which the next test relies on.
 */
async function join(app: App) {
  await app.press('申请成为志愿者', 0);
  await app.type('test_input_account', 'tom@example.com');
  await app.type('test_input_password', 'secret1');
  await app.press('read and agree');
  await app.press('test_login');
  await app.wait(100);
}

const guest = {
  language: 'en',
  route: recruiting,
  account: { is_trial: true },
  answers: { '/api/account/exist/': { exist: true }, loginWithEmail: 'success' },
} as const;

test('a guest who logs in to join goes on by the labels of the account, also when they come late', async () => {
  const app = await openApp(guest);
  app.answer('getMeProfile', me({ orientation_aim: 'graduate_abroad' }));
  // The answer takes 2000 ms and `join` waits only 100, so the page still has to be on top at
  // first. Going on too early, without the labels, would end at the basics instead.
  app.answer('volunteer', () => new Promise(resolve => setTimeout(() => resolve(programme([of2019])), 2000)));
  await join(app);
  expect(app.screens().at(-1)).toBe(recruiting);
  await app.wait(2000);
  expect(app.screens()).toEqual(['main_tab', recruiting, 'c2c_gk_volunteer_activity_page']);
});

test('a guest who has yet to tell an aim joins after the wizard', async () => {
  const app = await openApp(guest);
  // A profile without `orientation_aim` is what brings up the wizard after the login.
  app.answer('getMeProfile', me({}));
  app.answer('volunteer', { volunteer: { config: null, get_profile: null } });
  await join(app);
  await app.scrollToEnd();
  await app.press('Begin now');
  for (const choice of ['College student', '3rd year']) {
    await app.press(choice);
    await app.wait(250);
    // From the first choice on, the profile comes back with an aim, so the app finds it when the
    // wizard ends.
    app.answer('getMeProfile', me({ orientation_aim: 'graduate_abroad' }));
  }
  await app.wait(3000);
  expect(app.screens()).toEqual(['main_tab', recruiting, 'c2c_gk_volunteer_basic_info']);
  // Going back must leave the user on the page: if the page joined again by itself, the wait would
  // give it time to show.
  await app.back();
  await app.wait(1000);
  expect(app.screens()).toEqual(['main_tab', recruiting]);
});

test('the page for examinees learns that a campaign is on', async () => {
  // The failed answer leaves the campaign unknown, so the page starts with its version for the
  // time in between.
  const app = await openApp({ route: 'c2c_gk_examinee_activity_page', answers: { volunteer: new Error('offline') } });
  expect(app.text()).toContain('学长学姐分享高考经验');
  app.answer('volunteer', programme([]));
  await app.press('申请咨询');
  expect(app.routes().at(-1)).toEqual({ routeName: 'c2c_gk_library', params: { kind: 'volunteer' } });
  await app.back();
  await app.wait(500);
  expect(app.text()).toContain('去年的我们');
  await app.press('阿哲');
  expect(app.text()).toContain('五个专业');
  // Index 1 is the button under the figures, which exists only while the campaign is on.
  await app.press('申请咨询', 1);
  await app.back();
  // The first return is still counted under the closed name, although the page changes soon after.
  // Only the second return is counted as open.
  expect(views(app)).toEqual(['examinee_intro', 'examinee_intro', 'gkactivity_examinee_intro']);

  app.answer('volunteer', undefined);
  await app.press('更多');
  // The menu puts the library in place of the campaign page, which is why the stack has two
  // screens and not three.
  await app.press('经验库');
  expect(app.screens()).toEqual(['main_tab', 'c2c_gk_library']);
  await app.press('江澜大学，软件工程，2023');
  await app.back();
  await app.press('关闭');
  expect(app.screens()).toEqual(['main_tab']);
});

// Starts without any data, so the button for completing the profile must be missing. An incomplete
// profile then brings it up after a refresh, and the groups appear on coming back from the form.
test('the groups of the high school show as soon as it is known', async () => {
  const app = await openApp({
    route: 'c2c_gk_student_activity_page',
    account: examinee,
    answers: { volunteer: new Error('offline') },
  });
  expect(app.text()).not.toContain('完善信息');
  app.answer('volunteer', programme([], { is_completed: false }));
  await app.press('点击刷新');
  await app.wait(500);
  await app.press('完善信息');
  expect(app.screens().at(-1)).toBe('c2c_gk_student_back');
  app.answer('volunteer', undefined);
  await app.back();
  await app.wait(500);
  expect(app.text()).toContain('120000101 120000102');
});

const institutes = (countryKey: string) => ({ routeName: 'institute_list', params: { countryKey } });

// The first four rows show that the same tool can lead elsewhere for another account: a trial user
// gets the page for examinees, and the account 'new' gets the search for a high school.
test.each([
  ['高考领航员', examinee, { routeName: 'c2c_gaokao_student', params: { setBack: true } }],
  ['高考领航员', { ...examinee, is_trial: true }, { routeName: 'c2c_gk_examinee_activity_page' }],
  ['高中点评', examinee, { routeName: 'high_school_database', params: { defaultTab: 'dianping' } }],
  ['高中点评', { uuid: 'new' }, { routeName: 'high_school_search_view' }],
  ['专业', examinee, { routeName: 'fos_category_list', params: { isFromC2C: true } }],
  ['本科排名', examinee, institutes('cn_ugrd')],
  ['专科排名', examinee, institutes('cn_jr')],
  ['志愿填报', examinee, { routeName: 'assessment_home_list', params: { cepingListType: ['gaokao'] } }],
  ['录取分数线', examinee, { routeName: 'scoreline_index' }],
])('%s opens from the tools', async (name, account, destination) => {
  // The tools depend on the stage of the user, so it is put into storage before the app starts.
  const UserState = '{"stage":"high_school","grade":"senior","scene":"college_entrance_examination"}';
  const app = await openApp({ route: 'c2c_gk_student_activity_page', account, storage: { UserState } });
  await app.press(name);
  await app.wait(500);
  // `toMatchObject` lets the route carry further params than the ones named.
  expect(app.routes().at(-1)).toMatchObject(destination);
  expect(app.hits).toContainEqual(expect.objectContaining({ ea: 'enter', el: `toolbox_${name}` }));
});

test('a volunteer finds the own rank, and the rule by which points are given', async () => {
  const app = await openApp({ route: 'c2c_gk_volunteer_activity_page' });
  expect(app.text()).toContain('志愿者积分60.0分\n第7名');
  await app.press('第7名');
  // The 1 in front of the first name is optional, as the place may be shown by something other
  // than text.
  expect(app.text()).toMatch(/积分规则\n7\n林知夏\n60.0分\n(1\n)?顾北川\n386.0分/);
  // The rule fails first, so that the page has to keep its title and offer a refresh that then
  // succeeds.
  app.answer('accumulatedPointsRule2019', new Error('offline'));
  await app.press('积分规则');
  expect(app.text()).toContain('志愿者积分规则');
  app.answer('accumulatedPointsRule2019', {
    volunteer: { config: { text_msg: { accumulated_points_rule_2019: '答疑：10分\n好评：5分' } } },
  });
  await app.press('点击刷新');
  await app.wait(500);
  expect(app.text()).toContain('积分规则：\n答疑：10分\n好评：5分');
});
