import { Service } from '../../simulator/service';
import { type App, openApp } from '../openApp';
import { openings, type Params } from './openings';
import { clear, nothing, offline, weathers } from './skies';

type Library = typeof import('@testing-library/react-native/pure');
type Element = Library['screen']['container'];
declare const process: { env: Record<string, string | undefined>; stdout: { write(text: string): void } };

interface Opening {
  route: string;
  params?: Params;
  os: 'android' | 'ios';
  /** What a user would complain about, and in which weathers. */
  faults: Map<string, Set<string>>;
  /** What stands there in clear weather, tab by tab. */
  calm: string[][];
}

const { mainRoutes, modalRoutes } = require('#/app/routes') as typeof import('#/app/routes');

/** Under this sky the service answers. */
let sky = clear;
const asked: string[] = [];
const { answer } = Service.prototype;
Service.prototype.answer = function (request) {
  asked.push(JSON.stringify(request));
  return sky(() => answer.call(this, request), request);
};

let weather: string;
let opening: Opening;
function expectThat(holds: unknown, fault: string) {
  if (!holds) opening.faults.set(fault, (opening.faults.get(fault) ?? new Set()).add(weather));
}
const nonsense = /\b(undefined|null|NaN|Invalid Date)\b|\[object \w+\]|^[a-z\d]+(_[a-z\d]+)+$/;

const missingFrom = (lines: string[], wanted: string[]) => wanted.filter(line => !lines.includes(line));
const some = (lines: string[]) => `${lines.length} lines, such as "${lines[0]?.slice(0, 80)}"`;

/** Several screens are opened in one app, as long as none breaks it. */
let app: App | undefined;

async function start(first = clear) {
  sky = first;
  const started = await openApp({
    os: opening.os,
    language: opening.os === 'ios' ? 'en' : 'cn',
    route: 'main_tab',
  });
  // Pages of the web need the network too.
  const given = phone.answers.get.bind(phone.answers);
  phone.answers.get = name => (sky === offline && /^https?:/.test(name) ? new Error('offline') : given(name));
  return started;
}

/** What each start of the client loads anew. */
const library = (): Library => require('@testing-library/react-native/pure');
const navigation = () => require('#/core/navigation') as typeof import('#/core/navigation');

const enterApp = () => library().act(async () => navigation().phase.enter('app_modal'));

const lines = () => app!.text().split('\n');

/** Whatever the weather is now, the screen before had its records. */
async function paramsOf({ params }: Opening) {
  if (typeof params !== 'function') return params;
  const ours = sky;
  sky = clear;
  const made = await params();
  sky = ours;
  return made;
}

async function open() {
  const params = (await paramsOf(opening)) as Record<string, unknown> | undefined;
  asked.length = 0;
  await (opening.route === 'main_tab' ? enterApp() : app!.open(opening.route, params));
  await app!.wait(1000);
  const again = asked.find((request, index) => asked.indexOf(request) < index);
  expectThat(!again, `sends twice: ${again?.slice(0, 100)}`);
}

async function leave() {
  if (opening.route === 'main_tab') return;
  const state = () => [app!.routes().length, app!.text()].join();
  const before = state();
  await app!.back();
  await app!.wait(1000);
  const { screen } = library();
  const buttons = [...screen.queryAllByRole('button'), ...screen.queryAllByTestId('test_left_nav_button')];
  expectThat(state() !== before || buttons.length, 'there is no way out');
}

/** A list spins at its end while there are more rows; a web text until its page tells its height, which none does here. */
function isMeantToSpin({ parent }: Element) {
  const places = [parent, parent?.parent, parent?.parent?.parent];
  return places.some(
    place =>
      place?.props.onLayout?.name === '_onLayoutFooter' || place?.queryAll(({ props }) => 'onFollow' in props).length,
  );
}

/** By then a screen has said what it says in passing. */
const REST = 15_000;

/** What stands on the screen once it has come to rest. */
async function look() {
  await app!.wait(REST);
  const { screen, isHiddenFromAccessibility } = library();
  const spinners = screen.container.queryAll(({ type }) => type === 'ActivityIndicator');
  expectThat(
    spinners.every(one => isHiddenFromAccessibility(one) || isMeantToSpin(one)),
    'a spinner stays',
  );
  const found = lines();
  const titles = screen.queryAllByRole('header').flatMap(({ children }) => children.map(String));
  expectThat(missingFrom(titles, found).length || screen.queryAllByRole('image').length, 'the page is blank');
  for (const line of found) expectThat(!nonsense.test(line), `it says "${line.slice(0, 100)}"`);
  return found;
}

/** Presses what offers another try, wherever it stands; says whether there was any. */
async function retry() {
  const { t } = (require('#/i18n/I18n') as typeof import('#/i18n/I18n')).I18n;
  const find = () => [t.click_to_refresh, '刷新'].find(text => lines().some(line => line.endsWith(text)));
  const isOffered = find() !== undefined;
  for (let text = find(), tries = 0; text && tries < 5; text = find(), tries += 1) {
    await app!.press(text, 0);
    await app!.wait(3000);
  }
  return isOffered;
}

/** What stands beside the content may do without a retry, as long as it is there at the next focus. */
async function comeBack() {
  if (opening.route in modalRoutes) return;
  await app!.open('about');
  await library().act(async () => navigation().NavigationService.goBack());
  await app!.wait(3000);
}

/** Opens the screen and its tabs. What they show is held against clear weather, which comes first. */
async function visit() {
  const { sky: ours, fails, patience = 0 } = weathers[weather]!;

  async function read(page: number) {
    await app!.wait(patience);
    const found = await look();
    opening.calm[page] ??= found;
    const calm = opening.calm[page];
    const lost = missingFrom(found, calm);
    const added = missingFrom(calm, found);
    if (process.env.SHOW && lost.length + added.length) {
      process.stdout.write(`${opening.route}, ${weather}: ${JSON.stringify({ lost, added }).slice(0, 2000)}\n`);
    }
    if (!fails || !lost.length) return;
    sky = clear;
    const isOffered = await retry();
    if (missingFrom(lines(), lost).length) await comeBack();
    const missing = missingFrom(lines(), lost);
    expectThat(!missing.length, `${isOffered ? 'another try does not bring' : 'no retry for'} ${some(missing)}`);
    sky = ours;
  }

  sky = ours;
  await open();
  await read(0);
  const tabs = () => library().screen.queryAllByRole('tab');
  for (let index = 0; index < Math.min(tabs().length, 12); index += 1) {
    if (tabs()[index]!.props.accessibilityState?.selected) continue;
    await library().fireEvent.press(tabs()[index]!);
    await read(index + 1);
  }
  await leave();
}

/** The answers come when the user has left the screen, or has opened it anew and has got newer ones. */
async function comeLate(isOpenAgain: boolean) {
  const late: (() => void)[] = [];
  const newer = new Set<string>();
  sky = (sample, request) =>
    new Promise(resolve => {
      late.push(() => resolve((newer.has(JSON.stringify(request)) ? nothing : clear)(sample, request)));
    });
  await open();
  await leave();

  sky = (sample, request) => {
    newer.add(JSON.stringify(request));
    return sample();
  };
  if (isOpenAgain) await open();
  await app!.wait(REST);
  const before = isOpenAgain ? await look() : lines();
  for (const arrive of late) arrive();
  await app!.wait(3000);
  const lost = missingFrom(lines(), before);
  expectThat(!lost.length, `a late answer takes away ${some(lost)}`);
}

/** Runs with an app that shows nothing but the hub. */
async function withApp(run: () => Promise<void>) {
  const { fromStart, alone, sky: ours } = weathers[weather] ?? {};
  if (alone || phone.os !== opening.os) app = undefined;
  app ??= await start(fromStart && ours);
  await run();
  phone.dialogs.length = 0;
  if (app.routes().length > 1) await enterApp();
}

async function during(name: string, openings: Opening[], run: () => Promise<void>) {
  weather = name;
  app = undefined;
  for (opening of openings) {
    try {
      await withApp(run);
    } catch (error) {
      const { message, stack } = error as Error;
      expectThat(false, `${message.slice(0, 300)} ${/\bsrc\/[^)\s]+/.exec(stack ?? '')?.[0] ?? ''}`);
      app = undefined;
    }
    (require('#/core/records') as typeof import('#/core/records')).unselected.clear();
  }
}

const [part = 0, parts = 1] = (process.env.PART ?? '0/1').split('/').map(Number);
const built = Object.keys({ ...mainRoutes, ...modalRoutes });
const wanted = process.env.ROUTES?.split(' ').filter(Boolean) ?? [];
for (const route of wanted) if (!built.includes(route)) throw new Error(`There is no screen "${route}"`);

const mine = (wanted.length ? wanted : built)
  .flatMap(route => (openings.get(route) ?? [undefined]).map(params => ({ route, params })))
  .map((one, index): Opening => ({ ...one, os: index % 2 ? 'ios' : 'android', faults: new Map(), calm: [] }))
  .filter((_, index) => index % parts === part);

beforeAll(async () => {
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.spyOn(console, 'error').mockImplementation((text, ...words) => {
    const message = String(text?.message ?? text).replace(/%s/g, () => String(words.shift()));
    expectThat(false, `console.error: ${message.replace(/\s+/g, ' ').slice(0, 200)}`);
  });
  await during('clear', mine, visit);
  const open = mine.filter(({ calm }) => calm.length);
  for (const name of Object.keys(weathers).slice(1)) await during(name, open, visit);
  await during('late', open, () => comeLate(false));
  await during('overtaken', open, () => comeLate(true));
}, 3_600_000);

test.each(mine.map(one => [`${one.route} ${JSON.stringify(one.params) ?? ''}`.trim(), one] as const))(
  '%s',
  (_, { faults }) => {
    const report = Array.from(faults, ([fault, names]) => `${fault} [${[...names].join(' ')}]`).join('\n');
    if (report) throw Object.assign(new Error(report), { stack: report });
  },
);
