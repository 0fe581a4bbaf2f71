import { plainText } from '#/core/plainText';
import { sendOnce } from '#/core/sendOnce';

type Made = { id: string };
export type Known = readonly Made[];

/** The service may have changed the markup. */
export const sameWords = (a: string, b: string) => plainText(a) === plainText(b);

/**
 * Sends something new that must not arrive twice. When the answer gets lost, it counts as arrived if `search` finds its
 * like under an id that wasn't there before. `place` is where the user can look; `known` is what was there, for who has it
 * at hand.
 */
export const addOnce = <W, T, F extends Made>(
  what: W,
  send: (what: W) => Promise<T>,
  search: () => Promise<readonly F[]>,
  place: string,
  { known, isLine }: { known?: Known; isLine?: boolean } = {},
) =>
  sendOnce({
    what,
    isLine,
    send,
    look: search,
    known,
    find: (now, before: Known) => now.find(one => !before.some(({ id }) => id === one.id)),
    place,
  });
