/*
 * Turns the raw record of one applicant's case into values that a page can show. Nested parts come
 * back as models of their own: the admitting institute, the fields of study and one
 * `AdmissionResult` per decision. A result's decision first goes through `toDecision`, and the key
 * it gives then picks both label and colour from the `decisions` table, so the two stay in step.
 */
import { RecordModel } from '#/core/records';
import { FieldOfStudyBasicInfo } from '#/data/content/fos/FieldOfStudyBasicInfo';
import { Institute } from '#/data/content/institute/Institute';
import { ChecklistItem } from '#/data/content/program/ChecklistItem';
import { degrees, wordFor } from '#/data/content/program/words';
import { I18n } from '#/i18n/I18n';
import { decisions, toDecision } from './decisions';

/** What one institute decided. */
class AdmissionResult extends RecordModel {
  get program() {
    return this.text('program_name');
  }
  get instituteName() {
    return this.localized('institute.wikipedia.localized_name');
  }
  get instituteId() {
    return this.text('institute.id');
  }
  get instituteSlug() {
    return this.text('institute_slug');
  }
  /**
   * Always a key of `decisions`, which lets the two getters below index the table without a check:
   * "accept" becomes "accepted", and a word the table lacks, such as "status", becomes "other".
   */
  get decision() {
    return toDecision(this.text('decision'));
  }
  get decisionDisplay() {
    return I18n.t[decisions[this.decision].text];
  }
  get decisionTagColor() {
    return decisions[this.decision].color;
  }
}

/** How one applicant fared: background, scores, decisions and the story itself. */
export class CaseStudy extends ChecklistItem {
  /** As the service knows it. */
  get originalId() {
    return this.text('id');
  }
  /**
   * Only a leading prefix goes, so "case:a" becomes "a" and an id without the prefix stays as it
   * is. Use `originalId` where the service needs the id back.
   */
  get id() {
    return this.originalId.replace(/^case:/, '');
  }
  get title() {
    return this.text('title', I18n.t.unknown);
  }
  get category() {
    return this.text('category');
  }
  get province() {
    return this.text('province');
  }
  get summaryTags() {
    return this.texts('summary.tags');
  }
  get summaryTagsJoined() {
    return this.summaryTags.join('，');
  }
  get contentHTML() {
    return this.text('content');
  }
  get sourceSiteDisplay() {
    return this.text('source.site_display', I18n.t.unknown);
  }
  get sourceUrl() {
    return this.text('source.url');
  }

  /**
   * Adds `mix` to a copy of the table, so the shared `degrees` stays unchanged for its other
   * users. The value is trimmed first because the lookup goes by exact key.
   */
  get degreeDisplay() {
    return wordFor({ ...degrees, mix: 'degree_mix' }, this.text('application.degree').trim());
  }
  get year() {
    return this.number('application.year');
  }
  get fieldOfStudies() {
    return this.many('application.field_of_studies', () => FieldOfStudyBasicInfo);
  }
  /**
   * The first in the record's order; undefined when the list is empty.
   */
  get fieldOfStudy() {
    return this.fieldOfStudies[0];
  }
  /**
   * Fields without a name are dropped before joining, so "Law", "" and "Art" give "Law, Art" with
   * no stray comma.
   */
  get fieldOfStudiesName() {
    return this.fieldOfStudies
      .map(field => field.name)
      .filter(Boolean)
      .join(', ');
  }

  get haveStudiedInstituteNames() {
    return {
      undergrad: this.text('background.undergrad.institute.name'),
      master: this.text('background.master.institute.name'),
    };
  }
  get gpaScore() {
    return {
      score: this.number('background.undergrad.gpa.score'),
      scale: this.number('background.undergrad.gpa.scale'),
    };
  }
  /** Totals; 0 for what the applicant did not take. */
  get examScore() {
    return {
      toefl: this.number('exam.toefl.total'),
      gre: this.number('exam.gre.total'),
      gmat: this.number('exam.gmat.total'),
      ielts: this.number('exam.ielts.total'),
      lsat: this.number('exam.lsat.total'),
    };
  }

  /** The one that admitted the applicant. */
  get institute() {
    return this.part('decision.institute', () => Institute);
  }
  get admissionResults() {
    return this.many('admission_results', () => AdmissionResult);
  }
}
