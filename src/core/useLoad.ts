import { NavigationContext, useFocusEffect } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { IsTabShown } from './IsTabShown';
import { Querier } from './Querier';

/**
 * Loads what a screen shows, and again when the variables change; `null` waits. Show it with `Loaded`. What has failed
 * is asked for again when the user comes back to the screen.
 */
export function useLoad<T>(request: () => Promise<T>): Querier<void, T>;
export function useLoad<V, T>(request: (variables: V) => Promise<T>, variables: NoInfer<V> | null): Querier<V, T>;
export function useLoad<V, T>(request: (variables: V) => Promise<T>, variables?: V | null): Querier<V, T> {
  const [querier] = useState(() => new Querier(request));
  useEffect(() => {
    querier.request = request;
  }, [querier, request]);
  const key = JSON.stringify(variables);
  // biome-ignore lint/correctness/useExhaustiveDependencies: equal variables load once, whatever their identity
  useEffect(() => {
    if (variables !== null) querier.load(variables as V);
  }, [querier, key]);
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    const renew = () => void (querier.result.status === 'error' && querier.refresh());
    return navigation?.addListener('focus', renew);
  }, [navigation, querier]);
  return querier;
}

/**
 * Asks again each time that the user comes back to the screen; a list by `() => list.current?.renew()`. A hidden tab
 * waits until it is shown.
 */
export function useRefreshOnFocus(what: Pick<Querier<unknown, unknown>, 'refresh' | 'refreshing'> | (() => void)) {
  const isFresh = useRef(true);
  const refresh = useEffectEvent(() => {
    if (typeof what === 'function') what();
    else if (!what.refreshing) what.refresh();
  });
  const isShown = useContext(IsTabShown);
  useFocusEffect(
    useCallback(() => {
      return () => {
        isFresh.current = false;
      };
    }, []),
  );
  useFocusEffect(
    useCallback(() => {
      if (!isShown || isFresh.current) return;
      isFresh.current = true;
      refresh();
    }, [isShown]),
  );
}
