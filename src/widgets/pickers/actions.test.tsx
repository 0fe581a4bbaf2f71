/*
 * Mounts the Android sheet once and drives it through `ActionSheet`. One spy stands behind both
 * plain actions, so its count covers the whole test.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native/pure';
import { ActionSheet } from './ActionSheet';
import { ActionSheetAndroid } from './ActionSheetAndroid';

afterEach(cleanup);

test('an action can open the next sheet, and cancelling runs nothing', async () => {
  const run = jest.fn();
  const remove = () => ActionSheet.choose([{ text: 'For ever', run }], 'Remove?');
  await render(<ActionSheetAndroid />);
  const open = () =>
    ActionSheet.choose([
      { text: 'Share', run },
      { text: 'Remove', run: remove },
    ]);
  const press = (text: string) => fireEvent.press(screen.getByText(text));

  await act(open);
  await press('Remove');
  await press('取消');
  expect(screen.queryByText('For ever')).toBeNull();
  expect(run).not.toHaveBeenCalled();
  // The sheet opens again after a cancel in the nested one; the single call expected below
  // therefore also proves that the first round ran nothing.
  await act(open);
  await press('Share');
  expect(run).toHaveBeenCalledTimes(1);
  expect(ActionSheet.isShowActionSheet).toBe(false);
});
