import { makeAutoObservable, runInAction } from 'mobx';
import { logFailure } from './failures';
import { Turns } from './Turns';

export type Result<T> = { status: 'loading' } | { status: 'ok'; value: T } | { status: 'error'; error: unknown };

/**
 * One request as observable state. Only the answer to the newest request counts. New variables start from "loading";
 * a refresh keeps what is shown until its answer comes, also when it fails.
 */
export class Querier<V = void, T = unknown> {
  result: Result<T> = { status: 'loading' };
  refreshing = false;
  /** Why the newest load has failed, also while an older value shows. */
  failure: unknown = undefined;

  private asked: { variables: V } | undefined;
  private isOutdated = false;
  private readonly turns = new Turns();

  constructor(public request: (variables: V) => Promise<T>) {
    makeAutoObservable<this, 'asked' | 'isOutdated' | 'turns'>(
      this,
      { result: true, request: false, failure: false, asked: false, isOutdated: false, turns: false },
      { autoBind: true, deep: false },
    );
  }

  get value(): T | undefined {
    return this.result.status === 'ok' ? this.result.value : undefined;
  }

  /** Asks for these variables, unless they are the ones already asked for. */
  load(variables: V): Promise<void> {
    if (this.hasAskedFor(variables)) return Promise.resolve();
    this.asked = { variables };
    this.result = { status: 'loading' };
    return this.send(this.asked);
  }

  /** Asks for these variables, also when they are the ones already asked for. */
  reload(variables: V): Promise<void> {
    return this.hasAskedFor(variables) ? this.refresh() : this.load(variables);
  }

  /** Asks again. */
  refresh(): Promise<void> {
    if (!this.asked) return Promise.resolve();
    if (this.result.status === 'error') this.result = { status: 'loading' };
    return this.send(this.asked);
  }

  /**
   * Asks again after a change that the service has accepted: a failure shows, so that nobody takes the old state for the
   * new one and sends the change twice.
   */
  refreshChanged(): Promise<void> {
    this.isOutdated = true;
    return this.refresh();
  }

  /** Shows a change at once that the service has confirmed or is about to. */
  set(value: T) {
    this.result = { status: 'ok', value };
  }

  private hasAskedFor(variables: V) {
    return this.asked !== undefined && JSON.stringify(variables) === JSON.stringify(this.asked.variables);
  }

  private async send({ variables }: { variables: V }) {
    const isNewest = this.turns.next();
    this.refreshing = true;
    let result: Result<T>;
    try {
      result = { status: 'ok', value: await this.request(variables) };
    } catch (error) {
      logFailure('Load failed', error);
      result = { status: 'error', error };
    }
    runInAction(() => {
      if (!isNewest()) return;
      this.refreshing = false;
      this.failure = result.status === 'error' ? result.error : undefined;
      if (result.status === 'ok' || this.result.status !== 'ok' || this.isOutdated) this.result = result;
      this.isOutdated = false;
    });
  }
}
