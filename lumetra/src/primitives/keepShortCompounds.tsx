/** No-op on phones, whose text control can't keep a part of a text on one line. */
export const keepShortCompounds = (text: string): string => text;
