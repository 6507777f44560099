/**
 * The records in the device storage, by key: objects or lists. Each area adds its own:
 *
 * @example
 * declare module '@orlenta/lumetra' {
 *   interface StoredEntries {
 *     MotivationEntry: MotivationStoreState;
 *   }
 * }
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- filled by the areas
export interface StoredEntries {}

export type StoredKey = keyof StoredEntries;

/** Token "IDeviceStorage": synchronous persistent storage for small JSON records. */
export interface IDeviceStorage {
  getItem<Key extends StoredKey>(key: Key): StoredEntries[Key] | null;
  setItem<Key extends StoredKey>(key: Key, data: StoredEntries[Key] | null): void;
  removeItem(key: StoredKey): void;
}

declare module '../../container/Services' {
  interface Services {
    IDeviceStorage: IDeviceStorage;
  }
}
