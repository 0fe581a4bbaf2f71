// Lays every screen out twice, as phones do and as browsers do, and says which components differ.
import { StyleSheet } from 'react-native';
import { type Config, loadYoga, type Node, type Yoga } from 'yoga-layout/load';
import { app, during, type Element, expectThat, library, open, REST, report } from './screens';

type Style = Record<string, unknown>;
/**
 * An element with its merged style and its Yoga node. The children stand in the order in which
 * their nodes were inserted, and text, images and drawings have none, whatever the element holds.
 */
interface Box {
  element: Element;
  style: Style;
  node: Node;
  children: Box[];
}
let yoga: Yoga;
let phones: Config;
let browsers: Config;

/**
 * Maps a style name to the prefix of its Yoga constants: alignItems 'flex-start' becomes
 * ALIGN_flex-start, which constant turns into ALIGN_FLEX_START.
 */
const words: Record<string, string> = {
  alignContent: 'ALIGN',
  alignItems: 'ALIGN',
  alignSelf: 'ALIGN',
  justifyContent: 'JUSTIFY',
  flexDirection: 'FLEX_DIRECTION',
  flexWrap: 'WRAP',
  position: 'POSITION_TYPE',
  overflow: 'OVERFLOW',
  display: 'DISPLAY',
};
const sizes = /^(flex(Grow|Shrink|Basis)?|(min|max)?(width|height)|aspectRatio)$/i;
/**
 * Splits a name into kind, side and width: marginTop gives margin and Top, top gives an empty kind
 * and top, borderTopWidth gives border, Top and Width. Names such as borderColor do not match.
 */
const sides = /^(margin|padding|border|)(Horizontal|Vertical|Start|End|Left|Right|Top|Bottom|)(Width|)$/i;
const capital = (name: string) => name.charAt(0).toUpperCase() + name.slice(1);

function setStyle(node: Node, style: Style) {
  const constant = (name: string) => yoga[name.replaceAll('-', '_').toUpperCase() as 'EDGE_ALL'];
  const set = (name: string, ...values: unknown[]) =>
    (node as unknown as Record<string, (...values: unknown[]) => void>)[`set${name}`]!(...values);
  // The order of the tests matters: position has a setter that is not formed from its own name,
  // and width would also match sides and then be dropped, so sizes is tried first. What matches
  // nothing, such as a colour, has no part in the layout.
  for (const [name, value] of Object.entries(style)) {
    const [, kind = '', side = '', width] = sides.exec(name) ?? [];
    if (value === undefined || value === null) continue;
    else if (name === 'position') set('PositionType', constant(`POSITION_TYPE_${value}`));
    else if (words[name]) set(capital(name), constant(`${words[name]}_${value === 'nowrap' ? 'no-wrap' : value}`));
    else if (sizes.test(name)) set(capital(name), value);
    else if (/gap$/i.test(name)) set('Gap', constant(`GUTTER_${name.slice(0, -3) || 'all'}`), value);
    else if (kind === 'border' ? width : kind || side)
      set(capital(kind || 'position'), constant(`EDGE_${side || 'all'}`), value);
  }
}

/** What React Native adds to the style that a component is given. */
const added: Record<string, Style> = {
  RCTScrollView: { flexGrow: 1, flexShrink: 1, overflow: 'scroll' },
  RNSScreenStack: { flex: 1 },
  ActivityIndicator: { minWidth: 20, minHeight: 20 },
};
const isElement = (one: Element | string): one is Element => typeof one !== 'string';
const textOf = (element: Element): string =>
  element.children.map(one => (isElement(one) ? textOf(one) : one)).join('') || String(element.props.value ?? '');

/** About as large as the text: Chinese characters are square, others half as wide. */
function measureText({ element, style, node }: Omit<Box, 'children'>) {
  const { fontSize = 14, lineHeight = Number(fontSize) * 1.3 } = style as Record<string, number>;
  // One width for each line of the text: at size 14 "ab" takes 2 × 7.7 = 15.4, and one Chinese
  // character takes 14.
  const widths = textOf(element)
    .split('\n')
    .map(line => [...line].reduce((sum, letter) => sum + fontSize * (letter > '\u2e80' ? 1 : 0.55), 0));
  node.setMeasureFunc((room, mode) => {
    const width = mode === yoga.MEASURE_MODE_UNDEFINED ? Number.POSITIVE_INFINITY : room;
    const lines = widths.reduce((sum, line) => sum + Math.max(1, Math.ceil(line / width)), 0);
    const height = Math.min(lines, element.props.numberOfLines || lines) * lineHeight;
    return { width: mode === yoga.MEASURE_MODE_EXACTLY ? room : Math.min(width, Math.max(...widths)), height };
  });
}

function build(element: Element, config: Config, given?: Style, parent: Style = {}): Box {
  const { type, props } = element;
  // A given style replaces the element's own, but still goes over what is added by type. The root
  // gets the window this way, and the child of a scroll view gets its content style.
  const style = { ...added[type], ...(given ?? StyleSheet.flatten(props.style)) };
  if (type === 'RCTScrollView' && props.horizontal) style.flexDirection = 'row';
  // In a column of automatic height browsers keep the content of what would share the height.
  if (config === browsers && Number(style.flex) > 0) {
    const isRow = String(parent.flexDirection).startsWith('row');
    // A flex of 2 gives flexGrow 2, flexShrink 1 and a basis of 0 in a row or auto in a column;
    // setStyle then skips the undefined flex.
    Object.assign(style, { flexGrow: style.flex, flexShrink: 1, flexBasis: isRow ? 0 : 'auto', flex: undefined });
  }
  const box = { element, style, node: yoga.Node.create(config), children: [] as Box[] };
  setStyle(box.node, style);
  if (/^Text/.test(type)) measureText(box);
  else if (!/^(RNSVG|Image)/.test(type)) {
    // Modals are left out here because look lays each of them out as a root of its own.
    const shown = element.children.filter(isElement).filter(one => !/^(Modal|RCTRefresh|RNS.*Config$)/.test(one.type));
    box.children = shown.slice(type === 'RNSScreenStack' ? -1 : 0).map(one => {
      const content = {
        ...(props.horizontal && { flexDirection: 'row' }),
        ...StyleSheet.flatten(props.contentContainerStyle),
      };
      return build(one, config, type === 'RCTScrollView' ? content : undefined, style);
    });
    for (const [at, { node }] of box.children.entries()) box.node.insertChild(node, at);
  }
  return box;
}

const plumbing =
  /^(View|Text|Image|Animated|Touchable|Throttled|Pressable|RCT|RNS|Screen|ScrollView|FlatList|Virtual|Cell)/;
function makersOf(element: Element) {
  const names: string[] = [];
  for (let fiber = element.unstable_fiber?.return; fiber && names.length < 3; fiber = fiber.return) {
    const name = fiber.type?.displayName ?? fiber.type?.name;
    if (name && !plumbing.test(name)) names.push(name);
  }
  return names.join(' < ');
}

/** Tells of boxes that differ by themselves: width comes from what they stand in, height from what stands in them. */
function compare(onPhone: Box, inBrowser: Box): boolean {
  const { element, children } = onPhone;
  const phone = onPhone.node.getComputedLayout();
  const browser = inBrowser.node.getComputedLayout();
  const side = (['width', 'height'] as const).find(one => Math.abs(phone[one] - browser[one]) > 3);
  // A width is reported without looking further in. Otherwise every child is compared, and a
  // height is reported only when no child differs: when one row makes a list 40 taller, the row is
  // named and not the list.
  const inside = side === 'width' ? [] : children.filter((child, at) => compare(child, inBrowser.children[at]!));
  if (side && !inside.length) {
    const sizes = `${Math.round(phone[side])} on phones, ${Math.round(browser[side])} in browsers`;
    expectThat(false, `${makersOf(element)}: ${side} of ${element.type} "${textOf(element).slice(0, 20)}" is ${sizes}`);
  }
  return side !== undefined || inside.length > 0;
}

function look() {
  const { container } = library().screen;
  for (const root of [container, ...container.queryAll(({ type }) => type === 'Modal')]) {
    const [phone, browser] = [phones, browsers].map(config => {
      const box = build(root, config, globalThis.phone.window);
      box.node.calculateLayout(undefined, undefined);
      return box;
    });
    compare(phone!, browser!);
    // Yoga's nodes live in WebAssembly memory, which garbage collection does not free; the
    // recursive call frees the children too.
    phone!.node.freeRecursive();
    browser!.node.freeRecursive();
  }
}

report(async openings => {
  yoga = await loadYoga();
  phones = yoga.Config.create();
  // Turns on Yoga's deviations from the web's rules for the phone layout; the other config keeps
  // the default, without them.
  phones.setErrata(yoga.ERRATA_ALL);
  browsers = yoga.Config.create();
  await during('layout', openings, async () => {
    await open();
    await app.wait(REST);
    look();
    // Asked for anew each time, since a press may replace the elements.
    const tabs = () => library().screen.queryAllByRole('tab');
    for (let index = 0; index < Math.min(tabs().length, 12); index += 1) {
      if (tabs()[index]!.props.accessibilityState?.selected) continue;
      await library().fireEvent.press(tabs()[index]!);
      await app.wait(REST);
      look();
    }
  });
});
