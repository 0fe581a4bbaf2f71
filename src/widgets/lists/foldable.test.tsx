/*
 * Tests how `FoldableList` and `FoldableSectionHeader` open and close, judged by the texts on the
 * screen and by the calls that their owner gets. The tests share a fake clock, which `press` moves
 * on.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react-native/pure';
import { Text } from 'react-native';
import { FoldableList } from './FoldableList';
import { FoldableSectionHeader } from './FoldableSectionHeader';

jest.useFakeTimers();
// The `pure` entry of the library doesn't unmount by itself after a test.
afterEach(cleanup);

async function press(text: string) {
  // The fake clock stands still otherwise, and two presses would fall on the same moment.
  jest.advanceTimersByTime(1000);
  await fireEvent.press(screen.getByText(text));
}

const rows = ['a', 'b', 'c', 'd', 'e'].map(name => <Text key={name}>{name}</Text>);
/**
 * Matches single letters from a to e, so the label of the button isn't counted.
 */
const shown = () => screen.queryAllByText(/^[a-e]$/).length;

test('a long list unfolds and folds, and tells its owner', async () => {
  const folded = jest.fn();
  const tapped = jest.fn();
  await render(<FoldableList contents={rows} startIndex={2} whenFold={folded} whenTappedFoldButton={tapped} />);
  expect(shown()).toBe(2);
  await press('查看全部');
  expect(shown()).toBe(5);
  expect(folded).not.toHaveBeenCalled();
  await press('收起');
  expect(shown()).toBe(2);
  expect(folded).toHaveBeenCalledWith(expect.objectContaining({ measureLayout: expect.any(Function) }));
  // The argument tells whether the list is folded after the press: false on unfolding, true on
  // folding.
  expect(tapped.mock.calls).toEqual([[false], [true]]);
});

test('a list that is not longer than its start has nothing to press', async () => {
  await render(<FoldableList contents={rows} startIndex={5} />);
  expect(shown()).toBe(5);
  expect(screen.queryByText(/查看全部|收起/)).toBeNull();
});

test('a section opens by a press; its owner folds it only under a new name', async () => {
  const changed = jest.fn();
  const section = (isFolded: boolean, name?: string) => (
    <FoldableSectionHeader title="Feedback" isFolded={isFolded} infoCorrectName={name} onChangeStatus={changed}>
      <Text>Form</Text>
    </FoldableSectionHeader>
  );
  await render(section(true));
  await press('Feedback');
  await screen.rerender(section(false));
  // Back to true under the same name: the section stays open.
  await screen.rerender(section(true));
  expect(screen.getByText('Form')).toBeTruthy();
  await screen.rerender(section(true, 'sent'));
  expect(screen.queryByText('Form')).toBeNull();
  expect(changed.mock.calls).toEqual([[false]]);
});
