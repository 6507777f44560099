/** Token "ILocalizationSource": one of the places that texts come from. */
export interface ILocalizationSource {
  /** The source with the lowest number is asked first. */
  readonly localizationSourcePriority: number;
  getLocalizedValue(key: string, language: string): string | undefined;
}
