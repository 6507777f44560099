import { type IQueryExecutor, Query } from '@orlenta/lumetra';

import type { BannerConfig } from '#/config/remoteConfig/documents';

import { resolveService } from '../serviceLocator';

export type BannerRecord = BannerConfig['plus'] & { buttonTitle?: string };

/** The remotely configured banner, with its button's text in the current language. Synchronous. */
export class GetBannerDataQuery extends Query<{ data: BannerRecord | null }> {
  readonly identifier = 'GetBannerData';
}

export class GetBannerDataQueryExecutor implements IQueryExecutor<GetBannerDataQuery> {
  readonly identifier = 'GetBannerData';
  private readonly config = resolveService('IRemoteConfigJsonGetter');
  private readonly localization = resolveService('ILocalizationService');

  execute(): { data: BannerRecord | null } {
    let bannerConfig: BannerConfig['plus'] | undefined;
    try {
      bannerConfig = this.config.get('banner_config').plus;
      return {
        data: bannerConfig
          ? { ...bannerConfig, buttonTitle: this.titleOf(bannerConfig.button?.textKey) }
          : null,
      };
    } catch (error) {
      const crashlytics = resolveService('ICrashlyticsService');
      crashlytics.log('Banner config execute context:: ', { bannerConfig });
      crashlytics.recordError(error, 'BannerDataQuery :: execute');
      return { data: null };
    }
  }

  private titleOf(textKey: string | undefined): string | undefined {
    if (!textKey) return this.localization.localize('challengeCard_joinNow_button_text');
    return this.config.get('localizations_config')[this.localization.getLanguage()]?.[textKey];
  }
}
