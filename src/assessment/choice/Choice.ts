import { makeAutoObservable, observable } from 'mobx';
import type { Option } from './options';

const leavesOf = (options: readonly Option[]): Option[] =>
  options.flatMap(option => (option.next.length ? leavesOf(option.next) : option));

/** What a user has ticked and rated in a tree of options, and which classes are open meanwhile. */
export class Choice {
  // Maps tell each row of its own entry alone; a set would draw them all again.
  /** From the top down, one on each level. */
  private readonly open = observable.map<Option | undefined, true>([], { deep: false });
  private readonly ticks = observable.map<Option, true>([], { deep: false });
  private readonly levels = observable.map<Option, number>([], { deep: false });

  constructor(
    readonly options: readonly Option[],
    /** The keys of what is ticked from the start. */
    ticked: readonly string[] = [],
  ) {
    for (const option of leavesOf(options)) if (ticked.includes(option.key)) this.ticks.set(option, true);
    makeAutoObservable<this, 'open' | 'ticks' | 'levels'>(
      this,
      { options: false, open: false, ticks: false, levels: false },
      { autoBind: true, deep: false },
    );
  }

  isOpen(option: Option) {
    return this.open.has(option);
  }
  isTicked(option: Option) {
    return this.ticks.has(option);
  }
  levelOf(option: Option) {
    return this.levels.get(option) ?? 0;
  }

  /** The last row of a tree that is no class says that nothing else applies. */
  get isNone() {
    const last = this.options.at(-1);
    return last !== undefined && this.isTicked(last);
  }

  /** Whether another tick rules a row out: that of the tree's last row, and on the third level that of the whole class. */
  isShut(option: Option): boolean {
    const { parent } = option;
    if (!parent) return this.isNone && option !== this.options.at(-1);
    if (this.isShut(parent)) return true;
    return parent.parent !== undefined && !option.isWhole && this.wholeOf(parent.next) !== undefined;
  }

  /** What counts of the ticks, in the tree's order: a whole class in place of its entries. */
  get chosen(): Option[] {
    return this.isNone ? [] : this.chosenOf(this.options);
  }

  /**
   * What counts of the levels, in the tree's order. A class that is ticked as a whole has the first level; one with a
   * single entry has the level of that, and both count.
   */
  get rated(): [option: Option, level: number][] {
    return this.ratedOf(this.options);
  }

  toggle(option: Option) {
    if (!this.ticks.delete(option)) this.ticks.set(option, true);
    this.closeBeside(option);
  }
  untick(option: Option) {
    this.ticks.delete(option);
  }
  rate(option: Option, level: number) {
    this.levels.set(option, level);
    this.closeBeside(option);
  }
  /** Opens a class, or closes it. */
  turn(option: Option) {
    const wasOpen = this.isOpen(option);
    this.closeBeside(option);
    if (!wasOpen) this.open.set(option, true);
  }

  private closeBeside({ parent }: Option) {
    const open = [...this.open.keys()];
    for (const one of open.slice(open.indexOf(parent) + 1)) this.open.delete(one);
  }

  private wholeOf(options: readonly Option[]) {
    const last = options.at(-1);
    return last?.isWhole && this.isTicked(last) ? last : undefined;
  }

  private chosenOf(options: readonly Option[]): Option[] {
    const whole = this.wholeOf(options);
    if (whole) return [whole];
    return options.flatMap(one => (one.next.length ? this.chosenOf(one.next) : this.isTicked(one) ? one : []));
  }

  private ratedOf(options: readonly Option[]): [Option, number][] {
    const whole = this.wholeOf(options);
    if (whole) return [[whole, 1]];
    return options.flatMap(one => {
      if (one.next.length) return this.ratedOf(one.next);
      const level = this.levelOf(one);
      if (!level) return [];
      const stands = one.isOnly && one.parent && one.parent.key !== one.key ? [one, one.parent] : [one];
      return stands.map((of): [Option, number] => [of, level]);
    });
  }
}
