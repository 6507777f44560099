/** One secret in the device's keychain; `service` is its lookup key. */
export interface KeychainEntry {
  service: string;
  account: string;
  password: string;
}

/** Texts that are stored encrypted, outside the keychain. Their key is kept as safely as the keychain's entries. */
export interface EncryptedStore {
  /** A text that cannot be decrypted any more counts as absent. */
  getItem(key: string): Promise<string | null>;
  setItem(key: string, text: string): Promise<void>;
  removeItem(key: string): Promise<void>;
}
