import { NavigationService } from './navigation';

interface Flow {
  /** Whether a screen belongs to the flow, by its route's name. */
  includes: (routeName: string) => boolean;
  /** The screens through which one enters it. */
  entries: readonly string[];
}

/** Closes the nearest screen through which the user has entered a flow, with all above it; without one, the top screen. */
export function leaveFlow({ includes, entries }: Flow) {
  const open = NavigationService.getRoutes().reverse();
  const outside = open.findIndex(({ routeName }) => !includes(routeName));
  const entry = open.slice(0, outside).find(({ routeName }) => entries.includes(routeName));
  NavigationService.goBack(entry?.key);
}
