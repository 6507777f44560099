/** No-op on phones, whose text control can't be told to break lines only at these places. */
export const markPhraseEnds = (text: string): string => text;
