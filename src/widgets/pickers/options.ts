import { makeAutoObservable } from 'mobx';

export interface OptionRecord {
  title: string;
  /** What screens filter by. It may be empty, and may repeat. */
  key: string;
  next?: OptionRecord[] | null;
  /** A heading, which can't be chosen. */
  noTouchable?: boolean;
}

/** An option of a group, with those that it leads to. */
export class SingleOptionClass<R extends OptionRecord = OptionRecord> {
  readonly next: SingleOptionClass<R>[];

  constructor(
    readonly record: R,
    readonly group: OptionGroupClass<R>,
    readonly privious?: SingleOptionClass<R>,
  ) {
    this.next = (record.next ?? []).map(one => new SingleOptionClass(one as R, group, this));
  }

  get title() {
    return this.record.title;
  }
  get key() {
    return this.record.key;
  }
  get noTouchable() {
    return this.record.noTouchable === true;
  }
  /** The place among its siblings. */
  get index(): number {
    return (this.privious?.next ?? this.group.options).indexOf(this);
  }
  /** Whether it lies on the path to the group's choice. */
  get selected() {
    return this.group.getSubSelectedOptions().includes(this);
  }
}

/** One filter: a tree of options of which one is chosen. */
export class OptionGroupClass<R extends OptionRecord = OptionRecord> {
  options: SingleOptionClass<R>[];
  /** The filter bar shows no cell for it. */
  hidden = false;

  private chosen: SingleOptionClass<R> | undefined = undefined;

  constructor(
    records: NoInfer<R>[],
    /** A name by which a screen tells its groups apart. */
    readonly key = '',
  ) {
    this.options = records.map(record => new SingleOptionClass(record, this));
    makeAutoObservable(this, { key: false }, { autoBind: true });
  }

  /** The option at the end of the selected path. */
  get lastSelectedOption(): SingleOptionClass<R> | undefined {
    return this.getSubSelectedOptions().at(-1);
  }

  /** The selected options from the top down. */
  getSubSelectedOptions() {
    return this.pathTo(this.chosen);
  }

  setSelectedByIndexes(indexes: number[]) {
    this.chosen = undefined;
    let list = this.options;
    for (const index of indexes) {
      const option = list[index];
      if (!option) break;
      this.chosen = option;
      list = option.next;
    }
  }

  /** Takes the first option with the key, those below an option before the option itself. Without one nothing changes. */
  setSelectedByLastKey(key: string) {
    this.chosen = this.find(option => option.key === key) ?? this.chosen;
  }

  /** Takes the first option that a user could choose. */
  selectFirst() {
    this.chosen = this.find(option => !option.next.length && !option.noTouchable);
  }

  /** Puts others in the place of its options, and takes the first of them. */
  setOptions(records: NoInfer<R>[]) {
    this.options = records.map(record => new SingleOptionClass(record, this));
    this.selectFirst();
  }
  insertOption(record: R, place: number) {
    this.options.splice(place, 0, new SingleOptionClass(record, this));
  }
  deleteOption(place: number, count = 1) {
    this.options.splice(place, count);
  }
  deleteOptionsFrom(place: number) {
    this.options.splice(place);
  }

  choose(option: SingleOptionClass<R>) {
    this.chosen = option;
  }

  /** From the top down to an option; empty for one that is gone. */
  pathTo(end: SingleOptionClass<R> | undefined): SingleOptionClass<R>[] {
    const path: SingleOptionClass<R>[] = [];
    for (let option = end; option; option = option.privious) path.unshift(option);
    return path[0] && this.options.includes(path[0]) ? path : [];
  }

  private find(
    test: (option: SingleOptionClass<R>) => boolean,
    options = this.options,
  ): SingleOptionClass<R> | undefined {
    for (const option of options) {
      const found = this.find(test, option.next) ?? (test(option) ? option : undefined);
      if (found) return found;
    }
    return undefined;
  }
}
