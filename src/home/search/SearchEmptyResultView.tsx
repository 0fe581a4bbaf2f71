/*
 * Tells the user that nothing was found and offers a sheet for saying what is missing. The text
 * and the open state live here, and closing by any route clears both. Sending goes through
 * useAction, whose busy flag blocks a second send and a reopening of the sheet until the first has
 * ended.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { screen } from '#/core/screen';
import { NativeGateway } from '#/core/shell';
import { useAction } from '#/core/useAction';
import { generalFeedback } from '#/data/community/feedback';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { Button } from '#/widgets/buttons/buttons';
import { FormButton } from '#/widgets/buttons/FormButton';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTextInput } from '#/widgets/inputs/QvTextInput';
import { BottomSheet } from '#/widgets/pickers/BottomSheet';

/** For a search that has found nothing: the user can say what is missing. */
export function SearchEmptyResultView() {
  const { t } = I18n;
  const [isOpen, setOpen] = useState(false);
  const [feedback, setFeedback] = useState('');

  // Clears the text as well, so the next opening starts blank.
  const close = () => {
    setOpen(false);
    setFeedback('');
  };
  // Submit and cancel share one event and differ just in the action.
  const tell = (action: 'submit' | 'cancel') => Analytics.sendGAIEvent('operation', action, 'search_feedback');
  // Used for the sheet's cancel alone; its onClose gets plain close, which sends no event.
  const cancel = () => {
    close();
    tell('cancel');
  };
  // The event goes out before the request, so a failed send is counted too. If the request fails,
  // the lines after it do not run: the sheet stays open with its text for another try.
  const { run: submit, busy } = useAction(async () => {
    tell('submit');
    // The trimmed text is fixed at this point, so closing the sheet during the send does not
    // change what is sent.
    await generalFeedback(feedback.trim());
    close();
    NativeGateway.toast(t.search_submitted);
  });

  // The page button does nothing while busy. Otherwise a user could reopen the sheet during a send
  // and lose the new text when the send ends and closes it. Text made of blanks alone keeps the
  // submit button disabled.
  return (
    <View style={styles.page}>
      <Image source={picture('tip_search')} style={styles.picture} />
      <Text style={styles.message}>{t.search_no_result}</Text>
      <Button text={t.search_feedback} onClick={busy ? undefined : () => setOpen(true)} />
      <BottomSheet visible={isOpen} title={t.search_add_feedback} onClose={close} onCancel={cancel}>
        <View style={styles.form}>
          <QvTextInput
            autoFocus
            multiline
            value={feedback}
            onChangeText={setFeedback}
            placeholder={t.search_describe_problem}
            style={styles.field}
          />
          <FormButton title={t.search_submit} disabled={busy || !feedback.trim()} onPress={submit} />
        </View>
      </BottomSheet>
    </View>
  );
}

/**
 * minHeight makes the white page fill the screen even though its content is short.
 * textAlignVertical starts the text at the top of the tall field on Android.
 */
const styles = StyleSheet.create({
  page: {
    minHeight: screen.height,
    alignItems: 'center',
    gap: 30,
    paddingVertical: 80,
    paddingHorizontal: 20,
    backgroundColor: '#fff',
  },
  picture: { width: 200, height: 200 },
  message: { ...texts.rowTitle, textAlign: 'center' },
  form: { padding: 20 },
  field: {
    height: 115,
    padding: 12,
    borderRadius: 4,
    textAlignVertical: 'top',
    fontSize: 14,
    lineHeight: 20,
    backgroundColor: Colors.ground,
  },
});
