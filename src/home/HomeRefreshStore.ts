import { makeAutoObservable } from 'mobx';

/** How far the home lists are scrolled, for the refresh button in the tab bar. */
export class HomeRefreshStore {
  /** The tab that the home page shows. */
  current: string | undefined = undefined;
  /** The tabs whose list is scrolled by more than the screen's height. */
  private readonly beyond = new Set<string>();

  constructor() {
    makeAutoObservable(this);
  }

  get beyondHeight() {
    return this.current !== undefined && this.beyond.has(this.current);
  }

  reset() {
    this.beyond.clear();
  }

  setTab(key: string) {
    this.current = key;
  }

  setBeyondHeight(isBeyond: boolean) {
    if (this.current === undefined) return;
    if (isBeyond) this.beyond.add(this.current);
    else this.beyond.delete(this.current);
  }
}
