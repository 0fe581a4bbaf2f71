/*
 * Lays words out as chips of one fixed width in two or three columns and reports the key and title
 * of a pressed one. The columns are worked out once, as the module loads, so a later change of the
 * screen's width does not move them.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { screen } from '#/core/screen';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';

interface Props {
  title?: string;
  /**
   * The key must be unique among the tags, as React tells the chips apart by it.
   */
  tags: { key: string; title: string }[];
  onPress?: (key: string, title: string) => void;
}

/** Words to search for, or places to go. */
export const HotWordChips = ({ title, tags, onPress }: Props) => (
  <View style={styles.block}>
    <Text style={styles.title}>{title}</Text>
    <View style={styles.tags}>
      {tags.map(tag => (
        <QvTouchableWithoutFeedback key={tag.key} onPress={() => onPress?.(tag.key, tag.title)}>
          <View style={styles.chip}>
            <Text style={styles.text} numberOfLines={1}>
              {tag.title}
            </Text>
          </View>
        </QvTouchableWithoutFeedback>
      ))}
    </View>
  </View>
);

const [columns, chipWidth] = screen.width >= 360 ? [3, 105] : [2, 125];
/**
 * What the edges and chips leave is shared between the gaps, one fewer than the columns. With an
 * edge of 15, a width of 375 leaves 375 - 30 - 315 = 30, so two gaps of 15.
 */
const columnGap = (screen.width - 2 * pageEdge - columns * chipWidth) / (columns - 1);

const styles = StyleSheet.create({
  block: { paddingHorizontal: pageEdge, backgroundColor: '#fff' },
  title: texts.pageTitle,
  // A hair less, so that rounding leaves each chip its place.
  tags: { flexDirection: 'row', flexWrap: 'wrap', columnGap: columnGap - 0.1, rowGap: 20, marginVertical: 10 },
  chip: {
    width: chipWidth,
    height: 30,
    paddingHorizontal: 4,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: Colors.text_low,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { fontSize: 13, color: Colors.text_lv3 },
});
