import type { StyleProp, TextStyle } from 'react-native';

/** A rule for the parts of a text that match a pattern. */
export interface LumetraParseType {
  /** Every match counts, with or without the "g" flag. */
  pattern: RegExp;
  /** Merged onto the text's own style. */
  style?: StyleProp<TextStyle>;
  /** Turns the matched text into the text that is shown. */
  renderText?: (text: string, groups: RegExpExecArray) => string;
  /** Called with the matched text. */
  onPress?: (text: string) => void;
}

export interface TextPart {
  text: string;
  /** Absent for the text between matches. */
  match?: RegExpExecArray;
  rule?: LumetraParseType;
}

function splitPlain(part: TextPart, rule: LumetraParseType): TextPart[] {
  if (part.rule) return [part];
  const { source, flags } = rule.pattern;
  const parts: TextPart[] = [];
  let end = 0;
  // Copy the pattern: the caller's may keep its `lastIndex` or lack the "g" flag.
  for (const match of part.text.matchAll(new RegExp(source, flags.replace(/[gy]/g, '') + 'g'))) {
    if (!match[0]) continue;
    parts.push({ text: part.text.slice(end, match.index) }, { text: match[0], match, rule });
    end = match.index + match[0].length;
  }
  return [...parts, { text: part.text.slice(end) }].filter(({ text }) => text);
}

/** Splits a text into matched and unmatched parts. Later rules do not match inside an earlier rule's match. */
export const splitText = (text: string, rules: readonly LumetraParseType[]): TextPart[] =>
  rules.reduce<TextPart[]>((parts, rule) => parts.flatMap((part) => splitPlain(part, rule)), [{ text }]);
