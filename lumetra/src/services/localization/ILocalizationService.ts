import type { LocalizationKey } from '../../localization/LocalizationKey';

/** What may stand in the place of "{0}". Numbers come as `localizeNum` writes them. */
export type LocalizationArgument = string | number | null | undefined;

/** Token "ILocalizationService". */
export interface ILocalizationService {
  /** Loads the texts of the current language. Until it has ended, every text is empty. */
  init(): Promise<void>;
  /** The text of the key, its placeholders "{0}", "{1}", … filled from `args`; empty when no source knows the key. */
  localize(key: LocalizationKey, args?: readonly LocalizationArgument[], language?: string): string;
  /** Fills the placeholders of a text that comes from elsewhere. */
  formatLocalizedValue(value: string, args?: readonly LocalizationArgument[]): string;
  /** The number in the digits of the current language; empty for a missing one. */
  localizeNum(value: string | number | null | undefined): string;
  getLanguage(): string;
  /**
   * Fetches the texts of the language, then switches to it, remembers it and tells "LANGUAGE_UPDATE".
   * Restarts the app when the writing direction changes. Rejects, and changes nothing, for a language that the
   * app does not have or that can't be fetched now.
   */
  setLanguage(languageTag: string): Promise<void>;
}
