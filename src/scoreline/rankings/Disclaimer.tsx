/*
 * Shows a fixed disclaimer as a scrolling page of translated paragraphs.
 */
import { StyleSheet, Text, View } from 'react-native';
import { I18n } from '#/i18n/I18n';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';

/** For what the service's databases don't answer. */
export function Disclaimer() {
  const { t } = I18n;
  // `as const` keeps the literal numbers, so that the keys built from them are checked against the
  // translations.
  const points = [1, 2, 3, 4, 5] as const;
  // The five numbered tips form one paragraph of five lines. Each text is also its React key, so
  // no two may be equal.
  const paragraphs = [
    t.disclaimer_say_hello,
    t.disclaimer_tip,
    points.map(point => t[`disclaimer_tip_No${point}`]).join('\n'),
    t.disclaimer_bottom,
  ];
  return (
    <NavigationView title={t.disclaimer} scrollEnabled>
      <View style={styles.page}>
        {paragraphs.map(text => (
          <Text key={text} style={styles.text}>
            {text}
          </Text>
        ))}
      </View>
    </NavigationView>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: pageEdge, paddingBottom: 30 },
  text: { ...texts.reading, marginTop: 10 },
});
