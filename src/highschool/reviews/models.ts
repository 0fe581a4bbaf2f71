import { RecordModel } from '#/core/records';
import { Thread } from '#/data/community/Thread';
import { I18n } from '#/i18n/I18n';

/** A topic's key as pictures and documents can carry it. */
export const fakeKey = (key: string) => key.replace(':', '_');

/** One side of school life on which users rate schools, such as the food. */
export class ReviewTopic extends RecordModel {
  get key() {
    return this.text('key');
  }
  get fakeKey() {
    return fakeKey(this.key);
  }
  get name() {
    return this.localized('name');
  }
  get scene() {
    return this.text('scene');
  }
  get excerpt() {
    return this.part('intro_thread', () => Thread).content.excerpt;
  }
}

/** A school's place among those rated in a topic. */
export class RankedSchool extends RecordModel {
  get name() {
    return I18n.isChinese ? this.text('name.cn') : this.enName;
  }
  get enName() {
    return this.text('institute.name');
  }
  get slug() {
    return this.text('slug');
  }
  get rank() {
    return this.number('rank');
  }
  /** The average. */
  get rating() {
    return this.number('rating');
  }
  /** How many have rated it. */
  get count() {
    return this.number('count');
  }
  get region() {
    return `${this.text('institute.state')} ${this.text('institute.city_data')}`.trim();
  }
}
