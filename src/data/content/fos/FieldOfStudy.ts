/*
 * Presents everything the page of a major tells, read from one nested raw record. `FieldOfStudy`
 * is the root: its getters reach into the record by dotted path and either return plain values or
 * wrap lists in the small models above it. Some values are derived on the way, such as ranks from
 * list order, a percentage from a fraction, or career stages from separately named fields. Missing
 * data mostly shows up as an empty string, zero or an empty list, so callers test for those.
 */
import { latest, type Raw, RecordModel } from '#/core/records';
import { Institute } from '#/data/content/institute/Institute';
import { fieldIconUrl } from './FieldOfStudyBasicInfo';

/** A thread of the community with its first answer. */
class ThreadReference extends RecordModel {
  get title() {
    return this.text('title');
  }
  get threadId() {
    return this.text('thread_id');
  }
  /** Both empty while nobody has answered. */
  get reply() {
    return this.text('thread.replies.0.content.excerpt');
  }
  get replyId() {
    return this.text('thread.replies.0.id');
  }
}

/**
 * Serves both the celebrities and the professors of a major.
 */
class Person extends RecordModel {
  get name() {
    return this.text('name');
  }
  get introduction() {
    return this.text('introduction');
  }
  /**
   * Prefers the institute's localized name and falls back to its plain `name` when that is empty.
   */
  get instituteName() {
    return this.localized('institute.wikipedia.localized_name') || this.text('institute.name');
  }
  get website() {
    return this.text('website');
  }
  get imageURL() {
    return this.text('image');
  }
}

class RelatedSubfield extends RecordModel {
  /**
   * The second argument comes from `FieldOfStudy.relatedSubfields`, which hands its own `cnName`
   * to `many`. `tagKey` is assigned only after `super` returns, so the base constructor can't read
   * it.
   */
  constructor(
    dict: Raw,
    /** The Chinese name of the major to which it is related. */
    readonly tagKey: string,
  ) {
    super(dict);
  }
  get fosKey() {
    return this.text('field_of_study_key');
  }
  /**
   * Just the first entry of the `subfields` list; with an empty list the name is empty, and
   * `relatedSubfields` then drops the record.
   */
  get name() {
    return this.text('subfields.0');
  }
  get iconUrl() {
    return fieldIconUrl(this.fosKey);
  }
}

export class FirstImpression extends RecordModel {
  get content() {
    return this.text('content');
  }
  get image() {
    return this.text('image');
  }
}

/** A word that means something else in everyday life. */
export class Homology extends RecordModel {
  get commonWord() {
    return this.text('common_word');
  }
  get fosWord() {
    return this.text('field_of_study_word');
  }
}

export class HotTopic extends RecordModel {
  get title() {
    return this.text('title');
  }
  get explanation() {
    return this.text('explanation');
  }
}

class Subfield extends RecordModel {
  get name() {
    return this.text('name');
  }
  get overview() {
    return this.text('overview');
  }
  get courseDescription() {
    return this.text('course_description');
  }
  get relatedDepartment() {
    return this.text('related_department');
  }
}

class Journal extends RecordModel {
  get issn() {
    return this.text('ISSN');
  }
  get name() {
    return this.text('name');
  }
  get image() {
    return this.text('image');
  }
  get url() {
    return this.text('url');
  }
}

export class Skill extends RecordModel {
  get title() {
    return this.text('title');
  }
  get content() {
    return this.text('content');
  }
}

class SalaryInfo extends RecordModel {
  get stat_year() {
    return this.number('stat_year');
  }
  get work_country() {
    return this.text('work_country');
  }
  get price() {
    return this.number('annual_salary_average.price');
  }
}

class Employer extends RecordModel {
  get name() {
    return this.text('name');
  }
  get instituteSlug() {
    return this.text('institute_slug');
  }
  get introduction() {
    return this.text('introduction');
  }
  get logo() {
    return this.text('logo');
  }
  get website() {
    return this.text('website');
  }
}

/** Where graduates go; the share is a fraction. */
class Region extends RecordModel {
  get name() {
    return this.text('name');
  }
  get popularityPercentage() {
    return this.number('popularity_percentage');
  }
  get popularityRanking() {
    return this.number('popularity_ranking');
  }
}

class Industry extends RecordModel {
  get name() {
    return this.text('name');
  }
  get percentage() {
    return this.number('percentage');
  }
}

/** A career to which a major leads. */
class FOSIntegrationCareer extends RecordModel {
  get key() {
    return this.text('key');
  }
  get name() {
    return this.inEitherLanguage('name');
  }
  get cnName() {
    return this.text('name.cn');
  }
  get introduction() {
    return this.text('introduction');
  }
  /** What the first years are like. */
  get careerCycle() {
    // Bounds of the stages in years, kept as strings because they become part of the field names
    // below. A new span needs matching `year_…` fields in the record.
    const spans = [
      ['0', '2'],
      ['2', '6'],
      ['6', '10'],
    ] as const;
    // A stage stays only if it has a value other than "0". With "a" for years 0 to 2, null for 2
    // to 6 and "c" for 6 to 10, two stages remain, still in order of time.
    return spans
      .map(([fromYear, toYear]) => {
        // The description sits under the bare key, such as `year_0_2`, and its heading under the
        // same key with `_name` added.
        const stage = `career_path.career_cycle.year_${fromYear}_${toYear}`;
        return { fromYear, toYear, name: this.text(`${stage}_name`), value: this.text(stage) };
      })
      .filter(({ value }) => value && value !== '0');
  }
}

/** Figures by which majors are ranked. */
class FieldOfStudyStat extends RecordModel {
  get opportunity_competition_count() {
    return this.number('opportunity_competition_count');
  }
  get opportunity_conference_count() {
    return this.number('opportunity_conference_count');
  }
  get opportunity_lecture_forum_research_count() {
    return this.number('opportunity_lecture_forum_research_count');
  }
  get other_study_abroad_proportion() {
    return this.number('other_study_abroad_proportion');
  }
  get other_study_abroad_rank() {
    return this.number('other_study_abroad_rank');
  }
  get career_salary_average_annual_growth_rate() {
    return this.number('career_salary_average_annual_growth_rate');
  }
  get institute_gradution_settled_undergraduate_from_fos_score() {
    return this.number('institute_gradution_settled_undergraduate_from_fos_score');
  }
  get institute_china_double_first_class_disciplines_count_by_fos() {
    return this.number('institute_china_double_first_class_disciplines_count_by_fos');
  }
}

/** Posts in the civil service that were open to a major in one year. */
class CivilService extends RecordModel {
  get year() {
    return this.number('year');
  }
  get available_job_num_country_level() {
    return this.number('available_job_num_country_level');
  }
}

class CareerData extends RecordModel {
  /**
   * The record holds a list, which `latest` reduces to a single entry, so callers don't get an
   * array here.
   */
  get gongwuyuan() {
    return latest(this.many('gongwuyuan', () => CivilService));
  }
}

class ApplicationData extends RecordModel {
  get overview() {
    return this.text('overview');
  }
  get competition_fierceness_rating() {
    return this.number('competition_fierceness_rating');
  }
}

/**
 * A nested view of the same `data` subtree from which many getters of `FieldOfStudy` read
 * directly; it covers just a part of its career and application branches.
 */
class FieldOfStudyData extends RecordModel {
  get career() {
    return this.part('career', () => CareerData);
  }
  get application() {
    return this.part('application', () => ApplicationData);
  }
}

/** A major with all that its page tells. Ratios and shares are fractions. */
export class FieldOfStudy extends RecordModel {
  get fosKey() {
    return this.text('key');
  }
  get localizedName() {
    return this.inEitherLanguage('name');
  }
  get cnName() {
    return this.text('name.cn');
  }
  get enName() {
    return this.text('name.en');
  }
  /**
   * Built from the key alone, the same way as for majors in lists, so both show the same icon.
   */
  get iconUrl() {
    return fieldIconUrl(this.fosKey);
  }
  get category() {
    return this.text('category_2');
  }
  get hide_from_list() {
    return this.flag('hide_from_list');
  }

  get overview() {
    return this.text('data.studies.overview');
  }
  /**
   * Joined with the full-width comma used in Chinese text, as the exam majors are further down.
   */
  get relatedDepartments() {
    return this.texts('related_departments').join('，');
  }
  get relatedSubfields() {
    // Passes the Chinese name on as each subfield's `tagKey`. Entries lacking a key or a name are
    // removed, so an entry with the key "law" but no subfields does not appear.
    return this.many('related_subfields', () => RelatedSubfield, this.cnName).filter(
      ({ fosKey, name }) => fosKey && name,
    );
  }
  get history() {
    return this.text('history');
  }
  get firstImpressions() {
    return this.many('first_impressions', () => FirstImpression);
  }
  get homologies() {
    return this.many('homologies', () => Homology);
  }
  get hotTopics() {
    return this.many('hot_topics', () => HotTopic);
  }
  get majorAnalysis() {
    return this.many('major_analysis', () => ThreadReference);
  }
  get misunderstandings() {
    return this.many('misunderstandings', () => ThreadReference);
  }
  get interviews() {
    return this.many('interviews', () => ThreadReference);
  }
  get comments() {
    return this.many('comments', () => ThreadReference);
  }
  get celebrities() {
    return this.many('celebrities', () => Person);
  }
  /** The best first. */
  get rankedInstitutes() {
    // The rank is the position in the list, not a field of the record: the first institute gets
    // "1", the second "2". Filtering or sorting before this step would therefore change the ranks.
    return this.many('ranked_institute.items', () => Institute).map((institute, index) => ({
      instituteId: institute.docId,
      slug: institute.slug,
      name: institute.name,
      logoURL: institute.logoUrl,
      ranking: String(index + 1),
      location: [institute.regionName, institute.state].filter(Boolean).join(' '),
    }));
  }

  get ratioIntro() {
    return this.text('ratio_intro');
  }
  get ratioFemaleToMale() {
    return this.number('ratio_female_to_male');
  }
  get ratioScienceToArt() {
    return this.number('ratio_science_to_art');
  }
  get examMajors() {
    return this.texts('national_college_entrance_exam_majors').join('，');
  }

  get subfieldsOverview() {
    return this.text('data.studies.subfields_overview');
  }
  get subfields() {
    return this.many('data.studies.subfields', () => Subfield);
  }
  get journals() {
    return this.many('data.studies.journals', () => Journal);
  }
  get journalSummaryLink() {
    return this.text('data.studies.journal_summary_link');
  }
  get skills() {
    return this.many('data.studies.skills', () => Skill);
  }
  get professors() {
    return this.many('data.studies.professors', () => Person);
  }

  get applicationOverview() {
    return this.text('data.application.overview');
  }

  get careerOverview() {
    return this.text('data.career.overview');
  }
  get numberOfGraduate() {
    return this.number('data.career.num_graduate');
  }
  /**
   * Takes out white space inside the text too, line breaks included, which `trim` would leave: " 多
   * \n少" becomes "多少".
   */
  get introGraduate() {
    return this.text('data.career.intro_graduate').replace(/\s/g, '');
  }
  /** Such as "86.00%": the service knows it to the percent. */
  get rateOfEmployment() {
    // Zero stands for an unknown rate here, and gives an empty string instead of "0.00%".
    const rate = this.number('data.career.rate_employment');
    // Rounding is needed because the product may fall just short of a whole number: 0.29 * 100 is
    // 28.999999999999996 in floating point, which must show as "29.00%". The decimals are fixed
    // text, not computed.
    return rate ? `${Math.round(rate * 100)}.00%` : '';
  }
  get introEmployment() {
    return this.text('data.career.intro_employment').replace(/\s/g, '');
  }
  /** In US dollars. */
  get numOfAverageAnnualSalary() {
    // Takes the first entry for the year 2013 and the country "us"; figures for other years or
    // countries are passed over. Without such an entry the result is undefined, while an entry
    // that lacks a price gives 0, so callers have to expect both.
    const infos = this.many('data.career.salary_infos', () => SalaryInfo);
    return infos.find(info => info.stat_year === 2013 && info.work_country === 'us')?.price;
  }
  /**
   * Describes the source of the figure picked just above, a survey ending in 2013. It is fixed
   * text, so changing the year or country there means changing this as well.
   */
  get introOfAverageAnnualSalary() {
    return '数据来源于美国人口调查局2009-2013年的社区调查，调查了25-29岁受过大学教育的人群所属的专业及平均工资（美元/年）';
  }
  get salaryOverview() {
    return this.text('data.career.salary_overview');
  }
  /** By years of work. */
  get expectedSalary() {
    return this.numbers('data.career.expected_salary');
  }
  get regionDistribution() {
    return this.many('data.career.region_distribution', () => Region);
  }
  get industryAfterGraduation() {
    return this.many('data.career.industry_after_graduation', () => Industry);
  }
  /**
   * Each one works out its own `careerCycle` from the fields of its record.
   */
  get careers() {
    return this.many('data.career.related_careers', () => FOSIntegrationCareer);
  }
  get employers() {
    return this.many('data.career.employers', () => Employer);
  }

  get stat() {
    return this.part('stat', () => FieldOfStudyStat);
  }
  /**
   * Wraps the subtree as models, for values such as the civil service posts that have no getter
   * directly on this class.
   */
  get data() {
    return this.part('data', () => FieldOfStudyData);
  }
}
