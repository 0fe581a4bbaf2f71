/*
 * Runs the list against a fake service and fake timers, and compares the requests it makes with
 * the rows it shows. The tests mostly render, `settle` the first page, then drag, reload or change
 * rows and settle again. They cover paging, changed variables, failures with another try, pulling,
 * headings and the methods of the ref. The fixed sizes in `scroll` stand in for a layout, which a
 * test renderer doesn't compute.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native/pure';
import { createRef } from 'react';
import { Text } from 'react-native';
import { BaseFlatList, type BaseFlatListRef } from './BaseFlatList';

/**
 * `word` comes from the `variables` prop; the list adds `offset` and `size` to each request.
 */
interface Variables {
  word: string;
  offset: number;
  size: number;
}

jest.useFakeTimers();
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());
afterEach(cleanup);

/**
 * Logs each render of a row, so that a test can tell which rows were drawn again. It is shared by
 * the tests and must be emptied before counting.
 */
const drawn: string[] = [];
function Row({ text }: { text: string }) {
  drawn.push(text);
  return <Text>{text}</Text>;
}
const renderItem = ({ item }: { item: string }) => <Row text={item} />;

/** A service with `total` rows; its answers wait for `settle`. */
const serve = (total: number) =>
  jest.fn(async ({ word, offset, size }: Variables) =>
    Array.from({ length: Math.max(0, Math.min(size, total - offset)) }, (_, at) => `${word}${offset + at}`),
  );

/**
 * The 20 ms are more than the 10 ms by which a test below delays a failure; the async variant also
 * lets promises go on between timers.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(20));
/**
 * Takes only texts such as `a0`, one character and digits, so headers, footers and error texts
 * don't count as rows.
 */
const rows = () => screen.queryAllByText(/^\w\d+$/).map(row => row.props.children);
const list = () => screen.getByTestId('list');
/**
 * With content of 3000 and a window of 700, the end is reached at 2300.
 */
const scroll = (y: number) =>
  fireEvent.scroll(list(), {
    nativeEvent: { contentOffset: { y }, contentSize: { height: 3000 }, layoutMeasurement: { height: 700 } },
  });
/**
 * The beginning of the drag matters: a scroll to the end without it asks for nothing, as the first
 * test shows.
 */
async function dragToEnd() {
  await fireEvent(list(), 'scrollBeginDrag');
  await scroll(2000);
  await scroll(2300);
}

test('each drag to the end brings one more page', async () => {
  const request = serve(9);
  await render(
    <BaseFlatList request={request} variables={{ word: 'a' }} size={4} testID="list" renderItem={renderItem} />,
  );
  await settle();
  await scroll(2300);
  expect(request.mock.calls).toEqual([[{ word: 'a', offset: 0, size: 4 }]]);

  // Drops the renders of the first page, so that only those caused by the second are compared
  // below.
  drawn.length = 0;
  await dragToEnd();
  await settle();
  // The drag has already been spent on a page, so being at the end again must not ask for a third.
  await scroll(2300);
  expect(request.mock.calls.slice(1)).toEqual([[{ word: 'a', offset: 4, size: 4 }]]);
  expect(rows()).toEqual(['a0', 'a1', 'a2', 'a3', 'a4', 'a5', 'a6', 'a7']);
  expect(drawn).toEqual(['a4', 'a5', 'a6', 'a7']);
});

test('a page that fits the screen can be dragged, which brings the next one', async () => {
  const request = serve(9);
  await render(
    <BaseFlatList request={request} variables={{ word: 'a' }} size={4} testID="list" renderItem={renderItem} />,
  );
  await settle();
  for (const event of ['scrollBeginDrag', 'scrollEndDrag']) {
    // Only 3.5 points are left to scroll and the offset stays 0, so the drag itself has to bring
    // the page, without any scroll event.
    await fireEvent(list(), event, {
      nativeEvent: { contentOffset: { y: 0 }, contentSize: { height: 703.5 }, layoutMeasurement: { height: 700 } },
    });
  }
  expect(request).toHaveBeenLastCalledWith({ word: 'a', offset: 4, size: 4 });
});

test('other variables start the list again, and what was under way for the old ones is dropped', async () => {
  const request = serve(9);
  const view = (word: string) => (
    <BaseFlatList
      request={request}
      variables={{ word }}
      size={4}
      testID="list"
      renderItem={renderItem}
      ListFooterComponent={<Text>More</Text>}
    />
  );
  await render(view('a'));
  await settle();
  // Builds a new `variables` object with the same content. That must not start the list again, or
  // there would be three requests below instead of two.
  await screen.rerender(view('a'));
  // Not settled on purpose: the second page of `a` is asked for just before the word changes, and
  // none of its rows may turn up among those of `b`.
  await dragToEnd();
  expect(request).toHaveBeenCalledTimes(2);

  await screen.rerender(view('b'));
  await settle();
  expect(request).toHaveBeenLastCalledWith({ word: 'b', offset: 0, size: 4 });
  expect(rows()).toEqual(['b0', 'b1', 'b2', 'b3']);

  // Of the nine rows four show already: the next page makes eight, and the last one brings a
  // single row. Being short, it ends the list and takes the footer away.
  for (const length of [8, 9]) {
    await dragToEnd();
    await settle();
    expect(rows()).toHaveLength(length);
  }
  expect(screen.queryByText('More')).toBeNull();
  // The footer is back before `c` has an answer, as the end of the old list says nothing about the
  // new one.
  await screen.rerender(view('c'));
  expect(screen.getByText('More')).toBeTruthy();
});

test('a failed first page shows under the header; a later one leaves the rows and is asked for again', async () => {
  const request = serve(6);
  const retry = async () => {
    // A throttled touchable ignores a press within 1000 ms of the last one, so time has to pass
    // between two tries.
    await act(() => jest.advanceTimersByTime(1000));
    await fireEvent.press(screen.getByText(/^网路不给力？/));
    await settle();
  };
  request.mockRejectedValueOnce(new Error('No connection'));
  await render(
    <BaseFlatList
      request={request}
      variables={{ word: 'a' }}
      size={4}
      testID="list"
      renderItem={renderItem}
      ListHeaderComponent={<Text>Header</Text>}
    />,
  );
  await settle();
  expect(screen.getByText('Header')).toBeTruthy();
  await retry();

  request.mockRejectedValueOnce(new Error('No connection'));
  await dragToEnd();
  await settle();
  // Without a new drag, the failed page isn't asked for again by scrolling. The three requests are
  // the failed first page, its retry and the failed second page.
  await scroll(2300);
  expect(rows()).toEqual(['a0', 'a1', 'a2', 'a3']);
  expect(request).toHaveBeenCalledTimes(3);
  await retry();
  expect(rows()).toEqual(['a0', 'a1', 'a2', 'a3', 'a4', 'a5']);

  // The page was short: a further one is nothing that the user waits for.
  request.mockRejectedValueOnce(new Error('No connection'));
  await dragToEnd();
  await settle();
  // The offset is 8 although six rows show: the short page of two counts as a full four.
  expect(request).toHaveBeenLastCalledWith({ word: 'a', offset: 8, size: 4 });
  expect(rows()).toHaveLength(6);
  expect(screen.queryByText(/^网路不给力？/)).toBeNull();
});

test('a pull renews the list while its rows stay, also when it fails, which is told', async () => {
  const request = serve(9);
  await render(
    <BaseFlatList
      request={request}
      variables={{ word: 'a' }}
      size={4}
      testID="list"
      renderItem={renderItem}
      pullToRefresh
    />,
  );
  await settle();
  await dragToEnd();
  await settle();
  // Calls the handler of the refresh control directly, in place of the gesture.
  const pull = () => act(() => list().props.refreshControl.props.onRefresh());

  // The delay keeps the request under way long enough to see `refreshing` set; an immediate
  // rejection could be over by then.
  request.mockImplementationOnce(
    () => new Promise((_, reject) => setTimeout(() => reject(new Error('No connection')), 10)),
  );
  await pull();
  expect(list().props.refreshControl.props.refreshing).toBe(true);
  await settle();
  expect(list().props.refreshControl.props.refreshing).toBe(false);
  expect(rows()).toHaveLength(8);
  expect(phone.visibleToast).toBe('网络连接错误，请稍后再试。');

  request.mockResolvedValueOnce(['b0', 'b1', 'b2', 'b3']);
  await pull();
  await settle();
  expect(rows()).toEqual(['b0', 'b1', 'b2', 'b3']);
  await dragToEnd();
  // The renewed list has one page again, so the next offset is 4, not the 8 reached before the
  // pull.
  expect(request).toHaveBeenLastCalledWith({ word: 'a', offset: 4, size: 4 });
});

test('a list can begin at a later row, and its count tells whether more is to come', async () => {
  // `a5` is left out by the service itself, so the page from row 4 has three rows for a size of
  // four. Such a short page would end the list if `more` didn't go by the count of 12.
  const request = jest.fn(async ({ offset, size }: Omit<Variables, 'word'>) => ({
    count: 12,
    items: (await serve(12)({ word: 'a', offset, size })).filter(row => row !== 'a5'),
  }));
  await render(
    <BaseFlatList
      request={request}
      rows={page => page.items}
      more={(page, end) => page.count > end}
      offset={shown => 4 + shown}
      size={4}
      testID="list"
      renderItem={renderItem}
      ListFooterComponent={<Text>More</Text>}
    />,
  );
  await settle();
  expect(rows()).toEqual(['a4', 'a6', 'a7']);
  expect(screen.getByText('More')).toBeTruthy();
  await dragToEnd();
  // `offset` gets the number of rows that show: 4 + 3 = 7.
  expect(request).toHaveBeenLastCalledWith({ offset: 7, size: 4 });
});

test('"nothing found" is said only after an answer, also after one without a list', async () => {
  const request = async (_: Omit<Variables, 'word'>) => ({ count: 0, items: null as string[] | null });
  const found = jest.fn((answer: Awaited<ReturnType<typeof request>>) => answer.items);
  await render(<BaseFlatList request={request} rows={found} ListEmptyText="暂无相关记录" renderItem={renderItem} />);
  // No answer has come yet, so an empty list doesn't mean that there is nothing.
  expect(screen.queryByText('暂无相关记录')).toBeNull();
  await settle();
  expect(screen.getByText('暂无相关记录')).toBeTruthy();
});

test('a record that comes again is left out, and rows of a later page join the heading that they belong to', async () => {
  // The second page repeats `earlier 3` and has a row for `today` after `earlier` has begun; the
  // third has nothing new and is short, which lets the footer appear.
  const pages = [
    ['today 1', 'today 2', 'earlier 3'],
    ['earlier 3', 'today 4', 'earlier 5'],
    ['earlier 3', 'earlier 5'],
  ];
  // Offsets 0, 3 and 6 pick the three pages. This works only as the offset grows by the page size,
  // even when a repeated row is left out.
  const request = jest.fn(async ({ offset }: Omit<Variables, 'word'>) => pages[offset / 3]!);
  const told = jest.fn();
  await render(
    <BaseFlatList
      request={request}
      size={3}
      testID="list"
      renderItem={renderItem}
      keyExtractor={row => row}
      section={row => row.split(' ')[0]!}
      ListHeaderComponent={<Text>Header</Text>}
      footer={<Text>Not found?</Text>}
      onRows={told}
    />,
  );
  expect(screen.queryByText('Not found?')).toBeNull();
  for (const _ of pages) {
    await settle();
    await dragToEnd();
  }
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual([
    'Header',
    'today',
    'today 1',
    'today 2',
    'today 4',
    'earlier',
    'earlier 3',
    'earlier 5',
    'Not found?',
  ]);
  // The places of the two headings: the header is 0, `today` 1 with its rows at 2 to 4, and
  // `earlier` 5.
  expect(list().props.stickyHeaderIndices).toEqual([1, 5]);
  // Told once without rows before the first answer, then 3, then 3 + 2 with the repeated row left
  // out, then 5 again.
  expect(told.mock.calls.map(([rows]) => rows?.length)).toEqual([undefined, 3, 5, 5]);
});

test('rows are changed and removed in place, and the next page begins earlier by as many', async () => {
  const request = serve(20);
  const ref = createRef<BaseFlatListRef<string>>();
  await render(
    <BaseFlatList
      ref={ref}
      request={request}
      variables={{ word: 'a' }}
      size={4}
      testID="list"
      renderItem={renderItem}
    />,
  );
  await settle();
  await fireEvent(list(), 'scrollBeginDrag');
  await act(() => ref.current!.remove(row => row === 'a1'));
  await act(() => ref.current!.update(row => (row === 'a2' ? 'c2' : row)));
  expect(rows()).toEqual(['a0', 'c2', 'a3']);
  await scroll(2300);
  // Four rows came and one was removed, so the next page begins at 3; the updated row changes
  // nothing in this.
  expect(request).toHaveBeenLastCalledWith({ word: 'a', offset: 3, size: 4 });
  await settle();

  // The page under way would miss the row that has moved up.
  await act(() => ref.current!.refresh(false));
  // Seven rows show, as the service still sends `a3` again and no key tells the two apart.
  // Removing one moves the start of the next page from 7 to 6, so it is asked for anew.
  await act(() => ref.current!.remove(row => row === 'a4'));
  expect(request).toHaveBeenLastCalledWith({ word: 'a', offset: 6, size: 4 });
  await settle();
  // The six rows left and the four from offset 6.
  expect(rows()).toHaveLength(10);

  // With no row left there is nothing to go on from, and the list begins again at 0.
  await act(() => ref.current!.remove(() => true));
  expect(request).toHaveBeenLastCalledWith({ word: 'a', offset: 0, size: 4 });
});

test('a lost reload leaves the rows and offers another try, but after a change it takes their place', async () => {
  const request = serve(9);
  const ref = createRef<BaseFlatListRef<string>>();
  await render(<BaseFlatList ref={ref} request={request} variables={{ word: 'a' }} size={4} renderItem={renderItem} />);
  await settle();
  phone.toasts.length = 0;
  // The number is how many rows still show after the failure: `renew` keeps all four,
  // `refreshChanged` none.
  for (const [reload, left] of [
    ['renew', 4],
    ['refreshChanged', 0],
  ] as const) {
    request.mockRejectedValueOnce(new Error('No connection'));
    await act(() => ref.current![reload]());
    await settle();
    expect(rows()).toHaveLength(left);
    await act(() => jest.advanceTimersByTime(1000));
    await fireEvent.press(screen.getByText(/^网路不给力？/));
    await settle();
    expect(rows()).toHaveLength(4);
    expect(screen.queryByText(/^网路不给力？/)).toBeNull();
  }
  // Both failures are told in the list itself, unlike that of a pull, which shows a toast.
  expect(phone.toasts).toEqual([]);
});

test('all rows that show can come again at once, and the next page begins behind those that did', async () => {
  const request = serve(20);
  const ref = createRef<BaseFlatListRef<string>>();
  await render(
    <BaseFlatList
      ref={ref}
      request={request}
      variables={{ word: 'a' }}
      size={4}
      testID="list"
      renderItem={renderItem}
    />,
  );
  await settle();
  // Two more pages make twelve rows in three requests, hence the size of 12 and the `slice(3)`
  // below.
  for (const _ of [1, 2]) {
    await dragToEnd();
    await settle();
  }
  // Only five of the twelve come back, so the next page has to begin at 5; going on from 12 would
  // skip rows.
  request.mockResolvedValueOnce(['b0', 'b1', 'b2', 'b3', 'b4']);
  await act(() => ref.current!.renew(true));
  await settle();
  await dragToEnd();
  expect(request.mock.calls.slice(3)).toEqual([
    [{ word: 'a', offset: 0, size: 12 }],
    [{ word: 'a', offset: 5, size: 4 }],
  ]);
});
