/*
 * Gathers the routes around the user's own account, among them profile, collections, messages,
 * history and campaign pages, into one table. The position routes are spread into it, so callers
 * find them under their own names at the same level. UserProfile relies on several of these names
 * when it navigates, for example 'my_thread_list' and 'send_message'.
 */
import type { Routes } from '#/core/routes';
import { GaokaoActivityPage } from './campaign/GaokaoActivityPage';
import { SettingInstituteAndFos } from './campaign/SettingInstituteAndFos';
import { UniversityCommunity } from './campaign/UniversityCommunity';
import { CollectionManager } from './collections/CollectionManager';
import {
  Bookmarks,
  MyCreations,
  MyFollowerList,
  MyFollowers,
  MyFollows,
  MyOpportunityList,
  MyThreadList,
  OthersMarkList,
} from './collections/screens';
import { MyHistories } from './history/MyHistories';
import { Conversations } from './messages/Conversations';
import { Messages } from './messages/Messages';
import { SendMessage } from './messages/SendMessage';
import { SystemMessage } from './messages/SystemMessage';
import { positionRoutes } from './position/routes';
import { UserProfile } from './profile/UserProfile';

/**
 * The spread comes first, so an entry below with the same name would replace a position route.
 * Each screen is a function, which puts off reading the imported component until the function is
 * called. Two names, marks_manager and creations_manager, lead to the same component.
 */
export const meRoutes = {
  ...positionRoutes,
  profile: { screen: () => UserProfile },
  bookmarks: { screen: () => Bookmarks },
  my_follows: { screen: () => MyFollows },
  my_creations: { screen: () => MyCreations },
  my_followers: { screen: () => MyFollowers },
  my_thread_list: { screen: () => MyThreadList },
  my_opportunity_list: { screen: () => MyOpportunityList },
  my_follower_list: { screen: () => MyFollowerList },
  others_mark_list: { screen: () => OthersMarkList },
  marks_manager: { screen: () => CollectionManager },
  creations_manager: { screen: () => CollectionManager },
  messages: { screen: () => Messages },
  conversations: { screen: () => Conversations },
  send_message: { screen: () => SendMessage },
  system_message: { screen: () => SystemMessage },
  my_histories: { screen: () => MyHistories },
  setting_institute_and_fos: { screen: () => SettingInstituteAndFos },
  university_community: { screen: () => UniversityCommunity },
  gaokao_activity_page: { screen: () => GaokaoActivityPage },
} satisfies Routes;
