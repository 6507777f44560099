import { expect, it } from 'vitest';

import { AppConfig } from '#/config/AppConfigIndex';

import { NumberFormatters } from '../../lumetra/src/formatters/numberFormatters';
import { dateLocales } from '../../lumetra/src/localization/dateLocales';
import { LumetraLocalizationFiles } from '../../lumetra/src/localization/LumetraLocalizationFiles';
import { unitWords } from '../../lumetra/src/utilities/unitWords';
import { LANGUAGES } from '../../server/src/texts/texts';

const languagesOf: Record<string, readonly string[]> = {
  "the design system's texts": Object.keys(LumetraLocalizationFiles),
  'the unit words': Object.keys(unitWords),
  'the number formatters': Object.values(NumberFormatters).map((Formatter) => new Formatter().language),
  'the date locales': ['en', ...Object.keys(dateLocales)],
  "the back end's texts": LANGUAGES,
};

// Neither the design system nor the back end knows the app's list, and both fall back to English.
it.each(Object.entries(languagesOf))('%s have every language of the app', (_, languages) => {
  expect(AppConfig.availableLanguages.filter((language) => !languages.includes(language))).toEqual([]);
});
