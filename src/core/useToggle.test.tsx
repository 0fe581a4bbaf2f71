import { act, cleanup, renderHook } from '@testing-library/react-native/pure';
import { useToggle } from './useToggle';

beforeEach(() => jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask'] }));
afterEach(cleanup);

test('a switch flips at once, sends one request at a time, and flips back when it is refused', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  let refuse = (_: Error) => {};
  const send = jest.fn((_on: boolean) => new Promise((_, reject) => (refuse = reject)));
  const { result, rerender } = await renderHook(({ value }: { value: boolean }) => useToggle(value, send), {
    initialProps: { value: false },
  });
  await act(() => void result.current.toggle());
  await act(() => void result.current.toggle());
  expect([result.current.on, send.mock.calls]).toEqual([true, [[true]]]);
  await act(() => refuse(new Error('No connection')));
  expect([result.current.on, phone.toasts.length]).toEqual([false, 1]);
  await rerender({ value: true });
  expect(result.current.on).toBe(true);
});
