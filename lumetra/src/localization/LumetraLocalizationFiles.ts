import type { LocalizationFiles } from '../services/localization/TableLocalizationSource';

export const LumetraLocalizationFiles: LocalizationFiles = {
  en: () => import('./tables/en'),
};
