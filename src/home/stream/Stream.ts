import { makeAutoObservable, runInAction } from 'mobx';
import { logFailure } from '#/core/failures';
import { Turns } from '#/core/Turns';
import type { StreamContent } from '#/data/community/StreamContent';
import type { SlotItem } from '#/data/configuration/HomeConfigs';
import { place, shifted, unseen } from './rows';

/** Where a stream gets its rows from. */
export interface Source {
  /** At the start of a list, and later to look for new items. */
  newest: (isStart: boolean) => Promise<StreamContent[]>;
  /** What follows the last item, after so many pages. */
  next: (last: StreamContent | undefined, pages: number) => Promise<StreamContent[]>;
  /** Pages are counted from the newest item on: new ones push known ones onto the next page, and only an empty one is the end. */
  isCounted?: true;
  slots: () => SlotItem[];
}

const MOST_BARREN = 10;

type Step = 'start' | 'refresh' | 'next';

/** An endless list that grows at both ends: refreshes put new items in front, and older ones follow page by page. */
export class Stream {
  /** None until there is something to show, or surely nothing. */
  items: readonly StreamContent[] | undefined = undefined;
  running: Step | undefined = undefined;
  /** What did not succeed and can be tried again; a refresh can't, since the user simply pulls once more. */
  failed: Exclude<Step, 'refresh'> | undefined = undefined;
  isEnded = false;
  /** How many items refreshes have put in front of those that the stream began with. */
  private inFront = 0;
  /** What the last look for new items has brought. */
  found: { count: number } | undefined = undefined;

  private pages = 0;
  /** How many pages in a row have brought nothing new. */
  private barren = 0;
  private isNextWanted = false;
  private readonly turns = new Turns();

  constructor(private readonly source: Source) {
    makeAutoObservable<this, 'source' | 'pages' | 'barren' | 'isNextWanted' | 'turns'>(
      this,
      { source: false, pages: false, barren: false, isNextWanted: false, turns: false },
      { autoBind: true, deep: false },
    );
  }

  /** The items with the slots between them. */
  get rows() {
    return place(this.items ?? [], shifted(this.source.slots(), this.inFront));
  }

  /** Begins anew, for other filters or another account. */
  start() {
    this.items = undefined;
    this.isEnded = false;
    this.inFront = 0;
    this.pages = 0;
    this.barren = 0;
    return this.load('start');
  }

  /** Looks for new items; a next page that is under way comes after them. Rejects when that fails: what is shown stays. */
  async refresh() {
    if (!this.items) {
      if (!this.running) await this.start();
    } else if (this.running !== 'refresh') {
      this.isNextWanted = this.running === 'next';
      await this.load('refresh');
    }
  }

  /** The end has come into view. */
  next() {
    if (this.running) this.isNextWanted = this.running === 'refresh';
    else if (!this.failed && !this.isEnded) this.load('next');
  }

  retry() {
    if (this.failed) this.load(this.failed);
  }

  /** Drops what is under way. */
  stop() {
    this.turns.next();
  }

  private async load(step: Step) {
    const isNewest = this.turns.next();
    this.running = step;
    if (step !== 'refresh') this.failed = undefined;
    try {
      const { newest, next } = this.source;
      const answer = await (step === 'next' ? next(this.items?.at(-1), this.pages) : newest(step === 'start'));
      if (isNewest()) runInAction(() => this.merge(step, answer));
    } catch (error) {
      if (!isNewest()) return;
      runInAction(() => (this.running = undefined));
      if (step === 'refresh') throw error;
      runInAction(() => (this.failed = step));
      logFailure('Stream failed', error);
    } finally {
      if (step === 'refresh' && this.isNextWanted && isNewest()) this.next();
    }
  }

  private merge(step: Step, answer: StreamContent[]) {
    const shown = this.items ?? [];
    const added = unseen(answer, shown);
    this.running = undefined;
    if (step !== 'refresh') this.pages += 1;
    if (step !== 'next') this.found = { count: added.length };
    if (step === 'refresh') this.inFront += added.length;
    if (step !== 'refresh') this.barren = added.length ? 0 : this.barren + 1;
    // A service that minds no page number would go on for ever.
    const hasMore = this.source.isCounted && answer.length > 0 && this.barren < MOST_BARREN;
    if (step === 'next') this.isEnded = !added.length && !hasMore;
    // A user for whom nothing is new gets what came before.
    if (step !== 'refresh' && !added.length && !this.isEnded) return this.load('next');
    this.items = step === 'refresh' ? [...added, ...shown] : [...shown, ...added];
  }
}
