/*
 * Turns the record of an institute's teachers and research into values that a tab can show. The
 * tables at the top pair a label with a path into the record. Academics sends two of them through
 * groups, which reads each path and yields labelled lists of Entry objects without the empty ones.
 * The honours table is exported as it stands, for a caller that reads its figures from the same
 * record.
 */
import { RecordModel } from '#/core/records';
import type { FactOf } from '#/widgets/lists/Facts';

// The names are Chinese in both languages.

export const honours: FactOf[] = [
  ['千人计划', 'academics.num_thousand_talents_plan'],
  ['千人计划-青年项目', 'academics.num_thousand_talents_plan_youth'],
  ['长江学者-特聘教授', 'academics.num_yangtze_river_scholar_distinguished_professors'],
  ['长江学者-讲座教授', 'academics.num_yangtze_river_scholar'],
  ['长江学者-青年学者', 'academics.num_yangtze_river_scholar_youth'],
  ['两院院士', 'student.num_china_academy_of_science_fellow'],
  ['双师素质专任教师比例', 'academics.ratio_double_professional_faculty', { format: ratio => ratio.toFixed(2) }],
];

type Lists = [label: string, path: string][];

/**
 * The order here is the order on screen, since groups maps the table from top to bottom and only
 * leaves lists out.
 */
const disciplines: Lists = [
  ['双一流建设学科', 'china.double_first_class.disciplines'],
  ['一级学科国家重点学科', 'academics.national_key_disciplines'],
  ['二级学科国家重点学科', 'academics.national_key_cultivated_disciplines'],
  ['国家重点(培育)学科', 'academics.provincial_key_disciplines'],
  ['国家级特色专业', 'academics.national_special_disciplines'],
  ['一级学科博士后流动站', 'academics.postdoc_stations_disciplines'],
];

const laboratories: Lists = [
  ['国家实验室', 'academics.national_labs'],
  ['国家重点实验室', 'academics.national_key_labs'],
  ['国家工程研究中心', 'academics.national_engineering_research_center'],
  ['国家工程技术研究中心', 'academics.national_engineering_and_technical_research_center'],
  ['教育部重点实验室', 'academics.education_department_key_lab'],
  ['教育部人文社会科学重点研究基地', 'academics.education_department_arts_and_social_science_research_base'],
  ['国家研究中心', 'academics.national_research_centers'],
  ['国家工程实验室', 'academics.national_engineering_labs'],
  ['国防科技重点实验室', 'academics.key_labs_of_national_defense_science_and_technology'],
  ['省部共建国家重点实验室', 'academics.national_key_labs_of_state_co_construction'],
  ['教育部工程研究中心', 'academics.education_department_engineering_research_center'],
  ['国际合作联合实验室', 'academics.joint_labs_for_international_cooperation'],
];

/** A name, and at times its page on the web. */
export class Entry extends RecordModel {
  get name() {
    return this.text('name');
  }
  /**
   * An entry that groups makes from a plain string has only a name, so callers must be ready for
   * one without a page.
   */
  get url() {
    return this.text('url?');
  }
}

/** Who teaches at an institute, and where its research stands out. */
export class Academics extends RecordModel {
  get introduction() {
    return this.text('academics.teacher');
  }
  get studentTeacherRatio() {
    return this.number('academics.student_teacher_ratio');
  }
  get disciplines() {
    return this.groups(disciplines);
  }
  get laboratories() {
    return this.groups(laboratories);
  }

  /** The lists that hold anything, be it names or records with one. */
  private groups(lists: Lists) {
    // Each path is read twice, as plain strings and as records, so that a list in either form ends
    // as Entry objects, strings first. Two strings and no record give two entries; nothing in
    // either form gives none, and the filter drops the label.
    return lists
      .map(([label, path]) => ({
        label,
        entries: [...this.texts(path).map(name => new Entry({ name })), ...this.many(path, () => Entry)],
      }))
      .filter(({ entries }) => entries.length);
  }
}
