/*
 * Shows one dialogue to either side and keeps what can be done in step with its state. Chat loads
 * the dialogue and puts its state into the shared store before handing the answer to Talk; Talk
 * then takes messages, state and the props of the writing bar from useChat. While the state is
 * 'to_be_progress' there is a writing bar with the time left above it; in any other state Next
 * takes that place. Both exported pages are this same chat and differ only in `side`.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Conversation, type ConversationRef } from '#/cards/Conversation';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { timeAgo } from '#/core/times';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { setShared } from '#/core/useShared';
import { I18n } from '#/i18n/I18n';
import { BottomButton } from '#/widgets/buttons/BottomButton';
import { RightItem } from '#/widgets/frame/barItems';
import { Loaded } from '#/widgets/frame/Loaded';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { WritingBar, WritingFrame } from '#/widgets/inputs/WritingBar';
import { imageSource } from '#/widgets/pictures/imageSource';
import type { Side } from '../Side';
import { type DialogueState, timeLeft } from './Dialogue';
import { pagesOf, stateKey } from './pages';
import { getChat } from './queries';
import { useChat } from './useChat';

interface Props {
  id: string;
}

export const C2cGKStudentCommunications = ({ id }: Props) => <Chat id={id} side="recipient" />;
export const C2cGKVolunteerCommunications = ({ id }: Props) => <Chat id={id} side="volunteer" />;

/** Where an examinee and a volunteer talk, and what follows when they have. */
const Chat = observer(({ id, side }: Props & { side: Side }) => {
  // Can come back without an answer, so the state is shared only if there is one. It is set before
  // the return, so it is there by the time Talk first renders.
  const chat = useLoad(async () => {
    const answer = await getChat({ dialogue_id: id });
    // It knows better than what was changed here before.
    if (answer) setShared(stateKey(id), answer.dialogue.state);
    return answer;
  });
  // For a volunteer and the id 7 this is 'gknavigator_gkc2c_ongoing_7'.
  usePageView(`${side === 'volunteer' ? 'gknavigator' : 'examinee'}_gkc2c_ongoing_${id}`);
  // From here on Talk draws the frame itself, with title and button. Loaded below serves only the
  // time without a value, which is why its child gives null.
  if (chat.value) return <Talk chat={chat.value} side={side} />;
  return (
    <WritingFrame>
      <Loaded from={chat}>{() => null}</Loaded>
    </WritingFrame>
  );
});

const Talk = observer(({ chat, side }: { chat: NonNullable<Awaited<ReturnType<typeof getChat>>>; side: Side }) => {
  const appState = useAppState();
  const { id, volunteer, recipient } = chat.dialogue;
  // Decided by who the user is, not by `side`: whoever isn't the volunteer is taken for the
  // examinee.
  const [me, other] = appState.isMe(volunteer) ? [volunteer, recipient] : [recipient, volunteer];
  // The state comes from here and not from `chat.dialogue`, which holds what was loaded: a
  // dialogue can end while the chat is open, and the bar then has to give way to Next.
  const { messages, state, bar } = useChat(chat);
  const list = useRef<ConversationRef>(null);
  const { t } = I18n;
  // Changes only the title of the button. It leads to the detail page in either case, so pressing
  // it doesn't end the dialogue yet.
  const endsHere = side === 'volunteer' && state === 'to_be_progress';
  return (
    <WritingFrame
      title={other.name}
      right={
        <RightItem
          titleContent={{ title: endsHere ? t.c2c_gk_end_QA : t.c2c_gk_QA_info }}
          handler={() => NavigationService.navigate(pagesOf[side].detail(id))}
        />
      }
    >
      <Conversation
        ref={list}
        look="bubbles"
        speeches={messages.map(({ id: key, from_uuid, content, created }) => {
          // Compared by uuid; a message from anyone but the user gets the other person's name and
          // avatar.
          const isMine = from_uuid === me.uuid;
          const { name, avatarUrl } = isMine ? me : other;
          return {
            key,
            isMine,
            name: isMine ? t.c2c_gk_me : name,
            avatar: imageSource(avatarUrl)!,
            text: content,
            time: timeAgo(created),
          };
        })}
      />
      {state === 'to_be_progress' ? (
        <>
          <TimeLeft since={chat.dialogue.state_modified} />
          <WritingBar
            {...bar}
            anyText
            title={t.c2c_gk_send}
            placeholder={t.c2c_gk_communication_inputing}
            onFocus={() => list.current?.scrollToNewest()}
          />
        </>
      ) : (
        <Next id={id} side={side} state={state} />
      )}
    </WritingFrame>
  );
});

/** Says how long the dialogue may go on, until it is pressed. */
function TimeLeft({ since }: { since: string }) {
  // Worked out once on mount, so it doesn't count down while the chat stays open. A change of
  // state one day ago leaves 144 hours, which is over 48 and reads as 6 days; six days ago leaves
  // 24, which is told in hours.
  const [left, setLeft] = useState(() => timeLeft(since));
  const { t } = I18n;
  // Undefined for two reasons: the week is over or has no start, or the user has pressed the tip.
  // Pressing isn't stored, so the tip is back when the chat is opened again.
  if (!left) return null;
  return (
    <QvTouchableOpacity accessibilityRole="button" onPress={() => setLeft(undefined)} style={styles.tip}>
      <Text style={styles.words}>{t.c2c_gk_communication_tip_before + left + t.c2c_gk_communication_tip_after}</Text>
      <Icon name="close" size={12} color={Colors.text_lv3} />
    </QvTouchableOpacity>
  );
}

/** What follows a dialogue that has ended. */
function Next({ id, side, state }: Props & { side: Side; state: DialogueState }) {
  const { t } = I18n;
  const open = NavigationService.navigate;
  if (state === 'done')
    return <BottomButton title={t.c2c_gk_view_comment} onPress={() => open(pagesOf[side].evaluation(id))} />;
  // Leaves 'applying' with nothing below the messages; 'to_be_progress' doesn't get here, as Talk
  // shows the bar then.
  if (state !== 'to_be_evaluated') return null;
  // Evaluating is up to the examinee, so the volunteer gets a disabled button that only tells what
  // is awaited.
  if (side === 'volunteer') return <BottomButton disabled title={t.c2c_gk_student_no_comment} onPress={() => {}} />;
  return (
    <BottomButton
      title={t.c2c_gk_do_comment}
      onPress={() => open({ routeName: 'c2c_gk_student_commit_comment', params: { id } })}
    />
  );
}

const styles = StyleSheet.create({
  tip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 36,
    paddingVertical: 6,
    paddingHorizontal: pageEdge,
    backgroundColor: '#fff',
  },
  words: { ...texts.note, flex: 1 },
});
