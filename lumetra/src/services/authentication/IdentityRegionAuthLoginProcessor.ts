import { getCountryCode, getTimeZone } from '@orlenta/platform';

import { resolveService } from '../../container/LumetraDependencyContainer';
import { LumetraErrorNames } from '../../constants/LumetraErrorNames';
import { isFault } from '../http/HttpServiceResponse';
import { maskSecrets } from '../http/maskSecrets';
import { GetUserTimezoneQuery } from '../queryProcessor/hostQueries';
import type { AuthLoginPayload, IAuthLoginProcessor } from './types';

/** Maps non-standard country codes to the ones that the server expects. */
export const CountryCodeMappings: Record<string, string> = { UK: 'GB' };

declare module '../storage/IDeviceStorage' {
  interface StoredEntries {
    /** The time zone that the server has stored for the user. */
    Timezone: { timezone: string; userId: string };
  }
}

/** Sends the time zone and country to the identity service without delaying the sign-in. */
export class IdentityRegionAuthLoginProcessor implements IAuthLoginProcessor {
  private readonly identityApi = resolveService('IdentityApiService');
  private readonly deviceStorage = resolveService('IDeviceStorage');
  private readonly queryProcessor = resolveService('IQueryProcessor');
  private readonly crashlytics = resolveService('ICrashlyticsService');

  async process({ userId, userInfo }: AuthLoginPayload): Promise<void> {
    const record = (failure: unknown) =>
      this.crashlytics.recordError(failure, LumetraErrorNames.IdentityAuthLoginProcessorProcess);
    this.syncTimezone(userId).catch(record);
    this.syncCountry(userInfo?.country).catch(record);
  }

  private async syncTimezone(userId: string): Promise<void> {
    const timezone = getTimeZone();
    if (timezone !== (await this.getKnownTimezone(userId))) {
      const response = await this.identityApi.changeTimezone({ timezone });
      if (isFault(response)) {
        this.crashlytics.log('timezone change model', { timezone });
        this.crashlytics.log('timezone change response', maskSecrets(response));
        const tag = 'IdentityAuthLoginProcessor.executeTimezoneLogic';
        this.crashlytics.recordError(new Error('Timezone change request failed'), tag);
      }
      if (!response.isSuccessful) return;
    }
    // The response may arrive after a sign-out, which has just removed the entry.
    if (this.identityApi.getCredentials()?.userId !== userId) return;
    this.deviceStorage.setItem('Timezone', { timezone, userId });
  }

  private async getKnownTimezone(userId: string): Promise<string | undefined> {
    const entry = this.deviceStorage.getItem('Timezone');
    if (entry?.userId === userId) return entry.timezone;
    return this.queryProcessor.processAsync(new GetUserTimezoneQuery());
  }

  private async syncCountry(knownCountry?: string | null): Promise<void> {
    const code = getCountryCode();
    const country = CountryCodeMappings[code] ?? code;
    if (country && country !== knownCountry) await this.identityApi.changeCountry({ country });
  }
}
