/*
 * Lets the user search for a school of one chosen kind and open the reviews of the one tapped. The
 * chosen kind is the only state kept here: it sets the button's title, the placeholder, the
 * request behind the list and the scene handed on with the slug. The search page supplies the
 * query, and the list fetches with it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import type { Institute } from '#/data/content/institute/Institute';
import { searchInstitutes } from '#/data/content/institute/institutes';
import { I18n } from '#/i18n/I18n';
import { TextButton } from '#/widgets/buttons/TextButton';
import { pageEdge } from '#/widgets/frame/sharedStyles';
import { Icon } from '#/widgets/icons/Icon';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import { EmptyContentView } from '#/widgets/lists/emptyViews';
import { ActionSheet } from '#/widgets/pickers/ActionSheet';
import { HistoryKind } from '#/widgets/search/history';
import { SearchPage } from '#/widgets/search/SearchPage';
import { searchHighSchools } from '../schools/queries';
import { SchoolRow } from '../schools/SchoolRow';
import { reviewsOf } from './ways';

/**
 * What differs between the two searches, held together so that one state change switches it.
 * `scene` has to match `request`, because `reviewsOf` gets it along with the slug that the request
 * found.
 */
interface Kind {
  title: 'high_school' | 'institute';
  placeholder: 'dianping_high_search' | 'dianping_institute_search';
  scene: string;
  request: (by: { q: string; offset: number; size: number }) => Promise<Institute[]>;
}

const highSchools: Kind = {
  title: 'high_school',
  placeholder: 'dianping_high_search',
  scene: 'dianping:highschool',
  request: searchHighSchools,
};
const universities: Kind = {
  title: 'institute',
  placeholder: 'dianping_institute_search',
  scene: 'dianping:institute',
  request: searchInstitutes,
};

/** Finds a school whose reviews one wants to read or add to. */
export function SchoolSearch() {
  const [kind, setKind] = useState(highSchools);
  const choose = () =>
    ActionSheet.choose([highSchools, universities].map(one => ({ text: I18n.t[one.title], run: () => setKind(one) })));
  // The scene as `key` mounts a new list when the kind changes, so a late answer to the former
  // kind's request can't fill the new list. `more` returns false, so only the first page is
  // fetched.
  return (
    <SearchPage
      kind={HistoryKind.Dianping}
      placeholder={I18n.t[kind.placeholder]}
      emptyTip={I18n.t.dianping_school_search}
      right={
        <TextButton title={I18n.t[kind.title]} onPress={choose} style={styles.kind}>
          <Icon name="angle-down" size={16} color={Colors.text_lv2} />
        </TextButton>
      }
    >
      {q => (
        <BaseFlatList
          key={kind.scene}
          request={kind.request}
          variables={{ q }}
          more={() => false}
          keyExtractor={({ slug }) => slug}
          renderItem={({ item }) => (
            <SchoolRow school={item} onPress={() => NavigationService.navigate(reviewsOf(kind.scene, item.slug))} />
          )}
          ListEmptyComponent={<EmptyContentView />}
        />
      )}
    </SearchPage>
  );
}

const styles = StyleSheet.create({ kind: { marginRight: pageEdge, gap: 4 } });
