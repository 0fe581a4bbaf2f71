/*
 * Draws scores over the years as SVG lines on a grid, with a legend above and the years below. The
 * positive scores set the vertical scale, while the years of all points set the columns. Grid,
 * lines and dots are placed by the same `x` and `y`, so they agree with each other. Several scores
 * of one name in one year are each drawn.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Circle, Line, Polyline, Svg } from 'react-native-svg';
import { Colors } from '#/core/colors';
import { screen } from '#/core/screen';
import { texts } from '#/widgets/frame/sharedStyles';

export interface Point {
  /** Points of one name are joined. */
  name: string;
  year: number;
  /** Only a positive score is drawn; its year has a column all the same. */
  score: number;
}

/**
 * Given out in the order in which the names first appear; from the seventh name on a line is
 * black.
 */
const palette = ['#eb5449', '#24a8ff', '#7ed321', '#7072f6', '#ffab00', '#ac895f'];
/**
 * Six ticks make five equal steps.
 */
const TICKS = 6;
/**
 * Line height of the labels. Half of it is taken off a tick's position to centre the label on its
 * grid line.
 */
const LINE = 17;
/**
 * Also added to the height of the plot, so that a dot just above the lowest line isn't cut off.
 */
const RADIUS = 2;

/** How scores have changed over the years: a line for each name. Nothing without a score. */
export function TrendChart({ title, points, height }: { title: string; points: Point[]; height: number }) {
  const drawn = points.filter(({ score }) => score > 0);
  // Must come before the scale: the maximum of no scores would be minus infinity.
  if (!drawn.length) return null;

  const scores = drawn.map(({ score }) => score);
  // Scores of 500 and 551 give a top of 570 and a bottom of 490. Even for a single score the two
  // are 20 apart, so `y` never divides by zero.
  const top = 10 * Math.ceil(Math.max(...scores) / 10) + 10;
  const bottom = 10 * Math.ceil(Math.min(...scores) / 10) - 10;
  // Taken from `points`, not from `drawn`, so that a year without a positive score keeps its
  // column.
  const years = [...new Set(points.map(({ year }) => year))].sort((a, b) => a - b);
  const width = screen.width - 60;
  const column = width / years.length;
  // The middle of the year's column: two years on a width of 300 stand at 75 and 225.
  const x = (year: number) => (years.indexOf(year) + 0.5) * column;
  // Upside down, as y grows downwards in SVG: `top` is at 0 and `bottom` at `height`.
  const y = (score: number) => ((top - score) / (top - bottom)) * height;
  // From 570 to 490 these are 570, 554, 538, 522, 506 and 490. The distance is a multiple of ten,
  // so ticks are whole, and the last one equals `bottom`, which the darker base line relies on.
  const ticks = Array.from({ length: TICKS }, (_, index) => top - (index * (top - bottom)) / (TICKS - 1));
  // A name without a positive score gets neither a colour nor a legend entry. `filter` makes a new
  // array, so sorting leaves the caller's points in their order.
  const series = [...new Set(drawn.map(({ name }) => name))].map((name, index) => ({
    name,
    color: palette[index] ?? '#000',
    line: drawn.filter(point => point.name === name).sort((a, b) => a.year - b.year),
  }));

  return (
    <View>
      <Text style={styles.title}>{title}</Text>
      <View style={styles.legend}>
        {series.map(({ name, color }) => (
          <View key={name} style={styles.entry}>
            <Svg width={15} height={15}>
              <Line x1={0} y1={8} x2={15} y2={8} stroke={color} />
              <Circle cx={8} cy={8} r={2} fill="#fff" stroke={color} />
            </Svg>
            <Text style={styles.text}>{name}</Text>
          </View>
        ))}
      </View>
      <Text style={[styles.text, styles.unit]}>分数</Text>
      <View style={{ height: height + LINE / 2 }}>
        {ticks.map(tick => (
          <Text key={tick} style={[styles.text, styles.tick, { top: y(tick) - LINE / 2 }]}>
            {tick}
          </Text>
        ))}
        <Svg width={width} height={height + RADIUS + 1} style={styles.plot}>
          {years.map(year => (
            <Line key={year} x1={x(year)} y1={0} x2={x(year)} y2={height} stroke="#fafafa" />
          ))}
          {ticks.map(tick => (
            <Line
              key={tick}
              x1={0}
              y1={y(tick)}
              x2={width}
              y2={y(tick)}
              stroke={tick === bottom ? Colors.separatorGray : '#fafafa'}
            />
          ))}
          <Line x1={0} y1={0} x2={0} y2={height} stroke={Colors.separatorGray} />
          {series.map(({ name, color, line }) => (
            <Polyline
              key={name}
              points={line.flatMap(({ year, score }) => [x(year), y(score)])}
              stroke={color}
              fill="none"
            />
          ))}
          {series.flatMap(({ name, color, line }) =>
            line.map(({ year, score }, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a year may have several equal ones
              <Circle key={`${name} ${index}`} cx={x(year)} cy={y(score)} r={RADIUS} fill="#fff" stroke={color} />
            )),
          )}
        </Svg>
      </View>
      <View style={styles.years}>
        {years.map(year => (
          <Text key={year} style={[styles.text, { width: column, textAlign: 'center' }]}>
            {year}年
          </Text>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { ...texts.sectionTitle, marginTop: 30, textAlign: 'center' },
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20, rowGap: 4, margin: 20 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  text: { fontSize: 12, lineHeight: LINE, color: Colors.text_lv3 },
  unit: { marginLeft: 15, marginBottom: 12 },
  tick: { position: 'absolute', left: 0, width: 40, textAlign: 'right' },
  plot: { position: 'absolute', top: 0, left: 45 },
  years: { flexDirection: 'row', marginLeft: 45, marginTop: 4 },
});
