/*
 * Shows a question list of the web site and turns the documents chosen there into downloads. The
 * injected script passes the page's own messages to the app; one that holds a web address, sent
 * from the own site, opens the `question_down` page by way of `withAccount`. Meanwhile the address
 * being shown is followed, so that sharing gives the page the user has reached.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Analytics } from '#/core/Analytics';
import { webAddress } from '#/core/links';
import { NavigationService } from '#/core/navigation';
import { settings } from '#/core/settings';
import { isOwnSite } from '#/core/siteLinks';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import { I18n } from '#/i18n/I18n';
import { RightItem } from '#/widgets/frame/barItems';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { WebViewPage } from '#/widgets/web/WebViewPage';

/**
 * One of `url` and `tkKey` has to be given, as the address is built from them.
 */
interface Props {
  url?: string;
  title?: string;
  /** Names the page in links, in place of an address. */
  tkKey?: string;
}

/** Hands on to the app what the page posts to itself. */
const script = `(() => {
  const { postMessage } = window;
  window.postMessage = (...message) => {
    ReactNativeWebView.postMessage(String(message[0]));
    postMessage.apply(window, message);
  };
})(); true;`;

/** A list of exam papers and exercises on the web site. */
export const QuestionBank = observer(({ url, title = '', tkKey }: Props) => {
  const appState = useAppState();
  // A given `url` wins; `tkKey` is used only without one, so `list-98` leads to
  // `cms-tiku/list-98.html`.
  const start = url ?? `${settings.siteHost}cms-tiku/${tkKey}.html`;
  // Feeds only the share link. The web view keeps `start` as its address, so following a link
  // doesn't change what it was told to load.
  const [shown, setShown] = useState(start);
  function download(downUrl: string) {
    Analytics.sendGAIEvent('download', 'click', 'download_m_tiku');
    NavigationService.navigate({ routeName: 'question_down', params: { downUrl } });
  }
  return (
    <WebViewPage
      uri={start}
      userAgent="quorvane"
      injectedJavaScript={script}
      navigation={{
        title,
        right: (
          <>
            <ShareItem icon="share-square-o" content={{ title, link: shown }} />
            <RightItem titleContent={{ title: I18n.t.close }} handler={() => NavigationService.goBack()} />
          </>
        ),
      }}
      // Documents are downloaded, not shown.
      onLink={link => link.includes('doc')}
      onNavigationStateChange={page => setShown(page.url)}
      onMessage={({ nativeEvent: { url: page, data } }) => {
        // The script forwards whatever the page posts, as text, so messages that aren't addresses
        // arrive here too and are dropped.
        if (isOwnSite(page) && webAddress(data)) withAccount(appState, () => download(data));
      }}
    />
  );
});
