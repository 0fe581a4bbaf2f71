import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { CommentBox } from '../answer/WritingBar';
import { BookmarkButton, PostButton } from '../buttons';
import { Body } from './Description';
import { ThreadPage, type ThreadProps, useComments } from './parts';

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
      <View style={styles.bar}>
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
      </View>
    </>
  );
});

const styles = StyleSheet.create({
  bar: {
    height: 49,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 15,
    borderTopWidth: 1,
    borderColor: Colors.separatorGray,
  },
  like: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center', gap: 2 },
  small: { fontSize: 10, color: Colors.text_lv3 },
});
