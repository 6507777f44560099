import dayjs, { type ConfigType, type Dayjs } from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import duration from 'dayjs/plugin/duration';
import isSameOrAfter from 'dayjs/plugin/isSameOrAfter';
import localeData from 'dayjs/plugin/localeData';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import updateLocale from 'dayjs/plugin/updateLocale';
import weekday from 'dayjs/plugin/weekday';

import { dateLocales } from './dateLocales';

[advancedFormat, duration, isSameOrAfter, localeData, localizedFormat, updateLocale, weekday].forEach(
  (plugin) => dayjs.extend(plugin),
);

const localeName = (language: string) => (language === 'pt' ? 'pt-br' : language);

/** Fetches the month and weekday names of a language. English needs nothing. */
export async function loadDateLocale(language: string): Promise<void> {
  const locale = dateLocales[language];
  if (!locale) return;
  await locale.load();
  if (locale.amendments) dayjs.updateLocale(localeName(language), locale.amendments);
}

/** From now on dayjs speaks this language, everywhere. It must be loaded. */
export function setDateLocale(language: string): void {
  dayjs.locale(localeName(language));
}

/** The date in the words of a language that is loaded. */
export const dateIn = (language: string, date?: ConfigType): Dayjs =>
  dayjs(date).locale(localeName(language));
