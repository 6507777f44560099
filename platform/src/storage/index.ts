import Storage from 'expo-sqlite/kv-store';

import { withMemoryFallback, type TextStore } from './TextStore';

export type { TextStore };

function openDeviceStore(): TextStore {
  try {
    Storage.getLengthSync();
  } catch (openError) {
    const refuse = () => {
      throw openError;
    };
    return { ...withMemoryFallback({ getItem: () => null, setItem: refuse, removeItem() {} }), openError };
  }
  return withMemoryFallback({
    getItem: (key) => Storage.getItemSync(key),
    setItem: (key, text) => Storage.setItemSync(key, text),
    removeItem: (key) => void Storage.removeItemSync(key),
  });
}

let store: TextStore | undefined;

/** Opens the one store that the whole app shares. It always opens: the habits are on the server, not in here. */
export const openTextStore = (): TextStore => (store ??= openDeviceStore());

/** Only browsers have visits. */
export const isFirstVisit = (): boolean => false;
