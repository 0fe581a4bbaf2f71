import { gql } from '#/core/documents';
import { Refusal } from '#/core/failures';
import { ApiClient, post, query } from '#/core/requests';
import { unsent } from '#/core/sendOnce';
import { setShared, sharedValue } from '#/core/useShared';
import { I18n } from '#/i18n/I18n';
import { addOnce, type Known, sameWords } from './addOnce';
import type { Profile } from './Profile';
import { comment, fullProfile, person, schoolName, shortProfile, thread } from './selections';
import { type Post, type PostIds, Thread } from './Thread';

type Page = { offset: number; size: number };

export const getQuestion = query(
  'qa.get',
  Thread,
  gql<{ id: string }>`
    query getThread($id: String!) {
      qa {
        get(id: $id) {
          marked liked num_like id title created is_liuxue
          author { id profile { ${fullProfile} } }
          num_comments
          flag { showcase }
          content { first_paragraph rendered body first_image image_list excerpt }
          replies {
            author { id profile { ${fullProfile} } }
            liked id num_like modified
            comments { ${comment} content { image_list } }
            content { excerpt rendered body image_list }
          }
          golden_comment { ${comment} }
          comments { ${comment} }
          relevant_threads(offset: 0, size: 10) { items { id title num_like liked } }
          tag { tag_as_intro { key } normalized { kind key display_name } }
        }
      }
    }
  `,
);

/** The thread with this one answer. */
export const getAnswer = query(
  'qa.reply_get',
  Thread,
  gql<{ id: string; reply_id: string }>`
    query getAnswer($id: String!, $reply_id: String!) {
      qa {
        reply_get(id: $id, reply_id: $reply_id) {
          id title num_replies
          replies {
            liked num_like id created marked modified
            author { id profile { ${shortProfile} } }
            num_comments
            content { first_paragraph rendered body first_image excerpt }
            golden_comment { ${comment} }
            comments { ${comment} }
          }
        }
      }
    }
  `,
);

/** Whether the user follows a question, and how many do. */
export const getQuestionLiked = query(
  'qa.get',
  Thread,
  gql<{ id: string }>`query getThread($id: String!) { qa { get(id: $id) { liked num_like } } }`,
);

const getQuestionComments = query(
  'qa.get',
  Thread,
  gql<{ id: string }>`
    query getQuestionComments($id: String!) {
      qa { get(id: $id) { id golden_comment { ${comment} } comments { ${comment} } } }
    }
  `,
);
const getAnswerComments = query(
  'qa.reply_get',
  Thread,
  gql<{ id: string; reply_id: string }>`
    query getAnswerComments($id: String!, $reply_id: String!) {
      qa {
        reply_get(id: $id, reply_id: $reply_id) {
          id
          replies { id golden_comment { ${comment} } comments { ${comment} } }
        }
      }
    }
  `,
);

/** The thread with its comments, or the answer with its own when one is named; null when the service doesn't have it. */
export async function getComments({ id, reply_id }: { id: string; reply_id?: string }) {
  if (!reply_id) return getQuestionComments({ id });
  return (await getAnswerComments({ id, reply_id }))?.replies[0] ?? null;
}

const getInvitations = query(
  'qa.get',
  Thread,
  gql<{ questionId: string }>`
    query getInvitedUsers($questionId: String!) {
      qa {
        get(id: $questionId) {
          id
          comments { author { profile { uuid } } flag { invited_users { ${shortProfile} } } }
        }
      }
    }
  `,
);

/** Whom a user has asked to answer a question, each once. */
export async function getInvitedUsers({ questionId, uuid }: { questionId: string; uuid: string }): Promise<Profile[]> {
  const invitations = (await getInvitations({ questionId }))?.invitations ?? [];
  const own = invitations.filter(invitation => invitation.author.profile.uuid === uuid);
  const invited = own.flatMap(invitation => invitation.invitedUsers).map(user => [user.uuid, user] as const);
  return [...new Map(invited).values()];
}

export type ThreadSearch = Page & {
  q?: string;
  /** Keys, joined by commas. */
  tags?: string;
  exclude_tags?: string;
  exclude_tags_prefix?: string;
  author_ids?: string[];
  order_by?: string;
  num_top_replies?: number;
  with_content?: boolean;
  include_pinned?: boolean;
  is_showcase?: boolean;
  exclude_showcase?: boolean;
  show_pending_answer?: boolean;
  only_see_question?: boolean;
};

const variables = gql`
  $offset: Int, $size: Int, $q: String, $tags: String, $exclude_tags: String, $exclude_tags_prefix: String,
  $author_ids: [String], $order_by: String, $num_top_replies: Int, $with_content: Boolean, $include_pinned: Boolean,
  $is_showcase: Boolean, $exclude_showcase: Boolean, $show_pending_answer: Boolean, $only_see_question: Boolean
`;
const values = gql`
  offset: $offset, size: $size, q: $q, tags: $tags, exclude_tags: $exclude_tags,
  exclude_tags_prefix: $exclude_tags_prefix, author_ids: $author_ids, order_by: $order_by,
  num_top_replies: $num_top_replies, with_content: $with_content, include_pinned: $include_pinned,
  is_showcase: $is_showcase, exclude_showcase: $exclude_showcase, show_pending_answer: $show_pending_answer,
  only_see_question: $only_see_question
`;

/** Threads with all of their answers. */
export const searchQA = query(
  'qa.search.items',
  [Thread],
  gql<ThreadSearch>`query search(${variables}) { qa { search(${values}) { items { ${thread} } } } }`,
);

/** Threads with their first answer. */
export const getTagHotList = query(
  'qa.search.items',
  [Thread],
  gql<ThreadSearch>`
    query searchThread(${variables}) {
      qa {
        search(${values}) {
          items {
            id liked num_like
            tag { normalized { key } }
            flag { raw_flags { key } }
            replies(size: 1) {
              author { profile { ${shortProfile} account_user { permission_tags email } institute { slug } } }
              content { body excerpt image_list }
              id liked num_like
            }
            title
            content { body first_paragraph rendered first_image excerpt }
          }
        }
      }
    }
  `,
);

export const getTagShowcaseList = query(
  'qa.search.items',
  [Thread],
  gql<ThreadSearch>`
    query searchHotShowcase(${variables}) {
      qa {
        search(${values}) {
          items {
            title id
            content { first_image first_paragraph }
            flag { raw_flags { key } }
            tag { normalized { kind display_name key } }
            num_like
          }
          page_info { count }
        }
      }
    }
  `,
);

/** Questions whose titles are like the text. */
export const searchThreadTitle = query(
  'qa.search.items',
  [Thread],
  gql<Page & { q: string }>`
    query searchThreadTitle($q: String, $offset: Int, $size: Int) {
      qa { search(q: $q, offset: $offset, size: $size) { items { title num_replies id } } }
    }
  `,
);

/** Questions that wait for an answer. */
export const getTagAnsweredList = query(
  'qa.search.items',
  [Thread],
  gql<ThreadSearch>`
    query searchPendingAnswer(${variables}) {
      qa {
        search(${values}) {
          items {
            title id
            author { profile { ${person} } }
            content { body first_paragraph rendered first_image excerpt }
          }
        }
      }
    }
  `,
);

const searchOwn = query(
  'qa.search.items',
  [Thread],
  gql<ThreadSearch>`
    query getMyThread(${variables}) {
      qa {
        search(${values}) {
          items { id title num_replies num_comments num_like num_fake_likes created content { excerpt } }
          page_info { count }
        }
      }
    }
  `,
);

/** The questions that a user has asked, the newest first. */
export const getMyThread = ({ uuid, ...page }: Page & { uuid: string }) =>
  searchOwn({ ...page, author_ids: [uuid], order_by: 'created', only_see_question: true, with_content: true });

const searchAnswered = query(
  'qa.my_created_reply.items',
  [Thread],
  gql<Page & { uuid: string; sort_by: string }>`
    query getMyReplies($uuid: String!, $sort_by: String, $offset: Int, $size: Int) {
      qa {
        my_created_reply(uuid: $uuid, sort_by: $sort_by, offset: $offset, size: $size) {
          items {
            id title
            replies {
              author { profile { avatar_key account_user { name } institute { ${schoolName} } } }
              id
              content { body excerpt }
              created modified num_like liked
            }
          }
        }
      }
    }
  `,
);

/** The questions that a user has answered, each with the user's answers; the latest answer first. */
export const getMyReplies = (page: Page & { uuid: string }) => searchAnswered({ ...page, sort_by: 'reply_created' });

const searchReviews = query(
  'dianping.list.items',
  [Thread],
  gql<Page & { user_id: string; order_by: string; show_created_dianping: boolean; show_none_dianping: boolean }>`
    query getMyDianping(
      $user_id: String, $offset: Int, $size: Int!, $order_by: String!, $show_created_dianping: Boolean,
      $show_none_dianping: Boolean
    ) {
      dianping {
        list(
          user_id: $user_id, order_by: $order_by, size: $size, offset: $offset,
          show_created_dianping: $show_created_dianping, show_none_dianping: $show_none_dianping
        ) {
          items {
            author { profile { ${person} bio institute { ${schoolName} } } }
            created
            content { excerpt full_excerpt image_list }
            num_like liked num_fake_likes num_comments id
            dianping {
              browse_number institute_slug
              institute { ${schoolName} }
              other_highschool_name rating
              rating_v2 { overall_rating first_class_rating second_class_rating campus_life_rating }
            }
            tag {
              normalized { dimension display_name key kind short_name }
              tags { dimension display_name key kind short_name }
            }
          }
          page_info { count }
        }
      }
    }
  `,
);

/** The reviews of schools that a user has written, the newest first. */
export const getMyDianping = ({ uuid, ...page }: Page & { uuid: string }) =>
  searchReviews({
    ...page,
    user_id: uuid,
    order_by: 'created',
    show_created_dianping: true,
    show_none_dianping: true,
  });

/** Whether the user has asked as many questions today as one may. */
const checkDailyLimit = query(
  'qa.check_daily_limit',
  (reached: unknown) => reached === true,
  gql`query { qa { check_daily_limit } }`,
);

/** Resolves with the id of what has been made; without one, nothing has. */
function newId({ id }: { id?: unknown }): string {
  if (!id) throw new Refusal('');
  return String(id);
}

const newest = { offset: 0, size: 20 };

const sendQuestion = post('/threads/add', ApiClient.goPost);

/** Resolves with the id of the new thread, which `uuid` asks. `body` is HTML. */
export async function askQuestion(question: { title: string; body: string; tags: string[] }, uuid: string) {
  const { title, body, tags } = question;
  const filled = Object.entries({ title, body, tags: tags.join(',') }).filter(([, text]) => text);
  async function send() {
    if (await checkDailyLimit().catch(unsent)) throw new Refusal(I18n.t.released_err);
    return { id: newId(await sendQuestion(Object.fromEntries(filled))) };
  }
  const search = async () => (await getMyThread({ ...newest, uuid })).filter(thread => sameWords(thread.title, title));
  return (await addOnce(question, send, search, I18n.t['My Creations'])).id;
}

const sendAnswer = post<{ thread_id: string; body: string }>('/api/reply/add/');

/** `body` is HTML, `uuid` whose answer it is. */
export const addAnswer = (answer: { thread_id: string; body: string }, uuid: string) =>
  addOnce(
    answer,
    sendAnswer,
    async () => {
      const answered = await getMyReplies({ ...newest, uuid });
      const own = answered.filter(({ id }) => id === answer.thread_id).flatMap(({ replies }) => replies);
      return own.filter(({ content }) => sameWords(content.body, answer.body));
    },
    I18n.t['My Creations'],
  );
export const editAnswer = post<{ thread_id: string; reply_id: string; body: string }>('/api/reply/edit/');

/** Whose comment it is, and the comments that the screen knew before, unless newer ones are on their way. */
export interface Commenting {
  uuid: string;
  known?: Known;
}

/** `read` gives the post under which the comment then stands. */
export const commentOnce = <C extends { body: string }, T>(
  comment: C,
  send: (comment: C) => Promise<T>,
  read: () => Promise<Post | null>,
  { uuid, known }: Commenting,
) =>
  addOnce(
    comment,
    send,
    async () =>
      (await read())?.userComments.filter(
        ({ author, content }) => author.profile.uuid === uuid && sameWords(content.body, comment.body),
      ) ?? [],
    I18n.t.comment,
    { known, isLine: true },
  );

const sendComment = post<PostIds & { body: string }>('/api/comment/add/');

export const addComment = (body: string, ids: PostIds, by: Commenting) =>
  commentOnce(
    { ...ids, body },
    async comment => newId(await sendComment(comment)),
    () => getComments({ id: ids.thread_id ?? '', reply_id: ids.reply_id }),
    by,
  );

type PostKind = 'thread' | 'reply' | 'comment';

/** Under which name screens share that a post is no more. An answer and a comment may have the same number. */
export const deletionOf = (ids: PostIds) => `deleted/${JSON.stringify(ids)}` as const;
export const isDeleted = (ids: PostIds) => sharedValue(deletionOf(ids)) === true;

export async function deletePost(kind: PostKind, ids: PostIds) {
  await post(`/api/${kind}/delete/`)({ ...ids });
  setShared(deletionOf(ids), true);
}

/** To like a question is to follow it. Resolves with whether the post is liked now. */
export async function togglePostLike(kind: PostKind, ids: PostIds, liked: boolean) {
  await post(`/api/${kind}/${liked ? 'like_delete' : 'like'}/`)({ ...ids });
  return !liked;
}

/** The answer has an `error` when nobody goes by that name. */
export const inviteToAnswer = (thread_id: string, user: string) =>
  ApiClient.post('/api/thread/invite/', { thread_id, user });
