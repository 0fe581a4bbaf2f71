import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useAppState } from '#/core/useAppState';

/** The own profile, for `Loaded`. What the store has may be hours old: it is asked for again whenever the screen shows. */
export function useOwn() {
  const { own } = useAppState().c2cGaokaoState;
  useFocusEffect(
    useCallback(() => {
      if (!own.refreshing) own.refresh();
    }, [own]),
  );
  return own;
}
