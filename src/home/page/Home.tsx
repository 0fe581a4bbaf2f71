/*
 * Draws the home tab: a search bar and `KingBar` above three inner tabs, with a floating button
 * over them. The scene decides which inner tab comes first, and a new scene builds the tabs again.
 * The selected key is kept in `tab`, which decides what a refresh does, which page view is sent
 * and whether scrolling counts. The hub reaches in through `ref`, while `homeRefreshStore` is told
 * of the tab and the scroll position.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type ScrollEvent, StyleSheet, View } from 'react-native';
import { HomeSearchBar } from '#/cards/HomeSearchBar';
import { MessageButton } from '#/cards/MessageButton';
import { SwiperBanner } from '#/cards/SwiperBanner';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { screen } from '#/core/screen';
import { useAppState } from '#/core/useAppState';
import type { HomeRecommendationStore } from '#/data/configuration/HomeRecommendationStore';
import { onPressSlide } from '#/data/configuration/onPressSlide';
import { I18n } from '#/i18n/I18n';
import { BaseView } from '#/widgets/frame/BaseView';
import { Spinner } from '#/widgets/frame/Spinner';
import { texts } from '#/widgets/frame/sharedStyles';
import { CustomScrollableTabView } from '#/widgets/tabs/CustomScrollableTabView';
import { beginsWithLectures } from '../startHub';
import { HomeRecommendation, type HomeRecommendationRef } from '../stream/HomeRecommendation';
import type { HomePage, Hub } from '../tabs';
import { GuanJiaButton } from './GuanJiaButton';
import { HomeOpportunity } from './HomeOpportunity';
import { KingBar } from './KingBar';

const PROGRAMS = 'recommended_program';
const LECTURES = 'recommended_opportunity';
/**
 * Tab key, page view name and opportunity kind at once, so changing the value changes all three.
 */
const RESEARCH = 'home_research_internship';

/**
 * Programmes have no name here, so the lookup gives `undefined` for them.
 */
const pageViews: Record<string, string> = {
  [LECTURES]: 'home_opportunity_list',
  [RESEARCH]: RESEARCH,
};

/** The home tab: programmes, lectures and research internships for the user's plan. */
export const Home = observer(
  ({
    store,
    changeHomeTab,
    ref,
  }: {
    store: HomeRecommendationStore;
    changeHomeTab: Hub['changeHomeTab'];
    ref?: Ref<HomePage>;
  }) => {
    const appState = useAppState();
    const { userState, homeRefreshStore, toolBoxStore, newContentDotStore } = appState;
    const { scene } = userState;
    const [plan, setPlan] = useState<typeof scene>();
    const [tab, setTab] = useState(PROGRAMS);
    // Set while rendering, not in an effect: React renders again before it mounts the children, so
    // the tabs keyed by the new scene already get the right `initialPage`. The comparison stops
    // this from looping. `plan` starts as `undefined`, so the first known scene passes through
    // here too.
    if (plan !== scene) {
      setPlan(scene);
      setTab(beginsWithLectures(userState) ? LECTURES : PROGRAMS);
    }
    const programs = useRef<HomeRecommendationRef>(null);

    useEffect(() => {
      toolBoxStore.init(scene);
    }, [toolBoxStore, scene]);
    // The follow status needs an account, so without one only the refresh state is reset.
    useEffect(() => {
      homeRefreshStore.reset();
      const account = appState.accountInfo?.account;
      if (account) newContentDotStore.reloadFollowStatus(account);
    }, [appState, homeRefreshStore, newContentDotStore]);

    // Used both for a turn to another inner tab and when the hub asks for the page view of the
    // current one.
    function show(key: string) {
      homeRefreshStore.setTab(key);
      Analytics.sendGAIView(pageViews[key]);
    }
    // There is no dependency list, so the handle is made anew on each render. With an empty list
    // it would keep the first `tab` and report or refresh the wrong one.
    useImperativeHandle(ref, () => ({
      sendGA: () => show(tab),
      // Only the programmes can be refreshed from outside; with another tab selected this does
      // nothing.
      refresh: () => tab === PROGRAMS && programs.current?.refresh(),
    }));

    // The list may still glide when the user has turned to another tab.
    const scrolled = ({ nativeEvent }: ScrollEvent) =>
      tab === PROGRAMS && homeRefreshStore.setBeyondHeight(nativeEvent.contentOffset.y > screen.height);
    const openToolbox = () => changeHomeTab('toolbox', 1);

    return (
      <BaseView>
        <HomeSearchBar rightElement={<MessageButton />} style={styles.search} />
        <KingBar />
        {/* Another plan builds the tabs anew. They load beside the configuration. */}
        <View key={scene} style={styles.page}>
          <CustomScrollableTabView
            initialPage={tab}
            onChangeTab={(_, key) => {
              // A report of the tab that is already selected would otherwise count as another page
              // view.
              if (key === tab) return;
              setTab(key);
              show(key);
            }}
            tabsStyle={styles.tabs}
            tabBarTextStyle={styles.tab}
            tabBarActiveTextStyle={styles.activeTab}
            underlineStyle={styles.underline}
            tabs={[
              {
                key: PROGRAMS,
                title: I18n.t.home_zhaosheng_program,
                // The banner is the list's header and so scrolls away with the programmes. Only
                // this tab passes `onScroll`, which is why the scroll position speaks for the
                // programmes alone.
                render: () => (
                  <HomeRecommendation
                    ref={programs}
                    stream="home"
                    store={store}
                    onScroll={scrolled}
                    listHeader={
                      <SwiperBanner
                        slide={store.configs.topBanner('default')}
                        onPressSlide={slide => onPressSlide(slide, appState)}
                        style={styles.banner}
                      />
                    }
                  />
                ),
              },
              {
                key: LECTURES,
                title: I18n.t.home_lecture_news,
                // The kind differs from the tab's key here, unlike for the research tab below.
                render: () => <HomeOpportunity kind="home_lecture" openToolbox={openToolbox} />,
              },
              {
                key: RESEARCH,
                title: I18n.t.home_research_news,
                render: () => <HomeOpportunity kind={RESEARCH} openToolbox={openToolbox} />,
              },
            ]}
          />
          {store.dynamicConfigsLoading && <Spinner style={styles.cover} />}
        </View>
        <GuanJiaButton />
      </BaseView>
    );
  },
);

/**
 * `cover` is opaque and fills `page`, so the tabs mounted beneath it stay hidden until the
 * configuration is there. The search bar and `KingBar` lie outside `page` and remain in use
 * meanwhile.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: '#fff' },
  // Begins where the banner and the cards do.
  search: { paddingHorizontal: 12 },
  banner: { marginVertical: 8 },
  tabs: { height: 42 },
  tab: { ...texts.text, fontWeight: 'bold', color: Colors.text_lv3 },
  activeTab: texts.rowTitle,
  underline: { width: 10 },
});
