import { makeAutoObservable, runInAction, when } from 'mobx';
import { storedText } from './stored';

/** Raise it when the policy changes: everybody is asked once more. */
const PrivacyVersion = '20221212';
const acceptedVersion = storedText('@qv_privacy_notification_version');

/** The user's consent to the privacy notice. Before it nothing of the service is used. */
class Consent {
  /** The version agreed to, empty for none; absent until the device's store has answered. */
  version: string | undefined = undefined;
  /** Resolves once there is consent: on agreeing, or at once for who agreed on an earlier start. */
  readonly given: Promise<void>;

  constructor() {
    makeAutoObservable(this, { given: false }, { autoBind: true });
    this.given = when(() => this.isGiven);
    acceptedVersion.read().then(version => runInAction(() => (this.version = version ?? '')));
  }

  get isGiven() {
    return this.version === PrivacyVersion;
  }

  async give() {
    await acceptedVersion.write(PrivacyVersion);
    runInAction(() => (this.version = PrivacyVersion));
  }
}

export const consent = new Consent();
