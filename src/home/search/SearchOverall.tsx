/*
 * Runs a search page whose tabs share one word. A submit from the layout's field, a hot word or a
 * history chip ends in the same handler, which keeps the trimmed word in state; the tab pages then
 * get it together with common empty views and styles. The user's state decides which tabs exist,
 * and their position in that list doubles as the pager's page number, so both must keep one order.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { retryShown } from '#/core/retry';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { getTrendingTopic } from '#/data/configuration/queries';
import { I18n } from '#/i18n/I18n';
import { HistoryChips } from '#/widgets/search/HistoryChips';
import { HistoryKind, setHistory } from '#/widgets/search/history';
import { CustomScrollableTabView } from '#/widgets/tabs/CustomScrollableTabView';
import type { TabViewRef } from '#/widgets/tabs/TabView';
import { HotWords } from './HotWords';
import { SearchEmptyResultView } from './SearchEmptyResultView';
import { SearchLayout } from './SearchLayout';
import { type TabKey, tabs, tabsFor } from './tabs';

type Source = 'enter' | 'recommend' | 'hotkwd' | 'history';

/** The app's search: a tab for all kinds of content, and one for each. It runs when the user submits it. */
export const SearchOverall = observer(() => {
  const { userState } = useAppState();
  const { t, ten } = I18n;
  const hotWords = useLoad(getTrendingTopic, { scenario: userState.scene });
  const [q, setQ] = useState('');
  const pager = useRef<TabViewRef>(null);
  // A ref, because turning to a tab needs no redraw, while the next submit must read the latest
  // key for its event.
  const shown = useRef<TabKey>('home');
  const keys = tabsFor(userState);
  usePageView('search_home');

  function submit(text: string, source: Source) {
    Keyboard.dismiss();
    // Setting an equal word changes no state and so starts no request; this call is what lets a
    // repeated search ask again after a failure.
    if (text.trim() === q) retryShown();
    setQ(text.trim());
    // The event and the history take the text as typed, while the pages get it trimmed: ' a ' is
    // searched as 'a' but logged as 'keyword_ a '.
    Analytics.sendGAIEvent('operation', `search_${shown.current}_${source}`, `keyword_${text}`);
    if (text.trim()) setHistory({ kind: HistoryKind.Overall, text });
  }

  function turned(index: number) {
    const key = keys[index]!;
    // A report of the tab that already shows must not count as a change.
    if (key === shown.current) return;
    shown.current = key;
    Analytics.sendGAIEvent('operation', `change_${ten[tabs[key].title]}`, 'search_home');
  }

  const tab = {
    q,
    listStyle: styles.list,
    menuContainerStyle: styles.menu,
    emptyQueryComponent: (
      <ScrollView style={styles.start} keyboardDismissMode="on-drag" keyboardShouldPersistTaps="handled">
        <HotWords title={t.search_overall_search} words={hotWords} onPress={word => submit(word, 'hotkwd')} />
        <HistoryChips kind={HistoryKind.Overall} onPress={text => submit(text, 'history')} />
      </ScrollView>
    ),
    emptyResultComponent: <SearchEmptyResultView />,
    // Goes to the kind's tab if this user has one, else to its own search page with the word.
    // Without 'case' among the keys, it opens 'case_study_search'; a kind with neither, such as
    // 'news', does nothing.
    onPressMore(key: TabKey) {
      const { otherwise } = tabs[key];
      if (keys.includes(key)) pager.current?.goToPage(keys.indexOf(key));
      else if (otherwise) NavigationService.navigate({ routeName: otherwise, params: { q } });
    },
  };
  return (
    <SearchLayout value={q} onSubmit={submit}>
      <CustomScrollableTabView
        ref={pager}
        scrollWithoutAnimation
        onChangeTab={turned}
        tabBarTextStyle={styles.title}
        tabBarActiveTextStyle={styles.activeTitle}
        tabs={keys.map(key => {
          const { title, Page } = tabs[key];
          return { key, title: t[title], render: () => <Page {...tab} /> };
        })}
      />
    </SearchLayout>
  );
});

const styles = StyleSheet.create({
  title: { color: Colors.text_lv3 },
  activeTitle: { color: Colors.text_lv1 },
  start: { flex: 1, backgroundColor: '#fff' },
  list: { paddingTop: 6, backgroundColor: Colors.ground },
  menu: { borderBottomWidth: 0 },
});
