/*
 * Shows a list of chosen things as chips, each of which takes itself out when pressed, over a link
 * that opens the place for choosing more. The list belongs to the owner: a chip calls `onChange`
 * with a new array that lacks it, and adding happens outside, from what `onPress` opens.
 */
import type { ComponentProps } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { FieldFrame, fieldStyles } from './FieldFrame';
import { LinkField } from './LinkField';
import type { FieldProps } from './useForm';

/**
 * `key` is the identity: `including` compares it strictly, and the chips use it as a string, so
 * two things must not share one.
 */
interface Named {
  key: unknown;
  name: string;
}

type Props<T extends Named> = FieldProps<T[]> & Omit<ComponentProps<typeof LinkField>, 'value'>;

/** With one more at the end, unless it is there already. */
export const including = <T extends Named>(chosen: T[], one: T) =>
  chosen.some(({ key }) => key === one.key) ? chosen : [...chosen, one];

/**
 * Several things that are chosen elsewhere, such as in a search: the form adds one by `including`. A press on one takes
 * it out.
 */
export function LinksField<T extends Named>({ value, onChange, ...link }: Props<T>) {
  // An empty list looks like a single link with its placeholder. Once something is chosen, the
  // placeholder serves only as a spoken name where there is no label.
  if (!value.length) return <LinkField {...link} />;
  const { icon = 'angle-right', onPress, ...frame } = link;
  return (
    <FieldFrame {...frame}>
      <View style={fieldStyles.line}>
        <QvTouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={frame.label ?? frame.placeholder}
          onPress={() => {
            Keyboard.dismiss();
            onPress();
          }}
          style={styles.link}
        >
          <Icon name={icon} size={20} color={Colors.text_lv3} />
        </QvTouchableOpacity>
        <View style={styles.chosen}>
          {value.map(one => (
            <QvTouchableOpacity
              key={String(one.key)}
              accessibilityRole="button"
              onPress={() => onChange(value.filter(other => other !== one))}
              style={styles.chip}
            >
              <Text style={styles.name}>{one.name}</Text>
              <Icon name="close" size={12} color={Colors.text_lv3} />
            </QvTouchableOpacity>
          ))}
        </View>
      </View>
    </FieldFrame>
  );
}

/**
 * `link` fills the line and is rendered before the chips, so it lies under them. `box-none` lets a
 * press between chips through to it, and the right margin of 30 keeps the chips off its icon of
 * 20.
 */
const styles = StyleSheet.create({
  link: { ...StyleSheet.absoluteFill, alignItems: 'flex-end', justifyContent: 'center' },
  chosen: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    marginRight: 30,
    paddingVertical: 8,
    pointerEvents: 'box-none',
  },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: '100%',
    minHeight: 32,
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 16,
    backgroundColor: Colors.ground,
  },
  name: { ...texts.text, flexShrink: 1 },
});
