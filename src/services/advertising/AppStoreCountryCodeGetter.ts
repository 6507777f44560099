import { advertising } from '@orlenta/platform';

import { ErrorNames, IS_ANDROID } from '#/constants/AppConstantsIndex';

import { resolveService } from '../serviceLocator';

/** Token "IAppStoreCountryCodeGetter". */
export class AppStoreCountryCodeGetter {
  private readonly crashlytics = resolveService('ICrashlyticsService');

  /** Never rejects. */
  async get(): Promise<string | undefined> {
    if (IS_ANDROID || !advertising.getStoreCountryCode) return undefined;
    const code = await advertising.getStoreCountryCode().catch(() => null);
    if (code) return code;
    this.crashlytics.recordError(
      new Error('Country Code is undefined'),
      ErrorNames.AppStoreCountryCodeGetterGet,
    );
    return undefined;
  }
}
