import { files } from '#/core/files';
import { storedJSON } from '#/core/stored';

/** Where the question bank's documents lie on the phone. */
const FOLDER = 'question';

/** Which address each stored document has come from: two of them may end in the same name. */
const origins = storedJSON<Record<string, string>>('question_documents');

/** What stands after the last separator; without one, all of the text. */
const interceptionUrl = (text: string, separator: string) => text.slice(text.lastIndexOf(separator) + 1);

interface Document {
  /** As the address ends, whatever it is. */
  name: string;
  type: string;
  path: string;
}

export function documentAt(url: string): Document {
  const name = interceptionUrl(url, '/');
  return { name, type: interceptionUrl(name, '.'), path: `${FOLDER}/${name}` };
}

/** Resolves once the document is on the phone. One that is there already isn't transferred again. */
export async function fetchDocument(url: string, watch: Parameters<typeof files.download>[2]) {
  const { name, path } = documentAt(url);
  if (/^\.{0,2}$/.test(name)) throw new Error('The address names no file');
  const known = (await origins.read()) ?? {};
  if (known[name] === url && (await files.exists(path))) return;
  await files.makeFolder(FOLDER);
  const temporary = `${FOLDER}/tmp_${name}`;
  await files.download(encodeURI(url), temporary, watch);
  await files.replace(path, temporary);
  await origins.write({ ...known, [name]: url });
}

/** Frees the room that they take. */
export async function deleteDocuments() {
  await origins.remove();
  await files.remove(FOLDER);
}

const units = ['B', 'K', 'M', 'G', 'T'];

/** "3.40M"; nothing for 0. */
export function sizeText(bytes: number): string {
  if (!bytes) return '';
  const unit = Math.min(units.length - 1, Math.floor(Math.log2(bytes) / 10));
  return `${unit ? (bytes / 1024 ** unit).toFixed(2) : bytes}${units[unit]}`;
}
