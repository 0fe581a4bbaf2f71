/*
 * Drives the whole client through two stories on the simulated phone: a feedback form whose
 * request fails and is then repeated, and a modal that outlasts the opening of a screen below it.
 */
import { openApp } from './openApp';

test('a form that can not be sent keeps what was typed', async () => {
  const app = await openApp({ language: 'en', route: 'feedback' });
  await app.type('Tell us your suggestions or problems ...', 'The map is upside down');
  await app.press('Others');

  app.answer('/api/feedback/', new Error('offline'));
  await app.press('Submit');
  expect(app.toasts).toEqual(['Network or other connectivity error. Please retry again later.']);
  expect(app.text()).toContain('The map is upside down');

  // `undefined` takes the error away, so the sample records answer again. No time has passed on
  // the fake clock since the last press, hence the refusal until 1000 ms are over.
  app.answer('/api/feedback/', undefined);
  await expect(app.press('Submit')).rejects.toThrow('one press a second');
  await app.wait(1000);
  await app.press('Submit');
  await app.press('确定');
  expect(app.sent('/api/feedback/').at(-1)).toMatchObject({ description: 'The map is upside down' });
  expect(app.routes()).toEqual([{ routeName: 'main_tab' }]);
});

test('an open modal stays over a screen that opens under it, until the back key closes it', async () => {
  // As plain text `3.10.0` sorts before `3.9.2`, so this pair also catches a version check that
  // compares strings.
  const notes = { patch_version_android: '3.10.0', title: 'New version', forced_update_version: [] };
  const answers = { 'dynamic_config.get_patch_notes': { dynamic_config: { get_patch_notes: notes } } };
  const app = await openApp({ language: 'en', route: 'main_tab', version: '3.9.2', answers });
  await app.wait(5000);
  expect(app.text()).toContain('New version');
  await app.open('feedback');
  expect(app.text()).toContain('New version');
  await app.back();
  expect(app.text()).not.toContain('New version');
  expect(app.text()).toContain('Submit');
});
