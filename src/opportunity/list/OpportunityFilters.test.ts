/*
 * Checks which search variables follow from the kind of a list and from the choices made in it,
 * and when the stored filter tree is used instead of a request. A whole tree is put into the
 * phone's storage before each test, so requests are made only where a test spoils that copy.
 */
import { loadFilters, type OpportunityFilters } from './OpportunityFilters';

/**
 * A record as the service sends it; the further arguments become its children. With an empty key
 * it stands for "all", which sets no limit.
 */
const node = (search_key: string, ...items: object[]) => ({ search_key, name: { cn: search_key, en: '' }, items });
const all = node('');
/**
 * The choices below are index paths into this tree: in `regions`, [1, 1] is `beijing`. `kind` has
 * no empty entry, yet index 2 is expected to give `competition`, because the kind list gets one
 * put in front.
 */
const tree = {
  regions: [all, node('cn,hk', node('cn'), node('beijing')), node('us,ca')],
  field_of_study: [all, node('science', node('physics,biology')), node('law,history')],
  kind: [node('lecture'), node('competition')],
  time: [all, node('week')],
  targeting: [
    { ...node('pupils', all, node('senior')), param_for_app: { user_type: 'high_school' } },
    { ...node('students', all, node('junior')), param_for_app: { user_type: 'institute' } },
  ],
};
const answer = (filters: object) =>
  phone.answers.set('getFilters', { opportunity: { get_opportunity_filter: filters } });
const asked = () => phone.sent.filter(({ names }) => names.includes('getFilters')).length;

beforeEach(() => {
  phone.storage.set('opportunity-filters', JSON.stringify(tree));
});

/**
 * The order counts, since the test compares the split list item by item.
 */
const suitable =
  'competition,conference,exchange_program,lecture,phd_open_position,research_internship,scholarship,volunteer,' +
  'summer_school,activity,company_internship,job_fair';
const single =
  'activity lecture competition conference volunteer research_internship company_internship camp summer_course ' +
  'qualified_exam phd_open_position summer_school job_fair admission_consultation scholarship exchange_program';

// `constructor` is a name that plain objects inherit, so a careless lookup would find something;
// it must end like any unknown kind, with `['']`, which is what splitting an empty string gives.
test.each<[kind: string, kinds: string]>([
  ...single.split(' ').map((kind): [string, string] => [kind, kind]),
  ['home_lecture', 'lecture'],
  ['home_research_internship', 'research_internship'],
  ['search', suitable],
  ['institute', suitable],
  ['fos', suitable],
  ['home', suitable],
  ['unheard_of', ''],
  ['constructor', ''],
])('the list "%s" begins with the kinds "%s" and no other limit', async (kind, kinds) => {
  const { params } = await loadFilters({ kind, scene: 'graduate_abroad' });
  // The round trip through JSON drops undefined members, so `province` and `date_range` do not
  // appear, while the null ones must.
  expect(JSON.parse(JSON.stringify(params))).toEqual({
    kind: kinds.split(','),
    order_by: 'created',
    country: null,
    field_of_study: null,
    grade: [],
    address: null,
  });
});

type Choice = Partial<Record<keyof OpportunityFilters['groups'], number[]>>;
test.each<[Choice, object]>([
  [{ regions: [1, 0] }, { country: ['cn'], province: null }],
  [{ regions: [1, 1] }, { country: null, province: 'beijing' }],
  [{ regions: [2] }, { country: ['us', 'ca'], province: undefined }],
  [{ fos: [1, 0] }, { field_of_study: ['physics', 'biology'] }],
  [{ fos: [2] }, { field_of_study: ['law', 'history'] }],
  [
    { kind: [2], grade: [1], time: [1] },
    { kind: ['competition'], grade: ['junior'], date_range: 'week' },
  ],
])('the choice %j is sent as %j', async (choice, expected) => {
  // This scene is not a high school one, so grades come from `students`, and index 1 is `junior`.
  const filters = await loadFilters({ kind: 'search', scene: 'graduate_abroad' });
  for (const [type, path] of Object.entries(choice)) filters.groups[type as keyof Choice].setSelectedByIndexes(path);
  expect(filters.params).toMatchObject(expected);
});

test('only a whole tree is kept, and then never asked for again', async () => {
  // A tree with a null branch does not count as whole, so the stored copy is passed over and the
  // service asked.
  phone.storage.set('opportunity-filters', JSON.stringify({ ...tree, time: null }));
  answer({ ...tree, targeting: null });
  const { groups } = await loadFilters({ kind: 'search' });
  // The incomplete answer still serves this call: three fields, and no grades as `targeting` is
  // null. It is not stored, so the next call asks again.
  expect([groups.fos.options.length, groups.grade.options.length]).toEqual([3, 0]);
  answer(tree);
  await loadFilters({ kind: 'search' });
  expect(asked()).toBe(2);
  // Now the whole tree is stored and the count stays at 2. The high school scene reads the
  // `pupils` branch of that same tree.
  const { groups: kept } = await loadFilters({ kind: 'search', scene: 'college_entrance_examination' });
  expect([asked(), kept.grade.options[1]?.key]).toEqual([2, 'senior']);
});
