import { useRef } from 'react';
import { usePageView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { HistoryKind } from '#/widgets/search/history';
import { SearchPage } from '#/widgets/search/SearchPage';
import { RankedList } from './RankedList';
import { rankingOf } from './rankingTable';

/** Finds institutes by name within a ranking. */
export function RankingSearch({ rankingKey, kind }: { rankingKey: string; kind?: string }) {
  const searched = useRef('');
  // Only whoever comes back to the results has seen the ranking's page.
  usePageView(() => searched.current && `rank_${rankingKey}`);
  return (
    <SearchPage
      kind={HistoryKind.Ranking}
      placeholder={I18n.t.search_institute_you_are_interested_in}
      withBlanks
      emptyTip
      onSearch={q => {
        searched.current = q;
      }}
    >
      {q => <RankedList ranking={rankingOf(rankingKey, kind)} q={q} />}
    </SearchPage>
  );
}
