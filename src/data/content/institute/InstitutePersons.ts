/*
 * Gives typed getters over the raw record of a person, whose `education_background` list becomes
 * entries that each wrap a nested institute. An entry hands out the institute's id, slug, logo and
 * name itself, so callers need not reach into the nested record, which stays private.
 */
import { RecordModel } from '#/core/records';
import { Institute } from './Institute';

class PersonEducation extends RecordModel {
  get degree() {
    return this.text('degree');
  }
  get fieldOfStudyKey() {
    return this.text('field_of_study_key');
  }
  get fieldOfStudyName() {
    return this.inEitherLanguage('field_of_study_name');
  }
  get instituteId() {
    return this.institute.docId;
  }
  get instituteSlug() {
    return this.institute.slug;
  }
  get instituteLogo() {
    return this.institute.logoUrl;
  }
  /**
   * An empty name on the nested institute falls through `||` to `institute_name.cn`, which is kept
   * on the education entry itself.
   */
  get instituteName() {
    return this.institute.name || this.text('institute_name.cn');
  }

  private get institute() {
    return this.part('institute', () => Institute);
  }
}

/** A notable person of an institute or a high school. */
export class InstitutePersons extends RecordModel {
  get id() {
    return this.text('id');
  }
  get slug() {
    return this.text('slug');
  }
  get name() {
    return this.inEitherLanguage('name');
  }
  get cnName() {
    return this.text('name.cn');
  }
  get descripition() {
    return this.inEitherLanguage('description');
  }
  /** The storage key of the portrait. */
  get profile() {
    return this.text('profile_picture');
  }
  get education() {
    return this.many('education_background', () => PersonEducation);
  }
}
