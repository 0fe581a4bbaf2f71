import Geolocation, { type GeolocationError, type GeolocationResponse } from '@react-native-community/geolocation';
import { checkPermission, refusedForGood, requestPermission } from './permissions';
import { isIOS } from './platform';

const permission = 'android.permission.ACCESS_FINE_LOCATION';
/** Newer phones offer the exact position only beside the rough one. */
const asked = [permission, 'android.permission.ACCESS_COARSE_LOCATION'];
/** Android would wait ten minutes. On iOS the time would also run while the user is asked for the permission. */
const options = isIOS ? { enableHighAccuracy: true } : { enableHighAccuracy: false, timeout: 15_000 };

/** Where the phone is. It never fails: without a position it answers with nothing, and says here why. */
export const QvGeolocation = {
  coords: undefined as GeolocationResponse['coords'] | undefined,
  error: undefined as GeolocationError | undefined,
  permissionError: undefined as unknown,

  /** A user who has refused is asked again only by force. */
  async getCurrentPosition(force = false): Promise<GeolocationResponse | undefined> {
    if (this.permissionError && !force) return undefined;
    try {
      await checkPermission(permission);
    } catch (missing) {
      if (refusedForGood(missing)) return undefined;
      try {
        await requestPermission(asked);
      } catch (refusal) {
        this.permissionError = refusal;
        return undefined;
      }
    }
    this.permissionError = undefined;
    return new Promise(resolve =>
      Geolocation.getCurrentPosition(
        position => {
          Object.assign(this, { coords: position.coords, error: undefined });
          resolve(position);
        },
        error => {
          this.error = error;
          resolve(undefined);
        },
        options,
      ),
    );
  },
};
