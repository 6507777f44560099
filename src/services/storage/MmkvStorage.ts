import type { IDeviceStorage } from '@orlenta/lumetra';
import { openTextStore, type TextStore } from '@orlenta/platform';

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
  private readonly openedStore = this.open();

  getItem<Value extends object>(key: string): Value | null {
    const { store } = this;
    try {
      const text = store.getItem(key);
      return text ? (JSON.parse(text) as Value) : null;
    } catch (error) {
      this.crashlytics.recordError(error, ErrorNames.MmkvStorageGetItem);
      return null;
    }
  }

  setItem(key: string, data: object | null): void {
    const { store } = this;
    assertTextKey(key);
    if (typeof data !== 'object') throw new Error('[MmkvStorage] Type of the data must be object!');
    try {
      const result = store.setItem(key, JSON.stringify(data));
      if (!result) this.reportRefusal(key, result);
    } catch (error) {
      this.crashlytics.recordError(error, ErrorNames.MmkvStorageSetItem);
    }
  }

  removeItem(key: string): void {
    const { store } = this;
    assertTextKey(key);
    try {
      store.removeItem(key);
    } catch (error) {
      this.crashlytics.recordError(error, ErrorNames.MmkvStorageRemoveItem);
    }
  }

  private get store(): TextStore {
    if (!this.openedStore) throw new Error('[MmkvStorage] MMKV is not initialized!');
    return this.openedStore;
  }

  private open(): TextStore | undefined {
    try {
      return openTextStore();
    } catch (error) {
      this.crashlytics.recordError(error, ErrorNames.MmkvStorageConstructor);
      return undefined;
    }
  }

  /** Names the key only: the record itself may be personal. */
  private reportRefusal(key: string, result: boolean): void {
    if (MmkvStorage.hasReportedRefusal) return;
    MmkvStorage.hasReportedRefusal = true;
    this.crashlytics.log('setItem context', { key, result });
    this.crashlytics.recordError(new Error('MMKV setString returns false'), ErrorNames.MmkvStorageSetItem);
  }
}
