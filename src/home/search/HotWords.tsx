/*
 * Lists popular search words in two columns, each with a numbered badge, and reports a press with
 * the word and its place. It takes the querier's state and not a finished list, so it draws the
 * spinner and the retry line itself. As an observer that reads the result while drawing, it
 * follows the load without help from its parent.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import type { Querier } from '#/core/Querier';
import { Spinner } from '#/widgets/frame/Spinner';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { RetryLine } from '#/widgets/lists/emptyViews';

interface Props {
  title: string;
  /**
   * Just the two members used here, so any querier of strings will do, whatever its variables.
   */
  words: Pick<Querier<unknown, string[]>, 'result' | 'refresh'>;
  /**
   * The index counts from 0, while the badge shows index + 1.
   */
  onPress: (word: string, index: number) => void;
}

/**
 * Badge colours for the first three places. Index 3 and beyond find nothing here and fall back to
 * grey.
 */
const colors = ['#EB5449', '#F0841B', '#EFAC39'];

/** What others search for, the most frequent first. */
export const HotWords = observer(({ title, words: { result, refresh }, onPress }: Props) => {
  // Loading and error must be dealt with first, as the value is read without a check below.
  if (result.status === 'loading') return <Spinner />;
  if (result.status === 'error') return <RetryLine onPress={refresh} />;
  // The words serve as keys, so the list must not hold the same word twice.
  return (
    <View style={styles.block}>
      <Text style={styles.title}>{title}</Text>
      <View style={styles.words}>
        {result.value.map((word, index) => (
          <QvTouchableOpacity
            key={word}
            accessibilityRole="button"
            style={styles.cell}
            onPress={() => onPress(word, index)}
          >
            <Text allowFontScaling={false} style={[styles.rank, { backgroundColor: colors[index] ?? '#CCCCCC' }]}>
              {index + 1}
            </Text>
            <Text numberOfLines={1} style={styles.word}>
              {word}
            </Text>
          </QvTouchableOpacity>
        ))}
      </View>
    </View>
  );
});

/**
 * Cells of half the width wrap after two, so the ranks run left to right and then down. The badge
 * text ignores the system font size because its box is fixed at 14.
 */
const styles = StyleSheet.create({
  block: { paddingVertical: 16, paddingHorizontal: pageEdge, backgroundColor: '#fff' },
  title: texts.sectionTitle,
  words: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 8 },
  cell: { flexDirection: 'row', alignItems: 'center', gap: 8, width: '50%', minHeight: 36, paddingRight: 8 },
  rank: { width: 14, height: 14, lineHeight: 14, fontSize: 10, textAlign: 'center', color: '#fff' },
  word: { ...texts.text, flex: 1 },
});
