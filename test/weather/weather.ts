import {
  app,
  during,
  expectThat,
  isModal,
  library,
  lines,
  look,
  missingFrom,
  navigation,
  now,
  type Opening,
  open,
  REST,
  report,
  show,
} from './screens';
import { clear, nothing, weathers } from './skies';

/** What each screen shows in clear weather, tab by tab. */
const calms = new Map<Opening, string[][]>();

const some = (lines: string[]) => `${lines.length} lines, such as "${lines[0]?.slice(0, 80)}"`;

async function openOnce() {
  await open();
  const again = now.asked.find((request, index) => now.asked.indexOf(request) < index);
  expectThat(!again, `sends twice: ${again?.slice(0, 100)}`);
}

async function leave() {
  if (now.opening.route === 'main_tab') return;
  const state = () => [app.routes().length, app.text()].join();
  const before = state();
  await app.back();
  await app.wait(1000);
  const { screen } = library();
  const buttons = [...screen.queryAllByRole('button'), ...screen.queryAllByTestId('test_left_nav_button')];
  expectThat(state() !== before || buttons.length, 'there is no way out');
}

/** Presses what offers another try, wherever it stands; says whether there was any. */
async function retry() {
  const { t } = (require('#/i18n/I18n') as typeof import('#/i18n/I18n')).I18n;
  const find = () => [t.click_to_refresh, '刷新'].find(text => lines().some(line => line.endsWith(text)));
  const isOffered = find() !== undefined;
  for (let text = find(), tries = 0; text && tries < 5; text = find(), tries += 1) {
    await app.press(text, 0);
    await app.wait(3000);
  }
  return isOffered;
}

/** What stands beside the content may do without a retry, as long as it is there at the next focus. */
async function comeBack() {
  if (isModal(now.opening.route)) return;
  await app.open('about');
  await library().act(async () => navigation().NavigationService.goBack());
  await app.wait(3000);
}

/** Opens the screen and its tabs. What they show is held against clear weather, which comes first. */
async function visit() {
  const { sky, fails, patience = 0 } = weathers[now.time]!;
  const calm = calms.get(now.opening) ?? [];
  calms.set(now.opening, calm);

  async function read(page: number) {
    await app.wait(patience);
    const found = await look();
    calm[page] ??= found;
    const lost = missingFrom(found, calm[page]);
    const added = missingFrom(calm[page], found);
    if (lost.length + added.length) show(`: ${JSON.stringify({ lost, added }).slice(0, 2000)}`);
    if (!fails || !lost.length) return;
    now.sky = clear;
    const isOffered = await retry();
    if (missingFrom(lines(), lost).length) await comeBack();
    const missing = missingFrom(lines(), lost);
    expectThat(!missing.length, `${isOffered ? 'another try does not bring' : 'no retry for'} ${some(missing)}`);
    now.sky = sky;
  }

  now.sky = sky;
  await openOnce();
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
  now.sky = (sample, request) =>
    new Promise(resolve => {
      late.push(() => resolve((newer.has(JSON.stringify(request)) ? nothing : clear)(sample, request)));
    });
  await openOnce();
  await leave();

  now.sky = (sample, request) => {
    newer.add(JSON.stringify(request));
    return sample();
  };
  if (isOpenAgain) await openOnce();
  await app.wait(REST);
  const before = isOpenAgain ? await look() : lines();
  for (const arrive of late) arrive();
  await app.wait(3000);
  const lost = missingFrom(lines(), before);
  expectThat(!lost.length, `a late answer takes away ${some(lost)}`);
}

report(async openings => {
  for (const [name, { sky, alone, fromStart }] of Object.entries(weathers)) {
    const built = openings.filter(one => name === 'clear' || calms.get(one)?.length);
    await during(name, built, visit, { alone, first: fromStart && sky });
  }
  await during('late', openings, () => comeLate(false));
  await during('overtaken', openings, () => comeLate(true));
});
