/*
 * Draws one entry of the message list and reports taps to its owner, which does the marking and
 * deleting. The getters of Message decide the texts and their destinations; this code lays them
 * out and makes a text tappable when it has somewhere to go. A notice shows its content in full,
 * because numberOfLines 0 means no limit, while other content is cut after two lines.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Destination } from '#/app/routes';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { timeAgo } from '#/core/times';
import type { Message } from '#/data/community/Message';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight, QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Avatar } from '#/widgets/pictures/Avatar';

interface Props {
  message: Message;
  /** The user has seen what it is about. */
  onRead: () => void;
  onPress: () => void;
  onLongPress: () => void;
}

/** A conversation or a notice: from whom, what has happened, and to what. */
export function MessageRow({ message, onRead, onPress, onLongPress }: Props) {
  const { displayName, displayAction, display, isSystem, withUserInfo } = message;
  // May be missing, in which case the avatar cannot be pressed. Opening the sender's profile does
  // not count as having read the message.
  const { route } = displayName;
  // Wraps the title or the content. The long press is repeated here because the inner touchable
  // takes the touch, and the row around it would not get it.
  const link = (to: Destination | undefined, text: ReactNode) => (
    <QvTouchableOpacity
      disabled={!to}
      onPress={() => {
        // For the same reason the row's onPress does not run for this tap, so reading is reported
        // here, before the page changes.
        onRead();
        if (to) NavigationService.navigate(to);
      }}
      onLongPress={onLongPress}
    >
      {text}
    </QvTouchableOpacity>
  );
  return (
    <QvTouchableHighlight underlayColor={Colors.tapEffectColor} onPress={onPress} onLongPress={onLongPress}>
      <View style={styles.row}>
        <View style={styles.head}>
          <QvTouchableOpacity
            accessibilityLabel={displayName.name}
            disabled={!route}
            onPress={() => route && NavigationService.navigate(route)}
          >
            <Avatar avatarKey={withUserInfo.avatar_key} style={styles.avatar} />
            <Badge message={message} />
          </QvTouchableOpacity>
          <Text numberOfLines={3} style={styles.headline}>
            {`${displayName.name} ${displayAction}`.trim()}
          </Text>
          <Text style={texts.note}>{timeAgo(message.created)}</Text>
        </View>
        {display.title
          ? link(
              display.titleRoute,
              <Text numberOfLines={2} style={texts.sectionTitle}>
                {display.title}
              </Text>,
            )
          : null}
        {display.content
          ? link(
              display.contentRoute,
              <Text numberOfLines={isSystem ? 0 : 2} style={styles.content}>
                {display.content}
              </Text>,
            )
          : null}
      </View>
    </QvTouchableHighlight>
  );
}

/**
 * A conversation shows how many messages wait, a notice just a dot. 99 is written out, 100 becomes
 * three dots, which keeps the pill narrow.
 */
function Badge({ message: { read, numUnreadMessages, isConversation } }: Pick<Props, 'message'>) {
  if (read || numUnreadMessages <= 0) return null;
  return isConversation ? (
    <View style={[styles.badge, styles.pill]}>
      <Text style={styles.count}>{numUnreadMessages > 99 ? '···' : numUnreadMessages}</Text>
    </View>
  ) : (
    <View testID="unread" style={[styles.badge, styles.dot]} />
  );
}

/**
 * The pill and the dot come after badge in their style arrays, so the pill's top -2 and right -4
 * replace the zeros. Its lineHeight of 18 equals its height, which centres the number.
 */
const styles = StyleSheet.create({
  row: { gap: 8, paddingVertical: 12, paddingHorizontal: pageEdge, backgroundColor: '#fff' },
  head: { flexDirection: 'row', gap: 12 },
  avatar: { width: 50, height: 50, borderRadius: 25 },
  headline: { ...texts.sectionTitle, flex: 1, alignSelf: 'center' },
  content: { ...texts.text, color: Colors.text_lv2 },
  badge: { position: 'absolute', top: 0, right: 0, backgroundColor: Colors.themeRed },
  dot: { width: 12, height: 12, borderRadius: 6 },
  pill: { minWidth: 18, height: 18, paddingHorizontal: 5, borderRadius: 9, alignItems: 'center', top: -2, right: -4 },
  count: { fontSize: 12, lineHeight: 18, color: '#fff' },
});
