import type { AppState } from '#/app/AppState';
import type { Destination } from '#/app/routes';
import { NavigationService } from './navigation';

export interface LogIn {
  /** Says on the log-in screen what the account is needed for. */
  loginTip?: string;
  /** Goes on where the user was, once the log-in flow has closed. */
  onSuccessful?: () => void;
  /** Opens in the new hub when the app had to start anew instead, as for an account that has yet to tell its aim. */
  resume?: Destination;
  /** The user comes for the feed itself: nothing there counts as new. */
  unReloaNewdContentDotStatus?: boolean;
}

/** For guests. */
export const openLogIn = (logIn?: LogIn) =>
  NavigationService.navigate({ routeName: 'auth_flows', params: logIn }, 'modal');

/** Does what takes an account; a guest gets the log-in flow instead. */
export function withAccount({ isTrial }: Pick<AppState, 'isTrial'>, run: () => void, logIn: LogIn = {}) {
  if (isTrial) openLogIn(logIn);
  else run();
}

/** Opens a screen that takes an account; a guest gets there after the log-in, however that goes. */
export function openWithAccount(appState: Pick<AppState, 'isTrial'>, to: Destination, logIn: LogIn = {}) {
  const open = () => NavigationService.navigate(to);
  withAccount(appState, open, { ...logIn, onSuccessful: open, resume: to });
}
