import { useRoute } from '@react-navigation/native';
import { NavigationService } from '#/core/navigation';

/** Closes all that was opened over this screen, such as the lists and searches in which something was found for it. */
export function useReturn() {
  const { key } = useRoute();
  return () => {
    const routes = NavigationService.getRoutes().reverse();
    NavigationService.pop(routes.findIndex(route => route.key === key));
  };
}
