import type { LocalizationFiles } from '../services/localization/TableLocalizationSource';

export const LumetraLocalizationFiles: LocalizationFiles = {
  ar: () => import('./tables/ar').then((file) => file.LumetraLocalizationFileAr),
  de: () => import('./tables/de').then((file) => file.LumetraLocalizationFileDe),
  en: () => import('./tables/en').then((file) => file.LumetraLocalizationFileEn),
  es: () => import('./tables/es').then((file) => file.LumetraLocalizationFileEs),
  fr: () => import('./tables/fr').then((file) => file.LumetraLocalizationFileFr),
  he: () => import('./tables/he').then((file) => file.LumetraLocalizationFileHe),
  id: () => import('./tables/id').then((file) => file.LumetraLocalizationFileId),
  it: () => import('./tables/it').then((file) => file.LumetraLocalizationFileIt),
  ja: () => import('./tables/ja').then((file) => file.LumetraLocalizationFileJa),
  pt: () => import('./tables/pt').then((file) => file.LumetraLocalizationFilePt),
  ru: () => import('./tables/ru').then((file) => file.LumetraLocalizationFileRu),
  tr: () => import('./tables/tr').then((file) => file.LumetraLocalizationFileTr),
};

/** Screen-reader names and other texts that are kept apart from the main tables. */
export const LumetraExtraLocalizationFiles: LocalizationFiles = {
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

/** Screen-reader names of the emoji, from the Unicode CLDR annotations. */
export const LumetraEmojiNameFiles: LocalizationFiles = {
  ar: () => import('./emojiNames/ar').then((file) => file.default),
  de: () => import('./emojiNames/de').then((file) => file.default),
  en: () => import('./emojiNames/en').then((file) => file.default),
  es: () => import('./emojiNames/es').then((file) => file.default),
  fr: () => import('./emojiNames/fr').then((file) => file.default),
  he: () => import('./emojiNames/he').then((file) => file.default),
  id: () => import('./emojiNames/id').then((file) => file.default),
  it: () => import('./emojiNames/it').then((file) => file.default),
  ja: () => import('./emojiNames/ja').then((file) => file.default),
  pt: () => import('./emojiNames/pt').then((file) => file.default),
  ru: () => import('./emojiNames/ru').then((file) => file.default),
  tr: () => import('./emojiNames/tr').then((file) => file.default),
};
