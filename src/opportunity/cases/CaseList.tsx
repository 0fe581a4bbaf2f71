/*
 * Lists cases, either with filters for discipline and background or, for the 'gaokao' category, as
 * a plain list. CaseList first decides whether there is a query to search for or a substitute to
 * show; FilteredCases then loads the filter choices, and only after that does the list exist and
 * send its requests. GaokaoCaseList skips the filters and goes straight to the same search.
 */
import { useCallback, useRef } from 'react';
import { View } from 'react-native';
import { CaseCard, GaokaoCaseCard, openCase } from '#/cards/CaseCard';
import { Analytics } from '#/core/Analytics';
import { NavigationService } from '#/core/navigation';
import { useAfterLogIn } from '#/core/useAfterLogIn';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import type { CaseStudy } from '#/data/content/cases/CaseStudy';
import { searchCaseStudy } from '#/data/content/cases/cases';
import { getMajorOptions } from '#/data/content/fos/majors';
import { I18n } from '#/i18n/I18n';
import { byTitle } from '#/widgets/form/ChipsField';
import { Loaded } from '#/widgets/frame/Loaded';
import { sharedStyles } from '#/widgets/frame/sharedStyles';
import { BaseFlatList, type BaseFlatListRef, ofCards } from '#/widgets/lists/BaseFlatList';
import { FilteredList } from '#/widgets/lists/FilteredList';
import type { SearchTab } from '#/widgets/search/SearchTab';
import { useLastQuery } from '../useLastQuery';

/** What cases are tagged with, in the service's own words. */
const backgrounds = [
  ...['Top2', 'Top7', '985', '211', '高GPA', '中等GPA', '低GPA', '高语言成绩', '中等语言成绩', '低语言成绩'],
  ...['国外牛推', '国内牛推', '无牛推', '海外交换', '无海外交换', '丰富科研经历', '无科研经历', '牛paper', '多paper'],
  ...['水paper', '无paper', '高质量套磁', '无套磁', '横扫', '牛offer', '小offer', 'AD狂', 'waiting list', '全悲剧'],
  ...['双飞', '曲线救国', '海外本科', '海外硕士', '双非申请（非211非985）', '经验分享', 'H GRE score'],
];

/**
 * The disciplines have to be loaded, the backgrounds are built here. If the disciplines fail,
 * there are no filters at all and hence no list.
 */
async function getFilters() {
  const { options: discipline } = await getMajorOptions({ withAll: true });
  const background = [{ key: '', title: I18n.t.all_backgrounds }, ...byTitle(...backgrounds)];
  return { discipline, background };
}

interface Props extends Partial<SearchTab> {
  /** Cases of this institute alone. */
  instituteID?: string;
  /** What is chosen at first. */
  fieldOfStudyKey?: string;
  backgroundTag?: string;
  withAddToChecklist?: boolean;
  /** In place of opening the case. */
  onRowPress?: (caseStudy: CaseStudy) => void;
}

/** Cases by discipline and background, on a page of their own or as part of another. */
export function CaseList({ q, emptyQueryComponent, ...list }: Props) {
  // Searching goes by what useLastQuery returns, not by the raw q. The substitute shows only if
  // that is empty and the caller gave one; otherwise an empty query lists cases without a search
  // word.
  const query = useLastQuery(q);
  return !query && emptyQueryComponent ? emptyQueryComponent : <FilteredCases {...list} q={query} />;
}

/**
 * A component of its own, so that its filters are not loaded while the substitute is shown. Going
 * back to the substitute unmounts it, and with it the list that was drawn here.
 */
function FilteredCases({
  q,
  instituteID,
  fieldOfStudyKey,
  backgroundTag,
  withAddToChecklist,
  onRowPress = openCase,
  emptyResultComponent,
  listStyle,
  menuContainerStyle,
}: Omit<Props, 'emptyQueryComponent'>) {
  const filters = useLoad(getFilters);
  const list = useRef<BaseFlatListRef<CaseStudy>>(null);
  usePageView(() => filters.value && 'case_list');
  // The list is missing until the filters are there, hence the optional call.
  useAfterLogIn(() => list.current?.renew(true));
  // A tab that comes or goes draws the list again, but not its cards.
  const draw = useCallback(
    ({ item }: { item: CaseStudy }) => (
      <CaseCard caseStudy={item} highlightWord={q} withAddToChecklist={withAddToChecklist} onPress={onRowPress} />
    ),
    [q, withAddToChecklist, onRowPress],
  );
  // Choices become request variables: discipline 'finance' and background '211' are sent as
  // field_of_study_keys ['finance'] and tags ['211']. Whatever is not chosen goes out as null
  // instead of a list with an empty entry. The preset comes from the route or the enclosing page.
  return (
    <Loaded from={filters}>
      {value => (
        <FilteredList
          ref={list}
          filters={value}
          preset={{ discipline: fieldOfStudyKey, background: backgroundTag }}
          onChoose={(filter, title) => Analytics.sendGAIEvent('button', 'select', `case_filter_${filter}_${title}`)}
          menu={{ style: menuContainerStyle }}
          renews={false}
          request={searchCaseStudy}
          variables={({ discipline, background }) => ({
            q: q || null,
            tags: background ? [background] : null,
            field_of_study_keys: discipline ? [discipline] : null,
            institute_ids: instituteID ? [instituteID] : null,
          })}
          renderItem={draw}
          keyExtractor={({ id }) => id}
          ListEmptyComponent={emptyResultComponent}
          style={listStyle}
        />
      )}
    </Loaded>
  );
}

/**
 * Unlike the rows of the other list, this one passes navTitle, which the detail page shows in
 * place of its usual title.
 */
const openGaokaoCase = ({ id }: CaseStudy) =>
  NavigationService.navigate({ routeName: 'case_study', params: { caseId: id, navTitle: I18n.t.case_details } });

/** How others chose their university in China. */
export function GaokaoCaseList({ q }: { q?: string }) {
  // The category is sent with or without a query, so an empty search still lists these cases
  // alone.
  const query = useLastQuery(q);
  return (
    <BaseFlatList
      {...ofCards}
      request={searchCaseStudy}
      variables={{ q: query || null, category: 'gaokao' }}
      renderItem={({ item }) => (
        <View style={sharedStyles.cardAround}>
          <GaokaoCaseCard caseStudy={item} isListCard onPress={openGaokaoCase} />
        </View>
      )}
      keyExtractor={({ id }) => id}
    />
  );
}
