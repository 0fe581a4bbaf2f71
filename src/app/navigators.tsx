/*
 * Draws the navigation tree for the phase the app is in: `SwitchNavigator` reads `phase`, picks
 * one of four trees and puts it into a container bound to the shared `navigationRef`. In the app
 * phase two stacks nest, the main stack being the first screen of the stack that holds the modal
 * routes. Screens from the route tables are drawn through `Routed`, which finds the component by
 * the route's name and puts a `Guard` around it, so a failure stays within one screen.
 */
import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { observer } from 'mobx-react-lite';
import { Component, type ReactNode, useEffect } from 'react';
import { BackHandler } from 'react-native';
import { linkTo } from '#/core/links';
import { navigationRef, phase } from '#/core/navigation';
import { isIOS } from '#/core/platform';
import type { Routes } from '#/core/routes';
import { waiting } from '#/core/waiting';
import { VersionUpdateModal } from '#/home/prompts/VersionUpdateModal';
import { I18n } from '#/i18n/I18n';
import { ModalScreen } from '#/widgets/frame/Layer';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { NetworkErrorRetryView } from '#/widgets/lists/emptyViews';
import { ActionSheetAndroid } from '#/widgets/pickers/ActionSheetAndroid';
import { LaunchScreen } from './LaunchScreen';
import { MainLoadingScreen } from './MainLoadingScreen';
import { mainRoutes, modalRoutes } from './routes';

linkTo(() => mainRoutes);

const Stack = createNativeStackNavigator();

/** On iOS the status bar follows the open screen's option, else the system's dark mode, which the pages don't follow. */
const screenOptions = { headerShown: false, statusBarStyle: isIOS ? 'dark' : undefined } as const;
const modalOptions = { ...screenOptions, presentation: 'fullScreenModal' } as const;

/** Screens take the parameters of their route as properties. */
function Routed({ route }: { route: { name: string; params?: object } }) {
  // The modal table is asked first, so a name in both tables would be drawn as a modal. The launch
  // and wizard stacks name their routes by hand; `webview`, `position` and `position_complete`
  // must therefore be in `mainRoutes`, or the lookup below fails.
  const isModal = route.name in modalRoutes;
  const routes: Routes = isModal ? modalRoutes : mainRoutes;
  // This runs at each drawing, so `screen()` has to return the same component every time. A new
  // one would make React mount the screen afresh and lose its state.
  const Screen = routes[route.name]!.screen();
  const screen = (
    <Guard>
      <Screen {...route.params} />
    </Guard>
  );
  return isModal ? <ModalScreen>{screen}</ModalScreen> : screen;
}

/** A screen that can't be drawn leaves the others alone: it says so, and can be left or tried again. */
class Guard extends Component<{ children: ReactNode }> {
  state = { hasFailed: false };
  static getDerivedStateFromError = () => ({ hasFailed: true });

  /**
   * The second argument marks the error as not fatal: it is reported, but the app goes on.
   */
  componentDidCatch(error: unknown) {
    ErrorUtils.getGlobalHandler()(error, false);
  }

  render() {
    // The retry clears the flag. The children were unmounted when the fallback took their place,
    // so they start with fresh state, and if they throw again the fallback returns. `left` as
    // undefined keeps the usual back button, while null leaves it out when there is no page to go
    // back to.
    if (!this.state.hasFailed) return this.props.children;
    return (
      <NavigationView left={navigationRef.canGoBack() ? undefined : null}>
        <NetworkErrorRetryView
          text={`${I18n.t.something_went_wrong} `}
          whenTappedRetry={() => this.setState({ hasFailed: false })}
        />
      </NavigationView>
    );
  }
}

/**
 * Swiping back is allowed on iOS alone, and there not for routes marked `noSwipe`.
 */
const screensOf = (table: Routes) =>
  Object.entries(table).map(([name, { noSwipe }]) => (
    <Stack.Screen key={name} name={name} component={Routed} options={{ gestureEnabled: isIOS && !noSwipe }} />
  ));

/**
 * An observer of its own, so a change of `waiting` redraws this overlay and not the stack beside
 * it.
 */
const Waiting = observer(() => <LoadingOverlay visible={waiting.get()} />);

/**
 * The sheet, the update window and the overlay are siblings of the stack, so they stay mounted
 * while screens come and go.
 */
function MainStackNavigator() {
  return (
    <>
      <Stack.Navigator initialRouteName="main_tab" screenOptions={screenOptions}>
        {screensOf(mainRoutes)}
      </Stack.Navigator>
      <ActionSheetAndroid />
      <VersionUpdateModal />
      <Waiting />
    </>
  );
}

function ModalStackNavigator() {
  return (
    <Stack.Navigator initialRouteName="app" screenOptions={modalOptions}>
      <Stack.Screen name="app" component={MainStackNavigator} />
      {screensOf(modalRoutes)}
    </Stack.Navigator>
  );
}

/** The launch screen, and the advertisement's page over it. */
function LaunchStackNavigator() {
  // `isIOS || undefined` leaves the option unset on Android instead of setting it to false.
  return (
    <Stack.Navigator initialRouteName="launch" screenOptions={modalOptions}>
      <Stack.Screen name="launch" component={LaunchScreen} options={{ statusBarHidden: isIOS || undefined }} />
      <Stack.Screen name="webview" component={Routed} />
    </Stack.Navigator>
  );
}

function FirstPositionStackNavigator() {
  return (
    <Stack.Navigator initialRouteName="position" screenOptions={screenOptions}>
      <Stack.Screen name="position" component={Routed} />
      <Stack.Screen name="position_complete" component={Routed} />
    </Stack.Navigator>
  );
}

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: '#fff' } };

/**
 * The keys are the values of `phase.route`. A new phase needs an entry here, or `SwitchNavigator`
 * has no component to draw.
 */
const phases = {
  launch: LaunchStackNavigator,
  main_loading: MainLoadingScreen,
  first_position: FirstPositionStackNavigator,
  app_modal: ModalStackNavigator,
};

/** The hardware back key: screens with a listener of their own are asked first. On the first screen the app quits, but for the wizard's. */
function goBackByKey() {
  // True tells the system that the key has been dealt with, false lets it close the app. With
  // nothing to go back to, the wizard thus swallows the key, while `main_tab` lets the app close.
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return phase.route === 'first_position';
  navigationRef.goBack();
  return true;
}

export const SwitchNavigator = observer(() => {
  // Both are read inside the observer, so a change of either redraws it. `run` is the container's
  // key: a new value throws away the whole tree with its history, even when the route stays the
  // same.
  const { route, run } = phase;
  const Phase = phases[route];
  // `BackHandler` asks the listener added last first. The empty dependency list adds this one
  // once; adding it again at a redraw would put it ahead of the open screens' listeners.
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
