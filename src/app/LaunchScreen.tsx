/*
 * Shows the first page of a start and decides when to leave it. The page stays blank until the
 * store has answered and the consent version is known. Without consent the privacy notice covers
 * the default picture; once consent is given, the observer renders the countdown instead. The
 * countdown, the skip button and a return from the advertisement's web page all end in the same
 * switch to the main loading screen.
 */
import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import BootSplash from 'react-native-bootsplash';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { consent } from '#/core/consent';
import { NavigationService } from '#/core/navigation';
import { BOTTOM_INSET } from '#/core/platform';
import { screen } from '#/core/screen';
import { guideUrl } from '#/core/siteAddresses';
import { storedText } from '#/core/stored';
import { useAppState } from '#/core/useAppState';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import type { AppState } from './AppState';
import type { LaunchStore } from './LaunchStore';
import { PrivacyNotice } from './PrivacyNotice';

/** Raise it to make every account log in once more. */
const ReloadLoginVersion = '20241023';
const reloadLoginVersion = storedText('@qvreload_login_version');

/**
 * Both fields are optional, and the store gives either both or neither; without them the default
 * picture shows, with a skip button but no entry.
 */
type SplashProps = Awaited<ReturnType<LaunchStore['getSplash']>>;

/**
 * Stands in for an entry whose action isn't of kind 'url', since `entryUrl` is undefined then.
 */
const defaultEntry = guideUrl('advol2');

/** The start: consent first, then the advertisement's seconds, then the main loading screen. */
export const LaunchScreen = observer(() => {
  const appState = useAppState();
  const [splash, setSplash] = useState<SplashProps>();

  useEffect(() => {
    BootSplash.hide();
    // The store picks at random on each call, so the pick is kept in state: re-renders and the
    // time spent on the notice don't change it.
    appState.launchStore.getSplash().then(setSplash);
  }, [appState]);

  if (!splash || consent.version === undefined) return <View style={styles.page} />;
  if (consent.isGiven) return <Splash {...splash} />;
  return (
    <View style={styles.page}>
      <Image style={styles.picture} source={picture('ad_default')} />
      <Image style={styles.logo} source={picture('qvlogo')} />
      <PrivacyNotice />
    </View>
  );
});

/** An account that has arrived by now logs out, once. */
async function checkLoginVersion(appState: AppState) {
  if ((await reloadLoginVersion.read()) === ReloadLoginVersion) return;
  // Written for guests too, so that someone who logs in later isn't logged out at the next start.
  await reloadLoginVersion.write(ReloadLoginVersion);
  if (!appState.isTrial) appState.logoutAtStart();
}

const leave = () => NavigationService.switchTo('main_loading');

function Splash({ config, image }: SplashProps) {
  const [remaining, setRemaining] = useState(4);
  const isFocused = useIsFocused();
  const wasAway = useRef(false);
  const appState = useAppState();

  useEffect(() => {
    checkLoginVersion(appState);
  }, [appState]);
  useEffect(() => {
    if (!isFocused) {
      wasAway.current = true;
      return undefined;
    }
    // Back from the advertisement's page, whichever way the user took.
    if (wasAway.current) {
      leave();
      return undefined;
    }
    // Each new number sets one timer: 4 to 3, 3 to 2, 2 to 1, then leave, about four seconds in
    // all.
    const second = setTimeout(() => (remaining > 1 ? setRemaining(remaining - 1) : leave()), 1000);
    // Losing the focus clears the timer too, so the countdown can't leave while the web page is
    // open.
    return () => clearTimeout(second);
  }, [remaining, isFocused]);

  function openEntry() {
    Analytics.sendGAIEvent('operation', 'banner', `startupbanner_${config?.name ?? 'default'}`);
    NavigationService.navigate({
      routeName: 'webview',
      params: { uri: config?.entryUrl ?? defaultEntry, pages: [] },
    });
  }

  return (
    <View style={styles.page}>
      <View>
        <Image style={styles.picture} source={image ? { uri: image } : picture('ad_default')} />
        {config?.hasEntry && (
          <View style={styles.entryRow}>
            <QvTouchableWithoutFeedback onPress={openEntry}>
              <View style={styles.entry}>
                <Text style={styles.entryText}>{config.entryText}</Text>
              </View>
            </QvTouchableWithoutFeedback>
          </View>
        )}
      </View>
      <Image style={styles.logo} source={picture('qvlogo')} />
      {(config?.canSkip ?? true) && (
        <View style={styles.skip}>
          <QvTouchableWithoutFeedback onPress={leave}>
            <View style={styles.skipButton}>
              <Text style={styles.skipText}>
                {remaining} {I18n.t.skip}
              </Text>
            </View>
          </QvTouchableWithoutFeedback>
        </View>
      )}
    </View>
  );
}

/**
 * At a width of 375 the picture is 540 high. The entry is 36 high and hangs 18 below the picture,
 * half on it and half off, which leaves 29 of the logo's 47 points of margin free.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  picture: { width: screen.width, height: screen.width * 1.44 },
  entryRow: { position: 'absolute', bottom: -18, width: '100%', alignItems: 'center' },
  entry: {
    height: 36,
    paddingHorizontal: 24,
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: Colors.themeRed,
  },
  entryText: { ...texts.rowTitle, color: '#fff' },
  logo: { marginTop: 47, alignSelf: 'center' },
  skip: { position: 'absolute', right: 20, bottom: 20 + BOTTOM_INSET },
  skipButton: {
    width: 78,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  skipText: { ...texts.text, color: '#fff' },
});
