import dayjs from 'dayjs';
import { afterEach, describe, expect, it } from 'vitest';

import { loadDateLocale, setDateLocale } from '../localization/DateLibrarySetup';
import { LumetraMeasurementEditor } from './imperialLengths';
import { LumetraColorEditor } from './LumetraColorEditor';
import { LumetraMathHelper } from './LumetraMathHelper';
import { LumetraNumberEditor } from './LumetraNumberEditor';
import { LumetraUnitLocalizer } from './LumetraUnitLocalizer';
import { patternOf } from './patternOf';
import { getPluralGroup } from './pluralGroup';
import { getLocaleAwareWeekdays } from './weekdays';

afterEach(() => setDateLocale('en'));

it.each(['ar', 'de', 'en', 'es', 'fr', 'he', 'id', 'it', 'ja', 'pt', 'ru', 'tr'])(
  'counts in "%s" as Unicode does',
  (language) => {
    const rules = new Intl.PluralRules(language);
    const counts = Array.from({ length: 250 }, (_, count) => count);
    // Arabic has a form for 0 that none of our words needs.
    const expected = counts.map((count) => rules.select(count).replace('zero', 'other'));
    expect(counts.map((count) => getPluralGroup(language, count))).toEqual(expected);
  },
);

it.each([
  ['ru', '1 день, 2 дня, 3 дня, 5 дней, 11 дней, 21 день'],
  ['ar', 'يوم, يومين, 3 أيام, 5 أيام, 11 يومًا, 21 يومًا'],
  ['he', 'יום, יומיים, 3 ימים, 5 ימים, 11 ימים, 21 ימים'],
  ['tr', '1 gün, 2 gün, 3 gün, 5 gün, 11 gün, 21 gün'],
  ['xx', '1 day, 2 days, 3 days, 5 days, 11 days, 21 days'],
])('counts days in "%s"', (language, text) => {
  const { localizeUnitWithValue } = new LumetraUnitLocalizer(language);
  const days = [1, 2, 3, 5, 11, 21].map((count) => localizeUnitWithValue({ unit: 'day', value: count }));
  expect(days.map(({ value, unit }) => `${value} ${unit}`.trim()).join(', ')).toBe(text);
});

it.each([
  ['en', 'Sunday', 'Sun'],
  ['de', 'Monday', 'Mo.'],
  ['ar', 'Saturday', 'سبت'],
  ['pt', 'Sunday', 'dom'],
  ['es', 'Monday', 'LU'],
])('begins the week in "%s" on %s', async (language, englishName, shortName) => {
  await loadDateLocale(language);
  setDateLocale(language);
  const weekdays = getLocaleAwareWeekdays(language);
  expect(weekdays[0]).toMatchObject({ englishName, shortName });
  expect(weekdays[0]!.day).toBe(dayjs().startOf('week').day());
  expect(new Set(weekdays.map(({ day }) => day)).size).toBe(7);
});

describe('LumetraColorEditor', () => {
  const { hexToRgba, setOpacityForRgba } = LumetraColorEditor;

  it('sets the opacity of colours', () => {
    expect(hexToRgba('1a2B3c', 0.5)).toBe('rgba(26,43,60,0.5)');
    expect(setOpacityForRgba('rgba(255,255,255,1)', 0.5)).toBe('rgba(255, 255, 255, 0.5)');
    expect(setOpacityForRgba('rgba(0, 0, 0, 0)', 1)).toBe('rgba(0, 0, 0, 1)');
  });

  it.each([
    [() => hexToRgba('#fff', 1), 'Can not generate rgba for hex: #fff.'],
    [() => setOpacityForRgba('rgba(256, 0, 0, 1)', 1), 'Given color rgba(256, 0, 0, 1) is not RGBA'],
    [() => setOpacityForRgba('#FFFFFF', 1), 'Given color #FFFFFF is not RGBA'],
    [() => setOpacityForRgba('rgba(0,0,0,1)', 1.5), 'Given opacity value 1.5 in not between 0 and 1'],
  ])('refuses what it cannot read (%#)', (edit, message) => {
    expect(edit).toThrow(message);
  });
});

it('finds a text as it is written', () => {
  expect(patternOf('Sign in. (now)').exec('Sign in! now, or: Sign in. (now)')?.index).toBe(18);
});

it('writes feet and inches', () => {
  expect(LumetraMeasurementEditor.formatImperialWeightDisplay(5, 'en')).toBe('5’');
  expect(LumetraMeasurementEditor.formatImperialWeightDisplay(5.11, 'en')).toBe('5’11”');
});

it.each(['10:30', '\u06F1\u06F8-\u06F2\u06F9', '\u0664\u06F0-\u0664\u06F9'])(
  'writes "%s" with the Arabic digits of one Unicode block',
  (text) => {
    expect(LumetraNumberEditor.convertToLocalizedNumber(text, 'ar')).toMatch(
      /^[\u0660-\u0669]{2}[:-][\u0660-\u0669]{2}$/,
    );
  },
);

it('tells a missing number from 0', () => {
  const { convertToLocalizedNumber } = LumetraNumberEditor;
  expect([0, undefined, null, NaN].map((value) => convertToLocalizedNumber(value, 'en'))).toEqual([
    '0',
    '',
    '',
    '',
  ]);
});

it.each([
  [50, 1],
  [150, 0.5],
  [300, 0],
])('interpolates %d to %d and never leaves the range', (inputValue, result) => {
  const ranges = { inputRange: [100, 200], outputRange: [1, 0] } as const;
  expect(new LumetraMathHelper().interpolate({ inputValue, ...ranges })).toBe(result);
});
