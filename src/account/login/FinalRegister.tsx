/*
 * Takes a nickname and password, and creates the account with the phone or e-mail address that
 * earlier screens left in the flow's store. Success hands over to `finish`; other results become a
 * toast and leave the page as it is.
 */
import { observer } from 'mobx-react-lite';
import { Keyboard } from 'react-native';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { I18n } from '#/i18n/I18n';
import { FormButton } from '#/widgets/buttons/FormButton';
import { AuthPage } from '../form/AuthPage';
import { firstFailing, passwordRule, toastBy } from '../form/checks';
import { Field, PasswordField } from '../form/Field';
import { useAuthFlow } from './authFlow';

/**
 * Two results share the message about a taken name. A result missing here gets the general
 * connection message from `toastBy`.
 */
const refusals = {
  'failure-email': 'this_email_address_is_already_registered',
  'failure-name': 'name_already_exists_please_choose_another_one',
  NAME_ALREADY_IN_USE: 'name_already_exists_please_choose_another_one',
} as const;

/** The nickname and the password of a new account. */
export const FinalRegister = observer(() => {
  const appState = useAppState();
  const { store, finish } = useAuthFlow();
  const { name, password } = store.typed;

  const register = useAction(async () => {
    Keyboard.dismiss();
    // A password of 5 characters stops here with a toast, before a request is made.
    if (firstFailing(passwordRule(password))) return;
    const { email, phone, phoneCaptcha } = store.typed;
    // The arguments go by position: a phone registration passes null for the e-mail address, and
    // an e-mail registration passes null for both the phone and its code.
    const result = await (store.registrationKind === 'phone'
      ? appState.register(null, name, password, phone, phoneCaptcha)
      : appState.register(email, name, password, null, null));
    if (result === 'success') finish();
    else toastBy(refusals, result);
  });

  return (
    <AuthPage title={I18n.t.register} busy={register.busy}>
      <Field {...store.field('name')} placeholder={I18n.t.your_name} autoComplete="username-new" />
      <PasswordField
        {...store.field('password')}
        placeholder={I18n.t.register_password_6_16}
        autoComplete="new-password"
      />
      <FormButton title={I18n.t.register} disabled={!name || !password} onPress={register.run} />
    </AuthPage>
  );
});
