import { type KeychainKey, LumetraKeychainService } from '@orlenta/lumetra';
import { encryptedStore, openTextStore, removeKeychainEntry } from '@orlenta/platform';

import { KEYCHAIN_KEYS } from './storedEntries';

/**
 * A keychain entry can get lost or be refused, and with it an account that has no password to sign in again.
 * So each entry has an encrypted copy, from which a missing one comes back. The copies do not survive the loss
 * of the whole keychain, which also holds their key: a key stored beside them would protect nothing.
 */
export class KeychainWithBackupService extends LumetraKeychainService {
  protected override readonly crashTags = {
    getItem: 'KeychainWithBackupService.getItem',
    setItem: 'KeychainWithBackupService.setItem',
  };

  /** The entry goes last: another tab of the browser that misses it would bring it back from a copy. */
  override async resetItem(key: KeychainKey): Promise<void> {
    await encryptedStore.removeItem(key);
    openTextStore().removeItem(key);
    await super.resetItem(key);
  }

  /** Leaves the copies, so that the next read of a key brings its entry back. */
  async resetAllKeychainData(): Promise<void> {
    for (const key of KEYCHAIN_KEYS) await removeKeychainEntry(key);
  }

  /** Copies entries that were written before there were copies. */
  async backupKeychainData(): Promise<void> {
    try {
      for (const key of KEYCHAIN_KEYS) {
        const text = await super.readText(key);
        if (text) await this.backUp(key, text);
      }
    } catch (error) {
      this.crashlytics.recordError(error, 'KeychainWithBackupService.backupKeychainData');
    }
  }

  protected override async readText(key: KeychainKey): Promise<string | undefined> {
    return (await super.readText(key)) ?? (await this.recoverItemFromBackup(key));
  }

  /**
   * The copy is written also when the keychain refuses. The previous entry is then removed, or the next start
   * would send an outdated refresh token, which ends the session.
   */
  protected override async writeText(key: KeychainKey, text: string): Promise<boolean> {
    const accepted = await super.writeText(key, text);
    await this.backUp(key, text);
    if (!accepted) await removeKeychainEntry(key);
    return accepted;
  }

  private async recoverItemFromBackup(key: KeychainKey): Promise<string | undefined> {
    const crashTag = 'KeychainWithBackupService.recoverItemFromBackup';
    try {
      const text = (await encryptedStore.getItem(key)) ?? (await this.movePlainCopy(key));
      if (text === null) return undefined;
      JSON.parse(text); // a damaged copy must not become an entry
      if (!(await super.writeText(key, text))) {
        this.crashlytics.recordError(new Error(`Could not set credentials for ${key} on Keychain`), crashTag);
      }
      return text;
    } catch (error) {
      this.crashlytics.recordError(error, crashTag);
      return undefined;
    }
  }

  /** Earlier versions of the app kept their copies unencrypted, among the other texts of the device. */
  private async movePlainCopy(key: KeychainKey): Promise<string | null> {
    const text = openTextStore().getItem(key);
    if (text) await this.backUp(key, text);
    return text;
  }

  private async backUp(key: KeychainKey, text: string): Promise<void> {
    await encryptedStore.setItem(key, text);
    openTextStore().removeItem(key);
  }
}
