/*
 * Lists questions with their answers under the letters Q and A. The loaded data holds two lists,
 * home and general; isHighSchool picks home, and leaving it out means general. The choice is made
 * while drawing, so both lists come with the same load.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { EmptyContentView } from '#/widgets/lists/emptyViews';
import { getServiceQuestions } from './queries';

/** What users ask about the consulting service. */
export function QvPlusCommonProblem({ isHighSchool }: { isHighSchool?: boolean }) {
  const questions = useLoad(getServiceQuestions);
  usePageView('qvplus_help');
  // An empty list shows EmptyContentView inside the page, apart from whatever Loaded does while
  // there is no data. The question's text is the React key, so it may occur only once in a list.
  return (
    <NavigationView title="QvPlus">
      <Loaded from={questions}>
        {({ home, general }) => (
          <ScrollView contentContainerStyle={styles.page}>
            {(isHighSchool ? home : general).length === 0 && <EmptyContentView />}
            {(isHighSchool ? home : general).map(({ question, answer }) => (
              <View key={question} style={styles.block}>
                <View style={styles.row}>
                  <Text style={[styles.letter, styles.question]}>Q</Text>
                  <Text style={[texts.sectionTitle, styles.text]}>{question}</Text>
                </View>
                <View style={styles.row}>
                  <Text style={styles.letter}>A</Text>
                  <Text style={[styles.answer, styles.text]}>{answer}</Text>
                </View>
              </View>
            ))}
          </ScrollView>
        )}
      </Loaded>
    </NavigationView>
  );
}

/**
 * The letters have a fixed width of 20 and the texts take the rest, so long questions and answers
 * wrap beside their letter. On iOS a Text needs overflow hidden for its background to follow the
 * rounded corners.
 */
const styles = StyleSheet.create({
  page: { gap: 24, padding: pageEdge },
  block: { gap: 8 },
  row: { flexDirection: 'row', gap: 8 },
  letter: { width: 20, fontSize: 14, lineHeight: 20, fontWeight: 'bold', textAlign: 'center', color: Colors.text_low },
  question: {
    alignSelf: 'flex-start',
    marginTop: 1,
    borderRadius: 2,
    overflow: 'hidden',
    color: '#fff',
    backgroundColor: Colors.themeRed,
  },
  text: { flex: 1 },
  answer: { ...texts.text, color: Colors.text_lv2 },
});
