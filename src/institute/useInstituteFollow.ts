import { useState } from 'react';
import { Analytics } from '#/core/Analytics';
import { useAppState } from '#/core/useAppState';
import { useLoad, useRefreshOnFocus } from '#/core/useLoad';
import { useToggle } from '#/core/useToggle';
import { withAccount } from '#/core/withAccount';
import { follow } from '#/data/community/follows';
import { kindOf } from './kinds';
import { getFollowStatus } from './queries';

export type InstituteFollow = ReturnType<typeof useInstituteFollow>;

/** The state of a follow button, and what a press on it does. The component is an `observer`. */
export function useInstituteFollow(slug: string) {
  const appState = useAppState();
  const status = useLoad(getFollowStatus, { tag: slug });
  useRefreshOnFocus(status);
  const { key: tagKey = slug, followed = false } = status.value ?? {};
  // A press may come before the tag's key: what it changes is kept under the slug, and stays there.
  const [pressedKey, keep] = useState<string>();
  const key = pressedKey ?? tagKey;

  const { on, toggle, busy } = useToggle('tag', key, followed, async wanted => {
    // The last answer may be missing, or be about the guest who has logged in since.
    const tag = await getFollowStatus({ tag: slug });
    if (!tag) throw new Error('The institute has no tag');
    if (tag.followed === wanted) return;
    await follow('tag', tag.key, wanted);
    if (wanted) Analytics.sendGAIEvent('social', 'follow', kindOf(slug).view + tag.key);
  });
  const isOffered = status.value?.canBeFollowed ?? false;
  function press() {
    keep(key);
    withAccount(appState, toggle, { onSuccessful: toggle });
  }
  return { on, busy, isOffered, press };
}
