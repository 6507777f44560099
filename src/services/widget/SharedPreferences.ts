import { sharedPreferences } from '@orlenta/platform';

import { AppConfig } from '#/config/AppConfig';

import { resolveService } from '../serviceLocator';

/** Token "ISharedPreferences": JSON values that the widget can read. Failures go to the crash reports. */
export class SharedPreferences {
  private readonly crashReports = resolveService('ICrashlyticsService');

  getItem<Value>(key: string, store = AppConfig.appGroupId): Promise<Value | undefined> {
    return this.attempt('getItem', async () => {
      const text = await sharedPreferences.getItem(key, store);
      return text ? (JSON.parse(text) as Value) : undefined;
    });
  }

  setItem(key: string, value: unknown, store = AppConfig.appGroupId): Promise<void> {
    return this.attempt('setItem', () => sharedPreferences.setItem(key, JSON.stringify(value), store));
  }

  removeItem(key: string, store = AppConfig.appGroupId): Promise<void> {
    return this.attempt('removeItem', () => sharedPreferences.removeItem(key, store));
  }

  private async attempt<Result>(operation: string, work: () => Promise<Result>): Promise<Result | undefined> {
    try {
      return await work();
    } catch (error) {
      this.crashReports.recordError(error, `SharedPreferences.${operation}`);
      return undefined;
    }
  }
}
