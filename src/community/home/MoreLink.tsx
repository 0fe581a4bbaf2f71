import { StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';

/** Stands at the right of a heading and opens all that the section shows some of. */
export const MoreLink = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <QvTouchableOpacity accessibilityRole="link" hitSlop={12} style={styles.link} onPress={onPress}>
    <Text style={styles.text}>{text}</Text>
    <Icon name="angle-right" size={16} color={Colors.text_lv3} />
  </QvTouchableOpacity>
);

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: texts.note,
});
