/*
 * Checks the SMS code that the account step asked for, and can ask for another. Phone and code
 * live in the shared store: the phone was put there by the step before, and the last step sends
 * both again with the new password. Only a code that the service accepts opens that step.
 */
import { observer } from 'mobx-react-lite';
import { Keyboard, StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { useAction } from '#/core/useAction';
import { I18n } from '#/i18n/I18n';
import { FormButton } from '#/widgets/buttons/FormButton';
import { texts } from '#/widgets/frame/sharedStyles';
import { firstFailing } from '../form/checks';
import { CodeField } from '../form/PhoneFields';
import { useAuthFlow } from '../login/authFlow';
import { verifySMSCode } from '../requests';
import { ResetPage } from './ResetPage';

/** The SMS code that proves whose phone it is. */
export const PasswordResetVerificationInput = observer(() => {
  const { store, navigation } = useAuthFlow();
  const { phone, phoneCaptcha: code } = store.typed;
  // With an empty code and codeRequests at 3 the action stops with a message; at 4 the empty code
  // is sent.
  const next = useAction(async () => {
    Keyboard.dismiss();
    // Who has asked for a code again and again may have none to enter: then the service decides.
    if (firstFailing([[code || store.codeRequests > 3, 'register_enter_verification_code']])) return;
    // The kind matches the one given to requestCode below, so the code is checked for the purpose
    // it was sent for.
    const isRight = await verifySMSCode({ phone, code, kind: 'reset' });
    if (!firstFailing([[isRight, 'register_wrong_phone_verification_code']])) navigation.navigate('password_reset');
  });

  return (
    <ResetPage busy={next.busy}>
      {store.hasSentCode && (
        <Text style={styles.sent}>{I18n.formatString(I18n.t.login_verification_code_send_to, phone)}</Text>
      )}
      <CodeField store={store} title={I18n.t.register_resend_code} onPress={() => store.requestCode('reset')} />
      <FormButton title={I18n.t.next} onPress={next.run} />
    </ResetPage>
  );
});

const styles = StyleSheet.create({
  sent: { ...texts.text, color: Colors.text_lv2 },
});
