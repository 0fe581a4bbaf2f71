/*
 * Checks which filters InstituteOpportunities offers and what search it builds, without any
 * screen. The tests open the filters with a kind or a way to sort, pick options by their indexes,
 * and compare the selected titles or the search that follows from them.
 */
import { InstituteOpportunities } from './InstituteOpportunities';

const here = { lat: 31.2, lon: 121.4 };
const near = { ...here, calculate_distance: true };
const major = ['所有专业'];
const fullTime = 'entry_level,mid_senior_level,associate,director,executive,unknown';

/**
 * load has to finish first: until then the fields of study are empty, groups leaves them out, and
 * the places would have index 2 instead of 3.
 */
async function open(kind?: string, sorting?: number) {
  const filters = await new InstituteOpportunities(kind, sorting).load();
  // The first number counts among the groups shown, the others lead down the levels of that group.
  // follow comes after the selection because it reads the kind that is chosen by then.
  const choose = (place: number, ...path: number[]) => {
    const group = filters.groups[place]!;
    group.setSelectedByIndexes(path);
    filters.follow(group.lastSelectedOption!);
  };
  const titles = () => filters.groups.map(group => group.lastSelectedOption?.title);
  // The way through JSON drops keys that are undefined. Without it, not.toHaveProperty('city')
  // would fail for a kind without places, whose search has the key city with no value.
  const search = () => JSON.parse(JSON.stringify(filters.search('cn.x', here)));
  return { filters, choose, titles, search };
}

test.each<[kind: string | undefined, sort: string, place: string | undefined, search: object]>([
  [undefined, '最近更新', '所有地区', { degree: ['opportunity', 'position'], order_by: 'updated', country: [] }],
  ['lecture_forum', '最近更新', undefined, { kind: ['lecture_forum'], order_by: 'updated' }],
  ['activity', '附近到期', undefined, { kind: ['activity'], order_by: 'expired', ...near }],
  ['conference', '附近到期', '所有地区', { kind: ['conference'], order_by: 'expired', ...near, country: [] }],
  ['intern', '最近更新', '所有城市', { degree: ['position'], experience_level: ['intern'], order_by: 'updated' }],
  [
    fullTime,
    '最近更新',
    '所有城市',
    { degree: ['position'], experience_level: fullTime.split(','), order_by: 'updated' },
  ],
  ['job_fair', '附近到期', undefined, { kind: ['job_fair'], order_by: 'expired', ...near }],
  [
    'scholarship',
    '最近更新',
    undefined,
    { kind: ['scholarship'], who_can_apply: ['own_student'], order_by: 'updated' },
  ],
])('the kind %s begins with %s and %s', async (kind, sort, place, expected) => {
  const { titles, search } = await open(kind);
  expect(titles().slice(1)).toEqual([sort, ...major, ...(place ? [place] : [])]);
  // What is expected comes last, so that its degree replaces the usual one.
  expect(search()).toEqual({ degree: ['opportunity'], institute_slug: 'cn.x', ...expected });
});

test('a new kind takes back the sort and the place, not the field of study', async () => {
  const { choose, titles, search } = await open('intern');
  // Index 11 is the last place: 0 is all cities, 1 to 10 are the listed ones, and the rest of the
  // country is found by leaving those out.
  choose(3, 11);
  expect(search().exclude_city).toEqual(expect.arrayContaining(['北京', '西安']));
  choose(3, 2);
  expect(search()).toMatchObject({ city: '上海' });

  choose(2, 3, 0);
  const { field_of_study_category } = search();
  expect(field_of_study_category).toBe('engineering_and_technology');
  choose(2, 1);
  expect(search()).toMatchObject({ field_of_study_irrelevant: true });

  // Competitions of the institute have the key of those for all.
  choose(0, 1, 2);
  // Scenario 1 begins with lectures, open competitions and those of the own school, so index 2 is
  // the last of these. The field of study chosen before is still there.
  expect(titles()).toEqual(['校内竞赛', '最近更新', '不限专业']);
  expect(search()).toMatchObject({ kind: ['competition'], who_can_apply: ['own_student'] });
  expect(search()).not.toHaveProperty('city');
});

test("the caller's way to sort holds for each kind that has it", async () => {
  const { choose, titles } = await open(undefined, 4);
  expect(titles()[1]).toBe('按距离');
  // Kind 2 has two ways to sort, so there is no index 4 and the first stays selected. Kind 6 has
  // all five, and there 4 wins over the kind's own 0.
  choose(0, 0, 2);
  expect(titles()[1]).toBe('最近更新');
  choose(0, 0, 6);
  expect(titles()[1]).toBe('按距离');
});
