/*
 * Shows a strip of cards, each with the author of a thread's first reply and the thread's title.
 * The list component drops threads without replies before it builds the cards. In a card, the
 * upper part opens the answer, while the follow button below it checks for an account and then
 * toggles. Both report to analytics.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { useToggle } from '#/core/useToggle';
import { withAccount } from '#/core/withAccount';
import { follow } from '#/data/community/follows';
import type { Answer, Thread } from '#/data/community/Thread';
import { I18n } from '#/i18n/I18n';
import { Strip } from '#/widgets/frame/Strip';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { imageSource } from '#/widgets/pictures/imageSource';

/** People who answer well, each with an answer; they can be followed at once. */
export function QARecommendedAnswers({ threads }: { threads: readonly Thread[] }) {
  // Each card takes the first reply with a non-null assertion, which holds only because threads
  // without replies are dropped here.
  const answered = threads.filter(thread => thread.replies.length);
  // Leaves out the heading too, which would otherwise stand above an empty strip.
  if (!answered.length) return null;
  return (
    <View style={styles.block}>
      <Text style={styles.heading}>{I18n.t.qa_key_opinion_leader}</Text>
      <Strip contentContainerStyle={styles.strip}>
        {answered.map(thread => (
          <AnswerCard key={thread.id} thread={thread} answer={thread.replies[0]!} />
        ))}
      </Strip>
    </View>
  );
}

const AnswerCard = observer(({ thread, answer }: { thread: Thread; answer: Answer }) => {
  const appState = useAppState();
  // The follow button is disabled while the id is empty, since the request needs it to name the
  // user.
  const { id, profile } = answer.author;
  // The callback receives the state that the user wants, so one function serves both directions:
  // true sends follow, false sends cancel_follow. It returns the promise of the request to the
  // toggle.
  const { on, toggle } = useToggle('user', id, profile.is_followed, wanted => {
    Analytics.sendGAIEvent('social', wanted ? 'follow' : 'cancel_follow', 'hotuser');
    return follow('user', id, wanted);
  });
  // The follow button lies beside this touch area and not within it, so following somebody doesn't
  // open the answer as well.
  const open = () => {
    Analytics.sendGAIEvent('operation', 'click', 'hotuser');
    NavigationService.navigate({ routeName: 'answer', params: { threadID: thread.id, replyID: answer.id } });
  };
  return (
    <View style={styles.card}>
      <QvTouchableWithoutFeedback onPress={open}>
        <View style={styles.words}>
          <View style={styles.person}>
            <Image source={imageSource(profile.avatarUrl)} style={styles.avatar} />
            <Text numberOfLines={1} style={styles.name}>
              {profile.userName}
            </Text>
          </View>
          <Text numberOfLines={2} style={styles.title}>
            {thread.title}
          </Text>
        </View>
      </QvTouchableWithoutFeedback>
      <QvTouchableWithoutFeedback
        accessibilityRole="button"
        disabled={!id}
        hitSlop={8}
        onPress={() => withAccount(appState, toggle)}
      >
        <Text style={[styles.follow, on && { color: Colors.text_lv2 }]}>
          {on ? I18n.t.unfollow : `+ ${I18n.t.follow_author}`}
        </Text>
      </QvTouchableWithoutFeedback>
    </View>
  );
});

const styles = StyleSheet.create({
  block: { gap: 10 },
  heading: { ...texts.sectionTitle, marginHorizontal: 12 },
  strip: { gap: 8, paddingHorizontal: 12 },
  card: { width: 267, height: 130, padding: 12, borderRadius: 4, backgroundColor: '#fff' },
  words: { flex: 1, gap: 8 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  avatar: { width: 24, height: 24, borderRadius: 12 },
  name: { ...texts.note, flex: 1, color: Colors.text_lv2 },
  title: texts.sectionTitle,
  follow: { ...texts.text, alignSelf: 'flex-start', color: '#3377FF' },
});
