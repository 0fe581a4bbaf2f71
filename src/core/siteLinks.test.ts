/*
 * Covers how links to the site are told from foreign ones, how they get a session and which screen
 * they lead to. The tables give `matchLink` a single kind of page per row, so a result comes from
 * that one matcher; the order among kinds has its own test. The session test also reads the calls
 * recorded by the global `phone`, to show what was not asked.
 */
import { isOwnSite, matchLink, type SitePage, sessionUrl } from './siteLinks';

test('knows the site by its exact host', () => {
  const own = ['https://site.test/a', 'HTTP://www.Site.test', 'site.test?a=1', 'https://site.test#a'];
  // Each contains `site.test`, yet another host, a longer name, a user part or a subdomain makes
  // it foreign.
  const foreign = [
    'https://site.test.evil.test/a',
    'https://site.testing/',
    'https://site.test@evil.test/',
    'https://evil.test/https://site.test/',
    'https://m.site.test/',
  ];
  expect(own.filter(isOwnSite)).toEqual(own);
  expect(foreign.filter(isOwnSite)).toEqual([]);
});

test('asks for a session for addresses of the site alone', async () => {
  const asked = () => phone.calls.filter(call => call.name === 'buildSessionUrl').map(call => call.args[0]);
  // In turn: a foreign host, an escape that cannot be decoded, a path that holds a space once
  // decoded, and another scheme. Each comes back unchanged.
  for (const other of ['https://site.test.evil.test/a', 'https://site.test/%', 'https://site.test/a%20b', 'tel:1']) {
    expect(await sessionUrl(other)).toBe(other);
  }
  expect(asked()).toEqual([]);

  expect(await sessionUrl('https://www.site.test/fos/%E6%95%B0?a=1')).toContain('/session/');
  // The bare host has an empty path, which still belongs to the site and is asked for as `''`.
  await sessionUrl('site.test');
  await sessionUrl('/ceping/report?id=3');
  // `%E6%95%B0` arrives decoded as `数`, and the query stays with the path.
  expect(asked()).toEqual(['/fos/数?a=1', '', '/ceping/report?id=3']);
});

// The columns are the kind tried, the path after the host, the expected screen and its params. An
// encoded slash does not divide a path: `tag-C%23%2FC%3F` is one part and gives `C#/C?`.
test.each<[SitePage, string, string, object]>([
  ['QA', 'topic', 'qa_home', { withBack: true }],
  ['QA', 'topic/77/', 'question', { threadID: '77' }],
  ['QA', 'm/topic/77', 'question', { threadID: '77' }],
  ['QA', 'topic/profile/u1/?kind=like_thread', 'profile', { uuid: 'u1' }],
  ['QA', 'topic/tag-physics', 'tag', { tagKey: 'physics' }],
  ['QA', 'zh-cn/topic/tag/physics', 'tag', { tagKey: 'physics' }],
  ['QA', 'topic/tag-A-Level', 'tag', { tagKey: 'A-Level' }],
  ['QA', 'topic/tag-C%23%2FC%3F', 'tag', { tagKey: 'C#/C?' }],
  ['QA', 'topic/tag-cat-region', 'all_tags_with_navbar', { defaultKindKey: 'region' }],
  ['QA', 'opportunity/topic/summer', 'opportunity_topic', { slug: 'summer' }],
  ['Opportunity', 'program-cn', 'opportunity_list', {}],
  ['Opportunity', 'program-cn/opportunity/', 'opportunity_list', {}],
  ['Opportunity', 'program-cn/p1', 'opportunity_detail', { opportunityId: 'p1' }],
  ['Opportunity', 'program-cn/p1/x', 'opportunity_list', {}],
  ['FieldOfStudy', 'fos/cs-career', 'field_of_study', { fosKey: 'cs', dbPageKind: 'find_a_job' }],
  ['FieldOfStudy', 'zh-cn/fos/cs', 'field_of_study', { fosKey: 'cs', dbPageKind: 'get_to_knew' }],
  ['Institute', 'institute-cn/cn.a,x,programs', 'institute', { slug: 'cn.a', defaultTab: 'program' }],
  ['Institute', 'institute-cn/cn.a,opportunity/', 'institute', { slug: 'cn.a', defaultTab: 'growth_resourcese' }],
  ['Institute', 'm_i-cn/cn.a_z_7', 'institute_in_jianjie_person', { slug: 'cn.a', id: '7' }],
  ['Institute', 'm_i-cn/cn.a_zs_x-1/', 'institute_admissions_detail', { slug: 'cn.a', id: 'x-1' }],
  ['Institute', 'm_i-cn/cn.a_yx_2', 'institute_academic_detail', { slug: 'cn.a', index: 2 }],
  ['FieldOfStudy', 'fos-cn/cs-opportunity/', 'field_of_study', { fosKey: 'cs', defaultTab: 'opportunity' }],
  ['Institute', 'm_i/us.a,b', 'institute', { slug: 'us.a,b' }],
  ['GaokaoCepingReportInstitute', 'institute-cn/cn.a,gaokao', 'institute_in_zhaosheng', { slug: 'cn.a' }],
  ['GaokaoCepingReportInstitute', 'institute-cn/cn.a', 'institute_in_jianjie', { slug: 'cn.a' }],
  ['GaokaoCepingReportInstitute', 'm_i/cn.a,gaokao', 'institute', { slug: 'cn.a' }],
  ['Course', 'course_core-cn/algebra-1', 'course', { courseSlug: 'algebra' }],
  ['Offer', 'offer/list', 'offer_list', {}],
  ['CaseList', 'case-cn?fos_key=cs-x', 'case_study_list', { fieldOfStudyKey: 'cs' }],
  ['CaseStudy', 'case-cn/7', 'case_study', { caseId: '7' }],
  ['Tutorial', 'tutorial-cn', 'tutorial_list', {}],
  ['Tutorial', 'tutorial-cn/tutorial:a/', 'tutorial', { tutorialId: 'tutorial:a' }],
  ['AssessmentFenshu', 'ceping-cn/v2/introduction', 'assessment_fenshu_index', { kind: 'gaokao' }],
  ['AssessmentFenshu', 'ceping/gaokao-score', 'assessment_fenshu_index', { kind: 'gaokao' }],
  ['Feedback', 'ceping-feedback', 'feedback', { defaultTypeIndex: 1 }],
  [
    'InstituteList',
    'x/apply-cn?country=us&field_of_study=cs',
    'institute_list',
    { isInstituteWhenTapped: false, withFosOption: true, countryKey: 'us_all', fosKey: 'cs' },
  ],
  ['Career', 'qvcareer/nurse/', 'career_home', { careerKey: 'nurse' }],
  ['Career', 'x/qvcareer-cn/nurse/salary', 'career_home', { careerKey: 'nurse', defaultDbTab: 'salary' }],
  ['Ranking', 'x/school/top?kind=institute', 'ranking_list', { rankingKey: 'top', kind: 'institute' }],
  ['Ranking', 'school-cn/list/top?kind=company', 'ranking_list', { rankingKey: 'top', kind: 'company' }],
  ['Ranking', 'rank/%E6%95%B0', 'webview', { uri: 'https://site.test/rank/%E6%95%B0' }],
  ['QvPlus', 'plus/question?channel=ad', 'service_reservation_form', { from: 'ad-t-5-r-9' }],
  ['QvPlus', 'qvplus', 'qv_plus', { from: 't-5-r-9' }],
])('%s: %s', (page, path, routeName, params) => {
  // The answer goes along with every row, but only `QvPlus` reads it: with `channel=ad` it becomes
  // `ad-t-5-r-9`.
  const screen = matchLink(`https://site.test/${path}`, [page], { threadID: '5', replyID: '9' });
  // `toEqual` passes over undefined keys, so the row for `qvcareer/nurse/` need not list
  // `defaultDbTab`.
  expect(screen).toEqual({ routeName, params });
});

// Near misses: `topic` is sought in the first two parts only, a list of cases takes no further
// part, `introduction` needs `v2` before it, and `ranking` does not count as `rank`.
test.each<[SitePage, string]>([
  ['QA', 'a/b/topic/77'],
  ['QA', 'opportunity/list/summer'],
  ['FieldOfStudy', 'fos'],
  ['CaseList', 'case-cn/7'],
  ['AssessmentFenshu', 'ceping/introduction'],
  ['Career', 'qvcareer'],
  ['Ranking', 'ranking/a'],
])('%s, not: %s', (page, path) => {
  expect(matchLink(`https://site.test/${path}`, [page])).toBeUndefined();
});

// A long run of letters without `=` is the costly case for the pattern that reads the query: tried
// anew from each of 100,000 letters, it would take about five billion steps.
test('a link of any length is read at once', () => {
  const start = Date.now();
  matchLink(`https://site.test/case-cn?${'a'.repeat(100_000)}`, ['CaseList']);
  expect(Date.now() - start).toBeLessThan(500);
});

// Both institute kinds accept this link, so their order in the list decides; `QA` refuses it and
// is passed over.
test('takes the first kind of page that fits, and nothing from elsewhere', () => {
  const link = 'site.test/institute-cn/cn.a';
  expect(matchLink(link, ['QA', 'Institute', 'GaokaoCepingReportInstitute'])?.routeName).toBe('institute');
  expect(matchLink(link, ['GaokaoCepingReportInstitute', 'Institute'])?.routeName).toBe('institute_in_jianjie');
  // No text, no path, another host and a broken escape all end without a screen.
  for (const other of ['', 'https://site.test/', 'https://other.test/topic/77', 'https://site.test/topic/%']) {
    expect(matchLink(other, ['QA', 'Institute'])).toBeUndefined();
  }
});
