/** French puts a space before some marks and inside guillemets. A line must not break at that space. */
export const bindPunctuation = (text: string) =>
  text.replace(/ ([?!:;%»])/g, '\u00A0$1').replaceAll('« ', '«\u00A0');
