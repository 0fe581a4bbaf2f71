/*
 * Checks how writes to threads, answers and comments report failure, and how invitations and
 * deletion names are worked out. The answers of the service are set on the global `phone`, by path
 * for a post and by operation name for a query, before the function under test is called.
 */
import {
  addAnswer,
  addComment,
  askQuestion,
  deletePost,
  deletionOf,
  editAnswer,
  getInvitedUsers,
  inviteToAnswer,
  togglePostLike,
} from './threads';

const ids = { thread_id: 't1', reply_id: 'r1' };
const by = { uuid: 'me', known: [] };
const question = { title: 'T', body: '', tags: ['a', 'b'] };

test.each([
  ['/api/reply/add/', () => addAnswer({ thread_id: 't1', body: 'text' }, 'me')],
  ['/api/reply/edit/', () => editAnswer({ ...ids, body: 'text' })],
  ['/api/reply/delete/', () => deletePost('reply', ids)],
  ['/api/reply/like_delete/', () => togglePostLike('reply', ids, true)],
  ['/api/comment/add/', () => addComment('text', ids, by)],
  ['/threads/add', () => askQuestion(question, 'me')],
])('nothing is lost without a word: %s', async (path, send) => {
  phone.answers.set(path, { error: 'Too long' });
  await expect(send()).rejects.toThrow('Too long');
});

test('what the service made has an id', async () => {
  // An answer without an id counts as a failure, since `newId` then throws a `Refusal`.
  phone.answers.set('/threads/add', {}).set('/api/comment/add/', {});
  await expect(askQuestion(question, 'me')).rejects.toThrow();
  await expect(addComment('text', ids, by)).rejects.toThrow();
  phone.answers.set('/threads/add', { id: 't2' });
  expect(await askQuestion(question, 'me')).toBe('t2');
  // The empty `body` is filtered out before sending, and the tags are joined into one string.
  expect(phone.sent.at(-1)?.variables).toEqual({ title: 'T', tags: 'a,b' });
});

test('the caller learns that nobody goes by an invited name', async () => {
  phone.answers.set('/api/thread/invite/', { error: 'NO_SUCH_USER' });
  // Unlike the writes in the first test, this one resolves with the `error`, so the caller can
  // tell the user.
  expect(await inviteToAnswer('t1', 'Tom')).toEqual({ error: 'NO_SUCH_USER' });
});

test('whom a user has invited, each once', async () => {
  const invitation = (by: string, ...invited: string[]) => ({
    author: { profile: { uuid: by } },
    flag: { invited_users: invited.map(uuid => ({ uuid })) },
  });
  const comments = [invitation('me', 'a', 'b'), invitation('other', 'c'), invitation('me'), invitation('me', 'b', 'd')];
  phone.answers.set('getInvitedUsers', { qa: { get: { comments } } });
  const invited = await getInvitedUsers({ questionId: 't1', uuid: 'me' });
  // The invitation by `other` drops out, leaving a, b, b, d; the `Map` keyed by uuid then keeps
  // one b, in its first place.
  expect(invited.map(user => user.uuid)).toEqual(['a', 'b', 'd']);
});

test('a comment and an answer of the same number are told apart when one is deleted', () => {
  expect(deletionOf({ thread_id: 't', comment_id: '1' })).not.toBe(deletionOf({ thread_id: 't', reply_id: '1' }));
});
