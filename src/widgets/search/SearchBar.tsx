/*
 * Wraps `ClearableInput` in a grey pill and settles who owns the text: the caller, if it gives
 * `value`, else the state in here. Typing and the clearing control meet in `change`, which stores
 * the text and reports it. The ref offers only a few methods of the inner field.
 */
import { type ComponentProps, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type TextInputInstance, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { pageEdge } from '#/widgets/frame/sharedStyles';
import { Icon } from '#/widgets/icons/Icon';
import { type QvTextInput, useBlurWithKeyboard } from '#/widgets/inputs/QvTextInput';
import { ClearableInput } from './ClearableInput';

export type SearchBarRef = Pick<TextInputInstance, 'focus' | 'blur' | 'clear' | 'isFocused'>;

interface Props extends Omit<ComponentProps<typeof QvTextInput>, 'onSubmitEditing' | 'style' | 'ref'> {
  onSubmitEditing: (text: string) => void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<SearchBarRef>;
}

/** A grey search field that reports every change. Without `value` it keeps what the user types. */
export function SearchBar({ value, onChangeText, onSubmitEditing, style, ref, ...field }: Props) {
  const [typed, setTyped] = useState('');
  // An empty `value` still counts as given; only null or undefined hands the text over to `typed`.
  const text = value ?? typed;
  const input = useRef<TextInputInstance>(null);
  useBlurWithKeyboard(input);
  // The methods look up the field when they are called, so they do nothing, or answer false, while
  // none is mounted.
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
    isFocused: () => input.current?.isFocused() ?? false,
    // Unlike the control in the field, this doesn't go through `change`. An owner that gives
    // `value` has to empty that itself.
    clear() {
      input.current?.clear();
      setTyped('');
    },
  }));
  const change = (next: string) => {
    setTyped(next);
    onChangeText?.(next);
  };
  // What stands before `field` in the input is a default that callers can replace, such as the
  // return key. The ref, text and handlers come after it and can't be overridden.
  return (
    <View style={[styles.row, style]}>
      <View style={styles.pill}>
        <Icon name="search" size={18} color={Colors.text_lv3} />
        <ClearableInput
          returnKeyType="search"
          {...field}
          ref={input}
          value={text}
          onChangeText={change}
          onSubmitEditing={({ nativeEvent }) => onSubmitEditing(nativeEvent.text)}
          style={styles.field}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  pill: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 34,
    marginHorizontal: pageEdge,
    paddingHorizontal: 10,
    borderRadius: 18,
    backgroundColor: '#F0F1F3',
  },
  field: { marginLeft: 8, marginRight: 4 },
});
