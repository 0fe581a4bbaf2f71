/*
 * Checks how far the view scrolls when the keyboard comes up over a focused field. Measuring and
 * the native scroll view are mocked, so the positions come from `mockFrames` and the result is
 * read from `mockScrollTo`.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native/pure';
import { Keyboard, TextInput } from 'react-native';
import { KeyboardAwareScrollView } from './KeyboardAwareScrollView';

const mockFrames: Record<string, { y: number; height: number }> = {
  frame: { y: 100, height: 500 },
  content: { y: 60, height: 2000 },
  field: { y: 300, height: 40 },
};
const mockScrollTo = jest.fn();
// Jest lifts this call above the imports and lets its factory use outer variables only if their
// names begin with `mock`.
jest.mock('#/widgets/frame/measure', () => ({
  // The strings that stand for the content and the field are their own keys; any other view is the
  // frame.
  measureInWindow: async (view: unknown) => mockFrames[typeof view === 'string' ? view : 'frame'],
}));
jest.mock('react-native/Libraries/Components/ScrollView/ScrollView', () => {
  const { useImperativeHandle } = require('react');
  function ScrollView({ ref, children }: { ref: never; children: never }) {
    useImperativeHandle(ref, () => ({ getInnerViewRef: () => 'content', scrollTo: mockScrollTo }));
    return children;
  }
  return { __esModule: true, default: ScrollView };
});
afterEach(cleanup);

test('the field stands as far above the keyboard as it should', async () => {
  const told = jest.spyOn(Keyboard, 'addListener');
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue('field' as never);
  await render(
    <KeyboardAwareScrollView distance={180}>
      <TextInput placeholder="comment" />
    </KeyboardAwareScrollView>,
  );
  await fireEvent(screen.getByPlaceholderText('comment'), 'focus');
  // The field ends at 340 and wants 180 more, so 520 against a keyboard at 500.
  const show = told.mock.calls.find(([event]) => event === 'keyboardDidShow')![1];
  await act(async () => show({ endCoordinates: { screenY: 500 } } as never));
  // It is scrolled by 40 already; 20 are missing between 340 and 500.
  expect(mockScrollTo.mock.calls).toEqual([[{ y: 60 }]]);
});
