/*
 * Shows one answer with up to three of its comments, and lets the user comment, report, bookmark,
 * like, edit or delete. AnswerView loads the records and holds what has to outlast a reload: the
 * composer, the state of the title and the actions on the answer. Page draws what has been loaded
 * and reports back through callbacks. After something is written or deleted, `refreshChanged`
 * loads the answer again. The composer decides what the bar at the bottom holds: a box and buttons
 * while nobody writes, the input while somebody does.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { Image, type NativeScrollEvent, ScrollView, StyleSheet, Text, View } from 'react-native';
import { CommentItem } from '#/cards/CommentItem';
import { ComplaintsModal } from '#/cards/ComplaintsModal';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import type { Querier } from '#/core/Querier';
import { NativeGateway } from '#/core/shell';
import { threadUrl } from '#/core/siteAddresses';
import { formatTime } from '#/core/times';
import { useAction } from '#/core/useAction';
import { useAfterLogIn } from '#/core/useAfterLogIn';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { withAccount } from '#/core/withAccount';
import type { Answer, Comment, PostIds, Thread } from '#/data/community/Thread';
import { addComment, deletePost, getAnswer } from '#/data/community/threads';
import { I18n } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { TextButton } from '#/widgets/buttons/TextButton';
import { Loaded } from '#/widgets/frame/Loaded';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { CommentBox, useWriting, WritingBar, WritingFrame } from '#/widgets/inputs/WritingBar';
import { DeletedContentView } from '#/widgets/lists/emptyViews';
import { Avatar } from '#/widgets/pictures/Avatar';
import { HtmlView } from '#/widgets/web/HtmlView';
import { BookmarkButton, PostButton } from '../buttons';
import { postCss } from '../postCss';
import { useAnswering } from './useAnswering';

interface Props {
  threadID: string;
  /** Not every notice of an answer names it. */
  replyID?: string;
  /** The user has deleted the answer. */
  onDelete?: (ids: { threadID: string; replyID: string }) => void;
  /** The user has answered the question, or changed the answer. */
  onLoad?: () => void;
}

/**
 * Gives null when there is no thread, and also when its first reply is missing or has no id; the
 * view for deleted content is shown then. A request that fails rejects instead, so a lost
 * connection isn't taken for a deletion. Otherwise both records are there, and Page needn't check
 * for them.
 */
async function load(ids: { id: string; reply_id: string }) {
  const thread = await getAnswer(ids);
  const answer = thread?.replies[0];
  return thread && answer?.id ? { thread, answer } : null;
}

/** One answer to a question, with its first comments. */
export const AnswerView = observer(({ threadID, replyID = '', onDelete, onLoad }: Props) => {
  const appState = useAppState();
  // Stands for this very screen. The same answer can be open twice, so neither the route's name
  // nor its parameters would tell the two apart.
  const { key } = useRoute();
  const loaded = useLoad(load, { id: threadID, reply_id: replyID });
  const [isTitlePast, setTitlePast] = useState(false);
  useAfterLogIn(loaded.refresh);
  usePageView(`qa_answer_${threadID}_r_${replyID}`);
  const { thread, answer } = loaded.value ?? {};
  // Undefined until the thread is there, which also keeps the share button away. For thread t1 and
  // answer 2 the link ends in `#t-t1-r-2`.
  const share = thread && {
    title: thread.title,
    text: answer?.content.excerpt,
    link: `${threadUrl(threadID)}#t-${threadID}-r-${replyID}`,
  };
  const answering = useAnswering(threadID, async isNew => {
    // By now the user may have gone elsewhere.
    const isHere = NavigationService.getTopRoute()?.key === key;
    // Only a new answer leads to the question; after a change the user stays here. This comes
    // before the reload, so that nobody waits for it, while the reload and `onLoad` follow in
    // either case.
    if (isNew && isHere) NavigationService.navigate({ routeName: 'question', params: { threadID } });
    await loaded.refreshChanged();
    onLoad?.();
  });
  // It outlives a failed load, with the words in it.
  const composer = useComposer({ thread_id: threadID, reply_id: replyID }, loaded);
  // The order counts. If the server refuses, the first line throws, the screen stays open and
  // `onDelete` isn't called. Closing goes by key, because the user may have left while the request
  // was under way, and whatever is on top by then must stay. The account is renewed and the caller
  // told even so.
  const remove = useAction(async () => {
    await deletePost('reply', { thread_id: threadID, reply_id: replyID });
    NavigationService.close(key);
    appState.renewAccount();
    onDelete?.({ threadID, replyID });
  });
  // The frame gets the title only once the one in the page has scrolled away, so it isn't shown
  // twice.
  return (
    <WritingFrame
      title={isTitlePast ? thread?.title : ''}
      right={share && <ShareItem content={share} />}
      loading={answering.busy || remove.busy}
    >
      <Loaded from={loaded} missing={<DeletedContentView />}>
        {records => (
          <Page
            {...records}
            threadID={threadID}
            replyID={replyID}
            refresh={loaded.refresh}
            refreshChanged={loaded.refreshChanged}
            composer={composer}
            onTitlePast={setTitlePast}
            onWrite={own => answering.write(records.thread.title, own)}
            onDelete={remove.run}
          />
        )}
      </Loaded>
    </WritingFrame>
  );
});

interface PageProps {
  threadID: string;
  replyID: string;
  thread: Thread;
  answer: Answer;
  /**
   * For a reload without a change to the text or the comments, as after a like.
   */
  refresh: () => Promise<void>;
  /** After what the user has written or deleted. */
  refreshChanged: () => Promise<void>;
  composer: ReturnType<typeof useComposer>;
  onTitlePast: (isPast: boolean) => void;
  /** Gets the answer if it is the user's own. */
  onWrite: (own?: Answer) => void;
  onDelete: () => void;
}

const Page = observer(
  ({
    threadID,
    replyID,
    thread,
    answer,
    refresh,
    refreshChanged,
    composer,
    onTitlePast,
    onWrite,
    onDelete,
  }: PageProps) => {
    const { t } = I18n;
    const { navigate } = NavigationService;
    const appState = useAppState();
    // Page draws the first three comments only, but the button below them gives the number of all:
    // with five it ends in `(5)`.
    const { author, content, userComments: comments, modified } = answer;
    const { profile } = author;
    // Decides more than one thing below: the author's row leads to the user's own bookmarks
    // instead of a profile, `write` changes this answer instead of beginning a new one, and the
    // buttons to delete and edit take the place of the one to report.
    const isOwn = appState.isMe(profile);
    const ids = { thread_id: threadID, reply_id: replyID };
    const label = labelOf(ids);

    // Infinite until the title has been laid out, so that no offset counts as past it. With a
    // height of 60, an offset of 60 is not past the title and 61 is. A ref is enough, since only
    // the scroll handler reads it and nothing has to be drawn when it changes.
    const titleHeight = useRef(Number.POSITIVE_INFINITY);
    // Passes on a boolean, not the offset. React drops an update that repeats the current state,
    // so scrolling further doesn't redraw the parent at every event.
    const onScroll = ({ nativeEvent }: { nativeEvent: NativeScrollEvent }) =>
      onTitlePast(nativeEvent.contentOffset.y > titleHeight.current);

    // The question gets `refreshChanged` along, through which it can have this answer loaded
    // again.
    const openQuestion = () =>
      navigate({ routeName: 'question', params: { threadID, replyID, onLoad: refreshChanged } });
    // A profile without a uuid is opened by the author's id.
    const openAuthor = () =>
      isOwn
        ? navigate({ routeName: 'bookmarks' })
        : navigate({ routeName: 'profile', params: { uuid: profile.uuid || author.id } });
    const openComments = () =>
      navigate({
        routeName: 'comment_list',
        params: {
          threadID,
          replyID,
          // The list calls this after each load, with true if the user has written or deleted a
          // comment since the load before. A like comes without the flag and needs a plain
          // refresh.
          onRequestReload: (hasChanged?: boolean) => (hasChanged ? refreshChanged() : refresh()),
          gaKey: `qa_${label}_all_comment`,
        },
      });

    const write = () => onWrite(isOwn ? answer : undefined);
    // The message comes last, so a delete that was refused is never reported as done.
    const removeComment = useAction(async ({ id }: Comment) => {
      await deletePost('comment', { ...ids, comment_id: id });
      await refreshChanged();
      NativeGateway.toast(t.qa_delete);
    });

    // The post that the dialog is about; undefined keeps the dialog closed. Comments set it
    // directly, the answer itself through `report`.
    const [reported, setReported] = useState<PostIds>();
    /** The dialog about a comment counts when it closes, too. */
    function report(post?: PostIds) {
      Analytics.sendGAIEvent('social', 'alert', label);
      // Called without a post, as when the dialog closes, this empties the state and so hides the
      // dialog.
      setReported(post);
    }

    // `stickyHeaderIndices` counts the children of the ScrollView: 1 is the row with the two
    // cells, so a child put in front of it would move the index. `handled` lets a tap on a reply
    // button act while the keyboard is up; by default the first tap would just put the keyboard
    // away.
    return (
      <>
        <ScrollView
          style={styles.page}
          stickyHeaderIndices={[1]}
          scrollEventThrottle={16}
          onScroll={onScroll}
          keyboardShouldPersistTaps="handled"
        >
          <QvTouchableOpacity
            accessibilityRole="link"
            onPress={openQuestion}
            onLayout={({ nativeEvent }) => {
              // The sticky row begins where the title ends, so this height is also the offset at
              // which the title is out of sight.
              titleHeight.current = nativeEvent.layout.height;
            }}
          >
            <Text style={styles.title}>{thread.title}</Text>
          </QvTouchableOpacity>
          <View style={styles.cells}>
            <TextButton title={t.qa_all_answers} onPress={openQuestion} style={styles.cell} />
            <QvTouchableOpacity
              accessibilityRole="button"
              onPress={() => withAccount(appState, write)}
              style={[styles.cell, styles.second]}
            >
              <Image source={picture('qa_answer_questionsr')} />
              <Text style={styles.text}>{t.qa_answer_questions}</Text>
            </QvTouchableOpacity>
          </View>
          <QvTouchableOpacity accessibilityRole="link" onPress={openAuthor} style={styles.author}>
            <Avatar completeUrl={profile.avatarUrl} style={styles.avatar} />
            <View style={styles.words}>
              {profile.userName !== '' && (
                <Text numberOfLines={1} style={styles.name}>
                  {profile.userName}
                </Text>
              )}
              {profile.bio !== '' && (
                <Text numberOfLines={1} style={styles.small}>
                  {profile.bio}
                </Text>
              )}
            </View>
          </QvTouchableOpacity>
          <View style={styles.body}>
            <HtmlView html={content.body} css={css} answer={{ threadID, replyID }} />
            <Text style={styles.small}>{modified && `${t.released_in}${formatTime(modified, 'YYYY-MM-DD')}`}</Text>
          </View>
          {comments.length > 0 && (
            <View style={styles.comments}>
              <Text style={styles.heading}>{t.comment}</Text>
              {comments.slice(0, 3).map(comment => (
                <CommentItem
                  key={comment.id}
                  type="preview"
                  comment={comment}
                  onReplyWithDefaultText={text => composer.replyTo(comment, text)}
                  onComplaints={setReported}
                  onDelete={() => removeComment.run(comment)}
                />
              ))}
              <TextButton
                title={`${t.all_comments}(${comments.length})`}
                onPress={() => withAccount(appState, openComments)}
                style={styles.all}
              >
                <Icon name="angle-down" size={16} color={Colors.text_lv3} />
              </TextButton>
            </View>
          )}
        </ScrollView>
        <WritingBar {...composer.bar}>
          {!composer.isActive && (
            <View style={styles.actions}>
              {isOwn ? (
                <>
                  <Action icon="dianping_delete" text={t.delete} onPress={onDelete} />
                  <Action icon="qa_published" text={t.editor} onPress={write} />
                </>
              ) : (
                <Action
                  icon="qa_to_repor"
                  text={t.complaints}
                  onPress={() => withAccount(appState, () => report(ids))}
                />
              )}
              <BookmarkButton kind="answer" sourceID={`${threadID}_${answer.id}`} marked={answer.marked} />
              <PostButton post={answer} isSelf={isOwn} onStatusChanged={refresh} style={styles.action}>
                {(liked, count) => (
                  <Face
                    icon={liked ? 'qa_praise' : 'qa_no_praise'}
                    text={`${t.liked}${count > 99 ? '99+' : count || ''}`}
                  />
                )}
              </PostButton>
            </View>
          )}
        </WritingBar>
        <ComplaintsModal
          isShowModal={!!reported}
          onChangeComplaints={() => report()}
          complaintsId={reported ?? {}}
          threadKind="thread"
        />
      </>
    );
  },
);

type AnswerIds = { thread_id: string; reply_id: string };

/**
 * Thread t1 and answer 2 give `answer_t-t1-r-2`. Page and composer both use it, so that their
 * events about one answer carry the same label.
 */
const labelOf = ({ thread_id, reply_id }: AnswerIds) => `answer_t-${thread_id}-r-${reply_id}`;

/** The comment that the user writes. A reply names the one it answers until the cursor leaves the line. */
function useComposer<V>(ids: AnswerIds, page: Querier<V, { answer: Answer } | null>) {
  const { uuid } = useAppState();
  const label = labelOf(ids);
  // True from the moment the user asks to write, which is before the input exists: the box stands
  // in its place until then.
  const [isActive, setActive] = useState(false);
  // The uuid of the person replied to. It serves the analytics label alone; whom a reply names is
  // part of the text.
  const [target, setTarget] = useState('');
  const { input, draft, bar } = useWriting(async body => {
    // Sent before the request, so an attempt that fails is counted too. A reply to u7 is labelled
    // `answer_t-t1-r-2_comment_u7`.
    Analytics.sendGAIEvent('content', 'comment', target ? `${label}_comment_${target}` : label);
    // `known` is the list of comments that the page holds at this moment. During a refresh that
    // list is about to be replaced, so none is given.
    await addComment(body, ids, { uuid, known: page.refreshing ? undefined : page.value?.answer.userComments });
    // Unless the user writes on.
    if (!draft.text) input.current?.blur();
    // Not awaited: the comment counts as sent once the server has taken it, however long the
    // reload lasts.
    page.refreshChanged();
  });
  return {
    isActive,
    replyTo({ author }: Comment, beginning: string) {
      setTarget(author.profile.uuid);
      // What is written already stays, but for the name of another.
      draft.set(beginning + draft.text.replace(/^@.*?: /, ''));
      setActive(true);
      // Needed when the input is there already, because `autoFocus` works only as it mounts. While
      // the box still stands in its place there is nothing to focus yet, and `autoFocus` does the
      // work.
      input.current?.focus();
    },
    bar: {
      ...bar,
      box: !isActive && <CommentBox onPress={() => setActive(true)} />,
      // Not when a comment comes back that could not be sent.
      autoFocus: isActive,
      // The input can also be there while `isActive` is false, holding a comment that could not be
      // sent. A tap on it then has to clear the buttons away.
      onFocus: () => setActive(true),
      // Brings the buttons back and forgets the person, so that the next comment isn't counted as
      // a reply.
      onBlur() {
        setActive(false);
        setTarget('');
      },
    },
  };
}

interface FaceProps {
  icon: PictureName;
  /**
   * For likes the count is part of the caption: 99 is shown as it is, 100 becomes `99+`, and 0
   * leaves the word alone.
   */
  text: string;
}

/**
 * Handles no touches itself, so it can stand inside both Action and PostButton.
 */
const Face = ({ icon, text }: FaceProps) => (
  <>
    <Image source={picture(icon)} style={styles.icon} />
    <Text style={styles.label}>{text}</Text>
  </>
);

const Action = ({ onPress, ...face }: FaceProps & { onPress: () => void }) => (
  <QvTouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.action}>
    <Face {...face} />
  </QvTouchableOpacity>
);

/**
 * These rules follow `postCss`, so they win over rules of equal weight there. Built once, outside
 * the components, the string stays the same from one render to the next.
 */
const css = `
  ${postCss}
  body { line-height: 26px; letter-spacing: 0.6px; }
  span { color: rgb(102, 102, 102); }
`;

/**
 * `cell` gives both buttons under the title an equal share of the row. `action` keeps at least 44
 * by 44 to touch around an icon only 16 high.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { ...texts.pageTitle, padding: pageEdge },
  cells: {
    flexDirection: 'row',
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: Colors.ground,
    backgroundColor: '#fff',
  },
  cell: { flex: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  second: { borderLeftWidth: 1, borderColor: Colors.ground },
  text: { ...texts.text, color: Colors.text_lv2 },
  author: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: pageEdge,
    borderTopWidth: 8,
    borderColor: Colors.ground,
  },
  avatar: { width: 40, height: 40, borderRadius: 20 },
  words: { flex: 1, gap: 4 },
  name: { ...texts.text, fontWeight: 'bold' },
  small: texts.note,
  body: { paddingHorizontal: pageEdge, paddingBottom: 15 },
  comments: { borderTopWidth: 8, borderColor: Colors.ground },
  heading: { ...texts.sectionTitle, paddingTop: 15, paddingHorizontal: pageEdge },
  all: { justifyContent: 'center' },
  actions: { flexDirection: 'row' },
  action: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center', gap: 2 },
  icon: { height: 16, resizeMode: 'contain' },
  label: { fontSize: 10, color: Colors.text_lv3 },
});
