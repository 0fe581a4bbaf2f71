import type { ReactNode, Ref } from 'react';
import { QAHome } from '#/community/home/QAHome';
import { QvPlusV2 } from '#/consulting/QvPlusV2';
import type { UserState } from '#/core/UserState';
import type { HomeRecommendationStore } from '#/data/configuration/HomeRecommendationStore';
import type { MessageKey } from '#/i18n/I18n';
import type { PictureName } from '#/images/picture';
import { MeHome } from '#/me/home/MeHome';
import { MarketWebview } from '#/points/MarketWebview';
import { Home } from './page/Home';
import { ToolBox } from './toolbox/ToolBox';

/** What the tab bar asks of the home page. */
export interface HomePage {
  /** For each time that the page comes into view: its page view, and for `HomeRefreshStore` the list that it shows. */
  sendGA(): void;
  refresh(): void;
}

/** What the tab bar gives to its pages. */
export interface Hub {
  home: Ref<HomePage>;
  /** One for the home page and the community. */
  store: HomeRecommendationStore;
  selected: TabKey;
  /** The part of the tool box that another page has asked for. */
  toolboxPart: number | undefined;
  changeHomeTab(key: TabKey, part?: number): void;
}

interface Tab {
  title: MessageKey;
  icon: PictureName;
  selectedIcon: PictureName;
  /** For analytics; the home page names its own. */
  view?: (userState: UserState) => string;
  page: (hub: Hub) => ReactNode;
}

export type TabKey = 'home' | 'toolbox' | 'plus' | 'qa' | 'market' | 'me';

export const tabs: Record<TabKey, Tab> = {
  home: {
    title: 'main_tab_home',
    icon: 'bt_home',
    selectedIcon: 'bt_home_highlighted',
    page: ({ home, store, changeHomeTab }) => <Home ref={home} store={store} changeHomeTab={changeHomeTab} />,
  },
  toolbox: {
    title: 'main_tab_toolbox',
    icon: 'bt_toolbox',
    selectedIcon: 'bt_toolbox_highlighted',
    view: () => 'toolbox',
    page: ({ selected, toolboxPart }) => <ToolBox isSelected={selected === 'toolbox'} part={toolboxPart} />,
  },
  plus: {
    title: 'main_tab_plus',
    icon: 'bt_qvplus',
    selectedIcon: 'bt_qvplus_highlighted',
    view: ({ isAbroadStudy }) => (isAbroadStudy ? 'qvplus_home2' : 'qvplus_home'),
    page: () => <QvPlusV2 canGoBack={false} />,
  },
  qa: {
    title: 'main_tab_qa_2',
    icon: 'bt_community',
    selectedIcon: 'bt_community_highlighted',
    view: () => 'qa_home',
    page: ({ store }) => <QAHome store={store} />,
  },
  market: {
    title: 'main_tab_market',
    icon: 'bt_market',
    selectedIcon: 'bt_market_highlighted',
    view: () => 'market',
    page: () => <MarketWebview title="商城" />,
  },
  me: {
    title: 'main_tab_profile',
    icon: 'bt_profile',
    selectedIcon: 'bt_profile_highlighted',
    view: () => 'my_home',
    page: () => <MeHome />,
  },
};

/** Which tabs there are depends on what the user plans. */
export function tabsFor({ isAbroadStudy, isGuoNeiShengXue }: UserState): TabKey[] {
  if (isAbroadStudy) return ['home', 'toolbox', 'plus', 'qa', 'me'];
  return ['home', 'toolbox', 'qa', isGuoNeiShengXue ? 'market' : 'plus', 'me'];
}
