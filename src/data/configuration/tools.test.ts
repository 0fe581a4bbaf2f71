/*
 * Checks how keys become names and destinations: what the language and the plan change, which
 * parameters a tool passes on, and what becomes of keys that no table holds.
 */
import { getTool, getToolboxAction, getToolboxKeys } from './tools';

globalThis.fetch = url => phone.fetch(String(url));

test('names depend on the language and, for research, on the plan', () => {
  const names = (key: string) =>
    (['college_entrance_examination', 'graduate_abroad'] as const).map(scene => getTool(key, scene)?.name);
  // Of these two plans only the first is a high school one, which has its own name for research.
  expect(names('research_internship')).toEqual(['科研项目', '科研实习']);
  expect(names('offers')).toEqual(['offer榜', 'offer榜']);
  // `c2c_gaokao_volunteer` opens but isn't listed, and `toString` exists only on the prototype of
  // the table, so two tools remain.
  expect(getToolboxKeys(['offers', 'c2c_gaokao_volunteer', 'toString', 'activity'], 'career')).toHaveLength(2);
});

test.each([
  ['lecture', 'opportunity_list', { opportunityKindKey: 'lecture' }],
  ['institute_cn_zhuanke', 'institute_list', { countryKey: 'cn_jr', withCNInstitute: true }],
  ['program_us', 'institute_list', { countryKey: 'us_all', rankingKey: 'usnews', navTitle: '美国项目列表' }],
  ['program_global', 'institute_list', { excludeCountry: ['cn'], navTitle: '项目列表' }],
  ['assessment_benke_liuxue', 'assessment_home_list', { excludeCeping: ['liuxue_phd', 'liuxue_master'] }],
  ['final_exam_question', 'question_bank', { url: expect.stringMatching(/\/cms-tiku\/list-101\.html$/) }],
  ['c2c_gaokao_volunteer', 'c2c_gk_library', { kind: 'volunteer' }],
])('%s opens %s', (key, routeName, params) => {
  expect(getToolboxAction(key)).toMatchObject({ routeName, params });
});

test('a key that the app does not know opens nothing', () => {
  // It is only the beginning of known keys, and a key must match as a whole.
  expect(getToolboxAction('institute_cn')).toBeUndefined();
});
