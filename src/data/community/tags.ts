import { gql } from '#/core/documents';
import type { Raw } from '#/core/records';
import { ApiClient, query } from '#/core/requests';
import { instituteTagSummary, tagCard, tagSummary } from './selections';
import { Tag, TagKindGroup } from './Tag';
import { TagResource } from './TagResource';

/** Callers may also give a tag's name. */
export const getQATag = query(
  'qa.tag_get',
  TagResource,
  gql<{ tag: string }>`query getTag($tag: String!) { qa { tag_get(tag: $tag) { ...tagSummary } } } ${tagSummary}`,
);

/** The tag of an institute, by its slug. */
export const getInstituteQATag = query(
  'qa.tag_get',
  TagResource,
  gql<{ tag: string }>`
    query getTag($tag: String!) { qa { tag_get(tag: $tag) { ...tagSummary } } }
    ${instituteTagSummary}
  `,
);

/** Several tags at once, by their keys or names, in that order; those that the service doesn't have are left out. */
export async function getTagList({ tags }: { tags: string[] }): Promise<Tag[]> {
  const document = gql<Record<string, string>>`
    query getTagList(${tags.map((_, i) => gql`$tag${i}: String!`)}) {
      qa {
        ${tags.map(
          (_, i) => gql`
          tag${i}: tag_get(tag: $tag${i}) { is_followed_2 key name { cn en } num_participants logo_url }
        `,
        )}
      }
    }
  `;
  const { qa } = await ApiClient.graphql(document, Object.fromEntries(tags.map((tag, i) => [`tag${i}`, tag])));
  const found = (qa ?? {}) as Record<string, Raw | null>;
  return tags.flatMap((_, i) => {
    const tag = found[`tag${i}`];
    return tag ? new Tag(tag) : [];
  });
}

export const getTags = query(
  'qa.tags.items',
  [TagKindGroup],
  gql`query getTags { qa { tags { items { key name { cn en } labels { labels name } } } } }`,
);

/** The tags that the service features. */
export const getHomeTags = query(
  'qa.home.tags',
  [Tag],
  gql`query getHomeTags { qa { home { tags { ...tagCardSummary } } } } ${tagCard}`,
);

export const tagSearch = query(
  'qa.tag_search.items',
  [Tag],
  gql<{ offset: number; size: number; exclude_tags?: string; label?: string[] }>`
    query tagSearch($size: Int, $offset: Int, $exclude_tags: String, $label: [String]) {
      qa {
        tag_search(size: $size, offset: $offset, exclude_tags: $exclude_tags, label: $label) {
          items { ...tagCardSummary }
        }
      }
    }
    ${tagCard}
  `,
);

const searchNames = query(
  'qa.tag_search.items',
  [Tag],
  gql<{ q: string | null; offset: number }>`
    query searchTags($q: String, $offset: Int) {
      qa { tag_search(q: $q, size: 20, offset: $offset) { items { name { cn en } } } }
    }
  `,
);

/** Tags that suit a text. */
export const searchQATags = (text: string) => searchNames({ q: text || null, offset: 0 });

/** The same, page by page. */
export const searchTag = query(
  'qa.tag_search.items',
  [Tag],
  gql<{ q: string; offset: number; size: number }>`
    query searchTag($q: String, $offset: Int, $size: Int) {
      qa { tag_search(q: $q, offset: $offset, size: $size) { items { name { cn en } } } }
    }
  `,
);
