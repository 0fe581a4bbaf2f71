import { makeAutoObservable } from 'mobx';
import { logFailure } from '#/core/failures';
import { storedJSON } from '#/core/stored';
import type { Scene } from '#/core/UserState';
import {
  type FilterOption,
  getFilterOptions,
  getOpportunityFilters,
  type OpportunityFilters,
} from '#/data/content/opportunity/filters';
import { I18n } from '#/i18n/I18n';

type Filter = 'fos' | 'regions' | 'degree' | 'type';

/** Once it is there, it serves this installation for good. */
const stored = storedJSON<OpportunityFilters>('home-filters');

const keysOf = (option: FilterOption | undefined) => option?.category?.[0]?.key.split(',') ?? null;
const keyUnlessAll = (option: FilterOption | undefined) => (option && option.key !== 'all' ? [option.key] : null);

/** By what the home page's stream of programmes can be filtered, and what the user has chosen. */
export class ProgramFilters {
  /** Empty until `getFilterData` has brought them. */
  options: Record<Filter, FilterOption[]> = { fos: [], regions: [], degree: [], type: [] };
  private choice: Partial<Record<Filter, FilterOption>> = {};

  constructor(private readonly scene: Scene | undefined) {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  async getFilterData() {
    try {
      let tree = await stored.read();
      if (!tree) {
        tree = (await getOpportunityFilters()) ?? undefined;
        if (tree) await stored.write(tree);
      }
      this.offer(tree);
    } catch (error) {
      logFailure('No filters', error);
    }
  }

  chosen(filter: Filter): FilterOption | undefined {
    const options = this.options[filter];
    const first = filter === 'degree' && this.scene === 'undergraduate_abroad' ? 'undergrad' : options[0]?.key;
    return this.choice[filter] ?? options.find(({ key }) => key === first);
  }
  choose(filter: Filter, option: FilterOption) {
    this.choice[filter] = option;
  }
  reset() {
    this.choice = {};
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

  private offer(tree: OpportunityFilters | undefined) {
    const { t } = I18n;
    this.choice = {};
    this.options = {
      fos: getFilterOptions(tree?.field_of_study),
      regions: getFilterOptions(tree?.regions),
      degree: [
        { key: 'all', value: t.All },
        { key: 'undergrad', value: t.degree_undergraduate },
        { key: 'master', value: t.degree_master },
        { key: 'phd', value: t.degree_phd },
      ],
      type: [
        { key: 'all', value: t.All },
        { key: 'program', value: t.institute_program },
        { key: 'opportunity', value: t.opportunity_open_openphdpositions },
      ],
    };
  }
}
