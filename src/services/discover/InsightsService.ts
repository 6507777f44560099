import { LanguageUpdatePubSubData, LumetraPubSub } from '@orlenta/lumetra';

import { resolveService } from '../serviceLocator';

/** Holds the stories that were chosen for the row. */
export const INSIGHTS_STORAGE_KEY = 'Insights';

export enum QelHabitInsightsTag {
  General = 'general',
}

const forgetChosenStories = () => resolveService('IDeviceStorage').removeItem(INSIGHTS_STORAGE_KEY);

/** Token "IInsightsService": whether and how Discover shows its stories. */
export class InsightsService {
  private readonly config = resolveService('IRemoteConfigJsonGetter');
  private readonly localization = resolveService('ILocalizationService');

  init(): void {
    LumetraPubSub.subscribe(LanguageUpdatePubSubData.token, forgetChosenStories);
  }

  getIsEnabled(): boolean {
    const languages: readonly string[] = this.config.get('insights_config').availableLanguages;
    return languages.includes(this.localization.getLanguage());
  }

  getIsCloseButtonVisible(): boolean {
    return this.config.get('insights_config').isCloseButtonVisible;
  }

  getCurrentTag(): QelHabitInsightsTag {
    return QelHabitInsightsTag.General;
  }
}
