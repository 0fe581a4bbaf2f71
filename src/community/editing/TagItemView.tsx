/*
 * Draws a tag as a small framed chip with up to two places to press: the title, which toggles the
 * tag, and a cross, which deletes it. The chip holds no state; the caller passes `selected` and
 * changes it in answer to `onSelect`. Selected chips are white on red, others red on white.
 */
import { Image, StyleSheet, Text, TouchableOpacity, View, type ViewProps } from 'react-native';
import { Colors } from '#/core/colors';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { texts } from '#/widgets/frame/sharedStyles';

/** A tag of a question that is being written. */
export interface QuestionTag {
  /** What the service knows it by; the title is in the user's language. */
  word: string;
  title: string;
  /**
   * False marks a tag that is merely offered; such entries are dropped when the choice is handed
   * on.
   */
  selected: boolean;
}

interface Props extends ViewProps {
  title: string;
  selected?: boolean;
  /**
   * Without it the title can't be pressed and isn't announced as a checkbox.
   */
  onSelect?: () => void;
  /** Shows a cross behind the title. */
  isDelete?: boolean;
  /**
   * Has no effect unless `isDelete` is set, since the cross isn't drawn without it.
   */
  onDelete?: () => void;
}

/**
 * The caller's `style` comes last and so wins over the chip's own; other view props go to the
 * outer view.
 */
export const TagItemView = ({ title, selected, onSelect, isDelete, onDelete, style, ...rest }: Props) => (
  <View {...rest} style={[styles.chip, selected && styles.selected, style]}>
    <TouchableOpacity
      accessibilityRole={onSelect && 'checkbox'}
      accessibilityState={{ checked: selected }}
      disabled={!onSelect}
      hitSlop={10}
      onPress={onSelect}
      style={styles.name}
    >
      <Text numberOfLines={1} style={[styles.title, selected && styles.selectedTitle]}>
        {title}
      </Text>
    </TouchableOpacity>
    {isDelete && (
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={`${I18n.t.delete} ${title}`}
        hitSlop={10}
        onPress={onDelete}
      >
        <Image source={picture('qa_close')} style={[styles.cross, !selected && styles.redCross]} />
      </TouchableOpacity>
    )}
  </View>
);

/**
 * `maxWidth`, `flexShrink` and the single line of text work together: a long title is cut short
 * instead of pushing the cross out of the chip.
 */
const styles = StyleSheet.create({
  chip: {
    minHeight: 20,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 5,
    borderWidth: 1,
    borderColor: Colors.themeRed,
    borderRadius: 3,
    backgroundColor: '#fff',
  },
  selected: { backgroundColor: Colors.themeRed },
  name: { flexShrink: 1 },
  title: { ...texts.text, color: Colors.themeRed },
  selectedTitle: { color: '#fff' },
  cross: { width: 8, height: 8, marginLeft: 4 },
  redCross: { tintColor: Colors.themeRed },
});
