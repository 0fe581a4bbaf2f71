import { cleanup, fireEvent, render, screen } from '@testing-library/react-native/pure';
import { type CascadeItem, CascadePicker } from './CascadePicker';

beforeEach(() => jest.useFakeTimers());

const done = jest.fn();

async function open(dataSource: CascadeItem[][]) {
  await cleanup();
  await render(<CascadePicker dataSource={dataSource} onOk={done} onCancel={() => {}} />);
}

const press = (name: string) => fireEvent.press(screen.getByText(name));
const shown = (...names: string[]) =>
  names.map(name => screen.queryByRole('button', { name, selected: true }) !== null);
async function result() {
  jest.advanceTimersByTime(1000);
  await press('完成');
  return done.mock.lastCall![0];
}

const column = (...names: string[]): CascadeItem[] => names.map(name => ({ label: name, value: name }));

test('done reports the rows in the middle of the wheels, also while these still move', async () => {
  await open([column('a', 'b', 'c'), column('x', 'y')]);
  expect(await result()).toEqual(['a', 'x']);
  const wheel = screen.root!.queryAll(({ props }) => props.snapToInterval === 50)[0]!;
  await fireEvent(wheel, 'scrollBeginDrag');
  await fireEvent.scroll(wheel, { nativeEvent: { contentOffset: { x: 0, y: 80 } } });
  expect(shown('c', 'x')).toEqual([true, true]);
  expect(await result()).toEqual(['c', 'x']);
});

test('a choice rebuilds the columns after it, and their wheels turn to the first row', async () => {
  await open([
    [
      { label: 'A', value: 'A', next: [{ label: 'A0', value: 0, next: column('p', 'q') }, ...column('A1')] },
      { label: 'B', value: 'B', next: [...column('B0'), { label: 'B1', value: 0, next: column('r') }] },
      { label: 'C', value: 'C' },
    ],
  ]);
  await press('B');
  expect(await result()).toEqual(['B', 'B0']);
  await press('B1');
  await press('A');
  expect(shown('A', 'A0', 'p')).toEqual([true, true, true]);
  expect(await result()).toEqual(['A', 0, 'p']);
  await press('C');
  expect(await result()).toEqual(['C']);
});
