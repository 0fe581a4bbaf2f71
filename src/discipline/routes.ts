/*
 * Maps the route names of the discipline pages to their screens, for navigate calls and, where a
 * path is given, for links. Parameters named in a path reach the screen under the same names that
 * navigate uses, so renaming one means changing both sides.
 */
import type { Routes } from '#/core/routes';
import { CareerCategoryList } from './careers/CareerCategoryList';
import { CareerHome } from './careers/CareerHome';
import { CourseHome } from './courses/CourseHome';
import { CourseList } from './courses/CourseList';
import { CourseSearch } from './courses/CourseSearch';
import { FieldOfStudyHome } from './majors/FieldOfStudyHome';
import { FosCategoryList, FosList } from './majors/lists';
import { TutorialList } from './tutorials/TutorialCategories';
import { TutorialPage } from './tutorials/TutorialPage';

/**
 * The satisfies clause checks the entries against Routes while keeping the exact route names in
 * the type. Two course routes share CourseList.
 */
export const disciplineRoutes = {
  fos_category_list: { screen: () => FosCategoryList, path: 'fos_list' },
  fos_list: { screen: () => FosList },
  field_of_study: { screen: () => FieldOfStudyHome, path: 'field_of_study/:fosKey/:defaultTab/:dbPageKind' },
  course: { screen: () => CourseHome },
  course_list: { screen: () => CourseList },
  course_category_list: { screen: () => CourseList },
  course_search: { screen: () => CourseSearch },
  career_home: { screen: () => CareerHome },
  career_categories: { screen: () => CareerCategoryList },
  tutorial_list: { screen: () => TutorialList, path: 'tutorial_list' },
  tutorial: { screen: () => TutorialPage, path: 'tutorial/:tutorialId' },
} satisfies Routes;
