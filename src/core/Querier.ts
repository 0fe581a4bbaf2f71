import { makeAutoObservable, runInAction } from 'mobx';
import { logFailure } from './failures';

export type Result<T> = { status: 'loading' } | { status: 'ok'; value: T } | { status: 'error'; error: unknown };

/**
 * One request as observable state. Only the answer to the newest request counts. New variables start from "loading";
 * a refresh keeps what is shown until its answer comes, also when it fails.
 */
export class Querier<V, T> {
  result: Result<T> = { status: 'loading' };
  refreshing = false;

  private variables: V | undefined;
  private run = 0;

  constructor(private readonly request: (variables: V) => Promise<T>) {
    makeAutoObservable<this, 'request' | 'variables' | 'run'>(
      this,
      { result: true, request: false, variables: false, run: false },
      { autoBind: true, deep: false },
    );
  }

  get value(): T | undefined {
    return this.result.status === 'ok' ? this.result.value : undefined;
  }

  /** Asks for these variables, unless they are the ones already asked for. */
  load(variables: V): Promise<void> {
    if (this.run > 0 && JSON.stringify(variables) === JSON.stringify(this.variables)) return Promise.resolve();
    this.variables = variables;
    this.result = { status: 'loading' };
    return this.send();
  }

  /** Asks for these variables, also when they are the ones already asked for. */
  reload(variables: V): Promise<void> {
    const { run } = this;
    const loading = this.load(variables);
    return run === this.run ? this.refresh() : loading;
  }

  /** Asks again. */
  refresh(): Promise<void> {
    if (this.run === 0) return Promise.resolve();
    if (this.result.status === 'error') this.result = { status: 'loading' };
    return this.send();
  }

  /** Shows a change at once that the service has confirmed or is about to. */
  set(value: T) {
    this.result = { status: 'ok', value };
  }

  private async send() {
    this.run += 1;
    const run = this.run;
    this.refreshing = true;
    let result: Result<T>;
    try {
      result = { status: 'ok', value: await this.request(this.variables as V) };
    } catch (error) {
      logFailure('Load failed', error);
      result = { status: 'error', error };
    }
    runInAction(() => {
      if (run !== this.run) return;
      this.refreshing = false;
      if (result.status === 'ok' || this.result.status !== 'ok') this.result = result;
    });
  }
}
