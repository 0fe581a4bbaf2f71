import { makeAutoObservable } from 'mobx';
import { Querier } from '#/core/Querier';
import type { Scene } from '#/core/UserState';
import { HomeConfigs } from './HomeConfigs';
import { ProgramFilters } from './ProgramFilters';
import { getHomeDynamicConfigs } from './queries';

const nothing = new HomeConfigs({});

/** What the home and the community tab share: banners, slots and tags, and the filters of the programme stream. */
export class HomeRecommendationStore {
  readonly filters: ProgramFilters;
  private readonly querier = new Querier(getHomeDynamicConfigs);

  constructor(scenario: Scene | undefined) {
    this.filters = new ProgramFilters(scenario);
    makeAutoObservable<this, 'querier'>(this, { filters: false, querier: false }, { autoBind: true });
    this.reloadHomeDynamicConfigs(scenario);
  }

  /** Empty until they have come, and after a failure: the streams work without. */
  get configs(): HomeConfigs {
    return this.querier.value ?? nothing;
  }
  get dynamicConfigsLoading() {
    return this.querier.result.status === 'loading';
  }

  /** For each change of the user's plan, and whenever a page that shows them is opened: it asks only for what is missing. */
  reloadHomeDynamicConfigs(scenario: Scene | undefined) {
    this.querier.load({ scenario });
    if (this.querier.result.status === 'error') this.querier.refresh();
  }
}
