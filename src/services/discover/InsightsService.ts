import { LanguageUpdatePubSubData, LumetraPubSub } from '@orlenta/lumetra';

import { InsightTagUpdatedPubSubData } from '#/messages';

import { resolveService } from '../serviceLocator';

export enum QelHabitInsightsTag {
  General = 'general',
}

const forgetChosenStories = () => resolveService('IDeviceStorage').removeItem('Insights');

/** Token "IInsightsService": whether and how Discover shows its stories. */
export class InsightsService {
  private readonly config = resolveService('IRemoteConfigJsonGetter');
  private readonly localization = resolveService('ILocalizationService');
  private lastTag?: QelHabitInsightsTag;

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

  /** Stories that were chosen under another tag are dropped. */
  updateTag(): void {
    const tag = this.getCurrentTag();
    if (tag === this.lastTag) return;
    this.lastTag = tag;
    forgetChosenStories();
    LumetraPubSub.publish(new InsightTagUpdatedPubSubData(tag));
  }
}
