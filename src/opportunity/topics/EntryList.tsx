import type { ReactNode } from 'react';
import { FlatList, type FlatListProps, StyleSheet, View } from 'react-native';
import { Colors } from '#/core/colors';
import type { TopicEntry } from '#/data/content/program/OpportunityTopic';
import { I18n } from '#/i18n/I18n';
import { EmptyContentView } from '#/widgets/lists/emptyViews';

type Props = Pick<FlatListProps<TopicEntry>, 'data' | 'extraData' | 'renderItem'> & {
  /** Stands in a bar under the list. */
  children: ReactNode;
};

/** Entries of a topic, and what can be done with them. */
export const EntryList = ({ children, ...list }: Props) => (
  <>
    <FlatList
      {...list}
      keyExtractor={({ id }, index) => `${id}-${index}`}
      ListEmptyComponent={<EmptyContentView text={I18n.t.opportunity_v2_no_opportunity} />}
      style={styles.list}
      contentContainerStyle={styles.cards}
    />
    <View style={styles.bar}>{children}</View>
  </>
);

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: '#fff' },
  cards: { paddingTop: 10, paddingBottom: 30 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 10,
    minHeight: 49,
    paddingHorizontal: 15,
    borderTopWidth: 1,
    borderColor: Colors.separatorGray,
    backgroundColor: '#fff',
  },
});
