import type englishTexts from './tables/en';

/**
 * The keys of every text. The app adds its own:
 *
 * @example
 * declare module '@orlenta/lumetra' {
 *   interface LocalizationKeys extends Record<keyof typeof englishTexts, string> {}
 * }
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- only an interface can be added to
export interface LocalizationKeys extends Record<keyof typeof englishTexts, string> {}

export type LocalizationKey = keyof LocalizationKeys;
