import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Refusal } from '#/core/failures';
import { NavigationService } from '#/core/navigation';
import { NativeGateway } from '#/core/shell';
import { tellFailure, useAction } from '#/core/useAction';
import { usePageView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { firstFailing, passwordRule } from '../form/checks';
import { changePassword } from '../requests';
import { AccountForm, PasswordRow } from './AccountForm';

/** Whatever the service calls the reason, it is the current password. */
function tellRefusal(error: unknown) {
  if (error instanceof Refusal) NativeGateway.toast(I18n.t.password_input_error);
  else tellFailure(error);
}

/** A new password for the signed-in user. */
export function FixPassword() {
  const [oldPassword, setOldPassword] = useState('');
  const [newPassword, setNewPassword] = useState('');
  const [confirmPassword, setConfirmPassword] = useState('');
  usePageView('my_setting_password');

  const submit = useAction(async () => {
    Keyboard.dismiss();
    const isWrong = firstFailing([
      ...passwordRule(newPassword),
      [confirmPassword === newPassword, 'different_passwords_two'],
    ]);
    if (isWrong) return;
    await changePassword({ old_password: oldPassword, password: newPassword });
    NavigationService.goBack();
    NativeGateway.toast(I18n.t.modify_successfully);
  }, tellRefusal);

  return (
    <AccountForm
      title={I18n.t.change_password}
      button={I18n.t.change_password}
      values={[oldPassword, newPassword, confirmPassword]}
      onSubmit={submit.run}
      busy={submit.busy}
    >
      <PasswordRow
        label={I18n.t.password}
        value={oldPassword}
        onChangeText={setOldPassword}
        placeholder={I18n.t.register_enter_password}
      />
      <PasswordRow
        label={I18n.t.new_password}
        value={newPassword}
        onChangeText={setNewPassword}
        placeholder={I18n.t.register_password_6_16}
        autoComplete="new-password"
      />
      <PasswordRow
        label={I18n.t.confirm_password}
        value={confirmPassword}
        onChangeText={setConfirmPassword}
        placeholder={I18n.t.bind_enter_new_password}
        autoComplete="new-password"
      />
    </AccountForm>
  );
}
