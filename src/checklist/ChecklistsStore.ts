import { makeAutoObservable } from 'mobx';
import { Querier } from '#/core/Querier';
import { type Checklist, ChecklistNewStatus, sortChecklist } from './Checklist';
import { type ListKind, type TabKind, tabOf, tabs } from './kinds';
import { getChecklists } from './queries';

/** What the tabs of the checklist home and the bar above them know of each other. */
export class ChecklistsStore {
  page = 0;
  /** The chosen segment of each tab. */
  status: Record<string, ChecklistNewStatus> = {};
  readonly lists: Record<string, Querier<Parameters<typeof getChecklists>[0], Checklist[]>> = {};

  constructor(page: number) {
    for (const { kind } of tabs) {
      this.lists[kind] = new Querier(getChecklists);
      this.status[kind] = ChecklistNewStatus.InProgress;
    }
    makeAutoObservable(this, { lists: false }, { autoBind: true });
    this.show(page);
  }

  get kind(): TabKind {
    return tabs[this.page]!.kind;
  }

  show(page: number) {
    this.page = tabs[page] ? page : 0;
  }

  choose(kind: ListKind, status: ChecklistNewStatus) {
    this.status[kind] = status;
  }

  /** The checklists of a tab's segment, in the order in which they are due. */
  shown(kind: TabKind): Checklist[] {
    const all = this.lists[kind]!.value ?? [];
    if (!tabOf(kind).segments) return sortChecklist(all, 'descending', 'created');
    const status = this.status[kind];
    const order = status === ChecklistNewStatus.Expired ? 'descending' : 'ascending';
    return sortChecklist(
      all.filter(one => one.status === status),
      order,
    );
  }
}
