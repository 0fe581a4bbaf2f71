/*
 * Shows a spinner while the session loads, then works out the next phase and switches to it. The
 * choice rests on the user's position and the account's aim; a position told as a guest is first
 * sent to the service for the new account. Beside this runs a retry text that fades in late and
 * calls the session's `reload` when pressed.
 */
import { when } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Animated, Image, StyleSheet, Text, TouchableWithoutFeedback, View } from 'react-native';
import { Colors } from '#/core/colors';
import { logFailure } from '#/core/failures';
import { NavigationService, type SwitchRoute } from '#/core/navigation';
import { isIOS } from '#/core/platform';
import { screen } from '#/core/screen';
import { mutateUserState, positionTime, validateUserAim } from '#/core/UserState';
import { useAppState } from '#/core/useAppState';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import type { AppState } from './AppState';

const FADE = 500;
const PATIENCE = 5000;

/** Waits for the account, then opens the app, or the wizard for those who have not told their aim. */
export const MainLoadingScreen = observer(() => {
  const appState = useAppState();
  // `when` fires once and returns its disposer, so unmounting before the account is there cancels
  // the switch.
  useEffect(
    () =>
      when(
        () => !appState.appLoading,
        async () => NavigationService.switchTo(await nextPhase(appState)),
      ),
    [appState],
  );
  const retry = useRetry(appState.reload);

  return (
    <View style={styles.page}>
      <Image source={picture(isIOS ? 'QvLogo' : 'quorvane')} />
      <ActivityIndicator style={styles.spinner} size="large" color={Colors.spinner} />
      <Text style={styles.text}>{I18n.t.loading}</Text>
      <TouchableWithoutFeedback onPress={retry.press}>
        <Animated.Text style={[styles.retry, { opacity: retry.opacity }]}>{I18n.t.got_stuck_retry}</Animated.Text>
      </TouchableWithoutFeedback>
    </View>
  );
});

async function nextPhase(appState: AppState): Promise<SwitchRoute> {
  const { userState } = appState;
  // `Session` sets the account before `appLoading` turns false, so it is there by now.
  const { account } = appState.accountInfo!;
  const position = await userState.getUserState();
  if (!position) return 'first_position';
  // For a guest a position is enough; the aim isn't checked.
  if (account.isTrial || validateUserAim(account.orientation_aim)) return 'app_modal';
  // What a guest has told counts for the account that logs in next.
  if ((await positionTime.read()) !== 'first' || !validateUserAim(position.scene)) return 'first_position';
  try {
    await mutateUserState({ degree: position.stage, grade: position.grade, aim: position.scene });
  } catch (error) {
    logFailure('user status error', error);
    return 'first_position';
  }
  // Comes after the service has taken the position: a failure above leaves 'first' in place, so a
  // later pass can send it again.
  await positionTime.write('not-first');
  await appState.renewAccount();
  return 'app_modal';
}

/** A way out fades in after a while, and again after each time it was taken. */
function useRetry(reload: () => void) {
  const [opacity] = useState(() => new Animated.Value(0));
  const [attempt, setAttempt] = useState(0);
  const isOffered = useRef(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt starts the wait anew
  useEffect(() => {
    isOffered.current = false;
    const fade = (toValue: number) => Animated.timing(opacity, { toValue, duration: FADE, useNativeDriver: true });
    // 500 ms to fade out, 4500 of waiting, 500 to fade in: the text begins to show after 5000 ms
    // and takes a press from 5500 on.
    const wait = Animated.sequence([fade(0), Animated.delay(PATIENCE - FADE), fade(1)]);
    wait.start(({ finished }) => {
      // A stopped sequence reports false, so a half-faded text stays without effect.
      isOffered.current = finished;
    });
    return () => wait.stop();
  }, [attempt, opacity]);

  function press() {
    if (!isOffered.current) return;
    // A new number reruns the effect, which hides the text and starts the wait over.
    setAttempt(attempt + 1);
    reload();
  }
  return { opacity, press };
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: 140 * (screen.height / 667),
    backgroundColor: '#fff',
  },
  spinner: { width: 64, height: 64 },
  text: { fontSize: 15, color: Colors.text_lv3 },
  retry: { marginTop: 50, fontSize: 17, color: Colors.highlighBlue },
});
