import { Sentry } from './Sentry';
import { DeviceInfo } from './shell';

/** What must wait until the user has agreed to the privacy notice: on agreeing, and on each later start. */
export function afterConsent() {
  Sentry.setup();
  DeviceInfo.configUSharePlatforms();
}
