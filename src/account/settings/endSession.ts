import type { AppState } from '#/app/AppState';
import { NavigationService } from '#/core/navigation';

/** Signs out and starts the app anew as a guest's; without a connection it waits where the user can try again. */
export async function endSession({ logout, newContentDotStore, homeRefreshStore }: AppState, isGone = false) {
  const hasLoaded = await logout({ isGone });
  newContentDotStore.setNewContentStatus('follows', false);
  homeRefreshStore.setBeyondHeight(false);
  NavigationService.switchTo(hasLoaded ? 'app_modal' : 'main_loading');
}
