/*
 * Binds a new phone number or e-mail address, which the user confirms with the password. In both
 * forms, submitting sends the change to the service, and on success useLeave updates the account
 * in the app state and closes the screen. Refusals go through a table that turns the service's
 * error codes into the names of texts. The phone form also needs an SMS code, so it owns a timer
 * and has a second action that requests the code.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { NavigationService } from '#/core/navigation';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { I18n } from '#/i18n/I18n';
import { useForm } from '#/widgets/form/useForm';
import { CodeButton } from '../form/CodeButton';
import { CodeTimer } from '../form/CodeTimer';
import { firstFailing, isEmail, isPhone, refusedFor } from '../form/checks';
import { accountExist, bindEmail, bindPhone } from '../requests';
import { AccountForm, FieldRow, PasswordRow } from './AccountForm';

/** Binds a phone number or an e-mail address to the account, in place of the one it has. */
export const BindEmailOrPhone = ({ kind }: { kind?: 'phone' | 'email' }) =>
  kind === 'email' ? <BindEmail /> : <BindPhone />;

/** Back to the account's bindings, where the new one shows. */
function useLeave() {
  const appState = useAppState();
  // The key names this very screen, so close doesn't depend on which screen is on top when the
  // service answers.
  const { key } = useRoute();
  return (saved: { phone: string } | { email: string }) => {
    // Comes before closing, so that the bindings are already up to date when they show again.
    appState.renewAccount(saved);
    NavigationService.close(key);
  };
}

/**
 * The keys have to match the service's codes exactly, prefix included. as const keeps the values
 * as literal text names instead of plain strings.
 */
const phoneRefusals = {
  'errs_tip:code_wrong': 'register_wrong_verification_code',
  'errs_tip:phone_same': 'phone_is_the_same_as_the_current',
  'errs_tip:phone_bound': 'phone_is_already_bound',
  'errs_tip:send_code_error': 'failed_to_send_verification_code',
  'errs_tip:phone_error': 'login_wrong_number_format',
  'errs_tip:password_wrong': 'password_error',
} as const;

const BindPhone = observer(() => {
  const appState = useAppState();
  const leave = useLeave();
  // The function makes one timer for the life of the screen. Without it, a new CodeTimer would be
  // built at every render and thrown away.
  const [timer] = useState(() => new CodeTimer());
  useEffect(() => timer.stop, [timer]);

  const form = useForm(
    { phone: '', code: '', password: '' },
    {},
    async values => {
      // If this rejects, leave is not reached: the account keeps its old number and the form stays
      // open.
      await bindPhone({ ...values, kind: 'bind' });
      leave({ phone: values.phone });
    },
    { failed: refusedFor(phoneRefusals) },
  );
  const { phone } = form.values;
  // The format is checked before the look-up, and the look-up comes before the SMS, so a malformed
  // or taken number is never sent a code.
  const getCode = useAction(async () => {
    if (firstFailing([[isPhone(phone), 'login_wrong_number_format']])) return;
    const isTaken = await accountExist({ phone });
    if (firstFailing([[!isTaken, 'register_number_already_exists_back_to_login']])) return;
    timer.send({ phone, kind: 'bind' });
  });

  return (
    <AccountForm
      title={appState.accountInfo?.account.phone ? I18n.t.change_binding_phone : I18n.t.bind_mobile_phone}
      button={I18n.t.bind_confirm}
      form={form}
      busy={getCode.busy}
    >
      <PasswordRow label={I18n.t.password} placeholder={I18n.t.register_enter_password} {...form.field('password')} />
      <FieldRow
        label={I18n.t.phone_number}
        placeholder={I18n.t.register_enter_phone_number}
        keyboardType="numeric"
        autoComplete="tel"
        right={<CodeButton timer={timer} disabled={!phone} onPress={getCode.run} />}
        {...form.field('phone')}
      />
      <FieldRow
        label={I18n.t.register_phone_verification_code}
        placeholder={I18n.t.register_enter_verification_code}
        keyboardType="numeric"
        autoComplete="one-time-code"
        {...form.field('code')}
      />
    </AccountForm>
  );
});

/**
 * This table has no entries about codes, as binding an e-mail address takes only the password.
 */
const emailRefusals = {
  'errs_tip:password_wrong': 'password_error',
  'errs_tip:email_same': 'mailbox_is_the_same_as_the_current',
  'errs_tip:email_bound': 'mailbox_is_already_bound',
} as const;

const BindEmail = observer(() => {
  const appState = useAppState();
  const leave = useLeave();
  const form = useForm(
    { email: '', password: '' },
    {},
    async values => {
      // AccountForm lets through whatever isn't empty, so the format is judged here. An address
      // such as 'tom@x' gets the message, and returning early keeps the screen open without a
      // request.
      if (firstFailing([[isEmail(values.email), 'login_wrong_email_format']])) return;
      await bindEmail(values);
      leave({ email: values.email });
    },
    { failed: refusedFor(emailRefusals) },
  );

  return (
    <AccountForm
      title={appState.accountInfo?.account.email ? I18n.t.change_binding_email : I18n.t.binding_email}
      button={I18n.t.bind_confirm}
      form={form}
    >
      <FieldRow
        label={I18n.t.email}
        placeholder={I18n.t.register_enter_email}
        keyboardType="email-address"
        autoComplete="email"
        {...form.field('email')}
      />
      <PasswordRow label={I18n.t.password} placeholder={I18n.t.register_enter_password} {...form.field('password')} />
    </AccountForm>
  );
});
