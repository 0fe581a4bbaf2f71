/*
 * Shows a tree to tick, with a bar that counts what is chosen and finishes the step. The page
 * makes one choice and shares it with the tree, which writes the ticks, while the page reads back
 * what counts of them. A press on the count lays the chosen options over the tree as chips, and a
 * press on a chip unticks its option. Finishing hands the chosen rows to the caller, or shows a
 * hint when nothing is chosen and the caller gave one.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { BOTTOM_INSET } from '#/core/platform';
import { useAction } from '#/core/useAction';
import { useBackKey } from '#/core/useBackKey';
import { I18n } from '#/i18n/I18n';
import { QvTouchableOpacity, QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { type Hint, showHint } from '../frame/hint';
import { blue, Step, StepBar, type StepProps } from '../frame/Step';
import { Choice } from './Choice';
import { OptionTree } from './OptionTree';
import type { Option } from './options';

interface Props extends StepProps {
  /**
   * Read on the first draw only, like the ticked keys: a later change of either does not reach the
   * choice.
   */
  options: readonly Option[];
  /** The keys of what is ticked from the start. */
  ticked?: readonly string[];
  /** Told when nothing is chosen; with `true` the user may go on all the same, without it not. */
  ifNone?: Hint | true;
  /** Keeps or sends the choice, and leads on. The screen is covered meanwhile, and a failure is told. */
  onDone: (chosen: Option[]) => unknown;
}

/** A step where the user ticks any number of options. */
export const ChoosingPage = observer(({ options, ticked, ifNone, onDone, ...step }: Props) => {
  // The initializer runs once, so the ticks outlast each redraw. A choice made in the body would
  // start empty every time.
  const [choice] = useState(() => new Choice(options, ticked));
  const [isListed, list] = useState(false);
  const done = useAction(onDone);
  // Reading these here redraws the page when a tick changes them. The tree is memoized and gets
  // the same choice each time, so it does not redraw along with the page.
  const { chosen, isNone } = choice;
  // A hint keeps the button alive with nothing chosen, since it is the press that shows it.
  // Without "ifNone" the button stays off until something is ticked.
  const isReady = chosen.length > 0 || isNone || ifNone !== undefined;

  function finish() {
    // When "none of these" is ticked, or "ifNone" is true and nothing is chosen, the caller gets
    // an empty array and has to cope with it.
    if (chosen.length || isNone || ifNone === true) done.run(chosen);
    else if (ifNone) showHint(ifNone);
  }
  return (
    <Step
      {...step}
      busy={done.busy}
      bar={
        <StepBar>
          <QvTouchableOpacity
            accessibilityRole="button"
            disabled={!chosen.length}
            onPress={() => list(!isListed)}
            style={styles.chosen}
          >
            <Text style={styles.word}>{I18n.t.CP_career_check_the_selected}</Text>
            <View style={styles.badge}>
              <Text style={styles.count}>{chosen.length}</Text>
            </View>
          </QvTouchableOpacity>
          <QvTouchableOpacity accessibilityRole="button" disabled={!isReady} onPress={finish} style={styles.done}>
            <View style={styles.darker} />
            <Text style={[styles.word, !isReady && styles.off]}>{I18n.t.CP_career_done}</Text>
          </QvTouchableOpacity>
        </StepBar>
      }
    >
      <OptionTree choice={choice} />
      {isListed && chosen.length > 0 && (
        <Chips
          chosen={chosen}
          onPress={option => {
            // Unlike a toggle, this leaves the open classes of the tree as they are. Taking back a
            // whole class can bring back the entries ticked before it, so the list may grow from
            // one chip to several.
            choice.untick(option);
            // The choice is read afresh, as "chosen" still holds the rows from before the press.
            // Without this reset the list would pop up again by itself at the next tick.
            if (!choice.chosen.length) list(false);
          }}
          onClose={() => list(false)}
        />
      )}
    </Step>
  );
});

interface ChipsProps {
  /**
   * Never empty here, since the page draws the chips only when something is chosen.
   */
  chosen: Option[];
  onPress: (option: Option) => void;
  onClose: () => void;
}

/** What has been chosen, each to take back. */
function Chips({ chosen, onPress, onClose }: ChipsProps) {
  // Chips are mounted only while the list shows, so the hook is in use just for that time.
  useBackKey(() => onClose());
  return (
    <View style={styles.veil}>
      <QvTouchableWithoutFeedback accessibilityRole="button" accessibilityLabel={I18n.t.close} onPress={onClose}>
        <View style={styles.outside} />
      </QvTouchableWithoutFeedback>
      <ScrollView style={styles.panel} contentContainerStyle={styles.chips} showsVerticalScrollIndicator={false}>
        {chosen.map(option => (
          <QvTouchableOpacity
            key={`${option.parent?.key} ${option.key}`}
            accessibilityRole="button"
            onPress={() => onPress(option)}
            style={styles.chip}
          >
            <Text style={styles.chipText}>{option.title}</Text>
            <Icon name="times" size={14} color="#fff" />
          </QvTouchableOpacity>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The panel shrinks and scrolls when there are many chips, while the area outside keeps at least
 * 20 points, so a strip to close the list by remains.
 */
const styles = StyleSheet.create({
  chosen: { flex: 1, height: 50, paddingLeft: 15, flexDirection: 'row', alignItems: 'center' },
  done: { width: 93, height: 50, alignItems: 'center', justifyContent: 'center' },
  /** Goes down through the home indicator, as the bar does. */
  darker: { position: 'absolute', top: 0, bottom: -BOTTOM_INSET, left: 0, right: 0, backgroundColor: '#2681e2' },
  word: { fontSize: 16, fontWeight: 'bold', color: '#fff' },
  off: { opacity: 0.5 },
  badge: { alignSelf: 'flex-start', minWidth: 24, marginTop: 9, borderRadius: 7, backgroundColor: '#fff' },
  count: { fontSize: 11, lineHeight: 14, textAlign: 'center', color: blue },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  outside: { flexGrow: 1, minHeight: 20 },
  panel: { flexGrow: 0, flexShrink: 1, backgroundColor: '#fff' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 5, paddingBottom: 20 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 30,
    maxWidth: '95%',
    marginTop: 20,
    marginHorizontal: 10,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 3,
    backgroundColor: Colors.themeBlue,
  },
  chipText: { flexShrink: 1, fontSize: 14, color: '#fff' },
});
