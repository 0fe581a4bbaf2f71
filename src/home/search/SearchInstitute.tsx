/*
 * Lists the schools that match the query. Pupils get two tabs above the list to switch between
 * universities and high schools; other users see universities without tabs. The kind in force goes
 * into the list's variables along with the query, and also decides which page a tapped school
 * opens.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { InstituteItem } from '#/cards/InstituteItem';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { isHighSchoolScene } from '#/core/UserState';
import { useAppState } from '#/core/useAppState';
import { I18n } from '#/i18n/I18n';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import type { SearchTab } from '#/widgets/search/SearchTab';
import { type SchoolKind, searchInstitute } from './queries';

/**
 * The keys are sent to the server as institute_kind, so they can't be renamed freely.
 */
const kinds = {
  institute: { title: 'search_college', routeName: 'institute' },
  high_school: { title: 'search_highschool', routeName: 'high_school_database' },
} as const;
/**
 * Gives the tabs in the order of the table, universities first.
 */
const keys = Object.keys(kinds) as SchoolKind[];

/** Universities or, for pupils, high schools as well. */
export const SearchInstitute = observer(({ q, emptyQueryComponent, emptyResultComponent, listStyle }: SearchTab) => {
  const { scene } = useAppState().userState;
  // What the user last pressed, which is not always what is shown; kind below decides that.
  const [chosen, choose] = useState<SchoolKind>('institute');
  // Worked out on each draw, so a change of scene needs no reset. If high_school was chosen and
  // the user then stops being a pupil, kind falls back to institute at once, and no search for
  // high schools goes on without tabs to leave it.
  const kind = isHighSchoolScene(scene) ? chosen : 'institute';
  // Stands after the hooks, which must run in the same order on every draw.
  if (!q) return emptyQueryComponent;
  // A tap reads the route from the current kind, since the items themselves are not asked what
  // sort of school they are. The slug is both the list key and the page's parameter, so it has to
  // be unique within a list.
  return (
    <>
      {isHighSchoolScene(scene) && (
        <View style={styles.kinds}>
          {keys.map(key => (
            <QvTouchableOpacity
              key={key}
              accessibilityRole="tab"
              accessibilityState={{ selected: key === kind }}
              style={styles.kind}
              onPress={() => choose(key)}
            >
              <Text style={[styles.title, key === kind && { color: Colors.themeRed }]}>{I18n.t[kinds[key].title]}</Text>
            </QvTouchableOpacity>
          ))}
        </View>
      )}
      <BaseFlatList
        request={searchInstitute}
        variables={{ q, institute_kind: kind }}
        keyExtractor={({ slug }) => slug}
        style={listStyle}
        ListEmptyComponent={emptyResultComponent}
        renderItem={({ item }) => (
          <InstituteItem
            institute={item}
            highlightWord={q}
            whenTapped={({ slug }) =>
              NavigationService.navigate({ routeName: kinds[kind].routeName, params: { slug } })
            }
          />
        )}
      />
    </>
  );
});

/**
 * flex 1 shares the row equally between the tabs.
 */
const styles = StyleSheet.create({
  kinds: { flexDirection: 'row', height: 45, backgroundColor: '#fff' },
  kind: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: texts.text,
});
