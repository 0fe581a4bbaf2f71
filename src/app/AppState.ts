import { makeAutoObservable, runInAction } from 'mobx';
import { Alert, Linking } from 'react-native';
import { getAgreement } from '#/account/agreements';
import { Analytics } from '#/core/Analytics';
import { type AiSession, aiSession } from '#/core/aiSession';
import { logFailure } from '#/core/failures';
import { afterInteractions } from '#/core/interactions';
import { NavigationService } from '#/core/navigation';
import { isIOS } from '#/core/platform';
import { Sentry } from '#/core/Sentry';
import { type LoginResult, NativeGateway, within } from '#/core/shell';
import { storedNumber, storedText } from '#/core/stored';
import { Turns } from '#/core/Turns';
import { UMShare } from '#/core/UMShare';
import { positionTime, UserState } from '#/core/UserState';
import { VersionUpdateStore } from '#/core/VersionUpdateStore';
import { BookmarksStore } from '#/data/community/BookmarksStore';
import { loadUnreadNum } from '#/data/community/messages';
import { NewContentDotStore } from '#/data/community/NewContentDotStore';
import type { Profile } from '#/data/community/Profile';
import { getMeProfile } from '#/data/community/profiles';
import { FieldOfStudyStore } from '#/data/content/fos/FieldOfStudyStore';
import { HomeRefreshStore } from '#/home/HomeRefreshStore';
import { ToolBoxStore } from '#/home/tools/ToolBoxStore';
import { I18n, type Language } from '#/i18n/I18n';
import { LaunchStore } from './LaunchStore';

const noticePermission = storedText('CheckNoticePermissions');
const followPrompt = storedText('FollowInstitute');
const lastUnread = storedNumber('msg_unread_num');

/** Who uses the app, and the stores that live as long as it does. There is one. */
export class AppState {
  /** True until the account and all that depends on it have arrived. */
  appLoading = true;
  accountInfo: { account: Profile } | undefined = undefined;
  agreement: Awaited<ReturnType<typeof getAgreement>> | undefined = undefined;
  ondrel: AiSession | undefined = undefined;
  msgUnreadNum = 0;
  /** Messages have come since the user last looked at the personal tab. */
  mainTabUnread = false;
  alreadyShowPermissionPrompt = true;
  alreadyFollowInstitute = true;
  /** The hub is built anew after a log-out; the link that started the app opens its screen only once. */
  isStartLinkOpen = true;

  readonly userState = new UserState();
  readonly launchStore = new LaunchStore();
  readonly versionUpdateStore = new VersionUpdateStore();
  readonly fieldOfStudyStore = new FieldOfStudyStore();
  readonly bookmarksStore = new BookmarksStore();
  readonly newContentDotStore = new NewContentDotStore();
  readonly homeRefreshStore = new HomeRefreshStore();
  readonly toolBoxStore = new ToolBoxStore();

  /** What an older session or an older load still brings is dropped. */
  private readonly sessions = new Turns();
  private readonly loads = new Turns();
  private readonly profiles = new Turns();
  private readonly counts = new Turns();
  /** A log-out that the shell is still busy with. */
  private ending: Promise<void> | undefined;
  private isRetryOffered = false;

  constructor() {
    makeAutoObservable<this, 'sessions' | 'loads' | 'profiles' | 'counts' | 'ending' | 'isRetryOffered'>(
      this,
      {
        sessions: false,
        loads: false,
        profiles: false,
        counts: false,
        ending: false,
        isRetryOffered: false,
        isStartLinkOpen: false,
      },
      { autoBind: true },
    );
    this.reload();
  }

  get isTrial() {
    return this.accountInfo?.account.isTrial ?? true;
  }

  /** Brings the client to a usable session. Resolves with whether it did; a failure is shown where it can be mended. */
  async reload(): Promise<boolean> {
    const isSameSession = this.sessions.current();
    const isNewest = this.loads.next();
    const isCurrent = () => isSameSession() && isNewest();
    this.appLoading = true;
    this.readPromptFlags();
    await this.ending;
    try {
      if (!(await NativeGateway.hasToken())) await NativeGateway.autoLoginAsTrial();
      await NativeGateway.ensureAccessToken();
      if (!isCurrent()) return false;
      this.versionUpdateStore.getUpdateVersion();
      this.profiles.next();
      let account = await getMeProfile();
      if (!account) {
        // The session's account is no more.
        await NativeGateway.autoLoginAsTrial();
        account = await this.fetchAccount();
      }
      if (!isCurrent()) return false;
      this.adoptAccount(account);
      const agreement = await getAgreement();
      if (!isCurrent()) return false;
      runInAction(() => {
        this.agreement = agreement;
        this.appLoading = false;
      });
      this.launchStore.reloadIfNeeded();
      this.fieldOfStudyStore.reload();
      this.reloadMessageUnreadNum();
      return true;
    } catch (error) {
      if (!isCurrent()) return false;
      logFailure('reload error', error);
      if (isIOS) this.offerRetry();
      return false;
    }
  }

  /**
   * Ends the session and goes on as a trial user. Resolves with whether that session has been loaded; rejects, with the
   * user still logged in, when the shell can't end the old one. `isGone`: its account is no more, so there is no way back.
   */
  async logout({ isGone = false } = {}): Promise<boolean> {
    const wasLoading = this.appLoading;
    this.sessions.next();
    this.appLoading = true;
    await this.userState.save();
    const ending = isGone
      ? NativeGateway.apiLogout()
          .catch(() => NativeGateway.autoLoginAsTrial())
          .catch(error => logFailure('logout error', error))
      : NativeGateway.apiLogout();
    this.ending = ending.catch(() => {});
    try {
      await ending;
    } catch (error) {
      if (wasLoading) this.reload();
      else runInAction(() => (this.appLoading = false));
      throw error;
    }
    return this.reload();
  }

  async login(email: string | null, phone: string | null, password: string): Promise<LoginResult> {
    const result = await NativeGateway.loginWithEmail(email?.toLowerCase() ?? null, phone, password);
    if (result === 'forbidden') NativeGateway.toast(I18n.t.login_the_account_or_password_is_incorrect);
    if (result !== 'success') return result;
    try {
      await this.enter();
    } finally {
      const name = this.isTrial ? null : this.accountInfo!.account.userName;
      // First the user goes on with what took the log-in.
      afterInteractions().then(() => this.startOndrelSession(email, phone, name));
    }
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
    if (result === 'success') await this.enterRegistered(email, phone, name);
    return result;
  }

  async register2(phone: string, code: string) {
    const result = await NativeGateway.registerWithCode(phone, code);
    if (result === 'success') await this.enterRegistered('', phone, '');
    return result;
  }

  /** Through the account of a social network. */
  async loginOrRegisterBySNS(platform: Parameters<typeof UMShare.authLogin>[0]): Promise<'ok' | 'error'> {
    const result = await UMShare.authLogin(platform);
    if (result !== 'ok') {
      logFailure('SNS login error', result);
      return 'error';
    }
    await this.enter();
    return 'ok';
  }

  /** Fetches the profile again after something of the account has changed. */
  async reloadAccountInfo() {
    const isSameSession = this.sessions.current();
    const isNewest = this.profiles.next();
    const account = await this.fetchAccount();
    if (isSameSession() && isNewest()) runInAction(() => (this.accountInfo = { account }));
  }

  async setLanguge(language: Language) {
    const before = I18n.language;
    if (language === before) return;
    try {
      await within(30_000, I18n.setLanguage(language));
    } catch (error) {
      I18n.language = before;
      throw error;
    }
  }

  async reloadMessageUnreadNum() {
    const isSameSession = this.sessions.current();
    const isNewest = this.counts.next();
    const [count, before] = await Promise.all([loadUnreadNum().catch(() => undefined), lastUnread.read()]);
    if (count === undefined || !isSameSession() || !isNewest()) return;
    runInAction(() => {
      this.msgUnreadNum = count;
      if (count > (before ?? 0)) this.mainTabUnread = true;
    });
    await lastUnread.write(count);
  }

  async getOndrelToken() {
    const session = await aiSession.read().catch(() => undefined);
    runInAction(() => (this.ondrel = session));
  }

  async startOndrelSession(email: string | null, phone: string | null, name: string | null) {
    const isSameSession = this.sessions.current();
    try {
      const session = await aiSession.logIn(email, phone, name);
      if (!session || !isSameSession()) return;
      await aiSession.start(session);
      if (isSameSession()) runInAction(() => (this.ondrel = session));
      else if (this.isTrial) await aiSession.end();
    } catch (error) {
      logFailure('AI session error', error);
    }
  }

  async removeOndrelToken() {
    this.ondrel = undefined;
    await aiSession.end();
  }

  private async fetchAccount(): Promise<Profile> {
    const account = await getMeProfile();
    if (!account) throw new Error('The answer holds no profile');
    return account;
  }

  /**
   * After the shell has taken a new account in. Should its profile not come, the loading screen goes on trying: the
   * session is the new account's already.
   */
  private async enter() {
    const isCurrent = this.sessions.next();
    try {
      const account = await this.fetchAccount();
      if (!isCurrent()) return;
      this.adoptAccount(account);
      this.reloadMessageUnreadNum();
      runInAction(() => (this.appLoading = false));
    } catch (error) {
      if (isCurrent()) {
        this.reload();
        NavigationService.switchTo('main_loading');
      }
      throw error;
    }
  }

  private async enterRegistered(email: string | null, phone: string | null, name: string) {
    await positionTime.write('not-first');
    const entering = this.enter();
    this.startOndrelSession(email, phone, name);
    await entering;
  }

  /** The one place where an account becomes the current one, for all who need to know. */
  private adoptAccount(account: Profile) {
    const { orientation_aim: scene, orientation_degree: stage, orientation_grade: grade, uuid } = account;
    if (uuid !== this.accountInfo?.account.uuid) {
      this.msgUnreadNum = 0;
      this.mainTabUnread = false;
    }
    this.accountInfo = { account };
    // From now on the status on this phone is this account's, and not for the next one to take over.
    if (scene && !account.isTrial) positionTime.write('not-first');
    if (scene) this.userState.setPosition({ stage, grade, scene });
    this.userState.setTrial(account.isTrial);
    this.bookmarksStore.setUuid(uuid);
    // A guest has no session with the AI assistant: what is left is a former user's.
    if (account.isTrial) this.removeOndrelToken().catch(error => logFailure('AI session error', error));
    else this.getOndrelToken();
    Sentry.setUser({ id: uuid });
    NativeGateway.onAccountChange(account.dict);
    Analytics.setConfig(account);
  }

  private readPromptFlags() {
    noticePermission.read().then(value => {
      if (value !== 'checked') runInAction(() => (this.alreadyShowPermissionPrompt = false));
    });
    followPrompt.read().then(value => {
      if (value !== 'show') runInAction(() => (this.alreadyFollowInstitute = false));
    });
  }

  private offerRetry() {
    if (this.isRetryOffered) return;
    this.isRetryOffered = true;
    const close = (next: () => void) => () => {
      this.isRetryOffered = false;
      next();
    };
    Alert.alert(I18n.t.wireless_data_is_turned_off, I18n.t.turn_on_wireless_data_for_app, [
      { text: I18n.t.profile_settings, onPress: close(() => Linking.openURL('app-settings:')) },
      { text: I18n.t.retry, onPress: close(this.reload) },
    ]);
  }
}
