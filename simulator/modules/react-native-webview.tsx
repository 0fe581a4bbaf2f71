import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import type { WebViewProps } from 'react-native-webview';
import { drawMissing } from '../drawMissing';

type Page = { html: string } | { uri: string };

interface Props extends Omit<WebViewProps, 'source'> {
  source?: Page;
  ref?: Ref<unknown>;
}

const addressOf = (page: Page) => ('uri' in page ? page.uri : 'about:blank');

/** The question bank's pages hand their documents to the app. */
const paper = `<p><button onclick="ReactNativeWebView.postMessage('https://site.test/papers/2025.pdf')">2025.pdf</button></p>`;

/** Pages of the site that lead into the app. */
function wayIn(address: string) {
  const isChinese = phone.language === 'Chinese';
  const link = (route: string, params: object, name: string) =>
    `<p><a href="https://site.test/app/${route}?${encodeURIComponent(JSON.stringify(params))}">${name}</a></p>`;
  const [, gift] = /\/commodity\/detail\/([^/?]+)/.exec(address) ?? [];
  if (gift) return link('qvstore_goods_details', { id: decodeURIComponent(gift) }, isChinese ? '去兑换' : 'Exchange');
  if (address.includes('/brightreach/'))
    return link('c2c_gaokao', { setBack: true }, isChinese ? '进入答疑中心' : 'To the volunteers');
  return '';
}

/** There is no web to look at: a page of it is its address, with a few links to try. */
export const pageAt = (address: string) => `
  <body style="font: 16px sans-serif; padding: 16px; overflow-wrap: anywhere">
  <p>${address.replaceAll('<', '&lt;')}</p>
  ${address.includes('/cms-tiku/') ? paper : wayIn(address)}
  <p><a href="https://site.test/topic/1/">site.test/topic/1/</a></p>
  <p><a href="https://other.test/a">other.test/a</a></p>`;

/**
 * A web view: a frame in the browser; under test the page's text, with `onFollow` for a tap on a link in it and `onTell`
 * for what its script reports.
 */
export function WebView({ source, ref, style, originWhitelist = ['http://', 'https://'], ...props }: Props) {
  const [pages, setPages] = useState<Page[]>([]);
  const [failed, setFailed] = useState(false);
  const page = pages.at(-1);
  const handlers = useRef(props);
  handlers.current = props;

  const state = (url: string) => ({ url, title: '', loading: false, canGoBack: pages.length > 1, canGoForward: false });
  const event = (more?: object) =>
    ({ nativeEvent: { ...state(page ? addressOf(page) : ''), ...more }, persist() {} }) as never;

  /** Asks as the phone's web view does: an address that is not on the list goes to the system at once. */
  function mayLoad(url: string, navigationType: string) {
    if (!['about:blank', ...originWhitelist].some(origin => url.startsWith(origin.replace('*', '')))) {
      phone.record('openURL', [url]);
      return false;
    }
    const details = phone.os === 'ios' ? { isTopFrame: true, navigationType } : {};
    return handlers.current.onShouldStartLoadWithRequest?.({ ...state(url), ...details } as never) !== false;
  }
  function follow(url: string) {
    handlers.current.onTouchStart?.({ nativeEvent: { pageX: 0, pageY: 0 } } as never);
    if (mayLoad(url, 'click')) setPages([...pages, { uri: url }]);
  }

  /** Android asks about tapped links alone. */
  function show(next: Page[], navigationType: string) {
    if (phone.os === 'android' || mayLoad(addressOf(next.at(-1)!), navigationType)) setPages(next);
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: an equal source is the same page
  useEffect(() => {
    if (source) show([source], 'other');
  }, [JSON.stringify(source)]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each page
  useEffect(() => {
    if (!page) return;
    const { onLoadStart, onNavigationStateChange, onLoadProgress, onLoad, onError, onLoadEnd } = handlers.current;
    const answer = phone.answers.get(addressOf(page));
    const error = answer instanceof Error;
    setFailed(error);
    onLoadStart?.(event());
    onNavigationStateChange?.(state(addressOf(page)) as never);
    // A page that goes on loading, until its script leads to another.
    if (answer instanceof Promise) {
      answer.then(url => mayLoad(url, 'other') && setPages([...pages.slice(0, -1), { uri: url }]));
      return;
    }
    onLoadProgress?.(event({ progress: 1 }));
    // Android says of a failed page, too, that it has come.
    if (!error || phone.os === 'android') {
      onLoad?.(event());
      onLoadEnd?.(event());
    }
    if (!error) return;
    // iOS has no address before a first page has come.
    const failure = event({ code: -1, ...(phone.os === 'ios' && pages.length === 1 && { url: '' }) });
    onError?.(failure);
    onLoadEnd?.(failure);
  }, [page]);

  useImperativeHandle(ref, () => ({
    goBack: () => show(pages.slice(0, -1), 'backforward'),
    reload: () => show([...pages.slice(0, -1), { ...page! }], failed && pages.length === 1 ? 'other' : 'reload'),
    injectJavaScript() {},
  }));

  const tell = (data: string) => props.onMessage?.(event({ data }));
  const html = page && ('uri' in page ? pageAt(page.uri) : page.html);
  return (
    <View
      style={[{ flex: 1, overflow: 'hidden' }, style]}
      onTouchStart={props.onTouchStart}
      onTouchMove={props.onTouchMove}
      onTouchEnd={props.onTouchEnd}
      {...{ onFollow: follow, onTell: tell }}
    >
      {failed && props.renderError?.(undefined, -1, '')}
      {html && !failed && typeof document === 'undefined' && <Text>{readable(html)}</Text>}
      {html && !failed && typeof document !== 'undefined' && (
        <Frame key={html} html={html} onFollow={follow} onMessage={tell} />
      )}
    </View>
  );
}

interface FrameProps {
  html: string;
  onFollow: (url: string) => void;
  onMessage: (data: string) => void;
}

function Frame({ html, ...handlers }: FrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const latest = useRef(handlers);
  latest.current = handlers;
  useEffect(() => {
    const page = frame.current!.contentWindow!;
    Object.assign(page, { ReactNativeWebView: { postMessage: (data: string) => latest.current.onMessage(data) } });
    page.document.open();
    drawMissing(page);
    page.document.write(html);
    page.document.close();
    // After the page's own listeners, which may have stopped the link.
    page.addEventListener('click', event => {
      const link = (event.target as Element).closest<HTMLAnchorElement>('a[href]');
      if (link && !event.defaultPrevented) latest.current.onFollow(link.href);
      event.preventDefault();
    });
  }, [html]);
  return <iframe ref={frame} title="Web view" style={{ flex: 1, border: 0 }} />;
}

/** The text that a reader of the page sees. */
function readable(html: string): string {
  const text = html
    .replace(/<(head|script|style)\b[\s\S]*?<\/\1>/gi, '')
    .replace(/<(br|\/?(p|div|h\d|li|tr|table|blockquote))\b[^>]*>/gi, '\n')
    .replace(/<[^>]*>/g, '')
    .replace(/&nbsp;/g, ' ')
    .replace(/&lt;/g, '<')
    .replace(/&gt;/g, '>')
    .replace(/&amp;/g, '&');
  return text.trim().replace(/\s*\n\s*/g, '\n');
}
