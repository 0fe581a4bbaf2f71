import { changeEach } from '#/core/changeEach';
import { gql } from '#/core/documents';
import { RecordModel } from '#/core/records';
import { change, query } from '#/core/requests';
import { Program } from '#/data/content/program/Program';
import { programCard } from '#/data/content/program/programs';
import { News } from './News';
import { Profile } from './Profile';
import { person, tagSummary, thread } from './selections';
import { Tag } from './Tag';
import { Thread } from './Thread';

/** What users keep or follow; each is removed in the same way. */
export type BookmarkKind = 'program' | 'opportunity' | 'news' | 'answer' | 'topic' | 'question' | 'tag' | 'user';

/** `source_id` names what is kept: by id, key or uuid. An answer has its thread's id and "_" in front. */
type Bookmark = { source_id: string; kind: BookmarkKind };

/** One entry of the list. Opportunities are programmes; answers, topics and questions are threads. */
export class BookmarkItem extends RecordModel {
  get created() {
    return this.text('created');
  }
  get kind() {
    return this.text('kind') as BookmarkKind;
  }
  get source_id() {
    return this.text('source_id');
  }
  get program() {
    return this.part('program', () => Program);
  }
  get thread() {
    return this.part('thread', () => Thread);
  }
  get tag() {
    return this.part('tag', () => Tag);
  }
  get user() {
    return this.part('user', () => Profile);
  }
  get news() {
    return this.part('news', () => News);
  }
}

/** Without a uuid, of the signed-in user. */
export const getMyBookmark = query(
  'profile.bookmark.items',
  [BookmarkItem],
  gql<{ offset: number; size: number; kind?: BookmarkKind; uuid?: string }>`
    query getMyBookmark($offset: Int, $size: Int, $kind: String, $uuid: String) {
      profile {
        bookmark(offset: $offset, size: $size, kind: $kind, uuid: $uuid) {
          items {
            created kind source_id
            program { ...basicProgram }
            thread { ${thread} }
            tag { ...tagSummary }
            user { ${person} is_followed_2 gender bio institute { wikipedia { localized_name { cn en } } } }
            news {
              author content crawled_time excerpt id published_time scenarios source source_name source_news_id
              source_url status tags thumbnails title
            }
          }
        }
      }
    }
    ${programCard}
    ${tagSummary}
  `,
);

const setBookmark = change(
  'profile.result',
  gql<Bookmark>`
    mutation editBookmark($source_id: String!, $kind: String!) {
      profile { result: add_bookmark_2(source_id: $source_id, kind: $kind) { error_msg status sub_kind } }
    }
  `,
);

const removeBookmark = change(
  'profile.result',
  gql<Bookmark>`
    mutation editBookmark($source_id: String!, $kind: String!) {
      profile { result: remove_bookmark_2(source_id: $source_id, kind: $kind) { error_msg status sub_kind } }
    }
  `,
);

/** Keeps something, or ends that. */
export const bookmark = (kind: BookmarkKind, source_id: string, on: boolean) =>
  (on ? setBookmark : removeBookmark)({ source_id, kind });

/** Removes several at once; the service may keep some. */
export const batchRemoveBookmark = changeEach<Bookmark>('editBookmark', 'profile', 'remove_bookmark_2', [
  'source_id',
  'kind',
]);
