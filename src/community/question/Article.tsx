/*
 * Puts a thread's text into the shared thread page as its head and adds a bar at the bottom. The
 * comment box opens the comments through useComments, while a change of the like goes up to the
 * caller through onLiked. The count beside the like is left out at 0, with trim removing the space
 * before it, shown as it is up to 99, and as 99+ from 100 on.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { BottomBar } from '#/widgets/frame/BottomBar';
import { CommentBox } from '#/widgets/inputs/WritingBar';
import { BookmarkButton, PostButton } from '../buttons';
import { Body } from './Description';
import { ThreadPage, type ThreadProps, useComments } from './ThreadPage';

/** A thread that asks nothing: its text, over a bar to comment on it, keep it and like it. */
export const Article = observer(({ thread, replyID, onLiked, onTitlePast }: ThreadProps) => {
  const comments = useComments(thread);
  return (
    <>
      <ThreadPage
        thread={thread}
        onTitlePast={onTitlePast}
        head={<Body thread={thread} answer={{ threadID: thread.id, replyID }} />}
      />
      <BottomBar>
        <CommentBox onPress={comments.open} />
        <BookmarkButton kind="topic" sourceID={thread.id} marked={thread.marked} />
        <PostButton post={thread} onStatusChanged={onLiked} style={styles.like}>
          {(liked, count) => (
            <>
              <Image source={picture(liked ? 'qa_praise' : 'qa_no_praise')} />
              <Text style={styles.small}>{`${I18n.t.liked} ${count > 99 ? '99+' : count || ''}`.trim()}</Text>
            </>
          )}
        </PostButton>
      </BottomBar>
    </>
  );
});

/**
 * The like button has minimum sizes and not fixed ones, so it can widen as its label grows from
 * the bare word to one with 99+.
 */
const styles = StyleSheet.create({
  like: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center', gap: 2 },
  small: { fontSize: 10, color: Colors.text_lv3 },
});
