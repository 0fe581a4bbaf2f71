/*
 * Answers the calls on questions, replies, comments, likes and follows. Reads go through one
 * search that filters and ranks the world's questions, and feeds reuse it with the tags that the
 * user follows. Writes make a post by the current user and attach it to the stored question, reply
 * or discussion, so the next read shows it. Likes and follows are kept apart from the posts, as
 * marks of the service.
 */
import { type Arguments, finds, type Samples, valuesOf } from '../samples';
import type { Service } from '../service';
import type { Post, Question, Tag } from '../world';
import { articles, findArticle } from './articles';
import { author, comments, findThread, introduction, listOf, review, thread } from './posts';

/** Questions that a search finds. Tags may go by the slug or key of what they are about. */
function search(args: Arguments, { world }: Service): Question[] {
  // A tag that the world does not know stays as it was sent. It then matches no question, where
  // dropping it would switch the filter off.
  const keys = valuesOf(args.tags).map(key => world.tag(key)?.key ?? key);
  const people = valuesOf(args.author_ids ?? args.users);
  // The filters make a new array, so the sort below does not reorder the world's own questions.
  const found = world.questions
    .filter(one => finds(args.q, [one.title, one.text]))
    .filter(one => keys.length === 0 || one.tags.some(({ key }) => keys.includes(key)))
    .filter(one => people.length === 0 || people.includes(one.author.uuid))
    .filter(one => !args.is_showcase || one.likes >= 30)
    .filter(one => !args.show_pending_answer || one.answers.length < 3)
    .filter(one => !args.replied_only || one.answers.length > 0)
    .filter(one => !args.not_replied_only || one.answers.length === 0);
  // Both ranks are numbers, likes or milliseconds, so one descending sort serves for the most
  // liked and for the newest.
  const rank = (one: Question) => (/hot|like/.test(args.order_by ?? '') ? one.likes : Date.parse(one.created));
  return found.sort((a, b) => rank(b) - rank(a));
}

/** The introductions of the tags that a text names. */
const pinned = ({ q, include_pinned }: Arguments, service: Service) =>
  q && include_pinned
    ? service.world.tags.filter(of => finds(q, Object.values(of.name))).map(of => introduction(of, service))
    : [];

/** Which of the followed tags bring feeds of a kind. */
const feedKindOf = ({ institute, field }: Tag) => (institute ? 'institute' : field ? 'fos' : 'other');

/**
 * Only makes the post; the caller has to attach it somewhere.
 */
const post = (kind: string, text = '', service: Service): Post => ({
  id: service.newId(kind),
  author: service.me,
  created: service.now,
  likes: 0,
  text,
});

/**
 * Makes the handlers for setting likes or for taking them back. They differ only in the path and
 * the flag, and both sets are spread into the table below.
 */
function likes(on: boolean): Samples {
  const path = on ? 'like' : 'like_delete';
  return {
    [`/api/thread/${path}/`]: ({ thread_id }, service) => {
      // A review is liked with the kind 'like', as replies and comments are, and a question with
      // 'question'. The counts in a profile depend on this difference.
      const isReview = service.world.reviews.some(one => one.id === thread_id);
      service.mark(isReview ? 'like' : 'question', thread_id, on);
    },
    [`/api/reply/${path}/`]: ({ reply_id }, service) => service.mark('like', reply_id, on),
    [`/api/comment/${path}/`]: ({ comment_id }, service) => service.mark('like', comment_id, on),
  };
}

function remove(id: string, { world }: Service) {
  const posts = listOf(world, id) ?? [];
  const at = posts.findIndex(one => one.id === id);
  // The check is needed because splice(-1, 1) would remove the last post. The removal lasts only
  // if listOf hands out the stored list itself.
  if (at >= 0) posts.splice(at, 1);
}

/**
 * For my_created_reply, questions without an answer by the person are dropped before sorting, so
 * the first answer of each can be read. Its time decides the order, newest first.
 */
export const community: Samples = {
  'qa.get': ({ id }, service) => {
    // For "opportunity-7" the part after the prefix, "7", is looked up. Only a known opportunity
    // answers here; other ids go on to threads and then to articles.
    if (service.world.opportunity(/^opportunity-(.+)/.exec(id)?.[1])) return comments(id, service);
    const found = findThread(id, service);
    if (!found) return findArticle(id, service);
    // Threads and reviews come from the same lookup, and only a review has a rating.
    return 'rating' in found ? review(found, service) : thread(found, service);
  },
  'qa.reply_get': ({ id, reply_id }, service) => {
    const question = service.world.question(id);
    const reply = question?.answers.find(one => one.id === reply_id);
    return question && reply ? thread(question, service, [reply]) : null;
  },
  'qa.search': (args, service) =>
    args.kind === 'qrvzhaosheng'
      ? articles(args, service)
      : [...pinned(args, service), ...search(args, service)].map(one => thread(one, service)),
  'qa.my_created_reply': ({ uuid }, service) =>
    service.world.questions
      .map(one => ({ one, mine: one.answers.filter(({ author }) => author.uuid === uuid) }))
      .filter(({ mine }) => mine.length > 0)
      .sort((a, b) => b.mine[0]!.created.localeCompare(a.mine[0]!.created))
      .map(({ one, mine }) => thread(one, service, mine)),
  'qa.check_daily_limit': false,
  'qa.replied_user': (args, service) => {
    const answers = search(args, service).flatMap(one => one.answers);
    // The set keeps each author once, in the order of the answers found. It compares by identity,
    // as the count below does.
    const people = [...new Set(answers.map(one => one.author))].filter(person => person !== service.me);
    return people.map(person => ({
      user: author(person, service),
      count: answers.filter(one => one.author === person).length,
    }));
  },

  'feed.search': (args, service) => {
    const followed = service
      .marked('tag')
      .flatMap(key => service.world.tag(key) ?? [])
      .filter(of => !args.kind || args.kind.includes(feedKindOf(of)))
      .map(({ key }) => key);
    // Tags that were sent win. With users but no tags there is no tag filter, and with neither the
    // followed tags apply.
    const tags = args.tags ?? (args.users ? undefined : followed);
    // Needed because search takes an empty list of tags as no filter: a user who follows nothing
    // would get the questions of all tags.
    if (tags?.length === 0) return [];
    return search({ ...args, tags }, service).map(one => ({
      id: `feed-${one.id}`,
      data: thread(one, service),
      extra: { source_tags: one.tags.filter(({ key }) => followed.includes(key)).map(({ key }) => ({ key })) },
    }));
  },

  '/threads/add': ({ title, body, tags }, service) => {
    const { world } = service;
    const of = valuesOf(tags).flatMap(key => world.tag(key) ?? []);
    const question = { ...post('question', body, service), title, tags: of, answers: [] };
    world.questions.push(question);
    return { id: question.id };
  },
  '/api/reply/add/': ({ thread_id, body }, service) => {
    const answer = post('answer', body, service);
    service.world.question(thread_id)?.answers.push(answer);
    return { id: answer.id };
  },
  '/api/reply/edit/': ({ thread_id, reply_id, body }, { world }) => {
    const reply = world.question(thread_id)?.answers.find(one => one.id === reply_id);
    if (reply) reply.text = body;
  },
  '/api/comment/add/': ({ thread_id, reply_id, body }, service) => {
    const { world } = service;
    const comment = post('comment', body, service);
    // A comment goes to the reply if there is one, then to the thread. If neither is found, it is
    // kept under the thread id among the world's discussions.
    const on = listOf(world, reply_id)?.find(one => one.id === reply_id) ?? findThread(thread_id, service);
    if (on) on.comments = [...(on.comments ?? []), comment];
    else world.discussions[thread_id] = [...(world.discussions[thread_id] ?? []), comment];
    return { id: comment.id };
  },
  '/api/thread/invite/': ({ thread_id, user }, service) => {
    const { world } = service;
    const invited = world.people.find(one => one.name === user);
    const question = world.question(thread_id);
    if (!invited || !question) return { error: 'NO_SUCH_USER' };
    // An invitation is a comment with an empty text that carries the invited person, so it appears
    // among the question's comments.
    const invitation = { ...post('comment', '', service), invited: [invited] };
    question.comments = [...(question.comments ?? []), invitation];
  },
  '/api/thread/delete/': ({ thread_id }, service) => remove(thread_id, service),
  '/api/reply/delete/': ({ reply_id }, service) => remove(reply_id, service),
  '/api/comment/delete/': ({ comment_id }, service) => remove(comment_id, service),
  ...likes(true),
  ...likes(false),

  '/api/follow/': ({ kind, entity_id }, service) => service.mark(kind, entity_id),
  '/api/unfollow/': ({ kind, entity_id }, service) => service.mark(kind, entity_id, false),

  // Gives back a fresh path without storing the picture.
  uploadQAImage: (_, service) => ({ success: true, file_path: `https://cdn.test/qa/${service.newId('photo')}.jpg` }),
};
