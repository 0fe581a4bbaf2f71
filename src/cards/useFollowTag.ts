import { Analytics } from '#/core/Analytics';
import { useToggle } from '#/core/useToggle';
import { follow } from '#/data/community/follows';
import type { Tag } from '#/data/community/Tag';

interface Options {
  /** What the event that tells of it calls the tag; without one, none is sent. */
  label?: string;
  /** The service has taken it. */
  onFollowed?: (on: boolean) => void;
}

/** Follows a tag, or ends that. Guests are the caller's to send to the log-in. */
export const useFollowTag = ({ key, followed }: Pick<Tag, 'key' | 'followed'>, { label, onFollowed }: Options = {}) =>
  useToggle('tag', key, followed, async wanted => {
    await follow('tag', key, wanted);
    if (label) Analytics.sendGAIEvent('social', wanted ? 'follow' : 'cancel_follow', label);
    onFollowed?.(wanted);
  });
