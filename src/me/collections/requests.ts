import { gql } from '#/core/documents';
import type { Raw } from '#/core/records';
import { query } from '#/core/requests';
import type { Stage } from '#/core/UserState';
import { Opportunity } from '#/data/content/opportunity/Opportunity';
import { opportunityFields } from '#/data/content/opportunity/opportunities';

type Page = { offset: number; size: number };

export type PageOf = Page & { uuid: string };

const searchPublished = query(
  'opportunity.my_created_opportunity.items',
  (items: unknown) => (items ?? []) as Raw[],
  gql<Page & { uuid: string; sort_by: string }>`
    query my_created_opportunity($size: Int, $offset: Int, $uuid: String!, $sort_by: String) {
      opportunity {
        my_created_opportunity(size: $size, offset: $offset, uuid: $uuid, sort_by: $sort_by) {
          items { ${opportunityFields} }
        }
      }
    }
  `,
);

/** The opportunities that a user has published, the newest first. */
export const getPublished = async (page: PageOf, stage?: Stage) =>
  (await searchPublished({ ...page, sort_by: 'created' })).map(one => new Opportunity(one, stage));

const searchKept = query(
  'userAction.bookmark_doc.items',
  (items: unknown) => ((items ?? []) as Raw[]).map(({ source }) => (source as Raw | null)?.opportunity as Raw | null),
  gql<Page & { user_id: string; doc_type: string }>`
    query get_my_mark_opportunity($size: Int, $offset: Int, $user_id: String, $doc_type: String) {
      userAction {
        bookmark_doc(size: $size, offset: $offset, user_id: $user_id, doc_type: $doc_type) {
          items { source { opportunity { ${opportunityFields} } } }
        }
      }
    }
  `,
);

/** The opportunities that a user keeps. One that has been deleted has no record. */
export const getKept = async ({ uuid, ...page }: PageOf, stage?: Stage) =>
  (await searchKept({ ...page, user_id: uuid, doc_type: 'opportunity' })).map(one => new Opportunity(one ?? {}, stage));
