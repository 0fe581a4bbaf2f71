/*
 * Maps its style props to the `bar` settings of TabView and can lay page dots over the pager. The
 * tab bar and the dots are switched separately, so both or neither can show. The dots get the
 * selected page from TabView and, if they may be pressed, its function for changing the page.
 */
import type { LayoutRectangle, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { PageDots } from './PageDots';
import { TabView, type TabViewProps } from './TabView';

/** A tabbed pager for a handful of pages. It can show dots in place of the tab bar. */
export function PagedTabView({
  animatable = true,
  showTabBar = true,
  showDot = false,
  dotControlPageEnable = false,
  activeDotStyle,
  barShadow,
  tabBarStyle,
  tabStyle,
  tabTextStyle,
  tabTextActiveStyle,
  underLineStyle,
  underLineContainerStyle,
  tabOnLayout,
  ...rest
}: TabViewProps & {
  /** False: no swiping, and a press on a tab jumps. */
  animatable?: boolean;
  /**
   * When false, TabView gets no bar settings at all, and the styles for the tabs go unused.
   */
  showTabBar?: boolean;
  showDot?: boolean;
  /** A press on a dot turns to its page. */
  dotControlPageEnable?: boolean;
  activeDotStyle?: StyleProp<ViewStyle>;
  barShadow?: boolean;
  pageStyle?: StyleProp<ViewStyle>;
  tabBarStyle?: StyleProp<ViewStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  tabTextStyle?: StyleProp<TextStyle>;
  tabTextActiveStyle?: StyleProp<TextStyle>;
  underLineStyle?: StyleProp<ViewStyle>;
  underLineContainerStyle?: StyleProp<ViewStyle>;
  tabOnLayout?: (layout: LayoutRectangle) => void;
}) {
  // Pressable dots bring a padding of 12 below them, so their row sits at 0 and that of plain dots
  // at 12: the dots stand at the same height either way.
  return (
    <TabView
      {...rest}
      animated={animatable}
      locked={!animatable}
      onRowLayout={tabOnLayout}
      bar={
        showTabBar
          ? {
              bar: tabBarStyle,
              tab: tabStyle,
              text: tabTextStyle,
              activeText: tabTextActiveStyle,
              underline: underLineStyle,
              underlinePlace: underLineContainerStyle,
              shadow: barShadow,
            }
          : undefined
      }
    >
      {(selected, goToPage) =>
        showDot && (
          <PageDots
            style={{ position: 'absolute', bottom: dotControlPageEnable ? 0 : 12 }}
            pageCount={rest.tabs.length}
            page={selected}
            activeDotStyle={activeDotStyle}
            onSelect={dotControlPageEnable ? goToPage : undefined}
          />
        )
      }
    </TabView>
  );
}
