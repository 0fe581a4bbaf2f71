/*
 * Shows an institute's opportunities under a filter menu, page by page, with expired ones held
 * back until the user asks. OpportunityList keeps one InstituteOpportunities; a choice changes
 * that object, and a counter then renders anew and, as the key of the list, mounts a fresh
 * Opportunities. Kinds for own students first go through checkInstitute, which may ask for a login
 * and an institute. In the list, ExpiredRows decides what shows of each page, and the next offset
 * is the number of rows shown.
 */
import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Alert, Image, StyleSheet, Text } from 'react-native';
import { openProgram, ProgramItem } from '#/cards/ProgramItem';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { settings } from '#/core/settings';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { useFirstView } from '#/core/usePageView';
import { withAccount } from '#/core/withAccount';
import type { Institute } from '#/data/content/institute/Institute';
import type { Program } from '#/data/content/program/Program';
import { type ProgramSearch, searchProgram } from '#/data/content/program/programs';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { RightItem } from '#/widgets/frame/barItems';
import { Loaded } from '#/widgets/frame/Loaded';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { BaseFlatList, type BaseFlatListRef } from '#/widgets/lists/BaseFlatList';
import { FilterMenu } from '#/widgets/pickers/FilterMenu';
import { InstituteOpportunities } from './InstituteOpportunities';
import { OpportunityRequest } from './OpportunityRequest';

/**
 * A page of this length means that more may follow, so the request and the test for more must use
 * the same number.
 */
const SIZE = 20;

interface Props {
  instituteSlug: string;
  /** Where the institute is. */
  position: { lat?: number; lon?: number };
  /** What is chosen at first. */
  kind?: string;
  sorting?: number;
}

/** The opportunities at a Chinese institute under their filters, as a tab of its older page. */
export const OpportunityList = observer(({ instituteSlug, position, kind, sorting }: Props) => {
  const { t } = I18n;
  const appState = useAppState();
  // Made once, so a later change of kind or sorting in the props doesn't reset what the user has
  // chosen.
  const [filters] = useState(() => new InstituteOpportunities(kind, sorting));
  // Each turn gives Opportunities a new key. The new list starts at offset 0 with its own
  // ExpiredRows, and a late answer to the old one can't add rows to it.
  const [turn, setTurn] = useState(0);
  const reload = () => setTurn(last => last + 1);
  // A function, because the account can change by a login or by setSchool while this page stays
  // open.
  const ownSlug = () => appState.accountInfo?.account.institute.slug;
  useFirstView('opportunity_list');

  const saveInstitute = useAction(async ({ slug, name }: Institute) => {
    // Noted before the request, while the search page is still on top; after the await it could be
    // another one.
    const search = NavigationService.getTopRoute()?.key;
    try {
      // If this fails, goBack is skipped and the user stays on the search page to try again. The
      // list is reloaded either way.
      await appState.setSchool(appState.accountInfo?.account.tagDegree ?? '', { key: slug, name });
      NavigationService.goBack(search);
    } finally {
      reload();
    }
  });
  const searchInstitute = () =>
    NavigationService.navigate({
      routeName: 'institute_search',
      params: { searchType: 'default', onSelectedInstitute: saveInstitute.run },
    });
  const offerSearch = () =>
    Alert.alert(t.choose_your_institute, t.choose_your_institute_alert_message, [
      { text: t.yes, onPress: searchInstitute },
      { text: t.no, style: 'cancel', onPress: reload },
    ]);

  /** What is only for an institute's own students takes an account that has an institute. */
  function checkInstitute() {
    // Kinds open to all pass, and so does a full account with an institute. A guest is stopped
    // even if the account names one.
    if (!filters.isOwn || (!appState.isTrial && ownSlug())) return;
    // Goes back to all kinds before the login begins, so that no search for own students runs
    // without a slug. Afterwards the user has to choose the kind again.
    filters.chooseAllKinds();
    // iOS shows no alert while the filter's list closes.
    withAccount(appState, () => setTimeout(offerSearch, 400), { onSuccessful: reload });
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: what the caller has chosen is checked once
  useEffect(checkInstitute, []);
  return (
    <NavigationView
      title={t.opportunity_list}
      right={
        <>
          <RightItem
            titleContent={{ iconName: 'search', label: t.opportunity_v2_search }}
            titleELement={<Image source={picture('quick_action_search')} style={styles.icon} />}
            handler={() => NavigationService.navigate({ routeName: 'opportunity_search' })}
          />
          <ShareItem
            content={{
              title: t.opportunity_list,
              link: `${settings.siteHost}program-cn/opportunity/`,
              thumbImageUrl: 'QvLogo',
            }}
            icon={<Image source={picture('ic_header_share')} style={styles.icon} />}
          />
        </>
      }
      options={{ shadow: false }}
    >
      <Loaded from={useLoad(filters.load)}>
        {() => (
          <>
            <FilterMenu
              options={filters.groups}
              onSelectedChanged={option => {
                // follow comes first so that sort and place fit the new kind, and reload last so
                // that the list searches with whatever checkInstitute has left chosen.
                filters.follow(option);
                checkInstitute();
                reload();
              }}
            />
            <Opportunities
              key={turn}
              instituteSlug={instituteSlug}
              search={filters.search(filters.isOwn ? ownSlug() : instituteSlug, position)}
            />
          </>
        )}
      </Loaded>
      <LoadingOverlay visible={saveInstitute.busy} />
    </NavigationView>
  );
});

/** What has expired comes last. From there on the user has to ask for each page. */
class ExpiredRows {
  /**
   * Set by the first page that ends with an expired row, and not taken back for the life of this
   * object.
   */
  haveBegun = false;
  /** The user waits for the next page. */
  areAsked = false;

  constructor() {
    // autoBind is needed because take is handed to the list without its object. As observables,
    // both flags redraw the footer.
    makeAutoObservable(this, {}, { autoBind: true });
  }

  ask() {
    this.areAsked = true;
  }

  /** What shows of a page. The next one begins with what is left out. */
  take(page: Program[], offset: number) {
    // A page has arrived, so the wait is over and the link may show again.
    this.areAsked = false;
    // Looking at the last row is enough only because expired rows come last. An empty page passes
    // unchanged, as does each page after the first expired row.
    if (this.haveBegun || !page.at(-1)?.isExpired) return page;
    this.haveBegun = true;
    const current = page.filter(one => !one.isExpired);
    // With 7 current rows among the first 20, only those 7 show and the next offset is 7. With 3
    // the whole page stays, and the next offset is 20. On a later page expired rows are dropped
    // however few are left.
    return offset > 0 || current.length >= 5 ? current : page;
  }
}

const Opportunities = observer(({ instituteSlug, search }: { instituteSlug: string; search: ProgramSearch }) => {
  const list = useRef<BaseFlatListRef<Program>>(null);
  const [expired] = useState(() => new ExpiredRows());
  // ask comes first, so the link is gone while the page loads. If the request fails, take doesn't
  // run and the link stays away until a new try succeeds.
  const showExpired = () => {
    expired.ask();
    list.current?.refresh(false);
  };
  // more gets the page as it came: 20 rows mean there may be more, even when take shows 7 of them.
  // As the offset counts the rows shown, the 13 left out are requested again. Dragging loads pages
  // only until expired rows have begun.
  return (
    <BaseFlatList
      ref={list}
      request={searchProgram}
      variables={search}
      size={SIZE}
      rows={expired.take}
      // Counted before rows are left out.
      more={page => page.length === SIZE || undefined}
      offset={shown => shown}
      pageOnDrag={!expired.haveBegun}
      keyExtractor={({ docId }) => docId}
      renderItem={({ item }) => <ProgramItem program={item} whenTapped={openProgram} />}
      ListEmptyComponent={<OpportunityRequest instituteSlug={instituteSlug} />}
      ListFooterComponent={
        expired.haveBegun && !expired.areAsked ? (
          <QvTouchableOpacity style={styles.more} onPress={showExpired} accessibilityRole="button">
            <Text style={styles.link}>{I18n.t.check_for_outdated}</Text>
            <Icon name="angle-down" size={16} color={Colors.themeBlue} />
          </QvTouchableOpacity>
        ) : undefined
      }
    />
  );
});

const styles = StyleSheet.create({
  icon: { width: 20, height: 20 },
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    height: 46,
    borderTopWidth: 1,
    borderColor: Colors.separatorGray,
  },
  link: { ...texts.rowTitle, color: Colors.themeBlue },
});
