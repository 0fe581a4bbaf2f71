/*
 * Checks the ways to a degree programme: the list with its degrees by the user's plans, the search
 * with and without a callback, and links that lead to the institutes. Each test reads the sent
 * requests or the stack of routes after pressing visible texts.
 */
import { type App, openApp } from '../../../test/openApp';

const top = (app: App) => app.routes().at(-1);

// Each row holds the user's aim, the degrees on offer, the title to press and the key that it must
// send.
test.each([
  ['undergraduate_abroad', ['undergrad'], '本科', 'undergrad'],
  ['graduate_abroad', ['master', 'phd'], '博士', 'phd'],
  ['career', ['undergrad', 'master', 'phd'], '硕士', 'master'],
])('who plans %s chooses among %j', async (orientation_aim, all, title, degree) => {
  const app = await openApp({
    route: 'select_program_list',
    params: { fosKey: 'finance', instituteSlug: 'hk.wuilam' },
    account: { orientation_aim },
    answers: { 'field_of_study.search': new Error('No connection') },
  });
  // The filters have not loaded, so no programmes may be asked for yet.
  expect(app.sent('searchProgram')).toEqual([]);
  app.answer('field_of_study.search', undefined);
  await app.press('点击刷新');
  await app.press('申请学位');
  // Counts the degree titles in the open menu; one that is not on offer would raise the number.
  expect(app.text().match(/本科|硕士|博士/g)).toHaveLength(all.length);
  await app.press(title);
  const search = { field_of_study: 'finance', institute_slug: 'hk.wuilam', q: null, include_expired: true, offset: 0 };
  expect(app.sent('searchProgram')).toMatchObject([
    { ...search, degree: all },
    { ...search, degree: [degree] },
  ]);
});

test('a search for programmes opens one, or hands it to who asked', async () => {
  const app = await openApp({ route: 'program_search', params: { q: 'finance' } });
  expect(app.sent('searchProgram')).toMatchObject([{ q: 'finance', field_of_study: '' }]);
  await app.press('MSc in Finance');
  expect(top(app)).toMatchObject({ routeName: 'program', params: { programId: expect.any(String) } });

  await app.open('program_search');
  await app.press('金融学');
  expect(top(app)).toEqual({
    routeName: 'institute_list',
    params: { fosKey: 'finance', isInstituteWhenTapped: false },
  });

  const onSelect = jest.fn();
  await app.open('program_search', { onSelect });
  await app.type('搜索专业、学校的全称或简称', ' finance ');
  await app.wait(1000);
  await app.press('MSc in Finance');
  // With a callback the search page stays on top, and the programme is not opened.
  expect([onSelect.mock.calls[0][0].name, top(app)?.routeName]).toEqual(['MSc in Finance', 'program_search']);
});

test.each([
  ['program_us', undefined],
  ['program_us/finance', 'finance'],
])('the link to %s arrives at the institutes', async (path, fosKey) => {
  const app = await openApp({ route: 'settings' });
  // The page where the link arrives is replaced, so a single step back must restore these routes.
  const before = app.routes();
  await app.openLink(`x-com-quorvane-adr://client/program_select_institute_list/${path}`);
  expect(top(app)).toMatchObject({ routeName: 'institute_list', params: { cnKey: 'program_us', fosKey } });
  await app.back();
  expect(app.routes()).toEqual(before);
});
