/*
 * Turns wheels by sending the scroll events that a finger would cause, then reads the outcome from
 * the selected rows and from the callbacks. `drag` leaves the wheel held and `letGo` brings it to
 * rest; the gap between the two is what most of these tests are about. The first three go through
 * `CascadePicker`, the last uses a `WheelPicker` with an owner that sets its value.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react-native/pure';
import { type CascadeItem, CascadePicker } from './CascadePicker';
import { WheelPicker } from './WheelPicker';

beforeEach(() => jest.useFakeTimers());

const done = jest.fn();

async function open(dataSource: CascadeItem[][]) {
  // Each call replaces the picker of the one before, so no two are mounted at once and texts stay
  // unique.
  await cleanup();
  await render(<CascadePicker dataSource={dataSource} onOk={done} onCancel={() => {}} />);
}

const press = (name: string) => fireEvent.press(screen.getByText(name));
/**
 * One answer for each name: whether a button with it exists and is selected. A row that is gone
 * gives false, like one that is not in the middle.
 */
const shown = (...names: string[]) =>
  names.map(name => screen.queryByRole('button', { name, selected: true }) !== null);
async function result() {
  jest.advanceTimersByTime(1000);
  await press('完成');
  // The spy serves several tests and presses, so only its last call counts.
  return done.mock.lastCall![0];
}

/**
 * The first wheel on screen, found by its row height of 50. `scroll` multiplies by the same 50, so
 * both must change together.
 */
const wheel = () => screen.root!.queryAll(({ props }) => props.snapToInterval === 50)[0]!;
const scroll = (row: number) =>
  fireEvent.scroll(wheel(), { nativeEvent: { contentOffset: { x: 0, y: row * 50 }, layoutMeasurement: {} } });
/**
 * Sends no end event: the wheel stays under the finger at the last row given.
 */
async function drag(...rows: number[]) {
  await fireEvent(wheel(), 'scrollBeginDrag');
  for (const row of rows) await scroll(row);
}
async function letGo() {
  await fireEvent(wheel(), 'scrollEndDrag');
  await fireEvent(wheel(), 'momentumScrollEnd');
}

const column = (...names: string[]): CascadeItem[] => names.map(name => ({ label: name, value: name }));

test('done reports the rows in the middle of the wheels, also while these still move', async () => {
  await open([column('a', 'b', 'c'), column('x', 'y')]);
  expect(await result()).toEqual(['a', 'x']);
  // 1.6 rows are an offset of 80, nearer to row 2 at 100 than to row 1 at 50, so 'c' is in the
  // middle.
  await drag(1.6);
  expect(shown('c', 'x')).toEqual([true, true]);
  expect(await result()).toEqual(['c', 'x']);
});

/**
 * A0 and B1 share the value 0, so a value says which row is meant only together with its column's
 * parent. Branches also differ in depth, down to C with nothing below it.
 */
const tree = [
  [
    { label: 'A', value: 'A', next: [{ label: 'A0', value: 0, next: column('p', 'q') }, ...column('A1')] },
    { label: 'B', value: 'B', next: [...column('B0'), { label: 'B1', value: 0, next: column('r') }] },
    { label: 'C', value: 'C' },
  ],
];

test('a choice rebuilds the columns after it, and their wheels turn to the first row', async () => {
  await open(tree);
  await press('B');
  expect(await result()).toEqual(['B', 'B0']);
  await press('B1');
  await press('A');
  // The second wheel stood on its second row, B1; under A it must go back to the first, and the
  // third column follows from A0.
  expect(shown('A', 'A0', 'p')).toEqual([true, true, true]);
  expect(await result()).toEqual(['A', 0, 'p']);
  await press('C');
  expect(await result()).toEqual(['C']);
});

test('columns wait until the wheel before them rests; done counts with what follows from the row in view', async () => {
  await open(tree);
  await press('A1');
  // Still held at B, the first wheel leaves A's children in the second column. Done nevertheless
  // answers with B and its first child, not with A1.
  await drag(2, 1);
  expect(shown('B', 'A1')).toEqual([true, true]);
  expect(await result()).toEqual(['B', 'B0']);
  await letGo();
  expect(shown('B', 'B0')).toEqual([true, true]);
});

test('a wheel reports where it rests, and its owner turns it only to another row than that', async () => {
  const changed = jest.fn();
  const view = (value: string) => (
    <WheelPicker
      dataSource={column('a', 'b', 'c', 'd')}
      selectedValue={value}
      itemHeight={50}
      onValueChange={changed}
    />
  );
  await cleanup();
  await render(view('a'));
  await drag(1, 2);
  await letGo();
  await drag(3);
  // The owner repeats 'c', the row last reported, while the finger is already at 'd'. Turning back
  // to it would pull the wheel from under the finger.
  await screen.rerender(view('c'));
  expect(shown('d')).toEqual([true]);
  await letGo();
  expect(changed.mock.calls).toEqual([
    ['c', 2],
    ['d', 3],
  ]);
  // Now the wanted row 0 differs from the reported 3, so the wheel turns. The list above has no
  // entry for 'b', which was only passed.
  await screen.rerender(view('a'));
  expect(shown('a')).toEqual([true]);
});
