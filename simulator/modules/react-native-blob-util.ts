/** The phone's files; a download brings whatever the address names. */
const { files } = phone;
const inside = (folder: string) => [...files.keys()].filter(path => path === folder || path.startsWith(`${folder}/`));

const fs = {
  dirs: { DocumentDir: '/documents' },
  exists: async (path: string) => inside(path).length > 0,
  mkdir: async (path: string) => void files.set(path, ''),
  unlink: async (path: string) => {
    for (const file of inside(path)) files.delete(file);
  },
  async mv(from: string, to: string) {
    for (const file of inside(from)) {
      files.set(to + file.slice(from.length), files.get(file)!);
      files.delete(file);
    }
    return true;
  },
};

const config = ({ path }: { path: string }) => ({
  async fetch(_method: string, url: string) {
    await phone.download(url);
    files.set(path, url);
    return { info: () => ({ status: 200 }), path: () => path };
  },
});

export default { fs, config };
