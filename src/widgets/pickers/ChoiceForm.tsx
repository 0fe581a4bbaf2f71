import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { I18n } from '#/i18n/I18n';
import { Backdrop } from '#/widgets/frame/Backdrop';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { type Choice, OptionChips } from './OptionChips';

/** Several choices as chips, over the buttons that drop or apply them. */
export const ChoiceForm = <T extends { key: string; title: string }>({
  title,
  choices,
  onReset,
  onApply,
}: {
  title?: string;
  choices: Choice<T>[];
  onReset: () => void;
  onApply: () => void;
}) => (
  <>
    <ScrollView contentContainerStyle={styles.choices}>
      {title && <Text style={styles.title}>{title}</Text>}
      {choices.map(choice => (
        <OptionChips key={choice.title} {...choice} />
      ))}
    </ScrollView>
    <View style={styles.buttons}>
      <QvTouchableOpacity accessibilityRole="button" style={styles.reset} onPress={onReset}>
        <Text style={styles.resetText}>{I18n.t.opportunity_v2_reset}</Text>
      </QvTouchableOpacity>
      <QvTouchableOpacity accessibilityRole="button" style={styles.ok} onPress={onApply}>
        <Text style={styles.okText}>{I18n.t.opportunity_v2_ok}</Text>
      </QvTouchableOpacity>
    </View>
  </>
);

/** Stands at the right edge, over the dimmed screen. */
export function Drawer({ onClose, children }: { onClose: () => void; children: ReactNode }) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Backdrop onClose={onClose} style={styles.layer}>
      <View style={[styles.drawer, { paddingTop: top, paddingBottom: bottom }]}>{children}</View>
    </Backdrop>
  );
}

const button = { height: 40, borderRadius: 4, alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  layer: { alignItems: 'stretch', justifyContent: 'flex-end', flexDirection: 'row' },
  drawer: { width: '85%', backgroundColor: '#fff' },
  choices: { padding: 16 },
  title: { marginBottom: 16, fontSize: 18, fontWeight: 'bold', color: '#333' },
  buttons: { flexDirection: 'row', gap: 10, padding: 16 },
  reset: { ...button, width: 100, backgroundColor: '#eee' },
  resetText: { color: '#333' },
  ok: { ...button, flex: 1, backgroundColor: '#333' },
  okText: { color: '#fff' },
});
