/** The phone's files; a download brings whatever the address names. */
const { files } = phone;
/**
 * The added slash keeps /a from matching /ab. The result is a copy, so callers may change the map
 * while looping over it.
 */
const inside = (folder: string) => [...files.keys()].filter(path => path === folder || path.startsWith(`${folder}/`));

const fs = {
  dirs: { DocumentDir: '/documents' },
  exists: async (path: string) => inside(path).length > 0,
  mkdir: async (path: string) => void files.set(path, ''),
  unlink: async (path: string) => {
    for (const file of inside(path)) files.delete(file);
  },
  stat: async (path: string) => ({ size: files.get(path)?.length ?? 0 }),
  async mv(from: string, to: string) {
    for (const file of inside(from)) {
      // Only the leading path changes: moving /a to /b turns /a/x into /b/x.
      files.set(to + file.slice(from.length), files.get(file)!);
      files.delete(file);
    }
    return true;
  },
};

/** What a test says of a file: its status, and its length for the progress. */
interface Download {
  status?: number;
  size?: number;
}

const config = ({ path, IOSBackgroundTask }: { path: string; IOSBackgroundTask?: boolean }) => ({
  fetch(_method: string, url: string) {
    let tell: (written: number, total: number) => void = () => {};
    let stop: (reason: Error) => void = () => {};
    const stopped = new Promise<never>((_, reject) => {
      stop = reject;
    });
    // Marks the rejection as handled, so cancelling after the download has ended raises no
    // unhandled rejection.
    stopped.catch(() => {});
    async function bring() {
      // Gives the caller time to attach progress before the download starts.
      await Promise.resolve();
      const coming = phone.download(url, bytes => tell(...bytes));
      // In the background iOS waits for a connection.
      const waits = IOSBackgroundTask && phone.os === 'ios';
      // Object turns an undefined answer into an empty object, so the defaults 200 and 4 apply. A
      // waiting download that fails goes on until it is cancelled.
      const { status = 200, size = 4 } = Object(
        await Promise.race([waits ? coming.catch(() => stopped) : coming, stopped]),
      ) as Download;
      // The address serves as the content; a size of 0 leaves an empty file.
      files.set(path, size ? url : '');
      return { info: () => ({ status }), path: () => path };
    }
    return Object.assign(bring(), {
      progress: (_steps: object, listener: typeof tell) => {
        tell = listener;
      },
      cancel: () => stop(new Error('Cancelled')),
    });
  },
});

const MediaCollection = {
  copyToMediaStore: async ({ name }: { name: string }) => {
    phone.record('copyToMediaStore', [name]);
    return `content://media/${name}`;
  },
};

export default { fs, config, MediaCollection };
