import type { LocalizationKey } from '@orlenta/lumetra';

/** A feeling or an influence, as its chip shows it. */
export interface ReflectionTag {
  /** The member's number as a text, which is what a log stores. */
  id: string;
  textKey: LocalizationKey;
  /** A key of the emoji table. */
  emoji: string;
}

/** The tags of stored values, in their order. A value that this version does not know is left out. */
export const tagsOf = (
  values: readonly (string | number)[],
  textKeys: Record<number, LocalizationKey>,
  emojis: Record<number, string>,
): ReflectionTag[] =>
  values.flatMap((value) => {
    const member = Number.parseInt(String(value), 10);
    const [textKey, emoji] = [textKeys[member], emojis[member]];
    return textKey && emoji ? [{ id: String(value), textKey, emoji }] : [];
  });
