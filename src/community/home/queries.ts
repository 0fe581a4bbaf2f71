import { gql } from '#/core/documents';
import { query } from '#/core/requests';
import type { Scene } from '#/core/UserState';
import { searchFeeds } from '#/data/community/feeds';
import { getFollowedTagCount } from '#/data/community/follows';
import { StreamContent } from '#/data/community/StreamContent';
import type { Tag } from '#/data/community/Tag';
import type { Thread } from '#/data/community/Thread';

/** How many topics there are for a plan. */
export const getTopicCount = query(
  'stream.tags_count_by_scenario',
  (count: unknown) => (typeof count === 'number' ? count : 0),
  gql<{ scenario: Scene | undefined }>`
    query tags_count_by_scenario($scenario: String) { stream { tags_count_by_scenario(scenario: $scenario) } }
  `,
);

const refreshStream = query(
  'stream.refresh.contents',
  [StreamContent],
  gql<{ count: number; kinds: string[]; ignore_duplicates: boolean; scenario: Scene | undefined }>`
    query streamrefresh($count: Int!, $kinds: [String], $ignore_duplicates: Boolean, $scenario: String) {
      stream {
        refresh(kinds: $kinds, ignore_duplicates: $ignore_duplicates, count: $count, scenario: $scenario) {
          contents { id kind tag { data { name { cn en } key num_participants logo_url is_followed_2 } } }
        }
      }
    }
  `,
);

/** Some topics that may interest the user. */
export async function getTopics({ scenario }: { scenario: Scene | undefined }): Promise<Tag[]> {
  const contents = await refreshStream({ count: 5, kinds: ['tag'], ignore_duplicates: true, scenario });
  return contents.map(({ tag }) => tag);
}

/** A row of the feed: a thread, the topics between the threads, or what stands before and after them. */
export type FeedRow = Thread | 'topics' | 'square' | 'first tags' | 'more tags' | 'end';

export interface Feed {
  rows: FeedRow[];
  hasMore: boolean;
}

const TOPICS_AT = 9;

/** One page of the threads under the tags that the user follows, or tags to begin with. */
export async function getFeed({
  offset,
  size,
  scene,
  isTrial,
}: {
  offset: number;
  size: number;
  scene: Scene | undefined;
  isTrial: boolean;
}): Promise<Feed> {
  const isFirst = offset === 0;
  if (isFirst && !(await getFollowedTagCount())) return { rows: ['first tags'], hasMore: false };
  const threads = await searchFeeds({ offset, size });
  const hasMore = threads.length === size;
  const rows: FeedRow[] = [...threads];
  if (isFirst && scene === 'graduate_abroad' && threads.length > TOPICS_AT) rows.splice(TOPICS_AT, 0, 'topics');
  if (isFirst) rows.unshift('square');
  if (isFirst && !threads.length) rows.push('more tags');
  else if (!hasMore && !isTrial) rows.push('end');
  return { rows, hasMore };
}
