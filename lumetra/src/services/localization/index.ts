export { I18NService, type II18NService } from './I18NService';
export type { IAvailableLanguagesGetter } from './IAvailableLanguagesGetter';
export type { ILocalizationService, LocalizationArgument } from './ILocalizationService';
export type { ILocalizationSource } from './ILocalizationSource';
export { isRightToLeftLanguage, LocalizationService } from './LocalizationService';
export { LumetraLocalLocalizationSource } from './LumetraLocalLocalizationSource';
export { TableLocalizationSource, type LocalizationFiles } from './TableLocalizationSource';
