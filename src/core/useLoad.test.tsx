import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, render } from '@testing-library/react-native/pure';
import { useLoad, useRefreshOnFocus } from './useLoad';

afterEach(cleanup);

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef();
const getCategories = jest.fn(async () => ['abroad']);

function Categories() {
  useRefreshOnFocus(useLoad(getCategories));
  return null;
}
const Other = () => null;

test('a screen loads once when it opens, and again each time that the user comes back', async () => {
  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="categories" component={Categories} />
        <Stack.Screen name="other" component={Other} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(getCategories).toHaveBeenCalledTimes(1);
  for (const times of [2, 3]) {
    await act(async () => navigation.dispatch(StackActions.push('other')));
    await act(async () => navigation.goBack());
    expect(getCategories).toHaveBeenCalledTimes(times);
  }
});
