/*
 * These tests run the community page from its tabs down to single rows, mostly on the tab of
 * followed tags. What the user sees there depends on two answers, the number of followed tags and
 * the threads under them, so each story changes one or both and then makes the page ask again by a
 * retry, a pull, the refresh link or a return from another screen.
 */
import { openApp } from '../../../test/openApp';

const storage = { qa_guide: 'show' };

/**
 * Answers like a service that holds `total` threads, numbered from 1. With 17 threads, offset 15
 * and size 15 it gives min(15, 2) = 2 items, `t16` and `t17`; past the end the difference is
 * negative and `Math.max` makes it 0. The full stop in the titles keeps "Thread 1." from matching
 * "Thread 10.".
 */
const feed =
  (total: number) =>
  ({ offset, size }: { offset: number; size: number }) => ({
    feed: {
      search: {
        items: Array.from({ length: Math.max(0, Math.min(size, total - offset)) }, (_, at) => ({
          data: { id: `t${offset + at + 1}`, title: `Thread ${offset + at + 1}.`, replies: [{ id: 'r' }] },
        })),
      },
    },
  });
const following = (count: number) => ({ profile: { bookmark: { page_info: { count } } } });

test('topics come between the ninth and the tenth thread; a page that fails keeps the rows', async () => {
  const app = await openApp({
    route: 'main_tab',
    storage,
    account: { orientation_aim: 'graduate_abroad', orientation_degree: 'undergraduate' },
    answers: { getMyFollowTagsNum: following(3), searchFeeds: feed(17) },
  });
  // The topics are held back until released, to show that the threads do not wait for them.
  const bringTopics = phone.hold('streamrefresh');
  await app.press('经验');
  expect(app.stored('new_content_status')).toContain('new');
  await app.press('关注');
  // Opening the tab is what turns the stored mark from new to old; visiting the page on another
  // tab was not enough.
  expect(app.stored('new_content_status')).toContain('old');
  expect(app.text()).toContain('Thread 10.');
  bringTopics();
  await app.wait(100);
  expect(app.text()).toMatch(/发现更多感兴趣的话题.*Thread 9\..*你可能感兴趣的话题.*Thread 10\..*Thread 15\./s);
  expect(app.hits.at(-1)).toMatchObject({ t: 'pageview', el: 'home_follow_list' });

  // The first page held 15 of the 17 threads, so scrolling asks for a second. Its failure must
  // neither drop the rows nor claim that the end is reached.
  app.answer('searchFeeds', new Error('No connection'));
  await app.scrollToEnd();
  expect(app.text()).toContain('Thread 15.');
  expect(app.text()).not.toContain('已经到底啦');
  app.answer('searchFeeds', feed(17));
  await app.press('点击刷新');
  expect(app.text()).toMatch(/Thread 15\..*Thread 16\..*Thread 17\..*已经到底啦/s);

  // A restart replaces the rows instead of adding to them, so with one thread left the second has
  // to vanish.
  app.answer('searchFeeds', feed(1));
  await app.press('刷新');
  expect(app.text()).not.toContain('Thread 2.');

  await app.press('发现更多感兴趣的话题');
  // Closing the square renews the list, and the new answer must be in place before that.
  app.answer('searchFeeds', feed(2));
  await app.back();
  expect(app.text()).toContain('Thread 2.');
});

test('who follows nothing gets tags to begin with, but not when the service fails', async () => {
  const app = await openApp({
    route: 'main_tab',
    language: 'en',
    storage,
    account: { orientation_aim: 'domestic_graduate', orientation_degree: 'undergraduate' },
    answers: {
      getMyFollowTagsNum: new Error('No connection'),
      getTagList: {
        qa: {
          tag0: { key: 'nameless' },
          tag1: { key: 'k', name: { cn: '保研', en: 'Recommended' }, is_followed_2: false },
        },
      },
    },
  });
  await app.press('Experiences');
  await app.press('Follow');
  // An unknown number of tags is not zero, so the words for someone who follows nothing must not
  // appear.
  expect(app.text()).not.toContain('You have not followed topic');
  app.answer('getMyFollowTagsNum', following(0));
  await app.press('Refresh');
  expect(app.text()).toMatch(/You have not followed topic.*Recommended/s);
  // The tag without a name is left out of the recommendations.
  expect(app.text()).not.toContain('nameless');

  await app.press('+ Follow');
  expect(app.sent('/api/follow/')).toEqual([{ kind: 'tag', entity_id: 'k' }]);
  expect(app.text()).toContain('Followed');

  // One followed tag but no threads: recommendations are still shown, now under the bar to the
  // square and without the words about following nothing.
  app.answer('getMyFollowTagsNum', following(1));
  app.answer('searchFeeds', feed(0));
  await app.pull();
  expect(app.text()).toMatch(/View More Topics.*Recommended/s);
  expect(app.text()).not.toContain('You have not followed topic');

  await app.press('Go Now');
  // The tab had no threads, and the return makes it look again and find one.
  app.answer('searchFeeds', feed(1));
  await app.back();
  expect(app.text()).toMatch(/View More Topics.*Thread 1\..*There's nothing new/s);
});

test('a guest reads the hot tags once they have come, and logs in to ask', async () => {
  const app = await openApp({
    route: 'qa_home',
    storage: { ...storage, UserState: '{"scene":"graduate_abroad"}' },
    account: { is_trial: true },
    answers: { getHomeDynamicConfigs: new Error('No connection') },
  });
  await app.press('问答');
  // The first group has no tags, so its title must not be shown either.
  app.answer('getHomeDynamicConfigs', {
    dynamic_config: {
      app_community_home_tags: [
        { title: { cn: '空' }, tags: [] },
        { title: { cn: '热门' }, tags: [{ key: 'visa', name: { cn: '签证' } }] },
      ],
    },
  });
  await app.press('点击刷新');
  expect(app.text()).toContain('热门');
  expect(app.text()).not.toContain('空');
  await app.press('签证');
  expect(app.routes().at(-1)).toEqual({ routeName: 'tag', params: { tagKey: 'visa' } });
  await app.back();
  // Reading needs no login, as the tag opened above, but asking a question sends the guest to it.
  await app.press('提问');
  expect(app.routes().at(-1)).toMatchObject({ routeName: 'auth_flows' });
});
