import { readKeychainEntry, removeKeychainEntry, writeKeychainEntry } from '@orlenta/platform';

import { LumetraErrorNames } from '../../constants/LumetraErrorNames';
import { resolveService } from '../../container/LumetraDependencyContainer';
import type { IKeychain } from '../storage/IKeychain';

/** All entries carry this account name; the key of a record is the entry's service name. */
const ACCOUNT = 'q#Hv*Lp^Tx!Gd(Ko';

/** Keeps each record as JSON text in one entry of the device's keychain. */
export class LumetraKeychainService implements IKeychain {
  protected readonly crashlytics = resolveService('ICrashlyticsService');
  protected readonly crashTags: { getItem: string; setItem: string } = {
    getItem: LumetraErrorNames.KeychainServiceGetItem,
    setItem: LumetraErrorNames.KeychainServiceSetItem,
  };

  async getItem<Value>(key: string): Promise<Value | undefined> {
    try {
      const text = await this.readText(key);
      return text === undefined ? undefined : (JSON.parse(text) as Value);
    } catch (error) {
      this.crashlytics.recordError(error, this.crashTags.getItem);
      return undefined;
    }
  }

  async setItem(key: string, value: unknown): Promise<void> {
    try {
      const accepted = await this.writeText(key, JSON.stringify(value));
      if (!accepted) throw new Error('Could not set Velora Credentials on Keychain');
    } catch (error) {
      this.crashlytics.recordError(error, this.crashTags.setItem);
    }
  }

  async resetItem(key: string): Promise<void> {
    await removeKeychainEntry(key);
  }

  protected async readText(key: string): Promise<string | undefined> {
    return (await readKeychainEntry(key))?.password;
  }

  /** Resolves to whether the keychain stored the text. */
  protected writeText(key: string, text: string): Promise<boolean> {
    return writeKeychainEntry({ service: key, account: ACCOUNT, password: text });
  }
}
