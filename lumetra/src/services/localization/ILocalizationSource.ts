/** Token "ILocalizationSource": a source of translations. */
export interface ILocalizationSource {
  /** The source with the lowest number is queried first. */
  readonly localizationSourcePriority: number;
  getLocalizedValue(key: string, language: string): string | undefined;
  /** Loads the translations that `getLocalizedValue` reads, for a source that loads lazily. */
  loadLanguage?(language: string): Promise<void>;
}

declare module '../../container/Services' {
  interface Services {
    ILocalizationSource: ILocalizationSource;
  }
}
