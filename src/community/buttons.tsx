/*
 * Lets the user like, follow or bookmark a post. A press goes through the account check first,
 * then through a toggle that sends the change to the service, and the caller's callback runs once
 * that has succeeded. Likes and follows share one hook, so a caller can draw its own look around
 * the same state and press handler. Bookmarks use the same kind of toggle under a kind of their
 * own. What the buttons show is the toggle's state; the value that comes with the post or the
 * props is handed to the toggle.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { likeOf, useLikes } from '#/cards/useLikes';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { useAppState } from '#/core/useAppState';
import { useToggle } from '#/core/useToggle';
import { withAccount } from '#/core/withAccount';
import { bookmark } from '#/data/community/bookmarks';
import type { Answer, PostIds, Thread } from '#/data/community/Thread';
import { togglePostLike } from '#/data/community/threads';
import { I18n } from '#/i18n/I18n';
import { FollowButton } from '#/widgets/buttons/buttons';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';

/** Likes an answer or an article, or follows a question, which is the same to the service. For an `observer`. */
export function useLike(post: Thread | Answer, onStatusChanged?: (liked: boolean) => void) {
  const appState = useAppState();
  const ids: PostIds = post.idDict;
  const { thread_id, reply_id } = ids;
  // A reply id makes this the like of an answer, its absence the follow of a question: thread `a`
  // with reply `1` is reported as `answer_t-a-r-1`, thread `a` alone as `question_a`.
  const [action, label] = reply_id
    ? ['like', `answer_t-${thread_id}-r-${reply_id}`]
    : ['follow', `question_${thread_id}`];
  const [kind, id] = likeOf(post);
  const { count } = useLikes(post);
  // `wanted` is the state asked for, but `togglePostLike` takes its opposite: a first like passes
  // false. Analytics hears of likes and follows, not of their withdrawal.
  const { on, busy, toggle } = useToggle(kind, id, post.liked, wanted => {
    if (wanted) Analytics.sendGAIEvent('social', action, label);
    return togglePostLike(reply_id ? 'reply' : 'thread', ids, !wanted);
  });
  async function send() {
    if (!(await toggle())) return;
    appState.renewAccount();
    // `on` is still the value of the render in which the press began, so `!on` is the state just
    // reached: a like that starts from off reports true.
    onStatusChanged?.(!on);
  }
  return {
    liked: on,
    count,
    busy,
    press: () => withAccount(appState, send),
  };
}

interface PostButtonProps {
  post: Thread | Answer;
  /** The service has taken it. */
  onStatusChanged?: (liked: boolean) => void;
  /** Nobody likes what they wrote themselves. */
  isSelf?: boolean;
  style?: StyleProp<ViewStyle>;
  kind?: 'like' | 'follow';
  /** In place of the kind's own look. */
  children?: (liked: boolean, count: number) => ReactNode;
}

export const PostButton = observer(({ post, kind, isSelf, style, onStatusChanged, children }: PostButtonProps) => {
  const { liked, count, busy, press } = useLike(post, onStatusChanged);
  // Children win over the kind: a follow button that brings its own look is drawn below instead.
  if (kind === 'follow' && !children)
    return <FollowButton followed={liked} loading={busy} onPress={press} style={style} />;
  return (
    <QvTouchableOpacity
      accessibilityRole="button"
      accessibilityState={{ selected: liked }}
      disabled={isSelf}
      onPress={press}
      style={style}
    >
      {(children ?? heart)(liked, count)}
    </QvTouchableOpacity>
  );
});

/**
 * Called as a plain function, just as `children` is, so hooks don't belong in it.
 */
const heart = (liked: boolean, count: number) => (
  <View style={styles.like}>
    <Icon name={liked ? 'heart' : 'heart-o'} size={15} color={Colors.themeRed} />
    <Text style={styles.count}>{`${I18n.t.vote_num} ${count}`}</Text>
  </View>
);

interface BookmarkButtonProps {
  /** An answer has its thread's id and "_" in front. */
  sourceID: string;
  kind: 'answer' | 'topic';
  marked: boolean;
  /** The service has taken it. */
  onMarked?: () => void;
  /** Larger, and says when it is on. */
  isNew?: boolean;
  style?: StyleProp<ViewStyle>;
}

export const BookmarkButton = observer(({ sourceID, kind, marked, onMarked, isNew, style }: BookmarkButtonProps) => {
  const appState = useAppState();
  // Unlike a like, this reports both directions, and `bookmark` takes the wanted state as it is,
  // not inverted.
  const { on, toggle } = useToggle(`${kind} bookmark`, sourceID, marked, wanted => {
    Analytics.sendGAIEvent('social', wanted ? 'bookmark' : 'cancel_bookmark', `${kind}_${sourceID}`);
    return bookmark(kind, sourceID, wanted);
  });
  // `onMarked` also runs after a bookmark is taken off, and isn't told which of the two happened.
  const send = async () => {
    if (await toggle()) onMarked?.();
  };
  return (
    <QvTouchableOpacity
      accessibilityRole="button"
      accessibilityState={{ selected: on }}
      onPress={() => withAccount(appState, send)}
      style={[styles.bookmark, style]}
    >
      <Icon name={on ? 'star' : 'star-o'} size={isNew ? 20 : 14} color={Colors.themeRed} />
      <Text style={styles.label}>{isNew && on ? I18n.t.already_archive : I18n.t.archive}</Text>
    </QvTouchableOpacity>
  );
});

/**
 * The star is as small as 14, so the minimum of 44 by 44 is what gives the finger room.
 */
const styles = StyleSheet.create({
  like: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  count: texts.note,
  bookmark: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center', gap: 2 },
  label: { fontSize: 10, color: Colors.text_lv3 },
});
