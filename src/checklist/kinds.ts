import type { MessageKey } from '#/i18n/I18n';

interface Tab {
  kind: string;
  title: MessageKey;
  /** The beginning of its page views. */
  view: string;
  /** How many segments it has; those without any show all of their checklists. */
  segments: 0 | 2 | 3;
  /** What the manager offers besides deleting. */
  isMovable?: true;
}

/** The checklist home's tabs; links name them by their places. */
export const tabs = [
  { kind: 'statistics', title: 'checklist_checklist_rating', view: 'my_checklist', segments: 0 },
  { kind: 'campus', title: 'checklist_campus', view: 'my_checklist_institute', segments: 3, isMovable: true },
  { kind: 'study_abroad', title: 'checklist_study_abroad', view: 'my_checklist_oversea', segments: 3, isMovable: true },
  { kind: 'career', title: 'checklist_career', view: 'my_checklist_career', segments: 3, isMovable: true },
  { kind: 'reading', title: 'checklist_reading', view: 'my_checklist_reading', segments: 2 },
  { kind: 'custom', title: 'checklist_custom', view: 'my_checklist_customize', segments: 0 },
] as const satisfies Tab[];

export type TabKind = (typeof tabs)[number]['kind'];
export type ListKind = Exclude<TabKind, 'statistics'>;

export const tabOf = (kind: string): Tab => tabs.find(tab => tab.kind === kind) ?? tabs[0];

/** By `ChecklistNewStatus`: the segment, what page views call it, and what the service does. */
export const segments = [
  { title: 'checklist_due', view: 'ongoing', status: 'doing' },
  { title: 'checklist_achieved', view: 'done', status: 'done' },
  { title: 'checklist_overdue', view: 'overdue', status: 'overdue' },
] as const satisfies { title: MessageKey; view: string; status: string }[];
