import { makeAutoObservable, runInAction } from 'mobx';
import { gql } from './documents';
import { logFailure } from './failures';
import { isIOS } from './platform';
import { RecordModel } from './records';
import { query } from './requests';
import { DeviceInfo } from './shell';
import { storedNumber } from './stored';
import { Turns } from './Turns';
import { DAY } from './times';

class PatchNotes extends RecordModel {
  get title() {
    return this.text('title');
  }
  get subtitle() {
    return this.text('subtitle');
  }
  get content() {
    return this.texts('content');
  }
  get patch_version_android() {
    return this.text('patch_version_android');
  }
  get patch_version_ios() {
    return this.text('patch_version_ios');
  }
  get patch_version() {
    return isIOS ? this.patch_version_ios : this.patch_version_android;
  }
  get download_url_android() {
    return this.text('download_url_android');
  }
  get download_url_ios() {
    return this.text('download_url_ios');
  }
  /** A list of versions, or a text that names them. */
  get forced_update_version(): string[] | undefined {
    const value = this.value('forced_update_version');
    if (typeof value === 'string') return value.split(/[^\d.]+/);
    return Array.isArray(value) ? value.map(String) : undefined;
  }
}

const getPatchNotes = query(
  'dynamic_config.get_patch_notes',
  PatchNotes,
  gql`query updateVersion {
    dynamic_config {
      get_patch_notes {
        forced_update_version
        patch_version_android
        patch_version_ios
        download_url_ios
        download_url_android
        subtitle
        title
        content
      }
    }
  }`,
);

const lastShown = storedNumber('LastShowUpdateModal');

const parts = (version: string) => version.split('.').map(part => Number.parseInt(part, 10) || 0);

function isOlder(version: string, than: string): boolean {
  const own = parts(version);
  for (const [index, part] of parts(than).entries()) {
    const difference = (own[index] ?? 0) - part;
    if (difference) return difference < 0;
  }
  return false;
}

/** Whether a newer version of the app is out, and whether the user is to hear of it in this run. */
export class VersionUpdateStore {
  patchNotes: PatchNotes | undefined = undefined;
  /** The installed version must update. */
  needForceUpdate: boolean | undefined = undefined;
  needUpdate: boolean | undefined = undefined;
  isShowUpdateModal: boolean | undefined = undefined;
  /** The hub has asked for the prompt, and the user has not closed it yet. */
  isPromptOpen = false;
  /** The last check, or the first one, is still to end, one way or the other. */
  isChecking = true;

  private readonly checks = new Turns();

  constructor() {
    makeAutoObservable<this, 'checks'>(this, { checks: false }, { autoBind: true, deep: false });
  }

  async getUpdateVersion() {
    const isNewest = this.checks.next();
    this.isChecking = true;
    try {
      const notes = await getPatchNotes();
      if (!isNewest()) return;
      const isDue = await this.evaluate(notes ?? undefined);
      runInAction(() => {
        this.isShowUpdateModal = isDue;
      });
    } catch (error) {
      logFailure('get version err', error);
    } finally {
      if (isNewest()) runInAction(() => (this.isChecking = false));
    }
  }

  openPrompt(isOpen: boolean) {
    this.isPromptOpen = isOpen;
  }

  /** The user sees the prompt. */
  countPrompt() {
    if (!this.needForceUpdate) lastShown.write(Date.now());
  }

  /** A forced update is due every time, another once a week. */
  private async evaluate(notes: PatchNotes | undefined): Promise<boolean> {
    this.patchNotes = notes;
    if (!notes?.patch_version) return false;
    const forced = notes.forced_update_version;
    if (!forced) throw new Error('The patch notes lack the forced versions');

    this.needForceUpdate = forced.includes(DeviceInfo.version);
    this.needUpdate = isOlder(DeviceInfo.version, notes.patch_version);
    if (!this.needUpdate) return false;
    if (this.needForceUpdate) return true;
    const last = await lastShown.read();
    return last === undefined || Date.now() - last >= 7 * DAY;
  }
}
