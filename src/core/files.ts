import BlobUtil from 'react-native-blob-util';

const { fs } = BlobUtil;

/** Files in the app's own document directory; paths are given from there. */
const full = (path: string) => `${fs.dirs.DocumentDir}/${path}`;

export const files = {
  /** What an image or a viewer takes. */
  address: (path: string) => `file://${encodeURI(full(path))}`,
  exists: (path: string) => fs.exists(full(path)),
  async remove(path: string) {
    if (await fs.exists(full(path))) await fs.unlink(full(path));
  },
  async makeFolder(path: string) {
    if (!(await fs.exists(full(path)))) await fs.mkdir(full(path));
  },
  /** Puts a file or folder in the place of another. */
  async replace(path: string, by: string) {
    await files.remove(path);
    await fs.mv(full(by), full(path));
  },
  /** Rejects unless the whole file has come; nothing is left of half a file. */
  async download(url: string, path: string) {
    try {
      const response = await BlobUtil.config({ path: full(path), IOSBackgroundTask: true }).fetch('GET', url);
      const { status } = response.info();
      if (status !== 200) throw new Error(`Download answered ${status}`);
    } catch (error) {
      await files.remove(path).catch(() => {});
      throw error;
    }
  },
};
