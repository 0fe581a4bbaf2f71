import {
  app,
  during,
  type Element,
  enterApp,
  expectThat,
  library,
  lines,
  look,
  now,
  open,
  report,
  show,
} from './screens';
import { clear, offline, type Sky } from './skies';

interface Choice {
  name: string;
  press: () => unknown;
}

/** Rows of a list are alike: so many of them are pressed. */
const ALIKE = 3;

/** How an element and all around it look. */
function kindOf(element: Element) {
  const kinds: string[] = [];
  for (let one: Element | null = element; one; one = one.parent) {
    kinds.push(one.type + JSON.stringify([one.props.style].flat(9)));
  }
  return kinds.join();
}

const wordsOf = (element: Element) =>
  element
    .queryAll(({ type }) => type === 'Text')
    .flatMap(({ children }) => children.filter(child => typeof child === 'string'))
    .join(' ')
    .trim();

/** Disabled, or chosen already. A touch beside a dialog may do nothing. */
function isIdle({ props }: Element) {
  const { disabled, selected, checked } = props.accessibilityState ?? {};
  return (
    props.disabled ||
    disabled ||
    selected ||
    (checked && props.accessibilityRole === 'radio') ||
    props.testID === 'backdrop'
  );
}

const layer = () =>
  library()
    .screen.container.queryAll(({ type, props }) => type === 'Modal' && props.visible !== false)
    .at(-1);

/** What can be pressed on top: in a dialog, else in what lies over the page, else on the page. */
function choices(): Choice[] {
  const dialog = phone.dialogs.at(-1);
  if (dialog) return dialog.buttons.map(button => ({ name: button.text, press: () => phone.closeDialog(button) }));
  const { screen, isHiddenFromAccessibility } = library();
  const count = new Map<string, number>();
  return (layer() ?? screen.container)
    .queryAll(({ props }) => 'onPress' in props || 'onClick' in props)
    .filter(one => !isIdle(one) && !isHiddenFromAccessibility(one))
    .filter(one => {
      const kind = kindOf(one);
      count.set(kind, (count.get(kind) ?? 0) + 1);
      return count.get(kind)! <= ALIKE;
    })
    .map(one => ({
      name: String(one.props.accessibilityLabel ?? one.props.testID ?? wordsOf(one)).slice(0, 40),
      press: () => (one.props.onPress ?? one.props.onClick)?.({ nativeEvent: {}, persist() {}, stopPropagation() {} }),
    }));
}

const visible = ['style', 'source', 'value', 'placeholder', 'accessibilityState', 'fill', 'stroke'];
/** All that one can see. */
const page = () =>
  library()
    .screen.container.queryAll(() => true)
    .map(({ type, props, children }) => {
      const looks = visible.map(name => (typeof props[name] === 'object' ? JSON.stringify(props[name]) : props[name]));
      return [type, ...looks, ...children.filter(child => typeof child === 'string')].join(' ');
    })
    .concat(String(app.routes().length), phone.dialogTexts())
    .join('\n');

async function tap({ press }: Choice) {
  await library().act(async () => void press());
  await app.wait(1000);
}

/** One press: the back key, or on iOS the swipe, else the arrow. Assessments may be left through their menu alone. */
async function canGoBack() {
  const before = page();
  await app.back();
  await app.wait(1000);
  if (phone.os === 'android' || page() !== before) return page() !== before;
  const arrow = choices().find(({ name }) => name === 'Back' || name === 'test_left_nav_button');
  if (arrow) await tap(arrow);
  return page() !== before || lines().includes('More');
}

/** Opens the screen anew and presses what leads to a layer over it; gives nothing when a press before has removed that. */
async function reach(path: Choice[]) {
  now.sky = clear;
  phone.dialogs.length = 0;
  // Some layers belong to no screen.
  for (let tries = 0; layer() && tries < 3; tries += 1) await app.back();
  await enterApp();
  await open();
  await app.wait(3000);
  for (const { name } of path) {
    const choice = choices().find(one => one.name === name);
    if (!choice) return undefined;
    await tap(choice);
  }
  return page();
}

const isGone = /已被删除|has been deleted/;

async function check(choice: Choice) {
  const routes = app.routes().length;
  const { toasts, calls, sent } = phone;
  const done = () => toasts.length + calls.length + sent.length;
  const before = page();
  const doneBefore = done();
  await tap(choice);
  // A tap beside a message's text only marks it as read.
  const isQuiet = now.opening.route === 'messages';
  expectThat(isQuiet || page() !== before || done() > doneBefore, 'nothing happens');
  if (page() === before) return;
  const found = await look();
  const { routeName } = app.routes().at(-1)!;
  show(` -> ${routeName}: ${found.join(' | ').slice(0, 300)}`);
  if (app.routes().length <= routes) return;
  const gone = now.sky === clear && found.find(line => isGone.test(line));
  expectThat(!gone, `leads to ${routeName}: ${gone}`);
  expectThat(await canGoBack(), `there is no way back from ${routeName}`);
}

/** Presses everything on the screen, and in the layers and dialogs that open over it. */
async function pressEverything(name: string, sky: Sky) {
  const paths: Choice[][] = [[]];
  for (const path of paths) {
    let calm = await reach(path);
    for (let index = 0; calm !== undefined && index < choices().length; index += 1) {
      const choice = choices()[index]!;
      now.sky = sky;
      now.time = `${name}: ${[...path, choice].map(one => one.name).join(' > ')}`;
      const routes = app.routes().length;
      await check(choice);
      const isCovered = app.routes().length === routes && (layer() || phone.dialogs.length);
      if (!path.length && isCovered) paths.push([choice]);
      if (page() !== calm) calm = await reach(path);
    }
  }
}

report(async openings => {
  for (const os of ['android', 'ios'] as const) {
    for (const opening of openings) opening.os = os;
    for (const [name, sky] of Object.entries({ clear, offline })) {
      await during(`${os} ${name}`, openings, () => pressEverything(`${os} ${name}`, sky), { alone: true });
    }
  }
});
