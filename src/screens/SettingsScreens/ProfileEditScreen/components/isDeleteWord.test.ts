import { expect, it } from 'vitest';

import { isDeleteWord } from './isDeleteWord';

it.each([
  [' DELETE ', 'DELETE', 'en', true],
  ['delete', 'DELETE', 'en', false],
  ['SIL', 'DELETE', 'en', false],
  ['SİL', 'SİL', 'tr', true],
  ['SIL', 'SİL', 'tr', true],
  ['LOSCHEN', 'LÖSCHEN', 'de', false],
  ['LO\u0308SCHEN', 'LÖSCHEN', 'de', true],
])('"%s" for "%s" in %s confirms: %s', (typed, word, language, expected) => {
  expect(isDeleteWord(typed, word, language)).toBe(expected);
});
