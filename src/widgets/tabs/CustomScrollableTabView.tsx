/*
 * Translates this component's own style props into the `bar` settings of TabView and hands
 * everything else on unchanged.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { TabView, type TabViewProps } from './TabView';

/** The tabbed pager of most screens. */
export function CustomScrollableTabView({
  scrollWithoutAnimation = false,
  tabsStyle,
  tabsContainerStyle,
  tabStyle,
  tabBarTextStyle,
  tabBarActiveTextStyle,
  underlineStyle,
  underlineLayoutStyle,
  noTabBarShadow = false,
  ...rest
}: TabViewProps & {
  /** Pages can't be swiped. */
  locked?: boolean;
  /**
   * Turns into `animated={false}`; swiping is a matter of `locked` alone.
   */
  scrollWithoutAnimation?: boolean;
  /** The position in pages. */
  onScroll?: (position: number) => void;
  tabsStyle?: StyleProp<ViewStyle>;
  tabsContainerStyle?: StyleProp<ViewStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  tabBarTextStyle?: StyleProp<TextStyle>;
  tabBarActiveTextStyle?: StyleProp<TextStyle>;
  underlineStyle?: StyleProp<ViewStyle>;
  underlineLayoutStyle?: StyleProp<ViewStyle>;
  noTabBarShadow?: boolean;
}) {
  // Within each array the later style wins, so a caller can override the spacing of the row and
  // the padding of 16. The active text starts from the normal text style, and
  // `tabBarActiveTextStyle` needs to name only the differences.
  return (
    <TabView
      {...rest}
      animated={!scrollWithoutAnimation}
      bar={{
        bar: tabsStyle,
        row: [{ justifyContent: 'space-around' }, tabsContainerStyle],
        tab: [{ paddingHorizontal: 16 }, tabStyle],
        text: tabBarTextStyle,
        activeText: [tabBarTextStyle, tabBarActiveTextStyle],
        underline: underlineStyle,
        underlinePlace: underlineLayoutStyle,
        shadow: !noTabBarShadow,
      }}
    />
  );
}
