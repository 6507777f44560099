import type { ILocalizationSource } from '@orlenta/lumetra';

import type { LocalizationsConfig } from '#/config/AppConfigIndex';
import { resolveService } from '#/services/serviceLocator';

/** Lets a text be replaced in any language without a new version of the app. */
export class FirebaseRemoteLocalizationSource implements ILocalizationSource {
  readonly localizationSourcePriority = 1;

  private readonly crashlytics = resolveService('ICrashlyticsService');
  private readonly remoteConfig = resolveService('IRemoteConfigService');
  private document?: LocalizationsConfig;

  getLocalizedValue(key: string, language: string): string | undefined {
    try {
      const text = this.getLocalizationsConfig()?.[language]?.[key];
      return typeof text === 'string' ? text : undefined;
    } catch (error) {
      this.crashlytics.recordError(error, 'RemoteLocalizationSource.getLocalizedValue');
      return undefined;
    }
  }

  /** Undefined until the remote config is fetched, which a retry may do later: the result is cached. */
  getLocalizationsConfig(): LocalizationsConfig | undefined {
    if (!this.remoteConfig.hasFetched) return undefined;
    this.document ??= resolveService('IRemoteConfigJsonGetter').get('localizations_config');
    return this.document;
  }
}
