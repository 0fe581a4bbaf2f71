import { type ComponentProps, type ComponentRef, type ReactNode, useEffect, useRef, useState } from 'react';
import { Image, Keyboard, KeyboardAvoidingView, StyleSheet, Text, type TextInput, View } from 'react-native';
import { Colors } from '#/core/colors';
import { BOTTOM_INSET } from '#/core/platform';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { ShadowButton } from '#/widgets/buttons/buttons';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { Spinner } from '#/widgets/frame/Spinner';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { QvTextInput } from '#/widgets/inputs/QvTextInput';

interface Props extends ComponentProps<typeof QvTextInput> {
  onSend: () => void;
  sending: boolean;
  /** In place of the input while nobody writes. */
  box?: ReactNode;
  /** In place of the button that sends. */
  children?: ReactNode;
}

/** A comment until it is posted. What the user goes on to write meanwhile stays. */
export function useWriting(post: (text: string) => Promise<unknown>) {
  const appState = useAppState();
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  // Android's back key puts away the keyboard alone. With the cursor still there, `focus` would not bring it back.
  useEffect(() => {
    const hiding = Keyboard.addListener('keyboardDidHide', () => input.current?.blur());
    return () => hiding.remove();
  }, []);
  const [text, setText] = useState('');
  const { run, busy } = useAction(async () => {
    await post(text);
    setText(now => (now.startsWith(text) ? now.slice(text.length) : now));
  });
  return {
    input,
    text,
    setText,
    bar: {
      ref: input,
      value: text,
      onChangeText: setText,
      onSend: () => text.trim() && withAccount(appState, run),
      sending: busy,
    },
  };
}

/** The line at the bottom of a screen in which a comment is written. */
export const WritingBar = ({ onSend, sending, box, children, ...input }: Props) => (
  <View style={styles.bar}>
    {box || <QvTextInput placeholder={I18n.t.add_comment} {...input} style={styles.input} />}
    {children ||
      (sending ? (
        <Spinner style={styles.sending} />
      ) : (
        <ShadowButton title={I18n.t.send} onPress={onSend} textStyle={styles.send} />
      ))}
  </View>
);

/** Looks like a place to write in, and leads to one. */
export const CommentBox = ({ onPress }: { onPress: () => void }) => (
  <QvTouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.box}>
    <Image source={picture('qa_published')} />
    <Text numberOfLines={1} style={styles.placeholder}>
      {I18n.t.add_comment}
    </Text>
  </QvTouchableOpacity>
);

/** The frame of a screen with such a line, which moves up with the keyboard. */
export const WritingFrame = (props: ComponentProps<typeof NavigationView>) => (
  <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={-BOTTOM_INSET} style={styles.frame}>
    <NavigationView {...props} options={{ forceInset: { bottom: 'always' } }} />
  </KeyboardAvoidingView>
);

const styles = StyleSheet.create({
  frame: { flex: 1 },
  bar: {
    minHeight: 49,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 15,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: Colors.separatorGray,
    backgroundColor: '#fff',
  },
  input: {
    flex: 1,
    minWidth: 0,
    height: 30,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: '#ccc',
    fontSize: 14,
    backgroundColor: '#f8f8f8',
  },
  box: {
    flex: 1,
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: Colors.separatorGray,
  },
  placeholder: { flexShrink: 1, fontSize: 14, color: Colors.text_lv3 },
  sending: { flexGrow: 0, width: 49, padding: 0 },
  send: { fontSize: 12 },
});
