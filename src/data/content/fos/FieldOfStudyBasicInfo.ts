/*
 * Reads the few fields of a major that lists need, and builds the icon address that the full
 * record shares.
 */
import { RecordModel } from '#/core/records';
import { storageUrl } from '#/core/siteAddresses';

/**
 * The key "law" gives "field_of_study/icons/ic_law.png"; an empty key is passed on as it is, so no
 * path to a nameless icon is built.
 */
export const fieldIconUrl = (key: string) => storageUrl(key && `field_of_study/icons/ic_${key}.png`);

/** A major as lists show it. */
export class FieldOfStudyBasicInfo extends RecordModel {
  get key() {
    return this.text('key');
  }
  get categoryKey() {
    return this.text('category_2');
  }
  get name() {
    return this.inEitherLanguage('name');
  }
  get cnName() {
    return this.text('name.cn');
  }
  get enName() {
    return this.text('name.en');
  }
  get iconURL() {
    return fieldIconUrl(this.key);
  }
}
