/** Token "ILocalizationService". */
export interface ILocalizationService {
  /** The text of the key, its placeholders "{0}", "{1}", … filled from `args`; empty when no source knows the key. */
  localize(key: string, args?: readonly unknown[], language?: string): string;
  localizeNum(value: number | null | undefined): string;
  getLanguage(): string;
  setLanguage(languageTag: string): void;
}
