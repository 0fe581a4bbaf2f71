/*
 * Turns questions, answers, comments and reviews into nested records, and finds posts by id. The
 * function post makes the common part, with content shaping the text; the builders for each kind
 * spread that result first and then override or add fields. Nested comments, replies and related
 * threads are left as functions, so they are built when called rather than together with the
 * record. Likes and bookmarks come from the marks of the service, looked up by a kind and an id
 * that must match exactly.
 */
import { plainLines } from '#/core/plainText';
import { campus } from '../drawing';
import type { SampleRecord } from '../samples';
import type { Service } from '../service';
import type { Person, Post, Question, Review, Tag, World } from '../world';
import { institute } from './institutes';
import { profile } from './people';
import { tag } from './tags';

export const author = (person: Person, service: Service) => ({
  id: person.uuid,
  profile: () => profile(person, service),
});

/**
 * Joins without a separator: ['a', 'b'] gives '<p>a</p><p>b</p>', and an empty list gives an empty
 * string.
 */
export const paragraphs = (texts: string[]) => texts.map(text => `<p>${text}</p>`).join('');

/**
 * Accepts either HTML or plain text with line breaks, and derives the body, excerpts and images
 * from it.
 */
export function content(text: string, photos: string[] = []): SampleRecord {
  // Given photos win; only without them are addresses taken from img elements in the text. The
  // pattern wants a space before src, so an attribute such as data-src does not match.
  const images = photos.length
    ? photos
    : [...text.matchAll(/<img\b[^>]*? src="([^"]+)"/g)].map(([, address]) => address!);
  // A '<' directly followed by a word character marks the text as HTML. Plain text like '3 < 5'
  // does not match, and each of its lines becomes a paragraph.
  const html = /<\w+/.test(text) ? text : paragraphs(text.split('\n'));
  // The excerpt keeps up to 100 characters: a text of exactly 100 stays whole, one of 101 is cut
  // to 100 and gets an ellipsis.
  const plain = plainLines(text);
  return {
    body: html,
    rendered: html,
    format: 'html',
    excerpt: plain.length > 100 ? `${plain.slice(0, 100)}…` : plain,
    full_excerpt: plain,
    first_paragraph: plain.split('\n')[0],
    first_image: images[0] ?? null,
    image_list: images,
  };
}

/**
 * One object shared by many records. commentRecord copies it before setting invited_users; writing
 * to it directly would change the others too.
 */
const flag = { showcase: false, editor_picked: false, waiting_for_review: false, raw_flags: [], invited_users: [] };

/** What questions, answers, comments and reviews have in common. */
function post(one: Omit<Post, 'author'>, kind: string, service: Service): SampleRecord {
  // Marks made in this service are added to the likes the post starts with: 12 likes and two
  // matching marks give num_like 14.
  const likes = service.marks.filter(mark => mark.kind === kind && mark.id === one.id);
  const comments = one.comments ?? [];
  // Images are numbered from 1 after the post's id. With num_images missing the list is empty, and
  // content then looks for images in the text.
  const images = Array.from({ length: one.num_images ?? 0 }, (_, i) => campus(`${one.id} ${i + 1}`, 345, 237));
  return {
    id: one.id,
    created: one.created,
    modified: one.created,
    deleted: false,
    liked: service.isMarked(kind, one.id),
    num_like: one.likes + likes.length,
    num_fake_likes: 0,
    num_marks: 0,
    num_comments: comments.length,
    content: content(one.text, images),
    comments: () => comments.map(comment => commentRecord(comment, service)),
    golden_comment: null,
    some_likers: likes.map(mark => author(service.world.person(mark.by)!, service)),
    flag,
  };
}

function commentRecord(one: Post, service: Service): SampleRecord {
  const invited = one.invited?.map(person => profile(person, service)) ?? [];
  return {
    ...post(one, 'like', service),
    author: author(one.author, service),
    marked: false,
    flag: { ...flag, invited_users: invited },
  };
}

/**
 * Likes are kept under the answer's own id, but the bookmark joins question and answer, as in
 * 'q1_a2', so marking code must use the same form.
 */
export const answer = (one: Post, question: Question, service: Service): SampleRecord => ({
  ...post(one, 'like', service),
  author: author(one.author, service),
  marked: service.isMarked('answer', `${question.id}_${one.id}`),
});

const tagRef = (one: Tag, service: Service) => ({
  key: one.key,
  display_name: one.name[service.language],
  short_name: one.name[service.language],
  kind: one.kind,
  dimension: one.kind,
});

/** Marks an article, such as the one that introduces a tag. */
const noQuestion = { key: '_not_a_question', display_name: '', short_name: '', kind: 'hidden', dimension: 'hidden' };

/** A question with its answers, or with those that are given. To like a question is to follow it. */
export function thread(one: Question, service: Service, answers = one.answers): SampleRecord {
  const { world } = service;
  // Takes the last answer as the newest, so the list has to run from oldest to newest. Without
  // answers it is undefined, and the question itself counts as the latest activity.
  const latest = one.answers.at(-1);
  // Counts use all answers of the question, even if the caller gave only some to show.
  // Participants are a set of authors, so someone who asks and also answers counts once.
  return {
    ...post(one, 'question', service),
    title: one.title,
    author: author(one.author, service),
    marked: service.isMarked('topic', one.id),
    is_liuxue: one.tags.some(({ kind }) => kind === 'institute' || kind === 'misc'),
    num_replies: one.answers.length,
    num_participants: new Set([one, ...one.answers].map(({ author }) => author)).size,
    replies: () => answers.map(reply => answer(reply, one, service)),
    // Has to stay a function: two questions that share a tag list each other, and building them at
    // once would never end.
    relevant_threads: () =>
      world.questions
        .filter(other => other !== one && other.tags.some(({ key }) => one.tags.some(mine => mine.key === key)))
        .map(other => thread(other, service)),
    tag: {
      normalized: [...one.tags.map(of => tagRef(of, service)), ...(one.id.startsWith('intro-') ? [noQuestion] : [])],
      tags: one.tags.map(of => tagRef(of, service)),
      tag_as_intro: () => {
        // Matches only for a question that introduces a tag, such as 'intro-law' for the key
        // 'law'; otherwise undefined is returned.
        const of = world.tags.find(({ key }) => one.id === `intro-${key}`);
        return of && tag(of, service);
      },
    },
    latest_activity: {
      time: (latest ?? one).created,
      post_kind: latest ? 'reply' : 'thread',
      post_key: (latest ?? one).id,
      user: author((latest ?? one).author, service),
    },
    dianping: null,
  };
}

/** The post that introduces a tag, as a question like others. */
export const introduction = (of: Tag, { world }: Service): Question => ({
  id: `intro-${of.key}`,
  title: of.intro.title,
  text: of.intro.text,
  author: world.person('editor-cheng')!,
  created: world.moment(-200),
  likes: 0,
  tags: [of],
  answers: [],
});

/**
 * Unlike the images in post, these are numbered from 0: two images of 'r1' give r1-0.jpg and
 * r1-1.jpg.
 */
const photos = ({ id, num_images = 0 }: Review) =>
  Array.from({ length: num_images }, (_, i) => `https://cdn.test/qa/${id}-${i}.jpg`);

export function review(one: Review, service: Service): SampleRecord {
  const topic = {
    key: one.topic.key,
    display_name: one.topic.name[service.language],
    short_name: one.topic.name[service.language],
    kind: 'dianping',
    dimension: one.topic.scene,
  };
  // Stands in for a review without an author; its profile is null, where author gives a function.
  const ghost = { id: 'ghost_user', profile: null };
  // The later content replaces the one from post, so that the review's own images, or the
  // addresses made by photos, are used.
  return {
    ...post(one, 'like', service),
    title: '',
    author: one.author ? author(one.author, service) : ghost,
    marked: false,
    tag: { normalized: [topic], tags: [topic], tag_as_intro: null },
    content: content(one.text, one.images ?? photos(one)),
    dianping: {
      browse_number: one.browse_number,
      reviewer: one.reviewer ?? null,
      institute: one.institute && institute(one.institute, service),
      institute_slug: one.institute?.slug ?? null,
      other_highschool_name: one.other_highschool_name ?? null,
      rating: one.rating.overall_rating,
      rating_v2: one.rating,
    },
  };
}

/** The comments on an opportunity, as a thread. */
export function comments(id: string, service: Service): SampleRecord {
  // An id nobody has commented on gives an empty thread with a count of 0 instead of a failure.
  const posts = service.world.discussions[id] ?? [];
  return {
    id,
    created: service.world.moment(-10),
    num_comments: posts.length,
    comments: posts.map(one => commentRecord(one, service)),
  };
}

/** The question or review of that id, the introductions of tags among them. */
export function findThread(id: unknown, service: Service): Question | Review | undefined {
  const { questions, reviews } = service.world;
  // Stored posts are tried first, so a question whose id begins with 'intro-' wins over a
  // generated introduction.
  const known = [...questions, ...reviews].find(one => one.id === id);
  if (known) return known;
  const of = service.world.tag(/^intro-(.+)/.exec(String(id))?.[1]);
  // The introduction is made anew at each call, so changes to the returned object are not kept and
  // two results are never identical objects.
  return of && introduction(of, service);
}

/** The list in which a post stands: questions, answers of a question, or comments of any post. */
export function listOf({ discussions, questions, reviews }: World, id: unknown): Post[] | undefined {
  // Returns the list itself, followed by the comments and answers of each post at any depth. Only
  // questions have answers, hence the test for the property.
  const below = (posts: Post[]): Post[][] => [
    posts,
    ...posts.flatMap(one => [one.comments ?? [], 'answers' in one ? (one as Question).answers : []]).flatMap(below),
  ];
  const lists = [questions, reviews as Post[], ...Object.values(discussions)].flatMap(below);
  // Hands back the stored array, not a copy, so a change the caller makes to it changes the world.
  return lists.find(list => list.some(one => one.id === id));
}
