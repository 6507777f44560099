/** One secret in the device's keychain; `service` is the name that finds it again. */
export interface KeychainEntry {
  service: string;
  account: string;
  password: string;
}

/** Texts that lie encrypted on the device, apart from the keychain. */
export interface EncryptedStore {
  /** A text that cannot be decrypted any more counts as absent. */
  getItem(key: string): Promise<string | null>;
  setItem(key: string, text: string): Promise<void>;
  removeItem(key: string): Promise<void>;
}
