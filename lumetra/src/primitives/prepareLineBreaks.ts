import { markPhraseEnds } from './phraseEnds';

/** French puts a space before some marks and inside guillemets. A line must not break at that space. */
const bindPunctuation = (text: string) =>
  text.replace(/ ([?!:;%»])/g, '\u00A0$1').replaceAll('« ', '«\u00A0');

/** Prepares a text so that its lines break in the right places. */
export const prepareLineBreaks = (text: string) => markPhraseEnds(bindPunctuation(text));
