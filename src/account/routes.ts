/*
 * Joins the account's route maps into one; a name in two of them would take the later entry.
 */
import type { Routes } from '#/core/routes';
import { MyFeedback } from './Feedback';
import { resetRoutes } from './reset/routes';
import { settingsRoutes } from './settings/routes';

export const accountRoutes = {
  ...settingsRoutes,
  ...resetRoutes,
  feedback: { screen: () => MyFeedback },
} satisfies Routes;
