import { makeAutoObservable } from 'mobx';
import { type Page, Rows } from '#/widgets/lists/Rows';

/** How long an answer may take, in milliseconds. */
const PATIENCE = 5000;

export interface Habits {
  /** The rows stay until the first page of another search is there. */
  keepsRows?: boolean;
  /** A late answer empties the rows, so that a refresh starts at the first page. */
  emptiesWhenLate?: boolean;
}

/** Score lines, page by page. An answer that is late counts as failed until it comes after all. */
export class ScorePages<T> {
  private readonly rows = new Rows<readonly T[], T>(20);
  private isLate = false;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly habits: Habits) {
    makeAutoObservable<this, 'rows' | 'timer' | 'habits'>(
      this,
      { rows: false, timer: false, habits: false },
      { autoBind: true },
    );
  }

  get lines(): readonly T[] {
    return this.rows.all ?? [];
  }
  get isLoading() {
    return this.rows.status === 'loading';
  }
  /** What there is to see. Lines that came late are shown even if there are none. */
  get state(): 'spinner' | 'failure' | 'nothing' | 'lines' {
    if (this.rows.status === 'error' || (this.isLoading && this.isLate)) return 'failure';
    if (this.lines.length || this.isLate) return 'lines';
    return this.isLoading ? 'spinner' : 'nothing';
  }

  start(request: (page: Page) => Promise<readonly T[]>) {
    const fetch = (page: Page) => {
      this.wait();
      return request(page);
    };
    const read = (lines: readonly T[]) => {
      clearTimeout(this.timer);
      return lines;
    };
    this.rows.start({ fetch, read }, this.habits.keepsRows);
  }
  next() {
    if (this.rows.status === 'ok' && this.rows.hasMore) this.rows.next();
  }
  /** Repeats the request that has failed or is late. */
  refresh() {
    this.rows.again();
  }
  stop() {
    clearTimeout(this.timer);
    this.rows.stop();
  }

  private wait() {
    clearTimeout(this.timer);
    this.isLate = false;
    this.timer = setTimeout(this.giveUp, PATIENCE);
  }
  private giveUp() {
    if (!this.isLoading) return;
    this.isLate = true;
    if (this.habits.emptiesWhenLate) this.rows.clear();
  }
}
