/*
 * Lays out the entries of a topic as a list with a bar below it. The caller supplies the entries,
 * how a row is drawn and the contents of the bar; keys, separators and the empty view are settled
 * here.
 */
import type { ReactNode } from 'react';
import { FlatList, type FlatListProps, StyleSheet } from 'react-native';
import { I18n } from '#/i18n/I18n';
import { BottomBar } from '#/widgets/frame/BottomBar';
import { RowSeparator } from '#/widgets/lists/BaseFlatList';
import { EmptyContentView } from '#/widgets/lists/emptyViews';
import type { TopicEntry } from './OpportunityTopic';

type Props = Pick<FlatListProps<TopicEntry>, 'data' | 'extraData' | 'renderItem'> & {
  /** Stands in a bar under the list. */
  children: ReactNode;
};

/**
 * The kind is part of the key so that entries of different kinds with the same id stay apart, as
 * 'kase 7' and 'program 7' do.
 */
export const keyOf = ({ kind, id }: TopicEntry) => `${kind} ${id}`;

/** Entries of a topic, and what can be done with them. */
export const EntryList = ({ children, ...list }: Props) => (
  <>
    <FlatList
      {...list}
      keyExtractor={keyOf}
      ItemSeparatorComponent={RowSeparator}
      ListEmptyComponent={<EmptyContentView text={I18n.t.opportunity_v2_no_opportunity} />}
      style={styles.list}
      contentContainerStyle={styles.cards}
    />
    <BottomBar style={styles.bar}>{children}</BottomBar>
  </>
);

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: '#fff' },
  cards: { paddingTop: 10, paddingBottom: 30 },
  bar: { justifyContent: 'flex-end' },
});
