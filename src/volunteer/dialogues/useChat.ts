/*
 * Keeps one conversation's messages, state and draft current while the user looks at it, and sends
 * what they write. A polling loop asks for news, schedules the next question only after an answer,
 * and reloads the messages when something is new. Sending first checks the dialogue's standing and
 * then sends, with both steps wrapped in a retry loop, and ends in the same reload. Polling and
 * sending meet in the last told state, the message list and the mark that the list may lag behind.
 */
import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';
import { Alert, AppState } from 'react-native';
import { logFailure, Refusal } from '#/core/failures';
import { NativeGateway } from '#/core/shell';
import { Turns } from '#/core/Turns';
import { tellFailure, useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { useIsInFront } from '#/core/useIsInFront';
import { useShared } from '#/core/useShared';
import { addOnce } from '#/data/community/addOnce';
import { I18n } from '#/i18n/I18n';
import { Draft } from '#/widgets/inputs/WritingBar';
import type { Dialogue, DialogueState, Message } from './Dialogue';
import { stateKey } from './pages';
import { getMessages, getNews, getStanding, markRead, sendMessage } from './queries';

/** How long after an answer the next question for news follows. */
const PAUSE = 1000;

function watchPhone(tell: () => void) {
  const watching = AppState.addEventListener('change', tell);
  return () => watching?.remove();
}
/**
 * Anything but 'background' counts, so the brief 'inactive' of iOS doesn't interrupt the polling.
 */
const isAppInFront = () => AppState.currentState !== 'background';

/** Android drops a dialog that is asked for while another app is in front. */
async function untilAppInFront() {
  if (isAppInFront()) return;
  await new Promise<void>(resolve => {
    // Runs only when the app is in the background, so the first change is taken as the return. The
    // listener removes itself before resolving and doesn't outlive the wait.
    const end = watchPhone(() => {
      end();
      resolve();
    });
  });
}

/** Tries again for as long as the user wants; resolves with nothing when they give up, or when the service refuses. */
async function insist<T>(step: () => Promise<T>): Promise<{ answer: T } | undefined> {
  try {
    // The wrapper keeps an empty answer apart from giving up, which is plain undefined.
    return { answer: await step() };
  } catch (error) {
    const { t } = I18n;
    // A refusal is told and ends the attempts; other errors lead to the question whether to
    // resend.
    if (error instanceof Refusal) {
      tellFailure(error, t.c2c_gk_communication_send_error);
      return undefined;
    }
    logFailure('Message not sent', error);
    await untilAppInFront();
    const goesOn = await new Promise<boolean>(choose =>
      Alert.alert('', t.c2c_gk_communication_send_error, [
        { text: t.c2c_gk_cancel, onPress: () => choose(false) },
        { text: t.c2c_gk_resend, onPress: () => choose(true) },
      ]),
    );
    // The whole step runs again, perhaps after an attempt that reached the service although its
    // answer was lost. A step must bear that.
    return goesOn ? insist(step) : undefined;
  }
}

const hasEnded = (state?: DialogueState) => state === 'to_be_evaluated' || state === 'done';

/** A chat that follows what the other side says and does, while the user looks at it. */
export function useChat(chat: { dialogue: Dialogue; messages: Message[] }) {
  const { id: dialogue_id, state_modified } = chat.dialogue;
  const appState = useAppState();
  const [messages, setMessages] = useState(chat.messages);
  const [told, setTold] = useState(chat.dialogue.state);
  const [isBarred, setBarred] = useState(chat.dialogue.volunteer.prohibition || chat.dialogue.recipient.prohibition);
  const { value: state } = useShared(stateKey(dialogue_id), told);
  const [draft] = useState(() => new Draft());

  const loads = useRef(new Turns());
  /** Some of the user's own messages may not show yet. */
  const isBehind = useRef(false);
  async function reload() {
    // Polling and sending can reload at the same time. If A starts before B, A's answer is dropped
    // even when it arrives last, and the list counts as behind until B's is in. A failed reload
    // leaves it behind too.
    const isNewest = loads.current.next();
    isBehind.current = true;
    const all = await getMessages({ dialogue_id });
    if (!isNewest()) return;
    setMessages(all);
    isBehind.current = false;
  }

  // Both hooks stand in an array because joining them with && would skip the second one whenever
  // the first is false, and hooks must run in every render.
  const isInFront = [useIsInFront(), useSyncExternalStore(watchPhone, isAppInFront)].every(Boolean);
  const newest = messages[0];
  const read = useRef<string>(undefined);
  useEffect(() => {
    // An empty chat has the id '', which differs from the initial undefined, so it is marked as
    // read once as well.
    const id = newest?.id ?? '';
    if (!isInFront || read.current === id) return;
    read.current = id;
    markRead(dialogue_id);
  }, [isInFront, newest, dialogue_id]);

  // As an effect event it sees the current messages and state without being a dependency, so a new
  // message doesn't restart the timer.
  const ask = useEffectEvent(async (isWanted: () => boolean) => {
    try {
      const news = await getNews({ dialogue_id, contrast_time: newest?.created ?? state_modified });
      // An answer that comes after the chat was left or stopped being followed is dropped.
      if (!isWanted()) return;
      if (news.state) setTold(news.state);
      if (state === 'to_be_progress' && hasEnded(news.state)) NativeGateway.toast(I18n.t.c2c_gk_communication_done);
      if (news.hasNews) await reload();
    } catch (error) {
      // Logging instead of throwing lets the promise resolve, so the loop goes on after a failed
      // question.
      logFailure('No news', error);
    }
  });
  // A dialogue in 'to_be_evaluated' is still followed; only 'done' or a prohibition on either side
  // ends it.
  const isFollowed = isInFront && state !== 'done' && !isBarred;
  const isFresh = useRef(true);
  useEffect(() => {
    if (!isFollowed) return;
    let timer: ReturnType<typeof setTimeout>;
    let isOver = false;
    const follow = () => {
      ask(() => !isOver).then(() => {
        // The pause starts after the answer, so questions don't overlap: an answer that takes 3
        // seconds puts 4 seconds between two starts.
        if (!isOver) timer = setTimeout(follow, PAUSE);
      });
    };
    // The chat has just been loaded; whoever comes back to it may have missed something.
    if (isFresh.current) timer = setTimeout(follow, PAUSE);
    else follow();
    return () => {
      isFresh.current = false;
      isOver = true;
      clearTimeout(timer);
    };
  }, [isFollowed]);

  /** Why nobody may write any more, if so. */
  function obstacleIn({ state: now, volunteer, recipient }: Dialogue): string | undefined {
    // Which side is the user's is judged by the dialogue the hook was given, while the
    // prohibitions come from the fresh standing.
    const [me, other] = appState.isMe(chat.dialogue.volunteer) ? [volunteer, recipient] : [recipient, volunteer];
    if (now) setTold(now);
    setBarred(me.prohibition || other.prohibition);
    if (hasEnded(now)) return I18n.t.c2c_gk_communication_done;
    if (me.prohibition) return I18n.t.c2c_gk_communication_error_me;
    return other.prohibition ? I18n.t.c2c_gk_communication_error_volunteer : undefined;
  }

  const sending = useAction(async () => {
    const content = draft.text;
    if (!content) return;
    // Emptied before the first request, so that what the user types meanwhile is kept apart from
    // what is being sent.
    draft.set('');
    const standing = await insist(() => getStanding({ id: dialogue_id }));
    // When the user gave up on the standing, there is no obstacle either; the test for standing
    // below keeps the message from being sent.
    const obstacle = standing?.answer && obstacleIn(standing.answer);
    if (obstacle) NativeGateway.toast(obstacle);
    const send = () =>
      addOnce(
        { dialogue_id, content },
        sendMessage,
        async () => {
          const all = await getMessages({ dialogue_id });
          return all.filter(one => one.from_uuid === appState.uuid && one.content === content);
        },
        I18n.t.c2c_gk_my_QA,
        { known: isBehind.current ? undefined : messages, isLine: true },
      );
    // A failed reload is only logged, since the message has gone out and restoring the draft would
    // invite sending it twice. Otherwise the text returns in front of what was typed since:
    // 'Hello' and then 'you' give 'Helloyou'.
    const isSent = standing && !obstacle && (await insist(send));
    if (isSent) await reload().catch(error => logFailure('Messages not reloaded', error));
    else draft.set(content + draft.text);
  });

  return {
    messages,
    state,
    bar: { draft, onSend: () => void sending.run(), sending: sending.busy },
  };
}
