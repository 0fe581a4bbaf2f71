import { makeAutoObservable } from 'mobx';
import { Refusal } from '#/core/failures';
import type { MessageKey } from '#/i18n/I18n';
import type { ReviewText } from './queries';

type Score = Exclude<keyof ReviewText, 'content'>;

/** What a reviewer rates; the first stands for the whole school. */
export const dimensions: { key: Score; title: MessageKey }[] = [
  { key: 'overall_rating', title: 'dianping_total_comments' },
  { key: 'first_class_rating', title: 'dianping_teaching_quality' },
  { key: 'second_class_rating', title: 'dianping_extracurricular_activity' },
  { key: 'campus_life_rating', title: 'campus_life' },
];

const escaped = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');

/** A review until it is sent. */
export class ReviewDraft {
  ratings: Record<Score, number>;
  text: string;
  /** Addresses of photos that the service has already. */
  images: string[];
  private readonly first: string;

  constructor({
    text = '',
    images = [],
    ...ratings
  }: Partial<Record<Score, number>> & { text?: string; images?: string[] } = {}) {
    this.text = text;
    this.images = [...images];
    this.ratings = {
      overall_rating: 0,
      first_class_rating: 0,
      second_class_rating: 0,
      campus_life_rating: 0,
      ...ratings,
    };
    this.first = this.written;
    makeAutoObservable(this, {}, { autoBind: true });
  }

  /** Whether leaving would lose anything. */
  get isChanged() {
    return this.written !== this.first;
  }
  private get written() {
    return JSON.stringify([this.ratings, this.text, this.images]);
  }

  rate(score: Score, stars: number) {
    this.ratings[score] = stars;
  }
  write(text: string) {
    this.text = text;
  }
  addImage(image: string) {
    this.images.push(image);
  }
  removeImage(index: number) {
    this.images.splice(index, 1);
  }

  /** What the service takes; it refuses a draft in which a rating is missing. */
  finish(): ReviewText {
    if (!this.ratings.overall_rating) throw new Refusal('请对总体打分');
    if (Object.values(this.ratings).includes(0)) throw new Refusal('你还有未打分的维度');
    const images = this.images.map(image => `<img src='${escaped(image).replaceAll("'", '&#39;')}' />`);
    const body = escaped(this.text) + images.join('');
    return { ...this.ratings, content: body && `<div style="white-space: pre-line;">${body}</div>` };
  }
}
