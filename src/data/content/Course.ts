/*
 * Getters over one raw course record; only the introduction is altered, by losing the white space
 * around it.
 */
import { RecordModel } from '#/core/records';

/** A course as lists show it. */
export class Course extends RecordModel {
  get slug() {
    return this.text('slug');
  }
  get name() {
    return this.inEitherLanguage('name');
  }
  get cnName() {
    return this.text('name.cn');
  }
  get introduction() {
    return this.localized('introduction').trim();
  }
}
