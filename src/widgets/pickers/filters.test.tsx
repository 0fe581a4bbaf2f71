/*
 * Renders `FilterMenu` over real option groups and compares the texts on screen after each press,
 * so bar, columns and group state are tested together. The last test works on `OptionGroupClass`
 * alone, without rendering. `press` takes the last text that matches, which is the row in the open
 * list where the bar shows the same title.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react-native/pure';
import { Text } from 'react-native';
import { FilterMenu } from './FilterMenu';
import { OptionGroupClass } from './options';

// The bar gets a fixed place, from 64 to 104 down the window, so the touch at 80 further below
// lies on it and the one at 500 beneath it.
jest.mock('#/widgets/frame/measure', () => ({
  measureInWindow: async () => ({ x: 0, y: 64, width: 375, height: 40 }),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(cleanup);

const leaves = (...titles: string[]) => titles.map(title => ({ title, key: title }));

/**
 * The key 'b' stands twice, on B and on its child B2, so a search by key has to prefer one of
 * them.
 */
const subjects = () =>
  new OptionGroupClass([
    { title: 'A', key: 'a', next: leaves('A1', 'A2') },
    { title: 'B', key: 'b', next: [...leaves('B1'), { title: 'B2', key: 'b' }] },
  ]);

async function press(title: string) {
  // The clock is fake and stands still between presses unless it is moved here.
  jest.advanceTimersByTime(1000);
  await fireEvent.press(screen.getAllByText(title).at(-1)!);
}
/**
 * Texts come in tree order, the bar's cells before the open columns. Those without a Latin letter,
 * digit or underscore are left out.
 */
const texts = () => screen.queryAllByText(/\w/).map(text => text.children.join(''));

test('a choice is reached through its columns; leaving them keeps the old one', async () => {
  const group = subjects();
  group.setSelectedByIndexes([0, 1]);
  const hidden = new OptionGroupClass(leaves('hidden'));
  hidden.hidden = true;
  const kinds = new OptionGroupClass([{ title: 'heading', key: '', noTouchable: true }, ...leaves('K')]);
  const changed = jest.fn();
  await render(
    <FilterMenu
      options={[hidden, group, kinds]}
      defaultOptionsTitle={['Subject', 'Kind']}
      onSelectedChanged={changed}
    />,
  );
  // A2 is already selected, yet the cells start with the default titles; the choice appears once a
  // panel has been opened.
  expect(texts()).toEqual(['Subject', 'Kind']);

  await press('Subject');
  expect(texts()).toEqual(['A2', 'Kind', 'A', 'B', 'A1', 'A2']);
  await press('B');
  expect(texts()).toEqual(['A2', 'Kind', 'A', 'B', 'B1', 'B2']);
  // React Native sends this event for Android's back key. B was only looked into, so the cell must
  // still say A2.
  await fireEvent(screen.root!.queryAll(({ type }) => type === 'Modal')[0]!, 'requestClose');
  expect(texts()).toEqual(['A2', 'Kind']);
  expect(changed).not.toHaveBeenCalled();

  await press('A2');
  await press('A1');
  await press('Kind');
  // The heading takes no choice and leaves the list open, otherwise K could not be pressed next.
  await press('heading');
  expect(texts().slice(0, 2)).toEqual(['A1', 'Kind']);
  await press('K');
  expect(texts()).toEqual(['A1', 'K']);
  // The reported place counts only the groups with a cell: `hidden` comes first in the options,
  // yet the subjects report 0 and the kinds 1.
  expect(changed.mock.calls).toEqual([
    [group.options[0]!.next[0], 0],
    [kinds.options[1], 1],
  ]);
});

test('a touch beside the open list closes it; on another cell it opens that one', async () => {
  const groups = [new OptionGroupClass(leaves('A')), new OptionGroupClass(leaves('B'))];
  for (const group of groups) group.selectFirst();
  const folder = { title: 'More', render: () => <Text>In the folder</Text> };
  await render(<FilterMenu options={groups} folder={folder} onSelectedChanged={jest.fn()} />);
  async function touch(pageX: number, pageY: number) {
    jest.advanceTimersByTime(500);
    const [layer] = screen.root!.queryAll(({ type }) => type === 'Modal');
    await fireEvent.press(layer!.children[0] as never, { nativeEvent: { pageX, pageY } });
  }
  // No layout happens in a test, so the cells get theirs by hand: they start at 0, 125 and 250. A
  // touch at 180 thus falls on the second, B.
  for (const [place, cell] of screen.getAllByRole('button').entries()) {
    await fireEvent(cell, 'layout', { nativeEvent: { layout: { x: 125 * place, width: 125 } } });
  }
  await press('More');
  expect(texts()).toEqual(['A', 'B', 'More', 'In the folder']);
  await touch(180, 80);
  expect(texts()).toEqual(['A', 'B', 'More', 'B']);
  await touch(10, 500);
  expect(texts()).toEqual(['A', 'B', 'More']);
});

test('options are selected by key and place, and follow changes of the list', () => {
  const group = subjects();
  const path = () => group.getSubSelectedOptions().map(option => [option.title, option.index]);
  // Children are tried before their parent, so B2 wins over B although both have this key.
  group.setSelectedByLastKey('b');
  expect(path()).toEqual([
    ['B', 1],
    ['B2', 1],
  ]);
  // An unknown key keeps the choice. The new first option then moves B from 1 to 2, because
  // `index` is looked up on each reading and not stored.
  group.setSelectedByLastKey('unknown');
  group.insertOption({ title: 'new', key: '' }, 0);
  expect(path()).toEqual([
    ['B', 2],
    ['B2', 1],
  ]);
  // B stood at 2 and goes. The group still holds B2, but a path whose top is no longer among the
  // options counts as empty.
  group.deleteOptionsFrom(2);
  expect(group.lastSelectedOption).toBeUndefined();
  // With 'new' at 0, place 1 is A. A1 has no children, so the walk ends there and the 5 is
  // dropped.
  group.setSelectedByIndexes([1, 0, 5]);
  expect(path()).toEqual([
    ['A', 1],
    ['A1', 0],
  ]);
});
