import type { LocalizationFiles } from '../services/localization/TableLocalizationSource';

export const LumetraLocalizationFiles: LocalizationFiles = {
  ar: () => import('./tables/ar'),
  de: () => import('./tables/de'),
  en: () => import('./tables/en'),
  es: () => import('./tables/es'),
  fr: () => import('./tables/fr'),
  he: () => import('./tables/he'),
  id: () => import('./tables/id'),
  it: () => import('./tables/it'),
  ja: () => import('./tables/ja'),
  pt: () => import('./tables/pt'),
  ru: () => import('./tables/ru'),
  tr: () => import('./tables/tr'),
};

/** Screen-reader names and other texts that are kept apart from the main tables. */
export const LumetraExtraLocalizationFiles: LocalizationFiles = {
  ar: () => import('./extras/ar'),
  de: () => import('./extras/de'),
  en: () => import('./extras/en'),
  es: () => import('./extras/es'),
  fr: () => import('./extras/fr'),
  he: () => import('./extras/he'),
  id: () => import('./extras/id'),
  it: () => import('./extras/it'),
  ja: () => import('./extras/ja'),
  pt: () => import('./extras/pt'),
  ru: () => import('./extras/ru'),
  tr: () => import('./extras/tr'),
};

/** Screen-reader names of the emoji, from the Unicode CLDR annotations. */
export const LumetraEmojiNameFiles: LocalizationFiles = {
  ar: () => import('./emojiNames/ar'),
  de: () => import('./emojiNames/de'),
  en: () => import('./emojiNames/en'),
  es: () => import('./emojiNames/es'),
  fr: () => import('./emojiNames/fr'),
  he: () => import('./emojiNames/he'),
  id: () => import('./emojiNames/id'),
  it: () => import('./emojiNames/it'),
  ja: () => import('./emojiNames/ja'),
  pt: () => import('./emojiNames/pt'),
  ru: () => import('./emojiNames/ru'),
  tr: () => import('./emojiNames/tr'),
};
