import { useEffect, useState } from 'react';
import { Querier } from './Querier';

/**
 * Loads what a screen shows, and again when the variables change; `null` waits. Show it with `Loaded`.
 */
export function useLoad<V, T>(
  request: (variables: V) => Promise<T>,
  ...[variables]: V extends void ? [] : [variables: V | null]
): Querier<V, T> {
  const [querier] = useState(() => new Querier(request));
  const key = JSON.stringify(variables);
  // biome-ignore lint/correctness/useExhaustiveDependencies: equal variables load once, whatever their identity
  useEffect(() => {
    if (variables !== null) querier.load(variables as V);
  }, [querier, key]);
  return querier;
}
