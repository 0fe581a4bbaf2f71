/*
 * Builds the six dialogue lists, three phases for either side, from one factory. A phase fixes
 * which states are asked for, by which query, and whether a tap opens the detail page or the chat;
 * the side decides whose person a row shows. Rows in the volunteer's list of applications also
 * carry a button that agrees on the spot and goes on to the chat. When a list gets the focus again
 * it may renew itself, depending on its settings and on whether it was empty.
 */
import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAction } from '#/core/useAction';
import { useRefreshOnFocus } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { ShadowButton } from '#/widgets/buttons/buttons';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { texts } from '#/widgets/frame/sharedStyles';
import { BaseFlatList, type BaseFlatListRef, ofCards } from '#/widgets/lists/BaseFlatList';
import { NoInfoCard, PersonCard } from '../cards';
import type { Side } from '../Side';
import { agreeTo } from './agree';
import type { Dialogue } from './Dialogue';
import { pagesOf } from './pages';
import { getConversations, getDialogue, getDialogues, markRead } from './queries';

interface List {
  side: Side;
  phase: keyof typeof phases;
  /** The name of its page view. */
  page: string;
  title: MessageKey;
  empty: MessageKey;
  /** The user comes back to the first page. An empty list always loads again. */
  renews?: boolean;
  /**
   * Rows asked for at a time, 6 unless given. For ongoing dialogues getConversations uses the same
   * variable for the messages in a row, so 6 asks for six dialogues with up to six messages
   * apiece.
   */
  size?: number;
}

/** A dialogue is listed in one of three phases. */
const phases = {
  applying: { state: 'applying', request: getDialogues, opens: 'detail' },
  ongoing: { state: 'to_be_progress', request: getConversations, opens: 'chat' },
  finished: { state: 'to_be_evaluated, done', request: getDialogues, opens: 'chat' },
} as const;

/**
 * Call this at module level, as below. It returns a new component, so calling it during a render
 * would give React a different type each time and mount the list afresh, losing its rows and
 * position.
 */
function listOf({ side, phase, page, title, empty, renews, size = 6 }: List) {
  // The finished phase asks for two states in one string, to_be_evaluated and done; Row tells them
  // apart again by dialogue.state.
  const { state, request, opens } = phases[phase];
  // Agreeing is offered just here: the examinee's own applications wait for the other side, and
  // later phases have been agreed to.
  const isPending = side === 'volunteer' && phase === 'applying';
  return () => {
    const list = useRef<BaseFlatListRef<Dialogue>>(null);
    // A ref and not a state, since it is read on focus and never drawn; a change need not render
    // the list again.
    const isEmpty = useRef(false);
    useRefreshOnFocus(() => {
      // A list of 12 rows without renews is left as it is, so the user finds the same place again
      // after reading a dialogue.
      if (renews || isEmpty.current) list.current?.renew();
    });
    usePageView(page);
    // Runs from the button in a row. The dialogue is fetched again because the row comes from
    // getDialogues, which selects less than getDialogue, such as no prohibition and no details of
    // the application.
    const agreement = useAction(async (id: string) => {
      markRead(id);
      const dialogue = await getDialogue({ id });
      // The query gives null when the service returns no such dialogue; there is then nothing to
      // agree to or to open.
      if (!dialogue) return;
      // The row may be older than what has become of it.
      const isOpen = dialogue.state !== 'applying' || (await agreeTo(dialogue));
      // A dialogue found in to_be_progress skips agreeTo and opens at once. One still in applying
      // opens only if agreeTo succeeds.
      if (isOpen) NavigationService.navigate(pagesOf.volunteer.chat(id));
    });
    return (
      <NavigationView title={I18n.t[title]}>
        <BaseFlatList
          {...ofCards}
          ref={list}
          request={request}
          variables={{ state }}
          size={size}
          pullToRefresh
          onRows={rows => {
            // Missing rows compare as undefined === 0, which is false, so just a list known to
            // have no rows counts as empty.
            isEmpty.current = rows?.length === 0;
          }}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <Row
              dialogue={item}
              side={side}
              phase={phase}
              onPress={() => NavigationService.navigate(pagesOf[side][opens](item.id))}
              onAgree={isPending ? () => void agreement.run(item.id) : undefined}
            />
          )}
          ListEmptyComponent={
            <NoInfoCard text={I18n.t[empty]}>
              {side === 'recipient' && phase === 'applying' && <ToLibrary />}
            </NoInfoCard>
          }
        />
        <LoadingOverlay visible={agreement.busy} />
      </NavigationView>
    );
  };
}

/** Whom to talk to, when the examinee has not applied yet. */
const ToLibrary = () => (
  <>
    <Text style={styles.tip}>{I18n.t.c2c_gk_no_qa_tip}</Text>
    <ShadowButton
      title={I18n.t.c2c_gk_qa_apply_btn}
      onPress={() => NavigationService.navigate({ routeName: 'c2c_gk_library', params: { kind: 'volunteer' } })}
    />
  </>
);

interface RowProps extends Pick<List, 'side' | 'phase'> {
  dialogue: Dialogue;
  onPress: () => void;
  /**
   * Its presence is what makes a row one to agree to: it brings the button, cuts the facts to one
   * and turns the badge on.
   */
  onAgree?: () => void;
}

/** A dialogue by the person on the other side. */
function Row({ dialogue, side, phase, onPress, onAgree }: RowProps) {
  const isExaminee = side === 'recipient';
  const person = isExaminee ? dialogue.volunteer : dialogue.recipient;
  // Used in two ways: with 3 unread, an ongoing row gets the number 3 as its badge, a row with the
  // agreeing button gets true, and other rows get none.
  const { unread_num } = dialogue;
  if (phase === 'ongoing') {
    // Takes the first message as the newest. Without messages it is undefined, and the card goes
    // without a preview line.
    const [newest] = dialogue.communications;
    return (
      <PersonCard person={person} facts={[]} badge={unread_num} onPress={onPress}>
        {newest && (
          <Text numberOfLines={1} style={texts.text}>
            {newest.content}
          </Text>
        )}
      </PersonCard>
    );
  }
  const facts = isExaminee ? dialogue.volunteerFacts : dialogue.examineeFacts;
  return (
    <PersonCard
      person={person}
      // A button leaves room for one.
      facts={onAgree ? facts.slice(0, 1) : facts}
      badge={onAgree && unread_num > 0}
      onPress={onPress}
      status={phase === 'finished' && <Evaluated isDone={dialogue.state === 'done'} side={side} />}
      right={
        onAgree && (
          <View style={styles.agreement}>
            <Text style={styles.status}>{I18n.t.c2c_gk_waiting_pass}</Text>
            <ShadowButton title={I18n.t.c2c_gk_agree_application} onPress={onAgree} />
          </View>
        )
      }
    />
  );
}

/**
 * Message keys by side, as the same state reads differently to the one who evaluates and the one
 * who is evaluated.
 */
const evaluated = {
  recipient: { done: 'c2c_gk_done_comment', due: 'c2c_gk_waiting_comment' },
  volunteer: { done: 'c2c_gk_student_commented', due: 'c2c_gk_waiting_student_comment' },
} as const;

/**
 * An evaluation still due keeps the red of styles.status. Once done, the grey comes last in the
 * style array and wins.
 */
const Evaluated = ({ isDone, side }: { isDone: boolean; side: Side }) => (
  <Text style={[styles.status, styles.end, isDone && { color: Colors.text_lv3 }]}>
    {I18n.t[evaluated[side][isDone ? 'done' : 'due']]}
  </Text>
);

/**
 * Must stand above the calls of listOf, which spread it while the module loads. The const
 * assertion keeps phase and the message keys as literal types, as List demands.
 */
const ongoing = {
  phase: 'ongoing',
  title: 'c2c_gk_my_QA',
  empty: 'c2c_gk_no_qa_doing_message',
  renews: true,
} as const;
/**
 * Leaves renews out because the two sides differ in it.
 */
const finished = { phase: 'finished', title: 'c2c_gk_my_comment', empty: 'c2c_gk_no_qa_done_message' } as const;

export const C2cGKStudentApplication = listOf({
  side: 'recipient',
  phase: 'applying',
  page: 'examinee_gkc2c_apply_list',
  title: 'c2c_gk_my_application',
  empty: 'c2c_gk_no_qa_apply_message',
});
export const C2cGKStudentQA = listOf({ ...ongoing, side: 'recipient', page: 'examinee_gkc2c_ongoing_list' });
/**
 * Renews because the examinee's own evaluation turns a row from due to done, and the list should
 * show that on return.
 */
export const C2cGKStudentComment = listOf({
  ...finished,
  side: 'recipient',
  page: 'examinee_gkc2c_rating_list',
  renews: true,
});
/**
 * Renews so that an application agreed to, no longer in the applying state, drops out when the
 * volunteer comes back.
 */
export const C2cGKVolunteerApplication = listOf({
  side: 'volunteer',
  phase: 'applying',
  page: 'gknavigator_gkc2c_pending_list',
  title: 'c2c_gk_my_application',
  empty: 'c2c_gk_volunteer_no_application',
  renews: true,
});
export const C2cGKVolunteerQA = listOf({ ...ongoing, side: 'volunteer', page: 'gknavigator_gkc2c_ongoing_list' });
/**
 * Without renews, an evaluation made in the meantime shows in a filled list after a pull to
 * refresh.
 */
export const C2cGKVolunteerComment = listOf({
  ...finished,
  side: 'volunteer',
  page: 'gknavigator_gkc2c_rating_list',
  size: 7,
});

/**
 * The automatic left margin in end pushes the status to the far side of its line.
 */
const styles = StyleSheet.create({
  tip: { ...texts.text, textAlign: 'center', color: Colors.text_lv3 },
  agreement: { alignItems: 'flex-end', gap: 6 },
  status: { ...texts.note, color: Colors.themeRed },
  end: { marginLeft: 'auto' },
});
