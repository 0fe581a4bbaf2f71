/*
 * Shows a text field whose text belongs to the owner. Typing and the clearing control both go
 * through `onChangeText`, so the owner needs no separate handling for a cleared field.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Colors } from '#/core/colors';
import { testLabel } from '#/core/platform';
import { Icon } from '#/widgets/icons/Icon';
import { QvTextInput } from '#/widgets/inputs/QvTextInput';

/**
 * Both are required: `value` decides whether the control is there, and the control only reports an
 * empty text, which the owner must store.
 */
interface Props extends ComponentProps<typeof QvTextInput> {
  value: string;
  onChangeText: (text: string) => void;
}

/** A text field that fills its row, with a control that empties it. */
export const ClearableInput = ({ style, ...field }: Props) => (
  <View style={styles.row}>
    <QvTextInput {...field} style={[styles.field, style]} />
    {field.value !== '' && (
      <TouchableOpacity {...testLabel('test_clear_text')} hitSlop={10} onPress={() => field.onChangeText('')}>
        <Icon name="times-circle" size={16} color={Colors.text_low} />
      </TouchableOpacity>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  field: { flex: 1, minWidth: 0, alignSelf: 'stretch' },
});
