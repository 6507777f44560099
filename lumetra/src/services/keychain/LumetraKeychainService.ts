import { readKeychainEntry, removeKeychainEntry, writeKeychainEntry } from '@orlenta/platform';

import { LumetraErrorNames } from '../../constants/LumetraErrorNames';
import { resolveService } from '../../container/LumetraDependencyContainer';
import type { IKeychain, KeychainEntries, KeychainKey } from '../storage/IKeychain';

/** All entries carry this account name; the key of a record is the entry's service name. */
const ACCOUNT = 'q#Hv*Lp^Tx!Gd(Ko';

/** Keeps each record as JSON text in one entry of the device's keychain. */
export class LumetraKeychainService implements IKeychain {
  protected readonly crashlytics = resolveService('ICrashlyticsService');
  protected readonly crashTags: { getItem: string; setItem: string } = {
    getItem: LumetraErrorNames.KeychainServiceGetItem,
    setItem: LumetraErrorNames.KeychainServiceSetItem,
  };

  async getItem<Key extends KeychainKey>(key: Key): Promise<KeychainEntries[Key] | undefined> {
    try {
      const text = await this.readText(key);
      return text === undefined ? undefined : (JSON.parse(text) as KeychainEntries[Key]);
    } catch (error) {
      this.crashlytics.recordError(error, this.crashTags.getItem);
      return undefined;
    }
  }

  async setItem<Key extends KeychainKey>(key: Key, value: KeychainEntries[Key]): Promise<void> {
    try {
      const accepted = await this.writeText(key, JSON.stringify(value));
      if (!accepted) throw new Error('Could not set Velora Credentials on Keychain');
    } catch (error) {
      this.crashlytics.recordError(error, this.crashTags.setItem);
    }
  }

  async resetItem(key: KeychainKey): Promise<void> {
    await removeKeychainEntry(key);
  }

  protected async readText(key: KeychainKey): Promise<string | undefined> {
    return (await readKeychainEntry(key))?.password;
  }

  /** Resolves to whether the keychain stored the text. */
  protected writeText(key: KeychainKey, text: string): Promise<boolean> {
    return writeKeychainEntry({ service: key, account: ACCOUNT, password: text });
  }
}
