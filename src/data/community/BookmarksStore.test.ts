/*
 * Checks that `BookmarksStore` shows only numbers of the current account, and keeps known counts
 * when an answer is incomplete or fails. The first part holds the answers back to settle them in a
 * chosen order; the rest answers at once.
 */
import { BookmarksStore } from './BookmarksStore';

const settled = () => new Promise<void>(resolve => setTimeout(() => resolve()));

test('the numbers are those of the account', async () => {
  const answers = new Map<unknown, (create_thread: number) => void>();
  phone.answers.set(
    'getActionSummary',
    ({ uuid }: { uuid: string }) =>
      new Promise(resolve =>
        answers.set(uuid, create_thread => resolve({ profile: { action_summary: { create_thread } } })),
      ),
  );
  const store = new BookmarksStore();
  store.setUuid('trial');
  await settled();
  store.setUuid('new');
  await settled();
  // The newer account is answered first, so the 7 that comes later for 'trial' has to be dropped.
  answers.get('new')!(2);
  answers.get('trial')!(7);
  await settled();
  expect(store.actionSummary.create_thread).toBe(2);

  const part = { action_summary: { create_thread: 3, num_followers: null }, num_bookmark_news: null };
  phone.answers.set('getActionSummary', { profile: { ...part, num_bookmark_topic: { page_info: { count: 8 } } } });
  await store.realoadActionSummary();
  // This answer lacks the topic count, so the 8 from before stays; the news count was null both
  // times and reads as 0.
  phone.answers.set('getActionSummary', { profile: part });
  await store.realoadActionSummary();
  expect(store.actionSummary).toMatchObject({ create_thread: 3, num_bookmark_topic: 8, num_bookmark_news: 0 });

  phone.answers.set('getActionSummary', new Error('No connection'));
  await store.realoadActionSummary();
  expect(store.actionSummary.create_thread).toBe(3);
  // The request still fails here, so the 0 shows that changing the account clears the old numbers.
  store.setUuid('other');
  await settled();
  expect(store.actionSummary.create_thread).toBe(0);
});
