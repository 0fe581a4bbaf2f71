import { gql } from '#/core/documents';
import { query } from '#/core/requests';
import { storedJSON } from '#/core/stored';
import { I18n, localized } from '#/i18n/I18n';

/** A choice as the service offers it, in both languages. */
interface FilterNode {
  name: { cn: string; en: string } | null;
  search_key: string;
  items?: FilterNode[] | null;
}

/** All that opportunities can be filtered by. */
export interface OpportunityFilters {
  regions: FilterNode[] | null;
  field_of_study: FilterNode[] | null;
  kind: FilterNode[] | null;
  time: FilterNode[] | null;
  /** For whom they are: each node has the grades of one audience. */
  targeting: (FilterNode & { param_for_app: { user_type: 'high_school' | 'institute' } | null })[] | null;
}

const node = gql`items { name { en cn } search_key } name { en cn } search_key`;

const getOpportunityFilters = query(
  'opportunity.get_opportunity_filter',
  (filters: unknown) => filters as OpportunityFilters | null,
  gql`
    query getFilters {
      opportunity {
        get_opportunity_filter {
          regions { ${node} }
          field_of_study { ${node} }
          kind { ${node} }
          targeting { ${node} param_for_app { user_type } }
          time { ${node} }
        }
      }
    }
  `,
);

const isWhole = (tree: Partial<OpportunityFilters> | null | undefined) =>
  [tree?.regions, tree?.field_of_study, tree?.kind, tree?.time, tree?.targeting].every(Array.isArray);

/** What the device keeps under this key is never asked for again, so it keeps only a whole tree. */
export async function loadFilterTree(key: 'home-filters' | 'opportunity-filters') {
  const stored = storedJSON<OpportunityFilters>(key);
  const kept = await stored.read();
  if (isWhole(kept)) return kept;
  const tree = await getOpportunityFilters();
  if (tree && isWhole(tree)) await stored.write(tree);
  return tree;
}

/** An option of a filter menu, in the current language. `key` is what the service searches by. */
export interface FilterOption {
  key: string;
  title: string;
  next?: FilterOption[];
}

export const getFilterOptions = (nodes: FilterNode[] | null | undefined): FilterOption[] =>
  (nodes ?? []).map(({ name, search_key, items }) => ({
    key: search_key,
    title: localized(name),
    ...(items?.length && { next: getFilterOptions(items) }),
  }));

/** How a list can be sorted. `list` is a kind of opportunities, or the place where the list stands. */
export function getOrderByList(list: string): FilterOption[] {
  const { t } = I18n;
  const orders = [
    { key: 'created', title: t.opportunity_v2_upload_date },
    { key: 'hot', title: t.opportunity_v2_popularity },
    { key: 'event_date', title: t.opportunity_v2_starting_time },
  ];
  if (['scholarship', 'exchange_program', 'institute'].includes(list)) return orders;
  return [...orders, { key: 'nearby', title: t.opportunity_v2_distance }];
}
