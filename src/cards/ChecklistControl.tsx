/*
 * Shows one button whose picture, label and effect depend on whether `useChecklist` has an `id`
 * for the item: with one it opens, without one it adds. Adding goes straight to `confirm` or
 * through `ChecklistAddModal` first, and both ways end in `add`, whose result decides whether a +1
 * fades in and out. While the hook is busy, an item with a question has a spinner in place of the
 * button; one without keeps the button, disabled, and blanks the count.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import {
  ActivityIndicator,
  Animated,
  Image,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '#/core/colors';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { ChecklistAddModal } from './ChecklistAddModal';
import { type Listed, useChecklist } from './useChecklist';

interface Props extends Listed {
  /** Asks first, and names the item's kind and the checklist. Without it a press adds at once. */
  question?: { opportunityKind: string; chekclistKind: string; deadlines?: string[] };
  /** Guests may open a checklist that is there. */
  opensForGuests?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Puts an item on a checklist or opens the one on which it is, beside the number of all checklists that have it. */
export const ChecklistControl = observer(({ question, opensForGuests, style, ...listed }: Props) => {
  const appState = useAppState();
  const { id, count, busy, add, refresh, open } = useChecklist(listed);
  const [isAsking, setAsking] = useState(false);
  // Mounts `PlusOne`, which sets it back to false at its end, so that the next addition mounts it
  // again and replays the animation.
  const [hasAdded, setAdded] = useState(false);

  // Closes the question before it waits, so the dialog is gone while the request runs. A false
  // result from `add` shows no +1.
  async function confirm(deadline?: string) {
    setAsking(false);
    setAdded(await add(deadline));
  }
  // Opening for guests has to be tested first, since everything after it goes through
  // `withAccount`. With a question and no `id`, the press merely shows the dialog, and nothing is
  // added until that is confirmed.
  function press() {
    if (id && opensForGuests) return open();
    withAccount(appState, () => (id ? open() : question ? setAsking(true) : confirm()), { onSuccessful: refresh });
  }
  return (
    <View style={[styles.row, style]}>
      {hasAdded && <PlusOne onEnd={() => setAdded(false)} />}
      {busy && question ? (
        <ActivityIndicator color={Colors.spinner} style={styles.button} />
      ) : (
        <QvTouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={
            id ? I18n.t.checklist_see_your_task_checklist : I18n.t.checklist_add_to_your_task_checklist
          }
          disabled={busy}
          onPress={press}
          style={styles.button}
        >
          <Image source={picture(id ? 'opportunity_see' : 'opportunity_add')} />
        </QvTouchableOpacity>
      )}
      <Text style={styles.small}>{busy && !question ? '' : count}</Text>
      {question && (
        <ChecklistAddModal {...question} visible={isAsking} onPress={confirm} onCancel={() => setAsking(false)} />
      )}
    </View>
  );
});

/** Appears for a moment. */
function PlusOne({ onEnd }: { onEnd: () => void }) {
  // The initializer function makes one value for each mount; a fresh one in every render would cut
  // the view off from the running animation.
  const [opacity] = useState(() => new Animated.Value(0));
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => {
    const fade = (toValue: number) => Animated.timing(opacity, { toValue, duration: 300, useNativeDriver: true });
    const run = Animated.sequence([fade(1), Animated.delay(1200), fade(0)]);
    // Stopping the animation reports `finished` as false, so an unmount in the middle does not
    // call `onEnd`. A full run takes 300 + 1200 + 300 = 1800 ms.
    run.start(({ finished }) => finished && onEnd());
    return run.stop;
  }, []);
  return <Animated.Text style={[styles.small, styles.plus, { opacity }]}>+1</Animated.Text>;
}

/**
 * The +1 is positioned absolutely so that its coming and going does not shift the row, and
 * `minWidth` holds the place of the count while that is blank.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  small: { ...texts.note, minWidth: 16 },
  plus: { position: 'absolute', left: -13 },
});
