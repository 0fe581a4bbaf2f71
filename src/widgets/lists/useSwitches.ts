import { type RefObject, useState } from 'react';
import { useRefreshOnFocus } from '#/core/useLoad';
import { type SharedKind, switchesOf } from '#/core/useShared';
import type { BaseFlatListRef } from './BaseFlatList';

/**
 * For a list of what the user keeps or follows: on coming back from other pages, it drops what has been switched off
 * there, and asks for what has been switched on. `kind` is that of `useToggle`; without one, nothing happens.
 */
export function useSwitches<T>(
  list: RefObject<BaseFlatListRef<T> | null>,
  kind: SharedKind | undefined,
  idOf: (row: T) => string,
) {
  const [before, setBefore] = useState(() => kind && switchesOf(kind));
  useRefreshOnFocus(() => {
    if (!kind) return;
    const switches = switchesOf(kind);
    setBefore(new Map(switches));
    list.current?.remove(row => {
      const isOn = switches.get(idOf(row));
      switches.delete(idOf(row));
      return isOn === false;
    });
    const missing = [...switches].filter(([, isOn]) => isOn === true);
    // Those known before may stand further down, or in another list.
    if (missing.some(([id]) => before?.get(id) !== true)) list.current?.refreshChanged();
    else if (missing.length) list.current?.renew(true);
  });
}
