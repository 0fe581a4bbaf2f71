import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type ScrollEvent, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { Colors } from '#/core/colors';
import { texts } from '#/widgets/frame/sharedStyles';
import { TabBar } from '#/widgets/tabs/TabBar';

interface Props {
  /** Scrolls away above the tabs. */
  header?: ReactNode;
  sections: { key: string; title: string; content: ReactNode }[];
  /** The list goes to this section whenever the value changes, and waits until it knows where that is. */
  page?: number;
}

/** Of the tabs, which stay at the top. */
const BAR = 50;
const HEADER = 'header';

/** Sections under each other, with a tab for each: the tabs follow the scrolling, and a press on one goes to its section. */
export function ScrollableTabList({ header, sections, page }: Props) {
  const view = useRef<ScrollViewInstance>(null);
  const [viewHeight, setViewHeight] = useState(0);
  const [heights, setHeights] = useState<Record<string, number>>({});
  const [selected, select] = useState(0);
  const offset = useRef(0);
  /** Where the list is going by itself; the tabs don't follow meanwhile. */
  const target = useRef<number>(undefined);

  const isLaidOut = [HEADER, ...sections.map(({ key }) => key)].every(key => key in heights);
  // A hidden list has no height, but finds its sections as they were.
  const measured = (key: string, height: number) => height && setHeights(known => ({ ...known, [key]: height }));
  /** How far down the list is when a section begins right below the tabs. */
  const topOf = (index: number) =>
    sections.slice(0, index).reduce((sum, { key }) => sum + heights[key]!, heights[HEADER]!);

  function goToPage(index: number) {
    select(index);
    if (!isLaidOut) return;
    const y = topOf(index);
    if (Math.abs(y - offset.current) > 1) target.current = y;
    view.current?.scrollTo({ y });
  }
  const goToRequested = useEffectEvent(() => page !== undefined && goToPage(page));
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new request counts once
  useEffect(() => {
    if (isLaidOut) goToRequested();
  }, [page, isLaidOut]);

  function scrolled({ nativeEvent: { contentOffset } }: ScrollEvent) {
    const { y } = contentOffset;
    offset.current = y;
    if (target.current !== undefined) {
      if (Math.abs(y - target.current) <= 1) target.current = undefined;
      return;
    }
    if (!isLaidOut) return;
    const next = sections.findIndex((_, index) => y < topOf(index + 1) - 10);
    select(next < 0 ? sections.length - 1 : next);
  }

  return (
    <ScrollView
      ref={view}
      style={styles.list}
      stickyHeaderIndices={[1]}
      contentInsetAdjustmentBehavior="automatic"
      scrollEventThrottle={16}
      onLayout={({ nativeEvent }) => setViewHeight(nativeEvent.layout.height || viewHeight)}
      onScroll={scrolled}
      onScrollBeginDrag={() => {
        target.current = undefined;
      }}
    >
      <View onLayout={({ nativeEvent }) => measured(HEADER, nativeEvent.layout.height)} style={styles.header}>
        {header}
      </View>
      <View style={styles.bar}>
        <TabBar tabs={sections} selected={selected} onPress={goToPage} styles={tabStyles} />
      </View>
      {sections.map(({ key, content }, index) => (
        <View
          key={key}
          onLayout={({ nativeEvent }) => measured(key, nativeEvent.layout.height)}
          // So that the last one gets up to the tabs, too.
          style={[styles.section, index === sections.length - 1 && { minHeight: viewHeight - BAR }]}
        >
          {content}
        </View>
      ))}
    </ScrollView>
  );
}

const tabStyles = StyleSheet.create({
  bar: { height: BAR },
  tab: { paddingHorizontal: 12 },
  text: texts.sectionTitle,
  activeText: { ...texts.pageTitle, color: Colors.themeRed },
  underline: { height: 0 },
});

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: Colors.ground },
  header: { paddingBottom: 8 },
  bar: { height: BAR, backgroundColor: '#fff' },
  section: { backgroundColor: '#fff' },
});
