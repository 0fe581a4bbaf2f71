/*
 * Sends keyboard events to the hook and counts the calls of `blur` after each one.
 */
import { act, cleanup, renderHook } from '@testing-library/react-native/pure';
import { DeviceEventEmitter } from 'react-native';
import { useBlurWithKeyboard } from './QvTextInput';

afterEach(cleanup);

test('the cursor goes with the keyboard, but not with that of the screen before', async () => {
  const blur = jest.fn();
  await renderHook(() => useBlurWithKeyboard({ current: { blur } as never }));
  const blurs = [];
  // The first hide has no show before it, as when the last screen's keyboard is still closing, and
  // must not blur.
  for (const event of ['keyboardDidHide', 'keyboardDidShow', 'keyboardDidHide']) {
    await act(async () => DeviceEventEmitter.emit(event, {}));
    blurs.push(blur.mock.calls.length);
  }
  expect(blurs).toEqual([0, 0, 1]);
});
