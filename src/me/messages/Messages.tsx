/*
 * Lists notices and conversations, narrowed to a type that the user picks in the title bar. The
 * type is part of the list's variables, so choosing another one loads another list. Reading,
 * deleting and marking all go to the service first, then change the rows through the list's ref,
 * and then have the unread count loaded again. Messages written on other pages arrive as a time
 * under 'written/message', which is compared whenever this page gets the focus.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Line } from '#/cards/Conversation';
import { Colors } from '#/core/colors';
import { logFailure } from '#/core/failures';
import { isHighSchoolScene } from '#/core/UserState';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { useRefreshOnFocus } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { useShared } from '#/core/useShared';
import { Message } from '#/data/community/Message';
import {
  deleteConversation,
  deleteMessage,
  type MessageType,
  markMessageByAction,
  readConversations,
  readMessage,
  searchMessages,
} from '#/data/community/messages';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { RightItem } from '#/widgets/frame/barItems';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';
import { BaseFlatList, type BaseFlatListRef, isFull } from '#/widgets/lists/BaseFlatList';
import { ActionSheet } from '#/widgets/pickers/ActionSheet';
import { PanelBar } from '#/widgets/pickers/PanelBar';
import { MessageRow } from './MessageRow';
import { openOperating } from './openOperating';

/**
 * The order is that of the panel. The titles are keys of the texts and must match them exactly.
 * The chosen type comes from this table or is 'all', so looking up its title below finds an entry.
 */
const types: [type: MessageType, title: MessageKey][] = [
  ['all', 'All'],
  ['follow_others', 'My follows'],
  ['receive_remind', 'My push'],
  ['notice', 'Official Notification'],
  ['conversation', 'Coversation'],
];

/** All that the service and other users have told the user. */
export const Messages = observer(() => {
  const appState = useAppState();
  const { scene } = appState.userState;
  const list = useRef<BaseFlatListRef<Message>>(null);
  const [type, setType] = useState<MessageType>('all');
  const { t } = I18n;
  usePageView('my_message');
  const { value: writtenAt } = useShared('written/message', 0);
  // Starts at the latest writing known when the page opens, since the first load already includes
  // it. If that was 500 and a message is sent at 800, the next focus renews the list and stores
  // 800; the focus after that finds 800 > 800 false and leaves it alone.
  const shownUntil = useRef(writtenAt);
  useRefreshOnFocus(() => {
    // A conversation shows its newest message, also the user's own.
    if (writtenAt > shownUntil.current) list.current?.renew();
    shownUntil.current = writtenAt;
  });

  const readAll = useAction(async () => {
    // Marks just the type being shown. If this fails, the list keeps its place and its rows.
    await markMessageByAction({ kind: type });
    list.current?.scrollToTop();
    list.current?.refreshChanged();
    appState.reloadMessageUnreadNum();
  });
  // Inside, read is the flag of the message, not this function. One already read ends here, which
  // saves a request and another count.
  async function read({ id, read, isConversation, fromUser, toUser }: Message) {
    if (read) return;
    try {
      await (isConversation ? readConversations({ from_user: fromUser, to_user: toUser }) : readMessage({ id }));
      // Done after the service has agreed. A new Message takes the place of the old one, built
      // from the same data with the flag changed.
      list.current?.update(one => (one.id === id ? new Message({ ...one.dict, read: true }) : one));
      appState.reloadMessageUnreadNum();
    } catch (error) {
      // Marking happens along with a tap meant for something else, so a failure is logged and does
      // not disturb the user.
      logFailure('Message not marked as read', error);
    }
  }
  // A conversation is deleted by the other user, a notice by its own id, but either way it is one
  // row here.
  const remove = useAction(async ({ id, isConversation, withUser }: Message) => {
    await (isConversation ? deleteConversation({ with_user: withUser }) : deleteMessage({ message_id: id }));
    list.current?.remove(one => one.id === id);
    appState.reloadMessageUnreadNum();
  });

  function choose(chosen: MessageType) {
    // Setting the same type again changes nothing in React, so picking the current one has to ask
    // for the refresh itself.
    if (chosen === type) list.current?.refresh();
    setType(chosen);
  }
  const selector = (
    <PanelBar
      style={styles.selector}
      titleStyle={texts.pageTitle}
      panels={[
        {
          title: t[types.find(([one]) => one === type)![1]],
          render: close => (
            <View style={styles.panel}>
              {types.map(([one, title]) => (
                <QvTouchableHighlight
                  key={one}
                  underlayColor={Colors.tapEffectColor}
                  onPress={() => {
                    close();
                    choose(one);
                  }}
                >
                  <Text style={styles.type}>{t[title]}</Text>
                </QvTouchableHighlight>
              ))}
            </View>
          ),
        },
      ]}
    />
  );
  return (
    <NavigationView
      center={selector}
      right={<RightItem titleContent={{ title: t['All Read'] }} tintColor={Colors.linkBlue} handler={readAll.run} />}
    >
      <BaseFlatList
        ref={list}
        request={searchMessages}
        variables={{ type }}
        more={isFull}
        pullToRefresh
        ItemSeparatorComponent={Line}
        keyExtractor={({ id }) => id}
        ListEmptyText={t.you_havent_received_any_message}
        renderItem={({ item }) => (
          <MessageRow
            message={item}
            onRead={() => read(item)}
            onPress={() => {
              // Not awaited, so the target opens at once. For a conversation the tap on the row
              // just marks it, as its links do the opening. The second argument of openOperating
              // is false while the scene is unknown.
              read(item);
              if (item.isSystem) openOperating(item.system.operating, scene !== undefined && !isHighSchoolScene(scene));
            }}
            onLongPress={() => ActionSheet.choose([{ text: t.delete, destructive: true, run: () => remove.run(item) }])}
          />
        )}
      />
    </NavigationView>
  );
});

const styles = StyleSheet.create({
  selector: { alignSelf: 'stretch', minHeight: 44, borderBottomWidth: 0 },
  panel: { backgroundColor: '#fff' },
  type: {
    ...texts.sectionTitle,
    paddingVertical: 14,
    textAlign: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.separatorGray,
  },
});
