import { type ReactNode, useEffect, useState } from 'react';
import { Modal } from 'react-native';
import { WebViewPage } from '#/widgets/web/WebViewPage';
import { openRoute } from './openRoute';

const say = (cn: string, en: string, what = '') =>
  phone.toast(phone.language === 'Chinese' ? `手机会打开${cn}：${what}` : `The phone would open ${en}: ${what}`);

const apps: Record<string, [cn: string, en: string]> = { Tel: ['电话', 'its dialler'], MailTo: ['邮箱', 'its mail'] };

/** What the shell or the system would open, by the operation that the app calls. */
const named: Record<string, (...args: string[]) => void> = {
  share: (title, text, link) => say('所选应用', 'the chosen app', title || text || link),
  shareboard: (title, text, link) => say('分享面板', 'its share board', title || text || link),
  mapDialog: (_longitude, _latitude, address) => say('地图', 'its map', address),
  openApplicationURL: url => say('其他应用', 'another app', url),
  openSpecificURL: (kind, value) => say(...(apps[kind!] ?? ['应用商店', 'its app store']), value || 'Quorvane'),
};

/** Lies around the app: web pages open over it as the shell shows them; of all else a toast tells. */
export function Outside({ children }: { children: ReactNode }) {
  const [page, setPage] = useState<string>();
  const close = () => setPage(undefined);

  useEffect(() => {
    const openURL = (url: string) => (/^https?:/.test(url) ? setPage(url) : named.openApplicationURL!(url));
    const listeners = Object.entries({ ...named, openURL, openQvWebView: setPage }).map(([name, open]) =>
      phone.on(name, open as () => void),
    );
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);

  /** Some of the site's pages lead into the app. */
  function openApp(url: string) {
    const [, route, params] = /\/app\/(\w+)\?(.*)/.exec(url) ?? [];
    if (!route) return false;
    close();
    openRoute(route, JSON.parse(decodeURIComponent(params!)));
    return true;
  }
  return (
    <>
      {children}
      {page && (
        <Modal animationType="slide" onRequestClose={close}>
          <WebViewPage uri={page} onLeave={close} pages={[]} onLink={openApp} />
        </Modal>
      )}
    </>
  );
}
