/*
 * Holds the table that tells the collection screens how to fetch, identify, draw, open and remove
 * the rows of each kind. Bookmarked and followed things share one record type, so `mark` builds
 * their entries from the few parts that differ; posts, opportunities and followers are written out
 * directly. Screens look up an entry by its key and treat its rows as unknown, handing them back
 * to the same entry's methods. A deleted source can leave its row behind, and the entries decide
 * whether such a row is hidden or drawn as deleted.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { NewsItem, NewsItemWithThumbnails } from '#/cards/NewsItem';
import { OpportunityItem, openOpportunity } from '#/cards/OpportunityItem';
import { openProfile, PersonRow } from '#/cards/PersonRow';
import { openProgram, ProgramItem } from '#/cards/ProgramItem';
import { QuestionCard } from '#/cards/QuestionCard';
import { TagRowWithFollow } from '#/cards/TagRowWithFollow';
import { TopicItem } from '#/cards/TopicItem';
import type { Outcome } from '#/core/changeEach';
import { NavigationService } from '#/core/navigation';
import type { Time } from '#/core/times';
import type { Stage } from '#/core/UserState';
import { type SharedKind, setShared } from '#/core/useShared';
import { type BookmarkItem, type BookmarkKind, batchRemoveBookmark, getMyBookmark } from '#/data/community/bookmarks';
import type { Profile } from '#/data/community/Profile';
import { getMyFollower } from '#/data/community/profiles';
import { batchDeleteDianping } from '#/data/community/reviews';
import type { Answer, PostIds, Thread } from '#/data/community/Thread';
import { deletePost, getMyDianping, getMyReplies, getMyThread, isDeleted } from '#/data/community/threads';
import type { Opportunity } from '#/data/content/opportunity/Opportunity';
import { I18n } from '#/i18n/I18n';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { ReviewContent, ReviewControls } from './Review';
import { getKept, getPublished, type PageOf } from './requests';

/** The list in which a row stands. */
export interface ListAround {
  /** Takes away what the service has just removed. */
  remove: (id: string) => void;
  /**
   * Asks for changed rows again, for pages that may have edited what a row shows.
   */
  renew: () => void;
}

/** Methods, so that a table can hold the kinds of all records. */
export interface Kind<T> {
  /**
   * Gets the offset, the size and the user's uuid. The stage matters to the opportunity requests,
   * which pass it to their records.
   */
  request(page: PageOf, stage?: Stage): Promise<readonly T[]>;
  /**
   * Serves as list key, as tick and as the id by which rows are removed, so it must be unique
   * within a list and equal to what pages hand to `ListAround.remove`.
   */
  idOf(row: T): string;
  /** When it came into the list: it stands under that day. */
  timeOf?(row: T): Time;
  /** It is gone, and a list doesn't show it. Where rows are ticked it stands all the same. */
  isLeftOut?(row: T): boolean;
  /**
   * Also draws ticked rows unless `drawTicked` is given.
   */
  draw(row: T): ReactNode;
  /** What automated tests find the row by. */
  labelOf?(row: T): string;
  /** Where a tap on the row leads, if anywhere. */
  open?(row: T): ((list: ListAround) => void) | undefined;
  /** Stands below the row in a list, but not where rows are ticked. */
  controls?(row: T, list: ListAround): ReactNode;
  /** In place of `draw` where rows are ticked. */
  drawTicked?(row: T): ReactNode;
  /** The user has deleted it on another page. */
  isDeleted?(row: T): boolean;
  /** The service doesn't remove it. */
  isFixed?(row: T): boolean;
  /** Under which kind pages share whether the user keeps or follows it. */
  sharedKind?: SharedKind;
  /**
   * Resolves even when some rows fail: `accepted` holds those that went and `reason` tells why
   * others didn't. Without this method the managing page can delete nothing.
   */
  remove?(rows: readonly T[]): Promise<Outcome<T>>;
  /** What a list without rows says of the user and of another one. */
  nothing: readonly [own: string, others: string];
}

const Title = ({ text }: { text: string }) => (
  <View style={styles.title}>
    <Text numberOfLines={2} style={texts.sectionTitle}>
      {text}
    </Text>
  </View>
);

/** An answer under its question, either of which may have been deleted. */
const AnswerRow = ({ thread, answer }: { thread: Thread; answer?: Answer }) => {
  // The answer is tested first, so an existing answer is shown even if its question has lost its
  // title. Without an answer, an empty title means that the question is gone, and a title that
  // just the answer is.
  if (answer) return <QuestionCard question={thread} answer={answer} />;
  if (thread.title === '') return <Title text={I18n.t['The question has been deleted']} />;
  return (
    <View style={styles.padded}>
      <Title text={thread.title} />
      <Text style={styles.note}>{I18n.t['The content has been deleted']}</Text>
    </View>
  );
};

/**
 * `onDeleted` gets the id of the deleted question. Bookmarked rows leave it out, while a user's
 * own questions pass the list's `remove`.
 */
const openQuestion = (threadID: string, onDeleted?: (id: string) => void) =>
  NavigationService.navigate({ routeName: 'question', params: { threadID, onDeleted } });

/**
 * Gives the pair in the order that `nothing` needs: the user's own wording at 0, another user's at
 * 1.
 */
const nothingYet = (own: string) => [`你还没有${own}的内容`, `Ta还没有${own}的内容`] as const;

/**
 * These names must match those under which other pages share the same state. A followed question,
 * for example, is shared as `thread`, not as `question`.
 */
const sharedKinds: Record<BookmarkKind, SharedKind> = {
  answer: 'answer bookmark',
  topic: 'topic bookmark',
  question: 'thread',
  program: 'program',
  opportunity: 'opportunity',
  news: 'news',
  tag: 'tag',
  user: 'user',
};

const Deleted = () => <Title text={I18n.t['The content has been deleted']} />;

/**
 * The parts in which kinds of bookmark differ. The rest comes from `mark`.
 */
type Mark = Pick<Kind<BookmarkItem>, 'draw' | 'open' | 'drawTicked' | 'timeOf' | 'isLeftOut' | 'labelOf'> & {
  /** What has been deleted says so and opens nothing. Without this, `draw` and `open` see to that. */
  isGone?: (item: BookmarkItem) => boolean;
};

/**
 * Builds an entry for one kind of bookmark. `rest` is spread last, so a part given there replaces
 * the default, even with undefined: that is how `user` drops `timeOf` and its rows stand under no
 * day. `isGone` guards the drawing and the tap in one place, so the parts passed in needn't test
 * for a deleted source.
 */
function mark(
  kind: BookmarkKind,
  { isGone = () => false, draw, drawTicked = draw, open, ...rest }: Mark,
): Kind<BookmarkItem> {
  const sharedKind = sharedKinds[kind];
  return {
    request: page => getMyBookmark({ ...page, kind }),
    idOf: ({ source_id }) => source_id,
    timeOf: ({ created }) => created,
    nothing: nothingYet(/question|tag|user/.test(kind) ? '关注' : '收藏'),
    sharedKind,
    // Switches off the shared state of accepted items alone, so a refused one still shows as kept
    // elsewhere. For a question with `source_id` 12, the key is `thread/12`.
    async remove(items) {
      const outcome = await batchRemoveBookmark(items);
      for (const item of outcome.accepted) setShared(`${sharedKind}/${item.source_id}`, false);
      return outcome;
    },
    draw: item => (isGone(item) ? <Deleted /> : draw(item)),
    drawTicked: item => (isGone(item) ? <Deleted /> : drawTicked(item)),
    // Undefined, not an empty function, because the list disables the row on it.
    open: item => (isGone(item) ? undefined : open?.(item)),
    ...rest,
  };
}

/**
 * Used for both programs and opportunities, so both kinds read their record from `item.program`,
 * and an empty `docId` marks either as deleted.
 */
const program: Mark = {
  isGone: ({ program: { docId } }) => !docId,
  draw: item => <ProgramItem program={item.program} />,
  open:
    ({ program: { docId } }) =>
    () =>
      openProgram(docId),
};

/**
 * An answer's `source_id` has its reply id after the first underscore: `12_34` looks for reply 34
 * in the thread. The result is undefined if that reply isn't among those that came with the
 * thread.
 */
const answerOf = ({ thread, source_id }: BookmarkItem) =>
  thread.replies.find(({ id }) => id === source_id.split('_')[1]);

/**
 * For topics this decides two things: a plain list hides the row, while the managing page still
 * shows it as deleted so that the bookmark can be removed.
 */
const hasNoThread = ({ thread }: BookmarkItem) => !thread.id;

const openNews = (id: string) => NavigationService.navigate({ routeName: 'news_details', params: { id } });

const personRow = (profile: Profile) => (
  <View style={styles.person}>
    <PersonRow person={{ name: profile.userName, profile }} lines={[profile.institute.name]} bio={profile.bio} />
  </View>
);

/** Posts go one by one. */
async function deletePosts(kind: 'thread' | 'reply', threads: readonly Thread[], idsOf: (thread: Thread) => PostIds) {
  // Waits for all deletions, so that one failure doesn't hide the others' success. Answers keep
  // the order of `threads`, which lets the index pair them: if the second of three fails, the
  // first and third are accepted. Of several failures, the first in that order gives the reason.
  const answers = await Promise.allSettled(threads.map(thread => deletePost(kind, idsOf(thread))));
  return {
    accepted: threads.filter((_, i) => answers[i]!.status === 'fulfilled'),
    reason: answers.find(answer => answer.status === 'rejected')?.reason,
  };
}

/**
 * Shared by questions, answers and reviews. An entry that spreads it can replace a part further
 * down, as `reply` does with `timeOf`.
 */
const post: Pick<Kind<Thread>, 'idOf' | 'timeOf'> = {
  idOf: ({ id }) => id,
  timeOf: ({ created }) => created,
};

const opportunity: Pick<Kind<Opportunity>, 'idOf' | 'open'> = {
  idOf: ({ basic }) => basic.id,
  open: one => () => openOpportunity(one),
};

/** All that a user keeps, follows, has written, and who follows the user. */
export const kinds = {
  answer: mark('answer', {
    draw: item => <AnswerRow thread={item.thread} answer={answerOf(item)} />,
    open(item) {
      // Looked up again for the tap: a row whose answer is missing shows a notice and can't be
      // pressed.
      const answer = answerOf(item);
      const { id: threadID } = item.thread;
      return (
        answer && (() => NavigationService.navigate({ routeName: 'answer', params: { threadID, replyID: answer.id } }))
      );
    },
  }),
  topic: mark('topic', {
    isGone: hasNoThread,
    isLeftOut: hasNoThread,
    draw: ({ thread }) => <TopicItem thread={thread} lines={2} />,
    open:
      ({ thread }) =>
      () =>
        openQuestion(thread.id),
  }),
  program: mark('program', program),
  opportunity: mark('opportunity', program),
  news: mark('news', {
    isGone: ({ news }) => !news.id,
    draw: ({ news }) => <NewsItemWithThumbnails data={news} hideDate hideDesc />,
    open:
      ({ source_id }) =>
      () =>
        openNews(source_id),
    // Ticked rows never go through `open`, so the item gets its own press to let the user read the
    // article before deciding.
    drawTicked: ({ news, source_id }) => <NewsItem data={news} onPress={() => openNews(source_id)} />,
  }),
  tag: mark('tag', {
    isGone: ({ tag }) => !tag.key,
    labelOf: ({ tag }) => tag.name,
    draw: ({ tag }) => <TagRowWithFollow tag={tag} withDescription />,
    open:
      ({ tag: { key: tagKey } }) =>
      () =>
        NavigationService.navigate({ routeName: 'tag', params: { tagKey } }),
  }),
  question: mark('question', {
    // Has no `isGone`, because a deleted question gets its own wording here. That is why `draw`
    // and `open` each test the thread's id.
    draw: ({ thread }) => <Title text={thread.id ? thread.title : I18n.t['The question has been deleted']} />,
    open: ({ thread }) => (thread.id ? () => openQuestion(thread.id) : undefined),
  }),
  user: mark('user', {
    timeOf: undefined,
    isGone: ({ user }) => !user.uuid,
    draw: ({ user }) => personRow(user),
    open:
      ({ user }) =>
      () =>
        openProfile(user),
  }),

  thread: {
    ...post,
    request: getMyThread,
    nothing: ['你还没有提问', 'Ta还没有提问'],
    draw: thread => <Title text={thread.title} />,
    open:
      ({ id }) =>
      list =>
        openQuestion(id, list.remove),
    // A question with even one reply can't be ticked or deleted; with none it can.
    isFixed: ({ num_replies }) => num_replies > 0,
    remove: threads => deletePosts('thread', threads, thread => thread.idDict),
  } satisfies Kind<Thread>,
  reply: {
    ...post,
    request: getMyReplies,
    // Sorts the row under the day of the answer, not of the question, which `post` would give.
    timeOf: ({ replies }) => replies[0]?.created,
    nothing: ['你还没有回答', 'Ta还没有回答'],
    // The list drops these rows before drawing, which is what lets `open` below count on a first
    // reply.
    isLeftOut: ({ replies }) => !replies[0],
    draw: thread => <AnswerRow thread={thread} answer={thread.replies[0]} />,
    open:
      ({ id: threadID, replies }) =>
      list =>
        NavigationService.navigate({
          routeName: 'answer',
          params: { threadID, replyID: replies[0]!.id, onLoad: list.renew },
        }),
    // Without a reply there are no ids, so an empty record is looked up instead of failing on
    // undefined.
    isDeleted: ({ replies }) => isDeleted(replies[0]?.idDict ?? {}),
    remove: threads => deletePosts('reply', threads, thread => thread.replies[0]?.idDict ?? {}),
  } satisfies Kind<Thread>,
  dianping: {
    ...post,
    request: getMyDianping,
    nothing: ['你还没有点评', 'Ta还没有点评'],
    draw: review => <ReviewContent review={review} />,
    // The content has no space below it, since in a plain list the controls follow. Ticked rows
    // have no controls, so the space is added here.
    drawTicked: review => (
      <View style={styles.padded}>
        <ReviewContent review={review} />
      </View>
    ),
    controls: (review, list) => <ReviewControls review={review} list={list} />,
    // A review without an institute name has no page to open, so its row can't be pressed. From
    // the page, an edit renews the list and a deletion takes the row away.
    open: ({ id, dianping }) =>
      dianping.institute.name
        ? list =>
            NavigationService.navigate({
              routeName: 'dianping_details',
              params: { dianpingID: id, isFocus: false, onEdit: list.renew, onDeleted: list.remove },
            })
        : undefined,
    remove: batchDeleteDianping,
  } satisfies Kind<Thread>,

  published: {
    ...opportunity,
    request: getPublished,
    nothing: ['你还没有发布的机会', 'Ta还没有发布的机会'],
    draw: one => <OpportunityItem data={one} showStatus />,
  } satisfies Kind<Opportunity>,
  kept: {
    ...opportunity,
    request: getKept,
    nothing: ['暂无收藏机会', '暂无收藏机会'],
    // `getKept` turns a missing record into an opportunity made from an empty one. Having no id,
    // it is hidden here.
    isLeftOut: ({ basic }) => !basic.id,
    draw: one => <OpportunityItem data={one} />,
    sharedKind: 'opportunity',
  } satisfies Kind<Opportunity>,
  follower: {
    request: getMyFollower,
    // A follower is the profile itself, not a bookmark record, so the user's uuid identifies the
    // row. With no `timeOf`, the rows stand in one run without days.
    idOf: ({ uuid }) => uuid,
    nothing: ['你还没有粉丝', 'Ta还没有粉丝'],
    draw: personRow,
    open: profile => () => openProfile(profile),
  } satisfies Kind<Profile>,
};

/**
 * Derived from the table, so a new entry becomes a valid kind at once.
 */
export type CollectionKind = keyof typeof kinds;

const styles = StyleSheet.create({
  title: { paddingVertical: 12, paddingHorizontal: pageEdge },
  padded: { paddingBottom: 12 },
  note: { ...texts.text, paddingHorizontal: pageEdge },
  person: { paddingVertical: 12, paddingHorizontal: pageEdge },
});
