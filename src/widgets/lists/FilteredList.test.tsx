/*
 * Renders a filtered list with fake timers and checks which pages it asks for as options are
 * chosen. Each press also lets a second of timers and promises run, so the next lookup sees the
 * settled screen. The `pure` entry doesn't unmount by itself, hence the `cleanup` after each test.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native/pure';
import { Text } from 'react-native';
import { FilteredList } from './FilteredList';

jest.mock('#/widgets/frame/measure', () => ({
  measureInWindow: async () => ({ x: 0, y: 64, width: 375, height: 40 }),
}));
jest.useFakeTimers();
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());
afterEach(cleanup);

const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));
async function press(text: string | RegExp) {
  // An open menu can repeat the title that the bar shows; the last match is then the option.
  await fireEvent.press(screen.getAllByText(text).at(-1)!);
  await settle();
}
const leaves = (...keys: string[]) => keys.map(key => ({ key, title: key.toUpperCase() }));
/**
 * `physics` lies a level below `science`, so presetting it needs a search by the last key.
 */
const filters = {
  major: [
    { key: '', title: 'All majors' },
    { key: 'science', title: 'Science', next: leaves('physics', 'biology') },
  ],
  place: [{ key: '', title: 'Places', noTouchable: true }, ...leaves('cn', 'us')],
};

test('the list waits for its options, begins with the preset ones and starts again with each choice', async () => {
  // Only the first call fails; tapping the retry text calls `load` again and gets the filters.
  const load = jest.fn(async () => filters).mockRejectedValueOnce(new Error('No connection'));
  const request = jest.fn(async (_: { major: string; place: string; offset: number; size: number }) => ['row']);
  const choose = jest.fn();
  await render(
    <FilteredList
      load={load}
      preset={{ major: 'physics', place: 'nowhere' }}
      onChoose={(filter, title) => choose(filter, title)}
      request={request}
      variables={keys => keys}
      renderItem={({ item }) => <Text>{item}</Text>}
    >
      <Text>Between</Text>
    </FilteredList>,
  );
  await settle();
  expect(screen.queryByText('Between')).toBeNull();
  await press(/^网路不给力？/);
  // `\w` matches no Chinese characters. `nowhere` is no option, so `place` falls to `cn`, past the
  // untouchable heading.
  expect(screen.queryAllByText(/\w/).map(text => text.children.join(''))).toEqual(['PHYSICS', 'CN', 'Between', 'row']);

  await press('PHYSICS');
  await press('All majors');
  // Also with the one that stands.
  await press('All majors');
  await press('All majors');
  expect(choose.mock.calls).toEqual([
    ['major', 'All majors'],
    ['major', 'All majors'],
  ]);
  const all = [{ major: '', place: 'cn', offset: 0, size: 20 }];
  // The last two requests are equal: the repeated choice changes no variable, but the new `key`
  // mounts the list afresh.
  expect(request.mock.calls).toEqual([[{ major: 'physics', place: 'cn', offset: 0, size: 20 }], all, all]);
});

test('where it is told so, the list stays when the same is chosen again', async () => {
  const request = jest.fn(async (_: { place: string; offset: number; size: number }) => ['row']);
  await render(
    <FilteredList
      filters={{ place: leaves('cn', 'us') }}
      request={request}
      variables={keys => keys}
      renews={false}
      renderItem={({ item }) => <Text>{item}</Text>}
    />,
  );
  // The first round chooses `cn` again and asks for nothing; the second changes the variables.
  for (const choice of ['CN', 'US']) {
    await press('CN');
    await press(choice);
  }
  expect(request.mock.calls.map(([{ place }]) => place)).toEqual(['cn', 'us']);
});
