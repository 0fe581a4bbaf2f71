/*
 * Serves the messages, conversations and unread count of the logged-in user, and applies reading,
 * deleting and sending. The lists and counts start from mine, which picks that user's messages out
 * of world.messages. The handlers change those shared Message objects, or replace the array, so
 * that later calls see the result. A message with lines is a conversation; for one without, data
 * works out the question, answer or programme behind it.
 */
import type { SampleRecord, Samples } from '../samples';
import type { Service } from '../service';
import type { Message, Person, Post, Question } from '../world';
import { profile } from './people';
import { thread } from './posts';
import { program } from './programs';

/** What a row says behind the name of who did it. */
const deeds: Record<string, { cn: string; en: string }> = {
  reply: { cn: '回答了你的问题', en: 'answered your question' },
  reply_like: { cn: '赞了你的回答', en: 'liked your answer' },
  reply_comment: { cn: '评论了你的回答', en: 'commented on your answer' },
  invite_to_answer: { cn: '邀请你回答', en: 'asks you to answer' },
  follower_mark_program: { cn: '收藏了项目', en: 'bookmarked a programme' },
  follower_create_reply: { cn: '回答了问题', en: 'answered a question' },
};

/**
 * The two reminder kinds do not overlap: an action that begins with follower_ belongs to
 * follow_others even when deeds lists it. A conversation is known here by its empty action but
 * elsewhere by its lines, so a new conversation has to have both.
 */
const types: Record<string, (one: Message) => boolean> = {
  all: () => true,
  conversation: one => one.action === '',
  follow_others: one => one.action.startsWith('follower_'),
  notice: one => /^(program_remind|system_message|opportunity_audit_notice)$/.test(one.action),
  receive_remind: one => one.action in deeds && !one.action.startsWith('follower_'),
};

/** The messages of whoever is logged in; the cast names those of its main person. */
const mine = ({ me, world }: Service) =>
  world.messages
    .filter(one => (one.to ?? world.person(world.main)) === me)
    .sort((a, b) => b.created.localeCompare(a.created));

/** The question that a message is about, with the answer concerned as its only one. */
function about({ question, answer, comment }: Message, service: Service) {
  // Works upwards from whatever the message names: a comment leads to the answer that holds it,
  // and the answer to its question.
  const { questions } = service.world;
  const has = (posts: Post[] | undefined, one: Post | undefined) => one !== undefined && posts?.includes(one);
  const reply = answer ?? questions.flatMap(one => one.answers).find(one => has(one.comments, comment));
  // The second test catches a comment made on the question itself, where there is no answer to go
  // by.
  const of: Question | undefined =
    question ?? questions.find(one => has(one.answers, reply) || has(one.comments, comment));
  // Without an answer the thread keeps all answers of the question. Without a question the record
  // is null, and callers have to allow for a missing question or answer.
  return { of, reply, record: of ? thread(of, service, reply ? [reply] : of.answers) : null };
}

/**
 * Fills one of three keys and sets the other two to null. Whatever is neither follow_others nor
 * notice ends up as qa_activity, so the order of the tests decides where an unlisted action goes.
 */
function data(one: Message, service: Service): SampleRecord {
  const { of, reply, record } = about(one, service);
  const common = { action: one.action, is_deleted: false };
  const concerned = one.program ? program(one.program, service) : null;
  if (types.follow_others!(one)) {
    // An action missing from deeds takes the message's own content as its title. A programme's id
    // comes first as source_id; otherwise the ids of question and answer are joined, and
    // filter(Boolean) drops a missing one: 'q1' alone stays 'q1' rather than 'q1_'.
    const follow_remind = {
      ...common,
      title: deeds[one.action]?.[service.language] ?? one.content,
      content: reply?.text ?? null,
      source_id: one.program?.id ?? [of?.id, reply?.id].filter(Boolean).join('_'),
      program: concerned,
      thread: record,
      kase: null,
      user_info: one.from && profile(one.from, service),
    };
    return { follow_remind, qa_activity: null, system: null };
  }
  if (types.notice!(one)) {
    const system = {
      ...common,
      kind: null,
      title: null,
      content: one.content,
      degree: one.program?.degree ?? null,
      deadline: one.program?.deadlines[0]?.date ?? null,
      operating: one.operating ?? null,
      program: concerned,
      program_id: one.program?.id ?? null,
    };
    return { system, follow_remind: null, qa_activity: null };
  }
  // For a comment, reply_id joins the ids of question and answer, as in 'q1_a2'; for other
  // messages it is the answer's id alone.
  const qa_activity = {
    ...common,
    is_author: of?.author === service.me,
    num_unread: Number(!one.read),
    thread_id: of?.id ?? null,
    thread_title: of?.title ?? null,
    reply_id: one.comment ? `${of?.id}_${reply?.id}` : (reply?.id ?? null),
    user: one.from?.uuid ?? null,
    thread: record,
    program: concerned,
  };
  return { qa_activity, follow_remind: null, system: null };
}

function message(one: Message, service: Service): SampleRecord {
  const { me } = service;
  // A message without a sender borrows the user's own profile for its shape. The entries after the
  // spread replace the avatar and account, so they have to stay behind it.
  const with_user_info = one.from
    ? profile(one.from, service)
    : {
        ...profile(me, service),
        avatar_key: null,
        account_user: { name: 'Quorvane', email: null, permission_tags: '' },
      };
  // A conversation shows the text and time of its last line, other messages their deed or content.
  // A read message counts 0 unread whatever number it stores. The data is handed over as a
  // function, so this call does not build the thread or programme.
  return {
    id: one.id,
    action: one.action,
    content: one.lines ? (one.lines.at(-1)?.text ?? '') : (deeds[one.action]?.[service.language] ?? one.content ?? ''),
    created: one.lines?.at(-1)?.created ?? one.created,
    read: one.read,
    num_messages: one.lines?.length ?? 1,
    num_unread_messages: one.read ? 0 : (one.num_unread_messages ?? 1),
    from_user: one.from?.uuid ?? null,
    from_user_info: with_user_info,
    to_user: me.uuid,
    to_user_info: profile(me, service),
    with_user: one.from?.uuid ?? null,
    with_user_info,
    data: one.lines ? null : () => data(one, service),
  };
}

/** The lines of one conversation, the newest first. */
function lines(uuid: string, service: Service): SampleRecord[] {
  const { me, world } = service;
  // The partner is in from of the conversation even if the user wrote every line, so uuid is
  // compared with that. Lines are stored oldest first; toReversed works on a copy and leaves that
  // order alone. No conversation gives an empty list.
  const conversation = mine(service).find(one => one.lines && one.from?.uuid === uuid);
  const other = world.person(uuid);
  return (conversation?.lines ?? []).toReversed().map(({ id, from, created, text }) => ({
    id,
    action: '',
    content: text,
    created,
    read: true,
    num_messages: 1,
    num_unread_messages: 0,
    from_user: from.uuid,
    from_user_info: profile(from, service),
    to_user: from === me ? uuid : me.uuid,
    to_user_info: profile(from === me && other ? other : me, service),
    with_user: uuid,
    with_user_info: other ? profile(other, service) : null,
    data: null,
  }));
}

function remove(keep: (one: Message) => boolean, service: Service) {
  // Only the user's own messages are put to keep; those of other people stay in any case. The
  // world gets a new array, so a reference to the old one held elsewhere would go stale.
  const all = mine(service);
  service.world.messages = service.world.messages.filter(one => !all.includes(one) || keep(one));
}

function conversationWith(other: Person, service: Service): Message {
  const { me, now, world } = service;
  // Uses the same rule for the recipient as mine: a message without to belongs to the world's main
  // person.
  const known = world.messages.find(
    one => one.lines && one.from === other && (one.to ?? world.person(world.main)) === me,
  );
  if (known) return known;
  // The partner goes into from although the user starts the conversation, since the lookups by
  // partner read that field. It starts as read, with an empty list for the caller to fill.
  const made = { id: service.newId('message'), action: '', from: other, to: me, created: now, read: true, lines: [] };
  world.messages.push(made);
  return made;
}

/**
 * The count adds up unread numbers, not messages: one unread conversation with 3 and one unread
 * notice without a number give 4.
 */
export const messages: Samples = {
  'message.num_unread': (_, service) =>
    mine(service).reduce((sum, one) => sum + (one.read ? 0 : (one.num_unread_messages ?? 1)), 0),
  'message.search_messages': ({ user, sort_by }, service) =>
    user
      ? lines(user, service)
      : mine(service)
          .filter(types[sort_by] ?? types.all!)
          .map(one => message(one, service)),
  'message.mark_message_by_action': ({ kind }, service) => {
    // An unknown or missing kind falls back to all and marks everything of the user as read.
    for (const one of mine(service).filter(types[kind] ?? types.all!)) one.read = true;
  },
  '/messaging/system_read': ({ id }, service) => {
    for (const one of mine(service)) if (one.id === id) one.read = true;
  },
  '/messaging/conversation_read': ({ from_user }, service) => {
    for (const one of mine(service)) if (one.lines && one.from?.uuid === from_user) one.read = true;
  },
  '/messaging/delete': ({ message_id }, service) => {
    // The id may be that of a whole message or of a single line, so both are tried. Messages
    // without lines keep lines undefined.
    remove(one => one.id !== message_id, service);
    for (const one of mine(service)) one.lines = one.lines?.filter(line => line.id !== message_id);
  },
  '/messaging/conversation/delete': ({ with_user }, service) =>
    remove(one => !one.lines || one.from?.uuid !== with_user, service),
  '/messaging/send': ({ content, to_user }, service) => {
    const other = service.world.person(to_user);
    // Returns before anything is made, so an unknown recipient leaves no empty conversation
    // behind.
    if (!other) return { error: 'NO_SUCH_USER' };
    const line = { id: service.newId('line'), from: service.me, created: service.now, text: content };
    const conversation = conversationWith(other, service);
    conversation.lines?.push(line);
    // Moves the conversation to the front, because mine sorts by created with the newest first.
    conversation.created = service.now;
  },
};
