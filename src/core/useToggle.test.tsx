/*
 * Renders the same switch several times, as if it stood on several screens, and checks that all
 * copies with one id move together. `press` starts a request that stays open until the test
 * settles it with `end`, so the state in between can be looked at.
 */
import { act, cleanup, renderHook } from '@testing-library/react-native/pure';
import { forgetShared } from './useShared';
import { useToggle } from './useToggle';

beforeEach(() => jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask'] }));
afterEach(async () => {
  await cleanup();
  // The switched states live in a module-level map that outlasts unmounting; without this the next
  // test would start with the state of id '1'.
  forgetShared();
});

/**
 * Settles the latest request: with an error it is refused, without one it succeeds.
 */
let end = (_refusal?: Error) => {};
const send = jest.fn((_on: boolean) => new Promise<void>((done, refuse) => (end = e => (e ? refuse(e) : done()))));

const show = (known: boolean, id = '1') =>
  renderHook((now: boolean) => useToggle('thread', id, now, send), { initialProps: known });
/**
 * `void` drops the promise of `toggle`, which stays pending until `end` is called.
 */
const press = ({ result }: Awaited<ReturnType<typeof show>>) => act(() => void result.current.toggle());

test('a switch flips at once wherever it shows, sends one request at a time, and flips back when refused', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const [row, page, other] = [await show(false), await show(false), await show(false, '2')];
  const states = () => [row, page, other].map(one => one.result.current.on);
  await press(row);
  await press(page);
  // The second press is ignored because row and page share one busy state, so `send` has run once;
  // id '2' is untouched.
  expect([states(), page.result.current.busy, send.mock.calls]).toEqual([[true, true, false], true, [[true]]]);
  await act(() => end(new Error('No connection')));
  expect([states(), page.result.current.busy, phone.toasts.length]).toEqual([[false, false, false], false, 1]);
});

test('what the user switched stays until the service says something new or another account comes', async () => {
  const row = await show(false);
  await press(row);
  await act(() => end());
  await row.unmount();
  const [again, page] = [await show(false), await show(true)];
  const states = () => [again, page].map(one => one.result.current.on);
  expect(states()).toEqual([true, true]);
  // The record of `page` goes from true to false, which counts as news and overrides the switch
  // for both.
  await page.rerender(false);
  expect(states()).toEqual([false, false]);

  await press(again);
  // Once the states are cleared, the late refusal belongs to nobody: it restores nothing and adds
  // no toast.
  await act(forgetShared);
  await act(() => end(new Error('Signed out')));
  expect([states(), phone.toasts.length]).toEqual([[false, false], 1]);
});
