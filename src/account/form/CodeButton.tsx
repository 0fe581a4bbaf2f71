/*
 * Draws the button beside a code field from the state of a shared timer. The timer decides when
 * the button is off and which number it shows; the press is left to the caller, who must have the
 * timer send the code for the count to begin.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { I18n } from '#/i18n/I18n';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import type { CodeTimer } from './CodeTimer';

interface Props {
  timer: CodeTimer;
  onPress: () => void;
  /**
   * Shown only while the timer stands still; during the count the resend text replaces it.
   */
  title?: string;
  disabled?: boolean;
}

/** Asks for an SMS code, and counts the seconds until it may ask again. */
export const CodeButton = observer(
  ({ timer, onPress, title = I18n.t.register_get_verification_code, disabled }: Props) => {
    // Read during render, so the observer draws again each second. The first number shown is 59,
    // as the timer takes one from the 60 seconds left.
    const { isRunning, remainingTime } = timer;
    const isOff = disabled || isRunning;
    return (
      <QvTouchableOpacity
        accessibilityRole="button"
        disabled={isOff}
        hitSlop={6}
        onPress={onPress}
        style={[styles.button, isOff && styles.off]}
      >
        <Text style={[styles.title, isOff && styles.offTitle]}>
          {isRunning ? I18n.formatString(I18n.t.register_resend, remainingTime) : title}
        </Text>
      </QvTouchableOpacity>
    );
  },
);

const styles = StyleSheet.create({
  button: {
    minWidth: 96,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: 10,
    paddingHorizontal: 8,
    borderRadius: 5,
    backgroundColor: Colors.themeRed,
  },
  off: { backgroundColor: Colors.separatorGray },
  title: { ...texts.note, color: '#fff' },
  offTitle: { color: Colors.text_lv2 },
});
