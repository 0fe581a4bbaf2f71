/*
 * Recognises addresses of the site and turns them either into an address with the current session
 * or into a screen of the app. Both ways start from `ownSite`, whose one group holds all that
 * follows the host, and both give up on text that cannot be decoded. For a screen, `matchLink`
 * cuts that rest into a `Link` and offers it to the matchers in the caller's order until one
 * returns a `Screen`.
 */
import type { Destination } from '#/app/routes';
import { logFailure } from './failures';
import { settings } from './settings';
import { NativeGateway } from './shell';

const host = settings.siteHost.replace(/^https?:\/\/(www\.)?|\/+$/gi, '').replaceAll('.', '\\.');
/** The exact host: a foreign one may begin with the same letters. */
const ownSite = new RegExp(`^(?:https?://)?(?:www\\.)?${host}(?![^/?#])(.*)$`, 'is');

export const isOwnSite = (url: string) => ownSite.test(url);

/**
 * Undefined marks a broken escape such as a lone `%`, on which `decodeURIComponent` throws.
 * Callers must keep it apart from the empty text, which is a valid result.
 */
function decoded(text: string): string | undefined {
  try {
    return decodeURIComponent(text);
  } catch {
    return undefined;
  }
}

/**
 * An address of the site, or a path on it, as an address that opens it with the current session. Any other address stays
 * as it is.
 */
export async function sessionUrl(url: string): Promise<string> {
  // `siteHost` ends with a slash, so the path gives up its own.
  const address = url.startsWith('/') ? settings.siteHost + url.slice(1) : url;
  // `%` cannot be decoded, so a foreign address ends as undefined like a broken one, while the
  // bare host gives `''` and goes on.
  const path = decoded(ownSite.exec(address)?.[1] ?? '%');
  // Two slashes at the start would lead from the site to another host.
  if (path === undefined || /\s|^[/\\]{2}/.test(path)) return address;
  try {
    return (await NativeGateway.buildSessionUrl(path)) || address;
  } catch (error) {
    logFailure('No session address', error);
    return address;
  }
}

interface Link {
  url: string;
  paths: string[];
  /** The query's values. */
  param: Record<string, string | undefined>;
  answer: AnswerKey;
}

/** The community's answer in which a link stands. */
export interface AnswerKey {
  threadID?: string;
  replyID?: string;
}

/**
 * The type does not check `params` against the route, and `matchLink` casts the result, so each
 * matcher must itself name params that fit the screen.
 */
type Screen = { routeName: Destination['routeName']; params: Record<string, unknown> };

const studyFieldPages = new Map([
  ['learn', 'start_to_learn'],
  ['gaokao', 'gaokao'],
  ['abroad', 'study_abroad'],
  ['career', 'find_a_job'],
]);

const gaokaoInstitutePages = new Map<string, Screen['routeName']>([
  ['gaokao', 'institute_in_zhaosheng'],
  ['life', 'institute_in_shizi'],
  ['career', 'institute_in_biye'],
]);

const instituteTabs = new Map([
  ['programs', 'program'],
  ['opportunity', 'growth_resourcese'],
]);

/** One of the people, articles or departments of an institute: "cn.demo_z_7". */
function aboutInstitute(page: string): Screen | undefined {
  // The slug is as short as possible, so the first marker divides: `cn.a_zs_x-1` gives `cn.a`,
  // `zs` and `x-1`. Without a marker the caller picks its own screen.
  const [, slug, kind, id] = /^(.+?)_(zs|yx|z)_(.+)$/.exec(page) ?? [];
  if (!id) return undefined;
  if (kind === 'yx') return { routeName: 'institute_academic_detail', params: { slug, index: Number(id) } };
  return {
    routeName: kind === 'z' ? 'institute_in_jianjie_person' : 'institute_admissions_detail',
    params: { slug, id },
  };
}

/** For each kind of page on the site, the screen that shows the same. */
const matchers = {
  QA({ paths }) {
    const [first, second, slug] = paths;
    // Comes first, as the search below would find `topic` here too and take the slug for a thread.
    if (first === 'opportunity' && second === 'topic')
      return slug ? { routeName: 'opportunity_topic', params: { slug } } : undefined;
    // Index 0 means that `topic` stands second, so two parts are skipped; index 1 means that it
    // stands first, so one is. `m/topic/77` and `topic/77` both leave `77`.
    const before = [paths[1], paths[0]].findIndex(part => part?.startsWith('topic'));
    if (before < 0) return undefined;
    const [page, next] = paths.slice(2 - before);
    if (!page) return { routeName: 'qa_home', params: { withBack: true } };
    if (page === 'profile') return { routeName: 'profile', params: { uuid: next } };
    if (!page.startsWith('tag')) return { routeName: 'question', params: { threadID: page } };
    // `tag-A-Level` keeps all that follows its first dash; `tag/physics` has none, so the next
    // part is the key.
    const [, tagKey = next] = /^tag-(.*)/s.exec(page) ?? [];
    const [kind, defaultKindKey] = tagKey?.split('-') ?? [];
    return !kind || kind === 'cat'
      ? { routeName: 'all_tags_with_navbar', params: { defaultKindKey } }
      : { routeName: 'tag', params: { tagKey } };
  },
  Opportunity({ paths: [page, opportunityId, more] }) {
    if (!page?.startsWith('program')) return undefined;
    // `program-cn/p1` is a detail, but with a third part it falls back to the list.
    return opportunityId && opportunityId !== 'opportunity' && !more
      ? { routeName: 'opportunity_detail', params: { opportunityId } }
      : { routeName: 'opportunity_list', params: {} };
  },
  FieldOfStudy({ paths: [page, field] }) {
    if (!page?.startsWith('fos') || !field) return undefined;
    const [fosKey, about = ''] = field.split('-');
    // Names a tab and not a page kind; the lookup below would turn it into `get_to_knew`.
    if (about === 'opportunity') return { routeName: 'field_of_study', params: { fosKey, defaultTab: about } };
    return { routeName: 'field_of_study', params: { fosKey, dbPageKind: studyFieldPages.get(about) ?? 'get_to_knew' } };
  },
  Institute({ paths: [page, institute] }) {
    if (!page || !institute) return undefined;
    // Here a comma stays in the slug, as in `us.a,b`, while the pages below are cut at it.
    if (page.includes('m_i'))
      return aboutInstitute(institute) ?? { routeName: 'institute', params: { slug: institute } };
    if (!page.startsWith('institute')) return undefined;
    const parts = institute.split(',');
    const defaultTab = instituteTabs.get(parts.at(-1)!);
    return { routeName: 'institute', params: { slug: parts[0], defaultTab } };
  },
  Course({ paths: [page, course] }) {
    if (!page?.startsWith('course_core') || !course) return undefined;
    return { routeName: 'course', params: { courseSlug: course.split('-')[0] } };
  },
  Offer({ paths: [page] }) {
    return page?.startsWith('offer') ? { routeName: 'offer_list', params: {} } : undefined;
  },
  CaseList({ paths: [page, ...more], param }) {
    // Refusing a further part leaves `case-cn/7` to `CaseStudy`.
    if (!page?.startsWith('case') || more.length) return undefined;
    return { routeName: 'case_study_list', params: { fieldOfStudyKey: param.fos_key } };
  },
  Tutorial({ paths: [page, tutorialId] }) {
    if (!page?.startsWith('tutorial')) return undefined;
    return tutorialId ? { routeName: 'tutorial', params: { tutorialId } } : { routeName: 'tutorial_list', params: {} };
  },
  AssessmentFenshu({ paths }) {
    const isIntroduction = /(^|\/)(gaokao-score|v2\/introduction)$/.test(paths.join('/'));
    if (!paths[0]?.startsWith('ceping') || !isIntroduction) return undefined;
    return { routeName: 'assessment_fenshu_index', params: { kind: 'gaokao' } };
  },
  Feedback({ paths: [page] }) {
    return page === 'ceping-feedback' ? { routeName: 'feedback', params: { defaultTypeIndex: 1 } } : undefined;
  },
  InstituteList({ paths, param: { country, field_of_study: fosKey } }) {
    if (!paths.includes('apply-cn')) return undefined;
    const countryKey = country === 'us' ? 'us_all' : country;
    return {
      routeName: 'institute_list',
      params: { isInstituteWhenTapped: false, withFosOption: true, countryKey, fosKey },
    };
  },
  CaseStudy({ paths }) {
    return paths.includes('case-cn') ? { routeName: 'case_study', params: { caseId: paths.at(-1) } } : undefined;
  },
  Career({ paths }) {
    const page = paths.findIndex(part => part === 'qvcareer-cn' || part === 'qvcareer');
    // Without the check, -1 would lead to `slice(0)` and the first part of any path would pass for
    // a career.
    const [careerKey, defaultDbTab] = page < 0 ? [] : paths.slice(page + 1);
    return careerKey ? { routeName: 'career_home', params: { careerKey, defaultDbTab } } : undefined;
  },
  Ranking({ paths, param: { kind }, url }) {
    const isList = paths.includes('school') || /^school-cn\/list\/[^/]+$/.test(paths.join('/'));
    if (isList) return { routeName: 'ranking_list', params: { rankingKey: paths.at(-1), kind } };
    const isRank = paths.some(part => part.startsWith('rank') && !part.includes('ranking'));
    // The address goes on as it was given, not decoded.
    return isRank ? { routeName: 'webview', params: { uri: url } } : undefined;
  },
  GaokaoCepingReportInstitute({ paths: [page, institute] }) {
    if (!page || !institute) return undefined;
    const parts = institute.split(',');
    const params = { slug: parts[0] };
    if (page.startsWith('m_i')) return aboutInstitute(institute) ?? { routeName: 'institute', params };
    if (!page.startsWith('institute')) return undefined;
    return { routeName: gaokaoInstitutePages.get(parts.at(-1)!) ?? 'institute_in_jianjie', params };
  },
  QvPlus({ paths: [page, next], param: { channel }, answer: { threadID, replyID } }) {
    if (!page?.includes('plus')) return undefined;
    // Missing pieces drop out with their dashes: thread 5 and reply 9 without a channel give
    // `t-5-r-9`, and nothing at all gives no `from`.
    const from = [channel, threadID && `t-${threadID}`, replyID && `r-${replyID}`].filter(Boolean).join('-');
    const routeName = next?.includes('question') ? 'service_reservation_form' : 'qv_plus';
    return { routeName, params: from ? { from } : {} };
  },
} satisfies Record<string, (link: Link) => Screen | undefined>;

export type SitePage = keyof typeof matchers;

/** The screen that shows what a link to the site leads to: the first of these kinds of pages that fits. */
export function matchLink(url: string, pages: readonly SitePage[], answer: AnswerKey = {}): Destination | undefined {
  // A foreign address counts as an empty path, which no matcher accepts.
  const [, path = '', search = ''] = /^([^?#]*)(\?[^#]*)?/.exec(ownSite.exec(url)?.[1] ?? '') ?? [];
  const query = decoded(search);
  // Split before decoding, so that an encoded slash stays inside its part. Empty parts, as after a
  // slash at the end, drop out.
  const paths = path.split('/').filter(Boolean).map(decoded);
  if (query === undefined || !paths.every(part => part !== undefined)) return undefined;
  // Matchers go by position, so the language must be gone: `zh-cn/fos/cs` then reads like
  // `fos/cs`.
  if (/^(zh-cn|en-us)$/.test(paths[0] ?? '')) paths.shift();
  // The lookbehind lets a match start only at the head of a word, so a long text without `=` is
  // not read anew from each letter. A value ends at the first other character: `fos_key=cs-x`
  // gives `cs`. Of equal keys the last counts.
  const param = Object.fromEntries(
    Array.from(query.matchAll(/(?<!\w)(\w*)=([\w\u4e00-\u9fa5]*)/g), ([, key, value]) => [key, value]),
  );
  for (const page of pages) {
    const screen: Screen | undefined = matchers[page]({ url, paths, param, answer });
    if (screen) return screen as Destination;
  }
  return undefined;
}
