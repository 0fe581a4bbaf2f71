/*
 * Builds the tables of provinces and regions once, when the module loads. One record of names
 * feeds both: its keys give the type that the region lists are checked against, and each entry is
 * made from it by key. The names of regions are read from the translations at that same moment.
 */
import { I18n } from '#/i18n/I18n';

/** The mainland provinces. 山西 and 陕西 sound alike: the digit in their keys is the tone. */
const names = {
  beijing: '北京',
  tianjin: '天津',
  hebei: '河北',
  shan1xi: '山西',
  neimenggu: '内蒙古',
  liaoning: '辽宁',
  jilin: '吉林',
  heilongjiang: '黑龙江',
  shanghai: '上海',
  jiangsu: '江苏',
  zhejiang: '浙江',
  anhui: '安徽',
  fujian: '福建',
  jiangxi: '江西',
  shandong: '山东',
  henan: '河南',
  hubei: '湖北',
  hunan: '湖南',
  guangdong: '广东',
  guangxi: '广西',
  hainan: '海南',
  chongqing: '重庆',
  sichuan: '四川',
  guizhou: '贵州',
  yunnan: '云南',
  xizang: '西藏',
  shan3xi: '陕西',
  gansu: '甘肃',
  qinghai: '青海',
  ningxia: '宁夏',
  xinjiang: '新疆',
};

export type ProvinceKey = keyof typeof names;

/**
 * Makes a new object at each call, so a province in `provinces` and the same one under its region
 * match by key, not by identity.
 */
const province = (key: ProvinceKey) => ({ key, name: names[key] });

/**
 * The cast is needed because Object.keys returns plain strings. The order is that of `names`.
 */
export const provinces = (Object.keys(names) as ProvinceKey[]).map(province);

const region = (
  key: 'huabei' | 'dongbei' | 'huadong' | 'huazhong' | 'huanan' | 'xinan' | 'xibei',
  ...keys: ProvinceKey[]
) => ({
  key,
  name: I18n.t[key],
  provinces: keys.map(province),
});

/**
 * The compiler rejects an unknown key here, but not one that is missing or listed twice: the test
 * compares for that.
 */
export const regions = [
  region('huabei', 'beijing', 'tianjin', 'neimenggu', 'hebei', 'shan1xi'),
  region('dongbei', 'liaoning', 'heilongjiang', 'jilin'),
  region('huadong', 'shanghai', 'jiangsu', 'zhejiang', 'anhui', 'fujian', 'jiangxi', 'shandong'),
  region('huazhong', 'henan', 'hubei', 'hunan'),
  region('huanan', 'guangdong', 'guangxi', 'hainan'),
  region('xinan', 'chongqing', 'sichuan', 'guizhou', 'yunnan', 'xizang'),
  region('xibei', 'gansu', 'ningxia', 'qinghai', 'shan3xi', 'xinjiang'),
];

/** What may add points to a gaokao score. */
export const gaokaoBonuses = [
  { key: 'minority', name: '边疆、山区、牧区、少数民族聚居地区少数民族考生' },
  { key: 'overseas', name: '归侨、华侨子女、归侨子女和台湾省籍考生' },
  { key: 'martyr', name: '烈士子女' },
  { key: 'retired_soldiers', name: '自主就业的退役士兵' },
  { key: 'military_medals', name: '在服役期间荣立二等功以上或被大军区以上单位授予荣誉称号的退役军人' },
  { key: 'sports', name: '体育特长生（2015年1月1日前）' },
  { key: 'olympiad', name: '中学生学科奥林匹克竞赛（2015年1月1日前）' },
  { key: 'tech_contest', name: '科技类竞赛（2015年1月1日前）' },
  { key: 'outstanding', name: '省级优秀学生（2015年1月1日前）' },
  { key: 'morality', name: '思想政治品德有突出事迹（2015年1月1日前）' },
  { key: 'other', name: '其他' },
];
