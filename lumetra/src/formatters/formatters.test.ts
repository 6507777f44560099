import { container } from 'tsyringe';
import { beforeAll, expect, it } from 'vitest';

import { NumberFormatterFactory, NumberFormatters } from './numberFormatters';
import { TimeFormatterFactory, TimeFormatters } from './timeFormatters';

beforeAll(() => {
  container.registerInstance('ILocalizationService', { getLanguage: () => 'de' });
  for (const Formatter of Object.values(NumberFormatters))
    container.register<unknown>('INumberFormatter', Formatter);
  for (const Formatter of Object.values(TimeFormatters))
    container.register<unknown>('ITimeFormatter', Formatter);
});

it.each([
  [undefined, '12.345,68'],
  ['it', '12.345,68'],
  ['ru', '12\u00a0345,68'],
  ['xx', '12,345.68'],
  ['', '12,345.68'],
])('formats a number for the language %j', (language, text) => {
  const { formatNumber } = new NumberFormatterFactory().createNumberFormatter(language);
  expect(formatNumber({ value: 12345.678, fractionDigits: 2, shouldLocalizeNumber: true })).toBe(text);
});

it.each([
  ['id', 'timeFormat1', '09.05.07'],
  ['fr', 'timeFormat3', '9:05'],
  ['it', 'timeFormat3', '09:05'],
  [undefined, 'timeFormat2', '9:05'],
] as const)('formats a time for the language %j as %s', (language, key, text) => {
  const { formatTime } = new TimeFormatterFactory().createTimeFormatter(language);
  expect(formatTime(new Date(2024, 2, 5, 9, 5, 7), key)).toBe(text);
});
