/*
 * A page with one large input for a message to a given user. Sending is possible once there is
 * text and the receiver is not the user. After success the page tells the message list, closes
 * itself and hands the text to its opener.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { NavigationService } from '#/core/navigation';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { setShared } from '#/core/useShared';
import { sendMessage } from '#/data/community/messages';
import { I18n } from '#/i18n/I18n';
import { RightItem } from '#/widgets/frame/barItems';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTextInput } from '#/widgets/inputs/QvTextInput';
import { WritingFrame } from '#/widgets/inputs/WritingBar';

interface Props {
  to: { uuid: string; name: string };
  onFinish?: (content: string) => void;
}

/** Writes to a user for the first time. */
export function SendMessage({ to, onFinish }: Props) {
  const appState = useAppState();
  // Names this very screen, so that close removes it and not whichever one is on top when the
  // answer arrives.
  const { key } = useRoute();
  const [content, setContent] = useState('');
  const { t } = I18n;
  const send = useAction(async () => {
    // If this throws, nothing below runs: the page stays open with the text still in it, ready for
    // another try.
    await sendMessage({ to_user: to.uuid, content });
    setShared('written/message', Date.now());
    // Closing comes before onFinish, so what the opener does next does not happen beneath this
    // page.
    NavigationService.close(key);
    onFinish?.(content);
  });
  return (
    <WritingFrame
      title={to.name ? I18n.formatString(t.send_message_to_user_format, to.name) : t.message_title}
      right={
        <RightItem titleContent={{ title: t.send }} enable={content !== '' && !appState.isMe(to)} handler={send.run} />
      }
      loading={send.busy}
    >
      <QvTextInput
        autoFocus
        multiline
        placeholder={t.message_content_placeholder}
        value={content}
        onChangeText={setContent}
        style={styles.input}
      />
    </WritingFrame>
  );
}

const styles = StyleSheet.create({
  input: { ...texts.rowTitle, flex: 1, padding: 8, textAlignVertical: 'top' },
});
