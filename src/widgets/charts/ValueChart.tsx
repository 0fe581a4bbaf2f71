import { scaleBand, scaleLinear } from 'd3-scale';
import { StyleSheet, Text, View } from 'react-native';
import { Circle, Line, Path, Rect, Svg } from 'react-native-svg';
import { Colors } from '#/core/colors';
import { screen } from '#/core/screen';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';

interface Props {
  type: 'line' | 'bar';
  /** Without a value there is a gap. */
  data: { label: string; value?: number; onPress?: () => void }[];
  width?: number;
  height?: number;
  /** Follows each number, such as "%". */
  unit?: string;
  /** Writes each value above its point or bar. */
  withValues?: boolean;
  /** For long labels. They need more room below, and may make the chart higher than `height`. */
  slanted?: boolean;
  color?: string;
  /** By itself 0.3 of a bar's slot. */
  barWidth?: number;
  /** Fills the points of a line; otherwise they are rings. */
  pointColor?: string;
  /** The numbers beside the axis, from 0 up. By itself the chart ends above its highest value. */
  scale?: readonly number[];
  /** A dashed line across the chart, and what stands over its end. */
  average?: { value: number; label: string };
}

/** About as many lines cross the chart. */
const TICKS = 3;
const SLANT = Math.PI / 6;

/** About how wide a label is: Chinese characters are square, others half as wide. */
const widthOf = (label: string) => [...label].reduce((sum, letter) => sum + (letter > '\u2e80' ? 11 : 6), 0);

/** One value for each label, as a line or as bars over an axis that starts at 0. */
export function ValueChart({
  type,
  data,
  width = screen.width,
  height = 150,
  unit = '',
  withValues,
  slanted,
  color = Colors.themeRed,
  barWidth,
  pointColor,
  scale,
  average,
}: Props) {
  const lengths = data.map(({ label }) => (slanted ? Math.min(widthOf(label), width / 2) : 0));
  const below = 20 + Math.max(0, ...lengths) * Math.sin(SLANT);
  // Long names make the chart higher rather than its bars short.
  const bottom = Math.max(height - below, (height * 2) / 3);
  const highest = scale?.at(-1) ?? (Math.max(average?.value ?? 0, ...data.map(({ value = 0 }) => value)) || 1);
  const y = scaleLinear([0, highest], [bottom, 20]);
  const ticks = scale ?? y.nice(TICKS).ticks(TICKS);
  const start = Math.max(width * 0.15, ...ticks.map(tick => widthOf(tick + unit) + 10));
  // A slanted label begins in the middle of its slot and must end before the edge.
  const ends = lengths.map(
    (length, index) => start + ((width - start - length * Math.cos(SLANT)) * data.length) / (index + 0.5),
  );
  const end = Math.min(width - 15, ...ends);
  const x = scaleBand([...data.keys()], [start, end]);
  const slot = x.bandwidth();
  const bar = barWidth ?? slot * 0.3;
  const points = data.map(({ label, value, onPress }, index) => {
    const left = x(index) ?? 0;
    return { label, value, onPress, left, middle: left + slot / 2, top: y(value ?? 0) };
  });
  const drawn = points.filter(({ value }) => value !== undefined);
  const line = drawn.map(point => {
    const joins = points[points.indexOf(point) - 1]?.value !== undefined;
    return `${joins ? 'L' : 'M'}${point.middle} ${point.top}`;
  });
  return (
    <View style={{ width, height: bottom + below }}>
      <Svg width={width} height={bottom + below} style={StyleSheet.absoluteFill}>
        {ticks.map(tick => (
          <Line
            key={tick}
            x1={x.range()[0]}
            x2={x.range()[1]}
            y1={y(tick)}
            y2={y(tick)}
            stroke={Colors.separatorGray}
          />
        ))}
        {average && (
          <Line
            x1={start}
            x2={end}
            y1={y(average.value)}
            y2={y(average.value)}
            stroke={Colors.themeRed}
            strokeOpacity={0.4}
            strokeDasharray={3}
          />
        )}
        {type === 'line' && <Path d={line.join('')} stroke={color} strokeWidth={2} fill="none" />}
        {drawn.map(({ middle, top, left }) =>
          type === 'line' ? (
            <Circle
              key={left}
              cx={middle}
              cy={top}
              r={3}
              fill={pointColor ?? '#fff'}
              stroke={pointColor ?? color}
              strokeWidth={pointColor ? 0 : 2}
            />
          ) : (
            <Rect key={left} x={middle - bar / 2} width={bar} y={top} height={bottom - top} fill={color} />
          ),
        )}
      </Svg>
      {ticks.map(tick => (
        <Text key={tick} allowFontScaling={false} style={[styles.tick, { top: y(tick) - 7, width: start - 6 }]}>
          {tick}
          {unit}
        </Text>
      ))}
      {average && (
        <Text allowFontScaling={false} style={[styles.average, { top: y(average.value) - 16, right: width - end }]}>
          {average.label}
        </Text>
      )}
      {points.map(({ label, value, onPress, left, top }) => (
        <QvTouchableOpacity
          key={left}
          style={[styles.slot, { left, width: slot }]}
          onPress={onPress}
          disabled={!onPress}
        >
          {withValues && value !== undefined && (
            <Text allowFontScaling={false} style={[styles.value, { top: top - 20 }]}>
              {value}
              {unit}
            </Text>
          )}
          <Text
            allowFontScaling={false}
            style={[
              styles.label,
              onPress && styles.link,
              { top: bottom + 4 },
              slanted && [styles.slanted, { minWidth: width / 2 }],
            ]}
            numberOfLines={1}
          >
            {label}
          </Text>
        </QvTouchableOpacity>
      ))}
    </View>
  );
}

const text = { position: 'absolute', fontSize: 11, lineHeight: 14, color: Colors.text_lv3 } as const;

const styles = StyleSheet.create({
  tick: { ...text, left: 0, textAlign: 'right' },
  slot: { position: 'absolute', top: 0, bottom: 0, alignItems: 'center' },
  value: { ...text, color: Colors.text_lv1 },
  average: { ...text, color: Colors.themeRed },
  label: text,
  link: { color: '#2B8AEC' },
  slanted: { left: '50%', transform: [{ rotate: `${SLANT}rad` }], transformOrigin: 'top left' },
});
