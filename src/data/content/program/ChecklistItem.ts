import { type Raw, RecordModel } from '#/core/records';

/** The user's own checklist for an item. Without an `id` there is none. */
class OwnChecklist extends RecordModel {
  get id() {
    return this.text('id');
  }
  get deadline() {
    return this.text('deadline');
  }
}

/** A record that users can put on their checklists. */
export class ChecklistItem extends RecordModel {
  get my_checklist() {
    return this.part('my_checklist', () => OwnChecklist);
  }
  /** How many checklists it stands on. */
  get num_checklist() {
    return this.number('num_checklist');
  }
}

export const checklistInfo = (record: unknown) => {
  const { my_checklist, num_checklist } = new ChecklistItem((record ?? {}) as Raw);
  return { checklist_id: my_checklist.id, addedTimes: num_checklist };
};
