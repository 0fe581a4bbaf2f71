import { useEffect } from 'react';
import { ActivityIndicator, View } from 'react-native';
import type { AppState } from '#/app/AppState';
import { NavigationService } from '#/core/navigation';
import { isIOS } from '#/core/platform';
import { settings } from '#/core/settings';
import { sessionUrl } from '#/core/siteLinks';
import { withAppState } from '#/core/withAppState';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { sharedStyles } from '#/widgets/frame/sharedStyles';

const source = isIOS ? 'ios' : 'andriod';
const address = `${settings.siteHost}gps/?utm_source=${source}&utm_medium=referral&utm_campaign=${source}zhuanti`;

/** The site's guide to studying abroad: gives way to the web page once its address is known. */
export const Guide = withAppState(({ appState }: { appState: AppState }) => {
  useEffect(() => {
    let isOpen = true;
    async function open() {
      const uri = appState.isTrial ? address : await sessionUrl(address);
      if (isOpen) NavigationService.replace({ routeName: 'webview', params: { uri } });
    }
    open();
    return () => {
      isOpen = false;
    };
  }, [appState]);
  return (
    <NavigationView left={{ type: 'goback' }}>
      <View style={sharedStyles.activityIndicator}>
        <ActivityIndicator />
      </View>
    </NavigationView>
  );
});
