/*
 * Shows the app's version, its contacts and its legal pages as a list of rows. Web and legal rows
 * navigate inside the app, while telephone, mail and store rating are handed to the native side,
 * and sharing opens the share board. Contact values come from the settings, so display and action
 * use the same source.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { isIOS } from '#/core/platform';
import { settings } from '#/core/settings';
import { DeviceInfo, NativeGateway } from '#/core/shell';
import { UMShare } from '#/core/UMShare';
import { usePageView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { texts } from '#/widgets/frame/sharedStyles';
import { Row } from '#/widgets/lists/Row';

/**
 * Read once when the module loads; a later change of the settings would not reach this screen.
 */
const { siteHost, telephone, reportEmail, appStoreId } = settings;

const recommend = () =>
  UMShare.shareboard({
    title: '我正在使用“Quorvane”，推荐给你',
    text: '学业上没目标？没资源？没经验？有了“Quorvane”，学业规划、资源、经验尽在手中 ',
    link: `${siteHost}app-cn/?from=singlemessage&isappinstalled=0`,
  });

/**
 * The two platforms take different kinds of link: only iOS is given the store id.
 */
const rate = () =>
  isIOS ? NativeGateway.openSpecificURL('AppStoreComment', appStoreId) : NativeGateway.openSpecificURL('Market', '');

export function About() {
  usePageView('my_about_qv');
  return (
    <NavigationView title={I18n.t.profile_about} scrollEnabled>
      <Image source={picture(isIOS ? 'QvLogo' : 'quorvane')} style={styles.logo} />
      <Text style={styles.version}>{`${I18n.t.profile_version}： ${DeviceInfo.version} ${DeviceInfo.build}`}</Text>
      <Row
        title={I18n.t.profile_website}
        value={siteHost.replace(/^https?:\/\/|\/$/g, '')}
        onPress={() => NavigationService.navigate({ routeName: 'webview', params: { uri: siteHost, session: true } })}
      />
      <Row
        title={I18n.t.profile_tel}
        value={telephone}
        onPress={() => NativeGateway.openSpecificURL('Tel', telephone)}
      />
      <Row
        title={I18n.t.profile_email}
        value={reportEmail}
        onPress={() => NativeGateway.openSpecificURL('MailTo', reportEmail)}
      />
      <Row title={I18n.t.profile_rate_us} onPress={rate} />
      <Row title={I18n.t.profile_share_with_friends} onPress={recommend} />
      <Row title={I18n.t.user_agreement} onPress={() => NavigationService.navigate({ routeName: 'user_agreement' })} />
      <Row
        title={I18n.t.privacy_policy}
        onPress={() => NavigationService.navigate({ routeName: 'user_privacy_policy' })}
      />
      <View style={styles.end} />
    </NavigationView>
  );
}

/**
 * A radius of 60 on a square of 120 makes the logo round; end leaves 45 points of room below the
 * last row.
 */
const styles = StyleSheet.create({
  logo: { alignSelf: 'center', width: 120, height: 120, marginTop: 30, borderRadius: 60 },
  version: { ...texts.text, marginVertical: 20, textAlign: 'center', color: Colors.text_lv2 },
  end: { height: 45 },
});
