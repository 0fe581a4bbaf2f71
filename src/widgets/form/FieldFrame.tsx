import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { Colors } from '#/core/colors';
import { texts } from '#/widgets/frame/sharedStyles';

export interface FrameProps {
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  /** Marks the label. Whether there must be an answer is up to the form's checks. */
  isRequired?: boolean;
  fault?: string;
}

/** A field under its label, over what is wrong with it. */
export const FieldFrame = ({
  label,
  labelStyle,
  isRequired,
  fault,
  children,
}: FrameProps & { children: ReactNode }) => (
  <View style={{ marginTop: label ? 20 : 10 }}>
    {label && (
      <Text style={[styles.label, labelStyle]}>
        {label}
        {isRequired && <Text style={styles.mark}> *</Text>}
      </Text>
    )}
    {children}
    {fault && (
      <Text accessibilityLiveRegion="polite" style={styles.fault}>
        {fault}
      </Text>
    )}
  </View>
);

const text = { ...texts.rowTitle, flex: 1, paddingVertical: 10 } as const;

export const fieldStyles = StyleSheet.create({
  /** What most fields stand on. */
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 50,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.text_low,
  },
  text,
  placeholder: { ...text, color: Colors.text_lv3 },
});

const styles = StyleSheet.create({
  label: { ...texts.text, color: Colors.text_lv2 },
  mark: { color: Colors.themeRed },
  fault: { ...texts.note, marginTop: 6, color: Colors.themeRed },
});
