/*
 * Checks the assessment home against five prepared records: which reports are listed for which
 * filter, where cards and tiles lead, and what a guest sees. The records differ in kind and
 * completion, so each filter rule has one that passes or fails it.
 */
import { openApp } from '../../../test/openApp';

const record = (_id: string, kind: string, modified: string, is_completed: boolean) => ({
  basic: { _id, kind, modified, is_completed },
  ability: null,
});
/**
 * a1 and a4 are unfinished but still listed, as their kinds have no isFinished. a2 is left out for
 * being incomplete, a5 for its missing abilities. The times come in two notations, with a space
 * and with a T.
 */
const items = [
  record('a1', 'gaokao2', '2024-05-06 07:08:09', false),
  record('a2', 'fos', '2024-05-07 07:08:09', false),
  record('a3', 'career_gaokao', '2024-05-08T00:30:00', true),
  record('a4', 'liuxue_ug', '2024-05-09T00:30:00', false),
  record('a5', 'career', '2024-05-10T00:30:00', true),
];
const answers = { getCepingList: { ceping: { list_new: { items } } } };

test('the reports of one group are those that are finished; closing one leads back to them', async () => {
  const app = await openApp({ route: 'assessment_home_list', params: { cepingListType: ['gaokao'] }, answers });
  await app.press('我的报告');
  // Two cards of two lines each; a2 would stand between them if it counted.
  expect(app.text().split('\n').slice(-4)).toEqual([
    '高考报考测评',
    '你在2024/05/06完成了本次测评',
    '高考职业测评',
    '你在2024/05/08完成了本次测评',
  ]);
  await app.press('高考职业测评');
  expect(app.routes().at(-1)).toMatchObject({
    routeName: 'assessment_gaokaocareer_report',
    params: { urlConfig: { type: 'pre_build', url: '/ceping/gaokao-career/report?id=a3' } },
  });
  expect(app.text()).toContain('职业测评报告');
  await app.press('关闭');
  expect(app.text()).toContain('你在2024/05/08完成了本次测评');
});

test('a career report needs the abilities too; without any report one goes testing', async () => {
  const app = await openApp({ route: 'assessment_home_list', params: { cepingListType: ['zhiye'] }, answers });
  await app.press('我的报告');
  expect(app.text()).toContain('还没有测评报告?');
  await app.press('马上去测');
  // The button turns back to the first tab on the same screen.
  expect(app.tabs()).toEqual(['测评列表']);
});

test('who comes for the own reports finds those of every group', async () => {
  // Opening on the reports drops the liuxue filter, so a gaokao report is expected as well.
  const params = { cepingListType: ['liuxue'], defaultTab: 1 };
  const app = await openApp({ route: 'assessment_home_list', params, answers });
  expect(app.text()).toMatch(/高考职业测评[\s\S]*美国本科申请选校测评/);
});

test('a guest has no reports, and nothing is asked', async () => {
  const app = await openApp({ route: 'assessment_home_list', params: { defaultTab: 1 }, account: { is_trial: true } });
  expect(app.text()).toContain('还没有测评报告?');
  expect(app.sent('getCepingList')).toEqual([]);
});

test('the tiles of a choice of assessments stand without headings; those for abroad open the site', async () => {
  // Excluding two of the three kinds abroad leaves one tile in one group.
  const params = { cepingListType: ['liuxue'], excludeCeping: ['liuxue_phd', 'liuxue_master'] };
  const app = await openApp({ route: 'assessment_home_list', params });
  expect(app.text()).not.toContain('留学测评');
  await app.press('美国本科申请选校测评');
  expect(app.routes().at(-1)!.routeName).toBe('webview');
  expect(app.calls('buildSessionUrl').at(-1)![0]).toBe('/ceping-cn/liuxue/welcome?kind=undergraduate');
});
