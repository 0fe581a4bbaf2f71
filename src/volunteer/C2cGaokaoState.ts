import { makeAutoObservable, runInAction, when } from 'mobx';
import { logFailure } from '#/core/failures';
import { Querier } from '#/core/Querier';
import type { Scene } from '#/core/UserState';
import type { VolunteerProfile } from './models';
import { getOwnProfile, type ProfileChanges, updateProfile } from './queries';
import { type Side, sideOf } from './Side';

/** What the peer-volunteer programme knows of the user. */
export class C2cGaokaoState {
  /** A campaign of the gaokao programme is on. */
  openActivity = false;
  /** From where the user came to the page that looks for volunteers. */
  entrance: 'banner' | undefined = undefined;

  /** The own profile, for `Loaded`. Who has none yet gets an empty one, whose `id` is empty. */
  readonly own = new Querier(async (_account: string): Promise<VolunteerProfile> => {
    const { profile, isOpen } = await getOwnProfile();
    if (isOpen) runInAction(() => (this.openActivity = true));
    return profile;
  });

  private account = '';
  /** A profile may have been made that hasn't come yet: one more save without its `id` would make another. */
  private isBehind = false;
  private lastSave: Promise<unknown> = Promise.resolve();
  /** The user's side, as the service last heard it. */
  private role: Side | undefined = undefined;

  constructor() {
    makeAutoObservable<this, 'account' | 'isBehind' | 'lastSave' | 'role'>(
      this,
      { own: false, account: false, isBehind: false, lastSave: false, role: false },
      { autoBind: true },
    );
  }

  /** What is known by now. */
  get profile(): VolunteerProfile | undefined {
    return this.own.value;
  }

  setEntrance(from: 'banner') {
    this.entrance = from;
  }

  /** Another account starts empty. */
  adopt(account: string) {
    if (account !== this.account) {
      this.account = account;
      this.isBehind = false;
      this.role = undefined;
    }
    this.own.reload(account);
  }

  /** The own profile, once it is there; rejects when it doesn't come. */
  async load(): Promise<VolunteerProfile> {
    if (this.own.result.status === 'error') this.own.refresh();
    await when(() => this.own.result.status !== 'loading');
    if (this.own.result.status === 'error') throw this.own.result.error;
    return this.own.value!;
  }

  /**
   * Saves what has changed, `also` what goes with it, and resolves once the own profile shows it. Should that not come,
   * the screens that need it offer to try again.
   */
  async save(changes: ProfileChanges, also?: () => Promise<unknown>) {
    await this.send(changes);
    await also?.();
    await this.renew().catch(error => logFailure('Saved, but not shown', error));
  }

  /** Saves what has changed, and resolves with the service's yes. */
  send(changes: ProfileChanges): Promise<void> {
    const { account } = this;
    const run = this.lastSave.then(async () => {
      const { id } = this.isBehind && !this.profile?.id ? await this.renew() : await this.load();
      if (account !== this.account) throw new Error('Another account has come');
      this.isBehind = !id;
      await updateProfile({ ...(id && { id }), data: changes });
    });
    this.lastSave = run.catch(() => {});
    return run;
  }

  /** Tells the service on which side the user stands. */
  async updateRole(scene: Scene | undefined) {
    const role = scene && sideOf(scene);
    if (!role || role === this.role) return;
    this.role = role;
    try {
      await this.send({ basic: { scenario: { gaokao: { role } } } });
      // Who had no profile has one now.
      if (this.isBehind) this.own.refresh();
    } catch (error) {
      logFailure('update role error', error);
      this.role = undefined;
    }
  }

  /** Asks for the own profile again; rejects when it doesn't come. */
  async renew(): Promise<VolunteerProfile> {
    this.own.refreshChanged();
    await when(() => !this.own.refreshing);
    if (!this.own.value) throw new Error('The programme profile has not come');
    return this.own.value;
  }
}
