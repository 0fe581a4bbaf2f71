import { useState } from 'react';
import { settings } from '#/core/settings';
import { WebViewPage } from '#/widgets/web/WebViewPage';
import { useAuthFlow } from '../login/authFlow';

/** The site resets the password of an e-mail address; its way to the log-in page leads to ours. */
export function EmailPasswordReset() {
  const { navigation } = useAuthFlow();
  const [title, setTitle] = useState('');

  function logIn(url: string) {
    const isLogin = url.split('/').includes('login');
    if (isLogin) navigation.popToTop();
    return isLogin;
  }
  return (
    <WebViewPage
      uri={`${settings.siteHost}account/reset/`}
      navigation={{ title }}
      onNavigationStateChange={page => setTitle(page.title)}
      pages={[]}
      onLink={logIn}
    />
  );
}
