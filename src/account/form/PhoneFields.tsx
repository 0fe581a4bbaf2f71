import { observer } from 'mobx-react-lite';
import { I18n } from '#/i18n/I18n';
import type { AuthFlowStore } from './AuthFlowStore';
import { CodeButton } from './CodeButton';
import { Field } from './Field';

/** For a phone number that no account has yet. */
export const NewPhoneField = observer(({ store }: { store: AuthFlowStore }) => (
  <Field
    {...store.field('phone')}
    placeholder={I18n.t.register_enter_phone_number}
    keyboardType="numeric"
    autoComplete="tel"
    fault={store.isPhoneExist ? I18n.t.register_number_already_exists_back_to_login : undefined}
  />
));

interface Props {
  store: AuthFlowStore;
  /** Of the button that asks for a code. */
  title?: string;
  onPress: () => void;
}

/** For the code that the phone has been sent. */
export const CodeField = observer(({ store, title, onPress }: Props) => (
  <Field
    {...store.field('phoneCaptcha')}
    placeholder={I18n.t.register_phone_verification_code}
    keyboardType="numeric"
    autoComplete="one-time-code"
    right={<CodeButton timer={store.codeTimer} title={title} onPress={onPress} />}
  />
));
