/*
 * Draws choices as rounded chips that wrap into rows. `Chip` is a single one that shows whether it
 * is on, and `OptionChips` makes a radio group of them from a list of options. Neither holds
 * state: a press goes to the caller, and the mark moves when new props arrive.
 */
import { type AccessibilityRole, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';

export interface Choice<T> {
  title: string;
  options: readonly T[];
  /**
   * Compared by identity, so it must be the very object from `options`; a copy with the same key
   * marks nothing. With undefined no chip is on.
   */
  selected: T | undefined;
  /**
   * Called for the selected option too, which lets the caller treat a second press as it likes.
   */
  onSelect: (option: T) => void;
}

/** Something that can be on or off. */
export const Chip = ({
  title,
  selected,
  width = 90,
  color = Colors.text_lv1,
  role = 'togglebutton',
  onPress,
}: {
  title: string;
  selected: boolean;
  /**
   * The default also applies to an explicit undefined, which `OptionChips` passes on when it has
   * no `chipWidth`.
   */
  width?: number;
  /** While it is on. */
  color?: string;
  /**
   * `OptionChips` passes `radio`, since there one option excludes the others.
   */
  role?: AccessibilityRole;
  onPress: () => void;
}) => (
  <QvTouchableWithoutFeedback accessibilityRole={role} accessibilityState={{ selected }} onPress={onPress}>
    <View style={[styles.chip, { width }, selected && [styles.selected, { borderColor: color }]]}>
      <Text style={[styles.text, selected && { color }]} numberOfLines={2}>
        {title}
      </Text>
    </View>
  </QvTouchableWithoutFeedback>
);

/** A choice under its title, as chips that wrap. */
export const OptionChips = <T extends { key: string; title: string }>({
  title,
  options,
  selected,
  chipWidth,
  color,
  onSelect,
}: Omit<Choice<T>, 'title'> & { title?: string; chipWidth?: number; color?: string }) => (
  <View style={styles.group}>
    {title && <Text style={styles.title}>{title}</Text>}
    <View style={styles.chips} accessibilityRole="radiogroup">
      {options.map((option, index) => (
        <Chip
          // biome-ignore lint/suspicious/noArrayIndexKey: options stay where they are, and their keys may repeat
          key={index}
          title={option.title}
          selected={option === selected}
          width={chipWidth}
          color={color}
          role="radio"
          onPress={() => onSelect(option)}
        />
      ))}
    </View>
  </View>
);

/**
 * A chip that is off has a border too, in the colour of its ground, so that turning it on changes
 * colours but not its size.
 */
const styles = StyleSheet.create({
  group: { gap: 10, paddingBottom: 20 },
  title: { ...texts.text, color: Colors.text_lv2 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    minHeight: 36,
    paddingHorizontal: 3,
    paddingVertical: 4,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: Colors.ground,
    backgroundColor: Colors.ground,
    alignItems: 'center',
    justifyContent: 'center',
  },
  selected: { backgroundColor: '#fff' },
  text: { ...texts.note, color: Colors.text_lv1, textAlign: 'center' },
});
