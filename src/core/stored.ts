import AsyncStorage from '@react-native-async-storage/async-storage';
import { logFailure } from './failures';

/** One entry of the device's key-value store. Unreadable counts as absent, and a full store stops nobody. */
interface Stored<T> {
  read(): Promise<T | undefined>;
  write(value: T): Promise<void>;
  remove(): Promise<void>;
}

let asked: { keys: string[]; texts: Promise<Record<string, string | null>> } | undefined;

/** Entries that are wanted together, as at the start, come in one go; if one of them spoils it, each for itself. */
function load(key: string): Promise<string | null | undefined> {
  if (!asked) {
    const keys: string[] = [];
    const texts = Promise.resolve().then(() => {
      asked = undefined;
      return AsyncStorage.getMany(keys);
    });
    asked = { keys, texts };
  }
  asked.keys.push(key);
  return asked.texts.then(
    texts => texts[key],
    () => AsyncStorage.getItem(key),
  );
}

const notKept = (error: unknown) => logFailure('Not stored', error);

function stored<T>(key: string, decode: (text: string) => T | undefined, encode: (value: T) => string): Stored<T> {
  return {
    async read() {
      try {
        const text = await load(key);
        return typeof text === 'string' ? decode(text) : undefined;
      } catch {
        return undefined;
      }
    },
    write: value => AsyncStorage.setItem(key, encode(value)).catch(notKept),
    remove: () => AsyncStorage.removeItem(key).catch(notKept),
  };
}

export const storedText = (key: string) => stored<string>(key, text => text || undefined, String);

export const storedNumber = (key: string) =>
  stored<number>(key, text => (text.trim() && Number.isFinite(Number(text)) ? Number(text) : undefined), String);

export const storedJSON = <T>(key: string) => stored<T>(key, text => JSON.parse(text) ?? undefined, JSON.stringify);
