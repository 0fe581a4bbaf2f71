/*
 * Makes the log-in flow available as the modal route auth_flows.
 */
import type { Routes } from '#/core/routes';
import { AuthFlowsStackNavigator } from './login/AuthFlowsStackNavigator';

export const accountModalRoutes = {
  auth_flows: { screen: () => AuthFlowsStackNavigator },
} satisfies Routes;
