import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import type { AppState } from '#/app/AppState';
import { NavigationService } from '#/core/navigation';
import { guideUrl } from '#/core/siteAddresses';
import { sessionUrl } from '#/core/siteLinks';
import { useLoad } from '#/core/useLoad';
import { withAppState } from '#/core/withAppState';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';

const address = guideUrl('zhuanti');
const pageFor = async ({ isTrial }: { isTrial: boolean }) => (isTrial ? address : sessionUrl(address));

/** The site's guide to studying abroad: gives way to the web page once its address is known. */
export const Guide = withAppState(({ appState: { isTrial } }: { appState: AppState }) => {
  const page = useLoad(pageFor, { isTrial });
  const uri = page.value;
  const isFocused = useIsFocused();
  useEffect(() => {
    if (uri && isFocused) NavigationService.replace({ routeName: 'webview', params: { uri } });
  }, [uri, isFocused]);
  return (
    <NavigationView left={{ type: 'goback' }}>
      <Loaded from={page}>{() => null}</Loaded>
    </NavigationView>
  );
});
