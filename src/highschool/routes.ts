/*
 * Ties route names to the screens of the high school section, in one table for ordinary screens
 * and another for those opened as modals. The screens navigate by these names rather than by
 * importing each other's components, so renaming a key means changing the `routeName` of its
 * callers too.
 */
import type { Routes } from '#/core/routes';
import { ReviewDetails } from './reviews/ReviewDetails';
import { ReviewForm } from './reviews/ReviewForm';
import { ReviewSent } from './reviews/ReviewSent';
import { ReviewsHome } from './reviews/ReviewsHome';
import { ReviewTask } from './reviews/ReviewTask';
import { SchoolReviews } from './reviews/SchoolReviews';
import { SchoolSearch } from './reviews/SchoolSearch';
import { TopicPage } from './reviews/TopicPage';
import { HighSchoolAdmissions, HighSchoolAlumni, HighSchoolFaculty, HighSchoolLife } from './schools/details';
import { HighSchoolList } from './schools/HighSchoolList';
import { HighSchoolPage } from './schools/HighSchoolPage';
import { SchoolArea } from './schools/SchoolArea';
import { HighSchoolSearch, OwnHighSchool } from './schools/searches';

/**
 * Each `screen` is a function, so its component is looked up when the route is used and not while
 * this table is built; that tolerates modules that import each other in a circle. The `:slug` and
 * `:defaultTab` of a path carry the names of the props `HighSchoolPage` takes. `satisfies` checks
 * the shape yet keeps the exact keys in the type.
 */
export const highSchoolRoutes = {
  high_school: { screen: () => HighSchoolList, path: 'high_school_list' },
  high_school_database: { screen: () => HighSchoolPage, path: 'high_school_database/:slug/:defaultTab' },
  high_school_zhaosheng: { screen: () => HighSchoolAdmissions },
  high_school_person: { screen: () => HighSchoolAlumni },
  high_school_shizi: { screen: () => HighSchoolFaculty },
  high_school_life: { screen: () => HighSchoolLife },
  high_school_component_view: { screen: () => SchoolArea },
  high_school_search_view: { screen: () => HighSchoolSearch },
  high_school_search: { screen: () => OwnHighSchool },
  dianping: { screen: () => ReviewsHome },
  dianping_data_base: { screen: () => TopicPage },
  dianping_home: { screen: () => SchoolReviews },
  dianping_details: { screen: () => ReviewDetails },
  dianping_search: { screen: () => SchoolSearch },
  dianping_write: { screen: () => ReviewForm },
  dianping_success: { screen: () => ReviewSent, noSwipe: true },
} satisfies Routes;

export const highSchoolModalRoutes = { main_task: { screen: () => ReviewTask, noSwipe: true } } satisfies Routes;
