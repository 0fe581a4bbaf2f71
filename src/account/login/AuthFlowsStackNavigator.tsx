/*
 * Hosts the log-in, registration and reset screens in a stack of their own and gives them one
 * shared flow object. That object carries the form store and the two ways out: `dismiss` only
 * leaves, while `finish` also decides where a logged-in user goes next.
 */
import { useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useState } from 'react';
import { NavigationService, phase } from '#/core/navigation';
import { isIOS } from '#/core/platform';
import type { RouteEntry } from '#/core/routes';
import { validateUserAim } from '#/core/UserState';
import { useAppState } from '#/core/useAppState';
import type { LogIn } from '#/core/withAccount';
import { AuthFlowStore } from '../form/AuthFlowStore';
import { resetFlowRoutes } from '../reset/flowRoutes';
import { AuthFlowProvider, type AuthFlowRoute } from './authFlow';
import { FinalRegister } from './FinalRegister';
import { Login } from './Login';
import { RegistrationInfoInput } from './RegistrationInfoInput';

/**
 * The record type demands an entry for each route name, so a route added to the type but not here
 * or in the reset routes fails to compile.
 */
const routes: Record<AuthFlowRoute, RouteEntry> = {
  login: { screen: () => Login },
  registration_info_input: { screen: () => RegistrationInfoInput },
  final_register: { screen: () => FinalRegister },
  ...resetFlowRoutes,
};

const Stack = createNativeStackNavigator();

/** Slides up over the app when a guest does something that takes an account. */
export const AuthFlowsStackNavigator = observer((logIn: LogIn) => {
  const { onSuccessful, resume, loginTip, unReloaNewdContentDotStatus } = logIn;
  const appState = useAppState();
  const { key } = useRoute();
  // The initializer runs once, so all screens of this pass share one store, and the next mount
  // gets a fresh one.
  const [store] = useState(() => new AuthFlowStore());
  // `stop` itself is the cleanup: it clears the pending tick on unmount. It can be handed over
  // bare because the timer binds its methods.
  useEffect(() => store.codeTimer.stop, [store]);
  useEffect(() => {
    // Remembered so that the cleanup clears `resume` only while the same run lasts; if `phase.run`
    // has changed since, the value is left alone.
    const { run } = phase;
    appState.resume = resume;
    return () => {
      if (phase.run === run) appState.resume = undefined;
    };
  }, [appState, resume]);

  // Memoized so that the context's consumers don't all render again whenever this component does.
  const flow = useMemo(() => {
    const dismiss = () => NavigationService.goBack(key);
    return {
      store,
      loginTip,
      unReloaNewdContentDotStatus,
      dismiss,
      finish() {
        // A valid aim closes the flow first and then calls `onSuccessful`. Otherwise the app
        // switches to `main_loading`, and `onSuccessful` isn't called from here.
        if (validateUserAim(appState.accountInfo?.account.orientation_aim)) {
          dismiss();
          onSuccessful?.();
        } else {
          NavigationService.switchTo('main_loading');
        }
      },
    };
  }, [store, loginTip, unReloaNewdContentDotStatus, key, appState, onSuccessful]);

  return (
    <AuthFlowProvider value={flow}>
      <Stack.Navigator initialRouteName="login" screenOptions={{ headerShown: false }}>
        {Object.entries(routes).map(([name, { screen, noSwipe }]) => (
          <Stack.Screen key={name} name={name} getComponent={screen} options={{ gestureEnabled: isIOS && !noSwipe }} />
        ))}
      </Stack.Navigator>
    </AuthFlowProvider>
  );
});
