/*
 * Asks the service for questions that match a text and turns them into Thread objects. Callers
 * give only the text and the page; searchQuestions adds the fixed choices.
 */
import { gql } from '#/core/documents';
import { query } from '#/core/requests';
import { person, schoolName } from '#/data/community/selections';
import { Thread } from '#/data/community/Thread';

/**
 * The names must agree with the variables declared in the document below, as they are sent under
 * these names.
 */
type Search = {
  q: string;
  offset: number;
  size: number;
  /**
   * Goes to the search and also limits the replies selected for each question.
   */
  num_top_replies: number;
  /**
   * With "matching" the best match comes first. The result list relies on this, as it takes the
   * related tags from the first thread.
   */
  order_by: string;
  include_pinned: boolean;
  with_content: boolean;
  exclude_tags_prefix: string;
  /**
   * Threads with the tag "_not_a_question" are articles, and so they are kept out of the results.
   */
  exclude_tags: string;
  tag_sort_by: string;
};

/**
 * The path follows the nesting of the reply down to the items, so both have to change together. At
 * most three related tags come with each thread.
 */
const search = query(
  'qa.search.items',
  [Thread],
  gql<Search>`
    query searchQA(
      $q: String, $size: Int, $offset: Int, $num_top_replies: Int, $order_by: String, $include_pinned: Boolean,
      $with_content: Boolean, $exclude_tags_prefix: String, $exclude_tags: String, $tag_sort_by: String
    ) {
      qa {
        search(
          q: $q, size: $size, offset: $offset, num_top_replies: $num_top_replies, order_by: $order_by,
          include_pinned: $include_pinned, with_content: $with_content, exclude_tags_prefix: $exclude_tags_prefix,
          exclude_tags: $exclude_tags
        ) {
          items {
            id title
            content { body first_image }
            replies(size: $num_top_replies) {
              id
              author { id profile { ${person} bio institute { ${schoolName} } } }
              num_like liked
              content { excerpt rendered }
            }
            tag {
              tag_as_intro {
                related(q: $q, size: 3, tag_sort_by: $tag_sort_by) {
                  tags { logo_url num_threads num_participants key name { cn en } }
                }
              }
            }
          }
        }
      }
    }
  `,
);

/** Questions, the best match first, each with one answer. One that introduces a tag knows related tags, too. */
export const searchQuestions = (page: Pick<Search, 'q' | 'offset' | 'size'>) =>
  search({
    ...page,
    num_top_replies: 1,
    order_by: 'matching',
    include_pinned: true,
    with_content: true,
    exclude_tags_prefix: '_all',
    exclude_tags: '_not_a_question',
    tag_sort_by: 'matching',
  });
