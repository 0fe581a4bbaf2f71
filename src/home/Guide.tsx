import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { NavigationService } from '#/core/navigation';
import { guideUrl } from '#/core/siteAddresses';
import { sessionUrl } from '#/core/siteLinks';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';

const address = guideUrl('zhuanti');
const pageFor = async ({ isTrial }: { isTrial: boolean }) => (isTrial ? address : sessionUrl(address));

/** The site's guide to studying abroad: gives way to the web page once its address is known. */
export const Guide = observer(() => {
  const { isTrial } = useAppState();
  const page = useLoad(pageFor, { isTrial });
  const uri = page.value;
  const isFocused = useIsFocused();
  useEffect(() => {
    if (uri && isFocused) NavigationService.replace({ routeName: 'webview', params: { uri } });
  }, [uri, isFocused]);
  return (
    <NavigationView>
      <Loaded from={page}>{() => null}</Loaded>
    </NavigationView>
  );
});
