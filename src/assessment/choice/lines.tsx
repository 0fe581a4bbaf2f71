/*
 * Draws the two kinds of line that a list of options is made of: one that unfolds and one with a
 * mark. Both hold no state: the caller says whether they are open or ticked and changes that in
 * "onPress". What they do not use themselves, such as "disabled", goes on to the touchable.
 */
import { StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { blue } from '../frame/Step';

interface Props {
  title: string;
  /** Stands below a row of the first level. */
  isInner?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** Opens and closes what belongs to a class. */
export const ClassLine = ({ title, isOpen, isInner, ...press }: Props & { isOpen: boolean }) => (
  <QvTouchableOpacity
    accessibilityRole="button"
    accessibilityState={{ expanded: isOpen }}
    style={[styles.row, styles.class, isInner && styles.inner]}
    {...press}
  >
    <Text style={[styles.title, isOpen && styles.on]}>{title}</Text>
    <Icon name={isOpen ? 'angle-up' : 'angle-down'} size={20} color={isOpen ? blue : Colors.text_lv1} />
  </QvTouchableOpacity>
);

/**
 * The outer keys double as accessibility roles, so the mark on screen and the role read out cannot
 * differ.
 */
const marks = {
  checkbox: { on: 'check-square-o', off: 'square-o' },
  radio: { on: 'dot-circle-o', off: 'circle-o' },
} as const;

/** Something to tick, or as "radio" the one to choose among several. */
export const TickLine = ({
  title,
  isTicked,
  role = 'checkbox',
  isInner,
  ...press
}: Props & { isTicked: boolean; role?: keyof typeof marks }) => (
  <QvTouchableOpacity
    accessibilityRole={role}
    accessibilityState={{ checked: isTicked }}
    style={[styles.row, isInner && styles.inner]}
    {...press}
  >
    <Icon
      name={marks[role][isTicked ? 'on' : 'off']}
      size={15}
      color={isTicked ? blue : Colors.text_low}
      style={styles.box}
    />
    <Text style={[styles.title, isTicked && styles.on]}>{title}</Text>
  </QvTouchableOpacity>
);

/**
 * A class moves up by 1 so that its top border lies on the bottom border of the class above, and
 * the two show as one line. The inner left padding wins over the horizontal one and leaves the
 * right edge alone.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 46,
    paddingVertical: 8,
    paddingHorizontal: pageEdge,
    backgroundColor: '#fff',
  },
  class: { marginTop: -1, borderTopWidth: 1, borderBottomWidth: 1, borderColor: Colors.separatorGray },
  title: { ...texts.rowTitle, flex: 1, color: Colors.text_lv2 },
  on: { color: blue },
  inner: { paddingLeft: 30 },
  box: { width: 32 },
});
