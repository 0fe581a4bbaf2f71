/*
 * Ties the route names of the home screens to functions that return their components.
 */
import type { Routes } from '#/core/routes';
import { Guide } from './Guide';
import { MainTab } from './MainTab';
import { OverallSearchPage } from './search/OverallSearchPage';
import { SearchOverall } from './search/SearchOverall';
import { ToolBox } from './toolbox/ToolBox';

/**
 * satisfies checks the entries against Routes but keeps the exact route names in the type.
 */
export const homeRoutes = {
  main_tab: { screen: () => MainTab },
  tool_box: { screen: () => ToolBox },
  home_search: { screen: () => SearchOverall },
  overallsearch: { screen: () => OverallSearchPage },
  gps: { screen: () => Guide, path: 'gps' },
} satisfies Routes;
