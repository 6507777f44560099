import { markPhraseEnds } from './phraseEnds';

/** French puts a space before some marks and inside guillemets. A line must not break at that space. */
const bindPunctuation = (text: string) =>
  text.replace(/ ([?!:;%»])/g, '\u00A0$1').replaceAll('« ', '«\u00A0');

/** Some translations have a blank after a line break, which would move the line off its edge or centre. */
const alignLines = (text: string) => text.replace(/\n (?=\S)/g, '\n');

/** Prepares a text so that its lines break in the right places. */
export const prepareLineBreaks = (text: string) => markPhraseEnds(bindPunctuation(alignLines(text)));
