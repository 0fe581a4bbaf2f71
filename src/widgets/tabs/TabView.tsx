import { observer } from 'mobx-react-lite';
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type LayoutRectangle, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { screen } from '#/core/screen';
import { useSteps } from './Steps';
import { TabBar, type TabBarStyles } from './TabBar';

interface Tab {
  key: string;
  title: string;
  /** `true`: a dot. */
  badge?: string | number | boolean;
  /** Draws the page. It is first called when the page comes into view; then the page stays and keeps its state. */
  render: () => ReactNode;
}

export interface TabViewRef {
  goToPage: (index: number) => void;
}

export interface TabViewProps {
  tabs: Tab[];
  ref?: Ref<TabViewRef>;
  /** Pages go by their index or by their tab's key; an unknown key is the first page's. */
  initialPage?: number | string;
  /** The view turns to this page whenever the value changes. */
  page?: number | string;
  /** Called after a swipe, a new `page` and each press on a tab, also on that of the page in view. */
  onChangeTab?: (index: number, key: string) => void;
  /** How many pages on either side are built before they are seen. */
  prerenderingSiblingsNumber?: number;
  style?: StyleProp<ViewStyle>;
}

/** Redraws a page when its screen or what it reads has changed, not when the user turns to another page. */
const Page = observer(({ render }: { render: () => ReactNode }) => render());

/** Pages side by side under a tab bar. Screens use it as `CustomScrollableTabView` or `PagedTabView`. */
export const TabView = observer(
  ({
    tabs,
    ref,
    initialPage,
    page,
    onChangeTab,
    prerenderingSiblingsNumber = 0,
    style,
    animated,
    locked,
    pageStyle,
    bar,
    onRowLayout,
    onScroll,
    children,
  }: TabViewProps & {
    animated: boolean;
    locked?: boolean;
    pageStyle?: StyleProp<ViewStyle>;
    /** None: no tab bar. */
    bar?: TabBarStyles;
    onRowLayout?: (layout: LayoutRectangle) => void;
    onScroll?: (position: number) => void;
    /** What lies over the pages. */
    children?: (selected: number, goToPage: (index: number) => void) => ReactNode;
  }) => {
    const [width, setWidth] = useState(screen.width);
    const [glimpsed, setGlimpsed] = useState(-1);
    const seen = useRef(new Set<string>()).current;
    const indexOf = (one: number | string) =>
      Math.max(0, typeof one === 'number' ? one : tabs.findIndex(({ key }) => key === one));
    const tell = (index: number) => onChangeTab?.(index, tabs[index]!.key);
    const steps = useSteps('x', indexOf(initialPage ?? page ?? 0), {
      count: tabs.length,
      size: width,
      onStep: tell,
      onMove: position => {
        if (!steps.jumping) setGlimpsed(Math[position > steps.index ? 'ceil' : 'floor'](position));
        onScroll?.(position);
      },
    });
    const selected = steps.index;

    function goToPage(index: number) {
      steps.goTo(index, animated);
      tell(index);
    }
    useImperativeHandle(ref, () => ({ goToPage }));

    const known = useRef(page);
    useEffect(() => {
      if (page === known.current) return;
      known.current = page;
      if (page !== undefined && indexOf(page) !== steps.index) goToPage(indexOf(page));
    });

    tabs.forEach(({ key }, index) => {
      if (index === glimpsed || Math.abs(index - selected) <= prerenderingSiblingsNumber) seen.add(key);
    });

    return (
      <View style={[styles.view, style]}>
        {bar && <TabBar tabs={tabs} selected={selected} onPress={goToPage} onRowLayout={onRowLayout} styles={bar} />}
        <View
          style={[styles.pages, pageStyle]}
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || width)}
        >
          <ScrollView
            {...steps.scrolling}
            horizontal
            pagingEnabled
            nestedScrollEnabled
            bounces={false}
            scrollEnabled={!locked}
            showsHorizontalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
          >
            {tabs.map(({ key, render }, index) => (
              // Else Android would take each page that is turned to or away out of its view tree, and put it back.
              <View key={key} collapsable={false} style={{ width }} aria-hidden={index !== selected}>
                {seen.has(key) && <Page render={render} />}
              </View>
            ))}
          </ScrollView>
          {children?.(selected, goToPage)}
        </View>
      </View>
    );
  },
);

const styles = StyleSheet.create({
  view: { flex: 1, backgroundColor: '#fff' },
  pages: { flex: 1 },
});
