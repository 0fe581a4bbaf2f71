/*
 * Feeds raw records of each sort to `Message` and compares the whole `display` with what the row
 * should say and open. `followed`, `own` and `system` build the three sorts of notice around one
 * shared thread, and `to` builds the expected destinations. The table covers deleted posts,
 * vanished threads and unknown actions as well as the plain cases.
 */
import { Message } from './Message';

/**
 * Must equal the translation that `Message` looks up for deleted content.
 */
const deleted = '该内容已被删除';
/**
 * Each level has an excerpt of its own, so an expected text tells whether it was taken from the
 * thread, its comment, its answer or the comment on that answer.
 */
const thread = {
  id: 't1',
  title: 'T',
  content: { excerpt: 'text of the thread' },
  comments: [{ content: { excerpt: 'comment' } }],
  replies: [{ content: { excerpt: 'answer' }, comments: [{ content: { excerpt: 'comment on the answer' } }] }],
  dianping: { institute_slug: 'cn.jl', institute: { kind: 'institute', name: '江澜大学' } },
  tag: { tags: [{ key: 'dorm', display_name: '宿舍' }] },
};

/**
 * The action stands twice because `display` reads both: the inner one shows that there is a
 * reminder, the outer one picks the handler.
 */
const followed = (action: string, source_id: string, more = {}) => ({
  action,
  data: { follow_remind: { action, source_id, content: 'text', thread, ...more } },
});
/**
 * `reply_id` varies with the action: 't1_r9' names an answer that was commented on, while 't1'
 * alone means that the comment stands under the thread.
 */
const own = (action: string, reply_id: string, more = {}) => ({
  action,
  data: { qa_activity: { action, thread_id: 't1', thread_title: 'T', reply_id, thread, ...more } },
});
/**
 * The two contents differ, so a case shows which one was used; without `ofSystem` the inner action
 * is missing, as in a message to all.
 */
const system = (action: string, ofSystem?: string) => ({
  action,
  content: 'message',
  data: { system: { action: ofSystem, content: 'notice' } },
});

const to = (routeName: string, params: object) => ({ routeName, params });
const question = to('question', { threadID: 't1' });
/**
 * `dimensionKey` and `name` come from the first tag of the shared thread.
 */
const reviews = { defaultTab: 'dianping', slug: 'cn.jl', dimensionKey: 'dorm', name: '宿舍' };

test.each<[string, object, object]>([
  [
    'a conversation',
    { content: 'hi', with_user: 'u2' },
    { content: 'hi', contentRoute: to('conversations', { withUser: 'u2' }) },
  ],
  [
    "a followed user's answer",
    followed('follower_create_reply', 't1_r9'),
    {
      title: 'T',
      titleRoute: question,
      content: 'text',
      contentRoute: to('answer', { threadID: 't1', replyID: 'r9' }),
    },
  ],
  [
    'the same, deleted since',
    followed('follower_create_reply', 't1_r9', { is_deleted: true }),
    { title: 'T', titleRoute: question, content: deleted },
  ],
  ["a followed user's question", followed('follower_create_thread', 't1'), { title: 'T', titleRoute: question }],
  [
    'a followed tag, whatever its key',
    followed('follower_follow_tag', 'a_b'),
    { title: 'a_b', titleRoute: to('tag', { tagKey: 'a_b' }) },
  ],
  [
    "a review of the user's university",
    own('dianping_like', ''),
    {
      title: '江澜大学-宿舍',
      titleRoute: to('institute', reviews),
      content: 'text of the thread',
      contentRoute: to('dianping_details', { dianpingID: 't1' }),
    },
  ],
  [
    'a review of a high school, without a topic',
    own('dianping_comment', '', { thread: { ...thread, tag: null, dianping: { institute_slug: 'hs' } } }),
    {
      titleRoute: to('high_school_database', { defaultTab: 'dianping', slug: 'hs' }),
      content: 'comment',
      contentRoute: to('dianping_details', { dianpingID: 't1' }),
    },
  ],
  [
    "a comment on the user's answer",
    own('reply_comment', 't1_r9'),
    {
      title: 'T',
      titleRoute: question,
      content: 'comment on the answer',
      contentRoute: to('comment_list', { threadID: 't1', replyID: 'r9' }),
    },
  ],
  [
    "a comment on the user's question",
    own('thread_comment', 't1'),
    { title: 'T', titleRoute: question, content: 'comment', contentRoute: to('comment_list', { threadID: 't1' }) },
  ],
  ['an answer to a question that is gone', own('reply', 'r9', { thread: null }), { content: deleted }],
  [
    'a comment on an opportunity that has no thread any more',
    own('opportunity_comment', '', { thread: null, program: { id: 'p1' } }),
    { title: 'T', titleRoute: to('program', { programId: 'p1' }) },
  ],
  [
    'a verdict on an opportunity',
    system('opportunity_audit_notice', 'opportunity_audit_notice'),
    { content: 'notice' },
  ],
  ['a message to all', system('system_message'), { content: 'message' }],
  ['a reminder', system('program_remind', 'program_remind'), { content: 'message' }],
  ['something unknown', system('other', 'other'), {}],
])('%s', (_, record, display) => {
  // `toEqual` treats an undefined property like an absent one, so the table simply leaves out what
  // a row lacks, such as the route of a deleted answer.
  expect(new Message(record as Message['dict']).display).toEqual(display);
});
