/** Synchronous persistent storage for strings. */
export interface TextStore {
  getItem(key: string): string | null;
  /** Returns whether the text was persisted. */
  setItem(key: string, text: string): boolean;
  removeItem(key: string): void;
  /** Why the device's store cannot be opened. All texts then last for this run only. */
  readonly openError?: unknown;
}

interface DeviceStore {
  getItem(key: string): string | null;
  /** Throws when the device is full. */
  setItem(key: string, text: string): void;
  removeItem(key: string): void;
}

/** Keeps values that fail to persist in memory, so that they stay readable in this run. */
export function withMemoryFallback(device: DeviceStore): TextStore {
  const refused = new Map<string, string>();
  return {
    getItem: (key) => refused.get(key) ?? device.getItem(key),
    setItem(key, text) {
      try {
        device.setItem(key, text);
        refused.delete(key);
        return true;
      } catch {
        refused.set(key, text);
        return false;
      }
    },
    removeItem(key) {
      refused.delete(key);
      device.removeItem(key);
    },
  };
}
