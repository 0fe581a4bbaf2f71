/*
 * Gives names to the paths of a high school's record, so that screens read getters instead of path
 * strings. Codes of the service pass through the tables below before they are shown, and a code
 * missing there becomes an empty text, which the screens treat as unknown.
 */
import { RecordModel } from '#/core/records';
import { Institute } from '#/data/content/institute/Institute';
import { InstitutePersons } from '#/data/content/institute/InstitutePersons';

// The service's words, as they are shown in both languages.
const types: Record<string, string> = { normal_high_school: '普通高中', trade_school: '中等职业学校' };
/**
 * Also the options of the list's filter: the keys go into the request and the order here is the
 * order of the chips.
 */
export const levels: Record<string, string> = {
  provincial_key_school: '省重点/示范中学',
  other_key_school: '其他重点/示范中学',
  normal_high_school: '普通中学',
};
/**
 * Shared with the filter like `levels`, so a changed key alters both what is shown and what is
 * asked for.
 */
export const boarding: Record<string, string> = { 'Day School': '走读', 'Boarding School': '寄宿', Both: '走读和寄宿' };

/**
 * Reached through `HighSchool.notedPupils` only.
 */
class NotedPupil extends RecordModel {
  get name() {
    return this.text('name');
  }
  get description() {
    return this.text('description');
  }
}

export class HighSchool extends Institute {
  get type() {
    // For example "trade_school" gives "中等职业学校", while a code the table lacks gives "".
    return types[this.text('china.high_school_type')] ?? '';
  }
  get level() {
    return levels[this.text('china.high_school_level')] ?? '';
  }
  get foundingYear() {
    return this.text('info.founding_year');
  }
  get motto() {
    return this.text('info.motto');
  }
  get students() {
    return this.text('info.total_students');
  }
  get internationalStudents() {
    return this.text('student.num_international_students');
  }
  get teachers() {
    return this.text('academics.teacher');
  }
  get notedPupils() {
    return this.many('info.alumni_infos', () => NotedPupil);
  }

  /** Whether pupils live there. */
  get boarding() {
    // The bare name is the module's table, not this getter, which would need `this.`. "Both" gives
    // "走读和寄宿".
    return boarding[this.text('campus.school_type')] ?? '';
  }
  get dormitories() {
    return this.text('info.dorms');
  }
  get facilities() {
    return this.text('campus.facility.description');
  }
  get activities() {
    // Several activities become one line with spaces between, and an empty list becomes "", so a
    // block of activities can be left out like any other empty text.
    return this.texts('campus.extracurricular_activities').join(' ');
  }

  get fees() {
    return this.text('undergraduate.tuition_fees.description');
  }
  /** Where its leavers go. */
  get furtherStudy() {
    return this.text('china.further_study_description');
  }
  get studyAbroad() {
    return this.text('info.study_abroad_description');
  }
}

/** A school with those who became known. */
export class AlumniPage extends RecordModel {
  get school() {
    // The school and its people lie side by side in one answer, hence two getters on one record.
    return this.part('getBySlug', () => HighSchool);
  }
  get people() {
    // Entries without an id are dropped, so callers can rely on one.
    return this.many('search_persons.items', () => InstitutePersons).filter(({ id }) => id);
  }
}

/** A pupil's own school, from a directory that knows more schools than have a page. */
export class ListedSchool extends RecordModel {
  get school() {
    return this.text('school');
  }
  get slug() {
    return this.text('slug');
  }
  get city() {
    return this.text('city');
  }
  get province() {
    return this.text('province');
  }
}
