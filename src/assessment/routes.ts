/*
 * Merges the screens shared by the assessments with the route tables of four kinds into one table.
 * Where a name occurs twice, the later spread wins; `satisfies` checks the shape yet keeps the
 * exact route names.
 */
import type { Routes } from '#/core/routes';
import { abroadRoutes } from './abroad/routes';
import { careerRoutes } from './career/routes';
import { MajorPicker } from './frame/MajorPicker';
import { ProvinceSelect } from './frame/ProvinceSelect';
import { gaokaoRoutes } from './gaokao/routes';
import { AssessmentHome } from './home/AssessmentHome';
import { scoreRoutes } from './score/routes';

export const assessmentRoutes = {
  assessment_home_list: { screen: () => AssessmentHome },
  assessment_select_fos_category: { screen: () => MajorPicker, noSwipe: true },
  assessment_ability_province_select: { screen: () => ProvinceSelect, noSwipe: true },
  ...careerRoutes,
  ...abroadRoutes,
  ...gaokaoRoutes,
  ...scoreRoutes,
} satisfies Routes;
