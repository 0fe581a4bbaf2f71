/*
 * Changes the password of a signed-in user from a form with the current password and the new one
 * typed twice. The new one is checked on the device first; what passes is sent, and on success the
 * screen closes and a toast confirms. A thrown error leaves the screen open and goes to
 * tellRefusal.
 */
import { useRoute } from '@react-navigation/native';
import { Refusal } from '#/core/failures';
import { NavigationService } from '#/core/navigation';
import { NativeGateway } from '#/core/shell';
import { tellFailure } from '#/core/useAction';
import { usePageView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { useForm } from '#/widgets/form/useForm';
import { firstFailing, passwordRule } from '../form/checks';
import { changePassword } from '../requests';
import { AccountForm, PasswordRow } from './AccountForm';

/** Whatever the service calls the reason, it is the current password. */
function tellRefusal(error: unknown) {
  // A Refusal is an answer from the service; other errors, such as a lost connection, keep their
  // usual message.
  if (error instanceof Refusal) NativeGateway.toast(I18n.t.password_input_error);
  else tellFailure(error);
}

/** A new password for the signed-in user. */
export function FixPassword() {
  const { key } = useRoute();
  usePageView('my_setting_password');

  const form = useForm(
    { old_password: '', password: '', again: '' },
    {},
    async ({ again, ...passwords }) => {
      // Splitting off again keeps the repeat out of the request, which carries old_password and
      // password alone.
      const { password } = passwords;
      // The rules come before the comparison: 'short' repeated as 'other' is told as too short,
      // not as different.
      if (firstFailing([...passwordRule(password), [again === password, 'different_passwords_two']])) return;
      await changePassword(passwords);
      NavigationService.close(key);
      NativeGateway.toast(I18n.t.modify_successfully);
    },
    { failed: tellRefusal },
  );

  return (
    <AccountForm title={I18n.t.change_password} button={I18n.t.change_password} form={form}>
      <PasswordRow
        label={I18n.t.password}
        placeholder={I18n.t.register_enter_password}
        {...form.field('old_password')}
      />
      <PasswordRow
        label={I18n.t.new_password}
        placeholder={I18n.t.register_password_6_16}
        autoComplete="new-password"
        {...form.field('password')}
      />
      <PasswordRow
        label={I18n.t.confirm_password}
        placeholder={I18n.t.bind_enter_new_password}
        autoComplete="new-password"
        {...form.field('again')}
      />
    </AccountForm>
  );
}
