import { RemoteConfigDefaults, type RemoteConfigDocuments } from '#/config/AppConfigIndex';
import { resolveAllServices, resolveService } from '#/services/serviceLocator';

import type { IRemoteConfigJsonGetter } from './IRemoteConfigJsonGetter';

const CRASH_TAG = 'RemoteConfigJsonGetter.get';

export class RemoteConfigJsonGetter implements IRemoteConfigJsonGetter {
  private readonly remoteConfig = resolveService('IRemoteConfigService');
  private readonly crashlytics = resolveService('ICrashlyticsService');
  private readonly customGetters = resolveAllServices('ICustomRemoteConfigJsonGetter');
  private readonly validator = resolveService('IValidator');

  get<Key extends keyof RemoteConfigDocuments>(key: Key): RemoteConfigDocuments[Key] {
    const defaultText = RemoteConfigDefaults[key];
    if (typeof defaultText !== 'string') return defaultText;
    try {
      const document = this.readDocument(key);
      if (this.isAcceptable(key, document)) return document as RemoteConfigDocuments[Key];
    } catch (error) {
      this.crashlytics.log('[RemoteConfigJsonGetter.get] Params', { key });
      this.crashlytics.recordError(error, CRASH_TAG);
    }
    return JSON.parse(defaultText);
  }

  private readDocument(key: string): unknown {
    const customGetter = this.customGetters.find((getter) => getter.key === key);
    if (customGetter) return customGetter.get();
    return JSON.parse(String(this.remoteConfig.getRemoteConfigEntry(key).value));
  }

  private isAcceptable(key: string, document: unknown): boolean {
    if (!this.validator.hasValidator(key)) {
      this.crashlytics.recordError(new Error(`Warning: key: ${key} has no validator!`), CRASH_TAG);
      return true;
    }
    const result = this.validator.validate(key, document);
    if (!result.hasError) return true;
    this.crashlytics.log(`Validation Result for ${key}`, result);
    this.crashlytics.recordError(new Error(`Validation Error for key: ${key}`), CRASH_TAG);
    return false;
  }
}
