/*
 * Opens the page for pupils in a whole test app, presses the texts that a user sees and compares
 * the requests that were sent with the rows on screen. The tests cover a change of filter during
 * paging, filters that come in as route params, and the report from an empty list. Answers are set
 * per request and swapped between steps, so the order of the steps matters.
 */
import { openApp } from '../../../test/openApp';

const route = 'high_school_program_list';

/** A full page; its rows tell for whom and from where they were asked. */
const page = ({ grade = 'all', offset }: Record<string, unknown>) => {
  const item = (_: unknown, row: number) => {
    // Ids count on from the offset: offset 20 gives 20 to 39, so a row's text tells its page.
    const id = String(Number(offset) + row);
    return { id, basic: { name: `${grade} ${id}.` } };
  };
  return { program: { search: { items: Array.from({ length: 20 }, item) } } };
};

test('a choice made while a page is on its way brings its own rows alone', async () => {
  const app = await openApp({ route, params: { title: '活动' }, answers: { 'program.search': page } });
  // toEqual passes over undefined values, so filters without a choice need not be listed here.
  const first = { kind: [], order_by: 'updated', size: 20, offset: 0, field_of_study_irrelevant: false };
  expect(app.sent('program.search')).toEqual([first]);
  expect(app.text()).toContain('活动地点\n面向人群\n学科\n最近更新');

  // The second page stays pending until release, so the grade is chosen while offset 20 is still
  // on its way.
  const release = phone.hold('program.search');
  await app.scrollToEnd();
  await app.press('面向人群');
  await app.press('高二');
  await app.wait(0);
  release();
  await app.wait(1000);
  const grade = 'high_school,high_school_sophomore';
  expect(app.sent('program.search').slice(1)).toEqual([
    { ...first, offset: 20 },
    { ...first, grade },
  ]);
  // The late page was asked without a grade, so its rows would read "all 20." and so on.
  expect([app.text().includes('all'), app.text().includes(`${grade} 19.`)]).toEqual([false, true]);

  // A failed next page must leave the loaded rows in place, and the refresh must ask for offset 20
  // again, not for 0.
  app.answer('program.search', new Error('No connection'));
  await app.scrollToEnd();
  expect(app.text()).toContain(`${grade} 19.`);
  app.answer('program.search', page);
  await app.press('点击刷新');
  expect(app.text()).toContain(`${grade} 39.`);
  expect(app.sent('program.search').at(-1)).toEqual({ ...first, grade, offset: 20 });

  await app.press(`${grade} 39.`);
  expect(app.routes().at(-1)).toEqual({ routeName: 'program', params: { programId: '39' } });
});

test('other regions and all subjects are choices of their own', async () => {
  const app = await openApp({
    route,
    params: { kind: 'camp', local: '上海', sort: 'expired', fos: 'finance' },
    language: 'en',
    answers: { 'field_of_study.search': new Error('No connection') },
  });
  const first = { kind: ['camp'], order_by: 'expired', location_type: '上海', field_of_study: 'finance' };
  // The subject's cell keeps its heading because the subjects failed to load, though the request
  // already carries finance.
  expect(app.text()).toContain('Shanghai\n面向人群\n学科\n最近到期');
  app.answer('field_of_study.search', undefined);
  await app.press('学科');
  expect(app.text()).toContain('Finance\n最近到期');
  await app.press('医学');
  await app.press('Nursing');
  await app.wait(1000);
  // The cell now bears the title of the choice, so this press opens the menu again.
  await app.press('Nursing');
  await app.press('全部');
  await app.press('Shanghai');
  await app.press('其他地区');
  expect(app.text()).toContain('活动地点\n面向人群\n全部\n最近到期');
  // Takes field_of_study out, so that the request for all subjects lacks it and the others put it
  // back.
  const { field_of_study, ...all } = { ...first, field_of_study_irrelevant: true, size: 20, offset: 0 };
  expect(app.sent('program.search')).toEqual([
    { ...all, field_of_study, field_of_study_irrelevant: false },
    { ...all, field_of_study: 'nursing', field_of_study_irrelevant: false },
    all,
    { ...all, location_type: '' },
  ]);
});

test('who finds nothing can ask for more', async () => {
  const app = await openApp({ route, params: { local: '海南' }, answers: { '/api/feedback/': new Error('No') } });
  const ask = '我要反馈，请为我提供更多机会';
  await app.press(ask);
  expect(app.toasts).not.toContain('感谢提交意见');
  app.answer('/api/feedback/', undefined);
  await app.wait(1000);
  await app.press(ask);
  expect(app.toasts.at(-1)).toBe('感谢提交意见');
  const report = { issue_type: 'other', platform: 'android' };
  expect(app.sent('/api/feedback/')).toEqual([report, report]);
});
