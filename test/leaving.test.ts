import { openApp } from './openApp';

test.each([
  ['personal_center', '个人简介'],
  ['task_editor', '在这里添加笔记...'],
  ['feedback', '告诉我们你的建议或遇到的问题…'],
  ['domestic_service_reservation_form', '姓名'],
])('what was typed on "%s" is not left without a question', async (route, field) => {
  const app = await openApp({ route, account: { bio: '' } });
  await app.type(field, 'abc');
  await app.back();
  expect(app.text()).toContain('您确定放弃吗？');
  await app.press('取消');
  expect(app.text()).toContain('abc');

  await app.type(field, '');
  await app.back();
  expect(app.screens()).toEqual(['main_tab']);
});

test('what was left unsent in a writing line stands there again, for that person alone', async () => {
  const app = await openApp({ route: 'main_tab' });
  const write = async (withUser: string) => {
    await app.open('conversations', { withUser });
    await app.wait(1000);
  };
  await write('zhou-yuan');
  await app.type('说点什么...', '你好');
  await app.back();
  await write('ye-qinghe');
  expect(app.text()).not.toContain('你好');
  await app.back();
  await write('zhou-yuan');
  expect(app.text()).toContain('你好');
});
