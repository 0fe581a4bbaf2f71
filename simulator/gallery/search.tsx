/*
 * Shows a bare search bar above a whole search page, with hot words as the page's suggestions.
 * Submitting and going back do nothing here.
 */
import { Text, View } from 'react-native';
import { I18n } from '#/i18n/I18n';
import { HotWordChips } from '#/widgets/search/HotWordChips';
import { HistoryKind } from '#/widgets/search/history';
import { SearchBar } from '#/widgets/search/SearchBar';
import { SearchPage } from '#/widgets/search/SearchPage';

/**
 * The title doubles as the key, so titles must differ.
 */
const tags = ['金融', '计算机科学', 'Business Administration and Management', '法律'].map(title => ({
  key: title,
  title,
}));

/**
 * SearchPage takes a function as its child and passes it the query, which is merely echoed in
 * place of real results.
 */
export const Search = () => (
  <View style={{ flex: 1 }}>
    <View style={{ height: 50, marginTop: 40 }}>
      <SearchBar placeholder={I18n.t.opportunity_v2_search} onSubmitEditing={() => {}} />
    </View>
    <SearchPage
      kind={HistoryKind.Course}
      placeholder={I18n.t.search_courses_you_are_interested_in}
      suggestions={<HotWordChips title={I18n.t.featured_courses} tags={tags} />}
      onBack={() => {}}
    >
      {q => <Text style={{ padding: 20 }}>Results for “{q}”</Text>}
    </SearchPage>
  </View>
);
