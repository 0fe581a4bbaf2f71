/*
 * Checks that a session begins in each of three ways, and that a log-out wins over a beginning
 * that is still waiting for the secure store. The mocked store holds its answers back until a test
 * calls finish, which lets the log-out fall in between.
 */
import { AiSession } from './aiSession';

/** The phone's secure store takes its time. */
let finish = () => {};
jest.mock('react-native-keychain', () => {
  const store = jest.requireActual('react-native-keychain');
  const later = () => new Promise<void>(resolve => (finish = resolve));
  return {
    ...store,
    // The entry is written only after the release, so a write begun before a log-out lands after
    // it and has to be removed again.
    setGenericPassword: (...entry: unknown[]) => later().then(() => store.setGenericPassword(...entry)),
    async getGenericPassword(options: object) {
      // Read before the wait, so the caller gets the old entry even if a log-out has deleted it
      // meanwhile.
      const entry = await store.getGenericPassword(options);
      await later();
      return entry;
    },
  };
});

/**
 * A timer runs after the promise callbacks already queued, so the session gets as far as the held
 * store.
 */
const settled = () => new Promise<void>(resolve => setTimeout(() => resolve()));
const entry = JSON.stringify({ username: 'client', password: 'token' });

beforeEach(() => {
  phone.storage.clear();
  phone.secrets.clear();
  globalThis.fetch = (url, init) => phone.fetch(String(url), init as object);
  phone.answers.set('/kmwr/v1/app_user_login', { status: 'ok', token: 'token', client_id: 'client' });
});

const ways: [string, (session: AiSession) => void][] = [
  [
    'what the phone has kept',
    session => {
      phone.secrets.set('ondrel', entry);
      session.resume();
    },
  ],
  [
    'what an older app has kept',
    session => {
      phone.storage.set('ondrel_token', 'token').set('ondrel_client_id', 'client');
      session.resume();
    },
  ],
  ['a log-in', session => session.logIn('a@b.com', null, null)],
];

test.each(ways)('%s makes a session', async (_, begin) => {
  const session = new AiSession();
  begin(session);
  await settled();
  finish();
  await settled();
  expect(session).toMatchObject({ token: 'token', clientId: 'client' });
  expect([phone.secrets.get('ondrel'), phone.storage.get('ondrel_token')]).toEqual([entry, undefined]);
});

test.each(ways)('%s comes too late after a log-out', async (_, begin) => {
  const session = new AiSession();
  begin(session);
  await settled();
  session.end();
  finish();
  await settled();
  expect(session).toMatchObject({ token: undefined, clientId: undefined });
  // Also covers the expiry date that the log-in has stored.
  expect([phone.secrets.size, phone.storage.size]).toEqual([0, 0]);
});
