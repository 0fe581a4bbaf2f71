/*
 * Draws a round button that floats at the lower right of its parent and opens `guanjia_info`. The
 * caller's style is applied last and can therefore move it.
 */
import { Image, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { NavigationService } from '#/core/navigation';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';

/** Floats over a page and leads to the consultants. */
export const GuanJiaButton = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <QvTouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={I18n.t.home_manager}
    style={[styles.button, style]}
    onPress={() => NavigationService.navigate({ routeName: 'guanjia_info' })}
  >
    <Image source={picture('home_guanjia_icon')} style={styles.icon} />
  </QvTouchableOpacity>
);

/**
 * The radius of 24 is half of 48, which makes the square a circle. Being absolute, the button
 * takes no room in the layout, so content can lie beneath it.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 12,
    bottom: 30,
    width: 48,
    height: 48,
    borderRadius: 24,
    backgroundColor: '#fff',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.15)',
  },
  icon: { width: 48, height: 48, resizeMode: 'contain' },
});
