/*
 * Runs the store against a simulated phone, whose `answers` stand for the service and whose
 * `storage` holds what the store remembers per account. Each test starts with two followed tags
 * and `t1` as the newest thread, then compares the dot in `follows` with the stored entries.
 */
import { NewContentDotStore } from './NewContentDotStore';
import { Profile } from './Profile';

const account = new Profile({ uuid: 'u1' });
const feed = (...ids: string[]) => ({ feed: { search: { items: ids.map(id => ({ data: { id } })) } } });
const followed = (count?: number) => ({ profile: { bookmark: { page_info: { count } } } });
const stored = () => JSON.parse(phone.storage.get('new_content_status') ?? '[]');

beforeEach(() => {
  phone.storage.clear();
  phone.answers.set('getMyFollowTagsNum', followed(2)).set('searchFeeds', feed('t1'));
});

test('the dot shows until the user has looked, and again for something newer, also with an unknown number of tags', async () => {
  phone.storage.set('new_content_status', '[{"uuid":"u0","threadId":"t0","status":"new"}]');
  const store = new NewContentDotStore();
  await store.reloadFollowStatus(account);
  expect(store.follows).toBe(true);
  await store.rmFollowsContentStatus(account);
  await store.reloadFollowStatus(account);
  expect(store.follows).toBe(false);
  // The entry of `u0` must survive, because a write puts the whole list back.
  expect(stored()).toEqual([
    { uuid: 'u0', threadId: 't0', status: 'new' },
    { uuid: 'u1', threadId: 't1', status: 'old' },
  ]);
  // A missing count is not 0, so the feed still decides, and `t2` differs from the stored `t1`.
  phone.answers.set('getMyFollowTagsNum', followed()).set('searchFeeds', feed('t2'));
  await store.reloadFollowStatus(account);
  expect(store.follows).toBe(true);
});

test.each([
  ['follows nothing', 'getMyFollowTagsNum', followed(0)],
  ['gets no count', 'getMyFollowTagsNum', { errors: [{}] }],
  ['has an empty feed', 'searchFeeds', feed()],
])('nothing changes for an account that %s', async (_, name, answer) => {
  // This text would be replaced by a list if the store wrote at all.
  phone.storage.set('new_content_status', 'not a list');
  phone.answers.set(name, answer);
  const store = new NewContentDotStore();
  await store.reloadFollowStatus(account);
  expect([store.follows, phone.storage.get('new_content_status')]).toEqual([false, 'not a list']);
});

test('what comes with newly followed tags is passed over, also when they are several, and after a restart', async () => {
  const store = new NewContentDotStore();
  const first = store.passOver(account);
  // The second look outdates the first. Checks take their turns separately, so the check started
  // last does not cancel that look.
  await Promise.all([first, store.passOver(account), store.reloadFollowStatus(account)]);
  expect(store.follows).toBe(false);
  // A new store has no accounts in memory and must read the stored "old".
  const restarted = new NewContentDotStore();
  await restarted.reloadFollowStatus(account);
  expect(restarted.follows).toBe(false);
});

test('a check that the end of the session overtakes lights nothing', async () => {
  const store = new NewContentDotStore();
  const check = store.reloadFollowStatus(account);
  // This takes a newer turn while the check still waits, so the check returns before it lights the
  // dot or writes.
  store.setNewContentStatus('follows', false);
  await check;
  expect([store.follows, stored()]).toEqual([false, []]);
});
