import { makeAutoObservable } from 'mobx';
import type { UserState } from '#/core/UserState';
import {
  type FilterOption,
  getFilterOptions,
  loadFilterTree,
  type OpportunityFilters,
} from '#/data/content/opportunity/filters';
import { I18n } from '#/i18n/I18n';

type Filter = 'fos' | 'regions' | 'degree' | 'type';
export type FilterChoice = { readonly [F in Filter]?: FilterOption };

const keysOf = (option: FilterOption | undefined) => option?.next?.[0]?.key.split(',') ?? null;
const keyUnlessAll = (option: FilterOption | undefined) => (option && option.key !== 'all' ? [option.key] : null);

/** By what the home page's stream of programmes can be filtered, and what the user has chosen. */
export class ProgramFilters {
  /** Empty until `load` has brought them. */
  options: Record<Filter, FilterOption[]> = { fos: [], regions: [], degree: [], type: [] };
  /** What the user has not chosen stands at its first option. */
  choice: FilterChoice = {};

  constructor(private readonly user: Pick<UserState, 'scene'>) {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  /** Brings the options, unless they are there. */
  async load() {
    const tree = this.options.type.length ? undefined : await loadFilterTree('home-filters');
    // The list and the drawer may both have asked.
    if (!this.options.type.length) this.offer(tree);
    return this.options;
  }

  chosen(filter: Filter): FilterOption | undefined {
    const options = this.options[filter];
    const first = filter === 'degree' && this.user.scene === 'undergraduate_abroad' ? 'undergrad' : options[0]?.key;
    return this.choice[filter] ?? options.find(({ key }) => key === first);
  }
  choose(choice: FilterChoice) {
    this.choice = choice;
  }

  /** The choice, as the stream's request takes it. The keys of a group of options lie in the first of them. */
  get params() {
    const regions = this.chosen('regions');
    return {
      country: regions?.key ? (regions.key === 'cn' ? ['cn'] : null) : keysOf(regions),
      field_of_study: keysOf(this.chosen('fos')),
      degree: keyUnlessAll(this.chosen('degree')),
      kinds: keyUnlessAll(this.chosen('type')),
    };
  }

  private offer(tree: OpportunityFilters | null | undefined) {
    const { t } = I18n;
    this.choice = {};
    this.options = {
      fos: getFilterOptions(tree?.field_of_study),
      regions: getFilterOptions(tree?.regions),
      degree: [
        { key: 'all', title: t.All },
        { key: 'undergrad', title: t.degree_undergraduate },
        { key: 'master', title: t.degree_master },
        { key: 'phd', title: t.degree_phd },
      ],
      type: [
        { key: 'all', title: t.All },
        { key: 'program', title: t.institute_program },
        { key: 'opportunity', title: t.opportunity_open_openphdpositions },
      ],
    };
  }
}
