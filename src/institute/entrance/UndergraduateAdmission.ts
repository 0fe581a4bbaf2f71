/*
 * Turns the raw record of a foreign institute into labelled rows that the page can draw as they
 * are. Values are read by path, brought to text in which an empty string means unknown, and passed
 * through one filter that drops the unknown ones. Fees take their own way, since one row holds two
 * prices and stays as long as either is there. The getters keep no state and build new arrays at
 * each read.
 */
import { inPercent } from '#/core/figures';
import { RecordModel } from '#/core/records';
import type { Fact } from '#/widgets/lists/Facts';

/**
 * Drops falsy values, the number 0 and the empty string among them. The text '0' is truthy and
 * would pass, which is why fact empties it beforehand.
 */
const known = (facts: [label: string, value: string | number, unit?: string][]): Fact[] =>
  facts.flatMap(([label, value, unit]) => (value ? { label, value, unit } : []));

/** The two lowest of several amounts; a dash for one of 0. */
function priceOf(amounts: number[]) {
  // Sorts a copy, because sort would reorder the caller's array, and compares as numbers, because
  // the default order is by text and puts 1000 before 600. For 300, 500 and 400 this leaves 300
  // and 400, read as 300-400; a single amount stands in for the second as well and is shown once.
  const [lowest, next = lowest] = [...amounts].sort((a, b) => a - b);
  // The empty text for no amounts lets fees drop the row, whereas the dash is truthy and keeps it.
  if (lowest === undefined) return '';
  return next === lowest ? String(lowest || '-') : `${lowest}-${next}`;
}

/** How a foreign institute admits undergraduates, and what it costs them. The labels are Chinese in both languages. */
export class UndergraduateAdmission extends RecordModel {
  get keyFacts() {
    return known([
      ['申请费用', this.fact('dates_and_fees.application_fee')],
      ['联系方式', this.fact('contact.phone')],
      ['申请邮箱', this.fact('contact.email')],
      ['时间截止', this.fact('dates_and_fees.admission_date')],
    ]);
  }

  /** For those who live in the state, and for others. */
  get fees() {
    const price = (path: string) => priceOf(this.numbers(`program_data.undergrad.cost.${path}`));
    const byState = (path: string) => [price(`${path}.in_state`), price(`${path}.out_of_state`)];
    // One price fills both columns, so these costs line up with those that differ by residence.
    const forAll = (path: string) => [price(path), price(path)];
    return [
      ['总体花费', ...byState('total')],
      ['学杂费', ...byState('tuition_and_fees')],
      ['课本费', ...forAll('books_and_supplies')],
      ['住宿费', ...forAll('room_and_board')],
      ['其他费用', ...forAll('other_expenses')],
    ].filter(([, inState, outOfState]) => inState || outOfState);
  }

  /** From 0 to 5. */
  get selectivity() {
    return this.number('program_data.undergrad.selectivity');
  }
  get scores() {
    return known([
      ['SAT语言', this.fact('statistics.sat_reading.qualification')],
      ['SAT数学', this.fact('statistics.sat_math.range_qualification')],
      ['SAT写作', this.fact('statistics.sat_writing.qualification')],
      ['ACT综合', this.fact('statistics.act_composite.qualification')],
    ]);
  }
  get requirements() {
    return known([
      ['申请截止日期', this.fact('application_deadline')],
      ['推荐信数量', this.fact('materials.num_recommendation')],
      ['学位要求', this.fact('required_degree')],
      ['是否需要essay', this.answer('materials.essay')],
      ['是否需要资金证明', this.answer('materials.financial_need')],
      ['是否需要面试', this.answer('materials.interview')],
    ]);
  }

  get results() {
    return known([
      ['录取人数', this.fact('statistics.num_accepted')],
      ['录取率', this.share('num_accepted', 'num_total_applied'), '%'],
      ['录取后入学比例', this.share('num_enrolled', 'num_accepted'), '%'],
    ]);
  }
  get averages() {
    return known([
      ['GPA平均分', this.fact('statistics.gpa.average_gpa')],
      ['Sat语言平均分', this.fact('statistics.sat_reading_average')],
      ['Sat数学平均分', this.fact('statistics.sat_math_average')],
      ['Sat写作平均分', this.fact('statistics.sat_writing_average')],
    ]);
  }

  /** A figure of 0 stands for one that isn't known. */
  private fact(path: string) {
    const text = this.text(`undergraduate.admission.${path}`);
    return text === '0' ? '' : text;
  }
  /**
   * Compares with true and false strictly, so that a clear no is shown as 否 while a missing answer
   * becomes empty and is dropped.
   */
  private answer(path: string) {
    const value = this.value(`undergraduate.admission.${path}`);
    return value === true ? '是' : value === false ? '否' : '';
  }
  /**
   * Both counts must be other than 0, which also rules out a division by zero. With 15 accepted of
   * 200 the ratio is 0.075, shown as 8 with the unit %; without a number of enrolled students the
   * rate of enrolment is left out.
   */
  private share(part: string, whole: string) {
    const [some, all] = [part, whole].map(path => this.number(`undergraduate.admission.statistics.${path}`));
    return some && all ? String(inPercent(some / all)) : '';
  }
}
