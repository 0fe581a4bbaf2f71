import { RecordModel } from '#/core/records';
import { DAY, HOUR, toDate } from '#/core/times';
import { I18n } from '#/i18n/I18n';
import { Application, VolunteerProfile } from '../models';

/** The examinee has applied; the volunteer has agreed; the volunteer has ended it; the examinee has evaluated it. */
export type DialogueState = 'applying' | 'to_be_progress' | 'to_be_evaluated' | 'done';

export class Message extends RecordModel {
  get id() {
    return this.text('id');
  }
  get from_uuid() {
    return this.text('from_uuid');
  }
  get content() {
    return this.text('content');
  }
  get created() {
    return this.text('created');
  }
}

/** What an examinee and a volunteer have to do with each other. */
export class Dialogue extends RecordModel {
  get id() {
    return this.text('id');
  }
  get state() {
    return this.text('state') as DialogueState;
  }
  get state_modified() {
    return this.text('state_modified');
  }
  /** Of the user. */
  get unread_num() {
    return this.number('unread_num');
  }
  get volunteer() {
    return this.part('volunteer_profile', () => VolunteerProfile);
  }
  get recipient() {
    return this.part('recipient_profile', () => VolunteerProfile);
  }
  get application() {
    return this.part('recipient_info', () => Application);
  }
  /** Newest first. */
  get communications() {
    return this.many('communications', () => Message);
  }
  get evaluate_score() {
    return this.number('evaluate_score');
  }
  get evaluate_tag() {
    return this.texts('evaluate_tag');
  }
  get evaluate_content() {
    return this.text('evaluate_content');
  }

  /** What the other side reads of the examinee. */
  get examineeFacts() {
    const { c2c_gk_basic_student_local: home, c2c_gk_student_estimated_score: score } = I18n.t;
    return [`${home}：${this.recipient.province_name}`, `${score}：${this.application.score || ''}`];
  }
  get volunteerFacts() {
    return [this.volunteer.institute, this.volunteer.major];
  }
}

/** How long a dialogue may still go on, a week after its last change of state; nothing once that is over. */
export function timeLeft(state_modified: string): string | undefined {
  if (!state_modified) return undefined;
  const hours = (toDate(state_modified).getTime() + 7 * DAY - Date.now()) / HOUR;
  if (!(hours > 0)) return undefined;
  return hours > 48
    ? `${Math.ceil(hours / 24)}${I18n.t.c2c_gk_communication_tip_day}`
    : `${Math.ceil(hours)}${I18n.t.c2c_gk_communication_tip_hours}`;
}
