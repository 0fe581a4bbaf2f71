/*
 * Draws a wide button with a shadow, whose frame and touchable are switched off together.
 */
import { StyleSheet, Text } from 'react-native';
import { testLabel } from '#/core/platform';
import { ShadowButton } from '#/widgets/buttons/buttons';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';

interface Props {
  title: string;
  onPress: () => void;
  /**
   * Goes to both layers: the frame gets it for its look and the touchable to ignore presses.
   * Passing it to one alone would let look and behaviour disagree.
   */
  disabled?: boolean;
  /** Its name for automated tests. */
  label?: string;
}

/** Ends a page of an account form. */
export const SubmitButton = ({ title, onPress, disabled, label }: Props) => (
  <ShadowButton disable={disabled} style={styles.frame}>
    <QvTouchableOpacity
      {...(label && testLabel(label))}
      accessibilityRole="button"
      disabled={disabled}
      onPress={onPress}
      style={styles.button}
    >
      <Text style={styles.title}>{title}</Text>
    </QvTouchableOpacity>
  </ShadowButton>
);

/**
 * The frame and the touchable both stretch, so the whole width takes presses.
 */
const styles = StyleSheet.create({
  frame: { alignSelf: 'stretch', marginTop: 30 },
  button: { alignSelf: 'stretch', height: 46, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 17, color: '#fff' },
});
