import type { Routes } from '#/core/routes';
import { Guide } from './Guide';
import { MainTab } from './MainTab';

export const homeRoutes = {
  main_tab: { screen: () => MainTab },
  gps: { screen: () => Guide, path: 'gps' },
} satisfies Routes;
