import { RecordModel } from '#/core/records';
import { settings } from '#/core/settings';
import { avatarUrl } from '#/core/siteAddresses';
import { DAY, toDate } from '#/core/times';
import { FieldOfStudy } from '#/data/content/fos/FieldOfStudy';
import { Institute } from '#/data/content/institute/Institute';

class AccountUser extends RecordModel {
  get email() {
    return this.text('email');
  }
  get name() {
    return this.text('name');
  }
  /** Separated by commas. */
  get permission_tags() {
    return this.text('permission_tags');
  }
}

/** Where someone studies, or hopes to, for one degree. */
export class ProfileTags extends RecordModel {
  get degree() {
    return this.text('degree');
  }
  get field_of_study() {
    return this.part('field_of_study', () => FieldOfStudy);
  }
  get field_of_study_key() {
    return this.text('field_of_study_key');
  }
  get institute() {
    return this.part('institute', () => Institute);
  }
  get institute_slug() {
    return this.text('institute_slug');
  }
}

/** A user's profile; the own account is one too. */
export class Profile extends RecordModel {
  get uuid() {
    return this.text('uuid');
  }
  get userName() {
    return this.text('account_user.name');
  }
  get account_user() {
    return this.part('account_user', () => AccountUser);
  }
  /** An address, or the name of the picture for people without one. */
  get avatarUrl() {
    // What the user has just uploaded shows from the phone until the service tells its name.
    return this.text('new_photo?') || avatarUrl(this.avatar_key);
  }
  get avatar_key() {
    return this.text('avatar_key');
  }
  get bio() {
    return this.text('bio');
  }
  get gender() {
    return this.text('gender');
  }
  get created() {
    return this.text('created');
  }
  /** For how many days there has been an account; the first one counts. 0 where its beginning is unknown. */
  get days() {
    return Math.round((Date.now() - toDate(this.created).getTime()) / DAY) + 1 || 0;
  }
  get original_email() {
    return this.text('email');
  }
  /** Not the made-up address of an account that came by phone or through a social network. */
  get email(): string | null {
    const email = this.original_email;
    return settings.placeholderEmails.some(domain => email.includes(domain)) ? null : email;
  }
  get phone() {
    return this.text('phone');
  }
  get isTrial() {
    return this.flag('is_trial');
  }
  get can_debug() {
    return this.flag('can_debug');
  }
  get permission_tags() {
    return this.texts('permission_tags');
  }
  get isDev() {
    return this.permission_tags.includes('dev');
  }
  get is_followed() {
    return this.flag('is_followed_2');
  }

  get orientation_aim() {
    return this.text('orientation_aim');
  }
  get orientation_degree() {
    return this.text('orientation_degree');
  }
  get orientation_grade() {
    return this.text('orientation_grade');
  }

  get tags() {
    return this.many('tags?', () => ProfileTags);
  }
  /** The degree under which the user's school and major are kept: for postgraduates it is "undergraduate". */
  get tagDegree() {
    // Some records of other users have none; they name their school and major themselves.
    const degree = this.text('orientation_degree?');
    return degree === 'postgraduate' ? 'undergraduate' : degree;
  }
  get tag() {
    return this.tags.find(tag => tag.degree === this.tagDegree);
  }
  get institute() {
    return this.tag?.institute_slug ? this.tag.institute : this.part('institute', () => Institute);
  }
  /** The key of a field of study. */
  get major() {
    return this.tag?.field_of_study_key || this.text('major');
  }
  get major_info() {
    return this.tag?.field_of_study_key ? this.tag.field_of_study : this.part('major_info', () => FieldOfStudy);
  }
}
