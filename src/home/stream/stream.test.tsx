/*
 * Runs the community stream inside the whole app on prepared answers, and checks which threads
 * show, in what order, and which requests went out. `openCommunity` sets the first answers and
 * opens the list. A test then replaces an answer before the pull, scroll or press that asks for
 * it, so the order of these steps matters. The expected lengths count the two placed threads,
 * `expert` and `chosen`, along with the items.
 */
import { type App, openApp } from '../../../test/openApp';

const kinds = ['feed', 'smq', 'topic'];

const thread = (id: string) => ({
  id,
  title: `Thread ${id}`,
  replies: [{ id: `r-${id}`, content: { excerpt: `Answer ${id}` }, author: { id: 'a', profile: {} } }],
});
/**
 * Both ends are included, so `feeds(-4, 3)` makes eight items.
 */
const feeds = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, at) => {
    // The `\w+` in `shown` matches no hyphen: `f-4` would drop out of the result, `f_4` stays in.
    const id = `f${from + at}`.replace('-', '_');
    return { id, kind: 'feed', feed: { data: { data: thread(id) } } };
  });
/**
 * Each query picks its contents by its own path, so one object can answer either of them.
 */
const found = (contents: object[]) => ({ stream: { refresh: { contents }, history: { contents } } });

/** The shown threads, by the last word of their titles. */
const shown = (app: App) => [...app.text().matchAll(/^Thread (\w+)$/gm)].map(([, id]) => id);

const openCommunity = async (newest: object[], older: object[] | Error = []) => {
  const app = await openApp({
    route: 'main_tab',
    storage: { qa_guide: 'show' },
    account: { orientation_aim: 'undergraduate_abroad' },
    answers: {
      getHomeDynamicConfigs: {
        dynamic_config: {
          get_recommended_answer: [thread('expert')],
          get_recommended_question: [{ position: 4, thread: thread('chosen') }],
        },
      },
      homeStreamRefreshQuery: found(newest),
      homeStreamHistoryQuery: older instanceof Error ? older : found(older),
    },
  });
  await app.press('经验');
  await app.press('问答');
  await app.wait(400);
  return app;
};

test('a question without an answer shows how it begins', async () => {
  const question = { id: 'q', title: 'Which one?', replies: [], content: { body: '<p>Between two schools</p>' } };
  const app = await openCommunity([{ id: 'q', kind: 'feed', feed: { data: { data: question } } }]);
  expect(app.text()).toContain('Which one?\nBetween two schools');
});

test('new items come in front, older ones behind, and a chosen thread keeps its place among them', async () => {
  const app = await openCommunity(feeds(1, 15));
  expect(app.sent('homeStreamRefreshQuery')).toMatchObject([
    { count: 15, kinds, institute_slug: '', labels: ['page:qa', 'scenario:undergraduate_abroad'] },
  ]);
  expect(app.text()).toContain('发现15条新内容');
  expect(shown(app).slice(0, 6)).toEqual(['f1', 'f2', 'f3', 'expert', 'chosen', 'f4']);

  // Eight items come, but f1 to f3 are in the list already, which leaves the five that the message
  // counts.
  app.answer('homeStreamRefreshQuery', found(feeds(-4, 3)));
  await app.pull();
  await app.wait(400);
  expect(app.text()).toContain('发现5条新内容');
  // Five items went in front: `chosen` moves from 4 to 4 + 5 = 9, while `expert` stays at 3, since
  // `shifted` moves recommended threads but not recommended answers.
  expect([shown(app).indexOf('expert'), shown(app).indexOf('chosen')]).toEqual([3, 9]);

  app.answer('homeStreamHistoryQuery', new Error('No connection'));
  await app.scrollToEnd();
  expect(app.sent('homeStreamHistoryQuery')).toEqual([
    { kinds, last_id: 'f15', last_kind: 'feed', labels: ['page:qa'] },
  ]);
  // 15 + 5 items and two placed threads; the failed request took nothing away and doesn't count as
  // the end.
  expect(shown(app)).toHaveLength(22);
  expect(app.text()).not.toContain('已经到底啦');

  app.answer('homeStreamHistoryQuery', found(feeds(16, 17)));
  await app.press('点击刷新');
  expect(shown(app).slice(-2)).toEqual(['f16', 'f17']);
  // Nothing here is new to the list, and that is what marks the end.
  app.answer('homeStreamHistoryQuery', found(feeds(3, 17)));
  await app.scrollToEnd();
  expect(app.text()).toContain('已经到底啦去刷新看看吧');
  expect(shown(app)).toHaveLength(24);
});

test('the end that is reached while new items are on their way waits for them', async () => {
  const app = await openCommunity(feeds(1, 15));
  // The answer stays open for 500 ms, so the list reaches its end while the refresh is still
  // running.
  app.answer('homeStreamRefreshQuery', new Promise(resolve => setTimeout(() => resolve(found(feeds(0, 0))), 500)));
  app.answer('homeStreamHistoryQuery', found(feeds(16, 17)));
  await app.pull();
  await app.scrollToEnd();
  expect(app.sent('homeStreamHistoryQuery')).toEqual([]);
  await app.wait(500);
  // 15 items, f0, the two older ones that were asked for afterwards, and two placed threads.
  expect(shown(app)).toHaveLength(20);
});

test('where nothing is new, older items show; a failure before that can be tried again', async () => {
  const app = await openCommunity([], new Error('No connection'));
  // An empty list has no last item; `toEqual` passes over the undefined `last_id` and `last_kind`.
  expect(app.sent('homeStreamHistoryQuery')).toEqual([{ kinds, labels: ['page:qa'] }]);
  app.answer('homeStreamHistoryQuery', found(feeds(1, 2)));
  await app.press('点击刷新');
  expect(shown(app)).toEqual(['f1', 'f2']);
});
