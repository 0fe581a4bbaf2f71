/*
 * Drives the personal tab through the whole app: each test opens the app with a given account,
 * goes to the tab, presses what a user would see and checks the text, the route or the toasts. The
 * accounts passed in hold just the fields a test is about.
 */
import { type AppOptions, openApp } from '../../../test/openApp';

/**
 * Starts on the main tab and gets to the personal one by a press, as a user would. The options are
 * spread last, so they can replace the language or the route.
 */
async function openMe(account: AppOptions['account'], options: AppOptions = {}) {
  const app = await openApp({ language: 'en', route: 'main_tab', account, ...options });
  await app.press('Profile');
  return app;
}

test('who the user is, what they study and how much they have gathered', async () => {
  const app = await openMe(
    { created: '2026-01-08T20:00:00Z', orientation_degree: 'undergraduate', orientation_grade: 'senior' },
    { answers: { getUnreadNum: { message: { num_unread: 100 } } } },
  );
  // The anchor at the start also checks the order: name, days, credits, then school and major.
  expect(app.text()).toMatch(/^林知夏\n3 days since we worked together\n250 credits\nMy school and major/);
  expect(app.text()).toContain('Current grade\nCollege student, 4th year');
  // The s flag lets the dot match line breaks, so other rows may stand between the two. Each
  // number is a sum over the counts of its entry.
  expect(app.text()).toMatch(/My Creations\n5\n.*My Marks\n9\n/s);
  // The 100 unread messages set above are the first number that no longer fits the badge, which
  // shows three dots instead; 99 would still be written out.
  expect(app.text()).toContain('\n...\n');

  await app.press('Jianglan University');
  expect(app.routes().at(-1)).toEqual({ routeName: 'institute', params: { slug: 'cn.jianglan' } });
});

const school = { slug: 'cn.mintang_zhongxue', kind: 'high_school', name: 'Chengdu Mintang High School' };

// The second case empties the tags and gives the school on the account itself, so both ways to a
// school must end at the same page.
test.each([
  ['chosen as the school of that degree', {}],
  ['of the account itself', { tags: [], institute: school }],
])('a high school opens its own page, a missing field of study is asked for: one %s', async (_, own) => {
  const app = await openMe({ orientation_degree: 'high_school', major: null, major_info: null, ...own });
  await app.press('Chengdu Mintang High School');
  expect(app.routes().at(-1)).toEqual({ routeName: 'high_school_database', params: { slug: 'cn.mintang_zhongxue' } });
  await app.back();
  await app.press('Major');
  // toMatchObject, because the params also carry the text of the button and a callback that don't
  // matter here.
  expect(app.routes().at(-1)).toMatchObject({ routeName: 'setting_institute_and_fos', params: { from: 'userCenter' } });
});

test('a school and a major that are saved late close only their own form', async () => {
  const app = await openMe({ tags: [], institute: null, major_info: null });
  await app.press('Set your school and major');
  await app.press('Your major is');
  await app.press('Engineering');
  await app.press('软件工程');
  const saved = { profile: { set_user_tag: { status: 'ok' } } };
  // The answer takes 500 ms, which leaves time to open another screen over the form while the save
  // is still under way.
  app.answer('set_user_tag', () => new Promise(resolve => setTimeout(() => resolve(saved), 500)));
  await app.press('Save');
  await app.openLink('x-com-quorvane-adr://client/institute/cn.jianglan');
  expect(app.screens()).toEqual(['main_tab', 'setting_institute_and_fos', 'institute']);
  // Waits past the 500 ms. By then the form must be gone from the middle of the stack, with the
  // institute still on top.
  await app.wait(600);
  expect(app.screens()).toEqual(['main_tab', 'institute']);
});

// A guest's account has a creation time as well, so the line about the days stands under the
// invitation to log in, with the singular word.
test('the first day counts, as one', async () => {
  const app = await openMe({ is_trial: true, created: '2026-01-10T07:00:00Z' });
  expect(app.text()).toMatch(/^Log In\n1 day since/);
});

// Entries that need an account lead to the login; the others open directly, even for a guest.
test.each([
  ['Log In', 'auth_flows'],
  ['Set your school and major', 'auth_flows'],
  ['Messages', 'auth_flows'],
  ['My Assessments', 'auth_flows'],
  ['My Followers', 'auth_flows'],
  ['Current grade', 'position'],
  ['test_qvplus_home', 'guanjia_info'],
  ['My checklist', 'checklist'],
  ['Settings', 'settings'],
])('a guest presses "%s": %s', async (what, routeName) => {
  const app = await openMe({ is_trial: true });
  await app.press(what);
  expect(app.routes().at(-1)).toMatchObject({ routeName });
});

// The second aim has no assessments assigned to it, so only the default tab is passed.
test.each([
  ['undergraduate_abroad', { cepingListType: ['liuxue'], excludeCeping: ['liuxue_phd', 'liuxue_master'] }],
  ['domestic_graduate', {}],
])('the assessments for %s', async (orientation_aim, filter) => {
  const app = await openMe({ orientation_aim });
  await app.press('My Assessments');
  expect(app.routes().at(-1)).toEqual({ routeName: 'assessment_home_list', params: { defaultTab: 1, ...filter } });
});

test('developers have tools of their own', async () => {
  const app = await openMe({ permission_tags: ['dev'] }, { storage: { ana_cid: '' } });
  await app.press('复制cid');
  await app.press('复制uuid');
  app.answer('stream', { stream: { clear_recent_history: true } });
  await app.press('清除历史');
  // The toasts are compared in the order of the presses: a copy that fails, one that succeeds,
  // then the clearing.
  expect(app.toasts).toEqual(['复制失败!', '复制成功!', '清除成功!']);
});
