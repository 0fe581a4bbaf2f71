/*
 * Gathers the navigation calls of the institute pages, so that callers pass plain arguments and
 * need not know route names or the shape of the params. Most entries hand a route and its params
 * straight to navigate. Small factories build the families whose routes differ by one word, and
 * run once when the module loads, leaving functions that wait for the slug. Pages of the site open
 * in the webview route, with or without the user's session, while webview passes its address to
 * openLink.
 */
import { openLink } from '#/core/links';
import { NavigationService } from '#/core/navigation';
import { settings } from '#/core/settings';
import { type InformationTab, type InstituteLocation, kindOf, type TabKey } from './kinds';

/**
 * Taken off its object once, at load; the calls below therefore run without NavigationService as
 * their receiver.
 */
const { navigate } = NavigationService;

/**
 * Works in two steps: the tab is fixed here, the institute comes with the tap.
 * information('teachers') yields a function that opens institute_info_ plus the location, with
 * teachers selected among the tabs that the slug's kind offers. The location must be one for which
 * such a route exists.
 */
const information = (selectedType: InformationTab) => (location: InstituteLocation, slug: string, title: string) =>
  navigate({
    routeName: `institute_info_${location}`,
    params: { types: kindOf(slug).informationTabs, selectedType, slug, title },
  });

/**
 * Both tabs share one route; the tab in the params decides which of them opens.
 */
const scorelines = (tab: 'school' | 'major') => (slug: string) =>
  navigate({ routeName: 'scoreline_index', params: { slug, tab } });

/**
 * The word lands in the middle of the route name: 'fos' gives assessment_gaokaofos_introduction.
 */
const assessment = (of: 'fos' | 'career') => () => navigate({ routeName: `assessment_gaokao${of}_introduction` });

/** A page of the site for those who study abroad. */
const mentors = (path: string, session: boolean) =>
  navigate({ routeName: 'webview', params: { uri: `${settings.siteHost}mentorservice-cn/${path}`, session } });

/** Where the institute pages lead. */
export const InstituteRoute = {
  // Arguments left out travel as undefined, which lets the receiving page fall back on its own
  // defaults.
  institute: (slug: string, defaultTab?: TabKey, tagHomeTabKey?: string) =>
    navigate({ routeName: 'institute', params: { slug, defaultTab, tagHomeTabKey } }),
  institute_info_introction_page: information('introduction'),
  institute_info_teachers_page: information('teachers'),
  institute_info_graduate_page: information('graduate'),
  institute_info_navigation_page: information('navigation'),
  // The person's id comes first here and the slug second. Both are strings, so the compiler will
  // not notice a swap.
  institute_in_jianjie_person: (id: string, slug: string) =>
    navigate({ routeName: 'institute_in_jianjie_person', params: { id, slug } }),

  chineseVolunteerUserPage: (id: string) => navigate({ routeName: 'c2c_gk_volunteer_detail', params: { id } }),
  // The id becomes a single segment of the path, hence the encoding: 'a/b' turns into 'a%2Fb'
  // instead of adding a level.
  foreignVolunteerUserPage: (id: string) => mentors(`pilot-details/${encodeURIComponent(id)}`, true),
  gaokaoVolunteer: () => navigate({ routeName: 'c2c_gk_library', params: { kind: 'volunteer' } }),
  abroadVolunteer: () => mentors('list?kind=pilot', false),

  /** The forms take the name of the service that the user has tapped. */
  chinese_service_reservation_form: (headerType: string) =>
    navigate({ routeName: 'chinese_service_reservation_form', params: { headerType } }),
  foreign_service_reservation_form: (headerType: string) =>
    navigate({ routeName: 'foreign_service_reservation_form', params: { headerType } }),

  assessment_fenshu_index: () => navigate({ routeName: 'assessment_fenshu_index' }),
  assessment_gaokaofos_introduction: assessment('fos'),
  assessment_gaokaocareer_introduction: assessment('career'),
  toOverseasAssessment: (kind: string) =>
    navigate({ routeName: 'assessment_overseas_introduction', params: { kind, enableBack: true } }),
  scoreline_index_school: scorelines('school'),
  scoreline_index_major: scorelines('major'),

  tag: (tagKey: string) => navigate({ routeName: 'tag', params: { tagKey } }),
  question: (threadID: string) => navigate({ routeName: 'question', params: { threadID } }),
  opportunity: (opportunityId: string) => navigate({ routeName: 'opportunity_detail', params: { opportunityId } }),
  // The slug comes first, though the params list the kind first; two strings in the wrong order
  // would still compile.
  opportunity_list: (instituteSlug: string, opportunityKindKey: string) =>
    navigate({ routeName: 'opportunity_list', params: { opportunityKindKey, instituteSlug } }),
  program: (programId: string) => navigate({ routeName: 'program', params: { programId } }),
  program_search: (instituteSlug: string, degreeKeys: string[]) =>
    navigate({ routeName: 'program_search', params: { instituteSlug, degreeKeys } }),
  case_study_search: () => navigate({ routeName: 'case_study_search' }),
  offer_search: () => navigate({ routeName: 'offer_search' }),
  /** An address from a record. */
  webview: (url: string) => openLink(url),
  /** The same, but with the user's session where it leads to the site. */
  webviewWithSession: (uri: string) => navigate({ routeName: 'webview', params: { uri, session: true } }),
};
