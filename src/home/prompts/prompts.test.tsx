/*
 * Draws the home prompts and the update modal together and checks which of them shows, in what
 * order, and what is left in storage. start sets the clock, the storage and the server's answer,
 * then builds fresh stores and mounts the page. It does not run the version check: each test calls
 * getUpdateVersion itself, as the other prompts wait for its outcome. The global phone object
 * supplies storage and answers and records calls.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native/pure';
import type { AppState } from '#/app/AppState';
import { IsTabShown } from '#/core/IsTabShown';
import { UserState } from '#/core/UserState';
import { AppStateProvider } from '#/core/useAppState';
import { VersionUpdateStore } from '#/core/VersionUpdateStore';
import { HomeModalManage } from './HomeModalManage';
import { VersionUpdateModal } from './VersionUpdateModal';

globalThis.fetch = url => phone.fetch(String(url));
// The pure entry point of the library does not unmount by itself after a test.
afterEach(cleanup);

const tip = /新学期开始/;
const later = '稍后可在这里修改年级和目标';

/**
 * Moves the fake clock inside act, so timers and the promises between them finish and React
 * redraws. With 0 it runs just what is already due.
 */
const settle = (time = 0) => act(() => jest.advanceTimersByTimeAsync(time));
const stored = (key: string) => phone.storage.get(key);

/** Starts a run of the app at a local time and draws a page of the hub. */
async function start(
  now: string,
  storage: Record<string, string>,
  notes: object = { patch_version_android: '3.10.0' },
) {
  // nextTick and queueMicrotask stay real so that promise work can go on while the clock stands
  // still.
  jest.useFakeTimers({ now: new Date(now), doNotFake: ['nextTick', 'queueMicrotask'] });
  phone.storage.clear();
  // Storage is filled before the stores are built, so what they read on creation is already there.
  for (const [key, value] of Object.entries(storage)) phone.storage.set(key, value);
  // The default notes offer 3.10.0 and bring up no update prompt. A test's notes are spread last
  // and can replace the forced list too.
  phone.answers.set('updateVersion', {
    dynamic_config: { get_patch_notes: { forced_update_version: ['3.10.0'], ...notes } },
  });
  const versionUpdateStore = new VersionUpdateStore();
  // Holds just the two stores these prompts use; the cast hides that the rest of AppState is
  // absent.
  const appState = { versionUpdateStore, userState: new UserState() } as AppState;
  // Covering the page changes IsTabShown for the home prompts alone, as the update modal stands
  // outside it. Each call reuses the same appState, so a redraw counts as the same run of the app.
  const page = (isCovered = false) => (
    <AppStateProvider value={appState}>
      <IsTabShown value={!isCovered}>
        <HomeModalManage />
      </IsTabShown>
      <VersionUpdateModal />
    </AppStateProvider>
  );
  await render(page());
  await settle();
  return { versionUpdateStore, page };
}

test('the tip of the new school year, the hint after it, and then silence', async () => {
  const { versionUpdateStore, page } = await start('2025-08-20T09:00', { LAST_CHANGE_POSITION_TIME: '2025-03-01' });
  // No tip yet: the version check has not answered.
  expect(screen.queryByText(tip)).toBeNull();
  await act(() => versionUpdateStore.getUpdateVersion());
  await settle();
  expect(screen.getByText(tip)).toBeTruthy();
  expect(stored('LAST_CHANGE_POSITION_TIME')).toBe('2025-08-20');

  await fireEvent.press(screen.getByLabelText('关闭'));
  expect(screen.queryByText(tip)).toBeNull();
  expect(screen.getByText(later)).toBeTruthy();
  await settle(1000);
  await fireEvent.press(screen.getByLabelText('关闭'));
  await settle();
  expect(screen.queryByText(later)).toBeNull();
  expect(stored('CLOSED_POSITION_MODAL')).toBe('true');

  // Storage is put back to a state that allows the tip, yet a new mount with the same stores must
  // stay silent. The tip is therefore held back by more than what is stored.
  phone.storage.set('LAST_CHANGE_POSITION_TIME', '2025-03-01');
  phone.storage.delete('CLOSED_POSITION_MODAL');
  await render(page());
  await settle();
  expect(screen.queryByText(tip)).toBeNull();
});

test('a prompt leaves other screens free, and does not come back once the user has answered it', async () => {
  const { versionUpdateStore, page } = await start('2025-08-20T09:00', { LAST_CHANGE_POSITION_TIME: '2025-03-01' });
  await act(() => versionUpdateStore.getUpdateVersion());
  await settle();
  const cover = (isCovered: boolean) => screen.rerender(page(isCovered));
  await cover(true);
  expect(screen.queryByText(tip)).toBeNull();
  await cover(false);
  // getByText throws if the text is absent, so this press also proves that the tip came back after
  // the cover went.
  await fireEvent.press(screen.getByText('修改年级和目标'));
  await cover(true);
  await cover(false);
  expect(screen.queryByText(tip)).toBeNull();
});

/**
 * Stored under UserState, this makes the user a pupil, for whom the campaign can show.
 */
const pupil = '{"stage":"high_school","grade":"junior","scene":"college_entrance_examination"}';

// The rows sit on the edges of the rules. On 1 August a change made 16 days before, on 16 July,
// brings the tip, and one made 15 days before does not. The tip still shows at 23:59 on 14
// September and is gone a minute later. Without a stored date there is no tip, which leaves room
// for the campaign rows; that one is already over at midnight on 10 September.
test.each([
  ['2025-08-01T00:00', { LAST_CHANGE_POSITION_TIME: '2025-07-16' }, 'tip'],
  ['2025-08-01T00:00', { LAST_CHANGE_POSITION_TIME: '2025-07-17' }, 'nothing'],
  ['2025-08-01T00:00', { LAST_CHANGE_POSITION_TIME: '2024-08-20' }, 'tip'],
  ['2025-08-01T00:00', { LAST_CHANGE_POSITION_TIME: '2024-08-20', CLOSED_POSITION_MODAL: 'true' }, 'nothing'],
  ['2025-09-14T23:59', { LAST_CHANGE_POSITION_TIME: '2025-03-01' }, 'tip'],
  ['2025-09-15T00:00', { LAST_CHANGE_POSITION_TIME: '2025-03-01' }, 'nothing'],
  ['2025-08-20T09:00', {}, 'nothing'],
  ['2025-08-20T09:00', { UserState: pupil }, 'campaign'],
  ['2025-08-20T09:00', { UserState: pupil, SHOW_FRESHMEN_MODAL_TIMES: '0' }, 'nothing'],
  ['2025-09-10T00:00', { UserState: pupil }, 'nothing'],
])('at %s with %j: %s', async (now, storage, prompt) => {
  const { versionUpdateStore } = await start(now, storage as Record<string, string>);
  await act(() => versionUpdateStore.getUpdateVersion());
  await settle();
  // The tip is looked for first, so a row where both showed would read as 'tip'.
  const shown = screen.queryByText(tip) ? 'tip' : screen.queryByLabelText('大学入学指南') ? 'campaign' : 'nothing';
  expect(shown).toBe(prompt);
});

test('an update that users must have shows however late its notes come, stays, and comes alone', async () => {
  // The forced list from start stays in place here, and that is what makes 4.0.0 compulsory.
  const notes = { patch_version_android: '4.0.0', title: '新版本', download_url_android: 'market://details?id=app' };
  const { versionUpdateStore } = await start('2025-08-20T09:00', { LAST_CHANGE_POSITION_TIME: '2025-03-01' }, notes);
  // Three seconds pass before the check even begins, to show that late notes still bring up the
  // prompt.
  await settle(3000);
  await act(() => versionUpdateStore.getUpdateVersion());
  await settle();
  expect(screen.queryByText('稍后再说')).toBeNull();
  // Neither the back key nor the download button may close the prompt; the title is looked for
  // after both.
  await act(() => phone.pressBack());
  await fireEvent.press(screen.getByText('立即升级'));
  expect(screen.getByText('新版本')).toBeTruthy();
  expect(screen.queryByText(tip)).toBeNull();
  expect(phone.calls).toContainEqual({ name: 'openURL', args: ['market://details?id=app'] });
});

test('a failed version check keeps no other prompt back', async () => {
  const { versionUpdateStore } = await start('2025-08-20T09:00', { LAST_CHANGE_POSITION_TIME: '2025-03-01' });
  // Set after start, which would otherwise overwrite it with a good answer. The awaited check must
  // also not throw, or the test fails here.
  phone.answers.set('updateVersion', new Error('No connection'));
  await act(() => versionUpdateStore.getUpdateVersion());
  await settle();
  expect(screen.getByText(tip)).toBeTruthy();
});

test('a newer version that can wait goes before the tip, and away when the user likes', async () => {
  // The empty list replaces the forced one, so the same 4.0.0 can now be put off.
  const notes = { patch_version_android: '4.0.0', forced_update_version: [], title: '新版本' };
  const { versionUpdateStore } = await start('2025-08-20T09:00', { LAST_CHANGE_POSITION_TIME: '2025-03-01' }, notes);
  await act(() => versionUpdateStore.getUpdateVersion());
  await settle();
  expect(screen.getByText('新版本')).toBeTruthy();
  await fireEvent.press(screen.getByText('稍后再说'));
  // The tip does not take the place of the prompt just dismissed.
  expect([screen.queryByText('新版本'), screen.queryByText(tip)]).toEqual([null, null]);
});
