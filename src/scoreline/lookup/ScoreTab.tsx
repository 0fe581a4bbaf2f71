/*
 * Joins the filter bar, the paged search and the table into one tab, configured by a `Look`. The
 * store's filters and candidate, together with the local sorting, form a search; an effect starts
 * it in a `ScorePages` object, whose state then picks the view to draw. A change to any of these
 * stops the running search before the next one starts. Where the look has a prompt for the current
 * filters, it stands in place of the results and no search is sent.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type FlatList, type ScrollViewInstance, StyleSheet, Text, View } from 'react-native';
import { Spinner } from '#/widgets/frame/Spinner';
import { texts } from '#/widgets/frame/sharedStyles';
import { PoorNetworkView } from '#/widgets/lists/PoorNetworkView';
import { FilterBar } from './FilterBar';
import type { getMajorScores, ScoreLine, ScoreSearch, Sorting } from './queries';
import type { ScorelineStore, TabKey } from './ScorelineStore';
import { type Habits, ScorePages } from './ScorePages';
import { type Column, ScoreTable } from './ScoreTable';
import { SlidingGuide } from './SlidingGuide';

export interface Look {
  request: typeof getMajorScores;
  columns: Column[];
  sorting?: Sorting;
  habits?: Habits;
  /** The first search waits so many milliseconds. */
  delay?: number;
  /** Stands there in place of a search that asks for too little. */
  prompt?: (asked: ScoreSearch) => string | false;
  /**
   * Gets the lines loaded so far, so it is drawn again as further pages arrive.
   */
  chart?: (lines: readonly ScoreLine[], asked: ScoreSearch) => ReactNode;
  /** The table's name, under which the guide to slide it is kept. */
  guide?: string;
}

const nothingFound = '你选择的分类下暂无相关分数线数据，你可以调整搜索条件或尝试不同批次与年份';

/** Filters over the score lines that they leave. It is Chinese in both languages. */
export const ScoreTab = observer(({ store, tab, look }: { store: ScorelineStore; tab: TabKey; look: Look }) => {
  const { request, columns, habits = {}, chart, guide } = look;
  const { originPlace: province, kind } = store;
  const filters = store.filters[tab];
  // Made once per mounted tab, so later changes to `habits` have no effect.
  const [pages] = useState(() => new ScorePages<ScoreLine>(habits));
  const [sorting, sort] = useState(look.sorting);
  // A ref, because resetting it must not cause another render.
  const delay = useRef(look.delay ?? 0);
  const prompt = look.prompt?.(filters.asked);

  useEffect(() => {
    // Returning before the delay is reset keeps it for the first search that is really sent.
    if (prompt) return;
    // `external_sortby` is left out altogether while no sorting is set.
    const search = { ...filters.asked, province, kind, ...(sorting && { external_sortby: [sorting] }) };
    const timer = setTimeout(() => pages.start(page => request({ ...search, ...page })), delay.current);
    // With a delay of 300, the first search waits 300 ms and later ones start with a timer of 0.
    delay.current = 0;
    return () => {
      // Covers both cases: the search may still be waiting for its timer or already be running.
      clearTimeout(timer);
      pages.stop();
    };
  }, [pages, request, prompt, filters, province, kind, sorting]);

  const table = useRef<ScrollViewInstance>(null);
  const list = useRef<FlatList>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them asks for other lines, which begin with their names
  useEffect(() => {
    // Sorting is not among the dependencies, so a press on a heading leaves the table where it was
    // slid to. The refs are null while no table is drawn, hence the optional calls.
    table.current?.scrollTo({ x: 0, animated: false });
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [filters, province, kind]);

  // Functions instead of elements, so only the view for the current state is built.
  const views = {
    spinner: () => <Spinner />,
    nothing: () => <Text style={[styles.message, { marginHorizontal: 60 }]}>{nothingFound}</Text>,
    failure: () => <PoorNetworkView onSelect={pages.refresh} />,
    lines: () => (
      <>
        <ScoreTable
          ref={table}
          listRef={list}
          columns={columns}
          lines={pages.lines}
          header={
            <>
              {chart?.(pages.lines, filters.asked)}
              <Text style={styles.note}>“-”表示暂无该项数据或学校该年无招生</Text>
            </>
          }
          sorting={sorting}
          onSort={sort}
          isLoading={pages.isLoading}
          onEndReached={pages.next}
        />
        {guide && <SlidingGuide name={guide} />}
      </>
    ),
  };
  return (
    <View style={styles.page}>
      <FilterBar store={store} tab={tab} />
      {prompt ? <Text style={styles.message}>{prompt}</Text> : views[pages.state]()}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  message: { ...texts.reading, marginTop: 120, textAlign: 'center' },
  note: { ...texts.note, marginTop: 20, marginBottom: 10, textAlign: 'center' },
});
