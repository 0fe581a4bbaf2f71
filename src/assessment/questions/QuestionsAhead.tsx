import { StyleSheet, Text, View } from 'react-native';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { NextBar } from '../frame/Step';

/** Inside a step: tells what comes before the questions of the service begin. */
export const QuestionsAhead = ({ onNext }: { onNext: () => void }) => (
  <>
    <View style={styles.page}>
      <Text style={styles.text}>你将回答一组问题，大约花费4分钟，请选择最符合你情况的答案继续</Text>
    </View>
    <NextBar title="继续" onPress={onNext} />
  </>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  text: { ...texts.pageTitle, marginTop: 100, marginHorizontal: pageEdge },
});
