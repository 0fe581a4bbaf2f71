import { observer } from 'mobx-react-lite';
import { type ReactNode, type Ref, useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import {
  ActivityIndicator,
  FlatList,
  type FlatListProps,
  RefreshControl,
  type ScrollEvent,
  StyleSheet,
  View,
} from 'react-native';
import { EndeavorEmptyView, NetworkErrorRetryView, RetryLine } from './emptyViews';
import { type Page, Rows } from './Rows';

export interface BaseFlatListRef<T> {
  /** Starts again at the first page; with `false`, asks for the next one. */
  refresh: (reset?: boolean) => void;
  /** Loads the list again as a pull does: the rows stay until the new ones are there. */
  renew: () => void;
  scrollToTop: () => void;
  /** Takes away the rows that the service has just removed. */
  remove: (test: (row: T) => boolean) => void;
  /** Changes rows in place: `change` gives a new row, or the same one to leave it. */
  update: (change: (row: T) => T) => void;
}

type DrawRow<T> = (info: { item: T; index: number }) => ReactNode;
export type RowOf<A> = A extends readonly (infer T)[] ? T : never;
export type Variables<V> = Omit<V, keyof Page>;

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
   * full page says so.
   */
  more?: (answer: A, end: number) => boolean | undefined;
  /** Where the page after so many shown rows begins: `shown => 40 + shown`. By itself a page begins where one ended. */
  offset?: (shown: number) => number;
  /** `false`: a drag to the end brings nothing; `refresh(false)` asks for the next page. */
  pageOnDrag?: boolean;
  /** Pulling the list down loads it again. */
  pullToRefresh?: boolean;
  ListEmptyText?: string;
  /** `null`: no line between the rows. */
  ItemSeparatorComponent?: FlatListProps<T>['ItemSeparatorComponent'] | null;
  ref?: Ref<BaseFlatListRef<T>>;
}

type Taken = 'data' | 'onEndReached' | 'onEndReachedThreshold' | 'onRefresh' | 'refreshing';

/** Everything but the variables. The footer shows while more rows are to come. */
export type ListProps<V, A, T> = Own<V, A, T> & Omit<FlatListProps<T>, keyof Own<V, A, T> | Taken>;

type Props<V, A, T> = ListProps<V, A, T> &
  /** What the pages are asked with; when they change, the list starts again. */
  (Record<never, never> extends Variables<V> ? { variables?: Variables<V> } : { variables: Variables<V> });

/** Drawn again only when the row, the way to draw it or what it reads has changed. */
const Row = observer(({ item, index, draw }: { item: unknown; index: number; draw: DrawRow<never> }) =>
  draw({ item: item as never, index }),
);

const Separator = () => <View style={styles.separator} />;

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
  ListEmptyText,
  ListEmptyComponent = EndeavorEmptyView(ListEmptyText),
  ListFooterComponent = <ActivityIndicator style={styles.footer} />,
  ItemSeparatorComponent = Separator,
  keyExtractor = (_, index) => String(index),
  style,
  contentContainerStyle,
  onScrollBeginDrag,
  onScrollEndDrag,
  onScroll,
  ref,
  ...rest
}: Props<V, A, T>) {
  const [store] = useState(() => new Rows<A, T>(size || 20));
  const list = useRef<FlatList<T>>(null);
  /** The rows that the user has dragged and that have not yet brought a page. */
  const dragged = useRef<readonly T[]>(undefined);

  const source = () => ({ fetch: (page: Page) => request({ ...variables, ...page } as V), read: rows, more, offset });
  const start = () => store.start(source());
  const renew = () => store.renew(source());
  const key = JSON.stringify(variables);
  // biome-ignore lint/correctness/useExhaustiveDependencies: equal variables load once, whatever their identity
  useEffect(() => {
    start();
    return store.stop;
  }, [store, key]);

  useImperativeHandle(ref, () => ({
    refresh: (reset = true) => (reset ? start() : store.next()),
    renew,
    scrollToTop: () => list.current?.scrollToOffset({ offset: 0 }),
    remove: store.remove,
    update: store.update,
  }));

  const draw = useCallback(
    ({ item, index }: { item: T; index: number }) => <Row item={item} index={index} draw={renderItem} />,
    [renderItem],
  );

  /** Each drag brings one page at most. */
  const scrolled = ({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }: ScrollEvent) => {
    const unseen = contentSize.height - contentOffset.y - layoutMeasurement.height;
    if (!pageOnDrag || !store.all || dragged.current !== store.all) return;
    if (store.isComplete || store.status === 'loading' || unseen >= 0.3 * layoutMeasurement.height) return;
    dragged.current = undefined;
    store.next();
  };

  const hasFailed = store.status === 'error';
  if (hasFailed && !store.all) return <NetworkErrorRetryView whenTappedRetry={start} />;
  const footer = hasFailed ? <RetryLine onPress={store.next} /> : ListFooterComponent;
  return (
    <FlatList
      contentInsetAdjustmentBehavior="automatic"
      automaticallyAdjustContentInsets={false}
      scrollIndicatorInsets={{ right: 0.1 }}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      windowSize={9}
      refreshControl={pullToRefresh ? <RefreshControl refreshing={store.renewing} onRefresh={renew} /> : undefined}
      {...rest}
      ref={list}
      style={[styles.list, style]}
      contentContainerStyle={[store.hasMore && styles.draggable, contentContainerStyle]}
      data={store.all}
      renderItem={draw}
      keyExtractor={keyExtractor}
      ItemSeparatorComponent={ItemSeparatorComponent ?? undefined}
      ListEmptyComponent={store.all && ListEmptyComponent}
      ListFooterComponent={store.hasMore ? footer : undefined}
      onScrollBeginDrag={event => {
        dragged.current = store.all;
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
  separator: { height: 1, backgroundColor: '#f3f5f7' },
  footer: { marginVertical: 8 },
});
