/** Texts that the device remembers from one start to the next, read and written at once. */
export interface TextStore {
  getItem(key: string): string | null;
  /** Answers whether the text will still be there at the next start. */
  setItem(key: string, text: string): boolean;
  removeItem(key: string): void;
}

interface DeviceStore {
  getItem(key: string): string | null;
  /** Throws when the device is full. */
  setItem(key: string, text: string): void;
  removeItem(key: string): void;
}

/** What the device refuses to store is kept in memory, so that this run of the app does not notice. */
export function keepingRefusedTexts(device: DeviceStore): TextStore {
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
