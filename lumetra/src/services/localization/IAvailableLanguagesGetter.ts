/** Token "IAvailableLanguagesGetter": the two-letter codes of the languages that the app offers. */
export interface IAvailableLanguagesGetter {
  get(): readonly string[];
}

declare module '../../container/Services' {
  interface Services {
    IAvailableLanguagesGetter: IAvailableLanguagesGetter;
  }
}
