/*
 * Runs usePullToRefresh on a real useLoad and calls the control's onRefresh by hand, as a pull
 * would.
 */
import { act, renderHook } from '@testing-library/react-native/pure';
import { useLoad } from '#/core/useLoad';
import { usePullToRefresh } from './usePullToRefresh';

test('a pull loads a page again; a failure is told, and what was there stays', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  let loads = 0;
  const get = jest.fn(async () => ++loads);
  const { result } = await renderHook(() => {
    const page = useLoad(get);
    return { page, control: usePullToRefresh(page) };
  });
  const pull = () => act(() => result.current.control.props.onRefresh());
  await pull();
  // Loading on mount gave 1, so the pull gives 2.
  expect(result.current.page.value).toBe(2);
  expect(phone.toasts).toEqual([]);
  // Fails the next load alone; `loads` isn't counted up.
  get.mockRejectedValueOnce(new Error('offline'));
  await pull();
  expect(result.current.page.value).toBe(2);
  expect(phone.toasts).toHaveLength(1);
});
