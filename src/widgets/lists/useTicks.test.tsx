/*
 * Tests that ticks follow the keys of the rows through changes of the list, by rendering the hook
 * with one list after another.
 */
import { act, renderHook } from '@testing-library/react-native/pure';
import { useTicks } from './useTicks';

const rows = (...ids: string[]) => ids.map(id => ({ id }));

test('ticks stay with their rows, in the order in which they were set', async () => {
  const { result, rerender } = await renderHook(
    ({ list }: { list: { id: string }[] }) => useTicks(list, ({ id }) => id),
    {
      initialProps: { list: rows('a', 'b') },
    },
  );
  const ticked = () => result.current.ticked.map(({ id }) => id).join('');
  await act(() => result.current.of({ id: 'b' }).onChange(true));
  // The tick of b is older, so a comes after it: "ba".
  await act(() => result.current.tickAll());
  expect([ticked(), result.current.isAll]).toEqual(['ba', true]);

  await rerender({ list: rows('a', 'b', 'c') });
  expect([ticked(), result.current.isAll]).toEqual(['ba', false]);
  // What has gone and comes back isn't ticked any more.
  await rerender({ list: rows('a', 'c') });
  await rerender({ list: rows('a', 'b', 'c') });
  expect(ticked()).toBe('a');
  // The first call adds b and c to a; the second finds all ticked and clears them.
  await act(() => result.current.tickAll());
  await act(() => result.current.tickAll());
  expect(ticked()).toBe('');
});
