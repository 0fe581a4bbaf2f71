import { NavigationContext } from '@react-navigation/native';
import { type ComponentProps, useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { BackHandler, type HostInstance, StyleSheet, View } from 'react-native';
import { WebView, type WebViewProps } from 'react-native-webview';
import { logFailure } from '#/core/failures';
import { IsTabShown } from '#/core/IsTabShown';
import { openLink, webAddress } from '#/core/links';
import { NavigationService } from '#/core/navigation';
import { isAndroid } from '#/core/platform';
import { matchLink, type SitePage, sessionUrl } from '#/core/siteLinks';
import { useLoad } from '#/core/useLoad';
import { I18n } from '#/i18n/I18n';
import { BackItem, RightItem } from '#/widgets/frame/barItems';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { useCoveredByKeyboard } from '#/widgets/inputs/KeyboardAwareScrollView';
import { NetworkErrorRetryView } from '#/widgets/lists/emptyViews';

/** So far a finger may slip in a tap, as Android has it. */
const TOUCH_SLOP = 8;

async function addressOf({ uri, session }: { uri: string; session: boolean }) {
  const address = webAddress(session ? await sessionUrl(uri) : uri);
  if (!address) throw new Error('Not the address of a web page');
  return address;
}

/** Whatever else the web view takes is handed on to it. */
interface Props extends Omit<WebViewProps, 'source'> {
  /** An address; with `session` also a path of the site. */
  uri: string;
  /** Opens the site with the current session. */
  session?: boolean;
  navigation?: Pick<ComponentProps<typeof NavigationView>, 'title' | 'right'>;
  /** The page is part of another screen, which has its own way out. */
  buttonClear?: boolean;
  /** Called after the user has left the page. */
  back?: () => void;
  /** What leaving does in place of closing the screen. */
  onLeave?: () => void;
  /** The site's pages that open as screens instead. */
  pages?: SitePage[];
  /** Sees each tapped link first: true when that was all it needed. */
  onLink?: (url: string) => boolean;
}

/** The in-app browser. */
export function WebViewPage({
  uri,
  session = false,
  navigation = {},
  buttonClear,
  back,
  onLeave = () => NavigationService.goBack(),
  pages = ['QA', 'Institute', 'Ranking'],
  onLink,
  ...rest
}: Props) {
  const address = useLoad(addressOf, { uri, session });
  const [progress, setProgress] = useState(0);
  const [canGoBack, setCanGoBack] = useState(false);
  const view = useRef<WebView>(null);
  const frame = useRef<HostInstance>(null);
  const keyboard = useCoveredByKeyboard(frame);
  const [run, setRun] = useState(0);
  /** The page on show, and the address of this screen for which one has been loaded to its end. */
  const opened = useRef({ for: '', url: '' });
  /** When a finger last came down on the page or left it, 0 when it dragged, and where it came down. */
  const touch = useRef({ at: 0, x: 0, y: 0 });

  function leave() {
    onLeave();
    back?.();
  }
  /** Systems end the page's process while the app is away, and leave the page blank. One that ends it itself stays so. */
  function restart() {
    opened.current = { for: '', url: '' };
    if (run < 3) setRun(run + 1);
  }
  const stepBack = () => (canGoBack ? view.current?.goBack() : leave());

  const screen = useContext(NavigationContext);
  const isShown = useContext(IsTabShown);
  const onBackKey = useEffectEvent(() => {
    if (!isShown || screen?.isFocused() === false || (buttonClear && !canGoBack)) return false;
    stepBack();
    return true;
  });
  useEffect(() => {
    const listener = BackHandler.addEventListener('hardwareBackPress', () => onBackKey());
    return () => listener.remove();
  }, []);

  /** iOS knows what a link is. On Android it is what soon follows a tap on a page that shows something. */
  const isTapped = (navigationType?: string) =>
    isAndroid ? opened.current.url !== '' && Date.now() - touch.current.at < 1000 : navigationType === 'click';

  const mayLoad: WebViewProps['onShouldStartLoadWithRequest'] = ({ url, isTopFrame, navigationType }) => {
    if (isTopFrame === false || url.startsWith('about:')) return true;
    if (!webAddress(url)) {
      openLink(url);
      return false;
    }
    // Not a tapped link, but a place in the page, a step back, or the page's own address and where that leads to.
    if (url.split('#')[0] === opened.current.url.split('#')[0]) return true;
    if (navigationType === 'backforward' || navigationType === 'reload') return true;
    if (opened.current.for !== address.value && !isTapped(navigationType)) return true;
    if (onLink?.(url)) return false;
    const instead = matchLink(url, pages);
    if (instead) NavigationService.navigate(instead);
    return !instead;
  };

  return (
    <NavigationView
      title={navigation.title ?? 'Quorvane'}
      left={!buttonClear && <BackItem handler={stepBack} />}
      right={!buttonClear && (navigation.right ?? <RightItem titleContent={{ title: I18n.t.close }} handler={leave} />)}
    >
      <Loaded from={address}>
        {page => (
          // iOS makes room for the keyboard by itself.
          <View ref={frame} style={[styles.page, isAndroid && { paddingBottom: keyboard?.covered }]}>
            {progress < 1 && <View style={[styles.progress, { width: `${progress * 100}%` }]} />}
            <WebView
              key={`${run} ${page}`}
              bounces={false}
              decelerationRate="normal"
              automaticallyAdjustContentInsets={false}
              allowsInlineMediaPlayback
              allowsFullscreenVideo
              setSupportMultipleWindows={false}
              renderError={() => (
                <View style={styles.failed}>
                  <NetworkErrorRetryView whenTappedRetry={() => view.current?.reload()} />
                </View>
              )}
              {...rest}
              ref={view}
              source={{ uri: page }}
              // What isn't listed here goes to the system unasked.
              originWhitelist={['*']}
              onShouldStartLoadWithRequest={mayLoad}
              onLoadProgress={({ nativeEvent }) => setProgress(nativeEvent.progress)}
              onTouchStart={({ nativeEvent: { pageX: x, pageY: y } }) => {
                touch.current = { at: Date.now(), x, y };
              }}
              onTouchMove={({ nativeEvent: { pageX, pageY } }) => {
                const { x, y } = touch.current;
                if (Math.hypot(pageX - x, pageY - y) > TOUCH_SLOP) touch.current.at = 0;
              }}
              onTouchEnd={() => {
                // A busy page follows the link late; one at rest may do so before this is heard.
                if (touch.current.at) touch.current.at = Date.now();
              }}
              onNavigationStateChange={event => {
                setCanGoBack(event.canGoBack);
                rest.onNavigationStateChange?.(event);
              }}
              onLoadStart={({ nativeEvent: { url } }) => {
                // Android tells of a page when it shows, iOS already when it is asked for.
                if (isAndroid || opened.current.for !== page) opened.current.url = url;
              }}
              onLoad={({ nativeEvent: { url } }) => {
                // Android also names links here that a screen has opened instead.
                opened.current = { for: page, url: isAndroid ? opened.current.url : url };
              }}
              onContentProcessDidTerminate={restart}
              onRenderProcessGone={restart}
              onError={({ nativeEvent }) => {
                // The next try may lead elsewhere again. On Android `onLoad` has come before.
                opened.current = { for: '', url: '' };
                logFailure('Page not loaded', nativeEvent.description);
              }}
            />
          </View>
        )}
      </Loaded>
    </NavigationView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  progress: { position: 'absolute', zIndex: 1, top: 0, left: 0, height: 3, backgroundColor: '#2b8aec' },
  failed: { ...StyleSheet.absoluteFill, backgroundColor: '#fff' },
});
