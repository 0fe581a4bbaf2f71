import type { ReactNode } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';

interface Props {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  color?: ColorValue;
  size?: number;
  role?: 'button' | 'link';
  style?: StyleProp<ViewStyle>;
  /** Follows the title, such as an arrow. */
  children?: ReactNode;
}

/** A grey text or a link that is easy to hit: 44 points high, however small its letters. */
export const TextButton = ({
  title,
  onPress,
  disabled,
  color = Colors.text_lv2,
  size = 14,
  role = 'button',
  style,
  children,
}: Props) => (
  <QvTouchableOpacity accessibilityRole={role} disabled={disabled} onPress={onPress} style={[styles.button, style]}>
    <Text style={[styles.title, { fontSize: size, color: disabled ? Colors.text_lv3 : color }]}>{title}</Text>
    {children}
  </QvTouchableOpacity>
);

const styles = StyleSheet.create({
  button: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 1 },
});
