/*
 * Maps each route name of the institute screens to a function that gives its component and, for
 * some, a path pattern whose parts after a colon are the screen's parameters. `satisfies` checks
 * the table against `Routes` and still keeps the exact names and paths in its type.
 */
import type { Routes } from '#/core/routes';
import { Admissions } from './brief/Admissions';
import { AdmissionsArticle } from './brief/AdmissionsArticle';
import { Alumnus } from './brief/Alumnus';
import { Department } from './brief/Department';
import { Faculty } from './brief/Faculty';
import { Introduction } from './brief/Introduction';
import { InstitutePage } from './InstitutePage';
import { GraduationPage } from './information/Graduation';
import { ChineseInformation, ForeignInformation } from './information/InformationPage';
import { InstituteList } from './list/InstituteList';
import { InstituteSearchPage } from './list/InstituteSearchPage';
import { ChineseInstitute } from './older/ChineseInstitute';
import { ForeignInstitute } from './older/ForeignInstitute';

/**
 * Each component stands behind an arrow function, so its import is read when `screen()` is called
 * and not while this module loads; a screen may thus import code that leads back here. The names
 * in a path must match the params given on navigation: `{ slug, defaultTab: 'community' }` fills
 * `:slug` and `:defaultTab`.
 */
export const instituteRoutes = {
  institute: { screen: () => InstitutePage, path: 'institute/:slug/:defaultTab/:entranceChannelTabKey' },
  institute_list: { screen: () => InstituteList, path: 'institute_list/:rankingKey/:countryKey/:fosKey' },
  institute_search: { screen: () => InstituteSearchPage },
  institute_info_chinese: { screen: () => ChineseInformation },
  institute_info_foreign: { screen: () => ForeignInformation },
  institute_in_biye: { screen: () => GraduationPage, path: 'institute_in_biye/:slug' },
  institute_in_jianjie: { screen: () => Introduction, path: 'institute_in_jianjie/:slug' },
  institute_in_jianjie_person: { screen: () => Alumnus },
  institute_in_zhaosheng: { screen: () => Admissions, path: 'institute_in_zhaosheng/:slug' },
  institute_admissions_detail: { screen: () => AdmissionsArticle, path: 'institute_admissions_detail/:slug/:id' },
  institute_in_shizi: { screen: () => Faculty, path: 'institute_in_shizi/:slug' },
  institute_academic_detail: { screen: () => Department },
  c_institute: { screen: () => ChineseInstitute },
  f_institute: { screen: () => ForeignInstitute },
} satisfies Routes;
