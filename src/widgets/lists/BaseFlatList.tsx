import { observer } from 'mobx-react-lite';
import {
  type ComponentType,
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  ActivityIndicator,
  FlatList,
  type FlatListProps,
  RefreshControl,
  type ScrollEvent,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { Colors } from '#/core/colors';
import { tellFailure } from '#/core/useAction';
import { pageEdge, sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { EndeavorEmptyView, NetworkErrorRetryView, RetryLine } from './emptyViews';
import { type Page, Rows } from './Rows';

export interface BaseFlatListRef<T> {
  /** Starts again at the first page; with `false`, asks for the next one. */
  refresh: (reset?: boolean) => void;
  /**
   * Loads the list again while its rows stay, also when that fails, with a line above them that tries again. `whole`:
   * with as many rows as there are now.
   */
  renew: (whole?: boolean) => void;
  /** The same after a change that the service has accepted: a failure then takes the place of the old rows. */
  refreshChanged: () => void;
  scrollToTop: () => void;
  /** Takes away the rows that the service has just removed. */
  remove: (test: (row: T) => boolean) => void;
  /** Changes rows in place: `change` gives a new row, or the same one to leave it. */
  update: (change: (row: T) => T) => void;
}

type DrawRow<T> = (info: { item: T; index: number }) => ReactNode;
export type RowOf<A> = A extends readonly (infer T)[] ? T : never;
export type Variables<V> = Omit<V, keyof Page>;

/** For `more`: a short page is the last one. */
export const isFull = (page: readonly unknown[]) => page.length >= 20;

interface Own<V, A, T> {
  /** Gives one page. A list of another request needs another `key`. */
  request: (variables: V) => Promise<A>;
  /** Finds the rows in an answer that is more than a list of them. */
  rows?: (answer: A, offset: number) => readonly T[] | null | undefined;
  renderItem: DrawRow<T>;
  /** Rows a page, fixed when the list is made. */
  size?: number;
  /**
   * Whether rows follow the first `end` ones: `(page, end) => page.count > end`. Where it can't tell, and without it, a
   * full page says so, and after a short one a drag to the end still asks; not so with `isFull`.
   */
  more?: (answer: A, end: number) => boolean | undefined;
  /** Where the page after so many shown rows begins: `shown => 40 + shown`. By itself a page begins where one ended. */
  offset?: (shown: number) => number;
  /** `false`: a drag to the end brings nothing; `refresh(false)` asks for the next page. */
  pageOnDrag?: boolean;
  /** Pulling the list down loads it again. */
  pullToRefresh?: boolean;
  /** Hears of every change of the rows, also by `remove` and `update`. `undefined`: the first page is not there yet. */
  onRows?: (rows: readonly T[] | undefined) => void;
  /**
   * The label of the heading under which a row stands and which stays at the top while its rows pass. A row of a later
   * page joins those that have its label.
   */
  section?: (row: T) => string;
  ListHeaderComponent?: ReactNode;
  /** Takes the place of the spinner while more rows are to come. */
  ListFooterComponent?: ReactNode;
  /** Stands below all that, also when no more rows come and when there are none. */
  footer?: ReactNode;
  /** A record that comes again under the same key is left out; one without a key never is. */
  keyExtractor?: (row: T, index: number) => string;
  ListEmptyText?: string;
  /** `null`: nothing tells that there are no rows. */
  ListEmptyComponent?: FlatListProps<T>['ListEmptyComponent'] | null;
  /** `null`: no line between the rows. */
  ItemSeparatorComponent?: ComponentType<{ leadingItem: T }> | null;
  ref?: Ref<BaseFlatListRef<T>>;
}

type Taken = 'data' | 'onEndReached' | 'onEndReachedThreshold' | 'onRefresh' | 'refreshing';

/** Everything but the variables. */
export type ListProps<V, A, T> = Own<V, A, T> & Omit<FlatListProps<T>, keyof Own<V, A, T> | Taken>;

type Props<V, A, T> = ListProps<V, A, T> &
  /** What the pages are asked with; when they change, the list starts again. */
  (Record<never, never> extends Variables<V> ? { variables?: Variables<V> } : { variables: Variables<V> });

/** Drawn again only when the row, the way to draw it or what it reads has changed. */
const Row = observer(({ item, index, draw }: { item: unknown; index: number; draw: DrawRow<never> }) =>
  draw({ item: item as never, index }),
);

/** Between plain rows, also in other lists. */
export const RowSeparator = () => <View style={styles.separator} />;

/** Sets a list whose rows are cards: `<BaseFlatList {...ofCards} … />`. */
export const ofCards = {
  ItemSeparatorComponent: null,
  style: sharedStyles.ground,
  contentContainerStyle: { paddingTop: 10 },
};

class Heading {
  constructor(readonly label: string) {}
}

function withHeadings<T>(rows: readonly T[], section: (row: T) => string) {
  const sections = new Map<string, (T | Heading)[]>();
  for (const row of rows) {
    const label = section(row);
    if (!sections.has(label)) sections.set(label, [new Heading(label)]);
    sections.get(label)!.push(row);
  }
  return [...sections.values()].flat();
}

/** The places of the headings in the list, whose header counts, too. */
const headingsIn = (entries: readonly unknown[], first: number) =>
  entries.flatMap((entry, index) => (entry instanceof Heading ? [first + index] : []));

function PagedList<V, A, T = RowOf<A>>({
  request,
  variables,
  rows = answer => answer as never,
  renderItem,
  size,
  more,
  offset,
  pageOnDrag = true,
  pullToRefresh,
  ListHeaderComponent,
  ListEmptyText,
  ListEmptyComponent = EndeavorEmptyView(ListEmptyText),
  ListFooterComponent = <ActivityIndicator color={Colors.spinner} style={styles.footer} />,
  ItemSeparatorComponent = RowSeparator,
  keyExtractor = (_, index) => String(index),
  onRows,
  section,
  footer,
  style,
  contentContainerStyle,
  onScrollBeginDrag,
  onScrollEndDrag,
  onScroll,
  ref,
  ...rest
}: Props<V, A, T>) {
  const [store] = useState(() => new Rows<A, T>(size || 20));
  const list = useRef<FlatList<T | Heading>>(null);
  /** How many pages there were when the user began the drag that has not yet brought one. */
  const dragged = useRef<number>(undefined);

  const source = () => ({
    fetch: (page: Page) => request({ ...variables, ...page } as V),
    read: rows,
    more,
    offset,
    keyOf: keyExtractor,
  });
  const start = () => store.start(source());
  const renew = (whole?: boolean) => store.renew(source(), whole);
  const pull = () => void renew().then(() => store.failure !== undefined && tellFailure(store.failure));
  const key = JSON.stringify(variables);
  // biome-ignore lint/correctness/useExhaustiveDependencies: equal variables load once, whatever their identity
  useEffect(() => {
    start();
    return store.stop;
  }, [store, key]);

  useImperativeHandle(ref, () => ({
    refresh: (reset = true) => (reset ? start() : store.next()),
    renew: whole => void renew(whole),
    refreshChanged: () => void store.refreshChanged(source()),
    scrollToTop: () => list.current?.scrollToOffset({ offset: 0 }),
    remove: store.remove,
    update: store.update,
  }));

  const tell = useEffectEvent((all: typeof store.all) => onRows?.(all));
  useEffect(() => tell(store.all), [store.all]);

  const draw = useCallback(
    ({ item, index }: { item: T | Heading; index: number }) =>
      item instanceof Heading ? (
        <Text accessibilityRole="header" style={styles.heading}>
          {item.label}
        </Text>
      ) : (
        <Row item={item} index={index} draw={renderItem} />
      ),
    [renderItem],
  );

  /** Each drag brings one page at most. */
  const scrolled = ({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }: ScrollEvent) => {
    const unseen = contentSize.height - contentOffset.y - layoutMeasurement.height;
    if (!pageOnDrag || !store.all || dragged.current !== store.answers) return;
    if (store.isComplete || store.status === 'loading' || unseen >= 0.3 * layoutMeasurement.height) return;
    dragged.current = undefined;
    store.next();
  };

  const separate = useCallback(
    ({ leadingItem }: { leadingItem: T | Heading }) =>
      leadingItem instanceof Heading || !ItemSeparatorComponent ? null : (
        <ItemSeparatorComponent leadingItem={leadingItem} />
      ),
    [ItemSeparatorComponent],
  );

  const { all, hasMore } = store;
  const hasFailed = store.status === 'error';
  const empty = hasFailed ? <NetworkErrorRetryView whenTappedRetry={start} style={styles.failure} /> : undefined;
  const next = hasFailed ? all && <RetryLine onPress={store.next} /> : ListFooterComponent;
  const header = (ListHeaderComponent || store.failure !== undefined) && (
    <>
      {ListHeaderComponent}
      {store.failure !== undefined && <RetryLine onPress={() => renew(store.isWhole)} />}
    </>
  );
  const entries = section && all ? withHeadings(all, section) : all;
  return (
    <FlatList<T | Heading>
      contentInsetAdjustmentBehavior="automatic"
      automaticallyAdjustContentInsets={false}
      scrollIndicatorInsets={{ right: 0.1 }}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      windowSize={9}
      refreshControl={pullToRefresh ? <RefreshControl refreshing={store.renewing} onRefresh={pull} /> : undefined}
      stickyHeaderIndices={section && entries && headingsIn(entries, header ? 1 : 0)}
      {...(rest as object)}
      ref={list}
      style={[styles.list, style]}
      contentContainerStyle={[hasMore && styles.draggable, contentContainerStyle]}
      data={entries}
      renderItem={draw}
      keyExtractor={(item, index) =>
        item instanceof Heading ? `heading ${item.label}` : keyExtractor(item, index) || String(index)
      }
      ItemSeparatorComponent={separate}
      ListHeaderComponent={header || undefined}
      ListEmptyComponent={all ? (ListEmptyComponent ?? undefined) : empty}
      ListFooterComponent={
        <>
          {hasMore && next}
          {all && footer}
        </>
      }
      onScrollBeginDrag={event => {
        dragged.current = store.answers;
        onScrollBeginDrag?.(event);
      }}
      onScroll={event => {
        scrolled(event);
        onScroll?.(event);
      }}
      // A drag at the very end moves nothing.
      onScrollEndDrag={event => {
        scrolled(event);
        onScrollEndDrag?.(event);
      }}
    />
  );
}

/** The list under every list: it fetches its own rows, page by page, as the user scrolls. */
export const BaseFlatList = observer(PagedList) as typeof PagedList;

const styles = StyleSheet.create({
  /** Android drags only what is higher than its view. */
  draggable: { minHeight: '100.5%' },
  list: { flex: 1 },
  /** On the ground of the list, white or grey. */
  failure: { backgroundColor: 'transparent' },
  separator: { height: 1, backgroundColor: Colors.ground },
  heading: {
    ...texts.note,
    paddingHorizontal: pageEdge,
    paddingVertical: 8,
    fontWeight: 'bold',
    color: Colors.text_lv1,
    backgroundColor: Colors.ground,
  },
  footer: { marginVertical: 8 },
});
