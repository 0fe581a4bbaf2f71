/*
 * Shows the news matches for the submitted word as a list whose items open their detail page. The
 * page that owns the word passes it in with the views for no word and for no matches.
 */
import { observer } from 'mobx-react-lite';
import { NewsItemWithThumbnails } from '#/cards/NewsItem';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import type { SearchTab } from '#/widgets/search/SearchTab';
import { overallSearchNews } from './queries';

export const SearchNews = observer(({ q, emptyQueryComponent, emptyResultComponent, listStyle }: SearchTab) => {
  const { scene } = useAppState().userState;
  // Without a word no list is mounted, so nothing is requested until there is something to search
  // for.
  if (!q) return emptyQueryComponent;
  return (
    <BaseFlatList
      request={overallSearchNews}
      variables={{ q, scenario: [scene], order_by: 'matching' }}
      keyExtractor={({ id }) => id}
      style={listStyle}
      ListEmptyComponent={emptyResultComponent}
      renderItem={({ item }) => (
        <NewsItemWithThumbnails
          data={item}
          highlightWord={q}
          onPress={() => NavigationService.navigate({ routeName: 'news_details', params: { id: item.id } })}
        />
      )}
    />
  );
});
