import { useFocusEffect } from '@react-navigation/native';
import { makeAutoObservable } from 'mobx';
import { useCallback, useState } from 'react';
import { Querier } from '#/core/Querier';
import type { Scene, UserState } from '#/core/UserState';
import { useAfterLogIn } from '#/core/useAfterLogIn';
import { useAppState } from '#/core/useAppState';
import type { StreamContent } from '#/data/community/StreamContent';
import { HomeConfigs } from './HomeConfigs';
import { ProgramFilters } from './ProgramFilters';
import { getHomeDynamicConfigs } from './queries';

const nothing = new HomeConfigs({});

/**
 * What the home and the community tab share: banners, slots and tags, and the filters of the programme stream. A page
 * that is made of them alone shows the store itself with `Loaded`, which tells a failure from nothing configured.
 */
export class HomeRecommendationStore {
  readonly filters: ProgramFilters;
  /** The home tab's first programmes, where they were asked for before it opened: the first list takes them. */
  programs: Promise<StreamContent[]> | undefined = undefined;
  private readonly querier = new Querier(getHomeDynamicConfigs);
  private scenario: Scene | undefined;
  /** What failed is asked for once more, while the pages go on without. */
  private isRetry = false;

  constructor(user: Pick<UserState, 'scene'>) {
    this.filters = new ProgramFilters(user);
    makeAutoObservable<this, 'querier'>(this, { filters: false, programs: false, querier: false }, { autoBind: true });
    this.reloadHomeDynamicConfigs(user.scene);
  }

  /** Empty until they have come, and after a failure: the streams work without. */
  get configs(): HomeConfigs {
    return this.querier.value ?? nothing;
  }
  get result() {
    return this.querier.result;
  }
  /** Until the first answer or failure for the user's plan. */
  get dynamicConfigsLoading() {
    return this.result.status === 'loading' && !this.isRetry;
  }

  /** For each change of the user's plan, and whenever a page that shows them is opened: it asks only for what is missing. */
  reloadHomeDynamicConfigs(scenario: Scene | undefined) {
    if (scenario !== this.scenario) this.isRetry = false;
    this.scenario = scenario;
    this.querier.load({ scenario });
    if (this.result.status === 'error') this.refresh();
  }

  refresh() {
    this.isRetry = true;
    this.querier.refresh();
  }
}

/** One for a page, which follows the user's plan. */
export function useHomeRecommendationStore() {
  const appState = useAppState();
  const { userState } = appState;
  const { scene } = userState;
  const [store] = useState(() => appState.takeHubStore() ?? new HomeRecommendationStore(userState));
  useFocusEffect(useCallback(() => store.reloadHomeDynamicConfigs(scene), [store, scene]));
  // It also tells whom the user follows.
  useAfterLogIn(() => {
    if (userState.scene === scene) store.refresh();
  });
  return store;
}
