import AsyncStorage from '@react-native-async-storage/async-storage';
import { logFailure } from './failures';

/** One entry of the device's key-value store. Unreadable counts as absent, and a full store stops nobody. */
export interface Stored<T> {
  read(): Promise<T | undefined>;
  write(value: T): Promise<void>;
  remove(): Promise<void>;
}

const notKept = (error: unknown) => logFailure('Not stored', error);

function stored<T>(key: string, decode: (text: string) => T | undefined, encode: (value: T) => string): Stored<T> {
  return {
    async read() {
      try {
        const text = await AsyncStorage.getItem(key);
        return text === null ? undefined : decode(text);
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
