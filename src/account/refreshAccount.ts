import type { AppState } from '#/app/AppState';
import { logFailure } from '#/core/failures';

/** After a change that the service has saved: it holds, even when the new profile doesn't come now. */
export const refreshAccount = ({ reloadAccountInfo }: AppState) =>
  reloadAccountInfo().catch(error => logFailure('Account not reloaded', error));
