/*
 * Draws a bar of tabs and moves an underline to the selected one. The selection belongs to the
 * caller: a press only calls `onPress`, and the choice comes back as a new `selected`. Each tab
 * reports its layout, which is kept by the tab's key; an effect turns the selected tab's layout
 * into the underline's position and width, and scrolls that tab towards the middle. Until the
 * selected tab has been laid out, there is no underline and nothing moves.
 */
import { useEffect, useRef, useState } from 'react';
import {
  Animated,
  Easing,
  type LayoutRectangle,
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '#/core/colors';
import { testLabel } from '#/core/platform';
import { screen } from '#/core/screen';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';

export interface TabBarStyles {
  bar?: StyleProp<ViewStyle>;
  /** The row of tabs in the bar. */
  row?: StyleProp<ViewStyle>;
  /** Each tab; its `paddingHorizontal` also parts the underline from the tab's edges. */
  tab?: StyleProp<ViewStyle>;
  text?: StyleProp<TextStyle>;
  /**
   * Takes the place of `text` on the selected tab, not on top of it: font rules for both states
   * must stand in both.
   */
  activeText?: StyleProp<TextStyle>;
  underline?: StyleProp<ViewStyle>;
  /**
   * The gliding box around `underline`. It is applied after the animated values, so a `left` or
   * `width` given here would override them.
   */
  underlinePlace?: StyleProp<ViewStyle>;
  shadow?: boolean;
}

/** A row of text tabs that scrolls sideways when it is wider than the screen, with an underline that glides. */
export function TabBar({
  tabs,
  selected,
  onPress,
  onRowLayout,
  styles: given,
}: {
  tabs: { key: string; title: string; badge?: string | number | boolean }[];
  selected: number;
  onPress: (index: number) => void;
  onRowLayout?: (layout: LayoutRectangle) => void;
  styles: TabBarStyles;
}) {
  // A layout replaces its own key's entry and leaves the other objects as they are, so a
  // neighbour's layout doesn't run the effect below again.
  const [places, setPlaces] = useState<Record<string, LayoutRectangle>>({});
  const place = places[tabs[selected]?.key ?? ''];
  // The animation needs a plain number: a missing padding or one like '5%' becomes NaN, and 20 is
  // used.
  const inset = Number(StyleSheet.flatten(given.tab)?.paddingHorizontal) || 20;
  const view = useRef<ScrollViewInstance>(null);
  const [underline] = useState(() => ({ left: new Animated.Value(0), width: new Animated.Value(0) }));
  const isPlaced = useRef(false);

  useEffect(() => {
    if (!place) return;
    // The first placement takes no time, else the underline would slide in from the bar's left
    // edge.
    const duration = isPlaced.current ? 250 : 0;
    isPlaced.current = true;
    // `left` and `width` are layout properties, which the native driver can't animate.
    const glide = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, { toValue, duration, easing: Easing.inOut(Easing.ease), useNativeDriver: false });
    // A tab at x 100 that is 80 wide, with an inset of 10, gets an underline at 110 that is 60
    // wide.
    Animated.parallel([
      glide(underline.left, place.x + inset),
      glide(underline.width, place.width - 2 * inset),
    ]).start();
    // Brings the tab's middle to the screen's: on a screen 400 wide, a tab at 300 that is 80 wide
    // gives 300 - 160 = 140, which puts its middle, 340, at 200. Tabs near the start would give a
    // negative offset, hence the 0.
    view.current?.scrollTo({ x: Math.max(0, place.x + (place.width - screen.width) / 2), animated: duration > 0 });
  }, [place, inset, underline]);

  return (
    <View style={given.shadow && styles.shadow}>
      <ScrollView
        ref={view}
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={[styles.bar, !given.shadow && styles.line, given.bar]}
        contentContainerStyle={styles.content}
      >
        <View style={[styles.row, given.row]} onLayout={event => onRowLayout?.(event.nativeEvent.layout)}>
          {tabs.map(({ key, title, badge }, index) => (
            <QvTouchableOpacity
              key={key}
              {...testLabel(`test_scrollable_tab_${title}`)}
              accessibilityRole="tab"
              accessibilityState={{ selected: index === selected }}
              style={[styles.tab, given.tab]}
              onLayout={({ nativeEvent: { layout } }) => setPlaces(known => ({ ...known, [key]: layout }))}
              onPress={() => onPress(index)}
            >
              <Text
                numberOfLines={1}
                style={index === selected ? [styles.activeText, given.activeText] : [styles.text, given.text]}
              >
                {title}
              </Text>
              {badge ? <Text style={badge === true ? styles.dot : styles.badge}>{badge}</Text> : null}
            </QvTouchableOpacity>
          ))}
          {place && (
            <Animated.View style={[styles.underlinePlace, underline, given.underlinePlace]}>
              <View style={[styles.underline, given.underline]} />
            </Animated.View>
          )}
        </View>
      </ScrollView>
    </View>
  );
}

/**
 * `content` and `row` together stretch a short row to the bar's full width, while a longer one
 * keeps its own width and scrolls.
 */
const styles = StyleSheet.create({
  shadow: { zIndex: 99, backgroundColor: '#fff', boxShadow: '0 4px 4px rgba(0, 0, 0, 0.05)' },
  bar: { flexGrow: 0, height: 46, backgroundColor: '#fff' },
  line: { borderBottomWidth: 1, borderColor: Colors.separatorGray },
  content: { minWidth: '100%' },
  row: { flexDirection: 'row', flexGrow: 1 },
  tab: { alignItems: 'center', justifyContent: 'center' },
  text: { color: Colors.text_lv1 },
  activeText: { color: Colors.themeRed },
  badge: {
    position: 'absolute',
    top: 6,
    right: 4,
    minWidth: 14,
    paddingHorizontal: 4,
    borderRadius: 7,
    backgroundColor: Colors.themeRed,
    color: '#fff',
    fontSize: 10,
    lineHeight: 14,
    textAlign: 'center',
    overflow: 'hidden',
  },
  dot: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: Colors.themeRed,
    overflow: 'hidden',
  },
  underlinePlace: { position: 'absolute', bottom: 0, height: 2, flexDirection: 'row', justifyContent: 'center' },
  underline: { width: '100%', height: 3, borderRadius: 3, backgroundColor: Colors.themeRed },
});
