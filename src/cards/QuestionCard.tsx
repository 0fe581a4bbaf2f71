/*
 * Draws a community question above one of its answers, as two areas that react to taps separately.
 * QuestionCard picks the answer and decides which of the two areas appear. AnswerPreview draws the
 * answer with its author, excerpt and likes, and AuthorRow is exported so that other screens can
 * use the same line. Taps travel upwards through optional callbacks, and an area whose callback is
 * missing is disabled. The highlighted word goes down to both the title and the excerpt.
 */
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import type { Answer, Thread } from '#/data/community/Thread';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { imageSource } from '#/widgets/pictures/imageSource';
import { TextHighlight } from '#/widgets/texts/TextHighlight';
import { useLikes } from './useLikes';

interface AuthorProps {
  name: string;
  /** An address, or nothing. */
  avatar_key?: string;
  /**
   * Missing or empty, it leaves the row with the name alone.
   */
  instituteName?: string;
}

/**
 * The picture falls back with `||`, so an empty address gets the account icon just as a missing
 * one does. Both texts keep to one line; the institute takes the width that is left.
 */
export const AuthorRow = ({ name, avatar_key, instituteName }: AuthorProps) => (
  <View style={styles.author}>
    <Image source={imageSource(avatar_key || 'ic_left_account')} style={styles.avatar} />
    <Text numberOfLines={1} style={styles.name}>
      {name}
    </Text>
    {instituteName ? (
      <Text numberOfLines={1} style={[styles.name, styles.space]}>
        {instituteName}
      </Text>
    ) : null}
  </View>
);

interface PreviewProps {
  answer: Answer;
  highlightWord?: string;
  /**
   * Gets the answer, though QuestionCard passes a function that ignores it and hands on the
   * question instead.
   */
  whenAnswerTapped?: (answer: Answer) => void;
}

/**
 * Being a component of its own lets it call useLikes unconditionally, while QuestionCard mounts it
 * only when there is an answer.
 */
function AnswerPreview({ answer, highlightWord, whenAnswerTapped }: PreviewProps) {
  const { liked, count } = useLikes(answer);
  // The profile and its institute must be objects, as their fields are read without a check; only
  // the institute's name may be empty.
  const { userName, avatarUrl, institute } = answer.author.profile;
  return (
    <QvTouchableHighlight
      disabled={!whenAnswerTapped}
      onPress={() => whenAnswerTapped?.(answer)}
      underlayColor={Colors.tapEffectColor}
      style={styles.white}
    >
      <View style={styles.preview}>
        <View style={styles.space}>
          <AuthorRow name={userName} avatar_key={avatarUrl} instituteName={institute.name} />
          <TextHighlight highlightWord={highlightWord} numberOfLines={2} style={styles.excerpt}>
            {answer.content.excerpt.trim()}
          </TextHighlight>
          <View style={styles.likes}>
            <Icon name={liked ? 'heart' : 'heart-o'} size={15} color={Colors.themeRed} />
            <Text style={styles.count}>{count}</Text>
          </View>
        </View>
        <Icon name="angle-right" size={20} color={Colors.text_low} />
      </View>
    </QvTouchableHighlight>
  );
}

interface Props {
  question: Thread;
  /** In place of its first answer. */
  answer?: Answer;
  highlightWord?: string;
  /**
   * Gets just the id, whereas whenAnswerTapped gets the whole thread.
   */
  whenTitleTapped?: (questionId: string) => void;
  whenAnswerTapped?: (question: Thread) => void;
  style?: StyleProp<ViewStyle>;
}

/** A question with one of its answers. */
export function QuestionCard({
  question,
  answer = question.replies[0],
  highlightWord,
  whenTitleTapped,
  whenAnswerTapped,
  style,
}: Props) {
  // The default answer applies when none is passed. A question without replies then has no answer
  // at all, and the preview is left out; an empty title likewise drops the title area.
  return (
    <View style={[styles.white, style]}>
      {question.title !== '' && (
        <QvTouchableHighlight
          disabled={!whenTitleTapped}
          onPress={() => whenTitleTapped?.(question.id)}
          underlayColor={Colors.tapEffectColor}
          style={styles.title}
        >
          <TextHighlight highlightWord={highlightWord} numberOfLines={2} style={texts.sectionTitle}>
            {question.title}
          </TextHighlight>
        </QvTouchableHighlight>
      )}
      {answer && (
        <AnswerPreview
          answer={answer}
          highlightWord={highlightWord}
          whenAnswerTapped={whenAnswerTapped && (() => whenAnswerTapped(question))}
        />
      )}
    </View>
  );
}

/**
 * `space` serves twice: it pushes the arrow to the right edge of the preview, and it lets the
 * institute's name fill the author's row.
 */
const styles = StyleSheet.create({
  white: { backgroundColor: '#fff' },
  title: { paddingVertical: 10, paddingHorizontal: 15 },
  preview: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 15 },
  space: { flex: 1 },
  author: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  avatar: { width: 20, height: 20, borderRadius: 10 },
  name: { ...texts.text, flexShrink: 1, color: Colors.text_lv3 },
  excerpt: { ...texts.rowTitle, marginTop: 10 },
  likes: { flexDirection: 'row', alignItems: 'center', gap: 5, paddingVertical: 12 },
  count: texts.note,
});
