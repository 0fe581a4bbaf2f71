/*
 * Draws a row of bordered segments and keeps the selected index in its own state, telling the
 * parent of each change.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { translucent } from '#/core/colors';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';

/** A row of joined segments, one of them selected. */
export function SegmentedControl({
  values,
  selectedIndex,
  tintColor = '#000000',
  onChange,
  style,
  itemStyle,
  itemTextStyle,
}: {
  /**
   * The texts are also the keys of the segments, so they must differ from one another.
   */
  values: string[];
  /** The segment that is selected at first; the control keeps its own selection afterwards. */
  selectedIndex?: number;
  /**
   * Colours the borders, the selected segment's background and the text of the others.
   */
  tintColor?: string;
  onChange?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
  itemTextStyle?: StyleProp<TextStyle>;
}) {
  // The prop is read at the first render only, so changing it later doesn't move the selection.
  // Without it no segment is selected until one is pressed.
  const [active, setActive] = useState(selectedIndex);
  const first = { borderTopLeftRadius: 3, borderBottomLeftRadius: 3 };
  const last = { borderTopRightRadius: 3, borderBottomRightRadius: 3 };

  return (
    <View style={[styles.row, style]}>
      {values.map((value, index) => {
        const isActive = index === active;
        // A single segment is both first and last and gets all four corners rounded. The corners
        // go on the touchable as well as on the view inside it, so that the pressed colour keeps
        // to the same shape.
        const corners = [index === 0 && first, index === values.length - 1 && last];
        return (
          <QvTouchableHighlight
            key={value}
            style={corners}
            disabled={isActive}
            underlayColor={translucent(tintColor, 0.8)}
            accessibilityRole="tab"
            accessibilityState={{ selected: isActive }}
            onPress={() => {
              // The selected segment is disabled, so pressing it again doesn't reach `onChange`.
              setActive(index);
              onChange?.(index);
            }}
          >
            <View
              style={[
                styles.segment,
                corners,
                { borderColor: tintColor, backgroundColor: isActive ? tintColor : '#fff' },
                index === 0 && { borderLeftWidth: 0.5 },
                itemStyle,
              ]}
            >
              <Text numberOfLines={1} style={[styles.text, { color: isActive ? '#fff' : tintColor }, itemTextStyle]}>
                {value}
              </Text>
            </View>
          </QvTouchableHighlight>
        );
      })}
    </View>
  );
}

/**
 * Segments have no left border here, and only the first adds one. Otherwise two borders of 0.5
 * would meet between neighbours and draw a line twice as thick.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', backgroundColor: '#fff' },
  segment: {
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 0.5,
    borderRightWidth: 0.5,
    borderBottomWidth: 0.5,
  },
  text: { lineHeight: 20, textAlign: 'center' },
});
