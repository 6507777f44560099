/** The records in the keychain, by key. Each area adds its own, as with `StoredEntries`. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- filled by the areas
export interface KeychainEntries {}

export type KeychainKey = keyof KeychainEntries;

/** Token "IKeychain": secure storage for JSON records. */
export interface IKeychain {
  /** Undefined when there is no record or it cannot be read; a failure is recorded. */
  getItem<Key extends KeychainKey>(key: Key): Promise<KeychainEntries[Key] | undefined>;
  /** Never rejects; a failure is recorded. */
  setItem<Key extends KeychainKey>(key: Key, value: KeychainEntries[Key]): Promise<void>;
  /** Rejects when the record could not be deleted. */
  resetItem(key: KeychainKey): Promise<void>;
}

declare module '../../container/Services' {
  interface Services {
    IKeychain: IKeychain;
  }
}
