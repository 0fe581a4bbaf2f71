/*
 * Gives access to the sections of an opportunity's record: basics, event, registration and what
 * belongs to a single kind. The getters read paths of the raw record through RecordModel's helpers
 * and, where needed, choose the language or replace a code with a word. Event and registration
 * share one model for dates, and lecturers and contacts share another for people. Getters that
 * combine values rely on absent texts being empty and absent numbers being 0, and pass that
 * emptiness on to the caller.
 */
import { type Raw, RecordModel } from '#/core/records';
import type { Stage } from '#/core/UserState';
import { FieldOfStudy } from '#/data/content/fos/FieldOfStudy';
import { Institute } from '#/data/content/institute/Institute';
import { ChecklistItem } from '#/data/content/program/ChecklistItem';
import { terms, wordFor } from '#/data/content/program/words';
import { I18n, localized } from '#/i18n/I18n';
import { getOpportunityValue } from './kinds';

// What an opportunity's record tells in sections.

const participations = { individual: 'opportunity_v2_individual', team: 'opportunity_v2_team' } as const;
const formsOfPlay = {
  online: 'opportunity_v2_online',
  offline: 'opportunity_v2_offline',
  online_and_offline: 'opportunity_v2_online_and_offline',
} as const;
/**
 * A status not listed here gets the word of `opportunity_v2_review` in `info_completeness`.
 */
const reviews = { hidden: 'opportunity_v2_audit_failed', complete: 'opportunity_v2_approved' } as const;

/**
 * Serves lecturers and the contacts of both event and registration. The requests select different
 * fields for them, so a lecturer comes without a phone and an event's contact without a website.
 */
class Person extends RecordModel {
  get name() {
    // If `localized` yields nothing, the plain field and then the English one step in, so a person
    // with a name in one language only still has one in the other.
    return localized(this.dict, 'name') || this.text('name') || this.text('name_en');
  }
  get introduction() {
    return localized(this.dict, 'introduction') || this.text('introduction') || this.text('introduction_en');
  }
  get email() {
    return this.text('email');
  }
  get phone() {
    return this.text('phone');
  }
  get fax() {
    return this.text('fax');
  }
  get qq() {
    return this.text('qq');
  }
  get wechat() {
    return this.text('wechat');
  }
  get website() {
    return this.text('website');
  }
}

/** When something begins and ends: dates such as "2026-05-01", times such as "18:30", as they are on the spot. */
class Dates extends RecordModel {
  get start_date() {
    return this.text('start_date');
  }
  get start_time() {
    return this.text('start_time');
  }
  get end_date() {
    return this.text('end_date');
  }
  get end_time() {
    return this.text('end_time');
  }
  /**
   * Taken from the record as loaded, not worked out from the dates, so it doesn't turn true by
   * itself as time passes.
   */
  get expired() {
    return this.flag('expired');
  }
  /** Words in place of an end, such as "while there are places". */
  get end_date_description() {
    return this.inEitherLanguage('end_date_description');
  }

  get start() {
    // The date leads: a time without a date gives an empty string.
    return forReaders(this.start_date, this.start_time);
  }
  get end() {
    return forReaders(this.end_date, this.end_time);
  }
  get time() {
    const { start, end } = this;
    // An end alone is marked as a deadline; with neither start nor end, the empty string passes
    // through.
    if (!start) return end && `${end}（${I18n.t.opportunity_v2_deadline}）`;
    return end ? `${start} - ${end}` : start;
  }

  get start_moment() {
    return forService(this.start_date, this.start_time);
  }
  get end_moment() {
    // The time is padded with seconds and cut at eight characters, so "18:30" and "18:30:00" both
    // become "18:30:00". Without a time the day counts to its last second; without a date the
    // result is empty.
    return forService(this.end_date, this.end_time);
  }
}

/**
 * Keeping five characters of the time drops the seconds: "2026-05-01" with "09:00:00" reads
 * "2026.05.01 09:00". Both this and `forService` cut by position, so they need hours with two
 * digits.
 */
const forReaders = (date: string, time: string) =>
  date && `${date.replaceAll('-', '.')}${time && ` ${time.slice(0, 5)}`}`;

/** Checklists take the time of the place with a "Z" behind it, and show it again as it is. */
const forService = (date: string, time: string) => date && `${date}T${time ? `${time}:00`.slice(0, 8) : '23:59:59'}Z`;

/**
 * Takes the checklist fields from ChecklistItem, so it can be put on a checklist itself.
 * `userType` affects only the words for the kind.
 */
export class OpportunityBasic extends ChecklistItem {
  constructor(
    dict: Raw,
    private readonly userType?: Stage,
  ) {
    super(dict);
  }

  get id() {
    return this.text('id');
  }
  get kind() {
    return this.text('kind');
  }
  get kind_type() {
    return getOpportunityValue(this.kind, this.userType === 'high_school');
  }
  get detail_title() {
    // An unknown kind has no name and so gets no title, instead of a bare "详情". Chinese joins the
    // two words directly, other languages with a space: "科研实习详情" but "Research Internship Detail".
    return this.kind_type && `${this.kind_type}${I18n.isChinese ? '' : ' '}${I18n.t.opportunity_v2_detail}`;
  }
  get name() {
    return this.inEitherLanguage('name');
  }
  get description() {
    return this.inEitherLanguage('description');
  }
  get schedule() {
    return this.inEitherLanguage('schedule');
  }
  get labels() {
    return this.texts('labels');
  }
  get organizer() {
    return this.inEitherLanguage('organizer');
  }
  get opportunity_organizer() {
    // The organizer's text stands in when no institute is linked or the institute has no name.
    return this.related_institute.name || this.organizer;
  }
  get related_institute() {
    return this.part('related_institute', () => Institute);
  }
  get related_institute_slug() {
    return this.text('related_institute_slug');
  }
  get related_field_of_studies() {
    // Fields flagged to be hidden are dropped here, so there can be fewer than in the record.
    return this.many('related_field_of_studies', () => FieldOfStudy).filter(field => !field.hide_from_list);
  }
  /** "cooperation" for partners. */
  get cooperate_status() {
    return this.text('cooperate_status');
  }
  get num_bookmark() {
    return this.number('num_bookmark');
  }
  get bookmarked() {
    return this.flag('bookmarked');
  }
  /** How far the service's review of it is. */
  get info_completeness() {
    return wordFor(reviews, this.text('info_completeness')) || I18n.t.opportunity_v2_review;
  }
}

export class OpportunityEvent extends RecordModel {
  get date() {
    return this.part('date', () => Dates);
  }
  get address() {
    return this.inEitherLanguage('address.address');
  }
  /** Its label calls it the place of an internship, which most opportunities are not: no request selects it. */
  get city() {
    return this.text('city?');
  }
  get gps() {
    return this.place('address.gps');
  }
  get lecturers() {
    return this.many('lecturers', () => Person);
  }
  get welfare() {
    return this.inEitherLanguage('welfare');
  }
  get form_of_play() {
    return wordFor(formsOfPlay, this.text('form_of_play'));
  }
  get costs() {
    return this.inEitherLanguage('costs');
  }
  get responsibilities() {
    return this.inEitherLanguage('responsibilities');
  }
  get contact() {
    return this.part('contact', () => Person);
  }
  get official_link() {
    return this.text('official_link');
  }
}

export class OpportunityRegistration extends RecordModel {
  get date() {
    return this.part('date', () => Dates);
  }
  get material_description() {
    return this.inEitherLanguage('material_description');
  }
  get number_of_recruits() {
    const number = this.inEitherLanguage('number_of_recruits');
    // This is text, not a number, so just "0" is blanked, while "10" or a phrase stays.
    return number === '0' ? '' : number;
  }
  get requirement_overview() {
    return this.inEitherLanguage('requirement.overview');
  }
  get method_contact() {
    return this.part('method.contact', () => Person);
  }
  get method_process() {
    return this.inEitherLanguage('method.process');
  }
  get method_website() {
    return this.text('method.website');
  }
}

class ExchangeProgram extends RecordModel {
  get exchange_institute() {
    return this.part('exchange_institute', () => Institute);
  }
  get exchange_institute_slug() {
    return this.text('exchange_institute_slug');
  }
}

class CompanyInternship extends RecordModel {
  /** Days a week. */
  get minimum_working_days() {
    return this.number('minimum_working_days');
  }
  get salary() {
    const lower = this.number('salary.min_max_salary.lower_bound');
    const upper = this.number('salary.min_max_salary.upper_bound');
    // Both bounds are needed, and 0 counts as absent: 200 and 300 give "200~300", 0 and 300 give
    // an empty string. The labels of Opportunity rely on this to leave out the unit as well.
    return lower && upper ? `${lower}~${upper}` : '';
  }
  get unit() {
    return this.text('salary.unit');
  }
}

class PhdOpenPosition extends RecordModel {
  get term() {
    const term = this.text('enroll_term');
    // An absent term stays empty, but one that has no word here reads as unknown, so `label` still
    // shows it with its year.
    return term && (wordFor(terms, term) || I18n.t.unknown);
  }
  get enroll_year() {
    return this.text('enroll_year');
  }
  get label() {
    // Empty unless both parts are there. The year is read as text, so `+` joins rather than adds:
    // "秋季" and 2026 give "秋季2026".
    return this.term && this.enroll_year && this.term + this.enroll_year;
  }
  get projectgroup_link() {
    return this.text('projectgroup_link');
  }
  get laboratory_link() {
    return this.text('laboratory_link');
  }
}

class AdmissionConsultation extends RecordModel {
  get institute_participate() {
    return this.inEitherLanguage('institute_participate');
  }
  get service_platform() {
    return this.inEitherLanguage('service_platform');
  }
}

class Competition extends RecordModel {
  get participation_type() {
    return wordFor(participations, this.text('participation_type'));
  }
}

class Conference extends RecordModel {
  get paper_submission_instruction() {
    return this.inEitherLanguage('paper_submission_instruction');
  }
}

/** What only one kind has. */
export class OpportunityAuxiliary extends RecordModel {
  /**
   * The section can be read whatever the kind: if the record lacks it, its getters give empty
   * values, so callers needn't check first.
   */
  get company_internship() {
    return this.part('company_internship', () => CompanyInternship);
  }
  get phd_open_position() {
    return this.part('phd_open_position', () => PhdOpenPosition);
  }
  get admission_consultation() {
    return this.part('admission_consultation', () => AdmissionConsultation);
  }
  get competition() {
    return this.part('competition', () => Competition);
  }
  get conference() {
    return this.part('conference', () => Conference);
  }
  get exchange_program() {
    return this.part('exchange_program', () => ExchangeProgram);
  }
}
