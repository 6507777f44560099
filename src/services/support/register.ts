import { DotEnv } from '#/config/DotEnv';

import { registerFactory, registerSingleton } from '../registration';
import { resolveService } from '../serviceLocator';
import { CustomerSupportService } from './CustomerSupportService';

declare module '@orlenta/lumetra' {
  interface Services {
    ICustomerSupportService: CustomerSupportService;
  }
}

/** The pages of our own server come in the app's language, which can differ from the device's. */
function inAppLanguage(url: string): string {
  const isOwnPage = ['terms', 'privacy'].some((page) => url === `${DotEnv.VELORA_APP_API_HOST}/${page}`);
  return isOwnPage ? `${url}?lang=${resolveService('ILocalizationService').getLanguage()}` : url;
}

export function registerCustomerSupportServices(): void {
  registerSingleton('ICustomerSupportService', CustomerSupportService);
  registerFactory('ILegalPages', () => ({
    webSiteUrl: DotEnv.VELORA_APP_API_HOST,
    termsUrl: inAppLanguage(DotEnv.TERMS_URL),
    privacyUrl: inAppLanguage(DotEnv.PRIVACY_URL),
  }));
}
