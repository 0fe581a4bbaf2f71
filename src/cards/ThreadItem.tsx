/*
 * Draws a thread as a card to press, laid out by `selectTag` and by whether the thread has a
 * reply. Deletions and likes come from shared state laid over the loaded record, so a change made
 * on another screen shows here without loading the list again. The answer that is left after this
 * decides both what is previewed and which page a press opens. `OwnText` shows the thread's own
 * words, `Preview` those of the answer.
 */
import { memo, type ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useShared } from '#/core/useShared';
import type { Answer, Thread } from '#/data/community/Thread';
import { deletionOf } from '#/data/community/threads';
import { I18n } from '#/i18n/I18n';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { Avatar } from '#/widgets/pictures/Avatar';
import { TextHighlight } from '#/widgets/texts/TextHighlight';
import { useLikes } from './useLikes';

interface Props {
  thread: Thread;
  /** The look: that of a tab of a tag's page, or the plain one. */
  selectTag?: 'hot' | 'active' | 'created';
  /** A line below it, wider under active threads. */
  isBorder?: boolean;
  /**
   * Marked in the title and in the answer's excerpt, not in the thread's own text.
   */
  highlightWord?: string;
  /** Runs before the thread opens. */
  onPress?: () => void;
  /**
   * Applied last, so it can override the card's border and padding.
   */
  style?: StyleProp<ViewStyle>;
}

/**
 * The page of an answer needs both ids, that of a question only the thread's.
 */
function open({ id: threadID }: Thread, answer: Answer | undefined) {
  NavigationService.navigate(
    answer
      ? { routeName: 'answer', params: { threadID, replyID: answer.id } }
      : { routeName: 'question', params: { threadID } },
  );
}

/** A thread of the community in a list, with its first answer or else with its own text. */
export const ThreadItem = memo(({ thread, selectTag, isBorder, highlightWord, onPress, style }: Props) => {
  // Undefined for a thread without replies, hence the optional access below.
  const [first] = thread.replies;
  const { value: isDeleted } = useShared(deletionOf(thread.idDict), false);
  // Hooks must run on each render, so a missing reply is replaced by an empty record of ids. The
  // result doesn't matter then, as `first` is undefined either way.
  const { value: isAnswerDeleted } = useShared(deletionOf(first?.idDict ?? {}), false);
  const answer = isAnswerDeleted ? undefined : first;
  const isActive = selectTag === 'active';
  const isCreated = selectTag === 'created';
  // Only the active look has this wide picture on top. An empty string means no picture.
  const cover = isActive ? thread.content.first_image : '';
  // Built once because it has two places: alone in the card, or inside `OwnText` beside the
  // picture for the created look.
  const title = (
    <TextHighlight
      highlightWord={highlightWord}
      numberOfLines={2}
      style={[styles.title, isActive && { marginBottom: 10 }]}
    >
      {thread.title}
    </TextHighlight>
  );
  // Stands below the hooks: returning before them would change their number between renders, which
  // React doesn't allow.
  if (isDeleted) return null;
  return (
    <QvTouchableWithoutFeedback
      onPress={() => {
        onPress?.();
        // Takes `answer`, not `first`, so a press opens the question once the answer has been
        // deleted.
        open(thread, answer);
      }}
    >
      <View style={[styles.card, isBorder && { borderBottomWidth: isActive ? 8 : 1 }, style]}>
        {cover !== '' && <Image source={{ uri: cover }} style={styles.cover} />}
        {isCreated ? (
          <OwnText thread={thread} lines={1}>
            {title}
          </OwnText>
        ) : (
          title
        )}
        {answer && <Preview answer={answer} lines={selectTag ? 3 : 2} highlightWord={highlightWord} />}
        {!first && !isActive && !isCreated && <OwnText thread={thread} lines={3} />}
      </View>
    </QvTouchableWithoutFeedback>
  );
});

/** The beginning of what the thread itself says, beside its first picture. */
function OwnText({ thread, lines, children }: { thread: Thread; lines: number; children?: ReactNode }) {
  const { body, first_image } = thread.content;
  return (
    <View style={styles.row}>
      <View style={styles.words}>
        {children}
        {body !== '' && (
          <Text numberOfLines={lines} style={styles.text}>
            {body.replace(/<[^<>]+>/g, '')}
          </Text>
        )}
      </View>
      {first_image !== '' && <Image source={{ uri: first_image }} style={styles.picture} />}
    </View>
  );
}

/**
 * A component of its own so that `useLikes` runs only where there is an answer.
 */
function Preview({ answer, lines, highlightWord }: { answer: Answer; lines: number; highlightWord?: string }) {
  // Counts a like given since loading: 12 on record, not liked then but liked now, gives 12 + 1 -
  // 0 = 13.
  const { count } = useLikes(answer);
  const { avatar_key, userName, institute } = answer.author.profile;
  // Only the first picture is used. With an excerpt it stands beside the words; without one, a
  // short label takes the place of the text and the picture isn't drawn.
  const {
    excerpt,
    image_list: [image],
  } = answer.content;
  return (
    <>
      <View style={styles.row}>
        <View style={styles.words}>
          <View style={styles.author}>
            <Avatar avatarKey={avatar_key} style={styles.avatar} />
            <Text numberOfLines={1} style={styles.name}>
              {userName}
            </Text>
            <Text numberOfLines={1} style={styles.name}>
              {institute.name}
            </Text>
          </View>
          <TextHighlight highlightWord={highlightWord} numberOfLines={lines} style={styles.text}>
            {excerpt || (image && I18n.t.qa_picture)}
          </TextHighlight>
        </View>
        {image && excerpt !== '' && <Image source={{ uri: image }} style={styles.picture} />}
      </View>
      <Text style={styles.likes}>{`${count} ${I18n.t.vote_num}`}</Text>
    </>
  );
}

/**
 * The cover's negative margins cancel the card's padding, so it reaches the top and side edges.
 * The card sets only the colour of its border; the width comes from `isBorder`.
 */
const styles = StyleSheet.create({
  card: {
    paddingVertical: 12,
    paddingHorizontal: pageEdge,
    gap: 6,
    backgroundColor: '#fff',
    borderColor: Colors.ground,
  },
  cover: { height: 139, marginTop: -12, marginHorizontal: -pageEdge, marginBottom: 6 },
  title: texts.sectionTitle,
  row: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, gap: 6 },
  text: { ...texts.text, color: Colors.text_lv2 },
  picture: { width: 115, minHeight: 72, borderRadius: 4 },
  author: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  avatar: { width: 20, height: 20, borderRadius: 10 },
  name: { ...texts.note, flexShrink: 1, maxWidth: 80 },
  likes: texts.note,
});
