import { type Document, gql } from '#/core/documents';
import { query } from '#/core/requests';
import { Tag } from '#/data/community/Tag';
import { Institute } from '#/data/content/institute/Institute';
import type { InstituteLocation } from './kinds';

/** Whether the user follows an institute's tag; one that has been introduced is offered to new users. */
export const getFollowStatus = query(
  'qa.tag_get',
  Tag,
  gql<{
    tag: string;
  }>`query getQaThreadPreQuerier($tag: String!) { qa { tag_get(tag: $tag) { is_followed_2 key intro_thread { id } } } }`,
);

/** Its kind and names, what it is about in a few words, and its home page. */
export const getInstituteNames = query(
  'institute.getBySlug',
  Institute,
  gql<{ slug: string }>`
    query getInstituteInfo($slug: String!) {
      institute {
        getBySlug(slug: $slug) {
          slug kind wikipedia { homepage_url localized_name { cn en } localized_description { cn en } }
        }
      }
    }
  `,
);

const names = gql`wikipedia { localized_name { cn en } }`;
const ofInstitute = gql`
  institute_slug: $getVolunteerSlug, size: $getVolunteerSize, offset: $getVolunteerOffset, role: $getVolunteerRole,
  sort_by: $getVolunteerSortBy
`;

/** Those who study there and advise others, for documents with variables of these names. */
export const volunteers: Record<InstituteLocation, Document<void>> = {
  foreign: gql`
    search(
      ${ofInstitute}, kind: $getVolunteerKind, has_essay: $getVolunteerHasEssay, has_ps: $getVolunteerHasPs,
      show_incomplete: $getVolunteerShowIncomplete, volunteer_or_experience: $getVolunteerVolunteerOrExperience
    ) {
      items {
        basic {
          id
          user_info { oversea { institute { ${names} } degree fos { name { cn en } } } }
          user_profile { account_user { name } avatar_key }
        }
      }
    }
  `,
  chinese: gql`
    search(${ofInstitute}) {
      items {
        basic {
          id
          user_info {
            institute { slug ${names} }
            high_school { ${names} }
            major_fake_name name other_high_school
          }
          user_profile { avatar_key }
        }
      }
    }
  `,
};
