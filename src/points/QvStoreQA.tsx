/*
 * Shows the questions that getQuestions loads, with their answers, as one scrolling page. The load
 * result goes through Loaded to a render function, which puts each title over its answer, and an
 * empty list brings up the empty view instead. Titles double as React keys, so they have to differ
 * from one another within the list.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { EmptyContentView } from '#/widgets/lists/emptyViews';
import { getQuestions } from './queries';

/** What users ask about the points store. */
export function QvStoreQA() {
  const questions = useLoad(getQuestions);
  usePageView('inspire_faq');
  return (
    <NavigationView title="常见问题">
      <Loaded from={questions}>
        {all => (
          <ScrollView contentContainerStyle={styles.page}>
            {all.length === 0 && <EmptyContentView />}
            {all.map(({ title, answer }) => (
              <View key={title} style={styles.question}>
                <Text style={texts.text}>{title}</Text>
                <Text style={texts.note}>{answer}</Text>
              </View>
            ))}
          </ScrollView>
        )}
      </Loaded>
    </NavigationView>
  );
}

const styles = StyleSheet.create({
  page: { padding: pageEdge },
  question: { gap: 6, marginBottom: 30 },
});
