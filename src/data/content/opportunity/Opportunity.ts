/*
 * Turns the raw record of an opportunity into the words, labels and headings that a card or page
 * shows. The record's sections become models of their own, and the getters here combine them, with
 * headings worded by the kind's entry in the table of kinds. Results are computed when read and
 * take the language from I18n at that moment, so a string that a caller has kept stays in the old
 * language after a switch.
 */
import { type Raw, RecordModel } from '#/core/records';
import type { Stage } from '#/core/UserState';
import { I18n } from '#/i18n/I18n';
import { kindOf } from './kinds';
import { OpportunityAuxiliary, OpportunityBasic, OpportunityEvent, OpportunityRegistration } from './sections';

/** Something to take part in or to apply for, from lectures to open PhD positions. Its words depend on its kind. */
export class Opportunity extends RecordModel {
  constructor(
    dict: Raw,
    /** The stage of the user. */
    private readonly userType?: Stage,
  ) {
    super(dict);
  }

  get basic() {
    // The stage goes along because the name of a kind can differ for pupils, as it does for
    // `research_internship`.
    return this.part('basic', () => OpportunityBasic, this.userType);
  }
  get event() {
    return this.part('event', () => OpportunityEvent);
  }
  get registration() {
    return this.part('registration', () => OpportunityRegistration);
  }
  get auxiliary() {
    return this.part('auxiliary', () => OpportunityAuxiliary);
  }
  get similar_opportunities() {
    return this.many('similar_opportunities.items', () => Opportunity);
  }

  get time() {
    // An empty string stands for no date, so the event's time shows only when registration has
    // neither a start nor an end.
    return this.registration.date.time || this.event.date.time;
  }
  get expired() {
    return this.registration.date.expired;
  }
  get ended() {
    return this.event.date.expired;
  }
  /** The stamp on a card: the name of a picture. The event counts only for those without a time to register. */
  get end_time_img() {
    // A registration time settles the matter: until it has expired the stamp is empty, even if the
    // event is over.
    if (this.registration.date.time) return this.expired ? 'opportunity_activity_stop' : '';
    return this.event.date.time && this.ended ? 'opportunity_activity_end' : '';
  }
  /** Ranks of the institute; 0 where there is none. */
  get foreignInstituteInfo() {
    return {
      qs: this.number('basic.related_institute.ranking?.qs'),
      times: this.number('basic.related_institute.ranking?.times'),
      usnews: this.number('basic.related_institute.ranking?.usnews'),
    };
  }
  get labels() {
    const { t } = I18n;
    // Sections of other kinds read as empty, so the kind needn't be checked: their parts come out
    // falsy and the filter at the end drops them.
    const { company_internship: internship, phd_open_position: phd } = this.auxiliary;
    const { city } = this.event;
    // A missing number reads as 0, which must be caught before it enters the template, since
    // "0天/周" would pass the filter.
    const days = internship.minimum_working_days;
    return [
      this.basic.kind_type,
      city && `${t.opportunity_v2_internship_addr}：${city}`,
      days ? `${days}${t.opportunity_v2_worktime}` : '',
      internship.salary && internship.salary + internship.unit,
      phd.label,
      this.registration.date.end_date_description,
      ...this.basic.labels,
    ].filter(Boolean);
  }

  private get kind() {
    return kindOf(this.basic.kind);
  }
  get is_apply() {
    // `isApplied` is undefined for unknown kinds and those one registers for; the comparison makes
    // a plain boolean of it.
    return this.kind.isApplied === true;
  }
  get opportunity_checklist_kind() {
    return I18n.t[this.kind.checklist ?? 'unknown'];
  }

  // Headings of the sections.

  get description_type() {
    return I18n.isChinese ? `${this.basic.kind_type}介绍` : I18n.t.opportunity_v2_description;
  }
  get honor_type() {
    // The Chinese heading also decides whether there is one at all: without it the result is empty
    // in English too. `play` and `recruits` below work the same way.
    const { honors = '' } = this.kind;
    return honors && (I18n.isChinese ? honors : I18n.t.opportunity_v2_honors);
  }
  get form_of_play_type() {
    const { play = '' } = this.kind;
    return play && (I18n.isChinese ? play : I18n.t.opportunity_v2_how_to_competition);
  }
  get number_of_recruits_type() {
    const { recruits = '' } = this.kind;
    return recruits && (I18n.isChinese ? recruits : I18n.t.opportunity_v2_quota);
  }
  get activity_time_type() {
    return this.kind.time ? I18n.t[this.kind.time] : '';
  }
  get activity_site_type() {
    return this.kind.site ? I18n.t[this.kind.site] : '';
  }
  get requirement_overview_type() {
    return I18n.isChinese ? `${this.verb}要求` : I18n.t.opportunity_v2_requirements;
  }
  get material_description_type() {
    return I18n.isChinese ? `${this.verb}材料` : I18n.t.opportunity_v2_application_materials;
  }
  get method_website_type() {
    return I18n.isChinese ? `${this.verb}链接` : I18n.t.opportunity_v2_application_website;
  }
  get apply_time_type() {
    return I18n.isChinese ? `${this.verb}时间` : I18n.t.opportunity_v2_application_time;
  }
  private get verb() {
    return chineseVerb(this.is_apply);
  }
}

/**
 * Stands after the class that uses it, which works because the getters run only once the module
 * has loaded.
 */
const chineseVerb = (isApplied: boolean) => (isApplied ? '申请' : '报名');

/** What the button of a link says. */
export function getLinkType(
  link: 'method_website' | 'official_link' | 'team_website' | 'lab_website',
  isApplied: boolean,
): string {
  const { t } = I18n;
  return {
    method_website: I18n.isChinese ? `点击${chineseVerb(isApplied)}` : t.opportunity_v2_click_link,
    official_link: t.opportunity_v2_click_official_link,
    team_website: t.opportunity_v2_click_project_link,
    lab_website: t.opportunity_v2_click_lab_link,
  }[link];
}
