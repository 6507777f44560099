import type { LocalizationKey } from '../../localization/LocalizationKey';

/** A value for a placeholder such as "{0}". Format numbers with `localizeNum` first. */
export type LocalizationArgument = string | number | null | undefined;

/** Token "ILocalizationService". */
export interface ILocalizationService {
  /** Loads the translations of the current language. Until it resolves, every text is empty. */
  init(): Promise<void>;
  /** Loads the translations of a language without switching to it. */
  loadLanguage(languageTag: string): Promise<void>;
  /**
   * The translation of the key, with "{0}", "{1}", … filled from `args`; empty when no source has the key. Another
   * `language` than the current one must have been loaded with `loadLanguage`.
   */
  localize(key: LocalizationKey, args?: readonly LocalizationArgument[], language?: string): string;
  /** Fills the placeholders of a string that is not from the translation tables. */
  formatLocalizedValue(value: string, args?: readonly LocalizationArgument[]): string;
  /** The number in the digits of the current language; empty for a missing one. */
  localizeNum(value: string | number | null | undefined): string;
  getLanguage(): string;
  /**
   * Loads the language's translations, switches to it, stores it and publishes "LANGUAGE_UPDATE". Restarts the app when
   * the writing direction changes. Rejects, and changes nothing, when the language is unavailable or fails to load.
   */
  setLanguage(languageTag: string): Promise<void>;
}

declare module '../../container/Services' {
  interface Services {
    ILocalizationService: ILocalizationService;
  }
}
