import BlobUtil from 'react-native-blob-util';

const { fs } = BlobUtil;

/** Files in the app's own document directory; paths are given from there. */
const full = (path: string) => `${fs.dirs.DocumentDir}/${path}`;

interface Watch {
  onProgress?: (written: number, total: number) => void;
  /** Stops the transfer. */
  signal?: AbortSignal;
  /** iOS goes on with it while another app is in front; without a connection it waits for one and never fails. */
  inBackground?: boolean;
}

export const files = {
  /** What an image or a viewer takes. */
  address: (path: string) => `file://${encodeURI(full(path))}`,
  /** For those who want a plain path. */
  pathOf: full,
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
  /**
   * Rejects unless the whole file has come; nothing is left of half a file. `onProgress` gets how many bytes have come, and
   * of how many, where that is known.
   */
  async download(url: string, path: string, { onProgress, signal, inBackground }: Watch = {}) {
    try {
      const transfer = BlobUtil.config({ path: full(path), IOSBackgroundTask: inBackground }).fetch('GET', url);
      if (onProgress)
        transfer.progress({ count: 20 }, (...bytes) =>
          onProgress(...(bytes.map(count => Math.max(0, Number(count))) as [number, number])),
        );
      signal?.addEventListener('abort', () => transfer.cancel());
      const response = await transfer;
      const { status } = response.info();
      if (status !== 200) throw new Error(`Download answered ${status}`);
      if (Number((await fs.stat(full(path))).size) === 0) throw new Error('Download is empty');
    } catch (error) {
      await files.remove(path).catch(() => {});
      throw error;
    }
  },
};
