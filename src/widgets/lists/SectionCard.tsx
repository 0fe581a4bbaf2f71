import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';

interface Props {
  title?: string;
  /** In place of the title. */
  titleContent?: ReactNode;
  titleContainerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** In place of the children. */
  content?: ReactNode;
  children?: ReactNode;
}

/** A section of a page: a white card with an optional title over its body. */
export const SectionCard = ({
  title,
  titleContent,
  titleContainerStyle,
  titleStyle,
  style,
  content,
  children,
}: Props) => (
  <View style={[styles.card, style]}>
    {titleContent ||
      (title && (
        <View style={titleContainerStyle}>
          <Text style={[styles.title, titleStyle]}>{title}</Text>
        </View>
      ))}
    {content || children}
  </View>
);

const styles = StyleSheet.create({
  card: { backgroundColor: '#fff' },
  title: { fontSize: 16, color: '#333' },
});
