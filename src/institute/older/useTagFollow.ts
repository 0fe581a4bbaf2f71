import { useFollowTag } from '#/cards/useFollowTag';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import type { Tag } from '#/data/community/Tag';
import type { Institute } from '#/data/content/institute/Institute';
import { kindOf } from '#/institute/kinds';
import type { InstituteFollow } from '#/institute/useInstituteFollow';

/** A follow button where the institute's tag is at hand, if it has one. `onFollowed`: the service has taken it. */
export function useTagFollow({ slug }: Institute, tag: Tag | undefined, onFollowed: (on: boolean) => void) {
  const appState = useAppState();
  const { key = '', followed = false, canBeFollowed: isOffered = false } = tag ?? {};
  const label = kindOf(slug).view + slug;
  const { on, toggle, busy } = useFollowTag({ key, followed }, { label, onFollowed });
  const press = () => withAccount(appState, toggle, { onSuccessful: toggle });
  return { on, busy, isOffered, press } satisfies InstituteFollow;
}
