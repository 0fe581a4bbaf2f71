/*
 * Draws a centred row of dots from the page count and the current page, both given by the parent,
 * and reports presses without keeping a page of its own.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';

/** One dot a page, the current one marked. */
export function PageDots({
  pageCount = 0,
  page = 0,
  style,
  dotStyle,
  activeDotStyle,
  onSelect,
}: {
  pageCount?: number;
  /**
   * Counted from 0; a number outside the pages marks no dot.
   */
  page?: number;
  style?: StyleProp<ViewStyle>;
  dotStyle?: StyleProp<ViewStyle>;
  /**
   * Takes the place of `dotStyle` on the current dot and isn't added to it, so a size meant for
   * all dots belongs in both.
   */
  activeDotStyle?: StyleProp<ViewStyle>;
  /**
   * Without it the dots can't be pressed and stand closer together: each takes a width of 15 (5 +
   * 2 × 5) instead of 29 (5 + 2 × 12).
   */
  onSelect?: (index: number) => void;
}) {
  return (
    <View style={[styles.dots, style]}>
      {Array.from({ length: pageCount }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
        <QvTouchableWithoutFeedback key={index} disabled={!onSelect} onPress={() => onSelect?.(index)}>
          <View style={[styles.place, onSelect && styles.target]}>
            <View style={[styles.dot, index === page ? [styles.active, activeDotStyle] : dotStyle]} />
          </View>
        </QvTouchableWithoutFeedback>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { width: '100%', flexDirection: 'row', justifyContent: 'center' },
  place: { paddingHorizontal: 5 },
  /** As large as a finger needs it. */
  target: { paddingHorizontal: 12, paddingTop: 16, paddingBottom: 12 },
  dot: { width: 5, height: 5, borderRadius: 2.5, backgroundColor: Colors.disabledGray },
  active: { backgroundColor: '#fff' },
});
