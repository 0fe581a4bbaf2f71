/*
 * Checks on both systems what `addGetuiClientID` sends and when it shows the answer.
 */
import { Phone } from '../../simulator/phone';

const account = { uuid: 'u1', userName: 'Lin', can_debug: true };

test.each(['android', 'ios'] as const)('registers an installation on %s and logs nothing', async os => {
  jest.resetModules();
  const answers = { addClientID: { getui: { addClientID: true } } };
  globalThis.phone = new Phone({ os, language: 'en', account: {}, answers });
  // Makes `allow_push` false, which overrides the default of true in `addClientID`.
  phone.permissions.set('notifications', 'denied');
  const log = jest.spyOn(console, 'log');
  const { addGetuiClientID } = require('./PushClient') as typeof import('./PushClient');

  await addGetuiClientID(account, undefined, 'c1');
  expect(phone.sent.map(({ variables }) => variables)).toEqual([
    { user_id: 'u1', client_id: 'c1', client_type: os, app_version: '', allow_push: false },
  ]);
  // The account may debug, but without the fourth argument no alert opens.
  expect(phone.dialogs).toEqual([]);
  expect(log).not.toHaveBeenCalled();

  await addGetuiClientID(account, '3.10.0', 'c1', true);
  // The last line of the text, `true`, is the service's answer as JSON.
  expect(phone.dialogTexts()).toEqual(['Add CID', `Lin\nu1\nc1\n${os}\ntrue`, 'OK']);
});
