import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type ComponentProps, type ComponentRef, type ReactNode, useRef, useState } from 'react';
import { ActivityIndicator, Image, KeyboardAvoidingView, StyleSheet, Text, type TextInput } from 'react-native';
import { Colors } from '#/core/colors';
import { BOTTOM_INSET } from '#/core/platform';
import { forgetLines } from '#/core/sendOnce';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { ShadowButton } from '#/widgets/buttons/buttons';
import { BottomBar } from '#/widgets/frame/BottomBar';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { QvTextInput, useBlurWithKeyboard } from './QvTextInput';

/** What is being written. As the line alone reads it, a key draws nothing else again. */
export class Draft {
  text = '';

  /** `to`: what a reply begins with. The line shows it until something is written. */
  constructor(public to = '') {
    makeAutoObservable(this, {}, { autoBind: true });
  }
  set(text: string, to = this.to) {
    this.text = text;
    this.to = to;
  }
}

interface Props extends Omit<ComponentProps<typeof QvTextInput>, 'value' | 'onChangeText'> {
  draft: Draft;
  onSend: () => void;
  sending?: boolean;
  /** Blanks alone can be sent, too. */
  anyText?: boolean;
  /** Of the button. */
  title?: string;
  /** In place of the input as long as it is empty. */
  box?: ReactNode;
  /** In place of the button that sends. */
  children?: ReactNode;
}

/**
 * A comment that is being written. It leaves the line when it is sent, so that the user can write on, and comes back when
 * `post` fails. `replyTo`: what the first one begins with, if it is a reply.
 */
export function useWriting(post: (text: string) => Promise<unknown>, replyTo?: string) {
  const appState = useAppState();
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  useBlurWithKeyboard(input);
  const [draft] = useState(() => new Draft(replyTo));
  const { run, busy } = useAction(async () => {
    const { text, to } = draft;
    draft.set('', '');
    try {
      await post(to + text);
    } catch (error) {
      draft.set(text + (draft.text && draft.to + draft.text), to);
      throw error;
    }
  });
  function onSend() {
    const { text, to } = draft;
    // Who logs in takes the cursor out of the line, and goes on with the same reply.
    if (text.trim()) withAccount(appState, run, { onSuccessful: () => draft.set(draft.text, to) });
  }
  function reply(to: string) {
    draft.set(draft.text, to);
    input.current?.focus();
  }
  return { input, draft, reply, bar: { ref: input, draft, onSend, sending: busy } };
}

/** The line at the bottom of a screen in which a comment is written. */
export const WritingBar = observer(
  ({
    draft,
    onSend,
    sending,
    anyText,
    title = I18n.t.send,
    placeholder = I18n.t.add_comment,
    onBlur,
    box,
    children,
    ...input
  }: Props) => (
    <BottomBar>
      {(!draft.text && box) || (
        <QvTextInput
          {...input}
          placeholder={draft.to || placeholder}
          value={draft.text}
          onChangeText={text => {
            forgetLines();
            draft.set(text);
          }}
          onBlur={event => {
            draft.set(draft.text, '');
            onBlur?.(event);
          }}
          style={styles.input}
        />
      )}
      {children ||
        (sending ? (
          <ShadowButton style={styles.sending}>
            <ActivityIndicator color="#fff" />
          </ShadowButton>
        ) : (
          <ShadowButton
            title={title}
            disable={!(anyText ? draft.text : draft.text.trim())}
            onPress={onSend}
            textStyle={styles.send}
          />
        ))}
    </BottomBar>
  ),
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
  input: {
    flex: 1,
    minWidth: 0,
    height: 30,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: Colors.text_low,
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
  placeholder: { ...texts.text, flexShrink: 1, color: Colors.text_lv3 },
  sending: { width: 49, height: 29 },
  send: { fontSize: 12 },
});
