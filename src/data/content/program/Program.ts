/*
 * Turns one raw record of the service into the values that screens show. Getters read it by dotted
 * paths and keep nothing themselves, so results that depend on the clock or the language are
 * worked out on access. The degree decides first how a record is treated; for opportunities the
 * first kind then picks name, colour and checklist from the table of kinds. Dates follow a similar
 * order: an opportunity's own day goes before the list of task deadlines, and both are compared as
 * calendar days by the helpers below the class.
 */
import { Colors } from '#/core/colors';
import { RecordModel } from '#/core/records';
import { settings } from '#/core/settings';
import { storageUrl } from '#/core/siteAddresses';
import { daysSince, formatTime, toDate } from '#/core/times';
import { Thread } from '#/data/community/Thread';
import { CaseStudy } from '#/data/content/cases/CaseStudy';
import { FieldOfStudy } from '#/data/content/fos/FieldOfStudy';
import { Institute } from '#/data/content/institute/Institute';
import { I18n } from '#/i18n/I18n';
import { kinds } from './kinds';
import { Deadline, DetailCard, ProgramBasic, ProgramInfo, ProgramRequirement } from './sections';
import { degrees, terms, wordFor } from './words';

const degreeColors: Record<string, string | undefined> = { phd: '#27b4e7', master: '#66cc66', undergrad: '#ff9933' };
const labels = { hot: 'program_hot', reservation: 'program_reservation', bigger: 'program_bigger' } as const;
/**
 * Paths below "requirement", keyed by the name to show. Their order here is the order in
 * examScores.
 */
const exams = { TOEFL: 'english.ibt', IELTS: 'english.ielts', GRE: 'grad.gre', GMAT: 'grad.gmat' };
/**
 * An option that is not listed gives undefined, which takes the transcript off the list of
 * materials.
 */
const transcripts: Record<string, string | undefined> = {
  required: 'Required',
  required_only_ad: 'While AD',
  wes: 'WES',
};
const neededDegrees = { Bachelor: 'program_bachelor', Master: 'program_master', Doctor: 'program_doctor' } as const;

/**
 * An undefined value means that the thing is not asked for. 0 is different: it stays if there is a
 * description to go with it.
 */
interface Material {
  name: string;
  value?: string | number;
  description: string;
}

/** A degree programme, an opportunity or a position: the service keeps all three under one type. */
export class Program extends RecordModel {
  get docId() {
    return this.text('id');
  }
  get name() {
    return this.text('basic.name');
  }
  get url() {
    return `${settings.siteHost}program-cn/${this.docId}/`;
  }
  get basic() {
    // The class is named inside a function, so it is looked up when the getter runs and not while
    // the modules are still loading.
    return this.part('basic', () => ProgramBasic);
  }
  get info() {
    return this.part('info', () => ProgramInfo);
  }
  get requirement() {
    return this.part('requirement', () => ProgramRequirement);
  }
  get department() {
    return this.text('info.department');
  }
  get school() {
    return this.text('info.school');
  }
  get modified() {
    return this.text('computed_modified');
  }
  get modified_time() {
    // The day is taken in UTC, unlike today() below, which follows the user's own clock.
    return formatTime(this.modified, 'YYYY-MM-DD', 'utc');
  }
  get doc_modified() {
    return this.text('doc_modified');
  }
  get num_bookmark() {
    return this.number('basic.num_bookmark');
  }
  get bookmarked() {
    return this.flag('basic.bookmarked');
  }
  get bookmarked_2() {
    return this.flag('basic.bookmarked_2');
  }

  get degree() {
    return this.text('basic.degree');
  }
  get degreeDisplay() {
    return wordFor(degrees, this.degree) || I18n.t.unknown;
  }
  get isProgram() {
    // A degree outside this list need not be an opportunity or a position. Such a record is none
    // of the three, and the getters below have a branch for it.
    return ['phd', 'master', 'bachelor', 'undergrad'].includes(this.degree);
  }
  get isOpportunity() {
    return this.degree === 'opportunity';
  }
  get isPosition() {
    return this.degree === 'position';
  }

  get year() {
    return this.number('basic.year');
  }
  get term() {
    return this.text('basic.term');
  }
  get termType() {
    // Falsy for a term without a word, for callers that want to leave it out; termDisplay fills
    // the gap with the word for unknown.
    return wordFor(terms, this.term);
  }
  get termDisplay() {
    return this.termType || I18n.t.unknown;
  }

  /** The one who offers it. */
  get programInstitute() {
    return this.part('basic.institute', () => Institute);
  }
  get instituteId() {
    return this.text('basic.institute.id');
  }
  get instituteSlug() {
    return this.text('basic.institute.slug');
  }
  get instituteNameDisplay() {
    // The slug decides whether there is an institute to name. Without one, or with the placeholder
    // "empty", the name stays blank even if the record has one.
    if (!this.instituteSlug || this.instituteSlug === 'empty') return '';
    return this.localized('basic.institute.wikipedia.localized_name') || this.text('basic.institute.name');
  }
  get logoUrl() {
    return storageUrl(this.text('basic.institute.logo_url'));
  }
  get oneSentence() {
    return this.text('basic.institute.one_sentence');
  }
  get company() {
    // The number of employees is text, and "0" is a truthy string, so it has to be ruled out by
    // comparison; filter(Boolean) below would let "0人" through.
    const employees = this.text('basic.institute.company.num_employees');
    return [
      this.text('basic.institute.company.headquarters'),
      this.text('basic.institute.company.specialties'),
      employees && employees !== '0' ? `${employees}人` : '',
      this.text('basic.institute.company.financing_situation'),
    ].filter(Boolean);
  }
  get chineseInstituteInfo() {
    return ['belong_to', 'level', 'type'].map(fact => this.text(`basic.institute.china.${fact}`)).filter(Boolean);
  }
  /** Ranks; 0 where there is none. */
  get foreignInstituteInfo() {
    return {
      qs: this.number('basic.institute.ranking.qs'),
      times: this.number('basic.institute.ranking.times'),
      usnews: this.number('basic.institute.ranking.usnews'),
    };
  }
  get relatedFos() {
    // Hidden fields are dropped before the rest are renamed to the keys of a tag. tagKey is the
    // Chinese name, while key holds the field's own key.
    return this.many('basic.field_of_studies', () => FieldOfStudy)
      .filter(field => !field.hide_from_list)
      .map(({ cnName, localizedName, fosKey, category, iconUrl }) => ({
        tagKey: cnName,
        name: localizedName,
        key: fosKey,
        category_2: category,
        iconUrl,
      }));
  }

  private get opportunityKinds() {
    return this.texts('opportunity.kind');
  }
  private get level() {
    return this.text('position.experience_level');
  }
  private get kind() {
    // Further kinds have no say in name, colour or checklist. With no kind, or one that the table
    // lacks, the empty object lets callers read its fields without a check.
    return kinds[this.opportunityKinds[0] ?? ''] ?? {};
  }
  /** The first kind; of a position the levels of experience that it is for. */
  get opportunityKind() {
    const [kind] = this.opportunityKinds;
    if (kind) return kind;
    // "entry_level" is widened to a comma-joined list of the levels other than intern, while
    // "intern" stays as it is. With neither a kind nor a level the result is empty.
    const { level } = this;
    return level === 'entry_level' ? 'entry_level,mid_senior_level,associate,director,executive,unknown' : level;
  }
  get opportunityKindKey() {
    // Joins all kinds, where opportunityKind gives just the first.
    return this.opportunityKinds.join(',');
  }
  get opportunityKindDisplay() {
    const { t } = I18n;
    if (this.isPosition) return this.level === 'intern' ? t.intern_ship : t.full_time_job;
    if (!this.isOpportunity) return this.degreeDisplay;
    // The default makes a kind without a name for high schools use its general one: a scholarship
    // for pupils is still called a scholarship.
    const { name, highSchool = name } = this.kind;
    // Comes before the test for own students, so a competition for high schools keeps its high
    // school name even if only own students may apply.
    if (this.isHighSchoolOpportunity) return t[highSchool ?? 'unknown'];
    if (this.opportunityKind === 'competition' && this.isOnlyOwnStudentCanApply) return t.opportunity_own_intraschool;
    return t[name ?? 'unknown'];
  }
  get opportunityKindDisplayColor() {
    if (this.isPosition) return '#27b4e7';
    // A degree without an entry gives undefined, so callers must cope with a missing colour. The
    // same holds for a kind without one.
    if (this.isProgram) return degreeColors[this.degree];
    if (!this.isOpportunity) return Colors.red;
    return this.opportunityKinds.length ? this.kind.color : Colors.green;
  }
  /** The family of checklists to which it belongs. */
  get opportunityKindChecklist() {
    const { t } = I18n;
    if (this.isPosition) return t.checklist_career;
    if (!this.isOpportunity) return t.checklist_study_abroad;
    // A lecture with this scenario belongs with careers, although the table files lectures under
    // the campus. The test must come before the lookup.
    if (this.opportunityKind === 'lecture_forum' && this.scenario === 'industry_employment') return t.checklist_career;
    return t[this.kind.checklist ?? 'unknown'];
  }
  get scenario() {
    return this.texts('basic.scenario?')[0];
  }
  get isHighSchoolOpportunity() {
    const grades = this.texts('opportunity.grade');
    // every() is true of an empty list, so the length is checked first; otherwise a record without
    // grades would count as one for high schools. A single grade of another sort makes it false.
    return grades.length > 0 && grades.every(grade => grade.includes('high_school'));
  }
  get isOnlyOwnStudentCanApply() {
    return this.text('opportunity.who_can_apply') === 'own_student';
  }
  /** An entry for each label; empty for those that are not shown. */
  get labels() {
    // Inside the getter the bare name labels means the table at the top of the module. Entries
    // without a word are kept, so positions match those in the record.
    return this.texts('opportunity.labels').map(label => wordFor(labels, label));
  }

  /** The last day. */
  get deadline(): string | undefined {
    // The opportunity's own day is returned even when it has passed. Task deadlines are searched
    // just when that day is empty, and give undefined if none can still be met.
    return this.day || nextDate(this.deadlines.map(({ date }) => date));
  }
  get dateDisplay() {
    return this.deadline ?? '';
  }
  get startTime() {
    const time = this.text('opportunity.start_time');
    // "14:30:00" becomes "14:30". Text of fewer than five characters is taken as no time.
    return time.length > 4 ? time.slice(0, 5) : '';
  }
  get deadlines() {
    return this.many('task.deadline', () => Deadline);
  }
  /** Those of the last 24 hours and to come. West of Greenwich a day lasts longer than that. */
  get deadlinesInfo() {
    // A day that is over where the user is gets no extra day; one that is not may be a day old. In
    // New York at 23:00 on the 10th, "2026-01-10" began 28 hours ago in UTC, which is one whole
    // day, and it stays. After local midnight the limit is 0 and it goes. Text that is no date
    // drops out.
    return this.deadlines.filter(({ date }) => daysSince(date) <= (isOver(date) ? 0 : 1));
  }
  /** Without any date it is over, too. */
  get isExpired() {
    // With a day of its own the record ignores the task deadlines, and words in place of that day
    // never expire. Otherwise every() is true of an empty list, which makes a record without dates
    // count as over.
    return this.day ? isOver(this.day) : this.deadlinesInfo.every(({ date }) => isOver(date));
  }
  private get day() {
    // The start stands in where no end is given, so such an event is over once its first day has
    // passed.
    return this.text('opportunity.end_date') || this.text('opportunity.start_date');
  }

  get address() {
    return this.text('opportunity.address');
  }
  get practiceAddress() {
    return this.text('position.address');
  }
  get opportunityGPS() {
    // The opportunity's place goes before the position's. If both are missing, the missing value
    // is passed on instead of an object without coordinates.
    const place = this.place('opportunity.gps') ?? this.place('position.gps');
    return place && { latitude: place.lat, longitude: place.lon };
  }
  /** How far it is from the user, if that is near. */
  get distance() {
    const distance = this.number('distance?');
    // Four characters are kept: 7.6543 gives "7.65", and 123.45 gives "123.", whose point is then
    // removed. The limit of 500 keeps the whole part to three digits, so the cut cannot take one
    // of them. A distance of 0 shows nothing.
    return distance && distance <= 500 ? `${String(distance).slice(0, 4).replace(/\.$/, '')} km` : '';
  }
  get schedule() {
    return this.text('opportunity.schedule');
  }

  get positionCity() {
    return this.text('position.city');
  }
  get positionSalary() {
    const min = this.number('position.salary.number_interval.min');
    const max = this.number('position.salary.number_interval.max');
    // The upper end decides: 5 and 8 give "5-8" with the unit, 0 and 8 give "8", and a lower end
    // alone gives nothing.
    return max ? `${min ? `${min}-` : ''}${max}${this.text('position.salary.unit')}` : '';
  }
  get positionNumberOfOpenings() {
    return this.number('position.number_of_opening.max');
  }
  /** Days a week. */
  get positionWorkingDay() {
    return this.number('position.working_day.max');
  }
  /** Months. */
  get positionDuration() {
    return this.number('position.duration_of_time.number_interval.max');
  }

  get detailCards() {
    return this.many('detail_cards', () => DetailCard);
  }
  /** The discussion of an opportunity. */
  get thread() {
    return this.part('opportunity.thread', () => Thread);
  }
  get threadID() {
    return this.text('opportunity.thread_id');
  }
  /** Whom to ask. Only some lists tell. */
  get contactName() {
    return this.text('info?.contact.0.name');
  }
  get officialInfo() {
    // Name, email and phone are all read from the first contact, so they belong to one person.
    return {
      link: this.text('info.link'),
      admissionLink: this.text('info.admission_link'),
      name: this.contactName,
      email: this.text('info.contact.0.email'),
      phone: this.text('info.contact.0.phone'),
    };
  }
  /** The least scores with which one may apply. */
  get examScores() {
    // An exam stays if it has a least score or a description. A score of 0 counts as none, so with
    // no description it goes.
    return Object.entries(exams)
      .map(([key, exam]) => ({
        key,
        value: this.number(`requirement.${exam}.total.min`),
        description: this.text(`requirement.${exam}.description`),
      }))
      .filter(({ value, description }) => value || description);
  }
  /** What an application needs. A document without a value is not asked for, whatever is written about it. */
  get applicationMaterials() {
    const { t } = I18n;
    // The value is the first tag. An empty or missing list of tags makes it undefined, and the
    // filter at the end then drops the document together with its description.
    const document = (name: string, path: string): Material => ({
      name,
      value: this.texts(`required_doc.${path}.requirement_tags`)[0],
      description: this.text(`required_doc.${path}.description`),
    });
    // The order here is the order shown. The transcript is spread first and its value then
    // replaced, since its option, not a tag, tells whether it is needed. Of the other documents
    // the first is read.
    const materials: Material[] = [
      document(t.program_ps, 'ps'),
      {
        name: t.program_gpa,
        value: this.number('requirement.gpa.min'),
        description: this.text('requirement.gpa.description'),
      },
      document(t.program_cv, 'resume'),
      {
        name: t.program_fee,
        value: this.number('online_application.application_fee_value'),
        description: this.text('online_application.application_fee_description'),
      },
      document(t.program_rl, 'recommendation_letter'),
      {
        name: t.program_degree,
        value: wordFor(neededDegrees, this.text('background_requirement.degree')),
        description: '',
      },
      {
        ...document(t.program_transcripts, 'transcript'),
        value: transcripts[this.text('required_doc.transcript.option')],
      },
      document(t.program_others, 'other.0'),
    ];
    // undefined is tested apart from 0: a fee of 0 with the description "waived" stays, but a
    // grade of 0 without a description goes.
    return materials.filter(({ value, description }) => value !== undefined && (value || description));
  }

  get relatedCases() {
    return this.many('related_cases.items', () => CaseStudy);
  }
  get completedSimilarPrograms() {
    // Records that are not degree programmes are dropped here; the similar opportunities below are
    // passed on unfiltered.
    return this.many('similar_programs.items', () => Program).filter(one => one.isProgram);
  }
  get completedSimilarOpportunities() {
    return this.many('similar_opportunities.items', () => Program);
  }
}

/**
 * Worked out at each call, so a screen left open past midnight gets the new day. The fixed form
 * with the year first lets days be compared as plain strings.
 */
const today = () => formatTime(Date.now(), 'YYYY-MM-DD');
/** Of a time, the day that is written there counts. */
const dayOf = (date: string) => (Number.isNaN(toDate(date).getTime()) ? '' : date.slice(0, 10));

/** Whether a day has passed where the user is. */
const isOver = (date: string) => dayOf(date) !== '' && dayOf(date) < today();

/** The first of several deadlines that the user can still meet. */
const nextDate = (dates: string[]) => dates.find(date => dayOf(date) >= today());
