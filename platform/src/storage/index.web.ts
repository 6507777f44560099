import type { TextStore } from './TextStore';

export type { TextStore };

/** What the browser would not take: its storage is full, or forbidden for this page. */
const keptForThisRun = new Map<string, string>();

const browserStore: TextStore = {
  getItem(key) {
    const kept = keptForThisRun.get(key);
    if (kept !== undefined) return kept;
    try {
      return globalThis.localStorage.getItem(key);
    } catch {
      return null;
    }
  },

  setItem(key, text) {
    try {
      globalThis.localStorage.setItem(key, text);
      keptForThisRun.delete(key);
      return true;
    } catch {
      keptForThisRun.set(key, text);
      return false;
    }
  },

  removeItem(key) {
    keptForThisRun.delete(key);
    try {
      globalThis.localStorage.removeItem(key);
    } catch {
      // A forbidden storage holds nothing.
    }
  },
};

/** Opens the one store that the whole app shares. In a browser it always opens. */
export function openTextStore(): TextStore {
  return browserStore;
}
