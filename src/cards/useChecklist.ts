import { Analytics } from '#/core/Analytics';
import { NavigationService } from '#/core/navigation';
import { forgetShared, useShared } from '#/core/useToggle';
import { addChecklist, type NewChecklist } from '#/data/content/checklists';
import type { ChecklistItem } from '#/data/content/program/ChecklistItem';

interface Marks {
  /** The user's checklist for the item; empty when there is none. */
  id: string;
  /** How many checklists it stands on. */
  count: number;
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

const keyOf = (kind: NewChecklist['source_kind'], key: string) => `checklist/${kind}/${key}`;

/** For an item that has got its checklist by another way than `useChecklist`. */
export const forgetChecklist = (...item: Parameters<typeof keyOf>) => forgetShared(keyOf(...item));

/** The user's checklist for an item, the same on all cards and pages that show it. */
export function useChecklist({ item, source_kind, source_key, source_referer = 'custom', read, event }: Listed) {
  const known: Marks = { id: item.my_checklist.id, count: item.num_checklist };
  const { value, busy, change, renew } = useShared(keyOf(source_kind, source_key), known);

  async function reread(expected: Marks): Promise<Marks> {
    const said: Awaited<ReturnType<typeof read>> = await read({ id: source_key }).catch(() => ({}));
    const { checklist_id: id = expected.id, addedTimes: count = expected.count } = said;
    return { id, count };
  }
  return {
    ...value,
    busy,
    /** Resolves with whether it was added. */
    add: (deadline?: string) =>
      change(async ({ count }) => {
        Analytics.sendGAIEvent('button', 'add_checklist', event);
        const id = await addChecklist({ source_key, source_kind, source_referer, deadline });
        return reread({ id, count: count + 1 });
      }),
    /** For another account, whose marks the record doesn't have. */
    refresh: () => renew(reread),
    open() {
      const onDelete = () =>
        change(async ({ count }) => {
          const none = { id: '', count };
          // Cards of cases keep the count.
          return source_kind === 'program' ? reread(none) : none;
        });
      NavigationService.navigate({ routeName: 'tasks', params: { checklistID: value.id, onDelete } });
    },
  };
}
