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

/** All that the user plans, by kinds, and how it goes. */
export const ChecklistHome = observer(({ initialTab = 0 }: { initialTab?: number }) => {
  const appState = useAppState();
  const [store] = useState(() => new ChecklistsStore(Number(initialTab)));
  const { kind, page } = store;
  useEffect(() => store.show(Number(initialTab)), [store, initialTab]);

  usePageView('my_checklist');
  useRefreshOnFocus(() => store.lists[store.kind]!.refresh());

  /** A tab that is still to load says nothing. */
  function report(of: string) {
    const { segments: parts, view } = tabOf(of);
    if (!parts) Analytics.sendGAIView(view);
    else if (store.lists[of]!.value) Analytics.sendGAIView(`${view}_${segments[store.status[of]!].view}`);
  }
  function show(to: number) {
    const before = store.page;
    store.show(to);
    if (store.page !== before) report(store.kind);
  }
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
        onChangeTab={show}
        tabs={tabs.map(tab => ({
          key: tab.kind,
          title: I18n.t[tab.title],
          render() {
            if (tab.kind === 'statistics') {
              return <ChecklistStatisticsView onPressEnter={name => show(tabs.findIndex(one => one.kind === name))} />;
            }
            if (tab.kind === 'custom') return <CustomChecklistTab store={store} />;
            return <KindTab store={store} kind={tab.kind} onChoose={() => report(tab.kind)} />;
          },
        }))}
      />
    </NavigationView>
  );
});
