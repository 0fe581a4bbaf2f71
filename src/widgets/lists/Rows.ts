import { makeAutoObservable, runInAction } from 'mobx';
import { LayoutAnimation } from 'react-native';
import { logFailure } from '#/core/failures';
import { afterInteractions } from '#/core/interactions';
import { Turns } from '#/core/Turns';

export interface Page {
  offset: number;
  size: number;
}

interface Source<A, T> {
  fetch: (page: Page) => Promise<A>;
  /** Finds the rows in an answer. It is only asked about answers that count. */
  read: (answer: A, offset: number) => readonly T[] | null | undefined;
}

/** The rows of a paged list. Only the answer to the newest request counts. */
export class Rows<A, T> {
  /** None until the first page is there. */
  all: readonly T[] | undefined = undefined;
  status: 'loading' | 'ok' | 'error' = 'loading';
  /** Whether the last page was full. */
  hasMore = true;

  private source: Source<A, T> | undefined;
  private nextOffset = 0;
  private readonly loads = new Turns();

  constructor(private readonly size: number) {
    makeAutoObservable<this, 'source' | 'size' | 'nextOffset' | 'loads'>(
      this,
      { source: false, size: false, nextOffset: false, loads: false },
      { autoBind: true, deep: false },
    );
  }

  /** Starts at the first page; the pages that follow come from the same source. */
  start(source: Source<A, T>) {
    this.source = source;
    this.all = undefined;
    this.nextOffset = 0;
    this.load(source);
  }

  next() {
    if (this.source && this.status !== 'loading') this.load(this.source);
  }

  /** Drops the request that is under way. */
  stop() {
    this.loads.next();
  }

  /** Takes away rows that the service no longer has either, so that the next page begins earlier. */
  remove(test: (row: T) => boolean) {
    if (!this.all) return;
    const kept = this.all.filter(row => !test(row));
    this.nextOffset -= this.all.length - kept.length;
    this.all = kept;
    if (this.source && kept.length === 0 && this.hasMore) this.start(this.source);
  }

  /** `change` gives a new row, or the same one to leave it. */
  update(change: (row: T) => T) {
    this.all = this.all?.map(change);
  }

  private async load({ fetch, read }: Source<A, T>) {
    const isNewest = this.loads.next();
    const offset = this.nextOffset;
    this.nextOffset += this.size;
    this.status = 'loading';
    const settle = (apply: () => void) => isNewest() && runInAction(apply);
    try {
      const answer = await fetch({ offset, size: this.size });
      await afterInteractions();
      settle(() => {
        const page = read(answer, offset) ?? [];
        LayoutAnimation.easeInEaseOut();
        this.all = [...(this.all ?? []), ...page];
        this.hasMore = page.length >= this.size;
        this.status = 'ok';
      });
    } catch (error) {
      settle(() => {
        logFailure('Page failed', error);
        this.status = 'error';
      });
    }
  }
}
