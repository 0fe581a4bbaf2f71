import { type Answer, type OS, Phone, pastLaunch } from '../simulator/phone';
import { moveClock, startClock, stopTimers } from './clock';

type Values = Record<string, unknown>;

export interface AppOptions {
  os?: OS;
  language?: 'cn' | 'en';
  /** Without a route: a first start, at the launch screen. With one: a returning user, that screen open over `main_tab`. */
  route?: string;
  params?: Values;
  /** Fields of the account's profile that differ from the sample user's. */
  account?: Values;
  /** What the device's key-value store holds. */
  storage?: Record<string, string>;
  /** Of the installed app. */
  version?: string;
  /** Of the screen, in points. */
  width?: number;
  /** The notification that the user opened. */
  payload?: unknown;
  now?: string;
  /** The store through which the app came. */
  channelValue?: string;
  answers?: Record<string, Answer>;
}

export type App = Awaited<ReturnType<typeof openApp>>;

/** Starts the whole client on the simulated phone. Time stands still until `wait` moves it. */
export async function openApp({
  os = 'android',
  language = 'cn',
  route,
  now = '2026-01-10T08:00:00Z',
  ...rest
}: AppOptions = {}) {
  startClock(now);
  globalThis.phone = new Phone({
    os,
    language,
    account: rest.account ?? (route ? {} : null),
    storage: { ...(route && pastLaunch), ...rest.storage },
    payload: rest.payload,
    version: rest.version,
    width: rest.width,
    answers: rest.answers,
  });
  globalThis.fetch = (url, init) => phone.fetch(String(url), init as { body?: unknown });

  let client = await load(rest.channelValue, route, rest.params);

  return {
    /**
     * What the service answers from now on, by operation, field path or address; `undefined` leaves it to the sample
     * records again.
     */
    answer(name: string, answer: Answer) {
      if (answer === undefined) phone.answers.delete(name);
      else phone.answers.set(name, answer);
    },
    async press(what: string, index?: number) {
      const button = phone.dialogs.at(-1)?.buttons.find(one => one.text === what);
      if (button) await client.act(() => phone.closeDialog(button, phone.dialogs.at(-1)?.input));
      else await client.press(what, index);
    },
    async type(field: string, text: string) {
      const dialog = phone.dialogs.at(-1);
      if (dialog?.input !== undefined) dialog.input = text;
      else await client.type(field, text);
    },
    /** Presses the keyboard's search key. */
    submit: (field: string) => client.submit(field),
    /** Takes the cursor out of a field. */
    blur: (field: string) => client.blur(field),
    scrollToEnd: () => client.scrollToEnd(),
    /** Pulls the topmost list down, to load it again. */
    pull: () => client.pull(),
    /** Android's back key, or the swipe back of iOS. */
    back: () => client.act(() => (os === 'android' ? phone.pressBack() : client.swipeBack())),
    wait: (milliseconds: number) => moveClock(milliseconds, client.act),
    /** Ends the process and starts the app again: what the phone keeps is still there. */
    async restart() {
      phone.restart();
      client = await load(rest.channelValue);
    },
    /** Opens another route over those that are open. */
    open: (routeName: string, params?: Values) => client.open(routeName, params),
    openLink: (url: string) => client.act(() => phone.openLink(url)),
    follow: (url: string) => client.follow(url),
    /** A page in the web view reports something. */
    tell: (message: string) => client.tell(message),

    /** What a user reads now: the top screen, and what lies over it. */
    text: () => [client.text(), ...phone.dialogTexts(), phone.visibleToast].filter(Boolean).join('\n'),
    /** The names of the selected tabs, one for each bar, in the order of `text`. */
    tabs: () => client.tabs(),
    sent: (name: string) =>
      phone.sent.filter(request => request.names.includes(name)).map(request => request.variables),
    /** The open screens, the oldest first. */
    routes: () => client.routes(),
    /** Their names. */
    screens: () => client.routes().map(({ routeName }) => routeName),
    stored: (key: string) => phone.storage.get(key),
    get toasts() {
      return phone.toasts;
    },
    get hits() {
      return phone.hits;
    },
    /** The arguments of each call of one of the shell's operations. Who asks for crash reports expects them. */
    calls(name: string) {
      if (name === 'crashReport') running!.mayCrash = true;
      return phone.calls.filter(call => call.name === name).map(call => call.args);
    },
  };
}

let running: { stop(): Promise<void>; unselected: Set<string>; phone: Phone; mayCrash?: boolean } | undefined;
async function stop() {
  if (!running) return;
  const { unselected, phone, mayCrash } = running;
  await running.stop();
  running = undefined;
  stopTimers();
  if (unselected.size) throw new Error([...unselected].join('\n'));
  const crash = phone.calls.find(({ name }) => name === 'crashReport');
  if (crash && !mayCrash) throw new Error((crash.args[0] as Error).stack);
}
afterEach(stop);

/** Loads the client afresh, since its modules read the phone when they are loaded. */
async function load(channelValue?: string, route?: string, params?: Values) {
  await stop();
  jest.resetModules();
  const { client } = require('./client') as typeof import('./client');
  const started = await client(channelValue, route, params);
  const { unselected } = require('#/core/records') as typeof import('#/core/records');
  running = { ...started, unselected, phone };
  return started;
}
