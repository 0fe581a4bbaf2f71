/*
 * Lists the phone number and e-mail address of the account, and opens the form for changing the
 * one that is pressed. Both come from the shared app state, where that form puts a new binding
 * before it closes.
 */
import { observer } from 'mobx-react-lite';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { Row } from '#/widgets/lists/Row';

/** The phone number and the e-mail address with which the user logs in. */
export const BindAccount = observer(() => {
  const appState = useAppState();
  // The page may open only while an account is loaded, because reading account without accountInfo
  // throws.
  const { phone, email } = appState.accountInfo!.account;
  usePageView('my_setting_binding');
  const change = (kind: 'phone' | 'email') =>
    NavigationService.navigate({ routeName: 'bing_emailorphone', params: { kind } });

  return (
    <NavigationView title={I18n.t.account_binding} scrollEnabled>
      <Row title={I18n.t.phone_number} value={phone || I18n.t.not_bound} onPress={() => change('phone')} />
      <Row title={I18n.t.email} value={email || I18n.t.not_bound} onPress={() => change('email')} />
    </NavigationView>
  );
});
