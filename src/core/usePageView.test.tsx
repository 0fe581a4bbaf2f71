/*
 * Checks which page views reach `phone.hits` when a label arrives late, the screen loses and
 * regains the focus, or a tab is shown and hidden. `School` and `Tab` hand out their state setters
 * through `arrive` and `show`, so a test has to open the screen before it calls them. `open` also
 * sends every `fetch` to `phone`, where the views are then counted.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, render } from '@testing-library/react-native/pure';
import { type ComponentType, useState } from 'react';
import { IsTabShown } from './IsTabShown';
import { usePageView } from './usePageView';

afterEach(cleanup);

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef();
/**
 * Does nothing until `School` has rendered and put its setter here; the same goes for `show` and
 * `Tab`.
 */
let arrive = (_school: { slug: string; level: string }) => {};
let show = (_isShown: boolean) => {};

function School() {
  const [school, setSchool] = useState<{ slug: string; level: string }>();
  arrive = setSchool;
  // The label stays undefined until a school has arrived, and no view is expected before that.
  usePageView(school && `school_${school.slug}`, { institute_level: school?.level });
  return null;
}
const Other = () => null;

function Tab() {
  const [isShown, setShown] = useState(false);
  show = setShown;
  return (
    <IsTabShown value={isShown}>
      <School />
    </IsTabShown>
  );
}

const open = (first: ComponentType) => {
  globalThis.fetch = (url, init) => phone.fetch(String(url), init as object);
  return render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="school" component={first} />
        <Stack.Screen name="other" component={Other} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
};

test('one page view for each focus, once the label is there', async () => {
  await open(School);
  const seen = () => phone.hits.map(({ el, cd5 }) => [el, cd5]);
  expect(seen()).toEqual([]);
  await act(async () => arrive({ slug: 'a', level: '985' }));
  // The label is still 'school_a', so no second view is sent; the new level '211' goes out with
  // the view at the next focus.
  await act(async () => arrive({ slug: 'a', level: '211' }));
  expect(seen()).toEqual([['school_a', '985']]);
  await act(async () => navigation.dispatch(StackActions.push('other')));
  await act(async () => navigation.goBack());
  expect(seen()).toEqual([
    ['school_a', '985'],
    ['school_a', '211'],
  ]);
});

test('a page in a tab counts when the tab shows', async () => {
  await open(Tab);
  // Counting starts here, so views recorded earlier don't disturb the result.
  const before = phone.hits.length;
  await act(async () => arrive({ slug: 'b', level: '' }));
  await act(async () => navigation.dispatch(StackActions.push('other')));
  await act(async () => navigation.goBack());
  expect(phone.hits.length).toBe(before);
  // Shown, hidden, shown: the two showings give one view each, and the hiding gives none.
  for (const isShown of [true, false, true]) await act(async () => show(isShown));
  expect(phone.hits.slice(before).map(({ el }) => el)).toEqual(['school_b', 'school_b']);
});
