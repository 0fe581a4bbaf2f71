import { useMemo, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { WebView, type WebViewMessageEvent, type WebViewProps } from 'react-native-webview';
import { openLink } from '#/core/links';
import { settings } from '#/core/settings';
import type { AnswerKey } from '#/core/siteLinks';
import { Spinner } from '#/widgets/frame/Spinner';
import { cleanHtml } from './cleanHtml';
import { ImageViewer } from './ImageViewer';

const rules = `
  html { -webkit-text-size-adjust: none; }
  body { display: flow-root; font: 17px -apple-system, sans-serif; color: #333; overflow-wrap: break-word; }
  body * { box-sizing: border-box; max-width: 100%; font-size: inherit; }
  a { color: #2b8aec; }
  table { width: 100%; margin: 15px 0; table-layout: fixed; border-collapse: collapse; border: 1px solid #ddd; }
  tr, th, td { min-width: 40px; height: 30px; padding: 2px 4px; border: 1px solid #ddd; text-align: left; vertical-align: top; }
  th { background: #f8f8f8; }
  img, video { height: auto; }
  pre { white-space: pre-wrap; }
`;

/**
 * Reports the height of the content whenever it changes, a tapped link, and a tapped picture with all the others.
 * Android waits only a moment for a decision about a link, then opens it in the text's place: so the page stops it.
 */
const script = `{
  const send = message => ReactNativeWebView.postMessage(JSON.stringify(message));
  addEventListener('DOMContentLoaded', () => {
    const measure = () => send({ height: document.body.offsetHeight });
    if (window.ResizeObserver) return new ResizeObserver(measure).observe(document.body);
    // Android 8
    measure();
    addEventListener('load', measure);
  });
  addEventListener('click', event => {
    const link = event.target.closest('a[href]');
    if (link) {
      event.preventDefault();
      return send({ link: link.href });
    }
    const images = [...document.images].filter(image => image.src);
    const index = images.indexOf(event.target);
    if (index >= 0) send({ images: images.map(image => image.src), index });
  });
}`;

function page(content: string, css: string) {
  const nonce = Math.random().toString(36).slice(2);
  return `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="script-src 'nonce-${nonce}'">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<base href="${settings.siteHost}">
<style>${rules}${css}</style>
<script nonce="${nonce}">${script}</script>
</head>
<body>${content}</body>
</html>`;
}

/** A player's frame can send messages too, of any kind. */
function read(message: string) {
  try {
    return JSON.parse(message);
  } catch {
    return undefined;
  }
}

/** Odd styles can make a short text endless: what stands below it must stay within reach. */
const HIGHEST = 50_000;

/** What stays free under the text. */
export const SPACE_BELOW = 20;

interface Props {
  html: string;
  /** Rules that come after the common ones. */
  css?: string;
  /** Keeps embedded players: only for what the service itself has written. */
  frames?: boolean;
  /** The answer whose text this is, for the links in it. */
  answer?: AnswerKey;
  onLoadEnd?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Rich text from the service, as high as its content. Its links open as everywhere, its pictures in full size. */
export function HtmlView({ html, css = '', frames, answer, onLoadEnd, style }: Props) {
  const [height, setHeight] = useState(0);
  const [preview, setPreview] = useState<{ images: string[]; index: number }>();
  const [run, setRun] = useState(0);
  const source = useMemo(() => ({ html: page(cleanHtml(html, frames), css) }), [html, css, frames]);

  // A text that ends its own process would do so for ever.
  const restart = () => run < 3 && setRun(run + 1);

  function onMessage({ nativeEvent }: WebViewMessageEvent) {
    const message = read(nativeEvent.data);
    // Only the text itself stands at no address of the web.
    if (typeof message?.link === 'string' && !/^https?:/.test(nativeEvent.url)) openLink(message.link, answer);
    else if (Array.isArray(message?.images) && message.images[message.index]) setPreview(message);
    else if (message?.height >= 0) setHeight(Math.min(message.height, HIGHEST) + SPACE_BELOW);
  }

  /** Android tells nothing of how a load came about: all that isn't the text itself or a player in it is a tapped link. */
  const mayLoad: WebViewProps['onShouldStartLoadWithRequest'] = ({ url, isTopFrame }) => {
    if (isTopFrame === false || url.startsWith('about:')) return true;
    openLink(url, answer);
    return false;
  };

  return (
    <View style={style}>
      {!height && <Spinner />}
      <View style={{ height: height || 1 }}>
        <WebView
          key={run}
          source={source}
          style={styles.page}
          scrollEnabled={false}
          overScrollMode="never"
          automaticallyAdjustContentInsets={false}
          allowsInlineMediaPlayback
          allowsFullscreenVideo
          setSupportMultipleWindows={false}
          // What isn't listed here goes to the system unasked.
          originWhitelist={['*']}
          onShouldStartLoadWithRequest={mayLoad}
          onMessage={onMessage}
          onLoadEnd={onLoadEnd}
          // Systems short of memory end the page's process while the app is away, and leave the page blank.
          onContentProcessDidTerminate={restart}
          onRenderProcessGone={({ nativeEvent }) => void (nativeEvent.didCrash || restart())}
        />
      </View>
      {preview && <ImageViewer {...preview} onClose={() => setPreview(undefined)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: 'transparent' },
});
