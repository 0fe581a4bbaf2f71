import { StyleSheet, Text } from 'react-native';
import { NavigationService } from '#/core/navigation';
import { I18n } from '#/i18n/I18n';
import { ShadowButton } from '#/widgets/buttons/buttons';
import { texts } from '#/widgets/frame/sharedStyles';
import { BlurOverlay } from '#/widgets/pictures/BlurOverlay';

/** Veils the card that it stands in and asks guests to log in. */
export const LogInPrompt = () => (
  <BlurOverlay style={styles.veil}>
    <ShadowButton
      title={I18n.t.sign_in}
      onPress={() => NavigationService.navigate({ routeName: 'auth_flows' }, 'modal')}
      style={styles.button}
    />
    <Text style={styles.text}>{I18n.t.check_all_content}</Text>
  </BlurOverlay>
);

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: 10 },
  button: { width: 160 },
  text: texts.note,
});
