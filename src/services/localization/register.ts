import {
  DateFormatterFactory,
  DateFormatters,
  I18NService,
  LocalizationService,
  LumetraLocalLocalizationSource,
  NumberFormatterFactory,
  NumberFormatters,
} from '@orlenta/lumetra';

import {
  AvailableLanguagesGetter,
  FirebaseRemoteLocalizationSource,
  LocalLocalizationSource,
} from '#/localization/LocalizationIndex';

import { registerList, registerSingleton, registerTransient } from '../registration';

export function registerLocalizationServices(): void {
  registerTransient('IAvailableLanguagesGetter', AvailableLanguagesGetter);
  registerSingleton('II18NService', I18NService);
  registerSingleton('ILocalizationSource', LumetraLocalLocalizationSource);
  registerSingleton('ILocalizationSource', LocalLocalizationSource);
  registerSingleton('ILocalizationSource', FirebaseRemoteLocalizationSource);
  registerSingleton('ILocalizationService', LocalizationService);
}

export function registerFormatters(): void {
  registerSingleton('INumberFormatterFactory', NumberFormatterFactory);
  registerSingleton('IDateFormatterFactory', DateFormatterFactory);
  registerList('INumberFormatter', NumberFormatters);
  registerList('IDateFormatter', DateFormatters);
}
