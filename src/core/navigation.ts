import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type NavigationState,
  type PartialState,
  StackActions,
} from '@react-navigation/native';
import { makeAutoObservable } from 'mobx';
import { Keyboard } from 'react-native';
import type { Destination } from '#/app/routes';

/** What the whole screen shows: each phase of start-up, then the app itself. */
export type SwitchRoute = 'launch' | 'main_loading' | 'first_position' | 'app_modal';

export interface OpenRoute {
  key: string;
  routeName: string;
  params?: Record<string, unknown>;
}

type Kind = 'main' | 'modal';
type State = NavigationState | PartialState<NavigationState>;

export const navigationRef = createNavigationContainerRef<Record<string, object | undefined>>();

/** Entering a phase builds its screens anew: `run` is the identity of the tree. */
export const phase = makeAutoObservable(
  {
    route: 'launch' as SwitchRoute,
    run: 0,
    enter(route: SwitchRoute) {
      this.route = route;
      this.run += 1;
    },
  },
  {},
  { autoBind: true },
);

const rootState = (): State | undefined => (navigationRef.isReady() ? navigationRef.getRootState() : undefined);

/** The stack of a kind: below the container's own stack lies the main one, in its first route. */
function stackOf(kind: Kind): State | undefined {
  const modal = rootState();
  return kind === 'modal' ? modal : (modal?.routes[0]?.state ?? modal);
}

function dispatch(kind: Kind, action: NavigationAction) {
  const target = stackOf(kind)?.key;
  if (target) navigationRef.dispatch({ ...action, target });
}

interface WayOut {
  /** The stack in which something can be closed. */
  target?: string;
  /** Its screen: the one asked for, or the one around it. */
  source?: string;
  /** How often to go back until that is closed; 0 where all began with it. */
  count: number;
}

function wayOut(state: State | undefined, key: string): WayOut | undefined {
  for (const [index, route] of state?.routes.entries() ?? []) {
    const inner = wayOut(route.state, key);
    if (inner?.count) return inner;
    if (inner || route.key === key) {
      return { target: state!.key, source: route.key, count: index === 0 ? 0 : state!.routes.length - index };
    }
  }
  return undefined;
}

/** Every screen is reached by its route's name. */
export const NavigationService = {
  /** Opens a new screen on top, or with "modal" over everything. */
  navigate({ routeName, params }: Destination, kind: Kind = 'main') {
    Keyboard.dismiss();
    if (kind === 'main') dispatch(kind, StackActions.push(routeName, params));
    else navigationRef.dispatch(CommonActions.navigate(routeName, params));
  },
  /** Opens what the user has tapped outside of the app, and closes what would hide it, such as the log-in flow. */
  openFromOutside(to: Destination) {
    this.navigate(to);
    if (rootState()?.index) dispatch('modal', StackActions.popToTop());
  },
  /** Discards every open screen and enters a phase of the app. */
  switchTo: phase.enter,
  /** Closes the top screen, or the one with this key and all above it. */
  goBack(key?: string | null) {
    const way = key ? wayOut(rootState(), key) : undefined;
    if (way?.count) navigationRef.dispatch({ ...StackActions.pop(way.count), target: way.target });
    else if (!key && navigationRef.canGoBack()) navigationRef.goBack();
  },
  /** Closes the screen with this key alone: what has been opened above it meanwhile stays. */
  close(key: string) {
    const { count, ...screen } = wayOut(rootState(), key) ?? { count: 0 };
    if (count) navigationRef.dispatch({ ...StackActions.pop(), ...screen });
  },
  /** Puts a screen in the place of the top one, or of the one with this key, whatever lies above that. */
  replace({ routeName, params }: Destination, kind: Kind = 'main', key?: string) {
    Keyboard.dismiss();
    const action = StackActions.replace(routeName, params);
    if (!key) return dispatch(kind, action);
    const { count, ...screen } = wayOut(rootState(), key) ?? { count: 0 };
    if (count) navigationRef.dispatch({ ...action, ...screen });
  },
  pop(count = 1, kind: Kind = 'main') {
    dispatch(kind, StackActions.pop(count));
  },
  popToTop(kind: Kind = 'main') {
    dispatch(kind, StackActions.popToTop());
  },
  /** The main stack's open screens, oldest first. */
  getRoutes(): OpenRoute[] {
    if (phase.route !== 'app_modal') return [];
    // The stack tells its state once its first screen is there.
    const main = rootState()?.routes[0]?.state?.routes ?? [{ key: '', name: 'main_tab' }];
    return main.map(({ key = '', name, params }: { key?: string; name: string; params?: object }) => ({
      key,
      routeName: name,
      params: params as OpenRoute['params'],
    }));
  },
  getTopRoute(): OpenRoute | undefined {
    return this.getRoutes().at(-1);
  },
};
