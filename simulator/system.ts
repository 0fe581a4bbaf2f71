/*
 * Puts React Native's system interfaces on top of one global `phone`, which must exist before this
 * module loads because its system is read right away. Listeners register through `phone.on`,
 * alerts, prompts and action sheets become `phone.showDialog` calls, and actions that would leave
 * the app are only recorded.
 */
import type { AlertButton, AlertOptions } from 'react-native';

/** The parts of React Native that speak with the phone's system, on the simulated one. */

const { os } = phone;

export const Platform = {
  OS: os,
  Version: os === 'android' ? 35 : '18.0',
  constants: { reactNativeVersion: { major: 0, minor: 89, patch: 1 }, Model: 'Example 1' },
  isPad: false,
  isTV: false,
  isTesting: false,
  // An entry for the running system wins by its presence, even if its value is `undefined`. On
  // iOS, `{ android: 1, default: 2 }` gives 2.
  select: (choices: Record<string, unknown>) => (os in choices ? choices[os] : (choices.native ?? choices.default)),
};

export const NativeModules = phone.modules;

export const DeviceEventEmitter = {
  addListener: (event: string, listener: (data: unknown) => void) => phone.on(event, listener),
  emit: (event: string, data: unknown) => phone.emit(event, data),
};

export const Keyboard = {
  addListener: (event: string, listener: (data: unknown) => void) => phone.on(event, listener),
  // Blurs the focused element of the page; without a document it does nothing.
  dismiss: () => (globalThis.document?.activeElement as HTMLElement | undefined)?.blur(),
};

export const BackHandler = {
  addEventListener: (event: string, listener: () => boolean) => phone.on(event, listener),
  exitApp: () => phone.record('exit', []),
};

export const Linking = {
  openURL: async (url: string) => phone.record('openURL', [url]),
  // Web, phone, mail, message and settings schemes pass by pattern. Anything else must stand in
  // `installedApps` exactly as the text asked for.
  canOpenURL: async (url: string) =>
    phone.installedApps.has(url) || /^(https?:|tel:|mailto:|sms:|app-settings:)/.test(url),
  getInitialURL: async () => phone.options.link ?? null,
  openSettings: async () => phone.record('openSettings', []),
  addEventListener: (event: string, listener: (data: unknown) => void) => phone.on(event, listener),
};

export const Alert = {
  // Without buttons a single `OK` is shown. `onPress` is optional, so pressing a button that lacks
  // one does nothing here.
  alert(title: string, message = '', buttons: AlertButton[] = [{ text: 'OK' }], options: AlertOptions = {}) {
    phone.showDialog({
      title,
      message,
      buttons: buttons.map(({ text = 'OK', onPress }) => ({ text, press: () => onPress?.() })),
      cancel: options.onDismiss,
    });
  },
  // `answer` may be a list of buttons or one function. A function becomes the `OK` button beside a
  // `Cancel` that has no handler, so cancelling never calls it.
  prompt(
    title: string,
    message = '',
    answer?: AlertButton[] | ((text: string) => void),
    _type?: string,
    defaultValue = '',
  ) {
    const buttons = Array.isArray(answer) ? answer : [{ text: 'Cancel' }, { text: 'OK', onPress: answer }];
    phone.showDialog({
      title,
      message,
      input: defaultValue,
      buttons: buttons.map(({ text = 'OK', onPress }) => ({
        text,
        // The pressed button's handler receives the entered text, which is how a lone `answer`
        // function gets it.
        press: input => (onPress as ((text: string) => void) | undefined)?.(input),
      })),
    });
  },
};

export const ActionSheetIOS = {
  showActionSheetWithOptions(
    { options, title = '', message = '' }: { options: string[]; title?: string; message?: string },
    choose: (index: number) => void,
  ) {
    // Buttons report their position in `options`, counted from zero: the third one calls
    // `choose(2)`.
    const buttons = options.map((text, index) => ({ text, press: () => choose(index) }));
    phone.showDialog({ title, message, buttons, isSheet: true });
  },
};

export const ToastAndroid = {
  SHORT: 2000,
  LONG: 3500,
  TOP: 'top',
  BOTTOM: 'bottom',
  CENTER: 'center',
  // Only the text reaches the phone; duration and position are dropped.
  show: (text: string) => phone.toast(text),
  showWithGravity: (text: string) => phone.toast(text),
};
