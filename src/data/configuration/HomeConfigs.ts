import { RecordModel } from '#/core/records';
import { Tag } from '#/data/community/Tag';
import { Thread } from '#/data/community/Thread';
import { Program } from '#/data/content/program/Program';

/** A picture that opens something. What it opens stands in one of many fields: `onPressSlide` knows them. */
export class DynamicConfigCardsSlide extends RecordModel {
  get image_url() {
    return this.text('image_url');
  }
  get title() {
    return this.text('title?');
  }
  /** A destination that has a name of its own. */
  get entry() {
    return this.text('entry');
  }
  get url() {
    return this.text('url');
  }
  /** An institute's slug. */
  get institute_id() {
    return this.text('institute_id');
  }
  get thread_id() {
    return this.text('thread_id');
  }
  get reply_id() {
    return this.text('reply_id');
  }
  get program_id() {
    return this.text('program_id');
  }
  get tutorial_id() {
    return this.text('tutorial_id');
  }
  get tag_key() {
    return this.text('tag_key');
  }
  get fos_key() {
    return this.text('fos_key');
  }
  get case_id() {
    return this.text('case_id');
  }
  get opportunity_topic_slug() {
    return this.text('opportunity_topic_slug');
  }
  get news_id() {
    return this.text('news_id');
  }
}

/** A titled group of tags on the community tab. */
export class DynamicConfigAppCommunityHomeTags extends RecordModel {
  get title() {
    return this.localized('title');
  }
  get tags() {
    return this.many('tags', () => Tag).filter(({ key, name }) => key || name);
  }
}

/** The streams of the home page: the plain ones, the board of the user's campus and that of the user's city. */
export type ListKind = 'default' | 'kanban' | 'tongcheng';

/** What the service puts between a stream's own items: at `position`, counted among all that the stream shows. */
export type SlotItem = { key: string; position: number } & (
  | { kind: 'hot_spot'; data: DynamicConfigCardsSlide[] }
  | { kind: 'ad'; data: DynamicConfigCardsSlide }
  | { kind: 'recommended_opportunity'; data: Program }
  | { kind: 'recommended_thread'; data: Thread }
  | { kind: 'recommended_answer'; data: Thread[] }
);

class Placed extends DynamicConfigCardsSlide {
  get position() {
    return this.number('position', -1);
  }
  get banner() {
    return this.many('banner', () => DynamicConfigCardsSlide);
  }
  get program() {
    return this.one('program', () => Program);
  }
  get thread() {
    return this.one('thread', () => Thread);
  }
}

/** Without a position or without content there is nothing to show. */
const place = <K extends SlotItem['kind'], D>(kind: K, records: Placed[], content: (record: Placed) => D | undefined) =>
  records.flatMap((record, index) => {
    const { position } = record;
    const data = content(record);
    return data && position >= 0 ? { key: `${kind} ${index}`, kind, data, position } : [];
  });

const fieldOf = (list: ListKind, name: string) => (list === 'default' ? `get_${name}` : `get_${list}_${name}`);

/** What the service decides about the hub, for users with the same plan. */
export class HomeConfigs extends RecordModel {
  topBanner(list: ListKind) {
    return this.many(fieldOf(list, 'home_top_banner'), () => DynamicConfigCardsSlide);
  }
  slots(list: ListKind): SlotItem[] {
    const records = (name: string) => this.many(fieldOf(list, name), () => Placed);
    const slots: SlotItem[] = [
      ...place('hot_spot', [this.part(fieldOf(list, 'app_hot_spot'), () => Placed)], ({ banner }) => banner),
      ...place('ad', records('stream_ads'), ad => ad),
      ...place('recommended_opportunity', records('recommended_opportunity'), ({ program }) => program),
      ...place('recommended_thread', records('recommended_question'), ({ thread }) => thread),
    ];
    const data = this.many('get_recommended_answer', () => Thread).filter(thread => thread.replies.length);
    if (data.length) slots.push({ key: 'answers', kind: 'recommended_answer', data, position: 3 });
    return slots;
  }

  /** These three belong to the community tab. */
  get qaBanner() {
    return this.many('get_qa_banner', () => DynamicConfigCardsSlide);
  }
  get recommendedTags() {
    return this.many('get_qa_recommended_tags', () => Tag).filter(({ key }) => key);
  }
  get appCommunityHomeTags() {
    return this.many('app_community_home_tags', () => DynamicConfigAppCommunityHomeTags);
  }
}
