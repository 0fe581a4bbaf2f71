/*
 * Draws the page of a question: its description and figures, a bar of actions, the answers and
 * related questions. ThreadPage supplies the scrolling frame and reports when the head has gone
 * by, upon which the bar offers following as well. Both follow buttons share the state that one
 * call of useLike returns, so they agree with each other. Writing, deleting and rereading are left
 * to the parent through callbacks, while inviting and reporting are handled here. Inviting,
 * answering and reporting pass through withAccount, so that a guest is asked to log in first.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { ComplaintsModal } from '#/cards/ComplaintsModal';
import { useLikes } from '#/cards/useLikes';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import type { Answer, Thread } from '#/data/community/Thread';
import { I18n } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { FollowButton } from '#/widgets/buttons/buttons';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight, QvTouchableOpacity } from '#/widgets/frame/touchables';
import { useLike } from '../buttons';
import { Answers } from './answers';
import { Description } from './Description';
import { ThreadPage, type ThreadProps, useComments } from './ThreadPage';

interface Props extends ThreadProps {
  /** An answer has been changed or deleted on its own page. */
  onChanged: () => void;
  /** Gets the user's own answer if there is one. */
  onWrite: (own?: Answer) => void;
  /**
   * Offered only to the author, and only while the question has no answers. Closing the page
   * afterwards is up to the parent.
   */
  onDelete: () => void;
}

export const Question = observer(({ thread, replyID, onLiked, onTitlePast, onChanged, onWrite, onDelete }: Props) => {
  const { t } = I18n;
  const { id: threadID, replies, relevant_threads } = thread;
  const appState = useAppState();
  const comments = useComments(thread);
  // Called once for both follow buttons, the one in the head and the one in the bar, so count,
  // state and press handler come from one place. onLiked makes the parent read the figures anew.
  const follow = useLike(thread, onLiked);
  const [isReporting, setReporting] = useState(false);
  // Becomes true when the whole head, with its follow button, has scrolled past the top edge. The
  // bar then grows from two actions to three, and shrinks again on the way back.
  const [isFollowPast, setFollowPast] = useState(false);

  // Works for a thread and an answer alike, as both have an author with a profile. It picks the
  // reply that goes to the editor, and it decides between complaining and deleting: the author
  // never sees the first, others never see the second.
  const isOwn = ({ author }: Thread | Answer) => appState.isMe(author.profile);
  // For thread t1 the action "invite" is sent as category "social" with the label "question_t1".
  const tell = (action: string) => Analytics.sendGAIEvent('social', action, `question_${threadID}`);
  // When none of the replies is the user's, find gives undefined, and the parent takes that as a
  // new answer. Otherwise the found reply goes along to be edited.
  const write = () => onWrite(replies.find(isOwn));
  function invite() {
    tell('invite');
    // The keys travel as one string: "physics" and "maths" become "physics,maths", and a question
    // without tags gives an empty string.
    const tags = thread.tag.normalized.map(({ key }) => key).join(',');
    NavigationService.navigate({ routeName: 'invite_to_answer', params: { questionId: threadID, tags } });
  }
  // The event counts the opening of the form, not a complaint that was sent.
  function report() {
    tell('alert');
    setReporting(true);
  }

  // The sticky index 2 counts the direct children of the scroll view in ThreadPage: 0 is the strip
  // of tags, 1 the block with title and head, 2 the bar of actions. Putting anything before the
  // bar, here or in ThreadPage, shifts the index and makes another part stick. The complaints
  // dialog stands outside the scroll view and doesn't count.
  return (
    <>
      <ThreadPage
        thread={thread}
        onTitlePast={onTitlePast}
        onHeadPast={setFollowPast}
        stickyHeaderIndices={[2]}
        head={
          <>
            <Description thread={thread} answer={{ threadID, replyID }} />
            <View style={styles.line}>
              <View style={styles.facts}>
                <Fact text={`${follow.count} ${t.follow}`} />
                <Fact text={`${comments.count} ${t.qa_comments}`} onPress={comments.open} />
                {!isOwn(thread) && (
                  <Fact icon="qa_to_repor" text={t.complaints} onPress={() => withAccount(appState, report)} />
                )}
                {isOwn(thread) && !replies.length && <Fact icon="dianping_delete" text={t.delete} onPress={onDelete} />}
              </View>
              <FollowButton
                followed={follow.liked}
                loading={follow.busy}
                onPress={follow.press}
                text={{ followed: t.qa_cancel_attention, unfollowed: t.qa_attention_questions }}
                style={follow.liked && { opacity: 0.4 }}
              />
            </View>
          </>
        }
      >
        <View style={styles.actions}>
          <Action icon="qa_invited_answer" text={t.qa_invited_answer} onPress={() => withAccount(appState, invite)} />
          <Action
            icon="qa_answer_questionsr"
            text={t.qa_answer_questions}
            onPress={() => withAccount(appState, write)}
          />
          {isFollowPast && (
            <Action
              icon={follow.liked ? 'qa_check' : 'qa_add'}
              text={follow.liked ? t.qa_cancel_attention : t.qa_attention_questions}
              isDone={follow.liked}
              onPress={follow.press}
            />
          )}
        </View>
        <Answers thread={thread} onChanged={onChanged} />
        {relevant_threads.length > 0 && <Related threads={relevant_threads} />}
      </ThreadPage>
      <ComplaintsModal
        isShowModal={isReporting}
        onChangeComplaints={() => setReporting(false)}
        complaintsId={{ thread_id: threadID }}
        threadKind="thread"
      />
    </>
  );
});

/**
 * Serves as plain text and as a button: without onPress it is disabled and announced as text, as
 * for the number of followers.
 */
const Fact = ({ icon, text, onPress }: { icon?: PictureName; text: string; onPress?: () => void }) => (
  <QvTouchableOpacity
    accessibilityRole={onPress ? 'button' : 'text'}
    disabled={!onPress}
    onPress={onPress}
    style={styles.fact}
  >
    {icon && <Image source={picture(icon)} style={styles.factIcon} />}
    <Text style={styles.small}>{text}</Text>
  </QvTouchableOpacity>
);

interface ActionProps {
  icon: PictureName;
  text: string;
  /**
   * Greys the text only. The action can still be pressed, since that is how a followed question is
   * given up.
   */
  isDone?: boolean;
  onPress: () => void;
}

const Action = ({ icon, text, isDone, onPress }: ActionProps) => (
  <QvTouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.action}>
    <Image source={picture(icon)} />
    <Text style={[styles.actionText, isDone && { color: Colors.text_lv3 }]}>{text}</Text>
  </QvTouchableOpacity>
);

/**
 * Each row opens a question page for its own thread. The line is drawn above every row but the
 * first, so none doubles the border under the heading.
 */
const Related = ({ threads }: { threads: Thread[] }) => (
  <View style={styles.related}>
    <Text style={styles.heading}>{I18n.t.related_questions}</Text>
    {threads.map((thread, index) => (
      <QvTouchableHighlight
        key={thread.id}
        underlayColor={Colors.tapEffectColor}
        onPress={() => NavigationService.navigate({ routeName: 'question', params: { threadID: thread.id } })}
      >
        <View style={[styles.other, index > 0 && styles.separator]}>
          <Text style={styles.title}>{thread.title}</Text>
          <Followers thread={thread} />
        </View>
      </QvTouchableHighlight>
    ))}
  </View>
);

/**
 * A component of its own because useLikes is a hook: called inside the map of Related, the number
 * of hook calls would change with the number of threads, which React forbids.
 */
const Followers = ({ thread }: { thread: Thread }) => (
  <Text style={styles.small}>{`${useLikes(thread).count} ${I18n.t.follow}`}</Text>
);

const styles = StyleSheet.create({
  // Where they don't fit side by side, the button goes below.
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', alignItems: 'center', columnGap: 10 },
  facts: { flexGrow: 1, maxWidth: '100%', flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  fact: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
  factIcon: { width: 14, height: 14 },
  small: texts.note,
  actions: {
    flexDirection: 'row',
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: Colors.ground,
    backgroundColor: '#fff',
  },
  action: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 6,
  },
  actionText: { ...texts.text, flexShrink: 1, fontWeight: 'bold', color: Colors.themeRed },
  related: { borderTopWidth: 8, borderColor: Colors.ground },
  heading: { ...texts.text, paddingHorizontal: pageEdge, paddingVertical: 12, color: Colors.text_lv3 },
  other: { marginHorizontal: pageEdge, paddingVertical: 12, gap: 6 },
  separator: { borderTopWidth: 1, borderColor: Colors.ground },
  title: texts.sectionTitle,
});
