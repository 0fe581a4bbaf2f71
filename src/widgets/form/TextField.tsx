import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTextInput } from '#/widgets/inputs/QvTextInput';
import { FieldFrame, type FrameProps, fieldStyles } from './FieldFrame';
import { type FieldProps, lengthOf } from './useForm';

type Input = Omit<ComponentProps<typeof QvTextInput>, keyof FieldProps<string> | 'onChangeText' | 'maxLength'>;

interface Props extends FieldProps<string>, FrameProps, Input {
  /** Takes whole numbers, with at most so many digits. */
  digits?: number;
  /** Takes numbers with a point. */
  decimal?: boolean;
  /** Shows how much of this length is used. `atMost` checks it. */
  counter?: number;
  /** Stands at the start of the line. */
  left?: ReactNode;
  /** Stands at the end of the line. */
  right?: ReactNode;
}

/** Some keyboards have a comma in the point's place. */
const decimalOf = (text: string) =>
  text
    .replaceAll(',', '.')
    .replace(/[^\d.]/g, '')
    .replace(/^(\d*\.)|\./g, '$1');

/** Takes one line of text, or several with `multiline`. */
export function TextField({
  value,
  onChange,
  digits,
  decimal,
  counter,
  left,
  right,
  label,
  labelStyle,
  isRequired,
  fault,
  style,
  ...input
}: Props) {
  function type(text: string) {
    if (digits) onChange(text.replace(/\D/g, '').slice(0, digits));
    else onChange(decimal ? decimalOf(text) : text);
  }
  const { multiline } = input;
  const length = lengthOf(value);
  return (
    <FieldFrame label={label} labelStyle={labelStyle} isRequired={isRequired} fault={fault}>
      <View style={multiline ? styles.box : fieldStyles.line}>
        {left}
        <QvTextInput
          accessibilityLabel={label}
          keyboardType={digits ? 'number-pad' : decimal ? 'decimal-pad' : undefined}
          {...input}
          value={value}
          onChangeText={type}
          style={[multiline ? styles.lines : styles.text, style]}
        />
        {right}
        {counter && (
          <Text style={[styles.counter, length > counter && styles.tooLong]}>
            {length > 0 && `${length}/`}
            {counter}
          </Text>
        )}
      </View>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  text: { flex: 1, minWidth: 0, height: 50, fontSize: 16 },
  box: { marginTop: 8, padding: 10, borderRadius: 4, backgroundColor: Colors.ground },
  lines: { minHeight: 90, fontSize: 16, lineHeight: 22, textAlignVertical: 'top' },
  counter: { ...texts.note, alignSelf: 'flex-end' },
  tooLong: { color: Colors.themeRed },
});
