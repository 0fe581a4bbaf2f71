import { Kind, parse, type SelectionSetNode } from 'graphql';
import { select } from './answers';
import { Service, type ServiceRequest } from './service';
import { shellModules } from './shell';

export type OS = 'ios' | 'android';

/**
 * What the phone answers in place of the service: data, which passes through the request's own selection, a failure,
 * data beside errors, a function of the variables, or a promise of any of these.
 */
export type Answer = unknown | Error | { errors: unknown[]; data?: unknown } | ((variables: Variables) => unknown);

type Variables = Record<string, unknown>;

export interface PhoneOptions {
  os: OS;
  language: 'cn' | 'en';
  /** Of the screen, in points; all phones have one shape. */
  width?: number;
  /** Of the installed app. */
  version?: string;
  /** Fields of the logged-in account's profile; null for a phone on which nobody has logged in yet. */
  account?: Variables | null;
  storage?: Record<string, string>;
  /** The notification that the user opened. */
  payload?: unknown;
  /** The link that started the app. */
  link?: string;
  answers?: Record<string, Answer>;
  /** How long the service takes, in milliseconds. */
  delay?: number;
}

/** An alert, a prompt or a native action sheet: it lies over everything until one of its buttons is pressed. */
export interface Dialog {
  title: string;
  message: string;
  buttons: { text: string; press: (input: string) => void }[];
  /** What stands in the text field of a prompt. */
  input?: string;
  /** It comes from the bottom. */
  isSheet?: true;
  /** Called when a touch outside or the back key closes it; without, the dialog stays. */
  cancel?: () => void;
}

/** What the app has stored by the time its user is past the launch screen's questions. */
export const pastLaunch = {
  '@qv_privacy_notification_version': '20221212',
  '@qvreload_login_version': '20241023',
};

type Listener = (...data: unknown[]) => unknown;

export interface SentRequest {
  names: string[];
  path: string;
  variables: Variables;
}

/** A phone with the app's native shell and a network, as far as the client can tell. */
export class Phone {
  readonly os: OS;
  readonly options: PhoneOptions;
  language: 'Chinese' | 'English';
  readonly storage: Map<string, string>;
  readonly secrets = new Map<string, string>();
  readonly files = new Map<string, string>();
  readonly nativeStorage = new Map<string, string>();
  readonly permissions = new Map<string, 'granted' | 'denied' | 'never'>();
  readonly installedApps = new Set(['weixin://', 'mqqapi://', 'sinaweibo://', 'weibo://']);
  readonly window: { width: number; height: number };
  readonly insets: { top: number; bottom: number; left: number; right: number };

  readonly service: Service;
  readonly answers = new Map<string, Answer>();
  readonly sent: SentRequest[] = [];
  readonly calls: { name: string; args: unknown[] }[] = [];
  readonly toasts: string[] = [];
  readonly dialogs: Dialog[] = [];
  readonly hits: Record<string, string>[] = [];
  readonly modules: Record<string, Record<string, unknown>>;
  visibleToast: string | undefined;
  private toastEnd: ReturnType<typeof setTimeout> | undefined;
  private readonly listeners = new Map<string, Listener[]>();
  private readonly held = new Map<string, Promise<void>>();

  /** Called after each change of what the phone keeps. */
  onChange: () => void = () => {};

  constructor(options: PhoneOptions) {
    this.options = options;
    this.os = options.os;
    this.language = options.language === 'cn' ? 'Chinese' : 'English';
    this.storage = new Map(Object.entries(options.storage ?? {}));
    if (options.payload !== undefined) this.nativeStorage.set('payload', JSON.stringify(options.payload));
    const { width = 375 } = options;
    this.window = { width, height: Math.round((width * 812) / 375) };
    this.insets = { top: this.os === 'ios' ? 44 : 24, bottom: this.os === 'ios' ? 34 : 48, left: 0, right: 0 };
    for (const [name, answer] of Object.entries(options.answers ?? {})) this.answers.set(name, answer);
    this.service = new Service({
      language: () => (this.language === 'Chinese' ? 'cn' : 'en'),
      now: () => Date.now(),
      account: options.account,
    });
    this.modules = shellModules(this);
  }

  /** Notes a call of the client and tells of it. */
  record(name: string, args: unknown[]) {
    this.calls.push({ name, args });
    this.emit(name, ...args);
  }

  toast(text: string) {
    this.toasts.push(text);
    this.visibleToast = text;
    clearTimeout(this.toastEnd);
    this.toastEnd = setTimeout(() => {
      this.visibleToast = undefined;
      this.onChange();
    }, 3000);
    this.onChange();
  }

  showDialog(dialog: Dialog) {
    this.dialogs.push(dialog);
    this.onChange();
  }

  closeDialog(answer?: Dialog['buttons'][number] | null, input = '') {
    const dialog = this.dialogs.pop();
    this.onChange();
    if (answer) answer.press(input);
    else dialog?.cancel?.();
  }

  /** Listens to an event of the shell or the system. */
  on(event: string, listener: Listener) {
    const listeners = this.listeners.get(event) ?? [];
    this.listeners.set(event, [...listeners, listener]);
    return {
      remove: () =>
        this.listeners.set(
          event,
          (this.listeners.get(event) ?? []).filter(one => one !== listener),
        ),
    };
  }

  emit(event: string, ...data: unknown[]) {
    for (const listener of this.listeners.get(event) ?? []) listener(...data);
  }

  /** The hardware back key is for an open dialog, then for the newest listener; when nobody handles it, the app quits. */
  pressBack() {
    const dialog = this.dialogs.at(-1);
    if (dialog) {
      if (dialog.cancel) this.closeDialog();
      return;
    }
    const handled = (this.listeners.get('hardwareBackPress') ?? []).toReversed().some(listener => listener());
    if (!handled) this.record('exit', []);
  }

  /** The process ends: what lay over the app and who listened is gone. */
  restart() {
    this.dialogs.length = 0;
    this.visibleToast = undefined;
    clearTimeout(this.toastEnd);
    this.listeners.clear();
  }

  dialogTexts(): string[] {
    return this.dialogs.flatMap(({ title, message, input, buttons }) =>
      [title, message, input ?? '', ...buttons.map(button => button.text)].filter(Boolean),
    );
  }

  /** A link from outside reaches the running app. */
  openLink(url: string) {
    if (this.os === 'android') this.emit('onDeepLink', url);
    else this.emit('url', { url });
  }

  /** Sends a request of the client to the service, through whatever weather there is. */
  async request(request: ServiceRequest): Promise<unknown> {
    const graphql = request.path === '/graphql';
    const variables = (graphql ? request.params.variables : request.params) as Variables;
    const relayed = request.path === '/api/go/post/' ? [String(variables.path)] : [];
    const names = graphql ? namesOf(String(request.params.query)) : [...relayed, request.path];
    this.sent.push({ names, path: request.path, variables });

    const given = await this.givenAnswer(names, variables);
    if (!given) return this.service.answer(request);
    const { answer } = given;
    if (!graphql) return answer;

    const { errors, data } = isRecord(answer) && 'errors' in answer ? answer : { errors: undefined, data: answer };
    const selected = data == null ? null : select(String(request.params.query), variables, data);
    return errors ? { errors, data: selected } : { data: selected };
  }

  /** What the shell learns when it asks the service on its own account, to log in for instance. */
  async ask(name: string, fallback: () => unknown): Promise<unknown> {
    const given = await this.givenAnswer([name], {});
    return given ? given.answer : fallback();
  }

  /** A file from the network, by its address. The answer may be a function, which gets a way to tell of progress. */
  async download(url: string, tell: (bytes: [written: number, total: number]) => void = () => {}) {
    const given = await this.givenAnswer([url], { tell });
    return given?.answer;
  }

  /** Holds back the answers to a request until the function that it returns is called. */
  hold(name: string): () => void {
    let release = () => {};
    this.held.set(
      name,
      new Promise(resolve => {
        release = resolve;
      }),
    );
    return () => {
      this.held.delete(name);
      release();
    };
  }

  /** The answer that a test or the page's address has laid ready, if any; throws when it is a failure. */
  private async givenAnswer(names: string[], variables: Variables): Promise<{ answer: unknown } | undefined> {
    if (this.options.delay) await new Promise<void>(resolve => setTimeout(() => resolve(), this.options.delay));
    for (const name of names) await this.held.get(name);
    const name = [...names, '*'].find(one => this.answers.has(one));
    if (name === undefined) return undefined;
    let answer = this.answers.get(name);
    if (typeof answer === 'function') answer = answer(variables);
    answer = await answer;
    if (answer === undefined) return undefined;
    if (answer instanceof Error) throw answer;
    return { answer };
  }

  /** Stands in for the network outside the shell: analytics and the AI assistant. */
  async fetch(url: string, init?: { method?: string; body?: unknown }): Promise<Response> {
    const { pathname, searchParams } = new URL(url);
    if (pathname.endsWith('/a.gif')) {
      this.hits.push(Object.fromEntries(searchParams));
      return new Response('');
    }
    const answer = await this.request({ path: pathname, params: JSON.parse(String(init?.body ?? '{}')) });
    return new Response(JSON.stringify(answer), { headers: { 'content-type': 'application/json' } });
  }
}

/** An operation answers to its own name and to the paths of its fields, two deep: `getOffer`, `offer`, `offer.get`. */
function namesOf(document: string): string[] {
  const operation = parse(document, { noLocation: true }).definitions.find(
    one => one.kind === Kind.OPERATION_DEFINITION,
  );
  const fields = (set?: SelectionSetNode) => set?.selections.filter(one => one.kind === Kind.FIELD) ?? [];
  return [
    ...(operation?.name ? [operation.name.value] : []),
    ...fields(operation?.selectionSet).flatMap(field => [
      ...fields(field.selectionSet).map(inner => `${field.name.value}.${inner.name.value}`),
      field.name.value,
    ]),
  ];
}

function isRecord(value: unknown): value is Variables {
  return typeof value === 'object' && value !== null;
}

declare global {
  /** The phone on which the client runs: the stand-ins of phone packages read it. */
  var phone: Phone;
}
