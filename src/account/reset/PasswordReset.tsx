/*
 * Ends the reset by phone: it checks the new password and its repeat, then sends the password
 * together with the phone and code typed on earlier steps. Those values come from the store that
 * the flow's screens share, so this screen depends on the steps before it. Success returns to the
 * top of the stack.
 */
import { observer } from 'mobx-react-lite';
import { Keyboard, StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { useAction } from '#/core/useAction';
import { I18n } from '#/i18n/I18n';
import { FormButton } from '#/widgets/buttons/FormButton';
import { texts } from '#/widgets/frame/sharedStyles';
import { firstFailing, passwordRule } from '../form/checks';
import { PasswordField } from '../form/Field';
import { useAuthFlow } from '../login/authFlow';
import { passwordResetPhone } from '../requests';
import { ResetPage } from './ResetPage';

/** The new password; then the user logs in with it. */
export const PasswordReset = observer(() => {
  const { store, navigation } = useAuthFlow();
  const { newPassword: password, confirmedNewPassword, phone, phoneCaptcha: code } = store.typed;

  const confirm = useAction(async () => {
    Keyboard.dismiss();
    // The first failing check is the one told: 'short' with an empty repeat is told as a mismatch,
    // and only 'short' typed twice gets as far as the length rule.
    const isWrong = firstFailing([
      [password, 'register_enter_password'],
      [confirmedNewPassword === password, 'register_the_passwords_must_be_the_same'],
      ...passwordRule(password),
    ]);
    if (isWrong) return;
    // A false answer is told as a wrong code and the user stays here with the typed passwords.
    const isReset = await passwordResetPhone({ phone, password, code });
    if (!firstFailing([[isReset, 'register_wrong_phone_verification_code']])) navigation.popToTop();
  });

  return (
    <ResetPage busy={confirm.busy}>
      <Text style={styles.proved}>{I18n.t.login_reset_password_successfully}</Text>
      <PasswordField
        {...store.field('newPassword')}
        placeholder={I18n.t.register_new_password_6_16}
        autoComplete="new-password"
      />
      <PasswordField
        {...store.field('confirmedNewPassword')}
        placeholder={I18n.t.register_retype_new_password}
        autoComplete="new-password"
      />
      <FormButton title={I18n.t.confirm} onPress={confirm.run} />
    </ResetPage>
  );
});

const styles = StyleSheet.create({
  proved: { ...texts.text, color: Colors.text_lv2 },
});
