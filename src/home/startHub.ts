import type { UserState } from '#/core/UserState';
import { HomeRecommendationStore } from '#/data/configuration/HomeRecommendationStore';
import { getFirstPrograms } from './stream/programs';

/** In the first two years at university lectures matter more than programmes. */
export const beginsWithLectures = ({ stage, grade }: UserState) =>
  stage === 'undergraduate' && (grade === 'freshman' || grade === 'sophomore');

/** Asks for what the hub shows first, before it opens. */
export function startHub(user: UserState) {
  const store = new HomeRecommendationStore(user);
  if (!beginsWithLectures(user)) {
    store.programs = getFirstPrograms(store.filters);
    store.programs.catch(() => {
      store.programs = undefined;
    });
  }
  return store;
}
