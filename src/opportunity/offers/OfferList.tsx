/*
 * Shows offers that can be narrowed by field of study and status, on a page of its own or inside
 * another one. The filter options are loaded first, and the list appears once they are there and
 * turns each choice into variables of its request. On demand a bar at the bottom leads to the
 * related offers and to the user's own. Changes made among the latter refresh this list through
 * its ref.
 */
import { type ComponentProps, useRef } from 'react';
import { Image, StyleSheet, Text } from 'react-native';
import { OfferItem, openOffer } from '#/cards/OfferItem';
import { Analytics } from '#/core/Analytics';
import { NavigationService } from '#/core/navigation';
import { useLoad, useRefreshOnFocus } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { feedKinds, searchFeed } from '#/data/community/feeds';
import type { Offer } from '#/data/content/cases/Offer';
import { searchOffers } from '#/data/content/cases/offers';
import { getMajorOptions } from '#/data/content/fos/majors';
import { I18n, message } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { BottomBar } from '#/widgets/frame/BottomBar';
import { SearchItem } from '#/widgets/frame/barItems';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import type { BaseFlatListRef } from '#/widgets/lists/BaseFlatList';
import { FilteredList } from '#/widgets/lists/FilteredList';
import type { SearchTab } from '#/widgets/search/SearchTab';
import { useLastQuery } from '../useLastQuery';

/**
 * The order is that of the menu. Each key is also the end of a message key, `offer_list_status_…`,
 * so a new status needs its text as well. Apart from 'all', these are the decisions that a user
 * can report.
 */
const statuses = ['all', 'rejected', 'accepted', 'offer', 'wait', 'interview', 'withdraw', 'other'] as const;
/** What the service calls them where it isn't the same. Admissions go by two names. */
const statusKeys: Record<string, string> = { all: '', accepted: 'accepted,accept' };

async function getFilters() {
  const { options: fos } = await getMajorOptions({ withAll: true });
  // `??` keeps the empty key of 'all', which `||` would turn back into 'all'. Later an empty key
  // becomes null in the request, 'accepted,accept' is split into two decisions, and 'wait' goes as
  // a list of one.
  const status = statuses.map(key => ({ key: statusKeys[key] ?? key, title: I18n.t[`offer_list_status_${key}`] }));
  return { fos, status };
}

interface Props extends Partial<SearchTab> {
  /** Offers of this institute alone. */
  instituteID?: string;
  /** Openers tell it too, but the id is enough. */
  instituteSlug?: string;
  /** What is chosen at first. */
  fieldOfStudyKey?: string;
  /** Leads on to the related offers and the user's own. */
  withAddOffer?: boolean;
  /** Begins the page views of those two. */
  gaPrefix?: string;
}

/** Offers by field of study and decision, as part of another page. */
export function OfferList({ q, emptyQueryComponent, ...list }: Props) {
  const query = useLastQuery(q);
  // Without a query, the component given for that case stands here. When there is none, the list
  // is shown with `q` sent as null, so it isn't limited by a search.
  return !query && emptyQueryComponent ? emptyQueryComponent : <FilteredOffers {...list} q={query} />;
}

/**
 * Apart from `OfferList` so that its hooks run only when there are offers to show: while the
 * component for an empty query stands there, neither filters nor feed are loaded from here.
 */
function FilteredOffers({
  q,
  instituteID,
  fieldOfStudyKey,
  withAddOffer,
  gaPrefix,
  emptyResultComponent,
  listStyle,
  menuContainerStyle,
}: Omit<Props, 'emptyQueryComponent'>) {
  const filters = useLoad(getFilters);
  // Lets the screen of the user's own offers refresh this list while it lies beneath. The call
  // there allows for a list that is gone by then.
  const list = useRef<BaseFlatListRef<Offer>>(null);
  // One entry is enough, as the only question is whether there are any at all. Without the bar
  // nobody needs the answer, hence null.
  const feed = useLoad(searchFeed, withAddOffer ? { offset: 0, size: 1, kind: feedKinds } : null);
  // The user may have followed a tag meanwhile.
  useRefreshOnFocus(feed);
  // There is no name to count until the filters have loaded.
  usePageView(() => filters.value && 'offer_list');

  // Choosing a filter is also the occasion to repeat a feed request that failed, so that the
  // button for related offers has a real answer to go by.
  function choose(filter: string, name: string) {
    Analytics.sendGAIEvent('button', 'select', `offer_filter_${filter}_${name}`);
    if (feed.result.status === 'error') feed.refresh();
  }
  // Makes the press handler for a button of the bar. With the prefix `institute_ex` and the view
  // `_offer_my` it counts `institute_ex_offer_my`. Without a prefix it counts nothing but still
  // opens the screen.
  const openOthers = (view: string, open: () => void) => () => {
    if (gaPrefix) Analytics.sendGAIView(gaPrefix + view);
    open();
  };
  // `hasFeeds` below is false only after an answer without entries. One entry gives 1 !== 0, a
  // request that still runs gives undefined !== 0, and a failure counts as true, so in doubt the
  // related offers are asked for.
  return (
    <Loaded from={filters}>
      {value => (
        <>
          <FilteredList
            ref={list}
            filters={value}
            preset={{ fos: fieldOfStudyKey }}
            onChoose={(filter, title, { key }) => choose(filter, message('', key, I18n.tcn) ?? title)}
            menu={{ style: menuContainerStyle }}
            request={searchOffers}
            variables={({ fos, status }) => ({
              q: q || null,
              decisions: status ? status.split(',') : null,
              field_of_study_keys: fos ? [fos] : null,
              institute_ids: instituteID ? [instituteID] : null,
            })}
            renderItem={({ item }) => <OfferItem offer={item} highlightWord={q} onPress={openOffer} />}
            keyExtractor={({ offerID }) => offerID}
            ListEmptyComponent={emptyResultComponent}
            style={listStyle}
          />
          {withAddOffer && (
            <BottomBar>
              <BarButton
                icon="offer_related"
                title={I18n.t.related_offers}
                onPress={openOthers('_offer_related', () =>
                  NavigationService.navigate({
                    routeName: 'offer_related',
                    // Without an answer the list there is asked itself.
                    params: { hasFeeds: feed.failure !== undefined || feed.value?.length !== 0 },
                  }),
                )}
              />
              <BarButton
                icon="offer_my"
                title={I18n.t.my_offers}
                onPress={openOthers('_offer_my', () =>
                  NavigationService.navigate({
                    routeName: 'my_offers',
                    params: { gaPrefix, onChanged: () => list.current?.refreshChanged() },
                  }),
                )}
              />
            </BottomBar>
          )}
        </>
      )}
    </Loaded>
  );
}

const BarButton = ({ icon, title, onPress }: { icon: PictureName; title: string; onPress: () => void }) => (
  <QvTouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.button}>
    <Image source={picture(icon)} style={styles.icon} />
    <Text style={styles.title}>{title}</Text>
  </QvTouchableOpacity>
);

/** The offers that users have reported. */
export const OfferListPage = (list: ComponentProps<typeof OfferList>) => (
  <NavigationView
    title={I18n.t.offer_home_grid_offers}
    right={<SearchItem label={I18n.t.offer_search_for_offer} to={{ routeName: 'offer_search' }} />}
    options={{ shadow: false }}
  >
    <OfferList {...list} />
  </NavigationView>
);

const styles = StyleSheet.create({
  button: { flex: 1, minHeight: 49, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  icon: { width: 20, height: 20 },
  title: texts.text,
});
