/*
 * Runs the invitation to set a school inside the whole app, from opening the search to the saved
 * result. The first test takes one account through a failed search, a cancelled choice, a refused
 * save and a successful one. The second covers a pupil who finds no school and a guest who is
 * asked to log in.
 */
import { openApp } from '../../../test/openApp';

/**
 * Jest moves the mock factory below above the imports and lets it use outer variables only if
 * their names begin with mock.
 */
const mockOk = jest.fn();

/** No page shows the lists about the own school yet: here their invitation stands on another page. */
jest.mock('#/consulting/AdviserPage', () => ({
  AdviserPage: () => {
    const { createElement } = require('react');
    const { InstituteSetView } = require('./InstituteSetView');
    return createElement(InstituteSetView, { kind: 'kanban', onOk: mockOk });
  },
}));

test('a user finds the own school by name and keeps it', async () => {
  const app = await openApp({
    route: 'guanjia_info',
    account: { orientation_aim: 'career', orientation_degree: 'postgraduate' },
    answers: { searchInstitute: new Error('No connection') },
  });
  const find = async (name: string) => {
    await app.type('输入并选择你的大学院校', name);
    await app.wait(250);
  };
  await app.press('开启校内看板');
  await find('江澜');
  app.answer('searchInstitute', undefined);
  await find('');
  await find('江澜');
  const request = { offset: 0, size: 20, q: '江澜', institute_kind: 'institute' };
  // Two requests in all: the one that failed and its repetition. Emptying the field in between
  // sent none.
  expect(app.sent('searchInstitute')).toEqual([request, request]);

  await app.press('江澜大学');
  await app.press('取消');
  await app.wait(1000);
  app.answer('set_user_tag', { profile: { set_user_tag: { status: 'error', error_msg: '学校不对' } } });
  await app.press('江澜大学');
  await app.press('确定');
  // A refused save shows the service's message and must not tell the caller that the school is
  // set.
  expect([app.toasts, mockOk.mock.calls]).toEqual([['学校不对'], []]);

  app.answer('set_user_tag', undefined);
  await app.wait(1000);
  await app.press('开启校内看板');
  expect(app.text()).not.toContain('江澜大学');
  await find('江澜 ');
  await app.press('江澜大学');
  await app.press('确定');
  // The account is a postgraduate, yet the school is stored under the undergraduate degree. The
  // cancelled choice sent nothing, so the two tags are the refused and the accepted save.
  const tag = { degree: 'undergraduate', institute_slug: 'cn.jianglan' };
  expect(app.sent('set_user_tag')).toEqual([tag, tag]);
  expect(mockOk).toHaveBeenCalledTimes(1);
});

test('a pupil whose school is not there reports it; a guest logs in first', async () => {
  const app = await openApp({ route: 'guanjia_info', account: { orientation_degree: 'high_school' } });
  await app.press('开启校内看板');
  await app.type('输入并选择你的高中院校', '没有这所');
  await app.wait(250);
  expect(app.sent('searchInstitute')).toMatchObject([{ institute_kind: 'high_school' }]);
  await app.press('反馈提交');
  expect([app.routes().at(-1)?.routeName, app.text().includes('没有这所')]).toEqual(['feedback', false]);

  const guest = await openApp({ route: 'guanjia_info', account: { is_trial: true } });
  await guest.press('开启校内看板');
  expect(guest.text()).toContain('登录');
});
