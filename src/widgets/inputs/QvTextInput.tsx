import {
  type ComponentProps,
  createContext,
  type RefObject,
  useContext,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { Keyboard, StyleSheet, TextInput, type TextInputInstance } from 'react-native';
import { Colors } from '#/core/colors';
import { I18n } from '#/i18n/I18n';

/** Whether a field can have the keyboard by now; until then `autoFocus` waits. */
export const HasKeyboard = createContext(true);

/**
 * Android's back key puts away the keyboard alone. With the cursor still in the field, `focus` would not bring it back. Not
 * for passwords: some phones change the keyboard for them.
 */
export function useBlurWithKeyboard(field: RefObject<TextInputInstance | null>) {
  useEffect(() => {
    // That of the screen before may still be on its way down when this one already has the cursor.
    let hasCome = false;
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => {
        hasCome = true;
      }),
      Keyboard.addListener('keyboardDidHide', () => {
        if (hasCome) field.current?.blur();
      }),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, [field]);
}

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
      // For a bar above the keyboards of iOS that have digits only, and no key that closes them.
      inputAccessoryViewButtonLabel={I18n.t.done}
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
