/*
 * Offers a few options as a radio group and hands the key of the pressed one to `onChange`. It
 * holds no state: `value` decides which option looks selected, so a press shows only once the
 * owner passes the new value back. Chips and rings get the same props and differ only in looks.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Chip } from '#/widgets/pickers/OptionChips';
import { FieldFrame, type FrameProps } from './FieldFrame';
import type { FieldProps } from './useForm';

/**
 * `key` is what a form keeps, `title` what the user reads.
 */
export interface Option<K = string> {
  key: K;
  title: string;
}

/** Options that are kept by the words they show. */
export const byTitle = (...titles: string[]): Option[] => titles.map(title => ({ key: title, title }));

/**
 * `value` may be null or undefined while nothing is chosen, but `onChange` gives only keys of
 * options: a press cannot undo a choice.
 */
interface Props<K> extends FrameProps, Omit<FieldProps<K | null | undefined>, 'onChange'> {
  options: readonly Option<K>[];
  onChange: (key: K) => void;
  /** Rings stand before the titles, in place of chips around them. */
  rings?: boolean;
}

/** One of a few choices, all in sight. */
export const ChipsField = <K,>({ options, value, onChange, rings, ...frame }: Props<K>) => (
  <FieldFrame {...frame}>
    <View accessibilityRole="radiogroup" accessibilityLabel={frame.label} style={styles.options}>
      {options.map(({ key, title }) => {
        // The strict comparison keeps `false` apart from no answer: with the keys true and false,
        // an undefined value selects neither. Keys must also differ as strings, because
        // `String(key)` tells the elements apart.
        const choice = { title, selected: key === value, onPress: () => onChange(key) };
        return rings ? (
          <Ring key={String(key)} {...choice} />
        ) : (
          <Chip key={String(key)} {...choice} color={Colors.themeRed} role="radio" />
        );
      })}
    </View>
  </FieldFrame>
);

const Ring = ({ title, selected, onPress }: { title: string; selected: boolean; onPress: () => void }) => (
  <QvTouchableOpacity accessibilityRole="radio" accessibilityState={{ selected }} onPress={onPress} style={styles.row}>
    <View style={styles.ring}>{selected && <View style={styles.dot} />}</View>
    <Text style={texts.text}>{title}</Text>
  </QvTouchableOpacity>
);

const styles = StyleSheet.create({
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 36, marginRight: 20 },
  ring: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 10,
    borderColor: Colors.themeRed,
  },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: Colors.themeRed },
});
