import type { Sharer } from '@orlenta/lumetra';
import { shareToApp } from '@orlenta/platform';

import { resolveService } from '#/services/serviceLocator';

abstract class BadgeSharerBase {
  protected readonly localization = resolveService('ILocalizationService');
  protected readonly crashlytics = resolveService('ICrashlyticsService');
}

/** Twitter accepts a text with the picture, so the caption needs no clipboard. */
export class TwitterBadgeSharer extends BadgeSharerBase implements Sharer {
  async share(imageUri: string): Promise<void> {
    try {
      const message = this.localization.localize('badgeShareScreen_socialCaption_text');
      await shareToApp({ app: 'twitter', imageUri, message });
    } catch (error) {
      this.crashlytics.recordError(error, 'TwitterBadgeSharer.share');
    }
  }
}
