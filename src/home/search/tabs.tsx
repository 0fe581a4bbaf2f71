/*
 * Defines the search tabs: the title and page of each, where to go when a user lacks it, and which
 * ones a user gets. The table covers every key, while the list built from the user's state picks
 * and orders those that show, so a page can point to a kind that has no tab.
 */
import type { ComponentType } from 'react';
import { QASearchResultList } from '#/community/search/QASearchResultList';
import type { UserState } from '#/core/UserState';
import type { MessageKey } from '#/i18n/I18n';
import { CaseList } from '#/opportunity/cases/CaseList';
import { OpportunityNavList } from '#/opportunity/list/OpportunityNavList';
import { OfferList } from '#/opportunity/offers/OfferList';
import { ProgramList } from '#/opportunity/programs/ProgramList';
import type { SearchTab } from '#/widgets/search/SearchTab';
import { SearchAll } from './SearchAll';
import { SearchInstitute } from './SearchInstitute';
import { SearchNews } from './SearchNews';

export type TabKey = 'home' | 'institute' | 'qa' | 'opportunity' | 'case' | 'program' | 'offer' | 'news';

interface Tab {
  title: MessageKey;
  Page: ComponentType<SearchTab & { onPressMore: (tab: TabKey) => void }>;
  /** Where those search who have no such tab. */
  otherwise?: 'case_study_search' | 'program_search' | 'offer_search';
}

/**
 * Both adapters are defined once at module level; a component created during a render would be a
 * new type each time and lose its list's state.
 */
const Cases = (tab: SearchTab) => <CaseList {...tab} withAddToChecklist={false} />;

/**
 * Translates the shared tab props into the list's own names. `listStyle` is not handed on.
 */
const Opportunities = ({ q, emptyQueryComponent, emptyResultComponent }: SearchTab) => (
  <OpportunityNavList
    q={q}
    needNav={false}
    emptyQueryComponent={emptyQueryComponent}
    ListEmptyComponent={emptyResultComponent}
  />
);

export const tabs: Record<TabKey, Tab> = {
  home: { title: 'search_home', Page: SearchAll },
  institute: { title: 'search_institute', Page: SearchInstitute },
  qa: { title: 'search_qa', Page: QASearchResultList },
  opportunity: { title: 'search_opportunity', Page: Opportunities },
  case: { title: 'search_case', Page: Cases, otherwise: 'case_study_search' },
  program: { title: 'search_program', Page: ProgramList, otherwise: 'program_search' },
  offer: { title: 'search_offer', Page: OfferList, otherwise: 'offer_search' },
  news: { title: 'search_news', Page: SearchNews },
};

/** Which tabs there are depends on what the user plans. News has a tab for nobody yet. */
export const tabsFor = ({ isAbroadStudy }: UserState): TabKey[] => [
  'home',
  'institute',
  'qa',
  'opportunity',
  ...(isAbroadStudy ? (['case', 'program', 'offer'] as const) : []),
];
