import { composed, gql } from './documents';
import type { Raw } from './records';
import { ApiClient, refuseErrors } from './requests';

type Values = Record<string, string>;

/** What the service has accepted, and why it has refused the rest. */
export interface Outcome<T> {
  accepted: T[];
  reason?: unknown;
}

/**
 * One mutation for several items, with a numbered field for each.
 *
 *     const removeAll = changeEach<Bookmark>('editBookmark', 'profile', 'remove_bookmark_2', ['source_id', 'kind'])
 */
export function changeEach<V extends Values>(
  name: string,
  root: string,
  field: string,
  keys: (keyof V & string)[],
  /** Arguments that are the same for all. */
  fixed = '',
) {
  return async <T extends V>(items: readonly T[]): Promise<Outcome<T>> => {
    const types = items.flatMap((_, i) => keys.map(key => `$${key}_${i}: String!`));
    const fields = items.map((_, i) => {
      const values = keys.map(key => `${key}: $${key}_${i}`);
      return `change_${i}: ${field}(${values.join(', ')} ${fixed}) { status error_msg }`;
    });
    const document = gql<Values>`mutation ${composed([name])}(${composed(types)}) {
      ${composed([root])} { ${composed(fields)} }
    }`;
    const variables = Object.fromEntries(items.flatMap((item, i) => keys.map(key => [`${key}_${i}`, item[key]])));
    const answer = await ApiClient.graphql({ ...document, name }, variables);
    const results = (answer[root] ?? {}) as Raw;
    let reason: unknown;
    const accepted = items.filter((_, i) => {
      try {
        refuseErrors(results[`change_${i}`] ?? { status: 'error' });
        return true;
      } catch (error) {
        reason ??= error;
        return false;
      }
    });
    return { accepted, reason };
  };
}
