/*
 * Maps route names to the screens of the points shop and its campus community. Each entry holds a
 * function that returns the component, and the keys are the names that screens hand to
 * NavigationService.navigate.
 */
import type { Routes } from '#/core/routes';
import { QvStore, QvStoreGoodsDetails } from './gifts';
import { QvStoreInviteFriends, QvStoreShareService } from './invitations';
import { QvStorePointDetails } from './Ledger';
import { MarketWebview } from './MarketWebview';
import { QvStoreMyOrder, QvStoreOrderDetails } from './orders';
import { QvStoreExchange } from './QvStoreExchange';
import { QvStoreHome } from './QvStoreHome';
import { QvStoreQA } from './QvStoreQA';
import { QvStoreTVJCommunity } from './tavi/Community';
import { QvStoreTVJIntroduction } from './tavi/Introduction';
import { QvStoreTVJJoinForm } from './tavi/JoinForm';
import { QvStoreTVJNotice, QvStoreTVJTeam } from './tavi/lists';
import { QvStoreTVJMission } from './tavi/Missions';
import { QvStoreTVJMissionDetails, QvStoreTVJMissionProgress } from './tavi/mission';

/**
 * Callers repeat these keys as strings: Colleagues opens 'qvstore_tvj_team', for instance, so a
 * key must change together with its callers. The arrow functions read the imported component when
 * called, not while this module loads, so an import cycle through a screen does not leave
 * undefined here. With satisfies the object is checked against Routes yet keeps its exact keys in
 * its type.
 */
export const pointsRoutes = {
  market_webview: { screen: () => MarketWebview },
  qvstore_home: { screen: () => QvStoreHome, path: 'qvstore_home' },
  qvstore: { screen: () => QvStore },
  qvstore_goods_details: { screen: () => QvStoreGoodsDetails },
  qvstore_exchange: { screen: () => QvStoreExchange },
  qvstore_my_order: { screen: () => QvStoreMyOrder },
  qvstore_order_details: { screen: () => QvStoreOrderDetails },
  qvstore_point_details: { screen: () => QvStorePointDetails },
  qvstore_invite_friends: { screen: () => QvStoreInviteFriends },
  qvstore_share_service: { screen: () => QvStoreShareService },
  qvstore_qa: { screen: () => QvStoreQA },
  qvstore_tvj_introduction: { screen: () => QvStoreTVJIntroduction },
  qvstore_tvj_join_form: { screen: () => QvStoreTVJJoinForm },
  qvstore_tvj_community: { screen: () => QvStoreTVJCommunity },
  qvstore_tvj_team: { screen: () => QvStoreTVJTeam },
  qvstore_tvj_notice: { screen: () => QvStoreTVJNotice },
  qvstore_tvj_mission: { screen: () => QvStoreTVJMission },
  qvstore_tvj_mission_details: { screen: () => QvStoreTVJMissionDetails },
  qvstore_tvj_mission_progrss: { screen: () => QvStoreTVJMissionProgress },
} satisfies Routes;
