import { reaction } from 'mobx';
import { useEffect, useEffectEvent } from 'react';
import { useAppState } from './useAppState';

/** Runs when a guest has logged in while the screen was open: the records that it shows don't know the account yet. */
export function useAfterLogIn(refresh: () => void) {
  const appState = useAppState();
  const run = useEffectEvent(refresh);
  useEffect(
    () =>
      reaction(
        () => appState.isTrial,
        isTrial => {
          if (!isTrial) run();
        },
      ),
    [appState],
  );
}
