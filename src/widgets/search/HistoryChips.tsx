/*
 * Reads the stored searches of one kind, shows them as chips and hands a pressed one's text to the
 * owner. Deleting goes from the button through a question to `clear`, which empties both the block
 * and the store.
 */
import { useEffect, useState } from 'react';
import { Alert, StyleSheet, Text, View } from 'react-native';
import { I18n } from '#/i18n/I18n';
import { TextButton } from '#/widgets/buttons/TextButton';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { clearHistories, getHistories, type HistoryKind, type SearchEntry } from './history';

/** The latest searches, as they were when the block appeared; nothing where there are none. */
export function HistoryChips({ kind, onPress }: { kind: HistoryKind; onPress: (text: string) => void }) {
  // Empty until the store has answered, so the block is absent at first and then appears.
  const [histories, setHistories] = useState<SearchEntry[]>([]);
  useEffect(() => {
    getHistories(kind).then(setHistories);
  }, [kind]);

  const clear = () => {
    // The block disappears at once, without waiting for the store.
    setHistories([]);
    clearHistories(kind);
  };
  // Only the second button has a handler; cancelling just closes the question.
  const ask = () =>
    Alert.alert('确认删除全部历史记录？', undefined, [
      { text: I18n.t.cancel, style: 'cancel' },
      { text: I18n.t.ok, onPress: clear },
    ]);

  // This has to stay below the hooks, which React needs in the same order on every render.
  if (!histories.length) return null;
  // At most 15 chips are shown. The text is also the chip's React key, so one list must not hold
  // the same text twice.
  return (
    <View style={styles.block}>
      <View style={styles.header}>
        <Text style={styles.title}>{I18n.t.search_search_history}</Text>
        <TextButton title={I18n.t.search_delete} onPress={ask} />
      </View>
      <View style={styles.chips}>
        {histories.slice(0, 15).map(({ text }) => (
          <QvTouchableOpacity key={text} accessibilityRole="button" style={styles.chip} onPress={() => onPress(text)}>
            <Text numberOfLines={1} style={styles.text}>
              {text}
            </Text>
          </QvTouchableOpacity>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: pageEdge, backgroundColor: '#fff' },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: texts.sectionTitle,
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  chip: { maxWidth: '100%', paddingVertical: 5, paddingHorizontal: 8, borderRadius: 2, backgroundColor: '#F5F5F5' },
  text: texts.text,
});
