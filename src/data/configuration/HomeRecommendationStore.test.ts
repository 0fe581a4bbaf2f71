/*
 * Checks which banners and slots each list of the home page gets, and which answer counts when the
 * plan changes while requests are under way. Answers set on the global `phone` reach the store,
 * and the tests read them back through `store.configs`. Loading is asynchronous, so they wait with
 * `settled` before they look at content.
 */
import type { ListKind } from './HomeConfigs';
import { HomeRecommendationStore } from './HomeRecommendationStore';

/**
 * A timer fires only after the promise callbacks already queued, so chained ones have run by then.
 */
const settled = () => new Promise<void>(resolve => setTimeout(() => resolve()));
const topBanner = (title: string) => ({ dynamic_config: { get_home_top_banner: [{ title }] } });

test('banners and slots come from one document, each for its own list', async () => {
  const ad = (position?: number) => ({ entry: 'jili', position });
  phone.answers.set('getHomeDynamicConfigs', {
    dynamic_config: {
      get_home_top_banner: [{ title: 'Home' }],
      get_kanban_home_top_banner: [{ title: 'Campus' }],
      get_kanban_app_hot_spot: { position: 0, banner: [ad()] },
      get_stream_ads: [ad(4), ad()],
      get_kanban_stream_ads: [ad(9)],
      get_recommended_opportunity: [{ position: 2, program: { id: 'p1' } }, { position: 6 }],
      get_kanban_recommended_opportunity: [],
      get_kanban_recommended_question: [{ position: 5, thread: { id: 't1' } }],
      get_recommended_answer: [
        { id: 't2', replies: [] },
        { id: 't3', replies: [{ id: 'r1' }] },
      ],
    },
  });
  const store = new HomeRecommendationStore({ scene: 'career' });
  await settled();
  const placed = (list: ListKind) => store.configs.slots(list).map(({ kind, position }) => `${kind} ${position}`);
  // The ad without a position and the opportunity without a program are dropped. The answers have
  // the fixed position 3.
  expect(placed('default')).toEqual(['ad 4', 'recommended_opportunity 2', 'recommended_answer 3']);
  // Position 0 is valid and must not be taken for a missing one. The recommended answers have no
  // field per list, so both lists show them.
  expect(placed('kanban')).toEqual(['hot_spot 0', 'ad 9', 'recommended_thread 5', 'recommended_answer 3']);
  expect(store.configs.slots('kanban').at(-1)!.data).toMatchObject([{ id: 't3' }]);
  expect(store.configs.topBanner('kanban')[0]!.title).toBe('Campus');
});

test('what is shown belongs to the last plan, and a failure ends the loading, also while it is asked for again', async () => {
  const answers = new Map<string, (answer: unknown) => void>();
  // Keeps each request open until the test resolves it by its scenario, so the answers can arrive
  // in a chosen order.
  phone.answers.set(
    'getHomeDynamicConfigs',
    ({ scenario }: { scenario: string }) => new Promise(resolve => answers.set(scenario, resolve)),
  );
  const store = new HomeRecommendationStore({ scene: 'career' });
  store.reloadHomeDynamicConfigs('graduate_abroad');
  store.reloadHomeDynamicConfigs('graduate_abroad');
  await settled();
  answers.get('graduate_abroad')!(new Error('No connection'));
  // The answer for the earlier plan comes last and must not replace the state of the current one.
  answers.get('career')!(topBanner('Career'));
  await settled();
  expect([store.result.status, store.configs.topBanner('default')]).toEqual(['error', []]);

  phone.answers.set('getHomeDynamicConfigs', topBanner('Abroad'));
  store.reloadHomeDynamicConfigs('graduate_abroad');
  store.reloadHomeDynamicConfigs('graduate_abroad');
  // Read before anything settles: asking again for the plan that failed doesn't bring the loading
  // state back, whereas changing the plan below does.
  expect(store.dynamicConfigsLoading).toBe(false);
  await settled();
  expect(store.configs.topBanner('default')[0]!.title).toBe('Abroad');
  store.reloadHomeDynamicConfigs('career');
  expect(store.dynamicConfigsLoading).toBe(true);
});
