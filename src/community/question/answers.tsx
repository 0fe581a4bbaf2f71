/*
 * Lists the answers of a question as cards that open an answer's own page. For guests some
 * questions are gated: the first answer stays readable, a few more show veiled behind a prompt to
 * log in, and the rest are left out. The answer page gets onChanged along, so the question is read
 * again after a change there.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { LogInPrompt } from '#/cards/LogInPrompt';
import { AuthorRow } from '#/cards/QuestionCard';
import { useLikes } from '#/cards/useLikes';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import type { Answer, Thread } from '#/data/community/Thread';
import { I18n } from '#/i18n/I18n';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';
import { BlurOverlay } from '#/widgets/pictures/BlurOverlay';
import { ImageStrip } from './ImageStrip';

interface Props {
  thread: Thread;
  /** An answer has been changed or deleted on its own page. */
  onChanged: () => void;
}

/** The answers to a question. About studying abroad, guests read only the first. */
export const Answers = observer(({ thread, onChanged }: Props) => {
  // Both must hold: a guest reads everything on other subjects, and a logged-in user reads
  // everything here.
  const isGated = useAppState().isTrial && thread.is_liuxue;
  const { replies } = thread;
  const { no_answer, answers_number } = I18n.t;
  // The page calls onDelete or onLoad depending on what happened to the answer; for the question
  // both mean reading it again.
  const open = ({ id }: Answer) =>
    NavigationService.navigate({
      routeName: 'answer',
      params: { threadID: thread.id, replyID: id, onDelete: onChanged, onLoad: onChanged },
    });
  // With five answers a guest sees the first in full, the second under the prompt, the third and
  // fourth blurred, and the fifth not at all. The heading still says five, because it counts
  // replies before the cut. When not gated, slice gets undefined as its end and keeps them all.
  return (
    <View>
      <Text style={styles.heading}>
        {replies.length ? I18n.formatString(answers_number, replies.length) : no_answer}
      </Text>
      {replies.slice(0, isGated ? 4 : undefined).map((answer, index) =>
        isGated && index > 0 ? (
          <View key={answer.id} style={styles.veiled}>
            <AnswerCard answer={answer} />
            {index === 1 ? <LogInPrompt /> : <BlurOverlay style={StyleSheet.absoluteFill} />}
          </View>
        ) : (
          <AnswerCard key={answer.id} answer={answer} onPress={() => open(answer)} />
        ),
      )}
    </View>
  );
});

/**
 * Without onPress the card can't be tapped, which keeps veiled answers from being opened. Being a
 * component of its own, it may call the useLikes hook once for each answer.
 */
function AnswerCard({ answer, onPress }: { answer: Answer; onPress?: () => void }) {
  const { count } = useLikes(answer);
  const { userName, avatarUrl, institute } = answer.author.profile;
  const { image_list, excerpt } = answer.content;
  return (
    <QvTouchableHighlight disabled={!onPress} onPress={onPress} underlayColor={Colors.tapEffectColor}>
      <View style={styles.card}>
        <AuthorRow name={userName} avatar_key={avatarUrl} instituteName={institute.name} />
        <View style={{ marginTop: image_list.length ? 16 : 6 }}>
          <ImageStrip images={image_list} />
        </View>
        <Text numberOfLines={3} style={styles.text}>
          {excerpt.trim()}
        </Text>
        <Text style={styles.small}>{`${count} ${I18n.t.vote_num}`}</Text>
      </View>
    </QvTouchableHighlight>
  );
}

const styles = StyleSheet.create({
  heading: { ...texts.text, paddingHorizontal: pageEdge, paddingVertical: 12, color: Colors.text_lv3 },
  card: { padding: pageEdge, borderBottomWidth: 1, borderColor: Colors.ground, backgroundColor: '#fff' },
  text: { ...texts.rowTitle, marginVertical: 8 },
  small: texts.note,
  // The prompt fits on the shortest answer.
  veiled: { minHeight: 120, overflow: 'hidden' },
});
