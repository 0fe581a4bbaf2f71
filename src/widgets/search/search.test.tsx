/*
 * Drives the search widgets through a rendered field, under a clock that moves only when a test
 * says so. The first tests cover the fields alone: when a text is reported, and what a cleared
 * field submits. The later ones render the whole page and follow a text from the field to the
 * results and into the stored history. The page reads the history as it appears, so the storage
 * has to be prepared before the page is opened.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native/pure';
import { createRef } from 'react';
import { Text } from 'react-native';
import { useLoad } from '#/core/useLoad';
import { Loaded } from '#/widgets/frame/Loaded';
import { getHistories, HistoryKind } from './history';
import { SearchBar, type SearchBarRef } from './SearchBar';
import { SearchNavBar } from './SearchNavBar';
import { SearchPage } from './SearchPage';

// These two stay real, so that work queued through them goes on while the clock stands still.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask'] }));
// The pure entry of the testing library doesn't unmount by itself after a test.
afterEach(cleanup);

const field = () => screen.getByPlaceholderText('Search');
const type = (text: string) => fireEvent.changeText(field(), text);
/**
 * Moves the clock inside act, so that the state changes caused by timers are applied before the
 * test looks.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
/**
 * The search field takes the submitted text from the event and not from its state, so the event
 * has to carry what the field shows.
 */
const submit = () => fireEvent(field(), 'submitEditing', { nativeEvent: { text: field().props.value } });

test('a text is reported when the user has stopped typing, an emptied field and a submitted text at once', async () => {
  const report = jest.fn();
  const reports = () => report.mock.calls.splice(0).flat();
  await render(<SearchNavBar placeholder="Search" onInputChange={report} />);

  // Each change starts the wait of 1000 milliseconds again. After 999 nothing is due yet, and one
  // more millisecond reports the last text only.
  for (const text of ['a', 'ab', 'abc']) {
    await type(text);
    await wait(999);
  }
  expect(reports()).toEqual([]);
  await wait(1);
  expect(reports()).toEqual(['abc']);

  // A field of blanks counts as emptied: it reports '' at once and drops the wait for 'abcd'.
  await type('abcd');
  await type('  ');
  expect(reports()).toEqual(['']);

  // The blank at the end holds the report back until the text is submitted, and then it is
  // reported with its blank. Submitting 'abc' ends its wait, so it isn't reported a second time.
  await type('ab ');
  await wait(2000);
  expect(reports()).toEqual([]);
  await submit();
  await type('abc');
  await submit();
  await wait(2000);
  expect(reports()).toEqual(['ab ', 'abc']);

  await screen.rerender(<SearchNavBar placeholder="Search" onInputChange={report} withBlanks />);
  await type('  ');
  await wait(2000);
  await submit();
  await type('ab ');
  await wait(2000);
  expect(reports()).toEqual(['', '', 'ab ']);

  // Unmounting clears the timer, so a text still waiting is never reported.
  await type('late');
  await cleanup();
  await wait(2000);
  expect(reports()).toEqual([]);
});

test('a field that is cleared from outside has nothing left to submit', async () => {
  const bar = createRef<SearchBarRef>();
  const search = jest.fn();
  await render(<SearchBar ref={bar} placeholder="Search" onSubmitEditing={search} />);
  await type('art');
  await act(() => bar.current!.clear());
  await submit();
  expect(search.mock.calls).toEqual([['']]);
});

const openPage = () =>
  render(
    <SearchPage kind={HistoryKind.Course} placeholder="Search" emptyTip="Nothing yet">
      {q => <Text>Results for {q}</Text>}
    </SearchPage>,
  );

test('a text from the history is searched at once, whatever was just typed', async () => {
  phone.storage.set('Course', '[{"kind":9,"text":"law"}]');
  await openPage();
  // This starts a wait that would search 'ab' a second later. Choosing 'law' must cancel it, which
  // the wait of 2000 below would otherwise bring to light.
  await type('ab');
  await fireEvent.press(screen.getByText('law'));
  await wait(2000);
  expect(screen.getByText('Results for law')).toBeTruthy();
  expect(field().props.value).toBe('law');
});

test('the page remembers the search when the field is left, and forgets all on request', async () => {
  phone.storage.delete('Course');
  await openPage();
  expect(screen.getByText('Nothing yet')).toBeTruthy();
  await type(' atr ');
  // Together, before anything is drawn, and with what the keyboard has made of the text.
  await act(() => {
    // Both handlers come from the same render. The blur still stores 'art' and not the older text,
    // because the page keeps the searched text in a ref that the submission has already changed.
    const { onSubmitEditing, onBlur } = field().props;
    onSubmitEditing({ nativeEvent: { text: ' art ' } });
    onBlur();
  });
  expect(screen.getByText('Results for art')).toBeTruthy();
  await fireEvent.press(screen.getByLabelText('test_clear_text'));
  // With the field empty the history view mounts anew and reads the storage, which by now holds
  // the text without its blanks.
  expect(screen.getByText('art')).toBeTruthy();
  await fireEvent.press(screen.getByText('清空搜索历史'));
  expect(screen.getByText('Nothing yet')).toBeTruthy();
  expect(await getHistories(HistoryKind.Course)).toEqual([]);
});

test('a search that closes with the cursor in its field is remembered, too', async () => {
  phone.storage.delete('Course');
  await openPage();
  await type('law');
  // The text must have been reported before the page closes; until then the page would still
  // remember its first, empty text, which isn't stored.
  await wait(1000);
  await cleanup();
  expect(await getHistories(HistoryKind.Course)).toMatchObject([{ text: 'law' }]);
});

const Results = ({ search, q }: { search: (q: string) => Promise<string>; q: string }) => (
  <Loaded from={useLoad(search, q)}>{results => <Text>{results}</Text>}</Loaded>
);

test('what has failed is searched again when it is submitted once more', async () => {
  const search = jest.fn(async (q: string) => {
    // The current call is already counted, so the first two calls fail and the third succeeds.
    if (search.mock.calls.length < 3) throw new Error('No connection');
    return `Results for ${q}`;
  });
  await render(<SearchPage placeholder="Search">{q => <Results search={search} q={q} />}</SearchPage>);
  for (const text of ['la', 'law', 'law', 'law']) {
    await type(text);
    await submit();
  }
  expect(screen.getByText('Results for law')).toBeTruthy();
  // The second 'law' repeats what failed. The third 'law' adds no call, as its results are already
  // there.
  expect(search.mock.calls.flat()).toEqual(['la', 'law', 'law']);
});
