/*
 * Maps the kind of an opportunity to the message keys of its names, its family of checklists and
 * its colour. Program looks up a record's first kind here and translates the keys when a value is
 * read, so the table holds no text in any language. It fills the gaps as well: a missing high
 * school name falls back to the general one, and a missing name or checklist to the word for
 * unknown.
 */
import type { MessageKey } from '#/i18n/I18n';

/**
 * Fields are optional because kinds differ in what they have. One with just a highSchool name,
 * such as examination, reads as unknown unless the record's grades are all high school ones.
 */
interface Kind {
  name?: MessageKey;
  /** What it is called when only high schools are meant. */
  highSchool?: MessageKey;
  /**
   * Spelled out instead of any MessageKey, so that a key which is no checklist fails to compile.
   */
  checklist?: 'checklist_campus' | 'checklist_career' | 'checklist_study_abroad';
  color?: string;
}

/**
 * Shared by most kinds below; orange marks scholarships and exchanges. A kind without a colour
 * gives undefined, not green.
 */
const green = '#66cc66';
const orange = '#ff9933';

/** The kinds of opportunities that programme records know. Records of the type `Opportunity` have kinds of their own. */
export const kinds: Readonly<Record<string, Kind | undefined>> = {
  independent_recruitment: { name: 'independent_recruitment', checklist: 'checklist_campus', color: green },
  scholarship: { name: 'opportunity_own_scholarship', checklist: 'checklist_campus', color: orange },
  research_assistant: {
    name: 'opportunity_open_lab_intern',
    highSchool: 'toolbox_hs_research_assistant',
    checklist: 'checklist_campus',
    color: green,
  },
  internship: { color: green },
  exchange_program: { name: 'opportunity_own_exchange', checklist: 'checklist_study_abroad', color: orange },
  competition: {
    name: 'opportunity_open_competition',
    highSchool: 'toolbox_hs_competition',
    checklist: 'checklist_campus',
    color: green,
  },
  open_phd_position: {
    name: 'opportunity_open_openphdpositions',
    checklist: 'checklist_study_abroad',
    color: green,
  },
  postdoc_position: { name: 'opportunity_open_post_doc', checklist: 'checklist_career', color: green },
  faculty_job: { name: 'opportunity_open_faculty', checklist: 'checklist_career', color: green },
  seminar: { name: 'opportunity_open_seminar', checklist: 'checklist_campus', color: green },
  lecture_forum: {
    name: 'opportunity_open_lectureforum',
    highSchool: 'toolbox_hs_lecture_forum',
    checklist: 'checklist_campus',
    color: green,
  },
  conference: { name: 'opportunity_open_conference', checklist: 'checklist_campus', color: green },
  summer_school: {
    name: 'toolbox_summer_school',
    highSchool: 'opportunity_open_summer_school',
    checklist: 'checklist_campus',
    color: green,
  },
  service: {
    name: 'opportunity_open_service',
    highSchool: 'toolbox_hs_service',
    checklist: 'checklist_campus',
    color: green,
  },
  activity: {
    name: 'opportunity_open_activities',
    highSchool: 'toolbox_hs_activity',
    checklist: 'checklist_campus',
    color: green,
  },
  job_fair: { name: 'opportunity_job_job_fair', checklist: 'checklist_career', color: green },
  camp: { highSchool: 'toolbox_hs_camp', checklist: 'checklist_campus' },
  summer_course: { highSchool: 'toolbox_hs_summer_course' },
  advanced_placement: { highSchool: 'toolbox_hs_advanced_placement' },
  examination: { highSchool: 'toolbox_hs_examination' },
};
