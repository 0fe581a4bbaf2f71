import { gql } from '#/core/documents';
import { RecordModel } from '#/core/records';
import { query } from '#/core/requests';
import { I18n } from '#/i18n/I18n';
import { schoolName, thread } from './selections';
import { Thread } from './Thread';

/** A question that the user sees because of the tags that he follows. */
export class FeedItem extends RecordModel {
  get question() {
    return this.part('data', () => Thread);
  }
  /** The followed tags, one after the other: they begin the sentence that `kindDisplay` ends. */
  get tags() {
    return this.many('extra.source_tags', () => SourceTag)
      .map(tag => tag.key)
      .join('');
  }
  get kindDisplay() {
    return this.question.replies.length ? I18n.t.create_reply : I18n.t.create_thread;
  }
}

class SourceTag extends RecordModel {
  get key() {
    return this.text('key');
  }
}

export const feedKinds = ['institute', 'fos', 'other'] as const;
export type FeedKind = (typeof feedKinds)[number];

/** The feed with all that its cards show. Without kinds, of all tags. */
export const searchFeed = query(
  'feed.search.items',
  [FeedItem],
  gql<{ offset: number; size: number; kind?: readonly FeedKind[] }>`
    query searchFeed($size: Int, $offset: Int, $kind: [String]) {
      feed { search(size: $size, offset: $offset, kind: $kind) { items { ...feed } } }
    }
    ${gql`fragment feed on Feed { data { ${thread} } extra { source_tags { key } } }`}
  `,
);

const searchThreads = query(
  'feed.search.items',
  [FeedItem],
  gql<{ offset: number; size: number; kind: readonly FeedKind[]; exclude_question: boolean }>`
    query searchFeeds($size: Int, $offset: Int, $kind: [String], $exclude_question: Boolean) {
      feed {
        search(size: $size, offset: $offset, kind: $kind, exclude_question: $exclude_question) {
          items {
            data {
              id title
              replies(size: 1) {
                id
                author { id profile { account_user { name } avatar_key institute { ${schoolName} } } }
                content { excerpt image_list }
                num_like liked
              }
            }
          }
        }
      }
    }
  `,
);

/** The answered threads of the feed, each with its first answer. */
export const searchFeeds = async (page: { offset: number; size: number }) =>
  (await searchThreads({ ...page, kind: feedKinds, exclude_question: true })).map(item => item.question);
