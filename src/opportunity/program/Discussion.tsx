/*
 * Shows up to three comments on a programme, with a button that opens them all. It starts with the
 * comments that came in the programme's record and goes over to a separately loaded thread as soon
 * as there is one. Liking, deleting and changes made on the full list all pass through one refresh
 * function, which is told whether the old comments have become wrong or are merely older. Replying
 * and opening the list need an account; a complaint opens a dialog over the card.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CommentItem } from '#/cards/CommentItem';
import { ComplaintsModal } from '#/cards/ComplaintsModal';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAction } from '#/core/useAction';
import { useAfterLogIn } from '#/core/useAfterLogIn';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { withAccount } from '#/core/withAccount';
import type { Comment, PostIds } from '#/data/community/Thread';
import { deletePost } from '#/data/community/threads';
import type { Program } from '#/data/content/program/Program';
import { getProgramThread } from '#/data/content/program/programs';
import { I18n } from '#/i18n/I18n';
import { TextButton } from '#/widgets/buttons/TextButton';
import { Spinner } from '#/widgets/frame/Spinner';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { Icon } from '#/widgets/icons/Icon';
import { RetryLine } from '#/widgets/lists/emptyViews';
import { TitledCard } from '#/widgets/lists/TitledCard';

interface Props {
  program: Program;
  /** The service has taken a like, or taken it back. */
  onLike: () => void;
}

/** The first comments on an opportunity, and the way to all of them. */
export const Discussion = observer(({ program, onLike }: Props) => {
  const { t } = I18n;
  const { docId, threadID } = program;
  // Handed to withAccount, which stands between the user and the full list.
  const appState = useAppState();
  // The record brings the comments along; they are asked for alone once they have changed.
  const changed = useLoad(getProgramThread, null);
  useAfterLogIn(changed.refresh);
  // The loaded value starts as null, which lets the record's thread through until the first load
  // succeeds.
  const { id, comments } = changed.value ?? program.thread;
  /** Until the user has written or deleted one, those of the record do when newer ones don't come. */
  const [isOutdated, setOutdated] = useState(false);
  // With hasChanged, the comments on show are known to be wrong, so the record's may not be used
  // again. Nothing sets the mark back: once a thread has loaded, its value decides what is drawn.
  const refresh = (hasChanged = false) => {
    if (hasChanged) setOutdated(true);
    // The first load has to name the programme. If the user deletes two comments, the first
    // deletion finds no value and reloads by id, and the second, with a thread now loaded, uses
    // refreshChanged.
    return hasChanged && changed.value ? changed.refreshChanged() : changed.reload({ id: docId });
  };
  // Holds the ids of the comment complained about; the dialog is open as long as this is set.
  const [reported, setReported] = useState<PostIds>();

  const remove = useAction(async ({ idDict }: Comment) => {
    // Must finish before the refresh, or the new thread could still have the comment. If it fails,
    // the refresh is skipped and the comments stay as they are.
    await deletePost('comment', idDict);
    await refresh(true);
  });
  // With targetUser it opens the list to reply to that user. The buttons call it through a
  // function without arguments, as otherwise the press event would arrive as targetUser. The
  // thread's own id steps in where the record has no threadID, and the list gets refresh itself,
  // so that it can report a change.
  const openAll = (targetUser?: string) =>
    withAccount(appState, () =>
      NavigationService.navigate({
        routeName: 'comment_list',
        params: {
          type: 'program',
          programID: docId,
          threadID: threadID || id,
          commentAuthorID: comments[0]?.author.id,
          targetUser,
          onRequestReload: refresh,
        },
      }),
    );

  // The waiting and failing states matter only when the old comments are wrong and no newer ones
  // are there; otherwise a failed load goes unseen and the old ones stay. The button counts all
  // the comments in the thread: with 8 of them, three are drawn and it says 8.
  return (
    <TitledCard title={t.hot_comments}>
      {isOutdated && !changed.value ? (
        changed.result.status === 'error' ? (
          <RetryLine onPress={changed.refresh} />
        ) : (
          <Spinner />
        )
      ) : comments.length > 0 ? (
        <>
          <View style={styles.comments}>
            {comments.slice(0, 3).map(comment => (
              <CommentItem
                key={comment.id}
                comment={comment}
                onReplyWithDefaultText={openAll}
                onComplaints={setReported}
                onDelete={() => remove.run(comment)}
                onRequestReload={() => {
                  onLike();
                  // Called without hasChanged: the comments on show still hold apart from the
                  // like, so they stay while the new ones load.
                  refresh();
                }}
              />
            ))}
          </View>
          <TextButton title={`${t.all_comments}(${comments.length})`} onPress={() => openAll()} style={styles.all}>
            <Icon name="angle-down" size={16} color={Colors.text_lv3} />
          </TextButton>
        </>
      ) : (
        <>
          {/* Chinese in both languages. */}
          <Text style={styles.none}>{'暂时还没有任何评论\n快快去评论区添加评论吧~'}</Text>
          <TextButton title={t.add_comment} color={Colors.themeBlue} onPress={() => openAll()} style={styles.all} />
        </>
      )}
      <ComplaintsModal
        isShowModal={!!reported}
        onChangeComplaints={() => setReported(undefined)}
        complaintsId={reported ?? {}}
        threadKind="thread"
      />
    </TitledCard>
  );
});

const styles = StyleSheet.create({
  // The rows have a margin of their own.
  comments: { marginHorizontal: -pageEdge },
  all: { justifyContent: 'center', marginBottom: -15 },
  none: {
    ...texts.text,
    paddingBottom: 15,
    borderBottomWidth: 1,
    borderColor: Colors.separatorGray,
    textAlign: 'center',
    color: Colors.text_lv3,
  },
});
