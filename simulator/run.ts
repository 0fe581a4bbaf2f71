import { AppRegistry } from 'react-native';
import { mainRoutes, modalRoutes } from '#/app/routes';
import { navigationRef, phase } from '#/core/navigation';
import '../index';
import { Outside } from './Outside';
import { openRoute } from './openRoute';

declare const require: {
  context(folder: string, deep: boolean, files: RegExp): (file: string) => Record<string, React.ComponentType>;
};

/** Shows a page of widgets in all their states, in place of the client. */
function showGallery(name: string) {
  const gallery = require.context('./gallery', false, /\.tsx$/)(`./${name}.tsx`);
  AppRegistry.registerComponent('gallery', () => Object.values(gallery)[0]!);
  AppRegistry.runApplication('gallery', { rootTag: document.getElementById('root') as never, initialProps: {} });
}

/** Starts the client in the page, at the route that the address names. */
export function run(address: URLSearchParams) {
  const gallery = address.get('gallery');
  if (gallery) return showGallery(gallery);
  const route = address.get('route');
  if (route) phase.enter('app_modal');
  // The page around the phone proposes them.
  Object.assign(globalThis, { routes: Object.keys({ ...mainRoutes, ...modalRoutes }).sort() });
  AppRegistry.setWrapperComponentProvider(() => Outside);
  AppRegistry.runApplication('HomeActivity', {
    rootTag: document.getElementById('root') as never,
    initialProps: { channelValue: address.get('channel') ?? undefined },
  });
  if (route && route !== 'main_tab') {
    // A user gets there from the open app, so the account is known by then.
    const waiting = setInterval(() => {
      if (!navigationRef.isReady() || !phone.calls.some(call => call.name === 'onAccountChange')) return;
      clearInterval(waiting);
      openRoute(route, JSON.parse(address.get('params') ?? '{}'));
    }, 20);
  }
}
