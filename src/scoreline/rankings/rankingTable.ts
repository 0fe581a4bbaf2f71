/*
 * Holds, for each known ranking, its label and unit, how its figure is read from a ranked record,
 * and which page tells more. Small functions turn a path into a Reader; the four families list
 * their rows under the service's keys, with the limits of their search and a usual page. On
 * loading, the rows become Ranking objects in one map by entry key, so the families and entryKey
 * must be defined before it. rankingOf looks a ranking up there and makes a bare one for a key
 * that the map lacks.
 */
import type { Destination } from '#/app/routes';
import { latest, RecordModel } from '#/core/records';
import { FieldOfStudy } from '#/data/content/fos/FieldOfStudy';
import { Institute } from '#/data/content/institute/Institute';
import { I18n, type MessageKey } from '#/i18n/I18n';

export type RankingKind = 'institute' | 'field_of_study' | 'company';
/**
 * A missing figure can be undefined, empty text or 0, depending on the reader that the row uses.
 */
type Value = string | number | undefined;

/** Finds a figure in the record of one that is ranked. */
type Reader = (record: Figures) => Value;

/**
 * Gives the readers below their access to a record by path, and adds counting and the choice of
 * the latest entry. The overrides only forward, but being public here they can be called from
 * outside the class, as read does.
 */
class Figures extends RecordModel {
  get year() {
    // NaN for a missing year is neither earlier nor later than any other in a comparison, where 0
    // would pass for a real year.
    return this.number('year', Number.NaN);
  }
  /**
   * Without a fallback of its own, a missing figure reads as 0; fixed therefore shows '0.0' for an
   * empty record.
   */
  override number(path: string, otherwise?: number) {
    return super.number(path, otherwise);
  }
  /**
   * Drops the fraction: 12.7 gives 12.
   */
  override whole(path: string) {
    return super.whole(path);
  }
  /**
   * Gives empty text where the path leads to nothing.
   */
  override text(path: string) {
    return super.text(path);
  }
  /**
   * Anything but a list counts as 0, so missing disciplines look the same as none.
   */
  count(path: string) {
    const list = this.value(path);
    return Array.isArray(list) ? list.length : 0;
  }
  /**
   * The entries are Figures too, so the same readers work on them as on the whole record.
   */
  latest(path: string) {
    return latest(this.many(path, () => Figures));
  }
}

/**
 * Takes the method first, then the path, and the record last, so that a row needs to name only the
 * path. The call goes through the record, which keeps this bound:
 * read('whole')('career.five_year_salary') calls record.whole with that path.
 */
const read =
  (how: 'number' | 'whole' | 'count' | 'text') =>
  (path: string): Reader =>
  record =>
    record[how](path);
/**
 * Leaves the figure unrounded and gives 0 where it is missing; rows that must tell missing from 0
 * use known.
 */
const number = read('number');
const whole = read('whole');
const count = read('count');
/** Empty where nothing is known. */
const known = read('text');
/**
 * Gives text, so closing zeros stay: 0.5 with 4 places is '0.5000'.
 */
const fixed =
  (path: string, places: number): Reader =>
  record =>
    record.number(path).toFixed(places);
/** A share of 1 in percent. It is rounded as it is stored: a hundred times as much would already be inexact. */
const pct =
  (path: string): Reader =>
  record =>
    (100 * Number(record.number(path).toFixed(4))).toFixed(2);
/** The same, but empty where nothing is known. */
const knownPct =
  (path: string): Reader =>
  record =>
    known(path)(record) && pct(path)(record);
/** Of yearly figures those of the latest year. */
const yearly =
  (path: string, figure: Reader, without?: Value): Reader =>
  record => {
    // The entry is chosen by its year alone, before the figure is read. With 0.9 for 2021 and an
    // entry for 2023 without a ratio, pct reads the one of 2023 and gives '0.00'.
    const year = record.latest(path);
    // The fallback covers only a record without any entry; what a missing figure within the entry
    // gives is up to the inner reader.
    return year ? figure(year) : without;
  };
/**
 * Leaves the rounding to Institute, which makes 0.145 into 15 and a stored 0 into 50. The men's
 * share is 100 less this, so the two rankings add up: 0.4567 gives 46 and 54.
 */
const women = ({ dict }: Figures) => new Institute(dict).percentFemale;

/**
 * Only describes where to go; navigating is left to the caller.
 */
type Target = (id: string) => Destination;

const institute: Target = slug => ({ routeName: 'institute', params: { slug } });
/**
 * The same route as the plain institute page, but opened on a given tab; the four below have
 * routes of their own.
 */
const resources: Target = slug => ({ routeName: 'institute', params: { slug, defaultTab: 'growth_resourcese' } });
const introduction: Target = slug => ({ routeName: 'institute_in_jianjie', params: { slug } });
const admissions: Target = slug => ({ routeName: 'institute_in_zhaosheng', params: { slug } });
const graduates: Target = slug => ({ routeName: 'institute_in_biye', params: { slug } });
const faculty: Target = slug => ({ routeName: 'institute_in_shizi', params: { slug } });
const company: Target = slug => ({ routeName: 'company_detail', params: { slug } });
/**
 * Called without a part it gives the plain page of the field. The type of part has no fosKey, so
 * spreading it last can't replace the id.
 */
const field =
  (part: { dbPageKind?: string; defaultTab?: string } = {}): Target =>
  fosKey => ({ routeName: 'field_of_study', params: { fosKey, ...part } });
const jobs = field({ dbPageKind: 'find_a_job' });
const opportunities = field({ defaultTab: 'opportunity' });

/** Those in words of the catalogue are empty in English. */
type Unit = '' | '%' | '¥' | '$' | 'Mins' | 'km' | 'ge' | 'ren' | 'fen';

/**
 * The label is a key of the catalogue and not its text, so it can be translated when it is read.
 */
type Measure = [label: MessageKey, unit: Unit];

/**
 * These measures are shared by many rows: a change here alters the label or unit of each of them.
 */
const people: Measure = ['people_counting', 'ren'];
const amount: Measure = ['number', 'ge'];
const accepted: Measure = ['acceptance_rate', '%'];
const share: Measure = ['bl', '%'];

/** What the ranking goes by, and the page that tells more of it, where it isn't the family's own. */
type Row = [measure: Measure, value: Reader, target?: Target];

/**
 * A group of rankings that are searched with the same limits and lead to the same page unless a
 * row says otherwise.
 */
interface Family {
  kind: RankingKind;
  /** Limits the search to them. */
  search: { country?: string; exclude_country?: string[]; institute_kind?: string };
  target: Target;
  /**
   * By the key that the service sorts by. A key may recur in another family only if entryKey tells
   * the two apart; otherwise the later family would silently replace the earlier one in the map.
   */
  rows: Record<string, Row>;
}

/**
 * Inside yearly the second path starts from the chosen entry, not from the record:
 * local_enrollee_ratio is looked up in one entry of gaokao.enrollment. Rows that read their yearly
 * figure with known stay empty when the latest entry lacks it, while those with number show 0.
 */
const chinese: Family = {
  kind: 'institute',
  search: { country: 'cn' },
  target: institute,
  rows: {
    domestic_postgraduate_undergraduate_ratio: [
      ['entrance_rate', '%'],
      yearly('graduations', pct('domestic_postgraduate.undergraduate.ratio')),
      graduates,
    ],
    employment_undergraduate_ratio: [
      ['employment_rate', '%'],
      yearly('graduations', pct('employment.undergraduate.ratio')),
      graduates,
    ],
    five_year_salary: [['salary', '¥'], whole('career.five_year_salary'), graduates],
    institute_academic_lab_ratio: [['lab_index', ''], pct('stat.institute_academic_lab_ratio'), faculty],
    institute_entrepreneurship_ratio: [
      ['entrepreneurship_rate', '%'],
      pct('stat.institute_entrepreneurship_ratio'),
      graduates,
    ],
    institute_study_abroad_ratio: [['study_rate', '%'], pct('stat.institute_study_abroad_ratio'), graduates],
    man_percentage: [['boy_proportion', '%'], record => 100 - women(record), introduction],
    national_key_cultivated_disciplines: [amount, count('academics.national_key_cultivated_disciplines'), faculty],
    national_key_disciplines: [amount, count('academics.national_key_disciplines'), faculty],
    num_china_academy_of_science_fellow: [people, whole('student.num_china_academy_of_science_fellow'), faculty],
    num_master_programs: [['master_points', 'ge'], whole('student.num_master_programs'), faculty],
    num_phd_programs: [amount, whole('student.num_phd_programs'), faculty],
    num_undergrad: [['undergradautes', 'ren'], whole('student.num_undergrad'), introduction],
    opportunity_job_fair_count: [amount, number('stat.opportunity_job_fair_count'), resources],
    opportunity_lecture_forum_industry_count: [
      amount,
      number('stat.opportunity_lecture_forum_industry_count'),
      resources,
    ],
    opportunity_lecture_forum_research_count: [
      amount,
      number('stat.opportunity_lecture_forum_research_count'),
      resources,
    ],
    women_percentage: [['girl_proportion', '%'], women, introduction],
    institute_gaokao_enrollee_rating: [['zhi_liang_index', ''], fixed('gaokao.enrollee_rating', 4)],
    institute_num_distinguished_young_scholars: [
      people,
      yearly('academics.distinguished_young_scholars', number('num'), 0),
    ],
    institute_num_yangtze_river_scholar: [people, number('academics.num_yangtze_river_scholar')],
    // The service's own names: the distance comes in minutes, the time in kilometres.
    institute_distance_to_train_station: [['time', 'Mins'], number('campus.distance_to_train_station')],
    institute_time_to_train_station_via_public: [
      ['distance', 'km'],
      fixed('campus.time_to_train_station_via_public', 1),
    ],
    institute_gaokao_enrollment_local_enrollee_ratio: [
      ['zsbl', '%'],
      yearly('gaokao.enrollment', pct('local_enrollee_ratio')),
      admissions,
    ],
    institute_student_independent_recruitment: [
      people,
      yearly('student.independent_recruitment', known('num_undergrad')),
      admissions,
    ],
    institute_student_recommended_admission: [
      people,
      yearly('student.recommended_admission', known('num_undergrad')),
      admissions,
    ],
    institute_gaokao_enrollment_num_enrollee: [people, yearly('gaokao.enrollment', number('num_enrollee')), admissions],
    institute_china_double_first_class_disciplines_count: [
      amount,
      count('china.double_first_class.disciplines'),
      faculty,
    ],
    institute_academics_num_thousand_talent_plan: [people, number('academics.num_thousand_talents_plan'), faculty],
    institute_gaokao_enrollment_num_majors: [amount, yearly('gaokao.enrollment', number('num_majors')), admissions],
    institute_student_foreign_students_ratio: [
      share,
      pct('stat.institute_student_foreign_students_ratio'),
      introduction,
    ],
    institute_student_num_foreign: [people, whole('student.num_foreign'), introduction],
    institute_campus_air_quality_infos_composite_rating: [
      ['zhi_liang_index', ''],
      yearly('campus.air_quality_infos', known('composite_rating')),
    ],
    institute_admission_master_num_enrollee_full_time_general: [
      people,
      yearly('admission.master', number('num_enrollee_full_time_general')),
    ],
    institute_admission_master_num_programs_full_time_professional: [
      amount,
      yearly('admission.master', number('num_programs_full_time_professional')),
    ],
    institute_admission_master_num_programs_full_time_academic: [
      amount,
      yearly('admission.master', number('num_programs_full_time_academic')),
    ],
    institute_admission_phd_num_programs_full_time_professional: [
      amount,
      yearly('admission.phd', number('num_programs_full_time_professional')),
    ],
    institute_admission_phd_num_programs_full_time_academic: [
      amount,
      yearly('admission.phd', number('num_programs_full_time_academic')),
    ],
    institute_admission_phd_num_enrollee_full_time_general: [
      people,
      yearly('admission.phd', number('num_enrollee_full_time_general')),
    ],
    institute_finance_china_national_scholarship_undergraduate_recipients_num: [
      people,
      yearly('finance.china_national_scholarship_undergraduate', known('recipients_num')),
    ],
    institute_info_num_alumni_of_chinese_academician: [people, number('info.num_alumni_of_chinese_academician')],
  },
};

/**
 * Institutes of every country but cn. No row names a page, so all lead to the plain institute
 * page. The acceptance rate uses knownPct: 0.07 gives '7.00' and a missing rate stays empty, where
 * the other shares here would show '0.00'.
 */
const foreign: Family = {
  kind: 'institute',
  search: { exclude_country: ['cn'] },
  target: institute,
  rows: {
    institutes_with_highest_sat_requirement: [
      ['sat_lowest_score', ''],
      number('undergrad_program.info.sat.total_of_min'),
    ],
    institutes_enroll_waiting_list_applicants_most: [
      accepted,
      pct('undergraduate.admission.num_students_waiting_list_proportion'),
    ],
    institutes_with_highest_gpa_requirement: [
      ['gpa_lowest_score', ''],
      fixed('undergraduate.admission.statistics.gpa.average_gpa', 2),
    ],
    institutes_enroll_excellent_high_students_most: [accepted, pct('undergrad_program.info.highschool_class.top_10p')],
    most_popular_institutes_among_admitted_applicants: [
      accepted,
      pct('undergrad_program.info.percent_admitted_who_enroll'),
    ],
    institutes_with_highest_early_action_admission_emroll_ratio: [
      accepted,
      pct('undergraduate.admission.early_admission.early_action_admission_percentage'),
    ],
    institutes_with_highest_toefl_ibt_requirement: [
      ['ibt_lowest_score', ''],
      number('undergrad_program.requirement.english.ibt.total.min'),
    ],
    institutes_with_highest_ielts_requirement: [
      ['ielts_lowest_score', ''],
      fixed('undergrad_program.requirement.english.ielts.total.min', 1),
    ],
    oversea_college_with_most_abundant_campus_activities: [amount, number('campus.club.num_registered')],
    institute_num_enrolled: [['ru_xue_num', 'ren'], number('undergraduate.admission.statistics.num_enrolled')],
    institute_num_total_applied: [
      ['shen_qing_num', 'ren'],
      number('undergraduate.admission.statistics.num_total_applied'),
    ],
    institute_num_full_time_faculty: [['quan_zhi_num', 'ren'], number('academics.num_full_time_faculty')],
    institute_num_part_time_faculty: [['jian_zhi_num', 'ren'], number('academics.num_part_time_faculty')],
    institute_act_composite_score: [
      ['act_score', 'fen'],
      number('undergrad_program.info.act.composite_score.top_75_percent'),
    ],
    institute_info_acceptance_rate: [accepted, knownPct('undergrad_program.info.acceptance_rate')],
    institute_undergraduate_scholarship_average_financial_aid: [
      ['quota', '$'],
      number('undergraduate.scholarship.average_financial_aid'),
    ],
    institute_undergraduate_scholarship_merit_based_gift_ratio: [
      ['hjbl', '%'],
      pct('stat.institute_undergraduate_scholarship_merit_based_gift_ratio'),
    ],
    institute_info_cost_out_of_state_tuition_and_fees: [
      ['tuition', '$'],
      number('undergrad_program.info.cost.out_of_state.tuition_and_fees'),
    ],
    institute_info_cost_out_of_state_total_on_campus: [
      ['spend', '$'],
      number('undergrad_program.info.cost.out_of_state.total_on_campus'),
    ],
    institute_academics_phd_teacher_percentage: [share, pct('academics.phd_teacher_percentage')],
    institute_student_faculty_ratio: [['ssb', '%'], pct('stat.institute_student_faculty_ratio')],
    institute_student_phd_teacher_ratio: [['ssb', '%'], pct('stat.institute_student_phd_teacher_ratio')],
    institute_student_num_countries_of_international_students: [
      ['gjs', 'ge'],
      number('student.num_countries_of_international_students'),
    ],
    institute_info_cost_general_room_and_board: [
      ['zsf', '$'],
      number('undergrad_program.info.cost.general.room_and_board'),
    ],
    institute_info_total_crime: [['fzsm', 'ge'], known('info.total_crime')],
    institute_undergraduate_housing_percentage_living_out: [share, pct('undergraduate.housing.percentage_living_out')],
    institute_undergraduate_transfer_accepted_percentage: [share, pct('undergraduate.transfer.accepted_percentage')],
    institute_student_out_of_state_percentage: [share, pct('student.out_of_state_percentage')],
    institute_student_international_students_ratio: [share, pct('stat.institute_student_international_students_ratio')],
    institute_student_num_international_undergraduate: [people, whole('student.num_international_undergraduate')],
    institute_undergraduate_scholarship_federal_state: [
      ['zxj', '$'],
      number('stat.institute_undergraduate_scholarship_federal_state'),
    ],
    institute_undergraduate_scholarship_all: [['jxj', '$'], number('stat.institute_undergraduate_scholarship_all')],
  },
};

/**
 * Companies come from the search for institutes, limited by institute_kind, and their records are
 * read in the same way; only the page differs.
 */
const companies: Family = {
  kind: 'company',
  search: { institute_kind: 'company' },
  target: company,
  rows: {
    position_not_intern_count: [['number', 'ren'], number('stat.position_not_intern_count')],
    position_intern_count: [amount, number('stat.position_intern_count')],
  },
};

/**
 * The search is an empty object and not absent, which tells that these can be asked for without
 * limits. The path ending in .5 takes the sixth entry of the expected salaries: a list of 1 to 6
 * gives '6', and one of five entries gives empty text.
 */
const fields: Family = {
  kind: 'field_of_study',
  search: {},
  target: field(),
  rows: {
    opportunity_lecture_forum_research_count: [
      amount,
      number('stat.opportunity_lecture_forum_research_count'),
      opportunities,
    ],
    opportunity_competition_count: [amount, number('stat.opportunity_competition_count'), opportunities],
    opportunity_conference_count: [amount, number('stat.opportunity_conference_count'), opportunities],
    other_study_abroad_rank: [
      ['liu_xue_index', '%'],
      pct('stat.other_study_abroad_proportion'),
      field({ dbPageKind: 'study_abroad' }),
    ],
    career_expected_salary: [['salary', '¥'], known('data.career.expected_salary.5'), jobs],
    major_with_highest_salary_after_oversea_study: [
      ['salary', '$'],
      ({ dict }) => new FieldOfStudy(dict).numOfAverageAnnualSalary,
      jobs,
    ],
    fos_ratio_female_to_male: [['girl_proportion', '%'], pct('ratio_female_to_male')],
    fos_career_civil_servant: [
      ['zhao_sheng_num', 'ren'],
      yearly('data.career.gongwuyuan', number('available_job_num_country_level'), 0),
    ],
    fos_gradution_settled_undergraduate: [
      ['employment_rate', '%'],
      pct('stat.institute_gradution_settled_undergraduate_from_fos_score'),
      jobs,
    ],
    fos_career_salary_average_annual_growth_rate: [
      ['zeng_zhang_rate', '%'],
      pct('stat.career_salary_average_annual_growth_rate'),
      jobs,
    ],
    fos_competition_fierceness_rating: [
      ['jing_zheng_index', 'fen'],
      fixed('data.application.competition_fierceness_rating', 2),
    ],
    institute_china_double_first_class_disciplines_count_by_fos: [
      amount,
      number('stat.institute_china_double_first_class_disciplines_count_by_fos'),
    ],
  },
};

/** One ranking, as far as the app knows it. */
export class Ranking {
  /**
   * Family and row are both given for a ranking of the table. A newer one has no row, and a family
   * only if its kind settles which one.
   */
  constructor(
    /** The statistic by which the service sorts. */
    readonly key: string,
    readonly kind: string,
    private readonly family?: Family,
    private readonly row?: Row,
  ) {}

  get entryKey() {
    // Calls the function of the module, not this getter.
    return entryKey(this.key, this.kind);
  }
  /** The service counts the lectures of institutes year by year. */
  get isYearly() {
    // The two keys differ only for the lectures of institutes, so this is false for every other
    // ranking, including the lectures of fields of study.
    return this.entryKey !== this.key;
  }
  /** Absent where the service can't be asked for it. */
  get search() {
    // Not to be confused with the empty object of the fields of study, which is a search without
    // limits.
    return this.family?.search;
  }
  /** Absent, as its values are, for a ranking that is newer than the app. */
  get label() {
    // Looked up on each read, so it follows the language of the moment.
    return this.row && I18n.t[this.row[0][0]];
  }
  get unit() {
    const unit = this.row?.[0][1] ?? '';
    // These three are keys of the catalogue; the symbols, and the empty unit of a missing row,
    // pass through as they are.
    return unit === 'ge' || unit === 'ren' || unit === 'fen' ? I18n.t[unit] : unit;
  }
  valueOf({ dict }: RecordModel) {
    // Wraps the same raw data in Figures, so any model of a ranked record will do, whatever its
    // class.
    return this.row?.[1](new Figures(dict));
  }
  /** Where more is told of one that is ranked. */
  target(id: string) {
    // The row's own page goes before the family's. The family is sure to be there, because the
    // table passes it along with every row.
    return this.row && (this.row[2] ?? this.family!.target)(id);
  }
}

/**
 * The one key that stands in two families, chinese and fields.
 */
const lectures = 'opportunity_lecture_forum_research_count';

/** Institutes and majors are ranked by their lectures under one key. All but the list itself name the institutes' longer. */
export const entryKey = (key: string, kind: string | undefined) =>
  key === lectures && kind === 'institute' ? `institute_${key}` : key;

/**
 * Filled by entry key: by the bare key, the lectures of fields of study, which come later, would
 * overwrite those of institutes.
 */
const rankings = new Map(
  [chinese, foreign, companies, fields].flatMap(family =>
    Object.entries(family.rows).map(([key, row]) => {
      const ranking = new Ranking(key, family.kind, family, row);
      return [ranking.entryKey, ranking] as const;
    }),
  ),
);

/**
 * In the order of the families and of their rows, as a Map keeps the order of insertion. Both
 * rankings by lectures are in it, so one value of key occurs twice.
 */
export const allRankings = [...rankings.values()];

/** By either of its keys. The kind, which links may leave out, only tells the two rankings by lectures apart. */
export function rankingOf(key: string, kind?: string): Ranking {
  // Only these two kinds point to a single family. Institutes have two, with opposite limits on
  // the country, so a newer ranking of theirs gets no family and hence no search.
  const newer = [companies, fields].find(family => family.kind === kind);
  // The short lectures key finds the ranking of institutes only with the kind 'institute'; without
  // a kind it finds that of fields of study. The long key needs no kind. For other known keys the
  // kind is ignored, even if it doesn't fit. An unknown key gives a ranking without label, value
  // or target, counted as 'institute' if no kind came with it.
  return rankings.get(entryKey(key, kind)) ?? new Ranking(key, kind ?? 'institute', newer);
}
