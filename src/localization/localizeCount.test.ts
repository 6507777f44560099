import { LumetraNumberEditor } from '@orlenta/lumetra';
import { expect, it } from 'vitest';

import { AppLocalizationFiles } from './AppLocalizationFiles';
import { localizeCount, PLURAL_FORMS } from './localizeCount';

/** Its methods need their object, like those of the real service. */
class Localization {
  constructor(
    private readonly language: string,
    private readonly texts: Record<string, string>,
  ) {}

  localize(key: string, args: readonly unknown[] = []) {
    return args.reduce<string>(
      (text, value, index) => text.replace(`{${index}}`, String(value)),
      this.texts[key]!,
    );
  }

  localizeNum(value: unknown) {
    return LumetraNumberEditor.convertToLocalizedNumber(value as number, this.language);
  }
}

it.each([
  ['ar', 'editGoalSheet_picker_minute_text', '١ دقيقة, دقيقتان, ٣ دقائق, ١٠ دقائق, ١١ دقيقة, ١٠٠ دقيقة'],
  ['he', 'editGoalSheet_picker_hour_text', 'שעה אחת, שעתיים, 3 שעות, 10 שעות, 11 שעות, 100 שעות'],
  [
    'ru',
    'profileScreen_commitedHabitCard_habit_plural_text',
    '1 *привычки*, 2 *привычки*, 3 *привычки*, 10 *привычек*, 11 *привычек*, 100 *привычек*',
  ],
  ['en', 'editGoalSheet_picker_glass_text', '1 glass, 2 glass, 3 glass, 10 glass, 11 glass, 100 glass'],
] as const)('counts in "%s" with %s', async (language, key, texts) => {
  const localization = new Localization(language, await AppLocalizationFiles[language]!());
  const counts = [1, 2, 3, 10, 11, 100].map((count) => localizeCount(key, count, localization));
  expect(counts.join(', ')).toBe(texts);
});

it.each(Object.keys(PLURAL_FORMS))('has plural forms only for texts of the table "%s"', async (language) => {
  const texts = Object.values(await AppLocalizationFiles[language]!());
  expect(Object.keys(PLURAL_FORMS[language]!).filter((text) => !texts.includes(text))).toEqual([]);
});
