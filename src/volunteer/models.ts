import { RecordModel } from '#/core/records';
import { Profile } from '#/data/community/Profile';
import { Institute } from '#/data/content/institute/Institute';
import { I18n } from '#/i18n/I18n';

/** What a volunteer helps with, and an examinee needs help with. */
export type HelpField = 'institute' | 'major' | 'process' | 'other';
export type Contact = 'online' | 'phone' | 'qq';

export interface Help {
  field_key: HelpField[];
  /** What "other" stands for. */
  other_field: string;
}

class AboutHelp extends RecordModel {
  get field(): Help {
    return { field_key: this.texts('field.field_key') as HelpField[], other_field: this.text('field.other_field') };
  }
}

/** What an examinee tells the volunteer to whom an application goes. */
export class Application extends AboutHelp {
  get score() {
    return this.number('score');
  }
  get interest_institute() {
    return this.text('interest_institute');
  }
  get interest_major() {
    return this.text('interest_major');
  }
  get detail() {
    return this.text('detail');
  }
}

/** How a volunteer answers. */
class Setting extends AboutHelp {
  /** Absent for who has never set it. */
  get is_open() {
    const isOpen = this.value('is_open');
    return typeof isOpen === 'boolean' ? isOpen : undefined;
  }
  get contact() {
    return this.texts('contact') as Contact[];
  }
}

export type ExperienceText =
  | 'web_or_app_channel'
  | 'other_channel'
  | 'task'
  | 'dont'
  | 'reapply_institutes'
  | 'other_experience'
  | 'other_story'
  | 'encourage';

class Major extends RecordModel {
  get key() {
    return this.text('key');
  }
  get name() {
    return this.text('name');
  }
}

/** What a volunteer tells of the own gaokao. */
export class Experience extends RecordModel {
  get is_completed() {
    return this.flag('is_completed');
  }
  get apply_institutes() {
    return this.many('apply_institutes', () => Institute);
  }
  get apply_majors() {
    return this.many('apply_majors', () => Major);
  }
  /** Nothing when it is 0. */
  get score() {
    return this.number('score') ? this.text('score') : '';
  }
  get involved_zizhao_zongping() {
    return this.texts('involved_zizhao_zongping');
  }
  /** The answer in words to one of the open questions. */
  answer(question: ExperienceText) {
    return this.text(question);
  }
}

class Evaluation extends RecordModel {
  get content() {
    return this.text('content');
  }
  get created() {
    return this.text('created');
  }
  get score() {
    return this.number('score');
  }
  get tags() {
    return this.texts('evaluate_tag');
  }
  get by() {
    return this.part('profile', () => VolunteerProfile);
  }
}

/** Someone in the peer-volunteer programme, volunteer or examinee. */
export class VolunteerProfile extends RecordModel {
  /** Nothing while the user has no profile yet. */
  get id() {
    return this.text('basic.id');
  }
  /** Of the account. */
  get uuid() {
    return this.text('basic.uuid');
  }
  /** The basic information is there. */
  get is_completed() {
    return this.flag('basic.is_completed');
  }
  /** The account is barred from the programme. */
  get prohibition() {
    return this.flag('basic.prohibition');
  }
  get participation_label() {
    return this.texts('basic.scenario.gaokao.participation_label');
  }
  get is2019Volunteer() {
    return this.participation_label.includes('2019:gaokaobaokao:volunteer');
  }

  get avatarUrl() {
    return this.part('basic.user_profile', () => Profile).avatarUrl;
  }
  get name() {
    return this.text('basic.user_info.name');
  }
  get phone() {
    return this.text('basic.user_info.phone');
  }
  get qq() {
    return this.text('basic.user_info.qq');
  }
  get province_key() {
    return this.text('basic.user_info.local_students.province_key');
  }
  get province_name() {
    return this.text('basic.user_info.local_students.province_name');
  }
  get high_school_slug() {
    return this.text('basic.user_info.high_school_slug');
  }
  /** The high school's name, also of one that the service doesn't know. */
  get high_school() {
    return this.schoolName('high_school') || this.other_high_school;
  }
  /** Other people's schools have their Chinese names alone. */
  schoolName(which: 'high_school' | 'institute', isChinese = I18n.isChinese) {
    const school = `basic.user_info.${which}`;
    const name = `${school}.wikipedia.localized_name`;
    return this.text(`${name}.${isChinese ? 'cn' : 'en?'}`) || this.text(`${school}.name?`) || this.text(`${name}.cn`);
  }
  get other_high_school() {
    return this.text('basic.user_info.other_high_school');
  }
  get institute_slug() {
    return this.text('basic.user_info.institute_slug');
  }
  get institute() {
    return this.schoolName('institute');
  }
  get major_key() {
    return this.text('basic.user_info.major_key');
  }
  get major() {
    return this.text('basic.user_info.major_fake_name');
  }
  /** When the studies began. */
  get undergraduate_year() {
    return this.number('basic.user_info.undergraduate_year');
  }
  /** Where, what and since when, as far as that is known. */
  get studies() {
    return [this.institute, this.major, this.undergraduate_year].filter(Boolean).join('，');
  }

  get isOfficial() {
    return this.flag('volunteer_info?.check?.official_certification');
  }
  get isExpert() {
    return this.flag('volunteer_info?.check?.expert_certification');
  }
  get setting() {
    return this.part('volunteer_info.setting', () => Setting);
  }
  get experience() {
    return this.part('volunteer_info.experience', () => Experience);
  }
  /** How far the user's own application to this volunteer is. */
  get applying_status() {
    return this.text('volunteer_info.applying_status');
  }
  get evaluates() {
    return this.many('evaluates', () => Evaluation);
  }
  get recipient_info() {
    return this.part('recipient_info', () => Application);
  }

  get see_num() {
    return this.number('other_info.see_num');
  }
  get collection_num() {
    return this.number('other_info.collection_num');
  }
  /** How many dialogues have come to their end. */
  get answered() {
    return this.number('other_info.dialogue_num.done') + this.number('other_info.dialogue_num.to_be_evaluated');
  }
  get is_collected() {
    return this.flag('other_info.is_collected');
  }
  get has_unread() {
    return this.flag('other_info.has_unread');
  }
  get has_applying_unread() {
    return this.flag('other_info.has_applying_unread');
  }
  /** The applications of today. */
  get apply_num() {
    return this.number('other_info.apply_num');
  }

  /** In the campaign of 2019. */
  get total_score() {
    return this.number('accumulated_points.gaokaobaokao_2019.total_score');
  }
  /** 0: none yet. */
  get ranking() {
    return this.number('accumulated_points.gaokaobaokao_2019.ranking');
  }
}
