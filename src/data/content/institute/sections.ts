/*
 * Turns the nested sections of an institute's raw record into models whose getters, bar one
 * derived count, bear the name of the key they read. Plain values are read by key, a nested object
 * is wrapped by `part`, and a list of objects by `many`. Where a list holds yearly entries,
 * `latest` reduces it to a single one, so callers get one set of figures and not a history. The
 * exported sections do not refer to one another; the classes that are not exported are reached
 * through them.
 */
import { inPercent } from '#/core/figures';
import { latest, RecordModel } from '#/core/records';

// What an institute's record tells in sections. Ratios and percentages are fractions, unless a getter says otherwise.

/** Yearly figures. An entry without a year is never the latest. */
class YearFigures extends RecordModel {
  /**
   * NaN stands in for a missing year because every ordering comparison with NaN is false. A
   * fallback such as 0 would take part in comparisons like a real year.
   */
  get year() {
    return this.number('year', Number.NaN);
  }
}

/**
 * Adds only the figure itself. The inherited `year` is what marks which entry is the latest, so a
 * new kind of yearly figure should extend the same base to get the NaN fallback.
 */
class Recipients extends YearFigures {
  get recipients_num() {
    return this.number('recipients_num');
  }
}

class AirQuality extends YearFigures {
  get composite_rating() {
    return this.number('composite_rating');
  }
}

class Scholars extends YearFigures {
  get num() {
    return this.number('num');
  }
}

/**
 * Serves two separate lists of the student section, independent recruitment and recommended
 * admission, whose entries have the same shape.
 */
class Undergraduates extends YearFigures {
  get num_undergrad() {
    return this.number('num_undergrad');
  }
}

export class InstituteInfoSection extends RecordModel {
  get address() {
    return this.text('address');
  }
  get email() {
    return this.text('email');
  }
  /** A word of the service: "public", "private", or one for a joint venture. */
  get public_or_private() {
    return this.text('public_or_private');
  }
  /** Keys. */
  get institute_leagues() {
    return this.texts('institute_leagues');
  }
  get num_alumni_of_chinese_academician() {
    return this.number('num_alumni_of_chinese_academician');
  }
}

export class InstituteFinanceSection extends RecordModel {
  /**
   * Gives one yearly entry and not the list. There may be none, for example when the list is
   * empty, so callers must allow for a missing value before they read `recipients_num`.
   */
  get china_national_scholarship_undergraduate() {
    return latest(this.many('china_national_scholarship_undergraduate', () => Recipients));
  }
}

/**
 * Extends RecordModel directly and reads its own `year` without the NaN fallback of YearFigures,
 * so a missing year takes the usual default of `number`.
 */
class GraduateAdmissionYear extends RecordModel {
  get year() {
    return this.number('year');
  }
  get num_enrollee_full_time_general() {
    return this.number('num_enrollee_full_time_general');
  }
  get num_programs_full_time_professional() {
    return this.number('num_programs_full_time_professional');
  }
  get num_programs_full_time_academic() {
    return this.number('num_programs_full_time_academic');
  }
}

/** Of postgraduates. */
export class InstituteAdmissionSection extends RecordModel {
  /**
   * Chosen independently of `phd`: if the master list ends in 2020 and the doctoral one in 2019,
   * the two getters describe different years. Compare their `year` before setting the figures side
   * by side.
   */
  get master() {
    return latest(this.many('master', () => GraduateAdmissionYear));
  }
  get phd() {
    return latest(this.many('phd', () => GraduateAdmissionYear));
  }
}

/** The average, and the share of students in each range of grade points. */
class GradePoints extends RecordModel {
  get average_gpa() {
    return this.number('average_gpa');
  }
  /**
   * The bounds in these names are hundredths of a grade point, so 200 to 249 means 2.00 to 2.49.
   * The first two ranges span half a point and the next three a quarter. Averages below 2.00 have
   * no getter, so the shares need not add up to 1.
   */
  get range_200_249() {
    return this.number('range_200_249');
  }
  get range_250_299() {
    return this.number('range_250_299');
  }
  get range_300_324() {
    return this.number('range_300_324');
  }
  get range_325_349() {
    return this.number('range_325_349');
  }
  get range_350_374() {
    return this.number('range_350_374');
  }
  /**
   * Open at the top: the range before it ends at 374, so this one takes in 3.75 and above.
   */
  get range_375() {
    return this.number('range_375');
  }
}

class UndergraduateAdmissionStatistics extends RecordModel {
  get gpa() {
    return this.part('gpa', () => GradePoints);
  }
  get num_enrolled() {
    return this.number('num_enrolled');
  }
  get num_total_applied() {
    return this.number('num_total_applied');
  }
}

class EarlyAdmissionSection extends RecordModel {
  get early_action_admission_percentage() {
    return this.number('early_action_admission_percentage');
  }
}

class UndergraduateAdmissionSection extends RecordModel {
  get num_students_waiting_list_proportion() {
    return this.number('num_students_waiting_list_proportion');
  }
  get statistics() {
    return this.part('statistics', () => UndergraduateAdmissionStatistics);
  }
  get early_admission() {
    return this.part('early_admission', () => EarlyAdmissionSection);
  }
}

class UndergraduateScholarshipSection extends RecordModel {
  get average_financial_aid() {
    return this.number('average_financial_aid');
  }
  get num_merit_based_gift_student_with_financial_need() {
    return this.number('num_merit_based_gift_student_with_financial_need');
  }
  get num_merit_based_gift_student_without_financial_need() {
    return this.number('num_merit_based_gift_student_without_financial_need');
  }
}

class UndergraduateHousingSection extends RecordModel {
  /**
   * Read as text and not through `flag`, so a truth test only tells whether something is written
   * there; even a wording that denies it would count as true.
   */
  get forced_housing() {
    return this.text('forced_housing');
  }
  /**
   * One string, however many types it names, unlike `institute_leagues`, which is read as a list
   * through `texts`.
   */
  get types_of_housing() {
    return this.text('types_of_housing');
  }
  get num_bed() {
    return this.number('num_bed');
  }
  get percentage_living_out() {
    return this.number('percentage_living_out');
  }
}

/**
 * The groups nest several levels deep, and each getter opens one of them: the average grade is
 * reached as `admission.statistics.gpa.average_gpa`. The intermediate models add no figures of
 * their own to those of the record.
 */
export class InstituteUndergraduateSection extends RecordModel {
  get admission() {
    return this.part('admission', () => UndergraduateAdmissionSection);
  }
  get scholarship() {
    return this.part('scholarship', () => UndergraduateScholarshipSection);
  }
  get housing() {
    return this.part('housing', () => UndergraduateHousingSection);
  }
}

class Clubs extends RecordModel {
  get num_registered() {
    return this.number('num_registered');
  }
}

export class InstituteCampusSection extends RecordModel {
  get club() {
    return this.part('club', () => Clubs);
  }
  /**
   * Handed on as the record has it, with no unit attached or converted; the same holds for the
   * travel time below.
   */
  get distance_to_train_station() {
    return this.number('distance_to_train_station');
  }
  get time_to_train_station_via_public() {
    return this.number('time_to_train_station_via_public');
  }
  /**
   * A single entry despite the plural name, which follows the key of the record. It may be
   * missing.
   */
  get air_quality_infos() {
    return latest(this.many('air_quality_infos', () => AirQuality));
  }
}

export class InstituteAcademicsSection extends RecordModel {
  get num_full_time_faculty() {
    return this.number('num_full_time_faculty');
  }
  get num_part_time_faculty() {
    return this.number('num_part_time_faculty');
  }
  get num_yangtze_river_scholar() {
    return this.number('num_yangtze_river_scholar');
  }
  get num_thousand_talents_plan() {
    return this.number('num_thousand_talents_plan');
  }
  get phd_teacher_percentage() {
    return this.number('phd_teacher_percentage');
  }
  /**
   * Falls back to an empty model, unlike the other yearly getters in these sections, so callers
   * can read `num` without a check. The `year` of that empty model is NaN, which tells it apart
   * from an entry with a known year.
   */
  get distinguished_young_scholars() {
    return latest(this.many('distinguished_young_scholars', () => Scholars)) ?? new Scholars({});
  }
}

/**
 * Like GraduateAdmissionYear, it reads `year` with the usual default of `number`, not with NaN.
 */
class GaokaoEnrollmentYear extends RecordModel {
  get year() {
    return this.number('year');
  }
  get num_enrollee() {
    return this.number('num_enrollee');
  }
  get num_majors() {
    return this.number('num_majors');
  }
  get local_enrollee_ratio() {
    return this.number('local_enrollee_ratio');
  }
}

export class InstituteGaokaoSection extends RecordModel {
  get admission_office_address() {
    return this.text('admission_office_address');
  }
  get admission_office_phone() {
    return this.text('admission_office_phone');
  }
  get admission_office_website() {
    return this.text('admission_office_website');
  }
  get enrollee_rating() {
    return this.number('enrollee_rating');
  }
  /**
   * All figures of the result belong to the same entry, so `num_enrollee` and `num_majors` can be
   * set against each other. The result may be missing.
   */
  get enrollment() {
    return latest(this.many('enrollment', () => GaokaoEnrollmentYear));
  }
}

/**
 * Mixes three kinds of values: head counts and programme counts read mostly through `whole`,
 * shares read through `number`, and yearly lists cut down to one entry.
 */
export class InstituteStudentSection extends RecordModel {
  get num_china_academy_of_science_fellow() {
    return this.whole('num_china_academy_of_science_fellow');
  }
  get num_phd_programs() {
    return this.whole('num_phd_programs');
  }
  get num_master_programs() {
    return this.whole('num_master_programs');
  }
  get num_international_undergraduate() {
    return this.whole('num_international_undergraduate');
  }
  get num_undergrad() {
    return this.whole('num_undergrad');
  }
  get num_grad() {
    return this.whole('num_grad');
  }
  get num_foreign() {
    return this.whole('num_foreign');
  }
  /** In percent. Where it is unknown, half are taken to be women. */
  get women_percentage() {
    // A share of 0.48 is given as 48. The `||` acts on the converted result, so 0 and NaN both
    // lead to 50, and callers cannot tell that assumed half from a recorded one.
    return inPercent(this.number('women_percentage')) || 50;
  }
  /**
   * Stays a fraction, unlike `women_percentage`: a quarter of the students is 0.25 here, not 25.
   * Convert it before showing the two together.
   */
  get out_of_state_percentage() {
    return this.number('out_of_state_percentage');
  }
  get num_countries_of_international_students() {
    return this.number('num_countries_of_international_students');
  }
  /**
   * Picked separately from `recommended_admission`, so the two may come from different years, and
   * either may be missing.
   */
  get independent_recruitment() {
    return latest(this.many('independent_recruitment', () => Undergraduates));
  }
  get recommended_admission() {
    return latest(this.many('recommended_admission', () => Undergraduates));
  }
}

class Discipline extends RecordModel {
  get field_of_study_key() {
    return this.text('field_of_study_key');
  }
  /**
   * A plain string under `name`, not a pair of `cn` and `en` texts, so it does not follow the
   * language of the page.
   */
  get name() {
    return this.text('name');
  }
}

class DoubleFirstClassSection extends RecordModel {
  get disciplines() {
    return this.many('disciplines', () => Discipline);
  }
  get university_type() {
    return this.text('university_type');
  }
}

/** How China classes the institute. */
export class InstituteChinaSection extends RecordModel {
  get belong_to() {
    return this.text('belong_to');
  }
  /** The authority in full. */
  get belong_to_detail() {
    return this.text('belong_to_detail');
  }
  get degree() {
    return this.text('degree');
  }
  get level() {
    return this.text('level');
  }
  get type() {
    return this.text('type');
  }
  get has_graduate_school() {
    return this.flag('has_graduate_school');
  }
  get is_independent_college() {
    return this.flag('is_independent_college');
  }
  /** It may recommend students for postgraduate studies without an examination. */
  get has_rec_undergraduate_for_postgraduate() {
    return this.flag('has_rec_undergraduate_for_postgraduate');
  }
  get double_first_class() {
    return this.part('double_first_class', () => DoubleFirstClassSection);
  }
  /**
   * Derived from the list and not read from a key of its own, so it cannot drift from
   * `disciplines`: three entries give 3, an empty list 0. Entries are counted as they stand,
   * without comparing their keys.
   */
  get double_first_class_disciplines_count() {
    return this.double_first_class.disciplines.length;
  }
}

/** Figures by which institutes are ranked. */
export class InstituteStatSection extends RecordModel {
  get institute_academic_lab_ratio() {
    return this.number('institute_academic_lab_ratio');
  }
  get institute_entrepreneurship_ratio() {
    return this.number('institute_entrepreneurship_ratio');
  }
  get institute_study_abroad_ratio() {
    return this.number('institute_study_abroad_ratio');
  }
  /**
   * Counts and ratios sit side by side in this section and are both read through `number`, so only
   * the ending of the name tells a caller whether to show a plain count or a fraction.
   */
  get opportunity_job_fair_count() {
    return this.number('opportunity_job_fair_count');
  }
  get opportunity_lecture_forum_industry_count() {
    return this.number('opportunity_lecture_forum_industry_count');
  }
  get opportunity_lecture_forum_research_count() {
    return this.number('opportunity_lecture_forum_research_count');
  }
  get position_intern_count() {
    return this.number('position_intern_count');
  }
  get position_not_intern_count() {
    return this.number('position_not_intern_count');
  }
  get institute_student_faculty_ratio() {
    return this.number('institute_student_faculty_ratio');
  }
  get institute_student_phd_teacher_ratio() {
    return this.number('institute_student_phd_teacher_ratio');
  }
  get institute_undergraduate_scholarship_merit_based_gift_ratio() {
    return this.number('institute_undergraduate_scholarship_merit_based_gift_ratio');
  }
  get institute_student_international_students_ratio() {
    return this.number('institute_student_international_students_ratio');
  }
  get institute_student_foreign_students_ratio() {
    return this.number('institute_student_foreign_students_ratio');
  }
  get institute_undergraduate_scholarship_federal_state() {
    return this.number('institute_undergraduate_scholarship_federal_state');
  }
  get institute_undergraduate_scholarship_all() {
    return this.number('institute_undergraduate_scholarship_all');
  }
}
