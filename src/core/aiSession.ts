import * as Keychain from 'react-native-keychain';
import { settings } from './settings';
import { within } from './shell';
import { storedNumber, storedText } from './stored';

/** The session with the AI assistant's service. Both ends of an account's session go through here. */

export interface AiSession {
  token: string;
  clientId: string;
}

const LIFE = 7 * 24 * 3600 * 1000;
const service = 'ondrel';
const expiry = storedNumber('ondrel_expires_date');
// Where token and client id lay before they moved to the phone's secure store.
const formerToken = storedText('ondrel_token');
const formerClientId = storedText('ondrel_client_id');

export const aiSession = {
  /** Resolves with nothing when the service refuses. */
  async logIn(email: string | null, phone: string | null, name: string | null): Promise<AiSession | undefined> {
    const answer = await within(
      30_000,
      fetch(`${settings.aiService}/kmwr/v1/app_user_login`, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json', Authorization: settings.aiServiceAuthorization },
        body: JSON.stringify({ name, phone, email }),
      }).then(response => response.json()),
    );
    if (answer?.status !== 'ok') return undefined;
    return { token: String(answer.token), clientId: String(answer.client_id) };
  },

  async start({ token, clientId }: AiSession) {
    await Keychain.setGenericPassword(clientId, token, { service });
    await Promise.all([expiry.write(Date.now() + LIFE), formerToken.remove(), formerClientId.remove()]);
  },

  async read(): Promise<AiSession | undefined> {
    const [token, clientId] = await Promise.all([formerToken.read(), formerClientId.read()]);
    if (token && clientId) {
      await Keychain.setGenericPassword(clientId, token, { service });
      await Promise.all([formerToken.remove(), formerClientId.remove()]);
      return { token, clientId };
    }
    const entry = await Keychain.getGenericPassword({ service });
    return entry ? { token: entry.password, clientId: entry.username } : undefined;
  },

  async hasExpired() {
    const date = await expiry.read();
    return date !== undefined && date < Date.now();
  },

  async end() {
    await Promise.all([
      Keychain.resetGenericPassword({ service }),
      formerToken.remove(),
      formerClientId.remove(),
      expiry.remove(),
    ]);
  },
};
