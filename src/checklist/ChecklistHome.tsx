/*
 * Shows the user's checklists in tabs that share one store, which holds the current page, the
 * chosen segment and the list of each tab. Changes of page made by the user go through `show`,
 * which moves the store and then sends the analytics view. The "manage" button follows the store
 * too: it appears only while the current tab has something to show, and hands its kind and segment
 * to the manager.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { useRefreshOnFocus } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { withAccount } from '#/core/withAccount';
import { I18n } from '#/i18n/I18n';
import { RightItem } from '#/widgets/frame/barItems';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { CustomScrollableTabView } from '#/widgets/tabs/CustomScrollableTabView';
import { ChecklistsStore } from './ChecklistsStore';
import { CustomChecklistTab, KindTab } from './ChecklistTabs';
import { type ListKind, segments, tabOf, tabs } from './kinds';
import { ChecklistStatisticsView } from './statistics/ChecklistStatisticsView';

/** A tab that is still to load says nothing. */
function report({ lists, status }: ChecklistsStore, kind: string) {
  // Kinds without segments send their plain view at once. The others wait for their list and add
  // the segment's own view, so the result reads `view_segment`.
  const { segments: parts, view } = tabOf(kind);
  if (!parts) Analytics.sendGAIView(view);
  else if (lists[kind]!.value) Analytics.sendGAIView(`${view}_${segments[status[kind]!].view}`);
}

/**
 * The page is compared afterwards because the store may settle on another page than the one asked
 * for. A call that leaves the page as it was sends nothing.
 */
function show(store: ChecklistsStore, to: number) {
  const before = store.page;
  store.show(to);
  if (store.page !== before) report(store, store.kind);
}

const pagesOf = (store: ChecklistsStore) =>
  tabs.map(({ kind, title }) => ({
    key: kind,
    title: I18n.t[title],
    render() {
      if (kind === 'statistics') {
        // An unknown name gives -1, which the store turns into page 0.
        const indexOf = (name: string) => tabs.findIndex(one => one.kind === name);
        return <ChecklistStatisticsView onPressEnter={name => show(store, indexOf(name))} />;
      }
      if (kind === 'custom') return <CustomChecklistTab store={store} />;
      return <KindTab store={store} kind={kind} onChoose={() => report(store, kind)} />;
    },
  }));

/** All that the user plans, by kinds, and how it goes. */
export const ChecklistHome = observer(({ initialTab = 0 }: { initialTab?: number }) => {
  const appState = useAppState();
  // Made once for the life of the screen, so chosen segments and loaded lists outlast a redraw.
  const [store] = useState(() => new ChecklistsStore(Number(initialTab)));
  // Another tab draws none of them again.
  const [pages] = useState(() => pagesOf(store));
  const { kind, page } = store;
  // Follows an `initialTab` that changes while the screen is open. It goes straight to the store,
  // so no tab view is reported.
  useEffect(() => store.show(Number(initialTab)), [store, initialTab]);

  usePageView('my_checklist');
  // The kind is read when the refresh runs, so it is the tab then in front that reloads.
  useRefreshOnFocus(() => store.lists[store.kind]!.refresh());

  // Kinds without segments pass no status, and the manager then lists the whole kind.
  const manage = () =>
    NavigationService.navigate({
      routeName: 'checklist_manager',
      params: { tabKind: kind as ListKind, listStatus: tabOf(kind).segments ? store.status[kind] : undefined },
    });
  return (
    <NavigationView
      title={I18n.t.checklist}
      right={
        store.shown(kind).length > 0 && (
          <RightItem
            titleContent={{ title: I18n.t.manage }}
            tintColor={Colors.text_lv2}
            handler={() => withAccount(appState, manage)}
          />
        )
      }
    >
      <CustomScrollableTabView
        scrollWithoutAnimation
        initialPage={page}
        page={page}
        onChangeTab={to => show(store, to)}
        tabs={pages}
      />
    </NavigationView>
  );
});
