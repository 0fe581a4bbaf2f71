/*
 * Builds one nested record and checks the excerpt of an answer, the comments that remain and the
 * tags that are shown.
 */
import { Thread } from './Thread';

test('what readers see of a thread', () => {
  const tags = ['_not_a_question', 'qv:smq', 'cs', ''].map(key => ({ key }));
  const thread = new Thread({
    id: 't1',
    replies: [
      {
        id: 'r1',
        content: {
          rendered: `<style>${'p { margin: 0 }'.repeat(400)}</style><p>1 &lt; 2 &amp; <b>so</b></p>${'<p>on</p>'.repeat(99)}`,
        },
        comments: [
          { id: 'c1', content: { body: 'Thanks' } },
          { id: 'c2', content: { body: '' }, flag: { invited_users: [{ uuid: 'u1' }] } },
        ],
      },
    ],
    tag: { normalized: [...tags, { key: 'x', kind: 'hidden' }, { key: 'y', display_name: '专题' }] },
  });
  const [answer] = thread.replies;
  // The 17 characters written out and 83 more make 100; the 6,000 characters of styles before the
  // text do not count.
  expect(answer!.content.excerpt).toMatch(/^1 < 2 & so on on .{83}$/);
  expect(answer!.comments.map(comment => comment.idDict)).toEqual([
    { thread_id: 't1', reply_id: 'r1', comment_id: 'c1' },
  ]);
  // The special, empty, hidden and specially named tags are gone.
  expect(thread.tag.filteredTags.map(tag => tag.key)).toEqual(['_not_a_question', 'cs']);
});
