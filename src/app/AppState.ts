import { makeObservable, observable, reaction, runInAction } from 'mobx';
import { Analytics } from '#/core/Analytics';
import { phase } from '#/core/navigation';
import { Querier } from '#/core/Querier';
import { none } from '#/core/requests';
import { Sentry } from '#/core/Sentry';
import { NativeGateway, within } from '#/core/shell';
import { storedNumber, storedText } from '#/core/stored';
import { Turns } from '#/core/Turns';
import { UserState } from '#/core/UserState';
import { forgetShared } from '#/core/useShared';
import { VersionUpdateStore } from '#/core/VersionUpdateStore';
import { BookmarksStore } from '#/data/community/BookmarksStore';
import { loadUnreadNum } from '#/data/community/messages';
import { NewContentDotStore } from '#/data/community/NewContentDotStore';
import type { Profile } from '#/data/community/Profile';
import { lastReceiver, Qvstore } from '#/data/community/points';
import { getAgreement } from '#/data/configuration/agreements';
import { FieldOfStudyStore } from '#/data/content/fos/FieldOfStudyStore';
import { HomeRefreshStore } from '#/home/HomeRefreshStore';
import { startHub } from '#/home/startHub';
import { ToolBoxStore } from '#/home/toolbox/ToolBoxStore';
import { I18n, type Language } from '#/i18n/I18n';
import { type ConfiguredRanking, getConfiguredRankings } from '#/scoreline/rankings/configuration';
import { C2cGaokaoState } from '#/volunteer/C2cGaokaoState';
import { LaunchStore } from './LaunchStore';
import { Session } from './Session';

const noticePermission = storedText('CheckNoticePermissions');
const followPrompt = storedText('FollowInstitute');
const lastUnread = storedNumber('msg_unread_num');

/** Who uses the app, and the stores that live as long as it does. There is one. */
export class AppState extends Session {
  readonly agreement = new Querier(() => getAgreement().catch(none));
  msgUnreadNum = 0;
  /** Messages have come since the user last looked at the personal tab. */
  mainTabUnread = false;
  alreadyShowPermissionPrompt = true;
  alreadyFollowInstitute = true;
  /** The hub is built anew after a log-out; the link that started the app opens its screen only once. */
  isStartLinkOpen = true;

  readonly userState = new UserState();
  readonly launchStore = new LaunchStore();
  readonly rankingStore = new Querier<void, ConfiguredRanking[]>(getConfiguredRankings);

  /** What the hub shows first, until it opens. */
  private hubStore: ReturnType<typeof startHub> | undefined;
  private readonly stores = new Map<new () => unknown, unknown>();
  private readonly counts = new Turns();
  /** For when the app is closed. */
  readonly stop: () => void;

  constructor() {
    super();
    makeObservable(this, { msgUnreadNum: observable, mainTabUnread: observable });
    Analytics.setUserState(this.userState);
    this.reload();
    this.stop = reaction(
      () => {
        const { scene, stage, grade } = this.userState;
        const isStarting = !this.appLoading && phase.route !== 'app_modal';
        return isStarting && scene && [this.uuid, scene, stage, grade].join();
      },
      user => {
        if (user) this.hubStore = startHub(this.userState);
      },
    );
  }

  /** For the hub that opens now. */
  takeHubStore() {
    const store = this.hubStore;
    this.hubStore = undefined;
    return store;
  }

  // The first screen needs none of these.
  get versionUpdateStore() {
    return this.store(VersionUpdateStore);
  }
  get fieldOfStudyStore() {
    return this.store(FieldOfStudyStore);
  }
  get bookmarksStore() {
    return this.store(BookmarksStore);
  }
  get newContentDotStore() {
    return this.store(NewContentDotStore);
  }
  get homeRefreshStore() {
    return this.store(HomeRefreshStore);
  }
  get toolBoxStore() {
    return this.store(ToolBoxStore);
  }
  get qvStore() {
    return this.store(Qvstore);
  }
  get c2cGaokaoState() {
    return this.store(C2cGaokaoState);
  }

  protected forget() {
    this.msgUnreadNum = 0;
    this.mainTabUnread = false;
    this.newContentDotStore.setNewContentStatus('follows', false);
    this.homeRefreshStore.reset();
    this.stores.delete(Qvstore);
    forgetShared();
  }

  protected adopt(account: Profile) {
    this.userState.setAccount(account);
    this.bookmarksStore.setUuid(account.uuid);
    Sentry.setUser({ id: account.uuid });
    NativeGateway.onAccountChange(account.dict);
    Analytics.setConfig(account);
    this.reloadMessageUnreadNum();
    // Between two accounts there is always a guest.
    if (account.isTrial) lastReceiver.remove();
    this.c2cGaokaoState.adopt(account.uuid);
    this.c2cGaokaoState.load().then(
      ({ id }) => {
        if (id) this.tellRole();
      },
      () => {},
    );
  }

  override async reloadAccountInfo() {
    this.tellRole();
    await super.reloadAccountInfo();
    // The user may have changed the plan, which goes with page views.
    if (this.accountInfo) Analytics.setConfig(this.accountInfo.account);
  }

  protected async load() {
    this.readPromptFlags();
    this.versionUpdateStore.getUpdateVersion();
    await this.agreement.reload();
    if (this.agreement.result.status === 'error') throw this.agreement.result.error;
    this.launchStore.reloadIfNeeded();
    this.fieldOfStudyStore.reload();
    this.rankingStore.reload();
  }

  async reloadMessageUnreadNum() {
    const isNewest = this.counts.next();
    const [count, before] = await Promise.all([loadUnreadNum().catch(() => undefined), lastUnread.read()]);
    if (count === undefined || !isNewest()) return;
    runInAction(() => {
      this.msgUnreadNum = count;
      if (count > (before ?? 0)) this.mainTabUnread = true;
    });
    await lastUnread.write(count);
  }

  /** With the user's plans, the side in the peer-volunteer programme changes. */
  private async tellRole() {
    const position = await this.userState.getUserState();
    if (!this.isTrial) this.c2cGaokaoState.updateRole(position?.scene);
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
    // These came in the former language.
    this.agreement.reload();
    this.rankingStore.reload();
  }

  /** Made when it is first asked for. */
  private store<T>(Store: new () => T): T {
    if (!this.stores.has(Store)) this.stores.set(Store, new Store());
    return this.stores.get(Store) as T;
  }

  /** The user has declined to hear of news by notifications. */
  endPermissionPrompt() {
    this.alreadyShowPermissionPrompt = true;
    noticePermission.write('checked');
  }
  /** The user has seen how to follow an institute. */
  endFollowGuide() {
    this.alreadyFollowInstitute = true;
    followPrompt.write('show');
  }

  private readPromptFlags() {
    noticePermission.read().then(value => {
      if (value !== 'checked') this.alreadyShowPermissionPrompt = false;
    });
    followPrompt.read().then(value => {
      if (value !== 'show') this.alreadyFollowInstitute = false;
    });
  }
}
