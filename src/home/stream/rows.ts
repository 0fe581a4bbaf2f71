import type { StreamContent } from '#/data/community/StreamContent';
import type { SlotItem } from '#/data/configuration/HomeConfigs';

/** What a stream shows: its items, and between them what the service has placed there. */
export type StreamRow = StreamContent | SlotItem;

/** The items of an answer that a list doesn't have yet. */
export function unseen(answer: readonly StreamContent[], shown: readonly StreamContent[]) {
  const ids = new Set(shown.map(({ id }) => id));
  return answer.filter(({ id, kind, news }) => {
    if (ids.has(id) || (kind === 'news' && !(news.id && news.title))) return false;
    ids.add(id);
    return true;
  });
}

/** Whether a slot shows the same programme or answer already. */
export const isPlaced = ({ kind, program, feed }: StreamContent, slots: readonly SlotItem[]) =>
  slots.some(slot => {
    if (slot.kind === 'recommended_opportunity') return kind === 'program' && slot.data.docId === program.docId;
    if (slot.kind !== 'recommended_thread' || kind !== 'feed' || slot.data.id !== feed.id) return false;
    const [one, other] = [slot.data.replies[0], feed.replies[0]];
    return !one || !other || one.id === other.id;
  });

/** Recommended items keep their place among the items that were there when the stream began. */
export const shifted = (slots: readonly SlotItem[], inFront: number) =>
  slots.map(slot =>
    slot.kind === 'recommended_opportunity' || slot.kind === 'recommended_thread'
      ? { ...slot, position: slot.position + inFront }
      : slot,
  );

/** Puts each slot at its position among all rows, as soon as the stream has as many items. */
export function place(items: readonly StreamContent[], slots: readonly SlotItem[]): StreamRow[] {
  const rows: StreamRow[] = [];
  items.forEach((item, index) => {
    rows.push(item);
    for (const slot of slots) if (slot.position === index) rows.splice(index, 0, slot);
  });
  return rows;
}
