/*
 * Draws a full-width button whose styles are laid over each other: the filled base, then outlined,
 * then disabled, then the caller's. Later ones win, so a disabled outlined button turns grey but
 * keeps its red border. An absent or empty `label` adds no test props.
 */
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { testLabel } from '#/core/platform';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';

interface Props {
  title: string;
  onPress: () => void;
  /**
   * Blocks presses as well as greying the button.
   */
  disabled?: boolean;
  /** For the lesser one of two. */
  isOutlined?: boolean;
  /** Its name for automated tests. */
  label?: string;
  /**
   * Comes last and so overrides the rest; `BottomButton` uses this to drop the top margin of 30.
   */
  style?: StyleProp<ViewStyle>;
}

/** Ends a form, as wide as the form is. */
export const FormButton = ({ title, onPress, disabled, isOutlined, label, style }: Props) => (
  <QvTouchableOpacity
    {...(label && testLabel(label))}
    accessibilityRole="button"
    disabled={disabled}
    onPress={onPress}
    style={[styles.button, isOutlined && styles.outlined, disabled && styles.off, style]}
  >
    <Text style={[styles.title, isOutlined && { color: Colors.themeRed }, disabled && styles.offTitle]}>{title}</Text>
  </QvTouchableOpacity>
);

const styles = StyleSheet.create({
  button: {
    alignSelf: 'stretch',
    minHeight: 46,
    marginTop: 30,
    paddingVertical: 8,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
    backgroundColor: Colors.themeRed,
  },
  outlined: { borderWidth: 1, borderColor: Colors.themeRed, backgroundColor: '#fff' },
  off: { backgroundColor: Colors.separatorGray },
  title: { ...texts.rowTitle, textAlign: 'center', color: '#fff' },
  offTitle: { color: Colors.text_lv2 },
});
