/*
 * Runs the update check on a simulated phone whose service answers with chosen patch notes, and
 * looks at the flags the store ends up with. The storage passed in decides when the prompt was
 * last seen.
 */
import { type Answer, Phone } from '../../simulator/phone';

const day = 86_400_000;

async function check(notes: Answer, storage: Record<string, string> = {}) {
  jest.resetModules();
  const answers = { updateVersion: { dynamic_config: { get_patch_notes: notes } } };
  globalThis.phone = new Phone({ os: 'android', language: 'cn', account: {}, storage, answers });
  const { VersionUpdateStore } = require('./VersionUpdateStore') as typeof import('./VersionUpdateStore');
  const store = new VersionUpdateStore();
  await store.getUpdateVersion();
  return store;
}

/** The phone has 3.10.0. */
test.each([
  ['the same version', '3.10.0', ['3.10.0'], false, true],
  ['an older one', '3.9.2', [], false, false],
  ['a newer one', '3.10.1', ['3.1', '13.10.0'], true, false],
  ['a longer one', '3.10.0.1', '3.10.01, 3.9.2', true, false],
  ['a newer one that is forced', '4', '3.9.2, 3.10.0', true, true],
  ['none', '', ['3.10.0'], undefined, undefined],
])('%s', async (_, patch_version_android, forced_update_version, needUpdate, needForceUpdate) => {
  const store = await check({ patch_version_android, forced_update_version });
  expect(store).toMatchObject({ needUpdate, needForceUpdate, isShowUpdateModal: !!needUpdate });
});

test('an update that is not forced is due once a week', async () => {
  const notes = { patch_version_android: '4.0.0', forced_update_version: [] };
  const since = (time: number) => check(notes, { LastShowUpdateModal: String(Date.now() - time) });
  expect((await since(6 * day)).isShowUpdateModal).toBe(false);
  const store = await since(7 * day);
  expect(store.isShowUpdateModal).toBe(true);
  // Until the user has seen it.
  for (const isDue of [true, false]) {
    // The first round still finds the date of a week ago and stays due; countPrompt then stores
    // the present time, so the second round is not due.
    await store.getUpdateVersion();
    expect(store.isShowUpdateModal).toBe(isDue);
    store.countPrompt();
  }
});

test('a failed check keeps what is known', async () => {
  const store = await check({ patch_version_android: '4.0.0', forced_update_version: ['3.10.0'], title: 'New' });
  // The error ends the check before any flag is assigned, so the first check's values stand.
  phone.answers.set('updateVersion', new Error('No connection'));
  await store.getUpdateVersion();
  expect(store).toMatchObject({ needForceUpdate: true, isShowUpdateModal: true, patchNotes: { title: 'New' } });
});
