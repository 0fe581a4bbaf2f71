import { gql } from '#/core/documents';
import { query } from '#/core/requests';
import { shortProfile } from '#/data/community/selections';
import { TagExpert } from '#/data/community/Tag';

/** Those who have answered under tags, which go by their keys with commas between. */
export const getAllInvitees = query(
  'qa.replied_user.items',
  [TagExpert],
  gql<{ tags: string; offset: number; size: number }>`
    query getAllInvitees($tags: String!, $offset: Int, $size: Int!) {
      qa {
        replied_user(tags: $tags, offset: $offset, size: $size) { items { user { profile { ${shortProfile} } } count } }
      }
    }
  `,
);
