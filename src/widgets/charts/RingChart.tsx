/*
 * Draws values as a ring of coloured arcs with a legend beside it. `pie` gives each slice an angle
 * in proportion to its value, `arc` turns the angles into path data, and the group in the middle
 * of the SVG puts the arcs around its centre.
 */
import { arc, pie } from 'd3-shape';
import { StyleSheet, Text, View } from 'react-native';
import { G, Path, Svg } from 'react-native-svg';
import { Colors } from '#/core/colors';
import { texts } from '#/widgets/frame/sharedStyles';

interface Slice {
  value: number;
  color: string;
  /** Its line in the legend. */
  text?: string;
}

interface Props {
  slices: Slice[];
  size?: number;
  title?: string;
}

/** Shares of a whole, clockwise from the top, with a legend for the slices that have a text. */
export function RingChart({ slices, size = 160, title }: Props) {
  // `sort(null)` keeps the arcs in the order of `slices`, so the legend follows the ring; by
  // default d3 puts the largest value first. Values 1 and 3 take a quarter and three quarters of
  // the circle.
  const angles = pie<Slice>()
    .sort(null)
    .value(slice => slice.value)(slices);
  // At a size of 160 the ring lies between the radii 40 and 64, which leaves 16 free up to the
  // edge.
  const shape = arc<(typeof angles)[number]>()
    .innerRadius(size * 0.25)
    .outerRadius(size * 0.4);
  // A slice without a text still takes its share of the ring.
  const named = slices.filter(slice => slice.text);
  return (
    <View style={styles.row}>
      <Svg width={size} height={size} style={styles.ring}>
        <G x={size / 2} y={size / 2}>
          {angles.map(angle => (
            <Path key={angle.index} d={shape(angle) ?? ''} fill={angle.data.color} />
          ))}
        </G>
      </Svg>
      {(title || named.length > 0) && (
        <View style={styles.legend}>
          {title && <Text style={styles.title}>{title}</Text>}
          {named.map(({ color, text }) => (
            <View key={text} style={styles.row}>
              <View style={[styles.dot, { backgroundColor: color }]} />
              <Text style={styles.text}>{text}</Text>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  ring: { flexShrink: 0 },
  legend: { flexShrink: 1, marginLeft: 14, gap: 6 },
  title: { fontWeight: 'bold', color: Colors.text_lv1 },
  dot: { width: 10, height: 10, borderRadius: 5, marginRight: 6 },
  text: { ...texts.note, flexShrink: 1, color: Colors.text_lv2 },
});
