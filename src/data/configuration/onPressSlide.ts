/*
 * Decides what a tapped slide opens by going down a table of rows, each a test and an action. The
 * first test that finds a string hands it to its action, which either returns a destination for
 * `onPressSlide` to navigate to or returns nothing because it navigates, shows a message or opens
 * a browser itself. Rows for particular entries come before those for addresses and ids, so the
 * order of the table is part of its meaning. The two campaigns and web addresses have functions of
 * their own, since they depend on the account.
 */
import { Linking } from 'react-native';
import type { AppState } from '#/app/AppState';
import type { Destination } from '#/app/routes';
import { Analytics } from '#/core/Analytics';
import { webAddress } from '#/core/links';
import { NavigationService } from '#/core/navigation';
import { NativeGateway } from '#/core/shell';
import { sessionUrl } from '#/core/siteLinks';
import { isHighSchoolScene } from '#/core/UserState';
import { tellFailure } from '#/core/useAction';
import { whileWaiting } from '#/core/waiting';
import { withAccount } from '#/core/withAccount';
import { isChineseInstitute } from '#/data/content/institute/Institute';
import { I18n } from '#/i18n/I18n';
import type { DynamicConfigCardsSlide as Slide } from './HomeConfigs';

/**
 * A test returns the text that its action needs, such as an id, and something falsy when the row
 * doesn't apply. An empty string therefore counts as not found.
 */
type Row = [
  test: (slide: Slide) => string | false | undefined,
  /** Gets what the test has found. */
  open: (found: string, appState: AppState, slide: Slide) => Destination | void,
];

/**
 * Gives back the entry itself, so that a match is a truthy string as `Row` requires.
 */
const named = (entry: string) => (slide: Slide) => slide.entry === entry && entry;

/** The first row whose test finds something decides what opens; some rows see to it themselves. */
const rows: Row[] = [
  [named('offerbang'), () => ({ routeName: 'offer_list' })],
  [named('ceping_fos'), () => ({ routeName: 'assessment_gaokaofos_introduction' })],
  [named('ceping_gaokao'), () => ({ routeName: 'assessment_fenshu_index' })],
  [
    slide => /^ceping_(undergraduate|master|phd)$/.exec(slide.entry)?.[1],
    kind => ({ routeName: 'assessment_overseas_introduction', params: { kind } }),
  ],
  [named('ceping_gaokao_career'), () => ({ routeName: 'assessment_gaokaocareer_introduction' })],
  [named('ceping_career'), () => ({ routeName: 'assessment_career_introduction' })],
  [
    slide => slide.entry === 'institute_program' && slide.institute_id,
    slug => ({ routeName: 'institute', params: { slug, defaultTab: 'program' } }),
  ],
  [named('2019_gaokaohuodong_banner'), (_, appState) => void whileWaiting(openVolunteerCampaign(appState))],
  [named('jili'), () => ({ routeName: 'qvstore_home' })],
  [
    named('2019_highschool_activity'),
    () => {
      Analytics.sendGAIEvent('operation', 'highschool_banner', 'highschool_activity_intro');
      return { routeName: 'gaokao_activity_page' };
    },
  ],
  [named('2019_freshmen_activity'), openFreshmenCampaign],
  [slide => slide.url, openWeb],
  [slide => slide.institute_id, slug => ({ routeName: 'institute', params: { slug } })],
  [
    slide => slide.thread_id,
    (threadID, _, { reply_id: replyID }) =>
      replyID
        ? { routeName: 'answer', params: { threadID, replyID } }
        : { routeName: 'question', params: { threadID } },
  ],
  [slide => slide.program_id, programId => ({ routeName: 'program', params: { programId } })],
  [slide => slide.tutorial_id, tutorialId => ({ routeName: 'tutorial', params: { tutorialId } })],
  [slide => slide.tag_key, tagKey => ({ routeName: 'tag', params: { tagKey } })],
  [slide => slide.fos_key, fosKey => ({ routeName: 'field_of_study', params: { fosKey } })],
  [slide => slide.case_id, caseId => ({ routeName: 'case_study', params: { caseId } })],
  [slide => slide.opportunity_topic_slug, slug => ({ routeName: 'opportunity_topic', params: { slug } })],
  [slide => slide.news_id, id => ({ routeName: 'news_details', params: { id } })],
];

/** Opens what a banner, a hot spot or an advertisement stands for. */
export function onPressSlide(slide: Slide, appState: AppState) {
  // For `{ entry: 'nope', url: '', program_id: '9' }` the named rows don't match, the empty `url`
  // is passed over, and the row for `program_id` opens programme 9.
  for (const [test, open] of rows) {
    const found = test(slide);
    if (!found) continue;
    const destination = open(found, appState, slide);
    if (destination) NavigationService.navigate(destination);
    // The search ends here even if the action gave no destination. Going on would let a slide with
    // an unusable `url` and an institute open the institute.
    return;
  }
}

/**
 * The page depends on the profile, so nothing is opened until it has come. The caller wraps the
 * promise in `whileWaiting`.
 */
async function openVolunteerCampaign({ c2cGaokaoState: programme, userState, isTrial }: AppState) {
  Analytics.sendGAIEvent('operation', 'banner', 'gkactivity');
  // A failed load counts as no profile: the user is then neither a volunteer nor prohibited and
  // still gets a page.
  const profile = await programme.load().catch(() => undefined);
  // The plan is looked at before the profile: a high school user gets the student page even with a
  // volunteer's profile.
  const isExaminee = isHighSchoolScene(userState.scene);
  // A trial user doesn't count as a volunteer, whatever the profile says.
  const isVolunteer = !isTrial && profile?.is2019Volunteer;
  if (!isExaminee && !isVolunteer) programme.setEntrance('banner');
  if (profile?.prohibition) return NativeGateway.toast(I18n.t.c2c_gk_communication_error_me);
  NavigationService.navigate({
    routeName: isExaminee
      ? 'c2c_gk_student_activity_page'
      : isVolunteer
        ? 'c2c_gk_volunteer_activity_page'
        : 'c2c_gk_volunteer_application_activity_page',
  });
}

function openFreshmenCampaign(_: string, appState: AppState) {
  Analytics.sendGAIEvent('operation', 'freshmen_banner', 'freshmen_activity_intro');
  withAccount(
    appState,
    () => {
      const community: Destination = { routeName: 'university_community' };
      // Read inside the callback, so it is the account as it stands when `withAccount` runs it.
      // Without a tag both values are undefined, which leads to the settings page.
      const { institute_slug, field_of_study_key } = appState.accountInfo?.account.tag ?? {};
      // Checked before the country, because `isChineseInstitute` needs a school to judge. An
      // account with `cn.abc` but no major is sent to choose one.
      if (!institute_slug || !field_of_study_key) {
        NavigationService.navigate({
          routeName: 'setting_institute_and_fos',
          params: {
            submitBtnText: '进入活动',
            from: 'activity',
            // The key names the settings page to be replaced, so the community takes its place
            // even when another page has been opened above it.
            callBack: key => NavigationService.replace(community, 'main', key),
          },
        });
      } else if (isChineseInstitute(institute_slug)) NavigationService.navigate(community);
      else NativeGateway.toast('新生助力活动仅针对国内大学');
    },
    { loginTip: '登录并选择学校和专业，参与新生助力活动' },
  );
}

/** These services run in the phone's own browser. */
const isOutside = (url: string) => /^[^?#]*(mentor|volunteer)service/i.test(url);

function openWeb(url: string, { isTrial }: AppState): Destination | void {
  const uri = webAddress(url);
  if (!uri) return;
  if (!isOutside(uri)) return { routeName: 'webview', params: { uri, session: !isTrial } };
  // A guest has no session to carry over, so the address is used as it is; for others it has to be
  // asked for first.
  const address = isTrial ? Promise.resolve(uri) : sessionUrl(uri);
  // The catch covers both steps, a session address that can't be had and a phone that can't open
  // it.
  whileWaiting(address.then(outside => Linking.openURL(outside))).catch(tellFailure);
}
