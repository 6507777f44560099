import { openRemoteConfig, type RemoteConfigValue } from '@orlenta/platform';

import { AppConfig, DotEnv, RemoteConfigDefaults } from '#/config/AppConfigIndex';
import { ErrorNames } from '#/constants/AppConstantsIndex';
import { resolveService } from '#/services/serviceLocator';

import type { IRemoteConfigService, RemoteConfigEntry } from './IRemoteConfigService';

const TEST_BUILD_INTERVAL_MS = 120_000;

export class FirebaseRemoteConfig implements IRemoteConfigService {
  private readonly crashlytics = resolveService('ICrashlyticsService');
  private readonly platform = openRemoteConfig(DotEnv.VELORA_APP_API_HOST);
  private readonly defaultProperties = new Map<string, string | boolean | number>(
    Object.entries(RemoteConfigDefaults),
  );
  /** Absent until a fetch has succeeded. */
  private properties?: Map<string, RemoteConfigValue>;
  private isInitialized = false;

  get hasFetched(): boolean {
    return this.properties !== undefined;
  }

  async init(): Promise<void> {
    if (this.properties) return;
    try {
      const minimumFetchIntervalMillis = this.minimumFetchInterval();
      if (minimumFetchIntervalMillis) await this.platform.setConfigSettings({ minimumFetchIntervalMillis });
      await this.platform.fetchAndActivate();
      this.properties = new Map(Object.entries(this.platform.getAll()));
    } catch (error) {
      this.crashlytics.recordError(error, ErrorNames.FirebaseRemoteConfigInit);
    }
    this.isInitialized = true;
  }

  getRemoteConfigEntry(key: string): RemoteConfigEntry {
    if (!this.isInitialized) {
      throw new Error(
        `[RemoteConfigService.getRemoteConfigEntry:${key}] Firebase Remote Config is not initialized!`,
      );
    }
    const defaultValue = this.defaultProperties.get(key);
    const type = typeof defaultValue;
    const { text, source } = this.readText(key, defaultValue);
    const value = this.convert(text, type);
    if (value === undefined) {
      this.recordReadError(
        `[key: ${key} | value: ${text} | type: ${type}] Key could not be converted to that key's type`,
      );
    }
    return { value, source };
  }

  parseToBoolean(text: string): boolean | undefined {
    const name = text.toLowerCase();
    return name === 'true' || name === 'false' ? name === 'true' : undefined;
  }

  parseToNumber(text: string): number | undefined {
    const value = text.trim() === '' ? NaN : Number(text);
    return Number.isNaN(value) ? undefined : value;
  }

  /** A fetched value wins whatever it is, the empty text included. */
  private readText(key: string, defaultValue: string | boolean | number | undefined) {
    const fetched = this.properties?.get(key);
    if (!fetched && defaultValue !== undefined) return { text: String(defaultValue), source: 'default' };
    if (!fetched) {
      this.recordReadError(`[key: ${key} | type: undefined] That key does not have a default value!`);
    }
    const value = fetched ?? this.platform.getValue(key);
    return { text: value.asString(), source: value.getSource() };
  }

  private convert(text: string, type: string): RemoteConfigEntry['value'] {
    if (type === 'boolean') return this.parseToBoolean(text);
    if (type === 'number') return this.parseToNumber(text);
    return text;
  }

  private recordReadError(message: string): void {
    this.crashlytics.recordError(new Error(message), ErrorNames.FirebaseRemoteConfigGetRemoteConfigEntry);
  }

  /** Nothing in a released build: the platform's own interval stays in force. */
  private minimumFetchInterval(): number | undefined {
    const stored = resolveService('IDeviceStorage').getItem('Firebase');
    return stored?.minFetchInterval || (AppConfig.isTest ? TEST_BUILD_INTERVAL_MS : undefined);
  }
}
