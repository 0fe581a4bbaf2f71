/*
 * Wraps a foldable header around its children, with an optional count before the label. The count
 * is tested against undefined, so a 0 is still shown.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { texts } from '#/widgets/frame/sharedStyles';
import { FoldableSectionHeader } from '#/widgets/lists/FoldableSectionHeader';

interface Props {
  label: string;
  /** How many there are of it. */
  count?: number;
  /**
   * Passed on inverted, as isFolded.
   */
  isOpen: boolean;
  children: ReactNode;
}

/** A row that opens what it names. */
export const FoldRow = ({ label, count, isOpen, children }: Props) => (
  <FoldableSectionHeader
    accessibilityRole="togglebutton"
    isFolded={!isOpen}
    leftContent={
      <View style={styles.row}>
        {count !== undefined && <Text style={styles.count}>{count}</Text>}
        <Text style={styles.label} numberOfLines={1}>
          {label}
        </Text>
      </View>
    }
  >
    <View style={styles.content}>{children}</View>
  </FoldableSectionHeader>
);

/**
 * The least width of the count lines up the labels of rows whose counts differ in digits, and flex
 * lets a long label shrink to one line.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 48, marginRight: 10, gap: 10 },
  count: { ...texts.figure, minWidth: 28, fontWeight: 'bold' },
  label: { ...texts.text, flex: 1 },
  content: { paddingBottom: 12, gap: 8 },
});
