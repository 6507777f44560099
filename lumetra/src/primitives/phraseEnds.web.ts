const ZERO_WIDTH_SPACE = '\u200B';

/**
 * The particle を, and hiragana before a kanji, katakana, letter or digit: mostly the particle or ending that closes a
 * phrase. Not the honorific prefixes お and ご.
 */
const PHRASE_END =
  /を(?=.)|[\u3041-\u3049\u304B-\u3053\u3055-\u3096](?=[\u3005\u30A1-\u30FA\u4E00-\u9FFF\dA-Za-z])/g;

/** The page's style sheet asks for `auto-phrase`, and forbids breaks between letters where it is missing. */
const isNeeded = typeof CSS !== 'undefined' && !CSS.supports('word-break', 'auto-phrase');

/** Allows line breaks between Japanese phrases in browsers that don't find them themselves. */
export const markPhraseEnds = (text: string, isMarked = isNeeded): string =>
  isMarked ? text.replace(PHRASE_END, `$&${ZERO_WIDTH_SPACE}`) : text;
