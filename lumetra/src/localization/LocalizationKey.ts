import type extraTexts from './extras/en';
import type { LumetraLocalizationFileEn } from './tables/en';

/**
 * The keys of every text. The app adds its own:
 *
 * @example
 * declare module '@orlenta/lumetra' {
 *   interface LocalizationKeys extends Record<keyof typeof englishTexts, string> {}
 * }
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- only an interface can be added to
export interface LocalizationKeys extends Record<
  keyof typeof LumetraLocalizationFileEn | keyof typeof extraTexts,
  string
> {}

export type LocalizationKey = keyof LocalizationKeys;

/** What follows the prefix in the keys that begin with it: 'back' for 'control_' and "control_back". */
export type LocalizationKeyWithoutPrefix<
  Prefix extends string,
  Key = LocalizationKey,
> = Key extends `${Prefix}${infer Rest}` ? Rest : never;
