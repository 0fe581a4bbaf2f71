import { BackHandler, NativeModules, StatusBar, type StatusBarStyle, ToastAndroid } from 'react-native';
import { isAndroid, isIOS } from './platform';

/**
 * The app's native shell. Platform branches, callbacks and JSON text end here: the client sees promises and records.
 */

type Callback<T> = (value: T) => void;

const gateway = NativeModules.QvReactGateway;
const api = NativeModules.QvNativeApi;
const device = NativeModules.QvDeviceInfo;

/** The shell may never answer: after the limit the call has failed. */
export function within<T>(milliseconds: number, call: Promise<T>): Promise<T> {
  let timer: ReturnType<typeof setTimeout>;
  const limit = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(`No answer within ${milliseconds} ms`)), milliseconds);
  });
  return Promise.race([call, limit]).finally(() => clearTimeout(timer));
}

const REQUEST_LIMIT = 30_000;
const UPLOAD_LIMIT = 120_000;

/** Waits as long as it takes: the user may be the one who answers. */
const called = <T>(start: (done: Callback<T>) => void) => new Promise<T>(resolve => start(resolve));

/** For what the shell asks the service. */
const answered = <T>(start: (done: Callback<T>, failed: Callback<unknown>) => void) =>
  within(REQUEST_LIMIT, new Promise<T>(start));

const parsed = (answer: unknown) => (isAndroid ? JSON.parse(String(answer)) : answer);

/** Form and JSON posts: iOS calls back with result and error, Android with JSON text alone. */
function posted(start: (done: (...answer: unknown[]) => void) => void): Promise<unknown> {
  return answered((resolve, reject) => {
    start((result, error) => {
      if (error) return reject(error instanceof Error ? error : new Error(String(error)));
      try {
        resolve(parsed(result));
      } catch (unreadable) {
        reject(unreadable);
      }
    });
  });
}

export type LoginResult = 'success' | 'forbidden' | (string & {});

export const NativeGateway = {
  toast(text: string, duration = 3000) {
    if (isIOS) gateway.toast(text, duration);
    // Android knows two durations only: this one, or two seconds.
    else ToastAndroid.showWithGravity(text, ToastAndroid.LONG, ToastAndroid.CENTER);
  },
  exit() {
    if (isIOS) gateway.exit();
    else BackHandler.exitApp();
  },

  hasToken: () => called<boolean>(done => gateway.hasToken(done)),
  autoLoginAsTrial: () => answered<void>((done, failed) => gateway.autoLoginAsTrial(done, failed)),
  /** Only iOS has to ask for it. */
  ensureAccessToken: () =>
    isIOS ? answered<void>((done, failed) => gateway.ensureAccessToken(done, failed)) : Promise.resolve(),
  loginWithEmail: (email: string | null, phone: string | null, password: string) =>
    answered<LoginResult>(done => gateway.loginWithEmail(email, phone, password, done)),
  registerWithEmail: (
    email: string | null,
    name: string,
    password: string,
    phone: string | null,
    phoneCaptcha: string | null,
  ) => answered<LoginResult>(done => gateway.registerWithEmail(email, name, password, phone, phoneCaptcha, done)),
  registerWithCode: (phone: string, code: string) =>
    answered<LoginResult>(done => gateway.registerWithCode(phone, code, done)),
  apiLogout: () => answered<void>(done => gateway.apiLogout(done)),
  onAccountChange: (account: object) => gateway.onAccountChange(isIOS ? account : JSON.stringify(account)),

  /** A path of the site, as an address that opens it with the current session. */
  buildSessionUrl: (path: string) => answered<string>(done => gateway.buildSessionUrl(path, done)),
  openQvWebView: (url: string) => gateway.openQvWebView(url),
  openApplicationURL: (url: string) => gateway.openApplicationURL(url),
  openSpecificURL: (kind: 'Tel' | 'MailTo' | 'AppStoreComment' | 'Market', value: string) =>
    gateway.openSpecificURL(kind, value),

  /** iOS only: the cache's size as text, such as "1.20M"; `clear` empties it. */
  clearCache: (clear: boolean) => called<string>(done => gateway.clearCache(clear, done)),
  /** Android only. */
  mapDialog: (longitude: string, latitude: string, address: string) => gateway.mapDialog(longitude, latitude, address),
  /** Android only: a dialog with a text field. */
  showCustomChecklist: (title: string | null, placeholder: string | null) =>
    called<string>(done => gateway.showCustomChecklist(title, placeholder, done)),

  post: (path: string, params: object) =>
    posted(done => {
      if (isIOS) gateway.requestPath(path, 'POST', params, null, done);
      else gateway.sendRequest(path, params, done);
    }),
  /** Posts to a path that the service relays. */
  relay: (path: string, params: object) =>
    posted(done => {
      if (isIOS) gateway.requestPath('/api/go/post/', 'POST', { path, ...params }, null, done);
      else gateway.sendRequestFromGo(path, params, done);
    }),
  relayJSON: (path: string, body: object) =>
    posted(done => {
      if (isIOS) gateway.postJSON(path, body, done);
      else gateway.sendRequestFromGoByJson(path, JSON.stringify(body), done);
    }),
};

export const NativeApi = {
  async goPostJSON(request: { path: string; params: object; screenName: string }): Promise<Record<string, unknown>> {
    const params = isAndroid ? JSON.stringify(request.params) : request.params;
    return parsed(await within(REQUEST_LIMIT, api.goPostJSON(request.path, params, request.screenName)));
  },
  uploadAvatar({ path, width, height }: { path: string; width: number; height: number }): Promise<unknown> {
    const scale = 300 / Math.max(width, height);
    return within(UPLOAD_LIMIT, api.uploadAvatar(path, scale, (height / 2) * scale, (width / 2) * scale));
  },
  async uploadQAImage(path: string, kind = 'tmp'): Promise<{ success: boolean; file_path: string }> {
    return parsed(await within(UPLOAD_LIMIT, api.uploadQAImage(path, kind)));
  },
};

export const DeviceInfo = {
  version: String(device?.version ?? ''),
  build: String(device?.build ?? ''),
  channel: String(device?.channel ?? ''),
  /** Android's build fields, for crash reports. */
  details: Object.fromEntries(
    ['MANUFACTURER', 'PRODUCT', 'BOARD', 'MODEL', 'DEVICE', 'SDK', 'ANDROID']
      .filter(name => device?.[name] !== undefined)
      .map(name => [name, String(device[name])]),
  ),
  configUSharePlatforms: () => device.configUSharePlatforms(),
};

/** A small storage that the shell shares with the client. */
export const QvNativeStorage = {
  getItem: (key: string): Promise<string | null> => NativeModules.QvNativeStorage.getItem(key),
  setItem: (key: string, value: string): Promise<void> => NativeModules.QvNativeStorage.setItem(key, value),
};

export const QvStatusBar = {
  setBarStyle: (style: StatusBarStyle = 'dark-content', animated = false) => StatusBar.setBarStyle(style, animated),
};

export const RNKeyboard = {
  /** Android only: raises the keyboard for a web view's editor. */
  showKeyboard: () => NativeModules.RNKeyboard.showKeyboard(),
};
