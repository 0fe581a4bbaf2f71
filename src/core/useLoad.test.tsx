/*
 * Runs the two loading hooks inside a real native stack, so that focus and blur come from
 * navigation and not from a stub. The first two tests mount a bare screen with `open`, cover and
 * uncover it with `comeBack`, and count the calls of a mocked request. The last two render
 * `useLoad` alone, with no navigator around it, and steer it through the querier that it returns.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, render, renderHook } from '@testing-library/react-native/pure';
import { useLoad, useRefreshOnFocus } from './useLoad';

afterEach(cleanup);

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef();
const getCategories = jest.fn(async () => ['abroad']);

function Categories() {
  useRefreshOnFocus(useLoad(getCategories));
  return null;
}
/**
 * Loaded without `useRefreshOnFocus`, so a return to the screen asks again only while the last
 * result is an error.
 */
const getHint = jest.fn(async () => 'hint');
function Hint() {
  useLoad(getHint);
  return null;
}
const Other = () => null;

const open = (screen: () => null) =>
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="screen" component={screen} />
        <Stack.Screen name="other" component={Other} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
async function comeBack() {
  await act(async () => navigation.dispatch(StackActions.push('other')));
  await act(async () => navigation.goBack());
}

test('a screen loads once when it opens, and again each time that the user comes back', async () => {
  await open(Categories);
  expect(getCategories).toHaveBeenCalledTimes(1);
  // The first focus adds no call, because the data counts as fresh until the screen has lost the
  // focus once.
  for (const times of [2, 3]) {
    await comeBack();
    expect(getCategories).toHaveBeenCalledTimes(times);
  }
});

test('what has failed is asked for again when the user comes back, until it is there', async () => {
  // Opening is call 1 and fails; the first return makes call 2, which succeeds; the second return
  // finds no error and leaves the count at 2.
  getHint.mockRejectedValueOnce(new Error('offline'));
  await open(Hint);
  for (const _ of [1, 2]) {
    await comeBack();
    expect(getHint).toHaveBeenCalledTimes(2);
  }
});

test('a failed refresh keeps what is shown, but not after a change', async () => {
  const get = jest.fn(async () => 'old');
  const { result } = await renderHook(() => useLoad(get));
  for (const [refresh, status] of [
    ['refresh', 'ok'],
    ['refreshChanged', 'error'],
  ] as const) {
    get.mockRejectedValueOnce(new Error('offline'));
    await act(() => result.current[refresh]());
    expect(result.current.result.status).toBe(status);
  }
});

test('a refresh asks the latest function', async () => {
  const get = jest.fn(async (id: string) => id);
  const { result, rerender } = await renderHook(({ id }: { id: string }) => useLoad(() => get(id)), {
    initialProps: { id: 'a' },
  });
  // The new arrow function alone loads nothing, as the variables are unchanged; 'b' is asked for
  // only by the refresh.
  await rerender({ id: 'b' });
  await act(() => result.current.refresh());
  expect(get.mock.calls).toEqual([['a'], ['b']]);
});
