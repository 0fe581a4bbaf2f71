/*
 * Keeps two texts apart: the one in the field, which changes with typing, and the query of the
 * list, which changes only on submitting or on a tap in the history. Both start with the opener's
 * text, which is not written to the history.
 */
import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet } from 'react-native';
import { retryShown } from '#/core/retry';
import { I18n } from '#/i18n/I18n';
import { HistoryChips } from '#/widgets/search/HistoryChips';
import { HistoryKind, setHistory } from '#/widgets/search/history';
import { SearchFrame } from '#/widgets/search/SearchFrame';
import { OpportunityNavList } from '../list/OpportunityNavList';

/** Searches the opportunities of all kinds, at first for the text that the user has searched elsewhere. */
export function OpportunitySearch({ q: first = '' }: { q?: string }) {
  const [text, setText] = useState(first);
  const [q, setQ] = useState(first);
  const search = (next: string) => {
    Keyboard.dismiss();
    // Setting the same q again changes no state, so the list would not react; this call gives a
    // repeated search its effect.
    if (next === q) retryShown();
    setQ(next);
    setHistory({ kind: HistoryKind.Opportunity, text: next });
  };
  return (
    <SearchFrame
      value={text}
      onChangeText={setText}
      placeholder={I18n.t.opportunity_v2_search}
      onSubmitEditing={search}
    >
      <OpportunityNavList
        q={q}
        needNav={false}
        emptyQueryComponent={
          <ScrollView style={styles.start} keyboardDismissMode="on-drag" keyboardShouldPersistTaps="handled">
            <HistoryChips kind={HistoryKind.Opportunity} onPress={search} />
          </ScrollView>
        }
      />
    </SearchFrame>
  );
}

const styles = StyleSheet.create({
  start: { flex: 1, backgroundColor: '#fff' },
});
