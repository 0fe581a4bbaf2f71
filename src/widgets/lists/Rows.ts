import { makeAutoObservable, runInAction } from 'mobx';
import { LayoutAnimation } from 'react-native';
import { logFailure } from '#/core/failures';
import { afterInteractions } from '#/core/interactions';
import { Turns } from '#/core/Turns';

export interface Page {
  offset: number;
  size: number;
}

export interface Source<A, T> {
  fetch: (page: Page) => Promise<A>;
  /** Finds the rows in an answer. It is only asked about answers that count. */
  read: (answer: A, offset: number) => readonly T[] | null | undefined;
  more?: (answer: A, end: number) => boolean | undefined;
  offset?: (shown: number) => number;
  /** By which a record that comes again is known: the order may have moved between two pages. */
  keyOf?: (row: T, index: number) => string;
}

function unique<T>(rows: readonly T[], keyOf: Source<unknown, T>['keyOf']) {
  const known = new Set<string>();
  return rows.filter((row, index) => {
    const key = keyOf?.(row, index);
    return !key || (!known.has(key) && known.add(key));
  });
}

/** The rows of a paged list. Only the answer to the newest request counts. */
export class Rows<A, T> {
  /** None until the first page is there. */
  all: readonly T[] | undefined = undefined;
  status: 'loading' | 'ok' | 'error' = 'loading';
  /** Whether the last page tells of another one. */
  hasMore = true;
  /** An answer has said that there is none. A short page doesn't: it may have been a hasty answer. */
  isComplete = false;
  /** The first page is under way again while the rows stay. */
  renewing = false;
  /** Why it didn't come, as long as the older rows show. */
  failure: unknown = undefined;
  /** How many answers have come. */
  answers = 0;

  private source: Source<A, T> | undefined;
  /** The first page is asked for, or is to be asked for again. */
  private isFirst = true;
  /** Where the next page begins. */
  private end = 0;
  /** The rows are older than a change that the service has accepted. */
  private isOutdated = false;
  /** The first page is to hold all rows that show. */
  isWhole = false;
  private readonly loads = new Turns();

  constructor(private readonly size: number) {
    makeAutoObservable<this, 'source' | 'isFirst' | 'size' | 'end' | 'isOutdated' | 'loads'>(
      this,
      {
        answers: false,
        source: false,
        isFirst: false,
        size: false,
        end: false,
        isOutdated: false,
        isWhole: false,
        loads: false,
      },
      { autoBind: true, deep: false },
    );
  }

  /**
   * Starts at the first page; the pages that follow come from the same source. With `keep` the rows stay until the first
   * page is there.
   */
  start(source: Source<A, T>, keep = false) {
    if (!keep) {
      this.all = undefined;
      this.hasMore = true;
    }
    this.renewing = false;
    this.isFirst = true;
    this.isWhole = false;
    this.load(source);
  }

  /** Asks for the first page again; `whole`: for all rows that show. Until they are there, and when it fails, the rows stay. */
  renew(source: Source<A, T>, whole = false) {
    this.renewing = this.all !== undefined;
    this.hasMore ||= !this.renewing;
    this.isFirst = true;
    this.isWhole = whole;
    return this.load(source);
  }

  /** The same after a change that the service has accepted: when it fails, the retry takes the place of the rows. */
  refreshChanged(source: Source<A, T>) {
    this.isOutdated = true;
    return this.renew(source);
  }

  next() {
    if (this.status !== 'loading') this.again();
  }

  /** Sends the newest request once more if it has failed or is under way; else asks for the next page. */
  again() {
    if (this.source) this.load(this.source);
  }

  /** Drops the request that is under way. */
  stop() {
    this.loads.next();
  }

  /** Forgets the rows. A later page that is under way no longer counts. */
  clear() {
    if (!this.isFirst) this.stop();
    this.isFirst = true;
    this.all = undefined;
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
    const changed = this.all?.map(change);
    if (!changed?.some((row, index) => row !== this.all?.[index])) return;
    this.all = changed;
    // The rows under way may still be the old ones.
    if (this.renewing) this.again();
  }

  private async load(source: Source<A, T>) {
    const isNewest = this.loads.next();
    const { isFirst } = this;
    const start = source.offset?.(0) ?? 0;
    const offset = isFirst ? start : this.end;
    const size = isFirst && this.isWhole ? Math.max(this.end - start, this.size) : this.size;
    this.source = source;
    this.status = 'loading';
    if (isFirst) this.failure = undefined;
    const settle = (apply: () => void) => isNewest() && runInAction(apply);
    try {
      const answer = await source.fetch({ offset, size });
      await afterInteractions();
      settle(() => {
        const page = source.read(answer, offset) ?? [];
        LayoutAnimation.easeInEaseOut();
        this.all = unique([...(isFirst ? [] : (this.all ?? [])), ...page], source.keyOf);
        this.answers += 1;
        // The service may send fewer than all that showed.
        const length = size > this.size ? page.length : size;
        this.end = source.offset?.(this.all.length) ?? offset + length;
        const more = source.more?.(answer, this.end);
        this.hasMore = more ?? page.length >= this.size;
        this.isComplete = more === false;
        this.status = 'ok';
        this.renewing = false;
        this.isOutdated &&= !isFirst;
        this.isFirst = false;
      });
    } catch (error) {
      settle(() => {
        logFailure('Page failed', error);
        // "Nothing there" may no longer be true either.
        if (this.renewing && this.all?.length && !this.isOutdated) {
          this.failure = error;
          this.status = 'ok';
          this.isFirst = false;
        } else {
          if (this.renewing) this.all = undefined;
          this.status = 'error';
        }
        this.renewing = false;
      });
    }
  }
}
