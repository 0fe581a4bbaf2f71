/*
 * Renders two icons inside one touchable and presses both, to see which handler hears it.
 */
import { fireEvent, render, screen } from '@testing-library/react-native/pure';
import { TouchableOpacity } from 'react-native';
import { SVG_ICONS, SvgIcon } from './SvgIcon';

test('an icon takes presses only when it has something to do', async () => {
  const [outer, own] = [jest.fn(), jest.fn()];
  await render(
    <TouchableOpacity onPress={outer}>
      <SvgIcon icon={SVG_ICONS.share} />
      <SvgIcon icon={SVG_ICONS.edit} onPress={own} />
    </TouchableOpacity>,
  );
  const [share, edit] = screen.root!.queryAll(({ type }) => type === 'RNSVGPath');
  await fireEvent.press(share!);
  await fireEvent.press(edit!);
  // One call each: had the press on `edit` reached `outer` too, this would be [2, 1].
  expect([outer, own].map(one => one.mock.calls.length)).toEqual([1, 1]);
});
