/**
 * Keeps entries in the phone's storage map. Writes alter the map before this runs, so
 * phone.onChange finds the new state.
 */
async function changed<T>(result: T): Promise<T> {
  phone.onChange();
  return result;
}

export default {
  getItem: async (key: string) => phone.storage.get(key) ?? null,
  setItem: async (key: string, value: string) => changed(void phone.storage.set(key, value)),
  removeItem: async (key: string) => changed(void phone.storage.delete(key)),
  getMany: async (keys: string[]) => Object.fromEntries(keys.map(key => [key, phone.storage.get(key) ?? null])),
};
