import type { StyleProp, TextStyle } from 'react-native';

/** A kind of part in a text. */
export interface LumetraParseType {
  /** Every match counts, with or without the "g" flag. */
  pattern: RegExp;
  /** Laid over the text's own style. */
  style?: StyleProp<TextStyle>;
  /** Turns the matched text into the text that is shown. */
  renderText?: (text: string, groups: RegExpExecArray) => string;
  /** Called with the matched text. */
  onPress?: (text: string) => void;
}

export interface TextPart {
  text: string;
  /** Absent in what lies between the matches. */
  match?: RegExpExecArray;
  rule?: LumetraParseType;
}

function splitPlain(part: TextPart, rule: LumetraParseType): TextPart[] {
  if (part.rule) return [part];
  const { source, flags } = rule.pattern;
  const parts: TextPart[] = [];
  let end = 0;
  // A pattern of our own: the caller's may remember where it stopped, or stop at the first match.
  for (const match of part.text.matchAll(new RegExp(source, flags.replace(/[gy]/g, '') + 'g'))) {
    if (!match[0]) continue;
    parts.push({ text: part.text.slice(end, match.index) }, { text: match[0], match, rule });
    end = match.index + match[0].length;
  }
  return [...parts, { text: part.text.slice(end) }].filter(({ text }) => text);
}

/** Cuts a text into the parts that rules match and the rest. What one rule has taken, a later one leaves alone. */
export const splitText = (text: string, rules: readonly LumetraParseType[]): TextPart[] =>
  rules.reduce<TextPart[]>((parts, rule) => parts.flatMap((part) => splitPlain(part, rule)), [{ text }]);
