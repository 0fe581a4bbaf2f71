import { makeAutoObservable, runInAction } from 'mobx';
import { logFailure } from '#/core/failures';
import { Turns } from '#/core/Turns';
import { ActionSummary } from './ActionSummary';
import { getActionSummary } from './profiles';

const nothing = new ActionSummary({});

/** What the signed-in user has written, keeps and follows, in numbers. */
export class BookmarksStore {
  uuid = '';
  actionSummary = nothing;

  private readonly loads = new Turns();

  constructor() {
    makeAutoObservable<this, 'loads'>(this, { loads: false }, { autoBind: true });
  }

  /** For each new account; its numbers are loaded at once. */
  setUuid(uuid: string) {
    if (uuid === this.uuid) return;
    this.uuid = uuid;
    this.actionSummary = nothing;
    this.realoadActionSummary();
  }

  /** What is known stays where the answer lacks a count, and when it fails. */
  async realoadActionSummary() {
    const isNewest = this.loads.next();
    try {
      const summary = await getActionSummary({ uuid: this.uuid });
      if (summary && isNewest()) runInAction(() => (this.actionSummary = summary.over(this.actionSummary)));
    } catch (error) {
      logFailure('action summary error', error);
    }
  }
}
