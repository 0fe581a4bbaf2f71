/*
 * Draws two cards from the same parts: `TopicItem` puts the picture above the words, `SmqItem`
 * below them. Both take the first picture and first paragraph of a thread's content and leave out
 * whichever is empty. Neither navigates by itself; the press is the caller's.
 */
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import type { Tag } from '#/data/community/Tag';
import type { Thread } from '#/data/community/Thread';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';

interface Props {
  /** Without it the card takes no presses. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * An empty address gives no element at all, since the fixed aspect ratio would otherwise keep a
 * blank area.
 */
const Picture = ({ uri }: { uri: string }) => (uri === '' ? null : <Image source={{ uri }} style={styles.picture} />);

interface WordsProps {
  title: string;
  text: string;
  /**
   * Limits the text only; the title has its own limit, one line unless told otherwise.
   */
  lines: number;
  titleLines?: number;
}

/**
 * An empty text is left out as an element, so the gap above it goes, too.
 */
const Words = ({ title, text, lines, titleLines = 1 }: WordsProps) => (
  <View style={styles.words}>
    <Text numberOfLines={titleLines} style={styles.title}>
      {title}
    </Text>
    {text !== '' && (
      <Text numberOfLines={lines} style={styles.text}>
        {text}
      </Text>
    )}
  </View>
);

interface TopicProps extends Props {
  thread: Thread;
  /** How many the title may take, and the text. */
  lines?: number;
}

/** A question or an article under its picture. */
export const TopicItem = ({ thread: { title, content }, lines = 1, onPress, style }: TopicProps) => (
  <QvTouchableWithoutFeedback disabled={!onPress} onPress={onPress}>
    <View style={[styles.card, style]}>
      <Picture uri={content.first_image} />
      <Words title={title} text={content.first_paragraph} lines={lines} titleLines={lines} />
    </View>
  </QvTouchableWithoutFeedback>
);

/** A tag about a special topic, presented by what introduces it. */
export function SmqItem({ tag, onPress, style }: Props & { tag: Tag }) {
  // The introducing thread may have no title; the tag's key then serves as the heading.
  const { title, content } = tag.intro_thread;
  return (
    <QvTouchableWithoutFeedback disabled={!onPress} onPress={onPress}>
      <View style={[styles.card, style]}>
        <Words title={title || tag.key} text={content.first_paragraph} lines={2} />
        <Picture uri={content.first_image} />
      </View>
    </QvTouchableWithoutFeedback>
  );
}

/**
 * The picture takes the card's width and derives its height: 375 wide gives 139 high, 750 gives
 * 278.
 */
const styles = StyleSheet.create({
  card: { backgroundColor: '#fff' },
  picture: { aspectRatio: 375 / 139 },
  words: { padding: 12, gap: 6 },
  title: texts.pageTitle,
  text: { ...texts.text, color: Colors.text_lv2 },
});
