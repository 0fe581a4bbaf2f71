import { observer } from 'mobx-react-lite';
import { guideUrl } from '#/core/siteAddresses';
import { useAppState } from '#/core/useAppState';
import { WebViewPage } from '#/widgets/web/WebViewPage';

/** The site's guide to studying abroad. */
export const Guide = observer(() => <WebViewPage uri={guideUrl('zhuanti')} session={!useAppState().isTrial} />);
