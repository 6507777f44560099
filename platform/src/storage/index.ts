import Storage from 'expo-sqlite/kv-store';

import type { TextStore } from './TextStore';

export type { TextStore };

/** Opens the one store that the whole app shares; throws when the device can't open it. */
export function openTextStore(): TextStore {
  Storage.getLengthSync();
  return {
    getItem: (key) => Storage.getItemSync(key),
    setItem(key, text) {
      Storage.setItemSync(key, text);
      return true;
    },
    removeItem: (key) => void Storage.removeItemSync(key),
  };
}
