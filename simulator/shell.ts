/*
 * Builds the table of native modules the client calls, backed by the simulated phone and its
 * service. Logins, registrations and logout report through `session`, posts that take a callback
 * go through `overWire`, and other calls return promises or answer at once. Before the table is
 * returned its functions are wrapped, so `phone.record` hears of a call before it runs.
 * Permissions, language and native storage live on the phone passed in, while the cache size
 * belongs to a single `shellModules` call.
 */
import type { Phone } from './phone';

type Callback = (...values: unknown[]) => void;
type Values = Record<string, unknown>;

/** Error codes of refused permissions and cancelled pickers, as the shell reports them. */
const refused = (code: string) => Object.assign(new Error(code), { code });

/**
 * Picker and camera resolve with this same object, so a caller that changes it changes what the
 * next pick returns.
 */
const photo = { path: 'file:///photo.jpg', width: 800, height: 800, mime: 'image/jpeg' };

/** The native modules that the app's own shell gives to the client. Android's speak JSON text where iOS hands over records. */
export function shellModules(phone: Phone): Record<string, Values> {
  const { service } = phone;
  // Since Android 13 nobody can grant them.
  for (const access of ['WRITE', 'READ'])
    phone.permissions.set(`android.permission.${access}_EXTERNAL_STORAGE`, 'never');
  const android = phone.os === 'android';

  // The callback's shape depends on the system. Android gets one argument, with empty text
  // standing for failure; iOS gets the answer and `null`, or `null` and the error's message.
  const overWire = async (request: Promise<unknown>, callback: Callback) => {
    try {
      const answer = await request;
      if (android) callback(JSON.stringify(answer));
      else callback(answer, null);
    } catch (error) {
      if (android) callback('');
      else callback(null, (error as Error).message);
    }
  };
  const post = (path: string, params: Values) => phone.request({ path, params });
  // Turns a rejection into the result `failure-network`, so the callback hears of failures through
  // the same argument as successes. Plain values work too, since `await` passes them through.
  const session = async (answer: unknown, callback: Callback) => {
    let result: unknown;
    try {
      result = await answer;
    } catch {
      result = 'failure-network';
    }
    // Runs after failures as well, and before the callback, so the phone has heard of the change
    // by the time the client reacts.
    phone.onChange();
    callback(result);
  };

  // Shared by successive `clearCache` calls: the size stays at `0.00M` once it has been cleared.
  let cache = '1.20M';

  const modules: Record<string, Values> = {
    QvReactGateway: {
      toast: (text: string) => phone.toast(text),
      exit: () => {},
      hasToken: (callback: Callback) => session(service.hasToken(), callback),
      // The login happens inside `phone.ask`, so `session` has nothing left to wait for and passes
      // `undefined` to `done`. A rejection goes to `failed` with its own reason, not as
      // `failure-network`.
      autoLoginAsTrial: (done: Callback, failed: Callback) =>
        phone.ask('autoLoginAsTrial', () => service.loginAsTrial()).then(() => session(undefined, done), failed),
      ensureAccessToken: (done: Callback, failed: Callback) =>
        phone.ask('ensureAccessToken', () => {}).then(done, failed),
      loginWithEmail: (email: string, phoneNumber: string, password: string, callback: Callback) =>
        session(
          phone.ask('loginWithEmail', () => service.login({ email, phone: phoneNumber, password })),
          callback,
        ),
      registerWithEmail: (
        email: string,
        name: string,
        password: string,
        phoneNumber: string,
        captcha: string,
        callback: Callback,
      ) =>
        session(
          phone.ask('registerWithEmail', () =>
            service.register({ email, name, password, phone: phoneNumber, captcha }),
          ),
          callback,
        ),
      registerWithCode: (phoneNumber: string, captcha: string, callback: Callback) =>
        session(
          phone.ask('registerWithCode', () => service.register({ phone: phoneNumber, captcha })),
          callback,
        ),
      // `service.logout` is called only once `phone.ask` resolves. If that rejects, nothing is
      // logged out and the callback stays uncalled.
      apiLogout: (callback: Callback) =>
        phone
          .ask('apiLogout', () => {})
          .then(
            () => session(service.logout(), callback),
            () => {},
          ),
      onAccountChange: () => {},
      // The lookahead matches only at the start of a path beginning with `http` and inserts text
      // without consuming any. So `/points` ends as `/session/points`, while a full address
      // follows `/session/?next=`.
      buildSessionUrl: (path: string, callback: Callback) =>
        callback(`https://site.test/session${path.replace(/^(?=http)/, '/?next=')}`),
      openQvWebView: () => {},
      openApplicationURL: () => {},
      openSpecificURL: () => {},
      // With `clear` false this only reads the size.
      clearCache(clear: boolean, callback: Callback) {
        if (clear) cache = '0.00M';
        callback(cache);
      },
      mapDialog: () => {},
      showCustomChecklist: (_title: string, _placeholder: string, callback: Callback) => callback('2026'),
      requestPath: (path: string, _method: string, params: Values, _none: null, callback: Callback) =>
        overWire(post(path, params), callback),
      postJSON: (path: string, body: Values, callback: Callback) => overWire(post(path, body), callback),
      sendRequest: (path: string, params: Values, callback: Callback) => overWire(post(path, params), callback),
      sendRequestFromGo: (path: string, params: Values, callback: Callback) => overWire(post(path, params), callback),
      // The body comes as JSON text and is parsed first, so `phone.request` gets a record as it
      // does from `sendRequestFromGo`.
      sendRequestFromGoByJson: (path: string, body: string, callback: Callback) =>
        overWire(post(path, JSON.parse(body)), callback),
    },
    QvNativeApi: {
      // `variables` is JSON text inside the params, even when the params are a record, and must be
      // present and parse or the promise rejects. For example, `{ query: 'q', variables:
      // '{"id":1}' }` is sent with `variables` as `{ id: 1 }`.
      async goPostJSON(path: string, params: Values | string) {
        const { variables, ...rest } = typeof params === 'string' ? JSON.parse(params) : params;
        const answer = await phone.request({ path, params: { ...rest, variables: JSON.parse(String(variables)) } });
        return android ? JSON.stringify(answer) : answer;
      },
      uploadAvatar: () => phone.request({ path: 'uploadAvatar', params: {} }),
      async uploadQAImage(path: string, kind: string) {
        const answer = await phone.request({ path: 'uploadQAImage', params: { path, kind } });
        return android ? JSON.stringify(answer) : answer;
      },
    },
    QvDeviceInfo: {
      version: phone.options.version ?? '3.10.0',
      build: '3100',
      channel: android ? 'standard' : 'appstore',
      ...(android && {
        MANUFACTURER: 'Example',
        PRODUCT: 'example',
        BOARD: 'example',
        MODEL: 'Example 1',
        DEVICE: 'example',
        SDK: '35',
        ANDROID: '15',
      }),
      configUSharePlatforms: () => {},
    },
    QvLocale: {
      // A getter, so each read gives the phone's current language. The wrapping loop below leaves
      // it in place because its value is text, not a function.
      get preferedLanguage() {
        return phone.language;
      },
      setPreferredLanguage(language: Phone['language'], callback: Callback) {
        phone.language = language;
        session(undefined, callback);
      },
    },
    QvNativeStorage: {
      // A key that was never stored reads as empty text, not `null`.
      getItem: async (key: string) => phone.nativeStorage.get(key) ?? '',
      async setItem(key: string, value: string) {
        phone.nativeStorage.set(key, value);
        phone.onChange();
      },
    },
    QvFileOpener: { open: async () => {} },
    QvCameraRollManager: { saveToCameraRoll: async () => true },
    RNPermissionsAndroid: {
      // Refusal comes as a rejection, not as `false`. Only `never` gives `E_PERMISSION_DENIED`; an
      // unset permission counts as missing, which a request can still change.
      async checkPermission(permission: string) {
        const state = phone.permissions.get(permission);
        if (state === 'granted') return true;
        throw refused(state === 'never' ? 'E_PERMISSION_DENIED' : 'E_PERMISSION_MISSING');
      },
      // An unset permission is granted on request. One refused entry rejects the whole list before
      // anything is stored, so asking for an unset and a `never` permission together leaves the
      // first unset.
      async requestPermission(permissions: string[]) {
        if (permissions.some(one => (phone.permissions.get(one) ?? 'granted') !== 'granted')) {
          throw refused('E_PERMISSION_DENIED');
        }
        for (const one of permissions) phone.permissions.set(one, 'granted');
        return true;
      },
      checkNotificationPermission: async () => phone.permissions.get('notifications') !== 'denied',
      openQvApplicationSettings: () => {},
    },
    PushNotificationManager: {
      checkPermissions: (callback: Callback) =>
        callback({ alert: phone.permissions.get('notifications') !== 'denied' }),
    },
    UMShareModule: {
      authLogin: (_target: string, _code: number, callback: Callback) =>
        session(service.loginBySocial(), () => callback('ok')),
      share: (...args: unknown[]) => (args.at(-1) as Callback)('ok', ''),
      // The callback is taken from the end of the arguments, and the first number of the list in
      // sixth place comes back as the chosen target.
      shareboard: (...args: unknown[]) => (args.at(-1) as Callback)((args[5] as number[])[0], 'ok', ''),
    },
    ImageCropPicker: { openPicker: async () => photo, openCamera: async () => photo },
    RNKeyboard: { showKeyboard: () => {} },
    GradientViewManager: { layoutComplete: () => {} },
  };

  // Only the bare name is recorded, without its module. The wrapper calls the function without its
  // module as `this`, so the functions above must rely on the closure instead.
  for (const module of Object.values(modules)) {
    for (const [name, value] of Object.entries(module)) {
      if (typeof value !== 'function') continue;
      module[name] = (...args: unknown[]) => {
        phone.record(name, args);
        return value(...args);
      };
    }
  }
  return modules;
}
