/*
 * Binds a phone number and a password to an account that has no number. One inner component does
 * the work for two wrappers: the log-in step uses the flow's store and carries the flow on, the
 * single screen makes a store of its own and closes itself by default. Leaving without a phone
 * first asks, then logs out unless the caller said otherwise.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Alert, Keyboard } from 'react-native';
import { NavigationService } from '#/core/navigation';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { useBackKey } from '#/core/useBackKey';
import { I18n } from '#/i18n/I18n';
import { FormButton } from '#/widgets/buttons/FormButton';
import { BackItem } from '#/widgets/frame/barItems';
import { AuthFlowStore } from '../form/AuthFlowStore';
import { AuthPage } from '../form/AuthPage';
import { firstFailing, isPhone, passwordRule } from '../form/checks';
import { PasswordField } from '../form/Field';
import { CodeField, NewPhoneField } from '../form/PhoneFields';
import { useAuthFlow } from '../login/authFlow';
import { phoneAdd } from '../requests';

/**
 * Without onSuccessful, needCancel defaults to true, so a screen that nobody continues closes
 * itself.
 */
interface Binding {
  /** Goes on after the phone was bound. */
  onSuccessful?: () => unknown;
  /** The screen closes before that. */
  needCancel?: boolean;
  /**
   * Called after a bind if needCancel holds, and on quitting if notLogOut is set.
   */
  dismiss: () => void;
  /** Whoever leaves without a phone stays logged in. */
  notLogOut?: boolean;
}

interface Props extends Binding {
  store: AuthFlowStore;
}

/** An account without a phone number gets one, and a password. */
const PhoneBind = observer(({ store, onSuccessful, needCancel = !onSuccessful, dismiss, notLogOut }: Props) => {
  const appState = useAppState();
  const { phone, phoneCaptcha: code, password } = store.typed;
  useEffect(() => store.initial(), [store]);

  const isUsable = () =>
    !firstFailing([
      [phone, 'register_enter_phone_number'],
      [isPhone(phone), 'login_wrong_number_format'],
    ]);

  // The number is checked locally, then with the service, so a malformed or taken one gets no
  // code.
  const getCode = useAction(async () => {
    if (isUsable() && (await store.isPhoneFree())) store.requestCode('reg');
  });
  const submit = useAction(async () => {
    Keyboard.dismiss();
    if (!isUsable()) return;
    if (firstFailing([[password, 'register_enter_password'], ...passwordRule(password)])) return;
    // Asked again although getCode asked too, since the number can be edited after the code was
    // sent. A taken number is thus told before a missing code.
    if (!(await store.isPhoneFree())) return;
    if (firstFailing([[code, 'register_enter_verification_code']])) return;
    const isRight = await phoneAdd({ phone, code, password });
    if (firstFailing([[isRight, 'register_wrong_phone_verification_code']])) return;
    // Closing comes first, so that onSuccessful already finds the screen below on top.
    if (needCancel) dismiss();
    await onSuccessful?.();
  });

  const quit = useAction(async () => {
    if (notLogOut) dismiss();
    else await appState.logout();
  });
  // The back key and the bar's back button both lead here, so neither way out skips the question.
  const askToQuit = () =>
    Alert.alert('', I18n.t.do_you_want_to_quit_login, [
      { text: I18n.t.cancel, style: 'cancel' },
      { text: I18n.t.quit, onPress: () => quit.run() },
    ]);
  useBackKey(askToQuit);

  return (
    <AuthPage
      tip={I18n.t.for_your_account_security_please_bind_the_phone}
      left={<BackItem handler={askToQuit} />}
      busy={getCode.busy || submit.busy || quit.busy}
    >
      <NewPhoneField store={store} />
      <CodeField store={store} onPress={getCode.run} />
      <PasswordField
        {...store.field('password')}
        placeholder={I18n.t.register_password_6_16}
        autoComplete="new-password"
      />
      <FormButton title={I18n.t.register_submit} onPress={submit.run} />
    </AuthPage>
  );
});

/** As a step of the log-in flow. */
export function FlowPhoneBind() {
  const { store, finish, dismiss } = useAuthFlow();
  // finish carries the flow on, so the step doesn't close itself; with notLogOut left out,
  // quitting logs out.
  return <PhoneBind store={store} onSuccessful={finish} needCancel={false} dismiss={dismiss} />;
}

/** As a screen of its own. */
export function SinglePhoneBind({ dismiss = () => NavigationService.goBack(), ...binding }: Partial<Binding>) {
  // The initializer function creates the store once, not on each render.
  const [store] = useState(() => new AuthFlowStore());
  // The effect returns stop as its cleanup, so the countdown ends with the screen. React calls it
  // without a receiver.
  useEffect(() => store.codeTimer.stop, [store]);
  return <PhoneBind {...binding} store={store} dismiss={dismiss} />;
}
