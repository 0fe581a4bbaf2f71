/*
 * Opens the whole app, hands errors to the global handler and reads the reports that reach the
 * native side.
 */
import { openApp } from '../../test/openApp';

interface Report {
  dsn: string;
  message: string;
  stack: string;
  tags: object;
  contexts: object;
  extra: { 'Routes JSON': string };
}

/** What React Native does with an error that nobody catches. */
const uncaught = (error: unknown, fatal: boolean) => ErrorUtils.getGlobalHandler()(error, fatal);

test.each([
  ['android', 'https://key@crash.test/2', { 'Device Info': expect.objectContaining({ Model: 'Example 1' }) }],
  ['ios', 'https://key@crash.test/1', {}],
] as const)('uncaught errors are reported on %s, without what the screens hold', async (os, dsn, contexts) => {
  const params = { store: {} as object, uri: 'https://site.test/session/secret' };
  // The params now contain themselves, so `JSON.stringify` would throw if they got into the
  // report.
  params.store = params;
  const app = await openApp({ os, route: 'settings', params });
  expect(app.calls('configUSharePlatforms')).toHaveLength(1);

  const error = new TypeError('x is undefined');
  uncaught(error, true);
  // A thrown string has neither message nor stack: the text itself becomes the message, without
  // the prefix of a fatal error.
  uncaught('odd', false);
  const [fatal, other] = app.calls('crashReport').map(([report]) => report as Report);
  expect(fatal).toMatchObject({ dsn, message: '崩溃:x is undefined', stack: error.stack, contexts });
  expect(fatal!.tags).toEqual({ 'app.version': '3.10.0', 'app.build': '3100', 'app.channel': expect.any(String) });
  // An exact match: a route that also carried its params, and with them the address, would fail
  // here.
  expect(JSON.parse(fatal!.extra['Routes JSON'])).toEqual([
    { routeName: 'main_tab', key: expect.any(String) },
    { routeName: 'settings', key: expect.any(String) },
  ]);
  expect(other!.message).toBe('odd');
});
