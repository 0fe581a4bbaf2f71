/*
 * Reads the records of careers, from the short form in lists to everything on a career's page. The
 * getters compute their values from the record's paths at each reading and keep nothing
 * themselves. Related records, such as books or companies, are wrapped in their own small classes.
 * Where a chart or table would mislead with partial data, the getter gives an empty list instead,
 * which callers have to expect.
 */
import { RecordModel } from '#/core/records';
import { settings } from '#/core/settings';
import { storedPngUrl } from '#/core/siteAddresses';
import { Course } from '#/data/content/Course';
import { FieldOfStudyBasicInfo } from '#/data/content/fos/FieldOfStudyBasicInfo';
import { Company } from '#/data/content/institute/companies';
import { message } from '#/i18n/I18n';

/**
 * An empty key is passed on as it is, so it doesn't become a path to a folder without a file name.
 */
export const careerIconUrl = (key: string) => storedPngUrl(key && `career/icons/${key}`);

/** A career or a category of careers, as lists show it. */
export class CareerItem extends RecordModel {
  get key() {
    return this.text('key');
  }
  get name() {
    return this.inEitherLanguage('name');
  }
  /**
   * The Chinese name whatever the language of the app, unlike the name above.
   */
  get cnName() {
    return this.text('name.cn');
  }
  get logoUrl() {
    return careerIconUrl(this.key);
  }
}

export class CareerCategory extends CareerItem {
  get subcategories() {
    return this.many('category2', () => CareerItem);
  }
}

class Described extends RecordModel {
  get name() {
    return this.text('name');
  }
  get description() {
    return this.text('description');
  }
  get importance() {
    return this.number('importance?');
  }
}

class Celebrity extends RecordModel {
  get name() {
    return this.text('name');
  }
  get image() {
    return this.text('image');
  }
  get introduction() {
    return this.text('introduction');
  }
  /** Where the person is: an institute, a company or both. */
  get places() {
    // Empty names are dropped, so there are none, one or two, with the institute first.
    return [this.text('institute.name'), this.text('company.name')].filter(Boolean);
  }
}

class Book extends RecordModel {
  get name() {
    return this.inEitherLanguage('name');
  }
  get image() {
    return this.text('image');
  }
  get issn() {
    return this.text('ISSN');
  }
  /**
   * Only the first of the book's websites counts.
   */
  get url() {
    return this.text('websites.0.url');
  }
}

class QuestionLink extends RecordModel {
  get title() {
    return this.text('title');
  }
  get threadId() {
    return this.text('thread_id');
  }
}

/**
 * These are keys of the data as well as the source of the labels, which cut off "year_" by its
 * length: "year_0_2" becomes "0-2年".
 */
const afterGraduation = ['year_0_2', 'year_2_4', 'year_4_6', 'year_6_8', 'year_8_10'] as const;
/**
 * Here the label drops the first four letters: "year2012" becomes "2012年".
 */
const recentYears = ['year2012', 'year2013', 'year2014', 'year2015', 'year2016'] as const;
const degrees = ['bachelor', 'doctorate', 'high_school', 'junior_college', 'master'] as const;
const levels = ['junior', 'intermediate', 'senior'] as const;
const stages = ['0_2', '2_6', '6_10'] as const;

/** Of long lists the page shows no more. */
const MOST = 5;

/** A career with all that its page tells. Shares are fractions. */
export class Career extends CareerItem {
  get category1() {
    return this.text('category1');
  }
  get category2() {
    return this.text('category2');
  }
  get url() {
    // Nothing is put between host and path, so the host has to end with its own slash.
    return `${settings.siteHost}qvcareer/${this.key}/`;
  }
  get briefIntroduction() {
    return this.text('brief_introduction');
  }
  get positionRequirement() {
    return this.text('position_requirement');
  }

  /** One salary for each label. A single 0 makes the whole series worthless; what is missing leaves a gap. */
  private salaries(path: string, years: readonly string[], labelOf: (year: string) => string) {
    // Taken raw, because a missing salary must stay distinct from a real 0.
    const values = years.map(year => this.value(`career_path.${path}.${year}`));
    // At least one true number is needed; text made of digits doesn't count as one.
    if (values.includes(0) || !values.some(Number.isFinite)) return [];
    // 5000, nothing and 7000 give three points, the middle one without a value, so the labels keep
    // their places.
    return years.map((year, index) => ({
      label: labelOf(year),
      value: typeof values[index] === 'number' ? values[index] : undefined,
    }));
  }
  get annualSalaryAfterGraduation() {
    return this.salaries(
      'annual_salary_after_graduation',
      afterGraduation,
      year => `${year.slice(5).replace('_', '-')}年`,
    );
  }
  get recent5yearSalary() {
    return this.salaries('recent_5year_salary', recentYears, year => `${year.slice(4)}年`);
  }
  /** All three stages of a career, or none. */
  get careerCycle() {
    // The stage "0_2" reads its name from "year_0_2_name" and its text from "year_0_2".
    const all = stages.map(stage => ({
      name: this.text(`career_path.career_cycle.year_${stage}_name`),
      value: this.text(`career_path.career_cycle.year_${stage}`),
    }));
    return all.every(({ name, value }) => name && value) ? all : [];
  }

  get degreeDistribution() {
    // Degrees with a share of 0 are left out; the others keep the order of the list above.
    return degrees
      .map(degree => ({ degree, value: this.number(`info.degree_distribution.${degree}`) }))
      .filter(({ value }) => value !== 0);
  }
  get positionExamples() {
    // The name serves twice, for the heading's message and for the path of the text. A level
    // without text is dropped with its heading.
    return levels
      .map(level => `${level}_position_examples`)
      .map(name => ({ title: message('career_', name) ?? '', text: this.text(`info.position_examples.${name}`) }))
      .filter(({ text }) => text);
  }

  private grouped(path: string) {
    // Cut before the split, so both groups together hold at most five. With importances 80, 60,
    // 50, 30, 10 and 90, the core gets 80 and 60, the supplement 50, 30 and 10, and the 90 is
    // lost.
    const all = this.many(path, () => Described).slice(0, MOST);
    return {
      core: all.filter(({ importance }) => importance > 50),
      supplement: all.filter(({ importance }) => importance <= 50),
    };
  }
  get tasks() {
    return this.grouped('info.task');
  }
  get abilities() {
    return this.grouped('info.relevant_abilities');
  }
  get certificates() {
    // Not cut to five, unlike the skills.
    return this.many('info.relevant_certificates', () => Described);
  }
  get skills() {
    return this.many('info.relevant_skills', () => Described).slice(0, MOST);
  }
  get celebrities() {
    return this.many('info.relevant_celebrities', () => Celebrity);
  }
  get courses() {
    return this.many('info.relevant_course_cores', () => Course);
  }
  get books() {
    return this.many('info.relevant_books_value', () => Book);
  }
  get companies() {
    return this.many('info.relevant_companies', () => Company);
  }
  get questions() {
    return this.many('info.relevant_question_answer', () => QuestionLink);
  }
  /** Those that lead here first, each once. */
  get majors() {
    // The main fields go first, so that the copy kept below is the one from their list.
    const all = ['main_field_of_studies', 'field_of_studies'].flatMap(path =>
      this.many(path, () => FieldOfStudyBasicInfo),
    );
    // Keeps a major only where its key first occurs: a, b followed by b, c gives a, b, c.
    return all.filter((major, index) => all.findIndex(({ key }) => key === major.key) === index);
  }
  get relatedCareers() {
    // The short form is enough here, as these are only entries of a list.
    return this.many('relevant_careers', () => CareerItem);
  }
}
