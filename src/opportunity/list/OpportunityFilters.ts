import { makeAutoObservable } from 'mobx';
import { isHighSchoolScene, type Scene } from '#/core/UserState';
import {
  type FilterOption,
  getFilterOptions,
  getOrderByList,
  loadFilterTree,
} from '#/data/content/opportunity/filters';
import { getOpportunityKindList } from '#/data/content/opportunity/kinds';
import { OptionGroupClass } from '#/widgets/pickers/options';
import { type FilterType, type List, listOf } from './lists';

/** The chosen keys; those of the whole group when the choice has none of its own. */
function keysOf(group: OptionGroupClass) {
  const [top, part] = group.getSubSelectedOptions();
  return (part?.key || top?.key || null)?.split(',') ?? null;
}

/** By what a list of opportunities can be filtered, and what is chosen. */
export class OpportunityFilters {
  readonly groups: Record<FilterType, OptionGroupClass>;
  isOnline = false;

  constructor(
    readonly list: List,
    options: Record<FilterType, FilterOption[]>,
  ) {
    const groups = Object.entries(options).map(([type, records]) => [type, new OptionGroupClass(records, type)]);
    this.groups = Object.fromEntries(groups);
    this.reset(Object.keys(this.groups) as FilterType[]);
    makeAutoObservable(this, { list: false, groups: false }, { autoBind: true });
  }

  /** Takes the first options, each with all that lies below it. */
  reset(types: FilterType[]) {
    for (const type of types) this.groups[type].setSelectedByIndexes([0]);
  }
  toggleOnline() {
    this.isOnline = !this.isOnline;
  }

  /** The choice, as the search takes it. To the service an absent variable, null and an empty list are not the same. */
  get params() {
    const { fos, regions, kind, grade, time, orderBy } = this.groups;
    const province = regions.getSubSelectedOptions()[1]?.key;
    return {
      province: province === 'cn' ? null : province || undefined,
      country: province && province !== 'cn' ? null : keysOf(regions),
      date_range: time.lastSelectedOption?.key || undefined,
      order_by: orderBy.lastSelectedOption?.key || undefined,
      kind: (this.list.kind ?? kind.lastSelectedOption?.key ?? '').split(','),
      grade: [grade.lastSelectedOption?.key ?? ''].filter(Boolean),
      field_of_study: keysOf(fos),
      address: this.isOnline ? 'online' : null,
    };
  }
}

export async function loadFilters({
  kind,
  scene,
  instituteSlug,
}: {
  kind: string;
  scene?: Scene;
  instituteSlug?: string;
}) {
  const tree = await loadFilterTree('opportunity-filters');
  const audience = isHighSchoolScene(scene) ? 'high_school' : 'institute';
  return new OpportunityFilters(listOf(kind), {
    fos: getFilterOptions(tree?.field_of_study),
    regions: getFilterOptions(tree?.regions),
    kind: getOpportunityKindList(getFilterOptions(tree?.kind), scene, instituteSlug),
    grade: getFilterOptions(tree?.targeting?.find(one => one.param_for_app?.user_type === audience)?.items),
    time: getFilterOptions(tree?.time),
    orderBy: getOrderByList(kind),
  });
}
