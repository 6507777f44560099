/** Token "ILocalizationSource": one of the places that texts come from. */
export interface ILocalizationSource {
  /** The source with the lowest number is asked first. */
  readonly localizationSourcePriority: number;
  getLocalizedValue(key: string, language: string): string | undefined;
  /** Fetches what `getLocalizedValue` answers from, for a source that has not got it at hand. */
  loadLanguage?(language: string): Promise<void>;
}
