import type { IDeviceStorage, StoredEntries, StoredKey } from '@orlenta/lumetra';
import { openTextStore } from '@orlenta/platform';

import { ErrorNames } from '#/constants/AppConstantsIndex';
import { resolveService } from '#/services/serviceLocator';

function assertTextKey(key: unknown): void {
  if (typeof key !== 'string') throw new Error('[MmkvStorage] Type of the key must be string!');
}

/** The device's key-value storage: JSON records under a text key, shared by all instances. */
export class MmkvStorage implements IDeviceStorage {
  /** A full storage refuses every write; one report of it is enough. */
  private static hasReportedRefusal = false;

  private readonly crashlytics = resolveService('ICrashlyticsService');
  private readonly store = openTextStore();

  getItem<Key extends StoredKey>(key: Key): StoredEntries[Key] | null {
    try {
      const text = this.store.getItem(key);
      return text ? (JSON.parse(text) as StoredEntries[Key]) : null;
    } catch (error) {
      this.crashlytics.recordError(error, ErrorNames.MmkvStorageGetItem);
      return null;
    }
  }

  setItem<Key extends StoredKey>(key: Key, data: StoredEntries[Key] | null): void {
    assertTextKey(key);
    if (typeof data !== 'object') throw new Error('[MmkvStorage] Type of the data must be object!');
    try {
      const result = this.store.setItem(key, JSON.stringify(data));
      if (!result) this.reportRefusal(key, result);
    } catch (error) {
      this.crashlytics.recordError(error, ErrorNames.MmkvStorageSetItem);
    }
  }

  removeItem(key: StoredKey): void {
    assertTextKey(key);
    try {
      this.store.removeItem(key);
    } catch (error) {
      this.crashlytics.recordError(error, ErrorNames.MmkvStorageRemoveItem);
    }
  }

  /** Names the key only: the record itself may be personal. */
  private reportRefusal(key: string, result: boolean): void {
    if (MmkvStorage.hasReportedRefusal) return;
    MmkvStorage.hasReportedRefusal = true;
    const { openError } = this.store;
    if (openError) return this.crashlytics.recordError(openError, ErrorNames.MmkvStorageConstructor);
    this.crashlytics.log('setItem context', { key, result });
    this.crashlytics.recordError(new Error('MMKV setString returns false'), ErrorNames.MmkvStorageSetItem);
  }
}
