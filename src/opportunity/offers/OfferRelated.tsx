import { OfferItem, openOffer } from '#/cards/OfferItem';
import { getRelatedOffers } from '#/data/content/cases/offers';
import { I18n } from '#/i18n/I18n';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import { EmptyContentView } from '#/widgets/lists/emptyViews';

/** Offers that have to do with the tags that the user follows. Without such tags, `hasFeeds`, there are none. */
export const OfferRelated = ({ hasFeeds }: { hasFeeds?: boolean }) => (
  <NavigationView title={I18n.t.related_offers}>
    {hasFeeds ? (
      <BaseFlatList
        request={getRelatedOffers}
        variables={{}}
        renderItem={({ item }) => <OfferItem offer={item} onPress={() => openOffer(item, true)} />}
        keyExtractor={({ offerID }) => offerID}
        ListEmptyText={I18n.t.offer_empty_related_tip}
      />
    ) : (
      <EmptyContentView text={I18n.t.offer_empty_related_tip} />
    )}
  </NavigationView>
);
