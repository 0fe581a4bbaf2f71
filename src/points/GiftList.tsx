/*
 * Lists the gifts on sale, either as a page of its own or as the end of another page. SomeGifts
 * puts the other page's content into the list's header, so that everything scrolls as one list
 * instead of a list nested in a scroll view. Both go through the same request, narrowed by the
 * optional filter.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import { searchGifts } from './queries';
import { GiftRow } from './rows';

interface Props {
  /** Every gift on sale without it. */
  only?: { show_hot_commodities: true } | { target_user: 'tvj' };
  ListHeaderComponent?: ReactNode;
  /**
   * Can only be null, which takes the list's own empty view away; left out, that view stays.
   */
  ListEmptyComponent?: null;
}

/**
 * Without a filter the spread adds nothing, and only the status is sent; with one, both go out
 * together. The rest of the props come last, so they win over those set here.
 */
export const GiftList = ({ only, ...list }: Props) => (
  <BaseFlatList
    request={searchGifts}
    variables={{ status: 'on_shelves', ...only }}
    keyExtractor={({ id }) => id}
    renderItem={({ item }) => <GiftRow gift={item} />}
    ItemSeparatorComponent={null}
    contentContainerStyle={styles.list}
    {...list}
  />
);

/**
 * The filter is required here, since the heading offers a way on to all gifts.
 */
interface SomeProps extends Required<Pick<Props, 'only'>> {
  title: string;
  /** What the way to all gifts is called. */
  more: string;
  /** Stands above them. */
  children: ReactNode;
}

/** A page that ends with some gifts. */
export const SomeGifts = ({ only, title, more, children }: SomeProps) => (
  <GiftList
    only={only}
    ListEmptyComponent={null}
    ListHeaderComponent={
      <>
        {children}
        <View style={styles.heading}>
          <Text style={texts.sectionTitle}>{title}</Text>
          <QvTouchableOpacity
            accessibilityRole="button"
            hitSlop={12}
            onPress={() => NavigationService.navigate({ routeName: 'qvstore' })}
          >
            <Text style={texts.note}>{more}</Text>
          </QvTouchableOpacity>
        </View>
      </>
    }
  />
);

const styles = StyleSheet.create({
  list: { paddingBottom: 24 },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 24,
    marginHorizontal: pageEdge,
    paddingBottom: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.separatorGray,
  },
});
