/*
 * Puts a search bar and four tabs together, cases, questions, tutorials and followed tags, and
 * offers them both inside the hub and on a screen of their own. The hub passes its recommendation
 * store in, while the screen obtains one by a hook; the shared part behaves the same with either.
 * It also keeps the dot on the last tab: the status is loaded on mount and cleared when the user
 * opens that tab.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { HomeSearchBar } from '#/cards/HomeSearchBar';
import { MessageButton } from '#/cards/MessageButton';
import { useAppState } from '#/core/useAppState';
import { type HomeRecommendationStore, useHomeRecommendationStore } from '#/data/configuration/HomeRecommendationStore';
import { TutorialCategories } from '#/discipline/tutorials/TutorialCategories';
import { I18n } from '#/i18n/I18n';
import { CaseList } from '#/opportunity/cases/CaseList';
import { BaseView } from '#/widgets/frame/BaseView';
import { GuideMask } from '#/widgets/frame/GuideMask';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { Spinner } from '#/widgets/frame/Spinner';
import { texts } from '#/widgets/frame/sharedStyles';
import { CustomScrollableTabView } from '#/widgets/tabs/CustomScrollableTabView';
import { HomeFollow } from './HomeFollow';
import { QAPage } from './QAPage';

/** The community as a tab of the hub. */
export const QAHome = observer(({ store }: { store: HomeRecommendationStore }) => {
  // The guide is drawn after the content so that it lies over it. It is shown here and not on the
  // separate screen, and closing it calls `setQa` of the user state.
  const { showQa, isAbroadStudy, setQa } = useAppState().userState;
  const { t } = I18n;
  return (
    <BaseView style={styles.page}>
      <Community store={store} />
      <GuideMask
        show={showQa}
        img="qa_modal"
        left={isAbroadStudy ? 0.7 : 0.5}
        title={t.qa_modal_title}
        content={t.qa_modal_content}
        button={t.modal_close}
        callback={setQa}
      />
    </BaseView>
  );
});

/** The same on a screen of its own, for links to it. */
export const QAHomeScreen = observer(() => {
  const store = useHomeRecommendationStore();
  return (
    <NavigationView title={I18n.t.main_tab_qa_2} options={{ shadow: false }} style={styles.page}>
      <Community store={store} />
    </NavigationView>
  );
});

/**
 * The open tab is held here, above the tab view, because the dot and the followed list both need
 * to know it. It also serves as `initialPage`: if the configuration loads again, the spinner
 * unmounts the tabs, and they come back at the tab that was open.
 */
const Community = observer(({ store }: { store: HomeRecommendationStore }) => {
  const appState = useAppState();
  const { newContentDotStore: dot } = appState;
  const [tab, setTab] = useState('case');
  const { t } = I18n;

  // Runs on mount and again only if the app state or its dot store is replaced. Without an account
  // there is no status to load.
  useEffect(() => {
    const account = appState.accountInfo?.account;
    if (account) dot.reloadFollowStatus(account);
  }, [appState, dot]);

  // True when the tab is open while its dot is lit. It therefore also covers a dot that lights up
  // after the tab was opened, as when the status arrives late.
  const isSeen = tab === 'follows' && dot.follows;
  // Clearing the dot turns `isSeen` false, so the effect runs once more, does nothing and settles.
  // A later dot would make it true again.
  useEffect(() => {
    const account = appState.accountInfo?.account;
    if (isSeen && account) dot.rmFollowsContentStatus(account);
  }, [appState, dot, isSeen]);

  // Messages and search stay usable while the configuration loads, as only the tabs are replaced
  // by the spinner.
  return (
    <>
      <HomeSearchBar rightElement={<MessageButton />} />
      {store.dynamicConfigsLoading ? (
        <Spinner />
      ) : (
        <CustomScrollableTabView
          initialPage={tab}
          onChangeTab={(_, key) => setTab(key)}
          tabsStyle={styles.tabs}
          tabStyle={styles.tab}
          tabBarTextStyle={styles.name}
          tabBarActiveTextStyle={styles.activeName}
          underlineStyle={styles.underline}
          tabs={[
            { key: 'case', title: t.cases, render: () => <CaseList /> },
            { key: 'qa', title: t.search_qa, render: () => <QAPage store={store} /> },
            { key: 'tutorial', title: t.topics_tutorial, render: () => <TutorialCategories /> },
            {
              key: 'follows',
              title: t.follow,
              badge: dot.follows,
              // The list needs to be told whether it is the open tab, since it reports a view and
              // looks for newly followed tags only while shown.
              render: () => <HomeFollow isShown={tab === 'follows'} />,
            },
          ]}
        />
      )}
    </>
  );
});

const styles = StyleSheet.create({
  page: { backgroundColor: '#fff' },
  tabs: { height: 42 },
  tab: { height: 42 },
  name: { ...texts.text, fontWeight: 'bold', color: 'rgba(0, 0, 0, 0.65)' },
  activeName: { ...texts.rowTitle, color: 'rgba(0, 0, 0, 0.85)' },
  underline: { width: 10 },
});
