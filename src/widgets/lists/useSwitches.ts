import type { RefObject } from 'react';
import { useRefreshOnFocus } from '#/core/useLoad';
import { switchesOf } from '#/core/useToggle';
import type { BaseFlatListRef } from './BaseFlatList';

/**
 * For a list of what the user keeps or follows: on coming back from other pages, it drops what has been switched off
 * there, and asks for what has been switched on. `kind` is that of `useToggle`; without one, nothing happens.
 */
export function useSwitches<T>(
  list: RefObject<BaseFlatListRef<T> | null>,
  kind: string | undefined,
  idOf: (row: T) => string,
) {
  useRefreshOnFocus(() => {
    if (!kind) return;
    const switches = switchesOf(kind);
    list.current?.remove(row => {
      const isOn = switches.get(idOf(row));
      switches.delete(idOf(row));
      return isOn === false;
    });
    if ([...switches.values()].includes(true)) list.current?.renew();
  });
}
