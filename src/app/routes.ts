/*
 * Gathers the features' route tables into two, one for the main stack and one for the modal
 * screens, from which the navigators build their screens and look them up by name. Names must be
 * unique within a table: at a duplicate the later spread silently wins.
 */
import { accountModalRoutes } from '#/account/modalRoutes';
import { accountRoutes } from '#/account/routes';
import { assessmentRoutes } from '#/assessment/routes';
import { checklistRoutes } from '#/checklist/routes';
import { communityModalRoutes, communityRoutes } from '#/community/routes';
import { consultingRoutes } from '#/consulting/routes';
import type { DestinationIn } from '#/core/routes';
import { disciplineRoutes } from '#/discipline/routes';
import { highSchoolModalRoutes, highSchoolRoutes } from '#/highschool/routes';
import { homeRoutes } from '#/home/routes';
import { instituteRoutes } from '#/institute/routes';
import { meRoutes } from '#/me/routes';
import { opportunityRoutes } from '#/opportunity/routes';
import { pointsRoutes } from '#/points/routes';
import { scorelineRoutes } from '#/scoreline/routes';
import { volunteerRoutes } from '#/volunteer/routes';
import { webRoutes } from '#/widgets/web/routes';

/** The main stack's screens, feature by feature. */
export const mainRoutes = {
  ...webRoutes,
  ...accountRoutes,
  ...assessmentRoutes,
  ...checklistRoutes,
  ...communityRoutes,
  ...consultingRoutes,
  ...disciplineRoutes,
  ...highSchoolRoutes,
  ...homeRoutes,
  ...instituteRoutes,
  ...meRoutes,
  ...opportunityRoutes,
  ...pointsRoutes,
  ...scorelineRoutes,
  ...volunteerRoutes,
};

/**
 * Being in this table is what gives a route the modal frame and a place over the main stack.
 */
export const modalRoutes = { ...accountModalRoutes, ...communityModalRoutes, ...highSchoolModalRoutes };

/**
 * The intersection has the names of both tables as keys; a union would leave just the names they
 * share.
 */
export type Destination = DestinationIn<typeof mainRoutes & typeof modalRoutes>;
