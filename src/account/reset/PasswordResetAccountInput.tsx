/*
 * Starts the reset: the user names an account by phone or e-mail and solves a picture captcha.
 * Local checks run first, then the account is looked up, then the captcha is verified; only after
 * that is the shared store filled. A phone account gets an SMS code and goes on to the code
 * screen, an e-mail account goes on to the web page.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Image, Keyboard, StyleSheet } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { useAction } from '#/core/useAction';
import { I18n } from '#/i18n/I18n';
import { FormButton } from '#/widgets/buttons/FormButton';
import { Spinner } from '#/widgets/frame/Spinner';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import type { Captcha } from '../form/Captcha';
import { firstFailing, isAccount, isPhone } from '../form/checks';
import { Field } from '../form/Field';
import { useAuthFlow } from '../login/authFlow';
import { accountExist } from '../requests';
import { ResetPage } from './ResetPage';

/** Whose password it is. */
export const PasswordResetAccountInput = observer(() => {
  const { store, navigation } = useAuthFlow();
  const { captcha } = store;
  const { account, captchaSolution } = store.typed;
  // Depends on the store alone, so later renders neither reset what was typed nor fetch another
  // picture.
  useEffect(() => {
    Analytics.sendGAIView('forgetpassword');
    store.initial();
    store.captcha.renew();
  }, [store]);

  const next = useAction(async () => {
    Keyboard.dismiss();
    // Both checks are local, so an empty or malformed account costs no request.
    const isWrong = firstFailing([
      [account, 'login_account_cannot_be_empty'],
      [isAccount(account), 'login_wrong_format'],
    ]);
    if (isWrong) return;
    const isNumber = isPhone(account);
    const owner = isNumber ? { phone: account, email: '' } : { phone: '', email: account };
    // The lookup is awaited while the list is built, so it runs even with an empty captcha, and an
    // unknown account is told first.
    const isIncomplete = firstFailing([
      [await accountExist(owner), 'login_the_account_does_not_exist'],
      [captchaSolution, 'register_enter_verification_code'],
    ]);
    if (isIncomplete || !(await captcha.verify(captchaSolution))) return;
    captcha.renew();
    // Must come before requestCode, which is given no number and takes it from the store. Blanking
    // phoneCaptcha drops a code typed on an earlier try.
    store.type({ ...owner, phoneCaptcha: '' });
    // Not awaited: the next screen opens at once and shows the state of the request from the
    // store.
    if (isNumber) store.requestCode('reset');
    navigation.navigate(isNumber ? 'password_reset_verification_input' : 'email_password_reset');
  });

  return (
    <ResetPage busy={next.busy}>
      <Field
        {...store.field('captchaSolution')}
        placeholder={I18n.t.register_verification}
        right={<CaptchaPicture captcha={captcha} />}
      />
      <Field
        {...store.field('account')}
        placeholder={I18n.t.login_account_cannot_be_empty}
        keyboardType="email-address"
        autoComplete="username"
      />
      <FormButton title={I18n.t.next} onPress={next.run} />
    </ResetPage>
  );
});

/** A tap brings another picture. */
const CaptchaPicture = observer(({ captcha: { url, status, reload } }: { captcha: Captcha }) => {
  // Holds the address that failed to load instead of a flag, so a new address is tried without any
  // reset.
  const [broken, setBroken] = useState<string | null>(null);
  return (
    <QvTouchableOpacity
      accessibilityRole="imagebutton"
      accessibilityLabel={I18n.t.refresh}
      disabled={status === 'loading'}
      onPress={reload}
      style={styles.captcha}
    >
      {status === 'loading' ? (
        <Spinner />
      ) : url && url !== broken ? (
        <Image source={{ uri: url }} resizeMode="contain" style={styles.picture} onError={() => setBroken(url)} />
      ) : (
        <Icon name="refresh" size={18} color={Colors.text_lv3} />
      )}
    </QvTouchableOpacity>
  );
});

const styles = StyleSheet.create({
  captcha: { width: 100, height: 40, alignItems: 'center', justifyContent: 'center', marginLeft: 10 },
  picture: { width: 100, height: 40 },
});
