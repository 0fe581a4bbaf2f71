import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { settings } from '#/core/settings';
import { useAppState } from '#/core/useAppState';
import { I18n } from '#/i18n/I18n';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { WebViewPage } from '#/widgets/web/WebViewPage';

export const UserAgreement = observer(() => (
  <TextPage title={I18n.t.user_agreement} text={useAppState().agreement?.user_agreement} />
));

export const DisclaimerInfo = observer(() => (
  <TextPage title={I18n.t.privacy_policy} text={useAppState().agreement?.disclaimer_info} />
));

/** Its links lead to more of the policy, so they stay in this page. */
export const UserPrivacyPolicy = () => (
  <WebViewPage
    uri={`${settings.siteHost}pages/privacy_app/`}
    navigation={{ title: I18n.t.privacy_policy }}
    pages={[]}
  />
);

const TextPage = ({ title, text }: { title: string; text?: string }) => (
  <NavigationView title={title} left={{ type: 'goback' }} scrollEnabled>
    <Text style={styles.text}>{text}</Text>
  </NavigationView>
);

const styles = StyleSheet.create({
  text: { padding: 15, fontSize: 15, lineHeight: 24, color: Colors.text_lv2 },
});
