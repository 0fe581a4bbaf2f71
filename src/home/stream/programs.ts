import { logFailure } from '#/core/failures';
import type { ProgramFilters } from '#/data/configuration/ProgramFilters';
import { homeStreamRefreshV2Query } from './queries';

/** Of a page. */
export const SIZE = 15;
export const programKinds = ['program', 'opportunity'];

/** One page of what passes the user's filters. */
export const getPrograms = (params: ProgramFilters['params'], page = 0) =>
  homeStreamRefreshV2Query({
    count: SIZE,
    offset: SIZE * page,
    ignore_duplicates: true,
    ...params,
    kinds: params.kinds ?? programKinds,
  });

/** The first page, as soon as there are filters. */
export async function getFirstPrograms(filters: ProgramFilters) {
  await filters.load().catch(error => logFailure('No filters', error));
  return getPrograms(filters.params);
}
