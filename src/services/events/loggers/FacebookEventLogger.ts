import { LumetraPubSub } from '@orlenta/lumetra';
import { facebookAppEvents, sha256 } from '@orlenta/platform';

import { IS_ANDROID, IS_IOS } from '#/constants/AppConstantsIndex';
import { ATTAuthorizePubSubData } from '#/messages';
import { resolveService } from '#/services/serviceLocator';

import type { AnalyticEvent, IEventLogger } from '../types';

let isEnabled = true;
let isTrackingAllowed = IS_ANDROID;

LumetraPubSub.subscribe(ATTAuthorizePubSubData.token, async () => {
  if (IS_IOS) isTrackingAllowed = await facebookAppEvents.setAdvertiserTrackingEnabled(true);
});

/** Sends every value as its SHA-256 digest, and on iOS nothing before the user has allowed tracking. */
export class FacebookEventLogger implements IEventLogger {
  readonly identifier = 'facebook';

  setEnabled(value: boolean): void {
    isEnabled = value;
  }

  logEvent(event: AnalyticEvent): void {
    if (isTrackingAllowed && isEnabled) void this.sendHashed(event);
  }

  private async sendHashed({ name, params = {} }: AnalyticEvent): Promise<void> {
    try {
      const hashed: Record<string, string> = {};
      for (const [key, value] of Object.entries(params)) {
        if (value !== undefined) hashed[key] = await sha256(String(value));
      }
      facebookAppEvents.logEvent(name, hashed);
    } catch (error) {
      resolveService('ICrashlyticsService').recordError(error, 'FacebookEventLogger.logEvent');
    }
  }
}
