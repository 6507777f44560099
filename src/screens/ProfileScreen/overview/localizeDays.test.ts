import { expect, it } from 'vitest';

import { localizeDays } from './localizeDays';

it.each([
  ['en', 2, '2 *days*'],
  ['ar', 2, '*يومين*'],
  ['he', 2, '*יומיים*'],
  ['he', 1, '1 *יום*'],
])('in %s, %i days are "%s"', (languageTag, value, text) => {
  const localize = (_key: string, [number, unit]: readonly (string | number)[] = []) => `${number} *${unit}*`;
  expect(localizeDays(value, { languageTag, localize, localizeNum: String })).toBe(text);
});
