/*
 * Checks how the tabs of `ScrollableTabList` and its scroll position follow each other. No real
 * layout happens in the test, so `layOut` reports the heights and `scroll` the offsets by hand.
 * The list must know the height of its header and of each section before it can tell where a
 * section begins.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native/pure';
import { Text } from 'react-native';
import { ScrollableTabList } from './ScrollableTabList';

// The `pure` entry doesn't clean up by itself.
afterEach(cleanup);

const sections = ['one', 'two', 'three'].map(key => ({ key, title: key, content: <Text>{`Section ${key}`}</Text> }));
const list = (page?: number) => <ScrollableTabList header={<Text>Header</Text>} sections={sections} page={page} />;

const selected = () => screen.getAllByRole('tab').findIndex(tab => tab.props.accessibilityState.selected);

async function layOut(heights: Record<string, number>) {
  for (const [text, height] of Object.entries(heights)) {
    // The text's parent is the view whose `onLayout` measures the header or the section.
    await fireEvent(screen.getByText(text).parent!, 'layout', {
      nativeEvent: { layout: { x: 0, y: 0, width: 375, height } },
    });
  }
}
async function scroll(...offsets: number[]) {
  for (const y of offsets) await fireEvent(screen.root!, 'scroll', { nativeEvent: { contentOffset: { x: 0, y } } });
}
/**
 * The sections begin at 100, 100 + 300 = 400 and 400 + 200 = 600.
 */
const heights = { Header: 100, 'Section one': 300, 'Section two': 200, 'Section three': 50 };

test('the tabs follow the scrolling, but not on the way to a section', async () => {
  await render(list());
  await layOut(heights);
  await scroll(389);
  expect(selected()).toBe(0);
  // A tab takes over 10 before its section arrives: 400 - 10 = 390.
  await scroll(390);
  expect(selected()).toBe(1);

  await fireEvent.press(screen.getByText('three'));
  // 450 and 500 would select the second tab, but are passed over on the way to 600; arriving there
  // lets the tabs follow again.
  await scroll(450, 500, 600);
  expect(selected()).toBe(2);
  await scroll(580);
  expect(selected()).toBe(1);
});

test('a requested section waits until its place is known', async () => {
  const { ScrollView } = jest.requireActual('react-native');
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo');
  await render(list(2));
  // A height of 0 isn't recorded, so the header still counts as unmeasured and the request for
  // section 2 waits.
  await layOut({ ...heights, Header: 0 });
  expect(selected()).toBe(0);
  await layOut({ Header: 100 });
  expect(selected()).toBe(2);
  await act(() => {});
  expect(scrollTo).toHaveBeenLastCalledWith({ y: 600 });
});
