import { NavigationService } from '#/core/navigation';
import { usePageView } from '#/core/usePageView';
import { getMajorOptions } from '#/data/content/fos/majors';
import { I18n } from '#/i18n/I18n';
import { FilteredList } from '#/widgets/lists/FilteredList';
import type { OptionRecord } from '#/widgets/pickers/options';
import { HotWordChips } from '#/widgets/search/HotWordChips';
import { HistoryKind } from '#/widgets/search/history';
import { SearchPage } from '#/widgets/search/SearchPage';
import { CourseItem } from './CourseItem';
import { searchCourseCore } from './queries';

/** Their slugs, by which the catalogue names them too. */
const featured = [
  'advanced_mathematics',
  'college_physics',
  'linear_algebra',
  'probability_theory_and_statistics',
  'theoretical_mechanics',
  'biochemistry',
] as const;

type Filters = { fos?: readonly OptionRecord[] };

/** Without its majors the search still finds courses. */
const loadFilters = (): Promise<Filters> =>
  getMajorOptions({ withAll: true }).then(
    ({ options: fos }) => ({ fos }),
    () => ({}),
  );

export function CourseSearch({ q }: { q?: string }) {
  const { t } = I18n;
  usePageView('search_course');
  return (
    <SearchPage
      kind={HistoryKind.Course}
      q={q}
      placeholder={t.search_courses_you_are_interested_in}
      autoFocus
      suggestions={
        <HotWordChips
          title={t.featured_courses}
          tags={featured.map(key => ({ key, title: t[key] }))}
          onPress={(courseSlug, courseName) =>
            NavigationService.navigate({ routeName: 'course', params: { courseSlug, courseName } })
          }
        />
      }
    >
      {text => (
        <FilteredList
          load={loadFilters}
          request={searchCourseCore}
          variables={({ fos }) => ({ q: text, field_of_study_keys: fos ? [fos] : null })}
          keyExtractor={({ slug }) => slug}
          renderItem={({ item }) => <CourseItem course={item} />}
        />
      )}
    </SearchPage>
  );
}
