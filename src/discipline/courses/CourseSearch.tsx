/*
 * Searches courses by words and, if the user likes, by major. SearchPage owns the text and hands
 * it to Results, which asks searchCourseCore with that text and the major that stands. The majors
 * load apart from the courses, and the chosen one lives in the option group, not in React state.
 * While there is no text to search for, featured courses are offered.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { NavigationService } from '#/core/navigation';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { getMajorOptions } from '#/data/content/fos/majors';
import { I18n } from '#/i18n/I18n';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import { FilterMenu } from '#/widgets/pickers/FilterMenu';
import { OptionGroupClass } from '#/widgets/pickers/options';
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

/** The filter joins the results when its majors are there; without them the search still finds courses. */
const Results = observer(({ q }: { q: string }) => {
  // The value is missing both while the majors load and after they failed. The key is then
  // undefined, and the request below sends null, which means no limit to a major.
  const majors = useLoad(loadMajors);
  const key = majors.value?.lastSelectedOption?.key;
  /** The list starts again with each choice, also with the one that stands. */
  const [choices, setChoices] = useState(0);
  // The list is keyed by the count of choices and not by the major. Choosing k3 twice takes the
  // count from 1 to 2, so React mounts a new list and k3 is asked for twice.
  return (
    <>
      {majors.value && <FilterMenu options={[majors.value]} onSelectedChanged={() => setChoices(choices + 1)} />}
      <BaseFlatList
        key={choices}
        request={searchCourseCore}
        variables={{ q, field_of_study_keys: key ? [key] : null }}
        keyExtractor={({ slug }) => slug}
        renderItem={({ item }) => <CourseItem course={item} />}
      />
    </>
  );
});

async function loadMajors() {
  // The first option is selected before the group is handed out, so the menu has a standing choice
  // from its first showing.
  const { options } = await getMajorOptions({ withAll: true });
  const group = new OptionGroupClass(options);
  group.selectFirst();
  return group;
}

/**
 * A featured chip skips the search and opens the course at once. Its key serves as slug and as
 * translation key alike, so an entry added to the featured ones must exist as both.
 */
export function CourseSearch({ q }: { q?: string }) {
  const { t } = I18n;
  usePageView('search_course');
  return (
    <SearchPage
      kind={HistoryKind.Course}
      q={q}
      placeholder={t.search_courses_you_are_interested_in}
      autoFocus
      withBlanks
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
      {text => <Results q={text} />}
    </SearchPage>
  );
}
