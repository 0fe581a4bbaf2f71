import { latest, RecordModel } from '#/core/records';
import { InstituteGaokaoSection } from '#/data/content/institute/sections';

class Policy extends RecordModel {
  get title() {
    return this.text('admissions_guide');
  }
  get link() {
    return this.text('doc_link');
  }
}

class SelectionYear extends RecordModel {
  get year() {
    return this.number('year');
  }
  /** How many of the qualified were admitted, in percent; 0 where it can't be told. */
  get ratio() {
    const qualified = this.number('num_qualification');
    return qualified && Math.round((100 * this.number('num_undergrad')) / qualified);
  }
}

/** How a Chinese institute admits students. */
export class ChineseAdmission extends RecordModel {
  get office() {
    return this.part('gaokao', () => InstituteGaokaoSection);
  }
  /** The newest first. */
  get policies() {
    return [...this.many('admissions_guide.personalization_selection', () => Policy)].reverse();
  }
  /** The ways besides the examination, each with the ratio of its latest year. */
  get selections() {
    const ways = [
      ['自主招生', 'independent_recruitment'],
      ['综合评价录取', 'comprehensive_evaluation'],
      ['高校专项计划', 'the_special_plan'],
    ] as const;
    return ways
      .map(([label, way]) => ({
        label,
        value: latest(this.many(`student.${way}`, () => SelectionYear))?.ratio,
        unit: '%',
      }))
      .filter(({ value }) => value);
  }
}
