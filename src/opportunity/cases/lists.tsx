/*
 * Frames the case study lists as screens: one for cases in general, one for college entrance
 * examination cases, and a search over either. The `isGaokao` flag travels from the search button
 * in the header through the route parameters to the search screen, where it picks the list that
 * receives the typed text.
 */
import type { ComponentProps } from 'react';
import { NavigationService } from '#/core/navigation';
import { settings } from '#/core/settings';
import { usePageView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { SearchItem } from '#/widgets/frame/barItems';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { HistoryKind } from '#/widgets/search/history';
import { SearchPage } from '#/widgets/search/SearchPage';
import { HotMajors } from '../HotMajors';
import { CaseList, GaokaoCaseList } from './CaseList';

const SearchCases = ({ isGaokao }: { isGaokao?: boolean }) => (
  <SearchItem
    label={I18n.t.search_case_you_are_interested_in}
    to={{ routeName: 'case_study_search', params: { isGaokao } }}
  />
);

/**
 * The props pass untouched to `CaseList`, so a filter that it accepts needs no change here.
 */
export const CaseStudyList = (list: ComponentProps<typeof CaseList>) => (
  <NavigationView
    title={I18n.t.cases}
    right={
      <>
        <SearchCases />
        <ShareItem
          icon="share-square-o"
          content={{
            title: I18n.t.cases,
            link: `${settings.siteHost}case-cn/`,
            thumbImageUrl: 'QvLogo',
          }}
        />
      </>
    }
    options={{ shadow: false }}
  >
    <CaseList {...list} />
  </NavigationView>
);

export function GaokaoCaseStudyList() {
  usePageView('gkcase_list');
  return (
    <NavigationView title={I18n.t.ncee_cases} right={<SearchCases isGaokao />}>
      <GaokaoCaseList />
    </NavigationView>
  );
}

/** Searches all cases, or with `isGaokao` those of the college entrance examination. */
export function CaseStudySearch({ isGaokao, q }: { isGaokao?: boolean; q?: string }) {
  usePageView('search_case');
  // A major opens `case_study_list` with its key and doesn't fill in the search text.
  const open = (fieldOfStudyKey: string) =>
    NavigationService.navigate({ routeName: 'case_study_list', params: { fieldOfStudyKey } });
  // The examination search gets `false` for its suggestions, because a major leads to the general
  // list and would drop the restriction to examination cases.
  return (
    <SearchPage
      kind={HistoryKind.CaseStudy}
      q={q}
      placeholder={I18n.t.search_case_you_are_interested_in}
      suggestions={!isGaokao && <HotMajors onPress={open} />}
    >
      {text => (isGaokao ? <GaokaoCaseList q={text} /> : <CaseList q={text} />)}
    </SearchPage>
  );
}
