/*
 * Draws the tabs of the checklist home that hold lists: one for kinds split into segments, one for
 * the user's own checklists. Both load through `useList` into the lists that the shared store
 * owns, and draw what `store.shown` filters and sorts. Choosing a segment changes only the store,
 * so nothing is fetched for it. Adding a custom checklist saves it first and then reloads the
 * list.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { FlatList, ScrollView, StyleSheet, Text, View } from 'react-native';
import { askText } from '#/core/askText';
import { Colors } from '#/core/colors';
import { screen } from '#/core/screen';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import { addChecklist } from '#/data/content/checklists';
import { I18n } from '#/i18n/I18n';
import { ShadowButton } from '#/widgets/buttons/buttons';
import { Loaded } from '#/widgets/frame/Loaded';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { pageEdge, sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { EmptyContentView, RetryLine } from '#/widgets/lists/emptyViews';
import { SegmentedControl } from '#/widgets/tabs/SegmentedControl';
import type { ChecklistsStore } from './ChecklistsStore';
import { ChecklistCard } from './cards';
import { type ListKind, segments, tabOf } from './kinds';

/** Loads the tab's list when it is first shown, and again for another account. */
function useList(store: ChecklistsStore, kind: ListKind) {
  // The list belongs to the store and not to the tab, so the home screen can refresh it and count
  // its rows as well.
  const { userState, uuid } = useAppState();
  const { stage } = userState;
  const list = store.lists[kind]!;
  // Runs again when the stage or the account changes, since both are part of what is asked for.
  useEffect(() => {
    list.load({ kind, stage, uuid });
  }, [list, kind, stage, uuid]);
  return list;
}

/** Stands above the checklists that a failed reload has left as they were. */
const Outdated = observer(({ list }: { list: ReturnType<typeof useList> }) =>
  !list.refreshing && list.failure ? <RetryLine onPress={list.refresh} /> : null,
);

interface KindProps {
  store: ChecklistsStore;
  kind: ListKind;
  /** The user has chosen another segment. */
  onChoose: () => void;
}

/** Checklists of one kind: those in progress, done or overdue. */
export const KindTab = observer(({ store, kind, onChoose }: KindProps) => {
  const list = useList(store, kind);
  // How many segments this kind uses, counted from the first. The place of a segment is also the
  // status it stands for: with a count of 2 and checklists of status 0, 0 and 1, the labels start
  // with "2" and "1", and a third segment is left out. The same count divides the width between
  // the page edges.
  const count = tabOf(kind).segments;
  return (
    <Loaded from={list}>
      {all => (
        <View style={sharedStyles.ground}>
          <SegmentedControl
            values={segments
              .slice(0, count)
              .map(({ title }, status) => `${all.filter(one => one.status === status).length} ${I18n.t[title]}`)}
            selectedIndex={store.status[kind]}
            tintColor={Colors.themeRed}
            onChange={status => {
              // The store must change first: `onChoose` leads to a report that reads the chosen
              // segment from it, and would otherwise name the previous one.
              store.choose(kind, status);
              onChoose();
            }}
            style={styles.segments}
            itemStyle={{ width: (screen.width - 2 * pageEdge) / count, height: 32 }}
            itemTextStyle={styles.segmentText}
          />
          <Outdated list={list} />
          <FlatList
            data={store.shown(kind)}
            keyExtractor={({ id }) => id}
            ListEmptyComponent={<EmptyContentView style={styles.nothing} />}
            renderItem={({ item }) =>
              item.kindKey && item.kindKey !== 'custom' ? <ChecklistCard checklist={item} /> : null
            }
          />
        </View>
      )}
    </Loaded>
  );
});

/** Checklists that the user has made without any source, the newest first. */
export const CustomChecklistTab = observer(({ store }: { store: ChecklistsStore }) => {
  const appState = useAppState();
  const list = useList(store, 'custom');
  const { t } = I18n;
  // Waits for the reload as well, so the action lasts until the new checklist can be in the list.
  // If saving fails, nothing is reloaded.
  const add = useAction(async (title: string) => {
    await addChecklist({ title, source_kind: 'custom', source_referer: 'custom' });
    await list.refreshChanged();
  });
  // An empty answer, or none, adds nothing. It runs through `withAccount`, since the checklist is
  // kept for an account.
  async function ask() {
    const title = await askText(t.checklist_create_custom_checklist);
    if (title) add.run(title);
  }
  return (
    <Loaded from={list}>
      {all => (
        <ScrollView style={sharedStyles.ground} contentContainerStyle={styles.page} scrollEnabled={all.length > 0}>
          <Outdated list={list} />
          {store.shown('custom').map(one => (
            <ChecklistCard key={one.id} checklist={one} />
          ))}
          {all.length === 0 && <Text style={styles.empty}>{t.checklist_custom_empty}</Text>}
          <ShadowButton
            title={t.checklist_personal}
            onPress={() => withAccount(appState, ask)}
            style={{ marginTop: all.length ? 20 : 30 }}
          />
          <LoadingOverlay visible={add.busy} />
        </ScrollView>
      )}
    </Loaded>
  );
});

const styles = StyleSheet.create({
  segments: { margin: pageEdge },
  segmentText: { fontSize: 14 },
  nothing: { backgroundColor: Colors.ground },
  page: { paddingVertical: 10 },
  empty: { ...texts.text, marginTop: 150, marginHorizontal: pageEdge, textAlign: 'center', color: Colors.text_lv3 },
});
