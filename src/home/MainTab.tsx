import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { AppState, Image, StyleSheet, Text, View } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { afterInteractions } from '#/core/interactions';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { useHomeRecommendationStore } from '#/data/configuration/HomeRecommendationStore';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { QvTabNavigator, QvTabNavigatorItem } from '#/widgets/frame/QvTabNavigator';
import { openPush } from './openPush';
import { HomeModalManage } from './prompts/HomeModalManage';
import { type HomePage, type Hub, type TabKey, tabs, tabsFor } from './tabs';
import { useDeepLinks } from './useDeepLinks';

/** The hub: the first screen of the app, below all others. */
export const MainTab = observer(() => {
  const appState = useAppState();
  const { userState, homeRefreshStore, bookmarksStore, mainTabUnread } = appState;
  const store = useHomeRecommendationStore();
  const [shown, show] = useState<{ key: TabKey; part?: number }>({ key: 'home' });
  const home = useRef<HomePage>(null);

  const keys = tabsFor(userState);
  // The tab shown last may not be there for the user's new plan.
  const selected = keys.includes(shown.key) ? shown.key : 'home';

  useDeepLinks(appState);
  useEffect(() => {
    const { resume } = appState;
    appState.resume = undefined;
    // The stack opens nothing before its first screen is there.
    if (resume) afterInteractions().then(() => NavigationService.navigate(resume));
  }, [appState]);
  useEffect(() => {
    openPush(userState);
    // The app may still run when a notification brings it to the front.
    const listener = AppState.addEventListener('change', state => {
      if (state === 'active') openPush(userState);
    });
    return () => listener.remove();
  }, [userState]);
  const comeIntoView = useCallback(() => {
    store.reloadHomeDynamicConfigs(userState.scene);
    if (selected === 'home') home.current?.sendGA();
    Analytics.sendGAIView(tabs[selected].view?.(userState));
    if (selected === 'me') bookmarksStore.realoadActionSummary();
  }, [store, userState, bookmarksStore, selected]);

  const changeHomeTab = useCallback(
    (key: TabKey, part?: number) => {
      appState.reloadMessageUnreadNum();
      show(current => (key === current.key && part === undefined ? current : { key, part }));
    },
    [appState],
  );

  function press(key: TabKey) {
    if (key === 'home' && selected === 'home' && home.current) return home.current.refresh();
    if (key === 'me') {
      // When the tab comes to show, it asks for the points by itself.
      if (selected === 'me') appState.qvStore.user.refresh();
      runInAction(() => {
        appState.mainTabUnread = false;
      });
    }
    changeHomeTab(key);
  }

  const hub = { home, store, selected, toolboxPart: shown.part, changeHomeTab };
  const canRefresh = selected === 'home' && homeRefreshStore.beyondHeight;
  return (
    <>
      <ForPlan onView={comeIntoView}>
        <QvTabNavigator>
          {keys.map(key => {
            const { title, icon, selectedIcon, page } = tabs[key];
            const isRefresh = key === 'home' && canRefresh;
            return (
              <QvTabNavigatorItem
                key={key}
                title={isRefresh ? undefined : I18n.t[title]}
                selectedTitleStyle={styles.selected}
                renderIcon={() => <Image source={picture(icon)} />}
                renderSelectedIcon={() =>
                  isRefresh ? <HomeRefreshTabButton /> : <Image source={picture(selectedIcon)} />
                }
                renderBadge={() => key === 'me' && mainTabUnread && <View style={styles.dot} />}
                selected={key === selected}
                onPress={() => press(key)}
              >
                <Page draw={page} hub={hub} />
              </QvTabNavigatorItem>
            );
          })}
        </QvTabNavigator>
      </ForPlan>
      <HomeModalManage />
    </>
  );
});

/** After the questions about the user's plan the app starts anew: until then there is no hub below them. */
const ForPlan = observer(({ onView, children }: { onView: () => void; children: ReactNode }) => {
  const { scene } = useAppState().userState;
  const isFocused = useIsFocused();
  const [plan, follow] = useState(scene);
  const isAsked = !isFocused && NavigationService.getRoutes().some(({ routeName }) => /^position/.test(routeName));
  if (!isAsked && plan !== scene) follow(scene);
  const isCurrent = plan === scene;
  useFocusEffect(
    useCallback(() => {
      if (isCurrent) onView();
    }, [isCurrent, onView]),
  );
  return isCurrent && children;
});

/** A component of its own, so that a tab's page is loaded when the tab is first shown. */
const Page = ({ draw, hub }: { draw: (hub: Hub) => ReactNode; hub: Hub }) => draw(hub);

/** Stands in place of the home tab's icon once its list is scrolled far down. */
const HomeRefreshTabButton = () => (
  <View style={styles.refresh}>
    <Image source={picture('home_refresh_icon')} />
    <Text style={styles.refreshText}>{I18n.t.refresh}</Text>
  </View>
);

const styles = StyleSheet.create({
  selected: { color: Colors.text_lv1 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Colors.text_lv1 },
  refresh: { alignItems: 'center', paddingTop: 1, gap: 4 },
  refreshText: { fontSize: 10, color: Colors.themeRed },
});
