import { act, cleanup, render, screen } from '@testing-library/react-native/pure';
import { AppContainer } from '#/app/AppContainer';
import { NavigationService, navigationRef, phase } from '#/core/navigation';
import { openRoute } from '../simulator/openRoute';

type Element = ReturnType<typeof screen.getByText>;
type Children = Element['children'];

/** One run of the client, drawn by the test renderer. */
export async function client(channelValue?: string, route?: string, params?: object) {
  /** Does something as the user or the phone would, and lets the client finish all that needs no time. */
  async function settled(work: () => unknown) {
    await act(async () => {
      await work();
    });
    for (let round = 0; round < 3; round += 1) await act(() => jest.advanceTimersByTimeAsync(0));
  }

  if (route) phase.enter('main_loading');
  // A returning user's account has arrived before the hub opens; what the loading screen does after that is left out.
  const goOn = route && phone.hold('get_user_agreement');
  await settled(() => render(<AppContainer channelValue={channelValue} />));
  if (goOn) {
    await settled(() => phase.enter('app_modal'));
    await settled(goOn);
  }
  const open = (routeName: string, params?: object) => settled(() => openRoute(routeName, params));
  if (route && route !== 'main_tab') await open(route, params);

  const on = (element: Element, handler: string, ...data: unknown[]) =>
    settled(() => (element.props[handler] as (...data: unknown[]) => void)(...data));

  return {
    act: settled,
    stop: cleanup,
    text,
    tabs: () =>
      screen.queryAllByRole('tab', { selected: true }).map(tab => words(tab) || String(tab.props.accessibilityLabel)),
    routes: openRoutes,
    open,
    swipeBack() {
      const isCovered = visible().some(({ type }) => type === 'Modal');
      const { gestureEnabled } = (navigationRef.getCurrentOptions() ?? {}) as { gestureEnabled?: boolean };
      if (!isCovered && gestureEnabled !== false) NavigationService.goBack();
    },

    /** Without an index there must be one button of that name; captions that can't be pressed are passed over. */
    async press(what: string, index?: number) {
      const found = find(what, 'Text', 'LabelText', 'TestId');
      const isButton = ({ props }: Element) => 'onPress' in props || 'onClick' in props;
      // What is disabled leaves the touch to what lies around it.
      const isOn = ({ props }: Element) => !props.disabled && !Object(props.accessibilityState).disabled;
      const buttonOf = (element: Element) =>
        upwards(element, one => isButton(one) && isOn(one)) ?? upwards(element, isButton);
      const buttons = new Set(found.map(buttonOf).filter(one => one !== undefined));
      if (index === undefined && buttons.size > 1) {
        throw new Error(`"${what}" is there ${buttons.size} times: say which, as in press('${what}', 0)`);
      }
      const pressable = index === undefined && buttons.size ? [...buttons][0] : buttonOf(pick(found, what, index));
      if (!pressable) throw new Error(`"${what}" can't be pressed`);
      const { onPress, onClick, disabled } = pressable.props;
      const isDropped = isOn(pressable) && dropsPress(pressable);
      if (!disabled) await on(pressable, onPress ? 'onPress' : onClick ? 'onClick' : 'onPress', touch);
      if (isDropped) throw new Error(`"${what}" takes one press a second: wait(1000) before you press it again`);
    },

    async type(field: string, text: string) {
      const input = fieldOf(field);
      if (input.props.editable === false) throw new Error(`"${field}" can't be edited`);
      await on(input, 'onChangeText', text);
    },

    async submit(field: string) {
      const input = fieldOf(field);
      await on(input, 'onSubmitEditing', { nativeEvent: { text: input.props.value } });
    },

    async blur(field: string) {
      const input = fieldOf(field);
      const event = { nativeEvent: { text: input.props.value } };
      for (const handler of ['onEndEditing', 'onBlur']) if (input.props[handler]) await on(input, handler, event);
    },

    /** Drags the topmost screen's list to its end; where there is none, its pages. */
    async scrollToEnd() {
      const scrollables = visible().filter(one => 'onScrollBeginDrag' in one.props || 'onScroll' in one.props);
      const list = scrollables.findLast(one => !one.props.horizontal) ?? scrollables.at(-1);
      if (!list) throw new Error('There is nothing to scroll');
      const { width, height } = phone.window;
      const pages = list.props.horizontal ? elements(elements(list.children)[0]?.children ?? []).length : 1;
      const contentSize = { width: pages * width, height: list.props.horizontal ? height : 10_000 };
      const contentOffset = { x: contentSize.width - width, y: contentSize.height - height };
      const event = {
        nativeEvent: { contentOffset, contentSize, layoutMeasurement: { width, height } },
        timeStamp: Date.now(),
        persist() {},
      };
      for (const handler of ['onScrollBeginDrag', 'onScroll', 'onScrollEndDrag', 'onMomentumScrollEnd']) {
        if (list.props[handler]) await on(list, handler, event);
      }
    },

    async pull() {
      const list = visible().findLast(one => one.props.refreshControl);
      if (!list) throw new Error('There is nothing to pull');
      await settled((list.props.refreshControl as { props: { onRefresh: () => void } }).props.onRefresh);
    },

    /** What the script of the page in the web view on top reports. */
    async tell(message: string) {
      await on(visible().findLast(one => 'onTell' in one.props)!, 'onTell', message);
    },
    /** A link tapped in the web view on top. */
    async follow(url: string) {
      await on(visible().findLast(one => 'onFollow' in one.props)!, 'onFollow', url);
    },
  };
}

const touch = { nativeEvent: { pageX: 0, pageY: 0, locationX: 0, locationY: 0 }, persist() {}, stopPropagation() {} };

/** When each of the app's own buttons last took a press. */
const pressed = new WeakMap<Element, number>();

const isOwnButton = (drawnBy: Element['unstable_fiber']): boolean => {
  if (!drawnBy || typeof drawnBy.type === 'string') return false;
  return drawnBy.type?.name === 'Throttled' || isOwnButton(drawnBy.return);
};

/** They take one press a second, but for those of what only changes a choice. */
function dropsPress(button: Element) {
  const isChoice = /^(checkbox|radio|switch|togglebutton)$/.test(String(button.props.accessibilityRole));
  if (isChoice || !isOwnButton(button.unstable_fiber!.return)) return false;
  if (Date.now() < (pressed.get(button) ?? 0) + 1000) return true;
  pressed.set(button, Date.now());
  return false;
}

type Query = 'Text' | 'LabelText' | 'HintText' | 'PlaceholderText' | 'TestId';

/** What the user sees by this name. */
function find(name: string, ...by: Query[]): Element[] {
  const seen = new Set(visible());
  return by
    .flatMap(query => screen[`queryAllBy${query}`](name, { includeHiddenElements: true }))
    .filter(one => seen.has(one));
}
const fieldOf = (name: string) => pick(find(name, 'PlaceholderText', 'LabelText', 'HintText', 'TestId'), name);

function pick(found: Element[], what: string, index = 0): Element {
  const element = found[index];
  if (element) return element;
  throw new Error(`No "${what}"${index ? ` number ${index}` : ''} among:\n${text()}`);
}

function upwards(from: Element, test: (element: Element) => boolean): Element | undefined {
  for (let element: Element | null = from; element; element = element.parent) if (test(element)) return element;
  return undefined;
}

const isHidden = ({ props }: Element) =>
  props['aria-hidden'] === true ||
  props.accessibilityElementsHidden === true ||
  [props.style].flat(9).some(style => style?.display === 'none' || style?.opacity === 0);

const elements = (children: Children) => children.filter(one => typeof one !== 'string');

/** A modal lies over everything, whatever has covered the screen that opened it. */
function visible(children = screen.container.children, isCovered = false): Element[] {
  return elements(children).flatMap(one => {
    const isOut = one.type !== 'Modal' && (isCovered || isHidden(one));
    return [...(isOut ? [] : [one]), ...visible(one.children, isOut)];
  });
}

/** What stands on the screen, a line for each text and field. */
function text(): string {
  const isInText = ({ parent }: Element) => parent && upwards(parent, ({ type }) => type === 'Text');
  const lines = visible().map(one => {
    if (one.type === 'TextInput') return String(one.props.value || one.props.placeholder || '');
    return one.type === 'Text' && !isInText(one) ? words(one) : '';
  });
  return lines.filter(Boolean).join('\n');
}

/** Without the characters that icon fonts draw. */
const words = (text: Element): string =>
  text.children
    .map(child => (typeof child === 'string' ? child.replace(/[\ue000-\uf8ff]/g, '') : words(child)))
    .join('');

/** The open screens, the oldest first: those of the main stack, then what lies over it. */
function openRoutes(): { routeName: string; params?: object }[] {
  const state = navigationRef.getRootState();
  if (phase.route === 'main_loading' || !state) return [{ routeName: phase.route }];
  const [app, ...modal] = state.routes;
  const main = phase.route === 'app_modal' ? (app!.state?.routes ?? []) : [app!];
  return [...main, ...modal].map(({ name, params }) => ({ routeName: name, ...(params && { params }) }));
}
