/*
 * Runs the article page in the whole app against prepared answers and checks what is shown, sent,
 * toasted, recorded and stored.
 */
import { logIn } from '../../../test/logIn';
import { openApp } from '../../../test/openApp';

/**
 * The article begins as liked, so the user's own like is already among the 10 points.
 */
const article = {
  id: 'n1',
  title: 'News',
  content: '<p>Text</p>',
  published_time: '2024-05-06T23:30:00Z',
  praise_points: 10,
  user_behavior: 'like',
};

test('an article is judged and kept only once the service has taken it', async () => {
  const app = await openApp({
    route: 'news_details',
    params: { id: 'n1' },
    answers: { newsDetails: { news: { get: article } } },
  });
  // The time is 23:30 UTC, so a zone ahead of it would show 7 May; the date has to be formatted in
  // UTC.
  expect(app.text()).toMatch(/2024-05-06.*10\n没帮助/s);
  await app.press('10');
  expect(app.sent('evaluate_news')).toEqual([{ id: 'n1', behavior: 'none' }]);
  // Taking back the like gives 10 - 1 + 0 = 9.
  expect(app.text()).toContain('9\n没帮助');
  await app.press('没帮助');
  await app.wait(1000);
  await app.press('没帮助');
  expect(app.sent('evaluate_news').map(({ behavior }) => behavior)).toEqual(['none', 'no_help', 'none']);

  app.answer('editBookmark', { profile: { result: { status: 'error', error_msg: '已满' } } });
  await app.press('收藏');
  expect(app.toasts).toEqual(['已满']);
  app.answer('editBookmark', undefined);
  await app.wait(1000);
  await app.press('收藏');
  expect(app.toasts.at(-1)).toBe('收藏成功');
  expect(app.hits.at(-1)).toMatchObject({ ec: 'social', ea: 'bookmark', el: 'news_n1' });
  expect(app.stored('news_collect_guide')).toBe('show');
});

test('a guest who logs in at an article finds it as the account has left it', async () => {
  const app = await openApp({
    route: 'news_details',
    params: { id: 'n1' },
    account: { is_trial: true },
    answers: { newsDetails: { news: { get: article } } },
  });
  await app.press('收藏');
  app.answer('newsDetails', { news: { get: { ...article, collected: true } } });
  await logIn(app);
  // The button reads 已收藏 only if the article was loaded again after the login.
  await app.press('已收藏');
  expect(app.toasts).toEqual(['取消收藏']);
});
