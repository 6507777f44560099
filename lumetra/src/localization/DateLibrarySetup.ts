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

/** Loads the month and weekday names of a language. English is built in. */
export async function loadDateLocale(language: string): Promise<void> {
  const locale = dateLocales[language];
  if (!locale) return;
  await locale.load();
  if (locale.amendments) dayjs.updateLocale(localeName(language), locale.amendments);
}

/** Sets the global dayjs locale. The locale must be loaded. */
export function setDateLocale(language: string): void {
  dayjs.locale(localeName(language));
}

/** The date in the given language, whose locale must be loaded. */
export const dateIn = (language: string, date?: ConfigType): Dayjs =>
  dayjs(date).locale(localeName(language));
