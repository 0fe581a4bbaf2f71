/*
 * Checks on a simulated phone when picking a picture explains, asks for and remembers a
 * permission, and what the caller gets back. Where an alert explains first, a test starts the pick
 * without awaiting it, presses the button with `agree` and only then awaits the result. Awaiting
 * at once would hang on the open alert.
 */
import { type OS, Phone } from '../../simulator/phone';

const camera = 'android.permission.CAMERA';
const storage = ['android.permission.WRITE_EXTERNAL_STORAGE', 'android.permission.READ_EXTERNAL_STORAGE'];
const photo = expect.objectContaining({ path: 'file:///photo.jpg' });
const options = { mediaType: 'photo' } as const;

function load(os: OS, version = 35) {
  jest.resetModules();
  globalThis.phone = new Phone({ os, language: 'en', account: {} });
  require('react-native').Platform.Version = version;
  // Version 32 starts without the storage permissions, so the first pick has to ask for them.
  if (version < 33) for (const permission of storage) phone.permissions.delete(permission);
  return (require('./ImagePicker') as typeof import('./ImagePicker')).ImagePicker;
}

/**
 * One entry per request, each holding the list of permissions asked for together: `[storage]`
 * means one request for two permissions.
 */
const asked = () => phone.calls.filter(({ name }) => name === 'requestPermission').map(({ args }) => args[0]);
const kept = () => Object.fromEntries(phone.storage);

/** Presses the only button of the open alert once it is there, and tells what it said. */
async function agree() {
  // The alert opens only after some promise steps, so the event loop gets a turn before the dialog
  // is looked up.
  await new Promise<void>(resolve => setImmediate(() => resolve()));
  const dialog = phone.dialogs.at(-1);
  phone.closeDialog(dialog?.buttons[0]);
  return dialog?.title;
}

test('an older Android explains and asks once for the album', async () => {
  const { openPicker } = load('android', 32);
  const first = openPicker(options);
  expect(await agree()).toBe('This feature requires storage permission');
  expect(await first).toEqual(photo);
  // Resolves without `agree`, since no explanation opens the second time.
  expect(await openPicker(options)).toEqual(photo);
  expect(asked()).toEqual([storage]);
  expect(kept()).toEqual({ PERMISSION_WRITE_EXTERNAL_STORAGE: 'true' });
});

test('since Android 13 nothing is asked for the album, and only the camera for the camera', async () => {
  const { openPicker, openCamera } = load('android');
  expect(await openPicker(options)).toEqual(photo);
  expect(asked()).toEqual([]);
  const taken = openCamera(options);
  expect(await agree()).toBe('This feature requires camera permission');
  expect(await taken).toEqual(photo);
  expect(asked()).toEqual([[camera]]);
  // The album leaves its mark in the storage even though nothing was asked for it.
  expect(kept()).toEqual({ PERMISSION_WRITE_EXTERNAL_STORAGE: 'true', PERMISSION_CARERA: 'true' });
});

test('a refusal says where to grant it; only one for good is remembered', async () => {
  const { openCamera } = load('android');
  phone.permissions.set(camera, 'denied');
  // A refusal takes two alerts: the explanation before the request, then the one that says where
  // to grant the permission.
  const refused = openCamera(options);
  await agree();
  expect(await refused).toBeNull();
  expect(await agree()).toBe('Authorization Request');
  expect(kept()).toEqual({});

  phone.permissions.set(camera, 'never');
  // Awaited directly, because `never` brings neither an explanation nor a request. The one request
  // counted below comes from the first attempt.
  expect(await openCamera(options)).toBeNull();
  expect(await agree()).toBe('Authorization Request');
  expect(asked()).toHaveLength(1);
  expect(kept()).toEqual({ PERMISSION_CARERA: 'true' });
});

test('iOS opens at once, and tells a missing permission from a cancel', async () => {
  const { openPicker } = load('ios');
  expect(await openPicker(options)).toEqual(photo);
  for (const [code, alerts] of [
    ['E_PICKER_CANCELLED', 0],
    ['E_PERMISSION_MISSING', 1],
  ] as const) {
    // The native picker now rejects with an error whose code tells the two cases apart.
    phone.modules.ImageCropPicker!.openPicker = () => Promise.reject(Object.assign(new Error(code), { code }));
    expect(await openPicker(options)).toBeNull();
    // The dialogs add up over both rounds: none after the cancel, one after the missing
    // permission.
    expect(phone.dialogs).toHaveLength(alerts);
  }
});
