/*
 * Takes the phone number or e-mail address for a new account, checks it and moves on to the
 * final_register screen. The page shows one of two forms, chosen by the store's registrationKind,
 * and a link in each form switches to the other. What is typed lives in the flow's shared store
 * and so outlasts the switch, while the agreement tick belongs to the page and is handed down to
 * the form.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { useAction } from '#/core/useAction';
import { useFirstView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { FormButton } from '#/widgets/buttons/FormButton';
import { TextButton } from '#/widgets/buttons/TextButton';
import { RightItem } from '#/widgets/frame/barItems';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { texts } from '#/widgets/frame/sharedStyles';
import { AuthPage } from '../form/AuthPage';
import { firstFailing, isEmail, isPhone } from '../form/checks';
import { Field } from '../form/Field';
import { CodeField, NewPhoneField } from '../form/PhoneFields';
import { accountExist, verifySMSCode } from '../requests';
import { AgreementCheck, SNSBoard } from './AgreementLinks';
import { useAuthFlow } from './authFlow';

/** The phone number or e-mail address of a new account. */
export const RegistrationInfoInput = observer(() => {
  const { store, navigation } = useAuthFlow();
  const [accepted, setAccepted] = useState(false);
  // The timer is stopped only when the whole page goes. Switching between the forms leaves the
  // page mounted, so a countdown runs on behind the e-mail form. React calls the returned stop
  // without its object, so it must not depend on how it is called.
  useEffect(() => {
    store.initial();
    return store.codeTimer.stop;
  }, [store]);
  const Registration = store.registrationKind === 'email' ? EmailRegistration : PhoneRegistration;

  return (
    <AuthPage
      title={I18n.t.register}
      right={<RightItem titleContent={{ title: I18n.t.sign_in }} handler={() => navigation.goBack()} />}
    >
      <Registration accepted={accepted} />
      <AgreementCheck accepted={accepted} onChange={setAccepted} />
      <SNSBoard />
    </AuthPage>
  );
});

const PhoneRegistration = observer(({ accepted }: { accepted: boolean }) => {
  const { store, navigation } = useAuthFlow();
  const { phone, phoneCaptcha: code } = store.typed;
  useFirstView('signup');

  // The first failing check decides the message, so the order counts: an empty number is asked for
  // before its format is judged. The service is asked whether the number is free only once the
  // local checks have passed.
  const isUsable = async () =>
    !firstFailing([
      [accepted, 'login_agree_agreement_and_policy'],
      [phone, 'register_enter_phone_number'],
      [isPhone(phone), 'login_wrong_number_format'],
    ]) && (await store.isPhoneFree());

  const getCode = useAction(async () => {
    if (await isUsable()) store.requestCode('reg');
  });
  // The checks run again here, because the number or the tick may have changed since the code was
  // requested.
  const next = useAction(async () => {
    Keyboard.dismiss();
    if (!(await isUsable())) return;
    // Resolves with false for an answer other than 'ok', so a refusal shows up as a wrong code and
    // the user stays on this form.
    const isRight = await verifySMSCode({ phone, code, kind: 'reg' });
    if (!firstFailing([[isRight, 'register_wrong_phone_verification_code']])) navigation.navigate('final_register');
  });

  return (
    <>
      <NewPhoneField store={store} />
      <CodeField
        store={store}
        title={store.codeRequests ? I18n.t.register_resend_code : undefined}
        onPress={getCode.run}
      />
      <FormButton title={I18n.t.next} onPress={next.run} />
      <View style={styles.other}>
        <OtherWay title={I18n.t.register_sign_up_with_email} onPress={() => store.registerWith('email')} />
        <Text style={styles.hint}>{I18n.t.recommended_for_overseas_users}</Text>
      </View>
      <LoadingOverlay visible={getCode.busy || next.busy} />
    </>
  );
});

const EmailRegistration = observer(({ accepted }: { accepted: boolean }) => {
  const { store, navigation } = useAuthFlow();
  const { email } = store.typed;

  const next = useAction(async () => {
    Keyboard.dismiss();
    // For 'tom@x' with the agreement ticked, the first two checks pass and the third reports the
    // wrong format. No request is made then.
    const isWrong = firstFailing([
      [accepted, 'login_agree_agreement_and_policy'],
      [email, 'register_enter_email'],
      [isEmail(email), 'login_wrong_email_format'],
    ]);
    if (isWrong) return;
    const isTaken = await accountExist({ email });
    if (!firstFailing([[!isTaken, 'register_number_already_exists_back_to_login']])) {
      navigation.navigate('final_register');
    }
  });

  return (
    <>
      <Field {...store.field('email')} placeholder={I18n.t.email} keyboardType="email-address" autoComplete="email" />
      <FormButton title={I18n.t.next} onPress={next.run} />
      <View style={styles.other}>
        <OtherWay title="手机注册" onPress={() => store.registerWith('phone')} />
      </View>
      <LoadingOverlay visible={next.busy} />
    </>
  );
});

const OtherWay = (button: { title: string; onPress: () => void }) => <TextButton {...button} color={Colors.linkBlue} />;

const styles = StyleSheet.create({
  other: { flexDirection: 'row', alignItems: 'center', columnGap: 10, marginTop: 4 },
  hint: { ...texts.note, flexShrink: 1, color: Colors.text_lv2 },
});
