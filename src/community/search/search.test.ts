/*
 * Drives the question search through an app opened with canned answers, and checks what a user
 * would see and what the service is sent. One test types a query, scrolls to a second page and
 * follows a related tag. The other takes a guest from an empty result through login to the asking
 * page and counts page views. Both read the same app object, so each expectation covers all that
 * earlier steps have done.
 */
import { logIn } from '../../../test/logIn';
import { openApp } from '../../../test/openApp';

const FIELD = '你的问题是什么？';
/**
 * Only the tag with a `logo_url` is expected in the text below.
 */
const tag = (cn: string, logo_url: string | null) => ({ key: cn, name: { cn }, logo_url, num_participants: 20_000 });
const introduced = {
  tag_as_intro: { related: { tags: [tag('保研', 'https://cdn.test/logo.png'), tag('考研', null)] } },
};

test('related tags with a picture of their own stand once above what a text finds', async () => {
  const app = await openApp({
    route: 'qa_search',
    answers: {
      // Offset 0 gives a full page of 20 and any later one gives two rows, so the threads run from
      // `t0` to `t21`. Every item carries the same tags, yet the text may name them once.
      searchQA: ({ offset }: { offset: number }) => ({
        qa: {
          search: {
            items: Array.from({ length: offset ? 2 : 20 }, (_, at) => ({
              id: `t${offset + at}`,
              title: `Thread ${offset + at}`,
              tag: introduced,
            })),
          },
        },
      }),
    },
  });
  await app.type(FIELD, '研究');
  await app.wait(1000);
  expect(app.text()).toMatch(/^研究\n提问\n保研\n2万人参与\nThread 0\nThread 1\n/);
  await app.scrollToEnd();
  expect(app.text()).toMatch(/Thread 19\nThread 20\nThread 21$/);
  expect(app.sent('searchQA')).toMatchObject([
    { q: '研究', offset: 0, size: 20, order_by: 'matching', exclude_tags: '_not_a_question' },
    { offset: 20 },
  ]);
  await app.press('保研');
  expect(app.routes().at(-1)).toEqual({ routeName: 'tag', params: { tagKey: '保研' } });
});

test('a guest who finds nothing asks after logging in; only the history counts as a page', async () => {
  const app = await openApp({
    route: 'qa_search',
    params: { q: '研究' },
    account: { is_trial: true },
    answers: { searchQA: { qa: { search: { items: [] } } } },
  });
  const views = () => app.hits.filter(({ t, el }) => t === 'pageview' && el === 'search_qa').length;
  await app.press('提问');
  expect(app.routes().at(-1)?.routeName).toBe('auth_flows');
  await logIn(app);
  expect(app.routes().at(-1)?.routeName).toBe('question_ask');
  await app.back();
  expect(views()).toBe(0);
  await app.press('test_clear_text');
  await app.press('提问');
  await app.back();
  expect(views()).toBe(1);
});
