/** The text with a capital first letter by the rules of its language: the capital of a Turkish "i" has a dot. */
export const capitalized = (text: string, languageTag: string): string =>
  text.replace(/^./u, (letter) => letter.toLocaleUpperCase(languageTag));
