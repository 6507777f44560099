/*
 * Checks how a text is cut into matched and plain parts, with one rule, with two rules in order
 * and with a pattern that carries state.
 */
import { expect, it } from 'vitest';

import { splitText, type LumetraParseType } from './splitText';

const shown = (text: string, ...patterns: RegExp[]) =>
  splitText(
    text,
    patterns.map((pattern): LumetraParseType => ({ pattern })),
  ).map((part) => (part.rule ? `[${part.text}]` : part.text));

const highlight = /\*(.*?)\*/;

it.each<[string, RegExp[], string[]]>([
  ['*Small* steps, *every* day', [highlight], ['[*Small*]', ' steps, ', '[*every*]', ' day']],
  ['No highlight', [highlight], ['No highlight']],
  ['A lonely * star', [highlight], ['A lonely * star']],
  ['', [highlight], []],
  ['call 112 or 933', [/1\d+/, /\d+/], ['call ', '[112]', ' or ', '[933]']],
  ['x', [/y*/], ['x']],
])('finds the parts of "%s"', (text, patterns, parts) => {
  expect(shown(text, ...patterns)).toEqual(parts);
});

it('does not depend on where a pattern stopped the last time', () => {
  const pattern = /a/g;
  // A matchAll on this very pattern would begin at 2 and miss the first a.
  pattern.lastIndex = 2;
  expect(shown('aba', pattern)).toEqual(['[a]', 'b', '[a]']);
});
