import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { Querier } from './Querier';

/**
 * Loads what a screen shows, and again when the variables change; `null` waits. Show it with `Loaded`.
 */
export function useLoad<V = void, T = unknown>(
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

/** Asks again each time that the user comes back to the screen. */
export function useRefreshOnFocus(querier: Pick<Querier<unknown, unknown>, 'refresh'>) {
  const hasOpened = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (hasOpened.current) querier.refresh();
      hasOpened.current = true;
    }, [querier]),
  );
}
