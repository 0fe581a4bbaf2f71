/*
 * Draws one course as a row with its name and up to three lines of introduction, and opens the
 * course's page on a tap. A course without a slug still shows but can't be pressed, since the page
 * is found by the slug. An empty introduction is left out altogether, so it adds no gap under the
 * name.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import type { Course } from '#/data/content/Course';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';

/** A course in a list, which leads to its page. */
export const CourseItem = ({ course: { slug, name, introduction } }: { course: Course }) => (
  <QvTouchableHighlight
    accessibilityRole="link"
    disabled={!slug}
    underlayColor={Colors.tapEffectColor}
    onPress={() => NavigationService.navigate({ routeName: 'course', params: { courseSlug: slug, courseName: name } })}
  >
    <View style={styles.row}>
      <Text style={texts.rowTitle}>{name}</Text>
      {introduction !== '' && (
        <Text style={styles.introduction} numberOfLines={3}>
          {introduction}
        </Text>
      )}
    </View>
  </QvTouchableHighlight>
);

const styles = StyleSheet.create({
  row: { gap: 4, paddingHorizontal: pageEdge, paddingVertical: 12, backgroundColor: '#fff' },
  introduction: { ...texts.text, color: Colors.text_lv3 },
});
