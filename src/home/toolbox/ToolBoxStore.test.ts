import type { Scene } from '#/core/UserState';
import { getTool } from '#/data/configuration/tools';
import { ToolBoxStore } from './ToolBoxStore';

/**
 * A timer fires after the pending promise callbacks, so an `init` that was not awaited has
 * finished by then.
 */
const settled = () => new Promise<void>(resolve => setTimeout(() => resolve()));
const keys = (store: ToolBoxStore) => store.recent.map(tool => tool.key);

test('each plan keeps the five tools opened last', async () => {
  const store = new ToolBoxStore();
  // All presses start before one awaits, so each write already holds the full list. Six presses
  // leave five keys: `lecture`, the oldest, falls out.
  const open = (scene: Scene, ...names: string[]) =>
    Promise.all(names.map(key => store.onPressTool(getTool(key, scene)!)));
  const pupil = 'undergraduate_abroad';
  await store.init(pupil);
  await open(pupil, 'lecture', 'competition', 'offers', 'tutorial', 'cases', 'high_school');
  expect(phone.storage.get(pupil)).toBe('["high_school","cases","tutorial","offers","competition"]');
  await open(pupil, 'offers');
  const ofPupil = ['offers', 'high_school', 'cases', 'tutorial', 'competition'];
  expect(keys(store)).toEqual(ofPupil);

  // The press comes while the list is still being read. `lecture` is kept at once, then the stored
  // keys join behind it. `gone` stays in storage but is not shown.
  phone.storage.set('graduate_abroad', '["cases","gone"]');
  store.init('graduate_abroad');
  expect(keys(store)).toEqual([]);
  await open('graduate_abroad', 'lecture');
  expect(phone.storage.get('graduate_abroad')).toBe('["lecture","cases","gone"]');
  expect(keys(store)).toEqual(['lecture', 'cases']);

  const afterRestart = new ToolBoxStore();
  await afterRestart.init(pupil);
  expect(keys(afterRestart)).toEqual(ofPupil);
});

test('the service recommends tools that the app knows; without its answer the others are there', async () => {
  phone.answers.set('getToolbox', new Error('No connection'));
  const store = new ToolBoxStore();
  store.init('career');
  expect(store.loading).toBe(true);
  await settled();
  expect([store.loading, store.recommendedTools]).toEqual([false, []]);

  const recommended = ['c2c_gaokao_volunteer', 'lecture'].map(name => ({ name, content: 'New' }));
  phone.answers.set('getToolbox', { dynamic_config: { get_tool_box: recommended } });
  await store.init('career');
  expect(store.recommendedTools).toMatchObject([{ tool: { key: 'lecture' }, content: 'New' }]);

  // A failed reload keeps the earlier answer for the same plan, but not for another one.
  phone.answers.set('getToolbox', new Error('No connection'));
  await store.init('career');
  expect(store.recommendedTools).toHaveLength(1);
  await store.init('graduate_abroad');
  expect(store.recommendedTools).toEqual([]);
});
