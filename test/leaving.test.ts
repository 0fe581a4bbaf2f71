/*
 * Types into a field of several forms and goes back, which must ask first and keep the text on
 * cancelling, while an emptied field lets the user leave at once.
 */
import { openApp } from './openApp';

test.each([
  ['personal_center', '个人简介', {}],
  ['task_editor', '在这里添加笔记...', {}],
  ['feedback', '告诉我们你的建议或遇到的问题…', {}],
  ['domestic_service_reservation_form', '姓名', {}],
  ['conversations', '说点什么...', { withUser: 'zhou-yuan' }],
])('what was typed on "%s" is not left without a question', async (route, field, params) => {
  // The empty bio makes the profile's field start empty, so clearing it later leaves nothing
  // changed.
  const app = await openApp({ route, params, account: { bio: '' } });
  await app.type(field, 'abc');
  await app.back();
  expect(app.text()).toContain('您确定放弃吗？');
  await app.press('取消');
  expect(app.text()).toContain('abc');

  await app.type(field, '');
  await app.back();
  expect(app.screens()).toEqual(['main_tab']);
});
