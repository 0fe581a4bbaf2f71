import { observable, reaction, runInAction } from 'mobx';
import { useCallback, useLayoutEffect, useRef, useSyncExternalStore } from 'react';
import { tellFailure } from './useAction';

/** What the user changes on the service. */
export type SharedKind =
  | 'answer bookmark'
  | 'answering'
  | 'checklist'
  | 'comment'
  | 'deleted'
  | 'dialogue'
  | 'experience'
  | 'news'
  | 'news evaluation'
  | 'opportunity'
  | 'program'
  | 'reply'
  | 'review'
  | 'reviewed'
  | 'tag'
  | 'thread'
  | 'topic bookmark'
  | 'user'
  | 'written';
type SharedKey = `${SharedKind}/${string}`;

interface State<T> {
  readonly value: T;
  readonly busy: boolean;
}

/** What the user has changed on the service, for all that show it. */
const states = observable.map<string, State<unknown>>({}, { deep: false });
const put = (key: string, state: State<unknown>) => runInAction(() => states.set(key, state));

/** Another account has likes, bookmarks and checklists of its own. */
export const forgetShared = () => runInAction(() => states.clear());
/** For what has changed on the service by another way than the switch on its page. */
export const setShared = (key: SharedKey, value: unknown) => put(key, { value, busy: false });
/** What the user has changed it to, if at all. */
export const sharedValue = (key: SharedKey) => states.get(key)?.value;
/** What the user has switched on or off of one kind, on whatever screen: by its id. */
export const switchesOf = (kind: SharedKind) =>
  new Map(
    [...states].flatMap(([key, { value }]) =>
      key.startsWith(`${kind}/`) ? [[key.slice(kind.length + 1), value] as const] : [],
    ),
  );

/**
 * What the service keeps for the user beside a record, which says it in `known`. A change on one screen shows on all
 * others. While one runs, no other begins.
 */
export function useShared<T>(key: SharedKey, known: T) {
  const observe = useCallback((draw: () => void) => reaction(() => states.get(key), draw), [key]);
  const current = () => states.get(key) as State<T> | undefined;
  const { value, busy } = useSyncExternalStore(observe, current) ?? { value: known, busy: false };

  // A record that was loaded before the change still says the old value, so only a change of what it says is news.
  const words = JSON.stringify(known);
  const said = useRef({ key, words });
  useLayoutEffect(() => {
    const isNews = said.current.key === key && said.current.words !== words;
    said.current = { key, words };
    if (isNews && !states.get(key)?.busy) put(key, { value: JSON.parse(words), busy: false });
  }, [key, words]);

  /**
   * `send` resolves with the new value; `meanwhile` is what shows until then. A refusal is told and brings back the
   * old one. Resolves with whether it succeeded.
   */
  async function change(send: (before: T) => Promise<T>, meanwhile = (before: T) => before): Promise<boolean> {
    const before = current() ?? { value: known, busy: false };
    if (before.busy) return false;
    const sent = { value: meanwhile(before.value), busy: true };
    put(key, sent);
    const end = (value: T) => {
      // Another account may have come meanwhile.
      const isOurs = states.get(key) === sent;
      if (isOurs) put(key, { value, busy: false });
      return isOurs;
    };
    try {
      return end(await send(before.value));
    } catch (refusal) {
      if (end(before.value)) tellFailure(refusal);
      return false;
    }
  }

  /** Reads what the service says by now, unseen. What has changed in the meantime is newer. */
  async function renew(read: (before: T) => Promise<T>) {
    const before = current() ?? { value: known, busy: false };
    if (before.busy) return;
    put(key, before);
    const value = await read(before.value);
    if (states.get(key) === before) put(key, { value, busy: false });
  }
  return { value, busy, change, renew };
}
