/*
 * Draws the card for one kind of checklist: score, rank and a bar of how its checklists stand, and
 * once unfolded, a chart of the last seven days and two rows of figures. All figures come in
 * through `statisticsTab`; the only state kept here is whether the card is unfolded and which of
 * the two series the chart shows. The chart is mounted only while the card is unfolded, so folding
 * it sets the choice back to the first series.
 */
import { useState } from 'react';
import { LayoutAnimation, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { exactPercent } from '#/core/figures';
import { screen } from '#/core/screen';
import { formatTime, toDate } from '#/core/times';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { ValueChart } from '#/widgets/charts/ValueChart';
import { pageEdge, sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { SegmentedControl } from '#/widgets/tabs/SegmentedControl';
import type { StatisticsTab } from './models';

/**
 * Shared by the running part of the bar, the switch above the chart and the score cells.
 */
const blue = '#3ea0f5';

/**
 * Keyed by the tab's name as the service gives it; a name without an entry leaves the title blank,
 * and the rest of the card still shows.
 */
const titles: Partial<Record<string, MessageKey>> = {
  campus: 'checklist_campus_rating',
  study_abroad: 'checklist_study_abroad_rating',
  career: 'checklist_career_rating',
  reading: 'checklist_reading_rating',
};

interface Props {
  statisticsTab: StatisticsTab;
  /**
   * Receives the tab's `name`, not its translated title.
   */
  onPressEnter: (name: string) => void;
}

/** How the user gets on with one kind of checklists; the details unfold. */
export function StatisticsCard({ statisticsTab, onPressEnter }: Props) {
  const [isFold, setFold] = useState(true);
  const { name, score, rank, doing, done, overdue, motivation, execution } = statisticsTab;
  const { t } = I18n;
  const title = titles[name];
  // The animation has to be set up before the state changes, because it applies to the next
  // layout.
  function toggle() {
    LayoutAnimation.easeInEaseOut();
    setFold(!isFold);
  }
  return (
    <View style={[sharedStyles.card, styles.card]}>
      <View style={styles.row}>
        <Text style={[texts.sectionTitle, { flex: 1 }]}>{title && t[title]}</Text>
        <QvTouchableOpacity accessibilityRole="link" hitSlop={12} onPress={() => onPressEnter(name)}>
          <Text style={texts.note}>
            {`${t.checklist_enter} `}
            <Icon name="angle-right" size={12} color={Colors.text_lv3} />
          </Text>
        </QvTouchableOpacity>
      </View>
      <View style={styles.row}>
        <Text style={texts.note}>
          {`${t.checklist_rating} `}
          <Text style={texts.figure}>{score}</Text>
        </Text>
        <Text style={texts.note}>
          {`${t.checklist_ranking} `}
          <Text style={[texts.figure, { color: '#f6a623' }]}>{rank}</Text>
        </Text>
      </View>
      <ChecklistProgressBar
        items={[
          { title: t.due, count: doing, color: blue },
          { title: t.done, count: done, color: '#b6e483' },
          { title: t.overdue, count: overdue, color: '#e4e4e4' },
        ]}
      />
      {!isFold && (
        <>
          <LastSevenDaysPanel statisticsTab={statisticsTab} />
          <ScoreFigureRow
            title={t.checklist_ambition}
            of={motivation}
            cells={[
              [t.checklist_added, motivation.total_added],
              [t.checklist_explored, motivation.explored],
              [t.checklist_from_plan, motivation.from_package],
            ]}
          />
          <ScoreFigureRow
            title={t.checklist_execution}
            of={execution}
            cells={[
              [t.checklist_done, execution.done],
              [t.checklist_completeness, exactPercent(execution.completeness)],
              [t.checklist_proceeding, execution.proceeding],
            ]}
          />
        </>
      )}
      <QvTouchableOpacity accessibilityRole="button" onPress={toggle} style={styles.fold}>
        <Text style={texts.note}>
          {`${isFold ? t.checklist_expand_detail : t.collapse} `}
          <Icon name={isFold ? 'angle-down' : 'angle-up'} size={12} color={Colors.text_lv3} />
        </Text>
      </QvTouchableOpacity>
    </View>
  );
}

/** What part of all each count is. */
function ChecklistProgressBar({ items }: { items: { title: string; count: number; color: string }[] }) {
  // Counts of zero go from both the bar and the legend. The others become flex weights, so no
  // percentages are needed: 3 due, 1 done and 0 overdue give two parts, of three quarters and one
  // quarter.
  const shown = items.filter(({ count }) => count);
  // With all counts at zero there is nothing to divide, and the card goes without bar and legend.
  if (!shown.length) return null;
  return (
    <View style={{ gap: 10 }}>
      <View style={styles.bar}>
        {shown.map(({ title, count, color }) => (
          <View key={title} style={{ flex: count, backgroundColor: color }} />
        ))}
      </View>
      <View style={[styles.row, styles.legend]}>
        {shown.map(({ title, count, color }) => (
          <View key={title} style={[styles.row, { gap: 5 }]}>
            <View style={[styles.square, { backgroundColor: color }]} />
            <Text style={texts.note}>{`${title} ${count}`}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/** The scale ends at the first of these that nothing exceeds. */
const scales = [5, 10, 20, 100];

function LastSevenDaysPanel({ statisticsTab: { added, finished } }: { statisticsTab: StatisticsTab }) {
  // The place in the segmented control: 0 is what was added, 1 what was finished.
  const [active, setActive] = useState(0);
  const { t } = I18n;
  // An average of 0 is later left out of the chart, so no line is drawn along the bottom.
  const { average, user } = active ? finished : added;
  // The average counts too, since it may lie above all of the user's days and its line has to fit.
  // Without any days it alone decides.
  const highest = Math.max(average, ...user.map(({ num }) => num));
  // With a highest value of 7 the scale ends at 10, and its six marks are 0, 2, 4, 6, 8 and 10.
  // Above 100 it stays at 100.
  const top = scales.find(scale => highest <= scale) ?? 100;
  // Taken from the added series whichever one is shown, so the month below the chart doesn't
  // change with the switch. Without any days it is undefined, and the month is left out.
  const first = added.user[0]?.day;
  // In UTC like the day labels; in local time, midnight UTC on 1 March would read as February
  // anywhere west of it. Chinese uses the month's number instead.
  const month = first && toDate(first).toLocaleString('en-US', { month: 'short', timeZone: 'UTC' });
  return (
    <View style={{ gap: 12 }}>
      <View style={styles.row}>
        <Text style={texts.note}>{t.checklist_recent_7_Days}</Text>
        <SegmentedControl
          values={[t.checklist_total_added, t.checklist_done]}
          selectedIndex={active}
          tintColor={blue}
          onChange={setActive}
          itemStyle={styles.segment}
          itemTextStyle={{ fontSize: 10 }}
        />
      </View>
      <ValueChart
        type="line"
        width={screen.width - 2 * pageEdge - 24}
        height={230}
        color="#bad5ee"
        pointColor={Colors.tag}
        scale={[0, 1, 2, 3, 4, 5].map(step => (step * top) / 5)}
        average={average ? { value: average, label: `${t.checklist_average}: ${average.toFixed(2)}` } : undefined}
        data={user.map(({ day, num }) => ({ label: formatTime(day, 'DD', 'utc'), value: num }))}
      />
      {first && (
        <Text style={[texts.note, styles.month]}>
          {I18n.isChinese ? `${Number(formatTime(first, 'MM', 'utc'))}月` : month}
        </Text>
      )}
    </View>
  );
}

interface RowProps {
  title: string;
  /**
   * Motivation and execution both fit here, as each has a score and a rank of its own beside its
   * other figures.
   */
  of: { score: number; rank: number };
  /**
   * The titles serve as React keys, so they must differ within a row. A value may be text already,
   * as the completeness is after `exactPercent`.
   */
  cells: [title: string, value: string | number][];
}

/**
 * The score cell comes first and shares the row's width equally with the others; a long value
 * shrinks to stay on one line.
 */
const ScoreFigureRow = ({ title, of, cells }: RowProps) => (
  <View style={{ gap: 10 }}>
    <Text style={styles.heading}>{title}</Text>
    <View style={styles.cells}>
      <View style={[styles.cell, styles.score]}>
        <Text style={styles.white}>
          {`${I18n.t.checklist_rating} `}
          <Text style={{ fontSize: 16 }}>{of.score}</Text>
        </Text>
        <Text style={[styles.white, { fontSize: 8 }]}>{`${I18n.t.checklist_ranking}  ${of.rank}`}</Text>
      </View>
      {cells.map(([label, value]) => (
        <View key={label} style={styles.cell}>
          <Text style={styles.value} numberOfLines={1} adjustsFontSizeToFit>
            {value}
          </Text>
          <Text style={styles.label}>{label}</Text>
        </View>
      ))}
    </View>
  </View>
);

/**
 * `bar` and `cells` hide their overflow so that the coloured parts inside follow the rounded
 * corners. `month` is taken out of the flow and lies over the chart's lower left corner, so
 * showing it doesn't change the panel's height.
 */
const styles = StyleSheet.create({
  card: { gap: 16 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  bar: { height: 15, flexDirection: 'row', borderRadius: 3, overflow: 'hidden' },
  legend: { justifyContent: 'flex-start', gap: 20 },
  square: { width: 10, height: 10, borderRadius: 2 },
  segment: { paddingHorizontal: 8, paddingVertical: 5 },
  month: { position: 'absolute', bottom: 2, left: 0 },
  heading: { ...texts.note, fontWeight: 'bold', color: Colors.text_lv1 },
  cells: { flexDirection: 'row', gap: 5, borderRadius: 3, overflow: 'hidden' },
  cell: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    paddingVertical: 10,
    paddingHorizontal: 2,
    backgroundColor: '#f8f8f8',
  },
  score: { backgroundColor: blue },
  white: { fontSize: 10, lineHeight: 16, color: '#fff' },
  value: { fontSize: 16, lineHeight: 20, color: Colors.text_lv2 },
  label: { fontSize: 10, lineHeight: 14, textAlign: 'center', color: Colors.text_lv3 },
  fold: { alignSelf: 'center', minHeight: 32, justifyContent: 'center' },
});
