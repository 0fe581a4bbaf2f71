import { Image, StyleSheet } from 'react-native';
import { NavigationService } from '#/core/navigation';
import { picture } from '#/images/picture';
import { FloatingButton } from '#/widgets/buttons/FloatingButton';

interface Props {
  label: string;
  /** For what a page reports; the button itself opens the steward's page. */
  onPress?: () => void;
}

/** Leads from a page to the steward, who knows of more. */
export const StewardButton = ({ label, onPress }: Props) => (
  <FloatingButton
    label={label}
    delay={1000}
    color="#A32ECA"
    style={styles.place}
    onPress={() => {
      onPress?.();
      NavigationService.navigate({ routeName: 'guanjia_info' });
    }}
  >
    <Image source={picture('home_guanjia_icon')} style={styles.badge} />
  </FloatingButton>
);

const styles = StyleSheet.create({
  place: { bottom: 30 },
  badge: {
    width: 48,
    height: 48,
    margin: 1,
    borderRadius: 24,
    backgroundColor: '#fff',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.15)',
  },
});
