import dayjs from 'dayjs';

import { dateIn } from '../localization/DateLibrarySetup';

/** Days of the week as dayjs numbers them. */
export enum LumetraDayOfWeek {
  Sunday,
  Monday,
  Tuesday,
  Wednesday,
  Thursday,
  Friday,
  Saturday,
}

export interface WeekdayInfo {
  /** "Sunday" to "Saturday", whatever the language. */
  englishName: string;
  /** 0 is Sunday. */
  day: LumetraDayOfWeek;
  name: string;
  shortName: string;
}

// These functions default to the app's language. Components pass it, so that React Compiler recomputes on a change.

/** On which day a week begins in the language: 0 is Sunday. */
export function getFirstDayOfWeek(languageTag = dayjs.locale()): LumetraDayOfWeek {
  return dateIn(languageTag).localeData().firstDayOfWeek();
}

/** The seven days from Sunday to Saturday, named in the language. */
export function getWeekdays(languageTag = dayjs.locale()): WeekdayInfo[] {
  const locale = dateIn(languageTag).localeData();
  const shortNames = locale.weekdaysShort();
  return locale.weekdays().map((name, day) => ({
    englishName: LumetraDayOfWeek[day]!,
    day,
    name,
    shortName: shortNames[day]!,
  }));
}

/** As `getWeekdays`, beginning with the first day of the language's week. */
export function getLocaleAwareWeekdays(languageTag = dayjs.locale()): WeekdayInfo[] {
  const weekdays = getWeekdays(languageTag);
  const first = getFirstDayOfWeek(languageTag);
  return [...weekdays.slice(first), ...weekdays.slice(0, first)];
}
