import Storage from 'expo-sqlite/kv-store';

import { withMemoryFallback, type TextStore } from './TextStore';

export type { TextStore };

const store = withMemoryFallback({
  getItem: (key) => Storage.getItemSync(key),
  setItem: (key, text) => Storage.setItemSync(key, text),
  removeItem: (key) => void Storage.removeItemSync(key),
});

let isOpen = false;

/** Opens the one store that the whole app shares; throws when the device can't open it. */
export function openTextStore(): TextStore {
  if (!isOpen) Storage.getLengthSync();
  isOpen = true;
  return store;
}

/** Only browsers have visits. */
export const isFirstVisit = (): boolean => false;
