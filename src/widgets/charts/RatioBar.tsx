import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { texts } from '#/widgets/frame/sharedStyles';

interface Side {
  /** Without it the figure stands in the middle. */
  title?: string;
  color: string;
  ratio: number;
  /** Stands for the ratio. */
  ratioText?: string;
}

interface Props {
  left: Side;
  /** Without it the left side is a share of the whole bar. */
  right?: Side;
  /** Under what no side fills. */
  ground?: string;
}

/** One or two figures over a bar that shows how they relate. */
export function RatioBar({ left, right, ground = '#fff' }: Props) {
  const sides = right ? [left, right] : [left];
  const whole = right ? left.ratio + right.ratio : 1;
  return (
    <View style={styles.bar}>
      <View style={[styles.row, styles.figures]}>
        {sides.map(({ title = '', color, ratio, ratioText }, index) => (
          <View
            key={title}
            style={[styles.figure, !title && styles.alone, index > 0 && { justifyContent: 'flex-end' }]}
          >
            <Text style={[styles.ratio, { color }]}>{ratioText || ratio}</Text>
            {title !== '' && <Text style={styles.title}>{title}</Text>}
          </View>
        ))}
      </View>
      <View style={[styles.row, styles.track, { backgroundColor: ground }]}>
        {sides.map(({ title = '', color, ratio }) => (
          <View key={title} style={{ width: `${whole && (100 * ratio) / whole}%`, backgroundColor: color }} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { marginBottom: 20, gap: 15 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  figures: { columnGap: 12 },
  // On small phones a long title stands under its figure.
  figure: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  alone: { flexGrow: 1, justifyContent: 'center' },
  ratio: { fontSize: 24 },
  title: { ...texts.text, color: Colors.text_lv3 },
  track: { height: 15, borderRadius: 8, overflow: 'hidden' },
});
