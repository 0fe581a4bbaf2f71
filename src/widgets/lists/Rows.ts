import { makeAutoObservable, runInAction } from 'mobx';
import { LayoutAnimation } from 'react-native';
import { logFailure } from '#/core/failures';
import { afterInteractions } from '#/core/interactions';
import { Turns } from '#/core/Turns';
import { tellFailure } from '#/core/useAction';

export interface Page {
  offset: number;
  size: number;
}

export interface Source<A, T> {
  fetch: (page: Page) => Promise<A>;
  /** Finds the rows in an answer. It is only asked about answers that count. */
  read: (answer: A, offset: number) => readonly T[] | null | undefined;
  more?: (answer: A, end: number) => boolean;
  offset?: (shown: number) => number;
}

/** The rows of a paged list. Only the answer to the newest request counts. */
export class Rows<A, T> {
  /** None until the first page is there. */
  all: readonly T[] | undefined = undefined;
  status: 'loading' | 'ok' | 'error' = 'loading';
  /** Whether the last page tells of another one. */
  hasMore = true;
  /** The first page is under way again while the rows stay. */
  renewing = false;

  private source: Source<A, T> | undefined;
  /** Where the next page begins. */
  private end = 0;
  private readonly loads = new Turns();

  constructor(private readonly size: number) {
    makeAutoObservable<this, 'source' | 'size' | 'end' | 'loads'>(
      this,
      { source: false, size: false, end: false, loads: false },
      { autoBind: true, deep: false },
    );
  }

  /** Starts at the first page; the pages that follow come from the same source. */
  start(source: Source<A, T>) {
    this.all = undefined;
    this.renewing = false;
    this.load(source);
  }

  /** Asks for the first page again. Until it is there, and when it fails, the rows stay. */
  renew(source: Source<A, T>) {
    this.renewing = this.all !== undefined;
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
    const kept = this.all?.filter(row => !test(row));
    if (!this.all || !kept || !this.source || kept.length === this.all.length) return;
    this.end -= this.all.length - kept.length;
    this.all = kept;
    if (kept.length === 0 && this.hasMore) this.start(this.source);
    // The page under way was asked for with the old offset.
    else if (this.status === 'loading') this.load(this.source);
  }

  /** `change` gives a new row, or the same one to leave it. */
  update(change: (row: T) => T) {
    this.all = this.all?.map(change);
  }

  private async load(source: Source<A, T>) {
    const isNewest = this.loads.next();
    const isFirst = this.renewing || !this.all;
    const offset = isFirst ? (source.offset?.(0) ?? 0) : this.end;
    this.source = source;
    this.status = 'loading';
    const settle = (apply: () => void) => isNewest() && runInAction(apply);
    try {
      const answer = await source.fetch({ offset, size: this.size });
      await afterInteractions();
      settle(() => {
        const page = source.read(answer, offset) ?? [];
        LayoutAnimation.easeInEaseOut();
        this.all = isFirst ? page : [...(this.all ?? []), ...page];
        this.end = source.offset?.(this.all.length) ?? offset + this.size;
        this.hasMore = source.more?.(answer, this.end) ?? page.length >= this.size;
        this.status = 'ok';
        this.renewing = false;
      });
    } catch (error) {
      settle(() => {
        if (this.renewing) tellFailure(error);
        else logFailure('Page failed', error);
        this.status = this.renewing ? 'ok' : 'error';
        this.renewing = false;
      });
    }
  }
}
