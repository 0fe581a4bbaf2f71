import { accountRoutes } from '#/account/routes';
import type { DestinationIn } from '#/core/routes';
import { webRoutes } from '#/widgets/web/routes';
import { unbuilt } from './unbuilt.routes';

/** The main stack's screens, feature by feature. */
export const mainRoutes = { ...unbuilt, ...webRoutes, ...accountRoutes };

export const modalRoutes = {};

export type Destination = DestinationIn<typeof mainRoutes & typeof modalRoutes>;
