/*
 * Checks how Institute turns raw records into names, figures, rankings and guides, together with
 * the region and ranking helpers and the search. Most tests build an Institute from a small
 * literal record and compare its getters, so each case shows which part of the record matters. The
 * language is shared state that titles and names depend on, so it is set again before each test.
 * The last test goes through searchInstitutes instead and depends on what that finds.
 */
import { I18n, type Language } from '#/i18n/I18n';
import { Institute } from './Institute';
import { searchInstitutes } from './institutes';
import { getRankingNameByKey, instituteRankingKeys } from './rankings';
import { getRegionNameByCountry } from './regionNames';

// The names test switches the shared language to English. Without this reset, tests that expect
// Chinese titles would depend on the order of the runs.
beforeEach(() => {
  I18n.language = 'Chinese';
});

// The last two columns are the expected name and translatedName. In the third row the English name
// is null, so the plain name 'JLU' wins over the Chinese one; with no localized names at all, both
// getters fall back to 'JLU'.
test.each<[Language, object | null, string, string]>([
  ['Chinese', { cn: '江澜大学', en: 'Jianglan University' }, '江澜大学', 'Jianglan University'],
  ['English', { cn: '江澜大学', en: 'Jianglan University' }, 'Jianglan University', '江澜大学'],
  ['English', { cn: '江澜大学', en: null }, 'JLU', '江澜大学'],
  ['Chinese', null, 'JLU', 'JLU'],
])('names in %s of %j', (language, localized_name, name, translatedName) => {
  I18n.language = language;
  expect(new Institute({ name: 'JLU', wikipedia: { localized_name } })).toMatchObject({ name, translatedName });
});

// These are mostly edge cases: a missing degree leaves no gap in 'A-B-C', a share of '0.485'
// becomes 49, a share of 0 reads as 50, and no students gives a crime rate of 0 instead of a
// division by zero.
test.each<[object, object]>([
  [{ china: { belong_to: 'A', level: 'B', type: 'C' } }, { basicInformation: { typeOfCampus: 'A-B-C' } }],
  [{ student: { women_percentage: '0.485', num_grad: '1200 (2020)' } }, { percentFemale: 49, numGradStudent: 1200 }],
  [{ student: { women_percentage: 0 } }, { percentFemale: 50, numGradStudent: 0 }],
  [{ info: { total_crime: 5, total_students: 0 } }, { crimeRate: 0 }],
  [
    { slug: 'cnx', info: { gps: null } },
    { isChineseInstitute: false, gpsLat: undefined },
  ],
  [{ ranking: { qs: 0 }, field_of_study: { law: { ranking: { qs: 7 } } } }, { foreignInstituteRanking: [] }],
])('%j reads as %j', (record, expected) => {
  expect(new Institute(record as never)).toMatchObject(expected);
});

// The first row adds up to the whole apart from rounding, so no slice for others may appear. The
// second leaves 0.3 for others. Shares that are all zero count as unknown and give no slices.
test.each([
  [{ asian: 0.6, black: 0.3, hispanic: 0.1, white: null }, ['亚裔', '非裔', '拉美裔']],
  [{ asian: 0.5, black: 0, hispanic: 0, white: 0.2 }, ['亚裔', '欧美裔', '其他']],
  [{ asian: 0, black: 0, hispanic: 0, white: 0 }, []],
  [null, []],
])('students by origin: %j', (diversity, titles) => {
  expect(new Institute({ student: { diversity } }).studentDiversity.map(slice => slice.title)).toEqual(titles);
});

test('its ten best majors: those ranked in the world come first', () => {
  // Ranks count down, so a count of 3 gives 3, 2, 1. The input is therefore in the wrong order and
  // passes only if it gets sorted.
  const ranked = (count: number, ranking: (rank: number) => object) =>
    Array.from({ length: count }, (_, i) => ({ ranking: ranking(count - i) }));
  const best = (global: number, quorvan: number) => {
    // These majors also have a quorvan rank of 1, so they would appear a second time if the second
    // group didn't leave them out.
    const world = ranked(global, rank => ({ global: rank, quorvan: 1, cn: 0 }));
    const service = ranked(quorvan, rank => ({ global: 0, quorvan: rank, cn: 0 }));
    // Spreading the array makes its indexes the keys of the majors. The two entries at the end
    // check that a null major and a null ranking count as unranked.
    const field_of_study = { ...[...service, ...world, null, { ranking: null }] };
    // World ranks stay positive and quorvan ranks turn negative, so a single list of numbers shows
    // both the order and the group.
    return new Institute({ field_of_study }).fosRankings.map(major => major.global || -major.quorvan);
  };
  expect(best(3, 12)).toEqual([1, 2, 3, -1, -2, -3, -4, -5, -6, -7]);
  expect(best(12, 2)).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
});

test('guides follow what the user plans', () => {
  const guide = { id: 'q1' };
  // The exam guide has a null id and must be dropped, while planning names no scenes and must show
  // for everyone.
  const institute_resource = {
    xueba_guide: { planning: guide, exam: { id: null } },
    graduation_guide: { graduate: guide, abroad: guide },
  };
  const institute = new Institute({ thread_tag: { institute_resource } });
  const icons = (scene: Parameters<typeof institute.getAcademicResources>[0]) =>
    institute.getAcademicResources(scene).map(entry => entry.iconName);
  expect(icons('domestic_graduate')).toEqual(['graduation-cap', 'university']);
  expect(icons('graduate_abroad')).toEqual(['graduation-cap', 'globe']);
  expect(icons(undefined)).toEqual(['graduation-cap']);
});

test('yearly figures are those of the latest year', () => {
  // Two entries share the year 2019, and the first of them is expected to win. The master entries
  // carry no year, and there too the first is expected.
  const { graduation, admission, finance, academics } = new Institute({
    graduations: [{ year: 2017 }, { year: 2019, overall: { phd: { total: 3 } } }, { year: 2019 }],
    admission: { master: [{ num_enrollee_full_time_general: 8 }, { num_enrollee_full_time_general: 9 }] },
    finance: { china_national_scholarship_undergraduate: [{ recipients_num: 4 }] },
  });
  expect(graduation?.overall.phd.total).toBe(3);
  expect(admission.master?.num_enrollee_full_time_general).toBe(8);
  expect(finance.china_national_scholarship_undergraduate).toBeUndefined();
  // The record has no academics at all, yet the chain can be read to its end and gives 0.
  expect(academics.distinguished_young_scholars.num).toBe(0);
});

test('all rankings but two have a name', () => {
  expect(instituteRankingKeys.filter(key => !getRankingNameByKey(key))).toEqual(['quorvan', 'fortune500']);
  expect(getRankingNameByKey('usnews_school_law')).toBe('法学院');
});

test('regions', () => {
  expect(['cn', 'hk', 'be', 'jp', ''].map(getRegionNameByCountry)).toEqual(['中国', '中国香港', '欧洲大陆', '', '']);
});

test('a search may leave out where it begins', async () => {
  const [first] = await searchInstitutes({ q: '江澜', size: 5 });
  expect(first).toMatchObject({ slug: 'cn.jianglan', regionName: '中国' });
  // With a size of 5, an offset of 5 asks for the second page, which is empty here.
  expect(await searchInstitutes({ q: '江澜', size: 5, offset: 5 })).toEqual([]);
});
