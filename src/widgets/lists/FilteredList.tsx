import { observer } from 'mobx-react-lite';
import { type ComponentProps, type ReactNode, useState } from 'react';
import { useLoad } from '#/core/useLoad';
import { Loaded } from '#/widgets/frame/Loaded';
import { FilterMenu } from '#/widgets/pickers/FilterMenu';
import { OptionGroupClass, type OptionRecord, type SingleOptionClass } from '#/widgets/pickers/options';
import { BaseFlatList, type ListProps, type RowOf, type Variables } from './BaseFlatList';

/** The options of each filter, in the order of the bar. A group comes with its choice, and its owner may change it. */
type Filters = Record<string, readonly OptionRecord[] | OptionGroupClass>;
/** The chosen key of each filter. */
type Keys<F> = { [Name in keyof F]: string };
type Groups<F> = { [Name in keyof F]: OptionGroupClass };

interface BarProps<F extends Filters> {
  /** What is chosen at first; without a known key the first option. */
  preset?: { [Name in keyof F]?: string | null };
  onChoose?: (filter: keyof F & string, title: string, option: SingleOptionClass) => void;
  /** How the bar looks. */
  menu?: Omit<ComponentProps<typeof FilterMenu>, 'options' | 'onSelectedChanged'>;
  /** What is filtered. `groups` tell more of a choice than its key. */
  children: (keys: Keys<F>, groups: Groups<F>) => ReactNode;
}

/** The options come with a request, or are at hand. They are read once. */
type Options<F> = { load: () => Promise<F>; filters?: undefined } | { filters: F; load?: undefined };

function makeGroup(name: string, options: Filters[string], key?: string | null) {
  if (options instanceof OptionGroupClass) return options;
  const group = new OptionGroupClass([...options], name);
  group.selectFirst();
  if (key) group.setSelectedByLastKey(key);
  return group;
}

const Bar = observer(
  <F extends Filters>({ filters, preset, onChoose, menu, children }: BarProps<F> & { filters: F }) => {
    const [groups] = useState(() =>
      Object.entries(filters).map(([name, options]) => [name, makeGroup(name, options, preset?.[name])] as const),
    );
    const keys = groups.map(([name, group]) => [name, group.lastSelectedOption?.key ?? '']);
    return (
      <>
        {groups.length > 0 && (
          <FilterMenu
            {...menu}
            options={groups.map(([, group]) => group)}
            onSelectedChanged={option => {
              const [name] = groups.find(([, group]) => group === option.group)!;
              onChoose?.(name, option.title, option);
            }}
          />
        )}
        {children(Object.fromEntries(keys), Object.fromEntries(groups) as Groups<F>)}
      </>
    );
  },
);

const LoadedBar = <F extends Filters>({ load, ...bar }: BarProps<F> & { load: () => Promise<F> }) => (
  <Loaded from={useLoad(load)}>{filters => <Bar {...bar} filters={filters} />}</Loaded>
);

/** A bar of filters over anything that follows them, such as a list whose request or rows depend on the choice. */
export const Filtered = <F extends Filters>({ load, filters, ...bar }: BarProps<F> & Options<F>) =>
  load ? <LoadedBar {...bar} load={load} /> : <Bar {...bar} filters={filters} />;

type Props<F extends Filters, V, A, T> = ListProps<V, A, T> &
  Omit<BarProps<F>, 'children'> &
  Options<F> & {
    /** What the pages are asked with. */
    variables: (keys: Keys<F>, groups: Groups<F>) => Variables<V>;
    /** The list starts again with each choice; with `false`, not with the one that stands. */
    renews?: boolean;
    /** Stands between the bar and the list. */
    children?: ReactNode;
  };

/** A list under its filters. */
export function FilteredList<F extends Filters, V, A, T = RowOf<A>>({
  load,
  filters,
  preset,
  onChoose,
  menu,
  variables,
  renews = true,
  children,
  ...list
}: Props<F, V, A, T>) {
  const [choices, setChoices] = useState(0);
  const choose: typeof onChoose = (...choice) => {
    if (renews) setChoices(choices + 1);
    onChoose?.(...choice);
  };
  return (
    <Filtered {...({ load, filters } as Options<F>)} preset={preset} onChoose={choose} menu={menu}>
      {(keys, groups) => (
        <>
          {children}
          <BaseFlatList {...list} key={choices} variables={variables(keys, groups)} />
        </>
      )}
    </Filtered>
  );
}
