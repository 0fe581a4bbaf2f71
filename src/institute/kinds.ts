/*
 * Keeps the differences between Chinese and foreign institutes as data, so that pages can read a
 * record instead of asking for the country at each place. A slug leads through `kindOf` to one of
 * two records, and `ranksOf` joins the rankings of that record with the numbers of an institute
 * into rows. The records are shared by all callers and must not be changed by them.
 */
import { type Institute, isChineseInstitute } from '#/data/content/institute/Institute';
import type { MessageKey } from '#/i18n/I18n';
import { rows } from '#/widgets/lists/Facts';

/** The tabs of an institute's page. */
export type TabKey = 'home' | 'entrance_channel' | 'community' | 'growth_resourcese' | 'comment';

/**
 * The first two belong to Chinese institutes, the other four to foreign ones.
 */
export type EntranceTabKey =
  'admissions' | 'selection' | 'undergradApplications' | 'phdApplications' | 'case' | 'admissionInformation';

/** The tabs of its information page. */
export type InformationTab = 'introduction' | 'teachers' | 'graduate' | 'navigation';

export type InstituteLocation = 'chinese' | 'foreign';

/**
 * The key looks up the institute's place, the label titles the row and the description becomes its
 * note.
 */
type Ranking = [key: string, label: string, description: string];

/**
 * Both records must fill in each field, so a new difference between the kinds can't be forgotten
 * for one of them.
 */
export interface InstituteKind {
  /**
   * The same as the record's key in `kinds`, for code that holds only the record.
   */
  location: InstituteLocation;
  /** Begins the labels of its page views and of its follow events. */
  view: 'institute_in_' | 'institute_ex_';
  /** The action of its events. */
  action: 'from_institute_in' | 'from_institute_ex';
  /** What callers and links also call a tab. */
  tabNames: Readonly<Record<string, TabKey | undefined>>;
  /**
   * Foreign institutes have no `teachers` and no `graduate` tab.
   */
  informationTabs: InformationTab[];
  /**
   * A message key, so the title follows the language in use. The texts of the rankings are fixed.
   */
  introductionTitle: MessageKey;
  /**
   * The order matters: a Chinese page opens the first part when a link names one that it doesn't
   * have.
   */
  entranceTabs: { key: EntranceTabKey; title: MessageKey }[];
  /** The part of the entrance channel that suits what the user plans. */
  entranceTabByAim: Readonly<Record<string, EntranceTabKey | undefined>>;
  /** A link may name the part of the entrance channel that it opens. */
  hasEntranceLinks: boolean;
  /** By weight. */
  rankings: Ranking[];
}

/**
 * These four serve both kinds, at different weights: foreign institutes begin with this one,
 * Chinese ones with `times`. Its key is `usnews_global`; plain `usnews` is the ranking of American
 * universities below.
 */
const usNews: Ranking = ['usnews_global', 'US News', '世界大学排名'];
const times: Ranking = ['times', 'TIMES', '泰晤士高等教育世界大学排名'];
const qs: Ranking = ['qs', 'QS', '世界大学排名'];
const arwu: Ranking = ['arwu', 'ARWU', '世界大学学术排名'];

/**
 * For example, `usnews` with 美国大学 gets the note 美国大学排名.
 */
const american = (key: string, label: string): Ranking => [key, label, `${label}排名`];
/**
 * For example, 语言类 gets the note 中国语言类大学排名. Rankings whose texts don't fit this pattern are
 * written out in the table.
 */
const ofType = (key: string, type: string): Ranking => [key, type, `中国${type}大学排名`];

/**
 * Where a ranking stands in its list decides whether the home shows it, since only the first few
 * that name the institute fit there: with places 3, 0, 7 and 10 for the first four foreign ones,
 * the rows are 3, 7 and 10. A name that `tabNames` lacks gives undefined, as `program` does for
 * Chinese institutes.
 */
export const kinds: Record<InstituteLocation, InstituteKind> = {
  chinese: {
    location: 'chinese',
    view: 'institute_in_',
    action: 'from_institute_in',
    tabNames: { dianping: 'comment' },
    informationTabs: ['introduction', 'teachers', 'graduate', 'navigation'],
    introductionTitle: 'institute_v2_College_Introduction',
    entranceTabs: [
      { key: 'admissions', title: 'institute_v2_ncee' },
      { key: 'selection', title: 'institute_v2_Personalized_Selection' },
    ],
    entranceTabByAim: {},
    hasEntranceLinks: false,
    rankings: [
      times,
      qs,
      ['cn_china15', '前100', '中国高校排名'],
      arwu,
      usNews,
      ofType('cn_caijinglei15', '财经类'),
      ofType('cn_ligonglei15', '理工类'),
      ofType('cn_minzulei15', '民族类'),
      ofType('cn_nonglinlei15', '农林类'),
      ofType('cn_shifanlei15', '师范类'),
      ofType('cn_tiyulei15', '体育类'),
      ofType('cn_yishulei15', '艺术类'),
      ofType('cn_yiyaolei15', '医药类'),
      ofType('cn_yuyanlei15', '语言类'),
      ofType('cn_zhengfalei15', '政法类'),
      ofType('cn_zonghelei15', '综合类'),
      ['cn_zhuanke16', '专科排名', '中国专科大学排名'],
    ],
  },
  foreign: {
    location: 'foreign',
    view: 'institute_ex_',
    action: 'from_institute_ex',
    tabNames: { dianping: 'comment', program: 'growth_resourcese' },
    informationTabs: ['introduction', 'navigation'],
    introductionTitle: 'institute_v2_Description',
    entranceTabs: [
      { key: 'undergradApplications', title: 'institute_v2_Undergraduate_Application' },
      { key: 'phdApplications', title: 'institute_v2_Masters_&_Ph.D._Application' },
      { key: 'case', title: 'institute_v2_Case' },
      { key: 'admissionInformation', title: 'institute_v2_Offer' },
    ],
    entranceTabByAim: { undergraduate_abroad: 'undergradApplications', graduate_abroad: 'phdApplications' },
    hasEntranceLinks: true,
    rankings: [
      usNews,
      times,
      qs,
      arwu,
      american('usnews_school_engineering', '美国工程学院'),
      american('usnews_school_business', '美国商学院'),
      american('usnews', '美国大学'),
      american('usnews_liberal_arts_college', '美国文理学院'),
      american('usnews_school_law', '美国法学院'),
      american('usnews_school_medical_primary_care', '美国医学院:临床'),
      american('usnews_school_medical_research', '美国医学院:研究'),
      american('usnews_school_fine_arts', '美国美术学院'),
    ],
  },
};

/** What differs between the pages of a Chinese and of a foreign institute. */
export const kindOf = (slug: string) => kinds[isChineseInstitute(slug) ? 'chinese' : 'foreign'];

/** The rankings that name an institute. */
export const ranksOf = (institute: Institute, { rankings }: InstituteKind) =>
  rows(
    institute,
    rankings.map(([key, label, note]) => [label, () => institute.getRankingIndexForKey(key), { note }]),
  );
