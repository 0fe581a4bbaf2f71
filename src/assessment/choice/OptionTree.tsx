/*
 * Draws a tree of options level by level and keeps the opened class in view. Rows draws a line for
 * each option and, below each class, an Entries that draws Rows again for the next level once the
 * class is open. Each level measures its own lines, and a chain of "top" functions adds these
 * heights up to a place in the scroll view. Presses go straight to the shared choice, and the
 * small observers redraw from it, so no state passes back up through the tree.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentRef, memo, useRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import levels from '../options/levels.json';
import type { Choice } from './Choice';
import { ClassLine, TickLine } from './lines';
import type { Option } from './options';

interface Props {
  choice: Choice;
  /** Entries have a level in place of a tick. */
  isRated?: boolean;
  /** Rows that are off for a reason of the page's own. */
  isOff?: (option: Option) => boolean;
}

interface RowProps extends Props {
  option: Option;
}

/**
 * The start is a function because heights are known only after layout: it is worked out at the
 * moment of scrolling.
 */
interface RowsProps extends Props {
  /** How far down they begin. */
  top: () => number;
  scrollTo: (y: number) => void;
}

/** Scrolls through a tree of options. The class that the user opens moves to the top. A tick draws its own row alone. */
export const OptionTree = memo((props: Props) => {
  const view = useRef<ComponentRef<typeof ScrollView>>(null);
  // The call may come a frame late, when the view is already gone, and then does nothing.
  const scrollTo = (y: number) => view.current?.scrollTo({ y, animated: false });
  return (
    <ScrollView ref={view} showsVerticalScrollIndicator={false} contentContainerStyle={styles.end}>
      <Rows {...props} options={props.choice.options} top={() => 0} scrollTo={scrollTo} />
    </ScrollView>
  );
});

/**
 * Reads nothing observable itself, so neither a tick nor an opened class redraws the whole level.
 */
function Rows({ options, top, ...props }: RowsProps & { options: readonly Option[] }) {
  // Kept in a ref, as a new height needs no redraw. Only the line of a class is measured, not its
  // entries. If the lines measure 45 each and the level begins at 0, the third starts at 90 and
  // its entries at 135.
  const heights = useRef(new Map<Option, number>()).current;
  /** While the classes above it are closed, as they are when it opens. */
  const topOf = (option: Option) =>
    options.slice(0, options.indexOf(option)).reduce((sum, one) => sum + (heights.get(one) ?? 0), top());
  return options.map((option, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: keys repeat, and the rows never move
    <View key={index}>
      <View onLayout={event => heights.set(option, event.nativeEvent.layout.height)}>
        <Row {...props} option={option} />
      </View>
      {option.next.length > 0 && (
        <Entries {...props} option={option} top={() => topOf(option) + (heights.get(option) ?? 0)} />
      )}
    </View>
  ));
}

/**
 * The marker's y is the height of the class line above it, so subtracting it from the start of the
 * entries gives the top of the class: 135 - 45 = 90. Closing unmounts the entries with their
 * heights, and opening measures them again.
 */
const Entries = observer(({ option, ...props }: RowProps & RowsProps) =>
  props.choice.isOpen(option) ? (
    <>
      {/* Tells when the entries are there. Android scrolls before it has drawn them, and only as far as the page goes. */}
      <View
        onLayout={({ nativeEvent }) => requestAnimationFrame(() => props.scrollTo(props.top() - nativeEvent.layout.y))}
      />
      <Rows {...props} options={option.next} />
    </>
  ) : null,
);

const Row = observer(({ choice, option, isRated, isOff }: RowProps) => {
  // Either reason is enough. The row stays visible under a grey veil, which lets touches through,
  // so it is "disabled" that stops the press.
  const off = choice.isShut(option) || isOff?.(option);
  // The order decides: a class is never ticked or rated itself, and in a rated tree the row for
  // the whole class still gets a tick, not a level.
  const Kind = option.next.length ? ClassRow : isRated && !option.isWhole ? LevelRow : TickRow;
  return (
    <>
      <Kind choice={choice} option={option} off={off} />
      {off && <View style={styles.off} pointerEvents="none" />}
    </>
  );
});

/**
 * The kinds get the choice rather than ready values, so that each reads its own tick or level and
 * redraws alone.
 */
interface KindProps {
  choice: Choice;
  option: Option;
  off?: boolean;
}

const ClassRow = observer(({ choice, option, off }: KindProps) => (
  <ClassLine
    title={option.title}
    isOpen={choice.isOpen(option)}
    isInner={option.parent !== undefined}
    disabled={off}
    onPress={() => choice.turn(option)}
  />
));

/**
 * Indented on the third level only; a row to tick directly below a first-level class stays flush.
 */
const TickRow = observer(({ choice, option, off }: KindProps) => (
  <TickLine
    title={option.text ?? option.title}
    isTicked={choice.isTicked(option)}
    isInner={option.parent?.parent !== undefined}
    disabled={off}
    onPress={() => choice.toggle(option)}
  />
));

/**
 * A level serves both as key and as index, so the keys in the table must run from 0 in order. At
 * level 2 the segments 0, 1 and 2 are green with opacity 0.4, 0.6 and 0.8, and those above are
 * grey. A press on segment 0 takes the rating back, since level 0 does not count.
 */
const LevelRow = observer(({ choice, option, off }: KindProps) => {
  const level = choice.levelOf(option);
  return (
    <View style={styles.rated}>
      <View style={styles.words}>
        <Text style={styles.rate}>{option.title}</Text>
        <Text style={styles.level}>{levels[level]?.title}</Text>
      </View>
      <View style={styles.bar}>
        {levels.map(({ key, title }) => (
          <QvTouchableOpacity
            key={key}
            accessibilityRole="radio"
            accessibilityState={{ selected: key === level }}
            accessibilityLabel={`${option.title} ${title}`}
            disabled={off}
            onPress={() => choice.rate(option, key)}
            hitSlop={{ top: 12, bottom: 12 }}
            style={[
              styles.segment,
              { backgroundColor: key > level ? '#f2f2f2' : '#0c3', opacity: 0.4 + 0.2 * key },
              key === 0 && styles.first,
              key === levels.length - 1 && styles.last,
            ]}
          />
        ))}
      </View>
    </View>
  );
});

/**
 * The veil fills the wrapper around one line, so it does not cover the entries below a class.
 */
const styles = StyleSheet.create({
  end: { paddingBottom: 40 },
  off: { ...StyleSheet.absoluteFill, backgroundColor: '#000', opacity: 0.1 },
  rated: { paddingVertical: 10, paddingHorizontal: 30, backgroundColor: '#fff' },
  words: { flexDirection: 'row', justifyContent: 'space-between', gap: 10 },
  rate: { ...texts.text, flexShrink: 1, color: Colors.text_lv3 },
  level: { ...texts.text, color: Colors.text_lv3 },
  bar: { flexDirection: 'row', gap: 1, height: 20, marginTop: 10 },
  segment: { flex: 1, height: 20 },
  first: { borderTopLeftRadius: 10, borderBottomLeftRadius: 10 },
  last: { borderTopRightRadius: 10, borderBottomRightRadius: 10 },
});
