import { makeAutoObservable, runInAction } from 'mobx';
import { logFailure } from '#/core/failures';
import { storedJSON } from '#/core/stored';
import { Turns } from '#/core/Turns';
import { searchFeeds } from './feeds';
import { getFollowedTagCount } from './follows';
import type { Profile } from './Profile';

/** The newest thread in an account's feed when the device last looked. */
interface Seen {
  uuid: string;
  threadId: string;
  status: 'new' | 'old';
}

const stored = storedJSON<Seen[]>('new_content_status');

/** The newest thread in the feed, unless the account follows nothing. */
async function getNewest() {
  const [tags, [newest]] = await Promise.all([getFollowedTagCount(), searchFeeds({ offset: 0, size: 1 })]);
  return tags === 0 ? undefined : newest?.id;
}

/** Whether the tags that the user follows have something new: a dot says so. */
export class NewContentDotStore {
  follows = false;

  private accounts: Promise<Map<string, Seen>> | undefined;
  /** A newer check, a look at the feed or the end of the session ends the older checks. */
  private readonly checks = new Turns();
  private readonly looks = new Turns();

  constructor() {
    makeAutoObservable<this, 'accounts' | 'checks' | 'looks'>(
      this,
      { accounts: false, checks: false, looks: false },
      { autoBind: true },
    );
  }

  setNewContentStatus(key: 'follows', value: boolean) {
    this.checks.next();
    this[key] = value;
  }

  /** Looks whether there is something new. */
  async reloadFollowStatus({ isTrial, uuid }: Profile) {
    if (isTrial) return;
    const isNewest = this.checks.next();
    try {
      const [threadId, accounts] = await Promise.all([getNewest(), this.read()]);
      if (!threadId || !isNewest()) return;
      const seen = accounts.get(uuid);
      const isKnown = seen?.threadId === threadId;
      runInAction(() => (this.follows = !isKnown || seen.status === 'new'));
      if (!isKnown) await this.write({ uuid, threadId, status: 'new' });
    } catch (error) {
      logFailure('follow status error', error);
    }
  }

  /** Nothing of what the feed holds now counts as new, such as what a tag brings along when one begins to follow it. */
  async passOver({ isTrial, uuid }: Profile) {
    if (isTrial) return;
    const isNewest = this.looks.next();
    try {
      const threadId = await getNewest();
      if (!threadId || !isNewest()) return;
      await this.write({ uuid, threadId, status: 'old' });
      this.setNewContentStatus('follows', false);
    } catch (error) {
      logFailure('follow status error', error);
    }
  }

  /** The user has looked at the feed. */
  async rmFollowsContentStatus({ isTrial, uuid }: Profile) {
    if (isTrial) return;
    this.setNewContentStatus('follows', false);
    const seen = (await this.read()).get(uuid);
    if (seen?.status === 'new') await this.write({ ...seen, status: 'old' });
  }

  private read() {
    this.accounts ??= stored.read().then(list => {
      const accounts = Array.isArray(list) ? list.filter(Boolean) : [];
      return new Map(accounts.map(seen => [seen.uuid, seen]));
    });
    return this.accounts;
  }

  private async write(seen: Seen) {
    const accounts = await this.read();
    accounts.set(seen.uuid, seen);
    await stored.write([...accounts.values()]);
  }
}
