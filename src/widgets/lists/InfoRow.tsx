import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { ExpandableText } from '#/widgets/texts/ExpandableText';

interface Props {
  label: string;
  /** A text, or content that is shown as it is. */
  value?: ReactNode;
  /** A longer text folds to as many lines. */
  lines?: number;
  labelWidth?: number;
  separator?: boolean;
}

/** A fact: its name in a column of its own, and what is known of it. */
export function InfoRow({ label, value, lines, labelWidth = 80, separator }: Props) {
  const isText = typeof value === 'string' || typeof value === 'number';
  return (
    <>
      <View style={styles.row}>
        <Text style={[styles.label, { width: labelWidth }]}>{label}</Text>
        <View style={styles.value}>
          {isText && lines ? (
            <ExpandableText
              content={String(value)}
              unfoldedLineNumber={lines}
              textColor={Colors.text_lv1}
              foldTexts={['展开全部', '收起全部']}
            />
          ) : isText ? (
            <Text style={styles.text}>{value}</Text>
          ) : (
            value
          )}
        </View>
      </View>
      {separator && <View style={[sharedStyles.separator, styles.separator]} />}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginBottom: 12 },
  label: { ...texts.text, marginRight: 10, color: Colors.text_lv3 },
  value: { flex: 1, justifyContent: 'center' },
  text: texts.text,
  separator: { marginTop: 4, marginBottom: 16 },
});
