/*
 * Shows content as a checkbox row that works with or without an owner for its state. A press
 * reports the opposite of what is shown; the owner's value, if given, decides what shows next.
 */
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';

interface Props {
  /** The owner's state; without it the card keeps its own, from `defaultChecked` on. */
  checked?: boolean;
  /**
   * Read on the first render only; later changes have no effect.
   */
  defaultChecked?: boolean;
  /**
   * Without it the card cannot be pressed, even when it keeps its own state.
   */
  onChange?: (checked: boolean) => void;
  /**
   * Also removes the tick and greys the row, over any background in `style`.
   */
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A row of a list, with a tick before it. */
export function SelectableCard({ checked, defaultChecked = false, onChange, disabled, style, children }: Props) {
  const [ticked, setTicked] = useState(defaultChecked);
  // `??` lets an owner's `false` count; only a missing value falls back to the card's own.
  const isChecked = checked ?? ticked;
  const toggle = () => {
    setTicked(!isChecked);
    onChange?.(!isChecked);
  };
  return (
    <QvTouchableWithoutFeedback
      accessibilityRole="checkbox"
      accessibilityState={{ checked: isChecked }}
      disabled={!onChange || disabled}
      onPress={toggle}
    >
      <View style={[styles.row, style, { backgroundColor: disabled ? '#f8f8f8' : '#fff' }]}>
        {!disabled && (
          <Icon
            name={isChecked ? 'check-circle' : 'circle-thin'}
            size={18}
            color={isChecked ? Colors.themeRed : Colors.text_lv3}
            style={styles.tick}
          />
        )}
        <View style={styles.body}>{children}</View>
      </View>
    </QvTouchableWithoutFeedback>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: 15 },
  tick: { width: 18, marginRight: 10 },
  body: { flex: 1 },
});
