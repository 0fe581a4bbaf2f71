/*
 * A search page over several kinds of content. Before a search it offers trending words and chips
 * that lead to the search of one kind; afterwards Results shows a short preview of each kind that
 * has matches. SearchPage owns the query: a trending word is handed to it through a ref, and it
 * passes the query on to Results. The kinds table links the parts, giving each kind its route, its
 * chip name and its heading.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import type { UserState } from '#/core/UserState';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { getTrendingTopic } from '#/data/configuration/queries';
import { I18n } from '#/i18n/I18n';
import { Loaded } from '#/widgets/frame/Loaded';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { NoSearchResultEmptyView } from '#/widgets/lists/emptyViews';
import { FoldableSectionHeader } from '#/widgets/lists/FoldableSectionHeader';
import { HotWordChips } from '#/widgets/search/HotWordChips';
import { HistoryKind } from '#/widgets/search/history';
import { SearchPage, type SearchPageRef } from '#/widgets/search/SearchPage';
import { TextHighlight } from '#/widgets/texts/TextHighlight';
import { HotWords } from './HotWords';
import { matches } from './matches';
import { overallSearchWithCourses } from './queries';

/** The kinds of matches, each with the search for all of them. */
const kinds = {
  institutes: {
    routeName: 'institute_search',
    name: 'overall_search_institute',
    all: 'search_institute_with_q_format',
  },
  threads: { routeName: 'qa_search', name: 'overall_search_qa', all: 'search_qa_with_q_format' },
  opportunities: {
    routeName: 'opportunity_search',
    name: 'overall_search_opportunity',
    all: 'search_oppo_with_q_format',
  },
  courses: { routeName: 'course_search', name: 'overall_search_course', all: 'search_course_with_q_format' },
  programs: { routeName: 'program_search', name: 'overall_search_program', all: 'search_program_with_q_format' },
  kase: { routeName: 'case_study_search', name: 'overall_search_case', all: 'search_case_with_q_format' },
  offer: { routeName: 'offer_search', name: 'overall_search_offer', all: 'search_offer_with_q_format' },
} as const;
/**
 * The keys double as names in matches, so a new kind needs an entry there as well.
 */
type Kind = keyof typeof kinds;

/**
 * The chips in the order shown. Four are there for everyone; a user with both flags gets
 * institutes, courses, threads, offer, opportunities, programs and kase. This limits the chips
 * alone: results of any kind in the table can still appear.
 */
const categoriesFor = ({ isAbroadStudy, isShuoBoLiuXue }: UserState): Kind[] => [
  'institutes',
  'courses',
  'threads',
  ...(isShuoBoLiuXue ? (['offer'] as const) : []),
  'opportunities',
  ...(isAbroadStudy ? (['programs'] as const) : []),
  ...(isShuoBoLiuXue ? (['kase'] as const) : []),
];

/**
 * Opens the search page of one kind. The chips pass no q, as nothing has been typed; the result
 * headings pass the current one.
 */
function searchAll(kind: Kind, q?: string) {
  const { routeName } = kinds[kind];
  // Institutes alone get a page view sent from here.
  if (kind === 'institutes') Analytics.sendGAIView('search_institute');
  NavigationService.navigate({ routeName, params: { q } });
}

/** Searches all kinds of content while the user types. */
export const OverallSearchPage = observer(() => {
  const { userState } = useAppState();
  const { t } = I18n;
  const hotWords = useLoad(getTrendingTopic, { scenario: userState.scene });
  const page = useRef<SearchPageRef>(null);
  // A ref and not state: the page view callback needs the latest query, but a change of it need
  // not redraw this page.
  const searched = useRef('');
  // Gives the name search_home while no query is recorded, and none once there is one.
  usePageView(() => (searched.current ? undefined : 'search_home'));

  return (
    <SearchPage
      ref={page}
      kind={HistoryKind.Overall}
      withBlanks
      placeholder={t.overall_search_tip}
      onSearch={q => {
        // Keeps the query for the page view callback above.
        searched.current = q;
      }}
      suggestions={
        <>
          <HotWords
            title={t.home_search}
            words={hotWords}
            onPress={(word, index) => {
              // The event counts from 0: a press on the word with badge 1 sends search_hot0.
              Analytics.sendGAIEvent('operation', `search_hot${index}`, `keyword_${word}`);
              // The search goes through the page, which holds the query, and not straight to
              // Results.
              page.current?.search(word);
            }}
          />
          <HotWordChips
            title={t.overall_search_categories}
            tags={categoriesFor(userState).map(key => ({ key, title: t[kinds[key].name] }))}
            onPress={key => searchAll(key as Kind)}
          />
        </>
      }
    >
      {q => <Results q={q} />}
    </SearchPage>
  );
});

/**
 * A component of its own because it loads by q, which exists only inside the page's render
 * function.
 */
function Results({ q }: { q: string }) {
  // Asks for the first three; the headings lead to the full lists.
  const preview = useLoad(overallSearchWithCourses, { q, offset: 0, size: 3 });
  return (
    <Loaded from={preview} missing={<NoSearchResultEmptyView />}>
      {found => {
        // Sections follow the key order of the table, not that of the chips. Kinds without rows
        // are dropped, so no heading stands over an empty section. The first argument of the open
        // callback is ignored, as no event is sent for a press here.
        const shown = (Object.keys(kinds) as Kind[])
          .map(kind => ({
            kind,
            rows: matches[kind](found, q, (_, destination) => NavigationService.navigate(destination)),
          }))
          .filter(({ rows }) => rows.length);
        // A search can load and still give no rows for these kinds, which the missing view of
        // Loaded does not cover.
        if (!shown.length) return <NoSearchResultEmptyView />;
        // Taps on rows work while the keyboard is up, without a first tap to close it.
        return (
          <ScrollView keyboardDismissMode="on-drag" keyboardShouldPersistTaps="handled">
            {shown.map(({ kind, rows }) => (
              <View key={kind}>
                <View style={styles.header}>
                  <FoldableSectionHeader
                    leftContent={
                      <TextHighlight highlightWord={q} style={styles.all}>
                        {I18n.formatString(I18n.t[kinds[kind].all], q)}
                      </TextHighlight>
                    }
                    iconColor={Colors.themeRed}
                    withSeparator={false}
                    onPress={() => searchAll(kind, q)}
                  />
                </View>
                {rows}
              </View>
            ))}
          </ScrollView>
        );
      }}
    </Loaded>
  );
}

/**
 * flex lets the heading text take the width left beside the icon.
 */
const styles = StyleSheet.create({
  header: { paddingTop: 20, paddingBottom: 8, paddingHorizontal: pageEdge },
  all: { ...texts.rowTitle, flex: 1 },
});
