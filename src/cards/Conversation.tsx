/*
 * Draws a conversation as an inverted list, with one `SpeechRow` for each entry, in one of two
 * looks. The caller owns the speeches and passes them newest first; the list reports through
 * `onOldest` when more are needed and shows the progress or failure that it is told of. Whoever
 * holds the ref can send the list back to the newest entry. The looks and the press callbacks pass
 * through `Conversation` unchanged to each row.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { FlatList, Image, type ImageSourcePropType, Pressable, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { Spinner } from '#/widgets/frame/Spinner';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { RetryLine } from '#/widgets/lists/emptyViews';

export interface Speech {
  /**
   * Must be unique within a conversation and stay the same between renders, since the list
   * recognises its rows by it.
   */
  key: string;
  isMine: boolean;
  name: string;
  avatar?: ImageSourcePropType;
  text: string;
  time: string;
}

export interface ConversationRef {
  scrollToNewest: () => void;
}

interface Looks {
  /** `bubbles`: coloured ones in a chat; without it, plain texts under the names. */
  look?: 'bubbles';
  /**
   * Reacts to the avatar and to the name; without it neither can be pressed.
   */
  onPressUser?: (speech: Speech) => void;
  onLongPress?: (speech: Speech) => void;
}

/** One thing that somebody said: the user's own stand at the right. */
export function SpeechRow({ speech, look, onPressUser, onLongPress }: Looks & { speech: Speech }) {
  const { isMine, name, avatar, text, time } = speech;
  const isBubble = look === 'bubbles';
  // Half of it is the corner radius, which makes the avatar a circle: 40 gives 20.
  const size = isBubble ? 40 : 50;
  // Used for the row and for the head, so that both the avatar and the order of name and time are
  // mirrored for the user's own speeches.
  const side = isMine && styles.mine;
  const color = isMine ? MINE : '#fff';
  // Stays undefined without a callback, which is what disables the avatar and leaves the name as
  // plain text.
  const open = onPressUser && (() => onPressUser(speech));
  return (
    <Pressable
      disabled={!onLongPress}
      onLongPress={onLongPress && (() => onLongPress(speech))}
      style={[styles.row, side]}
    >
      <QvTouchableOpacity accessibilityLabel={name} disabled={!open} onPress={open}>
        <Image source={avatar} style={{ width: size, height: size, borderRadius: size / 2 }} />
      </QvTouchableOpacity>
      <View style={[styles.words, isMine && { alignItems: 'flex-end' }]}>
        <View style={[styles.head, side]}>
          <Text numberOfLines={1} onPress={open} style={[styles.name, !isBubble && { fontWeight: 'bold' }]}>
            {name}
          </Text>
          <Text style={styles.time}>{time}</Text>
        </View>
        {isBubble ? (
          <View style={[styles.bubble, { backgroundColor: color }]}>
            <View style={[styles.pointer, isMine ? { right: -4 } : { left: -4 }, { backgroundColor: color }]} />
            <Text style={styles.text}>{text}</Text>
          </View>
        ) : (
          <Text style={[styles.text, isMine && { textAlign: 'right' }]}>{text}</Text>
        )}
      </View>
    </Pressable>
  );
}

/** What two people say to each other, the newest at the bottom. Show the line for writing below it. */
export function Conversation({
  speeches,
  onOldest,
  isLoading,
  hasFailed,
  ref,
  ...looks
}: Looks & {
  /** Newest first. */
  speeches: readonly Speech[];
  /** The user has come near to the oldest one shown. */
  onOldest?: () => void;
  /** Older ones are under way. */
  isLoading?: boolean;
  /** They have not come: a press asks for them again. */
  hasFailed?: boolean;
  ref?: Ref<ConversationRef>;
}) {
  const list = useRef<FlatList<Speech>>(null);
  // In an inverted list offset 0 is the bottom, where the newest entry stands.
  useImperativeHandle(ref, () => ({ scrollToNewest: () => list.current?.scrollToOffset({ offset: 0 }) }));
  // Inversion also turns the ends round: the footer appears at the top, above the oldest entry,
  // and `onEndReached` fires when the user is within a tenth of the visible height of it. Loading
  // takes precedence over failure in the footer, and the line for retrying needs `onOldest`, since
  // that is what it calls.
  return (
    <FlatList
      ref={list}
      inverted
      bounces={false}
      showsVerticalScrollIndicator={false}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      style={[styles.list, looks.look && { backgroundColor: Colors.ground }]}
      data={speeches}
      keyExtractor={({ key }) => key}
      renderItem={({ item }) => <SpeechRow speech={item} {...looks} />}
      ItemSeparatorComponent={looks.look ? undefined : Line}
      ListFooterComponent={
        isLoading ? <Spinner /> : hasFailed && onOldest ? <RetryLine onPress={onOldest} /> : undefined
      }
      onEndReachedThreshold={0.1}
      onEndReached={onOldest}
    />
  );
}

export const Line = () => <View style={styles.line} />;

/**
 * Shared by the bubble and its pointer, which must match to look like one shape.
 */
const MINE = '#cbe6ff';

/**
 * The pointer is a square of 9 turned by 45 degrees and moved 4 beyond the bubble's edge, so about
 * half of it sticks out as a triangle. `flexShrink` lets a long name give way so that the time
 * beside it stays visible.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 15, paddingVertical: 10 },
  mine: { flexDirection: 'row-reverse' },
  words: { flex: 1, alignItems: 'flex-start', gap: 6 },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  name: { ...texts.text, flexShrink: 1 },
  time: texts.note,
  text: { ...texts.rowTitle, maxWidth: '100%' },
  bubble: { maxWidth: '90%', paddingHorizontal: 12, paddingVertical: 8, borderRadius: 8 },
  pointer: { position: 'absolute', top: 12, width: 9, height: 9, transform: [{ rotate: '45deg' }] },
  line: { height: StyleSheet.hairlineWidth, marginHorizontal: 15, backgroundColor: Colors.separatorGray },
});
