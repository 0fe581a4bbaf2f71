/*
 * Draws a bottom bar with a button that opens 'guanjia_info' and, if the caller passes onApply, a
 * second one that calls it. Both are drawn by Action, which takes its colours and its way of
 * shrinking from the bar.
 */
import { Image, StyleSheet, Text, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { I18n } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { BottomBar } from '#/widgets/frame/BottomBar';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';

/** Leads to an adviser and, where one can apply, to the application. */
export const AdviserBar = ({ onApply }: { onApply?: () => void }) => (
  <BottomBar style={styles.bar}>
    <Action
      icon="program_apply"
      title={I18n.t.advisor}
      color="#fff"
      style={styles.adviser}
      onPress={() => NavigationService.navigate({ routeName: 'guanjia_info' })}
    />
    {onApply && (
      <Action
        icon="program_bookmark"
        title={I18n.t.apply}
        color={Colors.text_lv1}
        style={styles.application}
        onPress={onApply}
      />
    )}
  </BottomBar>
);

/**
 * The colour is for the text alone; the background comes with the style.
 */
interface ActionProps {
  icon: PictureName;
  title: string;
  color: string;
  style: ViewStyle;
  onPress: () => void;
}

/**
 * The given style stands last in the array, so it wins over the common one.
 */
const Action = ({ icon, title, color, style, onPress }: ActionProps) => (
  <QvTouchableOpacity accessibilityRole="button" onPress={onPress} style={[styles.action, style]}>
    <Image source={picture(icon)} />
    <Text style={[styles.title, { color }]}>{title}</Text>
  </QvTouchableOpacity>
);

/**
 * Two lines of 20 fill the minimum height of 40 exactly; a third makes the button grow. The title
 * may shrink as well, or a long text would not break beside its icon.
 */
const styles = StyleSheet.create({
  bar: { justifyContent: 'center', gap: 8 },
  action: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderRadius: 8,
  },
  // Only the longer text breaks.
  adviser: { flexShrink: 1, backgroundColor: Colors.themeRed },
  application: { backgroundColor: Colors.ground },
  title: { flexShrink: 1, fontSize: 14, lineHeight: 20 },
});
