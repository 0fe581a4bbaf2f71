import { gql } from '#/core/documents';
import type { Raw } from '#/core/records';
import { query } from '#/core/requests';

/** Whether the user has a report of the assessment by gaokao score. */
export const hasScoreReport = query(
  'ceping.list_new.items',
  (items: unknown) => Array.isArray(items) && items.some((item: Raw) => (item.basic as Raw)?.kind === 'gaokao2'),
  gql`query getCepingList { ceping { list_new { items { basic { kind } } } } }`,
);
