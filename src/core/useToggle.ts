import { type SharedKind, useShared } from './useShared';

/**
 * A switch whose state the service keeps: follow, like, bookmark. `known` is what the record says. It flips at once on
 * every screen and, when the service refuses, back again. While a request runs, it ignores presses.
 */
export function useToggle(kind: SharedKind, id: string, known: boolean, send: (on: boolean) => unknown) {
  const { value: on, busy, change } = useShared(`${kind}/${id}`, known);
  const flip = async (before: boolean) => {
    await send(!before);
    return !before;
  };
  return { on, busy, toggle: () => change(flip, before => !before) };
}
