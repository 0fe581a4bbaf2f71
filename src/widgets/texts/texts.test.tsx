/*
 * Tests which words are marked in a text, and when a long text folds. Nothing is really laid out
 * here, so the tests fire `textLayout` themselves with the number of lines they need.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react-native/pure';
import { ExpandableText } from './ExpandableText';
import { TextHighlight } from './TextHighlight';

// The two that stay real let awaited work go on without anyone moving the clock.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask'] }));
afterEach(cleanup);

// In the expected texts, brackets stand around each marked part. 'aba' shows that longer words are
// tried first: with 'a' before 'ab' it would come out as '[a]b[a]'.
test.each([
  ['a C++ (web) course', ' c++\t (WEB ', 'a [C++] [(web]) course'],
  ['aba', 'a ab', '[ab][a]'],
  [' plain', ' ', ' plain'],
  [0, 0, '[0]'],
])('%j marks %j: %s', async (text, query, marked) => {
  await render(<TextHighlight highlightWord={query}>{text}</TextHighlight>);
  const parts = screen.root!.children.map(part => (typeof part === 'string' ? part : `[${part.children}]`));
  expect(parts.join('')).toBe(marked);
});

test('a text that turns out to be long is folded, and tells when the reader folds it again', async () => {
  const whenFold = jest.fn();
  await render(<ExpandableText content="Long" whenFold={whenFold} />);
  const lines = () => screen.getByText('Long').props.numberOfLines;
  const layOut = (count: number) =>
    fireEvent(screen.getByText('Long'), 'textLayout', { nativeEvent: { lines: Array(count) } });

  // No limit yet, since the whole text must be laid out once to be counted.
  expect(lines()).toBeUndefined();
  await layOut(3);
  expect(screen.queryByText('展开')).toBeNull();
  await layOut(4);
  // Once folded, the text reports only its 3 visible lines; the larger count must hold, or the
  // link would vanish.
  await layOut(3);
  expect(lines()).toBe(3);
  await fireEvent.press(screen.getByText('展开'));
  expect([lines(), whenFold.mock.calls.length]).toEqual([undefined, 0]);
  await fireEvent.press(screen.getByText('收起'));
  expect([lines(), whenFold.mock.calls.length]).toEqual([3, 1]);
});

test('each text is measured anew', async () => {
  const layOut = (text: string, count: number) =>
    fireEvent(screen.getByText(text), 'textLayout', { nativeEvent: { lines: Array(count) } });
  await render(<ExpandableText content="Long" />);
  await layOut('Long', 5);
  await screen.rerender(<ExpandableText content="Short" />);
  await layOut('Short', 2);
  expect(screen.queryByText('展开')).toBeNull();
  await screen.rerender(<ExpandableText content="Longer" />);
  // The 5 lines of 'Long' don't count for another text, so this one starts without a limit.
  expect(screen.getByText('Longer').props.numberOfLines).toBeUndefined();
  await layOut('Longer', 5);
  expect(screen.getByText('展开')).toBeTruthy();
});
