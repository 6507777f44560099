import type { LocalizationFiles } from '@orlenta/lumetra';

export const AppLocalizationFiles: LocalizationFiles = {
  ar: () => import('./tables/ar').then((file) => file.default),
  de: () => import('./tables/de').then((file) => file.default),
  en: () => import('./tables/en').then((file) => file.default),
  es: () => import('./tables/es').then((file) => file.default),
  fr: () => import('./tables/fr').then((file) => file.default),
  he: () => import('./tables/he').then((file) => file.default),
  id: () => import('./tables/id').then((file) => file.default),
  it: () => import('./tables/it').then((file) => file.default),
  ja: () => import('./tables/ja').then((file) => file.default),
  pt: () => import('./tables/pt').then((file) => file.default),
  ru: () => import('./tables/ru').then((file) => file.default),
  tr: () => import('./tables/tr').then((file) => file.default),
};

/** Screen-reader names and other texts that are kept apart from the main tables. */
export const AppExtraLocalizationFiles: LocalizationFiles = {
  ar: () => import('./extras/ar').then((file) => file.default),
  de: () => import('./extras/de').then((file) => file.default),
  en: () => import('./extras/en').then((file) => file.default),
  es: () => import('./extras/es').then((file) => file.default),
  fr: () => import('./extras/fr').then((file) => file.default),
  he: () => import('./extras/he').then((file) => file.default),
  id: () => import('./extras/id').then((file) => file.default),
  it: () => import('./extras/it').then((file) => file.default),
  ja: () => import('./extras/ja').then((file) => file.default),
  pt: () => import('./extras/pt').then((file) => file.default),
  ru: () => import('./extras/ru').then((file) => file.default),
  tr: () => import('./extras/tr').then((file) => file.default),
};
