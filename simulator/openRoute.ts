import { modalRoutes } from '#/app/routes';
import { NavigationService } from '#/core/navigation';

/** Opens any route over the running app. */
export const openRoute = (routeName: string, params?: object) =>
  NavigationService.navigate({ routeName, params } as never, routeName in modalRoutes ? 'modal' : 'main');
