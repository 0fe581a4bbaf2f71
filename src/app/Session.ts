import { actionBound, computed, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { Alert, AppState as Phone } from 'react-native';
import { AiSession } from '#/core/aiSession';
import { consent } from '#/core/consent';
import { logFailure } from '#/core/failures';
import { afterInteractions } from '#/core/interactions';
import { NavigationService } from '#/core/navigation';
import { openAppSettings } from '#/core/permissions';
import { isIOS } from '#/core/platform';
import type { Raw } from '#/core/records';
import { type LoginResult, NativeGateway } from '#/core/shell';
import { Turns } from '#/core/Turns';
import { UMShare } from '#/core/UMShare';
import { positionTime } from '#/core/UserState';
import { Profile } from '#/data/community/Profile';
import { getMeProfile, setInstituteWithFos } from '#/data/community/profiles';
import { I18n } from '#/i18n/I18n';
import type { Destination } from './routes';

async function fetchAccount(): Promise<Profile> {
  const account = await getMeProfile();
  if (!account) throw new Error('The answer holds no profile');
  return account;
}

/** The account for which the client talks to the service. Sessions begin and end here, and nowhere else. */
export abstract class Session {
  /** True until the account and all that the app needs with it have arrived. */
  appLoading = true;
  accountInfo: { account: Profile } | undefined = undefined;
  readonly ondrel = new AiSession();
  /** The screen with which the user goes on once the hub is there again. */
  resume: Destination | undefined = undefined;

  /** Only the newest run brings an account in. */
  private readonly runs = new Turns();
  private readonly profiles = new Turns();
  /** The next try to get the profile that a change has made. */
  private retry: ReturnType<typeof setTimeout> | undefined;
  /** A log-out that the shell is still busy with. */
  private leaving: Promise<void> | undefined;

  constructor() {
    makeObservable(this, {
      appLoading: observable,
      accountInfo: observableRef,
      isTrial: computed,
      uuid: computed,
      reload: actionBound,
      reloadAccountInfo: actionBound,
    });
  }

  /** Empties what the former account leaves behind. */
  protected abstract forget(): void;
  /** Tells all who need to know it the account, which may be the same as before. */
  protected abstract adopt(account: Profile): void;
  /** Loads what the app can't open without. */
  protected abstract load(): Promise<void>;

  get isTrial() {
    return this.accountInfo?.account.isTrial ?? true;
  }

  /** The user's; empty before there is an account. */
  get uuid() {
    return this.accountInfo?.account.uuid ?? '';
  }

  /** Whether this is the user: what they wrote, they may change. */
  isMe({ uuid }: Pick<Profile, 'uuid'>) {
    return uuid !== '' && uuid === this.uuid;
  }

  /** Brings the client to a usable session. A failure is shown where it can be mended. */
  async reload() {
    const isCurrent = this.runs.next();
    this.appLoading = true;
    try {
      await consent.given;
      if (this.leaving || (await this.ondrel.hasExpired())) {
        await this.leave().catch(error => logFailure('logout error', error));
      }
      if (!isCurrent()) return;
      if (!(await NativeGateway.hasToken())) await NativeGateway.autoLoginAsTrial();
      await NativeGateway.ensureAccessToken();
      await Promise.all([this.bringIn(isCurrent), this.load()]);
      if (isCurrent()) runInAction(() => (this.appLoading = false));
    } catch (error) {
      if (!isCurrent()) return;
      logFailure('reload error', error);
      if (isIOS) this.offerRetry();
    }
  }

  /**
   * Ends the session and starts the app anew as a guest's. Rejects, with the user still logged in, when the shell can't
   * end it. `isGone`: the account is no more, so there is no way back.
   */
  async logout({ isGone = false } = {}) {
    try {
      await this.leave();
    } catch (error) {
      if (!isGone) throw error;
      this.ondrel.end();
      await NativeGateway.autoLoginAsTrial().catch(failure => logFailure('logout error', failure));
    }
    this.reload();
    NavigationService.switchTo('main_loading');
  }

  /** Ends the session while the app still starts: the launch screen stays, and the loading screen waits. */
  logoutAtStart() {
    this.leave();
    this.reload();
  }

  async login(email: string | null, phone: string | null, password: string): Promise<LoginResult> {
    const result = await NativeGateway.loginWithEmail(email?.toLowerCase() ?? null, phone, password);
    if (result === 'forbidden') NativeGateway.toast(I18n.t.login_the_account_or_password_is_incorrect);
    if (result === 'success') await this.enter({ email, phone });
    return result;
  }

  async register(
    email: string | null,
    name: string,
    password: string,
    phone: string | null,
    phoneCaptcha: string | null,
  ) {
    const result = await NativeGateway.registerWithEmail(email, name, password, phone, phoneCaptcha);
    if (result === 'success') await this.enterRegistered({ email, phone, name });
    return result;
  }

  async register2(phone: string, code: string) {
    const result = await NativeGateway.registerWithCode(phone, code);
    if (result === 'success') await this.enterRegistered({ email: '', phone, name: '' });
    return result;
  }

  /** Through the account of a social network. */
  async loginOrRegisterBySNS(platform: Parameters<typeof UMShare.authLogin>[0]): Promise<'ok' | 'error'> {
    const result = await UMShare.authLogin(platform);
    if (result === 'ok') {
      await this.enter();
      return 'ok';
    }
    logFailure('SNS login error', result);
    return 'error';
  }

  /** Fetches the profile again after something of the account has changed. */
  async reloadAccountInfo() {
    const isNewest = this.profiles.next();
    const account = await fetchAccount();
    // Another account comes in by `begin` alone.
    if (!isNewest() || account.uuid !== this.uuid) return;
    clearTimeout(this.retry);
    runInAction(() => (this.accountInfo = { account }));
  }

  /**
   * After a change that the service has accepted. `saved` holds the fields of the profile that it has changed: they show
   * at once. Should the new profile not come now, this ends all the same, and further tries follow.
   */
  async renewAccount(saved?: Raw) {
    if (saved && this.accountInfo) {
      const account = new Profile({ ...this.accountInfo.account.dict, ...saved });
      runInAction(() => (this.accountInfo = { account }));
    }
    await this.tryToReload(5000);
  }

  /** Keeps the user's school and major for one degree: see `Profile.tagDegree`. */
  async setSchool(degree: string, school?: { key: string; name: string }, major?: { key: string; name: string }) {
    await setInstituteWithFos({ degree, institute_slug: school?.key, field_of_study_key: major?.key });
    const named = (name = '') => ({ cn: name, en: name });
    const tag = {
      degree,
      institute_slug: school?.key,
      institute: { slug: school?.key, wikipedia: { localized_name: named(school?.name) } },
      field_of_study_key: major?.key,
      field_of_study: { key: major?.key, name: named(major?.name) },
    };
    const others = this.accountInfo?.account.tags.filter(one => one.degree !== degree) ?? [];
    await this.renewAccount({ tags: [...others.map(({ dict }) => dict), tag] });
  }

  private async tryToReload(pause: number) {
    const { uuid } = this;
    try {
      await this.reloadAccountInfo();
    } catch (error) {
      logFailure('Account not reloaded', error);
      clearTimeout(this.retry);
      const tryAgain = () => {
        if (Phone.currentState === 'background') this.retry = setTimeout(tryAgain, pause);
        else this.tryToReload(2 * pause);
      };
      if (uuid === this.uuid) this.retry = setTimeout(tryAgain, pause);
    }
  }

  private async bringIn(isCurrent: () => boolean) {
    let account = await getMeProfile();
    if (!account && isCurrent()) {
      // The session's account is no more.
      await NativeGateway.autoLoginAsTrial();
      account = await fetchAccount();
    }
    if (account && isCurrent()) this.begin(account);
  }

  private begin(account: Profile) {
    // What was asked for the former account comes too late.
    this.profiles.next();
    clearTimeout(this.retry);
    runInAction(() => {
      const isOther = account.uuid !== this.uuid;
      this.accountInfo = { account };
      if (isOther) this.forget();
      this.adopt(account);
    });
    if (account.isTrial) {
      // What is left is a former user's.
      this.ondrel.end();
      this.resume = undefined;
    } else this.ondrel.resume();
  }

  /** The shell has taken another account in. Should its profile not come, the loading screen goes on trying. */
  private async enter(assistant?: { email: string | null; phone: string | null; name?: string }) {
    this.runs.next();
    try {
      this.begin(await fetchAccount());
      runInAction(() => (this.appLoading = false));
    } catch (error) {
      this.reload();
      NavigationService.switchTo('main_loading');
      throw error;
    } finally {
      if (assistant) {
        const { email, phone, name } = assistant;
        const own = this.isTrial ? null : this.accountInfo!.account.userName;
        // First the user goes on with what took the log-in.
        afterInteractions().then(() => this.ondrel.logIn(email, phone, name ?? own, name !== undefined));
      }
    }
  }

  private async enterRegistered(assistant: { email: string | null; phone: string | null; name: string }) {
    // What a guest has told is not for the next account to take over.
    await positionTime.write('not-first');
    await this.enter(assistant);
  }

  /** The shell's log-out. Who asks for one meanwhile joins it. */
  private leave() {
    this.leaving ??= NativeGateway.apiLogout()
      .then(() => void this.ondrel.end())
      .finally(() => {
        this.leaving = undefined;
      });
    return this.leaving;
  }

  private offerRetry() {
    Alert.alert(I18n.t.wireless_data_is_turned_off, I18n.t.turn_on_wireless_data_for_app, [
      { text: I18n.t.profile_settings, onPress: openAppSettings },
      { text: I18n.t.retry, onPress: this.reload },
    ]);
  }
}
