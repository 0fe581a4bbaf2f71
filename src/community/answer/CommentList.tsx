/*
 * Shows the comments of a discussion above a line to write one more. The `thread` state begins
 * with the id handed in; for a programme without a discussion it stays empty until the first
 * comment has been accepted, and only then is there something to load. Writing and deleting both
 * end in `refreshChanged`, which marks the change before it loads. Each load then tells the caller
 * whether there was such a change.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { FlatList, View } from 'react-native';
import { CommentItem } from '#/cards/CommentItem';
import { ComplaintsModal } from '#/cards/ComplaintsModal';
import { Analytics } from '#/core/Analytics';
import { useAction } from '#/core/useAction';
import { useAfterLogIn } from '#/core/useAfterLogIn';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import type { PostIds } from '#/data/community/Thread';
import { addComment, deletePost, getComments } from '#/data/community/threads';
import { programAddComment } from '#/data/content/program/programs';
import { I18n } from '#/i18n/I18n';
import { Loaded } from '#/widgets/frame/Loaded';
import { useWriting, WritingBar, WritingFrame } from '#/widgets/inputs/WritingBar';

interface Props {
  /** A programme has none until somebody comments on it. */
  threadID?: string;
  /** For the comments on this answer, in place of those on the question. */
  replyID?: string;
  type?: 'program';
  programID?: string;
  commentAuthorID?: string;
  /** What a reply begins with. */
  targetUser?: string;
  /** Names the page view. */
  gaKey?: string;
  /** The comments have been asked for, or one has been liked. `hasChanged`: the user has written or deleted one. */
  onRequestReload?: (hasChanged?: boolean) => void;
}

/** All comments on a question, an answer or a programme, and a line to write one more. */
export const CommentListWithNavBar = observer(
  ({ threadID, replyID, type, programID = '', commentAuthorID = '', targetUser, gaKey, onRequestReload }: Props) => {
    const { uuid } = useAppState();
    const [thread, setThread] = useState(threadID);
    const [reported, setReported] = useState<PostIds>();

    const hasChanged = useRef(false);
    async function load(ids: { id: string; reply_id?: string }) {
      try {
        return await getComments(ids);
      } finally {
        // In `finally`, so the caller hears of a change even when the reload fails. The flag is
        // cleared afterwards, or the next plain load would report the same change again.
        onRequestReload?.(hasChanged.current);
        hasChanged.current = false;
      }
    }
    // Without a thread there is nothing to ask for, so null goes in place of the ids.
    const post = useLoad(load, thread ? { id: thread, reply_id: replyID } : null);
    const { comments = [], golden_comment } = post.value ?? {};
    // A golden comment with an empty body counts as none.
    const golden = golden_comment?.content.body ? golden_comment : null;
    const hasFailed = post.result.status === 'error';
    function refreshChanged() {
      hasChanged.current = true;
      return post.refreshChanged();
    }
    usePageView(gaKey);
    useAfterLogIn(post.refresh);

    // Spreading an undefined or empty `replyID` adds nothing, so the key `reply_id` is absent for
    // a question.
    const ids = { thread_id: thread, ...(replyID && { reply_id: replyID }) };
    const { reply, bar } = useWriting(async body => {
      const by = { uuid, known: post.refreshing ? undefined : post.value?.userComments };
      if (type === 'program') {
        const comment = { comment_author_id: commentAuthorID, id: programID, body };
        // The first comment brings the discussion into being, and its id starts the first load.
        // Setting an id that is already there changes nothing.
        setThread((await programAddComment(comment, by)).thread_id);
      } else {
        Analytics.sendGAIEvent('content', 'comment', `question_t-${thread}${replyID ? `-r-${replyID}` : ''}`);
        await addComment(body, ids, by);
      }
      refreshChanged();
    }, targetUser);
    const remove = useAction(async (comment_id: string) => {
      await deletePost('comment', { ...ids, comment_id });
      await refreshChanged();
    });

    // The golden comment is taken out of its old place by id, since the same id twice would make
    // two equal keys: c1 and c2 with c2 golden become c2, c1.
    const list = (
      <FlatList
        data={golden ? [golden, ...comments.filter(({ id }) => id !== golden.id)] : comments}
        keyExtractor={({ id }) => id}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => (
          <CommentItem
            comment={item}
            type={item === golden ? 'golden' : undefined}
            onReplyWithDefaultText={reply}
            onComplaints={setReported}
            onDelete={() => remove.run(item.id)}
            onRequestReload={onRequestReload}
          />
        )}
      />
    );
    // After a failed load the number isn't known, so the title goes without one. A thread for
    // which nothing is found still gets the list, just empty.
    return (
      <WritingFrame title={hasFailed ? I18n.t.comment : I18n.formatString(I18n.t.comments, comments.length)}>
        <View style={{ flex: 1 }}>
          {thread ? (
            <Loaded from={post} missing={list}>
              {() => list}
            </Loaded>
          ) : (
            list
          )}
        </View>
        <WritingBar autoFocus {...bar} />
        <ComplaintsModal
          isShowModal={!!reported}
          onChangeComplaints={() => setReported(undefined)}
          complaintsId={reported ?? {}}
          threadKind="thread"
        />
      </WritingFrame>
    );
  },
);
