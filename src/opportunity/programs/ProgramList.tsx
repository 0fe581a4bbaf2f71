/*
 * Lists degree programmes with filters for field of study and degree, both as a part for other
 * pages and as a page with its own frame. A tap opens the programme or hands it to onSelect, and
 * that callback travels along in route params, so one choice can run across several pages. The
 * degrees on offer are settled when the list first appears; they fill the menu and also define
 * what a request for all degrees contains.
 */
import { type ComponentProps, useState } from 'react';
import { StyleSheet } from 'react-native';
import { openProgram, ProgramItemV2 } from '#/cards/ProgramItem';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { settings } from '#/core/settings';
import { useAppState } from '#/core/useAppState';
import { getMajorOptions } from '#/data/content/fos/majors';
import type { Program } from '#/data/content/program/Program';
import { searchProgram } from '#/data/content/program/programs';
import { degrees, wordFor } from '#/data/content/program/words';
import { I18n } from '#/i18n/I18n';
import { SearchItem } from '#/widgets/frame/barItems';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { EmptyContentView } from '#/widgets/lists/emptyViews';
import { FilteredList } from '#/widgets/lists/FilteredList';
import type { SearchTab } from '#/widgets/search/SearchTab';
import { useLastQuery } from '../useLastQuery';

interface Props extends Partial<SearchTab> {
  /** Programmes of this institute alone. */
  instituteSlug?: string;
  /** The field of study that is chosen at first. */
  fosKey?: string;
  /** The degrees on offer; without them those that suit what the user plans. */
  degreeKeys?: string[];
  /** In place of opening the programme. */
  onSelect?: (program: Program) => void;
}

/** Degree programmes by field of study and degree, as part of another page. */
export function ProgramList({ emptyQueryComponent, ...list }: Props) {
  // Without an emptyQueryComponent the list appears even if nothing was searched, and then shows
  // programmes regardless of text.
  const hasSearched = useLastQuery(list.q) !== '';
  return !hasSearched && emptyQueryComponent ? emptyQueryComponent : <FilteredPrograms {...list} />;
}

function FilteredPrograms({
  q,
  instituteSlug,
  fosKey,
  degreeKeys,
  onSelect,
  emptyResultComponent,
  listStyle,
  menuContainerStyle,
}: Omit<Props, 'emptyQueryComponent'>) {
  const { isBenKeLiuXue, isShuoBoLiuXue } = useAppState().userState;
  // Degrees given by the caller win over those from the user's plans. If only isBenKeLiuXue is
  // set, master and phd drop out and ['undergrad'] remains; if neither flag is set, all three are
  // offered. As state, the choice stays the same when the user's plans change while the list is
  // open.
  const [offered] = useState(
    () => degreeKeys ?? [...(isShuoBoLiuXue ? [] : ['undergrad']), ...(isBenKeLiuXue ? [] : ['master', 'phd'])],
  );

  // Both menus wait for the fields of study: if these fail to load, there are no filters. The key
  // 'all' is no degree of its own and must be turned back into the offered ones before a request.
  async function getFilters() {
    const { options: fos } = await getMajorOptions({ withAll: true });
    const all = { key: 'all', title: I18n.t.select_program_apply_degree };
    return { fos, degree: [all, ...offered.map(key => ({ key, title: wordFor(degrees, key) }))] };
  }
  // For 'all' the request names each offered degree, such as ['master', 'phd'], so programmes of
  // other degrees stay out; a single choice goes out as ['master']. An empty q becomes null. The
  // preset selects fosKey once the filters have loaded. Rows are keyed by threadID and docId
  // together.
  return (
    <FilteredList
      load={getFilters}
      preset={{ fos: fosKey }}
      menu={{ style: menuContainerStyle }}
      request={searchProgram}
      variables={({ fos, degree }) => ({
        q: q || null,
        field_of_study: fos,
        degree: degree === 'all' ? offered : [degree],
        institute_slug: instituteSlug,
      })}
      renderItem={({ item }) => (
        <ProgramItemV2
          program={item}
          highlightWord={q}
          whenTapped={() => (onSelect ? onSelect(item) : openProgram(item.docId))}
          style={styles.card}
        />
      )}
      keyExtractor={({ threadID, docId }) => threadID + docId}
      ItemSeparatorComponent={null}
      ListEmptyComponent={
        emptyResultComponent ?? (
          <EmptyContentView text={I18n.t.we_did_not_find_much_try_other_ways} style={styles.list} />
        )
      }
      style={[styles.list, listStyle]}
      contentContainerStyle={styles.cards}
    />
  );
}

/** Lets the user choose one of an institute's programmes. */
export const chooseProgramOf =
  (onSelect: (program: Program) => void, fosKey?: string) =>
  ({ slug }: { slug: string }) =>
    NavigationService.navigate({
      routeName: 'select_program_list',
      params: { title: ' ', instituteSlug: slug, fosKey, onSelect },
    });

/** All programmes, or those of an institute. */
export function ProgramListPage({ title, ...list }: ComponentProps<typeof ProgramList> & { title?: string }) {
  // The search page gets both, so that a search from here stays within the institute and still
  // hands the programme to the caller instead of opening it.
  const { instituteSlug, onSelect } = list;
  const { t } = I18n;
  return (
    <NavigationView
      title={title ?? t.home_grid_apply}
      right={
        <>
          <SearchItem
            label={t.offer_type_major_or_college_name}
            to={{ routeName: 'program_search', params: { instituteSlug, onSelect } }}
          />
          <ShareItem
            icon="share-square-o"
            content={{
              title: t.programs_list,
              link: `${settings.siteHost}apply-cn/?country=us`,
              thumbImageUrl: 'QvLogo',
            }}
          />
        </>
      }
      options={{ shadow: false }}
    >
      <ProgramList {...list} />
    </NavigationView>
  );
}

const styles = StyleSheet.create({
  list: { backgroundColor: Colors.ground },
  cards: { paddingBottom: 10 },
  card: { marginTop: 8, marginHorizontal: 12 },
});
