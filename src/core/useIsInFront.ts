import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';
import { IsTabShown } from './IsTabShown';

/** Whether the screen and the tab in which a component stands are on show. What stands in no screen always is. */
export function useIsInFront() {
  const navigation = useContext(NavigationContext);
  const subscribe = useCallback(
    (tell: () => void) => {
      const ends = (['focus', 'blur'] as const).map(event => navigation?.addListener(event, tell));
      return () => {
        for (const end of ends) end?.();
      };
    },
    [navigation],
  );
  const isFocused = useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
  return useContext(IsTabShown) && isFocused;
}
