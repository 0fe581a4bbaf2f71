/*
 * Puts the community's result list into the common search page and adds a button for asking a
 * question. SearchPage holds the text and passes it to the list.
 */
import { useRef } from 'react';
import { Colors } from '#/core/colors';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import { openWithAccount } from '#/core/withAccount';
import { I18n } from '#/i18n/I18n';
import { TextButton } from '#/widgets/buttons/TextButton';
import { pageEdge } from '#/widgets/frame/sharedStyles';
import { HistoryKind } from '#/widgets/search/history';
import { SearchPage } from '#/widgets/search/SearchPage';
import { QASearchResultList } from './QASearchResultList';

/** Searches the questions of the community; who finds none can ask. */
export function QASearch({ q = '' }: { q?: string }) {
  const appState = useAppState();
  // A ref, because nothing drawn here depends on it and a search shouldn't draw the page again for
  // its sake.
  const searched = useRef(q);
  // Only the page without a search gets a name. Once a text was searched, or came in as q, the
  // function gives undefined.
  usePageView(() => (searched.current ? undefined : 'search_qa'));
  return (
    <SearchPage
      kind={HistoryKind.QA}
      q={q}
      placeholder={I18n.t.qa_search_placeholder}
      withBlanks
      onSearch={text => {
        searched.current = text;
      }}
      right={
        <TextButton
          title={I18n.t.ask}
          size={16}
          color={Colors.text_lv1}
          style={{ marginRight: pageEdge }}
          onPress={() => openWithAccount(appState, { routeName: 'question_ask' })}
        />
      }
    >
      {text => <QASearchResultList q={text} />}
    </SearchPage>
  );
}
