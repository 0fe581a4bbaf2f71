import { captureException, init, setContext, setTags, setUser } from '@sentry/react-native';
import { logFailure } from './failures';
import { NavigationService } from './navigation';
import { isAndroid, systemName } from './platform';
import { settings } from './settings';
import { DeviceInfo } from './shell';

/** The open screens by name: what they were opened with is nobody's business. */
function routesJSON() {
  const routes = NavigationService.getRoutes().map(({ routeName, key }) => ({ routeName, key }));
  return routes.length > 0 ? JSON.stringify(routes) : 'default';
}

function reportUncaught(thrown: unknown, fatal?: boolean) {
  start();
  if (__DEV__) logFailure('Uncaught', thrown);
  const { message = String(thrown), stack } = Object(thrown) as Partial<Error>;
  const error = new Error(fatal ? `崩溃:${message}` : message);
  if (stack) error.stack = stack;
  captureException(error);
}

let isStarted = false;

function start() {
  if (isStarted) return;
  isStarted = true;
  init({
    dsn: settings.crashReports[systemName],
    attachStacktrace: true,
    // Addresses of requests name the user. iOS would note them on its own account, too.
    beforeBreadcrumb: breadcrumb => (breadcrumb.type === 'http' ? null : breadcrumb),
    enableNetworkBreadcrumbs: false,
    beforeSend: event => ({ ...event, extra: { ...event.extra, 'Routes JSON': routesJSON() } }),
  });
  setTags({
    'app.version': DeviceInfo.version,
    'app.build': DeviceInfo.build,
    'app.channel': DeviceInfo.channel,
  });
  if (isAndroid) {
    const { MANUFACTURER, PRODUCT, BOARD, MODEL, DEVICE, SDK, ANDROID } = DeviceInfo.details;
    setContext('Device Info', {
      Manufacturer: MANUFACTURER,
      Product: PRODUCT,
      Board: BOARD,
      Model: MODEL,
      Device: DEVICE,
      Sdk: SDK,
      Android: ANDROID,
      Appversion: DeviceInfo.version,
      Appbuild: DeviceInfo.build,
    });
  }
  // The package has put its own in this place.
  ErrorUtils.setGlobalHandler(reportUncaught);
}

export const Sentry = {
  /** Only after the user's consent. From then on an uncaught error is reported, and the app runs on. */
  setup() {
    ErrorUtils.setGlobalHandler(reportUncaught);
    // The first screen goes first: loading the package takes a tenth of the start.
    setTimeout(start, 500);
  },

  setUser(user: { id: string }) {
    start();
    setUser(user);
  },
};
