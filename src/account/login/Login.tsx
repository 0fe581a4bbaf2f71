/*
 * Logs a user in by phone number or e-mail address, and leads on to registration and password
 * reset. A press runs the local checks, asks whether the account exists and only then sends the
 * password. After success the flow's `finish` moves on, and the store for new content dots is told
 * about the user.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { testLabel } from '#/core/platform';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { FormButton } from '#/widgets/buttons/FormButton';
import { TextButton } from '#/widgets/buttons/TextButton';
import { RightItem } from '#/widgets/frame/barItems';
import { AuthPage } from '../form/AuthPage';
import { firstFailing, isAccount, isPhone } from '../form/checks';
import { Field } from '../form/Field';
import { accountExist } from '../requests';
import { AgreementCheck, SNSBoard } from './AgreementLinks';
import { useAuthFlow } from './authFlow';

export const Login = observer(() => {
  const appState = useAppState();
  const { loginTip, unReloaNewdContentDotStatus, finish, navigation } = useAuthFlow();
  // These fields are kept here and not in the flow's store, so what is typed on this page doesn't
  // turn up in the registration or reset forms.
  const [account, setAccount] = useState('');
  const [password, setPassword] = useState('');
  // Starts unticked at each mount. The button stays enabled without it, and the press explains
  // what is missing.
  const [accepted, setAccepted] = useState(false);
  usePageView('login');

  const logIn = useAction(async () => {
    Keyboard.dismiss();
    // Only the first failure is told, so the order counts: an empty account is reported as empty
    // and not as a wrong format, which it would fail as well.
    const isWrong = firstFailing([
      [account, 'login_account_cannot_be_empty'],
      [password, 'login_password_cannot_be_empty'],
      [accepted, 'login_agree_agreement_and_policy'],
      [isAccount(account), 'login_wrong_format'],
    ]);
    if (isWrong) return;
    // Eleven digits that begin with 1 go as the phone number, with null for the e-mail address.
    // Other text has passed `isAccount`, so it must be an e-mail address.
    const [phone, email] = isPhone(account) ? [account, null] : [null, account];
    // Asked before logging in, so that an unknown account gets its own message and no password is
    // sent for it.
    if (firstFailing([[await accountExist({ phone, email }), 'login_the_account_does_not_exist']])) return;

    const result = await appState.login(email, phone, password);
    // Ends without a message from here; the user stays on the page.
    if (result === 'forbidden') return;
    // Throwing hands an unexpected result to `useAction`, and keeps the steps below for success
    // alone.
    if (result !== 'success') throw new Error(`Log-in answered "${result}"`);
    // Relies on a successful `login` having filled `accountInfo`. The user is taken before
    // `finish`, which may close this flow or switch to another screen.
    const user = appState.accountInfo!.account;
    finish();
    const { newContentDotStore: dot } = appState;
    // The flag comes from whoever opened the flow and picks between passing over this user's dot
    // and reloading the follow status.
    if (unReloaNewdContentDotStatus) dot.passOver(user);
    else dot.reloadFollowStatus(user);
  });

  return (
    <AuthPage
      title={loginTip ? I18n.t.welcome_to_quorvane : I18n.t.quorvane}
      tip={loginTip}
      right={
        <RightItem
          titleContent={{ title: I18n.t.profile_sign_up }}
          handler={() => navigation.navigate('registration_info_input')}
        />
      }
      busy={logIn.busy}
    >
      <Field
        {...testLabel('test_input_account')}
        value={account}
        onChange={setAccount}
        placeholder={I18n.t.login_phone_email}
        keyboardType="email-address"
        autoComplete="username"
      />
      <Field
        {...testLabel('test_input_password')}
        value={password}
        onChange={setPassword}
        placeholder={I18n.t.password}
        secureTextEntry
        autoComplete="current-password"
      />
      <FormButton label="test_login" title={I18n.t.profile_log_in} onPress={logIn.run} />
      <TextButton
        title={I18n.t.forget_password}
        onPress={() => navigation.navigate('password_reset_account_input')}
        style={styles.forgotten}
      />
      <AgreementCheck accepted={accepted} onChange={setAccepted} />
      <SNSBoard />
    </AuthPage>
  );
});

const styles = StyleSheet.create({ forgotten: { alignSelf: 'flex-end' } });
