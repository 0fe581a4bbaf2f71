/*
 * Starts the app with a notification in the shell's storage and compares the resulting route stack
 * with the expected one. The payload goes in through `openApp` or is written by hand as JSON,
 * followed by a restart or a return to the foreground.
 */
import { openApp } from '../../test/openApp';

const main = { routeName: 'main_tab' };

// The number 7 comes out as the text '7', an answer without its reply id opens nothing, and
// `constructor` finds no row because the rows are in a Map, which has no inherited keys.
test.each([
  [
    { kind: 'smq', thread_id: 7 },
    { routeName: 'question', params: { threadID: '7' } },
  ],
  [
    { kind: 'answer', thread_id: '1', reply_id: '2' },
    { routeName: 'answer', params: { threadID: '1', replyID: '2' } },
  ],
  [{ kind: 'answer', thread_id: '1' }, undefined],
  [
    { kind: 'ranking_list', ranking_key: 'usnews' },
    { routeName: 'ranking_list', params: { rankingKey: 'usnews' } },
  ],
  [{ kind: 'volunteer_dialog_apply' }, { routeName: 'c2c_gk_volunteer_application' }],
  [{ kind: 'constructor' }, undefined],
])('the notification %j opens %j, once', async (payload, screen) => {
  const app = await openApp({
    route: 'main_tab',
    account: { orientation_aim: 'career' },
    payload: { task_id: 't1', ...payload },
  });
  expect(app.routes()).toEqual(screen ? [main, screen] : [main]);
  // The tap is counted even when no screen opens, since the event goes out before the row is
  // looked up.
  expect(app.hits.filter(hit => hit.ea === 'click_getui').map(hit => hit.el)).toEqual(['task_id_t1']);
  expect(phone.nativeStorage.get('payload')).toBe('');
});

test('a pupil applies as a student; an unreadable notification does nothing', async () => {
  const app = await openApp({
    route: 'main_tab',
    account: { orientation_aim: 'undergraduate_abroad' },
    payload: { kind: 'volunteer_dialog_apply' },
  });
  expect(app.routes()).toEqual([main, { routeName: 'c2c_gk_student_application' }]);

  // A lone brace makes `JSON.parse` throw; the storage ends up empty all the same because it is
  // cleared before parsing.
  phone.nativeStorage.set('payload', '{');
  await app.restart();
  await app.wait(10_000);
  expect(app.routes()).toEqual([main]);
  expect(phone.nativeStorage.get('payload')).toBe('');
});

test('a notification also brings the app to the front while it runs', async () => {
  const app = await openApp({ route: 'main_tab' });
  const { AppState } = require('react-native') as typeof import('react-native');
  phone.nativeStorage.set('payload', '{"kind":"question","thread_id":"1"}');
  // Plays the return to the foreground by calling the registered listeners by hand.
  for (const [, tell] of jest.mocked(AppState.addEventListener).mock.calls) tell('active');
  await app.wait(100);
  expect(app.routes()).toEqual([main, { routeName: 'question', params: { threadID: '1' } }]);
});
