/*
 * Shows the stored searches of one kind as a scrolling list with a header for clearing them. The
 * entries are read from storage into state, so a search remembered later doesn't appear until the
 * view mounts again. Nothing is drawn until that read has ended; then either the entries or the
 * prompt appear, with the children below in both cases. Presses go to the caller's handlers, and
 * the view itself runs no search.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Colors } from '#/core/colors';
import { logFailure } from '#/core/failures';
import { I18n } from '#/i18n/I18n';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';
import { SearchTipEmptyView } from '#/widgets/lists/emptyViews';
import { clearHistories, getHistories, type HistoryKind, type SearchEntry } from './history';

interface Props {
  kind: HistoryKind;
  /** The prompt while there is no history. */
  title?: string;
  showEmptyTip?: boolean;
  onSelectHistory?: (entry: SearchEntry) => void;
  /**
   * Called after the storage has been cleared, not at the press; a failed removal doesn't call it.
   */
  onClearHistories?: () => void;
  /** Scrolls along under the history. */
  children?: ReactNode;
}

/** What the user has searched, as it was when the view appeared. */
export function SearchHistoryView({ kind, title, showEmptyTip = true, children, ...handlers }: Props) {
  // Undefined means not read yet, and an empty array means there is no history. The two must stay
  // apart, or the prompt would flash up before the entries.
  const [histories, setHistories] = useState<SearchEntry[]>();
  useEffect(() => {
    getHistories(kind).then(setHistories);
  }, [kind]);

  async function clear() {
    // The list empties before the removal has ended, so the press shows its effect at once. If the
    // removal fails, the failure is logged and the list on screen stays empty.
    setHistories([]);
    try {
      await clearHistories(kind);
      handlers.onClearHistories?.();
    } catch (error) {
      logFailure('The search history was not cleared', error);
    }
  }

  if (!histories) return null;
  const isEmpty = histories.length === 0;
  // The header is the scroll view's first child only when there are entries, so index 0 sticks
  // only then. Taps are let through to their targets while the keyboard is up, so that one tap is
  // enough to choose an entry.
  return (
    <ScrollView
      style={styles.page}
      stickyHeaderIndices={isEmpty ? [] : [0]}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
    >
      {!isEmpty && (
        <View style={styles.header}>
          <Text style={styles.title}>{I18n.t.search_history}</Text>
          <TouchableOpacity onPress={clear}>
            <Text style={styles.clear}>{I18n.t.clear_history}</Text>
          </TouchableOpacity>
        </View>
      )}
      {histories.map(entry => (
        <QvTouchableHighlight
          key={entry.text}
          underlayColor={Colors.tapEffectColor}
          onPress={() => handlers.onSelectHistory?.(entry)}
        >
          <View>
            <Text style={styles.entry}>{entry.text}</Text>
            <View style={[sharedStyles.separator, styles.separator]} />
          </View>
        </QvTouchableHighlight>
      ))}
      {isEmpty && showEmptyTip && SearchTipEmptyView(title)}
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  header: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    paddingTop: 30,
    paddingBottom: 10,
    paddingHorizontal: 15,
    backgroundColor: '#fff',
  },
  title: texts.pageTitle,
  clear: { ...texts.text, color: Colors.themeRed },
  entry: { padding: 15, color: Colors.text_lv1 },
  separator: { marginHorizontal: 15 },
});
