import { type Document, gql } from '#/core/documents';
import { post, query } from '#/core/requests';
import { tagSummary } from './selections';
import { Tag } from './Tag';

const follows = (group: Document<void>) =>
  query(
    'profile.follow.tags',
    [Tag],
    gql<{ uuid?: string }>`
      query getUserFollows($uuid: String) { profile { follow(uuid: $uuid) { tags: ${group} { ...tagSummary } } } }
      ${tagSummary}
    `,
  );
const followedTags = {
  tags: follows(gql`tags`),
  institute_tags: follows(gql`institute_tags`),
  fos_tags: follows(gql`fos_tags`),
  other_tags: follows(gql`other_tags`),
};
export type FollowedKind = keyof typeof followedTags;

/** The tags of one group that a user follows, without a uuid the signed-in one; only those that have been introduced. */
export async function getUserFollowsByKind({ kind, uuid }: { kind: FollowedKind; uuid?: string }) {
  return (await followedTags[kind]({ uuid })).filter(tag => tag.hasIntroThread);
}

/** How many tags the user follows; absent when the answer doesn't say. */
export const getFollowedTagCount = query(
  'profile.bookmark.page_info.count',
  (count: unknown) => (typeof count === 'number' ? count : undefined),
  gql`
    query getMyFollowTagsNum { profile { bookmark(offset: 0, size: 1, kind: "tag") { page_info { count } } } }
  `,
);

type Followed = { kind: 'tag' | 'user'; entity_id: string };
const followIt = post<Followed>('/api/follow/');
const unfollowIt = post<Followed>('/api/unfollow/');

/** Follows a tag by its key, or a user by the uuid, or ends that. */
export const follow = (kind: Followed['kind'], entity_id: string, on = true) =>
  (on ? followIt : unfollowIt)({ kind, entity_id });
