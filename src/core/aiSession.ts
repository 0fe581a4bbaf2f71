import { makeAutoObservable } from 'mobx';
import { getGenericPassword, resetGenericPassword, setGenericPassword } from 'react-native-keychain';
import { logFailure } from './failures';
import { settings } from './settings';
import { within } from './shell';
import { storedNumber, storedText } from './stored';
import { Turns } from './Turns';
import { DAY } from './times';

interface Credentials {
  token: string;
  clientId: string;
}

const service = 'ondrel';
const expiry = storedNumber('ondrel_expires_date');
// Where token and client id lay before they moved to the phone's secure store.
const formerToken = storedText('ondrel_token');
const formerClientId = storedText('ondrel_client_id');

/** The account's session with the AI assistant's service. A failure costs the user the assistant, and nothing else. */
export class AiSession {
  token: string | undefined = undefined;
  clientId: string | undefined = undefined;

  /** What was asked for before the end comes too late. */
  private readonly ends = new Turns();

  constructor() {
    makeAutoObservable<this, 'ends'>(this, { ends: false }, { autoBind: true });
  }

  /** After a log-in the session ends in a week, after a registration it doesn't. */
  async logIn(email: string | null, phone: string | null, name: string | null, isNew = false) {
    const isOpen = this.ends.current();
    try {
      const answer = await within(
        30_000,
        fetch(`${settings.aiService}/kmwr/v1/app_user_login`, {
          method: 'POST',
          headers: { 'Content-Type': 'application/json', Authorization: settings.aiServiceAuthorization },
          body: JSON.stringify({ name, phone, email }),
        }).then(response => response.json()),
      );
      if (answer?.status !== 'ok' || !isOpen()) return;
      if (!isNew) expiry.write(Date.now() + 7 * DAY);
      await this.keep({ token: String(answer.token), clientId: String(answer.client_id) });
    } catch (error) {
      logFailure('AI session error', error);
    }
  }

  /** Goes on with what the phone has kept. */
  async resume() {
    const isOpen = this.ends.current();
    try {
      const [token, clientId] = await Promise.all([formerToken.read(), formerClientId.read()]);
      const isMoving = token && clientId;
      const entry = isMoving ? undefined : await getGenericPassword({ service });
      if (!isOpen()) return;
      if (isMoving) await this.keep({ token, clientId });
      else if (entry) this.use({ token: entry.password, clientId: entry.username });
    } catch (error) {
      logFailure('AI session error', error);
    }
  }

  async hasExpired() {
    const date = await expiry.read();
    return date !== undefined && date < Date.now();
  }

  async end() {
    this.ends.next();
    this.use({});
    await Promise.all([this.forget(), formerToken.remove(), formerClientId.remove(), expiry.remove()]);
  }

  private use({ token, clientId }: Partial<Credentials>) {
    this.token = token;
    this.clientId = clientId;
  }

  private async keep(credentials: Credentials) {
    this.use(credentials);
    await setGenericPassword(credentials.clientId, credentials.token, { service });
    // The end has the last word, however slow the secure store is.
    if (!this.token) await this.forget();
    await Promise.all([formerToken.remove(), formerClientId.remove()]);
  }

  private forget() {
    return resetGenericPassword({ service }).catch(error => logFailure('AI session error', error));
  }
}
