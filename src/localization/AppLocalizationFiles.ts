import type { LocalizationFiles } from '@orlenta/lumetra';

export const AppLocalizationFiles: LocalizationFiles = {
  en: () => import('./tables/en'),
};
