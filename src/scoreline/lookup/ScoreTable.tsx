/*
 * A table that scrolls in two directions: a vertical FlatList lies inside a horizontal ScrollView.
 * The headings are the list's first data item, a string among the score lines, which lets them
 * stick at the top while sliding sideways with the rows. The header above them is moved against
 * the slide by an animated value and so seems to stand still. Sorting is left to the caller: a
 * heading reports the wish, and the lines come back in their new order as props.
 */
import { memo, type ReactNode, type Ref, useState } from 'react';
import { ActivityIndicator, Animated, FlatList, type ScrollViewInstance, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { screen } from '#/core/screen';
import { Backdrop } from '#/widgets/frame/Backdrop';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity, QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import type { ScoreLine, Sorting } from './queries';

/**
 * Titles serve as React keys in headings and rows, so they must differ within one table.
 */
export interface Column {
  title: string;
  /** A missing number is 0 or -1. */
  cell: (line: ScoreLine) => string | number;
  /** A press shows the whole text, which may be longer than its cell. */
  isLong?: boolean;
  /** The heading sorts by this field. */
  field?: Sorting['field'];
}

interface Props {
  /** What slides. */
  ref: Ref<ScrollViewInstance>;
  /** What scrolls up and down. */
  listRef: Ref<FlatList>;
  columns: Column[];
  lines: readonly ScoreLine[];
  /** Scrolls away over the table, but doesn't slide with it. */
  header: ReactNode;
  sorting?: Sorting;
  onSort: (sorting: Sorting) => void;
  isLoading: boolean;
  onEndReached: () => void;
}

const textOf = (value: string | number) => {
  if (typeof value === 'string') return value || '-';
  // So 0 and -1 become "-", and 523.6 becomes "524".
  return value === 0 || value === -1 ? '-' : String(Math.round(value));
};

const WIDTH = 100;
/**
 * On a screen 390 wide, three columns get 130 each and fill it exactly. Five would get 78, so they
 * are held at 100, and the table is 500 wide and slides.
 */
const widthOf = (columns: Column[]) => Math.max(WIDTH, screen.width / columns.length);

/** Columns that needn't slide stand in the middle of their room. */
const isCentred = (columns: Column[]) => widthOf(columns) > WIDTH;
/**
 * Used by headings and rows alike; a width set in just one of them would put the columns out of
 * line.
 */
const cellStyle = (columns: Column[]) => [
  styles.cell,
  { width: widthOf(columns) },
  isCentred(columns) && styles.centred,
];

interface RowProps extends Pick<Props, 'columns'> {
  line: ScoreLine;
  onPressLong: (text: string) => void;
}

/**
 * Memoized, so loading another page doesn't redraw the rows already there. This works as long as
 * `columns` stays the same array; `onPressLong` is a state setter, whose identity React keeps.
 */
const Row = memo(({ line, columns, onPressLong }: RowProps) => (
  <View style={styles.row}>
    {columns.map(({ title, cell, isLong }) => {
      const text = textOf(cell(line));
      return (
        <QvTouchableWithoutFeedback key={title} disabled={!isLong} onPress={() => onPressLong(text)}>
          <View style={cellStyle(columns)}>
            <Text numberOfLines={3} style={[styles.text, isCentred(columns) && { textAlign: 'center' }]}>
              {text}
            </Text>
          </View>
        </QvTouchableWithoutFeedback>
      );
    })}
  </View>
));

/** Heading and rows slide sideways together where the columns need more room than the screen has. */
export function ScoreTable({ ref, listRef, columns, lines, header, sorting, onSort, isLoading, onEndReached }: Props) {
  // Kept in state so that the same animated value lives through all renders.
  const [slid] = useState(() => new Animated.Value(0));
  // Writes the horizontal offset into `slid`. Slid by 120, the content moves 120 to the left and
  // the header is shifted 120 to the right, which cancels out. The native driver does this without
  // a round trip through JavaScript, so the header doesn't lag behind.
  const [follow] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { x: slid } } }], { useNativeDriver: true }),
  );
  // An empty string means that the card is closed. `textOf` turns empty text into "-", so a
  // pressed cell has something to show.
  const [longText, showLongText] = useState('');
  return (
    <View style={styles.page}>
      <Animated.ScrollView
        ref={ref}
        horizontal
        bounces={false}
        directionalLockEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={follow}
      >
        <FlatList
          ref={listRef}
          style={{ width: widthOf(columns) * columns.length }}
          contentContainerStyle={styles.content}
          data={['headings', ...lines]}
          keyExtractor={(_, index) => String(index)}
          // Counted with the header, which comes first.
          stickyHeaderIndices={[1]}
          onEndReached={onEndReached}
          onEndReachedThreshold={0.2}
          ListHeaderComponent={
            <Animated.View style={{ width: screen.width, transform: [{ translateX: slid }] }}>{header}</Animated.View>
          }
          renderItem={({ item }) =>
            typeof item === 'string' ? (
              <Headings columns={columns} sorting={sorting} onSort={onSort} />
            ) : (
              <Row line={item} columns={columns} onPressLong={showLongText} />
            )
          }
        />
      </Animated.ScrollView>
      {isLoading && <ActivityIndicator color={Colors.spinner} style={styles.busy} />}
      <Backdrop visible={longText !== ''} onClose={() => showLongText('')}>
        <View style={styles.card}>
          <Text style={styles.longText}>{longText}</Text>
        </View>
      </Backdrop>
    </View>
  );
}

function Headings({ columns, sorting, onSort }: Pick<Props, 'columns' | 'sorting' | 'onSort'>) {
  /** Whether each field was last sorted from the highest score down; a press turns it round. */
  const [falling, setFalling] = useState({ [sorting?.field ?? '']: sorting?.desc });
  return (
    <View style={[styles.row, styles.headings]}>
      {columns.map(({ title, field }) => (
        <QvTouchableOpacity
          key={title}
          accessibilityRole={field && 'button'}
          disabled={!field}
          style={cellStyle(columns)}
          onPress={() => {
            // A field not sorted before has no entry, so its first press gives true, the highest
            // first. One that starts with `desc` true turns to false.
            const desc = !falling[field!];
            // The other fields keep their entries, so coming back to one turns round the direction
            // it had last.
            setFalling({ ...falling, [field!]: desc });
            onSort({ field: field!, desc });
          }}
        >
          <Text style={styles.heading}>{title}</Text>
          {field && (
            <View>
              {[false, true].map(desc => (
                <Icon
                  key={String(desc)}
                  name={desc ? 'caret-down' : 'caret-up'}
                  size={12}
                  color={field === sorting?.field && desc === sorting.desc ? Colors.themeRed : Colors.text_low}
                  style={styles.direction}
                />
              ))}
            </View>
          )}
        </QvTouchableOpacity>
      ))}
    </View>
  );
}

/**
 * Rows have a fixed height of 60, which holds the three lines of 17 that a cell may show, 51 in
 * all. `centred` evens out the side paddings, 15 and 4 otherwise, so that the text stands truly in
 * the middle.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  /** The last rows end above the button that floats there. */
  content: { paddingBottom: 90 },
  row: { flexDirection: 'row', height: 60, borderBottomWidth: 1, borderColor: Colors.separatorGray },
  cell: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingLeft: 15, paddingRight: 4 },
  centred: { justifyContent: 'center', paddingLeft: 4 },
  text: { flexShrink: 1, lineHeight: 17, color: Colors.text_lv1 },
  headings: { height: 50, borderBottomWidth: 0, backgroundColor: Colors.ground },
  heading: { flexShrink: 1, lineHeight: 17, fontWeight: 'bold', color: Colors.text_lv2 },
  direction: { height: 7, lineHeight: 7 },
  busy: { position: 'absolute', left: 0, right: 0, bottom: 8 },
  card: { maxWidth: '80%', padding: 12, borderRadius: 4, backgroundColor: '#fff' },
  longText: texts.rowTitle,
});
