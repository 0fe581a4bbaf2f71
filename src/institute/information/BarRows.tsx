/*
 * Draws a horizontal bar chart in which each row has a label, a bar and its number, with an axis
 * below. One linear scale turns values into widths in percent, and its rounded domain also gives
 * the two numbers at the ends of the axis. A row can be pressed only if its datum brings a
 * handler, and then its label turns blue. Labels serve as keys, so they must differ within one
 * chart.
 */
import { scaleLinear } from 'd3-scale';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { GradientView } from '#/widgets/pictures/GradientView';

interface Props {
  data: { label: string; value: number; onPress?: () => void }[];
  /** Follows each number, such as "%". */
  unit?: string;
}

const blue = '#2B8AEC';

/** One bar for each name, under each other: for names that are too long to stand under a `ValueChart`. */
export function BarRows({ data, unit = '' }: Props) {
  // When the largest value is 0, the 1 keeps the domain from shrinking to a point, where d3 would
  // draw each bar at half the range. The range ends at 85 to leave room for the number beside the
  // longest bar. With a largest value of 37, nice(4) widens the domain to 0 to 40, and that bar
  // gets 85 * 37 / 40, about 78.6 percent.
  const length = scaleLinear([0, Math.max(...data.map(({ value }) => value)) || 1], [0, 85]).nice(4);
  // Read after nice, so the axis shows the rounded ends, such as 0 and 40, and not the largest
  // value itself.
  const [from, to] = length.domain();
  return (
    <View>
      {data.map(({ label, value, onPress }) => (
        <QvTouchableOpacity key={label} style={styles.row} onPress={onPress} disabled={!onPress}>
          <View style={styles.name}>
            <Text style={[styles.title, onPress && { color: blue }]} numberOfLines={2}>
              {label}
            </Text>
          </View>
          <View style={styles.area}>
            <GradientView
              colors={['#17BFEA', '#4F7BE7']}
              startPoint={[1, 0]}
              endPoint={[0, 0]}
              style={{ width: `${length(value)}%`, height: 10 }}
            />
            <Text style={styles.value}>
              {value}
              {unit}
            </Text>
          </View>
        </QvTouchableOpacity>
      ))}
      <View style={styles.row}>
        <View style={styles.name} />
        <View style={[styles.area, styles.axis]}>
          {[from, to].map(end => (
            <Text key={end} style={styles.end}>
              {end}
              {unit}
            </Text>
          ))}
        </View>
      </View>
    </View>
  );
}

const small = { fontSize: 12, lineHeight: 15 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'stretch' },
  name: { width: 92, paddingVertical: 10, paddingRight: 6 },
  title: { ...small, textAlign: 'right', color: Colors.text_lv3 },
  area: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    borderLeftWidth: 1,
    borderColor: Colors.separatorGray,
  },
  value: { ...small, color: blue },
  axis: { justifyContent: 'space-between', borderLeftWidth: 0, borderTopWidth: 1, paddingTop: 4, paddingRight: '15%' },
  end: { ...small, color: Colors.text_lv3 },
});
