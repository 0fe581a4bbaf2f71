import { RecordModel } from '#/core/records';
import { FieldOfStudy } from '#/data/content/fos/FieldOfStudy';
import { Institute } from '#/data/content/institute/Institute';
import { Opportunity } from '#/data/content/opportunity/Opportunity';
import { Program } from '#/data/content/program/Program';
import { News } from './News';
import { Tag } from './Tag';
import { Thread } from './Thread';

/** One item of the recommendations. `kind` is the name of the getter that has something. */
export class StreamContent extends RecordModel {
  /** Of the item, not of what it shows; the next page begins behind it. */
  get id() {
    return this.text('id');
  }
  get kind() {
    return this.text('kind');
  }
  get program() {
    return this.part('program.data', () => Program);
  }
  get opportunity() {
    return this.part('opportunity.data', () => Opportunity);
  }
  get institute() {
    return this.part('institute.data', () => Institute);
  }
  get num_programs() {
    return this.number('institute.num_programs');
  }
  get num_cases() {
    return this.number('institute.num_cases');
  }
  get field_of_study() {
    return this.part('field_of_study.data', () => FieldOfStudy);
  }
  /** The part of the field's page to which the item leads. */
  get section_key() {
    return this.text('field_of_study.section_key');
  }
  get news() {
    return this.part('news.data', () => News);
  }
  /** A question from a followed tag, with its first answer. */
  get feed() {
    return this.part('feed.data.data', () => Thread);
  }
  get topic() {
    return this.part('topic.data', () => Thread);
  }
  /** A tag about a special topic, with its introduction. */
  get smq() {
    return this.part('smq.data', () => Tag);
  }
  get tag() {
    return this.part('tag.data', () => Tag);
  }
}
