import type { AppState } from '#/app/AppState';
import { isIOS } from '#/core/platform';
import { settings } from '#/core/settings';
import { withAppState } from '#/core/withAppState';
import { WebViewPage } from '#/widgets/web/WebViewPage';

const source = isIOS ? 'ios' : 'andriod';
const address = `${settings.siteHost}gps/?utm_source=${source}&utm_medium=referral&utm_campaign=${source}zhuanti`;

/** The site's guide to studying abroad. */
export const Guide = withAppState(({ appState }: { appState: AppState }) => (
  <WebViewPage uri={address} session={!appState.isTrial} />
));
