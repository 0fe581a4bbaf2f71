import { PixelRatio } from 'react-native';
import { gql } from '#/core/documents';
import { logFailure } from '#/core/failures';
import { files } from '#/core/files';
import { RecordModel } from '#/core/records';
import { query } from '#/core/requests';
import { storedJSON, storedText } from '#/core/stored';

const slug = 'appstartad';
const folder = 'SplashScreens';
const configs = storedJSON<SplashScreenConfig['dict'][]>('splash_screen_configs');
const version = storedText('splash_screen_config_version');

/** One advertisement of the launch screen. */
class SplashScreenConfig extends RecordModel {
  get name() {
    return this.text('name');
  }
  /** The picture for this screen's density. */
  get imageUrl() {
    return this.text(PixelRatio.get() === 3 ? 'background.img_url.xxhdpi' : 'background.img_url.xhdpi');
  }
  get hasEntry() {
    return this.entryText !== '' && !this.flag('entry_button.disabled');
  }
  get entryText() {
    return this.inEitherLanguage('entry_button.text');
  }
  get entryUrl() {
    return this.text('entry_button.action.kind') === 'url' ? this.text('entry_button.action.value') : undefined;
  }
  get canSkip() {
    return !this.flag('skip.disabled');
  }
  /** The service chooses the name: it must not lead to another place. */
  get file() {
    return `${encodeURIComponent(this.name)}.jpg`;
  }
}

const getSplashScreenConfig = query(
  'config.get_splash_screen.configs',
  [SplashScreenConfig],
  gql<{ slug: string }>`
    query getSplashScreenConfig($slug: String!) {
      config {
        get_splash_screen(slug: $slug) {
          configs {
            background { img_url { hdpi mdpi xhdpi xxhdpi xxxhdpi } }
            disabled
            entry_button { action { kind value } disabled text { cn en } }
            name
            skip { disabled }
          }
        }
      }
    }
  `,
);

const getSplashScreenConfigVersion = query(
  'config.get_splash_screen.version',
  (value: unknown) => (value === null || value === undefined ? undefined : String(value)),
  gql<{ slug: string }>`
    query getSplashScreenConfigVersion($slug: String!) { config { get_splash_screen(slug: $slug) { version } } }
  `,
);

/** Keeps the launch screen's advertisements on the device: the next start shows them without waiting for the network. */
export class LaunchStore {
  private reloading = false;

  /** One of them, each as likely as the others, and the address of its picture. */
  async getSplash(): Promise<{ config?: SplashScreenConfig; image?: string }> {
    const records = (await configs.read()) ?? [];
    const record = Array.isArray(records) ? records[Math.floor(Math.random() * records.length)] : undefined;
    if (!record) return {};
    const config = new SplashScreenConfig(record);
    // Older versions have kept the picture under the plain name.
    const names = config.name.includes('/') ? [config.file] : [config.file, `${config.name}.jpg`];
    for (const name of names) {
      const path = `${folder}/${name}`;
      if (await files.exists(path).catch(() => false)) return { config, image: files.address(path) };
    }
    return {};
  }

  async reloadIfNeeded() {
    if (this.reloading) return;
    this.reloading = true;
    try {
      // Without a version the list may have changed.
      const asked = getSplashScreenConfigVersion({ slug }).catch(() => undefined);
      const [current, stored] = await Promise.all([asked, version.read()]);
      if (current !== undefined && current === stored) return;
      await this.reloadSplashScreenConfig();
      if (current !== undefined) await version.write(current);
    } catch (error) {
      logFailure('reload splash screen config error: ', error);
    } finally {
      this.reloading = false;
    }
  }

  /** The old advertisements stay until the new ones are there. One without its picture is left out. */
  private async reloadSplashScreenConfig() {
    const list = await getSplashScreenConfig({ slug });
    const arriving = `${folder}.new`;
    await files.remove(arriving);
    await files.makeFolder(arriving);
    const downloads = await Promise.allSettled(
      list.map(config => files.download(config.imageUrl, `${arriving}/${config.file}`, { inBackground: true })),
    );
    const arrived = list.filter((_, index) => downloads[index]!.status === 'fulfilled');
    if (list.length > 0 && arrived.length === 0) throw new Error('No splash picture could be downloaded');
    await files.replace(folder, arriving);
    await configs.write(arrived.map(config => config.dict));
  }
}
