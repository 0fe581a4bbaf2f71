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

const province = (key: ProvinceKey) => ({ key, name: names[key] });

export const provinces = (Object.keys(names) as ProvinceKey[]).map(province);

const region = (
  key: 'huabei' | 'dongbei' | 'huadong' | 'huazhong' | 'huanan' | 'xinan' | 'xibei',
  ...keys: ProvinceKey[]
) => ({
  key,
  get name() {
    return I18n.t[key];
  },
  provinces: keys.map(province),
});

export const regions = [
  region('huabei', 'beijing', 'tianjin', 'neimenggu', 'hebei', 'shan1xi'),
  region('dongbei', 'liaoning', 'heilongjiang', 'jilin'),
  region('huadong', 'shanghai', 'jiangsu', 'zhejiang', 'anhui', 'fujian', 'jiangxi', 'shandong'),
  region('huazhong', 'henan', 'hubei', 'hunan'),
  region('huanan', 'guangdong', 'guangxi', 'hainan'),
  region('xinan', 'chongqing', 'sichuan', 'guizhou', 'yunnan', 'xizang'),
  region('xibei', 'gansu', 'ningxia', 'qinghai', 'shan3xi', 'xinjiang'),
];
