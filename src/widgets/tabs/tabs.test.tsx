/*
 * Tests the paged view, the text tabs and the stepping hook behind the pages. Components are
 * driven through fired scroll events and presses, while the hook's handlers are called directly
 * where the order of events matters. `drawn` collects the name of a page at each of its renders,
 * which shows both when a page is built and that it isn't drawn again.
 */
import { cleanup, fireEvent, render, renderHook, screen } from '@testing-library/react-native/pure';
import { TextInput } from 'react-native';
import { screen as phoneScreen } from '#/core/screen';
import { CustomScrollableTabView } from './CustomScrollableTabView';
import { useSteps } from './Steps';
import { TextTabBar } from './TextTabBar';

// The `pure` entry doesn't unmount by itself after a test.
afterEach(cleanup);

/**
 * Shared by the whole file: a test that compares it must empty it first, unless nothing has been
 * drawn before.
 */
const drawn: string[] = [];

function Page({ name }: { name: string }) {
  drawn.push(name);
  return <TextInput placeholder={name} />;
}

const tabs = ['one', 'two', 'three'].map(name => ({ key: name, title: name, render: () => <Page name={name} /> }));

/**
 * Positions count in pages: 0.4 is sent as an offset of 0.4 screen widths.
 */
async function drag(...positions: number[]) {
  const pager = screen.root!.queryAll(({ props }) => props.pagingEnabled === true)[0]!;
  await fireEvent(pager, 'scrollBeginDrag');
  for (const position of positions) {
    const contentOffset = { x: position * phoneScreen.width, y: 0 };
    await fireEvent(pager, 'scroll', { nativeEvent: { contentOffset, layoutMeasurement: phoneScreen } });
  }
  await fireEvent(pager, 'scrollEndDrag');
}

test('a swipe turns the page at its middle, and pages are built when they come into view', async () => {
  const changed = jest.fn();
  await render(<CustomScrollableTabView tabs={tabs} onChangeTab={changed} />);
  await drag(0.4);
  expect(changed).not.toHaveBeenCalled();
  // Phones report the page's edge a hair beside it.
  await drag(0.6, 1.00001);
  expect(changed.mock.calls).toEqual([[1, 'two']]);
  // The first page is still mounted, but `aria-hidden`, and the queries leave hidden elements out.
  expect(screen.queryByPlaceholderText('one')).toBeNull();
  expect(screen.getByPlaceholderText('two')).toBeTruthy();
  // 'two' is built once, at 0.4 already. `TabView` rounds up a position beyond the page in view,
  // so an unrounded 1.00001 would become 2 and add 'three'.
  expect(drawn).toEqual(['one', 'two']);
});

test('a press on a tab jumps over the pages between, and a page keeps its state', async () => {
  const changed = jest.fn();
  drawn.length = 0;
  await render(<CustomScrollableTabView tabs={tabs} onChangeTab={changed} />);
  const first = screen.getByPlaceholderText('one');
  await fireEvent.press(screen.getByText('three'));
  await fireEvent.press(screen.getByText('one'));
  expect(screen.getByPlaceholderText('one')).toBe(first);
  expect(changed.mock.calls).toEqual([
    [2, 'three'],
    [0, 'one'],
  ]);
  // 'two' was passed without being built, and coming back to 'one' doesn't draw it again.
  expect(drawn).toEqual(['one', 'three']);
});

test('only a new value of `page` turns the view', async () => {
  const changed = jest.fn();
  const view = (page: string) => <CustomScrollableTabView tabs={tabs} page={page} onChangeTab={changed} />;
  await render(view('two'));
  await drag(2);
  // The same value as before: the page reached by the swipe must stay.
  await screen.rerender(view('two'));
  expect(screen.getByPlaceholderText('three')).toBeTruthy();
  // A key that no tab has gives -1 in the search, which is raised to 0, the first page.
  await screen.rerender(view('unknown'));
  expect(screen.getByPlaceholderText('one')).toBeTruthy();
  expect(changed.mock.calls).toEqual([
    [2, 'three'],
    [0, 'one'],
  ]);
});

/**
 * An event with just the fields given here; `never` lets it pass for the handler's full event
 * type.
 */
const at = (x: number, width: number) =>
  ({ nativeEvent: { contentOffset: { x, y: 0 }, layoutMeasurement: { width } } }) as never;

test('a finger that stops the pages on their way has them to itself', async () => {
  jest.useFakeTimers();
  const { result } = await renderHook(() => useSteps('x', 0, { count: 3, size: 100 }));
  const { scrolling } = result.current;
  const scrollTo = jest.fn();
  scrolling.ref({ scrollTo } as never);
  scrolling.onScrollBeginDrag();
  scrolling.onScroll(at(70, 100));
  scrolling.onScrollEndDrag();
  scrolling.onMomentumScrollBegin();
  scrolling.onScrollBeginDrag();
  // Android ends the momentum only now.
  scrolling.onMomentumScrollEnd();
  // Long enough for a waiting timer to run: the late end of the old momentum must not move pages
  // that a finger holds again.
  jest.advanceTimersByTime(1000);
  expect(scrollTo).not.toHaveBeenCalled();

  scrolling.onScrollEndDrag();
  jest.advanceTimersByTime(1000);
  // Released at 70 of 100, the pages go on to the nearer edge, page 1 at offset 100.
  expect(scrollTo).toHaveBeenCalledWith({ x: 100, animated: true });
});

test('a window that gets wider keeps the page', async () => {
  const onStep = jest.fn();
  const { result } = await renderHook(() => useSteps('x', 2, { count: 3, size: 100, onStep }));
  result.current.scrolling.onScroll(at(200, 100));
  // In the new width an offset of 100 is position 0.5, which must not be taken for a swipe away
  // from page 2.
  result.current.scrolling.onScroll(at(100, 200));
  expect([result.current.index, onStep.mock.calls]).toEqual([2, []]);
});

test('text tabs report new choices alone and follow a default other than 0', async () => {
  const changed = jest.fn();
  const bar = (index: number) => (
    <TextTabBar tabLabels={['a', 'b', 'c']} defaultSelectedIndex={index} onSelectedChanged={changed} />
  );
  const selected = () => screen.getAllByRole('tab').findIndex(tab => tab.props.accessibilityState.selected);
  await render(bar(0));
  // 'a' is selected already, so this press must not be reported.
  await fireEvent.press(screen.getByText('a'));
  await fireEvent.press(screen.getByText('b'));
  expect(changed.mock.calls).toEqual([[1]]);
  await screen.rerender(bar(2));
  await screen.rerender(bar(0));
  expect(selected()).toBe(2);
});
