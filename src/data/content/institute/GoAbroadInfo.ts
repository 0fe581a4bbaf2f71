import { RecordModel } from '#/core/records';
import { I18n } from '#/i18n/I18n';

/** A row for each title whose value is known. */
const rows = <T>(titles: Record<string, string>, read: (key: string) => T) =>
  Object.entries(titles)
    .map(([key, title]) => ({ title, value: read(key) }))
    .filter(({ value }) => value);

/** What it takes and costs to study at a foreign institute. Rates are fractions; 0 stands for what is unknown. */
export class GoAbroadInfo extends RecordModel {
  get selectivity() {
    return this.number('selectivity');
  }
  get acceptanceRate() {
    return this.number('acceptance_rate');
  }
  get percentAdmittedWhoEnroll() {
    return this.number('percent_admitted_who_enroll');
  }
  /** Where those who are admitted stood in their class. */
  get highschoolClass() {
    const { top_50p, top_25p, top_10p } = I18n.t;
    return rows({ top_50p, top_25p, top_10p }, key => this.number(`highschool_class.${key}`));
  }
  get sat() {
    const { verbal, math, writing } = I18n.t;
    return this.scores('sat', { verbal, math, writing });
  }
  get act() {
    const { composite, english, math, writing } = I18n.t;
    return this.scores('act', { composite, english, math, writing });
  }
  /** In US dollars. */
  get cost() {
    const { tuition_and_fees, books_and_supplies, total_on_campus } = I18n.t;
    const of = (students: string) =>
      rows({ tuition_and_fees, books_and_supplies, total_on_campus }, key => this.number(`cost.${students}.${key}`));
    return { inState: of('in_state'), outOfState: of('out_of_state') };
  }

  private scores(test: string, titles: Record<string, string>) {
    return rows(titles, key => (this.value(`${test}.${key}`) ? this.text(`${test}.${key}`) : '')).map(
      ({ title, value }) => ({
        title: `${test.toUpperCase()} ${title}`,
        value,
      }),
    );
  }
}
