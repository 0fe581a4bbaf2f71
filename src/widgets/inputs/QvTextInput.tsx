import {
  type ComponentProps,
  createContext,
  useContext,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { StyleSheet, TextInput, type TextInputInstance } from 'react-native';
import { Colors } from '#/core/colors';

/** Whether a field can have the keyboard by now; until then `autoFocus` waits. */
export const HasKeyboard = createContext(true);

/** The app's text field: alike on both platforms, whatever theme the phone has. */
export function QvTextInput({ style, autoFocus = false, ref, ...rest }: ComponentProps<typeof TextInput>) {
  const field = useRef<TextInputInstance>(null);
  useImperativeHandle(ref, () => field.current!, []);
  const hasKeyboard = useContext(HasKeyboard);
  const [isLate] = useState(autoFocus && !hasKeyboard);
  useEffect(() => {
    if (isLate && hasKeyboard) field.current?.focus();
  }, [isLate, hasKeyboard]);
  return (
    <TextInput
      underlineColorAndroid="transparent"
      placeholderTextColor={Colors.text_lv3}
      {...rest}
      ref={field}
      autoFocus={autoFocus && !isLate}
      style={[styles.text, style]}
    />
  );
}

const styles = StyleSheet.create({
  text: { padding: 0, color: Colors.text_lv1 },
});
