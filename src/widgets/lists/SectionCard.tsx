import { Children, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Facts, type FactsProps } from './Facts';

interface Props extends Partial<FactsProps> {
  title?: string;
  /** Stands at the end of the title's line. */
  aside?: ReactNode;
  /** In place of the title. */
  titleContent?: ReactNode;
  titleContainerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** In place of the children. */
  content?: ReactNode;
  children?: ReactNode;
  /** A link below the body, to all that there is. */
  more?: { text: string; onPress: () => void };
}

/**
 * A section of a page: a white card with an optional title over its body. `rows` stand above the children; without any
 * of both the section is left out.
 */
export function SectionCard({
  title,
  aside,
  titleContent,
  titleContainerStyle,
  titleStyle,
  style,
  content,
  children,
  more,
  rows,
  ...facts
}: Props) {
  if (rows?.length === 0 && Children.toArray(children).length === 0) return null;
  return (
    <View style={[styles.card, style]}>
      {titleContent ||
        (!!title && (
          <View style={[!!aside && styles.line, titleContainerStyle]}>
            <Text style={[styles.title, titleStyle, !!aside && styles.beside]}>{title}</Text>
            {aside}
          </View>
        ))}
      {rows && <Facts rows={rows} {...facts} />}
      {content || children}
      {more && (
        <QvTouchableOpacity onPress={more.onPress} accessibilityRole="link">
          <View style={sharedStyles.separator} />
          <Text style={styles.more}>{more.text}</Text>
        </QvTouchableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: '#fff' },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  title: texts.rowTitle,
  beside: { flexShrink: 1 },
  more: { ...texts.text, paddingTop: 16, textAlign: 'center', color: Colors.themeRed },
});
