/*
 * Holds the legal pages: two show a text through a shared native page, while the full privacy
 * policy is a web page of the site. The type handed to `AgreementText` picks the text.
 */
import { StyleSheet, View } from 'react-native';
import type { AgreementType } from '#/cards/AgreementModal';
import { AgreementText } from '#/cards/AgreementText';
import { settings } from '#/core/settings';
import { I18n } from '#/i18n/I18n';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge } from '#/widgets/frame/sharedStyles';
import { WebViewPage } from '#/widgets/web/WebViewPage';

/**
 * `TextPage` is a constant declared further down; that works because it is read on rendering, when
 * the module has already run.
 */
export const UserAgreement = () => <TextPage title={I18n.t.user_agreement} type="user_agreement" />;

/**
 * Shares its title with the web policy page, but shows the text of type 'disclaimer_info'.
 */
export const DisclaimerInfo = () => <TextPage title={I18n.t.privacy_policy} type="disclaimer_info" />;

/** Its links lead to more of the policy, so they stay in this page. */
export const UserPrivacyPolicy = () => (
  <WebViewPage
    uri={`${settings.siteHost}pages/privacy_app/`}
    navigation={{ title: I18n.t.privacy_policy }}
    pages={[]}
  />
);

const TextPage = ({ title, type }: { title: string; type: AgreementType }) => (
  <NavigationView title={title} scrollEnabled>
    <View style={styles.content}>
      <AgreementText type={type} />
    </View>
  </NavigationView>
);

const styles = StyleSheet.create({ content: { padding: pageEdge } });
