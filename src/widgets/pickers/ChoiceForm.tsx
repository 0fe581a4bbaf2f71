/*
 * Lays out a form of choices and the drawer that can hold it. The form keeps no state: each chip
 * reports to its own choice, and the two buttons report to the caller. The constants between the
 * two components work out a chip width that fits whole rows into the drawer.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { BOTTOM_INSET, STATUSBAR_HEIGHT } from '#/core/platform';
import { screen } from '#/core/screen';
import { I18n } from '#/i18n/I18n';
import { Backdrop } from '#/widgets/frame/Backdrop';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { type Choice, OptionChips } from './OptionChips';

/** Several choices as chips, over the buttons that drop or apply them. */
export const ChoiceForm = <T extends { key: string; title: string }>({
  title,
  choices,
  chipWidth,
  color = Colors.text_lv1,
  onReset,
  onApply,
}: {
  title?: string;
  /**
   * Titles serve as React keys here, so they must differ from one another.
   */
  choices: Choice<T>[];
  /**
   * Without it the chips keep the default width of `Chip`.
   */
  chipWidth?: number;
  /** Of chosen chips and the button that applies them. */
  color?: string;
  onReset: () => void;
  onApply: () => void;
}) => (
  <>
    <ScrollView contentContainerStyle={styles.choices}>
      {title && <Text style={styles.title}>{title}</Text>}
      {choices.map(choice => (
        <OptionChips key={choice.title} chipWidth={chipWidth} color={color} {...choice} />
      ))}
    </ScrollView>
    <View style={styles.buttons}>
      <QvTouchableOpacity accessibilityRole="button" style={styles.reset} onPress={onReset}>
        <Text style={styles.resetText}>{I18n.t.opportunity_v2_reset}</Text>
      </QvTouchableOpacity>
      <QvTouchableOpacity accessibilityRole="button" style={[styles.ok, { backgroundColor: color }]} onPress={onApply}>
        <Text style={styles.okText}>{I18n.t.opportunity_v2_ok}</Text>
      </QvTouchableOpacity>
    </View>
  </>
);

/**
 * Worked out once, when the module loads.
 */
const drawerWidth = 0.85 * screen.width;
/**
 * Takes off the padding of `choices` at both sides, so the two numbers have to change together.
 */
const room = drawerWidth - 2 * 16;
/**
 * Must equal the gap between chips in `OptionChips`, or the rows no longer come out even.
 */
const gap = 8;
/**
 * A row of n chips has n - 1 gaps, so one gap is added to the room before dividing. On a screen
 * 400 wide the drawer is 340 and the room 308: 316 / 98 gives 3 columns, and chips of 105 - 8 = 97
 * take 307 with their gaps.
 */
const columns = Math.floor((room + gap) / (90 + gap));
/** At least as wide as other chips, so that their rows fill the drawer. */
export const drawerChip = Math.floor((room + gap) / columns) - gap;

/** Stands at the right edge, over the dimmed screen. */
export function Drawer({ onClose, children }: { onClose: () => void; children: ReactNode }) {
  return (
    <Backdrop onClose={onClose} style={styles.layer}>
      <View style={styles.drawer}>{children}</View>
    </Backdrop>
  );
}

const button = { height: 40, borderRadius: 4, alignItems: 'center', justifyContent: 'center' } as const;

/**
 * In `layer`, the row direction makes `flex-end` push the drawer to the right, and `stretch` gives
 * it the full height.
 */
const styles = StyleSheet.create({
  layer: { alignItems: 'stretch', justifyContent: 'flex-end', flexDirection: 'row' },
  drawer: { width: drawerWidth, paddingTop: STATUSBAR_HEIGHT, paddingBottom: BOTTOM_INSET, backgroundColor: '#fff' },
  choices: { padding: 16 },
  title: { ...texts.pageTitle, marginBottom: 16 },
  buttons: { flexDirection: 'row', gap: 10, padding: 16 },
  reset: { ...button, width: 100, backgroundColor: Colors.ground },
  resetText: { color: Colors.text_lv1 },
  ok: { ...button, flex: 1 },
  okText: { color: '#fff' },
});
