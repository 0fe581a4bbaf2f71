import { Text } from 'react-native';
import { openApp } from '../../test/openApp';

const mockDraw = jest.fn(() => <Text>There again</Text>);
jest.mock('#/app/routes', () => {
  const { mainRoutes, ...others } = jest.requireActual('#/app/routes');
  return { ...others, mainRoutes: { ...mainRoutes, broken: { screen: () => mockDraw } } };
});

test('a screen that breaks is reported and can be tried again or left', async () => {
  const fail = () => {
    throw new URIError('Cut within a character');
  };
  mockDraw.mockImplementation(fail);
  const app = await openApp({ route: 'broken' });
  expect(app.text()).toContain('出错了');
  expect(app.calls('crashReport')).toMatchObject([[{ message: 'Cut within a character' }]]);
  mockDraw.mockImplementation(() => <Text>There again</Text>);
  await app.press('点击刷新');
  expect(app.text()).toBe('There again');

  mockDraw.mockImplementation(fail);
  await app.back();
  await app.open('broken');
  await app.press('test_left_nav_button');
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
});
