/*
 * Turns a raw record of the message centre into the texts and destinations of one row. `Message`
 * reads the record and wraps its nested parts in `FollowRemind`, `QaActivity` or `SystemNotice`.
 * Its `display` then uses the outer action to look up a handler, in `followNotices` for what
 * followed users did and in `activities` for what happened to the reader's own posts, and passes
 * it the matching part. The handlers build their routes with the small functions between the
 * classes and the tables.
 */
import type { Destination } from '#/app/routes';
import { RecordModel } from '#/core/records';
import { CaseStudy } from '#/data/content/cases/CaseStudy';
import { Program } from '#/data/content/program/Program';
import { I18n } from '#/i18n/I18n';
import { Profile } from './Profile';
import { Thread } from './Thread';

/** What a row of the message centre says, and where its lines lead. */
interface MessageDisplay {
  title?: string;
  /**
   * Can be undefined beside a title, as for a program without a `docId`.
   */
  titleRoute?: Destination;
  content?: string;
  /**
   * Left out when the post itself is deleted, even where `titleRoute` still leads to what it
   * belonged to.
   */
  contentRoute?: Destination;
}

/** Something that a followed user did. */
class FollowRemind extends RecordModel {
  /**
   * Falsy when the message carries no reminder; `display` and `displayAction` rely on that to tell
   * the sorts apart.
   */
  get action() {
    return this.text('action');
  }
  get title() {
    return this.text('title');
  }
  get is_deleted() {
    return this.flag('is_deleted');
  }
  get content() {
    // Handlers that pass this on need no check of their own for the text, but they still have to
    // drop the route to a deleted post.
    return this.is_deleted ? deleted() : this.text('content');
  }
  /** What it is about: a key or an id. An answer has its thread's id in front. */
  get source_id() {
    return this.text('source_id');
  }
  get threadID() {
    // 't1_r9' gives 't1', and an id without an underscore comes back whole. `split` returns at
    // least one piece, which is why the `!` holds. For some actions this is the id of something
    // else, such as a user or a review.
    return this.source_id.split('_')[0]!;
  }
  get replyID() {
    // 't1_r9' gives 'r9'; undefined when there is no underscore.
    return this.source_id.split('_')[1];
  }
  get thread() {
    return this.part('thread', () => Thread);
  }
  get program() {
    return this.part('program', () => Program);
  }
  get kase() {
    return this.part('kase', () => CaseStudy);
  }
  get user_info() {
    return this.part('user_info', () => Profile);
  }
}

/** Something that happened to what the reader has written. */
class QaActivity extends RecordModel {
  get is_deleted() {
    return this.flag('is_deleted');
  }
  get threadID() {
    return this.text('thread_id');
  }
  get threadTitle() {
    return this.text('thread_title');
  }
  get replyID() {
    // Used whole as the answer's id for replies, while for comments `commentedReplyID` takes it
    // apart.
    return this.text('reply_id');
  }
  /** The answer under which a comment stands; absent when it stands under the thread. */
  get commentedReplyID() {
    // 't1_r9' gives 'r9' and 't1' gives undefined, which makes the comment handler read the
    // thread's own first comment instead of the first answer's.
    return this.replyID.split('_')[1];
  }
  get thread() {
    return this.part('thread', () => Thread);
  }
  get program() {
    return this.part('program', () => Program);
  }
}

class SystemNotice extends RecordModel {
  get action() {
    return this.text('action');
  }
  get content() {
    return this.text('content');
  }
  /** What a tap on the notice opens. */
  get operating() {
    return { type_key: this.text('operating.type_key'), type_value: this.text('operating.type_value') };
  }
}

/** One row of the message centre: a conversation, or a notice. */
export class Message extends RecordModel {
  get id() {
    return this.text('id');
  }
  /** What happened; a conversation has none. */
  get action() {
    return this.text('action');
  }
  get content() {
    return this.text('content');
  }
  get created() {
    return this.text('created');
  }
  get read() {
    return this.flag('read');
  }
  get fromUser() {
    return this.text('from_user');
  }
  get fromUserInfo() {
    return this.part('from_user_info', () => Profile);
  }
  get toUser() {
    return this.text('to_user');
  }
  /** The one who is not the reader. */
  get withUser() {
    return this.text('with_user');
  }
  get withUserInfo() {
    return this.part('with_user_info', () => Profile);
  }
  get numUnreadMessages() {
    return this.number('num_unread_messages');
  }
  // A request for one type of messages selects what belongs to that type alone.
  get followRemind() {
    return this.part('data?.follow_remind?', () => FollowRemind);
  }
  get qaActivity() {
    return this.part('data?.qa_activity?', () => QaActivity);
  }
  get system() {
    return this.part('data?.system?', () => SystemNotice);
  }

  get isConversation() {
    // Rests on the missing action alone, so a notice must have one to be told from a conversation.
    return !this.action;
  }
  get isSystem() {
    // Either sign is enough: a message to all can have 'system_message' as its outer action and no
    // inner action.
    return Boolean(this.system.action) || this.action === 'system_message';
  }
  get isSystemMessage() {
    // Looks at the inner action alone, unlike `isSystem`, which accepts the outer one too.
    return this.system.action === 'system_message';
  }

  get displayName(): { name: string; route?: Destination } {
    // A system notice gets its name without a route; every other row leads to the profile of
    // `withUser`.
    return { name: this.withUserInfo.userName, route: this.isSystem ? undefined : profile(this.withUser) };
  }
  /** What stands behind the name. */
  get displayAction() {
    // For a conversation and for these two actions the text comes from `display` as `content`, so
    // giving it here too would repeat it.
    if (!this.action || this.action === 'program_remind' || this.action === 'system_message') return '';
    // A reminder has its own wording in `title`; other notices say it in their content.
    return this.followRemind.action ? this.followRemind.title : this.content;
  }
  /**
   * The order decides: a conversation has no action to look up, then come reminders, then the
   * reader's own posts, then system notices. What no case accepts gives an empty object instead of
   * an error.
   */
  get display(): MessageDisplay {
    const { action, content, followRemind, qaActivity, system, withUser } = this;
    if (!action) return { content, contentRoute: { routeName: 'conversations', params: { withUser } } };
    // Falsy both without a reminder and for an action that the table doesn't know; either way the
    // next table is tried.
    const ofFollowed = followRemind.action && followNotices[action];
    if (ofFollowed) return ofFollowed(followRemind);
    const ofOwn = activities[action];
    if (ofOwn) return ofOwn(qaActivity);
    // Takes the text of the inner notice, whereas the next line takes that of the message itself.
    if (system.action && action === 'opportunity_audit_notice') return { content: system.content };
    // 'program_remind' counts only with an inner system action; 'system_message' needs none.
    if ((system.action && action === 'program_remind') || action === 'system_message') return { content };
    return {};
  }
}

/**
 * A function, so that the text is looked up when a row is read and not once when the module loads.
 */
const deleted = () => I18n.t['The content has been deleted'];

const question = (threadID: string): Destination => ({ routeName: 'question', params: { threadID } });
const answer = (threadID: string, replyID?: string): Destination => ({
  routeName: 'answer',
  params: { threadID, replyID },
});
/**
 * Without `replyID` it means the comments under the thread itself; `programID` is given only for
 * comments on an opportunity.
 */
const comments = (params: { threadID: string; replyID?: string; programID?: string }): Destination => ({
  routeName: 'comment_list',
  params,
});
const review = (dianpingID: string): Destination => ({ routeName: 'dianping_details', params: { dianpingID } });
const profile = (uuid: string): Destination => ({ routeName: 'profile', params: { uuid } });
const program = (programId: string): Destination => ({ routeName: 'program', params: { programId } });

/** The school and the topic of a review; they lead to the school's reviews. */
function reviewed({ dianping, tag }: Thread): MessageDisplay {
  const { institute, institute_slug: slug } = dianping;
  // Only the first tag counts. With no tags `topic` is undefined, so the title and both topic
  // parameters are undefined too, but the route to the school remains.
  const [topic] = tag.tags;
  const params = { defaultTab: 'dianping', slug, dimensionKey: topic?.key, name: topic?.display_name };
  return {
    title: topic && `${institute.name}-${topic.display_name}`,
    titleRoute:
      institute.kind === 'institute'
        ? { routeName: 'institute', params }
        : { routeName: 'high_school_database', params },
  };
}

/**
 * Handlers by action name. `all` makes several entries out of one handler: 'reply reply_like'
 * becomes two keys with the same function. The names must be separated by exactly one space, since
 * `split` would turn a second one into an empty key.
 */
type Table<T> = Record<string, (about: T) => MessageDisplay>;

/** The same for several actions. */
const all = <T>(actions: string, display: (about: T) => MessageDisplay): Table<T> =>
  Object.fromEntries(actions.split(' ').map(action => [action, display]));

/**
 * The title stays without a route when the program has no `docId`. A deleted post keeps both,
 * since only `content` changes then.
 */
const ofProgram = ({ program: { name, docId }, content }: FollowRemind): MessageDisplay => ({
  title: name,
  titleRoute: docId ? program(docId) : undefined,
  content,
});

/**
 * For actions of followed users, by the outer action. What `source_id` means depends on the
 * action: 't1' for a question, 't1_r9' for an answer, or the id of a review. When the post is
 * deleted, its own route goes, while the title still leads to the question, school or program
 * around it.
 */
const followNotices: Table<FollowRemind> = {
  ...all(
    'follower_create_thread follower_follow_question follower_like_topic follower_mark_topic',
    ({ thread, threadID, is_deleted }) => ({
      title: thread.title,
      titleRoute: question(threadID),
      content: is_deleted ? deleted() : undefined,
    }),
  ),
  ...all(
    'follower_create_reply follower_like_answer follower_mark_answer follower_like_comment',
    ({ thread, threadID, replyID, is_deleted, content }) => ({
      title: thread.title,
      titleRoute: question(threadID),
      content,
      contentRoute: is_deleted ? undefined : answer(threadID, replyID),
    }),
  ),
  ...all(
    'follower_create_dianping follower_like_dianping follower_like_dianping_comment',
    ({ thread, threadID, is_deleted, content }) => ({
      ...reviewed(thread),
      content: content || thread.content.excerpt,
      contentRoute: is_deleted ? undefined : review(threadID),
    }),
  ),
  ...all('follower_like_thread_comment follower_like_topic_comment', ({ thread, threadID, is_deleted, content }) => ({
    title: thread.title,
    titleRoute: thread.id ? question(thread.id) : undefined,
    content,
    contentRoute: is_deleted ? undefined : comments({ threadID }),
  })),
  ...all('follower_create_opportunity follower_mark_opportunity follower_mark_program', ofProgram),
  // Like the other program notices, but the content also leads to the comments, which `ofProgram`
  // has no route for.
  follower_like_opportunity_comment: remind => ({
    ...ofProgram(remind),
    contentRoute: remind.is_deleted ? undefined : comments({ threadID: remind.threadID }),
  }),
  // Here the source is a user, so what `threadID` returns is the `uuid` for the profile.
  follower_follow_user: ({ user_info, threadID: uuid }) => ({ title: user_info.userName, titleRoute: profile(uuid) }),
  // Takes `source_id` whole, because a tag's key may contain an underscore: `threadID` would cut
  // 'a_b' down to 'a'.
  follower_follow_tag: ({ source_id }) => ({
    title: source_id,
    titleRoute: { routeName: 'tag', params: { tagKey: source_id } },
  }),
  // The id of the case is also taken whole and not split at an underscore.
  follower_mark_kase: ({ kase, source_id, content }) => ({
    title: kase.title,
    titleRoute: { routeName: 'case_study', params: { caseId: source_id } },
    content,
  }),
};

/** What is shown of a thread that is still there, with or without the post concerned. */
const onThread =
  (about: (thread: Thread, activity: QaActivity) => MessageDisplay) =>
  (activity: QaActivity): MessageDisplay => {
    const { thread, threadID, threadTitle, is_deleted } = activity;
    // Without its thread the row says only that the content is deleted; even the known
    // `threadTitle` is left out, as its route would lead to a question that is gone.
    if (!thread.id) return { content: deleted() };
    // What `about` returns comes last and wins, so a review replaces the question's title and
    // route with those of the school. An undefined title wins as well: a review without a topic
    // shows none, and not `threadTitle`.
    const display = { title: threadTitle, titleRoute: question(threadID), ...about(thread, activity) };
    // Overrides the handler's content and route but keeps the title and its route, because the
    // thread is still there.
    return is_deleted ? { ...display, content: deleted(), contentRoute: undefined } : display;
  };

/**
 * For what happened to the reader's own posts. Most handlers go through `onThread` and take their
 * excerpt from the first answer or first comment of the thread. Those for opportunities don't,
 * because their row can stand without a thread: a comment then still shows the program's title and
 * route, but no route to the comments. For 'mark_opportunity' and 'mark_program', `threadID` holds
 * the id of the program.
 */
const activities: Table<QaActivity> = {
  ...all(
    'reply reply_like mark_answer',
    onThread((thread, { threadID, replyID }) => ({
      content: thread.replies[0]?.content.excerpt,
      contentRoute: answer(threadID, replyID),
    })),
  ),
  dianping_like: onThread((thread, { threadID }) => ({
    ...reviewed(thread),
    content: thread.content.excerpt,
    contentRoute: review(threadID),
  })),
  ...all(
    'dianping_comment dianping_comment_like',
    onThread((thread, { threadID }) => ({
      ...reviewed(thread),
      content: thread.firstComment?.content.excerpt,
      contentRoute: review(threadID),
    })),
  ),
  ...all(
    'thread_comment reply_comment comment_like thread_comment_like topic_comment_like',
    onThread((thread, { threadID, commentedReplyID: replyID }) => ({
      content: (replyID === undefined ? thread : thread.replies[0])?.firstComment?.content.excerpt,
      contentRoute: comments({ threadID, replyID }),
    })),
  ),
  ...all('mark_opportunity mark_program', ({ is_deleted, threadTitle, threadID }) =>
    is_deleted ? { content: deleted() } : { title: threadTitle, titleRoute: program(threadID) },
  ),
  ...all(
    'opportunity_comment opportunity_comment_like',
    ({ is_deleted, threadTitle, thread, program: { docId: programID } }) => ({
      ...(programID && { title: threadTitle, titleRoute: program(programID) }),
      content: is_deleted ? deleted() : thread.firstComment?.content.excerpt,
      contentRoute: !is_deleted && thread.id && programID ? comments({ threadID: thread.id, programID }) : undefined,
    }),
  ),
  // An invitation has no post of its own to quote, so the row is just the question, or the deleted
  // text when its thread is gone.
  invite_to_answer: ({ thread, threadID, threadTitle }) =>
    thread.id ? { title: threadTitle, titleRoute: question(threadID) } : { content: deleted() },
};
