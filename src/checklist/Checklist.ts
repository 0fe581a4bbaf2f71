/*
 * Reads a user's checklists from the service's records: what each was made from, its tasks, its
 * kind and how far it has come. The status isn't read from the record but worked out from tasks,
 * kind, deadline and the present time. A given stage is only passed along, from the checklist to
 * its source and from there to the opportunity. `sortChecklist` orders such lists by one of their
 * two dates.
 */
import { RecordModel } from '#/core/records';
import { formatTime, toDate } from '#/core/times';
import type { Stage } from '#/core/UserState';
import { CaseStudy } from '#/data/content/cases/CaseStudy';
import { Opportunity } from '#/data/content/opportunity/Opportunity';
import { Program } from '#/data/content/program/Program';
import { I18n, type MessageKey } from '#/i18n/I18n';

/** The numbers are the places of the segments. */
export enum ChecklistNewStatus {
  InProgress = 0,
  Completed = 1,
  Expired = 2,
}

/**
 * Holds message keys, not words, so the language is settled when the text is read. An origin that
 * isn't listed gives undefined.
 */
const referers: Partial<Record<string, MessageKey>> = {
  ceping: 'from_assessment',
  theme: 'from_plan',
  custom: 'personal_selection',
};

/** What a checklist was made from. */
class ChecklistSource extends RecordModel {
  constructor(
    dict: RecordModel['dict'],
    private readonly stage?: Stage,
  ) {
    super(dict);
  }
  get key() {
    return this.text('key');
  }
  get program() {
    return this.part('program', () => Program);
  }
  get opportunity() {
    return this.part('opportunity', () => Opportunity, this.stage);
  }
  get kase() {
    return this.part('kase', () => CaseStudy);
  }
  get refererDisplay() {
    const words = referers[this.text('referer')];
    return words && I18n.t[words];
  }
}

export class Task extends RecordModel {
  get key() {
    return this.text('key');
  }
  get kind() {
    return this.text('kind');
  }
  get caption() {
    return this.text('caption');
  }
  get memo() {
    return this.text('memo');
  }
  get finished() {
    return this.flag('finished');
  }
  get helpText() {
    return this.text('help_text?');
  }
}

/** The first beginning that fits names the kind. */
const kinds = [
  [/^(custom)?$/, 'custom'],
  [/^program:program$/, 'program'],
  [/^program:position/, 'position'],
  [/^opportunity/, 'opportunity'],
  [/^kase$/, 'kase'],
  [/^tutorial/, 'tutorial'],
] as const;

/**
 * Derived from the table, so a new row there widens this type as well.
 */
export type ChecklistKind = (typeof kinds)[number][1];

/** What a user has to do for one aim. */
export class Checklist extends RecordModel {
  constructor(
    dict: RecordModel['dict'],
    private readonly stage?: Stage,
  ) {
    super(dict);
  }
  get id() {
    return this.text('id');
  }
  get title() {
    return this.text('title');
  }
  get deadline() {
    return this.text('deadline');
  }
  get created() {
    return this.text('created');
  }
  get tasks() {
    return this.many('tasks', () => Task);
  }
  get source() {
    return this.part('source', () => ChecklistSource, this.stage);
  }
  /** None for a kind that the app doesn't know. */
  get kindKey(): ChecklistKind | undefined {
    // `program:position:x` gives `position`, an empty kind gives `custom`, and `program:other`
    // fits no row.
    return kinds.find(([pattern]) => pattern.test(this.text('kind')))?.[1];
  }
  get finishedTaskCount() {
    return this.tasks.filter(({ finished }) => finished).length;
  }
  get status() {
    // An unknown kind becomes an empty string, which isn't among the kinds that expire.
    const { tasks, finishedTaskCount, kindKey = '', deadline } = this;
    // Checked before the deadline, so a finished list stays completed after it. Without the check
    // of the length, a list with no tasks would count as completed, as 0 equals 0.
    if (tasks.length && finishedTaskCount === tasks.length) return ChecklistNewStatus.Completed;
    const expires = ['program', 'opportunity', 'position'].includes(kindKey);
    // An unreadable deadline gives NaN, which is never less than the present time, so the list
    // stays in progress.
    return expires && toDate(deadline).getTime() < Date.now()
      ? ChecklistNewStatus.Expired
      : ChecklistNewStatus.InProgress;
  }
  get deadlineDateDisplay() {
    return formatTime(this.deadline, 'YYYY-MM-DD', 'utc');
  }
}

/** Those without a readable date come last; equal ones stay in their order. */
export function sortChecklist(
  list: readonly Checklist[],
  order: 'ascending' | 'descending' = 'ascending',
  field: 'deadline' | 'created' = 'deadline',
): Checklist[] {
  // Descending order negates the times: 100 and 300 become -100 and -300, so 300 comes first.
  const sign = order === 'ascending' ? 1 : -1;
  const time = (one: Checklist) => {
    const at = toDate(one[field]).getTime();
    // Infinity is set apart from the sign, which keeps undated entries last in both directions.
    return Number.isNaN(at) ? Number.POSITIVE_INFINITY : sign * at;
  };
  // Sorts a copy, so the caller's list keeps its order. Equality is tested first because Infinity
  // minus Infinity is NaN, which is no usable result for a comparison.
  return [...list].sort((a, b) => (time(a) === time(b) ? 0 : time(a) - time(b)));
}
