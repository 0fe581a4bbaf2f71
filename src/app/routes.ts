import { accountModalRoutes } from '#/account/modalRoutes';
import { accountRoutes } from '#/account/routes';
import { communityModalRoutes, communityRoutes } from '#/community/routes';
import type { DestinationIn } from '#/core/routes';
import { homeRoutes } from '#/home/routes';
import { instituteRoutes } from '#/institute/routes';
import { positionRoutes } from '#/me/position/routes';
import { opportunityRoutes } from '#/opportunity/routes';
import { scorelineRoutes } from '#/scoreline/routes';
import { webRoutes } from '#/widgets/web/routes';
import { unbuilt } from './unbuilt.routes';

/** The main stack's screens, feature by feature. */
export const mainRoutes = {
  ...unbuilt,
  ...webRoutes,
  ...accountRoutes,
  ...communityRoutes,
  ...homeRoutes,
  ...instituteRoutes,
  ...opportunityRoutes,
  ...positionRoutes,
  ...scorelineRoutes,
};

export const modalRoutes = { ...accountModalRoutes, ...communityModalRoutes };

export type Destination = DestinationIn<typeof mainRoutes & typeof modalRoutes>;
