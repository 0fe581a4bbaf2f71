import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { linkTo } from '#/core/links';
import { navigationRef, phase } from '#/core/navigation';
import { isIOS } from '#/core/platform';
import type { Routes } from '#/core/routes';
import { ActionSheetAndroid } from '#/widgets/pickers/ActionSheetAndroid';
import { LaunchScreen } from './LaunchScreen';
import { MainLoadingScreen } from './MainLoadingScreen';
import { mainRoutes, modalRoutes } from './routes';

linkTo(() => mainRoutes);

const Stack = createNativeStackNavigator();

/** Screens take the parameters of their route as properties. */
function Routed({ route }: { route: { name: string; params?: object } }) {
  const routes: Routes = route.name in modalRoutes ? modalRoutes : mainRoutes;
  const Screen = routes[route.name]!.screen();
  return <Screen {...route.params} />;
}

const screensOf = (table: Routes) =>
  Object.entries(table).map(([name, { noSwipe }]) => (
    <Stack.Screen key={name} name={name} component={Routed} options={{ gestureEnabled: isIOS && !noSwipe }} />
  ));

function MainStackNavigator() {
  return (
    <>
      <Stack.Navigator initialRouteName="main_tab" screenOptions={{ headerShown: false }}>
        {screensOf(mainRoutes)}
      </Stack.Navigator>
      <ActionSheetAndroid />
    </>
  );
}

function ModalStackNavigator() {
  return (
    <Stack.Navigator initialRouteName="app" screenOptions={{ headerShown: false, presentation: 'fullScreenModal' }}>
      <Stack.Screen name="app" component={MainStackNavigator} />
      {screensOf(modalRoutes)}
    </Stack.Navigator>
  );
}

/** The launch screen, and the advertisement's page over it. */
function LaunchStackNavigator() {
  return (
    <Stack.Navigator initialRouteName="launch" screenOptions={{ headerShown: false, presentation: 'fullScreenModal' }}>
      <Stack.Screen name="launch" component={LaunchScreen} />
      <Stack.Screen name="webview" component={Routed} />
    </Stack.Navigator>
  );
}

function FirstPositionStackNavigator() {
  return (
    <Stack.Navigator initialRouteName="position" screenOptions={{ headerShown: false }}>
      <Stack.Screen name="position" component={Routed} />
      <Stack.Screen name="position_complete" component={Routed} />
    </Stack.Navigator>
  );
}

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: '#fff' } };

const phases = {
  launch: LaunchStackNavigator,
  main_loading: MainLoadingScreen,
  first_position: FirstPositionStackNavigator,
  app_modal: ModalStackNavigator,
};

/** The hardware back key: screens with a listener of their own are asked first. On the first screen the app quits, but for the wizard's. */
function goBackByKey() {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return phase.route === 'first_position';
  navigationRef.goBack();
  return true;
}

export const SwitchNavigator = observer(() => {
  const { route, run } = phase;
  const Phase = phases[route];
  useEffect(() => {
    const listener = BackHandler.addEventListener('hardwareBackPress', goBackByKey);
    return () => listener.remove();
  }, []);
  return (
    <NavigationContainer key={run} ref={navigationRef} theme={theme}>
      <Phase />
    </NavigationContainer>
  );
});
