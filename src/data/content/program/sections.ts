/*
 * Gives typed access to the nested sections of a programme's record, with keys relative to the
 * section instead of the whole record. Program creates the exported classes from its own getters,
 * and those create the inner ones in turn: a requirement leads to English, then to a test, then to
 * the score of one part. Values are read as they stand; what they mean for display is worked out
 * in Program.
 */
import { RecordModel } from '#/core/records';
import { ChecklistItem } from './ChecklistItem';

// What a programme's record tells in sections.

export class ProgramBasic extends ChecklistItem {
  /**
   * The same field that Program reads as "basic.degree", here seen from inside the section.
   */
  get degree() {
    return this.text('degree');
  }
  /** "cooperation" for partners. */
  get cooperate_status() {
    return this.text('cooperate_status');
  }
}

/** Of undergraduate programmes also what is known of those who were admitted. */
export class ProgramInfo extends RecordModel {
  /** An address. */
  get link() {
    return this.text('link');
  }
  get sat() {
    // The parts are read as text but the total as a number, so they cannot be added up without
    // converting them.
    return {
      math: this.text('sat.math'),
      total_of_min: this.number('sat.total_of_min'),
      verbal: this.text('sat.verbal'),
      writing: this.text('sat.writing'),
    };
  }
  get act() {
    // Keeps the nesting of the record, so callers follow the same path as in the service's answer.
    return { composite_score: { top_75_percent: this.number('act.composite_score.top_75_percent') } };
  }
  get highschool_class() {
    return {
      top_10p: this.number('highschool_class.top_10p'),
      top_25p: this.number('highschool_class.top_25p'),
      top_50p: this.number('highschool_class.top_50p'),
    };
  }
  get acceptance_rate() {
    return this.number('acceptance_rate');
  }
  get percent_admitted_who_enroll() {
    return this.number('percent_admitted_who_enroll');
  }
  get cost() {
    // Both states have the same two figures, so one helper builds the path for either:
    // of('in_state') reads "cost.in_state.tuition_and_fees" and its neighbour.
    const of = (state: 'in_state' | 'out_of_state') => ({
      total_on_campus: this.number(`cost.${state}.total_on_campus`),
      tuition_and_fees: this.number(`cost.${state}.tuition_and_fees`),
    });
    return {
      general: {
        other_expenses: this.number('cost.general.other_expenses'),
        room_and_board: this.number('cost.general.room_and_board'),
      },
      in_state: of('in_state'),
      out_of_state: of('out_of_state'),
    };
  }
}

/**
 * One shape for the total of a test and for its four skills. The least score and the recommended
 * one are separate fields, and neither stands in for the other.
 */
class ScoreRequirement extends RecordModel {
  get description() {
    return this.text('description');
  }
  get description_en() {
    return this.text('description_en');
  }
  get is_recommended() {
    return this.flag('is_recommended');
  }
  get required() {
    return this.flag('required');
  }
  get min() {
    return this.number('min');
  }
  get recommended() {
    return this.number('recommended');
  }
}

/**
 * The description here belongs to the test as a whole; each score below has one of its own.
 */
class EnglishTestRequirement extends RecordModel {
  get description() {
    return this.text('description');
  }
  get description_cn() {
    return this.text('description_cn');
  }
  get type() {
    return this.text('type');
  }
  get total() {
    return this.part('total', () => ScoreRequirement);
  }
  get listening() {
    return this.part('listening', () => ScoreRequirement);
  }
  get reading() {
    return this.part('reading', () => ScoreRequirement);
  }
  get speaking() {
    return this.part('speaking', () => ScoreRequirement);
  }
  get writing() {
    return this.part('writing', () => ScoreRequirement);
  }
}

class EnglishRequirement extends RecordModel {
  get either_ibt_or_ielts() {
    return this.flag('either_ibt_or_ielts');
  }
  get show_english_exemption_note() {
    return this.flag('show_english_exemption_note');
  }
  /**
   * Program.examScores reads this test by the path "requirement.english.ibt" without going through
   * these classes, so a renamed key has to change in both places.
   */
  get ibt() {
    return this.part('ibt', () => EnglishTestRequirement);
  }
  get ielts() {
    return this.part('ielts', () => EnglishTestRequirement);
  }
  get toefl() {
    return this.part('toefl', () => EnglishTestRequirement);
  }
}

export class ProgramRequirement extends RecordModel {
  /**
   * Covers English alone. Program reads the grade and the graduate exams from the same section by
   * path.
   */
  get english() {
    return this.part('english', () => EnglishRequirement);
  }
}

export class Deadline extends RecordModel {
  /** Such as "2026-12-01". */
  get date() {
    // Stays text because Program cuts the day from its first ten characters. It may also hold a
    // time with an offset, or words, which Program does not count as a deadline.
    return this.text('date');
  }
  get name() {
    return this.text('name');
  }
}

/**
 * Not exported: instances are reached through the paragraphs of a DetailCard.
 */
class Paragraph extends RecordModel {
  get title() {
    return this.text('title');
  }
  get description_html() {
    return this.text('description_html');
  }
  get is_trial() {
    return this.flag('is_trial');
  }
}

export class DetailCard extends RecordModel {
  get title() {
    return this.text('title');
  }
  get paragraphs() {
    return this.many('paragraphs', () => Paragraph);
  }
}
