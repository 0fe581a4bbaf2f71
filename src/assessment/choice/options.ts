/** An option as the tables hold it. With `options` it is a class. */
export interface OptionRecord {
  key: string;
  title: string;
  options?: OptionRecord[];
}

interface Table {
  options: OptionRecord[];
  /** What the last row of each class says: it stands for the class as a whole. */
  whole?: string;
}

/**
 * One row of a tree. Trees are grown once and never change, and keys repeat in them: the row itself tells which one is
 * ticked, rated or open.
 */
export interface Option {
  readonly key: string;
  readonly title: string;
  /** What the row says in place of its title. */
  readonly text?: string;
  readonly parent?: Option;
  /** Empty for what can be ticked or rated. */
  readonly next: Option[];
  /** Stands for its whole class. */
  readonly isWhole?: true;
  /** All that there is to rate in its class. */
  readonly isOnly?: true;
}

/** The keys of the single entries that are chosen, or those of the classes chosen as a whole. */
export const keysOf = (chosen: Option[], whole = false) =>
  chosen.filter(({ isWhole = false }) => isWhole === whole).map(({ key }) => key);

/** Makes a tree to tick or, with `isRated`, one to rate: there a class with a single entry needs no row for the whole. */
export function grow({ options, whole }: Table, isRated = false, parent?: Option): Option[] {
  const rows = options.map(({ options: next, ...record }) => {
    const row: Option = { ...record, parent, next: [] };
    return Object.assign(row, next && { next: grow({ options: next, whole }, isRated, row) });
  });
  if (!whole || !parent || rows.some(row => row.next.length)) return rows;
  if (isRated && rows.length === 1) return rows.map(row => ({ ...row, isOnly: true }));
  return [...rows, { key: parent.key, title: parent.title, text: whole, parent, next: [], isWhole: true }];
}
