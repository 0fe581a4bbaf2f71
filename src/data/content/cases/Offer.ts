import { RecordModel } from '#/core/records';
import { formatTime } from '#/core/times';
import { Institute } from '#/data/content/institute/Institute';
import { Program } from '#/data/content/program/Program';
import { degrees, seasons, wordFor } from '#/data/content/program/words';
import { I18n } from '#/i18n/I18n';
import { decisions, toDecision } from './decisions';

/** What became of one application, as a user has reported it. */
export class Offer extends RecordModel {
  get offerID() {
    return this.text('id');
  }
  get decision() {
    return this.text('decision');
  }
  get decisionDisplay() {
    return I18n.t[decisions[toDecision(this.decision)].text];
  }
  get decisionColor() {
    return decisions[toDecision(this.decision)].color;
  }
  get decisionDate() {
    return this.text('decision_date');
  }
  get decisionDateDisplay() {
    return this.decisionDate || formatTime(this.text('created'), 'YYYY-MM-DD');
  }
  get sourceDisplay() {
    return this.text('source') === 'qv' ? 'Quorvane' : 'External';
  }
  get note() {
    return this.text('note').trim();
  }

  get institute() {
    return this.one('institute_data', () => Institute);
  }
  /** The service knows the programme, or at least the institute. */
  get isKnown() {
    return Boolean(this.programID || this.text('institute_data.id?'));
  }
  get instituteSlug() {
    return this.text('institute_slug');
  }
  get instituteName() {
    return this.localized('institute_data.wikipedia.localized_name');
  }
  get isInstituteFollowed() {
    return this.text('institute_data.user_state.tag_key') !== '';
  }

  /** The programme, where the service knows it. Else its name, degree and term are what the user typed. */
  get program() {
    return this.one('program_data', () => Program);
  }
  get programID() {
    return this.text('program_key');
  }
  get programName() {
    return this.program?.name || this.text('program');
  }
  get year() {
    return this.program?.year ?? 0;
  }
  get degree() {
    return this.program?.degree || this.text('degree');
  }
  get degreeDisplay() {
    return wordFor(degrees, this.degree) || I18n.t.unknown;
  }
  get term() {
    return this.text('term') || (this.program?.term ?? '');
  }
  get termDisplay() {
    return wordFor(seasons, this.term) || I18n.t.unknown;
  }
  /** The user's own application for the programme. */
  get applicationKey() {
    return this.text('program_data.user_state.application_uuid');
  }
  get isProgramApplied() {
    return this.applicationKey !== '';
  }
}
