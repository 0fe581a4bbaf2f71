/*
 * Follows a refusal through `QvGeolocation`, a single object that remembers it between calls.
 */
import { QvGeolocation } from './QvGeolocation';

const permission = 'android.permission.ACCESS_FINE_LOCATION';

test('who refuses the position is asked again only by force', async () => {
  const asked = () => phone.calls.filter(({ name }) => name === 'requestPermission').length;
  phone.permissions.set(permission, 'denied');
  expect(await QvGeolocation.getCurrentPosition()).toBeUndefined();
  expect(await QvGeolocation.getCurrentPosition()).toBeUndefined();
  // The second call stops at the remembered `permissionError`, so the count stays at one.
  expect(asked()).toBe(1);

  // Takes the denial back, so the forced request can be granted.
  phone.permissions.delete(permission);
  expect(await QvGeolocation.getCurrentPosition(true)).toMatchObject({ coords: { latitude: 31.2 } });
  // The rough position is requested together with the exact one.
  expect(phone.permissions.get('android.permission.ACCESS_COARSE_LOCATION')).toBe('granted');
  expect(QvGeolocation).toMatchObject({ coords: { longitude: 121.4 }, permissionError: undefined });
});
