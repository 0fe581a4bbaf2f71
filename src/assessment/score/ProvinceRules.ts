import { gql } from '#/core/documents';
import { RecordModel } from '#/core/records';
import { query } from '#/core/requests';
import type { BasicInfo } from './run';

/** A subject of the upper classes, of which examinees choose some. */
class Elective extends RecordModel {
  get key() {
    return this.text('key');
  }
  get name() {
    return this.text('ch_name');
  }
}

/** What a province asks of its examinees, and how high their scores can be. */
export class ProvinceRules extends RecordModel {
  /** Science and arts are apart. */
  get hasDivisions() {
    return this.flag('need_qufen_sci_art');
  }
  get hasBatches() {
    return this.flag('need_usr_choose_zhuan_ben');
  }
  get hasTotal() {
    return this.flag('zongfen.need_all_zongfen');
  }
  /** Unknown until the batch is chosen. */
  highestTotal({ benke_or_zhuanke: batch }: BasicInfo) {
    if (this.hasBatches && !batch) return undefined;
    return this.number(batch === 'benke' ? 'zongfen.benkezongfen' : 'zongfen.zhuankezongfen');
  }
  /** The subjects whose scores are asked for, by the answers' names. */
  get subjects() {
    if (!this.flag('zongfen.need_yushuwai_zongfen')) return [];
    return [
      { name: 'newgaokao_score_math', title: '数学', highest: this.number('zongfen.shuxuezongfen') },
      { name: 'newgaokao_score_chinese', title: '语文', highest: this.number('zongfen.yuwenzongfen') },
      { name: 'newgaokao_score_english', title: '英语', highest: this.number('zongfen.waiyuzongfen') },
    ] as const;
  }

  get electives() {
    return this.many('xuankao.kemu', () => Elective);
  }
  get electiveCount() {
    return this.number('xuankao.sum_num');
  }
  get electiveLevels() {
    return this.texts('xuankao.xuanxiang');
  }
  hasElectives({ division, benke_or_zhuanke: batch }: BasicInfo) {
    if (!division || (this.hasBatches && !batch)) return false;
    return this.flag(batch === 'zhuanke' ? 'xuankao.zhuanke_xuankao' : 'xuankao.benke_xuankao');
  }
  /** The keys of the electives that can still be chosen: first those that the division can't do without. */
  missingElectives({ division, xuankao }: BasicInfo) {
    const missing = (path: string) =>
      this.many(path, () => Elective)
        .map(({ key }) => key)
        .filter(key => !xuankao.some(one => one.xuankao_kemu_key === key));
    const must = missing(division === 'science' ? 'xuankao.science_must_select' : 'xuankao.art_must_select');
    if (must.length) return must;
    return xuankao.length < this.electiveCount ? missing('xuankao.kemu') : [];
  }
}

const find = query(
  'ceping.gaokao.getGaokaoBaokaoProvinceConfig.config',
  ProvinceRules,
  gql<{ province: string }>`query provinceConfig($province: String!) {
    ceping {
      gaokao {
        getGaokaoBaokaoProvinceConfig(province: $province) {
          config {
            need_qufen_sci_art need_usr_choose_zhuan_ben
            xuankao {
              benke_xuankao zhuanke_xuankao sum_num xuanxiang
              kemu { ch_name key } art_must_select { ch_name key } science_must_select { ch_name key }
            }
            zongfen {
              need_all_zongfen benkezongfen zhuankezongfen
              need_yushuwai_zongfen yuwenzongfen shuxuezongfen waiyuzongfen
            }
          }
        }
      }
    }
  }`,
);

export async function getRules(province: string) {
  const rules = await find({ province });
  if (!rules) throw new Error(`No rules for ${province}`);
  return rules;
}
