import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { openLogIn } from '#/core/withAccount';
import { I18n } from '#/i18n/I18n';
import { ShadowButton } from '#/widgets/buttons/buttons';
import { texts } from '#/widgets/frame/sharedStyles';
import { BlurOverlay } from '#/widgets/pictures/BlurOverlay';

/** Veils what it stands in, or the place that `style` gives, and asks guests to log in. */
export const LogInPrompt = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <BlurOverlay style={[styles.veil, style]}>
    <ShadowButton title={I18n.t.sign_in} onPress={() => openLogIn()} style={styles.button} />
    <Text style={styles.text}>{I18n.t.check_all_content}</Text>
  </BlurOverlay>
);

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: 10 },
  button: { width: 160 },
  text: texts.note,
});
