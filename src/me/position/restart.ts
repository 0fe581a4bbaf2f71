import type { AppState } from '#/app/AppState';
import type { Destination } from '#/app/routes';
import { NavigationService } from '#/core/navigation';

/** Starts the app anew from this screen. What a link has opened over it meanwhile shows again then. */
export function restart(appState: AppState, key: string) {
  const top = NavigationService.getTopRoute();
  if (top && top.key !== key) appState.resume = { routeName: top.routeName, params: top.params } as Destination;
  NavigationService.switchTo('main_loading');
}
