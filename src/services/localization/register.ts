import {
  DateFormatterFactory,
  DateFormatters,
  I18NService,
  LocalizationService,
  LumetraLocalLocalizationSource,
  NumberFormatterFactory,
  NumberFormatters,
  TimeFormatterFactory,
  TimeFormatters,
} from '@orlenta/lumetra';
import { container, type InjectionToken } from 'tsyringe';

import { AvailableLanguagesGetter } from '#/localization/AvailableLanguagesGetter';
import { LocalLocalizationSource } from '#/localization/LocalLocalizationSource';

import { FirebaseRemoteLocalizationSource } from './RemoteLocalizationSource';

export function registerLocalizationServices(): void {
  container.register('IAvailableLanguagesGetter', AvailableLanguagesGetter);
  container.registerSingleton('II18NService', I18NService);
  container.registerSingleton('ILocalizationSource', LumetraLocalLocalizationSource);
  container.registerSingleton('ILocalizationSource', LocalLocalizationSource);
  container.registerSingleton('ILocalizationSource', FirebaseRemoteLocalizationSource);
  container.registerSingleton('ILocalizationService', LocalizationService);
}

export function registerFormatters(): void {
  container.registerSingleton('INumberFormatterFactory', NumberFormatterFactory);
  container.registerSingleton('IDateFormatterFactory', DateFormatterFactory);
  container.registerSingleton('ITimeFormatterFactory', TimeFormatterFactory);
  registerEach('INumberFormatter', NumberFormatters);
  registerEach('IDateFormatter', DateFormatters);
  registerEach('ITimeFormatter', TimeFormatters);
}

function registerEach(token: InjectionToken, classes: Record<string, new () => object>): void {
  Object.values(classes).forEach((type) => container.register(token, { useClass: type }));
}
