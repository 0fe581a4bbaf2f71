import { observer } from 'mobx-react-lite';
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OpportunityItem, openOpportunity } from '#/cards/OpportunityItem';
import { StewardButton } from '#/cards/StewardButton';
import { Analytics } from '#/core/Analytics';
import { NavigationService } from '#/core/navigation';
import { settings } from '#/core/settings';
import { type ShareTarget, UMShare } from '#/core/UMShare';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { getOpportunityValue } from '#/data/content/opportunity/kinds';
import type { Opportunity } from '#/data/content/opportunity/Opportunity';
import { searchOpportunities } from '#/data/content/opportunity/opportunities';
import { I18n } from '#/i18n/I18n';
import { RightItem } from '#/widgets/frame/barItems';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { BaseFlatList, type ListProps } from '#/widgets/lists/BaseFlatList';
import { EnableGPSTipView } from '#/widgets/lists/emptyViews';
import { FilterBar } from './FilterBar';
import { loadFilters, type OpportunityFilters } from './OpportunityFilters';

interface ListOptions
  extends Pick<
    ListProps<unknown, unknown, Opportunity>,
    'style' | 'ListHeaderComponent' | 'ListEmptyComponent' | 'ItemSeparatorComponent' | 'pullToRefresh' | 'onScroll'
  > {
  /** Only those of this institute or company. */
  instituteSlug?: string;
  /** Only those of this field of study. */
  fieldOfStudyKey?: string;
  q?: string;
  /** After each page: where it began, and how many rows there are now. */
  onLoad?: (offset: number, rows: number) => void;
}

interface Props extends ListOptions {
  /** A kind of opportunities, or the place where the list stands. */
  opportunityKindKey?: string;
  title?: string;
  /** `false`: the list stands inside a page, without a bar of its own. */
  needNav?: boolean;
  /** The page around it keeps the bottom edge clear. */
  noForceInset?: boolean;
  /** Takes the place of all while `q` is empty. */
  emptyQueryComponent?: ReactNode;
  ref?: Ref<{
    /** Reports a page view: for pages on which the list is one of several tabs. */
    sendGA: () => void;
  }>;
}

/** Opportunities under their filters: a screen, or a part of one. */
export const OpportunityNavList = observer(
  ({
    opportunityKindKey: kind = 'search',
    title,
    needNav = true,
    noForceInset,
    emptyQueryComponent,
    ref,
    ...list
  }: Props) => {
    const { scene, stage } = useAppState().userState;
    const { q, instituteSlug } = list;
    const filters = useLoad(loadFilters, { kind, scene, instituteSlug });
    useImperativeHandle(ref, () => ({ sendGA: () => Analytics.sendGAIView('opportunity_list') }));

    const view = viewOf(kind, instituteSlug);
    useEffect(() => {
      Analytics.sendGAIView(view);
    }, [view]);

    const content =
      !q && emptyQueryComponent ? (
        emptyQueryComponent
      ) : (
        <Loaded from={filters}>{value => <FilteredOpportunities {...list} kind={kind} filters={value} />}</Loaded>
      );
    if (!needNav) return content;

    function share() {
      const name = getOpportunityValue(kind);
      UMShare.shareboard({
        title: `[Quorvane]学业资源${name && `-${name}`}`,
        text: '发掘每刻成长资源，有料有趣有意义',
        link: settings.siteHost + sitePath(filters.value!, list),
        callback: target => Analytics.sendGAIEvent('social', shareActions[target] ?? '', 'opportunity_list'),
      });
    }
    return (
      <NavigationView
        title={title || getOpportunityValue(kind, stage === 'high_school') || I18n.t.opportunity_v2_opportunities}
        left={{ type: 'goback' }}
        right={{
          component: (
            <>
              <RightItem
                titleContent={{ iconName: 'search', label: I18n.t.opportunity_v2_search }}
                tintColor="#333"
                handler={() => NavigationService.navigate({ routeName: 'opportunity_search' })}
              />
              {filters.value && (
                <RightItem
                  titleContent={{ iconName: 'share-square-o', label: I18n.t.share }}
                  tintColor="#333"
                  handler={share}
                />
              )}
            </>
          ),
        }}
        options={{ shadow: false, forceInset: noForceInset ? { bottom: 'never' } : undefined }}
      >
        {content}
      </NavigationView>
    );
  },
);

function viewOf(kind: string, slug?: string) {
  if (kind === 'search') return 'search_opportunity';
  return kind === 'institute' ? `institute_in_${slug}_opportunity` : `opportunity_list_${kind}`;
}

const shareActions: Partial<Record<ShareTarget, string>> = {
  wechat: 'share_to_weixin',
  wechat_timeline: 'share_to_friendcircle',
  qq: 'share_to_qq',
  qzone: 'share_to_qqzone',
  weibo: 'share_to_weibo',
};

/** The same list on the web site. */
function sitePath({ params }: OpportunityFilters, { instituteSlug, fieldOfStudyKey }: ListOptions) {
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
  const query = Object.entries(parts).flatMap(([name, value]) => (value ? `${name}=${value}` : []));
  return `${fieldOfStudyKey ? `fos-cn/${fieldOfStudyKey}-opportunity/` : 'opportunity-cn/list/'}?${query.join('&')}`;
}

type Search = Parameters<typeof searchOpportunities>[0];
/** Another `turn` starts the list again, even if the user has chosen the same once more. */
const search = ({ turn: _turn, ...variables }: Search & { turn: number }) => searchOpportunities(variables);

const FilteredOpportunities = observer(
  ({
    kind,
    filters,
    instituteSlug,
    fieldOfStudyKey,
    q = '',
    onLoad,
    ...list
  }: ListOptions & { kind: string; filters: OpportunityFilters }) => {
    const { accountInfo, userState } = useAppState();
    const institute = accountInfo?.account.institute;
    const { bar, isOfOwnInstitute, Card = OpportunityItem } = filters.list;
    /** What all pages are asked with until the next choice is applied. */
    const [asked, ask] = useState<{ turn: number; lat?: number; lon?: number } & OpportunityFilters['params']>(() => ({
      turn: 0,
      ...filters.params,
    }));
    const [needsPlace, setNeedsPlace] = useState(false);

    const load = (place = {}) => ask({ ...asked, ...place, ...filters.params, turn: asked.turn + 1 });
    /** Only the bar's sort asks where the user is; from then on every search tells. */
    function reload() {
      const isNearby = bar.includes('orderBy') && filters.params.order_by === 'nearby';
      const { gpsLat: lat, gpsLon: lon } = institute ?? {};
      const place = isNearby && lat && lon ? { lat, lon } : undefined;
      const isLost = isNearby && !place && !asked.lat;
      setNeedsPlace(isLost);
      if (!isLost) load(place);
    }

    return (
      <>
        <FilterBar filters={filters} onChange={reload} />
        {needsPlace && <EnableGPSTipView onPress={load} />}
        <View style={needsPlace ? styles.hidden : styles.list}>
          <BaseFlatList
            ListEmptyText={I18n.t.opportunity_v2_no_opportunity}
            ItemSeparatorComponent={Separator}
            {...list}
            request={search}
            variables={{
              ...asked,
              q,
              stage: userState.stage,
              institute_slug: instituteSlug || (isOfOwnInstitute && institute?.slug) || '',
              field_of_study: fieldOfStudyKey ? [fieldOfStudyKey] : asked.field_of_study,
            }}
            size={8}
            rows={({ items }, offset) => {
              onLoad?.(offset, offset + items.length);
              return items;
            }}
            more={({ count }, end) => count > end}
            keyExtractor={({ basic }, index) => `${basic.id}${index}`}
            renderItem={({ item }) => <Card data={item} highlightWord={q} onPress={openOpportunity} />}
          />
          {kind === 'phd_open_position' && <StewardButton label="需要更多资源？" />}
        </View>
      </>
    );
  },
);

const Separator = () => <View style={styles.separator} />;

const styles = StyleSheet.create({
  list: { flex: 1 },
  hidden: { display: 'none' },
  separator: { height: 1, marginHorizontal: 12, backgroundColor: '#f3f5f7' },
});
