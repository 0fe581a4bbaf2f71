import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, render } from '@testing-library/react-native/pure';
import { useState } from 'react';
import { usePageView } from './usePageView';

afterEach(cleanup);

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef();
let arrive = (_school: { slug: string; level: string }) => {};

function School() {
  const [school, setSchool] = useState<{ slug: string; level: string }>();
  arrive = setSchool;
  usePageView(school && `school_${school.slug}`, { institute_level: school?.level });
  return null;
}
const Other = () => null;

test('one page view for each focus, once the label is there', async () => {
  globalThis.fetch = (url, init) => phone.fetch(String(url), init as object);
  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="school" component={School} />
        <Stack.Screen name="other" component={Other} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const seen = () => phone.hits.map(({ el, cd5 }) => [el, cd5]);
  expect(seen()).toEqual([]);
  await act(async () => arrive({ slug: 'a', level: '985' }));
  await act(async () => arrive({ slug: 'a', level: '211' }));
  expect(seen()).toEqual([['school_a', '985']]);
  await act(async () => navigation.dispatch(StackActions.push('other')));
  await act(async () => navigation.goBack());
  expect(seen()).toEqual([
    ['school_a', '985'],
    ['school_a', '211'],
  ]);
});
