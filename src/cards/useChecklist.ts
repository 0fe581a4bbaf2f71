import { Analytics } from '#/core/Analytics';
import { NavigationService } from '#/core/navigation';
import { setShared, useShared } from '#/core/useShared';
import { addChecklist, type NewChecklist } from '#/data/content/checklists';
import type { ChecklistItem } from '#/data/content/program/ChecklistItem';

interface Marks {
  /** The user's checklist for the item; empty when there is none. */
  id: string;
  /** How many checklists it stands on, where that is newer than the record. */
  count?: number;
}

export interface Listed extends Pick<NewChecklist, 'source_referer'> {
  item: ChecklistItem;
  source_kind: NonNullable<NewChecklist['source_kind']>;
  source_key: string;
  /** What the service says of it by now. */
  read: (variables: { id: string }) => Promise<{ checklist_id?: string; addedTimes?: number }>;
  /** The label of the event that tells of an addition. */
  event: string;
}

const keyOf = (kind: NewChecklist['source_kind'], key: string) => `checklist/${kind}/${key}` as const;

/** For an item whose checklist has come by another way than `useChecklist`, or gone: then `id` is empty. */
export const setChecklist = (kind: NewChecklist['source_kind'], key: string, id: string) =>
  setShared(keyOf(kind, key), { id });

/** The user's checklist for an item, the same on all cards and pages that show it. */
export function useChecklist({ item, source_kind, source_key, source_referer = 'custom', read, event }: Listed) {
  const known = { id: item.my_checklist.id, count: item.num_checklist };
  const { value, busy, change, renew } = useShared<Marks>(keyOf(source_kind, source_key), known);
  // The own one counts, too.
  const { id, count = known.count + Number(id !== '') - Number(known.id !== '') } = value;

  async function reread(expected: Marks): Promise<Marks> {
    const said: Awaited<ReturnType<typeof read>> = await read({ id: source_key }).catch(() => ({}));
    return { id: said.checklist_id ?? expected.id, count: said.addedTimes ?? expected.count };
  }
  return {
    id,
    count,
    busy,
    /** Resolves with whether it was added. */
    add: (deadline?: string) =>
      change(async () => {
        Analytics.sendGAIEvent('button', 'add_checklist', event);
        const added = await addChecklist({ source_key, source_kind, source_referer, deadline });
        return reread({ id: added, count: count + 1 });
      }),
    /** For another account, whose marks the record doesn't have. */
    refresh: () => renew(reread),
    open() {
      const none = { id: '' };
      const onDelete = () => change(async () => (source_kind === 'program' ? reread(none) : none));
      NavigationService.navigate({ routeName: 'tasks', params: { checklistID: id, onDelete } });
    },
  };
}
