import { Analytics } from '#/core/Analytics';
import { useAppState } from '#/core/useAppState';
import { useToggle } from '#/core/useToggle';
import { withAccount } from '#/core/withAccount';
import { follow } from '#/data/community/follows';
import type { Tag } from '#/data/community/Tag';
import type { Institute } from '#/data/content/institute/Institute';
import { kindOf } from '#/institute/kinds';
import type { InstituteFollow } from '#/institute/useInstituteFollow';

/** A follow button where the institute's tag is at hand, if it has one. `onSent`: the service has taken it. */
export function useTagFollow({ slug }: Institute, tag: Tag | undefined, onSent: (on: boolean) => void) {
  const appState = useAppState();
  const { key = '', followed = false, canBeFollowed: isOffered = false } = tag ?? {};
  const { on, toggle, busy } = useToggle('tag', key, followed, async wanted => {
    await follow('tag', key, wanted);
    Analytics.sendGAIEvent('social', wanted ? 'follow' : 'cancel_follow', kindOf(slug).view + slug);
    onSent(wanted);
  });
  const press = () => withAccount(appState, toggle, { onSuccessful: toggle });
  return { on, busy, isOffered, press } satisfies InstituteFollow;
}
