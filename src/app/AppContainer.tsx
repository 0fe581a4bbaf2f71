import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { NavigationService } from '#/core/navigation';
import { QvStatusBar } from '#/core/shell';
import { AppStateProvider } from '#/core/useAppState';
import { AppState } from './AppState';
import { countLaunch } from './bookkeeping';
import { SwitchNavigator } from './navigators';

/** The whole client. The native shell hands over the install channel. */
export function AppContainer({ channelValue }: { channelValue?: string }) {
  const [appState] = useState(() => new AppState());
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each launch
  useEffect(() => {
    QvStatusBar.setBarStyle('dark-content');
    countLaunch(channelValue);
    // Android may keep the process after the back key has closed the app: it then starts again from here.
    return () => {
      appState.stop();
      NavigationService.switchTo('launch');
    };
  }, []);
  return (
    <GestureHandlerRootView style={styles.fill}>
      <AppStateProvider value={appState}>
        <SwitchNavigator />
      </AppStateProvider>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
