/*
 * Shows the patch notes held by versionUpdateStore, with a download button and, unless the update
 * is forced, a way to put it off. Whether the modal is drawn depends on the store alone: it needs
 * notes and an open prompt. One optional function, hide, carries the difference between forced and
 * optional updates through the back key, the later button and the download.
 */
import { observer } from 'mobx-react-lite';
import { Image, Linking, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { isIOS } from '#/core/platform';
import { NativeGateway } from '#/core/shell';
import { tellFailure } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { Button } from '#/widgets/buttons/buttons';
import { TextButton } from '#/widgets/buttons/TextButton';
import { texts } from '#/widgets/frame/sharedStyles';
import { ModalWithMask } from './ModalWithMask';
import { PromptCard } from './PromptCard';

/**
 * Offers a new version of the app, over whatever screen is open. One that users must have can't be put off. The main
 * stack holds it once for the whole app.
 */
export const VersionUpdateModal = observer(() => {
  const { versionUpdateStore } = useAppState();
  // openPrompt and countPrompt are called without the store in front, so they must not rely on
  // being called as its methods.
  const { patchNotes: notes, needForceUpdate: isForced, isPromptOpen, openPrompt, countPrompt } = versionUpdateStore;
  // Undefined for a forced update, which leaves the back key without a handler, removes the later
  // button and keeps the card up after a press on download.
  const hide = isForced ? undefined : () => openPrompt(false);
  if (!notes || !isPromptOpen) return null;

  function download(url: string) {
    // Runs before the address is checked, so an optional prompt closes even if there is nothing to
    // open.
    hide?.();
    // A page of the web, or of the phone's store.
    if (!/^(https?|market|itms-apps):\/\//i.test(url)) return;
    if (isIOS) NativeGateway.openApplicationURL(url);
    else Linking.openURL(url).catch(tellFailure);
  }

  // The rocket sits beside the card, not in it, because the card clips its content and the rocket
  // reaches 70 above the top.
  return (
    <ModalWithMask onBack={hide} onShow={countPrompt}>
      <Image source={picture('modal_rocket')} style={styles.rocket} />
      <PromptCard>
        <Text style={styles.title} numberOfLines={1}>
          {notes.title}
        </Text>
        <Text style={styles.subtitle} numberOfLines={1}>
          {notes.subtitle}
        </Text>
        <ScrollView style={styles.list}>
          {notes.content.map(line => (
            <View key={line} style={styles.line}>
              <View style={styles.dot} />
              <Text style={styles.text}>{line}</Text>
            </View>
          ))}
        </ScrollView>
        <Button
          text={I18n.t.modal_version_update_download}
          onClick={() => download(isIOS ? notes.download_url_ios : notes.download_url_android)}
        />
        {hide && <TextButton title={I18n.t.modal_version_update_later} onPress={hide} style={styles.later} />}
      </PromptCard>
    </ModalWithMask>
  );
});

/**
 * With flexGrow 0 the list is as tall as its lines, up to 200, and scrolls beyond that.
 */
const styles = StyleSheet.create({
  rocket: { position: 'absolute', top: -70, left: -20 },
  title: texts.pageTitle,
  subtitle: { ...texts.text, marginTop: 6, color: Colors.text_lv3 },
  list: { alignSelf: 'stretch', flexGrow: 0, maxHeight: 200, marginVertical: 20 },
  line: { flexDirection: 'row', marginBottom: 8 },
  dot: { width: 4, height: 4, marginTop: 8, marginRight: 8, borderRadius: 2, backgroundColor: Colors.themeRed },
  text: { ...texts.text, flex: 1, color: Colors.text_lv2 },
  later: { marginTop: 6, paddingHorizontal: 20 },
});
