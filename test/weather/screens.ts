import { Service } from '../../simulator/service';
import { type App, openApp } from '../openApp';
import { openings, type Params } from './openings';
import { clear, offline, type Sky } from './skies';

type Library = typeof import('@testing-library/react-native/pure');
export type Element = Library['screen']['container'];
declare const process: { env: Record<string, string | undefined>; stdout: { write(text: string): void } };

export interface Opening {
  route: string;
  params?: Params;
  os: 'android' | 'ios';
  /** What a user would complain about, and when it happens. */
  faults: Map<string, Set<string>>;
}

const { mainRoutes, modalRoutes } = require('#/app/routes') as typeof import('#/app/routes');

/** What is going on: the service answers under this sky, and a fault counts for this screen, at this time. */
export const now = {
  sky: clear,
  time: '',
  opening: undefined as unknown as Opening,
  asked: [] as string[],
};
const { answer } = Service.prototype;
Service.prototype.answer = function (request) {
  now.asked.push(JSON.stringify(request));
  return now.sky(() => answer.call(this, request), request);
};

export function expectThat(holds: unknown, fault: string) {
  const { faults } = now.opening;
  if (!holds) faults.set(fault, (faults.get(fault) ?? new Set()).add(now.time));
}
/** On the terminal, when it is asked for. */
export function show(text: string) {
  if (process.env.SHOW) process.stdout.write(`${now.opening.route}, ${now.time}${text}\n`);
}
export const isModal = (route: string) => route in modalRoutes;

/** Several screens are opened in one app, as long as none breaks it. */
export let app: App;
let isBroken = true;

/** What each start of the client loads anew. */
export const library = (): Library => require('@testing-library/react-native/pure');
export const navigation = () => require('#/core/navigation') as typeof import('#/core/navigation');
export const enterApp = () => library().act(async () => navigation().phase.enter('app_modal'));
export const lines = () => app.text().split('\n');

async function start(first: Sky) {
  now.sky = first;
  const { os } = now.opening;
  app = await openApp({ os, language: os === 'ios' ? 'en' : 'cn', route: 'main_tab' });
  // The console tells of crashes in time, while their own screen is open.
  app.calls('crashReport');
  // Pages of the web need the network too.
  const given = phone.answers.get.bind(phone.answers);
  phone.answers.get = name => (now.sky === offline && /^https?:/.test(name) ? new Error('offline') : given(name));
}

/** Whatever the weather is now, the screen before had its records. */
async function paramsOf({ params }: Opening) {
  if (typeof params !== 'function') return params;
  const { sky } = now;
  now.sky = clear;
  const made = await params();
  now.sky = sky;
  return made;
}

/** Opens the screen over the hub. */
export async function open() {
  const { route } = now.opening;
  const params = (await paramsOf(now.opening)) as Record<string, unknown> | undefined;
  now.asked.length = 0;
  await (route === 'main_tab' ? enterApp() : app.open(route, params));
  await app.wait(1000);
}

/**
 * A list spins at its end while there are more rows; a picture until it is loaded and a web text until its page tells its
 * height, which none does here. The achievement card waits for a name.
 */
function isMeantToSpin({ parent }: Element) {
  if (now.opening.route === 'c2c_achievement_card' && ['blanks', 'gaps'].includes(now.time)) return true;
  const places = [parent, parent?.parent, parent?.parent?.parent];
  return places.some(
    place =>
      place?.props.onLayout?.name === '_onLayoutFooter' ||
      place?.props.accessibilityRole === 'imagebutton' ||
      place?.queryAll(({ props }) => 'onFollow' in props).length,
  );
}

/** By then a screen has said what it says in passing. */
export const REST = 15_000;
const nonsense = /\b(undefined|null|NaN|Invalid Date)\b|\[object \w+\]|^[a-z\d]+(_[a-z\d]+)+$/;
/** How long ago something was changes by itself, and nobody misses what says that something loads. */
const passing = /正在加载|(小时|分钟)前$|(hours?|minutes?) ago$/;
export const missingFrom = (lines: string[], wanted: string[]) =>
  wanted.filter(line => !lines.includes(line) && !passing.test(line));

/** What stands on the screen once it has come to rest. */
export async function look() {
  await app.wait(REST);
  const { screen, isHiddenFromAccessibility } = library();
  const spins = () =>
    screen.container
      .queryAll(({ type }) => type === 'ActivityIndicator')
      .some(one => !isHiddenFromAccessibility(one) && !isMeantToSpin(one));
  // The shell may take half a minute to end a session.
  if (spins()) await app.wait(REST + 1000);
  const found = lines();
  // At the start the spinner goes on beside the retry.
  const { t } = (require('#/i18n/I18n') as typeof import('#/i18n/I18n')).I18n;
  expectThat(!spins() || found.includes(t.got_stuck_retry), 'a spinner stays');
  const titles = screen.queryAllByRole('header').flatMap(({ children }) => children.map(String));
  expectThat(
    missingFrom(titles, found).length || screen.container.queryAll(({ type }) => type === 'Image').length,
    'the page is blank',
  );
  for (const line of found) expectThat(!nonsense.test(line), `it says "${line.slice(0, 100)}"`);
  return found;
}

/** Runs for each screen, with an app that shows nothing but the hub. */
export async function during(
  time: string,
  openings: Opening[],
  run: () => Promise<void>,
  { alone, first = clear }: { alone?: boolean; first?: Sky } = {},
) {
  isBroken = true;
  for (now.opening of openings) {
    now.time = time;
    try {
      if (alone || isBroken || phone.os !== now.opening.os) await start(first);
      isBroken = false;
      await run();
      phone.dialogs.length = 0;
      if (app.routes().length > 1) await enterApp();
    } catch (error) {
      const { message, stack } = error as Error;
      expectThat(false, `${message.slice(0, 300)} ${/\bsrc\/[^)\s]+/.exec(stack ?? '')?.[0] ?? ''}`);
      isBroken = true;
    }
    (require('#/core/records') as typeof import('#/core/records')).unselected.clear();
  }
}

/** The screens that this process opens. */
function ours() {
  const [part = 0, parts = 1] = (process.env.PART ?? '0/1').split('/').map(Number);
  const built = Object.keys({ ...mainRoutes, ...modalRoutes });
  const wanted = process.env.ROUTES?.split(' ').filter(Boolean) ?? [];
  for (const route of wanted) if (!built.includes(route)) throw new Error(`There is no screen "${route}"`);
  return (wanted.length ? wanted : built)
    .flatMap(route => (openings.get(route) ?? [undefined]).map(params => ({ route, params })))
    .map((one, index): Opening => ({ ...one, os: index % 2 ? 'ios' : 'android', faults: new Map() }))
    .filter((_, index) => index % parts === part);
}

/** One test a screen, which fails with all that a user would complain about. */
export function report(run: (openings: Opening[]) => Promise<void>) {
  const openings = ours();
  beforeAll(async () => {
    jest.spyOn(console, 'warn').mockReturnValue();
    jest.spyOn(console, 'error').mockImplementation((text, ...words) => {
      const message = String(text?.message ?? text).replace(/%s/g, () => String(words.shift()));
      expectThat(false, `console.error: ${message.replace(/\s+/g, ' ').slice(0, 200)}`);
    });
    await run(openings);
  }, 3_600_000);

  test.each(openings.map(one => [`${one.route} ${JSON.stringify(one.params) ?? ''}`.trim(), one] as const))(
    '%s',
    (_, { faults }) => {
      const text = Array.from(faults, ([fault, times]) => `${fault} [${[...times].join(' ')}]`).join('\n');
      if (text) throw Object.assign(new Error(text), { stack: text });
    },
  );
}
