/*
 * Opens the app with an account and prepared answers, taps slides in it and checks which page,
 * message or outside address follows. Each test calls `start` for an app of its own and then uses
 * the `press` it returns, which goes through the real `onPressSlide` and reads the route above the
 * main tab. The tests cover the order of the rows, web addresses for users and guests, and the two
 * campaigns that decide by profile or account.
 */
import { type AppOptions, openApp } from '../../../test/openApp';

/** The open app, and a way to tap slides in it: that gives the page which lies over the main tab then. */
async function start(account: AppOptions['account'] = {}, answers: AppOptions['answers'] = {}) {
  const app = await openApp({ route: 'main_tab', account, answers });
  // `typeof import` types these late requires, so the modules themselves load only after `openApp`
  // has run.
  const { act } = require('@testing-library/react-native/pure') as typeof import('@testing-library/react-native/pure');
  const { AppState } = require('#/app/AppState') as typeof import('#/app/AppState');
  const { NavigationService } = require('#/core/navigation') as typeof import('#/core/navigation');
  const { DynamicConfigCardsSlide } = require('./HomeConfigs') as typeof import('./HomeConfigs');
  const { onPressSlide } = require('./onPressSlide') as typeof import('./onPressSlide');
  const appState = new AppState();
  await app.wait(100);

  async function press(slide: object) {
    // A page from an earlier press would otherwise still be at index 1 and be taken for the result
    // of this one.
    if (app.routes()[1]) await act(() => NavigationService.popToTop());
    await act(() => onPressSlide(new DynamicConfigCardsSlide({ ...slide }), appState));
    await app.wait(100);
    // Undefined when the slide has opened no page in the app.
    return app.routes()[1];
  }
  return { app, act, press };
}

const url = 'https://site.test/plan';
/**
 * With this label a user on the career plan is expected on the volunteers' page; without it, on
 * the application page.
 */
const volunteer2019 = { gaokao: { participation_label: ['2019:gaokaobaokao:volunteer'] } };

test('the first thing that a slide names decides what opens', async () => {
  const { app, press } = await start();
  // Most slides here name more than one thing, to fix the order of the rows: `institute_program`
  // needs an institute and otherwise leaves the slide to its `url`, a `url` wins over an
  // institute, and a thread wins over news. An unknown entry and an empty `url` count as nothing,
  // so that slide gets as far as its programme.
  const cases: [slide: object, routeName: string, params: object][] = [
    [{ entry: 'institute_program', institute_id: 'us.a', url }, 'institute', { slug: 'us.a', defaultTab: 'program' }],
    [{ entry: 'institute_program', url }, 'webview', { uri: url }],
    [{ url, institute_id: 'us.a' }, 'webview', { uri: url }],
    [{ entry: 'ceping_phd' }, 'assessment_overseas_introduction', { kind: 'phd' }],
    [{ entry: 'nope', url: '', program_id: '9' }, 'program', { programId: '9' }],
    [{ thread_id: '1', reply_id: '2' }, 'answer', { threadID: '1', replyID: '2' }],
    [{ thread_id: '1', news_id: '3' }, 'question', { threadID: '1' }],
  ];
  for (const [slide, routeName, params] of cases) expect(await press(slide)).toMatchObject({ routeName, params });
  expect(await press({ image_url: url, title: 'A picture' })).toBeUndefined();
  // The row for `url` takes this slide, but the address is not one for the web, so neither a page
  // nor the phone's browser opens.
  expect(await press({ url: 'javascript:alert(1)' })).toBeUndefined();
  expect(app.calls('openURL')).toEqual([]);
});

test('pages of the site open with the session of a user, and some services outside the app', async () => {
  const user = await start();
  await user.press({ url });
  expect(user.app.text()).toContain('/session/');
  // Only the part before the query decides what runs outside, so this address stays in the app.
  await user.press({ url: `${url}?from=mentorservice` });
  expect(user.app.calls('openURL')).toEqual([]);

  const guest = await start({ is_trial: true });
  await guest.press({ url });
  expect(guest.app.text()).toContain(url);
  const outside = 'https://site.test/mentorservice/a';
  // Nothing lies over the main tab because the phone's browser takes the address, for a guest
  // without a session.
  expect(await guest.press({ url: outside })).toBeUndefined();
  expect(guest.app.calls('openURL')).toEqual([[outside]]);
});

// Columns are the plan, what the profile holds, and the page expected. The first row has the
// volunteer label too, yet the plan for the entrance examination wins. The last expects no page
// but a message.
test.each([
  ['college_entrance_examination', { scenario: volunteer2019 }, 'c2c_gk_student_activity_page'],
  ['career', { scenario: volunteer2019 }, 'c2c_gk_volunteer_activity_page'],
  ['career', {}, 'c2c_gk_volunteer_application_activity_page'],
  ['career', { prohibition: true }, undefined],
])('the volunteer campaign for %s, %j', async (orientation_aim, basic, routeName) => {
  const profile = { basic: { id: 'vp1', user_info: null, ...basic } };
  // The profile takes two seconds, far longer than the 100 ms that `press` waits, so the test can
  // look at the app in between.
  const later = () => new Promise(come => setTimeout(() => come({ volunteer: { get_profile: profile } }), 2000));
  const { app, press } = await start({ orientation_aim }, { 'volunteer.get_profile': later });
  await press({ entry: '2019_gaokaohuodong_banner' });
  expect(app.routes()).toHaveLength(1);
  // Nothing else can be pressed meanwhile.
  await app.back();
  expect(app.calls('exit')).toEqual([]);
  await app.wait(2000);
  expect(app.routes()[1]?.routeName).toBe(routeName);
  expect(app.toasts).toEqual(routeName ? [] : ['账号违规，禁止操作']);
  expect(app.hits).toContainEqual(expect.objectContaining({ el: 'gkactivity' }));
});

test('the freshmen campaign needs an account, a school in China and a major', async () => {
  const slide = { entry: '2019_freshmen_activity' };
  const student = (institute_slug: string, field_of_study_key?: string) =>
    start({
      orientation_degree: 'undergraduate',
      tags: [{ degree: 'undergraduate', institute_slug, field_of_study_key, '*': null }],
    });
  const guest = await start({ is_trial: true });
  expect((await guest.press(slide))?.routeName).toBe('auth_flows');

  // The account has a major, so only the school's country can be what turns it away.
  const abroad = await student('us.abc', 'law');
  expect(await abroad.press(slide)).toBeUndefined();
  expect(abroad.app.toasts).toEqual(['新生助力活动仅针对国内大学']);

  const inChina = await student('cn.abc', 'law');
  expect(await inChina.press(slide)).toEqual({ routeName: 'university_community' });

  // Without a major even a school in China leads to the settings page first.
  const { app, act, press } = await student('cn.abc');
  const settings = await press(slide);
  expect(settings).toMatchObject({ routeName: 'setting_institute_and_fos', params: { submitBtnText: '进入活动' } });
  const { NavigationService } = require('#/core/navigation') as typeof import('#/core/navigation');
  const { key } = NavigationService.getTopRoute()!;
  // Another page now covers the settings page. The callback gets the key of the settings page and
  // must replace that one, leaving the page on top where it is.
  await app.open('settings');
  await act(() => (settings!.params as { callBack(key: string): void }).callBack(key));
  expect(app.screens()).toEqual(['main_tab', 'university_community', 'settings']);
});
