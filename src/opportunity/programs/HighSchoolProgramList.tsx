/*
 * Shows programmes for pupils in a list that is narrowed by place, grade and subject and sorted by
 * a chosen order. The filter groups are made once from the props, and their chosen keys become the
 * variables of the request. The subjects have a load of their own that fills their group later, so
 * the list can start without them. An empty list gives way to a view where the user can ask for
 * more.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { openProgram, ProgramItem } from '#/cards/ProgramItem';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { fosCategoryKeys, getCategories } from '#/data/content/fos/majors';
import { getHighSchoolProgram } from '#/data/content/program/programs';
import { getCNProvinces } from '#/data/content/regions';
import { I18n } from '#/i18n/I18n';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { sharedStyles } from '#/widgets/frame/sharedStyles';
import { ofCards } from '#/widgets/lists/BaseFlatList';
import { FilteredList } from '#/widgets/lists/FilteredList';
import { OptionGroupClass, type OptionRecord } from '#/widgets/pickers/options';
import { NoOpportunityReportView } from '../search/NoOpportunityReportView';

/** What the cells show without a choice. Places outside of the provinces keep it, too. */
const headings = ['活动地点', '面向人群', '学科', '排序'];

/**
 * A key holds two values joined by a comma and goes out as one grade text.
 */
const grades = [
  { key: 'high_school,high_school_freshman', title: '高一' },
  { key: 'high_school,high_school_sophomore', title: '高二' },
  { key: 'high_school,high_school_junior', title: '高三' },
];
const orders = [
  { key: 'updated', title: '最近更新' },
  { key: 'expired', title: '最近到期' },
];

/**
 * Builds two levels, categories with their majors below. It throws when there are no majors, so
 * that the load fails and can be repeated when the menu opens.
 */
async function getSubjects(): Promise<OptionRecord[]> {
  const majors = await getCategories();
  if (!majors) throw new Error('No fields of study');
  // A category without majors stays in the menu but can't be touched, as it has nothing to open.
  const categories = fosCategoryKeys.map(key => ({
    key,
    title: I18n.tcn[`fos_category_${key}`],
    noTouchable: !majors[key].length,
    next: majors[key].map(major => ({ key: major.key, title: major.name })),
  }));
  return [{ key: 'all', title: '全部' }, ...categories];
}

function filterOf(options: OptionRecord[], key?: string) {
  const group = new OptionGroupClass(options);
  // Compares with undefined because the empty key is a choice: '' selects the entry for other
  // regions.
  if (key !== undefined) group.setSelectedByLastKey(key);
  return group;
}

interface Props {
  title?: string;
  /** Opportunities of this kind alone. */
  kind?: string;
  /** What is chosen at first: a province, grades, an order and a field of study. */
  local?: string;
  person?: string;
  sort?: string;
  fos?: string;
}

/** Competitions, camps and the like for pupils. */
export const HighSchoolProgramList = observer(({ title, kind, local, person, sort = 'updated', fos }: Props) => {
  usePageView('opportunity_list');
  // The groups hold the user's choices, so they must outlast each render; later changes of the
  // props don't reach them.
  const [filters] = useState(() => ({
    locale: filterOf([{ key: '', title: '其他地区' }, ...getCNProvinces()], local),
    persons: filterOf(grades, person),
    subject: filterOf([]),
    sort: filterOf(orders, sort),
  }));
  const { subject } = filters;
  const subjects = useLoad(async () => {
    const options = await getSubjects();
    options.forEach(subject.insertOption);
    // A key can be found only among options that are there, so this has to follow the insertion.
    if (fos) subject.setSelectedByLastKey(fos);
    return options;
  });

  // The subject goes out in one of three ways. The key 'all' sends no field_of_study and sets
  // field_of_study_irrelevant; a chosen key such as 'nursing' is sent itself; without a choice the
  // fos of the props is sent, which also covers the time before the subjects have arrived.
  return (
    <NavigationView title={title} options={{ shadow: false }}>
      <FilteredList
        {...ofCards}
        filters={filters}
        menu={{
          titleFor: (choice, place) => (choice?.key ? choice.title : headings[place]!),
          onOpen: group => {
            // Opening the subject's menu is what repeats a failed load; one that succeeded is not
            // asked for again.
            if (group === subject && subjects.result.status === 'error') subjects.refresh();
          },
        }}
        request={getHighSchoolProgram}
        variables={(keys, { locale }) => ({
          kind: kind ? [kind] : [],
          // An empty text is a choice, too.
          location_type: locale.lastSelectedOption?.key,
          grade: keys.persons || undefined,
          field_of_study: keys.subject === 'all' ? undefined : keys.subject || fos,
          order_by: keys.sort,
          field_of_study_irrelevant: keys.subject === 'all',
        })}
        renderItem={({ item }) => (
          <View style={sharedStyles.cardAround}>
            <ProgramItem program={item} whenTapped={openProgram} />
          </View>
        )}
        keyExtractor={({ docId }) => docId}
        pullToRefresh
        ListEmptyComponent={<NoOpportunityReportView />}
      />
    </NavigationView>
  );
});
