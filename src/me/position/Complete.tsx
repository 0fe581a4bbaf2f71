/*
 * Shows a closing screen with a picture that fits the user's aim and a button to go on. The button
 * reloads the account and then restarts the app by way of the loading screen, under an overlay
 * while that runs. The route key goes along so that `restart` can tell this screen from one that
 * was opened over it.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { Image, ScrollView, StyleSheet, Text } from 'react-native';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { Button } from '#/widgets/buttons/buttons';
import { BaseView } from '#/widgets/frame/BaseView';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { texts } from '#/widgets/frame/sharedStyles';
import { fullWidth } from '#/widgets/pictures/fullWidth';
import { completeImage } from './positions';
import { restart } from './restart';

/** The end of a change of status: the app starts anew with what suits the user's aim. */
export const Complete = observer(() => {
  const appState = useAppState();
  // Undefined without a scene, or with one that `aims` doesn't hold; the picture is then left out.
  const image = completeImage(appState.userState.scene);
  const { key } = useRoute();
  const goOn = useAction(async () => {
    // The restart waits for the reload. If that throws, the next line isn't reached and the user
    // stays here.
    await appState.reloadAccountInfo();
    restart(appState, key);
  });
  usePageView('my_status_change_finish');

  return (
    <BaseView>
      <ScrollView contentInsetAdjustmentBehavior="automatic" contentContainerStyle={styles.page}>
        <Text style={styles.title}>{I18n.t.position_complete_title}</Text>
        <Text style={styles.title}>开启成长工具</Text>
        {image && <Image source={picture(image)} style={[styles.picture, fullWidth(image)]} />}
        <Button text={I18n.t.position_home_page} onClick={goOn.run} style={styles.button} />
      </ScrollView>
      <LoadingOverlay visible={goOn.busy} />
    </BaseView>
  );
});

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', paddingTop: 40, paddingBottom: 40 },
  title: { ...texts.figure, fontWeight: 'bold', textAlign: 'center' },
  picture: { marginTop: 30 },
  button: { marginTop: 'auto' },
});
