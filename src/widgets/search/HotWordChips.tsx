import { StyleSheet, Text, View } from 'react-native';
import { screen } from '#/core/screen';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';

interface Props {
  title?: string;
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
          <View style={styles.cell}>
            <View style={styles.chip}>
              <Text style={styles.text} numberOfLines={1}>
                {tag.title}
              </Text>
            </View>
          </View>
        </QvTouchableWithoutFeedback>
      ))}
    </View>
  </View>
);

const isWide = screen.width > 320;
const cellWidth = screen.width / (isWide ? 3 : 2);
const chipWidth = isWide ? 117 : 125;

const styles = StyleSheet.create({
  block: { backgroundColor: '#fff' },
  title: { fontSize: 18, fontWeight: 'bold', color: '#333', marginHorizontal: (cellWidth - chipWidth) / 2 },
  tags: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: cellWidth, alignItems: 'center', paddingVertical: 10 },
  chip: {
    width: chipWidth,
    height: 30,
    paddingHorizontal: 4,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: '#ccc',
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { fontSize: 13, color: '#999' },
});
