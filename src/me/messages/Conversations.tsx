/*
 * Shows one conversation and lets the user write, delete and open profiles. Rows loads the
 * messages page by page, speechOf turns each into a speech, and Conversation draws them and asks
 * for older ones. Until a first answer has come, the page is just a spinner or a retry view; after
 * that the writing bar stays, even when the messages themselves are missing. Sending and deleting
 * leave a time under 'written/message', by which the message list learns that it is out of date.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Conversation, type ConversationRef, type Speech } from '#/cards/Conversation';
import { NavigationService } from '#/core/navigation';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { setShared } from '#/core/useShared';
import type { Message } from '#/data/community/Message';
import { deleteMessage, searchConversation, sendMessage } from '#/data/community/messages';
import { I18n } from '#/i18n/I18n';
import { Spinner } from '#/widgets/frame/Spinner';
import { useWriting, WritingBar, WritingFrame } from '#/widgets/inputs/WritingBar';
import { NetworkErrorRetryView, RetryLine } from '#/widgets/lists/emptyViews';
import { type Page, Rows, type Source } from '#/widgets/lists/Rows';
import { ActionSheet } from '#/widgets/pickers/ActionSheet';
import { speechOf } from './speech';

/** What the user and another one have written to each other. */
export const Conversations = observer(({ withUser }: { withUser: string }) => {
  const appState = useAppState();
  const list = useRef<ConversationRef>(null);
  // Made once by the initializer and kept for the life of the screen, while source is built anew
  // on every render and handed over with each call.
  const [rows] = useState(() => new Rows<Message[], Message>(20));
  const source: Source<Message[], Message> = {
    fetch: (page: Page) => searchConversation({ ...page, user: withUser }),
    read: messages => messages,
    keyOf: ({ id }) => id,
  };
  const start = () => rows.start(source);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each conversation has a screen of its own
  useEffect(() => {
    // The cleanup is handed to React as a bare function, so stop has to work without being called
    // on rows.
    start();
    return rows.stop;
  }, [rows]);

  const { bar } = useWriting(async content => {
    // While the rows are being renewed they are not passed along, as they may be about to change.
    // If sending throws, the two lines below do not run.
    await sendMessage({ to_user: withUser, content }, rows.renewing ? undefined : rows.all);
    setShared('written/message', Date.now());
    rows.refreshChanged(source);
  });
  const remove = useAction(async (id: string) => {
    // The service goes first: when it refuses, the speech stays on the page.
    await deleteMessage({ message_id: id });
    setShared('written/message', Date.now());
    rows.remove(one => one.id === id);
  });
  const openProfile = ({ isMine }: Speech) => {
    // Both sides of the conversation can be tapped, so the speech decides whose profile opens.
    const uuid = isMine ? appState.uuid : withUser;
    NavigationService.navigate({ routeName: 'profile', params: { uuid } });
  };
  const { all, status, hasMore, answers } = rows;
  if (!answers) {
    return (
      <WritingFrame>
        {status === 'error' ? <NetworkErrorRetryView whenTappedRetry={start} /> : <Spinner />}
      </WritingFrame>
    );
  }
  return (
    <WritingFrame>
      {all ? (
        <Conversation
          ref={list}
          speeches={all.map(message => speechOf(message, appState.isMe({ uuid: message.fromUser })))}
          isLoading={status === 'loading' && hasMore}
          hasFailed={status === 'error'}
          onOldest={() => hasMore && rows.next()}
          onPressUser={openProfile}
          onLongPress={({ key }) =>
            ActionSheet.choose([{ text: I18n.t.delete, destructive: true, run: () => remove.run(key) }])
          }
        />
      ) : (
        // The user may be writing on, so the line below stays, and the keyboard leaves little room.
        <View style={styles.missing}>{status === 'error' ? <RetryLine onPress={start} /> : <Spinner />}</View>
      )}
      <WritingBar {...bar} placeholder={I18n.t.say_something} onFocus={() => list.current?.scrollToNewest()} />
    </WritingFrame>
  );
});

const styles = StyleSheet.create({ missing: { flex: 1, justifyContent: 'flex-end' } });
