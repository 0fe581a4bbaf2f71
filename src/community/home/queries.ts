import { gql } from '#/core/documents';
import { logFailure } from '#/core/failures';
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
  gql<{ count: number; kinds: string[]; ignore_duplicates: boolean; scenario: Scene }>`
    query streamrefresh($count: Int!, $kinds: [String], $ignore_duplicates: Boolean, $scenario: String) {
      stream {
        refresh(kinds: $kinds, ignore_duplicates: $ignore_duplicates, count: $count, scenario: $scenario) {
          contents { id kind tag { data { name { cn en } key num_participants logo_url is_followed_2 } } }
        }
      }
    }
  `,
);

/** The feed goes on without them. */
async function getTopics(scenario: Scene): Promise<Tag[]> {
  try {
    const contents = await refreshStream({ count: 5, kinds: ['tag'], ignore_duplicates: true, scenario });
    return contents.map(({ tag }) => tag);
  } catch (error) {
    logFailure('No topics', error);
    return [];
  }
}

/** A row of the feed: a thread, some topics between the threads, or what stands before and after them. */
export type FeedRow = Thread | Tag[] | 'square' | 'suggestions' | 'end';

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
}): Promise<{ rows: FeedRow[]; hasMore: boolean }> {
  const isFirst = offset === 0;
  if (isFirst && !(await getFollowedTagCount())) return { rows: ['suggestions'], hasMore: false };
  const [threads, topics] = await Promise.all([
    searchFeeds({ offset, size }),
    isFirst && scene === 'graduate_abroad' ? getTopics(scene) : [],
  ]);
  const hasMore = threads.length === size;
  const rows: FeedRow[] = [...threads];
  if (topics.length && threads.length > TOPICS_AT) rows.splice(TOPICS_AT, 0, topics);
  if (isFirst) rows.unshift('square');
  if (isFirst && !threads.length) rows.push('suggestions');
  else if (!hasMore && !isTrial) rows.push('end');
  return { rows, hasMore };
}
