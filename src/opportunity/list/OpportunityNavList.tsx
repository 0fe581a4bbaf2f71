/*
 * Shows opportunities page by page under their filters, either as a screen with title, search and
 * share buttons or as a bare part of another page. The outer component loads the filters for the
 * kind, the user's scene and the institute, and once they are there hands them to the inner one,
 * which runs the searches. A changed filter goes into the shared filters object first; then the
 * list is refreshed and the first page reads the new choice. Later pages repeat the choice of the
 * first, so one list never mixes two. Failures of either load are passed on to `onFail`.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OpportunityItem, openOpportunity } from '#/cards/OpportunityItem';
import { StewardButton } from '#/cards/StewardButton';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { settings } from '#/core/settings';
import { countShare } from '#/core/UMShare';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { getOpportunityValue } from '#/data/content/opportunity/kinds';
import type { Opportunity } from '#/data/content/opportunity/Opportunity';
import { searchOpportunities } from '#/data/content/opportunity/opportunities';
import { I18n } from '#/i18n/I18n';
import { RightItem } from '#/widgets/frame/barItems';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { pageEdge, sharedStyles } from '#/widgets/frame/sharedStyles';
import { SVG_ICONS, SvgIcon } from '#/widgets/icons/SvgIcon';
import { BaseFlatList, type BaseFlatListRef, type ListProps } from '#/widgets/lists/BaseFlatList';
import { EnableGPSTipView } from '#/widgets/lists/emptyViews';
import { FilterBar } from './FilterBar';
import { loadFilters, type OpportunityFilters } from './OpportunityFilters';

/**
 * The picked members go through to `BaseFlatList` and are spread after the defaults, so what the
 * caller passes wins.
 */
interface ListOptions
  extends Pick<
    ListProps<unknown, unknown, Opportunity>,
    'style' | 'ListHeaderComponent' | 'ListEmptyComponent' | 'ItemSeparatorComponent' | 'pullToRefresh' | 'onScroll'
  > {
  /** Only those of this institute or company. */
  instituteSlug?: string;
  /** Only those of this field of study. */
  fieldOfStudyKey?: string;
  /**
   * The words searched for; rows get them too, to highlight.
   */
  q?: string;
  /** After each page: where it began, and how many rows there are now. */
  onLoad?: (offset: number, rows: number) => void;
  /** After a page or the filters could not be loaded. */
  onFail?: () => void;
}

/** The same request; whoever wants to know hears of a failure. */
const telling =
  <V, T>(request: (variables: V) => Promise<T>, onFail?: () => void) =>
  (variables: V) =>
    request(variables).catch((error): never => {
      // The error is thrown on after the call. Swallowed here, it would turn into a successful
      // result of undefined for whoever awaits the request.
      onFail?.();
      throw error;
    });

interface Props extends ListOptions {
  /** A kind of opportunities, or the place where the list stands. */
  opportunityKindKey?: string;
  /**
   * Goes before the name of the kind; an empty one counts as none.
   */
  title?: string;
  /** `false`: the list stands inside a page, without a bar of its own. */
  needNav?: boolean;
  /** The page around it keeps the bottom edge clear. */
  noForceInset?: boolean;
  /** Takes the place of all while `q` is empty. */
  emptyQueryComponent?: ReactNode;
}

/** Opportunities under their filters: a screen, or a part of one. */
export const OpportunityNavList = observer(
  ({
    opportunityKindKey: kind = 'search',
    title,
    needNav = true,
    noForceInset,
    emptyQueryComponent,
    ...list
  }: Props) => {
    const { scene, stage } = useAppState().userState;
    const { q, instituteSlug } = list;
    const filters = useLoad(telling(loadFilters, list.onFail), { kind, scene, instituteSlug });

    const view = viewOf(kind, instituteSlug);
    // Depends on the finished name, a string, so a view is sent at the start and when the name
    // changes, not at each render.
    useEffect(() => {
      Analytics.sendGAIView(view);
    }, [view]);

    // The filters are already being loaded above while the substitute is shown. Emptying `q`
    // unmounts the list, and its remembered place and first choice go with it; the chosen filters
    // are held out here.
    const content =
      !q && emptyQueryComponent ? (
        emptyQueryComponent
      ) : (
        <Loaded from={filters}>{value => <FilteredOpportunities {...list} kind={kind} filters={value} />}</Loaded>
      );
    // Must stay below the hooks, which have to run in the same order at each render.
    if (!needNav) return content;

    const name = getOpportunityValue(kind);
    return (
      <NavigationView
        title={title || getOpportunityValue(kind, stage === 'high_school') || I18n.t.opportunity_v2_opportunities}
        right={
          <>
            <RightItem
              titleContent={{ title: I18n.t.opportunity_v2_search }}
              titleELement={<SvgIcon icon={SVG_ICONS.search} />}
              handler={() => NavigationService.navigate({ routeName: 'opportunity_search' })}
            />
            {filters.value && (
              <ShareItem
                content={{
                  title: `[Quorvane]学业资源${name && `-${name}`}`,
                  text: '发掘每刻成长资源，有料有趣有意义',
                  link: settings.siteHost + sitePath(filters.value, list),
                  callback: target => countShare(target, 'opportunity_list'),
                }}
              />
            )}
          </>
        }
        options={{ shadow: false, forceInset: noForceInset ? { bottom: 'never' } : undefined }}
      >
        {content}
      </NavigationView>
    );
  },
);

/**
 * For example, `activity` gives `opportunity_list_activity`, and `institute` with the slug `cn.x`
 * gives `institute_in_cn.x_opportunity`.
 */
function viewOf(kind: string, slug?: string) {
  if (kind === 'search') return 'search_opportunity';
  return kind === 'institute' ? `institute_in_${slug}_opportunity` : `opportunity_list_${kind}`;
}

/** The same list on the web site. */
function sitePath({ params }: OpportunityFilters, { instituteSlug, fieldOfStudyKey }: ListOptions) {
  // The address of an institute's list carries no filters.
  if (instituteSlug) return `institute-cn/${instituteSlug},opportunity/`;
  const parts = {
    fos: params.field_of_study,
    kind: params.kind.length === 1 && params.kind[0],
    province: params.province,
    target: params.grade.join(),
    time: params.date_range,
    sort: params.order_by !== 'nearby' && params.order_by,
    regions: params.country,
  };
  // Falsy parts are left out, and lists become text with commas: `['us', 'ca']` gives
  // `regions=us,ca`. An empty list is truthy, which is why `grade` is joined beforehand. `kind`
  // appears only when there is just one, and `nearby` is dropped, as the link does not carry the
  // place it needs.
  const query = Object.entries(parts).flatMap(([name, value]) => (value ? `${name}=${value}` : []));
  return `${fieldOfStudyKey ? `fos-cn/${fieldOfStudyKey}-opportunity/` : 'opportunity-cn/list/'}?${query.join('&')}`;
}

/**
 * Taken from the function itself, so the two cannot drift apart.
 */
type Search = Parameters<typeof searchOpportunities>[0];

/**
 * A changed filter runs through `reload`, which decides whether a search is possible, and `load`,
 * which refreshes the list; the list then calls `search` for each page. What must outlast a render
 * without causing one is kept in refs.
 */
const FilteredOpportunities = observer(
  ({
    kind,
    filters,
    instituteSlug,
    fieldOfStudyKey,
    q = '',
    onLoad,
    onFail,
    ...list
  }: ListOptions & { kind: string; filters: OpportunityFilters }) => {
    const { accountInfo, userState } = useAppState();
    const institute = accountInfo?.account.institute;
    const { bar, isOfOwnInstitute, Card } = filters.list;
    // A list may bring its own row; those rows are set apart by gaps instead of lines.
    const Row = Card ?? OpportunityItem;
    const results = useRef<BaseFlatListRef<Opportunity>>(null);
    /** Where the user is, once a sort has needed it; from then on every search tells. */
    const place = useRef<{ lat: number; lon: number }>(undefined);
    /** What the first page was asked with. The others follow it, whatever has been marked since. */
    const asked = useRef<Partial<Search>>({});
    // While true, the list is hidden by style instead of being removed, so its ref stays usable
    // and another choice can refresh it.
    const [needsPlace, setNeedsPlace] = useState(false);

    // Does nothing when no list is mounted.
    const load = () => results.current?.refresh();
    /** Only the bar's sort asks where the user is. */
    function reload() {
      const isNearby = bar.includes('orderBy') && filters.params.order_by === 'nearby';
      const { gpsLat: lat, gpsLon: lon } = institute ?? {};
      // A place found earlier is kept if the account no longer has one, so sorting by distance
      // goes on working with the old place.
      if (isNearby && lat && lon) place.current = { lat, lon };
      const isLost = isNearby && !place.current;
      // Without a place nothing is asked and the tip takes the list's room. Choosing another
      // order, say `hot`, comes through here again, clears the flag and loads.
      setNeedsPlace(isLost);
      if (!isLost) load();
    }
    async function search(variables: Search) {
      // Offset 0 is falsy and takes the present filters; offset 8 takes what the first page was
      // asked with.
      const choice = variables.offset ? asked.current : { ...place.current, ...filters.params };
      // `variables` come last, so a fixed `fieldOfStudyKey` overrides the field chosen in the
      // filters. The choice is returned along with the page so that `rows` can remember it.
      return { choice, page: await searchOpportunities({ ...choice, ...variables }) };
    }
    const request = telling(search, onFail);

    return (
      <>
        <FilterBar filters={filters} onChange={reload} />
        {needsPlace && <EnableGPSTipView onPress={load} />}
        <View style={needsPlace ? styles.hidden : styles.list}>
          <BaseFlatList
            ListEmptyText={I18n.t.opportunity_v2_no_opportunity}
            ItemSeparatorComponent={Separator}
            {...(Card && withGaps)}
            {...list}
            ref={results}
            request={request}
            variables={{
              q,
              stage: userState.stage,
              institute_slug: instituteSlug || (isOfOwnInstitute && institute?.slug) || '',
              ...(fieldOfStudyKey && { field_of_study: [fieldOfStudyKey] }),
            }}
            size={8}
            rows={({ choice, page: { items } }, offset) => {
              // Remembered when a page has arrived, not when it is asked for. A refresh that fails
              // thus leaves the old choice in place, which still matches the rows on show.
              asked.current = choice;
              // With 8 rows a page and 9 in all, the calls are (0, 8) and then (8, 9).
              onLoad?.(offset, offset + items.length);
              return items;
            }}
            more={({ page }, end) => page.count > end}
            keyExtractor={({ basic }) => basic.id}
            renderItem={({ item }) => <Row data={item} highlightWord={q} onPress={openOpportunity} />}
          />
        </View>
        {kind === 'phd_open_position' && <StewardButton label="需要更多资源？" />}
      </>
    );
  },
);

const Separator = () => <View style={styles.separator} />;
/**
 * A space instead of a line, for lists whose rows are cards.
 */
const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  list: { flex: 1 },
  hidden: { display: 'none' },
  separator: { height: 1, marginHorizontal: pageEdge, backgroundColor: Colors.ground },
  gap: { height: 8 },
});

/**
 * Spread over the default separator but before the caller's own props. The header is an element
 * and the separator a component, as the two props are used here. One constant object keeps both
 * the same from render to render.
 */
const withGaps = { ListHeaderComponent: <Gap />, ItemSeparatorComponent: Gap, style: sharedStyles.ground };
