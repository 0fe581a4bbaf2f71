/*
 * Takes one set of filters through its defaults, a load and two choices, and checks the request
 * variables at each stage. A second set is then loaded while the request fails. It still offers
 * three regions, so they must come from what the first load left behind, which is why the two
 * halves can't change places.
 */
import { ProgramFilters } from './ProgramFilters';

const node = (search_key: string, items?: object[]) => ({ search_key, name: { cn: search_key, en: '' }, items });
const tree = {
  regions: [node('', [node('us,uk')]), node('cn'), node('de')],
  field_of_study: [node('all'), node('', [node('law,history'), node('law')])],
  kind: [],
  time: [],
  targeting: [],
};

test('the choice becomes the variables of the stream', async () => {
  phone.storage.set('home-filters', 'unreadable');
  phone.answers.set('getFilters', { opportunity: { get_opportunity_filter: tree } });
  const filters = new ProgramFilters({ scene: 'undergraduate_abroad' });
  expect(filters.params).toEqual({ country: null, field_of_study: null, degree: null, kinds: null });
  await filters.load();
  expect(filters.params).toEqual({ country: ['us', 'uk'], field_of_study: null, degree: ['undergrad'], kinds: null });

  const { regions, fos, degree, type } = filters.options;
  filters.choose({ regions: regions[1], fos: fos[1], degree: degree[0], type: type[2] });
  expect(filters.params).toEqual({
    country: ['cn'],
    field_of_study: ['law', 'history'],
    degree: null,
    kinds: ['opportunity'],
  });
  // A new choice replaces the whole earlier one. A region with a key of its own other than `cn`
  // names no country, so `de` gives null.
  filters.choose({ regions: regions[2] });
  expect(filters.params.country).toBeNull();

  phone.answers.set('getFilters', new Error('No connection'));
  const afterRestart = new ProgramFilters({ scene: 'career' });
  await afterRestart.load();
  expect(afterRestart.options.regions).toHaveLength(3);
});
