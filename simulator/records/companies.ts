/*
 * Holds a fixed table of industries, flattened so that each part carries the key of its top
 * industry. The client lists the parts of one category, and other modules can find the parts that
 * fit an institute.
 */
import type { Samples } from '../samples';
import type { Institute } from '../world';

/** The parts of each top industry. */
const parts = Object.entries<[key: string, cn: string, en: string][]>({
  industry_agriculture: [
    ['farming', '种植业', 'Farming'],
    ['fishery', '渔业', 'Fishery'],
  ],
  industry_mining: [['metal_ores', '金属矿采选', 'Metal ores']],
  industry_lightindustry: [
    ['food', '食品制造', 'Food'],
    ['textiles', '纺织服装', 'Textiles and clothing'],
  ],
  industry_rawmaterialsprocessing: [['steel', '钢铁冶炼', 'Iron and steel']],
  industry_equipmentproduction: [
    ['machinery', '机械制造', 'Machinery'],
    ['instruments', '仪器仪表', 'Instruments'],
  ],
  industry_resourceprovider: [['power', '电力供应', 'Electricity supply']],
  industry_constructionindustry: [['civil_works', '土木工程', 'Civil works']],
  industry_transportation: [['railways', '铁路运输', 'Railways']],
  industry_informationtechnology: [
    ['software', '互联网与软件', 'Internet and software'],
    ['telecommunications', '通信', 'Telecommunications'],
  ],
  industry_services: [['accounting', '会计与审计', 'Accounting and audit']],
  industry_finance: [['banking', '银行', 'Banking']],
  industry_culture: [['media', '媒体与出版', 'Media and publishing']],
}).flatMap(([category, those]) => those.map(([key, cn, en]) => ({ category, key, name: { cn, en } })));

/**
 * Matches by the Chinese name, so an institute's industry must be spelled exactly as in the table.
 * An institute without an industry, or with another spelling, gets an empty list.
 */
export const industriesOf = ({ industry }: Institute) => parts.filter(({ name }) => name.cn === industry?.cn);

/**
 * 'industry_agriculture' gives two parts and 'industry_mining' one; an unknown category gives an
 * empty list.
 */
export const companies: Samples = {
  'institute.search_industries': ({ category }) => parts.filter(one => one.category === category),
};
