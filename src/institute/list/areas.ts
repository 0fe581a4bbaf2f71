import {
  getAFAreas,
  getASAreas,
  getEUAreas,
  getNAAreas,
  getOAAreas,
  getSAAreas,
  getUSStates,
  wholeAreas,
} from '#/data/content/regionOptions';
import { getCNProvinces } from '#/data/content/regions';
import { I18n } from '#/i18n/I18n';
import type { OptionRecord } from '#/widgets/pickers/options';

/** A choice of the ranking filter: a ranking's key, or a heading over those that follow. */
type Ranking = string | { heading: string };

export interface Area extends OptionRecord {
  /** What analytics calls it. */
  label?: string;
  /** Its parts are states or provinces of one country; those of other areas are countries. */
  hasStates?: true;
  china_degree?: '本科' | '专科';
  /** The rankings of whole institutes, and those of a field of study; without these its institutes aren't ranked by field. */
  rankings: Ranking[];
  fieldRankings?: string[];
  /** The rankings of a part, where they are fewer. */
  partRankings?: string[];
}

const world = ['qs', 'times', 'arwu', 'usnews_global'];
const american = ['qs', 'times', 'arwu', 'usnews', 'usnews_global'];

/** In the language of the moment. An area with parts begins with all of them together. */
export function allAreas(): Area[] {
  const { t } = I18n;
  const provinces = getCNProvinces();
  const part = (title: string, label: string, all: string, key: string, countries: OptionRecord[]): Area => ({
    title,
    key: '',
    label,
    next: [{ title: all, key }, ...countries],
    rankings: world,
    fieldRankings: ['global'],
  });
  return [
    {
      title: t.institute_kind_global,
      key: '',
      label: '全球大学',
      rankings: world,
      fieldRankings: ['global', 'quorvan'],
    },
    {
      title: t.institute_kind_cn_ugrd,
      key: '',
      next: [{ title: t.institute_kind_nation, key: 'cn_ugrd' }, ...provinces],
      hasStates: true,
      china_degree: '本科',
      rankings: [
        'cn_china15',
        { heading: '国际榜' },
        ...world,
        { heading: '更多排行榜' },
        'cn_zonghelei15',
        'cn_ligonglei15',
        'cn_caijinglei15',
        'cn_shifanlei15',
        'cn_yiyaolei15',
        'cn_zhengfalei15',
        'cn_yuyanlei15',
        'cn_nonglinlei15',
        'cn_minzulei15',
        'cn_yishulei15',
        'cn_tiyulei15',
      ],
      partRankings: ['cn_china15'],
      fieldRankings: ['cn'],
    },
    {
      title: t.institute_kind_cn_jr,
      key: '',
      next: [{ title: t.institute_kind_nation, key: 'cn_jr' }, ...provinces],
      hasStates: true,
      china_degree: '专科',
      rankings: ['cn_zhuanke16'],
    },
    {
      title: t.institute_kind_us,
      key: 'us',
      label: '美国大学',
      next: [{ title: t.institute_kind_all_us, key: 'us_all' }, ...getUSStates()],
      hasStates: true,
      rankings: [
        ...american,
        'usnews_liberal_arts_college',
        'usnews_school_engineering',
        'usnews_school_law',
        'usnews_school_business',
        'usnews_school_medical_primary_care',
        'usnews_school_medical_research',
        'usnews_school_fine_arts',
      ],
      partRankings: american,
      fieldRankings: ['quorvan'],
    },
    { title: t.institute_kind_ca, key: 'ca', label: '加拿大大学', rankings: world, fieldRankings: ['global'] },
    part(t.institute_kind_eu, '欧洲大学', t.institute_kind_all_europe, wholeAreas.europe, getEUAreas()),
    { title: t.institute_kind_uk, key: 'uk', label: '英国大学', rankings: world, fieldRankings: ['global'] },
    part(t.institute_kind_as, '亚洲大学', t.institute_kind_all_asia, wholeAreas.asia, getASAreas()),
    part(t.institute_kind_oa, '大洋洲大学', t.institute_kind_all_oceania, wholeAreas.oceania, getOAAreas()),
    part(t.institute_kind_na, '北美洲大学', t.all_na, wholeAreas.northAmerica, getNAAreas()),
    part(t.institute_kind_sa, '南美洲大学', t.all_sa, wholeAreas.southAmerica, getSAAreas()),
    part(t.institute_kind_af, '非洲大学', t.all_af, wholeAreas.africa, getAFAreas()),
  ];
}
