/*
 * Runs a search and a comment against a simulated phone, which records the variables sent and
 * gives the prepared answers.
 */
import { programAddComment, searchProgram } from './programs';

/**
 * Reads the latest request, so it has to be called after the one in question.
 */
const sent = () => phone.sent.at(-1)?.variables;

// Variables that the caller left out must go as null, except include_expired, which becomes true
// unless it is false.
test('a search names all of its variables', async () => {
  await searchProgram({ q: 'a "b"', size: 20 });
  expect(Object.keys(sent() ?? {})).toHaveLength(20);
  expect(sent()).toMatchObject({ q: 'a "b"', size: 20, offset: null, kind: null, include_expired: true });
  await searchProgram({ include_expired: false });
  expect(sent()).toMatchObject({ include_expired: false });
});

// The result decides, not the message: an empty message without a result still rejects, and a
// message beside a result does not.
test('a refused comment is told with the words of the service', async () => {
  const comment = { id: 'p1', body: '他说"好"\\' };
  const answer = (add_comment: object) => phone.answers.set('addComment', { program: { add_comment } });
  answer({ result: null, error_msg: 'Too long' });
  await expect(programAddComment(comment, { uuid: 'me', known: [] })).rejects.toThrow('Too long');
  expect(sent()).toEqual({ comment_author_id: '', ...comment });
  answer({ result: null, error_msg: '' });
  await expect(programAddComment(comment, { uuid: 'me', known: [] })).rejects.toThrow();
  answer({ result: { comment_id: 'c1', thread_id: 't1' }, error_msg: 'Not everybody could be told' });
  expect(await programAddComment(comment, { uuid: 'me', known: [] })).toEqual({ comment_id: 'c1', thread_id: 't1' });
});
