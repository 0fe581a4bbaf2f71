import { gql } from '#/core/documents';
import { RecordModel } from '#/core/records';
import { once, query } from '#/core/requests';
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

type ProvinceKey = keyof typeof names;

const isKey = (word: string): word is ProvinceKey => word in names;
const province = (key: ProvinceKey) => ({ key, name: names[key] });
const inOrder = (keys: string) => keys.split(/\s+/).filter(isKey).map(province);

export const provinces = Object.keys(names).filter(isKey).map(province);

/** In the order of the form that ends the gaokao assessment. */
export const formProvinces = inOrder(`
  beijing tianjin hebei shan1xi neimenggu liaoning heilongjiang jilin shanghai jiangsu zhejiang anhui fujian jiangxi
  shandong henan hubei hunan guangdong guangxi hainan chongqing sichuan guizhou yunnan xizang ningxia qinghai shan3xi
  xinjiang gansu
`);

/** The key of a region is also that of its name among the messages. */
export const regions = [
  { key: 'huabei', provinces: inOrder('beijing tianjin neimenggu hebei shan1xi') },
  { key: 'dongbei', provinces: inOrder('liaoning heilongjiang jilin') },
  { key: 'huadong', provinces: inOrder('shanghai jiangsu zhejiang anhui fujian jiangxi shandong') },
  { key: 'huazhong', provinces: inOrder('henan hubei hunan') },
  { key: 'huanan', provinces: inOrder('guangdong guangxi hainan') },
  { key: 'xinan', provinces: inOrder('chongqing sichuan guizhou yunnan xizang') },
  { key: 'xibei', provinces: inOrder('gansu ningxia qinghai shan3xi xinjiang') },
] as const;

const notAssessed = ['shanghai', 'zhejiang', 'hainan', 'xizang', 'qinghai'];

/** With the home provinces for which the assessment of gaokao scores has rules. */
export const originRegions = regions.map(({ key, provinces }) => ({
  key,
  provinces: provinces.filter(province => !notAssessed.includes(province.key)),
}));

/** For the filters, which know a province by its Chinese name. */
export const getCNProvinces = () =>
  inOrder(`
    beijing shanghai tianjin chongqing hebei henan yunnan liaoning heilongjiang hunan anhui shandong xinjiang jiangsu
    zhejiang jiangxi hubei guangxi gansu shan1xi neimenggu shan3xi jilin fujian guizhou guangdong qinghai xizang sichuan
    ningxia hainan
  `).map(({ key, name }) => ({
    key: name,
    title: I18n.t[key === 'shan1xi' ? 'shanxi' : key === 'shan3xi' ? 'shaanxi' : key],
  }));

export class Province extends RecordModel {
  get key() {
    return this.text('key');
  }
  get name() {
    return this.text('name');
  }
}

/** Also those that are not on the mainland. */
export const getRegions = once(
  query(
    'gaokaov3.regions.provinces',
    [Province],
    gql`query getRegions { gaokaov3 { regions { provinces { key name } } } }`,
  ),
);
