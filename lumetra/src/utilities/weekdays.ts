import dayjs from 'dayjs';

import '../localization/dateLibrary';

/** Days of the week as the date library counts them. */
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

/** On which day a week begins in the language of the app: 0 is Sunday. */
export function getFirstDayOfWeek(): LumetraDayOfWeek {
  return dayjs.localeData().firstDayOfWeek();
}

/** The seven days from Sunday to Saturday, named in the language of the app. */
export function getWeekdays(): WeekdayInfo[] {
  const names = dayjs.weekdays();
  const shortNames = dayjs.weekdaysShort();
  return names.map((name, day) => ({
    englishName: LumetraDayOfWeek[day]!,
    day,
    name,
    shortName: shortNames[day]!,
  }));
}

/** As `getWeekdays`, beginning with the first day of the language's week. */
export function getLocaleAwareWeekdays(): WeekdayInfo[] {
  const weekdays = getWeekdays();
  const first = getFirstDayOfWeek();
  return [...weekdays.slice(first), ...weekdays.slice(0, first)];
}
