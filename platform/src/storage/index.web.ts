import { withMemoryFallback, type TextStore } from './TextStore';

export type { TextStore };

/** Null where the browser blocks storage for this page; even reading `localStorage` throws there. */
function browserStorage(): Storage | null {
  try {
    return globalThis.localStorage ?? null;
  } catch {
    return null;
  }
}

const store = withMemoryFallback({
  getItem: (key) => browserStorage()?.getItem(key) ?? null,
  setItem(key, text) {
    const storage = browserStorage();
    if (!storage) throw new Error('The browser forbids storage');
    storage.setItem(key, text);
  },
  removeItem: (key) => browserStorage()?.removeItem(key),
});

/** Opens the one store that the whole app shares. In a browser it always opens. */
export function openTextStore(): TextStore {
  return store;
}

/** Whether this browser has never stored anything for the app. */
export const isFirstVisit = (): boolean => browserStorage()?.length === 0;
