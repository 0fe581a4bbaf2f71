/*
 * Fetches a document as soon as the page opens, shows how far it has come, and then offers to open
 * it in another app. The state goes from loading to ready or failed, and only a retry leads from
 * failed back to loading. Each attempt has its own abort signal, which ties the transfer to the
 * page: leaving ends it, and what it reports afterwards no longer changes the state.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Alert, Animated, Image, NativeModules, StyleSheet, Text, useAnimatedValue, View } from 'react-native';
import { Colors } from '#/core/colors';
import { logFailure } from '#/core/failures';
import { files } from '#/core/files';
import { NavigationService } from '#/core/navigation';
import { PERMISSION_READ_EXTERNAL_STORAGE, requestPermission } from '#/core/permissions';
import { usePageView } from '#/core/usePageView';
import { documentAt, fetchDocument, sizeText } from '#/data/content/questionDocuments';
import { I18n } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { Button } from '#/widgets/buttons/buttons';
import { RightItem } from '#/widgets/frame/barItems';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { texts } from '#/widgets/frame/sharedStyles';

const icons: Partial<Record<string, PictureName>> = {
  pdf: 'ic_pdf',
  doc: 'ic_document',
  docx: 'ic_document',
  zip: 'ic_compressed',
};
/**
 * Types without an entry, `doc` and `docx` among them, are opened as `application/msword`.
 */
const mimeTypes: Partial<Record<string, string>> = { pdf: 'application/pdf', zip: 'application/zip' };

/** Brings one document to the phone, and hands it to another app. */
export function QuestionDownload({ downUrl }: { downUrl: string }) {
  const { name, type, path } = documentAt(downUrl);
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  // The total stays 0 until the first progress report, and the bar is given 0 meanwhile instead of
  // a division by zero.
  const [[written, total], setBytes] = useState<[number, number]>([0, 0]);
  const isReady = state === 'ready';
  usePageView(`${isReady ? 'downloaded_' : 'downloading_page_'}${downUrl}`);

  // As an effect event it reads the current `downUrl` without making the effect depend on it.
  const start = useEffectEvent((signal: AbortSignal) => {
    // An aborted transfer also ends in the error branch; without this check it could mark the next
    // attempt as failed.
    const settle = (next: typeof state) => !signal.aborted && setState(next);
    fetchDocument(downUrl, { signal, onProgress: (...bytes) => setBytes(bytes) }).then(
      () => settle('ready'),
      error => {
        // Leaving the page is no failure, so an abort isn't logged.
        if (!signal.aborted) logFailure('Document not loaded', error);
        settle('failed');
      },
    );
  });
  const isLoading = state === 'loading';
  // Its value isn't shown; a new number is what makes the effect run again.
  const [attempt, setAttempt] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each attempt
  useEffect(() => {
    const transfer = new AbortController();
    start(transfer.signal);
    // Runs when the page is left and before the next attempt, so no two transfers go on side by
    // side under live signals.
    return () => transfer.abort();
  }, [attempt]);
  // The bytes go back to 0 as well, or the new attempt would begin with the old one's progress.
  function retry() {
    setState('loading');
    setBytes([0, 0]);
    setAttempt(attempt + 1);
  }

  async function open() {
    try {
      await requestPermission(PERMISSION_READ_EXTERNAL_STORAGE);
    } catch {
      // Without the permission nothing is opened; the alert asks the user to change it by hand,
      // and the button stays for another try.
      return Alert.alert('', '获取权限失败, 请手动修改权限后打开');
    }
    try {
      // The ending may be in capitals, and a query may follow it.
      const ending = type.toLowerCase().split('?')[0]!;
      // For example, `PDF?v=2` becomes `pdf` and is opened as `application/pdf`.
      await NativeModules.QvFileOpener.open(files.pathOf(path), mimeTypes[ending] ?? 'application/msword');
    } catch (error) {
      // Whatever the opener rejects with is shown to the user; the document stays ready.
      Alert.alert('', error instanceof Error ? error.message : String(error));
    }
  }

  const icon = icons[type];
  return (
    <NavigationView
      right={<RightItem titleContent={{ title: I18n.t.close }} handler={() => NavigationService.goBack()} />}
    >
      <View style={styles.page}>
        {icon && <Image source={picture(icon)} />}
        <Text style={styles.name}>{name}</Text>
        {isReady ? (
          <Button text={I18n.t.open_with_other_apps} onClick={open} style={styles.button} />
        ) : (
          <>
            <Text style={texts.text}>{`正在下载...(${sizeText(written) || 0}/${sizeText(total) || 0})`}</Text>
            <DownloadProgressBar progress={total ? written / total : 0} />
            {!isLoading && <Button text="下载失败,请重试" onClick={retry} style={styles.button} />}
          </>
        )}
      </View>
    </NavigationView>
  );
}

/**
 * Track, fill and the distance of the shift all use this width, so that 0 hides the fill
 * completely and 1 covers the track.
 */
const WIDTH = 248;

/**
 * The native driver can't animate a width, so a fill of full width is moved in from the left and
 * the track cuts off the rest.
 */
function DownloadProgressBar({ progress }: { progress: number }) {
  const filled = useAnimatedValue(0);
  useEffect(() => {
    Animated.spring(filled, { toValue: progress, useNativeDriver: true }).start();
  }, [filled, progress]);
  // A progress of 0.25 gives -186, which leaves 62 of the 248 visible. The clamp keeps a spring
  // that overshoots 1 from pulling the fill past the track's end.
  const translateX = filled.interpolate({ inputRange: [0, 1], outputRange: [-WIDTH, 0], extrapolate: 'clamp' });
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.fill, { transform: [{ translateX }] }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 20, paddingTop: 50, paddingHorizontal: 30 },
  name: { fontSize: 20, lineHeight: 28, textAlign: 'center', color: Colors.text_lv1 },
  button: { marginTop: 200 },
  track: { width: WIDTH, height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: Colors.ground },
  fill: { width: WIDTH, height: 8, borderRadius: 4, backgroundColor: Colors.themeRed },
});
